using System.Numerics;

namespace Orvelund.Game;

/// <summary>A point of a trail or a path: place and half width, direction and the other half width, drift.</summary>
public sealed class Vector11
{
    public Vector4 xyzw, rgba;
    public Vector3 abr;
    public Vector3 xyz { get => new(xyzw.X, xyzw.Y, xyzw.Z); set => xyzw = new(value, xyzw.W); }
    public Vector3 rgb { get => new(rgba.X, rgba.Y, rgba.Z); set => rgba = new(value, rgba.W); }
}
