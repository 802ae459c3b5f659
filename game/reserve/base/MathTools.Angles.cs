using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// Angles on the ground and on the screen, and colours in one number.
partial class MathTools
{
    const float cDegrees = 180 / MathF.PI;

    /// <summary>-180 to 180 degrees about the up axis.</summary>
    public static float CalRotAngleNoY(Vector3 fromVec, Vector3 toVec) =>
        MathF.Atan2(fromVec.Z * toVec.X - fromVec.X * toVec.Z, fromVec.X * toVec.X + fromVec.Z * toVec.Z) * cDegrees;

    /// <summary>0 to 360 degrees from the forward axis.</summary>
    public static float CalDirectionToAngle(Vector3 vec) => CalRotAngleNoY(Vector3.UnitZ, vec) is var angle && angle < 0 ? angle + 360 : angle;

    /// <summary>More than 0 and up to 360 degrees from the x axis, against the clock.</summary>
    public static float CalVector2Angle(Vector2 fromPos, Vector2 toPos)
    {
        float angle = MathF.Atan2(toPos.Y - fromPos.Y, toPos.X - fromPos.X) * cDegrees;
        return angle > 0 ? angle : angle + 360;
    }

    /// <summary>Whether the target lies between both angles, on the shorter way round.</summary>
    public static bool CheckAngleInRange(float range1, float range2, float target)
    {
        var (low, high) = (Math.Min(range1, range2), Math.Max(range1, range2));
        return high - low > 180 ? target <= low || target >= high : low < target && target < high;
    }

    public static Color ARGBToColor(uint val) => new((byte)(val >> 16), (byte)(val >> 8), (byte)val, (byte)(val >> 24));
}
