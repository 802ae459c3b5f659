namespace Orvelund.Game;

/// <summary>One thing that a buff does to its owner.</summary>
public abstract partial class StateEffectBase(StateData owner)
{
    protected readonly StateData mOwnerData = owner;

    public virtual void StartEffect() { }
    public virtual void EndEffect() { }
    /// <summary>Takes back what it has changed, while the buff goes on.</summary>
    public virtual void DirectEndEffect() { }
    public virtual void DealCondition(EStateConditionTriggerType conType, Character srcChar) { }
}
