namespace Orvelund.Game;

/// <summary>Looks closely at the room in which a fight goes on. Nothing can be touched but the screen in front.</summary>
public sealed class FightViewState() : ViewState(EViewState.Fight)
{
    public Room? TargetFightRoom;                          // written before the change

    protected override void OnEnter(BaseState? previousState)
    {
        UIMainFightSystem.Instance.SetRoleInfoWndVisible(true);
        SaveCameraZoom();
        if (TargetFightRoom != null) CameraSystem.Instance.ZoomToPosition(TargetFightRoom.GetGridElementCenter());
    }
    protected override void OnExit(BaseState? nextState)
    {
        UIMainFightSystem.Instance.SetRoleInfoWndVisible(false);
        TargetFightRoom = null;
        MoveCamera(EVaultInitPos.SavedZoom);
    }
}
