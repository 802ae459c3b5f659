/*
 * Opens the tip for one piece of equipment, or a comparison of a bag piece with the worn one, and
 * handles their buttons. Both ways first turn the table id into rows through _Rows, and nothing
 * opens when that fails. The callback given to _Show then fills the controls, chooses the buttons
 * by where the piece lies, and binds the clicks. The click handlers work from mRealId and
 * mTableId, so these must belong to the tip on screen.
 */
using Orvelund.Engine;
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

/// <summary>Where the piece lies that a tip is about.</summary>
public enum ETipEquipPosition { None, InRole, InBag, InCommon }

// Equipment, for players of a server: nobody on board wears any.
partial class UITipSystem
{
    /// <param name="realId">the stack in the bag or the worn piece, 0 when it is neither</param>
    public void ShowTipForEquip(uint realId, uint tableId, ETipEquipPosition pos)
    {
        if (_Rows(tableId) is not var (item, equip)) return;
        // The random attributes come from the worn piece with this id, else from the stack in the
        // bag, else there are none.
        _InitEquipTipData(item, equip, EquipSystem.Instance.GetEquipById(realId)?.randomAttr ?? _Bag.GetItemById(realId)?.item.GetRandomAttr() ?? [], pos);
        // _InitEquipTipData hands 0 to _Show as the real id, so the true one is set after it for
        // the click handlers to read.
        mRealId = realId;
    }

    /// <summary>A piece of the bag beside the one that is worn at its place.</summary>
    public void ShowTipForCompare(uint realId, uint tableId)
    {
        // The compare button passes 0, as it knows only the table id; the stack is then looked up
        // by that.
        if (realId == 0) realId = _Bag.GetItemRealID(tableId);
        if (_Rows(tableId) is not var (item, equip)) return;
        // A comparison needs both a stack in the bag and a worn piece of the same type; if either
        // is missing, an error is logged and no tip opens.
        if (_Bag.GetItemById(realId) is not { } stack || EquipSystem.Instance.GetEquipByType((EEquipType)equip.mEquipType) is not { } worn)
        {
            _Unknown(tableId);
            return;
        }
        if (_Rows(worn.tableId) is var (wornItem, wornEquip)) _InitCompareTipData(item, equip, stack, wornItem, wornEquip, worn);
    }

    public void _InitEquipTipData(ItemRecord item, EquipmentDataRecord equip, List<uint> randomAttr, ETipEquipPosition pos) =>
        _Show<UIEquipTipCtrl>(ETipType.Equip, 0, item.ItemID, cEquipTip, tip =>
        {
            tip._InitEquipData(item, equip, randomAttr);
            // Takes back the stars that _InitEquipData has just lit, so it must come after it.
            if (pos == ETipEquipPosition.InCommon) tip.ShowStars(0);
            // This can only hide the label: one that is already inactive stays so, even for a worn
            // piece.
            tip.LabelEquipIntensify.Node.Active &= pos == ETipEquipPosition.InRole;
            tip.ShowButtons(pos switch
            {
                ETipEquipPosition.InRole => [tip.EvtEquipTakeOff],
                ETipEquipPosition.InBag when EquipSystem.Instance.IsEquipWear((EEquipType)equip.mEquipType) =>
                    [tip.EvtEquipReplace, tip.EvtEquipSale, tip.EvtEquipCompare],
                ETipEquipPosition.InBag => [tip.EvtEquipWear, tip.EvtEquipSale],
                _ => []
            });
            _Bind(tip);
        });

