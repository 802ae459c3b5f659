namespace Orvelund.Game;

/// <summary>Changes attributes and gives back exactly what it took.</summary>
public sealed class StateEffectAttrChange(StateData owner, RecordStateEffectAttrChange record) : StateEffectBase(owner)
{
    AttributeContainer _Attributes => mOwnerData.OwnerCharacter.PropAttrContainer;

    public override void StartEffect() { foreach (var text in record.AttrChangeArray) _Attributes.AddByChangeData(AttributeManager.TryGetAttributeChangeData(text)); }
    public override void EndEffect() { foreach (var text in record.AttrChangeArray) _Attributes.SubByChangeData(AttributeManager.TryGetAttributeChangeData(text)); }
}
