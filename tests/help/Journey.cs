using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>How somebody spends his evenings.</summary>
/// <param name="First">minutes after the guide, on the first evening</param>
/// <param name="Sittings">of every later day: hour and minutes</param>
sealed record Habits(int First, params (int Hour, int Minutes)[] Sittings)
{
    public bool Tidies, IsCareless;

    public static readonly Dictionary<string, Habits> All = new()
    {
        ["beginner"] = new(31, (13, 15), (20, 15)),
        ["tidy"] = new(31, (13, 15), (20, 15)) { Tidies = true },                      // brings equal rooms side by side
        ["careless"] = new(31, (13, 15), (20, 15)) { IsCareless = true },
        ["keen"] = new(60, (8, 10), (13, 20), (20, 45)),
    };
}

/// <summary>What was new on the ship when a day ended, and how full its stores were, in per cent.</summary>
sealed record Evening(int Day, string[] News, int[] Stores);

/// <summary>A captain from the first evening on, and what each day brought.</summary>
/// <param name="app">a new captain's ship, with the guide</param>
sealed class Journey(App app, Habits habits, Action<string> tell)
{
    public readonly List<Evening> Evenings = [];
    public readonly Player Player = new(app, tell, habits.IsCareless);
    public int End;                                        // day of the last fight; 0 when it isn't won

    static MainSceneSystem Ship => MainSceneSystem.Instance;
    Dictionary<string, int> known = [];                    // all that the ship had on the evening before

    /// <summary>Up to the evening of the last fight, or for so many days.</summary>
    public Journey Play(int days)
    {
        Beginner.Play(app);
        known = Count();
        var midnight = app.Host.Time.Date;
        app.Host.Time = app.Host.Time.AddMinutes(7);       // people read slower than tests
        for (int day = 1; day <= days && End == 0; day++)
        {
            if (day == 1) Player.Play(1, habits.First);
            else foreach (var (hour, minutes) in habits.Sittings)
            {
                app.Host.Time = midnight.AddDays(day - 1).AddHours(hour);
                app.Step(0.1);
                if (habits.Tidies) Player.Tidy();
                Player.Play(day, minutes);
            }
            Remember(day);
            if (MainDataManager.Instance.IsWon(510)) End = day;
        }
        return this;
    }

    void Remember(int day)
    {
        var now = Count();
        var more = now.Select(thing => (thing.Key, Count: thing.Value - known.GetValueOrDefault(thing.Key))).Where(thing => thing.Count > 0);
        var stores = Goods.Made.Select(goods => (int)(100 * MainDataManager.Instance.GetItemNum(goods) / MainDataManager.Instance.GetItemMaxNum(goods.Item)));
        Evenings.Add(new(day, [.. more.Select(thing => thing.Count > 1 ? $"{thing.Count} {thing.Key}" : thing.Key)], [.. stores]));
        known = now;
    }

    /// <summary>Rooms of each kind, how often some have grown together, and the seas and drowned places that are open.</summary>
    static Dictionary<string, int> Count()
    {
        var rooms = Ship.GetAllRoomsList()!.FindAll(room => !room.PropIsNeedDelete && room.Kind?.Levels != null);
        static bool IsWon(uint map) => MainDataManager.Instance.IsWon(map);
        var seas = TableManager.sTableMapWorld.AllMapWorldRecord.FindAll(sea => Ship.GetRoomCount(ERoomType.ShipEngineRoom, sea.OpenLevelCondition) > 0 && IsWon(sea.OpenMapCondition));
        var count = rooms.GroupBy(room => room.RoomType).ToDictionary(kind => kind.Key.ToString(), kind => kind.Sum(room => (int)room.MergeLevel));
        count["joined"] = rooms.Sum(room => (int)room.MergeLevel - 1);
        count["sea"] = seas.Count;
        count["drowned place"] = seas.Count(sea => sea.GetBranchMaps().Exists(map => IsWon(TableHelper.GetMapDataRecord(map)!.OpenCondition)));
        return count;
    }

    /// <summary>In per cent of the evenings.</summary>
    public int Share(Func<Evening, bool> which) => 100 * Evenings.Count(which) / Evenings.Count;

    static string OfEach(string between, Func<int, string> store) => string.Join(between, Goods.Made.Select((goods, i) => $"{goods.Item} {store(i)} %"));
    public override string ToString() => string.Join('\n',
    [
        .. Evenings.Select(one => $"day {one.Day,2}  {OfEach(" ", i => $"{one.Stores[i],3}")}  {string.Join(", ", one.News)}"),
        $"something new on {Share(one => one.News.Length > 0)} % of {Evenings.Count} evenings, last fight won on day {End}",
        "evenings with a store over 95 % full / under 5 %: " + OfEach(", ", i => $"{Share(one => one.Stores[i] > 95)}/{Share(one => one.Stores[i] < 5)}")
    ]);
}
