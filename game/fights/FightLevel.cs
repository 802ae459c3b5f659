using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The level that a place asks for, beside the one that the team has.</summary>
public static class FightLevel
{
    static readonly Color cStrong = new(120, 225, 40), cFair = new(255, 197, 50), cWeak = new(255, 138, 106);

    /// <summary>On average; 0 without a team.</summary>
    public static int OfTeam()
    {
        var team = MainDataManager.Instance.GetFightRoleData();
        return team.Count == 0 ? 0 : (int)Math.Round(team.Average(role => (double)MainDataManager.Instance.GetSavedRoleLevel(role)));
    }

    /// <summary>"Lv.6" in green when the team is up to it, in red when it would only lose.</summary>
    public static void Show(Text label, RecordMapData map)
    {
        label.Words = Words(map.NeedLevel);
        label.Color = (OfTeam() - (int)map.NeedLevel) switch { >= 0 => cStrong, >= -2 => cFair, _ => cWeak };
    }
    public static string Words(uint level) => TableHelper.GetTextByYYBID(10203) + level;
}
