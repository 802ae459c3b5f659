/*
 * Plays a whole journey by program and holds its figures against limits for idle time, lost
 * fights, waiting, stores and the size of the ship. Stage.Ship starts the game, Journey plays it
 * with the chosen habits, and the numbers gathered on the way are joined into one result text,
 * which is printed and is also the message of each assertion.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The whole journey, played by captains with different habits. Who changes prices, rooms or strays can see here what it does to them.</summary>
[Collection("alone"), Trait("Category", "Slow")]
public class PaceTests(ITestOutputHelper output)
{
    /// <param name="news">on so many evenings of a hundred something is new; who never rearranges sees fewer rooms grow together</param>
    [Theory, InlineData("beginner", 1, 65), InlineData("tidy", 1, 75)]
    public void The_ship_grows_up_to_the_last_fight_and_nobody_waits_long(string habits, int seed, int news)
    {
        using var app = Stage.Ship(guide: true);
        // A fixed seed makes the run repeatable; a change in how often chance is asked can still
        // shift all the figures.
        app.Random = new(seed);
        var journey = new Journey(app, Habits.All[habits], output.WriteLine).Play(24);
        var player = journey.Player;

        // The last two digits of a place tell its sort: 304 is ordinary, 310 a great stray. The
        // value counts the fights lost there, so 0 means won at once.
        var ordinary = player.Lost.Where(place => place.Key % 100 < 10).Select(place => place.Value).ToArray();
        double idle = player.Idle / player.Played, first = ordinary.Count(times => times == 0) / (double)ordinary.Length;
        var rooms = MainSceneSystem.Instance.GetAllRoomsList()!.FindAll(room => room.RoomType != ERoomType.Elevator);
        int decks = rooms.Select(room => room.GridPosition.RowX).Distinct().Count(), cells = rooms.Sum(room => room.GridShape.EleColNum);
        var result = $"{habits}, seed {seed}\n{journey}\n{cells} cells of {decks} decks lived in, idle {idle:P0}, "
            + $"{first:P0} of {ordinary.Length} ordinary places won at once, great strays lost {string.Join(" ", player.Lost.Where(place => place.Key % 100 == 10))}, "
            + $"longest stand {player.Stood.MaxBy(place => place.Value)} days, fast-forwards {player.FastForwards}";
        output.WriteLine(result);
        Assert.True(idle < 0.2 && first > 0.7 && player.Stood.Values.Max() <= 3 && player.Lost.Values.Max() <= 4, result);
        Assert.True(player.FastForwards > 40 && player.Full[Goods.Water] < 15, result);
        Assert.True(journey.Share(evening => evening.News.Length > 0) >= news && journey.End >= 18 && decks == Hull.Home.Rows && cells > 55, result);
        // Share counts evenings in a hundred. For none of the goods may the store be above 95, or
        // below 5, on more than 40 of them.
        for (int i = 0; i < Goods.Made.Length; i++)
            Assert.True(journey.Share(evening => evening.Stores[i] > 95) <= 40 && journey.Share(evening => evening.Stores[i] < 5) <= 40, result);
    }
}
