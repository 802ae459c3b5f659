namespace Orvelund.Game;

/// <summary>Beds: all of them together decide how large the crew may grow.</summary>
public sealed class LivingRoom : HomeRoomBase
{
    public RecordRoomLiving? GetCurRoomRecord => mCurRecord as RecordRoomLiving;
    public uint GetMaxResidentNum() => GetCurRoomRecord?.LimitResidentNum ?? 0;

    const uint cNoBed = 13001, cBedsSoon = 88264;
    /// <summary>The text that keeps a newcomer at the gangway.</summary>
    public static uint WhyNoBed =>
        MainSceneSystem.Instance.GetRoomsListByType(ERoomType.LivingRoom)?.Exists(static cabins => cabins.RoomLevel == 0) == true ? cBedsSoon : cNoBed;
}
