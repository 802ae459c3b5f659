/*
 * Describes one spot in a room: its kind, the way to it as an array of path nodes, and the dweller
 * who holds it. Whether the spot is taken rests on CurDwellerActor alone, which IsEmpty reads and
 * SetToEmpty clears. The path stays as it is when the occupant changes.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum EDwellerPositionType { None, WorkingSpot, BiglandQueue, QuestFightPath, QuestFightLeft, QuestFightRight }

/// <summary>A place where somebody stands or works, with the short way that leads there from the room's walkway.</summary>
public sealed class DwellerPosition : Component
{
    public PathNode[] PathNodeArray = [];
    public EDwellerPositionType PositionType;
    public bool IsFaceRight = true;

    public DwellerActor? CurDwellerActor { get; set; }
    public bool IsEmpty() => CurDwellerActor == null;
    public bool IsEmptyEverything() => default;
    public void Initialize(EngineRoomSectionMono section) { }
    public void PreparePath() { }
    public void SetParentPath(EngineRoomSectionMono section) { }
    public void TransformPath() { }
    public void Clear() { }
    /// <summary>
    /// Drops only the reference held here; the dweller is not told.
    /// </summary>
    public void SetToEmpty() => CurDwellerActor = null;
    public PathNode? GetDwellerEntrancePathNode() => default;
    public PathNode? GetDwellerPathNode() => default;
    public PathNode? GetDestination() => default;
    /// <summary>
    /// Needs a path with at least one node: the array starts out empty, and indexing an empty one
    /// throws.
    /// </summary>
    public PathNode GetLastNode() => PathNodeArray[^1];
    public PathNode? GetNode(int index) => default;
    public PathNode? GetMiddlePathNode(int fineAdjustment) => default;
    public PathNode? GetClosestPathNode(Vector3 position) => default;
    public PathNode? GetFarthestPathNode(Vector3 position) => default;
    public Vector3 GetDwellerLocationPosition() => default;
    public bool HasTargetable(EObjectType type) => default;
}
