/*
 * Builds one entry per region from the world table and, for the chosen region, a list of its
 * places. _OnAllPreloadFinish makes the entries and shows one list; a click on an open region
 * calls _ShowMapList, which empties the table and fills it again. mCurMap, mNextVisit and mShown
 * describe the list as it stands, so each rebuild resets them. Once no region has anything left to
 * do, _AddVisitors puts the next alarm of the ship first, and SysUpdate counts down to it and
 * rebuilds the list when it comes. CloseUI empties mWorlds, because the next opening adds its
 * entries anew.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The chart: five regions, and the places of one of them in the order of the journey, the next one large.</summary>
public sealed class UIExploreWorldSystem : UISystemBase<UIExploreWorldCtrl>
{
    public static UIExploreWorldSystem Instance => App.Current.Single<UIExploreWorldSystem>();

    const string cWorldItem = "DuplicateMap:UIDuplicateMapItem", cMapItem = "DuplicateMap:UIDuplicateListItem", cMapRow = "DuplicateMap:UIDuplicateListRow";
    const uint cFinishFirst = 10602, cProgress = 10604, cWorldFirst = 10606, cEngineFirst = 10607, cDone = 80036, cVisitors = 80016, cNextVisit = 88120, cQuiet = 88181;

    /// <summary>
    /// In the order of the world table, on which GetFirstWorldMap relies.
    /// </summary>
    readonly List<UIExploreWorldItem> mWorlds = [];
    UIExploreMapListItem? mCurMap;
    (UIExploreWorldItem Item, RecordMapWorld World) mShown;
    Text? mNextVisit;                                      // says when the next visitors come, while nothing else is left to do
    /// <summary>
    /// Set to -1 with a new row: that differs from any wait of zero or more, so the next SysUpdate
    /// fills in the text.
    /// </summary>
    int mShownWait;                                        // seconds on it

    public UIExploreWorldSystem() : base("DuplicateMap:UIDuplicateMap", cWorldItem, cMapItem, cMapRow, UICommonItemCtrl.cTemplate) =>
        mIsNeedHideBG = mIsCoveringGoods = true;

    /// <summary>There is something that can be done now.</summary>
    static bool _IsLeft(RecordMapWorld world) =>
        world.GetMaps().Any(id => !_IsWon(id) && TableHelper.GetMapDataRecord(id) is { } map && _IsWon(map.OpenCondition));
    static bool _IsWon(uint map) => MainDataManager.Instance.IsWon(map);

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonBackBtn.Click = _ => AnimCloseUI();
        // mShown is read at the click, so the button follows the region chosen last.
        mUICtrl.EvtRegionMap.Click = _ => UIExploreMapSystem.Instance.OpenUIbyWorldId(mShown.World.MapID);
        (UIExploreWorldItem Item, RecordMapWorld World)? last = null, left = null;
        // last ends on the furthest open region, left on the furthest one that still has something
        // to do, and left wins. With regions 1 to 3 open and a place to enter only in 2, the list
        // of 2 is shown. If no region is open, no list is built.
        foreach (var world in TableManager.sTableMapWorld.AllMapWorldRecord)
        {
            var item = InitUIObj<UIExploreWorldItem>(cWorldItem, mUICtrl.GridWorld.Node);
            mWorlds.Add(item);
            if (!_InitWorld(item, world)) continue;
            last = (item, world);
            if (_IsLeft(world)) left = last;
        }
        if ((left ?? last) is { } open) _ShowMapList(open.Item, open.World);
    }

    /// <returns>whether the ship can go there</returns>
    bool _InitWorld(UIExploreWorldItem item, RecordMapWorld world)
    {
        bool strong = world.IsInReach, open = world.IsOpen;
        // The later picture needs the trunk places won; side places do not count.
        bool hasChanged = world.MapIconAfter != "" && world.GetTrunkMaps().TrueForAll(_IsWon);
        SetUITexBySys(item.TexMap, EUITexType.FightSceneIcon, hasChanged ? world.MapIconAfter : world.MapIcon);
        item.LabelMapName.Words = world.MapName;
        (item.WidgetOpened.Active, item.WidgetLocked.Active) = (open, !open);
        if (!open)
        {
            item.TexMap.Color = new(105, 120, 145);
            string level = strong ? "" : TableHelper.GetTextByYYBID(cEngineFirst,
                TableHelper.GetRoomNameByType(ERoomType.ShipEngineRoom), world.OpenLevelCondition);
            // The region before is looked up as MapID - 1, so the ids must follow one another for
            // its name to be found.
            string way = !_IsWon(world.OpenMapCondition) && TableHelper.GetMapWorldRecord(world.MapID - 1) is { } before
                ? TableHelper.GetTextByYYBID(cWorldFirst, before.MapName) : "";
            string[] why = [.. new[] { level, way }.Where(static reason => reason != "")];
            item.LabelLockName.Words = string.Join('\n', why);
            item.EvtExploreMapItem.Click = _ =>
            {
                UIFloatTextSystem.AddPopupText(string.Join(" · ", why));
                // If only the engine is in the way, the chart closes and leads to its room; while
                // a victory is missing too, the chart stays open.
                if (!strong && way == "") { AnimCloseUI(); TaskManager.LeadToRoom(ERoomType.ShipEngineRoom, world.OpenLevelCondition); }
            };
            return false;
        }
        int total = world.GetMaps().Count(), won = world.GetMaps().Count(_IsWon);
        item.LabelFinished.Words = (won < total ? "" : "[78e128]") + TableHelper.GetTextByYYBID(cProgress, won, total);
        // With 3 of 12 won the bar stands at 0.25. A region without places gets a full bar instead
        // of a division by zero, and counts as finished below.
        item.SliderFinished.Value = total > 0 ? (float)won / total : 1;
        item.SpriteFinishedImg.Active = won == total;
        item.WidgetLeft.Active = _IsLeft(world);
        item.EvtExploreMapItem.Click = _ => _ShowMapList(item, world);
        return true;
    }

    // ---- the places of a region, the last one on top
    void _ShowMapList(UIExploreWorldItem chosen, RecordMapWorld world)
    {
        foreach (var item in mWorlds) item.SpriteSelected.Active = item == chosen;
        (mCurMap, mNextVisit, mShown) = (null, null, (chosen, world));
        mUICtrl.TableMapList.Node.Clear();
        mUICtrl.ScrollViewMapList.Reset();
        // This asks about all regions, not just the chosen one. It runs before the places are
        // added, so the visitors stand above them.
        if (!TableManager.sTableMapWorld.AllMapWorldRecord.Exists(_IsLeft)) _AddVisitors();
        foreach (uint id in world.GetMaps().Reverse())
        {
            if (TableHelper.GetMapDataRecord(id) is not { } map) continue;
            // The large card is for a place that is not won but whose condition is. If a trunk
            // place and a side place are both open, each gets a card, and mCurMap ends on the one
            // added last, which is the earlier one in GetMaps.
            if (_IsWon(id) || !_IsWon(map.OpenCondition)) _AddRow(map);
            else _AddCurrent(map, () => UIFighterSelectSystem.Instance.OpenUIByMap(map));
        }
        var rows = mUICtrl.TableMapList.Node.Children;
        // Scrolls to the card that can be acted on, else to the top row; with no rows at all the
        // scroll stays as Reset left it.
        if ((mCurMap?.Node ?? rows.FirstOrDefault()) is { } goal) mUICtrl.ScrollViewMapList.Show(goal);
    }

    /// <summary>When the whole chart is at peace, those who still come to the ship are where it goes on.</summary>
    void _AddVisitors()
    {
        // A visit counts only if its AlarmMapID is set and has a map record; otherwise a row with
        // the waiting time takes the place of the card.
        if (Array.Find(RoomUpdateSystem.Instance.GetAlarmMapRefreshList(), static visit => visit.AlarmMapID != 0) is not { } first
            || TableHelper.GetMapDataRecord(first.AlarmMapID) is not { } map)
        {
            var row = InitUIObj<UIExploreMapListRow>(cMapRow, mUICtrl.TableMapList.Node);
            (row.WidgetFinished.Active, row.WidgetVisitors.Active, row.LabelLevel.Node.Active) = (false, true, false);
            row.LabelName.Words = "@" + cVisitors;
            row.EvtExploreMapRow.Click = _ => { CloseUI(); UIExploreAlarmSystem.Instance.OpenUI(); };
            (mNextVisit, mShownWait) = (row.LabelDesc, -1);
            return;
        }
        _AddCurrent(map, () => { CloseUI(); UIExploreAlarmSystem.Instance.OpenUI(); });
        // _AddCurrent has just set mCurMap and written the name of the map, so the visitors' title
        // has to come after it.
        mCurMap!.LabelOpenedName.Words = "@" + cVisitors;
    }

    public override void SysUpdate()
    {
        if (Shown == null || mNextVisit == null) return;
        // The rebuild clears mNextVisit; if _AddVisitors then finds a visit to show, it stays null
        // and later updates return above.
        if (RoomUpdateSystem.Instance.IsHasAlarm()) _ShowMapList(mShown.Item, mShown.World);
        else if (RoomUpdateSystem.Instance.GetAlarmLastTime() is var left && left != mShownWait)
        {
            // Reached only when the number of seconds has changed, so the text is not formatted
            // anew in each update.
            mShownWait = left;
            mNextVisit.Words = TableHelper.GetTextByYYBID(cNextVisit, GameTimeSystem.FormatTime(left));
        }
    }

    /// <param name="go">a click anywhere on the card does, where nothing explains itself</param>
    void _AddCurrent(RecordMapData map, Action go)
    {
        var item = mCurMap = InitUIObj<UIExploreMapListItem>(cMapItem, mUICtrl.TableMapList.Node);
        SetUITexBySys(item.TexOpenedImgBg, EUITexType.FightSceneIcon, map.Picture);
        item.LabelOpenedName.Words = map.MapName;
        FightLevel.Show(item.LabelOpenedLevel, map);
        item.EnemyShow.Init(map);
        AddRewards(item.GridOpenedAward, ItemReward.Read(map.Award));
        item.EvtExploreMapListItem.Click = item.EvtGoThere.Click = _ => go();
    }

    void _AddRow(RecordMapData map)
    {
        var row = InitUIObj<UIExploreMapListRow>(cMapRow, mUICtrl.TableMapList.Node);
        bool won = _IsWon(map.MapID);
        (row.WidgetFinished.Active, row.WidgetPlace.Active, row.WidgetLocked.Active) = (won, won, !won);
        row.LabelName.Words = map.MapName;
        row.LabelLevel.Node.Active = !won;
        FightLevel.Show(row.LabelLevel, map);
        row.LabelDesc.Words = won ? "@" + cDone : _WayTo(map);
        // TellWhyNot looks at the click whether the place is won, so one handler serves both kinds
        // of row.
        row.EvtExploreMapRow.Click = _ => TellWhyNot(map);
        // A won place shows its picture and enemies, a closed one its rewards, without currency
        // and without items that GetItemById does not find.
        if (won)
        {
            SetUITexBySys(row.TexMap, EUITexType.FightSceneIcon, map.Picture);
            row.EnemyShow.Init(map);
        }
        else
            AddRewards(row.GridLockedAward, ItemReward.Read(map.Award)
                .Where(static reward => ItemManager.Instance.GetItemById(reward.itemId) is { ItemFuncType: not EItemFuncType.Currency }));
    }

    static string _WayTo(RecordMapData map) => TableHelper.GetTextByYYBID(cFinishFirst, TableHelper.GetMapDataRecord(map.OpenCondition)?.MapName ?? "");
    /// <summary>Answers a click on a place where nobody can go: not yet, or not any more.</summary>
    internal static void TellWhyNot(RecordMapData map) => UIFloatTextSystem.AddPopupText(_IsWon(map.MapID) ? TableHelper.GetTextByYYBID(cQuiet) : _WayTo(map));

    /// <summary>Names the place that comes next, where others lie before the one that is looked for.</summary>
    public static void TellFirst(uint goal)
    {
        // Walks back along OpenCondition to the first place that can be entered. If 30 needs 20,
        // 20 needs 10 and 10 is won, a goal of 30 names 20. A goal that is open itself, or a chain
        // that ends at a missing record, says nothing. The conditions must not form a ring, or the
        // walk would not end.
        var place = TableHelper.GetMapDataRecord(goal);
        while (place != null && !_IsWon(place.OpenCondition)) place = TableHelper.GetMapDataRecord(place.OpenCondition);
        if (place != null && place.MapID != goal) UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(cFinishFirst, place.MapName));
    }

    public override void CloseUI()
    {
        base.CloseUI();
        mWorlds.Clear();
        (mCurMap, mNextVisit) = (null, null);
    }

    public Button? GetFirstWorldMap() => mWorlds.ElementAtOrDefault(0)?.EvtExploreMapItem;
    /// <summary>
    /// Null while the list has no large card.
    /// </summary>
    public Button? GetCurMapList() => mCurMap?.EvtGoThere;
}
