/*
 * Checks the room tables and compares prices with what the ship can hold at the moment they fall
 * due. Run looks at the plain room rows, then passes each level of each room kind to Price, then
 * tests the lessons and the beds. Price and Lessons both work out the bridge level that goes with
 * a step and ask Store for the room there. Store in turn combines Limit, how many rooms that
 * bridge allows, with Unlocked, the bridge level that opens a kind.
 */
using System.Text.RegularExpressions;
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Every room can be built and raised, and its price always fits into the stores that the ship may have by then.</summary>
static partial class RoomChecks
{
    /// <summary>
    /// First numbers of the kinds that merge; Run adds 1, 2 and 3 to each, so 200 asks for rooms
    /// 201, 202 and 203.
    /// </summary>
    static readonly uint[] merging = [200, 300, 400, 500, 600];
    static List<RecordRoomOverseer> Bridge => TableManager.sTableRoomOverseer.AllRoomOverseerRecord;

    public static void Run()
    {
        var rooms = TableManager.sTableRoomData.AllRoomDataRecord;
        foreach (uint id in ((uint[])[10, 20, 101, 102, 103, 104, 105, 106, 107]).Concat(merging.SelectMany(kind => (uint[])[kind + 1, kind + 2, kind + 3])))
            Must(rooms.Exists(room => room.RoomID == id), $"the game asks for room {id}");
        foreach (var room in rooms)
        {
            Points(room.RoomMusicID, TableManager.sTableAllSound.AllSoundRecord, sound => sound.SoundID, $"room {room.RoomID}");
            Must(room is { RoomRowNum: 1, RoomColNum: >= 1 and <= 3 }, $"room {room.RoomID} must be one deck high and one to three cells wide");
        }
        foreach (var twice in rooms.Where(room => room.RoomShowIndex != 0).CountBy(room => room.RoomShowIndex).Where(place => place.Value > 1)) Must(false, $"two rooms stand at place {twice.Key} of the list");
        // Kinds whose highest level is 0 leave the inner loop at once. Level 0 is included because
        // its row holds the price of a new room.
        foreach (var kind in Enum.GetValues<ERoomType>())
            for (uint level = 0; TableHelper.GetRoomMaxLevel(kind) is > 0 and var highest && level <= highest; level++) Price(kind, TableHelper.GetRoomDetailRecord(kind, level)!);
        Lessons();
        // Beds in a level 5 living room times the living rooms that bridge 10 allows; both rows
        // must exist, or the lookup fails on null.
        Must(TableManager.sTableRoomLiving.AllRoomLivingRecord.Find(row => row.Level == 5)!.LimitResidentNum * Limit(10, ERoomType.LivingRoom) >= TableManager.sTableRoleInfo.AllRoleInfoRecord.Count(role => role.RoleType == 1), "there are too few beds for the whole crew");
    }

    static void Price(ERoomType kind, RecordRoomLevel row)
    {
        var what = $"{kind} {row.Level}";
        // An empty price passes only above level 0. "401_250;402_10" fits the pattern,
        // "402_10;401_250" does not, because power must come first.
        Must(row.CostMaterial == "" && row.Level > 0 || Cost().IsMatch(row.CostMaterial), $"{what}: the price must begin with power: {row.CostMaterial}");
        Must(row.Level > 0 || !row.CostMaterial.Contains(';'), what + ": a new room costs power alone");
        Must(row.UpgradeCondition == "" || row.UpgradeCondition.Split(';').All(need => Need().IsMatch(need)), $"{what} has no sound condition: {row.UpgradeCondition}");
        Must(ConvertTools.StrToGroups(row.UpgradeCondition, 3).All(need => TableHelper.GetRoomMaxLevel((ERoomType)need[0]) > 0), $"{what} asks for a room that does not exist");

        // The lowest bridge level at which this step can be taken. A kind unlocked at 2 whose
        // condition asks for bridge 4 is judged with bridge 4, and the bridge's own rows with
        // their own level.
        uint bridge = kind == ERoomType.Overseer ? row.Level : Unlocked(kind);
        foreach (var need in ConvertTools.StrToGroups(row.UpgradeCondition, 3)) if (need[0] == (uint)ERoomType.Overseer) bridge = Math.Max(bridge, need[1]);
        uint parts = row.Level > 0 && kind >= ERoomType.Geothermal ? 3u : 1;             // merged rooms pay for all their parts
        foreach (var cost in ConvertTools.StrToGroups(row.CostMaterial, 2))
        {
            Must(ItemManager.Instance.GetItemById(cost[0]) != null, $"{what} costs item {cost[0]}, which does not exist");
            Must(cost[1] * parts <= Store(cost[0], bridge), $"{what} costs {cost[1] * parts} of {cost[0]}, but with bridge {bridge} the ship holds {Store(cost[0], bridge)}");
        }
    }

