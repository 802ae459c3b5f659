/*
 * Simulates a person playing the game in sittings, on the game's own clock. Play loops until the
 * host's time has moved on by the wanted minutes, and in each round tries its chores in a fixed
 * order until one reports that it did something. Chores pass their time through Think and Take,
 * which step the app, so acting and waiting both use up the sitting. Does wraps some chores to
 * book which goods they gained or spent, and Play reports those sums and clears them at the end.
 */
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>Somebody who plays as people do: needs time for each thing, builds what tasks and fights ask for, and waits only when nothing else is left.</summary>
/// <param name="careless">lets everybody learn in turn, whoever fights</param>
sealed partial class Player(App app, Action<string> tell, bool careless = false)
{
    static MainSceneSystem Ship => MainSceneSystem.Instance;
    static MainDataManager Stores => MainDataManager.Instance;
    static List<Room> Rooms => Ship.GetAllRoomsList()!.FindAll(room => !room.PropIsNeedDelete);
    static List<Room> Of(ERoomType type) => Ship.GetRoomsListByType(type) ?? [];
    static IEnumerable<RecordQuest> Tasks => TaskManager.Instance.GetCurTaskList().Where(task => !TaskManager.Instance.IsTaskFinished(task));

    int day = 1;
    public double Played, Idle;                            // minutes
    public int FastForwards;
    public readonly Dictionary<Goods, int> Full = Goods.Made.ToDictionary(goods => goods, _ => 0);          // sittings that ended with nothing to spend it on

    /// <summary>One sitting.</summary>
    public void Play(int today, double minutes)
    {
        day = today;
        // Played is recomputed from the host's clock after each round, so whatever steps the app
        // counts, and a continue still updates it.
        for (var (begin, before) = (app.Host.Time, Played); Played < before + minutes; Played = before + (app.Host.Time - begin).TotalMinutes)
        {
            if (Beginner.Step != 0)
            {
                Beginner.Play(app);
                app.Wait(1);
                UIDwellerUpgradeSystem.Instance.CloseUI();
                UIRoomInfoSystem.Instance.CloseUI();
            }
            for (int i = 0; i < 3 && UIMessageBoxSystem.Instance.GetComfirmBtn() is { } yes; i++, app.Wait(0.5)) app.Tap(yes);
            // The order is the priority: the first chore to return true ends the round, and the
            // next one starts again from collecting. Only when all return false do ten idle
            // seconds pass.
            if (Does("made", Collect) || Does("tasks", Reward) || Welcome() || Hire() || Does("rooms", Build) || Does("lessons", Learn) || Hurry() || Does("fights", Fight) || Work()) continue;
            Take(10);
            Idle += 10 / 60.0;
        }
        foreach (var goods in Goods.Made) if (Stores.GetItemNum(goods) > 0.95 * Most(goods)) Full[goods]++;
        tell($"day {day}: {Played:0} minutes, {Idle:0} of them idle, bridge {Of(ERoomType.Overseer)[0].RoomLevel}, {string.Join(" ", Goods.Made.Select(goods => $"{goods.Icon} {Stores.GetItemNum(goods)}/{Most(goods)}"))}, crew {string.Join(" ", Crew.Select(one => $"{one.RoleID}:{one.GetCurLevel()}"))}");
        tell($"    {string.Join(", ", ways.OrderBy(way => way.Key.Goods.Icon).GroupBy(way => way.Key.Goods).Select(goods => $"{goods.Key.Icon} {string.Join(" ", goods.Select(way => $"{way.Key.Way} {way.Value:+0;-0}"))}"))}");
        ways.Clear();
    }

    readonly Dictionary<(Goods Goods, string Way), int> ways = [];
    /// <summary>Writes down what it brings and costs.</summary>
    bool Does(string way, Func<bool> act)
    {
        // Signed numbers, so that spending gives a negative change: a stock going from 500 to 380
        // is booked as -120.
        var before = Goods.Made.Select(goods => (int)Stores.GetItemNum(goods)).ToArray();
        bool done = act();
        // Booked even when the act returned false, and including whatever the stores gained while
        // it took its time.
        for (int i = 0; i < before.Length; i++)
            if ((int)Stores.GetItemNum(Goods.Made[i]) - before[i] is not 0 and var change) ways[(Goods.Made[i], way)] = ways.GetValueOrDefault((Goods.Made[i], way)) + change;
        return done;
    }

    /// <summary>On the first evening everything must be read and understood.</summary>
    bool Think(double seconds) => Take(seconds * (day == 1 ? 2.7 : 1.7));
    bool Take(double seconds)
    {
        // Rounds up to whole steps: Think(1) on the first day asks for 2.7 seconds and takes 14
        // steps, 2.8 seconds.
        for (; seconds > 0; seconds -= 0.2) app.Step(0.2);
        return true;
    }

    // ---- goods
    static uint Most(Goods goods) => Stores.GetItemMaxNum(goods.Item);

    bool Collect()
    {
        foreach (var room in Rooms)
        {
            // Small amounts are left to grow: a limit of 500 is worth a click above 30, and from a
            // limit of 1000 on the threshold stays at 60.
            if (room is ProductionRoom made && made.IsRoomProduceIconShow() && !made.IsStoreFull() && made.ProductValue > Math.Min(60, made.GetProductLimit() * 0.06)) { room.OnRoomClick(); return Think(1); }
            if (new RoomUpgrade(room).FinishPrice == 0) { room.SetUpgradeFinish(); return Think(2); }
        }
        foreach (var one in Crew)
            if (one.IsUpgrading() && SpeedUp.CalculateDwellerSpeedUpCost(one.GetUpgradeTotalTime() - one.GetUpgradeUseTime()) == 0) { one.SetUpgradeFinish(); return Think(2); }
        return false;
    }

    /// <summary>Some hours of work at once, for what is missing now.</summary>
    bool FastForward(uint item)
    {
        if (Goods.Of(item) is not { Room: not ERoomType.None } goods || Of(goods.Room).OfType<ProductionRoom>().FirstOrDefault(room => room.GetSpeedupRefusal() == 0 && room.IsRoomInState(ERoomState.Idle)) is not { } source) return false;
        source.Speedup();
        FastForwards++;
        return Think(3);
    }

    /// <summary>Whoever has full stores leaves a reward for later.</summary>
    bool Reward()
    {
        var tasks = TaskManager.Instance;
        foreach (var task in tasks.GetCurTaskList().Append(tasks.GetChapterInfo()!).ToArray())
        {
            // One overflowing item holds back the whole reward, but only if its store is over 40%
            // full. With room for 1000, a reward of 400 waits at a stock of 700, while one of 900
            // is taken at 300.
            if (!tasks.IsTaskFinished(task) || task.GetAward().Exists(reward => Goods.Of(reward.itemId) is { Room: not ERoomType.None } goods && Stores.GetItemNum(goods) > 0.4 * Most(goods) && Stores.GetItemNum(goods) + reward.num > Most(goods))) continue;
            tasks.GetAward(task);
            return Think(4);
        }
        return false;
    }
}
