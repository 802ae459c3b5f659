using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Colours that code gives to the interface. Templates have their own by name, in content/screens/shared.node.</summary>
public static class UIColorDefine
{
    public static readonly Color clrUITitle = new(118, 74, 44), clrUIName = new(87, 59, 36), clrUIText = new(148, 102, 56), clrUIGreen = new(18, 177, 13), clrUIRed = new(160, 43, 38);
    public static readonly Color clrUITextUp = new(247, 247, 237), clrUITextDown = new(225, 202, 111), clrUITextBoder = new(119, 64, 34);
    public static readonly Color clrUITextRank1 = new(215, 30, 25), clrUITextRank2 = new(44, 50, 137), clrUITextRank3 = new(200, 89, 22);
    public static readonly Color clrUITextItemOutline = new(132, 70, 14), clrUIGrayText = new(181, 181, 181);
    public static readonly Color clrPingGreen = new(0, 255, 0), clrPingYellow = new(255, 0, 0), clrPingRed = new(255, 0, 0);

    // by rarity
    public static readonly Color[] clrUITextRareOutline = [new(141, 92, 43), new(14, 105, 14), new(11, 85, 159), new(88, 31, 105), new(166, 92, 18)];
    public static readonly Color[] clrUITextRareUp = [new(254, 254, 254), new(203, 244, 195), new(149, 232, 254), new(228, 145, 244), new(251, 235, 127)];
    public static readonly Color[] clrUITextRareDown = [new(215, 215, 215), new(55, 211, 72), new(79, 152, 235), new(195, 47, 219), new(252, 170, 80)];

    const string cMissing = "[ff3c00]";                    // on dark plates, where clrUIRed would drown
    /// <summary>Red when there is not enough of it.</summary>
    public static string Need(object value, bool isMet) => isMet ? $"{value}" : $"{cMissing}{value}[-]";
}
