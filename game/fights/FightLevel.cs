using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The level that a place asks for, beside the one that the team has.</summary>
public static class FightLevel
{
    const uint cNeeds = 83524;
    static readonly Color cStrong = new(120, 225, 40), cFair = new(255, 197, 50), cWeak = new(255, 138, 106), cOpen = new(247, 236, 212);

    static List<uint> Team => MainDataManager.Instance.GetFightRoleData();

    /// <summary>On average; 0 without a team.</summary>
    public static int OfTeam() => Team.Count == 0 ? 0 : (int)Math.Round(Team.Average(static role => (double)MainDataManager.Instance.GetSavedRoleLevel(role)));
    public static bool IsTeamSmall(RecordMapData map) => Team.Count < map.NeedTeam;
    /// <summary>Against this great stray somebody else would do better.</summary>
    public static bool IsTeamUnfit(RecordMapData map) => Team.Contains(map.WorseRole) && !Team.Contains(map.BetterRole);
    /// <summary>Levels above what the place asks for; who is in the wrong place counts for one.</summary>
    public static int Above(RecordMapData map) => OfTeam() - (int)map.NeedLevel - (IsTeamUnfit(map) ? 1 : 0);

    /// <summary>"3 × Lv.6" in green when everybody is up to it, in red when they would only lose, in yellow when it may go either way or one more of those aboard would do. Before there is a team nothing is wrong yet.</summary>
    public static void Show(Text label, RecordMapData map)
    {
        label.Words = TableHelper.GetTextByYYBID(cNeeds, map.NeedTeam, map.NeedLevel);
        int missing = (int)map.NeedTeam - Team.Count, above = Above(map);
        label.Color = Team.Count == 0 ? cOpen
            : missing > 0 ? missing == 1 && above >= 0 && MainDataManager.Instance.GetHasRoleNum() >= map.NeedTeam ? cFair : cWeak
            : above > 0 || above == 0 && Team.TrueForAll(role => MainDataManager.Instance.GetSavedRoleLevel(role) >= map.NeedLevel) ? cStrong : above >= -1 ? cFair : cWeak;
    }
}
