using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// What happened while nobody played, told when the captain comes back. A line leads to the thing itself and goes when all of it has been seen.
/// The list stays, also over a fight, until it is done or closed; the ship beside it stays alive.
/// </summary>
public sealed partial class UIMorningSystem : UISystemBase<UIMorningCtrl>
{
    public static UIMorningSystem Instance => App.Current.Single<UIMorningSystem>();

    const string cItem = "MainInterface:UIMorningItem";
    const int cNight = 600;                                // who was away for fewer seconds has missed nothing
    const int cMostLines = 4;                              // more would hang into the panel of a room
    const float cCatchUp = 2, cPause = 1.5f;               // seconds until the ship has worked out the night, and until a hand rests
    const float cWidth = 520;                              // of the picture, from the right, lies behind the page
    const float cOneLine = 20, cLower = 5;
    const int cFrame = 132;                                // of the page's height is no list

    readonly List<(ERoomType Type, uint Level, Vector3 Place)> mUpgraded = [];         // rooms may grow together afterwards
    readonly List<(uint Role, EUpgradeTarget Lesson)> mLearned = [];
    int mUpgradedSeen, mLearnedSeen;
    readonly HashSet<uint> mSeen = [];                     // titles of lines that one click has done with
    readonly HashSet<Goods> mAdvised = [];                 // full stores whose advice has been followed
    float mCatchUp;                                        // seconds left; nothing is told when it is 0
    bool mIsLeft;                                          // there is something to tell, and nobody has closed it
    bool mIsStale;

    /// <summary>What is finished meanwhile comes into the list; nobody else has to tell it.</summary>
    public bool IsGathering => mCatchUp > 0;
    /// <summary>The lessons of a new room wait meanwhile: what pays for them still has to be collected. They wait no longer than until the next journey.</summary>
    public bool IsTelling => IsGathering || State is EUIState.Loading or EUIState.Open;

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
            mAdvised.Clear();
            (mUpgradedSeen, mLearnedSeen, mIsLeft, mVoice) = (0, 0, false, null);
        });
        Listen(EventEnum.OnFinishRoomUpgrade, evt =>
        {
            if (IsGathering && MainSceneSystem.Instance.GetRoomByID((uint)evt.GetParam1()!) is { } room)
                mUpgraded.Add((room.RoomType, room.RoomLevel, room.GetGridElementCenter()));
            mIsStale = true;
        });
        Listen(EventEnum.OnFinishDwellerUpgrade, evt =>
        {
            if (IsGathering && evt.GetParam1() is uint role && evt.GetParam2() is EUpgradeTarget lesson && !mLearned.Exists(pupil => pupil.Role == role))
                mLearned.Add((role, lesson));
        });
        foreach (var goods in Goods.Made) Listen(goods.Changed, _ => mIsStale = true);
        foreach (var what in (EventEnum[])[EventEnum.OnBeginRoomUpgrade, EventEnum.OnAllRoleNumChanged, EventEnum.OnDwellerNumChanged])
            Listen(what, _ => mIsStale = true);
        GameViewSystem.Instance.OnChangeViewEvent += (_, _) => { if (Shown != null) _Refresh(); };       // a new room is brought into view beside the list
    }

    public override void SysUpdate()
    {
        if (!MainSceneSystem.Instance.IsInHomeScene()) { CloseUI(); return; }
        if (Shown != null) _Refresh();
        if (!MainSceneSystem.Instance.IsInState("Running")) return;
        if (IsGathering)
        {
            if (App.Current.Input.Down) mCatchUp = Math.Max(mCatchUp, cPause);         // whoever collects already isn't interrupted
            mIsLeft = (mCatchUp -= App.Current.Clock.RealStep) <= 0;
        }
        if (mIsLeft && State == EUIState.Closed && !NewGuideSystem.Instance.PropIsInGuideScene && UIMainInterfaceSystem.Instance.IsFlagsShown) OpenUI();
    }

    /// <summary>
    /// Hidden behind windows and from whoever is carried, and away while the whole picture is needed to move a room or to place one.
    /// Where it comes into sight again, also after the language has changed there, it is written anew.
    /// </summary>
    void _Refresh()
    {
        bool isAway = !UIMainInterfaceSystem.Instance.IsUIOpend(), visible = !isAway && !UIManagerSystem.Instance.IsBGHidden && !GameViewSystem.Instance.IsCarrying;
        var page = mUICtrl.WidgetPage.Node;
        mIsStale |= visible != page.Active;
        page.Active = visible;
        CameraSystem.Instance.SetCovered(State == EUIState.Open && !isAway ? cWidth * App.Current.Input.Unit / App.Current.Input.Width : 0);
        if (!visible || !mIsStale || State != EUIState.Open) return;
        mIsStale = false;
        if (!_ShowLines()) _End();
    }

    // ---- the page
    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtMorningClose.Click = _ => _End();
        bool isFirst = mVoice == null;
        if (isFirst) _ChooseVoice();
        if (!_ShowLines()) { CloseUI(); _End(); return; }                // all of it was seen while the page loaded
        _Refresh();
        if (!isFirst || _All().FirstOrDefault(static news => news.Room != null)?.Room is not { } first) return;
        var size = first.GetGridElementSize();
        CameraSystem.Instance.BringIntoViewFromFar(first.GetGridElementCenter(), new(size.X, size.Y), 0.05f, 0.1f);      // with as much of the ship as there is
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
            // a longer list goes on where the line leads
            for (string line = news.Line; row.LabelNames.Block.Height > 2 * cOneLine && line.LastIndexOfAny([',', '、']) is > 0 and var end;)
                row.LabelNames.Words = (line = line[..end]) + " …";
            if (row.LabelNames.Block.Height < cOneLine)    // alone it stands in the middle
                (row.LabelTitle.Y, row.LabelNames.Y) = (row.LabelTitle.Y + cLower, row.LabelNames.Y + cLower);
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
        if (news.Ready.Length == 0 && news.Title is not (cUpgraded or cLearned or cToLearn or cToUpgrade)) mSeen.Add(news.Title);
        news.Follow?.Invoke();
        if (news.Room is { PropIsNeedDelete: false } room)
            MainSceneSystem.Instance.GetCurHomeScene()?.SetCurSelectedRoom(room, clicked: news.Ready.Length > 0);
    }

    void _End()
    {
        Forget();
        AnimCloseUI();
        NewGuideSystem.Instance.OnEnterHome();
    }
    /// <summary>Nothing is told any more before the next night.</summary>
    public void Forget() => mIsLeft = false;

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
