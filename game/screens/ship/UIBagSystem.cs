using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>All items on board, as they were when it was opened.</summary>
public sealed class UIBagSystem : UISystemBase<UIBagCtrl>
{
    public static UIBagSystem Instance => App.Current.Single<UIBagSystem>();

    UICommonItemCtrl? mCurSelectItem;

    public UIBagSystem() : base("Bag:UIBag", UICommonItemCtrl.cTemplate) => mIsNeedHideBG = true;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        for (int i = 0; BagSystem.Instance.GetItemByIndex(i) is { } stack; i++) _CreateItemUI(stack);
    }

    void _CreateItemUI(BagData stack)
    {
        var cell = InitUIObj<UICommonItemCtrl>(UICommonItemCtrl.cTemplate, mUICtrl.GridItem.Node);
        cell.ShowItem(stack.item, stack.num);
        cell.EvtCommonItem.Click = _ =>
        {
            _SetItemSelected(cell);
            UITipSystem.Instance.ShowTipForItem(stack.item.ItemTableID, stack.num);
        };
    }

    void _SetItemSelected(UICommonItemCtrl cell)
    {
        if (mCurSelectItem != null) mCurSelectItem.SpriteItemSelected.Active = false;
        (mCurSelectItem = cell).SpriteItemSelected.Active = true;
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
    public Grid GridItem = null!;
}
