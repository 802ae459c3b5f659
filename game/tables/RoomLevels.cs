/*
 * Holds the rows that describe each kind of room level by level, and the tables that keep them.
 * Columns common to all rooms sit in RecordRoomLevel, those of producing rooms in
 * RecordRoomProduce, and a kind with limits of its own adds them in its sealed class. Each table
 * closes RoomLevelTable over one row type and hands it a file name; the base class UniqueTable
 * then keys the rows by Level. Code that doesn't care which kind of room it has goes through
 * IRoomLevelTable and gets rows as RecordRoomLevel.
 */
namespace Orvelund.Game;

/// <summary>What a kind of room has at one level, and what the step to the next one needs. Level 0 is the building of it.</summary>
public abstract class RecordRoomLevel : RecordBase
{
    /// <summary>
    /// The key of the row, so it has to be unique within one kind of room, while different kinds
    /// reuse the same numbers.
    /// </summary>
    public uint Level;
    public string UpgradeCondition = "";                   // "type_level_count;…"
    /// <summary>
    /// Item and count are joined by "_" here, whereas LevelupCost of the role and skill tables
    /// joins them by "-"; the texts can't be exchanged.
    /// </summary>
    public string CostMaterial = "";                       // "item_count;…"
    public uint UpgradeTime;                               // seconds
    public uint UpgradeExp;
}

/// <summary>A room that produces and stores.</summary>
public abstract class RecordRoomProduce : RecordRoomLevel
{
    public uint Efficiency;                                // an hour
    public uint ProduceLimit;                              // what waits in the room until somebody collects it
    public uint StockLimit;                                // what the room adds to the ship's store
}

/// <summary>
/// Adds no columns, but the separate type gives the table its own row class.
/// </summary>
public sealed class RecordRoomElevator : RecordRoomLevel;
public sealed class RecordRoomOverseer : RecordRoomLevel
{
    public uint UpgradeLevelCondition;
    public string LimitBuildNum = "";                      // "type_count;…": how many the ship may have
    public string BuildUnlockLevel = "";                   // "type_level;…": when it may have more
}
/// <summary>
/// Seen through IRoomLevelTable, a row must be cast to this type before its limit can be read.
/// </summary>
public sealed class RecordRoomFightReady : RecordRoomLevel { public uint LimitFighterNum; }
public sealed class RecordRoomShipEngine : RecordRoomLevel;
public sealed class RecordRoomTraining : RecordRoomLevel { public uint LimitRoleLevel; }
public sealed class RecordRoomLibrary : RecordRoomLevel { public uint LimitAbilityLevel; }
public sealed class RecordRoomResearch : RecordRoomLevel { public uint LimitSkillStrengthenLevel, LimitFightStrengthenLevel, LimitToolStrengthenLevel; }
/// <summary>
/// This and the next three share RecordRoomProduce, so one type test finds them all.
/// </summary>
public sealed class RecordRoomGeothermal : RecordRoomProduce;
public sealed class RecordRoomKitchen : RecordRoomProduce;
public sealed class RecordRoomWater : RecordRoomProduce;
public sealed class RecordRoomRecovery : RecordRoomProduce;
public sealed class RecordRoomLiving : RecordRoomLevel { public uint LimitResidentNum; }

/// <summary>The levels of any kind of room.</summary>
public interface IRoomLevelTable
{
    /// <summary>
    /// RoomLevelTable doesn't declare this, so the base class has to supply it under exactly this
    /// name.
    /// </summary>
    uint PropMaxID { get; }
    IReadOnlyList<RecordRoomLevel> AllLevels { get; }
    RecordRoomLevel? FindLevel(uint level);
}

/// <summary>The levels of one kind of room.</summary>
public abstract class RoomLevelTable<TRow>(string file, bool quietMiss = false, bool quietDouble = true)
    : UniqueTable<TRow, uint>(file, row => row.Level, quietMiss, quietDouble), IRoomLevelTable where TRow : RecordRoomLevel, new()
{
    /// <summary>
    /// Gives the row its common type, since an interface method can't be met by one with a narrower
    /// return type; null means there is no such level.
    /// </summary>
    public RecordRoomLevel? FindLevel(uint level) => FindRecord(level);
    /// <summary>
    /// Works without copying because IReadOnlyList is covariant: a List of TRow already counts as a
    /// list of RecordRoomLevel.
    /// </summary>
    public IReadOnlyList<RecordRoomLevel> AllLevels => Rows;
}

/// <summary>
/// Only quietMiss differs from the defaults; quietDouble stays true.
/// </summary>
public sealed class TableRoomElevator() : RoomLevelTable<RecordRoomElevator>("Room101", quietMiss: true) { public List<RecordRoomElevator> AllRoomElevatorRecord => Rows; }
public sealed class TableRoomOverseer() : RoomLevelTable<RecordRoomOverseer>("Room102") { public List<RecordRoomOverseer> AllRoomOverseerRecord => Rows; }
/// <summary>
/// Turns both defaults round: quiet about a missing level, not about a double one.
/// </summary>
public sealed class TableRoomFightReady() : RoomLevelTable<RecordRoomFightReady>("Room103", quietMiss: true, quietDouble: false) { public List<RecordRoomFightReady> AllRoomFightReadyRecord => Rows; }
public sealed class TableRoomShipEngine() : RoomLevelTable<RecordRoomShipEngine>("Room104") { public List<RecordRoomShipEngine> AllRoomShipEngineRecord => Rows; }
public sealed class TableRoomTraining() : RoomLevelTable<RecordRoomTraining>("Room105") { public List<RecordRoomTraining> AllRoomTrainingRecord => Rows; }
public sealed class TableRoomLibrary() : RoomLevelTable<RecordRoomLibrary>("Room106") { public List<RecordRoomLibrary> AllRoomLibraryRecord => Rows; }
public sealed class TableRoomResearch() : RoomLevelTable<RecordRoomResearch>("Room107") { public List<RecordRoomResearch> AllRoomResearchRecord => Rows; }
public sealed class TableRoomGeothermal() : RoomLevelTable<RecordRoomGeothermal>("Room200", quietMiss: true, quietDouble: false) { public List<RecordRoomGeothermal> AllRoomGeothermalRecord => Rows; }
public sealed class TableRoomKitchen() : RoomLevelTable<RecordRoomKitchen>("Room300", quietMiss: true, quietDouble: false) { public List<RecordRoomKitchen> AllRoomKitchenRecord => Rows; }
public sealed class TableRoomWater() : RoomLevelTable<RecordRoomWater>("Room400") { public List<RecordRoomWater> AllRoomWaterRecord => Rows; }
public sealed class TableRoomRecovery() : RoomLevelTable<RecordRoomRecovery>("Room500") { public List<RecordRoomRecovery> AllRoomRecoveryRecord => Rows; }
public sealed class TableRoomLiving() : RoomLevelTable<RecordRoomLiving>("Room600") { public List<RecordRoomLiving> AllRoomLivingRecord => Rows; }
