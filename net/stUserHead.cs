namespace Orvelund.Net;

/// <summary>The picture by which others know a player.</summary>
public sealed class stUserHead : WireRecord { public byte head, frame; }
