using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A bed in the cabins. Its node is the middle of the mattress.</summary>
public sealed class Bunk : Component
{
    public float Yaw = 90;                                               // the way in which the feet point
    public DwellerActor? Sleeper;

    /// <summary>The place on the floor before the bed.</summary>
    public Vector3 Front => new(Node.Position.X, Node.Parent!.Position.Y + EngineRoomSectionMono.cWalkwayHeight, 2.1f);

    public static Bunk? FindFree(Room room)
    {
        if (room.GetRoomSectionMono()?.Node is not { } node) return null;
        foreach (var child in node.Children) if (child.Get<Bunk>() is { Sleeper: null } bunk) return bunk;
        return null;
    }
}
