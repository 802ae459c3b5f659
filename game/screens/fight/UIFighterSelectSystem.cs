/*
 * Runs the screen on which the player picks a team for a map and sets out. OpenUIByMap stores the
 * map, and _OnAllPreloadFinish fills the widgets from it. The team itself lives in each dweller's
 * PropFighterIdx, with 0 for the crew and places from 1: taps and drops change that number and
 * then call _RefreshTeam, which builds both lists anew. _OnFightClick checks the team, asks if
 * somebody is tired, and ends in _StartFight. CloseUI drops the map and the lists.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Before a fight: who goes, who waits there, and what there is to gain. A tap on the team brings the rest of the crew.</summary>
public sealed class UIFighterSelectSystem : UISystemBase<UIFighterSelectCtrl>
{
    public static UIFighterSelectSystem Instance => App.Current.Single<UIFighterSelectSystem>();

    const string cHeroItem = "BattleArray:UIBattleArrayHeroItem";
    const uint cNoFighter = 10108, cNoMetal = 10109, cTired = 10110, cGo = 10111, cVisitors = 10101, cFull = 83521, cOnDeck = 83540, cRoomFirst = 10607, cFormation = 88266, cCost = 12100, cWhenPaid = 88269;

    readonly List<UIFighterHeroHeadItem> mTeam = [], mCrew = [];
    RecordMapData? mMapData;
    uint mOpenFighterNum;
    bool mIsShowEditMode, mIsToChange;
    uint mPlace;                                           // for whom is clicked next; 0: the first free one

    public UIFighterSelectSystem() : base("BattleArray:UIBattleArray", cHeroItem, UICommonItemCtrl.cTemplate) => mIsNeedHideBG = true;

    public override void AddAllEvents()
    {
        Listen(EventEnum.OnFinishRoomUpgrade, evt =>
        {
            // Only the room that sets the number of places matters here, and only while the screen
            // is shown.
            if (Shown != null && evt.GetParam1() is uint id && MainSceneSystem.Instance.GetRoomByID(id) is FightReadyRoom) _RefreshTeam();
        });
        Listen(EventEnum.OnFinishDwellerUpgrade, _ => { if (Shown != null) _RefreshTeam(); });
    }

    /// <param name="change">with the rest of the crew at once</param>
    public void OpenUIByMap(RecordMapData? map, bool change = false)
    {
        // Without a map nothing opens, because the screen reads mMapData throughout.
        if (map != null) OpenUIFor(() => (mMapData, mIsToChange) = (map, change));
    }
    /// <summary>Only for a map.</summary>
    public override void OpenUI() { if (mMapData != null) base.OpenUI(); }

    protected override void _OnAllPreloadFinish()
    {
        var map = mMapData!;
        mUICtrl.EvtCommonClose.Click = _ => { if (NewGuideSystem.Instance.IsCanClickBtn()) AnimCloseUI(); };
        mUICtrl.EvtSelectClose.Click = _ => { if (NewGuideSystem.Instance.IsCanClickBtn()) _ShowEditMode(false); };
        mUICtrl.EvtFightBtn.Click = _ => { if (NewGuideSystem.Instance.IsCanClickBtn()) _OnFightClick(); };
        mUICtrl.LabelTitle.Words = map.IsVisit ? "@" + cVisitors : map.MapName;
        if (map.IsVisit) mUICtrl.LabelEnemyTitle.Words = "@" + cOnDeck;
        SetUITexBySys(mUICtrl.TexPlace, EUITexType.FightSceneIcon, map.Picture);
        mUICtrl.LabelDanger.Words = map.Danger;
        mUICtrl.WidgetCost.Node.Active = map.MapCost > 0;
        UITipSystem.Instance.ExplainBy(mUICtrl.WidgetCost, cWhenPaid, "@" + cCost);
        mUICtrl.LabelCostValue.Words = new ItemCost((uint)EItemType.Metal, map.MapCost).Words;
        mUICtrl.EnemyShow.Init(map);
        AddRewards(mUICtrl.GridAwardList, ItemReward.Read(map.Award));
        _RefreshTeam();
        // For false this does nothing on a fresh screen, as mIsShowEditMode is already false; the
        // template's own state then stands.
        _ShowEditMode(mIsToChange);
    }

    // ---- who goes
    void _RefreshTeam()
    {
        // Lists and grids are emptied together, so that no head in a list belongs to a removed
        // node.
        mTeam.Clear();
        mCrew.Clear();
        mUICtrl.GridTeamHero.Node.Clear();
        mUICtrl.GridHeroList.Node.Clear();
        // Takes the first such room; with none there are no places to show, so the screen closes.
        if (MainSceneSystem.Instance.GetRoomsListByType(ERoomType.FightReady) is not [FightReadyRoom room, ..])
        {
            LoggerHelper.Error("尚未建造作战准备室，无法进行战斗！");
            AnimCloseUI();
            return;
        }
        mOpenFighterNum = room.GetFighterNum();
        var crew = MainSceneSystem.Instance.GetCrew().OrderByDescending(dweller => dweller.GetCurLevel()).ToList();
        // Frees whoever stands on a place that isn't open, before the lists are built, so that he
        // appears in the crew. With 3 open places, an index of 4 becomes 0.
        foreach (var dweller in crew) if (dweller.PropFighterIdx > mOpenFighterNum) dweller.PropFighterIdx = 0;

        // The level only climbs while the places are counted up. If level 1 gives 2 places and
        // level 3 the third, place 3 moves it from 1 to 3, and a locked place shows that 3. It
        // can't pass the highest level, since that one gives all the places counted here.
        uint level = 1, highest = TableHelper.GetRoomMaxLevel(ERoomType.FightReady), most = room.GetFighterNumByRoomLevel(highest);
        for (uint place = 1; place <= most; place++)
        {
            while (room.GetFighterNumByRoomLevel(level) < place) level++;
            mTeam.Add(_AddHead(mUICtrl.GridTeamHero, crew.Find(dweller => dweller.PropFighterIdx == place), (int)place, place > mOpenFighterNum ? level : 0));
        }
        FightLevel.Show(mUICtrl.LabelNeedLevel, mMapData!, isTeamChosen: true);
        mUICtrl.LabelDoubt.Words = FightLevel.Doubt(mMapData!);
        foreach (var dweller in crew)
        {
            if (dweller.PropFighterIdx != 0) continue;
            mCrew.Add(_AddHead(mUICtrl.GridHeroList, dweller, 0, 0));
        }
        // The heads are new, so the mark is set afresh; a picked place therefore lasts for one
        // change only.
        _PickPlace(0);
        mUICtrl.LabelNobodyLeft.Node.Active = mCrew.Count == 0;
    }

    /// <summary>
    /// The click handler keeps the dweller, index and lock level given here. A change to the team
    /// needs new heads, or a tap would act on the old ones.
    /// </summary>
    UIFighterHeroHeadItem _AddHead(Grid grid, DwellerActor? dweller, int index, uint lockLevel)
    {
        var head = InitUIObj<UIFighterHeroHeadItem>(cHeroItem, grid.Node);
        head.Init(dweller, index, lockLevel);
        if (dweller != null) head.Node.Add<UIFighterHeroDragDropItem>(drag => drag.RoleID = dweller.RoleID);
        head.EvtHeroItem.Click = _ =>
        {
            if (NewGuideSystem.Instance.IsCanClickBtn())
            {
                // The order matters: _ShowEditMode clears the picked place when it opens the list,
                // so the place is picked afterwards.
                if (head.WidgetNull.Active) { _ShowEditMode(true); _PickPlace((uint)index); }
                else if (!head.IsLocked)
                {
                    // Opens the list first, so that the tap below acts on the dweller at once.
                    // Under the guide it stays shut, and the first tap only opens it.
                    if (!NewGuideSystem.Instance.PropIsInGuideScene) _ShowEditMode(true);       // whoever is clicked on the team is on the list at once
                    OnTapRoomHeroItem(dweller);
                }
                else UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(cRoomFirst, TableHelper.GetRoomNameByType(ERoomType.FightReady), lockLevel));
            }
            else if (dweller != null && NewGuideSystem.Instance.IsCanDragDweller(dweller.RoleID)
                && mTeam.Find(static place => NewGuideSystem.Instance.IsCanReleaseDweller((uint)place.ItemIndex)) is { } place)
                OnDragRoomHeroItem(dweller.RoleID, place.Dweller, (uint)place.ItemIndex);                 // a click does the same as carrying
            else UIFloatTextSystem.AddPopupTextYYBID(UINewUserGuideSystem.cHoldText);
        };
        return head;
    }

    /// <summary>
    /// With 1 it tells whether anybody is in the team at all.
    /// </summary>
    static bool _IsFull(uint places) => MainDataManager.Instance.GetFightRoleData().Count >= places;

    void _PickPlace(uint place)
    {
        // Place 0 removes the mark from all heads.
        mPlace = place;
        foreach (var head in mTeam) head.SpritePicked.Active = place > 0 && head.ItemIndex == place;
    }

    /// <summary>The first tap shows the crew; then a tap changes between crew and team. A free place that was tapped is for the next one.</summary>
    public void OnTapRoomHeroItem(DwellerActor? dweller)
    {
        if (!mIsShowEditMode) { _ShowEditMode(true); return; }
        if (dweller == null) return;
        // Whoever is in the team leaves it; others take the picked place, or else the first free
        // one. Places count from 1 and the list from 0: place 2 is mTeam[1], and a free head at
        // position 2 gives place 3. The check for a full team comes before the search, because
        // locked places also have no dweller.
        if (dweller.PropFighterIdx != 0) dweller.PropFighterIdx = 0;
        else if (mPlace > 0) { OnDragRoomHeroItem(dweller.RoleID, mTeam[(int)mPlace - 1].Dweller, mPlace); return; }
        else if (_IsFull(mOpenFighterNum)) { UIFloatTextSystem.AddPopupTextYYBID(cFull); return; }
        else dweller.PropFighterIdx = (uint)mTeam.FindIndex(place => place.Dweller == null) + 1;
        _RefreshTeam();
    }

    /// <summary>Takes a place in the team, or with 0 leaves it; who stood there goes where the other one came from.</summary>
    public void OnDragRoomHeroItem(uint roleId, DwellerActor? target, uint index)
    {
        // An unknown dweller, or one already on that place, changes nothing and doesn't count for
        // the guide.
        if (MainSceneSystem.Instance.GetDwellerByRoleID(roleId) is not { } dweller || dweller.PropFighterIdx == index) return;
        NewGuideSystem.Instance.DragDwellerFinish();
        if (target != null && dweller.PropFighterIdx != 0 && index != 0) UIFloatTextSystem.AddPopupTextYYBID(cFormation); // the order here decides nothing
        // Must come before the next line overwrites the old place. From place 1 onto somebody at
        // 3, they swap to 3 and 1; from the crew, the other gets 0 and leaves the team.
        if (target != null) target.PropFighterIdx = dweller.PropFighterIdx;
        dweller.PropFighterIdx = index;
        _RefreshTeam();
        if (index == 0) _ShowEditMode(true);               // there they are
    }
    /// <summary>
    /// False while the screen isn't shown; the pointer is converted to units before it is compared
    /// with the area.
    /// </summary>
    public bool IsPointedBelowTeam => Shown?.EvtHeroList.Area.Holds(App.Current.Input.InUnits(App.Current.Input.Pointer)) == true;

    /// <summary>Closes the list that lies over the screen first.</summary>
    public override bool GoBack()
    {
        if (!mIsShowEditMode) return base.GoBack();
        _ShowEditMode(false);
        return true;
    }

    void _ShowEditMode(bool edit)
    {
        // Without a change the picked place survives, so further taps with the list open don't
        // lose it.
        if (edit == mIsShowEditMode) return;
        mIsShowEditMode = edit;
        _PickPlace(0);
        (mUICtrl.TweenHeroList.Node.Active, mUICtrl.TweenBattle.Node.Active) = (edit, !edit);
    }

    // ---- the way there
    void _OnFightClick()
    {
        if (!_CheckTeam()) return;
        // A role with no dweller doesn't match the pattern and so isn't counted as tired.
        bool tired = MainDataManager.Instance.GetFightRoleData().Exists(role => MainSceneSystem.Instance.GetDwellerByRoleID(role) is { IsTired: true });
        if (tired)
            UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(TableHelper.GetTextByYYBID(cTired),
                TableHelper.GetTextByYYBID(cGo), _ => _StartFight());
        else _StartFight();
    }

    /// <summary>Says what is missing, if anything is: somebody to go, or metal.</summary>
    /// <returns>whether the team can set out</returns>
    bool _CheckTeam()
    {
        // An empty team is reported before a lack of metal, one message at a time. With a cost of
        // 50, 49 metal is too little and 50 is enough.
        uint missing = _IsFull(1) ? MainDataManager.Instance.MetalNum < mMapData!.MapCost ? cNoMetal : 0 : cNoFighter;
        if (missing != 0) UIFloatTextSystem.AddPopupTextYYBID(missing);
        return missing == 0;
    }

    void _StartFight()
    {
        // Checked once more, since the answer to the question about tired members comes later,
        // when screen, team or metal may have changed.
        if (State != EUIState.Open || !_CheckTeam()) return;
        // Copied now because CloseUI sets mMapData to null, and the number is still needed at the
        // end.
        uint map = mMapData!.MapID;
        MainSceneSystem.Instance.GotoScene(map);
        AnimCloseUI();
        UIExploreMapSystem.Instance.CloseUI();
        UIExploreWorldSystem.Instance.CloseUI();
        UIExploreAlarmSystem.Instance.CloseUI();
        // The "and" binds before the "or": each map below 400 is tracked, but from 400 to 699 only
        // those ending in 01, 05, 10 or 15. So 320 and 405 count, 407 and 701 don't.
        if (map < 400 || map / 100 is 4 or 5 or 6 && map % 100 is 1 or 5 or 10 or 15) TrackEventManager.Instance.TrackMap(map);
    }

    public override void CloseUI()
    {
        // Resetting the edit mode matters for the next opening: were it still true,
        // _ShowEditMode(true) would return without showing the list.
        base.CloseUI();
        mTeam.Clear();
        mCrew.Clear();
        (mMapData, mOpenFighterNum, mIsShowEditMode) = (null, 0, false);
    }

    /// <summary>
    /// These getters give null when the list is too short or the screen isn't shown, so callers
    /// must expect that.
    /// </summary>
    public Button? GetFirstFighter() => mTeam.ElementAtOrDefault(0)?.EvtHeroItem;
    public Button? GetSecondFighter() => mTeam.ElementAtOrDefault(1)?.EvtHeroItem;
    /// <summary>
    /// Searches the crew list only; somebody already in the team gives null.
    /// </summary>
    public Button? GetDwellerById(uint roleId) => mCrew.Find(head => head.Dweller?.RoleID == roleId)?.EvtHeroItem;
    public Button? GetFirstDweller() => mCrew.ElementAtOrDefault(0)?.EvtHeroItem;
    public Button? GetFightBtn() => Shown?.EvtFightBtn;
    /// <summary>Beside the list of the crew it is the same one.</summary>
    public Button? GetFight2Btn() => GetFightBtn();
    public Button? GetSelectCloseBtn() => Shown?.EvtSelectClose;
}

/// <summary>
/// Holds the widgets that UIFighterSelectSystem fills and listens to. TweenBattle and TweenHeroList
/// are shown in turn, never both by _ShowEditMode.
/// </summary>
public sealed class UIFighterSelectCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtSelectClose = null!, EvtFightBtn = null!;
    public Button EvtHeroList = null!;                                   // below the team; whoever is dropped on it leaves
    public Text LabelTitle = null!, LabelCostValue = null!, LabelNeedLevel = null!, LabelEnemyTitle = null!, LabelNobodyLeft = null!, LabelDanger = null!;
    public Text LabelDoubt = null!;                                      // why the level is not green
    public Box TexPlace = null!;
    public Grid GridTeamHero = null!, GridAwardList = null!, GridHeroList = null!;
    public Tween TweenBattle = null!, TweenHeroList = null!;             // what there is to gain; who could come along
    public UIFightEnemyShow EnemyShow = null!;
    public Button WidgetCost = null!;                                    // says when it is paid
}
