using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// What happened while nobody played, told when the captain comes back. Every line leads to where it happened, and goes when all of it has been seen;
/// the first picture shows the first of them.
/// </summary>
public sealed class UIMorningSystem : UISystemBase<UIMorningCtrl>
{
    public static UIMorningSystem Instance => App.Current.Single<UIMorningSystem>();

    const string cItem = "MainInterface:UIMorningItem";
    const int cNight = 600;                                // who was away for fewer seconds has missed nothing
    const float cCatchUp = 2, cPause = 1.5f, cAside = 4;  // seconds until the ship has worked out the night, and until a hand rests; the page covers the right of the picture
    static readonly Vector2 cAround = new(18, 5);          // a room and what the page covers beside it
    const uint cVisitors = 86531, cNewcomers = 86532, cUpgraded = 86533, cLearned = 86534, cFull = 86535, cWaiting = 86536, cRoomLevel = 11112;

    /// <param name="Open">in place of a look at the ship</param>
    sealed record News(string Icon, uint Title, string Names, IReadOnlyList<Vector3> Places, Action? Open = null);

    readonly List<(string Name, Vector3 Place)> mUpgraded = [];          // of rooms that may have grown together since
    readonly List<DwellerActor> mLearned = [];
    float mCatchUp;                                        // seconds left; nothing is told when it is 0

    public UIMorningSystem() : base("MainInterface:UIMorning", cItem) => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public override void AddAllEvents()
    {
        Listen(EventEnum.DBInitFinish, _ =>
        {
            long left = DatabaseSystem.Instance.GetCurAccountData()?.SaveTimeTick ?? 0;
            mCatchUp = left > 0 && GameTimeSystem.GetCurTimestamp() - left >= cNight ? cCatchUp : 0;
            mUpgraded.Clear();
            mLearned.Clear();
        });
        Listen(EventEnum.OnFinishRoomUpgrade, evt =>
        {
            if (mCatchUp > 0 && MainSceneSystem.Instance.GetRoomByID((uint)evt.GetParam1()!) is { } room)
                mUpgraded.Add((TableHelper.GetTextByYYBID(cRoomLevel, room.GetRecordRoom.RoomName, room.RoomLevel), room.GetGridElementCenter()));
        });
        Listen(EventEnum.OnFinishDwellerUpgrade, evt =>
        {
            if (mCatchUp > 0 && MainSceneSystem.Instance.GetDwellerByRoleID((uint)evt.GetParam1()!) is { } dweller && !mLearned.Contains(dweller)) mLearned.Add(dweller);
        });
    }

    public override void SysUpdate()
    {
        if (State != EUIState.Closed && !MainSceneSystem.Instance.IsInHomeScene()) CloseUI();
        if (Shown != null) mUICtrl.WidgetPage.Node.Active = UIMainInterfaceSystem.Instance.IsFlagsShown;
        if (mCatchUp <= 0 || !MainSceneSystem.Instance.IsInHomeScene() || !MainSceneSystem.Instance.IsInState("Running")) return;
        if (App.Current.Input.Down) mCatchUp = Math.Max(mCatchUp, cPause);      // whoever collects already isn't interrupted
        if ((mCatchUp -= App.Current.Clock.RealStep) <= 0 && !NewGuideSystem.Instance.PropIsInGuideScene && _All().Any()) OpenUI();
    }

    IEnumerable<News> _All()
    {
        var scene = MainSceneSystem.Instance;
        int visitors = RoomUpdateSystem.Instance.AlarmCount;
        if (visitors > 0) yield return new("m_alarm", cVisitors, TableHelper.GetTextByYYBID(cWaiting, visitors), _Places(scene.GetRoomsListByType(ERoomType.ShipEngineRoom) ?? []), UIExploreAlarmSystem.Instance.OpenUI);
        var guests = scene.GetAllDwellerActor()?.FindAll(static dweller => !dweller.PropIsHas) ?? [];
        if (guests.Count > 0) yield return new("m_new", cNewcomers, TableHelper.Names(guests.Select(static guest => guest.PropName)), [.. guests.Select(static guest => guest.PropPosition)]);
        if (mUpgraded.Count > 0) yield return new("m_up", cUpgraded, TableHelper.Names(mUpgraded.Select(static room => room.Name).Distinct()), mUpgraded.ConvertAll(static room => room.Place));
        if (mLearned.Count > 0) yield return new("m_train", cLearned, TableHelper.Names(mLearned.Select(static pupil => pupil.PropName)), [.. mLearned.Select(static pupil => pupil.WorkingRoom?.GetGridElementCenter() ?? pupil.PropPosition).Distinct()]);
        var full = scene.GetAllRoomsList()?.FindAll(static room => room is ProductionRoom maker && maker.ProductValue >= maker.GetProductLimit()) ?? [];
        if (full.Count > 0) yield return new("m_store", cFull, TableHelper.Names(full.Select(static room => room.GetRecordRoom.RoomName).Distinct()), _Places(full));
    }
    static List<Vector3> _Places(List<Room> rooms) => rooms.ConvertAll(static room => room.GetGridElementCenter());

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtMorningClose.Click = _ => AnimCloseUI();
        var all = _All().ToList();
        if (all.Count == 0) { CloseUI(); return; }         // all of it was seen while the page loaded
        int left = all.Count;
        var first = all.Find(static news => news.Open == null && news.Places.Count > 0) ?? all[0];       // the bell rings every morning, the rest is new
        foreach (var news in all)
        {
            var row = InitUIObj<UIMorningItem>(cItem, mUICtrl.GridNews.Node);
            row.SpriteIcon.Picture = App.Current.Assets.Get<Sprite>(news.Icon);
            (row.LabelTitle.Words, row.LabelNames.Words) = ("@" + news.Title, news.Names);
            int next = news == first && news.Places.Count > 1 ? 1 : 0;           // the first place is in the picture already
            row.EvtMorningItem.Click = _ =>
            {
                if (news.Open != null) news.Open(); else if (next < news.Places.Count) _LookAt(news.Places[next]);
                if (news.Open == null && ++next < news.Places.Count) return;
                row.Node.Destroy();
                mUICtrl.WidgetPage.Height -= (int)mUICtrl.GridNews.Cell.Y;
                if (--left == 0) AnimCloseUI();
            };
        }
        mUICtrl.WidgetPage.Height += all.Count * (int)mUICtrl.GridNews.Cell.Y;
        if (first.Places.Count > 0) CameraSystem.Instance.BringIntoViewFromFar(first.Places[0] + new Vector3(cAside, 0, 0), cAround, 0.05f, 0.1f);          // with as much of the ship as there is
    }
    static void _LookAt(Vector3 place) => CameraSystem.Instance.ZoomToPositionFar(place + new Vector3(cAside, 0, 0));

    public override bool GoBack()
    {
        if (Shown is not { WidgetPage.Node.Active: true }) return false;
        AnimCloseUI();
        return true;
    }
}

public sealed class UIMorningCtrl : CBaseDlgCtrl
{
    public Box WidgetPage = null!;
    public Button EvtMorningClose = null!;
    public Grid GridNews = null!;
}

public sealed class UIMorningItem : CBaseUICtrl
{
    public Button EvtMorningItem = null!;
    public Box SpriteIcon = null!;
    public Text LabelTitle = null!, LabelNames = null!;
}
