namespace Orvelund.Game;

/// <summary>Makes water.</summary>
public sealed class WaterRoom : ProductionRoom
{
    public RecordRoomWater? GetCurRoomRecord => default;
    public RecordRoomWater? GetNextRoomRecord => default;
}
