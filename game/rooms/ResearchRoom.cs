namespace Orvelund.Game;

/// <summary>Crew members improve their active skill, their fighting and their work here.</summary>
public sealed class ResearchRoom : HomeRoomBase
{
    public RecordRoomResearch? GetCurRoomRecord => mCurRecord as RecordRoomResearch;
    public uint GetLimitSkillStrengthenLevel() => GetCurRoomRecord?.LimitSkillStrengthenLevel ?? 0;
    public uint GetLimitFightStrengthenLevel() => GetCurRoomRecord?.LimitFightStrengthenLevel ?? 0;
    public uint GetLimitToolStrengthenLevel() => GetCurRoomRecord?.LimitToolStrengthenLevel ?? 0;
}
