/*
 * Fills the bag screen once its prefabs are loaded. The stacks are read from BagSystem into a
 * local list, which sizes the window and feeds the rows through _ShowItem. That list is a
 * snapshot, so a click asks BagSystem again before it marks the row and opens the tip.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>All items on board and what they are good for, as they were when it was opened.</summary>
public sealed class UIBagSystem : UISystemBase<UIBagCtrl>
{
    public static UIBagSystem Instance => App.Current.Single<UIBagSystem>();

    const string cBagItem = "Bag:UIBagItem";
    BagData? mCurSelectItem;

    public UIBagSystem() : base("Bag:UIBag", cBagItem) => mIsNeedHideBG = true;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        var stacks = new List<BagData>();
        // Asks for index 0, 1, 2 and so on until null comes back, so a gap at index 3 would end
        // the list after three stacks.
        for (int i = 0; BagSystem.Instance.GetItemByIndex(i) is { } stack; i++) stacks.Add(stack);
        mUICtrl.LabelEmpty.Node.Active = stacks.Count == 0;

        var list = mUICtrl.LoopItem;
        UITools.FitList(mUICtrl.BoxWindow, mUICtrl.ScrollViewItem, list.Node.Get<Grid>()!, stacks.Count, 2);
        list.Show(stacks.Count, () => InitUIObj<UIBagItemCtrl>(cBagItem, list.Node), (row, i) => _ShowItem(row.Get<UIBagItemCtrl>()!, stacks[i]));
    }

    /// <summary>What something is good for, in the first sentence; the card that opens has them all.</summary>
    static string _Use(string text) => text.IndexOfAny(['.', '。']) is > 0 and var end ? text[..(end + 1)] : text;

    void _ShowItem(UIBagItemCtrl row, BagData stack)
    {
        row.CommonItemCtrl.ShowItem(stack.item, stack.num);
        (row.LabelItemName.Words, row.LabelItemDescribe.Words) = (stack.item.GetName(), _Use(stack.item.GetDesc()));
        // The mark is worked out from mCurSelectItem at each filling, so a row given another stack
        // does not keep the old mark.
        row.CommonItemCtrl.SpriteItemSelected.Active = stack == mCurSelectItem;
        row.EvtBagItem.Click = row.CommonItemCtrl.EvtCommonItem.Click = _ =>
        {
            if (BagSystem.Instance.GetItemById(stack.realId) == null) return;          // it has left the bag meanwhile
            foreach (var other in mUICtrl.LoopItem.Node.Children) other.Get<UIBagItemCtrl>()!.CommonItemCtrl.SpriteItemSelected.Active = other == row.Node;
            mCurSelectItem = stack;
            UITipSystem.Instance.ShowTipForItem(stack.realId, stack.item.ItemTableID, stack.num);
        };
    }

    public override void CloseUI()
    {
        base.CloseUI();
        // The selection lives in the system and not in the widgets, so it has to be dropped here.
        mCurSelectItem = null;
    }
}

public sealed class UIBagCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!;
    public Box BoxWindow = null!;
    public Scroll ScrollViewItem = null!;
    public SZUILoopScrollView LoopItem = null!;
    public Text LabelEmpty = null!;
}

public sealed class UIBagItemCtrl : CBaseUICtrl
{
    public Button EvtBagItem = null!;
    public UICommonItemCtrl CommonItemCtrl = null!;
    public Text LabelItemName = null!, LabelItemDescribe = null!;
}
