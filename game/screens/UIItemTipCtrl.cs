/*
 * Fills the tip of an item with its name, count, description and pictures; each call of
 * InitItemData overwrites what the last one set.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Tells what an item is good for.</summary>
public sealed class UIItemTipCtrl : CBaseUICtrl
{
    const uint cCountText = 12003;

    public Text LabelItemName = null!, LabelItemNum = null!, LabelItemDescribe = null!;
    public Box TexItemIcon = null!, TexItemQuality = null!;

    public void InitItemData(ItemDataTemplate item, uint num)
    {
        (LabelItemName.Words, LabelItemNum.Words, LabelItemDescribe.Words) = (item.GetName(), TableHelper.GetTextByYYBID(cCountText, num), item.GetDesc());
        // Icon and quality both come from ItemIcons, picked by their numbers written as text.
        SetUITexBySys(TexItemIcon, EUITexType.ItemIcons, item.GetIcon().ToString());
        SetUITexBySys(TexItemQuality, EUITexType.ItemIcons, item.GetQuality().ToString());
    }
}
