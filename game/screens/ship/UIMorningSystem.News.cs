/*
 * Builds the lines that the morning page shows about the time away, with advice on full stores
 * among them. _All yields them in a fixed order, which matters because _ShowLines drops titles
 * already seen and takes only the first cMostLines. mUpgraded and mLearned each have a cursor,
 * mUpgradedSeen and mLearnedSeen: a line tells what lies from the cursor on, and its Follow moves
 * the cursor by one. The lines themselves aren't kept, so each _ShowLines builds them anew from
 * the state of that moment.
 */
using System.Numerics;

namespace Orvelund.Game;

// The lines of the list. What pays for the rest stands first.
public sealed partial class UIMorningSystem
{
    /// <summary>
    /// With room for 1000, a stock of 900 counts as full and 899 doesn't.
    /// </summary>
    const float cFull = 0.9f;                              // of a store: there is no place for what comes next
    const uint cRoomLevel = 11112, cToUpgrade = 11412, cGrew = 86011, cOpens = 86033;
    const uint cVisitors = 86531, cNewcomers = 86532, cUpgraded = 86533, cLearned = 86534, cWaiting = 86536, cToLearn = 86538;
    const uint cReady = 86541, cCouldUse = 86542, cIdle = 86543;

    /// <param name="Room">is chosen, with its panel open</param>
    /// <param name="Follow">what a click does besides</param>
    sealed record News(string Icon, uint Title, string Line, Room? Room = null, Action? Follow = null)
    {
        public ProductionRoom[] Ready { get; init; } = [];               // a click takes what the richest of them has
    }

    IEnumerable<News> _All()
    {
        var scene = MainSceneSystem.Instance;
        var (rooms, people) = (scene.GetAllRoomsList() ?? [], scene.GetAllDwellerActor() ?? []);

        var ready = rooms.OfType<ProductionRoom>().Where(static maker => !maker.IsLittle && maker.IsCanCollect())
            .OrderByDescending(static maker => maker.ProductValue);
        if (ready.ToArray() is [var richest, ..] makers) yield return new("m_store", cReady, "", richest) { Ready = makers };
        if (_WhatCouldUse(rooms, people) is { } use) yield return use;

        var guests = people.FindAll(static dweller => !dweller.PropIsHas);
        if (guests.Count > 0) yield return new("m_new", cNewcomers, _Names(guests), Follow: () => scene.GetCurHomeScene()?.ShowNewcomers());

        // The check keeps the index below valid. With three upgrades and a cursor of 1 the line
        // names the second and third, leads to the second, and is gone after two more clicks.
        if (mUpgraded.Count > mUpgradedSeen)
            yield return new("m_up", cUpgraded, _Upgraded(), rooms.Find(room => _IsIn(room, mUpgraded[mUpgradedSeen].Place)), () => mUpgradedSeen++);
        if (mLearned.Count > mLearnedSeen)
            yield return new("m_train", cLearned, TableHelper.Names(mLearned.Skip(mLearnedSeen).Select(_Learned)),
                scene.GetDwellerByRoleID(mLearned[mLearnedSeen].Role)?.WorkingRoom, () => mLearnedSeen++);

        int visitors = RoomUpdateSystem.Instance.AlarmCount;
        if (visitors > 0) yield return new("m_alarm", cVisitors, TableHelper.GetTextByYYBID(cWaiting, visitors), Follow: UIExploreAlarmSystem.Instance.OpenUI);

        var idle = people.FindAll(UIDwellerSettingSystem.IsIdle);
        if (idle.Count > 0) yield return new("m_duty", cIdle, _Names(idle), Follow: UIDwellerSettingSystem.Instance.OpenUI);
    }

    /// <summary>The names of people, in the language of the moment.</summary>
    static string _Names(List<DwellerActor> people) => TableHelper.Names(people.Select(static one => one.PropRoleInfoRecord.RoleName));

    static bool _IsIn(Room room, Vector3 place)
    {
        var (away, size) = (Vector3.Abs(room.GetGridElementCenter() - place), room.GetGridElementSize());
        // Half the size either way from the middle, edges excluded: a room 6 wide around 10 holds
        // 12.9 but not 13. A centre noted before rooms grew together can so still be found inside
        // the larger room, where comparing centres could fail.
        return away.X < size.X / 2 && away.Y < size.Y / 2;
    }

