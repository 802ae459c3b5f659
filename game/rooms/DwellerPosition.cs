using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A place where somebody works, and the short way that leads there from the room's walkway: its last node is the place itself.</summary>
public sealed partial class DwellerPosition : Component
{
    public PathNode[] PathNodeArray = [];
    public EDwellerPositionType PositionType;
    public bool IsFaceRight = true;

    // ---- who is here
    public DwellerActor? CurDwellerActor { get; set; }
    public bool IsEmpty() => CurDwellerActor == null;
    public void SetToEmpty() => CurDwellerActor = null;

    // ---- the way
    public void Initialize(EngineRoomSectionMono section)
    {
        foreach (var node in PathNodeArray)
        {
            if (node.GetRoomSection() == null) node.SetRoomSection(section);
            node.ParentDwellerPos = this;
        }
    }
    public void PreparePath()
    {
        for (int i = 0; i < PathNodeArray.Length; i++)
        {
            var node = PathNodeArray[i];
            node.Clear();
            if (i + 1 < PathNodeArray.Length) node.AddPathNode(PathNodeArray[i + 1]);
            if (i > 0) node.AddPathNode(PathNodeArray[i - 1]);
            (node.IsEntranceNode, node.NodeType) = (i == 0, ENodeType.InnerRoomNode);
        }
    }
    public void SetParentPath(EngineRoomSectionMono section) { if (GetDwellerEntrancePathNode() is { } entrance) section.PathNodes.Add(entrance); }
    public void TransformPath() { foreach (var node in PathNodeArray) node.TransformPath(); }
    public void Clear() { foreach (var node in PathNodeArray) node.Clear(); }

    // ---- its nodes; nothing where the way has none
    public PathNode? GetDwellerEntrancePathNode() => PathNodeArray.FirstOrDefault();
    public PathNode? GetDwellerPathNode() => PathNodeArray.LastOrDefault();
    public Vector3 GetDwellerLocationPosition() => GetDwellerPathNode()?.NodePosition ?? CurDwellerActor?.PropPosition ?? Vector3.Zero;
}
