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

    /// <summary>May anything between these corners be in the picture?</summary>
    public bool Sees(Vector3 min, Vector3 max)
    {
        if (Projection.M34 == 0 || Camera.M33 < 0.9f) return SeesAnyway(min, max);
        var (near, far) = (min - Eye, max - Eye);          // quicker, and enough for cameras that look straight ahead, as the game's do
        if (far.Z <= 0) return false;
        float right = far.Z / Projection.M11, up = far.Z / Projection.M22;               // half of what the picture shows at the far side
        return near.X <= right && far.X >= -right && near.Y <= up && far.Y >= -up;
    }

    bool SeesAnyway(Vector3 min, Vector3 max)
    {
        var (x, y, z, w) = (Column(Matrix.M11, Matrix.M21, Matrix.M31, Matrix.M41), Column(Matrix.M12, Matrix.M22, Matrix.M32, Matrix.M42),
            Column(Matrix.M13, Matrix.M23, Matrix.M33, Matrix.M43), Column(Matrix.M14, Matrix.M24, Matrix.M34, Matrix.M44));
        return In(w + x) && In(w - x) && In(w + y) && In(w - y) && In(w + z) && In(w - z);

        static Vector4 Column(float a, float b, float c, float d) => new(a, b, c, d);
        bool In(Vector4 side) =>
            side.X * (side.X > 0 ? max.X : min.X) + side.Y * (side.Y > 0 ? max.Y : min.Y) + side.Z * (side.Z > 0 ? max.Z : min.Z) + side.W >= 0;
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
