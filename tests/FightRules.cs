/*
 * Builds fights for tests at two depths. The first needs no stage: the app is begun with its
 * tables loaded, fighters are made and set against each other, and time is passed by hand for the
 * people named. The second starts from the same beginning, then adds the systems for picture and
 * sound, a stage and two teams, and steps until both sides are ready to fight. The managers are
 * reached through shared instances, so the app must be begun before any fighter is made.
 */
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>The rules of fights without a stage: tables, timers, and people who have no figure yet.</summary>
static class FightRules
{
    /// <summary>
    /// The order counts: the managers come first, then the tables are loaded to the end, and the
    /// formulas are prepared last. The caller owns the app and disposes it.
    /// </summary>
    public static App Begin(Host? host = null)
    {
        var app = new App(host ?? new Host());
        StateManager.Instance.InitManager();
        SkillDataManager.Instance.InitManager();
        app.Finish(TableManager.Instance.LoadAllTableData());
        EventDispatcher.TriggerEvent(EventEnum.AllTextDataLoadFinish);
        BattleFormula.PreloadParam();
        return app;
    }

    /// <summary>
    /// Without a save the level handed on is 0; with one, the save goes in before the character
    /// data and its level is used.
    /// </summary>
    public static FighterActor Fighter(uint role, DBRoleData? saved = null)
    {
        var fighter = RoleFactory.CreateFighterActor();
        if (saved != null) fighter.InitDBSaveData(saved);
        fighter.InitCharacterData(role, saved?.RoleLevel ?? 0);
        return fighter;
    }
    public static DBRoleData Saved(uint role, uint level = 1) => new(true, role, level) { ActiveSkillLevel = 1, FightAttrLevel = 1, ProduceAttrLevel = 1 };

    /// <summary>Two sides that know each other, x apart.</summary>
    public static (SimpleFightTeamData Own, SimpleFightTeamData Other) Teams(FighterActor[] own, FighterActor[] other)
    {
        // Each side knows its opposite before anybody joins it. An empty array is allowed and
        // gives a side without people.
        var (left, right) = (new SimpleFightTeamData { IsMainSelfTeam = true }, new SimpleFightTeamData());
        (left.Opposite, right.Opposite) = (right, left);
        foreach (var fighter in own) { fighter.PropFightSimpleTeamData = left; left.AddCharacter(fighter); }
        foreach (var fighter in other) { fighter.PropFightSimpleTeamData = right; right.AddCharacter(fighter); }
        return (left, right);
    }

    /// <summary>Time passes for timers and these people.</summary>
    public static void Pass(this App app, double seconds, params Character[] people)
    {
        // Steps are 0.02 s long, so half a second is 25 of them. The product is rounded, and 0.01
        // s passes no time at all.
        for (int i = 0; i < Math.Round(seconds * 50); i++)
        {
            app.Step(0.02);
            TimerManager.TickUpdate();
            foreach (var one in people) one.RunFrame();
        }
    }

    public static float Value(this Character who, EAttribute id) => who.PropAttrContainer.GetAttrFloatValue(id);
    public static void Set(this Character who, EAttribute id, float value) => who.PropAttrContainer.SetAttrFloatValue(id, value, 1);
    /// <summary>Nobody misses, strikes luckily or dodges.</summary>
    public static void Plain(this Character who) { who.Set(EAttribute.DodgeValue, 0); who.Set(EAttribute.CriticalValue, 0.0001f); who.Set(EAttribute.DefenseCriticalValue, 1e6f); }
}

/// <summary>A fight on a stage with figures, effects and everything that flies: three of the crew against the strays of a map.</summary>
sealed class Arena : IDisposable
{
    public readonly App App;
    public readonly SimpleFightTeamData Own, Other;
    /// <summary>
    /// Everybody made for either side, kept here after death too, so that Step goes on running
    /// their frames.
    /// </summary>
    readonly List<Character> all = [];

    public Arena(Host host, string stage, uint[] crew, uint[] strays, uint level = 6)
    {
        App = FightRules.Begin(host);
        UIManagerSystem.Instance.SysInitial();
        EffectSystem.Instance.SysInitial();
        SoundSystem.Instance.SysInitial();
        CameraSystem.Instance.InitCamera();
        CameraSystem.Instance.PropMainCam.Node.Position = new(0, 3.2f, -13.14f);
        new Node(stage, App.Scene).Add<Scenery>(s => s.Model = App.Assets.Need<Model>(stage));
        (Own, Other) = FightRules.Teams(Array.ConvertAll(crew, role => Make(role, FightRules.Saved(role, level))), Array.ConvertAll(strays, role => Make(role, null)));
        // The side is the sign of x: the crew is set up at -9 and fights around -3, the strays at
        // 9 and 3.
        foreach (var (team, side) in new[] { (Own, -1), (Other, 1) })
        {
            team.CalAllCharPosOffset();
            if (side < 0) team.UseFighterOffset_Left(); else team.UseFighterOffset_Right();
            team.FightPos = new(3 * side, 0.2f, 1.3f);
            team.Enter_FightReady(side < 0);
            team.InitAllCharStandPos(new(9 * side, 0.2f, 1.3f));
        }
        while (!Own.IsReadyFinish || !Other.IsReadyFinish) Step();
        // Neither side is set fighting until both have reported ready.
        Own.Enter_Fighting();
        Other.Enter_Fighting();
        Own.SetAllRoleIsAutoFight(true);
    }

    FighterActor Make(uint role, DBRoleData? saved)
    {
        var fighter = RoleFactory.CreateFighterActor();
        if (saved != null) fighter.InitDBSaveData(saved);
        fighter.InitFighterRoleData(role, saved != null);
        all.Add(fighter);
        return fighter;
    }

    /// <summary>
    /// Judged by the lists of fighters being empty, not by hit points.
    /// </summary>
    public bool IsOver => Own.GetAllFighter().Count == 0 || Other.GetAllFighter().Count == 0;

    /// <summary>
    /// The clock moves first, then timers, people and effects; the constructor uses the same step
    /// to bring both sides into place.
    /// </summary>
    public void Step(double seconds = 1 / 60.0)
    {
        App.Step(seconds);
        TimerManager.TickUpdate();
        foreach (var one in all) one.RunFrame();
        EffectSystem.Instance.SysUpdate();
    }
    public void Dispose() => App.Dispose();
}
