namespace Orvelund.Game;

/// <summary>The marker of a place where a room can be built.</summary>
public sealed class EngineBuildZone : EngineBase
{
    public EngineBuildZoneMono? PropBuildZoneMono { get; private set; }
}
