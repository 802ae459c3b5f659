namespace Orvelund.Game;

/// <summary>Crew members improve their passive skills here.</summary>
public sealed class LibraryRoom : HomeRoomBase
{
    public RecordRoomLibrary? GetCurRoomRecord => mCurRecord as RecordRoomLibrary;
    public uint GetLimitAbilityLevel() => GetCurRoomRecord?.LimitAbilityLevel ?? 0;
}
