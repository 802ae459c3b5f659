/*
 * Produces resource 0 and gives its level rows in their own type, or null when a row is missing or
 * of another type.
 */
namespace Orvelund.Game;

/// <summary>Makes power.</summary>
public sealed class GeothermalRoom() : ProductionRoom(resource: 0)
{
    public RecordRoomGeothermal? GetCurRoomRecord => mCurRecord as RecordRoomGeothermal;
    public RecordRoomGeothermal? GetNextRoomRecord => mNextRecord as RecordRoomGeothermal;
}
