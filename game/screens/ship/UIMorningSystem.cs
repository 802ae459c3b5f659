using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// What happened while nobody played, told when the captain comes back: what pays for the rest stands first. A line leads to the thing itself and goes when all of it
/// has been seen. The list stays, also over a fight, until it is done or closed; the ship beside it stays alive.
/// </summary>
public sealed partial class UIMorningSystem : UISystemBase<UIMorningCtrl>
{
    public static UIMorningSystem Instance => App.Current.Single<UIMorningSystem>();

    const string cItem = "MainInterface:UIMorningItem";
    const int cNight = 600, cMostLines = 4;                // who was away for fewer seconds has missed nothing; more lines than that would hang into the panel of a room
    const float cCatchUp = 2, cPause = 1.5f;               // seconds until the ship has worked out the night, and until a hand rests
    const float cFull = 0.9f;                              // of a store: there is no place for what comes next
    const float cWidth = 520;                              // of the picture, from the right, lies behind the page
    const float cOneLine = 20, cLower = 5;
    const int cFrame = 132;                                // of the page's height is no list
    const uint cRoomLevel = 11112, cGrew = 86011, cToUpgrade = 11412, cOpens = 86033;
    const uint cVisitors = 86531, cNewcomers = 86532, cUpgraded = 86533, cLearned = 86534, cWaiting = 86536, cToLearn = 86538, cReady = 86541, cCouldUse = 86542, cIdle = 86543;

    /// <param name="Room">is chosen, with its panel open</param>
    /// <param name="Follow">what a click does besides</param>
    sealed record News(string Icon, uint Title, string Line, Room? Room = null, Action? Follow = null)
    {
        public ProductionRoom[] Ready { get; init; } = [];
    }

    readonly List<(ERoomType Type, uint Level, Vector3 Place)> mUpgraded = [];         // rooms may grow together afterwards
    readonly List<(uint Role, EUpgradeTarget Lesson)> mLearned = [];
    int mUpgradedSeen, mLearnedSeen;
    readonly HashSet<uint> mSeen = [];                     // titles of lines that one click has done with
    float mCatchUp;                                        // seconds left; nothing is told when it is 0
    bool mIsLeft;                                          // there is something to tell, and nobody has closed it
    bool mIsStale;

    public UIMorningSystem() : base("MainInterface:UIMorning", cItem) => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public override void AddAllEvents()
    {
        Listen(EventEnum.DBInitFinish, _ =>
        {
            long left = DatabaseSystem.Instance.GetCurAccountData()?.SaveTimeTick ?? 0;
            mCatchUp = left > 0 && GameTimeSystem.GetCurTimestamp() - left >= cNight ? cCatchUp : 0;
            mUpgraded.Clear();
            mLearned.Clear();
            mSeen.Clear();
            (mUpgradedSeen, mLearnedSeen, mIsLeft, mVoice) = (0, 0, false, null);
        });
        Listen(EventEnum.OnFinishRoomUpgrade, evt =>
        {
            if (mCatchUp > 0 && MainSceneSystem.Instance.GetRoomByID((uint)evt.GetParam1()!) is { } room) mUpgraded.Add((room.RoomType, room.RoomLevel, room.GetGridElementCenter()));
            mIsStale = true;
        });
        Listen(EventEnum.OnFinishDwellerUpgrade, evt =>
        {
            if (mCatchUp > 0 && evt.GetParam1() is uint role && evt.GetParam2() is EUpgradeTarget lesson && !mLearned.Exists(pupil => pupil.Role == role)) mLearned.Add((role, lesson));
        });
        foreach (var goods in Goods.Made) Listen(goods.Changed, _ => mIsStale = true);
        foreach (var what in (EventEnum[])[EventEnum.OnBeginRoomUpgrade, EventEnum.OnAllRoleNumChanged, EventEnum.OnDwellerNumChanged]) Listen(what, _ => mIsStale = true);
    }

    public override void SysUpdate()
    {
        if (!MainSceneSystem.Instance.IsInHomeScene()) { CloseUI(); return; }
        if (Shown != null) _Refresh();
        if (!MainSceneSystem.Instance.IsInState("Running")) return;
        if (mCatchUp > 0)
        {
            if (App.Current.Input.Down) mCatchUp = Math.Max(mCatchUp, cPause);         // whoever collects already isn't interrupted
            if ((mCatchUp -= App.Current.Clock.RealStep) <= 0) mIsLeft = !NewGuideSystem.Instance.PropIsInGuideScene;
        }
        if (mIsLeft && State == EUIState.Closed && UIMainInterfaceSystem.Instance.IsFlagsShown) OpenUI();
    }

