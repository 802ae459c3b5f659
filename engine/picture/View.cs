using System.Numerics;

namespace Orvelund.Engine;

/// <summary>How one camera sees in this frame.</summary>
public readonly record struct View(Matrix4x4 Camera, Matrix4x4 Projection, int Width, int Height)
{
    public Vector3 Eye => Camera.Translation;
    public Matrix4x4 Matrix { get; } = Invert(Camera) * Projection;
    static Matrix4x4 Invert(Matrix4x4 m) { Matrix4x4.Invert(m, out var inverse); return inverse; }

    /// <summary>Pixels from the lower left; z is the distance along the view axis.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var c = Vector4.Transform(world, Matrix);
        var depth = Vector3.Dot(world - Eye, Vector3.Normalize(new(Camera.M31, Camera.M32, Camera.M33)));
        return new((c.X / c.W + 1) / 2 * Width, (c.Y / c.W + 1) / 2 * Height, depth);
    }

    /// <summary>May anything between these corners be in the picture? For cameras that look straight ahead, as all of ours do.</summary>
    public bool Sees(Vector3 min, Vector3 max)
    {
        var (near, far) = (min - Eye, max - Eye);
        if (far.Z <= 0) return false;
        float right = far.Z / Projection.M11, up = far.Z / Projection.M22;               // half of what the picture shows at the far side
        return near.X <= right && far.X >= -right && near.Y <= up && far.Y >= -up;
    }

    /// <summary>The point that a pixel shows at a distance along the view axis.</summary>
    public Vector3 ToWorld(Vector2 screen, float depth)
    {
        var w = Projection.M34 == 0 ? 1 : depth;
        var x = (2 * screen.X / Width - 1) * w / Projection.M11;
        var y = (2 * screen.Y / Height - 1) * w / Projection.M22;
        return Vector3.Transform(new Vector3(x, y, depth), Camera);
    }
}
