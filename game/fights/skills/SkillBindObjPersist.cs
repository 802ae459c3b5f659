/*
 * Repeats a list of effect texts for one cast by a timer that first fires without delay. Each
 * round may choose targets anew, runs the texts and counts itself; the last one deletes the timer
 * and leaves the cast.
 */
namespace Orvelund.Game;

/// <summary>Applies effects at once and then at intervals, until it has done so often enough or the skill ends.</summary>
public sealed class SkillBindObjPersist(SkillInst inst, RecordSkillEffectPersist record) : SkillBindObjBase(inst)
{
    uint mTriggerTimes, mPersistTimerID;

    public override void StartBindEffect()
    {
        base.StartBindEffect();
        if (record.HangleEffectID != 0) mOwerChar.ShowEffect(record.HangleEffectID, mOwnerSkillInst);
        mPersistTimerID = TimerManager.AddTimer(0, (int)record.TriggerTimeBlank, _TriggerEffect);
    }

    void _TriggerEffect()
    {
        if (record.NeedReCalTarget == 1) mOwnerSkillInst.RecalTarget();
        foreach (var text in record.TriggerEffectArray) SkillEffectManager.DoEffect(mOwnerSkillInst, text);
        // Counted after the effects, so TriggerTimes 0 and 1 both give one round.
        if (++mTriggerTimes < record.TriggerTimes) return;
        EndBindEffect();
        _Leave();
    }

    public override void EndBindEffect()
    {
        if (mPersistTimerID != 0) TimerManager.DelTimer(mPersistTimerID);
        // Clearing the id lets a second call pass without effect.
        mPersistTimerID = 0;
    }
}
