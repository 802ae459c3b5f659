using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Reads the two short texts of the tables that decide whom a fighter hits, each text once.</summary>
public sealed class SkillTargetManager
{
    readonly Dictionary<string, SkillTargetData> sTargetDataDic = [];
    readonly Dictionary<string, ERoleDuty[]> sTargetOrderDic = [];
    static SkillTargetManager Current => App.Current.Single<SkillTargetManager>();

    /// <summary>Whom the effects of a skill reach, by its target text.</summary>
    public static List<Character> GetSkillTargetList(SkillInst tarSkill, string tarString) =>
        TryGetSkillTargetData(tarString).GetCurAttackTargetList(tarSkill.OwnerChar);
    public static SkillTargetData TryGetSkillTargetData(string tarString)
    {
        var known = Current.sTargetDataDic;
        return known.TryGetValue(tarString, out var data) ? data : known[tarString] = new(tarString);
    }

    /// <summary>The first living enemy, shields, helpers and strikers in the order of the text.</summary>
    public static Character? GetAttackTargetByOrder(string attackOrderStr, FightTeam? tarTeam) =>
        tarTeam == null ? null : SimpleFightGetAttackByOrder(attackOrderStr, tarTeam).FirstOrDefault();
    /// <summary>All of them in that order. Who has no duty is left out.</summary>
    public static IEnumerable<FighterActor> SimpleFightGetAttackByOrder(string tarOrderStr, FightTeam tarTeam) =>
        TryGetSkillTargetOrder(tarOrderStr).SelectMany(duty => tarTeam.GetAllFighter().Where(member => member.RoleDuty == duty));
    public static ERoleDuty[] TryGetSkillTargetOrder(string attackOrderStr)
    {
        var known = Current.sTargetOrderDic;
        return known.TryGetValue(attackOrderStr, out var order) ? order
            : known[attackOrderStr] = [.. attackOrderStr.Split('-').Select(GetDuty).Where(duty => duty != ERoleDuty.None)];
    }
    public static ERoleDuty GetDuty(string word) =>
        word switch { "坦克" => ERoleDuty.Tank, "治疗" => ERoleDuty.Assist, "输出" => ERoleDuty.DamageCore, _ => ERoleDuty.None };
}
