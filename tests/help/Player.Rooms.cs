using Orvelund.Game;

namespace Orvelund.Tests;

// What is built and raised, and where it stands.
sealed partial class Player
{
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
        foreach (var school in Of(ERoomType.Training).Take(2).Cast<TrainingRoom>())                            // three fighters don't fit into one
            if (Team.Min(one => one.GetCurLevel()) + 1 >= school.GetLimitRoleLevel()) yield return Raise(school);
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
    /// <summary>
    /// What nothing asks for: new rooms, then better ones. Those whose goods are short come first,
    /// then those that will grow together with a better neighbour, then the cheapest.
    /// </summary>
    static IEnumerable<Wish> Luxuries()
    {
        var kinds = ConstructData.All().Where(data => data.IsOpen).ToLookup(data => data.record.GetRoomType() == ERoomType.Elevator);
        if (!HasSpace && !LiftComes) foreach (var lift in kinds[true]) yield return new(null, lift);
        foreach (var data in kinds[false].OrderBy(data => data.buildCostNum)) yield return new(null, data);
        foreach (var room in Rooms.Where(room => new RoomUpgrade(room).IsOpen && room.RoomType != ERoomType.Elevator)
            .OrderBy(room => IsShort(room) ? 0 : Rooms.Exists(next => WillJoin(room, next)) ? 1 : 2)
            .ThenBy(room => new RoomUpgrade(room).Costs.Sum(cost => cost.ItemNum)).ToArray()) yield return new(room, null);
    }

    static bool IsShort(Room room) => room is ProductionRoom made && Stores.GetItemNum(made.Goods) < 0.2 * Most(made.Goods);

