/*
 * Walks the role table once and hands each rule, with the message for its failure, to Must, while
 * numbers that point into other tables go through Points. The fixed role ids are asked for first,
 * then each role is judged on its own. Crew and other roles share the loop, and the flag own
 * decides which rules apply to them.
 */
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Everybody can fight and work, and everybody joins some day.</summary>
static class PeopleChecks
{
    public static void Run()
    {
        var people = TableManager.sTableRoleInfo.AllRoleInfoRecord;
        foreach (uint id in (uint[])[101, 102, 201, 202, 301, 302, 303]) Must(people.Exists(role => role.RoleID == id), $"the game asks for role {id}");
        foreach (var role in people)
        {
            var who = $"role {role.RoleID}";
            bool own = role.RoleType == (uint)ERoleType.Role;
            Must(role.CommonSkill != 0, who + " has no attack");
            Points(role.CommonSkill, TableManager.sTableSkill.AllSkillRecord, skill => skill.SkillID, who);
            Points(role.DieSoundID, TableManager.sTableAllSound.AllSoundRecord, sound => sound.SoundID, who);
            // A crew role names skill groups, sought in the skill level table; other roles name
            // skills directly, so one number can mean different rows.
            foreach (uint skill in Numbers(role.PassiveSkill).Append(role.ActiveSkill))
                if (own) Points(skill, TableManager.sTableSkillLevel.AllSkillLevelRecord, level => level.SkillGroupID, who);
                else Points(skill, TableManager.sTableSkill.AllSkillRecord, row => row.SkillID, who);
            Must(Numbers(role.PassiveSkill).Count() <= 3, who + " has more than three talents");
            Must(role.RoleDuty is 1 or 2 or 3, who + " has no duty");
            // Sorting both sides ignores the order but catches gaps and repeats: "输出-坦克-治疗"
            // passes, "输出-输出-治疗" fails.
            Must(role.AttackOrder.Split('-').Order(StringComparer.Ordinal).SequenceEqual(new[] { "坦克", "治疗", "输出" }.Order(StringComparer.Ordinal)), who + " must know an order for all three duties");
            // Whole division drops the rest: 203 / 100 gives 2, so the duty must be 2.
            Must(!own || role.RoleID / 100 == role.RoleDuty, who + ": the hundreds of a crew number tell the duty");
            var first = TableManager.sTableRoleLevel.AllRoleLevelRecord.Find(level => level.RoleID == role.RoleID && level.RoleLevel == 0);
            // Without a row for level 0 Find gives null, and the pattern fails as it does for a
            // zero value.
            Must(first is { AttackSpeed: > 0, MaxHp: > 0, RunSpeed: > 0, DefenseCriticalValue: > 0 }, who + " begins without strength");
            Must(!own || role.RoleID == 301 || TableManager.sTableMapData.AllMapDataRecord.Exists(map => map.GiveRoleID == role.RoleID), who + " never joins");
        }
    }
}
