namespace Orvelund.Game;

/// <summary>A skill. What it does stands in effect texts: a kind word, "-" and the name of a row, such as "伤害-swing".</summary>
public sealed class RecordSkill : RecordBase
{
    public uint SkillID;
    public string SkillName = "";
    public uint SkillNameYYBID;
    public string SkillDes = "";
    public uint SkillDesYYBID;
    public string NextSkillDes = "";
    public uint NextSkillDesYYBID;
    public string SkillIcon = "";
    public uint SkillType, SkillCD;
    public uint SkillCostMP;                               // not used: a power takes all the anger there is
    public uint LockTime;                                  // milliseconds in which the user may do nothing else
    public uint SkillLastTime;
    public uint SkillAttackDis;                            // hundredths of a unit
    public string SkillAction = "";
    public string SkillTarget = "";                        // "1", "type-count-reach" or "type-count-reach-condition"; empty is whom it was cast on
    public uint DelayEffectTime;
    public List<string> SkillEffectArray = [];
    public float RealSkillAttackDis;

    public override void DealRecordData() => RealSkillAttackDis = SkillAttackDis * 0.01f;

    public override void LoadYYBText()
    {
        Translate(ref SkillName, SkillNameYYBID);
        Translate(ref SkillDes, SkillDesYYBID);
        Translate(ref NextSkillDes, NextSkillDesYYBID);
    }
}

public sealed class TableSkill() : UniqueTable<RecordSkill, uint>("Skill", row => row.SkillID)
{
    public List<RecordSkill> AllSkillRecord => Rows;
}

/// <summary>The skill that somebody uses at a level of a group, and what the next level costs.</summary>
public sealed class RecordSkillLevel : RecordBase
{
    public uint SkillGroupID;
    public int SkillLevel;
    public uint SkillID;
    public string LevelupCost = "";                        // "item-count;…"
}

public sealed class TableSkillLevel() : LevelTable<RecordSkillLevel>("SkillLevel", row => row.SkillGroupID, row => row.SkillLevel, first: 1)
{
    public List<RecordSkillLevel> AllSkillLevelRecord => Rows;
    public int GetMaxLevel(uint groupID) => Count(groupID);
}
