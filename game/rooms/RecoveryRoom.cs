namespace Orvelund.Game;

/// <summary>Makes metal of scrap.</summary>
public sealed class RecoveryRoom : ProductionRoom;
