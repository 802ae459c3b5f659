/*
 * Runs the panel of a chosen room: its buttons, the upgrade and its costs, the learners, the
 * workers and the store. OpenUIbyRoom notes the room and then refreshes the open panel or opens
 * it, after which _OnAllPreloadFinish wires the buttons and calls RefreshUI. Room events redraw
 * everything, dweller events the people and changed goods the costs, while SysUpdate keeps times
 * and store up to date. They all depend on mRoom, which CloseUI sets to null; what the events call
 * leaves at once without a shown panel and a room.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The panel of the chosen room: what can be done with it, and who learns there. The ship above it stays alive to touches.</summary>
public sealed class UIRoomStateSystem : UISystemBase<UIRoomStateCtrl>
{
    public static UIRoomStateSystem Instance => App.Current.Single<UIRoomStateSystem>();

    const int cInFront = 120;
    const uint cRoomLevel = 11112, cUpgrade = 11101, cHurry = 80018, cWhatHurries = 86032, cWaste = 11133, cBringSomebody = 80068, cStore = 11002, cWhatWaits = 88261;
    Room? mRoom;
    bool mIsShowMask;
    /// <summary>
    /// The upgrade time as last drawn, which SysUpdate compares with the current one; opening the
    /// panel sets it to -1.
    /// </summary>
    int mRecRoomUpgradeTime;

    public UIRoomStateSystem() : base("HouseStates:UIHouseStates", UIDwellerHeadItem.cTemplate) => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public override void AddAllEvents()
    {
        // All six events carry the id of their room, and those of other rooms are dropped.
        foreach (var what in (EventEnum[])[EventEnum.OnBeginRoomBuilding, EventEnum.OnFinishRoomBuilding, EventEnum.OnBeginRoomUpgrade,
            EventEnum.OnFinishRoomUpgrade, EventEnum.OnBeginRoomFastForward, EventEnum.OnFinishRoomFastForward])
            Listen(what, evt => { if (mRoom != null && evt.GetParam1() is uint id && id == mRoom.PropTempID) RefreshUI(); });
        // The dweller is not compared, so a lesson that begins or ends anywhere redraws the people
        // of the chosen room.
        Listen(EventEnum.OnBeginDwellerUpgrade, _ => _ShowPeople());
        Listen(EventEnum.OnFinishDwellerUpgrade, _ => _ShowPeople());
        foreach (var goods in Goods.Made) Listen(goods.Changed, _ => _ShowCosts());
    }

    /// <param name="showMask">opened from another screen: has a close button of its own</param>
    public void OpenUIbyRoom(Room? room, bool showMask)
    {
        // Leaves for a null room, and also when the shown panel already has this room in this
        // mode.
        if (room == null || Shown != null && mRoom == room && mIsShowMask == showMask) return;
        // A change of mode needs a new opening, since the depth and the background are set only on
        // that way. CloseUI also sets mRoom to null, so the new room must be assigned after it.
        if (mIsShowMask != showMask) CloseUI();
        (mRoom, mIsShowMask, mRecRoomUpgradeTime) = (room, showMask, -1);
        // Another room in the same mode: the panel stays open and only its content changes.
        if (Shown != null) { RefreshUI(); return; }
        OpenUI();
        UIManagerSystem.Instance.HideBG(this, showMask);
    }

    public override void AnimCloseUI() => CloseUI();
    public override bool GoBack()
    {
        // Without the mask the home view is still at this room and has to leave it too; with the
        // mask only the panel goes.
        if (!mIsShowMask) GameViewSystem.Instance.StateHomeView.LeaveRoom();
        CloseUI();
        return true;
    }
    public override void CloseUI()
    {
        base.CloseUI();
        mRoom = null;
        UIManagerSystem.Instance.HideBG(this, false);
    }

    /// <summary>In front of the screen that asked for it.</summary>
    protected override void _OnLoadUIFinish(Node? tarObj)
    {
        // Finds the panel even while it is inactive, and sets the depth before the base method
        // goes on with it.
        if (mIsShowMask && tarObj?.Find<UIRoomStateCtrl>(inactive: true) is { } panel) panel.Depth = cInFront;
        base._OnLoadUIFinish(tarObj);
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = mUICtrl.EvtMask.Click = _ => CloseUI();
        mUICtrl.EvtAwayBtn.Click = _ => GoBack();
        // The handlers read mRoom at the click and not now, so wiring them once is enough for all
        // rooms that the open panel changes to.
        foreach (var free in mUICtrl.EvtFreePlace) free.Click = _ => UIRoomInfoSystem.Instance.OpenUIbyRoom(mRoom!, crew: true);
        mUICtrl.EvtInfoBtn.Click = _ => UIRoomInfoSystem.Instance.OpenUIbyRoom(mRoom!);
        mUICtrl.EvtUpgradeBtn.Click = _ => AskForUpgrade(mRoom!);
        // The cast holds because _ShowButtons shows this button only for a production room above
        // level 0.
        mUICtrl.EvtSpeedupBtn.Click = _ => _OnRoomSpeedupClick((ProductionRoom)mRoom!);
        mUICtrl.EvtAlarmBtn.Click = _ => UIExploreAlarmSystem.Instance.OpenUI();
        mUICtrl.EvtReconsitutionBtn.Click = _ => GameViewSystem.Instance.SwitchToReconstrcutView();
        UITipSystem.Instance.ExplainBy(mUICtrl.EvtStore, cWhatWaits, "@" + cStore);
        RefreshUI();
    }

    /// <summary>Hidden behind a full screen, but not closed; one that stands in front of it stays.</summary>
    public void SetUIVisible(bool visible) { if (Shown != null) mUICtrl.ContainerObject.Active = visible || mIsShowMask; }

    public void RefreshUI()
    {
        if (Shown == null || mRoom is not { } room) return;
        _ShowButtons(room);
        _ShowUpgrade(room);
        _ShowPeople();
    }

    /// <summary>What the room is called, and what can be done with it.</summary>
    void _ShowButtons(Room room)
    {
        mUICtrl.EvtCommonClose.Node.Active = mUICtrl.EvtMask.Node.Active = mIsShowMask;
        mUICtrl.LabelRoomName.Words = room.IsLevelShown ? TableHelper.GetTextByYYBID(cRoomLevel, room.GetRecordRoom.RoomName, room.RoomLevel)
            : room.GetRecordRoom.RoomName;
        // rooms may fill the whole picture, and a click on them chooses another
        mUICtrl.EvtAwayBtn.Node.Active = !mIsShowMask && !NewGuideSystem.Instance.PropIsInGuideScene;
        // A room whose Kind is null doesn't match the pattern either, so it gets no info button.
        mUICtrl.EvtInfoBtn.Node.Active = room.Kind is { IsPlain: false };
        mUICtrl.EvtReconsitutionBtn.Node.Active = room is OverseerRoom;
        UIManagerSystem.Instance._Set2DUIVisibleForBG();                 // its flag would say the same beside it
        mUICtrl.EvtSpeedupBtn.Node.Active = room is ProductionRoom { RoomLevel: > 0 };
        if (room is ProductionRoom maker) mUICtrl.LabelSpeedupBtn.Words = TableHelper.GetTextByYYBID(cHurry) + " " + maker.ProductSpeedupTimes;
        // The first case that fits wins: what hurrying brings, then the notice for a room where
        // IsWork is false, and otherwise an empty text that wipes out the one of the room before.
        mUICtrl.LabelHurryTip.Words =
            mUICtrl.EvtSpeedupBtn.Node.Active ? TableHelper.GetTextByYYBID(cWhatHurries, TableHelper.GetParam(EParam.FastForwardHours))
            : room is { Kind.IsPlain: false, IsWork: false } ? "@" + UIRoomInfoSystem.cOnlyRest
            : "";
        mUICtrl.EvtAlarmBtn.Node.Active = room is ShipEngineRoom && room.RoomLevel >= TableHelper.GetParam(EParam.AlarmLevel);
        mUICtrl.TweenerAlarmBtn.Switch(RoomUpdateSystem.Instance.IsHasAlarm());
    }

    /// <summary>The way to the next level, or to the end of the work that goes on.</summary>
    void _ShowUpgrade(Room room)
    {
        var upgrade = new RoomUpgrade(room);
        bool upgrading = upgrade.IsRunning;
        mUICtrl.EvtUpgradeBtn.Node.Active = !room.IsMaxLevel();
        mUICtrl.SpriteUpgradeBtnIcon.Picture = App.Current.Assets.Get<Sprite>(upgrading ? "m_speed" : upgrade.IsOpen ? "m_up" : "m_lock");
        // One button serves both states. When no upgrade runs, the word, the tween and the price
        // are all set back, or they would remain from a room that was being upgraded.
        if (upgrading) _RefreshRoomUpgradeEnergyInfo();
        else { mUICtrl.LabelUpgradeBtn.Words = "@" + cUpgrade; mUICtrl.TweenerUpgradeBtn.Switch(false); _ShowUpgradePrice(0); }
        _ShowCosts();
    }

    /// <summary>What the next level takes.</summary>
    void _ShowCosts()
    {
        // Checked here as well, because the events of the goods call this directly, whether or not
        // a panel is shown.
        if (Shown == null || mRoom is not { } room) return;
        // At the highest level and during an upgrade there is nothing to pay for a next level; the
        // count below is then 0.
        var costs = room.IsMaxLevel() || new RoomUpgrade(room).IsRunning ? null : room.GetUpgradeCost();
        mUICtrl.GridPrices.Show(costs);
        var row = mUICtrl.GridPrices.Node.Get<Grid>()!;
        // Puts the middle of the row over the middle of the button: three prices in cells 60 wide
        // begin 90 to the left of it.
        row.X = mUICtrl.EvtUpgradeBtn.Area.At(new(0.5f)).X - row.Cell.X * (costs?.Count ?? 0) / 2;
    }

    /// <summary>Who learns or works here: all that a lesson changes.</summary>
    void _ShowPeople()
    {
        if (Shown == null || mRoom is not { } room) return;
        // A plain room and a room that returns null both end up with an empty array, so the two
        // methods below can loop without checks.
        var places = room.Kind is { IsPlain: true } ? [] : room.GetHasInDwellers() ?? [];
        _ShowLearners(room, places);
        _ShowFacts(room, places);
    }

    /// <summary>Everybody has a fixed place, so that whoever stays doesn't move under the pointer when the other one goes.</summary>
    void _ShowLearners(Room room, uint[] places)
    {
        bool teaches = room.Kind is { Teaches.Length: > 0 };
        var learners = teaches ? places.Select(MainSceneSystem.Instance.GetDwellerByRoleID).ToArray() : [];
        // TrueForAll is true for an empty array, so the facts appear for a room that doesn't teach
        // as well as for one whose places are all free. With one learner in two places the facts
        // go, one slot is filled and the other place shows its plus.
        bool isEmpty = Array.TrueForAll(learners, static learner => learner == null);
        mUICtrl.WidgetRoomFacts.Node.Active = isEmpty;
        mUICtrl.LabelRoomTip.Words = teaches && room.RoomLevel > 0 ? "@" + cBringSomebody : room.GetRecordRoom.RoomDesc;
        // Goes through all slots and not only the learners: past the end ElementAtOrDefault gives
        // null, and Init hides that slot. This clears what a room with more places has left
        // behind.
        for (int i = 0; i < mUICtrl.WidgetHeroUpgradeItem.Length; i++)
        {
            mUICtrl.WidgetHeroUpgradeItem[i].Init(room, learners.ElementAtOrDefault(i));
            mUICtrl.EvtFreePlace[i].Node.Active = !isEmpty && i < learners.Length && learners[i] == null;
        }
    }

    /// <summary>Who works here, what comes out and what waits to be fetched.</summary>
    void _ShowFacts(Room room, uint[] places)
    {
        mUICtrl.GridRoomHero.Node.Clear();
        // Two places make 390 + 180 = 570.
        mUICtrl.WidgetRoomFacts.Width = 390 + 90 * places.Length;        // no larger than what it has to say
        foreach (uint role in places)
        {
            var dweller = MainSceneSystem.Instance.GetDwellerByRoleID(role);
            var head = InitUIObj<UIDwellerHeadItem>(UIDwellerHeadItem.cTemplate, mUICtrl.GridRoomHero.Node);
            head.Init(dweller, null, 0, room);
            // A free place has a head too, though no dweller, and its click leads to the people
            // who could come.
            head.EvtDwellerHeadItem.Click = _ =>
            {
                if (dweller != null) UIDwellerInfoSystem.Instance.OpenUIbyDweller(dweller);
                else UIRoomInfoSystem.Instance.OpenUIbyRoom(room, crew: true);
            };
        }
        mUICtrl.WidgetStore.Node.Active = room is ProductionRoom { RoomLevel: > 0 };
        // alone it stands in the middle
        (mUICtrl.WidgetRoomTip.Height, mUICtrl.LabelRoomTip.Size) = mUICtrl.WidgetStore.Node.Active ? (40, 15) : (118, 17);
        mUICtrl.LabelHurryTip.Y = mUICtrl.WidgetStore.Node.Active ? 53 : 104;
        // From here on it is about goods, which other rooms don't have. A production room at level
        // 0 goes on, although its store was hidden above.
        if (room is not ProductionRoom maker) return;
        (mUICtrl.SpriteGoods.Picture, mUICtrl.SliderStore.Color) = (App.Current.Assets.Get<Sprite>(maker.Goods.Icon), maker.Goods.Color);
        _ShowStore(maker);
    }
    void _ShowStore(ProductionRoom maker)
    {
        float limit = maker.GetProductLimit();
        mUICtrl.LabelOutput.Words = UITools.HourWords(maker.GetProduceRate());
        mUICtrl.LabelStore.Words = $"{LogicTools.GetFormatNum((ulong)maker.ProductValue)}/{LogicTools.GetFormatNum((ulong)limit)}";
        // 150 of 600 fills the bar to 0.25; a limit of 0 leaves it empty instead of dividing by
        // zero.
        mUICtrl.SliderStore.Value = limit > 0 ? maker.ProductValue / limit : 0;
    }

    /// <summary>
    /// Keeps up what changes without an event. The store is redrawn on every 30th frame and the
    /// upgrade only when its time has changed; the slots are asked on each call, since they notice
    /// arrivals and skip unchanged times themselves.
    /// </summary>
    public override void SysUpdate()
    {
        if (Shown == null || mRoom == null) return;
        if (mRoom is ProductionRoom { RoomLevel: > 0 } working && App.Current.Clock.Frame % 30 == 0) _ShowStore(working);
        if (mRoom.IsRoomInState(ERoomState.Upgrading) && mRoom.GetUpgradeLastTime() != mRecRoomUpgradeTime) _RefreshRoomUpgradeEnergyInfo();
        foreach (var slot in mUICtrl.WidgetHeroUpgradeItem) slot.Refresh();
    }

    void _RefreshRoomUpgradeEnergyInfo()
    {
        // Noted on every way into this method, also from _ShowUpgrade, so that SysUpdate doesn't
        // draw the same time again.
        mRecRoomUpgradeTime = mRoom!.GetUpgradeLastTime();
        uint cost = SpeedUp.CalculateRoomSpeedUpCost(mRecRoomUpgradeTime);
        _ShowUpgradePrice(cost);
        SpeedUpButton.Show(mRoom.PropTempID, cost, mRoom.SetUpgradeFinish, mUICtrl.LabelUpgradeBtn, mUICtrl.LabelUpgradeSpeedUpCost, mUICtrl.TweenerUpgradeBtn);
    }

    void _ShowUpgradePrice(uint cost)
    {
        // The price and the icon take turns: a cost of 0, whether nothing runs or finishing is
        // free, shows the icon.
        mUICtrl.WidgetUpgradeSpeedUp.Node.Active = cost > 0;
        mUICtrl.SpriteUpgradeBtnIcon.Node.Active = cost == 0;
    }

    /// <summary>Where the upgrade of a room begins, or ends for a price.</summary>
    public static void AskForUpgrade(Room room)
    {
        var upgrade = new RoomUpgrade(room);
        // The order matters: an upgrade that runs is offered for finishing before any refusal is
        // looked at. A refusal above 0 is the id of the text to show, and only without one does
        // the upgrade page open. The price is passed as a function, so it is worked out when Ask
        // calls for it.
        if (upgrade.IsRunning) SpeedUpButton.Ask(room.PropTempID, () => upgrade.FinishPrice, room.SetUpgradeFinish);
        else if (upgrade.Refusal() is > 0 and var busy) UIFloatTextSystem.AddPopupTextYYBID(busy);
        else UIRoomUpgradeSystem.Instance.OpenUIbyRoom(room);
    }

    /// <summary>Hours of work in two seconds, a few times a day.</summary>
    static void _OnRoomSpeedupClick(ProductionRoom room)
    {
        uint made = (uint)room.GetHurriedWork(), fits = (uint)room.GetStoreSpace();
        // A refusal comes first. Then the work is hurried without a question if at least half of
        // the goods fit: of 100 made, 50 must fit, and of 101 also 50, since the division drops
        // the rest. With less space the player is told both numbers and has to confirm.
        if (room.GetSpeedupRefusal() is > 0 and var why) UIFloatTextSystem.AddPopupTextYYBID(why);
        else if (fits >= made / 2) room.Speedup();
        else UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(
            TableHelper.GetTextByYYBID(cWaste, LogicTools.GetFormatNum(fits), LogicTools.GetFormatNum(made)),
            TableHelper.GetTextByYYBID(UIMessageBoxSystem.cConfirmText), _ => room.Speedup());
    }

    /// <summary>Where it shows who is in the room, and the free places.</summary>
    public Area[] GetPlaces() => Shown is not { } panel || mRoom is not { Kind.IsPlain: false } room || !room.IsCanAssignDwellerByRoomType() ? []
        : [.. panel.EvtFreePlace.Select(static free => free.Node).Concat(panel.WidgetHeroUpgradeItem.Select(static slot => slot.Node))
            .Prepend(panel.WidgetRoomFacts.Node).Where(static shown => shown.ActiveInTree).Select(static shown => shown.Get<Box>()!.Area)];
    public Button? GetRoomInfoBtn() => Shown?.EvtInfoBtn;
    /// <summary>Its plus leads to the people of the room too.</summary>
    public bool IsFreePlace(Button button) => Shown is { } panel && (panel.EvtFreePlace.Contains(button)
        || Array.Exists(panel.GridRoomHero.Node.Children, place => place.Get<UIDwellerHeadItem>() is { Dweller: null } free && free.EvtDwellerHeadItem == button));
    public Button? GetRoomUpgradeCostBtn() => Shown?.EvtUpgradeBtn;
    /// <summary>
    /// A closed panel gives null, which is not equal to true, so the answer is then false.
    /// </summary>
    public bool IsRearrangeShown => Shown?.EvtReconsitutionBtn.Node.Active == true;
    public Button? GetReconsitutionBtn() => Shown?.EvtReconsitutionBtn;
    /// <summary>
    /// The first slot in use, which is the second one when only the second place is taken; null
    /// without a panel or a learner.
    /// </summary>
    UIRoomStateSlot? _FirstLearner => Array.Find(Shown?.WidgetHeroUpgradeItem ?? [], static slot => slot.Node.Active);
    /// <summary>
    /// Hands out the first lesson button whatever it teaches, and the next two getters return the
    /// same one. Each slot therefore needs at least one lesson button.
    /// </summary>
    public Button? GetDwellerRoleUpgradeBtn() => _FirstLearner?.EvtLessonBtn[0];
    public Button? GetDwellerActiveSkillUpgradeBtn() => GetDwellerRoleUpgradeBtn();
    public Button? GetDwellerPassiveSkillUpgradeBtn() => GetDwellerRoleUpgradeBtn();
    public Button? GetDwellerRoleUpgradeSpeedUpBtn() => _FirstLearner?.EvtUpgradeSpeedup;
}

public sealed class UIRoomStateCtrl : CBaseDlgCtrl
{
    public Text LabelRoomName = null!, LabelUpgradeBtn = null!, LabelUpgradeSpeedUpCost = null!, LabelSpeedupBtn = null!, LabelRoomTip = null!, LabelHurryTip = null!, LabelOutput = null!, LabelStore = null!;
    public Bar SliderStore = null!;
    public Grid GridRoomHero = null!;
    public UIPrices GridPrices = null!;
    public Button EvtCommonClose = null!, EvtInfoBtn = null!, EvtUpgradeBtn = null!, EvtAlarmBtn = null!, EvtReconsitutionBtn = null!, EvtSpeedupBtn = null!, EvtMask = null!, EvtStore = null!;
    public Box SpriteUpgradeBtnIcon = null!, WidgetUpgradeSpeedUp = null!, WidgetRoomFacts = null!, WidgetRoomTip = null!, WidgetStore = null!, SpriteGoods = null!;
    public Button EvtAwayBtn = null!;
    public Button[] EvtFreePlace = [];                     // beside somebody who learns alone
    public Tween TweenerUpgradeBtn = null!, TweenerAlarmBtn = null!;
    /// <summary>
    /// Shares its index with EvtFreePlace in _ShowLearners, so that array must be at least as long
    /// as this one.
    /// </summary>
    public UIRoomStateSlot[] WidgetHeroUpgradeItem = [];
}
