using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The player carries a dweller to another room. Near the edges of the window the camera goes along.</summary>
public sealed class AssignDwellerViewState() : ViewState(EViewState.AssignDweller)
{
    const float cCamMoveSpeed = 8, cCloseCamera = -20, cInFront = 5, cEdgeDelay = 0.4f;      // seconds until the picture moves
    const float cMiss = 1.5f;                              // beside a room it stays the goal
    const double cStraight = 2;                            // seconds in which a hand may set out for a place of the panel; later it has seen the ship behind
    const float cSlip = 0.06f;                             // of the window's height: who is put down so near is where they were

    DwellerActor mCurDweller = null!;
    DragDweller? mCurDragDwellerObj;
    Room? m_currentRoom;                                   // would take the dweller
    Vector2 mInputFinger;                                  // pixels
    float mCurDragDwellerZ, mEdgeTime;
    Vector2 mStart;
    Area[] mPanelPlaces = [];                              // of the panel that was open, and makes room for the ship
    double mSince;
    bool mIsStraight;                                      // the hand means the panel, whatever lies behind
    bool mIsOnItsWay;                                      // the finger has left its start once

    static CameraSystem Camera => CameraSystem.Instance;

    public void SetDragDweller(DwellerActor dweller)
    {
        (mCurDweller, mEdgeTime, mSince) = (dweller, 0, App.Current.Clock.RealNow);
        mPanelPlaces = UIRoomStateSystem.Instance.GetPlaces();
        mCurDragDwellerZ = dweller.PropPosition.Z - cInFront;
        mCurDragDwellerObj = MainSceneSystem.Instance.GetCurHomeScene()?.CreateDragDweller(dweller.RoleID);
        dweller.CancelElevatorRide();
        dweller.PauseNodeMove();
        dweller.SetObjActive(false);                       // he hangs on the finger now
        mInputFinger = App.Current.Input.Pointer;
        (mStart, mIsOnItsWay) = (mInputFinger, false);
        _Follow();
    }

    protected override void OnEnter(BaseState? previousState) => SoundHelper.PlaySound_UIRoleStartDrag();
    protected override void OnExit(BaseState? nextState)
    {
        _SetTarget(null);
        mCurDweller.SetObjActive(true);
        mCurDweller.ResumePauseNodeMove();
        mCurDragDwellerObj = null;
        MainSceneSystem.Instance.GetCurHomeScene()?.ClearDragDweller();
        Camera.CheckCameraPosition(animated: true);
    }

    public override void OnLongPressUpdate(Gesture press) => mInputFinger = press.At;

    protected override void OnUpdate()
    {
        if (UIManagerSystem.Instance.IsHasOpendUI()) { GameViewSystem.Instance.PutDown(); return; }      // it takes the end of the touch
        if (mCurDragDwellerObj == null) return;
        mCurDweller.PauseNodeMove();                       // rooms that grew together set everybody walking again
        _Follow();
        _Aim();
        if (!NewGuideSystem.Instance.PropIsInGuideScene || NewGuideSystem.Instance.IsCanClickBtn()) _MoveCamera();
    }

    /// <summary>Who would take the dweller where the finger is now.</summary>
    void _Aim()
    {
        mIsOnItsWay |= Vector2.Distance(mStart, mInputFinger) > cSlip * App.Current.Input.Height;
        var finger = _Finger();
        var below = ConstructionSystem.Instance.GetConstructionGrid()?.WorldPointToGridCell(finger)?.GridElement;
        var panel = _PanelRoom();
        if (panel == null) mIsStraight = App.Current.Clock.RealNow - mSince < cStraight && !NewGuideSystem.Instance.PropIsInGuideScene;
        var goal = below is Room room && room.IsCanAssignDwellerByRoomType() && !(panel != null && mIsStraight) ? room : panel;
        if (goal != null || below is not BuildZone || !_IsBeside(m_currentRoom, finger)) _SetTarget(goal);
    }

    /// <summary>A free place in the panel was seen when the hand set out for it.</summary>
    Room? _PanelRoom()
    {
        var at = App.Current.Input.InUnits(mInputFinger);
        foreach (var place in mPanelPlaces) if (place.Holds(at)) return GameViewSystem.Instance.StateHomeView.LeftRoom;
        return null;
    }

    /// <summary>Where it is on the ship.</summary>
    Vector3 _Finger()
    {
        var view = Camera.PropMainCam.View;
        return view.ToWorld(mInputFinger, -view.Eye.Z);
    }

