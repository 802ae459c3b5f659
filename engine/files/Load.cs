namespace Orvelund.Engine;

/// <summary>A result that arrives in a later frame, never inside the call that asked for it; nothing when it failed.</summary>
public sealed class Load<T> : Pending, ILoad where T : class
{
    readonly Func<T?> work;
    readonly Action<T?>? then;
    readonly TaskCompletionSource<T?> answer = new();
    internal Load(Func<T?> work, Action<T?>? then) => (this.work, this.then) = (work, then);
    public T? Result { get; private set; }

    void ILoad.Work() { try { answer.SetResult(work()); } catch (Exception e) { answer.SetException(e); } }
    bool ILoad.Ready(bool wait) { if (wait) Task.WaitAny(answer.Task); return answer.Task.IsCompleted; }
    void ILoad.Finish()
    {
        if (answer.Task.IsCompletedSuccessfully) Result = answer.Task.Result; else Log.Error(answer.Task.Exception!.InnerException!);
        Done = true;
        try { then?.Invoke(Result); } catch (Exception e) { Log.Error(e); }
    }
}
interface ILoad { void Work(); bool Ready(bool wait); void Finish(); }
