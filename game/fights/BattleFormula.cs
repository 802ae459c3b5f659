using Orvelund.Engine;

namespace Orvelund.Game;

public enum BattleHitType { None, NormalDamage, RealDamage, Cure, ItemCure, Max }

/// <summary>One blow or cure: what the formulas take, and what they find.</summary>
public struct BattleFormulaParam
{
    public float SrcAttackValue, SrcSkillBase, SrcSkillAddRate, TarDefenseValue;
    public int ResFinalValue;
    public bool ResIsCrit, ResIsDodge;
}

/// <summary>The numbers of every fight: chances, damage, cures, anger.</summary>
public sealed class BattleFormula
{
    // weights of the chances, anger, and what a night's rest gives; the table AllParams overrides them
    static readonly EParam[] rows = [EParam.CritWeight, EParam.HitWeight, EParam.MostAnger, EParam.AngerOfSkill, EParam.AngerOfLoss, EParam.AngerOfKill, EParam.RestPerSecond];
    readonly float[] values = [0.1f, 2.5f, 100, 10, 10, 10, 10];
    static float[] Values => App.Current.Single<BattleFormula>().values;

    public static float ParamCrit_M => Values[0];
    public static float ParamHit_N => Values[1];
    public static float ParamAnger_MaxValue => Values[2];
    public static float ParamAnger_NomalAdd => Values[3];              // for each normal skill
    public static float ParamAnger_SubHpAdd => Values[4];              // × 100 × share of the hit points lost
    public static float ParamAnger_KillAdd => Values[5];
    public static float ParamHomeRevoverHp => Values[6];               // a second

    public static void PreloadParam()
    {
        for (int i = 0; i < rows.Length; i++)
            if (TableHelper.GetAllParamsRecord((uint)rows[i]) is { } row) Values[i] = row.RealParamValue;
    }

    public static float GetHitRate(float srcHitValue, float tarDodgeValue) => _Chance(srcHitValue, ParamHit_N, tarDodgeValue);
    public static float GetCritRate(float srcCritValue, float tarDefenseCritValue) => _Chance(srcCritValue, ParamCrit_M, tarDefenseCritValue);
    static float _Chance(float source, float weight, float target) => Math.Clamp(1 - target / ((source == 0 ? 1 : source) * weight + target), 0, 1);

    public static int calcDamageValue(ref BattleFormulaParam p) => _Value(ref p, p.TarDefenseValue);
    public static int calcRealDamageValue(ref BattleFormulaParam p) => _Value(ref p, 0);
    public static int calcCureValue(ref BattleFormulaParam p) => _Value(ref p, 0);

    static int _Value(ref BattleFormulaParam p, float less)
    {
        float value = (p.SrcAttackValue * p.SrcSkillAddRate + p.SrcSkillBase - less) * getRandomValue(0.9f, 1.1f);
        return p.ResFinalValue = value <= 1 ? App.Current.Random.Next(5, 15) : (int)MathF.Round(value);         // no blow is in vain
    }

    public static int calcCritDamageValue(ref BattleFormulaParam p, float critDamage)
    {
        p.ResIsCrit = true;
        return p.ResFinalValue = (int)MathF.Round((1 + critDamage) * p.ResFinalValue);
    }

    public static float getRandomValue(float min, float max) => min + (max - min) * App.Current.Random.NextSingle();
}
