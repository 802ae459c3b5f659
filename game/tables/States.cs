namespace Orvelund.Game;

/// <summary>Something that lasts on a fighter: help or harm.</summary>
public sealed class RecordState : RecordBase
{
    public uint StateID, StateType;
    public string StateName = "";
    public uint StateNameYYBID;
    public string StateDes = "";
    public uint StateDesYYBID;
    public string StateIcon = "";
    public int StateLastTime;                              // milliseconds; 0 stays until it is removed
    public uint EffectID;
    public string StartTriggerEffect = "", EndTriggerEffect = "";          // not used
    public List<uint> StateEffectArray = [];               // rows of the four tables below, which share their numbers

    public override void LoadYYBText()
    {
        Translate(ref StateName, StateNameYYBID);
        Translate(ref StateDes, StateDesYYBID);
    }
}

public sealed class TableState() : UniqueTable<RecordState, uint>("State", row => row.StateID)
{
    public List<RecordState> AllStateRecord => Rows;
}

/// <summary>One of the things that a state does.</summary>
public abstract partial class RecordStateEffectBase : RecordBase;

public enum EStateCotrolType { None, Fear, Sleep, Silent, Fasten, Palsy, SlowDown }

/// <summary>Takes away the power to act.</summary>
public sealed class RecordStateEffectControl : RecordStateEffectBase
{
    public uint StateControlID;
    public uint ControlType;                               // an EStateCotrolType
    public uint ControlParam;                              // not used
}

public sealed class TableStateEffectControl() : UniqueTable<RecordStateEffectControl, uint>("StateEffectControl", row => row.StateControlID)
{
    public List<RecordStateEffectControl> AllStateEffectControlRecord => Rows;
}

/// <summary>Changes attributes as long as it lasts.</summary>
public sealed class RecordStateEffectAttrChange : RecordStateEffectBase
{
    public uint StateAttrChangeID;
    public List<string> AttrChangeArray = [];              // "attribute_value" or "attribute_value_rate"
}

public sealed class TableStateEffectAttrChange() : UniqueTable<RecordStateEffectAttrChange, uint>("StateEffectAttributeChange", row => row.StateAttrChangeID)
{
    public List<RecordStateEffectAttrChange> AllStateEffectAttrChangeRecord => Rows;
}

/// <summary>Does something at regular times, in milliseconds.</summary>
public sealed class RecordStateEffectInterTrigger : RecordStateEffectBase
{
    public uint StateInterTriggerID, TriggerTimerBlank, TriggerMaxTimers;
    public string TriggerFunc = "";
    public uint AddEffectID;                               // not used
}

public sealed class TableStateEffectInterTrigger() : UniqueTable<RecordStateEffectInterTrigger, uint>("StateEffectInterTrigger", row => row.StateInterTriggerID)
{
    public List<RecordStateEffectInterTrigger> AllStateEffectInterTriggerRecord => Rows;
}

/// <summary>Does something when something happens to its owner.</summary>
public sealed class RecordStateEffectConditionTrigger : RecordStateEffectBase
{
    public uint StateConditionTriggerID, ConditionType;
    public uint TriggerRate;                               // percent
    public string TriggerFunc = "";
    public uint TriggerEffectTarget;                       // 1 whoever caused it, 2 the owner
    public uint HangleEffectID, MinBlankTime;
}

public sealed class TableStateEffectConditionTrigger() : UniqueTable<RecordStateEffectConditionTrigger, uint>("StateEffectConditionTrigger", row => row.StateConditionTriggerID)
{
    public List<RecordStateEffectConditionTrigger> AllStateEffectConditionTriggerRecord => Rows;
}
