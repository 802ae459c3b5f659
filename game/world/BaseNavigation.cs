namespace Orvelund.Game;

/// <summary>Finds the way between two path nodes. One search at a time: its scores lie on the nodes.</summary>
public class BaseNavigation
{
    /// <returns>from origin to target, both included, or nothing; give it back with <see cref="ReleasePath"/></returns>
    public virtual List<PathNode>? FindPath(PathNode originNode, PathNode targetNode, bool considerNonActiveNodes) => null;
    public void ReleasePath(ref List<PathNode>? path) => path = null;
}
