using System.Numerics;

namespace Orvelund.Game;

// The nodes of a place one by one, and who stands on them.
partial class DwellerPosition
{
    /// <summary>Nobody is here or on the way, alive or not.</summary>
    public bool IsEmptyEverything() => Array.TrueForAll(PathNodeArray, static node => node.IsEmptyEverything());
    public bool HasTargetable(EObjectType kind) => Array.Exists(PathNodeArray, node => node.HasTargetable(kind));

    public PathNode? GetDestination() => GetDwellerPathNode();
    public PathNode GetLastNode() => PathNodeArray[^1];
    /// <summary>After the last one the first comes again.</summary>
    public PathNode? GetNode(int index) => PathNodeArray.Length == 0 ? null : PathNodeArray[index % PathNodeArray.Length];
    public PathNode? GetMiddlePathNode(int fineAdjustment) =>
        PathNodeArray.Length == 0 ? null : PathNodeArray[Math.Clamp(PathNodeArray.Length / 2 + fineAdjustment, 0, PathNodeArray.Length - 1)];
    public PathNode? GetClosestPathNode(Vector3 position) => PathNodeArray.MinBy(node => Vector3.DistanceSquared(node.NodePosition, position));
    public PathNode? GetFarthestPathNode(Vector3 position) => PathNodeArray.MaxBy(node => Vector3.DistanceSquared(node.NodePosition, position));
}
