namespace Orvelund.Game;

/// <summary>
/// The kinds of rooms, a row each. What a room does stands in its class; here stands what the game asks of a kind while no such room is at hand,
/// or of many kinds at once. Lists of rooms keep this order.
/// A new kind also wants: a number in ERoomType; a class beside KitchenRoom; a row in RoomData.csv with its texts and a template in content/rooms;
/// a table of levels, which tells its prices (a class in RoomLevels.cs, named in TableManager.cs and there in AllTables too, and a file Room….csv);
/// and in Room102.csv how many of them each level of the bridge allows. Packing the content tells what is missing.
/// </summary>
public sealed class RoomKind(ERoomType type, Func<Room> make, Func<IRoomLevelTable>? levels = null)
{
    public static readonly RoomKind[] All =
    [
        new(ERoomType.BigLand, () => new BigLandRoom()) { Places = 7 },
        new(ERoomType.Entrance, () => new EntranceRoom()) { IsPlain = true },
        new(ERoomType.Elevator, () => new ElevatorRoom(), () => TableManager.sTableRoomElevator) { IsPlain = true },
        new(ERoomType.Overseer, () => new OverseerRoom(), () => TableManager.sTableRoomOverseer),
        new(ERoomType.FightReady, () => new FightReadyRoom(), () => TableManager.sTableRoomFightReady),
        new(ERoomType.ShipEngineRoom, () => new ShipEngineRoom(), () => TableManager.sTableRoomShipEngine),
        new(ERoomType.Library, () => new LibraryRoom(), () => TableManager.sTableRoomLibrary) { Teaches = [EUpgradeTarget.PassiveSkill] },
        new(ERoomType.Training, () => new TrainingRoom(), () => TableManager.sTableRoomTraining) { Teaches = [EUpgradeTarget.Role] },
        new(ERoomType.Research, () => new ResearchRoom(), () => TableManager.sTableRoomResearch)
            { Teaches = [EUpgradeTarget.ActiveSkill, EUpgradeTarget.StrengthenFight, EUpgradeTarget.StrengthenProduce] },
        new(ERoomType.Geothermal, () => new GeothermalRoom(), () => TableManager.sTableRoomGeothermal) { MostMerged = 3, Makes = Goods.Power },
        new(ERoomType.Kitchen, () => new KitchenRoom(), () => TableManager.sTableRoomKitchen) { MostMerged = 3, Makes = Goods.Food },
        new(ERoomType.Water, () => new WaterRoom(), () => TableManager.sTableRoomWater) { MostMerged = 3, Makes = Goods.Water },
        new(ERoomType.Recovery, () => new RecoveryRoom(), () => TableManager.sTableRoomRecovery) { MostMerged = 3, Makes = Goods.Metal },
        new(ERoomType.LivingRoom, () => new LivingRoom(), () => TableManager.sTableRoomLiving) { MostMerged = 3 },
        new(ERoomType.FightRoom, () => new FightRoom())
    ];

    static readonly Dictionary<ERoomType, RoomKind> sByType = All.ToDictionary(kind => kind.Type);

    /// <summary>Nothing for a number that is no kind.</summary>
    public static RoomKind? Of(ERoomType type) => sByType.GetValueOrDefault(type);
    public static RoomKind Teaching(EUpgradeTarget lesson) => Array.Find(All, kind => kind.Teaches.Contains(lesson))!;

    public ERoomType Type => type;
    public Room Make() => make();
    /// <summary>Of each level, and what the step to the next one needs; nothing for kinds without levels.</summary>
    public IRoomLevelTable? Levels => levels?.Invoke();
    public uint MostMerged { get; private init; } = 1;     // so many equal neighbours grow together
    public Goods? Makes { get; private init; }             // and stores it; its class is a ProductionRoom
    public EUpgradeTarget[] Teaches { get; private init; } = [];
    public bool IsPlain { get; private init; }             // a passage: nobody works there, and its level matters to nobody
    public int? Places { get; private init; }              // for people; else one in each column

    /// <summary>Its row of the table RoomData. Kinds that merge have one for each size.</summary>
    public uint RowID(uint mergeLevel) => MostMerged > 1 ? (uint)type + mergeLevel : (uint)type;
}
