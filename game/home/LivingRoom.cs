namespace Orvelund.Game;

/// <summary>Beds: all of them together decide how large the crew may grow.</summary>
public sealed class LivingRoom : HomeRoomBase
{
    public RecordRoomLiving? GetCurRoomRecord => default;
    public RecordRoomLiving? GetNextRoomRecord => default;
    public uint GetMaxResidentNum() => default;
}
