namespace Orvelund.Game;

/// <summary>Makes water.</summary>
public sealed class WaterRoom : ProductionRoom;
