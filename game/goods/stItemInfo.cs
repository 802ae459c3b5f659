namespace Orvelund.Game;

/// <summary>One entry of a drop box: an item, another box, or a share of luck that gives nothing.</summary>
public sealed class stItemInfo(string itemNum = "")
{
    public uint ItemId;
    public bool IsBox, IsOtherWeight;
    public uint ClientShow;                                // 1 in the tip's list of sure things, 2 in that of possible ones
    public uint Weight, RamdomIndex;                       // the group counts from 1
    public string Level = "";

    public readonly string ItemNum = itemNum;
    readonly CountText count = new(itemNum);
    public int MinItemNum => count.Min;
    public int MaxItemNum => count.Max;
    public uint GetGiveItemNum() => count.Draw();
}
