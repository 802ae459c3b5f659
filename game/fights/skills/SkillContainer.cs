/*
 * Runs the casts of one character from their start to their removal. UseSkill checks the request,
 * lists and starts a SkillInst, and sets the InDoingSkill state, which refuses further skills
 * until a timer lifts it after LockTime. UpdateSkill lets the automatic choice move on, advances
 * the casts and drops those that are over; it starts no skill itself.
 */
namespace Orvelund.Game;

/// <summary>The skills that one character uses at present.</summary>
public sealed partial class SkillContainer
{
    readonly Character mSkillOwner;
    readonly List<SkillInst> mAllSkillInst = [];
    /// <summary>
    /// A lock timer of 0 means that no timed lock is running.
    /// </summary>
    uint mCurUseMaxInstID, mSkillLockTimer;

    public SkillContainer(Character owner)
    {
        mSkillOwner = owner;
        PropAutoUseSkillData = new(owner);
    }

    public Character PropOwner => mSkillOwner;
    public AutoUseSkillData PropAutoUseSkillData { get; }
    public IReadOnlyList<SkillInst> Running => mAllSkillInst;

    public void InitAllAutoSkill() => PropAutoUseSkillData.InitAutoUseData();

    /// <returns>whether the skill has begun: not for the dead, the busy, or an unknown skill</returns>
    public bool UseSkill(uint skillID, Character? targetChar, bool isInteruptOtherSkill)
    {
        if (TableHelper.GetSkillRecord(skillID) is not { } record) return false;
        // This has to come before the check, for the lock of the running skill would refuse the
        // new one. The interruption stands even if the check then fails, as for a dead owner.
        if (isInteruptOtherSkill)
        {
            InterruptAllUsingSkill();
            _Unlock();
        }
        if (!IsCanUseSkill(skillID)) return false;

        var inst = new SkillInst(++mCurUseMaxInstID, mSkillOwner, record, targetChar);
        // Listed before it starts, so that whatever the start sets off already finds the cast in
        // Running.
        mAllSkillInst.Add(inst);
        inst.StartSkill();
        // With a LockTime of 0 the owner stays free, and casts may overlap.
        if (record.LockTime != 0)
        {
            LockUsingSkill();
            mSkillLockTimer = TimerManager.AddTimer(record.LockTime, 0, UnlockUsingSkill);
        }
        // Frees the automatic choice and restarts the cool-down, also when the player chose the
        // skill.
        PropAutoUseSkillData.OnUseSkill(skillID);
        if (record.SkillType == (uint)ESkillType.NormalSkill) mSkillOwner.AddAngerByNormalSkill();
        mSkillOwner.OnStartUseSkill();
        if (record.SkillType != (uint)ESkillType.NormalSkill) mSkillOwner.OnUseNamedSkill(record);
        if (record.SkillType == (uint)ESkillType.PowerSkill) mSkillOwner.ClearAngerValue();
        return true;
    }

    /// <summary>A blow has begun and is still to strike.</summary>
    public bool IsStriking => mAllSkillInst.Exists(static inst => inst is { IsGenEffect: false, IsNeedToDel: false });

    public bool IsCanUseSkill(uint skillID) => !mSkillOwner.IsDead() && !mSkillOwner.PropRoleState.IsSetState(ERoleState.InDoingSkill);

    public void LockUsingSkill() => mSkillOwner.PropRoleState.SetState(ERoleState.InDoingSkill);
    public void UnlockUsingSkill()
    {
        mSkillLockTimer = 0;
        mSkillOwner.PropRoleState.UnsetState(ERoleState.InDoingSkill);
    }
    void _Unlock()
    {
        // Lifts only a lock that has a timer; one set by LockUsingSkill alone stays.
        if (mSkillLockTimer == 0) return;
        TimerManager.DelTimer(mSkillLockTimer);
        UnlockUsingSkill();
    }

    public void UpdateSkill()
    {
        PropAutoUseSkillData.UpdateAutoUseSkill();
        // Walked by index because a foreach would throw if a cast were added meanwhile.
        for (int i = 0; i < mAllSkillInst.Count; i++) mAllSkillInst[i].UpdateInst();
        mAllSkillInst.RemoveAll(static inst => inst.IsNeedToDel);
    }

    /// <summary>
    /// The casts are only marked as over here; the next UpdateSkill takes them off the list.
    /// </summary>
    public void InterruptAllUsingSkill() { for (int i = 0; i < mAllSkillInst.Count; i++) mAllSkillInst[i].InterruptSkill(); }

    public void ClearAllSkill()
    {
        for (int i = 0; i < mAllSkillInst.Count; i++) mAllSkillInst[i].ClearAllSkillData();
        mAllSkillInst.Clear();
        _Unlock();
    }
}
