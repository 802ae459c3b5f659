/*
 * Lists the crew and newcomers, one row each, when the prefabs are loaded. mDwellerCtrlDic keeps
 * the rows by role, so that a finished lesson refreshes just the row concerned. A row leads to the
 * character screen, and its second button to the classroom. Closing empties the dictionary, which
 * must match the rows on screen.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Everybody on board. A tap shows more of one.</summary>
public sealed class UIDwellerListSystem : UISystemBase<UIDwellerListCtrl>
{
    public static UIDwellerListSystem Instance => App.Current.Single<UIDwellerListSystem>();

    const string cListItem = "CharacterList:UICharacterListItem";
    readonly Dictionary<uint, UIDwellerListItem> mDwellerCtrlDic = [];

    public UIDwellerListSystem() : base("CharacterList:UICharacterList", cListItem) => mIsNeedHideBG = mIsCoveringGoods = true;

    public override void AddAllEvents() => Listen(EventEnum.OnFinishDwellerUpgrade, evt =>
    {
        // While the list is closed the dictionary is empty, so the event finds no row and nothing
        // happens.
        if (evt.GetParam1() is uint role && mDwellerCtrlDic.TryGetValue(role, out var item) && MainSceneSystem.Instance.GetDwellerByRoleID(role) is { } dweller)
            item.Init(dweller);
    });

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonBackBtn.Click = _ => AnimCloseUI();
        // True sorts before false in descending order, so those awaited for a lesson come first;
        // the sort is stable and otherwise keeps the order of the crew.
        foreach (var dweller in MainSceneSystem.Instance.GetCrewAndNewcomers().OrderByDescending(DwellerLesson.IsAwaited))
        {
            var item = mDwellerCtrlDic[dweller.RoleID] = InitUIObj<UIDwellerListItem>(cListItem, mUICtrl.GridDwellerList.Node);
            item.Init(dweller);
            item.EvtAwaited.Click = _ => DwellerLesson.ShowClassroom(dweller);
            item.EvtDwellerListItem.Click = _ => UIDwellerInfoSystem.Instance.OpenUIbyDweller(dweller);
        }
        // Comes after the loop because the window is fitted to the number of rows, which the
        // dictionary holds by then.
        UITools.FitList(mUICtrl.BoxWindow, mUICtrl.ScrollViewDwellerList, mUICtrl.GridDwellerList, mDwellerCtrlDic.Count, 1);
    }

    public override void CloseUI()
    {
        base.CloseUI();
        // Rows left in here would be filled again by the next finished lesson, although their
        // screen is closed.
        mDwellerCtrlDic.Clear();
    }
}

public sealed class UIDwellerListCtrl : CBaseDlgCtrl
{
    public Button EvtCommonBackBtn = null!;
    public Box BoxWindow = null!;
    public Scroll ScrollViewDwellerList = null!;
    public Grid GridDwellerList = null!;
}

/// <summary>One member of the crew on the list.</summary>
public sealed class UIDwellerListItem : CBaseUICtrl
{
    public Button EvtDwellerListItem = null!, EvtAwaited = null!;                // has no lesson: to the classroom
    public Box TexDwellerQuality = null!, TexDwellerIcon = null!, SpriteDwellerDuty = null!;
    public Text LabelDwellerLevel = null!, LabelDwellerName = null!, LabelDwellerPosition = null!, LabelDwellerDesc = null!;

    /// <summary>
    /// Sets up the looks only and attaches no clicks, so a refresh leaves the handlers from the
    /// list as they are.
    /// </summary>
    public void Init(DwellerActor dweller)
    {
        var role = dweller.PropRoleInfoRecord;
        SetUITexBySys(TexDwellerQuality, EUITexType.HeroIcon, role.RoleQuality.ToString());
        SetUITexBySys(TexDwellerIcon, EUITexType.HeroIcon, role.RoleHeadIcon);
        if (role.DutyIcon is { } duty) SpriteDwellerDuty.Picture = App.Assets.Get<Sprite>(duty);
        LabelDwellerName.Words = role.RoleName;
        LabelDwellerLevel.Words = UITools.LevelWords(dweller.GetCurLevel());
        LabelDwellerPosition.Words = dweller.WorkingRoom?.GetRecordRoom.RoomName ?? "";
        // Worked out again at each refresh, so the button follows the dweller's state after a
        // lesson ends.
        EvtAwaited.Node.Active = DwellerLesson.IsAwaited(dweller);
        LabelDwellerDesc.Words = role.RoleDes;
    }
}
