using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The whole journey, played by captains with different habits. Who changes prices, rooms or strays can see here what it does to them.</summary>
[Collection("alone"), Trait("Category", "Slow")]
public class PaceTests(ITestOutputHelper output)
{
    /// <param name="news">per cent of the evenings that must bring something new</param>
    /// <param name="from">the first day on which the last fight may be won</param>
    [Theory, InlineData("tidy", 1, 75, 18), InlineData("beginner", 1, 60, 18)]
    public void The_ship_grows_to_the_last_day_and_nobody_waits_long(string habits, int seed, int news, int from)
    {
        using var app = Stage.Ship(guide: true);
        app.Random = new(seed);
        var journey = new Journey(app, Habits.All[habits], output.WriteLine).Play(24);
        var player = journey.Player;

        var ordinary = player.Lost.Where(place => place.Key % 100 < 10).Select(place => place.Value).ToArray();
        double idle = player.Idle / player.Played, first = ordinary.Count(times => times == 0) / (double)ordinary.Length;
        var result = $"{habits}, seed {seed}\n{journey}\nidle {idle:P0}, {first:P0} of {ordinary.Length} ordinary places won at once, great strays lost {string.Join(" ", player.Lost.Where(place => place.Key % 100 == 10))}, "
            + $"longest stand {player.Stood.MaxBy(place => place.Value)} days, fast-forwards {player.FastForwards}";
        output.WriteLine(result);
        Assert.True(idle < 0.2 && first > 0.7 && player.Stood.Values.Max() <= 3 && player.Lost.Values.Max() <= 4 && player.FastForwards > 40 && player.Full[Goods.Water] < 15, result);
        Assert.True(journey.Share(evening => evening.News.Length > 0) >= news && journey.End >= from, result);
    }
}
