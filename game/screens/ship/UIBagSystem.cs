using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>All items on board, as they were when it was opened.</summary>
public sealed class UIBagSystem : UISystemBase<UIBagCtrl>
{
    public static UIBagSystem Instance => App.Current.Single<UIBagSystem>();

    BagData? mCurSelectItem;

    public UIBagSystem() : base("Bag:UIBag", UICommonItemCtrl.cTemplate) => mIsNeedHideBG = true;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        var stacks = new List<BagData>();
        for (int i = 0; BagSystem.Instance.GetItemByIndex(i) is { } stack; i++) stacks.Add(stack);
        mUICtrl.LoopItem.Show(stacks.Count, () => InitUIObj<UICommonItemCtrl>(UICommonItemCtrl.cTemplate, mUICtrl.LoopItem.Node),
            (cell, i) => _ShowItem(cell.Get<UICommonItemCtrl>()!, stacks[i]));
    }

    void _ShowItem(UICommonItemCtrl cell, BagData stack)
    {
        cell.ShowItem(stack.item, stack.num);
        cell.SpriteItemSelected.Active = stack == mCurSelectItem;
        cell.EvtCommonItem.Click = _ =>
        {
            foreach (var other in mUICtrl.LoopItem.Node.Children) other.Get<UICommonItemCtrl>()!.SpriteItemSelected.Active = other == cell.Node;
            mCurSelectItem = stack;
            UITipSystem.Instance.ShowTipForItem(stack.item.ItemTableID, stack.num);
        };
    }

    public override void CloseUI()
    {
        base.CloseUI();
        mCurSelectItem = null;
    }
}

public sealed class UIBagCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!;
    public SZUILoopScrollView LoopItem = null!;
}
