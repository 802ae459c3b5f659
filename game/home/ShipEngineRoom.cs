namespace Orvelund.Game;

/// <summary>The ship's engine; from a certain level on invasions find the ship, and its alarm lights up.</summary>
public sealed class ShipEngineRoom : HomeRoomBase
{
    public RecordRoomShipEngine? GetCurRoomRecord => default;
    public RecordRoomShipEngine? GetNextRoomRecord => default;
}
