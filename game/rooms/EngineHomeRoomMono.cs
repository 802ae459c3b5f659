namespace Orvelund.Game;

/// <summary>The section of a home room.</summary>
public sealed class EngineHomeRoomMono : EngineRoomSectionMono;

/// <summary>The section of a room of a fight map.</summary>
public sealed class EngineFightRoomMono : EngineRoomSectionMono;
