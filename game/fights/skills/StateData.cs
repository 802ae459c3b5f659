/*
 * Builds the effects of one buff from its table row, runs them and counts its time down.
 * StateContainer calls StartState after building it, then UpdateState on its updates and
 * DealCondition on events. EndState comes from the container or from the time running out,
 * whichever is first. From then on PropNeedDelete stays true, and UpdateState and DealCondition do
 * nothing.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One buff on one character: what it does, and how long.</summary>
public sealed class StateData
{
    readonly List<StateEffectBase> mPersisitEffectList = [];
    readonly bool mIsLoopState;                                          // no time limit
    float mRemainTime;                                                   // milliseconds
    EffectObjectBase? mHangleEffect;

    public readonly uint StateID;
    public readonly Character OwnerCharacter;
    public bool PropNeedDelete { get; private set; }
    public float SrcAttack, SrcHitValue, SrcCritValue, SrcCritRate;      // of the giver, when the buff was given

    public StateData(uint stateId, Character owner)
    {
        (StateID, OwnerCharacter) = (stateId, owner);
        // Without a usable row the buff has no effects, yet it isn't a loop state and has 0
        // milliseconds left, so its first UpdateState ends it.
        if (TableHelper.GetStateDataRecord(stateId) is not { StateEffectArray: { Count: > 0 } effects } record) { LoggerHelper.Error("状态数据配置错误"); return; }
        mRemainTime = record.StateLastTime;
        // 0 in the table means no limit: UpdateState never ends such a buff.
        mIsLoopState = record.StateLastTime == 0;
        if (record.EffectID != 0) mHangleEffect = owner.ShowEffect(record.EffectID);
        foreach (uint id in effects)
        {
            // The type of the row picks the class. An unknown id is logged by StateManager and
            // comes back as null, and the buff goes on without that effect.
            StateEffectBase? effect = StateManager.Instance.GetStateEffectRecord(id) switch
            {
                RecordStateEffectControl row => new StateEffectControl(this, row),
                RecordStateEffectAttrChange row => new StateEffectAttrChange(this, row),
                RecordStateEffectInterTrigger row => new StateEffectInterTrigger(this, row),
                RecordStateEffectConditionTrigger row => new StateEffectConditionTrigger(this, row),
                _ => null,
            };
            if (effect != null) mPersisitEffectList.Add(effect);
        }
    }

    /// <summary>
    /// Copies the giver's values as they are now, so later changes to the giver don't alter this
    /// buff. Until this is called they are 0.
    /// </summary>
    public void SetStateSrcCharacter(Character giver)
    {
        var own = giver.PropAttrContainer;
        (SrcAttack, SrcHitValue) = (own.GetAttrFloatValue(EAttribute.Attack), own.GetAttrFloatValue(EAttribute.HitValue));
        (SrcCritValue, SrcCritRate) = (own.GetAttrFloatValue(EAttribute.CriticalValue), own.GetAttrFloatValue(EAttribute.CriticalDamageRate));
    }

    public void StartState() { foreach (var effect in mPersisitEffectList) effect.StartEffect(); }

    public void UpdateState()
    {
        if (mIsLoopState || PropNeedDelete) return;
        // Step is in seconds: 0.05 takes 50 from the milliseconds left.
        mRemainTime -= App.Current.Clock.Step * 1000;
        if (mRemainTime <= 0) EndState();
    }

    public void DealCondition(EStateConditionTriggerType conType, Character srcChar)
    {
        if (PropNeedDelete) return;
        foreach (var effect in mPersisitEffectList) effect.DealCondition(conType, srcChar);
    }

    /// <summary>
    /// Leaves the mark and the time alone, so EndState still follows later and an effect must bear
    /// both calls.
    /// </summary>
    public void ImmediatelyEndState() { foreach (var effect in mPersisitEffectList) effect.DirectEndEffect(); }

    /// <summary>Takes everything back, once.</summary>
    public void EndState()
    {
        if (PropNeedDelete) return;
        // Set before the effects end, so that an EndState set off by one of them returns at once.
        PropNeedDelete = true;
        foreach (var effect in mPersisitEffectList) effect.EndEffect();
        if (mHangleEffect != null) EffectSystem.Instance.RemoveEffect(mHangleEffect);
        mHangleEffect = null;
    }
}
