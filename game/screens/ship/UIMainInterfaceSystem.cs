/*
 * Keeps the overlay above the home ship in step with the game: name, stores, task sign, builders
 * and the buttons that open other screens. Goods events write a target into mRollTo, and SysUpdate
 * moves mShownRes towards it frame by frame, so a number on the screen can trail the true one for
 * a moment. The slot, an index into cStores, ties both arrays to the icons, labels and click areas
 * of the control. Events can come while the screen is closed, so _OnResDataChanged and
 * _InitTaskData check Shown first, and _OnAllPreloadFinish reads the true stock on opening.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What always lies over the home ship: the captain's name, the stores, the builders, and the flags that open everything else.</summary>
public sealed partial class UIMainInterfaceSystem : UISystemBase<UIMainInterfaceCtrl>
{
    public static UIMainInterfaceSystem Instance => App.Current.Single<UIMainInterfaceSystem>();

    const string cListItem = "MainInterface:UIBuildingListItem", cUpgradeItem = "MainInterface:UIBuildingUpgradeItem", cUpgradeLabel = "MainInterface:UIBuildingUpgradeLabel";

    /// <summary>
    /// The order must match the control's arrays, where slot 0 is Water in EvtRes, LabelResValue
    /// and SpriteResIcon alike. Stores with a slider have to come first, because _ShowResData stops
    /// at SliderResValue.Length.
    /// </summary>
    static readonly Goods[] cStores = [Goods.Water, Goods.Power, Goods.Food, Goods.Metal, Goods.Energy];           // from left to right

    const float cLow = 0.03f;                              // of the store: nothing can be built any more
    const int cLong = 100000;                              // the most that fits in, with so many digits, would touch the number beside it
    static readonly Color cEmpty = new(255, 122, 96);

    /// <summary>
    /// Fractions have to survive from frame to frame: at 30 a second and a step of 0.016 s a number
    /// moves by 0.48, which whole numbers would lose.
    /// </summary>
    readonly double[] mShownRes = new double[cStores.Length];            // on the screen, on the way to
    readonly uint[] mRollTo = new uint[cStores.Length];

    public UIMainInterfaceSystem() : base("MainInterface:UIMainInterface", cListItem, cUpgradeItem, cUpgradeLabel) =>
        mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public override void AddAllEvents()
    {
        for (int i = 0; i < cStores.Length; i++)
        {
            // Each lambda needs its own copy, because i belongs to the whole loop and would be 5
            // by the time an event arrives.
            int slot = i;
            Listen(cStores[i].Changed, evt => _OnResDataChanged(slot, evt));
            if (cStores[i].MostChanged is { } most) Listen(most, evt => _OnResDataChanged(slot, evt));
        }
        Listen(EventEnum.MainUserNameChaged, _ => { if (Shown != null) mUICtrl.LabelPlayerName.Words = MainDataManager.Instance.UserName; });
        Listen(EventEnum.TaskDataChanged, _ => _InitTaskData());
        Listen(EventEnum.OnBeginRoomUpgrade, _ => _InitBuildingList());
        Listen(EventEnum.OnFinishRoomUpgrade, _ => { _InitBuildingList(); _RefreshNewWater(); });
        Listen(EventEnum.OnAllRoleNumChanged, _ => _InitNewRoleInfo());
        Listen(EventEnum.OnDwellerNumChanged, _ => { _InitNewRoleInfo(); _RefreshIdle(); });
        Listen(EventEnum.OnDwellerArriveRoom, _ => _RefreshIdle());
        Listen(EventEnum.OnFinishDwellerUpgrade, _ => _RefreshIdle());
    }

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.LabelPlayerName.Words = MainDataManager.Instance.UserName;
        for (int i = 0; i < cStores.Length; i++) { mShownRes[i] = mRollTo[i] = _ResNum(i); _ShowResData(i); }
        _InitTaskData();
        _InitBuildingList();
        _InitMarks();
        _RegisterClickEvent();
        SetBtnVisible(!UIManagerSystem.Instance.IsBGHidden && MainSceneSystem.Instance.GetCurHomeScene()?.GetCurSelectedRoom() == null);
        UIManagerSystem.Instance._Set2DUIVisibleForBG();
    }

    public override void SysUpdate()
    {
        if (Shown == null) return;
        _RefreshBuildingListUpgradeTime();
        _RefreshVisitors();
        // _InitTaskData stores the new value in mIsGuided, so this runs once for each change into
        // or out of the guide scene and not in every frame.
        if (mIsGuided != NewGuideSystem.Instance.PropIsInGuideScene) { _InitTaskData(); _InitBuildingList(); _RefreshIdle(); }
        _RollResData(App.Current.Clock.RealStep);
    }

    public override void CloseUI()
    {
        base.CloseUI();
        _ClearBuildingList();
    }

    /// <summary>The flags make room for a panel or a full screen; name and stores stay, and rearranging beside a panel.</summary>
    public void SetBtnVisible(bool visible)
    {
        if (Shown == null) return;
        mUICtrl.GridLeftBtn.Node.Active = mUICtrl.EvtExploreMapBtn.Node.Active = visible;
        mUICtrl.WidgetBuildingList.Node.Active = mUICtrl.EvtConstructBtn.Node.Active = visible;
        // This one ignores the argument and reads both conditions at this moment, so SetBtnVisible
        // has to be called again after either changes.
        mUICtrl.EvtReconstructBtn.Node.Active = !UIManagerSystem.Instance.IsBGHidden && !UIRoomStateSystem.Instance.IsRearrangeShown;
        if (visible) _RefreshIdle();                       // a panel or a list has closed: lessons begin there
    }

    public void SetGoodsVisible(bool visible) { if (Shown != null) mUICtrl.EvtPlayer.Node.Active = mUICtrl.GridRes.Active = visible; }

    public Node? GetParent() => Shown?.ContainerObject;
    public Button? GetPlayerBtn() => Shown?.EvtPlayer;
    public Button? GetConstructBtn() => Shown?.EvtConstructBtn;
    public Button? GetTaskBtn() => Shown?.EvtTaskBtn;
    public Button? GetExploreMapBtn() => Shown?.EvtExploreMapBtn;

    /// <summary>Where goods fly to when they are collected.</summary>
    public Node? GetTransResIcon(EItemType type) =>
        Array.FindIndex(cStores, store => store.Item == type) is >= 0 and var slot ? Shown?.SpriteResIcon[slot].Node : null;

    static uint _ResNum(int slot) => MainDataManager.Instance.GetItemNum(cStores[slot]);

    void _ShowResData(int slot)
    {
        uint most = MainDataManager.Instance.GetItemMaxNum(cStores[slot].Item);
        mUICtrl.LabelResValue[slot].Words = LogicTools.GetFormatNum((ulong)mShownRes[slot]);
        // Power alone warns by colour. With room for 2000 the limit is 60, so 59 is drawn in
        // cEmpty and 61 in white. The rolling number is tested, so the colour turns as the digits
        // pass the limit.
        if (cStores[slot] == Goods.Power) mUICtrl.LabelResValue[slot].Color = most > 0 && mShownRes[slot] < most * cLow ? cEmpty : Color.White;
        // Slots past the last slider have only the number; the lines below would index beyond the
        // array for them.
        if (slot >= mUICtrl.SliderResValue.Length) return;
        mUICtrl.SliderResValue[slot].Value = most == 0 ? 0 : Math.Min(1, (float)mShownRes[slot] / most);
        // Whole division drops the rest, so 125900 is written as 125k, while 99999 still goes
        // through GetFormatNum. A capacity of 0 leaves the label blank.
        mUICtrl.LabelResMost[slot].Words = most == 0 ? "" : most >= cLong ? most / 1000 + "k" : LogicTools.GetFormatNum(most);
    }

    /// <summary>Numbers run to what the stores hold: fast at first, then one by one.</summary>
    void _RollResData(float step)
    {
        for (int i = 0; i < cStores.Length; i++)
        {
            // The speed is eight times the distance per second, but at least 30. With 1000 left
            // and a step of 0.02 s the number moves by 160; with 3 left it moves by 0.6, as the
            // lower bound takes over below 3.75.
            double left = mRollTo[i] - mShownRes[i], way = Math.Max(30, Math.Abs(left) * 8) * step;
            if (left == 0) continue;
            // The last step lands exactly on the target, which prevents overshooting and makes
            // left exactly 0 for the check above. CopySign lets a number run down as well as up.
            mShownRes[i] = Math.Abs(left) <= way ? mRollTo[i] : mShownRes[i] + Math.CopySign(way, left);
            _ShowResData(i);
        }
    }

    /// <summary>What the rooms have made arrives with a beat of the icon, and the number follows.</summary>
    void _OnResDataChanged(int slot, IEvent evt)
    {
        if (Shown == null) return;
        // Only a float above 0 together with true starts the beat; anything else sets the target
        // at once.
        if (evt.GetParam1() is > 0f && evt.GetParam2() is true)
        {
            var tween = mUICtrl.TweenResIcon[slot];
            tween.Finished = () =>
            {
                // Read when the beat ends and not when the event came, so whatever was added or
                // spent meanwhile is counted.
                mRollTo[slot] = _ResNum(slot);
                _InitBuildingList();                       // something may have come within reach
            };
            tween.Play();
            return;
        }
        mRollTo[slot] = _ResNum(slot);
        _ShowResData(slot);                                // also when there is only more room
        if (cStores[slot] != Goods.Energy) _InitBuildingList();
    }

    bool mIsGuided;
    void _InitTaskData()
    {
        if (Shown == null) return;
        var tasks = TaskManager.Instance;
        mIsGuided = NewGuideSystem.Instance.PropIsInGuideScene;          // then only the gold frame calls
        bool finished = !mIsGuided && (tasks.IsTaskFinished(tasks.GetChapterInfo()) || tasks.GetCurTaskList().Exists(tasks.IsTaskFinished));
        // a new screen comes with its sign lit: nothing rings on arrival
        if (finished && !mUICtrl.SpriteTaskRedTip.Active) SoundHelper.PlaySound_RoomResReady();
        // Set after the sound check, which compares with the old sign; the other way round it
        // would never ring.
        mUICtrl.SpriteTaskRedTip.Active = finished;
        mUICtrl.TweenerTaskBtn.Switch(finished);
    }

    void _RegisterClickEvent()
    {
        for (int i = 0; i < cStores.Length; i++)
        {
            int slot = i;
            mUICtrl.EvtRes[i].SelfClick = _ => _ShowTipByResType(slot);
        }
        mUICtrl.EvtPlayer.Click = _ => UISettingSystem.Instance.OpenUI();
        mUICtrl.EvtBuildingList.SelfClick = _ => _ShowBuildingListTip();
        mUICtrl.EvtAddBuildingList.SelfClick = _ => _OnAddBuildingListClick();
        mUICtrl.EvtConstructBtn.Click = _ => UIConstrctListSystem.Instance.OpenUI();
        mUICtrl.EvtReconstructBtn.Click = _ => GameViewSystem.Instance.SwitchToReconstrcutView();
        mUICtrl.EvtTaskBtn.Click = _ => UITaskSystem.Instance.OpenUI();
        mUICtrl.EvtDwellerStoreBtn.Click = _ => UIDwellerListSystem.Instance.OpenUI();
        mUICtrl.EvtDwellerSettingBtn.Click = _ => UIDwellerSettingSystem.Instance.OpenUI();
        mUICtrl.EvtWarehouseBtn.Click = _ => UIBagSystem.Instance.OpenUI();
        mUICtrl.EvtNewRoleBtn.Click = _ => MainSceneSystem.Instance.GetCurHomeScene()?.ShowNewcomers();
        mUICtrl.EvtVisitorsBtn.Click = _ => UIExploreAlarmSystem.Instance.OpenUI();
        mUICtrl.EvtExploreMapBtn.Click = _ => UIExploreWorldSystem.Instance.OpenUI();

        mUICtrl.EvtTestBtn.Node.Active = mUICtrl.EvtAddDwellerBtn.Node.Active = App.Current.Host.Dev;
        mUICtrl.EvtTestBtn.Click = _ => _OnTestBtnClick();
        mUICtrl.EvtAddDwellerBtn.Click = _ => MainSceneSystem.Instance.TestGetCanAddDweller();
    }

    static void _OnTestBtnClick()
    {
        foreach (var goods in Goods.Made) MainDataManager.Instance.AddRes(goods, 1000, false);
        // Whatever stands below 1000 gets a whole portion, so 950 of item 1001 becomes 1050 and
        // another click adds no more of it.
        foreach (uint item in (ReadOnlySpan<uint>)[405, 1001, 1002, 1003, 1004, 1005, 1006])
            if (BagSystem.Instance.GetItemCountById(item) < 1000) MainDataManager.Instance.AddItem(item, item == 405 ? 1000u : 100u);
    }
}
