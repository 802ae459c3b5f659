using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>Somebody who plays as people do: needs time for each thing, builds what tasks and fights ask for, and waits only when nothing else is left.</summary>
sealed partial class Player(App app, Action<string> tell)
{
    static MainSceneSystem Ship => MainSceneSystem.Instance;
    static MainDataManager Stores => MainDataManager.Instance;
    static List<Room> Rooms => Ship.GetAllRoomsList()!.FindAll(room => !room.PropIsNeedDelete);
    static List<Room> Of(ERoomType type) => Ship.GetRoomsListByType(type) ?? [];
    static IEnumerable<RecordQuest> Tasks => TaskManager.Instance.GetCurTaskList().Where(task => !TaskManager.Instance.IsTaskFinished(task));

    int day = 1;
    public double Played, Idle;                            // minutes
    public int FastForwards;
    public readonly Dictionary<Goods, int> Full = Goods.Made.ToDictionary(goods => goods, _ => 0);          // sittings that ended with nothing to spend it on

    /// <summary>One sitting.</summary>
    public void Play(int today, double minutes)
    {
        day = today;
        for (var (begin, before) = (app.Host.Time, Played); Played < before + minutes; Played = before + (app.Host.Time - begin).TotalMinutes)
        {
            if (Beginner.Step != 0)
            {
                Beginner.Play(app);
                app.Wait(1);
                UIDwellerUpgradeSystem.Instance.CloseUI();
                UIRoomInfoSystem.Instance.CloseUI();
            }
            for (int i = 0; i < 3 && UIMessageBoxSystem.Instance.GetComfirmBtn() is { } yes; i++, app.Wait(0.5)) app.Tap(yes);
            if (Does("made", Collect) || Does("tasks", Reward) || Welcome() || Hire() || Does("rooms", Build) || Does("lessons", Learn) || Hurry() || Does("fights", Fight) || Work()) continue;
            Take(10);
            Idle += 10 / 60.0;
        }
        foreach (var goods in Goods.Made) if (Stores.GetItemNum(goods) > 0.95 * Most(goods)) Full[goods]++;
        tell($"day {day}: {Played:0} minutes, {Idle:0} of them idle, bridge {Of(ERoomType.Overseer)[0].RoomLevel}, {string.Join(" ", Goods.Made.Select(goods => $"{goods.Icon} {Stores.GetItemNum(goods)}/{Most(goods)}"))}, crew {string.Join(" ", Crew.Select(one => $"{one.RoleID}:{one.GetCurLevel()}"))}");
        tell($"    {string.Join(", ", ways.OrderBy(way => way.Key.Goods.Icon).GroupBy(way => way.Key.Goods).Select(goods => $"{goods.Key.Icon} {string.Join(" ", goods.Select(way => $"{way.Key.Way} {way.Value:+0;-0}"))}"))}");
        ways.Clear();
    }

    readonly Dictionary<(Goods Goods, string Way), int> ways = [];
    /// <summary>Writes down what it brings and costs.</summary>
    bool Does(string way, Func<bool> act)
    {
        var before = Goods.Made.Select(goods => (int)Stores.GetItemNum(goods)).ToArray();
        bool done = act();
        for (int i = 0; i < before.Length; i++)
            if ((int)Stores.GetItemNum(Goods.Made[i]) - before[i] is not 0 and var change) ways[(Goods.Made[i], way)] = ways.GetValueOrDefault((Goods.Made[i], way)) + change;
        return done;
    }

    /// <summary>On the first evening everything must be read and understood.</summary>
    bool Think(double seconds) => Take(seconds * (day == 1 ? 2.7 : 1.7));
    bool Take(double seconds)
    {
        for (; seconds > 0; seconds -= 0.1) app.Step(0.1);
        return true;
    }

    // ---- goods
    static uint Most(Goods goods) => Stores.GetItemMaxNum(goods.Item);

    bool Collect()
    {
        foreach (var room in Rooms)
        {
            if (room is ProductionRoom made && made.IsRoomProduceIconShow() && !made.IsStoreFull() && made.ProductValue > Math.Min(60, made.GetProductLimit() * 0.06)) { room.OnRoomClick(); return Think(1); }
            if (new RoomUpgrade(room).FinishPrice == 0) { room.SetUpgradeFinish(); return Think(2); }
        }
        foreach (var one in Crew)
            if (one.IsUpgrading() && SpeedUp.CalculateDwellerSpeedUpCost(one.GetUpgradeTotalTime() - one.GetUpgradeUseTime()) == 0) { one.SetUpgradeFinish(); return Think(2); }
        return false;
    }

