namespace Orvelund.Game;

/// <summary>Where fighters gather: its level is the size of the team.</summary>
public sealed class FightReadyRoom : HomeRoomBase
{
    public RecordRoomFightReady? GetCurRoomRecord => mCurRecord as RecordRoomFightReady;
    public uint GetFighterNum() => GetCurRoomRecord?.LimitFighterNum ?? 0;
    public uint GetFighterNumByRoomLevel(uint level) => (TableHelper.GetRoomDetailRecord(mRoomType, level) as RecordRoomFightReady)?.LimitFighterNum ?? 0;
}
