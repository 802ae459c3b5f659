using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An empty berth; walls and ceiling close it where no other berth adjoins.</summary>
public sealed class EmptyRoomMono : Holder
{
    public Node LeftWall = null!, RightWall = null!, Ceiling = null!;

    public void ShowLeftWall() => LeftWall.Active = true;
    public void ShowRightWall() => RightWall.Active = true;
    public void ShowCeiling() => Ceiling.Active = true;
    public void HideAllWall() => LeftWall.Active = RightWall.Active = Ceiling.Active = false;
}
