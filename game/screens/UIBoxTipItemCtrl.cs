/*
 * Fills one row of a box's contents from an item id and a range of numbers.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One item in a box: how many of them, or, when luck decides, only its name.</summary>
public sealed class UIBoxTipItemCtrl : CBaseUICtrl
{
    public Box TexItemIcon = null!, TexItemQuality = null!;
    public Text LabelItemName = null!, LabelItemNum = null!;

    public void RefreshShowData(stBoxShowData show, bool isRandom)
    {
        // An unknown id returns early and leaves the row with what it showed before.
        if (ItemManager.Instance.GetItemById(show.ShowItemID) is not { } item) return;
        SetUITexBySys(TexItemIcon, EUITexType.ItemIcons, item.GetIcon().ToString());
        SetUITexBySys(TexItemQuality, EUITexType.ItemIcons, item.GetQuality().ToString());
        LabelItemName.Words = item.GetName();
        // Equal bounds give one number: 5 and 5 show "5", 2 and 5 show "2-5".
        LabelItemNum.Words = show.ShowItemNumMin == show.ShowItemNumMax ? $"{show.ShowItemNumMin}" : $"{show.ShowItemNumMin}-{show.ShowItemNumMax}";
        (LabelItemName.Node.Active, LabelItemNum.Node.Active) = (isRandom, !isRandom);
    }
}
