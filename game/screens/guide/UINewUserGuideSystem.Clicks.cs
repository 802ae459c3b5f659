using System.Numerics;
using Orvelund.Engine;
using static Orvelund.Game.EUserGuideType;

namespace Orvelund.Game;

// Steps in which the player taps one thing: a button, a room, or the place for a new one.
public sealed partial class UINewUserGuideSystem
{
    const string cClose = nameof(UITaskCtrl.EvtCommonClose);
    const uint cVictoryConfirm = 15, cMessageBoxConfirm = 18;

    /// <summary>Buttons that begin a lesson, and where.</summary>
    static readonly Dictionary<uint, ERoomType> cLessons = new() { [8] = ERoomType.Training, [40] = ERoomType.Research, [41] = ERoomType.Library };

    Button? mTarget;                                       // the button that is pointed at

    /// <summary>What a step may point at, by the number in its row. Nothing while its screen is closed.</summary>
    public static readonly Dictionary<uint, Func<Button?>> Buttons = new()
    {
        [1] = () => UIMainInterfaceSystem.Instance.GetConstructBtn(),
        [2] = () => UIConstrctListSystem.Instance.GetSecendRoomItem(),
        [3] = () => UIRoomStateSystem.Instance.GetRoomUpgradeCostBtn(),
        [4] = () => UIMainInterfaceSystem.Instance.GetTaskBtn(),
        [5] = () => UITaskSystem.Instance.GetGetAwardBtn(),
        [6] = () => UITaskSystem.Instance.GetCloseBtn(),
        [7] = () => UIConstrctListSystem.Instance.GetFourthRoomItem(),
        [8] = () => UIRoomStateSystem.Instance.GetDwellerRoleUpgradeBtn(),
        [9] = () => UIDwellerUpgradeSystem.Instance.GetDwellerUpgradeBtn(),
        [10] = () => UIRoomStateSystem.Instance.GetDwellerRoleUpgradeSpeedUpBtn(),
        [11] = () => UIMainInterfaceSystem.Instance.GetExploreMapBtn(),
        [12] = () => UIExploreWorldSystem.Instance.GetFirstWorldMap(),
        [13] = () => UIExploreWorldSystem.Instance.GetCurMapList(),
        [14] = () => UIFighterSelectSystem.Instance.GetFirstFighter(),
        [cVictoryConfirm] = () => UIFightClearingSystem.Instance.GetConfirmBtn(),
        [16] = () => UIFighterSelectSystem.Instance.GetFight2Btn(),
        [17] = () => UIRoomUpgradeSystem.Instance.GetUpgradeBtn(),
        [cMessageBoxConfirm] = () => UIMessageBoxSystem.Instance.GetComfirmBtn(),
        [19] = () => UIFighterSelectSystem.Instance.GetSecondFighter(),
        [20] = () => UIConstrctListSystem.Instance.GetThirdRoomItem(),
        [21] = () => UIConstrctListSystem.Instance.GetFirstRoomItem(),
        [22] = () => UIRoomStateSystem.Instance.GetRoomInfoBtn(),
        [23] = () => UIRoomStateSystem.Instance.GetReconsitutionBtn(),
        [24] = () => UIRoomInfoSystem.Instance.GetFirstWorker(),
        [25] = () => UIFighterSelectSystem.Instance.GetFightBtn(),
        [30] = () => UIReconstructSystem.Instance.GetSaveBtn(),
        [31] = () => UIReconstructSystem.Instance.GetQuitBtn(),
        [40] = () => UIRoomStateSystem.Instance.GetDwellerActiveSkillUpgradeBtn(),
        [41] = () => UIRoomStateSystem.Instance.GetDwellerPassiveSkillUpgradeBtn()
    };
    /// <summary>The same for steps that only close a screen.</summary>
    public static readonly Dictionary<uint, Func<Button?>> CloseButtons = new()
    {
        [1] = () => UITaskSystem.Instance.GetCloseBtn(),
        [2] = () => UIRoomInfoSystem.Instance.GetCloseBtn()
    };

