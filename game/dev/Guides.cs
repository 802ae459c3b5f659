/*
 * Draws helping lines into the running game. While they are switched on, Guides goes through the
 * scene on each OnFrame and lets the running components that implement IGuides draw themselves,
 * then adds the grid of the ship and the ways of the characters in the current scene. The partial
 * classes below hold the drawing for rooms, axes, path nodes and ways, where they can reach the
 * private fields of their own class. DrawWay relies on the drawing methods of BaseNavigation.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Shows what nobody sees: the cells of the ship, the graph on which people walk,
/// and where each of them is going. The key \ shows and hides it.
/// </summary>
public sealed class Guides : Component, IFrame
{
    const char cKey = '\\';
    bool mIsShown;

    public void OnFrame()
    {
        if (App.Input.Typed.Contains(cKey)) mIsShown = !mIsShown;
        if (!mIsShown) return;
        _Show(App.Scene, Lines.Of(App));
        ConstructionSystem.Instance.GetConstructionGrid()?.DebugRender(Lines.Of(App));
        foreach (var one in MainSceneSystem.Instance.GetCurScene()?.GetAllCharacters() ?? []) one.DrawWay();
    }
    /// <summary>
    /// Goes down through all children, whatever the state of their node; only Running decides
    /// whether a component draws.
    /// </summary>
    static void _Show(Node node, Lines lines)
    {
        foreach (var component in node.Components) if (component.Running && component is IGuides guides) guides.DrawGuides(lines);
        foreach (var child in node.Children) _Show(child, lines);
    }
}

partial class EngineRoomSectionMono : IGuides
{
    static readonly Color cRoom = new(70, 130, 255), cBorder = new(255, 70, 60), cInner = new(80, 220, 110), cOther = new(0, 0, 0);

    public void DrawGuides(Lines lines)
    {
        foreach (var node in mAllPathNodes) Draw(node);
        // A place may name nodes that mAllPathNodes lacks. They are drawn as well, and the
        // Contains test keeps the others from being drawn again. Empty places and places without
        // nodes are passed over.
        foreach (var place in DwellerPositionPack.DwellerPositionList)
            foreach (var node in place?.PathNodeArray ?? []) if (!mAllPathNodes.Contains(node)) Draw(node);

        void Draw(PathNode node)
        {
            var color = node.NodeType switch { ENodeType.RoomNode => cRoom, ENodeType.BorderNode => cBorder, ENodeType.InnerRoomNode => cInner, _ => cOther };
            // The box is 2 high and its position is raised by 1, half of that. Its alpha tells
            // whether the node is taken: 120 while IsEmptyEverything holds, 255 otherwise.
            lines.AddBox(node.NodePosition + new Vector3(0, 1, 0), new(0.5f, 2, 0.5f), color with { A = node.IsEmptyEverything() ? (byte)120 : (byte)255 });
            // A link that both nodes name is drawn from either end, once in the colour of each.
            foreach (var next in node.PathNeighbors) lines.Add(node.NodePosition, next.NodePosition, color);
        }
    }
}

partial class UnselectMeshRenderer : IGuides
{
    static readonly Color cUp = new(80, 220, 110), cRight = new(255, 70, 60), cAhead = new(70, 130, 255);

    /// <summary>Its axes.</summary>
    public void DrawGuides(Lines lines)
    {
        // Only position and rotation count: each line is one unit long, however the node is
        // scaled.
        var (at, turn) = (Node.Position, Node.Rotation);
        lines.Add(at, at + Vector3.Transform(Vector3.UnitY, turn), cUp);
        lines.Add(at, at + Vector3.Transform(Vector3.UnitX, turn), cRight);
        lines.Add(at, at + Vector3.Transform(Vector3.UnitZ, turn), cAhead);
    }
}

partial class PathNode
{
    /// <summary>A line straight up from here.</summary>
    public void DebugDraw(Color color, float length, float time) =>
        Lines.Of(App.Current).Add(NodePosition, NodePosition + new Vector3(0, length, 0), color, time);
}

partial class BaseNavigation
{
    public void DebugDrawPathNodeList(List<PathNode>? path, Color color)
    {
        // Begins at 1 because each line joins a node to the one before it. For a null path the
        // comparison is false, so null, empty and single-node paths draw nothing.
        for (int i = 1; i < path?.Count; i++) Lines.Of(App.Current).Add(path[i - 1].NodePosition, path[i].NodePosition, color);
    }
    public void DebugDrawTargetNode(PathNode node, Color color) => DebugDrawPosition(node.NodePosition, color);
    public void DebugDrawPosition(Vector3 position, Color color) => Lines.Of(App.Current).Add(position, position + new Vector3(0, 1, 0), color);

    /// <summary>
    /// Writes the count and then a line for each node. A null path is told apart from an empty one:
    /// "NULL" against "0". A node without a room shows empty brackets.
    /// </summary>
    public void DebugPrintPathNodeList(List<PathNode>? path, string title) => Log.Info(title + (path == null ? "NULL" :
        path.Count + string.Concat(path.Select(node => $"\n{node.NodePosition} @ {node.Room?.RoomType}({node.Room?.PropTempID})"))));
}

partial class DymanicObj
{
    static readonly Color cWay = new(255, 220, 80);

    /// <summary>What is left of the way, with a pole at its end and one at the next step.</summary>
    public void DrawWay()
    {
        // No way is drawn for somebody who isn't moving, or in a scene without navigation.
        if (mCurMoveState == EMoveState.None || MainSceneSystem.Instance.GetCurSceneNavigation() is not { } navigation) return;
        navigation.DebugDrawPathNodeList(mCurretnWaypointPath, cWay);
        navigation.DebugDrawPosition(mCurrentTargetPos, cWay);
        // The pole at the final node is left out during SimpleMoving, even if mFinalTargetPathNode
        // is set.
        if (mCurMoveState != EMoveState.SimpleMoving && mFinalTargetPathNode != null) navigation.DebugDrawTargetNode(mFinalTargetPathNode, cWay);
    }
}