    /// <summary>Some hours of work at once, for what is missing now.</summary>
    bool FastForward(uint item)
    {
        if (Goods.Of(item) is not { Room: not ERoomType.None } goods || Of(goods.Room).OfType<ProductionRoom>().FirstOrDefault(room => room.GetSpeedupRefusal() == 0 && room.IsRoomInState(ERoomState.Idle)) is not { } source) return false;
        source.Speedup();
        FastForwards++;
        return Think(3);
    }

    /// <summary>Whoever has full stores leaves a reward for later.</summary>
    bool Reward()
    {
        var tasks = TaskManager.Instance;
        foreach (var task in tasks.GetCurTaskList().Append(tasks.GetChapterInfo()!).ToArray())
        {
            if (!tasks.IsTaskFinished(task) || task.GetAward().Exists(reward => Goods.Of(reward.itemId) is { Room: not ERoomType.None } goods && Stores.GetItemNum(goods) > 0.4 * Most(goods) && Stores.GetItemNum(goods) + reward.num > Most(goods))) continue;
            tasks.GetAward(task);
            return Think(4);
        }
        return false;
    }

    // ---- rooms
    /// <summary>A room to raise, or a new one.</summary>
    sealed record Wish(Room? Room, ConstructData? New)
    {
        public IReadOnlyList<ItemCost> Costs => New is { } data ? [data.Cost] : new RoomUpgrade(Room!).Costs;
    }

    /// <summary>What can be begun now towards so many rooms of a level.</summary>
    static Wish? Towards(ERoomType type, uint level, uint count = 1, int deep = 0)
    {
        if (deep > 8 || Ship.GetRoomCount(type, level) >= count) return null;
        if (Ship.GetRoomCount(type, 0) >= count) return Raise(Of(type).Where(room => room.RoomLevel < level && !room.IsUpgrading()).MinBy(room => room.RoomLevel), deep);
        var data = ConstructData.All().First(data => data.record.GetRoomType() == type);
        return data.IsOpen ? new(null, data) : data.unlockLevel > 0 ? Towards(ERoomType.Overseer, data.unlockLevel, 1, deep + 1) : null;
    }
    static Wish? Raise(Room? room, int deep = 0)
    {
        if (room == null || room.IsMaxLevel() || room.IsUpgrading()) return null;
        return room.GetUpgradeCondition()?.Find(needed => !needed.IsMet) is { RoomNum: > 0 } first ? Towards((ERoomType)first.RoomType, first.RoomLevel, first.RoomNum, deep + 1) : new(room, null);
    }
    static Wish? Lowest(ERoomType type) => Raise(Of(type).Where(room => new RoomUpgrade(room).IsOpen).MinBy(room => room.RoomLevel));
    /// <summary>What no store can hold needs a larger store first.</summary>
    static Wish? Fitting(Wish? wish) =>
        wish?.Costs.Select(cost => (Goods: Goods.Of(cost.ItemId), cost.ItemNum)).FirstOrDefault(cost => cost.Goods is { Room: not ERoomType.None } goods && cost.ItemNum > Most(goods)).Goods is { } small ? Lowest(small.Room) : wish;

