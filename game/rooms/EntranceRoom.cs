namespace Orvelund.Game;

/// <summary>A hall at the main door. Nothing happens there.</summary>
public sealed class EntranceRoom : HomeRoomBase;
