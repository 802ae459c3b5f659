using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stamps in seconds since 1970, game time in milliseconds, and durations as players read them.</summary>
public sealed class GameTimeSystem : GameSystemBase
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
        if (totalSeconds >= 3600) totalSeconds = (int)Math.Min((totalSeconds + 59L) / 60 * 60, int.MaxValue);
        int hours = totalSeconds / 3600, minutes = totalSeconds % 3600 / 60, seconds = totalSeconds % 60;
        var text = hours > 0 ? hours + "h" : "";
        if (minutes > 0) text += (text == "" ? "" : " ") + minutes + "m";
        if (seconds > 0 && hours == 0) text += (text == "" ? "" : " ") + seconds + "s";
        return text;
    }

    /// <summary>Only the largest unit.</summary>
    public static string FormatLastTime(int totalSeconds) => totalSeconds switch
    {
        >= 3600 => totalSeconds / 3600 + "h",
        >= 60 => totalSeconds / 60 + "m",
        > 0 => totalSeconds + "s",
        _ => "0s"
    };
}
