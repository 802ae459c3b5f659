using System.Numerics;
using Orvelund.Engine;
using static Orvelund.Game.EUserGuideType;

namespace Orvelund.Game;

// Steps in which the player carries somebody, and those in which he only looks on.
public sealed partial class UINewUserGuideSystem
{
    const uint cLookHigher = 191;                          // this step looks at somebody's head rather than the feet
    static readonly Vector2 cPerson = new(1.6f, 2.4f);

    /// <summary>Before the delay: the camera goes to where the step will point.</summary>
    void _InitGuideTypeData()
    {
        if (_Type is eGuideType_3DUI_Click or eGuideType_3DUI_Drag) UIManagerSystem.Instance.ShowShip();
        if (_Type == eGuideType_3DUI_Click && mParams is not [> 0, ..]) LoggerHelper.Warning("新手引导配表错误！");
        else if (_Type == eGuideType_3DUI_Click && TableHelper.GetRoomDataRecord(mParams[0]) == null)
            LoggerHelper.Warning("新手引导配表房间id错误！ TableId：" + mParams[0]);
        var camera = CameraSystem.Instance;
        switch (_Type, mParams)
        {
            case (eGuideType_3DUI_Click, [_]) when _FindRoom() is { } room: camera.ZoomToPositionFar(room.Middle); break;
            case (eGuideType_3DUI_Click, [_, var row, var column]) when _Cell(row, column) is { } cell:
                camera.ZoomToPositionFar(cell.CellUsePosition + new Vector3(0, 4, 0));
                break;
            case (eGuideType_3DUI_Drag, [var role, var type]) when Scene.GetDwellerByRoleID(role) is { } dweller:
                var goal = _Room(type);
                if (goal != null) NewGuideSystem.Instance.SetDragDwellerInfo(role, goal.PropTempID);         // nobody who knows the way waits for the hand
                // both are in the picture
                camera.ZoomToPositionFar((dweller.PropPosition + (goal?.GetGridElementCenter() ?? dweller.PropPosition)) / 2 * new Vector3(1, 1, 0));
                break;
            case (eGuideType_Show, _) when mCurGuideRecord!.GuideCondition == cWaitArrive: return;
            case (eGuideType_Show, [2, var role]) when Scene.GetDwellerByRoleID(role) is { } dweller:
                camera.ZoomToPosition(dweller.PropPosition + new Vector3(0, mCurGuideRecord!.GuideID == cLookHigher ? 2 : 0, 0));
                break;
            case (eGuideType_Show, [1, var type]) when _Room(type) is { } room: camera.ZoomToPositionFar(room.GetGridElementCenter()); break;
        }
        mIsGuideFinished = _Type == eGuideType_Show;
    }

    /// <param name="isHeld">the player has the hint in his own hand already</param>
    bool _ShowDrag(bool isShown, bool isHeld = false)
    {
        if (isHeld) mUICtrl.SpriteDragCircle.Hide();
        mUICtrl.WidgetDragHand.Node.Active = !isHeld;
        return mUICtrl.WidgetDrag.Active = isShown;
    }

    /// <summary>From a head on a list to a place on the same screen: "301-2", or "2" for anybody who is free.</summary>
    bool _PointAtHeads()
    {
        mUICtrl.EvtCommonMaskClick.Node.Active = false;
        if (mParams is not [.., var place]) return _ShowDrag(false);
        var (team, info) = (UIFighterSelectSystem.Instance, UIRoomInfoSystem.Instance);
        var to = place == 2 ? team.GetSecondFighter() ?? info.GetSecondWorker() : team.GetFirstFighter() ?? info.GetFirstWorker();
        uint role = mParams is [var named, _] ? named : _AnybodyFree();
        var from = mParams.Length == 1 ? info.GetDwellerById(role) : team.GetDwellerById(role) ?? info.GetDwellerById(role);
        if (!mUICtrl.SpriteDragCircle.PointAt(from) | !mUICtrl.WidgetDragTarget.PointAt(to)) return _ShowDrag(false);
        NewGuideSystem.Instance.SetDragDwellerInfo(role, place);
        return _ShowDrag(true);
    }

    /// <summary>The hand takes the first who is free; any other will do.</summary>
    public bool IsForAnybody => State == EUIState.Open && mCurGuideRecord != null && _Type == eGuideType_2DUI_Drag && mParams.Length == 1;
    static uint _AnybodyFree()
    {
        foreach (var dweller in Scene.GetAllDwellerActor() ?? [])
            if (dweller.PropIsHas && !dweller.IsUpgrading() && App.Current.Touches.Seen(UIRoomInfoSystem.Instance.GetDwellerById(dweller.RoleID)) != null)
                return dweller.RoleID;
        return 0;
    }

    /// <summary>A room that is pointed at because somebody shall go there: whoever has learned to carry people needs none of the clicks on the way.</summary>
    public Room? RoomToFill =>
        mCurGuideRecord is { } step && _Type == eGuideType_3DUI_Click && NewGuideSystem.Instance.StepAfter(step.GuideID) is { GuideCondition: cIsWorker } next
            && next.GuideConditionParam.StartsWith(step.GuideTypeParam + "-", StringComparison.Ordinal) ? _FindElement() as Room : null;

    /// <summary>From where somebody stands to a room of the ship.</summary>
    bool _PointAtDweller()
    {
        if (mParams is not [var role, var type] || Scene.GetDwellerByRoleID(role) is not { } dweller || _Room(type) is not { } room) return _ShowDrag(false);
        if ((uint?)dweller.WorkingRoom?.RoomType == type) { _Next(); return true; }
        mUICtrl.SpriteDragCircle.PointAt(dweller.PropPosition + new Vector3(0, cPerson.Y / 2, 0), cPerson);
        mUICtrl.WidgetDragTarget.PointAt(room.GetGridElementCenter(), new(room.GetGridElementSize().X, room.GetGridElementSize().Y));
        NewGuideSystem.Instance.SetDragDwellerInfo(role, room.PropTempID);
        return _ShowDrag(true, isHeld: GameViewSystem.Instance.CurrentState.State == EViewState.AssignDweller);
    }
}
