using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An empty berth; its walls close it towards places where no other berth adjoins.</summary>
public sealed class EmptyRoomMono : Component
{
    public Node? LeftWall, RightWall;
    public void ShowLeftWall() { }
    public void ShowRightWall() { }
    public void HideAllWall() { }
}
