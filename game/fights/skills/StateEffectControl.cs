namespace Orvelund.Game;

/// <summary>Stuns. Other kinds of control are not in the tables.</summary>
public sealed class StateEffectControl(StateData owner, RecordStateEffectControl record) : StateEffectBase(owner)
{
    readonly bool mIsStun = record.ControlType == (uint)EStateCotrolType.Sleep;

    public override void StartEffect()
    {
        if (!mIsStun) return;
        mOwnerData.OwnerCharacter.PlayAnim(EAnimState.Vertigo);
        mOwnerData.OwnerCharacter.PropRoleState.SetState(ERoleState.Sleep);
    }

    public override void EndEffect()
    {
        if (!mIsStun) return;
        mOwnerData.OwnerCharacter.PropRoleState.UnsetState(ERoleState.Sleep);           // first: nobody stands up while another one lasts
        if (!mOwnerData.OwnerCharacter.IsDead()) mOwnerData.OwnerCharacter.PlayAnim(EAnimState.IdleStand);
    }
}
