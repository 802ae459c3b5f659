/*
 * Builds fights from tables and timers alone, with no scene loaded. Begin comes first, because it
 * fills the shared managers, tables and formula values that the other helpers lean on. Fighter
 * then makes people, with or without a saved record from Saved, Teams links them into two sides,
 * and Pass moves the clock for timers and for the people it is given. Value, Set and Plain read
 * and fix attributes, so that a result can be worked out beforehand.
 */
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>The rules of fights without a stage: tables, timers, and people who have no figure yet.</summary>
static class FightRules
{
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

    public static FighterActor Fighter(uint role, DBRoleData? saved = null)
    {
        var fighter = RoleFactory.CreateFighterActor();
        if (saved != null) fighter.InitDBSaveData(saved);
        // Somebody without a saved record starts with level 0 here, otherwise with the saved
        // level.
        fighter.InitCharacterData(role, saved?.RoleLevel ?? 0);
        return fighter;
    }
    public static DBRoleData Saved(uint role, uint level = 1) => new(true, role, level) { ActiveSkillLevel = 1, FightAttrLevel = 1, ProduceAttrLevel = 1 };

    /// <summary>Two sides that know each other, x apart.</summary>
    public static (SimpleFightTeamData Own, SimpleFightTeamData Other) Teams(FighterActor[] own, FighterActor[] other)
    {
        // Both sides have to exist before either can name the other as its opposite.
        var (left, right) = (new SimpleFightTeamData { IsMainSelfTeam = true }, new SimpleFightTeamData());
        (left.Opposite, right.Opposite) = (right, left);
        foreach (var fighter in own) { fighter.PropFightSimpleTeamData = left; left.AddCharacter(fighter); }
        foreach (var fighter in other) { fighter.PropFightSimpleTeamData = right; right.AddCharacter(fighter); }
        return (left, right);
    }

    /// <summary>Time passes for timers and these people.</summary>
    public static void Pass(this App app, double seconds, params Character[] people)
    {
        // Fifty steps make a second: 0.5 gives 25 steps of 0.02, and anything below 0.01 rounds to
        // none.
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
