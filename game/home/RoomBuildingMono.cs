using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The short effect when a room is put into its place; tells when it has been seen.</summary>
public sealed class RoomBuildingMono : Component
{
    public float FinishTime = 1;
    public Room? TargetRoom { get; set; }
    public Action<Room>? AnimFinishCb { get; set; }
}
