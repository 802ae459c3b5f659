using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Looks over the drowned rooms, follows the team and shows where it can go on.
/// A tap on a room that can be seen, or on who waits in it, sends the team there.
/// </summary>
public sealed class FightOverallViewState() : ViewState(EViewState.FightOverall)
{
    const uint cNothingHere = 88286;

    Room? mCurSelectRoom;
    bool mIsFollowing;                                     // until the player's hand moves the picture

    static FightScene? Scene => MainSceneSystem.Instance.GetCurFightScene();

    protected override void OnEnter(BaseState? previousState)
    {
        mIsFollowing = true;
        UIMainFightSystem.Instance.OpenUI();
    }
    protected override void OnExit(BaseState? nextState)
    {
        _Select(null);
        Scene?.ShowWayOn(false);
    }

    protected override void OnUpdate()
    {
        if (Scene is not { Result: EFightResult.None, MainTeam: { } team } scene || team.GetAllFighter() is not [var first, ..]) return;
        bool rests = team.GetAllFighter().TrueForAll(static member => member.IsInState(ECharacterState.Idle));
        var next = scene.ShowWayOn(rests);
        if (!mIsFollowing || CameraSystem.Instance.IsTweening) return;
        var at = first.PropPosition with { Y = first.GetCurrentNodeRoom()?.GetGridElementCenter().Y ?? first.PropPosition.Y };
        if (rests && next?.GetGridElementCenter() is { } goal)
        {
            bool isNear = MathF.Abs(goal.X - at.X) < 2 * CameraSystem.Instance.HalfPicture.X - ConstructionGrid.s_cellWidth;
            at = isNear ? (at + goal) / 2 : goal;          // both are in the picture; else the arrow is
        }
        CameraSystem.Instance.Follow(at);
    }

    public override void OnDrag(Gesture pan)
    {
        mIsFollowing = false;
        CameraSystem.Instance.DragMovement(pan);
    }
    public override void OnPinch(Gesture pinch) => CameraSystem.Instance.PinchZoom(pinch);
    public override void OnTap(WidgetReference target)
    {
        var place = target.GetAsRoom() != null ? target
            : InputSystem.Instance.WidgetHelper.FindWidgetReference(App.Current.Input.Pointer, EWidgetReference.GridElement);
        if (place?.GetAsRoom() is not { } room || !room.IsRoomVisible()) return;
        mIsFollowing = true;
        _Select(room);
        if (room is FightRoom { Finds: var finds })
        {
            finds.Fetch(target.GetAsInitObj());
            if (finds.IsDone && finds.IsTeamHere()) _TellWayOn();
        }
        Scene?.MainTeam?.GotoRoom(room);
    }

    /// <summary>
    /// Answers a click on the room where the team stands already and nothing is left:
    /// asks whether to go home when the way out is known, else says that nothing is here.
    /// </summary>
    static void _TellWayOn()
    {
        if (Scene!.IsFightSucess) UIMainFightSystem.Instance.AskToLeave(); else UIFloatTextSystem.AddPopupTextYYBID(cNothingHere);
    }

    public override void CursorHover(Vector2 position)
    {
        var touch = InputSystem.Instance.WidgetHelper;
        if (touch.FindWidgetReference(position, EWidgetReference.GridElement)?.GetAsRoom() is not { } room || !room.IsRoomVisible()) return;
        InputSystem.Instance.PointedObject = touch.FindWidgetReference(position, EWidgetReference.InitObj)?.RefSceneObject ?? room;
    }

    void _Select(Room? room)
    {
        mCurSelectRoom?.OnRoomUnselected();
        mCurSelectRoom = room;
        room?.OnRoomSelected();
    }
}
