/*
 * Fills the dialog about a room's next level and starts the upgrade from it. OpenUIbyRoom hands
 * over the room, and _OnAllPreloadFinish then builds one RoomUpgrade that supplies the gains,
 * needs, costs and seconds shown. Rows go into the two grids first, because the window height
 * afterwards follows from their number. The upgrade button asks that same RoomUpgrade to start,
 * and CloseUI lets go of the room.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the next level of a room brings, needs and costs.</summary>
public sealed class UIRoomUpgradeSystem : UISystemBase<UIRoomUpgradeCtrl>
{
    public static UIRoomUpgradeSystem Instance => App.Current.Single<UIRoomUpgradeSystem>();

    const string cProItem = "HouseUpgrade:UIHouseUpgradePro", cConditionItem = "HouseUpgrade:UIConditionItem";
    public const uint cCost = 12100, cWhatItTakes = 88278;
    const uint cRoomLevel = 11202, cNeeded = 11200, cDone = 80036, cMadeIn = 88285;
    /// <summary>
    /// Decides both whether the description shows and whether its height counts, so the two tests
    /// must agree: with 3 gains the text hides and its 142 is left out.
    /// </summary>
    const int cFewGains = 2;                               // leave a place for what the room is
    const float cPicture = 344, cPrice = 168, cDescription = 142;        // height of all that stands above and below the lists
    Room? mRoom;

    public UIRoomUpgradeSystem() : base("HouseUpgrade:UIHouseUpgrade", cProItem, cConditionItem) => mIsNeedHideBG = true;

    public void OpenUIbyRoom(Room room) => OpenUIFor(() => mRoom = room);
    public Button? GetUpgradeBtn() => Shown?.EvtUpgradeBtn;

    protected override void _OnAllPreloadFinish()
    {
        // Must be set by now. The handlers below keep the local upgrade, so they do not depend on
        // mRoom, which CloseUI clears.
        var room = mRoom!;
        var upgrade = new RoomUpgrade(room);
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        // Start gives a reason when it refuses, which pops up while the dialog stays open; null
        // means it went through.
        mUICtrl.EvtUpgradeBtn.Click = _ => { if (upgrade.Start() is { } why) UIFloatTextSystem.AddPopupText(why); else AnimCloseUI(); };
        mUICtrl.LabelHouseName.Words = TableHelper.GetTextByYYBID(cRoomLevel, room.GetRecordRoom.RoomName, room.RoomLevel);
        SetUITexBySys(mUICtrl.TexHouseIcon, EUITexType.HouseIcon, room.GetRecordRoom.RoomImg);

        var gains = upgrade.Gains().ToArray();
        foreach (var (title, now, next, told) in gains)
        {
            var row = InitUIObj<UIRoomUpgradeProItem>(cProItem, mUICtrl.GridHouseProperties.Node);
            row.Init(title, now, next);
            UITipSystem.Instance.ExplainBy(row.EvtPro, told, title);
        }
        mUICtrl.WidgetHouseDesc.Active = gains.Length <= cFewGains;
        mUICtrl.LabelHouseDesc.Words = room.GetRecordRoom.RoomDesc;
        foreach (var needed in upgrade.Needs)
        {
            var row = InitUIObj<UIRoomConditionItem>(cConditionItem, mUICtrl.GridCondition.Node);
            var what = TableHelper.GetTextByYYBID(cNeeded, needed.RoomLevel, TableHelper.GetRoomNameByType((ERoomType)needed.RoomType));
            // The count is capped at what is needed, so three rooms where two are asked for read
            // (2/2).
            row.LabelConValue.Words = $"{what} {UIColorDefine.Need($"({Math.Min(needed.Count, needed.RoomNum)}/{needed.RoomNum})", needed.IsMet)}";
            (row.SpriteGo.Active, row.SpriteMet.Active) = (!needed.IsMet, needed.IsMet);
            row.EvtCondition.Click = _ =>
            {
                // A met condition only says so; an unmet one closes this dialog before leading to
                // the room.
                if (needed.IsMet) { UIFloatTextSystem.AddPopupTextYYBID(cDone); return; }
                AnimCloseUI();
                TaskManager.LeadToRoom((ERoomType)needed.RoomType, needed.RoomLevel);
            };
        }
        // Counts what hangs in the grid, so it has to come after the loop that adds the rows.
        int conditions = mUICtrl.GridCondition.Node.Children.Length;
        mUICtrl.WidgetCondition.Active = conditions > 0;
        // Two columns, and the taller one sets the window. No conditions still take one row's
        // height. With cells 50 high, 3 conditions give 344 + 150 = 494 and 2 gains give 168 + 100
        // + 142 = 410, so the height is 494.
        float left = cPicture + Math.Max(1, conditions) * mUICtrl.GridCondition.Cell.Y, right = cPrice + gains.Length * mUICtrl.GridHouseProperties.Cell.Y;
        mUICtrl.BoxWindow.Height = Math.Max(left, gains.Length <= cFewGains ? right + cDescription : right);         // no larger than what it says
        UITipSystem.Instance.ExplainBy(mUICtrl.EvtCost, cWhatItTakes, "@" + cCost);
        // Only the first cost that falls short is looked at, even if several do.
        if (upgrade.Costs.FirstOrDefault(static cost => !cost.IsEnough) is { } missing && Goods.Of(missing.ItemId) is { MostChanged: not null } goods)
            UITipSystem.Instance.ExplainBy(mUICtrl.EvtCost, TableHelper.GetTextByYYBID(cMadeIn, TableHelper.GetRoomNameByType(goods.Room)),
                ItemManager.Instance.GetItemById(missing.ItemId)?.GetName() ?? "");
        mUICtrl.GridPrices.Show(upgrade.Costs);
        mUICtrl.LabelCostTimeValue.Words = GameTimeSystem.FormatTime(upgrade.Seconds);
    }

    public override void CloseUI()
    {
        base.CloseUI();
        mRoom = null;
    }
}

public sealed class UIRoomUpgradeCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtUpgradeBtn = null!, EvtCost = null!;
    public Box BoxWindow = null!, TexHouseIcon = null!;
    public UIPrices GridPrices = null!;
    public Text LabelHouseName = null!, LabelCostTimeValue = null!, LabelHouseDesc = null!;
    public Node WidgetHouseDesc = null!, WidgetCondition = null!;
    public Grid GridHouseProperties = null!, GridCondition = null!;
}

/// <summary>Something that the next level makes better.</summary>
public sealed class UIRoomUpgradeProItem : CBaseUICtrl
{
    public Button EvtPro = null!;
    public Text LabelProTitle = null!, LabelProValue1 = null!, LabelProValue2 = null!, LabelProAdd = null!;
    public Node SpriteProArrow = null!;

    /// <summary>What has no number only says what comes.</summary>
    public void Init(string title, ulong now, ulong next)
    {
        LabelProTitle.Words = title;
        // A next value of 0 stands for no number: the arrow hides and the value texts are left
        // untouched, whatever now is.
        if (!(SpriteProArrow.Active = next > 0)) { LabelProTitle.Fit = 0; return; }
        (LabelProValue1.Words, LabelProValue2.Words) = (LogicTools.GetFormatNum(now), LogicTools.GetFormatNum(next));
        // The values are unsigned, so next - now would wrap to a huge number if next were smaller;
        // 120 to 150 adds 30.
        LabelProAdd.Words = next > now ? "+" + LogicTools.GetFormatNum(next - now) : "";
    }
}

/// <summary>Rooms that the ship must have first. A click leads to one that is missing.</summary>
public sealed class UIRoomConditionItem : CBaseUICtrl
{
    public Button EvtCondition = null!;
    public Text LabelConValue = null!;
    public Node SpriteGo = null!, SpriteMet = null!;
}
