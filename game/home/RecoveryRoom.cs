namespace Orvelund.Game;

/// <summary>Makes metal.</summary>
public sealed class RecoveryRoom : ProductionRoom
{
    public RecordRoomRecovery? GetCurRoomRecord => default;
    public RecordRoomRecovery? GetNextRoomRecord => default;
}