    static readonly uint[] cCards = [2, 7, 20, 21];        // of the building list
    ERoomType mCard;                                       // whose card the step points at

    /// <summary>What was left out before still stands on the list and moves the other cards, so the room counts for which a place is asked next.</summary>
    ERoomType _FindCard() => mParams is [var number, ..] && cCards.Contains(number)
        && NewGuideSystem.Instance.StepAfter(mCurGuideRecord!.GuideID) is { } next && (EUserGuideType)next.GuideType == eGuideType_3DUI_Click
        && _Numbers(next.GuideTypeParam) is [var id, _, _] && TableHelper.GetRoomDataRecord(id) is { } room ? room.GetRoomType() : ERoomType.None;

    Button? _FindButton() => mParams is not [var number, ..] ? null
        : mCard != ERoomType.None ? UIConstrctListSystem.Instance.GetRoomItem(mCard)
        : (_Type == eGuideType_AnyClick ? CloseButtons : Buttons).GetValueOrDefault(number)?.Invoke();

    /// <summary>
    /// Takes a click beside the arrow that does what the step asks for: another button may do the same as the target,
    /// and those who know the way don't wait until the arrow is there.
    /// </summary>
    /// <returns>whether it was such a click</returns>
    bool _TakeOwnWay()
    {
        var hit = App.Current.Touches.Behind(mUICtrl.Node);
        if (!mIsShown && _Type == eGuideType_3DUI_Click)
            return hit == null && _FindElement() is { } element
                && InputSystem.Instance.WidgetHelper.FindWidgetReference(App.Current.Input.Pointer)?.RefSceneObject == element;
        if (!mIsShown && _Type is eGuideType_2DUI_Click or eGuideType_AnyClick) mTarget = _FindButton();
        if (!mTarget.Alive() || hit?.Click is not { } same) return false;
        if (mTarget == UIRoomStateSystem.Instance.GetRoomInfoBtn() && UIRoomStateSystem.Instance.IsFreePlace(hit))
        {
            mTarget = hit;                                 // leads farther
            return true;
        }
        return same == mTarget.Click || hit.Node.Name == cBeside && mTarget.Node.Name == cClose;         // beside a window is as good as its cross
    }

    bool _PointAtButton()
    {
        mTarget = _FindButton();
        if (mTarget != null && mTarget == UIRoomInfoSystem.Instance.GetFirstWorker() && UIRoomInfoSystem.Instance.IsCrewShown)
        {
            _Next();                                       // the crew is all that a click there would bring
            return true;
        }
        _ShowArrow(mCurGuideRecord!.ArrowType);
        return mUICtrl.WidgetRealClick.PointAt(mTarget);
    }

    /// <param name="side">of the target: 1 above, 2 below, 3 left, 4 right; 0 for a room</param>
    void _ShowArrow(uint side)
    {
        mUICtrl.WidgetArrow.Active = side > 0 || mTarget != null;
        mUICtrl.WidgetClick.Active = side == 0;
        mUICtrl.SpriteRoom.Active = mTarget == null;
        mUICtrl.WidgetArrowTop.Active = side == 1;
        mUICtrl.WidgetArrowBottom.Active = side == 2;
        mUICtrl.WidgetArrowLeft.Active = side == 3;
        mUICtrl.WidgetArrowRight.Active = side == 4;
        (mUICtrl.SpriteHand.X, mUICtrl.SpriteHand.Y) = mTarget == null ? (12, 24) : (46, -14);          // above the word on a button
    }

    void _OnRealClick()
    {
        if (_Type == eGuideType_3DUI_Click ? _OnRealBuildClick() : _OnRealArrowBtnClick()) _Next();
    }
    bool _OnRealArrowBtnClick()
    {
        if (mTarget.Alive() && Touches.Click(mTarget)) return true;
        LoggerHelper.Warning(mTarget.Alive() ? "新手引导传入的按钮没有点击事件，没有按下事件！" : "新手引导传入的按钮为空！");
        return false;
    }

