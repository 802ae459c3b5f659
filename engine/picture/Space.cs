using System.Numerics;

namespace Orvelund.Engine;

/// <summary>
/// The one place that knows directions. World: x right, y up, z away from the viewer; yaw 0 looks away, 90 to the right.
/// Screen: pixels from the lower left. Interface: units from the upper left.
/// </summary>
public static class Space
{
    public const float Degree = MathF.PI / 180;

    public static Quaternion Rotation(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * Degree, angles.X * Degree, angles.Z * Degree);

    public static Vector3 Angles(Quaternion q) => new Vector3(
        MathF.Asin(Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1)),
        MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
        MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z))) / Degree;

    /// <summary>Turns z along the first vector, and y as near to the second as that allows.</summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        forward = Direction(forward);
        if (forward == default) return Quaternion.Identity;
        var right = Direction(Vector3.Cross(up, forward));
        if (right == default) right = Direction(Vector3.Cross(MathF.Abs(forward.Y) < 0.99f ? Vector3.UnitY : Vector3.UnitZ, forward));
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }
    /// <summary>One unit that way; nothing for no way at all.</summary>
    public static Vector3 Direction(Vector3 way) => way.Length() is var length && length > 1e-5f ? way / length : default;

    public static Matrix4x4 Matrix(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var m = Matrix4x4.CreateFromQuaternion(rotation);
        m.X *= scale.X; m.Y *= scale.Y; m.Z *= scale.Z;
        m.Translation = position;
        return m;
    }

    /// <summary>Left-handed world to the clip space of OpenGL: the only place where the two meet.</summary>
    public static Matrix4x4 Perspective(float fov, float aspect, float near, float far)
    {
        float y = 1 / MathF.Tan(fov * Degree / 2), d = far - near;
        return new(y / aspect, 0, 0, 0, 0, y, 0, 0, 0, 0, (far + near) / d, 1, 0, 0, -2 * far * near / d, 0);
    }
    /// <summary>The same without depth: what is far away is as large as what is near.</summary>
    /// <param name="size">half of what is seen from bottom to top</param>
    public static Matrix4x4 Parallel(float size, float aspect, float near, float far) =>
        new(1 / (size * aspect), 0, 0, 0, 0, 1 / size, 0, 0, 0, 0, 2 / (far - near), 0, 0, 0, -(far + near) / (far - near), 1);
    /// <summary>Pixels from the upper left to clip space.</summary>
    public static Matrix4x4 Screen(float width, float height) => new(2 / width, 0, 0, 0, 0, -2 / height, 0, 0, 0, 0, 1, 0, -1, 1, 0, 1);

    /// <summary>Figures seen from the side are drawn at 60° to the viewer instead of 90°: faces stay visible.</summary>
    public static float Shown(float yaw)
    {
        float side = MathF.IEEERemainder(yaw - 180, 360);  // 0 looks at the viewer
        return 180 + (MathF.Abs(side) <= 90 ? side * 2 / 3 : MathF.CopySign(60 + (MathF.Abs(side) - 90) * 4 / 3, side));
    }
}
