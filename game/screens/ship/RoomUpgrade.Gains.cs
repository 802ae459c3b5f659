/*
 * Builds the rows that tell what a room's next level changes, and names what a given level has
 * opened. Gains runs lazily: an engine room first yields its waters, then the detail records of
 * the present and the next level together choose the rows. A string that starts with "@" carries a
 * text id, any other is finished words, and rows without numbers have 0 for both values. Opened
 * and OpenedWaters take the level reached, not the one before it.
 */
namespace Orvelund.Game;

// What the next level of a room brings, in words.
public sealed partial record RoomUpgrade
{
    const uint cFirstRow = 11204, cFirstTold = 88254;
    const uint cOpens = 86033, cOpensAtLevel = 87701, cOpensAfter = 88271, cBringsVisitors = 86034, cWaterTold = 88275, cVisitorsTold = 88276;

    /// <summary>Title, value now, value at the next level, and the text that tells what it means.</summary>
    public IEnumerable<(string Title, ulong Now, ulong Next, string Told)> Gains()
    {
        uint merged = Room.MergeLevel, level = Room.RoomLevel + 1;
        if (Room is ShipEngineRoom)
        {
            // Starts at the top so that any real condition is lower. With waters at 3, 5 and 5 and
            // a next level of 4, the first loop finds 5 and the second yields both of those
            // waters.
            var (next, waters) = (uint.MaxValue, TableManager.sTableMapWorld.AllMapWorldRecord);           // it may take more than one upgrade
            foreach (var water in waters) if (water.OpenLevelCondition >= level) next = Math.Min(next, water.OpenLevelCondition);
            foreach (var water in waters)
                if (water.OpenLevelCondition == next)
                    yield return (next == level ? _Opens(water) : TableHelper.GetTextByYYBID(cOpensAtLevel, next, water.MapName), 0, 0, "@" + cWaterTold);
            if (level == TableHelper.GetParam(EParam.AlarmLevel)) yield return ("@" + cBringsVisitors, 0, 0, "@" + cVisitorsTold);
        }
        // Both records must exist and be of the same kind; otherwise no case matches and no row
        // follows.
        switch (TableHelper.GetRoomDetailRecord(Room.RoomType, Room.RoomLevel), TableHelper.GetRoomDetailRecord(Room.RoomType, level))
        {
            case (RecordRoomOverseer, RecordRoomOverseer):
                // MoreWith gets the present level here; Opened passes the reached level less one,
                // which asks for the same step.
                foreach (var (type, now, next) in ConstructData.MoreWith(Room.RoomLevel))
                    yield return (TableHelper.GetRoomNameByType(type), now, next, TableHelper.GetRoomDataRecordByType(type)?.RoomDesc ?? "");
                break;
            case (RecordRoomFightReady now, RecordRoomFightReady next): yield return _Row(11204, now.LimitFighterNum, next.LimitFighterNum); break;
            case (RecordRoomTraining now, RecordRoomTraining next): yield return _Row(11205, now.LimitRoleLevel, next.LimitRoleLevel); break;
            case (RecordRoomLibrary now, RecordRoomLibrary next): yield return _Row(11206, now.LimitAbilityLevel, next.LimitAbilityLevel); break;
            // Limits count for each merged part: 4 and 6 with a merge level of 2 show as 8 and 12.
            case (RecordRoomLiving now, RecordRoomLiving next): yield return _Row(11213, now.LimitResidentNum * merged, next.LimitResidentNum * merged); break;
            case (RecordRoomResearch now, RecordRoomResearch next):
                // A branch the next level doesn't teach gets no row. One that it newly teaches
                // counts from 1, so limits 0 and 2 read as 1 and 2.
                if (next.LimitSkillStrengthenLevel > 0) yield return _Row(11207, Math.Max(1, now.LimitSkillStrengthenLevel), next.LimitSkillStrengthenLevel);
                if (next.LimitFightStrengthenLevel > 0) yield return _Row(11208, Math.Max(1, now.LimitFightStrengthenLevel), next.LimitFightStrengthenLevel);
                if (next.LimitToolStrengthenLevel > 0) yield return _Row(11209, Math.Max(1, now.LimitToolStrengthenLevel), next.LimitToolStrengthenLevel);
                break;
            case (RecordRoomProduce now, RecordRoomProduce next):
                // Rates are rounded to whole numbers, an exact half to the even one, so a small
                // gain can show equal values. Unlike the two limits below, no merge factor is
                // applied here.
                yield return _Row(11210, (ulong)Math.Round(((ProductionRoom)Room).GetRate(now)), (ulong)Math.Round(((ProductionRoom)Room).GetRate(next)));
                yield return _Row(11211, now.ProduceLimit * merged, next.ProduceLimit * merged);
                yield return _Row(11212, now.StockLimit * merged, next.StockLimit * merged);
                break;
        }
    }
    /// <summary>The rooms that a level of the bridge has allowed, or the waters that the engine has opened.</summary>
    public static IEnumerable<string> Opened(ERoomType type, uint level) => type switch
    {
        ERoomType.Overseer when level > 0 => ConstructData.MoreWith(level - 1).Select(static more => TableHelper.GetRoomNameByType(more.Type)),
        ERoomType.ShipEngineRoom => OpenedWaters(level).Select(static water => water.MapName),
        _ => []
    };
    /// <summary>
    /// Equality keeps out waters that lower levels opened.
    /// </summary>
    public static IEnumerable<RecordMapWorld> OpenedWaters(uint engine) =>
        TableManager.sTableMapWorld.AllMapWorldRecord.Where(water => water.OpenLevelCondition == engine && water.IsOpen);

    /// <summary>Says that a water opens, and after which one if the engine alone doesn't get there.</summary>
    static string _Opens(RecordMapWorld water) =>
        !MainDataManager.Instance.IsWon(water.OpenMapCondition) && TableHelper.GetMapWorldRecord(water.MapID - 1) is { } before
        ? TableHelper.GetTextByYYBID(cOpensAfter, before.MapName, water.MapName) : TableHelper.GetTextByYYBID(cOpens, water.MapName);
    /// <summary>
    /// The explanation lies as far from its first id as the title from its own: 11206 leads to
    /// 88256. A new title needs its text at the same distance.
    /// </summary>
    static (string, ulong, ulong, string) _Row(uint title, ulong now, ulong next) => ("@" + title, now, next, "@" + (cFirstTold + title - cFirstRow));
}
