/*
 * Repeats an effect through a timer, from the start of its buff until the buff ends or the row's
 * number of times is reached.
 */
namespace Orvelund.Game;

/// <summary>Hurts or heals at intervals.</summary>
public sealed class StateEffectInterTrigger(StateData owner, RecordStateEffectInterTrigger record) : StateEffectBase(owner)
{
    uint mInterTriggerTimerID, mHasTriggerTimes;

    public override void StartEffect() => mInterTriggerTimerID = TimerManager.AddTimer(record.TriggerTimerBlank, (int)record.TriggerTimerBlank, _Trigger);

    void _Trigger()
    {
        // On the last time the timer is stopped first, yet the effect below still runs, so a
        // maximum of 3 gives 3.
        if (++mHasTriggerTimes == record.TriggerMaxTimers) EndEffect();
        SkillEffectManager.DoEffectByState(mOwnerData, record.TriggerFunc);
    }

    public override void EndEffect()
    {
        if (mInterTriggerTimerID != 0) TimerManager.DelTimer(mInterTriggerTimerID);
        // Zeroed so that EndEffect, coming again from the buff itself, doesn't delete a timer
        // twice.
        mInterTriggerTimerID = 0;
    }
}
