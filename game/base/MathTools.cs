using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Distances on the ground, and chances.</summary>
public static partial class MathTools
{
    public static float CalDistanceNoY(Vector3 srcPos, Vector3 tarPos) => Vector2.Distance(new(srcPos.X, srcPos.Z), new(tarPos.X, tarPos.Z));

    /// <summary>Draws whether something with this chance (0 to 1) happens.</summary>
    public static bool IsFitRate(float targetRate) =>
        targetRate >= 1 || MathF.Round(App.Current.Random.NextSingle() * 1000) < MathF.Round(targetRate * 1000);
}
