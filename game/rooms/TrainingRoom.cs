namespace Orvelund.Game;

/// <summary>Crew members gain levels here, as far as the room's own level allows.</summary>
public sealed class TrainingRoom : HomeRoomBase
{
    public RecordRoomTraining? GetCurRoomRecord => mCurRecord as RecordRoomTraining;
    public uint GetLimitRoleLevel() => GetCurRoomRecord?.LimitRoleLevel ?? 0;
}
