namespace Orvelund.Game;

/// <summary>Crew members improve active skill, strength in fights and work here.</summary>
public sealed class ResearchRoom : HomeRoomBase
{
    public RecordRoomResearch? GetCurRoomRecord => default;
    public RecordRoomResearch? GetNextRoomRecord => default;
    public uint GetLimitSkillStrengthenLevel() => default;
    public uint GetLimitFightStrengthenLevel() => default;
    public uint GetLimitToolStrengthenLevel() => default;
}
