namespace Orvelund.Game;

/// <summary>Where fighters gather: its level is the size of the team.</summary>
public sealed class FightReadyRoom : HomeRoomBase
{
    public RecordRoomFightReady? GetCurRoomRecord => default;
    public RecordRoomFightReady? GetNextRoomRecord => default;
    public uint GetFighterNum() => default;
    public uint GetFighterNumByRoomLevel(uint level) => default;
}
