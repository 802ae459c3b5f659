using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The server's clock: the last time that a server told, and the real time since. It also gives the scaled game time.</summary>
public sealed class TimeSystem : GameSystemBase
{
    public static TimeSystem Instance => App.Current.Single<TimeSystem>();

    uint m_qwLastConfirmTimer;                             // seconds since 1970
    double m_fTimer;                                       // real time at which that arrived

    /// <summary>Scaled game time in milliseconds.</summary>
    public static uint sGetTimeElapsed() => (uint)(long)(App.Current.Clock.Now * 1000);
    /// <summary>Real seconds since the start; the same for everybody within a frame.</summary>
    public static float sGetCurRealTimePos() => (float)App.Current.Clock.RealNow;

    public void SetServerGameTime(uint time) => (m_qwLastConfirmTimer, m_fTimer) = (time, App.Current.Clock.RealNow);
    public uint GetLastConfirmTimer() => m_qwLastConfirmTimer;
    public uint GetTimestamp() => m_qwLastConfirmTimer + (uint)(App.Current.Clock.RealNow - m_fTimer);
    /// <summary>The server's clock as the player's calendar shows it.</summary>
    public stGameDateTime GetDateTime() => timeGetTimeData(GetTimestamp());
    public stGameDateTime timeGetTimeData(ulong qwSecond) => new(DateTime.UnixEpoch.AddSeconds(qwSecond).ToLocalTime());

    /// <summary>Ticks of a date, and seconds from the beginning of 1970 in the player's time to it.</summary>
    public static long GreenTimeToUnixTime(stGameDateTime time) => time.ToDateTime().Ticks;
    public static double GreenTimeToUnixTimeBySpan(stGameDateTime time) => (time.ToDateTime() - DateTime.UnixEpoch.ToLocalTime()).TotalSeconds;
    public long GetCurUnixTime() => GreenTimeToUnixTime(GetDateTime());

    public static int GetCurrMonthHasDay(int _year, int _month) => DateTime.DaysInMonth(_year, _month);
    /// <summary>Monday is 1, Sunday 7.</summary>
    public static uint ReturnWeekDay(uint iYear, uint iMonth, uint iDay) =>
        iYear == 0 || iMonth == 0 || iDay == 0 ? 1 : ((uint)new DateTime((int)iYear, (int)iMonth, (int)iDay).DayOfWeek + 6) % 7 + 1;
}
