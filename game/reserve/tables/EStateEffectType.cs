/*
 * Names the kind of a state effect by testing its runtime class, once for the records and once for
 * the effects themselves.
 */
namespace Orvelund.Game;

public enum EStateEffectType { None, Control, AttrChange, InterTrigger, ConditionTrigger }

partial class RecordStateEffectBase
{
    /// <summary>
    /// A subclass that has no case here reads as None.
    /// </summary>
    public EStateEffectType GetStateEffectType() => this switch
    {
        RecordStateEffectControl => EStateEffectType.Control,
        RecordStateEffectAttrChange => EStateEffectType.AttrChange,
        RecordStateEffectInterTrigger => EStateEffectType.InterTrigger,
        RecordStateEffectConditionTrigger => EStateEffectType.ConditionTrigger,
        _ => EStateEffectType.None
    };
}

partial class StateEffectBase
{
    /// <summary>
    /// Keep the cases in step with those of the record, or the two will name different kinds.
    /// </summary>
    public EStateEffectType PropEffectType => this switch
    {
        StateEffectControl => EStateEffectType.Control,
        StateEffectAttrChange => EStateEffectType.AttrChange,
        StateEffectInterTrigger => EStateEffectType.InterTrigger,
        StateEffectConditionTrigger => EStateEffectType.ConditionTrigger,
        _ => EStateEffectType.None
    };
}
