using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The level that a place asks for, beside the one that the team has.</summary>
public static class FightLevel
{
    const uint cNeeds = 83524, cTrain = 83531, cMore = 83538, cMorePlaces = 88243, cBetter = 87905, cBetterLater = 87906, cOneMoreLevel = 88290;
    static readonly Color cStrong = new(120, 225, 40), cFair = new(255, 197, 50), cWeak = new(255, 138, 106), cOpen = new(247, 236, 212);

    static List<uint> Team => MainDataManager.Instance.GetFightRoleData();
    static bool _IsAboard(uint role) => MainDataManager.Instance.GetHasRoleData().Contains(role);
    static uint _Level(uint role) => MainDataManager.Instance.GetSavedRoleLevel(role);

    /// <summary>How many may go at once.</summary>
    public static uint MusterPlaces() =>
        MainDataManager.Instance.GetAllSavedRoomData().FirstOrDefault(static room => room.RoomType == (uint)ERoomType.FightReady) is { } muster
            && TableHelper.GetRoomDetailRecord(ERoomType.FightReady, muster.RoomLevel) is RecordRoomFightReady level ? level.LimitFighterNum : 0;
    static List<uint> _BestOfCrew(RecordMapData map) =>
        [.. MainDataManager.Instance.GetHasRoleData().OrderByDescending(_Level).Take((int)Math.Min(map.NeedTeam, MusterPlaces()))];

    /// <summary>The level of the team on average; 0 without one.</summary>
    public static int OfTeam() => _Of(Team);
    static int _Of(List<uint> team) => team.Count == 0 ? 0 : (int)Math.Round(team.Average(static role => (double)_Level(role)));
    static bool _IsTeamSmall(RecordMapData map) => Team.Count < map.NeedTeam;
    /// <summary>The team is too small and cannot grow before the muster room does.</summary>
    public static bool IsMusterSmall(RecordMapData map) => _IsTeamSmall(map) && MusterPlaces() <= Team.Count;
    /// <summary>Against this great stray somebody else would do better.</summary>
    public static bool IsTeamUnfit(RecordMapData map) => _IsUnfit(Team, map);
    static bool _IsUnfit(List<uint> team, RecordMapData map) => team.Contains(map.WorseRole) && !team.Contains(map.BetterRole);
    /// <summary>Levels above what the place asks for; who is in the wrong place counts for one.</summary>
    public static int Above(RecordMapData map) => _Above(Team, map);
    static int _Above(List<uint> team, RecordMapData map) => _Of(team) - (int)map.NeedLevel - (_IsUnfit(team, map) ? 1 : 0);

    const uint cHard = 17;                                 // from this level on a team that is just good enough may lose

    static bool _IsSafe(List<uint> team, RecordMapData map, int above) => _IsUnfit(team, map) ? above > 0 && !_IsAboard(map.BetterRole)
        : above > 0 || above == 0 && map.NeedLevel < cHard && team.TrueForAll(role => _Level(role) >= map.NeedLevel);

    /// <summary>
    /// "3 × Lv.6" in green when everybody is up to it, in red when they would only lose,
    /// in yellow when it may go either way or one more of those aboard would do. Before there is a team nothing is wrong yet.
    /// </summary>
    /// <param name="isTeamChosen">else it is about the best of the crew</param>
    public static void Show(Text label, RecordMapData map, bool isTeamChosen = false)
    {
        var team = isTeamChosen ? Team : _BestOfCrew(map);
        label.Words = TableHelper.GetTextByYYBID(cNeeds, map.NeedTeam, map.NeedLevel);
        int missing = (int)map.NeedTeam - team.Count, above = _Above(team, map);
        label.Color = team.Count == 0 ? cOpen
            : missing > 0 ? missing == 1 && above >= 0 && MainDataManager.Instance.GetHasRoleNum() >= map.NeedTeam ? cFair : cWeak
            : _IsSafe(team, map, above) ? cStrong : above >= -1 ? cFair : cWeak;
    }

    // ---- what would help, said before a fight and after a lost one
    /// <summary>Places, people or levels that the team plainly lacks here.</summary>
    /// <returns>the words, and whether lessons help; nothing when it lacks none</returns>
    public static (string Words, bool IsLesson)? Missing(RecordMapData map)
    {
        int level = OfTeam();
        return IsMusterSmall(map) ? (TableHelper.GetTextByYYBID(cMorePlaces, map.NeedTeam, MusterPlaces()), false)
            : _IsTeamSmall(map) ? (TableHelper.GetTextByYYBID(cMore, map.NeedTeam), false)
            : level < map.NeedLevel ? (TableHelper.GetTextByYYBID(cTrain, map.NeedLevel, level), true) : null;
    }

    /// <summary>Who would do better here than somebody in the team, at once or after some lessons.</summary>
    /// <returns>the words, and whether it takes lessons; nothing when nobody aboard would</returns>
    public static (string Words, bool IsLesson)? Better(RecordMapData map)
    {
        if (!IsTeamUnfit(map) || !_IsAboard(map.BetterRole)) return null;
        bool isLater = _Level(map.BetterRole) + 1 < map.NeedLevel;
        return (TableHelper.GetTextByYYBID(isLater ? cBetterLater : cBetter, _Name(map.BetterRole), _Name(map.WorseRole)), isLater);
    }
    static string _Name(uint role) => TableHelper.GetRoleInfoRecord(role)?.RoleName ?? "";

    /// <summary>Why the level is not green for the chosen team; "" when it is, and before there is a team.</summary>
    public static string Doubt(RecordMapData map) =>
        Team.Count == 0 || !_IsTeamSmall(map) && _IsSafe(Team, map, Above(map)) ? ""
            : (Missing(map) ?? Better(map))?.Words ?? TableHelper.GetTextByYYBID(cOneMoreLevel);
}
