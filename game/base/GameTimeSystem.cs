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

    /// <summary>"45s", "2m 5s"; from an hour on in whole minutes, rounded up: "1h 1m".</summary>
    public static string FormatTime(int totalSeconds)
    {
        if (totalSeconds <= 0) return "0s";
        int minutes = totalSeconds / 60, seconds = totalSeconds % 60;
        if (totalSeconds < 3600) return _Join(minutes, "m", seconds, "s");
        if (seconds > 0) minutes++;
        return _Join(minutes / 60, "h", minutes % 60, "m");
    }
    static string _Join(int large, string largeUnit, int small, string smallUnit) =>
        (large > 0 ? large + largeUnit : "") + (large > 0 && small > 0 ? " " : "") + (small > 0 ? small + smallUnit : "");

    /// <summary>Only the largest unit.</summary>
    public static string FormatLastTime(int totalSeconds) => totalSeconds switch
    {
        >= 3600 => totalSeconds / 3600 + "h",
        >= 60 => totalSeconds / 60 + "m",
        > 0 => totalSeconds + "s",
        _ => "0s"
    };
}
