using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Three weeks of a beginner: forty minutes on the first evening, then a quarter of an hour twice a day. Who changes prices or strays can see here what it does to him.</summary>
[Collection("alone"), Trait("Category", "Slow")]
public class PaceTests(ITestOutputHelper output)
{
    [Fact]
    public void Whoever_trains_gets_on_and_seldom_waits()
    {
        using var app = Stage.Ship(guide: true);
        app.Random = new(1);
        Beginner.Play(app);
        var midnight = app.Host.Time.Date;
        app.Host.Time = app.Host.Time.AddMinutes(7);       // people read slower than tests
        var player = new Player(app, output.WriteLine);
        player.Play(1, 31);
        for (int day = 2; day <= 21; day++)
            foreach (int hour in new[] { 13, 20 })
            {
                app.Host.Time = midnight.AddDays(day - 1).AddHours(hour);
                app.Step(0.1);
                player.Play(day, 15);
            }

        var ordinary = player.Lost.Where(place => place.Key % 100 < 10).Select(place => place.Value).ToArray();
        double idle = player.Idle / player.Played, first = ordinary.Count(times => times == 0) / (double)ordinary.Length;
        var result = $"idle {idle:P0}, {first:P0} of {ordinary.Length} ordinary places won at once, great strays lost {string.Join(" ", player.Lost.Where(place => place.Key % 100 == 10))}, "
            + $"longest stand {player.Stood.MaxBy(place => place.Value)} days, fast-forwards {player.FastForwards}, sittings that ended with a full store {string.Join(" ", player.Full.Select(full => $"{full.Key.Item} {full.Value}"))}";
        output.WriteLine(result);
        Assert.True(idle < 0.2 && first > 0.7 && player.Stood.Values.Max() <= 3 && player.Lost.Values.Max() <= 4 && player.FastForwards > 40 && player.Full[Goods.Water] < 15, result);
    }
}