    /// <summary>Hidden behind windows. Where it comes into sight again, also after the language has changed there, it is written anew.</summary>
    void _Refresh()
    {
        bool visible = !UIManagerSystem.Instance.IsBGHidden;
        var page = mUICtrl.WidgetPage.Node;
        mIsStale |= visible != page.Active;
        page.Active = visible;
        CameraSystem.Instance.SetCovered(State == EUIState.Open ? cWidth * App.Current.Input.Unit / App.Current.Input.Width : 0);
        if (!visible || !mIsStale || State != EUIState.Open) return;
        mIsStale = false;
        if (!_ShowLines()) _End();
    }

    // ---- what there is to tell
    IEnumerable<News> _All()
    {
        var scene = MainSceneSystem.Instance;
        var (rooms, people) = (scene.GetAllRoomsList() ?? [], scene.GetAllDwellerActor() ?? []);
        var ready = rooms.OfType<ProductionRoom>().Where(static maker => !maker.IsLittle && maker.IsCanCollect()).OrderByDescending(static maker => maker.ProductValue).ToArray();
        if (ready.Length > 0) yield return new("m_store", cReady, "", ready[0]) { Ready = ready };
        if (_WhatCouldUse(rooms, people) is { } use) yield return use;

        var guests = people.FindAll(static dweller => !dweller.PropIsHas);
        if (guests.Count > 0) yield return new("m_new", cNewcomers, _Names(guests), null, () => scene.GetCurHomeScene()?.ShowNewcomers());
        if (mUpgraded.Count > mUpgradedSeen)
        {
            var left = mUpgraded.Skip(mUpgradedSeen).ToArray();
            string line = TableHelper.Names(left.Select(static room => TableHelper.GetTextByYYBID(cRoomLevel, TableHelper.GetRoomNameByType(room.Type), room.Level)).Distinct());
            var opened = left.SelectMany(static room => RoomUpgrade.Opened(room.Type, room.Level)).ToArray();
            if (opened.Length > 0) line += " · " + TableHelper.GetTextByYYBID(cOpens, TableHelper.Names(opened));
            yield return new("m_up", cUpgraded, line, rooms.Find(room => _IsIn(room, left[0].Place)), () => mUpgradedSeen++);
        }
        if (mLearned.Count > mLearnedSeen)
        {
            var left = mLearned.Skip(mLearnedSeen).ToArray();
            yield return new("m_train", cLearned, TableHelper.Names(left.Select(static pupil => _Learned(pupil.Role, pupil.Lesson))), scene.GetDwellerByRoleID(left[0].Role)?.WorkingRoom, () => mLearnedSeen++);
        }
        int visitors = RoomUpdateSystem.Instance.AlarmCount;
        if (visitors > 0) yield return new("m_alarm", cVisitors, TableHelper.GetTextByYYBID(cWaiting, visitors), null, UIExploreAlarmSystem.Instance.OpenUI);
        var idle = rooms.Exists(static room => room is ProductionRoom && room.CanAddDweller(null)) ? people.FindAll(static dweller => dweller.PropIsHas && !UIDwellerSettingSystem.IsWork(dweller.WorkingRoom)) : [];
        if (idle.Count > 0) yield return new("m_duty", cIdle, _Names(idle), null, UIDwellerSettingSystem.Instance.OpenUI);
    }
    /// <summary>In the language of the moment.</summary>
    static string _Names(List<DwellerActor> people) => TableHelper.Names(people.Select(static one => one.PropRoleInfoRecord.RoleName));
    static bool _IsIn(Room room, Vector3 place) => Vector3.Abs(room.GetGridElementCenter() - place) is var away && room.GetGridElementSize() is var size && away.X < size.X / 2 && away.Y < size.Y / 2;

    static string _Learned(uint role, EUpgradeTarget lesson)
    {
        if (MainSceneSystem.Instance.GetDwellerByRoleID(role) is not { } dweller) return "";
        return lesson == EUpgradeTarget.Role ? TableHelper.GetTextByYYBID(cRoomLevel, dweller.PropRoleInfoRecord.RoleName, dweller.GetCurLevel())
            : TableHelper.GetTextByYYBID(cGrew, dweller.PropRoleInfoRecord.RoleName, new DwellerLesson(dweller, lesson, dweller.GetUpgradeSkillIndex()).Title);
    }

