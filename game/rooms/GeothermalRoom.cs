namespace Orvelund.Game;

/// <summary>Makes power.</summary>
public sealed class GeothermalRoom : ProductionRoom;
