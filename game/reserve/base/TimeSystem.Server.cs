using Orvelund.Engine;
using Orvelund.Net;

namespace Orvelund.Game;

// The server's clock: the last time that a server told, and the real time since. And its calendar.
partial class TimeSystem
{
    uint m_qwLastConfirmTimer;                             // seconds since 1970
    double m_fTimer;                                       // real time at which that arrived

    public void SetServerGameTime(uint time) => (m_qwLastConfirmTimer, m_fTimer) = (time, App.Current.Clock.RealNow);
    public uint GetLastConfirmTimer() => m_qwLastConfirmTimer;
    public uint GetTimestamp() => m_qwLastConfirmTimer + (uint)(App.Current.Clock.RealNow - m_fTimer);

    const uint cHeartBeat = 15000;                         // milliseconds of the game between two words about the time
    uint m_dwTimeHeartBeat;
    /// <summary>Tells the server the time again and again; only a game that is online has one to tell.</summary>
    internal void UpdateHeartBeat() { if (sGetTimeElapsed() - m_dwTimeHeartBeat >= cHeartBeat && GameStateManager.Instance.IsInGameRun()) ConfirmGameTime(); }
    /// <summary>Tells the server what time it is here.</summary>
    public void ConfirmGameTime()
    {
        m_dwTimeHeartBeat = sGetTimeElapsed();
        NetSystem.Instance.SendCmd(new TimerClientCmd.stUserGameTimeTimerClientCmd { mGameSecTime = GetTimestamp() });
    }

    /// <summary>The server's clock as the player's calendar shows it.</summary>
    public stGameDateTime GetDateTime() => timeGetTimeData(GetTimestamp());
    public static stGameDateTime timeGetTimeData(ulong qwSecond) => new(DateTime.UnixEpoch.AddSeconds(qwSecond).ToLocalTime());

    /// <summary>Ticks of a date in the player's time, and the seconds since 1970 at which it comes.</summary>
    public static long GreenTimeToUnixTime(stGameDateTime time) => time.ToDateTime().Ticks;
    public static long GreenTimeToUnixTime(int year, int month, int day, int hour, int min, int sec) => new DateTime(year, month, day, hour, min, sec).Ticks;
    public static double GreenTimeToUnixTimeBySpan(stGameDateTime time) => _Span(time.ToDateTime());
    public static double GreenTimeToUnixTimeBySpan(int year, int month, int day, int hour, int min, int sec) => _Span(new(year, month, day, hour, min, sec));
    static double _Span(DateTime local) => (local.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds;
    public long GetCurUnixTime() => GreenTimeToUnixTime(GetDateTime());

    public static int GetCurrMonthHasDay(int _year, int _month) => DateTime.DaysInMonth(_year, _month);
    /// <summary>Monday is 1, Sunday 7.</summary>
    public static uint ReturnWeekDay(uint iYear, uint iMonth, uint iDay)
    {
        if (iYear == 0 || iMonth == 0 || iDay == 0) return 1;
        LoggerHelper.Debug($"year:{iYear}  month:{iMonth}  day:{iDay}");
        return ((uint)new DateTime((int)iYear, (int)iMonth, (int)iDay).DayOfWeek + 6) % 7 + 1;
    }
}

// The same clock under the second name by which it is asked for.
partial class GameTimeSystem
{
    public void SetServerGameTime(uint time) => TimeSystem.Instance.SetServerGameTime(time);
    public uint GetTimestamp() => TimeSystem.Instance.GetTimestamp();
    public uint GetLastConfirmTimer() => TimeSystem.Instance.GetLastConfirmTimer();
    public void ConfirmGameTime() => TimeSystem.Instance.ConfirmGameTime();
    public static uint ReturnWeekDay(uint iYear, uint iMonth, uint iDay) => TimeSystem.ReturnWeekDay(iYear, iMonth, iDay);
    public static int GetCurrMonthHasDay(int iYear, int iMonth) => TimeSystem.GetCurrMonthHasDay(iYear, iMonth);
}
