/*
 * Keeps the running buffs of a character and drives them: it starts each one when added, ticks
 * them in UpdateAllBuff, passes events on and ends them on removal. A buff whose time runs out
 * only marks itself, and the sweep in UpdateAllBuff takes it off the list. Passive skills use the
 * same adding and removing, with a note of the ids they gave.
 */
namespace Orvelund.Game;

/// <summary>The buffs of one character. Each is there once; giving it again changes nothing.</summary>
public sealed class StateContainer(Character owner)
{
    readonly List<StateData> mAllState = [];
    readonly Dictionary<uint, List<uint>> mAllPassiveSkillDic = [];     // buffs that a passive skill gave

    public List<StateData> AllState => mAllState;
    StateData? _Find(uint stateId) => mAllState.Find(s => s.StateID == stateId);

    public StateData? AddState(uint stateId)
    {
        if (_Find(stateId) != null) return null;
        var state = new StateData(stateId, owner);
        // On the list before it starts, so that asking for the same id during the start finds it
        // and adds no second one.
        mAllState.Add(state);
        state.StartState();
        return state;
    }

    public void RemoveStateByID(uint stateId)
    {
        if (_Find(stateId) is not { } state) { LoggerHelper.Info("待移除的STATE不存在，ID ：" + stateId); return; }
        // Off the list first, so whatever the end sets off no longer meets this buff.
        mAllState.Remove(state);
        state.EndState();
    }

    public void UpdateAllBuff()
    {
        for (int i = 0; i < mAllState.Count; i++) mAllState[i].UpdateState();
        // Only after the loop, since removing within it would shift the indices and skip a buff.
        mAllState.RemoveAll(static state => state.PropNeedDelete);
    }

    public void ClearAllBuffData()
    {
        mAllPassiveSkillDic.Clear();
        var all = mAllState.ToArray();
        mAllState.Clear();
        foreach (var state in all) state.EndState();
    }

    /// <summary>Something has happened to the owner that buffs may answer.</summary>
    public void DealStateConditon(EStateConditionTriggerType conType, Character srcChar)
    {
        for (int i = 0; i < mAllState.Count; i++) mAllState[i].DealCondition(conType, srcChar);         // an answer may add buffs
    }

    public void AddPasstiveSkill(uint skillId)
    {
        if (TableHelper.GetSkillRecord(skillId) is not { } record) return;
        if (!mAllPassiveSkillDic.TryGetValue(skillId, out var given)) mAllPassiveSkillDic[skillId] = given = [];
        foreach (var text in record.SkillEffectArray)
        {
            // The first empty text ends the reading; texts after it are not looked at.
            if (text == "") break;
            if (SkillEffectManager.TryGetSkillEffect(text) is not SkillEffectDataAddState add) continue;
            AddState(add.AddStateID);
            given.Add(add.AddStateID);
        }
    }

    public void RemovePasstiveSkill(uint skillId)
    {
        if (!mAllPassiveSkillDic.Remove(skillId, out var given)) return;
        foreach (uint state in given) RemoveStateByID(state);
    }
}
