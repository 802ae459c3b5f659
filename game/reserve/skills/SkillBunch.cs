namespace Orvelund.Game;

/// <summary>
/// Skills that follow each other while the owner keeps striking.
/// Each gives so many milliseconds for the next; after that the chain begins anew.
/// </summary>
public sealed class SkillBunch
{
    readonly List<uint> mSkillIdList = [], mSkillSpacingList = [];

    public SkillBunch(SkillRecordData skill, SkillContainer container)
    {
        (ProtoSkillId, MyContainer) = (skill.GetID(), container);
        foreach (var piece in skill.GetSkillBunchInfo().Split(';'))
        {
            if (SkillText.Numbers<uint>(piece, '-') is not [{ } spacing, { } id]) continue;
            mSkillSpacingList.Add(spacing);
            mSkillIdList.Add(id);
        }
    }

    public uint ProtoSkillId { get; }
    public SkillContainer MyContainer { get; }
    public int CurBunchIndex { get; private set; }
    public uint BunchDeadLine { get; private set; }
    public IReadOnlyList<uint> SkillIdList => mSkillIdList;
    public IReadOnlyList<uint> SkillSpacingList => mSkillSpacingList;

    /// <summary>The skill whose turn it is; 0 for an empty chain.</summary>
    public uint GetCanUseSkillId()
    {
        if (mSkillIdList.Count == 0) return 0;
        uint now = TimeSystem.sGetTimeElapsed();
        CurBunchIndex = BunchDeadLine > 0 && BunchDeadLine >= now && !IsUseAllBunch() ? CurBunchIndex + 1 : 0;
        BunchDeadLine = now + mSkillSpacingList[CurBunchIndex];
        return mSkillIdList[CurBunchIndex];
    }
    public bool BunchHaveSkill(uint skillid) => mSkillIdList.Contains(skillid);
    public bool IsUseAllBunch() => CurBunchIndex + 1 == mSkillIdList.Count;
}
