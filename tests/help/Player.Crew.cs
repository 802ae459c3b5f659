/*
 * Decides what the player does with people: Welcome finds a room for a guest, Work fills
 * production rooms, Learn starts lessons and Fight takes the team out. Each looks for one thing to
 * do and returns false when it finds none. Fights and lessons are tied by shared state: a defeat
 * in Sail can set advised and raises the strength needed for another try in beatenAt, Pupils then
 * puts the person named among the first to learn, and Fight lets him join or tries again once the
 * numbers are reached.
 */
using Orvelund.Game;

namespace Orvelund.Tests;

// Who works, who learns, who fights.
sealed partial class Player
{
    static List<DwellerActor> Crew => Ship.GetAllDwellerActor()!.FindAll(one => one.PropIsHas);
    uint[] chosen = Battle.Usual;
    uint advised;                                          // whom a defeat has named
    /// <summary>
    /// Worked out anew on each use, in the order of chosen: people not in the crew drop out, and
    /// the FightReady room, which has to exist, limits how many go.
    /// </summary>
    List<DwellerActor> Team => [.. chosen.Select(Ship.GetDwellerByRoleID).OfType<DwellerActor>().Where(one => one.PropIsHas).Take((int)((FightReadyRoom)Of(ERoomType.FightReady)[0]).GetFighterNum())];
    /// <summary>
    /// Runs through 101 to 110, then 201 to 210, up to 510, and gives 0 when all of them are
    /// explored.
    /// </summary>
    static uint NextMap => Enumerable.Range(1, 5).SelectMany(world => Enumerable.Range(world * 100 + 1, 10)).Select(map => (uint)map).FirstOrDefault(map => !Stores.GetExploreMapIdList().Contains(map));

    static float Rate(DwellerActor one, ProductionRoom room) => one.PropAttrContainer.GetAttrFloatValue(room.Goods.Rate);

    bool Welcome()
    {
        if (Stores.IsMaxHasRoleNum() || Ship.GetAllDwellerActor()!.Find(one => !one.PropIsHas) is not { } guest) return false;
        // The production room where the guest's rate is highest wins; only when none can take him
        // does another kind of room do.
        var place = Rooms.OfType<ProductionRoom>().Where(room => room.CanAddDweller(guest)).MaxBy(room => Rate(guest, room)) ?? Rooms.Find(room => room.IsCanAssignDwellerByRoomType() && room.RoomType != ERoomType.BigLand && room.CanAddDweller(guest));
        return place?.TryAssignDweller(guest, 0) == true && Think(5);
    }

    /// <summary>Whoever has nothing to do makes something.</summary>
    bool Work()
    {
        foreach (var room in Rooms.OfType<ProductionRoom>())
            if (room.GetInRoomDweller()!.Count < room.GetMaxDwellerCount()
                && Crew.Where(one => one.WorkingRoom is not ProductionRoom && !one.IsUpgrading() && room.CanAddDweller(one)).MaxBy(one => Rate(one, room)) is { } free && room.TryAssignDweller(free, 0)) return Think(3);
        return false;
    }

    static int Learnt(Room school, DwellerActor one) => school is TrainingRoom ? (int)one.GetCurLevel() : DwellerLesson.All(school, one).Sum(lesson => lesson.Level);

    /// <summary>The team and whoever shall join it come first, then those whom a task wants; a second Drill Hall takes whoever of the team found no place in the first, then the others, and newcomers learn for little.</summary>
    IEnumerable<DwellerActor> Pupils(Room school)
    {
        if (careless) return Crew.OrderBy(one => Learnt(school, one));
        var others = Crew.Except(Team).Where(one => one.RoleID != advised).OrderByDescending(one => one.GetCurLevel()).ToList();
        // A wish holds how many people and which level: with 3 and 10, the first three below level
        // 10 are taken, and since others runs from the highest level down, these are the nearest
        // to it.
        var wanted = Tasks.Where(task => (ETaskType)task.QuestType == ETaskType.RoleLevelNum && school is TrainingRoom).Select(task => task.GetCondition()!)
            .SelectMany(wish => others.Where(one => one.GetCurLevel() < wish[1]).Take((int)wish[0]));
        var team = Team.Union(Crew.Where(one => one.RoleID == advised)).OrderBy(one => Learnt(school, one));
        return Of(school.RoomType).IndexOf(school) > 0 ? [.. team, .. wanted, .. others.OrderBy(one => new DwellerLesson(one, EUpgradeTarget.Role).Costs[0].ItemNum)] : [.. team, .. wanted, .. others.Take(2)];
    }

