using Orvelund.Engine;

namespace Orvelund.Game;

// What the player does with a stack of the bag where a server keeps it. Nothing on board today is drunk or sold.

partial class UIItemTipCtrl
{
    public Node WidgetItemTipBtn = null!;
    public Button EvtItemUse = null!, EvtItemSale = null!;
}

partial class UITipSystem
{
    const uint cNotYet = 3039;
    static BagSystem _Bag => BagSystem.Instance;

    partial void _OfferUse(UIItemTipCtrl tip, ItemDataTemplate item)
    {
        bool used = BagSystem.IsHp(item.ItemTableID) || BagSystem.IsMp(item.ItemTableID), sold = item.GetGoldNum() > 0;
        (tip.WidgetItemTipBtn.Active, tip.EvtItemUse.Node.Active, tip.EvtItemSale.Node.Active) = (used || sold, used, sold);
        tip.EvtItemUse.Click = _OnItemUseClick;
        tip.EvtItemSale.Click = _OnItemSaleClick;
    }

    /// <summary>One potion of a kind, then a rest of ten seconds.</summary>
    void _OnItemUseClick(Button button)
    {
        bool hp = BagSystem.IsHp(mTableId);
        if (!hp && !BagSystem.IsMp(mTableId)) return;
        if (hp ? _Bag.IsHpInCD() : _Bag.IsMpInCD()) { UIFloatTextSystem.AddPopupTextYYBID(cNotYet); return; }
        _Bag.SendUseItemCmd(_Bag.GetItemRealID(mTableId), 1);
        if (hp) _Bag.StartHpCD(); else _Bag.StartMpCD();
        CloseUI();
    }

    void _OnItemSaleClick(Button button)
    {
        LoggerHelper.Debug("点击物品出售按钮");
        _Bag.SellItemById(mRealId, 1);
        CloseUI();
    }
}