    /// <summary>Whether the finger is on the room or misses it by a little. Farther out nobody is assigned.</summary>
    static bool _IsBeside(Room? room, Vector3 finger) =>
        room != null && Vector3.Abs(finger - room.GetGridElementCenter()) is var away && room.GetGridElementSize() / 2 is var half
            && away.X < half.X + cMiss && away.Y < half.Y + cMiss;

    /// <summary>The copy hangs on the finger, in front of everything.</summary>
    void _Follow()
    {
        if (mCurDragDwellerObj == null) return;
        var view = Camera.PropMainCam.View;
        mCurDragDwellerObj.PropPosition = view.ToWorld(mInputFinger, mCurDragDwellerZ - view.Eye.Z) - new Vector3(0, 1, 0);
    }

    void _SetTarget(Room? room)
    {
        if (room == m_currentRoom) return;
        m_currentRoom?.OnRoomTipAddDwellerHide();
        m_currentRoom = room;
        room?.OnRoomTipAddDwellerShow();
        if (room == null) mCurDragDwellerObj?.HideDwellerState(); else mCurDragDwellerObj?.ShowDwellerState(mCurDweller, room);
    }

    /// <summary>First it draws back to show more rooms, then it goes along the ship.</summary>
    void _MoveCamera()
    {
        var input = App.Current.Input;
        var (x, y) = (mInputFinger.X / input.Width, mInputFinger.Y / input.Height);
        float step = cCamMoveSpeed * App.Current.Clock.Step;
        bool close = Camera.CamPosition.Z > cCloseCamera;
        float edge = close ? 0.25f : 0.15f;
        mEdgeTime = Math.Min(Math.Min(x, 1 - x), Math.Min(y, 1 - y)) < edge ? mEdgeTime + App.Current.Clock.Step : 0;
        if (mEdgeTime < cEdgeDelay) return;
        if (close)
        {
            Camera.CamPosition -= new Vector3(0, 0, step);
            Camera.CheckCameraPositionWithRubberLimit();
        }
        else Camera.RubbedMovement(_WithinReach(new Vector2(Side(x), Side(y)) * step));
        float Side(float part) => (Math.Max(0, part - 1 + edge) - Math.Max(0, edge - part)) / edge;      // faster towards the edge
    }

    /// <summary>No farther than to the last room that could take him.</summary>
    static Vector2 _WithinReach(Vector2 by)
    {
        var (from, to) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var room in MainSceneSystem.Instance.GetAllRoomsList() ?? [])
        {
            if (!room.IsCanAssignDwellerByRoomType()) continue;
            var (middle, size) = (room.GetGridElementCenter(), room.GetGridElementSize() / 2);
            from = Vector2.Min(from, new(middle.X - size.X, middle.Y - size.Y));
            to = Vector2.Max(to, new(middle.X + size.X, middle.Y + size.Y));
        }
        var (at, half) = (new Vector2(Camera.CamPosition.X, Camera.CamPosition.Y), Camera.HalfPicture * 0.7f);             // where nothing pulls
        from += half - at;
        to -= half + at;
        return new(Way(by.X, from.X, to.X), Way(by.Y, from.Y, to.Y));
        static float Way(float by, float back, float on) => by < 0 ? Math.Max(by, Math.Min(0, back)) : Math.Min(by, Math.Max(0, on));
    }

    public override void OnLongPressRelease(Gesture press)
    {
        mInputFinger = press.At;
        _Aim();
        var guide = NewGuideSystem.Instance;
        Room? goal = null;
        bool isGuided = guide.PropIsInGuideScene && m_currentRoom != null;             // then the guide answers, not the sound
        if (mIsOnItsWay && guide.PropIsInGuideScene && !guide.IsCanReleaseDweller(m_currentRoom?.PropTempID ?? 0))
            UIFloatTextSystem.AddPopupTextYYBID(UINewUserGuideSystem.cHoldText);
        else if (mIsOnItsWay && m_currentRoom?.TryAssignDweller(mCurDweller, 0) == true)
        {
            goal = m_currentRoom;
            guide.DragDwellerFinish();
        }
        if (!isGuided) SoundHelper.PlaySound_UIRoleEndDrag();
        bool hadPanel = GameViewSystem.Instance.StateHomeView.LeftRoom != null && !guide.PropIsInGuideScene;
        GameViewSystem.Instance.SwitchToVaultView();
        if (hadPanel && goal != null) MainSceneSystem.Instance.GetCurHomeScene()?.SetCurSelectedRoom(goal); // whoever looked at a room sees what has changed
    }
}
