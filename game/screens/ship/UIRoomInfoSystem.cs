/*
 * Runs the page that tells what a room makes, holds or allows and lets the player change who works
 * there. OpenUIbyRoom notes the room and whether the crew was asked for; after the preload,
 * _OnAllPreloadFinish wires the buttons, fills the page and sets the mode. The heads of the
 * workers and of the other people live in two lists that _LoadDwellerActor rebuilds together,
 * while mPlace keeps the place that the next pick changes. Upgrade events lead back into the same
 * loading methods, and CloseUI drops the room and both lists.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What a room does and who works in it. A tap on a head brings the rest of the crew, to be carried to its places.</summary>
public sealed class UIRoomInfoSystem : UISystemBase<UIRoomInfoCtrl>
{
    public static UIRoomInfoSystem Instance => App.Current.Single<UIRoomInfoSystem>();

    const string cPropertyItem = "HouseInfo:UIHouseInfoPropertyItem";
    const uint cRoomLevel = 11000;
    internal const uint cOnDuty = 80064, cHere = 88225, cChange = 80063, cOnlyRest = 88279, cBring = 86037, cWhoInstead = 88272;
    readonly List<UIDwellerHeadItem> mWorkers = [], mOthers = [];
    /// <summary>The room whose page is open.</summary>
    public Room? Room { get; private set; }
    /// <summary>
    /// mIsShowEditMode is what the page shows now; mIsCrewAsked is how it was opened, and decides
    /// whether going back leaves the page or only the list.
    /// </summary>
    bool mIsShowEditMode, mIsCrewAsked;
    int mPlace;                                            // whom the next click changes; 0: the first free place

    public UIRoomInfoSystem() : base("HouseInfo:UIHouseInfo", UIDwellerHeadItem.cTemplate, cPropertyItem) => mIsNeedHideBG = true;

    public override void AddAllEvents()
    {
        // Only the room on the page counts: without a shown page, or with another room's id, the
        // event is dropped. Filling the page anew also hides the crew list, since _InitAllCtrlData
        // ends with the edit mode off.
        Listen(EventEnum.OnFinishRoomUpgrade, evt => { if (Shown != null && evt.GetParam1() is uint id && id == Room?.PropTempID) _InitAllCtrlData(Room); });
        Listen(EventEnum.OnFinishDwellerUpgrade, _ => RefreshDwellers());
    }

    /// <param name="crew">shows at once who could work there</param>
    public void OpenUIbyRoom(Room? room, bool crew = false)
    {
        if (room != null) OpenUIFor(() => (Room, mIsCrewAsked) = (room, crew));
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => { if (NewGuideSystem.Instance.IsCanClickBtn()) AnimCloseUI(); };
        mUICtrl.EvtTurnBtn.Click = _ => { if (NewGuideSystem.Instance.IsCanClickBtn()) _ShowEditMode(false); };
        _InitAllCtrlData(Room!);
        // _InitAllCtrlData has just switched the crew list off, so the mode that was asked for
        // must be set after it.
        _ShowEditMode(mIsCrewAsked);
    }

    void _InitAllCtrlData(Room room)
    {
        var record = room.GetRecordRoom;
        mUICtrl.LabelBoardTitle.Words = room.IsLevelShown ? TableHelper.GetTextByYYBID(cRoomLevel, record.RoomName, room.RoomLevel) : record.RoomName;
        mUICtrl.LabelBoardDescription.Words = record.RoomDesc;
        (mUICtrl.LabelDuty.Words, mUICtrl.LabelDutyTip.Words) = room.IsWork ? ("@" + cOnDuty, "@" + cChange) : ("@" + cHere, "@" + cOnlyRest);
        SetUITexBySys(mUICtrl.TexBoardIcon, EUITexType.HouseIcon, record.RoomImg);
        _LoadRoomProperties(room);
        _LoadDwellerActor(room);
        // Comes last because _FitWindow, called in there, measures the window by the rows loaded
        // above.
        _ShowEditMode(false);
    }

    void _LoadRoomProperties(Room room)
    {
        mUICtrl.GridBoardProperty.Node.Clear();
        foreach (var (title, value) in _Properties(room))
        {
            var row = InitUIObj<UIRoomInfoPropertyItem>(cPropertyItem, mUICtrl.GridBoardProperty.Node);
            (row.LabelResName.Words, row.LabelResValue.Words) = ("@" + title, value);
            // Three titles have texts of their own; the others follow one another by number, so
            // 11005 is explained by 88254 + 11005 - 11003 = 88256.
            UITipSystem.Instance.ExplainBy(row.EvtPro, _Told(title), "@" + title);
            if (room is ProductionRoom production) row.SpriteResIcon.Picture = App.Current.Assets.Get<Sprite>(production.Goods.Icon);
            else row.LabelResName.X = row.SpriteResIcon.X;               // nothing stands before it
        }
    }

    /// <summary>The text that tells what a row means.</summary>
    static uint _Told(uint title) => title switch { 11001 => 88268, 11002 => 88261, 11009 => 88263, _ => 88254 + title - 11003 };

    /// <summary>
    /// Yields the rows in the order in which they appear. A room that matches no case, or a
    /// production room at level 0, yields none, and _FitWindow then hides the panel of facts.
    /// </summary>
    static IEnumerable<(uint Title, string Value)> _Properties(Room room)
    {
        switch (room)
        {
            case FightReadyRoom ready: yield return (11003, ready.GetFighterNum().ToString()); break;
            case TrainingRoom training: yield return (11004, training.GetLimitRoleLevel().ToString()); break;
            case LibraryRoom library: yield return (11005, library.GetLimitAbilityLevel().ToString()); break;
            case LivingRoom: yield return (11009, $"{MainDataManager.Instance.GetHasRoleNum()}/{MainDataManager.Instance.GetMaxHasRoleNum()}"); break;
            case ResearchRoom research:
                // A limit of 0 gets no row: limits of 3, 0 and 2 give only the titles 11006 and
                // 11008.
                foreach (var (title, limit) in new[] { (11006u, research.GetLimitSkillStrengthenLevel()), (11007u, research.GetLimitFightStrengthenLevel()),
                    (11008u, research.GetLimitToolStrengthenLevel()) })
                    if (limit > 0) yield return (title, limit.ToString());
                break;
            case ProductionRoom { RoomLevel: > 0 } production:
                yield return (11001, UITools.HourWords(production.GetProduceRate()));
                yield return (11002,
                    $"{LogicTools.GetFormatNum((ulong)production.ProductValue)}/{LogicTools.GetFormatNum((ulong)production.GetProductLimit())}");
                break;
        }
    }

    /// <summary>
    /// Rebuilds both halves from nothing. The lists are emptied together with the grids, because
    /// they point to the heads that stood there.
    /// </summary>
    void _LoadDwellerActor(Room room)
    {
        mWorkers.Clear();
        mOthers.Clear();
        mUICtrl.GridRoomHero.Node.Clear();
        mUICtrl.GridHeroList.Node.Clear();
        // A plain room gets no heads at all, so the getters for workers and dwellers return null
        // for it.
        if (room.Kind is { IsPlain: true }) return;
        var scene = MainSceneSystem.Instance;
        int index = 0;
        foreach (uint role in room.GetHasInDwellers() ?? [])
        {
            var dweller = scene.GetDwellerByRoleID(role);
            var head = InitUIObj<UIDwellerHeadItem>(UIDwellerHeadItem.cTemplate, mUICtrl.GridRoomHero.Node);
            // Places count from 1, which leaves 0 free to mean that no place is chosen.
            head.Init(dweller, room, ++index, room);
            // A second tap on the same head takes the choice back: with place 2 picked, tapping
            // head 2 sets mPlace to 0. The crew list appears either way.
            head.EvtDwellerHeadItem.Click = _ => { _PickPlace(mPlace == head.ItemIndex ? 0 : head.ItemIndex); OnTapRoomHeroItem(role); };
            mWorkers.Add(head);
        }
        foreach (var dweller in scene.GetCrewAndNewcomers())
        {
            // Whoever works in this room has a head among the workers already; people from other
            // rooms stay in the list.
            if (dweller.WorkingRoom == room) continue;
            var head = InitUIObj<UIDwellerHeadItem>(UIDwellerHeadItem.cTemplate, mUICtrl.GridHeroList.Node);
            head.Init(dweller, null, 0, room);
            // mPlace is read at the click and not when the head is made, so the place picked last
            // is the one that changes.
            head.EvtDwellerHeadItem.Click = _ => DwellerDragItem.Bring(dweller, room, mPlace);
            mOthers.Add(head);
        }
        mUICtrl.LabelAllHere.Active = mOthers.Count == 0;
        // The heads are new, so no earlier choice may remain. It has to follow the filling of
        // mWorkers, where _PickPlace looks for the marks and the name.
        _PickPlace(0);
    }

    public bool IsCrewShown => Shown != null && mIsShowEditMode;

    /// <summary>Whoever works here, or a free place (0): the rest of the crew appears, to be carried there.</summary>
    public void OnTapRoomHeroItem(uint roleId) => _ShowEditMode(true);
    /// <summary>
    /// Marks the head of the place and names whoever would be replaced. Place 2 looks at
    /// mWorkers[1]; place 0 gives index -1, for which ElementAtOrDefault returns null, and a free
    /// place has a head without a dweller, so both get the general tip.
    /// </summary>
    void _PickPlace(int place)
    {
        mPlace = place;
        foreach (var head in mWorkers) head.SpritePicked.Active = head.ItemIndex == place;
        mUICtrl.LabelCrewTip.Words = mWorkers.ElementAtOrDefault(place - 1)?.Dweller is { } one
            ? TableHelper.GetTextByYYBID(cWhoInstead, one.PropRoleInfoRecord.RoleName) : "@" + cBring;
    }

    /// <summary>Closes the list that lies over the screen first, unless that is what the player came for.</summary>
    public override bool GoBack()
    {
        if (!mIsShowEditMode || mIsCrewAsked) return base.GoBack();
        _ShowEditMode(false);
        return true;
    }

    /// <summary>Makes the window no larger than what the room has to tell, or than the list of those who could come.</summary>
    void _FitWindow()
    {
        const float aboveFacts = 246, aboveCrew = 282, below = 22, highest = 556;
        int rows = mUICtrl.GridBoardProperty.Node.Children.Length;
        mUICtrl.WidgetProperties.Node.Active = rows > 0;
        // Counts at least one row, so a room without facts still gets the height of one.
        float facts = mUICtrl.WidgetProperties.Height = 24 + mUICtrl.GridBoardProperty.Cell.Y * Math.Max(1, rows);
        float height = aboveFacts + facts + below;
        var crew = mUICtrl.GridHeroList;
        // Rounds up to whole lines of heads: 7 heads in 3 columns make (7 + 2) / 3 = 3 lines. The
        // list never makes the window lower than the facts need. Those must themselves stay within
        // highest, as Math.Clamp throws when its minimum exceeds its maximum.
        if (mIsShowEditMode) height = Math.Clamp(aboveCrew + crew.Cell.Y * ((mOthers.Count + crew.Columns - 1) / crew.Columns) + below, height, highest);
        mUICtrl.WidgetWindow.Height = height;
    }

    /// <summary>
    /// The flag is set before the window is fitted, because _FitWindow reads it. The crew list and
    /// the description take turns, so exactly one of them is active.
    /// </summary>
    void _ShowEditMode(bool edit)
    {
        mIsShowEditMode = edit;
        _FitWindow();
        mUICtrl.EvtTurnBtn.Node.Active = mUICtrl.TweenHeroList.Node.Active = edit;
        mUICtrl.TweenBoardDescription.Node.Active = !edit;
    }

    /// <summary>Shows the people anew, after somebody has moved or learned something.</summary>
    public void RefreshDwellers()
    {
        if (Shown == null || Room == null) return;
        _LoadRoomProperties(Room);
        _LoadDwellerActor(Room);
        // The mode is left alone here, so an open crew list stays open after a move and only the
        // size follows the new number of heads.
        _FitWindow();
    }

    public override void CloseUI()
    {
        base.CloseUI();
        // Without this the getters below would go on handing out buttons of a closed page.
        mWorkers.Clear();
        mOthers.Clear();
        (Room, mIsShowEditMode) = (null, false);
    }

    /// <summary>
    /// Goes by place and not by person, so the button may belong to a free place.
    /// </summary>
    public Button? GetFirstWorker() => mWorkers.ElementAtOrDefault(0)?.EvtDwellerHeadItem;
    public Button? GetSecondWorker() => mWorkers.ElementAtOrDefault(1)?.EvtDwellerHeadItem;
    public Button? GetFirstDweller() => mOthers.ElementAtOrDefault(0)?.EvtDwellerHeadItem;
    /// <summary>
    /// Searches the workers before the others. A free place never matches, not even for id 0,
    /// because a missing RoleID compared with a number is false.
    /// </summary>
    public Button? GetDwellerById(uint roleId) => mWorkers.Concat(mOthers).FirstOrDefault(head => head.Dweller?.RoleID == roleId)?.EvtDwellerHeadItem;
    public Button? GetCloseBtn() => Shown?.EvtCommonClose;
}

public sealed class UIRoomInfoCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtTurnBtn = null!;
    public Text LabelBoardTitle = null!, LabelBoardDescription = null!, LabelDuty = null!, LabelDutyTip = null!, LabelCrewTip = null!;
    public Box TexBoardIcon = null!, WidgetWindow = null!, WidgetProperties = null!;
    public Grid GridRoomHero = null!, GridBoardProperty = null!, GridHeroList = null!;
    public Tween TweenBoardDescription = null!, TweenHeroList = null!;
    public Node LabelAllHere = null!;
    public Scroll ScrollViewHeroList = null!;
}

/// <summary>What the room makes, holds or allows.</summary>
public sealed class UIRoomInfoPropertyItem : CBaseUICtrl
{
    public Button EvtPro = null!;
    public Text LabelResName = null!, LabelResValue = null!;
    public Box SpriteResIcon = null!;
}
