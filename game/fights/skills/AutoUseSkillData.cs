namespace Orvelund.Game;

/// <summary>
/// Decides which skill a character uses next: the power skill when anger is full, else the first other skill that has cooled down,
/// else the normal one. The choice holds until a skill has been used.
/// </summary>
public sealed class AutoUseSkillData(Character owner)
{
    sealed class AutoUseSkillDataTemplate(uint id, float useDis, int useSkillCD, bool anger)
    {
        public readonly uint SkillID = id;
        public readonly float UseDis = useDis;
        public readonly bool IsAngerSkill = anger;
        public uint LastUseTimePos = TimeSystem.sGetTimeElapsed();
        public bool IsCDTimeOK => useSkillCD < 0 || TimeSystem.sGetTimeElapsed() - LastUseTimePos >= useSkillCD;
    }

    readonly List<AutoUseSkillDataTemplate> mCanUseSkillAutoList = [];   // the others, in the order of the role
    AutoUseSkillDataTemplate? mNormalSkillAutoUse, mPowerSkillAutoUse, mChosen;

    public uint CurCanUseSkillID => mChosen?.SkillID ?? 0;
    public float CurUseSkillAttackDis => mChosen?.UseDis ?? 0;
    public bool CurCanUseSkillIsAnger => mChosen?.IsAngerSkill ?? false;
    public bool IsCalPowerSkill { private get; set; }                    // uses the power skill without being told

    /// <summary>Learns the owner's skills. Each begins on its full cool-down.</summary>
    public void InitAutoUseData()
    {
        mCanUseSkillAutoList.Clear();
        float speed = owner.PropAttrContainer.GetAttrFloatValue(EAttribute.AttackSpeed);
        mNormalSkillAutoUse = owner.NormalSkillID == 0 ? null
            : new(owner.NormalSkillID, owner.GetAttackDistance(), speed > 0 ? (int)MathF.Round(1000 / speed) : 1000, false);
        mPowerSkillAutoUse = owner.ActiveSkillID == 0 ? null : _Template(TableHelper.GetSkillRecord(owner.ActiveSkillID));
        if (owner.RoleType == ERoleType.Role) foreach (var data in owner.RoleSkillPassList) _AddOther(data.RecSkill);
        else foreach (var row in owner.MonsterSkillPassLit) _AddOther(row);
    }
    static AutoUseSkillDataTemplate? _Template(RecordSkill? row) =>
        row == null ? null : new(row.SkillID, row.RealSkillAttackDis, (int)row.SkillCD, row.SkillType == (uint)ESkillType.PowerSkill);
    void _AddOther(RecordSkill? row)
    {
        if (row != null && row.SkillType != (uint)ESkillType.PassiveSkill) mCanUseSkillAutoList.Add(_Template(row)!);
    }

    public void UpdateAutoUseSkill()
    {
        if (mChosen != null || owner.IsDead() || owner.PropRoleState.IsSetState(ERoleState.InDoingSkill) || owner.PropRoleState.IsSetState(ERoleState.Sleep))
            return;
        if (IsCalPowerSkill && mPowerSkillAutoUse != null && owner.IsPowerFull()) { mChosen = mPowerSkillAutoUse; return; }
        foreach (var skill in mCanUseSkillAutoList) if (skill.IsCDTimeOK) { mChosen = skill; return; }
        if (mNormalSkillAutoUse is { IsCDTimeOK: true }) mChosen = mNormalSkillAutoUse;
    }

    /// <summary>The player has asked for the power skill. Not even who is stunned refuses.</summary>
    public bool IsPowerCalled { get; private set; }

    /// <summary>The player wants the power skill now; it takes the place of what was chosen.</summary>
    public bool CallPowerSkill()
    {
        if (mPowerSkillAutoUse == null) return false;
        mChosen = mPowerSkillAutoUse;
        return IsPowerCalled = true;
    }

    /// <summary>What was asked for in one fight isn't meant for the next.</summary>
    public void ForgetPowerSkill() { if (IsPowerCalled) (mChosen, IsPowerCalled) = (null, false); }

    /// <summary>A skill was used, by the player or automatically: its cool-down begins, and the next choice is free.</summary>
    public void OnUseSkill(uint skillID)
    {
        mChosen = null;
        IsPowerCalled = false;
        uint now = TimeSystem.sGetTimeElapsed();
        if (mNormalSkillAutoUse?.SkillID == skillID) mNormalSkillAutoUse.LastUseTimePos = now;
        if (mPowerSkillAutoUse?.SkillID == skillID) mPowerSkillAutoUse.LastUseTimePos = now;
        foreach (var skill in mCanUseSkillAutoList) if (skill.SkillID == skillID) skill.LastUseTimePos = now;
    }
}
