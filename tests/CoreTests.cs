/*
 * Checks the parts that the rest of the game stands on: events, the priority queue, the state
 * machine, pools, angles, chances and conversions of numbers and texts. The tests don't build on
 * each other, but the event dispatcher and the list, set and map pools are static, so a test that
 * registers handlers has to take them away again. Tests that provoke errors collect the reports
 * with Stage.Told before the failing call and then look at their number and words.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class CoreTests
{
    [Fact]
    public void Events_reach_everybody_who_listened_when_they_were_raised()
    {
        // The listeners are First, Fails, Last and Last again. First changes the list while the
        // event is under way, which must not alter who hears this event.
        using var app = Stage.Empty();
        var said = "";
        void Late(IEvent e) => said += "late ";
        void Fails(IEvent e) { said += "fails "; throw new InvalidOperationException("a handler broke"); }
        void First(IEvent e)
        {
            said += $"first({e.GetParam1()},{e.GetParam2()}) ";
            // First leaves and Late joins during the call. Late is therefore silent in the first
            // round and speaks in the second, after those who were there before.
            EventDispatcher.RemoveEventListener(EventEnum.EventItemAdd, First);
            EventDispatcher.AddEventListener(EventEnum.EventItemAdd, Late);
        }
        // Has to be in place before the event is raised: the exception of Fails does not reach the
        // caller but ends up here, and the handlers after it still run.
        var trouble = Stage.Told();
        foreach (var handler in (DGameEventHandle[])[First, Fails, Last, Last]) EventDispatcher.AddEventListener(EventEnum.EventItemAdd, handler);
        void Last(IEvent e) => said += "last ";

        EventDispatcher.TriggerEvent(EventEnum.EventItemAdd, 7u);
        // The missing second parameter prints as nothing, hence "7," with an empty end. Last
        // speaks twice because it was added twice.
        Assert.Equal("first(7,) fails last last ", said);
        Assert.Contains("a handler broke", Assert.Single(trouble));

        said = "";
        EventDispatcher.RemoveEventListener(EventEnum.EventItemAdd, Last);       // one of two
        EventDispatcher.TriggerEvent(EventEnum.EventItemAdd);
        Assert.Equal("fails last late ", said);

        // Removal by the plain number has to find handlers that were added by the enum value. The
        // event after it is heard by nobody, so the text stays as it was.
        foreach (var handler in (DGameEventHandle[])[Last, Late, Fails]) EventDispatcher.RemoveEventListener((int)EventEnum.EventItemAdd, handler);
        EventDispatcher.TriggerEvent(new GameEvent((int)EventEnum.EventItemAdd));
        Assert.Equal("fails last late ", said);
        // An event without listeners leaves no entry behind. A handler forgotten by this test
        // would show here.
        Assert.Empty(EventDispatcher.sPropTheRouter);
    }

    [Fact]
    public void Handlers_of_one_event_are_of_one_type()
    {
        // A controller of its own keeps these deliberately wrong handlers out of the static
        // dispatcher.
        var router = new EventController();
        int heard = 0;
        DGameEventHandle usual = _ => heard++;
        Action other = () => heard++;
        router.AddEventListener(1, usual);
        router.AddEventListener(2, other);
        string Fails(Action step) => Assert.Throws<EventException>(step).Message;
        // The three messages are compared letter by letter, including the single quotation mark in
        // the second. The first names the types briefly, the second with their namespace.
        Assert.Equal("Try to add not correct event 1. Current type is DGameEventHandle, adding type is Action.", Fails(() => router.AddEventListener(1, other)));
        Assert.Equal("Remove listener 1\" failed, Current type is Orvelund.Game.DGameEventHandle, adding type is System.Action.", Fails(() => router.RemoveEventListener(1, other)));
        Assert.Equal("TriggerEvent 2 error: types of parameters are not match.", Fails(() => router.TriggerEvent(new GameEvent(2))));
        router.TriggerEvent(new GameEvent(1));
        // The refused calls changed nothing: the first handler is still registered and hears the
        // event once.
        Assert.Equal(1, heard);
    }

    /// <summary>
    /// Plays the queue against a plain dictionary from key to priority. Each value is its priority
    /// written as text, so a check on the head doesn't depend on which of several equals comes
    /// first.
    /// </summary>
    [Fact]
    public void A_queue_gives_the_lowest_first_whatever_was_taken_out()
    {
        // The fixed seed gives the same run every time, so a failure can be repeated. With 3000
        // keys on 200 priorities there are plenty of equals.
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
            // Takes out any key, not just the head, about once in three rounds. Afterwards the
            // smallest priority left must be in front.
            int gone = left.Keys.ElementAt(random.Next(left.Count));
            Assert.Equal(left[gone].ToString(), queue.Remove(gone));
            left.Remove(gone);
            Assert.Equal(left.Count == 0 ? null : left.Values.Min().ToString(), queue.Peek());
        }
        Assert.Equal(queue.Peek(), heads[^1]);
        // Both sides are sorted, since the keys are not expected in any order.
        Assert.Equal(left.Keys.Order(), queue.Keys.Order());
        Assert.Equal(left.Count(entry => entry.Value == 77), queue.Values.Count(value => value == "77"));
        // The search looks only at entries of the given priority: "77" is found under 77, but
        // under 76 the same condition finds nothing.
        Assert.Equal(("77", null), (queue.FindByPriority(77, value => value == "77"), queue.FindByPriority(76, value => value == "77")));
        // Empties the queue, one Dequeue for each element asked for. The next line relies on that
        // and gets null.
        Assert.Equal(left.Values.Order().Select(p => p.ToString()), Enumerable.Range(0, left.Count).Select(_ => queue.Dequeue()));
        Assert.Null(queue.Dequeue());
        queue.Enqueue(1, "early", 4);
        queue.Enqueue(2, "late", 4);
        // Among equals the one that came last goes first.
        Assert.Equal("late", queue.Dequeue());
        // "early" is still inside and would otherwise be the old head in the events below.
        queue.Clear();
        (string?, string?) change = default;
        // The parameter hides the list of the same name. Enqueue reports (null, "only") and Remove
        // then overwrites it with ("only", null).
        queue.FirstElementChanged += (_, heads) => change = (heads.OldFirstElement, heads.NewFirstElement);
        queue.Enqueue(3, "only", 9);
        Assert.Equal("only", queue.Remove(3));
        Assert.Equal(("only", null), change);
    }

    /// <summary>
    /// A machine for the test whose methods nobody calls by name in the code: they are found by
    /// state name, underscore and event. Renaming a state means renaming its methods too. Shut has
    /// no OnEnter, so a state may lack some of them.
    /// </summary>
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
        // No state has been entered yet, and the update passes without a word.
        door.FSMUpdate();
        door.TriggerState("Open");
        // Entering the current state again runs OnEnter a second time but not OnExit, hence "+open
        // +open" before the single "-open".
        door.TriggerState("Open");
        // An unknown name throws and leaves the machine in its old state.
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
        // Giving the same list back twice must fail, or two users would later get one list.
        Assert.Throws<InvalidOperationException>(() => ListPool<int>.Release(list));
        Assert.Same(list, ListPool<int>.Get());
        Assert.Empty(list);
        var (set, map) = (HashSetPool<int>.Get(), DictionaryPool<int, int>.Get());
        (_, map[1]) = (set.Add(1), 1);
        HashSetPool<int>.Release(set);
        DictionaryPool<int, int>.Release(map);
        // Both were filled before their return, so counts of zero show that they were emptied on
        // the way.
        Assert.Equal((0, 0), (HashSetPool<int>.Get().Count, DictionaryPool<int, int>.Get().Count));
        var pool = new ObjectPool<List<int>>();
        pool.Get();
        pool.Release(pool.Get());
        // Two were made, one is still out and one came back: 2 = 1 + 1.
        Assert.Equal((2, 1, 1), (pool.CountAll, pool.CountActive, pool.CountInactive));
    }

    /// <summary>
    /// The two functions count differently. On the plane the angle runs from the right through up,
    /// and right itself is 360, not 0. For directions in space it starts at z, turns towards x and
    /// ignores the height, here 5.
    /// </summary>
    [Fact]
    public void Directions_have_their_angle()
    {
        using var app = Stage.Empty();
        foreach (var (x, y, angle) in new[] { (1, 0, 360), (0, 1, 90), (-1, 0, 180), (0, -1, 270) })
            Assert.Equal(angle, MathTools.CalVector2Angle(default, new(x, y)), 0.01f);
        foreach (var (x, z, angle) in new[] { (0, 1, 0), (1, 0, 90), (0, -1, 180), (-1, 0, 270) })
            Assert.Equal(angle, MathTools.CalDirectionToAngle(new(x, 5, z)), 0.01f);
        Assert.True(MathTools.CheckAngleInRange(350, 10, 0));
        Assert.False(MathTools.CheckAngleInRange(20, 60, 20));
    }

    /// <summary>
    /// Below 16:9 both values grow as the window gets narrower: 4:3 gives 1.4 and 45. 1400 by 900
    /// is 1.556, halfway between 1.333 and 1.778, and gets the middle values 1.2 and 40. Wider
    /// windows stay at 1 and 35.
    /// </summary>
    [Fact]
    public void The_camera_fits_the_shape_of_the_window()
    {
        using var app = Stage.Empty();
        foreach (var (width, height, scale, fov) in new[] { (1920, 1080, 1, 35), (1600, 1200, 1.4f, 45), (3440, 1440, 1, 35), (1400, 900, 1.2f, 40) })
        {
            (app.Input.Width, app.Input.Height) = (width, height);
            Assert.Equal(scale, LogicTools.CalBackScaleValueByWHRate(), 0.01f);
            Assert.Equal(fov, LogicTools.CalCamFOVValueByWHRate(), 0.01f);
        }
    }

    [Fact]
    public void Chances_come_as_often_as_they_promise()
    {
        using var app = Stage.Empty();
        int hits = 0;
        for (int i = 0; i < 10000; i++)
        {
            Assert.True(MathTools.IsFitRate(1));
            Assert.False(MathTools.IsFitRate(0));
            if (MathTools.IsFitRate(0.25f)) hits++;
        }
        // 2500 are expected with a spread of about 43, so the bounds lie more than four spreads
        // away and chance hardly ever breaks them.
        Assert.InRange(hits, 2300, 2700);
    }

    [Fact]
    public void What_servers_and_older_data_count_with()
    {
        using var app = Captain.Reads();
        // The whole list is computed from top to bottom before the first comparison, so an
        // exception in one row hides the results of the others. The pairs are boxed and equal only
        // with the same type, hence casts such as (ushort). Tallies are cut, not rounded: 19,999
        // shows 1. A character of three bytes in UTF-8 needs a buffer of four.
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
            ((1234, 560), LogicTools.ConvertPosToServer(LogicTools.ConvertPosToClient(1234, 560))),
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
        // An empty text with the flag set gives 0 without a report, as the empty list below shows.
        Assert.Equal(0, ConvertTools.StrToInt("", true));
        Assert.Equal(0.5f, ConvertTools.StrToFloat("0.5"));
        Assert.Empty(heard);
        Assert.Equal(0u, ConvertTools.StrToUint("-3"));
        Assert.Equal(0, ConvertTools.StrToByte("256"));
        Assert.Equal(0, ConvertTools.StrToFloat("1e50"));
        Assert.Equal(0, ConvertTools.StrToInt(null));
        // The four texts above are below the range, above it, too large for a float and null. Each
        // gives 0 and one report.
        Assert.Equal(4, heard.Count);
        Assert.Contains("字符串转UINT，错误字符串： -3", heard[0]);
        Assert.Equal("give  to him", LogicTools.ParseTableVar("give #obj_12# to him"));
        Assert.Equal("give #card_12# to him", LogicTools.ParseTableVar("give #card_12# to him"));
        // The placeholders are numbered in the order they appear, whatever their type; a percent
        // sign without one stays.
        Assert.Equal("{0} of {1} at 5%", LogicTools.GetYuyanBaoDesc("%d of %lu at 5%"));
    }
}
