namespace Orvelund.Game;

/// <summary>A free place beside a room; it shows where a new or moved room would stand.</summary>
public sealed class BuildZone : GridElement
{
    public BuildZone() => (mGridEleType, mObjType) = (EGridElementType.BuildZone, EObjectType.BuildZone);

    public RecordRoomData? RoomToBuildItem { get; set; }
    public GridCell? ToBuildGridCell { get; set; }
    public bool IsShowingTip { get; private set; }
    public void Show(GridElementShape shape) { }
    public void Hide() { }
    public bool CanBuildRoom(RecordRoomData record) => false;
}
