/*
 * Lets the player move rooms in two steps: a tap on a room chooses it and lays out the places it
 * can go to, and a tap on such a place moves it there. The taps share the chosen room, which
 * _TapRoom sets last and ClearCurSelectedRoom drops together with its zones and tip. A long press
 * does both in one pull: it chooses through _TapRoom, and the release hands the zone beneath to
 * OnTap. While the construction system is separating, a tap on a room splits it instead.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The player moves rooms about the ship: first the room, then its new place.</summary>
public sealed class ReconstructViewState() : ViewState(EViewState.ReConstruct)
{
    const uint cStaysText = 11713, cBuildersInsideText = 11714, cOneRoomText = 88241;
    Room? mCurSelectedRoom;
    public bool IsRoomChosen => mCurSelectedRoom != null;
    Vector3 mCamBefore;
    /// <summary>
    /// True from a long press that ended with its room chosen until the release; meanwhile OnUpdate
    /// keeps the pointed object under the pointer.
    /// </summary>
    bool mIsPulled;

    static ConstructionSystem Construction => ConstructionSystem.Instance;

    protected override void OnEnter(BaseState? previousState)
    {
        mCamBefore = CameraSystem.Instance.CamPosition;
        SoundHelper.PlaySound_UIClick3();
        Construction.EnterReconstructMode();
        UIMainInterfaceSystem.Instance.CloseUI();
        UIReconstructSystem.Instance.OpenUI();
        MainSceneSystem.Instance.HideAllDweller();
    }
    protected override void OnExit(BaseState? nextState)
    {
        SoundHelper.PlaySound_UIClick3();
        // Comes before the mode and its UI close, because letting go still hides the zones and
        // changes the tip there.
        ClearCurSelectedRoom();
        Construction.ExitReconstrcutMode();
        UIReconstructSystem.Instance.CloseUI();
        MainSceneSystem.Instance.ShowAllDweller();
        CameraSystem.Instance.TweenToPosition(mCamBefore, -1);
    }

    public override void OnTap(WidgetReference target)
    {
        // A room under the tap goes first. A zone counts only while it shows its tip, has a cell
        // and a room is chosen; other taps do nothing.
        if (target.GetAsRoom() is { } room) _TapRoom(room);
        else if (target.GetAsBuildZone() is { IsShowingTip: true, ToBuildGridCell: { } place } && mCurSelectedRoom is { } moved)
        {
            Construction.ChangeRoomToNewPos(moved, place.Row, place.Col);
            ClearCurSelectedRoom();
        }
    }

    void _TapRoom(Room room)
    {
        if (room.RoomType == ERoomType.FightReady) { UIFloatTextSystem.AddPopupTextYYBID(cStaysText); return; }
        if (Construction.IsSeparating)
        {
            if (!room.IsShowingSeparateTip) UIFloatTextSystem.AddPopupTextYYBID(cOneRoomText);
            else if (room.IsUpgrading()) UIFloatTextSystem.AddPopupTextYYBID(cBuildersInsideText); else Construction.SeparateRoom(room);
            return;
        }
        // Must be asked before the clearing, which empties the field: afterwards a second tap on
        // the chosen room would choose it again instead of putting it back.
        bool isPutBack = room == mCurSelectedRoom;
        ClearCurSelectedRoom();
        if (isPutBack) return;
        // The pattern fails for null and for an empty list alike, so a room with nowhere to go is
        // never chosen.
        if (Construction.ShowReconstructBuildZones(room) is not [_, ..] places)
        {
            UIFloatTextSystem.AddPopupTextYYBID(ConstructionSystem.cNoPlaceText);
            return;
        }
        mCurSelectedRoom = room;
        room.OnRoomSelected();
        Construction.LeadTo(places, room.GetRecordRoom, room);
        UIReconstructSystem.Instance.ShowTipChangePos();
    }

    /// <summary>A click on the hull has missed a place for the chosen room, which stays chosen. A click beside the ship lets go of it.</summary>
    public override void OnTapEmpty()
    {
        if (mCurSelectedRoom != null && ConstructionSystem.CellAt(App.Current.Input.Pointer) != null)
            UIFloatTextSystem.AddPopupTextYYBID(BuildViewState.cWhere);
        else ClearCurSelectedRoom();
    }
    public override void CursorHover(Vector2 position) =>
        InputSystem.Instance.PointedObject = InputSystem.Instance.WidgetHelper.FindWidgetReference(position)?.RefSceneObject;

    // ---- a room can be pulled to its new place, as people are
    public override bool IsCarried(WidgetReference target) => !Construction.IsSeparating && _Room(target) != null;
    /// <summary>The room that is meant, also where a place for the chosen one lies over a part of it.</summary>
    static Room? _Room(WidgetReference target) => target.GetAsRoom() ?? ConstructionSystem.CellAt(App.Current.Input.Pointer)?.GridElement as Room;
    public override void OnLongPress(Gesture press)
    {
        if (InputSystem.Instance.GetAreaGestureStartObject() is not { } target || !IsCarried(target)) return;
        var room = _Room(target)!;
        // Tapping the room that is already chosen would put it back, so the pull leaves that one
        // alone.
        if (room != mCurSelectedRoom) _TapRoom(room);
        // _TapRoom may have refused the room; then another or none is chosen and no pull begins.
        mIsPulled = room == mCurSelectedRoom;
    }
    protected override void OnUpdate() { if (mIsPulled) CursorHover(App.Current.Input.Pointer); }
    public override void OnLongPressRelease(Gesture press)
    {
        var below = mIsPulled ? InputSystem.Instance.WidgetHelper.FindWidgetReference(press.At) : null;
        // Dropped on itself, the room stays chosen without a word, so a tap on a place can still
        // follow.
        if (below?.GetAsBuildZone() != null) OnTap(below);
        else if (mIsPulled && below?.GetAsRoom() != mCurSelectedRoom) UIFloatTextSystem.AddPopupTextYYBID(BuildViewState.cWhere);
        mIsPulled = false;
    }

    public override void OnDrag(Gesture pan) => CameraSystem.Instance.DragMovement(pan);
    public override void OnPinch(Gesture pinch) => CameraSystem.Instance.PinchZoom(pinch);

    public void ClearCurSelectedRoom()
    {
        if (mCurSelectedRoom == null) return;
        mCurSelectedRoom.OnRoomUnselected();
        mCurSelectedRoom = null;
        Construction.HideReconstructBuildZones();
        UIReconstructSystem.Instance.ShowTipClickRoom();
    }
}
