namespace Orvelund.Game;

/// <summary>Crew members improve their passive skills here.</summary>
public sealed class LibraryRoom : HomeRoomBase
{
    public RecordRoomLibrary? GetCurRoomRecord => default;
    public RecordRoomLibrary? GetNextRoomRecord => default;
    public uint GetLimitAbilityLevel() => default;
}
