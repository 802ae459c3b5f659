using System.Numerics;

namespace Orvelund.Game;

/// <summary>A place on the floor of a room where idle people may stand.</summary>
public sealed class RoomRandomPos
{
    public Vector3 PosInRoomOffset, RealPos;
    public bool IsInUse;
    public void CalRealPos(Vector3 roomPos) => RealPos = roomPos + PosInRoomOffset;
}
