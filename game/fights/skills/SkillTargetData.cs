/*
 * Turns a target text into a rule once, then picks targets by it for whichever user asks.
 * GetCurAttackTargetList takes a team, puts it in order, drops who is out of reach and cuts the
 * rest to the wanted number. SkillTargetManager keeps one object per text and shares it among
 * fighters, so nothing about a user may be stored here.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public enum ESkillTargetType { None, Self, Enemy, Frined, All }
public enum ESkillTargetCondition { None, MinHp, MinDis, TankAssDamage, DamageAssTank, AssDamageTank, Random }

/// <summary>
/// The target text of a skill: "1" is the user, else side, number and reach in hundredths, and perhaps an order: "2-3-500-2".
/// </summary>
public sealed class SkillTargetData
{
    readonly ESkillTargetType mTargetType;
    readonly ESkillTargetCondition mConditionType;
    readonly int mTargetNum;
    readonly float mCalDis = 20;

    public SkillTargetData(string tarString)
    {
        var parts = tarString.Split('-');
        if (parts.Length is 3 or 4)
        {
            mTargetType = (ESkillTargetType)ConvertTools.StrToInt(parts[0], false);
            mTargetNum = ConvertTools.StrToInt(parts[1], false);
            // Hundredths to units: in "2-3-500-2" the 500 becomes 5, beside side 2 (Enemy), 3
            // targets and order 2 (MinDis).
            mCalDis = ConvertTools.StrToFloat(parts[2]) * 0.01f;
            if (parts.Length == 4) mConditionType = (ESkillTargetCondition)ConvertTools.StrToInt(parts[3], false);
        }
        else if (parts is ["1"]) mTargetType = ESkillTargetType.Self;
        else if (tarString != "") LoggerHelper.Error("技能目标解析错误：" + tarString);
    }

    public List<Character> GetCurAttackTargetList(Character user)
    {
        if (mTargetType == ESkillTargetType.Self) return [user];
        var team = mTargetType == ESkillTargetType.Frined ? user.GetOwnTeam() : mTargetType == ESkillTargetType.Enemy ? user.GetOppositeTeam() : null;
        // A text that could not be read leaves the side at None and ends here with nobody hit.
        if (team == null || mTargetNum <= 0) return [];

        float x = user.PropPosition.X;
        List<Character> found = [.. _Ordered(team, x)];
        // Only the distance along X counts. With five left and mTargetNum 2, the cut below keeps
        // the first and the fifth; with 1 it keeps the last alone.
        found.RemoveAll(c => MathF.Abs(c.PropPosition.X - x) > mCalDis);
        // the last of the order always stays: it is the most hurt, or the farthest
        if (found.Count > mTargetNum) found.RemoveRange(mTargetNum - 1, found.Count - mTargetNum);
        return found;
    }

    /// <summary>
    /// The cut spares the end, so MinHp puts the healthiest first. MinDis compares whole units: 3.2
    /// and 3.9 tie and keep the team's order.
    /// </summary>
    IEnumerable<Character> _Ordered(FightTeam team, float x) => mConditionType switch
    {
        ESkillTargetCondition.MinHp => team.GetAllFighter().OrderByDescending(m => m.GetHpPercentToThrouand()),
        ESkillTargetCondition.MinDis => team.GetAllFighter().OrderBy(m => (int)MathF.Abs(m.PropPosition.X - x)),
        ESkillTargetCondition.TankAssDamage => SkillTargetManager.SimpleFightGetAttackByOrder("坦克-治疗-输出", team),
        ESkillTargetCondition.DamageAssTank => SkillTargetManager.SimpleFightGetAttackByOrder("输出-治疗-坦克", team),
        ESkillTargetCondition.AssDamageTank => SkillTargetManager.SimpleFightGetAttackByOrder("治疗-输出-坦克", team),
        ESkillTargetCondition.Random => team.GetAllFighter().OrderBy(_ => App.Current.Random.Next()),
        _ => team.GetAllFighter(),
    };
}
