/*
 * Produces resource 1 and gives its level rows as RecordRoomKitchen, or null when the cast fails.
 */
namespace Orvelund.Game;

/// <summary>Makes food.</summary>
public sealed class KitchenRoom() : ProductionRoom(resource: 1)
{
    public RecordRoomKitchen? GetCurRoomRecord => mCurRecord as RecordRoomKitchen;
    public RecordRoomKitchen? GetNextRoomRecord => mNextRecord as RecordRoomKitchen;
}
