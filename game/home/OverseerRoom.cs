namespace Orvelund.Game;

/// <summary>The bridge: its level decides what may be built.</summary>
public sealed class OverseerRoom : HomeRoomBase
{
    public RecordRoomOverseer? GetCurRoomRecord => default;
    public RecordRoomOverseer? GetNextRoomRecord => default;
    public string GetBuildingLimit() => "";
}