    bool Learn()
    {
        foreach (var school in Rooms.Where(room => room.Kind?.Teaches.Length > 0 && room.RoomLevel > 0 && !room.IsUpgrading()))
        {
            if (Crew.Count(one => one.WorkingRoom == school && one.IsUpgrading()) >= school.GetHasInDwellers()!.Length) continue;
            // The lesson with the lowest level comes first, with StrengthenProduce counted two
            // higher: at level 1 it ranks as 3, behind another lesson at 2.
            foreach (var one in Pupils(school).Distinct().Where(one => !one.IsUpgrading()))
                foreach (var lesson in DwellerLesson.All(school, one).Where(lesson => !lesson.IsMaxLevel && lesson.Level < DwellerLesson.Limit(lesson.Target, school)).OrderBy(lesson => lesson.Level + (lesson.Target == EUpgradeTarget.StrengthenProduce ? 2 : 0)))
                {
                    if (lesson.Costs.FirstOrDefault(cost => !cost.IsEnough) is { } missing)
                    {
                        // Waiting for the missing item is tried only for the team's training, and
                        // only up to the amount that Most gives for food; otherwise the next
                        // lesson is looked at.
                        if (school is TrainingRoom && Team.Contains(one) && missing.ItemNum <= Most(Goods.Food) && FastForward(missing.ItemId)) return true;
                        continue;
                    }
                    if (one.WorkingRoom != school)
                    {
                        if ((school.CanAddDweller(one) || ((HomeRoomBase)school).GetSwappingDweller() != null) && school.TryAssignDweller(one, 0)) return Think(4);
                        continue;
                    }
                    if (one.IsInState(ECharacterState.Moving)) return Think(2);
                    if (lesson.Refusal() == 0 && lesson.Start()) return Think(6);
                }
        }
        return false;
    }

    // ---- fights
    public readonly Dictionary<uint, int> Lost = [];       // how often at each place
    public readonly Dictionary<uint, int> Stood = [];      // days from the first defeat to the victory
    readonly Dictionary<uint, int> since = [];
    /// <summary>
    /// The strength needed for another try at a place, kept apart for the usual team and a changed
    /// one; no entry means 0, so a first try is not held back.
    /// </summary>
    readonly Dictionary<(uint Place, bool Usual), double> beatenAt = [];

    /// <summary>What counts in a fight, as far as a person sees it.</summary>
    double Strength => Team.Sum(one => 2 * one.GetCurLevel() + one.GetStrengthenFightLevel() + (one.RoleAngerSkillData?.CurLevel ?? 0) + one.RoleSkillPassList.Sum(skill => skill.CurLevel) / 2.0);

    /// <summary>The next place when its level is green; else visitors; and a yellow one rather than to wait. Whom a defeat has named comes along when he can.</summary>
    bool Fight()
    {
        uint next = NextMap;
        bool joins = Lost.GetValueOrDefault(next) > 0 && TableHelper.GetMapDataRecord(next) is { BetterRole: > 0 } place && place.BetterRole == advised && Ship.GetDwellerByRoleID(advised)!.GetCurLevel() + 1 >= place.NeedLevel;
        // Usual is one shared array, and the later comparisons with it are by reference, so the
        // array that Best builds counts as another team even with equal members.
        chosen = joins ? Battle.Best(next) : Battle.Usual;
        foreach (var one in Crew) if (one.PropFighterIdx != 0 && !Team.Contains(one)) one.PropFighterIdx = 0;
        for (int i = 0; i < Team.Count; i++) Team[i].PropFighterIdx = (uint)i + 1;
        bool open = next > 0 && (Of(ERoomType.ShipEngineRoom).FirstOrDefault()?.RoomLevel ?? 0) >= TableHelper.GetMapWorldRecord(next / 100)!.OpenLevelCondition;
        // A closed place gets the lowest number, so neither the test for 0 and above nor the one
        // for -1 can pass.
        int above = open ? FightLevel.Above(TableHelper.GetMapDataRecord(next)!) : int.MinValue;
        if (above >= 0 && Sail(next, next)) return true;
        var visitors = RoomUpdateSystem.Instance.GetAlarmMapRefreshList();
        for (int i = 0; i < visitors.Length; i++)
        {
            if (visitors[i].AlarmMapID == 0) continue;
            RoomUpdateSystem.Instance.SetAlarmMapIndex(i);
            if (Sail(visitors[i].AlarmMapID, visitors[i].RealMapID)) return true;
        }
        return above == -1 && Sail(next, next) || Ring();
    }

