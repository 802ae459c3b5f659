using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The root of the running game: it owns the systems, starts them, drives them every frame and ends them.</summary>
public sealed class CGameRoot : Component, IFrame
{
    /// <summary>Nothing before the start movie is over. It survives every change of scene.</summary>
    public static CGameRoot Instance => App.Current.Keep.Get<CGameRoot>()!;

    const double cEscapeBlank = 0.6;                       // seconds between two requests of a held Escape
    const double cSkipBlank = 1;                           // seconds after the last press that was meant for the start movie
    GameSystemBase[] mNewSys = [];                         // in the order in which they start, run and end
    readonly List<GameSystemBase> mSystemList = [];        // those that have started
    float mGameTimeSpeed = 1;
    bool mIsHasInit, mIsGamePaused, mIsPreloadFinish;
    double mLastEscape;
    bool mIsEscapeDown, mIsSkipping = true;                // presses that skip the start movie ask for nothing else yet

    protected override void OnCreate()
    {
        App.Translate = id => TableHelper.GetTextByYYBID((uint)id);
        mNewSys =
        [
            TimeSystem.Instance, GameTimeSystem.Instance, SaveDataSystem.Instance, ResourceSystem.Instance, ConstructionSystem.Instance,
            GameViewSystem.Instance, InputSystem.Instance, CameraSystem.Instance, MainSceneSystem.Instance, OpenFunctionSystem.Instance,
            EffectSystem.Instance, SkillSystem.Instance, TaskSystem.Instance, SoundSystem.Instance, InitObjectSystem.Instance,
            NewGuideSystem.Instance, TextDataSystem.Instance, ShowModelSystem.Instance, CreateRoleModelSystem.Instance, BagSystem.Instance,
            MovieSystem.Instance, RoomUpdateSystem.Instance, TrackEventManager.Instance, DatabaseSystem.Instance, UIManagerSystem.Instance
        ];
    }

    protected override void OnStart() => AssetBundleManager.Instance.PreLoadManifest(() => StartRoutineSys(InitGame()));

    IEnumerator<Wait> InitGame()
    {
        if (mIsHasInit) yield break;
        mIsHasInit = true;
        App.Random = new Random((int)App.Clock.Utc.Ticks);
        SDKManager.Instance.InitSDKManager();
        SDKManager.Instance.GetCurUseSDK().OnSplashFinish();
        SDKManager.Instance.GetCurUseSDK().ClearAllGameNotification();
        _InitAllManager();
        _AddAllSystem();
        yield return StartRoutineSys(TableManager.Instance.PreLoadTableData());
        CameraSystem.Instance.InitCamera();
        MainSceneSystem.Instance.GotoScene(MainSceneSystem.cLoginSceneID);
    }

    static void _InitAllManager()
    {
        ItemManager.Instance.InitManager();
        MainDataManager.Instance.InitManager();
        StateManager.Instance.InitManager();
        SkillDataManager.Instance.InitManager();
        TaskManager.Instance.InitManager();
    }

    void _AddAllSystem()
    {
        foreach (var system in mNewSys) AddSystem(system);
        LoggerHelper.Info($"{mSystemList.Count} systems have started");
    }

    /// <summary>Starts one more system, which lives with the game from now on: some are not needed in an everyday game and join later.</summary>
    public void AddSystem(GameSystemBase system)
    {
        if (mSystemList.Contains(system)) return;
        system.Guard(static s => s.SysInitial());
        mSystemList.Add(system);
    }

    public void OnFrame()
    {
        foreach (var system in mSystemList) system.Guard(static s => s.SysUpdate());
        _HearEscape();
    }

    /// <summary>Holding the key repeats it, but a question that it has brought takes a new press.</summary>
    void _HearEscape()
    {
        bool again = mIsEscapeDown;
        mIsEscapeDown = App.Input.Back;
        if (!mIsEscapeDown) return;
        double now = App.Clock.RealNow;
        if (mIsSkipping && (!mIsPreloadFinish || now < mLastEscape + cSkipBlank)) { mLastEscape = now; return; }
        mIsSkipping = false;
        if (again && (now < mLastEscape + cEscapeBlank || UIMessageBoxSystem.Instance.IsUIOpend())) return;
        mLastEscape = now;
        SDKManager.Instance.GetCurUseSDK().SDKGameExit();
    }

    /// <summary>Runs work that is spread over frames, for callers that have no node of their own.</summary>
    public Routine StartRoutineSys(IEnumerator<Wait> routine) => Run(routine);

    /// <summary>When all tables and texts are there. The systems hear of it once; numbers are taken anew, for an update may have changed them.</summary>
    public void PreloadRes()
    {
        if (!mIsPreloadFinish) foreach (var system in mSystemList) system.Guard(static s => s.PreloadRes());
        mIsPreloadFinish = true;
        BattleFormula.PreloadParam();
        SoundHelper.InitAllUIRecord();
    }

    public void ClearSysData() { foreach (var system in mSystemList) system.Guard(static s => s.ClearSysData()); }

    /// <summary>1 is normal; fights also run at 1.5.</summary>
    public void SetGameTimeSpeed(float tarSpeed)
    {
        mGameTimeSpeed = tarSpeed;
        if (!mIsGamePaused) App.Clock.Scale = tarSpeed;
    }
    public void PauseGameTime() => (mIsGamePaused, App.Clock.Scale) = (true, 0);
    public void ResumeGameTime() { if (mIsGamePaused) (mIsGamePaused, App.Clock.Scale) = (false, mGameTimeSpeed); }

    public void RemoveFpsWather() { if (Node.Get<FpsWatherMono>() is { } watcher) Node.Remove(watcher); }

    protected override void OnDestroy()
    {
        foreach (var system in mSystemList) system.Guard(static s => s.SysFinalize());
        mSystemList.Clear();
        MainDataManager.Instance.ReleaseManager();
        LoggerHelper.Release();
    }
}
