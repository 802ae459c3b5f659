/*
 * Sets up a fight on a stage without the ship around it, for tests that step it themselves. The
 * constructor starts the game systems, builds both teams, places them and steps until both are
 * ready, then starts the fight if asked. After that the caller calls Step for each frame, may look
 * at IsOver, and disposes of the arena, which disposes of the app.
 */
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>A fight on a stage with figures, effects and everything that flies: three of the crew against the strays of a map.</summary>
sealed class Arena : IDisposable
{
    public readonly App App;
    public readonly SimpleFightTeamData Own, Other;
    readonly Ground ground = new();
    /// <summary>
    /// A scene with nothing of its own; it holds the fighters so that Step can run them.
    /// </summary>
    sealed class Ground : SceneBase;

    /// <param name="fights">else both sides stand and look at each other</param>
    public Arena(Host host, string stage, uint[] crew, uint[] strays, uint level = 6, bool fights = true)
    {
        App = FightRules.Begin(host);
        UIManagerSystem.Instance.SysInitial();
        EffectSystem.Instance.SysInitial();
        SoundSystem.Instance.SysInitial();
        MainSceneSystem.Instance.UseScene(ground);
        CameraSystem.Instance.InitCamera();
        CameraSystem.Instance.PropMainCam.Node.Position = new(0, 3.2f, -13.14f);
        new Node(stage, App.Scene).Add<Scenery>(s => s.Model = App.Assets.Need<Model>(stage));
        (Own, Other) = FightRules.Teams(Array.ConvertAll(crew, role => Make(role, FightRules.Saved(role, level))), Array.ConvertAll(strays, role => Make(role, null)));
        // The side is the sign of the place on X: the own team fights at -3 and stands at -9, the
        // strays at 3 and 9.
        foreach (var (team, side) in new[] { (Own, -1), (Other, 1) })
        {
            team.CalAllCharPosOffset();
            if (side < 0) team.UseFighterOffset_Left(); else team.UseFighterOffset_Right();
            team.FightPos = new(3 * side, 0.2f, 1.3f);
            team.Enter_FightReady(side < 0);
            team.InitAllCharStandPos(new(9 * side, 0.2f, 1.3f));
        }
        while (!Own.IsReadyFinish || !Other.IsReadyFinish) Step();
        // Without a fight both teams are left ready in their places, so a caller can drive single
        // fighters.
        if (!fights) return;
        Own.Enter_Fighting();
        Other.Enter_Fighting();
        Own.SetAllRoleIsAutoFight(true);
    }

    /// <summary>
    /// Crew come with saved data, which has to be in the fighter before its role data is set up;
    /// strays come with null and skip that step.
    /// </summary>
    FighterActor Make(uint role, DBRoleData? saved)
    {
        var fighter = RoleFactory.CreateFighterActor();
        if (saved != null) fighter.InitDBSaveData(saved);
        fighter.InitFighterRoleData(role, saved != null);
        ground.AddNewCharacter(fighter);
        return fighter;
    }

    /// <summary>
    /// Relies on fallen fighters leaving their team's list; a team that starts empty counts as over
    /// at once.
    /// </summary>
    public bool IsOver => Own.GetAllFighter().Count == 0 || Other.GetAllFighter().Count == 0;

    /// <summary>
    /// One frame for everything: the app first, then timers, characters and effects. App.Step alone
    /// would leave the fighters standing still.
    /// </summary>
    public void Step(double seconds = 1 / 60.0)
    {
        App.Step(seconds);
        TimerManager.TickUpdate();
        foreach (var one in ground.GetAllCharacters()) one.RunFrame();
        EffectSystem.Instance.SysUpdate();
    }
    public void Dispose() => App.Dispose();
}
