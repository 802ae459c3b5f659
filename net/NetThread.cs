namespace Orvelund.Net;

/// <summary>A thread that works until it is told to stop. It never keeps the program alive.</summary>
abstract class NetThread
{
    readonly Thread m_thread;
    volatile bool m_terminateFlag;

    protected NetThread(string name) => m_thread = new Thread(Main) { Name = name, IsBackground = true };
    protected abstract void Main();
    public void Start() => m_thread.Start();
    public void SetTerminateFlag() => m_terminateFlag = true;
    public bool IsTerminateFlagSet() => m_terminateFlag;
    public void WaitTermination() => m_thread.Join();
}
