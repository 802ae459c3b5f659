/*
 * Works out one blow or cure and reports it to the target. A cast reads the caster's attributes at
 * that moment, while a buff brings the numbers stored in its StateData; both go through _Hit. It
 * settles dodge, value and critical hit in this order and tells whether the target died, upon
 * which the kill effect runs.
 */
namespace Orvelund.Game;

/// <summary>Damage or a cure, with luck, dodging and what a last blow sets off.</summary>
public sealed class SkillEffectDataHitValue(RecordSkillEffectHitValue record) : ISkillEffectData
{
    readonly record struct Source(float Attack, float Hit, float Crit, float CritRate);

    /// <summary>
    /// Walks a copy, since a kill effect may change the targets on the way.
    /// </summary>
    public void DoEffectAll(SkillInst inst) { foreach (var target in inst.GetAllAttackList().ToArray()) DoEffectToCharacter(inst, target); }

    public void DoEffectToCharacter(SkillInst inst, Character target)
    {
        var own = inst.OwnerChar.PropAttrContainer;
        Source source = new(own.GetAttrFloatValue(EAttribute.Attack), own.GetAttrFloatValue(EAttribute.HitValue),
            own.GetAttrFloatValue(EAttribute.CriticalValue), own.GetAttrFloatValue(EAttribute.CriticalDamageRate));
        // _Hit stands first so that the blow lands whether or not there is a kill text.
        if (!_Hit(source, target, inst.OwnerChar) || record.TriggerKillEffect == "") return;
        inst.OwnerChar.AddAngerByKill();
        SkillEffectManager.DoEffect(inst, record.TriggerKillEffect);
    }

    public void DoEffectByState(StateData state) => DoEffectToCharacterByState(state, state.OwnerCharacter);

    public void DoEffectToCharacterByState(StateData state, Character target)
    {
        // The target is told of no attacker here, though the numbers come from the buff's source.
        if (_Hit(new(state.SrcAttack, state.SrcHitValue, state.SrcCritValue, state.SrcCritRate), target, null))
            SkillEffectManager.DoEffectByState(state, record.TriggerKillEffect);
    }

    /// <returns>whether this was the last blow</returns>
    bool _Hit(Source source, Character target, Character? attacker)
    {
        // The dead return false, so one death can't set off the kill effect twice.
        if (target.IsDead()) return false;
        var attributes = target.PropAttrContainer;
        // HitType 1 is damage, and DefenseType 1 makes it real damage, which leaves the target's
        // defense out.
        var type = record.HitType switch
        {
            1 => record.DefenseType == 1 ? BattleHitType.RealDamage : BattleHitType.NormalDamage,
            2 => BattleHitType.Cure,
            3 => BattleHitType.ItemCure,
            _ => BattleHitType.None,
        };
        bool hurts = type is BattleHitType.NormalDamage or BattleHitType.RealDamage;
        // Only damage can be dodged, and a HitRateSwitch other than 0 makes it hit without a roll.
        var param = new BattleFormulaParam
        {
            SrcAttackValue = source.Attack,
            SrcSkillBase = record.SkillHitValue,
            SrcSkillAddRate = record.RealAttackAddPercent,
            ResIsDodge = hurts && record.HitRateSwitch == 0
                && !MathTools.IsFitRate(BattleFormula.GetHitRate(source.Hit, attributes.GetAttrFloatValue(EAttribute.DodgeValue))),
        };
        // A dodge skips both the value and the roll for a critical hit.
        if (!param.ResIsDodge)
        {
            if (type == BattleHitType.NormalDamage) param.TarDefenseValue = attributes.GetAttrFloatValue(EAttribute.Defense);
            if (type == BattleHitType.NormalDamage) BattleFormula.calcDamageValue(ref param);
            else if (type == BattleHitType.RealDamage) BattleFormula.calcRealDamageValue(ref param);
            else if (type == BattleHitType.Cure) BattleFormula.calcCureValue(ref param);

            // The table's own chance counts in either case; CritSwitch other than 0 drops the part
            // from attributes. With 0.1 in the table and 0.2 from the formula the chance is 0.3,
            // or 0.1 with the switch set.
            float chance = record.RealCritSwitchValue
                + (record.CritSwitch != 0 ? 0 : BattleFormula.GetCritRate(source.Crit, attributes.GetAttrFloatValue(EAttribute.DefenseCriticalValue)));
            // The critical rate is put together in the same way but never falls below 0: -0.5 from
            // the table and 0.3 from the source give 0.
            if (MathTools.IsFitRate(chance))
                BattleFormula.calcCritDamageValue(ref param, MathF.Max(0, record.RealCritRateSwitchValue + (record.CritRateSwitch != 0 ? 0 : source.CritRate)));
        }

        if (record.BeHitEffectID != 0) target.AddBeHitEffect(record.BeHitEffectID);
        // Dodge is asked first because no value has been worked out for it.
        if (param.ResIsDodge) target.OnBeHit_Dodge();
        else if (hurts && param.ResIsCrit) target.OnBeHit_CritDamage(param.ResFinalValue, attacker);
        else if (hurts) target.OnBeHit_CommonDamage(param.ResFinalValue, attacker);
        else if (param.ResIsCrit) target.OnBeHit_CritCure(param.ResFinalValue);
        else target.OnBeHit_CommonCure(param.ResFinalValue);
        // The target was alive on entry, so if it is dead now, this blow did it.
        return target.IsDead();
    }
}
