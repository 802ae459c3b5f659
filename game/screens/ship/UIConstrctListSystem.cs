using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The rooms that can be built. Choosing one hides the list and leaves a button to call it off, while the player taps a place on the ship;
/// the price is paid there.
/// </summary>
public sealed class UIConstrctListSystem : UISystemBase<UIConstructListCtrl>
{
    public static UIConstrctListSystem Instance => App.Current.Single<UIConstrctListSystem>();

    const string cListItem = "ConstructList:UIConstructListItem";
    const uint cBuildersBusy = 10504, cWhereForLift = 88282;
    readonly List<UIConstructItemCtrl> mAllConstructList = [];
    ConstructData? mBuild;                                 // chosen
    ERoomType mWanted;                                     // what the player came for
    Vector3 mCamBefore;                                    // where he looked when he chose
    bool mIsListState;                                     // the list is up and keeps touches from the ship

    public UIConstrctListSystem() : base("ConstructList:UIConstructList", cListItem) => mIsNeedRecordOpenState = false;

    public override void AddAllEvents() => Listen(EventEnum.OnFinishRoomUpgrade, evt =>
    {
        if (Shown != null && evt.GetParam1() is uint id && MainSceneSystem.Instance.GetRoomByID(id)?.RoomType == ERoomType.Overseer) _InitAllConstrctItem();
    });

    /// <summary>Opens at one kind of room and marks it.</summary>
    public void OpenUI(ERoomType wanted) => OpenUIFor(() => mWanted = wanted);

    protected override void _OnAllPreloadFinish()
    {
        if (MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer) is not [_, ..])
        {
            LoggerHelper.Error("尚无主控室，无法建造房间！");
            CloseUI();
            return;
        }
        _InitAllConstrctItem();
        mUICtrl.EvtCloseBtn.Click = _ => AnimCloseUI();
        mUICtrl.EvtCancelBtn.Click = _ => _CallOff();
        _SetListState(true);
    }

    void _SetListState(bool list)
    {
        if (list == mIsListState) return;
        mIsListState = list;
        Record(list);
        UIManagerSystem.Instance.HideBG(this, list);
        if (Shown == null) return;
        mUICtrl.ObjList.Node.Active = list;
        mUICtrl.WidgetPlace.Active = !list && !NewGuideSystem.Instance.PropIsInGuideScene;
    }

    /// <summary>What can be built first, then what a better bridge will allow, then what is complete.</summary>
    void _InitAllConstrctItem()
    {
        mUICtrl.GridConstruct.Node.Clear();
        mUICtrl.WidgetBusy.Active = Builders.Free <= 0;
        mUICtrl.ScrollViewConstruct.At = 0;
        mAllConstructList.Clear();
        Node? wanted = null;
        foreach (var data in ConstructData.All().OrderBy(data => data.isMaxBuildNum ? uint.MaxValue : data.unlockLevel))
        {
            var item = InitUIObj<UIConstructItemCtrl>(cListItem, mUICtrl.GridConstruct.Node);
            item.InitConstructData(data);
            if (data.IsOpen)
                item.EvtConstructBtn.SelfClick = _ => _OnClickRoom(data);
            else item.EvtConstructBtn.Click = _ => UIFloatTextSystem.AddPopupText(data.Lock);
            mAllConstructList.Add(item);
            if (item.WidgetConstructWanted.Active = data.record.GetRoomType() == mWanted) wanted = item.Node;
        }
        if (wanted != null) mUICtrl.ScrollViewConstruct.Show(wanted);
    }

    void _OnClickRoom(ConstructData data)
    {
        if (Builders.Free <= 0) { UIFloatTextSystem.AddPopupText(Builders.Busy(cBuildersBusy)); return; }
        if (!ConstructionSystem.Instance.IsHasPlaceFor(data.record)) { UIFloatTextSystem.AddPopupTextYYBID(ConstructionSystem.cNoPlaceText); return; }
        mBuild = data;
        if (!IsCanBuild()) return;
        mUICtrl.LabelBuilding.Words = data.record.RoomName;
        mUICtrl.LabelWhere.Words = "@" + (data.record.GetRoomType() == ERoomType.Elevator ? cWhereForLift : BuildViewState.cWhere);
        mCamBefore = CameraSystem.Instance.CamPosition;
        GameViewSystem.Instance.SwitchToBuildRoomView(data.record.RoomID);
        _SetListState(false);
    }

    /// <summary>Can the chosen room be paid now?</summary>
    public bool IsCanBuild()
    {
        if (mBuild == null) return false;
        if (ItemCost.Refusal([mBuild.Cost]) is not { } why) return true;
        UIFloatTextSystem.AddPopupText(why);
        return false;
    }

    /// <summary>Pays the chosen room and goes back to the ship; the place that was tapped does the rest.</summary>
    public void StartBuild()
    {
        if (mBuild != null) MainDataManager.Instance.SubItem(mBuild.buildCostId, mBuild.buildCostNum);
        CancelBuild();
    }

    public void CancelBuild()
    {
        if (Shown == null) return;
        GameViewSystem.Instance.SwitchToVaultView();
        CloseUI();
    }

    /// <summary>Whoever has only looked for a place finds the old picture again.</summary>
    void _CallOff()
    {
        if (Shown == null) return;
        CancelBuild();
        CameraSystem.Instance.TweenToPosition(mCamBefore, -1);
    }

    public override bool GoBack()
    {
        if (mIsListState) AnimCloseUI(); else _CallOff();
        return true;
    }

    public override void CloseUI()
    {
        _SetListState(false);
        base.CloseUI();
        mAllConstructList.Clear();
        (mBuild, mWanted) = (null, ERoomType.None);
    }

    public Button? GetFirstRoomItem() => _Item(0);
    public Button? GetSecendRoomItem() => _Item(1);
    public Button? GetThirdRoomItem() => _Item(2);
    public Button? GetFourthRoomItem() => _Item(3);
    Button? _Item(int index) => index < mAllConstructList.Count ? mAllConstructList[index].EvtConstructBtn : null;
    /// <summary>The card of this kind, brought into view.</summary>
    public Button? GetRoomItem(ERoomType type)
    {
        foreach (var card in mAllConstructList)
        {
            if (card.Room.GetRoomType() != type) continue;
            var button = card.EvtConstructBtn;
            if (App.Current.Touches.Seen(button) is not { } seen || seen.Width < button.Area.Width - 1) mUICtrl.ScrollViewConstruct.Show(card.Node);
            return button;
        }
        return null;
    }
}

public sealed class UIConstructListCtrl : CBaseDlgCtrl
{
    public Button EvtCloseBtn = null!, EvtCancelBtn = null!;
    public Box ObjList = null!;
    public Text LabelBuilding = null!, LabelWhere = null!; // whose place is being chosen, and how
    public Node WidgetBusy = null!, WidgetPlace = null!;   // no builder is free; instead of the list while a place is being chosen
    public Scroll ScrollViewConstruct = null!;
    public Grid GridConstruct = null!;
}
