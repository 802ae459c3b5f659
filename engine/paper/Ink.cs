using System.Numerics;

namespace Orvelund.Engine;

/// <summary>Three colours with one meaning: light half, dark half and rim of a folded paper. Its number is its place in the sheet.</summary>
public sealed class Ink : Asset { public int Number; public Vector3 Light, Dark, Rim; }