    /// <summary>Nobody waits for a lesson whose food no store can hold.</summary>
    static void Lessons()
    {
        foreach (var level in TableManager.sTableRoleLevel.AllRoleLevelRecord)
            if (level.LevelUpNeedExp > 0 && TableManager.sTableRoleInfo.AllRoleInfoRecord.Exists(role => role.RoleID == level.RoleID && role.RoleType == 1))
            {
                // Takes the lowest hall level that teaches beyond the current one and uses it as
                // the bridge level for Store. The comparison is strict: a limit of 5 serves level
                // 4, not 5. Min throws where no hall level reaches far enough.
                uint hall = TableManager.sTableRoomTraining.AllRoomTrainingRecord.Where(row => row.LimitRoleLevel > level.RoleLevel).Min(row => row.Level);
                Must(level.LevelUpNeedExp <= Store((uint)EItemType.Food, hall), $"lesson {level.RoleLevel} of {level.RoleID} costs more food than bridge {hall} can hold");
            }
    }

    /// <summary>
    /// Capacity for an item: the amount held without rooms, plus the stock of one maker times the
    /// number allowed. With 500, 300 and 2 rooms that is 1100. An item outside these four has no
    /// limit, so its price fits whatever it is.
    /// </summary>
    static long Store(uint item, uint bridge)
    {
        var maker = item switch { 401 => ERoomType.Geothermal, 402 => ERoomType.Kitchen, 403 => ERoomType.Water, 404 => ERoomType.Recovery, _ => ERoomType.None };
        if (maker == ERoomType.None) return long.MaxValue;
        // The bridge's row 0 arrives here as 0, for which no stores are counted, so it is raised
        // to 1.
        bridge = Math.Clamp(bridge, 1, TableHelper.GetRoomMaxLevel(ERoomType.Overseer));
        long empty = (long)TableHelper.GetAllParamsRecord(8)!.RealParamValue;
        // Assumes the maker is raised as far as the bridge, or to its own highest level if that is
        // lower.
        var level = (RecordRoomProduce)TableHelper.GetRoomDetailRecord(maker, Math.Min(bridge, TableHelper.GetRoomMaxLevel(maker)))!;
        return Unlocked(maker) <= bridge ? empty + level.StockLimit * Limit(bridge, maker) : empty;
    }

    /// <summary>
    /// A kind missing from the list gives 0, and of repeated entries the last one counts. The
    /// bridge level must have a row.
    /// </summary>
    static uint Limit(uint bridge, ERoomType kind) =>
        ConvertTools.StrToGroups(Bridge.Find(row => row.Level == bridge)!.LimitBuildNum, 2).Where(limit => limit[0] == (uint)kind).Select(limit => limit[1]).LastOrDefault();
    static uint Unlocked(ERoomType kind) => (uint)Math.Max(1, TableManager.sTableRoomData.AllRoomDataRecord.Find(room => room.RoomType == (uint)kind && room.RoomShowIndex != 0)?.UnlockLevel ?? 1);

    [GeneratedRegex(@"^401_\d+(;\d+_\d+)*$")] private static partial Regex Cost();
    [GeneratedRegex(@"^\d+_\d+_\d+$")] private static partial Regex Need();
}
