using System.Numerics;

namespace Orvelund.Game;

/// <summary>A cell of the fog: x across, y along.</summary>
public readonly record struct FOWMapPos(int x, int y);

/// <summary>What one explorer sees.</summary>
public sealed class FOWFieldData(Vector3 position, float radius)
{
    public readonly float radiusSquare = radius * radius;
    public Vector3 position = position;
    public float radius = radius;
}