    IEnumerable<Wish?> Needs()
    {
        if (NextMap is > 0 and var map && TableHelper.GetMapWorldRecord((uint)(map / 100)) is { } world) yield return Towards(ERoomType.ShipEngineRoom, world.OpenLevelCondition);
        yield return Towards(ERoomType.FightReady, 3);
        if (Of(ERoomType.Training) is [TrainingRoom school, ..] && Team.Min(one => one.GetCurLevel()) + 1 >= school.GetLimitRoleLevel()) yield return Raise(school);
        if (Stores.IsMaxHasRoleNum() && Ship.GetAllDwellerActor()!.Exists(one => !one.PropIsHas)) yield return Towards(ERoomType.LivingRoom, 0, (uint)Of(ERoomType.LivingRoom).Count + 1) ?? Lowest(ERoomType.LivingRoom);
        foreach (var task in Tasks)
            yield return ((ETaskType)task.QuestType, task.GetCondition()) switch
            {
                (ETaskType.BuildLevelNum, [var count, var level, var type]) => Towards((ERoomType)type, level, count),
                (ETaskType.StrengthenSkillNum or ETaskType.StrengthenFightNum or ETaskType.StrengthenProduceNum, _) => Towards(ERoomType.Research, 1) ?? Lowest(ERoomType.Research),
                (ETaskType.SkillLevelNum, _) => Towards(ERoomType.Library, 1) ?? Lowest(ERoomType.Library),
                _ => null
            };
        yield return Raise(Of(ERoomType.Overseer)[0]);
    }
    static IEnumerable<Wish?> Luxuries() =>
        [.. ConstructData.All().Where(data => data.IsOpen && data.record.GetRoomType() != ERoomType.Elevator).OrderBy(data => data.buildCostNum).Select(data => new Wish(null, data)),
         .. Rooms.Where(room => new RoomUpgrade(room).IsOpen && room.RoomType != ERoomType.Elevator).Select(room => new Wish(room, null)).OrderBy(wish => wish.Costs.Sum(cost => cost.ItemNum))];

    /// <summary>Saves for what is needed; the rest of the goods may go into anything else.</summary>
    bool Build()
    {
        if (Builders.Free <= 0) return false;
        var saved = new Dictionary<uint, uint>();
        var needs = Needs().Select(Fitting).OfType<Wish>().ToArray();
        foreach (var wish in needs.Concat(Luxuries().OfType<Wish>()))
        {
            var missing = wish.Costs.FirstOrDefault(cost => !BagSystem.Instance.IsHasEnoughItem(cost.ItemId, cost.ItemNum + saved.GetValueOrDefault(cost.ItemId)));
            if (missing == null && (wish.New is { } data ? Place(data) : new RoomUpgrade(wish.Room!).Start() == null))
            {
                if (needs.Contains(wish)) tell($"day {day}, {Played:0} minutes: {wish.New?.record.GetRoomType() ?? wish.Room!.RoomType} {wish.Room?.RoomLevel + 1}");
                return Think(8);
            }
            if (!needs.Contains(wish)) continue;
            if (missing != null && FastForward(missing.ItemId)) return true;
            foreach (var cost in wish.Costs) saved[cost.ItemId] = saved.GetValueOrDefault(cost.ItemId) + cost.ItemNum;
        }
        return false;
    }

    /// <summary>Beside another of its kind, if it can.</summary>
    static bool Place(ConstructData data)
    {
        var type = data.record.GetRoomType();
        var cells = ConstructionSystem.Instance.ShowActiveBuildZones(data.record).Select(zone => zone.ToBuildGridCell!).ToArray();
        ConstructionSystem.Instance.HideActiveBuildZones();
        bool IsBeside(GridCell cell) => ConstructionSystem.IsRoomCanMerge(type) && Of(type).Exists(room => room.GridPosition.RowX == cell.Row && room.MergeLevel < 3
            && (room.GridPosition.ColY + room.GridShape.EleColNum == cell.Col || room.GridPosition.ColY == cell.Col + (int)data.record.RoomColNum));
        if ((Array.Find(cells, IsBeside) ?? cells.FirstOrDefault()) is not { } cell || !ItemCost.Pay([data.Cost])) return false;
        ConstructionSystem.Instance.AddRoomByBuild(type, cell.Row, cell.Col);
        return true;
    }

    bool Hire() => Builders.Next is { } next && Of(ERoomType.Overseer)[0].RoomLevel >= next.LevelLimit && Builders.Hire() && Think(4);

    /// <summary>Energy that no builder is waiting for ends a work a little earlier.</summary>
    bool Hurry()
    {
        if (Builders.Free > 0 || Ship.GetUpgradingRoom()!.MinBy(room => room.GetUpgradeLastTime()) is not { } room) return false;
        uint price = SpeedUp.CalculateRoomSpeedUpCost(room.GetUpgradeLastTime()), kept = Builders.Next is { } next && Of(ERoomType.Overseer)[0].RoomLevel + 1 >= next.LevelLimit ? next.UpgradeCost : 0;
        if (price > 40 + Stores.EnergyNum * 0.3 || Stores.EnergyNum < kept + price || !Stores.SubEnergy(price)) return false;
        room.SetUpgradeFinish();
        return Think(4);
    }
}
