/*
 * Adds the attribute changes of its row when the buff starts and subtracts the same ones when it
 * ends.
 */
namespace Orvelund.Game;

/// <summary>Changes attributes and gives back exactly what it took.</summary>
public sealed class StateEffectAttrChange(StateData owner, RecordStateEffectAttrChange record) : StateEffectBase(owner)
{
    AttributeContainer _Attributes => mOwnerData.OwnerCharacter.PropAttrContainer;

    bool mIsGiven;

    public override void StartEffect()
    {
        mIsGiven = true;
        foreach (var text in record.AttrChangeArray) _Attributes.AddByChangeData(AttributeManager.TryGetAttributeChangeData(text));
    }
    public override void EndEffect()
    {
        // DirectEndEffect may have given everything back already; without the flag the later
        // EndState would subtract a second time.
        if (!mIsGiven) return;
        mIsGiven = false;
        foreach (var text in record.AttrChangeArray) _Attributes.SubByChangeData(AttributeManager.TryGetAttributeChangeData(text));
    }
    public override void DirectEndEffect() => EndEffect();
}
