using System.Numerics;

namespace Orvelund.Engine;

/// <summary>A cut-out in the sheet of paper shapes.</summary>
public sealed class Shape : Asset { public Vector4 Uv; }
