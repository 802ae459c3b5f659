using System.Numerics;

namespace Orvelund.Game;

/// <summary>Knows everything in the scene that can be touched.</summary>
public sealed class GAreaRecognizer
{
    /// <param name="point">pixels from the lower left</param>
    public WidgetReference? FindWidgetReference(Vector2 point, EWidgetReference kind = EWidgetReference.None) => null;
}
