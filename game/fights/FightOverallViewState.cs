using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Looks over the drowned rooms. A tap on a room that can be seen, or on who waits in it, sends the team there.</summary>
public sealed class FightOverallViewState() : ViewState(EViewState.FightOverall)
{
    Room? mCurSelectRoom;

    protected override void OnEnter(BaseState? previousState) => UIMainFightSystem.Instance.OpenUI();
    protected override void OnExit(BaseState? nextState) => _Select(null);

    public override void OnDrag(Gesture pan) => CameraSystem.Instance.DragMovement(pan);
    public override void OnPinch(Gesture pinch) => CameraSystem.Instance.PinchZoom(pinch);
    public override void OnTap(WidgetReference target)
    {
        var place = target.GetAsRoom() != null ? target : InputSystem.Instance.WidgetHelper.FindWidgetReference(App.Current.Input.Pointer, EWidgetReference.GridElement);
        if (place?.GetAsRoom() is not { } room || !room.IsRoomVisible()) return;
        _Select(room);
        MainSceneSystem.Instance.GetCurFightScene()?.MainTeam?.GotoRoom(room);
    }

    public override void CursorHover(Vector2 position)
    {
        if (InputSystem.Instance.WidgetHelper.FindWidgetReference(position, EWidgetReference.GridElement)?.GetAsRoom() is { } room && room.IsRoomVisible()) InputSystem.Instance.PointedObject = room;
    }

    void _Select(Room? room)
    {
        mCurSelectRoom?.OnRoomUnselected();
        mCurSelectRoom = room;
        room?.OnRoomSelected();
    }
}