    /// <summary>A full store wastes what comes next: names the dearest thing that takes some of it.</summary>
    static News? _WhatCouldUse(List<Room> rooms, List<DwellerActor> people)
    {
        foreach (var goods in Goods.Made)
        {
            if (MainDataManager.Instance.GetItemNum(goods) < cFull * MainDataManager.Instance.GetItemMaxNum(goods.Item)) continue;
            uint Takes(Room room) => new RoomUpgrade(room).Costs.FirstOrDefault(cost => cost.ItemId == (uint)goods.Item)?.ItemNum ?? 0;
            var upgrade = Builders.Free > 0 ? rooms.Where(room => Takes(room) > 0 && new RoomUpgrade(room) is { IsOpen: true } next && ItemCost.Missing(next.Costs) == null).MaxBy(Takes) : null;
            var school = goods == Goods.Food ? people.Find(DwellerLesson.IsAwaited)?.WorkingRoom : null;
            if ((school ?? upgrade) is { } room)
                return new(school != null ? "m_train" : "m_build", school != null ? cToLearn : cToUpgrade, TableHelper.GetTextByYYBID(cCouldUse, ItemManager.Instance.GetItemById((uint)goods.Item)!.GetName(), room.GetRecordRoom.RoomName), room);
        }
        return null;
    }

    // ---- the page
    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtMorningClose.Click = _ => _End();
        bool isFirst = mVoice == null;
        if (isFirst) _ChooseVoice();
        if (!_ShowLines()) { mIsLeft = false; CloseUI(); return; }       // all of it was seen while the page loaded
        _Refresh();
        if (isFirst && _All().FirstOrDefault(static news => news.Room != null)?.Room is { } first) _LookAt(first);
    }

    /// <returns>whether there are any</returns>
    bool _ShowLines()
    {
        var all = _All().Where(news => !mSeen.Contains(news.Title)).Take(cMostLines).ToArray();
        mUICtrl.GridNews.Node.Clear();
        foreach (var news in all)
        {
            var row = InitUIObj<UIMorningItem>(cItem, mUICtrl.GridNews.Node);
            row.SpriteIcon.Picture = App.Current.Assets.Get<Sprite>(news.Icon);
            (row.LabelTitle.Words, row.LabelNames.Words) = ("@" + news.Title, news.Line);
            if (row.LabelNames.Block.Height < cOneLine) (row.LabelTitle.Y, row.LabelNames.Y) = (row.LabelTitle.Y + cLower, row.LabelNames.Y + cLower);        // alone it stands in the middle
            row.ShowReady(news.Ready);
            row.EvtMorningItem.Click = _ => _Follow(news);
        }
        _ShowVoice();
        mUICtrl.WidgetPage.Height = cFrame + all.Length * (int)mUICtrl.GridNews.Cell.Y;
        return all.Length > 0;
    }

    void _Follow(News news)
    {
        mIsStale = true;
        if (news.Ready.Length == 0 && news.Title is not (cUpgraded or cLearned)) mSeen.Add(news.Title);
        news.Follow?.Invoke();
        if (news.Room is { PropIsNeedDelete: false } room) MainSceneSystem.Instance.GetCurHomeScene()?.SetCurSelectedRoom(room, clicked: news.Ready.Length > 0);
    }

    /// <summary>With as much of the ship as there is.</summary>
    static void _LookAt(Room room) => CameraSystem.Instance.BringIntoViewFromFar(room.GetGridElementCenter(), new(room.GetGridElementSize().X, room.GetGridElementSize().Y), 0.05f, 0.1f);

    void _End()
    {
        mIsLeft = false;
        AnimCloseUI();
    }

    public override void CloseUI()
    {
        if (State == EUIState.Closed) return;
        base.CloseUI();
        CameraSystem.Instance.SetCovered(0);
    }

    public override bool GoBack()
    {
        if (Shown is not { WidgetPage.Node.Active: true }) return false;
        _End();
        return true;
    }
}

public sealed class UIMorningCtrl : CBaseDlgCtrl
{
    public Box WidgetPage = null!, TexVoice = null!;
    public Button EvtMorningClose = null!;
    public Grid GridNews = null!;
    public Text LabelVoice = null!;
}

public sealed class UIMorningItem : CBaseUICtrl
{
    public Button EvtMorningItem = null!;
    public Box SpriteIcon = null!;
    public Text LabelTitle = null!, LabelNames = null!;
    public Node[] WidgetGoods = [];                        // in place of the names
    public Box[] SpriteGoods = [];
    public Text[] LabelGoods = [];

    /// <summary>How much of each of the goods waits in these rooms, and would find a place.</summary>
    public void ShowReady(ProductionRoom[] rooms)
    {
        int shown = 0;
        foreach (var made in rooms.GroupBy(static room => room.Goods))
        {
            uint place = MainDataManager.Instance.GetItemMaxNum(made.Key.Item) - MainDataManager.Instance.GetItemNum(made.Key);
            WidgetGoods[shown].Active = true;
            SpriteGoods[shown].Picture = App.Assets.Get<Sprite>(made.Key.Icon);
            LabelGoods[shown++].Words = "+" + LogicTools.GetFormatNum(Math.Min(place, (uint)made.Sum(static room => room.ProductValue)));
        }
    }
}
