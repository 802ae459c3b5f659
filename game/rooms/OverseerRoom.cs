namespace Orvelund.Game;

/// <summary>The bridge: its level decides what may be built.</summary>
public sealed class OverseerRoom : HomeRoomBase
{
    public RecordRoomOverseer? GetCurRoomRecord => mCurRecord as RecordRoomOverseer;
    public override uint GetUpgradeLevelCondition() => GetCurRoomRecord?.UpgradeLevelCondition ?? 0;
    /// <summary>How many rooms of each kind the ship may have: "type_count;…".</summary>
    public string GetBuildingLimit() => GetCurRoomRecord?.LimitBuildNum ?? "";
}
