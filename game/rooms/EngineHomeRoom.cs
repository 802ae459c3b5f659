namespace Orvelund.Game;

/// <summary>The model of a room of the home ship.</summary>
public sealed class EngineHomeRoom : EngineRoomSection<EngineHomeRoomMono>;
