using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The player carries a dweller to another room. Near the edges of the window the camera goes along.</summary>
public sealed class AssignDwellerViewState() : ViewState(EViewState.AssignDweller)
{
    const float cCamMoveSpeed = 8, cCloseCamera = -20, cInFront = 5;

    DwellerActor mCurDweller = null!;
    DragDweller? mCurDragDwellerObj;
    Room? m_currentRoom;                                   // would take the dweller
    Vector2 mInputFinger;                                  // pixels
    float mCurDragDwellerZ;

    static CameraSystem Camera => CameraSystem.Instance;

    public void SetDragDweller(DwellerActor dweller)
    {
        mCurDweller = dweller;
        mCurDragDwellerZ = dweller.PropPosition.Z - cInFront;
        mCurDragDwellerObj = MainSceneSystem.Instance.GetCurHomeScene()?.CreateDragDweller(dweller.RoleID);
        dweller.CancelElevatorRide();
        dweller.PauseNodeMove();
        dweller.SetObjActive(false);                       // he hangs on the finger now
        mInputFinger = App.Current.Input.Pointer;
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
        _Follow();
        if (InputSystem.Instance.WidgetHelper.FindWidgetReference(mInputFinger, EWidgetReference.GridElement)?.GetAsGridElement() is var below && below is not BuildZone)
            _SetTarget(below is Room room && room.IsCanAssignDwellerByRoomType() ? room : null);
        if (!NewGuideSystem.Instance.PropIsInGuideScene || NewGuideSystem.Instance.IsCanClickBtn()) _MoveCamera();
    }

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
        if (Camera.CamPosition.Z > cCloseCamera)
        {
            if (x is > 0.25f and < 0.75f && y is > 0.25f and < 0.75f) return;
            Camera.CamPosition -= new Vector3(0, 0, step);
            Camera.CheckCameraPositionWithRubberLimit();
        }
        else if (Side(x) != 0 || Side(y) != 0) Camera.RubbedMovement(new Vector2(Side(x), Side(y)) * step);
        static float Side(float part) => (Math.Max(0, part - 0.85f) - Math.Max(0, 0.15f - part)) / 0.1f;          // faster towards the edge
    }

    public override void OnLongPressRelease(Gesture press)
    {
        var guide = NewGuideSystem.Instance;
        if (m_currentRoom is { } room && (!guide.PropIsInGuideScene || guide.IsCanReleaseDweller(room.PropTempID)))
        {
            if (room.TryAssignDweller(mCurDweller, 0)) guide.DragDwellerFinish();
        }
        SoundHelper.PlaySound_UIRoleEndDrag();
        GameViewSystem.Instance.SwitchToVaultView();
    }
}