    /// <summary>The bell calls six visitors, who bring more than it costs.</summary>
    static bool Ring()
    {
        // SubEnergy stands last because it pays: when a visitor is still there or the engine room
        // is too low, nothing is spent.
        if (RoomUpdateSystem.Instance.IsHasAlarm() || Of(ERoomType.ShipEngineRoom) is not [{ RoomLevel: >= 2 }]
            || ItemReward.Read(TableHelper.GetMapDataRecord(Stores.GetTrunkExploreMapId())?.RefreshMapCost ?? "") is not [var cost] || !Stores.SubEnergy(cost.num)) return false;
        RoomUpdateSystem.Instance.RefreshAllAlarmMapData();
        return true;
    }

    /// <summary>
    /// The map is what is played, the place is where the result counts; Fight passes the same
    /// number twice for the journey itself, and two separate ones for a visitor.
    /// </summary>
    bool Sail(uint map, uint place)
    {
        var row = TableHelper.GetMapDataRecord(map)!;
        if (!Team.TrueForAll(one => one.IsHpFull()) || Strength < beatenAt.GetValueOrDefault((place, chosen == Battle.Usual))) return false;
        // Metal is only waited for on the way to the next place; a visitor that costs too much is
        // passed over.
        if (Stores.MetalNum < row.MapCost) return map == place && FastForward((uint)EItemType.Metal);
        (row.StartMovieID, row.SuccessMovieID) = (0, 0);
        var scene = app.Goto(map);
        double time = app.Fight(scene, 180, map == place ? 1 / 60.0 : 0.1);
        if (scene.Result == EFightResult.None) scene.LeaveFight();
        bool won = scene.Result == EFightResult.Victory;
        app.Until(() => app.Keep.Below(won ? "EvtConfirmBtn" : "EvtExitBtn") is { ActiveInTree: true } || UIEndingSystem.Instance.IsUIOpend());
        app.Wait(3);
        UIEndingSystem.Instance.CloseUI();
        UIFightClearingSystem.Instance.CloseUI();
        UIFightDefeatSystem.Instance.CloseUI();
        Ship.GotoScene(MainSceneSystem.cMainCityID);
        app.Until(() => Ship.IsInHomeScene() && Ship.IsInState("Running"));
        if (!won)
        {
            bool named = FightLevel.OfTeam() >= row.NeedLevel && FightLevel.IsTeamUnfit(row) && Crew.Exists(one => one.RoleID == row.BetterRole);
            if (named) advised = row.BetterRole;
            // With strength 50, a defeat that names somebody asks for 58, the first plain one for
            // 51, a later one for 54. Lost is raised only below, so it still holds the earlier
            // defeats here.
            beatenAt[(place, chosen == Battle.Usual)] = Strength + (named ? 8 : Lost.GetValueOrDefault(place) == 0 ? 1 : 4);   // does what he was told, or tries once more at once, then only after some lessons
        }
        if (map == place)
        {
            // Keeps the day of the first try, so a place won at once stands at 0 days.
            since.TryAdd(map, day);
            Lost[map] = Lost.GetValueOrDefault(map) + (won ? 0 : 1);
            Stood[map] = day - since[map];
        }
        tell($"day {day}, {Played:0} minutes: {map}{(map == place ? "" : " visits")} {(won ? "won" : "LOST")} in {time:0} s by {string.Join(" ", Team.Select(one => $"{one.RoleID}:{one.GetCurLevel()}"))}, named {row.NeedLevel}, strength {Strength}");
        return Think(12);
    }
}
