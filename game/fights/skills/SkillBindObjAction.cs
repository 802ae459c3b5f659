/*
 * Starts an animation, effects and a sound for the caster, at once or by timer. StartBindEffect
 * binds the object to its cast and passes each step to _After, which keeps the timer ids so that a
 * stopped cast can cancel what hasn't begun. The object stays bound until the cast stops.
 */
namespace Orvelund.Game;

/// <summary>The caster's movement, effects and sound, each after a delay of its own.</summary>
public sealed class SkillBindObjAction(SkillInst inst, RecordSkillEffectAction record) : SkillBindObjBase(inst)
{
    readonly List<uint> mTimers = [];
    uint mPlayedSound;

    public override void StartBindEffect()
    {
        base.StartBindEffect();
        if (record.ActionID != 0) _After(record.ActionDelayTime, () => mOwerChar.PlayAnim((EAnimState)record.ActionID));
        if (record.EffectIDStr != "") _After(record.EffectDelayTime, _ShowEffects);
        if (record.SoundID != 0) _After(record.SoundDelayTime, () => mPlayedSound = SoundSystem.Instance.PlaySFXSoundByTableID(record.SoundID));
    }

    void _After(uint delay, Action act)
    {
        // Without a delay the step runs within this call and leaves no timer to delete.
        if (delay == 0) act();
        else mTimers.Add(TimerManager.AddTimer(delay, 0, act));
    }

    void _ShowEffects()
    {
        foreach (var piece in record.EffectIDStr.Split(';'))
            if (ConvertTools.StrToUint(piece, true) is var id and not 0) mOwerChar.ShowEffect(id, mOwnerSkillInst);
    }

    public override void EndBindEffect() { foreach (uint timer in mTimers) TimerManager.DelTimer(timer); }
    public override void InterruptBindEffect()
    {
        EndBindEffect();
        // Only an interruption cuts off a sound that has begun; the id is still 0 if it never
        // started.
        if (mPlayedSound != 0) SoundSystem.Instance.StopSfxByID(mPlayedSound, 0.1f);
    }
}
