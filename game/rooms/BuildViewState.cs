using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The player chooses a place for a new room.</summary>
public sealed class BuildViewState() : ViewState(EViewState.Build)
{
    public const uint cWhere = 88200;

    RecordRoomData? mToBuildRoomRecord;

    public void SetBuildItemID(uint roomID) => mToBuildRoomRecord = TableHelper.GetRoomDataRecord(roomID);

    protected override void OnEnter(BaseState? previousState)
    {
        UIMainInterfaceSystem.Instance.CloseUI();
        if (mToBuildRoomRecord != null)
            ConstructionSystem.Instance.LeadTo(ConstructionSystem.Instance.ShowActiveBuildZones(mToBuildRoomRecord), mToBuildRoomRecord);
    }
    protected override void OnExit(BaseState? nextState) => ConstructionSystem.Instance.HideActiveBuildZones();

    public override void OnTap(WidgetReference target)
    {
        if (HomeViewState.CollectAt(App.Current.Input.Pointer)) return;           // a sign in front of a place is what was meant
        if (target.GetAsBuildZone() is { } place) place.OnWidgetTap();
        else if (!HomeViewState.Collect(target)) OnTapEmpty();
    }
    /// <summary>Says how a room comes to stand where the player has clicked: most of the hull looks as free as the places beside a room.</summary>
    public override void OnTapEmpty()
    {
        var at = App.Current.Input.Pointer;
        bool isLift = mToBuildRoomRecord?.GetRoomType() == ERoomType.Elevator;
        if (!HomeViewState.CollectAt(at))
            UIFloatTextSystem.AddPopupText(ConstructionSystem.Instance.WayTo(isLift ? null : ConstructionSystem.CellAt(at), cWhere));
    }
    public override void CursorHover(Vector2 position) =>
        InputSystem.Instance.PointedObject = InputSystem.Instance.WidgetHelper.FindWidgetReference(position)?.GetAsBuildZone();
    public override void OnDrag(Gesture pan) => CameraSystem.Instance.DragMovement(pan);
    public override void OnPinch(Gesture pinch) => CameraSystem.Instance.PinchZoomDirect(pinch);
}
