/*
 * Passes resource 2 to ProductionRoom and shows the inherited records as water records, or null
 * when they are of another type.
 */
namespace Orvelund.Game;

/// <summary>Makes water.</summary>
public sealed class WaterRoom() : ProductionRoom(resource: 2)
{
    public RecordRoomWater? GetCurRoomRecord => mCurRecord as RecordRoomWater;
    public RecordRoomWater? GetNextRoomRecord => mNextRecord as RecordRoomWater;
}
