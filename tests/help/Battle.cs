using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>Fights of the real game, with the team that a map is made for.</summary>
static class Battle
{
    public static readonly uint[] Usual = [301, 101, 201];
    /// <summary>The usual three, but against a great stray with the person who does better there.</summary>
    public static uint[] Best(uint map) => TableHelper.GetMapDataRecord(map) is { BetterRole: > 0 } place ? [.. Usual.Select(role => role == place.WorseRole ? place.BetterRole : role)] : Usual;
    /// <summary>Which team members and lessons the balance expects at a map.</summary>
    public static DBRoleData Fighter(uint role, uint map, uint place)
    {
        int k = ((int)map / 100 - 1) * 10 + Math.Min(10, (int)map % 100);
        int level = k <= 10 ? new[] { 1, 2, 2, 3, 4, 5, 5, 6, 7, 8 }[k - 1] : (int)Math.Round(k <= 40 ? 8 + 0.6 * (k - 10) : 26 + 0.4 * (k - 40));
        uint talent = k < 18 ? 1 : 1 + (uint)(k - 8) / 12;
        return new(true, role, (uint)level)
        {
            FighterIndex = place,
            ActiveSkillLevel = Math.Min(5, 1 + (uint)k / 10),
            PassiveSkillLevel = [talent, talent, talent],
            FightAttrLevel = 1 + (uint)Math.Max(0, k - 12) / 6,
            ProduceAttrLevel = 1
        };
    }
    public static int TeamSize(uint map) => (int)TableHelper.GetMapDataRecord(map)!.NeedTeam;
    public static Action<DBAccountData> Team(uint map, uint[]? roles = null) => account =>
        account.RoleData = [.. (roles ?? Usual.Take(TeamSize(map))).Select((role, i) => Fighter(role, map, i < TeamSize(map) ? (uint)i + 1 : 0))];

    /// <summary>From the ship to a map, until both sides can be seen.</summary>
    public static FightScene Goto(this App app, uint map)
    {
        MainSceneSystem.Instance.GotoScene(map);
        app.Until(() => MainSceneSystem.Instance.GetCurScene()!.SceneID == map && MainSceneSystem.Instance.IsInState("Running"));
        return MainSceneSystem.Instance.GetCurFightScene()!;
    }

    public static void UntilFirstBlow(this App app, FightScene scene, double step = 1 / 60.0)
    {
        while (!scene.SimpleMainTeam!.GetAllFighter()[0].IsInState(ECharacterState.Fighting)) app.Step(step);
    }
    /// <summary>Everybody in it, at once.</summary>
    public static void Fall(this FightTeam team) { foreach (var fighter in team.GetAllFighter().ToArray()) fighter.SubCurHp(1 << 30); }

    /// <summary>The team of the account becomes the one that a map is made for, rested.</summary>
    /// <param name="level">another than the map is made for</param>
    /// <param name="team">others than the usual three</param>
    public static void Prepare(uint map, uint level = 0, uint[]? team = null)
    {
        foreach (var role in MainDataManager.Instance.GetAllSavedRoleData())
        {
            var made = Fighter(role.RoleID, map, 0);
            uint place = (uint)Array.IndexOf(team ?? Usual, role.RoleID) + 1;
            role.FighterIndex = place <= TeamSize(map) ? place : 0;
            (role.RoleLevel, role.ActiveSkillLevel, role.PassiveSkillLevel, role.FightAttrLevel, role.CurHp) =
                (level > 0 ? level : made.RoleLevel, made.ActiveSkillLevel, made.PassiveSkillLevel, made.FightAttrLevel, DBRoleData.FullHp);
        }
        MainDataManager.Instance.RefreshFightRoleData();
    }

    /// <summary>Until one side is gone; the team uses its power by itself.</summary>
    /// <param name="step">longer ones are played sooner, and end alike</param>
    /// <param name="late">by hand: power is used up to so many seconds after it was ready</param>
    /// <returns>seconds of fighting</returns>
    public static double Fight(this App app, FightScene scene, double longest, double step = 1 / 60.0, double late = 0)
    {
        var team = scene.SimpleMainTeam!;
        app.UntilFirstBlow(scene, step);
        team.SetAllRoleIsAutoFight(late == 0);
        double begin = app.Clock.Now;
        var due = new Dictionary<FighterActor, double>();
        while (scene.Result == EFightResult.None && app.Clock.Now - begin <= longest)
        {
            app.Step(step);
            if (late > 0) foreach (var one in team.GetAllFighter().ToArray()) Use(one);
        }
        return app.Clock.Now - begin;

        void Use(FighterActor one)
        {
            if (!one.IsPowerFull()) due.Remove(one);
            else if (!due.TryGetValue(one, out double when)) due[one] = app.Clock.Now + late * app.Random.NextDouble();
            else if (app.Clock.Now >= when) one.UsePowerSkill();
        }
    }

    /// <summary>Taps one room after the other, the way out last, and releases power as soon as there is any.</summary>
    /// <returns>seconds of fighting</returns>
    public static double Explore(this App app, FightScene scene, double longest, Action? each = null)
    {
        double fought = 0;
        var visited = new HashSet<Room>();
        for (int i = 0; i < 60 * 600 && scene is { Result: EFightResult.None, IsFightSucess: false }; i++)
        {
            app.Step();
            each?.Invoke();
            var view = GameViewSystem.Instance.CurrentState;
            if (view.State == EViewState.Fight) fought += app.Clock.Step;
            if (fought > longest) break;
            foreach (var fighter in scene.MainTeam!.GetAllFighter().ToArray()) fighter.UsePowerSkill();
            if (view.State != EViewState.FightOverall || scene.MainTeam.GetAllFighter().Exists(fighter => !fighter.IsInState(ECharacterState.Idle))) continue;
            foreach (var fighter in scene.MainTeam.GetAllFighter()) if (fighter.GetCurrentNodeRoom() is { } room) visited.Add(room);
            if (scene.GetAllRoomsList().Where(room => room.IsRoomVisible() && !visited.Contains(room)).OrderBy(room => room is FightRoom { IsFightEndRoom: true }).FirstOrDefault() is not { } next) continue;
            view.OnTap(((EngineBase)next.PropEngineObj!).PropSceneObject!.Get<WidgetReference>()!);
        }
        if (scene.IsFightSucess) scene.LeaveFight();
        return fought;
    }
}
