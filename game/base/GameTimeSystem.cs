using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stamps in seconds since 1970, game time in milliseconds, and durations as players read them.</summary>
public sealed partial class GameTimeSystem : GameSystemBase
{
    public static GameTimeSystem Instance => App.Current.Single<GameTimeSystem>();

    /// <summary>Scaled game time in milliseconds.</summary>
    public static uint xtimeGetTime() => TimeSystem.sGetTimeElapsed();
    public static float GetCurRealTimePos() => TimeSystem.sGetCurRealTimePos();

    public static TimeSpan GetCurUtcTimeToSpan() => App.Current.Clock.Utc - DateTime.UnixEpoch;
    public static long GetCurTimestamp() => (long)GetCurUtcTimeToSpan().TotalSeconds;
    public DateTime GetCurDateTime() => App.Current.Clock.Utc.ToLocalTime();
    /// <summary>The stamp of the midnight with which the player's day began.</summary>
    public static long GetTodayTimestamp() => (long)(Instance.GetCurDateTime().Date.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds;

    const uint cSeconds = 86020, cMinutes = 86021, cHours = 86022;
    static string _Unit(uint text) => TableHelper.GetTextByYYBID(text);

    /// <summary>"45s", "2m 5s"; from an hour on in whole minutes, rounded up: "1h 1m".</summary>
    public static string FormatTime(int totalSeconds)
    {
        if (totalSeconds <= 0) return 0 + _Unit(cSeconds);
        int minutes = totalSeconds / 60, seconds = totalSeconds % 60;
        if (totalSeconds < 3600) return _Join(minutes, cMinutes, seconds, cSeconds);
        if (seconds > 0) minutes++;
        return _Join(minutes / 60, cHours, minutes % 60, cMinutes);
    }
    static string _Join(int large, uint largeUnit, int small, uint smallUnit)
    {
        if (small == 0) return large + _Unit(largeUnit);
        var rest = small + _Unit(smallUnit);
        return large == 0 ? rest : large + _Unit(largeUnit) + (AllCommonData.CurLanguage == ELanguageType.Lan_Chinese ? "" : " ") + rest;
    }

    /// <summary>A duration in its largest unit only: "5h", "2m".</summary>
    public static string FormatLastTime(int totalSeconds) => totalSeconds switch
    {
        >= 3600 => totalSeconds / 3600 + _Unit(cHours),
        >= 60 => totalSeconds / 60 + _Unit(cMinutes),
        > 0 => totalSeconds + _Unit(cSeconds),
        _ => 0 + _Unit(cSeconds)
    };
}
