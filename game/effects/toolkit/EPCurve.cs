using System.Numerics;

namespace Orvelund.Game;

/// <summary>A soft line through points.</summary>
static class EPCurve
{
    /// <summary>From start to end as the time goes from 0 to 1.</summary>
    public static Vector4 CatmullRom(Vector4 previous, Vector4 start, Vector4 end, Vector4 next, float elapsedTime)
    {
        float u = elapsedTime, u2 = u * u, u3 = u2 * u;
        return previous * (u2 - 0.5f * u3 - 0.5f * u) + start * (1.5f * u3 - 2.5f * u2 + 1) + end * (0.5f * u + 2 * u2 - 1.5f * u3) + next * (0.5f * u3 - 0.5f * u2);
    }

    /// <summary>A time that begins anew after each length.</summary>
    public static float Repeat(float x, float length) => Math.Clamp(x - MathF.Floor(x / length) * length, 0, length);
}
