/*
 * Fills the tip of one piece of equipment and decides which of its stars and buttons can be seen.
 * _InitEquipData writes the whole content from an item row and an equipment row; ShowStars and
 * ShowButtons can then be called to change what the tip offers. Clicks are not bound here. The
 * comparison holds two such tips side by side.
 */
using Orvelund.Engine;
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

/// <summary>A piece of equipment with all that it does: alone, or as one side of a comparison.</summary>
public sealed class UIEquipTipCtrl : CBaseUICtrl
{
    /// <summary>
    /// Bases of text ids, to which the row's number is added: duty 3 reads text 1003, part 3 text
    /// 1053.
    /// </summary>
    const uint cDuty = 1000, cPart = 1050;

    public Box TextureEquipIcon = null!, TextureEquipQuality = null!;
    public Text LabelEquipIntensify = null!, LabelEquipName = null!, LabelEquipPartValue = null!, LabelEquipLevelValue = null!, LabelEquipOccupationValue = null!;
    public Text LabelEquipProperty = null!, LabelEquipDescribe = null!, LabelNotForSale = null!, LabelPriceValue = null!;
    public Node GridItemStarGrid = null!, SpriteLine3 = null!, WidgetPrice = null!, WidgetEquipTipBtn = null!, WidgetEquipTag = null!;
    public Node[] SpriteItemStar = [];
    public Button EvtEquipWear = null!, EvtEquipReplace = null!, EvtEquipTakeOff = null!, EvtEquipSale = null!, EvtEquipCompare = null!, EvtEquipCompareClose = null!;

    public void _InitEquipData(ItemRecord item, EquipmentDataRecord equip, IReadOnlyCollection<uint> randomAttr)
    {
        LabelEquipName.Words = item.ItemColorName;
        SetUITexBySys(TextureEquipIcon, EUITexType.ItemIcons, item.ItemIcon.ToString());
        SetUITexBySys(TextureEquipQuality, EUITexType.ItemIcons, item.ItemQuality.ToString());
        LabelEquipPartValue.Words = TableHelper.GetTextByYYBID(cPart + equip.mEquipType);
        LabelEquipLevelValue.Words = item.LevelLimit.ToString();
        LabelEquipOccupationValue.Words = TableHelper.GetTextByYYBID(cDuty + equip.mOwnerDuty);
        LabelEquipProperty.Words = EquipProps._ParseEquipProps(equip.mEquipBasePropStr, equip.mEquipAddPropStr, randomAttr);
        LabelEquipDescribe.Words = equip.mEquipDes;
        // The dividing line goes with the description, so an empty one leaves no bare line.
        LabelEquipDescribe.Node.Active = SpriteLine3.Active = equip.mEquipDes != "";
        // One star for each random attribute and each added entry: two random ones with
        // "7-1-1-125" make three. A count above the length of SpriteItemStar just lights them all.
        ShowStars(randomAttr.Count + EquipProps.Entries(equip.mEquipAddPropStr).Length);
        (WidgetPrice.Active, LabelNotForSale.Node.Active) = (item.GoldPirce != 0, item.GoldPirce == 0);
        LabelPriceValue.Words = item.GoldPirce.ToString();
    }

    public void ShowStars(int count) { for (int i = 0; i < SpriteItemStar.Length; i++) SpriteItemStar[i].Active = i < count; }

    /// <summary>Only these can be pressed.</summary>
    public void ShowButtons(params Button[] wanted)
    {
        // Buttons left out are switched off, so each call replaces the choice of the last one.
        foreach (var button in (Button[])[EvtEquipWear, EvtEquipReplace, EvtEquipTakeOff, EvtEquipSale, EvtEquipCompare, EvtEquipCompareClose])
            button.Node.Active = wanted.Contains(button);
        // Without buttons their holder is hidden too.
        WidgetEquipTipBtn.Active = wanted.Length > 0;
    }
}

/// <summary>What is worn, beside what could be worn in its place.</summary>
public sealed class UICompareTipCtrl : CBaseUICtrl
{
    public UIEquipTipCtrl CompareEquipTip = null!, EquipTip = null!;
}
