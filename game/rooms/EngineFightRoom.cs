namespace Orvelund.Game;

/// <summary>The model of a room of a fight map.</summary>
public sealed class EngineFightRoom : EngineRoomSection<EngineFightRoomMono>;
