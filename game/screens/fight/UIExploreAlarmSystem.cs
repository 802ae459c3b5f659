/*
 * Shows the places where visitors may wait and lets the player pay to ring for them.
 * RefreshAlarmMapInfo builds the grid anew from RoomUpdateSystem and reads the price from the map
 * that the journey has reached; it runs once the screen has loaded and again after a paid ring. A
 * click on a taken place stores its slot and opens the choice of fighters, while a click on the
 * bell asks before it takes the price. Without a price in mRefreshCost there is neither bell nor
 * countdown.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Who knocks at the ship: six places that fill with time, or all at once when the bell is rung.</summary>
public sealed class UIExploreAlarmSystem : UISystemBase<UIExploreAlarmCtrl>
{
    public static UIExploreAlarmSystem Instance => App.Current.Single<UIExploreAlarmSystem>();

    const string cMapItem = "DuplicateMapAct:UIDuplicateMapActItem";
    const uint cPrice = 10703, cRing = 10704, cTooLittle = 10705, cAllHere = 83523, cNobodyYet = 88224, cWhatRung = 88267;

    /// <summary>
    /// Null unless the price is exactly one entry; the bell is hidden then.
    /// </summary>
    ItemReward? mRefreshCost;
    /// <summary>
    /// At -1 it differs from a time of 0 or more, so the next countdown is written at once.
    /// </summary>
    int mRecRefreshTime = -1;                              // seconds on the label

    public UIExploreAlarmSystem() : base("DuplicateMapAct:UIDuplicateMapAlarm", cMapItem, UICommonItemCtrl.cTemplate) => mIsNeedHideBG = true;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        // The price is read at the click, because it is still null here; RefreshAlarmMapInfo sets
        // it below and shows the button only when there is one.
        mUICtrl.EvtRefreshBtn.Click = _ => _OnRefreshClick(mRefreshCost!);
        RefreshAlarmMapInfo();
    }

    public void RefreshAlarmMapInfo()
    {
        if (State != EUIState.Open) return;
        mUICtrl.GridMap.Node.Clear();
        var maps = RoomUpdateSystem.Instance.GetAlarmMapRefreshList();
        // The index is the slot that a fight is started for, so empty places are passed on as null
        // and not skipped. An id without a record also shows nobody.
        for (int i = 0; i < maps.Length; i++) _AddMap(i, maps[i].AlarmMapID == 0 ? null : TableHelper.GetMapDataRecord(maps[i].AlarmMapID));

        uint reached = MainDataManager.Instance.GetTrunkExploreMapId();           // 0 before the journey has begun
        var price = ItemReward.Read(reached == 0 ? "" : TableHelper.GetMapDataRecord(reached)?.RefreshMapCost ?? "");
        mRefreshCost = price is [var cost] ? cost : null;
        mUICtrl.EvtRefreshBtn.Node.Active = mRefreshCost != null;
        if (mRefreshCost == null) return;
        SetUITexBySys(mUICtrl.TexRefreshCostIcon, EUITexType.ItemIcons, _Icon(mRefreshCost));
        mUICtrl.LabelRefreshCostValue.Words = mRefreshCost.num.ToString();
    }
    /// <summary>
    /// An unknown item falls back to its id as the name of the picture.
    /// </summary>
    static string _Icon(ItemReward cost) => (ItemManager.Instance.GetItemById(cost.itemId)?.GetIcon() ?? cost.itemId).ToString();

    void _AddMap(int slot, RecordMapData? map)
    {
        var item = InitUIObj<UIExploreAlarmItem>(cMapItem, mUICtrl.GridMap.Node);
        (item.WidgetComing.Active, item.WidgetNobody.Active) = (map != null, map == null);
        if (map == null) { item.EvtExploreMapItem.Click = _ => UIFloatTextSystem.AddPopupTextYYBID(cNobodyYet); return; }
        SetUITexBySys(item.TexMap, EUITexType.FightSceneIcon, map.Picture);
        FightLevel.Show(item.LabelLevel, map);
        AddRewards(item.GridAward, ItemReward.Read(map.Award));
        item.EvtExploreMapItem.Click = _ =>
        {
            // Each click keeps its own slot, since it is a parameter here and not the loop's
            // variable.
            RoomUpdateSystem.Instance.SetAlarmMapIndex(slot);            // free again once they are gone
            UIFighterSelectSystem.Instance.OpenUIByMap(map);
        };
        // Hands on the handler that was set just above, so it must come after it.
        item.EnemyShow.Init(map, item.EvtExploreMapItem.Click);
    }

    /// <summary>Says that everybody is here already, if so: then the bell would only send away those who wait.</summary>
    /// <returns>whether it was said</returns>
    static bool _RefuseWhenFull()
    {
        bool full = RoomUpdateSystem.Instance.IsFullAlarm();
        if (full) UIFloatTextSystem.AddPopupTextYYBID(cAllHere);
        return full;
    }
    /// <summary>
    /// The cost is passed in and kept by the question, so what is taken is what was asked, even if
    /// CloseUI has cleared mRefreshCost meanwhile.
    /// </summary>
    void _OnRefreshClick(ItemReward cost)
    {
        if (_RefuseWhenFull()) return;
        var price = TableHelper.GetTextByYYBID(cPrice, new ItemCost(cost.itemId, cost.num).Words);
        var (ring, what) = (TableHelper.GetTextByYYBID(cRing), TableHelper.GetTextByYYBID(cWhatRung));
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_Cost(0, price, _Icon(cost), ring, what: what, confirm: _ =>
        {
            if (_RefuseWhenFull()) return;                       // the last one came while the question stood there
            // Checked at the confirmation, right before the item is taken, as the bag may have
            // changed since the question came up.
            if (!BagSystem.Instance.IsHasEnoughItem(cost.itemId, cost.num)) { UIFloatTextSystem.AddPopupTextYYBID(cTooLittle); return; }
            MainDataManager.Instance.SubItem(cost.itemId, cost.num);
            RoomUpdateSystem.Instance.RefreshAllAlarmMapData();
            // Draws the new visitors; if the screen was closed meanwhile it returns at once.
            RefreshAlarmMapInfo();
        });
    }

    public override void SysUpdate()
    {
        if (Shown == null) return;
        bool waiting = mRefreshCost != null && !RoomUpdateSystem.Instance.IsFullAlarm();             // nobody comes before the journey has begun
        mUICtrl.WidgetRefreshTime.Active = waiting;
        // Runs at each update, but the words are made anew only when the number of seconds
        // changes.
        if (!waiting || RoomUpdateSystem.Instance.GetAlarmLastTime() is var left && left == mRecRefreshTime) return;
        mUICtrl.LabelRefreshTime.Words = GameTimeSystem.FormatTime(mRecRefreshTime = left);
    }

    public override void CloseUI()
    {
        // Both values are reset so that the next opening reads the price again and writes the
        // countdown even if the same second is left.
        base.CloseUI();
        (mRefreshCost, mRecRefreshTime) = (null, -1);
    }
}

public sealed class UIExploreAlarmCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtRefreshBtn = null!;
    public Grid GridMap = null!;
    public Node WidgetRefreshTime = null!;
    public Text LabelRefreshTime = null!, LabelRefreshCostValue = null!;
    public Box TexRefreshCostIcon = null!;
}

/// <summary>Visitors, or nobody.</summary>
public sealed class UIExploreAlarmItem : CBaseUICtrl
{
    public Button EvtExploreMapItem = null!;
    public Node WidgetComing = null!, WidgetNobody = null!;
    public Box TexMap = null!;
    public Text LabelLevel = null!;
    public UIFightEnemyShow EnemyShow = null!;
    public Grid GridAward = null!;
}
