namespace Orvelund.Game;

/// <summary>The ship itself: rooms and dwellers from the save, the chosen room and the dweller that is being dragged.</summary>
public sealed class HomeScene : SceneBase
{
    public HomeScene() => mSceneType = ESceneType.Home;

    Room? mCurSelectedRoom;
    public BigLandRoom? PropBigLandRoom { get; private set; }
    public void SetCurSelectedRoom(Room? room) => mCurSelectedRoom = room;
    public Room? GetCurSelectedRoom() => mCurSelectedRoom;
    public DragDweller? CreateDragDweller(uint roleID) => null;
    public void ClearDragDweller() { }
}
