/*
 * Checks that levels, builders, chapters and worlds are numbered without gaps and that the values
 * of people, drills and skills don't fall from level to level. Rising does the work for the tables
 * with an owner, one group of rows at a time, and leaves the numbering to NoGap. Mistakes go to
 * the log through Must, so one run can tell several.
 */
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Levels follow each other without a gap, and nobody gets worse by learning.</summary>
static class LevelChecks
{
    public static void Run()
    {
        Rising(TableManager.sTableRoleLevel.AllRoleLevelRecord, row => row.RoleID, row => row.RoleLevel, first: 0, besides: "LevelUpNeedExp");
        Rising(TableManager.sTableRoleLevelStrengthenFight.AllRoleLevelStrengthenFightRecord, row => row.RoleID, row => row.Level, first: 0);
        Rising(TableManager.sTableRoleLevelStrengthenProduce.AllRoleLevelStrengthenProduceRecord, row => row.RoleID, row => row.Level, first: 0);
        Rising(TableManager.sTableSkillLevel.AllSkillLevelRecord, row => row.SkillGroupID, row => row.SkillLevel, first: 1, besides: "SkillID");

        // The room tables are found by their interface, so a new one that carries IRoomLevelTable
        // is checked without a change here. Its rows must be RecordRoomLevel, or the cast throws.
        foreach (var levels in TableManager.Instance.AllTables.Where(table => table is IRoomLevelTable)) NoGap(levels.AllRows.Select(row => (int)((RecordRoomLevel)row).Level), 0, levels.mTableResName);
        NoGap(TableManager.sTableBuildingList.AllBuildingListRecord.Select(row => (int)row.Count), 1, "builders");
        // NoGap drops repeated numbers first, so many tasks may share a chapter: 1, 1, 2 is fine,
        // 1, 3 is not.
        NoGap(TableManager.sTableQuest.AllQuestRecord.Select(row => (int)row.ChapterID), 1, "chapters");
        NoGap(TableManager.sTableMapWorld.AllMapWorldRecord.Select(row => (int)row.MapID), 1, "worlds");

        int highest = new[]
        {
            TableManager.sTableRoleLevel.AllRoleLevelRecord.Max(row => row.RoleLevel), TableManager.sTableSkillLevel.AllSkillLevelRecord.Max(row => row.SkillLevel),
            TableManager.sTableRoleLevelStrengthenFight.AllRoleLevelStrengthenFightRecord.Max(row => row.Level)
        }.Max();
        // Times are wanted for the levels below the highest: if that is 10, for 0 to 9.
        for (uint level = 0; level < highest; level++) Must(TableManager.sTableAllLevelUpTime.AllLevelUpTimeRecord.Exists(row => row.Level == level), $"AllLevelUpTime misses level {level}");
    }

    static void Rising<T>(List<T> rows, Func<T, uint> owner, Func<T, int> level, int first, string besides = "") where T : RecordBase
    {
        // The cast of the boxed values below works for uint alone, hence the filter. The field
        // named in besides may fall freely.
        var values = Fields.Of(typeof(T)).Where(field => field.FieldType == typeof(uint) && field.Name != besides).ToArray();
        foreach (var levels in rows.GroupBy(owner))
        {
            var what = $"{typeof(T).Name[6..]} {levels.Key}";
            // NoGap can't see a repeated level, so it is told here: levels 0, 1, 1 give two
            // different ones among three rows.
            Must(levels.Select(level).Distinct().Count() == levels.Count(), what + " has a level twice");
            NoGap(levels.Select(level), first, what);
            var sorted = levels.OrderBy(level).Skip(1).ToList();             // the first row is what others add to
            // Each row is compared with the next higher one. With levels 0 to 3, row 0 is out and
            // the pairs are 1-2 and 2-3.
            foreach (var (low, high) in sorted.Zip(sorted.Skip(1)))
                foreach (var field in values) Must((uint)field.GetValue(low)! <= (uint)field.GetValue(high)!, $"{what}: {field.Name} falls at level {level(high)}");
        }
    }
}
