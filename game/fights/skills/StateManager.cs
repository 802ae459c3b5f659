/*
 * Merges the effect rows of four tables into one dictionary, from which StateData fetches its
 * effects by id. InitManager must run before the tables finish loading, because the filling waits
 * for that event; until it has come, a lookup logs an error and gives null.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The effects of buffs from four tables, in one space of ids.</summary>
public sealed class StateManager
{
    public static StateManager Instance => App.Current.Single<StateManager>();

    readonly Dictionary<uint, RecordStateEffectBase> mAllStateEffectDic = [];

    public void InitManager() => EventDispatcher.AddEventListener(EventEnum.AllTextDataLoadFinish, InitAllStateEffect);

    void InitAllStateEffect(IEvent? gameEvent)
    {
        // Emptied first, or a second load would report its own ids as repeated and keep the old
        // rows.
        mAllStateEffectDic.Clear();
        foreach (var row in TableManager.sTableStateEffectControl.AllStateEffectControlRecord) _Add(row.StateControlID, row);
        foreach (var row in TableManager.sTableStateEffectAttrChange.AllStateEffectAttrChangeRecord) _Add(row.StateAttrChangeID, row);
        foreach (var row in TableManager.sTableStateEffectInterTrigger.AllStateEffectInterTriggerRecord) _Add(row.StateInterTriggerID, row);
        foreach (var row in TableManager.sTableStateEffectConditionTrigger.AllStateEffectConditionTriggerRecord) _Add(row.StateConditionTriggerID, row);
    }
    void _Add(uint id, RecordStateEffectBase row)
    {
        // The first row with an id stays and a later one is only logged, so the order of the loops
        // above decides.
        if (!mAllStateEffectDic.TryAdd(id, row)) LoggerHelper.Error("状态效果表格中有id重复了: " + id);
    }

    public RecordStateEffectBase? GetStateEffectRecord(uint id)
    {
        if (mAllStateEffectDic.TryGetValue(id, out var row)) return row;
        LoggerHelper.Error("待查找的状态效果ID不存在,ID: " + id);
        return null;
    }
}
