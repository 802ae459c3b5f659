namespace Orvelund.Game;

/// <summary>Counts the causes of every role state, so that two of them may overlap.</summary>
public sealed class RoleStateContainer
{
    readonly short[] mRoleStateList = new short[(int)ERoleState.StateMax];

    public void SetState(ERoleState tarState) { if (_Has(tarState)) mRoleStateList[(int)tarState]++; }
    public void UnsetState(ERoleState tarState) { if (IsSetState(tarState)) mRoleStateList[(int)tarState]--; }
    public bool IsSetState(ERoleState tarState) => _Has(tarState) && mRoleStateList[(int)tarState] > 0;
    public void Reset() => Array.Clear(mRoleStateList);
    static bool _Has(ERoleState state) => state is >= 0 and < ERoleState.StateMax;
}
