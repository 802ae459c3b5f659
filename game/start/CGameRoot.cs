using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The root of the running game: it owns the systems, starts them, drives them every frame and ends them.</summary>
public sealed class CGameRoot : Component, IFrame
{
    /// <summary>Nothing before the start movie is over. It survives every change of scene.</summary>
    public static CGameRoot Instance => App.Current.Keep.Get<CGameRoot>()!;

    const double cEscapeBlank = 0.6;                       // seconds between two requests of a held key
    GameSystemBase[] mNewSys = [];                         // in the order in which they start, run and end
    readonly List<GameSystemBase> mSystemList = [];        // those that have started
    bool mIsHasInit, mIsGamePaused, mIsPreloadFinish;
    double mLastEscape;
    bool mIsEscapeDown;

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
        if (!PluginSetting.IsCommonSDK()) RemoveFpsWather();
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
        foreach (var system in mNewSys)
        {
            _Guard(system, static s => s.SysInitial());
            mSystemList.Add(system);
        }
        LoggerHelper.Info($"{mSystemList.Count} systems have started");
    }

    public void OnFrame()
    {
        foreach (var system in mSystemList) _Guard(system, static s => s.SysUpdate());
        bool again = mIsEscapeDown;
        mIsEscapeDown = App.Input.Back;
        if (mIsEscapeDown && (!again || App.Clock.Now > mLastEscape + cEscapeBlank))
        {
            mLastEscape = App.Clock.Now;
            SDKManager.Instance.GetCurUseSDK().SDKGameExit();
        }
    }

    /// <summary>One system that fails must not stop the others.</summary>
    static void _Guard(GameSystemBase system, Action<GameSystemBase> step)
    {
        try { step(system); } catch (Exception e) { LoggerHelper.Except(e, system.GetType().Name); }
    }

    /// <summary>Spreads work over frames for those that have no node of their own.</summary>
    public Routine StartRoutineSys(IEnumerator<Wait> routine) => Run(routine);

    /// <summary>Once, when all tables and texts are there.</summary>
    public void PreloadRes()
    {
        if (mIsPreloadFinish) return;
        mIsPreloadFinish = true;
        foreach (var system in mSystemList) _Guard(system, static s => s.PreloadRes());
        BattleFormula.PreloadParam();
        SoundHelper.InitAllUIRecord();
    }

    public void ClearSysData() { foreach (var system in mSystemList) _Guard(system, static s => s.ClearSysData()); }

    /// <summary>1 is normal; fights also run at 1.5.</summary>
    public void SetGameTimeSpeed(float tarSpeed) => App.Clock.Scale = tarSpeed;
    public void PauseGameTime() { if (!mIsGamePaused) { mIsGamePaused = true; SetGameTimeSpeed(0); } }
    public void ResumeGameTime() { if (mIsGamePaused) { mIsGamePaused = false; SetGameTimeSpeed(1); } }

    public void RemoveFpsWather() { if (Node.Get<FpsWatherMono>() is { } watcher) Node.Remove(watcher); }

    protected override void OnDestroy()
    {
        foreach (var system in mSystemList) _Guard(system, static s => s.SysFinalize());
        mSystemList.Clear();
        MainDataManager.Instance.ReleaseManager();
        LoggerHelper.Release();
    }
}
