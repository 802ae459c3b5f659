using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Its node rides on the ribbon above it.</summary>
public sealed class TrailBinding : Component
{
    public float t = 1;                                    // 0 at the tail, 1 at the head
    public bool FolowPath;                                 // also turns along the path
}