    public void _InitCompareTipData(ItemRecord item, EquipmentDataRecord equip, BagData stack,
        ItemRecord wornItem, EquipmentDataRecord wornEquip, EquipData worn) =>
        _Show<UICompareTipCtrl>(ETipType.Compare, stack.realId, item.ItemID, cCompareTip, tip =>
        {
            tip.CompareEquipTip._InitEquipData(wornItem, wornEquip, worn.randomAttr);
            // No arguments means no buttons: the worn side is only there to be looked at.
            tip.CompareEquipTip.ShowButtons();
            tip.CompareEquipTip.WidgetEquipTag.Active = true;
            tip.EquipTip._InitEquipData(item, equip, stack.item.GetRandomAttr() ?? []);
            tip.EquipTip.ShowButtons(tip.EquipTip.EvtEquipReplace, tip.EquipTip.EvtEquipSale, tip.EquipTip.EvtEquipCompareClose);
            foreach (var side in (UIEquipTipCtrl[])[tip.CompareEquipTip, tip.EquipTip]) side.LabelEquipIntensify.Node.Active = false;
            // Only this side has buttons to bind.
            _Bind(tip.EquipTip);
        });

    void _Bind(UIEquipTipCtrl tip)
    {
        tip.EvtEquipWear.Click = tip.EvtEquipReplace.Click = tip.EvtEquipTakeOff.Click = _OnEquipHandleClick;
        tip.EvtEquipSale.Click = _OnEquipSaleClick;
        tip.EvtEquipCompare.Click = _OnEquipCompareClick;
        tip.EvtEquipCompareClose.Click = _ => AnimCloseUI();
    }

    /// <summary>Only what lies in the bag can be put on; servers know no way to take it off.</summary>
    void _OnEquipHandleClick(Button button)
    {
        LoggerHelper.Debug("点击装备穿戴按钮");
        // A worn piece is not found in the bag, so its button sends nothing and only closes the
        // tip.
        if (_Bag.GetItemById(mRealId) != null) EquipSystem.Instance.SendWearEquipCmd(mRealId);
        AnimCloseUI();
    }
    void _OnEquipSaleClick(Button button)
    {
        LoggerHelper.Debug("点击装备出售按钮");
        _Bag.SellItemById(mRealId, 1);
        AnimCloseUI();
    }
    void _OnEquipCompareClick(Button button)
    {
        LoggerHelper.Debug("点击装备对比按钮");
        // Read before CloseUI, so the comparison does not depend on what closing leaves in the
        // field.
        uint tableId = mTableId;
        CloseUI();
        ShowTipForCompare(0, tableId);
    }

    /// <summary>
    /// The item as the tips read it. Its effect says for which duty it is made,
    /// what it does, and what it adds: "3|1-1-0-50;1-1-0-80|7-1-1-125".
    /// </summary>
    static (ItemRecord Item, EquipmentDataRecord Equip)? _Rows(uint tableId)
    {
        // The effect must have exactly three parts. An empty last part still counts, so
        // "3|1-1-0-50|" passes while "3|1-1-0-50" is logged as unknown.
        if (TableManager.sTableItemEquipment.AllItemEquipmentRecord.Find(row => row.TableID == tableId) is not { } row
            || row.Effect.Split('|') is not [var duty, var first, var added])
        {
            _Unknown(tableId);
            return null;
        }
        var item = new ItemRecord
        {
            ItemID = tableId,
            mItemNameYYBID = row.ItemNameYYBID,
            LevelLimit = (ushort)row.LevelLimit,
            GoldPirce = row.ItemPrice,
            ItemIcon = row.ItemIcon,
            ItemQuality = (ushort)row.ItemQuality
        };
        // The part is the last two digits of the item type: 1103 gives 3.
        var equip = new EquipmentDataRecord
        {
            dwID = tableId,
            mOwnerDuty = ConvertTools.StrToUint(duty),
            mEquipType = row.ItemType % 100,
            mEquipBasePropStr = first,
            mEquipAddPropStr = added,
            mDesYYBID = row.ItemDesYYBID
        };
        // The text ids have to be set before this. The coloured name and the description that the
        // tip shows are not filled in above.
        item.LoadYYBText();
        equip.LoadYYBText();
        return (item, equip);
    }
    static void _Unknown(uint tableId) => LoggerHelper.Error("物品表没该数据  id = " + tableId);
}