    // ---- rooms: "103", or "201-2-3" with row and column of a place
    static GridCell? _Cell(uint row, uint column) => ConstructionSystem.Instance.GetConstructionGrid()?.GetGridCell((int)row, (int)column);

    GridElement? _FindElement() => mParams switch
    {
        [var id] when TableHelper.GetRoomDataRecord(id) is { } record => _Room(record.RoomType),
        [_, var row, var column] => _Cell(row, column)?.GridElement,
        _ => null
    };

    (Vector3 Middle, Vector2 Size)? _FindRoom()
    {
        if (mParams is not [var id, ..] || TableHelper.GetRoomDataRecord(id) is not { } record) return null;
        if (mParams is [_]) return _Room(record.RoomType) is { } room ? Whole(room) : null;
        if (mParams is not [_, var row, var column] || _Cell(row, column) is not { } cell) return null;
        if (cell.GridElement is Room there) return Whole(there);
        var size = new Vector2(ConstructionGrid.s_cellWidth * record.RoomColNum, ConstructionGrid.s_cellHeight);
        return (cell.CellPosition + new Vector3((size.X - ConstructionGrid.s_cellWidth) / 2, 0, 0), size);
        static (Vector3, Vector2) Whole(Room room) => (room.GetGridElementCenter(), new(room.GetGridElementSize().X, room.GetGridElementSize().Y));
    }

    void _ShowOnePlace()
    {
        if (mParams is [_, var row, var column] && mCurGuideRecord!.GuideCondition != cRearranges) ConstructionSystem.Instance.ShowOnly(_Cell(row, column));
    }

    bool _PointAtRoom()
    {
        if (_FindRoom() is not { } place) { mUICtrl.WidgetRealClick.Hide(); return false; }
        if (mCurGuideRecord!.GuideCondition == cCollects && _IsDone()) { _Next(); return true; }             // the player was quicker
        _ShowOnePlace();
        _ShowArrow(0);
        return mUICtrl.WidgetRealClick.PointAt(place.Middle, place.Size);
    }

    /// <returns>whether it was done; a place that cannot be paid stays, and the player may try again or go on</returns>
    bool _OnRealBuildClick()
    {
        if (mCurGuideRecord!.GuideCondition == cCollects) { _Ready(_ConditionParams[0])?.OnRoomClick(); return true; }
        if (mParams is not [_, var row, var column]) { _Select(_Room(TableHelper.GetRoomDataRecord(mParams[0])!.RoomType)); return true; }
        var there = _Cell(row, column)!.GridElement;
        if (mCurGuideRecord!.GuideCondition == cRearranges)
        {
            if (there is not (Room or BuildZone { IsShowingTip: true }) || there.PropEngineObj?.PropSceneObject?.Get<WidgetReference>() is not { } widget)
                return false;
            GameViewSystem.Instance.CurrentState.OnTap(widget);
            return true;
        }
        if (there is Room built) { UIConstrctListSystem.Instance.CancelBuild(); _Select(built); return true; }
        if (!UIConstrctListSystem.Instance.IsCanBuild())
        {
            LoggerHelper.Warning("新手引导房间建造异常！");
            mPassed = cPatience;
            return false;
        }
        UIConstrctListSystem.Instance.StartBuild();
        _Select(ConstructionSystem.Instance.AddRoomByBuild((ERoomType)TableHelper.GetRoomDataRecord(mParams[0])!.RoomType, (int)row, (int)column));
        return true;
    }

    // ---- in a fight the arrow only shows; the player's tap goes to the skill itself
    public void ShowArrowForFightSkill(Node? obj)
    {
        if (State != EUIState.Open || obj == null) return;
        if (obj.Find<Button>() is not { } skill) { LoggerHelper.Warning("新手引导指引按钮对象错误： " + obj.Name); return; }
        mUICtrl.EvtRealClick.Node.Active = false;
        _ShowArrow(mCurGuideRecord!.ArrowType);
        mUICtrl.WidgetRealClick.PointAt(skill);
    }
    public void HideArrowForFightSkill() { if (State == EUIState.Open) mUICtrl.WidgetRealClick.Hide(); }
}
