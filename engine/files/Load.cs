namespace Orvelund.Engine;

/// <summary>A result that arrives in a later frame, never inside the call that asked for it; nothing when it failed.</summary>
public sealed class Load<T> : Pending, ILoad where T : class
{
    readonly Task<T?> task;
    readonly Action<T?>? then;
    internal Load(Task<T?> task, Action<T?>? then) => (this.task, this.then) = (task, then);
    public T? Result { get; private set; }

    bool ILoad.Ready(bool wait) { if (wait) ((IAsyncResult)task).AsyncWaitHandle.WaitOne(); return task.IsCompleted; }
    void ILoad.Finish()
    {
        if (task.IsCompletedSuccessfully) Result = task.Result; else Log.Error(task.Exception!.InnerException!);
        Done = true;
        try { then?.Invoke(Result); } catch (Exception e) { Log.Error(e); }
    }
}
interface ILoad { bool Ready(bool wait); void Finish(); }
