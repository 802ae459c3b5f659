using System.Numerics;

namespace Orvelund.Game;

public enum ENodeType { None = 0, RoomNode = 1, InnerRoomNode = 2, BorderNode = 3 }

/// <summary>One place of the graph on which people walk, with one-way links to others and the scores of the last search.</summary>
public sealed class PathNode
{
    public Vector3 LocalPostion, NodePosition;             // in its room section; in the world
    public bool IsActive = true;
    internal EngineRoomSectionMono? m_RoomSection;
    readonly List<PathNode> m_pathNeighbors = [];
    internal int Search;                                   // the last search that came here, and what it found
    internal float ScoreF, ScoreG;
    internal bool Closed;

    public PathNode() { }
    public PathNode(EngineRoomSectionMono section, Vector3 position) => (m_RoomSection, NodePosition) = (section, position);

    public bool Valid => m_pathNeighbors.Count > 0;
    public Room? Room => m_RoomSection?.GetAsRoom();
    public List<PathNode> PathNeighbors => m_pathNeighbors;
    public PathNode? PathParent { get; internal set; }
    public DwellerPosition? ParentDwellerPos { get; set; } // the standing spot to which it leads
    public bool IsEntranceNode { get; set; }
    public ENodeType NodeType { get; set; } = ENodeType.RoomNode;

    public void AddPathNode(PathNode node) { if (!m_pathNeighbors.Contains(node)) m_pathNeighbors.Add(node); }
    public bool HasConnectionToNode(PathNode node) => m_pathNeighbors.Contains(node);
    public void Clear() => m_pathNeighbors.Clear();
    public void ClearOutsideLinks() => m_pathNeighbors.RemoveAll(n => n.m_RoomSection != m_RoomSection);
    public EngineRoomSectionMono? GetRoomSection() => m_RoomSection;
    public void SetRoomSection(EngineRoomSectionMono section) => m_RoomSection = section;
    public void TransformPath() => NodePosition = m_RoomSection?.CachedTransform.ToWorld(LocalPostion) ?? LocalPostion;
}
