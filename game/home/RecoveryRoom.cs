/*
 * Produces resource 3 and gives its level rows as RecordRoomRecovery, or null when the cast fails.
 */
namespace Orvelund.Game;

/// <summary>Makes metal of scrap.</summary>
public sealed class RecoveryRoom() : ProductionRoom(resource: 3)
{
    public RecordRoomRecovery? GetCurRoomRecord => mCurRecord as RecordRoomRecovery;
    public RecordRoomRecovery? GetNextRoomRecord => mNextRecord as RecordRoomRecovery;
}
