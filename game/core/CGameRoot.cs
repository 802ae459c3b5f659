using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The root of the running game: it owns the systems, starts them and drives them every frame.</summary>
public sealed class CGameRoot : Component, IFrame
{
    /// <summary>It survives every change of scene.</summary>
    public static CGameRoot Instance => App.Current.Keep.Get<CGameRoot>()!;

    GameSystemBase[] mNewSys = [];                         // in the order in which they start, run and end
    readonly List<GameSystemBase> mSystemList = [];        // those that have started
    bool mIsGamePaused, mIsPreloadFinish;

    protected override void OnCreate()
    {
        mNewSys =
        [
            TimeSystem.Instance, GameTimeSystem.Instance, SaveDataSystem.Instance, ResourceSystem.Instance, ConstructionSystem.Instance,
            GameViewSystem.Instance, InputSystem.Instance, CameraSystem.Instance, MainSceneSystem.Instance, OpenFunctionSystem.Instance,
            EffectSystem.Instance, SkillSystem.Instance, TaskSystem.Instance, SoundSystem.Instance, InitObjectSystem.Instance,
            NewGuideSystem.Instance, TextDataSystem.Instance, ShowModelSystem.Instance, CreateRoleModelSystem.Instance, BagSystem.Instance,
            MovieSystem.Instance, RoomUpdateSystem.Instance, TrackEventManager.Instance, DatabaseSystem.Instance, UIManagerSystem.Instance
        ];
    }

    public void OnFrame()
    {
        foreach (var system in mSystemList) try { system.SysUpdate(); } catch (Exception e) { LoggerHelper.Except(e); }
        TimerManager.TickUpdate();
    }

    /// <summary>Spreads work over frames for those that have no node of their own.</summary>
    public Routine StartRoutineSys(IEnumerator<Wait> routine) => Run(routine);

    /// <summary>Once, when tables and texts are there.</summary>
    public void PreloadRes()
    {
        if (mIsPreloadFinish) return;
        mIsPreloadFinish = true;
        foreach (var system in mSystemList) try { system.PreloadRes(); } catch (Exception e) { LoggerHelper.Except(e); }
    }

    public void ClearSysData() { foreach (var system in mSystemList) system.ClearSysData(); }

    public void SetGameTimeSpeed(float tarSpeed) => App.Clock.Scale = tarSpeed;
    public void PauseGameTime() { if (!mIsGamePaused) { mIsGamePaused = true; SetGameTimeSpeed(0); } }
    public void ResumeGameTime() { if (mIsGamePaused) { mIsGamePaused = false; SetGameTimeSpeed(1); } }
}
