using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class CoreTests
{
    [Fact]
    public void Events_reach_everybody_who_listened_when_they_were_raised()
    {
        using var app = Stage.Empty();
        var said = "";
        void Late(IEvent e) => said += "late ";
        void Fails(IEvent e) { said += "fails "; throw new InvalidOperationException("a handler broke"); }
        void First(IEvent e)
        {
            said += $"first({e.GetParam1()},{e.GetParam2()}) ";
            EventDispatcher.RemoveEventListener(EventEnum.EventItemAdd, First);
            EventDispatcher.AddEventListener(EventEnum.EventItemAdd, Late);
        }
        var trouble = Stage.Told();
        foreach (var handler in (DGameEventHandle[])[First, Fails, Last, Last]) EventDispatcher.AddEventListener(EventEnum.EventItemAdd, handler);
        void Last(IEvent e) => said += "last ";

        EventDispatcher.TriggerEvent(EventEnum.EventItemAdd, 7u);
        Assert.Equal("first(7,) fails last last ", said);
        Assert.Contains("a handler broke", Assert.Single(trouble));

        said = "";
        EventDispatcher.RemoveEventListener(EventEnum.EventItemAdd, Last);       // one of two
        EventDispatcher.TriggerEvent(EventEnum.EventItemAdd);
        Assert.Equal("fails last late ", said);

        foreach (var handler in (DGameEventHandle[])[Last, Late, Fails]) EventDispatcher.RemoveEventListener((int)EventEnum.EventItemAdd, handler);
        EventDispatcher.TriggerEvent(new GameEvent((int)EventEnum.EventItemAdd));
        Assert.Equal("fails last late ", said);
        Assert.Empty(EventDispatcher.sPropTheRouter);
    }

    [Fact]
    public void Handlers_of_one_event_are_of_one_type()
    {
        var router = new EventController();
        int heard = 0;
        DGameEventHandle usual = _ => heard++;
        Action other = () => heard++;
        router.AddEventListener(1, usual);
        router.AddEventListener(2, other);
        string Fails(Action step) => Assert.Throws<EventException>(step).Message;
        Assert.Equal("Try to add not correct event 1. Current type is DGameEventHandle, adding type is Action.", Fails(() => router.AddEventListener(1, other)));
        Assert.Equal("Remove listener 1\" failed, Current type is Orvelund.Game.DGameEventHandle, adding type is System.Action.", Fails(() => router.RemoveEventListener(1, other)));
        Assert.Equal("TriggerEvent 2 error: types of parameters are not match.", Fails(() => router.TriggerEvent(new GameEvent(2))));
        router.TriggerEvent(new GameEvent(1));
        Assert.Equal(1, heard);
    }

    [Fact]
    public void Timers_keep_game_time_and_may_end_themselves()
    {
        using var app = Stage.Empty();
        app.Keep.Add<TimerTickMono>();
        int beats = 0, once = 0, own = 0;
        uint self = 0;
        TimerManager.AddTimer(0, 100, () => { beats++; throw new Exception("does not stop the others"); });
        TimerManager.AddTimer(1000, 0, n => once += n, 5);
        self = TimerManager.AddTimer(50, 50, () => { if (++own == 3) TimerManager.DelTimer(self); });
        for (int i = 0; i < 20; i++) TimerManager.DelTimer(TimerManager.AddTimer(5, 0, () => Assert.Fail("was deleted")));
        app.Wait(0.9);
        Assert.Equal((9, 0, 3), (beats, once, own));
        app.Clock.Scale = 0;
        app.Wait(5);
        Assert.Equal(9, beats);
        app.Clock.Scale = 2;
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
        TimerManager.Reset();
        app.Wait(1);
        Assert.Equal(1u, TimerManager.AddTimer(0, 0, () => { }));
    }

    [Fact]
    public void A_queue_gives_the_lowest_first_whatever_was_taken_out()
    {
        var random = new Random(5);
        var queue = new KeyedPriorityQueue<int, string, int>();
        var heads = new List<string?>();
        queue.FirstElementChanged += (_, change) => heads.Add(change.NewFirstElement);
        var left = new Dictionary<int, int>();
        for (int key = 0; key < 3000; key++)
        {
            left[key] = random.Next(200);
            queue.Enqueue(key, left[key].ToString(), left[key]);
            if (random.Next(3) != 0) continue;
            int gone = left.Keys.ElementAt(random.Next(left.Count));
            Assert.Equal(left[gone].ToString(), queue.Remove(gone));
            left.Remove(gone);
            Assert.Equal(left.Count == 0 ? null : left.Values.Min().ToString(), queue.Peek());
        }
        Assert.Equal(queue.Peek(), heads[^1]);
        Assert.Equal(left.Keys.Order(), queue.Keys.Order());
        Assert.Equal(left.Count(entry => entry.Value == 77), queue.Values.Count(value => value == "77"));
        Assert.Equal(("77", null), (queue.FindByPriority(77, value => value == "77"), queue.FindByPriority(76, value => value == "77")));
        Assert.Equal(left.Values.Order().Select(p => p.ToString()), Enumerable.Range(0, left.Count).Select(_ => queue.Dequeue()));
        Assert.Null(queue.Dequeue());
        queue.Enqueue(1, "early", 4);
        queue.Enqueue(2, "late", 4);
        Assert.Equal("late", queue.Dequeue());
        queue.Clear();
        (string?, string?) change = default;
        queue.FirstElementChanged += (_, heads) => change = (heads.OldFirstElement, heads.NewFirstElement);
        queue.Enqueue(3, "only", 9);
        Assert.Equal("only", queue.Remove(3));
        Assert.Equal(("only", null), change);
    }

    sealed class Door : FiniteStateMachine
    {
        public string Said = "";
        public Door() { AddNewState("Open"); AddNewState("Shut"); }
        void Open_OnEnter() => Said += "+open ";
        void Open_OnExit() => Said += "-open ";
        void Shut_OnUpdate() => Said += "shut ";
        void Shut_OnPostUpdate() => Said += "after ";
    }

    [Fact]
    public void A_machine_runs_the_methods_named_like_its_states()
    {
        var door = new Door();
        door.FSMUpdate();
        door.TriggerState("Open");
        door.TriggerState("Open");
        Assert.Throws<KeyNotFoundException>(() => door.TriggerState("Ajar"));
        Assert.True(door.IsInState("Open"));
        door.TriggerState("Shut");
        door.FSMUpdate();
        door.FSMPostUpdate();
        Assert.Equal("+open +open -open shut after ", door.Said);
    }

    [Fact]
    public void A_pool_hands_out_the_last_returned_and_empty()
    {
        using var app = Stage.Empty();
        var list = ListPool<int>.Get();
        list.Add(3);
        ListPool<int>.Release(list);
        Assert.Throws<InvalidOperationException>(() => ListPool<int>.Release(list));
        Assert.Same(list, ListPool<int>.Get());
        Assert.Empty(list);
        var (set, map) = (HashSetPool<int>.Get(), DictionaryPool<int, int>.Get());
        (_, map[1]) = (set.Add(1), 1);
        HashSetPool<int>.Release(set);
        DictionaryPool<int, int>.Release(map);
        Assert.Equal((0, 0), (HashSetPool<int>.Get().Count, DictionaryPool<int, int>.Get().Count));
        var pool = new ObjectPool<List<int>>();
        pool.Get();
        pool.Release(pool.Get());
        Assert.Equal((2, 1, 1), (pool.CountAll, pool.CountActive, pool.CountInactive));
    }

    [Fact]
    public void The_log_holds_every_line_once()
    {
        using var app = Stage.Empty();
        var folder = app.Host.SavedFolder + "/Log/";
        var heard = Stage.Told();
        LoggerHelper.Begin(folder);
        LoggerHelper.Debug("a");
        LoggerHelper.Info("b");
        app.Assets.Load(() => { LoggerHelper.Debug("from a worker"); return ""; });
        app.Step();
        Log.Warning("the window complains");
        LoggerHelper.Except(new Exception("outer", new Exception("inner")), "while testing");
        LoggerHelper.Release();
        LoggerHelper.Info("too late for the file");
        var lines = File.ReadAllLines(Directory.GetFiles(folder).Single());
        Assert.Equal([" [DEBUG]: a Index = 0", " [INFO]: b", " [DEBUG]: from a worker Index = 1", " [SYS_eLOG_WARNING]: the window complains",
            " [EXCEPT]: while testing", "outer"], lines.Select(l => l.StartsWith("20") ? l[23..] : l));
        Assert.Equal(6, heard.Count);
    }

    [Fact]
    public void The_game_goes_on_when_no_log_can_be_written()
    {
        using var app = Stage.Empty();
        var file = Path.Combine(app.Host.SavedFolder, "taken");
        File.WriteAllText(file, "");
        var heard = Stage.Told();
        LoggerHelper.Begin(file);
        LoggerHelper.Info("still here");
        Assert.Contains("still here", heard[^1]);
        Assert.Equal(2, heard.Count);                                            // the reason, once, and the line
    }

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
        var midnight = DateTimeOffset.FromUnixTimeSeconds(GameTimeSystem.GetTodayTimestamp()).LocalDateTime;
        Assert.Equal(today.Date, midnight);
        TimeSystem.Instance.SetServerGameTime(1000);
        app.Clock.Scale = 0;
        app.Wait(2.7);
        Assert.Equal(1002u, TimeSystem.Instance.GetTimestamp());
        Assert.Equal(0u, TimeSystem.sGetTimeElapsed());
        var date = TimeSystem.timeGetTimeData(1_798_113_600);           // a Thursday in December 2026
        Assert.Equal((2026u, 12u, 24u), (date.tm_year, date.tm_mon, date.tm_mday));
        Assert.Equal(4u, TimeSystem.ReturnWeekDay(2026, 12, 24));
        Assert.Equal(7u, GameTimeSystem.ReturnWeekDay(2026, 12, 27));
        Assert.Equal((31, 29), (TimeSystem.GetCurrMonthHasDay(2026, 12), GameTimeSystem.GetCurrMonthHasDay(2028, 2)));

        GameTimeSystem.Instance.SetServerGameTime(1_798_113_600);        // one clock under two names
        var now = TimeSystem.Instance.GetDateTime();
        Assert.Equal((date, 1_798_113_600u), (now, GameTimeSystem.Instance.GetLastConfirmTimer()));
        Assert.Equal(GameTimeSystem.Instance.GetTimestamp(), TimeSystem.GreenTimeToUnixTimeBySpan(now));
        Assert.Equal(TimeSystem.Instance.GetCurUnixTime(), TimeSystem.GreenTimeToUnixTime((int)now.tm_year, (int)now.tm_mon, (int)now.tm_mday, (int)now.tm_hour, (int)now.tm_min, (int)now.tm_sec));
        Assert.Equal(2.7f, GameTimeSystem.GetCurRealTimePos(), 0.01f);
    }

    [Fact]
    public void Angles_and_chances()
    {
        using var app = Stage.Empty();
        foreach (var (x, y, angle) in new[] { (1, 0, 360), (0, 1, 90), (-1, 0, 180), (0, -1, 270) })
            Assert.Equal(angle, MathTools.CalVector2Angle(default, new(x, y)), 0.01f);
        foreach (var (x, z, angle) in new[] { (0, 1, 0), (1, 0, 90), (0, -1, 180), (-1, 0, 270) })
            Assert.Equal(angle, MathTools.CalDirectionToAngle(new(x, 5, z)), 0.01f);
        Assert.True(MathTools.CheckAngleInRange(350, 10, 0));
        Assert.False(MathTools.CheckAngleInRange(20, 60, 20));
        foreach (var (width, height, scale, fov) in new[] { (1920, 1080, 1, 35), (1600, 1200, 1.4f, 45), (3440, 1440, 1, 35), (1400, 900, 1.2f, 40) })
        {
            (app.Input.Width, app.Input.Height) = (width, height);
            Assert.Equal(scale, LogicTools.CalBackScaleValueByWHRate(), 0.01f);
            Assert.Equal(fov, LogicTools.CalCamFOVValueByWHRate(), 0.01f);
        }
        Assert.Equal((1234, 560), LogicTools.ConvertPosToServer(LogicTools.ConvertPosToClient(1234, 560)));
        int hits = 0;
        for (int i = 0; i < 10000; i++)
        {
            Assert.True(MathTools.IsFitRate(1));
            Assert.False(MathTools.IsFitRate(0));
            if (MathTools.IsFitRate(0.25f)) hits++;
        }
        Assert.InRange(hits, 2300, 2700);
    }

    [Fact]
    public void What_servers_and_older_data_count_with()
    {
        using var app = Captain.Reads();
        foreach (var (expected, actual) in (ReadOnlySpan<(object, object)>)
        [
            ("7 of 9", LogicTools.FormatStringVar("{0} of {1}", ["7", "9"])),
            ("8", LogicTools.FormatStringVar("{7}", [.. "12345678".Select(c => $"{c}")])),
            ("", LogicTools.FormatStringVar("{7}", [.. "123456789".Select(c => $"{c}")])),
            ("9999", LogicTools.GetTallyNum(9999)),
            ("1" + TableHelper.GetTextByYYBID(10160), LogicTools.GetTallyNum(19_999)),
            ("3" + TableHelper.GetTextByYYBID(10161), LogicTools.GetTallyNum(399_999_999)),
            (true, LogicTools.IsStrOutOfBuf("海", 3)),
            (false, LogicTools.IsStrOutOfBuf("海", 4)),
            (true, LogicTools.IsByteMemDiffent([1], [1, 2])),
            (false, LogicTools.IsByteMemDiffent([1, 2], [1, 2])),
            (3, LogicTools.GetStringToSelfCharBytes("ab 1")),
            (4, LogicTools.GetStringToSelfCharBytes("AB")),
            ((ushort)1234, LogicTools.ConvertRotYToServer(LogicTools.ConvertRotYToClient(1234))),
            ((ushort)1234, LogicTools.ConvertSpeedToServer(LogicTools.ConvertSpeedToClient(1234))),
            (new Color(1, 2, 3, 4), MathTools.ARGBToColor(0x04010203)),
            ((short)-3, ConvertTools.StrToShort(" -3")),
            (true, ConvertTools.StrToBool("TRUE")),
            (false, ConvertTools.StrToBool("1")),
            ((10000u, 10001u), (GUIDGenerator.SimpleGUID(), GUIDGenerator.SimpleGUID())),
            ((100000u, 1u), (GUIDGenerator.ItemSimpleGUID(), GUIDGenerator.StateSimpleGUID())),
            (0, LayerTools.CanAttackLayer & LayerTools.BulletColLayer)   // bullets feel those that they can hurt by another way
        ]) Assert.Equal(expected, actual);
    }

    [Fact]
    public void Numbers_in_texts_never_stop_the_game()
    {
        using var app = Stage.Empty();
        var heard = Stage.Told();
        Assert.Equal(0, ConvertTools.StrToInt("", true));
        Assert.Equal(0.5f, ConvertTools.StrToFloat("0.5"));
        Assert.Empty(heard);
        Assert.Equal(0u, ConvertTools.StrToUint("-3"));
        Assert.Equal(0, ConvertTools.StrToByte("256"));
        Assert.Equal(0, ConvertTools.StrToInt(null));
        Assert.Equal(3, heard.Count);
        Assert.Contains("字符串转UINT，错误字符串： -3", heard[0]);
        Assert.Equal("give  to him", LogicTools.ParseTableVar("give #obj_12# to him"));
        Assert.Equal("give #card_12# to him", LogicTools.ParseTableVar("give #card_12# to him"));
        Assert.Equal("{0} of {1} at 5%", LogicTools.GetYuyanBaoDesc("%d of %lu at 5%"));
    }

    [Fact]
    public void Steps_of_game_time_are_counted_however_slow_the_pictures_are()
    {
        using var app = Stage.Empty();
        app.Keep.Add<TimerTickMono>();
        var timer = TimerTickMono.Instance!;
        var said = "";
        timer.AddCallbackInFrames((a, b, c, d) => said += a + b + c + d, "n", "o", "w", " ", 0);
        timer.AddCallbackInFrames(text => said += text, "three ", 3);
        timer.AddCallbackInFrames((a, b) => said += a + b, "te", "n ", 10);
        app.Step(0.05);
        Assert.Equal("now ", said);
        app.Step(0.02);
        Assert.Equal("now three ", said);
        app.Step(0.3);                                     // three pictures a second, and time runs on
        Assert.Equal(("now three ten ", 0.37), (said, Math.Round(app.Clock.Now, 3)));
        timer.AddCallbackInFrames((a, b, c) => said += a + b + c, "ne", "v", "er", 1);
        timer.ClearAllCallBacks();
        app.Step(10);
        Assert.Equal(("now three ten ", 0.703), (said, Math.Round(app.Clock.Now, 3)));       // a night with a closed lid is no leap
    }

    [Fact]
    public void The_log_tells_when_and_where_and_levels_can_be_left_out()
    {
        using var app = Stage.Empty();
        var folder = app.Host.SavedFolder + "/Log/";
        LoggerHelper.Begin(folder);
        LoggerHelper.m_sCurrentLogLevels &= ~eLogLevel.eLOG_INFO;
        LoggerHelper.Info("left out");
        Log.Error("the engine complains");
        app.Host.Time = app.Host.Time.AddMilliseconds(700);              // within one frame
        LoggerHelper.Warning(LoggerHelper.GetStackInfo());
        LoggerHelper.Critical("she sinks");
        LoggerHelper.Release();
        var log = File.ReadAllText(Directory.GetFiles(folder).Single());
        Assert.DoesNotContain("left out", log);
        Assert.Matches(@"(?s):00,000 \[SYS_eLOG_ERROR\]: the engine complains\n.*CoreTests.*:00,700 \[WARNING\].*\[CRITICAL\]: she sinks\n[^\n]*CoreTests", log);
    }
}
