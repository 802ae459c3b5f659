using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Stands on every room template and makes the room a piece of the graph on which people walk: the middle of the room, the entrances of
/// its working places and two border nodes in a row from left to right, joined with the rows of the neighbours and, in a shaft, with the lifts above and below.
/// </summary>
public partial class EngineRoomSectionMono : Holder
{
    public const float cWalkwayHeight = 0.2f;              // above the floor of the model

    public Node? LeftSide, RightSide, UpgradingEffectPos;  // walls, shown where no neighbour is; place of the scaffold
    public DwellerPositionPack DwellerPositionPack = new();
    public List<TrainingPosition> TrainingPosList = [];
    readonly List<PathNode> mAllPathNodes = [];
    Room? mOwnerRoom;

    public PathNode PathNode { get; } = new();             // the middle of the room
    public List<PathNode> PathNodes => mAllPathNodes;
    public PathNode? LeftPathNode => mAllPathNodes.Count == 0 ? null : mAllPathNodes[0];
    public PathNode? RightPathNode => mAllPathNodes.Count == 0 ? null : mAllPathNodes[^1];
    public Room? GetAsRoom() => mOwnerRoom;
    public Node CachedTransform => Node;

    public void Init(EngineRoomSection owner)
    {
        mOwnerRoom = owner.PropLogicObj as Room;
        PathNode.SetRoomSection(this);
        DwellerPositionPack.Initialize(this);
    }

    public void TransformPath() => DwellerPositionPack.TransformPath();

    /// <summary>The middle of the walkway: a little above the room's floor, between the furniture and the viewer.</summary>
    public Vector3 GetPathCenter() => Node.Position + new Vector3(0, cWalkwayHeight, MainSceneSystem.Instance.GetCurSceneDepth());

    public void CalculateInnerRoomPaths()
    {
        mAllPathNodes.Clear();
        DwellerPositionPack.Prepare(this);
        PathNode.Clear();
        PathNode.NodePosition = GetPathCenter();
        mAllPathNodes.Add(PathNode);
        mAllPathNodes.Sort(static (a, b) => a.NodePosition.X.CompareTo(b.NodePosition.X));
        for (int i = 0; i < mAllPathNodes.Count; i++)
        {
            var node = mAllPathNodes[i];
            if (node.NodeType != ENodeType.BorderNode) node.NodeType = ENodeType.RoomNode;
            if (i == 0) continue;
            node.AddPathNode(mAllPathNodes[i - 1]);
            mAllPathNodes[i - 1].AddPathNode(node);
        }
    }

    /// <summary>Forgets the ways to the neighbours, for rooms may have gone since.</summary>
    public void CleanPathBorders() { foreach (var node in mAllPathNodes) node.ClearOutsideLinks(); }

    /// <summary>Joins the row with those of the neighbours, which know the way back themselves.</summary>
    public void CalculatePathNeighbors()
    {
        CleanPathBorders();
        if (mOwnerRoom == null) return;
        Link(mOwnerRoom.mLeftRoom, LeftPathNode, static section => section.RightPathNode);
        Link(mOwnerRoom.mRightRoom, RightPathNode, static section => section.LeftPathNode);
        Link(mOwnerRoom.mUpRoom, PathNode, static section => section.PathNode);
        Link(mOwnerRoom.mDownRoom, PathNode, static section => section.PathNode);

        void Link(Room? neighbour, PathNode? from, Func<EngineRoomSectionMono, PathNode?> to)
        {
            if (neighbour?.GetRoomSectionMono() is not { } section) return;
            if (to(section) is { } node) from?.AddPathNode(node);
        }
    }

    /// <summary>A place on the walkway for somebody who only looks in, as near to the middle as can be; nothing when others stand everywhere.</summary>
    public PathNode? GetFreeNode() => mAllPathNodes
        .Where(static node => node.NodeType == ENodeType.RoomNode && node.IsEmptyEverything() && node != node.ParentDwellerPos?.GetDwellerPathNode())
        .MinBy(node => MathF.Abs(node.NodePosition.X - PathNode.NodePosition.X));
    public bool IsTaken(Vector3 place) => mAllPathNodes.Exists(node => !node.IsEmptyEverything() && Vector3.DistanceSquared(node.NodePosition, place) < 0.5f);

    public DwellerPosition? GetFirstAvailablePoint() => DwellerPositionPack.GetFirstAvailablePoint();
}

/// <summary>The section of a home room.</summary>
public sealed class EngineHomeRoomMono : EngineRoomSectionMono;

/// <summary>The section of a room of a fight map.</summary>
public sealed class EngineFightRoomMono : EngineRoomSectionMono;
