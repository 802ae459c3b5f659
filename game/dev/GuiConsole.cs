using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The last lines of the log on the screen, and a line for commands, for developers. The key ` shows and hides it, and so do three fingers.</summary>
public sealed class GuiConsole : Component, IFrame
{
    const int MAX_LOG = 250;                               // lines of each kind
    const char cKey = '`';
    const int cFingers = 3;
    const double cCoolDown = 2;                            // seconds of the game until resting fingers call again

    public static GuiConsole? Instance => App.Current.Keep.Get<GuiConsole>();

    readonly Queue<string>[] logList_ = [.. Enum.GetValues<LogKind>().Select(_ => new Queue<string>())];
    LogKind logTypeChoose_ = LogKind.Info;
    GuiConsoleCtrl? mWindow;
    double CoolDown_;
    public bool Visible => mWindow != null;
    bool mIsChanged;                                       // since the window was written

    protected override void OnCreate() => Log.Written += LogCallback;
    protected override void OnDestroy() => Log.Written -= LogCallback;

    void LogCallback(LogKind type, string condition)       // from any thread
    {
        lock (logList_)
        {
            var queue = logList_[(int)type];
            while (queue.Count >= MAX_LOG) queue.Dequeue();
            queue.Enqueue(condition);
            mIsChanged |= type == logTypeChoose_;
        }
    }

    public void OnFrame()
    {
        if (CGameRoot.Instance != null && _IsCalled()) Toggle();         // the start movie has no screens
        if (mWindow == null || !mIsChanged) return;
        mIsChanged = false;
        lock (logList_) mWindow.LabelLog.Words = string.Join('\n', logList_[(int)logTypeChoose_]);
        mWindow.ScrollLog.At = mWindow.LabelLog.Block.Height;            // the newest line
    }

    bool _IsCalled()
    {
        if (App.Input.Typed.Contains(cKey)) return true;
        if (App.Input.Fingers.Count < cFingers || App.Clock.Now <= CoolDown_ + cCoolDown) return false;
        CoolDown_ = App.Clock.Now;
        return true;
    }

    /// <summary>The answer stands in the log, among what it brings about.</summary>
    void _OnCommand(Field line)
    {
        if (!App.Input.Typed.Contains(Input.Enter)) return;              // a click elsewhere is no order
        logTypeChoose_ = LogKind.Info;
        Log.Info($"> {line.Words}\n{DevCommands.Run(line.Words)}");
        line.Words = "";
        if (mWindow != null) App.Touches.Focus = line;
    }

    void Toggle()
    {
        if (mWindow != null) { mWindow.Node.Destroy(); mWindow = null; return; }
        mWindow = App.Assets.Need<Template>("GuiConsole").Spawn(UIManagerSystem.Instance.sUIRoot).Get<GuiConsoleCtrl>()!;
        mIsChanged = true;
        for (int i = 0; i < mWindow.EvtLogType.Length; i++)
        {
            var type = (LogKind)i;
            mWindow.EvtLogType[i].Click = _ => (logTypeChoose_, mIsChanged) = (type, true);
        }
        mWindow.InputCommand.Done = _OnCommand;
        App.Touches.Focus = mWindow.InputCommand;
    }
}

public sealed class GuiConsoleCtrl : CBaseDlgCtrl
{
    public Button[] EvtLogType = [];
    public Field InputCommand = null!;
    public Scroll ScrollLog = null!;
    public Text LabelLog = null!;
}
