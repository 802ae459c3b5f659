/*
 * Checks timers that run on game time, callbacks that wait for a count of steps, short texts for
 * durations, and the clocks and calendars of TimeSystem and GameTimeSystem. The timer tests put a
 * TimerTickMono into the app first and then let time pass with Wait or Step. Changing Clock.Scale
 * shows which clocks follow game time and which run on when it stands still.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Timers, durations and calendars.</summary>
public class TimeTests
{
    [Fact]
    public void Timers_keep_game_time_and_may_end_themselves()
    {
        using var app = Stage.Empty();
        app.Keep.Add<TimerTickMono>();
        int beats = 0, once = 0, own = 0;
        uint self = 0;
        // The first number is the delay and the second the interval, both in milliseconds. This
        // callback throws on each beat and must still be called again.
        TimerManager.AddTimer(0, 100, () => { beats++; throw new Exception("does not stop the others"); });
        // Interval 0 means once. The 5 is handed to the callback, so a second call would show as
        // 10.
        TimerManager.AddTimer(1000, 0, n => once += n, 5);
        // The timer deletes itself inside its own third call, so own stays at 3.
        self = TimerManager.AddTimer(50, 50, () => { if (++own == 3) TimerManager.DelTimer(self); });
        for (int i = 0; i < 20; i++) TimerManager.DelTimer(TimerManager.AddTimer(5, 0, () => Assert.Fail("was deleted")));
        app.Wait(0.9);
        // One beat per 100 ms makes 9 in 0.9 seconds, and the single timer is not due before a
        // full second.
        Assert.Equal((9, 0, 3), (beats, once, own));
        app.Clock.Scale = 0;
        app.Wait(5);
        Assert.Equal(9, beats);
        app.Clock.Scale = 2;
        // 4.6 seconds at double speed are 9.2 of game time; with the 0.9 from before that makes
        // 101 beats.
        app.Wait(4.6);                                                           // together 10.1 seconds of game time, sixty frames each
        Assert.Equal((101, 5, 3), (beats, once, own));
    }

    [Fact]
    public void Timers_hand_over_what_they_were_given_until_all_are_forgotten()
    {
        using var app = Stage.Empty();
        app.Keep.Add<TimerTickMono>();
        var said = "";
        TimerManager.AddTimer(0, 0, (a, b) => said += a + b, "two", 2);
        TimerManager.AddTimer(0, 0, (a, b, c) => said += a + b + c, "three", 3, "! ");
        app.Step();
        Assert.Equal("three3! two2", said);                // of two that are due together the later one comes first
        TimerManager.AddTimer(0, 100, () => Assert.Fail("was forgotten"));
        // After the reset the repeating timer must stay silent for a whole second, and the ids
        // start again at 1.
        TimerManager.Reset();
        app.Wait(1);
        Assert.Equal(1u, TimerManager.AddTimer(0, 0, () => { }));
    }

    [Fact]
    public void Steps_of_game_time_are_counted_however_slow_the_pictures_are()
    {
        using var app = Stage.Empty();
        app.Keep.Add<TimerTickMono>();
        var timer = TimerTickMono.Instance!;
        var said = "";
        // The last argument is the count to wait, and those before it go to the callback. With 0
        // it runs in the next step of the app.
        timer.AddCallbackInFrames((a, b, c, d) => said += a + b + c + d, "n", "o", "w", " ", 0);
        timer.AddCallbackInFrames(text => said += text, "three ", 3);
        timer.AddCallbackInFrames((a, b) => said += a + b, "te", "n ", 10);
        app.Step(0.05);
        Assert.Equal("now ", said);
        app.Step(0.02);
        Assert.Equal("now three ", said);
        // One long picture must count for many steps: the callback that waits for 10 comes due
        // although only three pictures have been drawn.
        app.Step(0.3);                                     // three pictures a second, and time runs on
        Assert.Equal(("now three ten ", 0.37), (said, Math.Round(app.Clock.Now, 3)));
        timer.AddCallbackInFrames((a, b, c) => said += a + b + c, "ne", "v", "er", 1);
        timer.ClearAllCallBacks();
        // The step of 10 seconds moves the clock by only a third of a second, from 0.37 to 0.703.
        // The cleared callback must stay silent.
        app.Step(10);
        Assert.Equal(("now three ten ", 0.703), (said, Math.Round(app.Clock.Now, 3)));       // a night with a closed lid is no leap
    }

    /// <summary>
    /// FormatTime shows at most two units and rounds up to the minute from an hour on: 7170 seconds
    /// are 1h 59m 30s and become 2h. FormatLastTime keeps the largest unit and cuts off the rest,
    /// hence 1h. int.MaxValue is 596523h 14m 7s, so rounding up to 15m must not overflow.
    /// </summary>
    [Theory]
    [InlineData(-5, "0s", "0s")]
    [InlineData(45, "45s", "45s")]
    [InlineData(60, "1m", "1m")]
    [InlineData(125, "2m 5s", "2m")]
    [InlineData(3599, "59m 59s", "59m")]
    [InlineData(3600, "1h", "1h")]
    [InlineData(3601, "1h 1m", "1h")]
    [InlineData(7170, "2h", "1h")]
    [InlineData(int.MaxValue, "596523h 15m", "596523h")]
    public void Durations_are_short(int seconds, string text, string largest)
    {
        using var app = Captain.Reads();
        Assert.Equal(text, GameTimeSystem.FormatTime(seconds));
        Assert.Equal(largest, GameTimeSystem.FormatLastTime(seconds));
    }

    [Fact]
    public void The_day_begins_at_the_players_midnight()
    {
        using var app = Stage.Empty();
        var today = GameTimeSystem.Instance.GetCurDateTime();
        // The timestamp is turned back into local time, so a midnight in UTC would fail wherever
        // the two differ.
        var midnight = DateTimeOffset.FromUnixTimeSeconds(GameTimeSystem.GetTodayTimestamp()).LocalDateTime;
        Assert.Equal(today.Date, midnight);
    }

    [Fact]
    public void The_clock_of_a_server_runs_on_while_the_game_stands_still()
    {
        using var app = Stage.Empty();
        TimeSystem.Instance.SetServerGameTime(1000);
        app.Clock.Scale = 0;
        app.Wait(2.7);
        // Only whole seconds count: 1000 and 2.7 make 1002.
        Assert.Equal(1002u, TimeSystem.Instance.GetTimestamp());
        Assert.Equal(0u, TimeSystem.sGetTimeElapsed());
        // A DateTime without a kind is taken as local, so the calendar below reads noon in any
        // time zone.
        uint noon = (uint)new DateTimeOffset(new DateTime(2026, 12, 24, 12, 0, 0)).ToUnixTimeSeconds();          // the player's own, on a Thursday
        var date = TimeSystem.timeGetTimeData(noon);
        Assert.Equal((2026u, 12u, 24u), (date.tm_year, date.tm_mon, date.tm_mday));
        Assert.Equal(4u, TimeSystem.ReturnWeekDay(2026, 12, 24));
        // Sunday is 7 and not 0.
        Assert.Equal(7u, GameTimeSystem.ReturnWeekDay(2026, 12, 27));
        Assert.Equal((31, 29), (TimeSystem.GetCurrMonthHasDay(2026, 12), GameTimeSystem.GetCurrMonthHasDay(2028, 2)));

        GameTimeSystem.Instance.SetServerGameTime(noon);            // one clock under two names
        var now = TimeSystem.Instance.GetDateTime();
        Assert.Equal((date, noon), (now, GameTimeSystem.Instance.GetLastConfirmTimer()));
        Assert.Equal(GameTimeSystem.Instance.GetTimestamp(), TimeSystem.GreenTimeToUnixTimeBySpan(now));
        Assert.Equal(TimeSystem.Instance.GetCurUnixTime(), TimeSystem.GreenTimeToUnixTime((int)now.tm_year, (int)now.tm_mon, (int)now.tm_mday, (int)now.tm_hour, (int)now.tm_min, (int)now.tm_sec));
        // Still 2.7, though the scale was 0 and the server's time has been set again since.
        Assert.Equal(2.7f, GameTimeSystem.GetCurRealTimePos(), 0.01f);
    }
}
