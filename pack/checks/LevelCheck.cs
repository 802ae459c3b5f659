/*
 * Checks that each ladder of levels is complete and that its values don't fall on the way up. Run
 * hands the tables of people, drills and skills to Rise, which groups the rows by owner, while
 * rooms and buildings are only tested for gaps. At the end it compares the highest level found
 * with the table of times.
 */
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Levels are found by their place, so none may be missing, and nobody gets weaker by rising.</summary>
sealed class LevelCheck(Action<string> mistake) : Check(mistake)
{
    public override void Run()
    {
        Rise(sTableRoleLevel.AllRoleLevelRecord, row => row.RoleID, row => row.RoleLevel, 0, nameof(RecordRoleLevel.LevelUpNeedExp));
        Rise(sTableRoleLevelStrengthenFight.AllRoleLevelStrengthenFightRecord, row => row.RoleID, row => row.Level, 0);
        Rise(sTableRoleLevelStrengthenProduce.AllRoleLevelStrengthenProduceRecord, row => row.RoleID, row => row.Level, 0);
        // Skill levels begin at 1, the others at 0. SkillID is left out of the comparison because
        // it names a skill and measures nothing.
        Rise(sTableSkillLevel.AllSkillLevelRecord, row => row.SkillGroupID, row => row.SkillLevel, 1, nameof(RecordSkillLevel.SkillID));
        foreach (var (type, levels) in Rooms()) Gapless(levels.Select(row => (int)row.Level), 0, $"Room{type}");
        Gapless(sTableBuildingList.AllBuildingListRecord.Select(row => (int)row.Count), 1, "BuildingList");

        int top = Math.Max(sTableRoleLevel.AllRoleLevelRecord.Max(row => row.RoleLevel),
            Math.Max(sTableRoleLevelStrengthenFight.AllRoleLevelStrengthenFightRecord.Max(row => row.Level),
                sTableSkillLevel.AllSkillLevelRecord.Max(row => row.SkillLevel)));
        var times = Ids(sTableAllLevelUpTime.AllLevelUpTimeRecord, row => (int)row.Level);
        // The top level itself needs no time: with top 10, the levels 0 to 9 must be there.
        for (int level = 0; level < top; level++) Must(times.Contains(level), "AllLevelUpTime", $"level {level} is missing");
    }

    void Rise<T>(IEnumerable<T> rows, Func<T, uint> key, Func<T, int> level, int first, params string[] free) where T : RecordBase
    {
        // Only uint fields are taken, which the unboxing casts to uint below depend on; a field of
        // another type would throw there.
        var values = Fields.Of(typeof(T)).Where(f => f.FieldType == typeof(uint) && !free.Contains(f.Name)).ToList();
        foreach (var group in rows.GroupBy(key))
        {
            var place = $"{typeof(T).Name["Record".Length..]}, {group.Key}";
            Gapless(group.Select(level), first, place);
            var levels = group.OrderBy(level).Skip(1).ToList();          // the first one is the ground on which the others stand
            // Levels 0, 1, 2, 3 give the pairs 1-2 and 2-3. Values of 5, 5, 4 at levels 1 to 3
            // fail at level 3, as staying equal is allowed.
            foreach (var (low, high) in levels.Zip(levels.Skip(1)))
                foreach (var value in values)
                    Must((uint)value.GetValue(high)! >= (uint)value.GetValue(low)!, place, $"{value.Name} falls at level {level(high)}");
        }
    }
}
