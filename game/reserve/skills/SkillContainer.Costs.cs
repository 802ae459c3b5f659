namespace Orvelund.Game;

// Skills cost no mana, and their rests are kept by the automatic choice: whoever asks for a skill gets it.
partial class SkillContainer
{
    public bool IsSkillInCD(uint skillID) => false;
    public bool IsHasEnoughMp(uint skillID) => true;
}
partial class SkillLevelData
{
    public uint GetPassiveSkillCostId() => UpCostList is [var first, ..] ? first.CostItemID : 0;
    public uint GetPassiveSkillCostNum() => UpCostList is [var first, ..] ? first.CostItemNum : 0;
}
