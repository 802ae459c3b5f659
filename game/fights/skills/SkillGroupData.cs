/*
 * Keeps the levels of one skill by their number and notes the highest.
 */
namespace Orvelund.Game;

/// <summary>One skill with all its levels.</summary>
public sealed class SkillGroupData(uint groupId)
{
    readonly Dictionary<int, SkillLevelData> mAllSkillDic = [];

    public uint GroupID => groupId;
    public int MaxLevel { get; private set; }
    /// <summary>
    /// Null for a level without a row, which can also happen below MaxLevel.
    /// </summary>
    public SkillLevelData? GetLevelData(int level) => mAllSkillDic.GetValueOrDefault(level);

    internal void AddSkillLevelData(SkillLevelData data)
    {
        // Of two rows for one level the first stays.
        if (!mAllSkillDic.TryAdd(data.CurLevel, data)) LoggerHelper.Error($"SkillLevel: group {groupId} has level {data.CurLevel} twice");
        MaxLevel = Math.Max(MaxLevel, data.CurLevel);
    }
}
