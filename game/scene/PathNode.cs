using System.Numerics;

namespace Orvelund.Game;

public enum ENodeType { None = 0, RoomNode = 1, InnerRoomNode = 2, BorderNode = 3 }

public enum ENodeOffsetType { Center = 0, OuterCircular = 1, Circular = 2, CircularHalf = 3, LeftOrRight = 4, LeftOrRightSameType = 5, LeftOrRightSameTypeCircular = 6 }

/// <summary>One place of the graph on which people walk, with one-way links to others, those who have taken it, and the scores of the last search.</summary>
public sealed partial class PathNode
{
    public Vector3 LocalPostion, NodePosition;             // in its room section; in the world
    public float Radius = 1.6f;
    public bool IsActive = true;
    internal EngineRoomSectionMono? m_RoomSection;
    readonly List<PathNode> m_pathNeighbors = [];
    readonly List<Character> m_targetables = [];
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
    public void AddRoomSection(EngineRoomSectionMono section) => AddPathNode(section.PathNode);
    public bool HasConnectionToNode(PathNode node) => m_pathNeighbors.Contains(node);
    public void Clear() => m_pathNeighbors.Clear();
    public void ClearOutsideLinks() => m_pathNeighbors.RemoveAll(n => n.m_RoomSection != m_RoomSection);
    public EngineRoomSectionMono? GetRoomSection() => m_RoomSection;
    public void SetRoomSection(EngineRoomSectionMono section) => m_RoomSection = section;
    public void TransformPath() => NodePosition = m_RoomSection?.CachedTransform.ToWorld(LocalPostion) ?? LocalPostion;
    /// <summary>Always none: people stand on the node itself, and a formation has its own offset (<see cref="DymanicObj.PropNodePosOffset"/>).</summary>
    public Vector3 GetOffset(ENodeOffsetType offsetType, EObjectType targetableType) => Vector3.Zero;

    // ---- who stands here, or is on the way to this place
    public void AddTargetable(Character who) { if (!m_targetables.Contains(who)) m_targetables.Add(who); }
    public void RemoveTargetable(Character who) => m_targetables.Remove(who);
    public void ClearUsers() => m_targetables.Clear();
    public bool IsEmptyEverything() => m_targetables.Count == 0;

    /// <param name="considerDeadTarget">whoever lies here counts too</param>
    public bool HasTargetable(EObjectType targetableType, bool considerDeadTarget = false) => _Find(targetableType, considerDeadTarget) != null;
    public Character? GetTargetable(EObjectType targetableType) => _Find(targetableType, false);
    public bool IsAssigned(bool considerDeadTarget = false) =>
        HasTargetable(EObjectType.DwellerActor, considerDeadTarget) || HasTargetable(EObjectType.FighterActor, considerDeadTarget);
    public List<DwellerActor> Dwellers => [.. m_targetables.OfType<DwellerActor>()];
    public List<FighterActor> Fighters => [.. m_targetables.OfType<FighterActor>()];
    Character? _Find(EObjectType type, bool dead)
    {
        foreach (var who in m_targetables) if (who.PropObjType == type && (dead || !who.IsDead())) return who;
        return null;
    }
}