    /// <summary>Saves for what is needed; the rest of the goods may go into anything else. New rooms cost next to nothing later on: nobody saves for them.</summary>
    bool Build()
    {
        if (Builders.Free <= 0) return false;
        var saved = new Dictionary<uint, uint>();
        var needs = Needs().Select(Fitting).OfType<Wish>().ToArray();
        foreach (var wish in needs.Concat(Luxuries()))
        {
            bool isTrifle = wish.New != null && wish.Costs[0].ItemNum < 0.02 * Most(Goods.Power);
            uint Kept(uint item) => isTrifle ? 0 : saved.GetValueOrDefault(item);
            var missing = wish.Costs.FirstOrDefault(cost => !BagSystem.Instance.IsHasEnoughItem(cost.ItemId, cost.ItemNum + Kept(cost.ItemId)));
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

    // ---- where rooms stand
    static ConstructionGrid Grid => ConstructionSystem.Instance.GetConstructionGrid()!;
    static int Width(Room room) => room.GridShape.EleColNum;
    static bool IsFree(int row, int column) => Grid.GetGridCell(row, column) is { GridElement: not Room };
    static bool AreFree(int row, int column) => IsFree(row, column) && IsFree(row, column + 1) && IsFree(row, column + 2);
    static bool HasLift(int row) => Of(ERoomType.Elevator).Exists(lift => lift.GridPosition.RowX == row);
    static bool LiftComes => Of(ERoomType.Elevator).Exists(lift => lift.RoomLevel == 0);
    /// <summary>For a room that shall grow, on a deck that people reach; or every deck has its lift.</summary>
    static bool HasSpace => Decks.All(HasLift) || Decks.Any(row => HasLift(row) && Enumerable.Range(0, Hull.Home.Cols).Any(column => AreFree(row, column)));
    static IEnumerable<int> Decks => Enumerable.Range(0, Hull.Home.Rows);

    static bool IsBeside(Room room, int row, int column, int width) =>
        room.GridPosition.RowX == row && (room.GridPosition.ColY + Width(room) == column || room.GridPosition.ColY == column + width);
    static bool IsBeside(Room room, Room next) => IsBeside(room, next.GridPosition.RowX, next.GridPosition.ColY, Width(next));
    static bool CanGrow(Room room, Room next) =>
        room != next && room.RoomType == next.RoomType && ConstructionSystem.IsRoomCanMerge(room.RoomType) && room.MergeLevel + next.MergeLevel <= 3;
    static bool WillJoin(Room room, Room better) => CanGrow(room, better) && room.RoomLevel < better.RoomLevel && IsBeside(room, better);

    /// <summary>Beside another of its kind, else where it can grow, and in a gap only when no lift is on its way. Lifts lead to the next deck.</summary>
    static bool Place(ConstructData data)
    {
        var type = data.record.GetRoomType();
        var cells = ConstructionSystem.Instance.ShowActiveBuildZones(data.record).Select(zone => zone.ToBuildGridCell!).ToArray();
        ConstructionSystem.Instance.HideActiveBuildZones();
        bool grows = ConstructionSystem.IsRoomCanMerge(type);
        bool HasTwin(GridCell cell) => grows && Of(type).Exists(room => room.MergeLevel < 3 && IsBeside(room, cell.Row, cell.Col, (int)data.record.RoomColNum));
        bool CanGrowAt(GridCell cell) => !grows || AreFree(cell.Row, cell.Col) || AreFree(cell.Row, cell.Col - 2);
        var place = type == ERoomType.Elevator ? cells.OrderBy(cell => HasLift(cell.Row)).ThenBy(cell => cell.Row).FirstOrDefault()
            : Array.Find(cells, HasTwin) ?? Array.Find(cells, CanGrowAt) ?? (LiftComes ? null : cells.FirstOrDefault());
        if (place == null || !ItemCost.Pay([data.Cost])) return false;
        ConstructionSystem.Instance.AddRoomByBuild(type, place.Row, place.Col);
        return true;
    }

    /// <summary>Brings equal rooms side by side, so that they grow together.</summary>
    public void Tidy()
    {
        var system = ConstructionSystem.Instance;
        app.Until(() => Rooms.TrueForAll(room => room.PropEngineObj != null));
        system.EnterReconstructMode();
        static bool HasMoved(Room room) =>
            Of(room.RoomType).Exists(twin => IsLonely(twin) && CanGrow(room, twin) && room.RoomLevel == twin.RoomLevel && Bring(room, twin));
        for (int moves = 0; moves < 6 && Rooms.Where(IsLonely).OrderBy(room => room.MergeLevel).Any(HasMoved); moves++) { }
        if (system.IsHasReconstructChanged) system.SaveReconstructChanged();
        if (system.IsHasReconstructChanged) system.CancelReconstructChanged();                                // a room would have been cut off
        system.ExitReconstrcutMode();
        app.Wait(1);
    }
    /// <summary>It could grow, and has nobody to do so with.</summary>
    static bool IsLonely(Room room) => ConstructionSystem.IsRoomCanMerge(room.RoomType) && room.MergeLevel < 3 && room.RoomLevel > 0 && !room.IsUpgrading()
        && !Of(room.RoomType).Exists(next => CanGrow(room, next) && room.RoomLevel == next.RoomLevel && IsBeside(room, next));

    /// <summary>To a free place beside the twin; or a neighbour of the twin, as wide as the room, changes places with it.</summary>
    static bool Bring(Room room, Room twin)
    {
        var system = ConstructionSystem.Instance;
        GridCell[] Free(Room one)
        {
            var cells = system.ShowReconstructBuildZones(one).Select(zone => zone.ToBuildGridCell!).ToArray();
            system.HideReconstructBuildZones();
            return cells;
        }
        if (Array.Find(Free(room), cell => IsBeside(twin, cell.Row, cell.Col, Width(room))) is { } place)
        {
            system.ChangeRoomToNewPos(room, place.Row, place.Col);
            return true;
        }
        var neighbour = Rooms.Find(next => next != room && next != twin && next.RoomType > ERoomType.Elevator
            && Width(next) == Width(room) && !next.IsUpgrading() && IsBeside(twin, next));
        if (neighbour == null || Free(neighbour).FirstOrDefault() is not { } aside) return false;
        var (here, there) = (room.GridPosition, neighbour.GridPosition);
        system.ChangeRoomToNewPos(neighbour, aside.Row, aside.Col);
        system.ChangeRoomToNewPos(room, there.RowX, there.ColY);
        system.ChangeRoomToNewPos(neighbour, here.RowX, here.ColY);
        return true;
    }

    // ---- builders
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
