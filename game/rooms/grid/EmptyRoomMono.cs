using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An empty berth; walls and ceiling close it where no other berth adjoins.</summary>
public sealed class EmptyRoomMono : Holder
{
    public Node LeftWall = null!, RightWall = null!, Ceiling = null!;
    public Node[] Load = [];

    /// <summary>Three berths of five carry something, always the same; no two neighbours have the same.</summary>
    public void ShowLoad(int deck, int column)
    {
        int kind = (deck + 2 * column) % 5;
        for (int i = 0; i < Load.Length; i++) Load[i].Active = i == kind;
    }

    public void ShowLeftWall() => LeftWall.Active = true;
    public void ShowRightWall() => RightWall.Active = true;
    public void ShowCeiling() => Ceiling.Active = true;
    public void HideAllWall() => LeftWall.Active = RightWall.Active = Ceiling.Active = false;
}
