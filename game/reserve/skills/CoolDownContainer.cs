namespace Orvelund.Game;

/// <summary>The cool-downs of one owner's skills, in milliseconds of the game's clock.</summary>
public sealed class CoolDownContainer
{
    readonly Dictionary<uint, uint> mSkillCoolDownDic = [], mSkillCDDataDic = [];         // when each ends; how long each takes
    readonly List<uint> mNeedDeleteCd = [];

    public Action<uint>? OnSkillCdEnd;

    /// <summary>Tells how long a skill cools down; one whose length is not known here never does.</summary>
    public void SetSkillCDData(uint skillID, uint length) => mSkillCDDataDic[skillID] = length;
    public uint GetSkillCD(uint skillid) => mSkillCDDataDic.GetValueOrDefault(skillid);

    /// <summary>Lets a skill cool down from now on, also when it is doing so already.</summary>
    public void AddSkillToCD(uint skillID)
    {
        if (GetSkillCD(skillID) is > 0 and var length) mSkillCoolDownDic[skillID] = TimeSystem.sGetTimeElapsed() + length;
    }
    public void ForceSetSkillCD(uint skillID, uint lefttime)
    {
        if (mSkillCDDataDic.ContainsKey(skillID)) mSkillCoolDownDic[skillID] = TimeSystem.sGetTimeElapsed() + Math.Max(1, lefttime);
    }
    public bool IsSkillInCD(uint skillID) => mSkillCoolDownDic.TryGetValue(skillID, out uint end) && TimeSystem.sGetTimeElapsed() <= end;

    /// <summary>Tells about those that have ended. The owner calls it once a frame.</summary>
    public void _RunSkillCD()
    {
        uint now = TimeSystem.sGetTimeElapsed();
        mNeedDeleteCd.Clear();
        foreach (var (skill, end) in mSkillCoolDownDic) if (end <= now) mNeedDeleteCd.Add(skill);
        foreach (uint skill in mNeedDeleteCd)
        {
            mSkillCoolDownDic.Remove(skill);
            OnSkillCdEnd?.Invoke(skill);
        }
    }
}
