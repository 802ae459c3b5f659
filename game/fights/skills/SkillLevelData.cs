/*
 * Joins one row of the skill level table with its skill record and the price of the next level,
 * all read in the constructor. The record may be missing; the skill id and type then come out as
 * 0.
 */
namespace Orvelund.Game;

public readonly record struct SkillUpgradeCostData(uint CostItemID, uint CostItemNum);

/// <summary>One level of a skill: the row that acts, and what the next level costs.</summary>
public sealed partial class SkillLevelData
{
    public readonly RecordSkillLevel RecSkillLevel;
    public readonly RecordSkill? RecSkill;
    public readonly List<SkillUpgradeCostData> UpCostList = [];

    public SkillLevelData(RecordSkillLevel row)
    {
        RecSkillLevel = row;
        RecSkill = TableHelper.GetSkillRecord(row.SkillID);
        // "1001-5;1002-3" gives two entries, 5 of item 1001 and 3 of 1002. An empty text gives
        // none, and a piece without exactly one dash is logged and left out while the others stay.
        foreach (var piece in row.LevelupCost.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = piece.Split('-');
            if (parts.Length == 2) UpCostList.Add(new(ConvertTools.StrToUint(parts[0], false), ConvertTools.StrToUint(parts[1], false)));
            else LoggerHelper.Error("解析技能升级消耗物品错误：" + piece);
        }
    }

    public uint OwnerGroupID => RecSkillLevel.SkillGroupID;
    public int CurLevel => RecSkillLevel.SkillLevel;
    public uint GetRealSkillID() => RecSkill?.SkillID ?? 0;
    public int GetMaxLevel() => TableManager.sTableSkillLevel.GetMaxLevel(OwnerGroupID);
    public bool IsMaxLevel() => CurLevel == GetMaxLevel();
    public ESkillType GetSkillType() => (ESkillType)(RecSkill?.SkillType ?? 0);
}
