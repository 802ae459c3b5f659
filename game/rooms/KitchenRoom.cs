namespace Orvelund.Game;

/// <summary>Makes food.</summary>
public sealed class KitchenRoom : ProductionRoom;
