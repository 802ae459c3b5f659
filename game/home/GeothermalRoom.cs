namespace Orvelund.Game;

/// <summary>Makes power.</summary>
public sealed class GeothermalRoom : ProductionRoom
{
    public RecordRoomGeothermal? GetCurRoomRecord => default;
    public RecordRoomGeothermal? GetNextRoomRecord => default;
}
