/*
 * Keeps the builders' counter, its mark, and the list that drops down from it with rooms in work,
 * rooms to upgrade and rooms to build. _InitBuildingList gathers the three lists from the scene
 * and ConstructData, then has _InitBuildingListTip draw them if the drop-down is open.
 * _RefreshBuildingListUpgradeTime changes only the times in rows already drawn. Hiring a builder
 * ends in _InitBuildingList too, so the counter and the mark follow.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

// What the builders do, and what they could do next. Building a room keeps one of them as busy as an upgrade.
public sealed partial class UIMainInterfaceSystem
{
    const uint cBuilders = 11410, cAtWork = 11411, cToUpgrade = 11412, cToBuild = 11413, cNothingToDo = 11414;
    const uint cAllHired = 11416, cBridgeFirst = 11417, cHirePrice = 11418, cNoEnergy = 11419, cHire = 80069, cWhatHired = 86030;

    /// <summary>
    /// Pairs each room in work with its row on screen; it is emptied whenever the rows are, so that
    /// no time is written to a removed row.
    /// </summary>
    readonly List<(Room Room, UIBuildingUpgradeItem Row)> mUpgradingRoomCtrlList = [];
    List<Room> mUpgradingRoomList = [], mCanUpgradeRoomList = [];
    List<ConstructData> mCanBuildRoomList = [];
    /// <summary>
    /// The time left for the first room in work when the rows were last refreshed.
    /// </summary>
    int mRecRoomUpgradeTime;
    public bool IsBuildingListShown => Shown is { WidgetBuildingListTip.Node.ActiveInTree: true };

    internal void _InitBuildingList()
    {
        if (Shown == null) return;
        var scene = MainSceneSystem.Instance;
        mUpgradingRoomList = scene.GetUpgradingRoom() ?? [];
        mUICtrl.LabelBuildingListValue.Words = $"{Builders.Free}/{Builders.All}";
        // Cheapest first, by the amount of the first cost alone; a room without costs counts as 0
        // and leads the list.
        mCanUpgradeRoomList = [.. (scene.GetAllRoomsList() ?? [])
            .Where(static room => new RoomUpgrade(room).IsOpen)
            .OrderBy(static room => new RoomUpgrade(room).Costs is [var first, ..] ? first.ItemNum : 0)];
        mCanBuildRoomList = [.. ConstructData.All().Where(data => data.IsOpen).OrderBy(data => data.buildCostNum)];

        // The mark needs a free builder and something that can be paid for now. An elevator that
        // could be built does not raise it by itself, though it is still listed.
        mUICtrl.SpriteBuildingListTag.Active = !mIsGuided && Builders.Free > 0
            && (mCanUpgradeRoomList.Exists(static room => ItemCost.Missing(new RoomUpgrade(room).Costs) == null)
            || mCanBuildRoomList.Exists(static data => data.Cost.IsEnough && data.record.GetRoomType() != ERoomType.Elevator));
        _InitBuildingListTip();
    }

    void _ClearBuildingList()
    {
        mUpgradingRoomList.Clear();
        mCanUpgradeRoomList.Clear();
        mCanBuildRoomList.Clear();
        mUpgradingRoomCtrlList.Clear();
        mRecRoomUpgradeTime = 0;
    }

    void _ShowBuildingListTip()
    {
        var ctrl = mUICtrl;
        if (ctrl.WidgetBuildingListTip.Node.Active) return;              // this tap closes it
        // With nothing to show, a popup says so and the list stays shut.
        if (mUpgradingRoomList.Count + mCanUpgradeRoomList.Count + mCanBuildRoomList.Count == 0) { UIFloatTextSystem.AddPopupTextYYBID(cNothingToDo); return; }
        // This has to come before _InitBuildingListTip, which returns at once while the node is
        // inactive.
        ctrl.WidgetBuildingListTip.Node.Active = true;
        ctrl.ScrollViewBuildingListTip.At = 0;
        _InitBuildingListTip();
        _CloseOnTap();

        // Each call waits for a single tap, so a tap on the list or on a ScrollMore has to ask for
        // the next one; any other tap closes the list. The local ctrl is tested with Alive because
        // the screen may be gone by then.
        void _CloseOnTap() => App.Current.Touches.OnNextTap(() =>
        {
            if (!ctrl.Alive()) return;
            if (App.Current.Touches.Over is ScrollMore || App.Current.Touches.Over == ctrl.EvtBuildingListTip)
                _CloseOnTap();
            else ctrl.WidgetBuildingListTip.Node.Active = false;
        });
    }

    void _InitBuildingListTip()
    {
        if (!mUICtrl.WidgetBuildingListTip.Node.Active) return;
        mUpgradingRoomCtrlList.Clear();
        mUICtrl.LabelBuildingListTipTitle.Words = "@" + cBuilders;
        var rows = mUICtrl.TableBuildingListTip.Node;
        rows.Clear();

        if (mUpgradingRoomList.Count > 0) InitUIObj<UIBuildingUpgradeLabel>(cUpgradeLabel, rows).LabelBuildingUpgrade.Words = "@" + cAtWork;
        foreach (var room in mUpgradingRoomList)
        {
            var row = InitUIObj<UIBuildingUpgradeItem>(cUpgradeItem, rows);
            row.LabelBuildingUpgradeName.Words = room.GetRecordRoom.RoomName;
            row.SetTime(room);
            row.EvtBuildingUpgrade.Click = _ => TaskManager.ShowRoom(room);
            mUpgradingRoomCtrlList.Add((room, row));
        }

        if (mCanUpgradeRoomList.Count > 0) InitUIObj<UIBuildingUpgradeLabel>(cUpgradeLabel, rows).LabelBuildingUpgrade.Words = "@" + cToUpgrade;
        foreach (var room in mCanUpgradeRoomList)
        {
            var row = InitUIObj<UIBuildingListItem>(cListItem, rows);
            row.Init(room.GetRecordRoom.RoomName, room.GetUpgradeCost(), room.GetUpgradeTime());
            row.EvtBuildingList.Click = _ => TaskManager.ShowRoom(room);
        }

        if (mCanBuildRoomList.Count > 0) InitUIObj<UIBuildingUpgradeLabel>(cUpgradeLabel, rows).LabelBuildingUpgrade.Words = "@" + cToBuild;
        foreach (var data in mCanBuildRoomList)
        {
            var row = InitUIObj<UIBuildingListItem>(cListItem, rows);
            row.Init(data.record.RoomName, [data.Cost], (int)data.buildTime);
            row.EvtBuildingList.Click = _ => UIConstrctListSystem.Instance.OpenUI(data.record.GetRoomType());
        }
    }

    void _RefreshBuildingListUpgradeTime()
    {
        if (!mUICtrl.WidgetBuildingListTip.Node.Active || mUpgradingRoomCtrlList.Count == 0) return;
        // The first room serves as the clock for all rows: while its time is still 90 nothing is
        // redrawn, and at 89 each row is set anew. A negative time is passed over.
        int time = mUpgradingRoomCtrlList[0].Room.GetUpgradeLastTime();
        if (time < 0 || time == mRecRoomUpgradeTime) return;
        mRecRoomUpgradeTime = time;
        foreach (var (room, row) in mUpgradingRoomCtrlList) row.SetTime(room);
    }

    // ---- one more builder
    void _OnAddBuildingListClick()
    {
        if (Builders.Next is not { } row) { UIFloatTextSystem.AddPopupTextYYBID(cAllHired); return; }
        // The pattern fails for null as well as for an empty list, and gives the first such room
        // otherwise.
        if (MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer) is not [var overseer, ..])
        {
            LoggerHelper.Error("Fail! No Overseer Room!");
            return;
        }
        // A row with LevelLimit 3 and a room at level 2 stops here, before any price is named.
        if (overseer.RoomLevel < row.LevelLimit)
        {
            UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(cBridgeFirst, TableHelper.GetRoomNameByType(ERoomType.Overseer),
                row.LevelLimit, row.UpgradeCost));
            return;
        }
        // A free builder is hired without a question.
        if (row.UpgradeCost == 0) { _AddBuildingList(); return; }
        var price = TableHelper.GetTextByYYBID(cHirePrice, new ItemCost((uint)EItemType.Energy, row.UpgradeCost).Words);
        var (hire, what) = (TableHelper.GetTextByYYBID(cHire), TableHelper.GetTextByYYBID(cWhatHired));
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_Cost(0, price, icon: "", hire, what: what, confirm: _ =>
        {
            // Checked only on confirming, so the box opens even for a player who is short of
            // energy. Having exactly the price is enough.
            if (MainDataManager.Instance.EnergyNum < row.UpgradeCost) UIFloatTextSystem.AddPopupTextYYBID(cNoEnergy); else _AddBuildingList();
        });
    }

    void _AddBuildingList()
    {
        // Hire comes first, so that the counter and the mark are worked out with the new builder.
        Builders.Hire();
        _InitBuildingList();
    }
}
