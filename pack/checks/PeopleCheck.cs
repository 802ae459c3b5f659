/*
 * Checks each person's row for skills, sound, duty, order of attack and starting values. Run first
 * builds sets of the ids that exist, then goes through the people once. Crew and strays share most
 * rules, but their skills are looked up in different tables, and the last two rules hold for crew
 * alone.
 */
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Everybody on board and every stray has what a fight asks for.</summary>
sealed class PeopleCheck(Action<string> mistake) : Check(mistake)
{
    static readonly uint[] wanted = [101, 102, 201, 202, 301, 302, 303];           // the game names them

    public override void Run()
    {
        var roles = Ids(sTableRoleInfo.AllRoleInfoRecord, role => role.RoleID);
        foreach (uint id in wanted) Must(roles.Contains(id), "RoleInfo", $"row {id} is missing");
        var skills = Ids(sTableSkill.AllSkillRecord, skill => skill.SkillID);
        var groups = Ids(sTableSkillLevel.AllSkillLevelRecord, row => row.SkillGroupID);
        var sounds = Ids(sTableAllSound.AllSoundRecord, sound => sound.SoundID);
        // Each person may have just one row of level 0, as ToDictionary throws at a second.
        var first = sTableRoleLevel.AllRoleLevelRecord.Where(row => row.RoleLevel == 0).ToDictionary(row => row.RoleID);
        var duties = Enum.GetValues<ERoleDuty>().Where(duty => duty != ERoleDuty.None).Order().ToArray();
        var given = Ids(sTableMapData.AllMapDataRecord, map => map.GiveRoleID);
        foreach (var role in sTableRoleInfo.AllRoleInfoRecord)
        {
            var place = $"RoleInfo, row {role.RoleID}";
            bool crew = role.IsCrew;
            Known(role.CommonSkill, skills, place, "skill");
            // Known accepts 0 as pointing at nothing, so a missing attack needs this test of its
            // own.
            Must(role.CommonSkill != 0, place, "there is no attack");
            Known(role.DieSoundID, sounds, place, "sound");
            var talents = Numbers(role.PassiveSkill, ';');
            // For crew these numbers are groups in the table of skill levels, for strays they are
            // skills themselves. The active skill is tested along with the talents but doesn't
            // count towards the three.
            foreach (uint skill in talents.Append(role.ActiveSkill)) Known(skill, crew ? groups : skills, place, crew ? "group of skills" : "skill");
            Must(talents.Length <= 3, place, "there is room for three talents");
            Must(role.RoleDuty != 0 && Enum.IsDefined((ERoleDuty)role.RoleDuty), place, $"there is no duty {role.RoleDuty}");
            // Both sides are sorted, so the order in the text is free, but a duty that is missing,
            // repeated or unknown breaks the match.
            Must(role.AttackOrder.Split('-').Select(SkillTargetManager.GetDuty).Order().SequenceEqual(duties),
                place, $"AttackOrder '{role.AttackOrder}' should name each duty once");
            Must(first.TryGetValue(role.RoleID, out var level) && level is { AttackSpeed: > 0, MaxHp: > 0, RunSpeed: > 0, DefenseCriticalValue: > 0 },
                place, "RoleLevel wants a row 0 with speeds and health");
            if (!crew) continue;
            // Whole division drops the last two digits: 203 / 100 is 2, so that person must have
            // duty 2.
            Must(role.RoleID / 100 == role.RoleDuty, place, "the hundreds of the number are the duty");
            // The first mate is the one exception; the others in the crew must be the GiveRoleID
            // of some map.
            Must(role.RoleID == NewAccount.cFirstMate || given.Contains(role.RoleID), place, "no map brings this one on board");
        }
    }
}
