namespace Orvelund.Game;

/// <summary>One entry of a drop box: an item, another box, or nothing.</summary>
public sealed class stItemInfo
{
    public uint ItemId;
    public bool IsBox, IsOtherWeight;
    public uint ClientShow;
    public string ItemNum = "";
    public uint Weight, RamdomIndex;
    public string Level = "";
    public bool IsRandomNum;
    public int FixedNum, MinItemNum, MaxItemNum;
}
