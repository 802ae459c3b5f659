/*
 * Indexes the skill level table by group and then by level. InitManager only subscribes; when the
 * texts have been loaded, the listener fills the groups and then has SkillEffectManager parse the
 * effect texts. Before that, lookups give null.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The tables hold these as numbers, NormalSkill as 1 up to PowerSkill as 4, so the order must not
/// change.
/// </summary>
public enum ESkillType { None, NormalSkill, PassiveSkill, InterTrigger, PowerSkill }

/// <summary>Every skill at every level. A group is one skill as the player sees it.</summary>
public sealed class SkillDataManager
{
    public static SkillDataManager Instance => App.Current.Single<SkillDataManager>();

    readonly Dictionary<uint, SkillGroupData> mAllGroupDic = [];

    public void InitManager() => EventDispatcher.AddEventListener(EventEnum.AllTextDataLoadFinish, _EventAllTextLoadFinish);

    void _EventAllTextLoadFinish(IEvent? gameEvent)
    {
        // Without this, a second load event would report each level as a duplicate.
        mAllGroupDic.Clear();
        foreach (var row in TableManager.sTableSkillLevel.AllSkillLevelRecord)
        {
            if (!mAllGroupDic.TryGetValue(row.SkillGroupID, out var group)) mAllGroupDic[row.SkillGroupID] = group = new(row.SkillGroupID);
            group.AddSkillLevelData(new(row));
        }
        SkillEffectManager.LoadAllSkillEffectData();
    }

    public SkillGroupData? GetGroupData(uint groupID) => mAllGroupDic.GetValueOrDefault(groupID);
    public SkillLevelData? GetSkillLevelData(uint groupId, int tarLevel) => GetGroupData(groupId)?.GetLevelData(tarLevel);
}
