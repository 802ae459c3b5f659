using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stands on every room template and makes the room a piece of the graph on which people walk.</summary>
public class EngineRoomSectionMono : Component
{
    public Node? LeftSide, RightSide, UpgradingEffectPos;  // walls, shown where no neighbour is; place of the scaffold
    public DwellerPositionPack? DwellerPositionPack;
    public List<TrainingPosition> TrainingPosList = [];
    Room? mOwnerRoom = null;
    internal readonly List<PathNode> mAllPathNodes = [];   // from left to right

    public PathNode PathNode { get; private set; } = new();                // the middle of the room
    public List<PathNode> PathNodes => mAllPathNodes;
    public PathNode? LeftPathNode => mAllPathNodes.Count == 0 ? null : mAllPathNodes[0];
    public PathNode? RightPathNode => mAllPathNodes.Count == 0 ? null : mAllPathNodes[^1];
    public Room? ParentRoom => mOwnerRoom;
    public Room? GetAsRoom() => mOwnerRoom;
    public Node CachedTransform => Node;

    public void Init(EngineRoomSection owner) { }
    public void TransformPath() { }
    public void CalculateInnerRoomPaths() { }
    public void CalculatePathNeighbors(bool recursive) { }

    public DwellerPosition? GetFirstAvailableAssignPoint() => null;
    public DwellerPosition? GetFirstPointOfType(EDwellerPositionType type) => null;
    public DwellerPosition? GetFirstAvailablePointOfType(EDwellerPositionType type) => null;
    public List<DwellerPosition>? GetAllAvailablePointsOfType(EDwellerPositionType type) => null;
    public List<DwellerPosition>? GetAllAvailablePoints() => null;
    public List<DwellerPosition>? GetAllPointsOfType(EDwellerPositionType type) => null;
    public DwellerPosition? GetFirstAvailablePoint() => null;
    public DwellerPosition? GetAvailablePoint(int index) => null;
    public void ResetAssignPoints() { }
    public void ResetAssignPointsOfType(EDwellerPositionType type) { }
}
