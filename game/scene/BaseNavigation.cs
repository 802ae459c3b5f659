using System.Numerics;

namespace Orvelund.Game;

/// <summary>Finds the way between two path nodes. One search at a time: its scores lie on the nodes.</summary>
public partial class BaseNavigation
{
    int search;                                            // tells the marks of this search from older ones

    /// <returns>from origin to target, both included, or nothing; give it back with <see cref="ReleasePath"/></returns>
    public virtual List<PathNode>? FindPath(PathNode originNode, PathNode targetNode, bool considerNonActiveNodes)
    {
        var path = GetEmptyPath();
        if (originNode == targetNode) { path.Add(originNode); return path; }
        var open = GetEmptyPath();
        search++;
        Reach(originNode, null, 0);
        while (open.Count > 0)
        {
            int best = 0;
            for (int i = 1; i < open.Count; i++) if (open[i].ScoreF < open[best].ScoreF) best = i;
            var node = open[best];
            if (node == targetNode) break;
            open.RemoveAt(best);                           // keeps the order: among equals the oldest goes first
            node.Closed = true;
            foreach (var next in node.PathNeighbors)
            {
                bool known = next.Search == search;
                if (known && next.Closed || !next.IsActive && !considerNonActiveNodes) continue;
                float score = node.ScoreG + CalculateCost(node, next);
                if ((!known || score < next.ScoreG) && CanNavigate(next, targetNode)) Reach(next, node, score);
            }
        }
        if (open.Count == 0) ReleasePath(ref path);
        else
        {
            for (var node = targetNode; node != null; node = node.PathParent) path.Add(node);
            path.Reverse();
            RemoveRedundancyNodes(path);
        }
        ListPool<PathNode>.Release(open);
        return path;

        void Reach(PathNode node, PathNode? from, float score)
        {
            if (node.Search != search) { (node.Search, node.Closed) = (search, false); open.Add(node); }
            (node.PathParent, node.ScoreG, node.ScoreF) = (from, score, score + CalculateCost(node, targetNode));
        }
    }

    /// <summary>Whether a way may lead over a node that the search has just reached.</summary>
    protected virtual bool CanNavigate(PathNode pathNode, PathNode targetPathNode) => true;

    /// <summary>Two nodes on one spot make people stumble: the second is left out and the first is linked past it.</summary>
    protected virtual void RemoveRedundancyNodes(List<PathNode> path)
    {
        for (int i = path.Count - 3; i >= 0; i--)
        {
            if (!IsOverlapped(path[i], path[i + 1])) continue;
            path[i + 2].PathParent = path[i];
            path[i].AddPathNode(path[i + 2]);
            path.RemoveAt(i + 1);
        }
    }

    protected virtual bool IsOverlapped(PathNode a, PathNode b) =>
        a.NodePosition.X == b.NodePosition.X && a.NodePosition.Z == b.NodePosition.Z &&
        a.Room is not { RoomType: ERoomType.Elevator } && b.Room is not { RoomType: ERoomType.Elevator };     // a shaft has all its decks on one spot

    static float CalculateCost(PathNode a, PathNode b) => Vector3.Distance(a.NodePosition, b.NodePosition);

    public static List<PathNode> GetEmptyPath() => ListPool<PathNode>.Get();
    public void ReleasePath(ref List<PathNode>? path)
    {
        if (path != null) ListPool<PathNode>.Release(path);
        path = null;
    }
}
