/*
 * Fills an item cell: ShowItem sets pictures, number and marks, and ShowReward looks the item up
 * by id, calls ShowItem and adds the tap.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An item with its frame and number, as the bag and all rewards show it.</summary>
public sealed class UICommonItemCtrl : CBaseUICtrl
{
    public const string cTemplate = "CommonPrefabs:UICommonItem2";

    public Button EvtCommonItem = null!;
    public Node WidgetItem = null!, SpriteItemSelected = null!, SpriteArrowUp = null!, SpriteArrowDown = null!, WidgetItemLock = null!;
    public Box TextureItemIcon = null!, TextureItemQuality = null!, SpriteItemCD = null!;
    public Text LabelItemNum = null!, LabelItemIntensify = null!, LabelItemCD = null!;
    public Grid GridItemStarGrid = null!;
    public Node[] SpriteItemStar = [];

    /// <summary>So many of an item that is given or promised; a tap explains it.</summary>
    public void ShowReward(ItemReward reward)
    {
        // With an unknown id the cell keeps its former contents and its former tap.
        if (ItemManager.Instance.GetItemById(reward.itemId) is not { } item) { LoggerHelper.Error("物品表没有该条数据."); return; }
        ShowItem(item, reward.num);
        // Must follow ShowItem, which has just written the number into this label.
        if (item.GetItemType() == (uint)EItemType.RoleShow) LabelItemNum.Words = item.GetName();
        EvtCommonItem.Click = _ => UITipSystem.Instance.ShowTipFor(item, reward.num);
    }

    public void ShowItem(ItemDataTemplate item, uint num)
    {
        (WidgetItem.Active, WidgetItemLock.Active, SpriteItemSelected.Active, LabelItemIntensify.Node.Active) = (true, false, false, false);
        UITools.SetItem(TextureItemIcon, TextureItemQuality, item);
        // Equipment shows no number, though the words are still set below.
        LabelItemNum.Node.Active = item.ItemFuncType != EItemFuncType.Equipment;
        LabelItemNum.Words = LogicTools.GetFormatNum(num);
    }
}
