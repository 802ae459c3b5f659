/*
 * Fires the effect of its row when an event of the right type arrives, the roll succeeds and the
 * pause since the last firing is over.
 */
namespace Orvelund.Game;

/// <summary>Answers a blow, with luck and not too often.</summary>
public sealed class StateEffectConditionTrigger(StateData owner, RecordStateEffectConditionTrigger record) : StateEffectBase(owner)
{
    uint? mLastTriggerTimePos;                                           // milliseconds

    public override void DealCondition(EStateConditionTriggerType conType, Character srcChar)
    {
        if ((uint)conType != record.ConditionType || !MathTools.IsFitRate(record.TriggerRate * 0.01f)) return;
        uint now = TimeSystem.sGetTimeElapsed();
        // Before the first firing the last time is null, which makes the comparison false and lets
        // it pass. With a pause of 2000 after a firing at 5000, 7000 is refused and 7001 fires.
        if (record.MinBlankTime != 0 && now - mLastTriggerTimePos <= record.MinBlankTime) return;
        var target = record.TriggerEffectTarget switch { 1 => srcChar, 2 => mOwnerData.OwnerCharacter, _ => null };
        if (target == null) return;
        // Noted before the effect runs, so that with a pause set, an event caused by the effect
        // can't fire this again at once.
        mLastTriggerTimePos = now;
        SkillEffectManager.DoEffectToCharacterByState(record.TriggerFunc, mOwnerData, target);
    }
}