    /// <summary>"Opens: Workshop · Galley Lv.5 ×2, Bridge Lv.3"</summary>
    string _Upgraded()
    {
        var left = mUpgraded.Skip(mUpgradedSeen).ToArray();
        string rooms = TableHelper.Names(left.GroupBy(static room => TableHelper.GetTextByYYBID(cRoomLevel,
            TableHelper.GetRoomNameByType(room.Type), room.Level)).Select(static same => same.Count() > 1 ? $"{same.Key} ×{same.Count()}" : same.Key));
        var opened = left.SelectMany(static room => RoomUpgrade.Opened(room.Type, room.Level)).ToArray();
        // What was opened stands first because _ShowLines shortens a long line from its end.
        return opened.Length == 0 ? rooms : TableHelper.GetTextByYYBID(cOpens, TableHelper.Names(opened)) + " · " + rooms;
    }

    /// <summary>"Mila Lv.10", "Hedda: Skill +1"</summary>
    static string _Learned((uint Role, EUpgradeTarget Lesson) pupil)
    {
        if (MainSceneSystem.Instance.GetDwellerByRoleID(pupil.Role) is not { } dweller) return "";
        string name = dweller.PropRoleInfoRecord.RoleName;
        return pupil.Lesson == EUpgradeTarget.Role ? TableHelper.GetTextByYYBID(cRoomLevel, name, dweller.GetCurLevel())
            : TableHelper.GetTextByYYBID(cGrew, name, new DwellerLesson(dweller, pupil.Lesson, dweller.GetUpgradeSkillIndex()).Title);
    }

    /// <summary>A full store wastes what comes next: this names the dearest thing that takes some of it.</summary>
    News? _WhatCouldUse(List<Room> rooms, List<DwellerActor> people)
    {
        // The first goods with a use win, so there is at most one advice at a time. Following it
        // puts them into mAdvised, and the next full store gets its turn.
        foreach (var goods in Goods.Made)
        {
            if (mAdvised.Contains(goods) || MainDataManager.Instance.GetItemNum(goods) < cFull * MainDataManager.Instance.GetItemMaxNum(goods.Item)) continue;
            // Lessons are considered for Food only and go before upgrades; they don't depend on a
            // free builder here.
            var school = goods == Goods.Food ? people.Find(one => _CouldLearnFor(one, goods))?.WorkingRoom : null;
            // _Takes gives 0 for a room that can't upgrade now, can't be paid for or doesn't need
            // these goods, and such rooms drop out. Between needs of 300 and 500 the room with 500
            // wins.
            var room = school ?? (Builders.Free > 0 ? rooms.Where(room => _Takes(room, goods) > 0).MaxBy(room => _Takes(room, goods)) : null);
            if (room == null) continue;
            string line = TableHelper.GetTextByYYBID(cCouldUse, ItemManager.Instance.GetItemById((uint)goods.Item)!.GetName(), room.GetRecordRoom.RoomName);
            return new(school != null ? "m_train" : "m_build", school != null ? cToLearn : cToUpgrade, line, room, () => mAdvised.Add(goods));
        }
        return null;
    }
    /// <summary>
    /// IsAwaited is asked first, since the lessons are then read from WorkingRoom as if it were
    /// present. One lesson must be below its limit, cost these goods and be payable in full, so
    /// that the advice can be followed at once.
    /// </summary>
    static bool _CouldLearnFor(DwellerActor dweller, Goods goods) => DwellerLesson.IsAwaited(dweller) && DwellerLesson.All(dweller.WorkingRoom!, dweller)
        .Any(lesson => !lesson.IsLevelLimit && lesson.Costs.Any(cost => cost.ItemId == (uint)goods.Item) && ItemCost.Missing(lesson.Costs) == null);
    /// <summary>How much of it an upgrade takes that could begin now.</summary>
    static uint _Takes(Room room, Goods goods) => new RoomUpgrade(room) is { IsOpen: true } next && ItemCost.Missing(next.Costs) == null
        ? next.Costs.FirstOrDefault(cost => cost.ItemId == (uint)goods.Item)?.ItemNum ?? 0 : 0;
}
