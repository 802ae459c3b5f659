/*
 * Takes a map through Init, Loading, Ready, Starting and Running, and leaves the work of each
 * state to MainSceneSystem and the loading screen. Loading asks on each update whether the assets
 * are in or have failed; Ready goes straight on to Starting.
 */
namespace Orvelund.Game;

/// <summary>The way from one map to the next: the loading screen, the load, the start, the play.</summary>
public sealed class SceneFSM : FiniteStateMachine
{
    static MainSceneSystem System => MainSceneSystem.Instance;

    public SceneFSM()
    {
        foreach (var state in (string[])["Init", "Loading", "Ready", "Starting", "Running"]) AddNewState(state);
    }

    void Init_OnEnter()
    {
        LoggerHelper.Info("场景进入初始化状态");
        UIMapLoadingSystem.Instance.OpenUI();
    }
    void Loading_OnEnter() => System.LoadAssets();
    void Loading_OnUpdate()
    {
        if (System.IsSceneAssetLoadFinish()) TriggerState("Ready");
        else if (System.IsSceneAssetLoadFailed()) System.LeaveBrokenScene();
    }
    void Ready_OnEnter() => TriggerState("Starting");
    void Starting_OnEnter() => System.Starting();
    void Running_OnEnter() => UIMapLoadingSystem.Instance.DelayClose();
    /// <summary>
    /// The scene is released on leaving Running, whichever state comes next.
    /// </summary>
    void Running_OnExit() => System.ReleaseScene();
}
