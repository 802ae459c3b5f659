using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// One cast of a skill, from its first move to its last bullet. Whatever comes late holds on to its own cast,
/// so nothing ever acts for another skill.
/// </summary>
public sealed class SkillInst
{
    readonly List<SkillBindObjBase> mAllSkillBindObjList = [];
    List<Character> mTargetList;
    uint mStartTimer;
    float mPlayedTime;                                                   // milliseconds

    public readonly uint InstID;
    public readonly Character OwnerChar;
    public readonly RecordSkill SkillRecord;
    public bool IsNeedToDel { get; private set; }
    public bool IsGenEffect { get; private set; }                        // has struck, or whatever else it does
    public List<Character> GetAllAttackList() => mTargetList;

    public SkillInst(uint instID, Character ownerChar, RecordSkill record, Character? tarChar)
    {
        (InstID, OwnerChar, SkillRecord) = (instID, ownerChar, record);
        mTargetList = tarChar == null || record.SkillTarget != "" ? [] : [tarChar];
    }

    /// <summary>The caster still belongs to a scene.</summary>
    public bool IsCasterHere => OwnerChar.PropTempID != ObjectBase.cNoID;

    public void StartSkill()
    {
        SkillEffectManager.DoEffect(this, SkillRecord.SkillAction);
        mStartTimer = TimerManager.AddTimer(SkillRecord.DelayEffectTime, 0, _StartEffect);
    }

    void _StartEffect()
    {
        (mStartTimer, IsGenEffect) = (0, true);
        RecalTarget();
        foreach (var text in SkillRecord.SkillEffectArray) SkillEffectManager.DoEffect(this, text);
    }

    public void RecalTarget()
    {
        if (SkillRecord.SkillTarget != "") mTargetList = SkillTargetManager.GetSkillTargetList(this, SkillRecord.SkillTarget);
    }

    public void UpdateInst()
    {
        if (IsNeedToDel) return;
        mPlayedTime += App.Current.Clock.Step * 1000;
        if (mPlayedTime > SkillRecord.SkillLastTime) EndSkill();
    }

    public void EndSkill() => _Stop(static b => b.EndBindEffect());
    public void InterruptSkill() => _Stop(static b => b.InterruptBindEffect());
    public void ClearAllSkillData() => _Stop(static b => b.ClearBindEffect());

    /// <summary>Ends the cast before its time: effects that haven't begun never will.</summary>
    void _Stop(Action<SkillBindObjBase> how)
    {
        if (IsNeedToDel) return;
        IsNeedToDel = true;
        if (mStartTimer != 0) TimerManager.DelTimer(mStartTimer);
        mStartTimer = 0;
        foreach (var bound in mAllSkillBindObjList.ToArray()) how(bound);
        mAllSkillBindObjList.Clear();
    }

    public bool IsHasBindObj(SkillBindObjBase bound) => mAllSkillBindObjList.Contains(bound);
    public void AddBindObj(SkillBindObjBase bound)
    {
        if (IsHasBindObj(bound)) LoggerHelper.Error("待增加的绑定物已经存在"); else mAllSkillBindObjList.Add(bound);
    }
    public void RemoveBindObj(SkillBindObjBase bound)
    {
        if (!mAllSkillBindObjList.Remove(bound)) LoggerHelper.Error("待删除的绑定物不存在");
    }
}
