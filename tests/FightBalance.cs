using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Every fight of the journey, fought at least twenty times in the real game by the team it is made for.</summary>
[Collection("alone"), Trait("Category", "Slow")]
public class FightBalance(ITestOutputHelper output)
{
    const double Longest = 180;                            // seconds

    [Theory, InlineData(1u), InlineData(2u), InlineData(3u), InlineData(4u), InlineData(5u)]
    public void Every_map_is_won_by_the_team_it_is_made_for(uint world)
    {
        using var app = Stage.Ship(save: Battle.Team(world * 100 + 10));
        var weak = new List<string>();
        for (uint map = world * 100 + 1; map <= world * 100 + 11; map++)
        {
            int won = 0, times = map % 100 == 10 ? 100 : 20;             // great strays leave more to luck
            double time = 0, most = 0, health = 0;
            for (int i = 0; i < times; i++)
            {
                Battle.Prepare(map);
                var scene = app.Goto(map);
                double length = scene.IsSimpleFight ? app.Fight(scene, Longest) : app.Explore(scene, Longest);
                most = Math.Max(most, length);
                time += length;
                if (scene.Result != EFightResult.Victory) continue;
                won++;
                health += scene.GetSelfFighters().Sum(fighter => fighter.GetHpPercent()) / Battle.TeamSize(map);
            }
            var line = $"{map}: won {won} of {times}, {time / times:0} s, at most {most:0} s, {health / Math.Max(1, won) * 100:0} % health left";
            output.WriteLine(line);
            int expected = map == 310 ? 94 : 100;
            if (won * 100 / times < expected - 10 || most > Longest) weak.Add(line);
        }
        Assert.Empty(weak);
    }

    /// <summary>
    /// The chart names a level for every place, not off by more than one: there the usual three win seven of ten fights.
    /// Against a great stray that is enough with the one who does better there; without, it takes them longer.
    /// </summary>
    [Theory, InlineData(1u), InlineData(2u), InlineData(3u), InlineData(4u), InlineData(5u)]
    public void Every_place_asks_for_the_level_that_it_needs(uint world)
    {
        using var app = Stage.Ship(save: account => Battle.Team(world * 100 + 10, [.. Battle.Usual.Union(Battle.Best(world * 100 + 10))])(account));
        var wrong = new List<string>();
        for (uint map = world * 100 + 1; map <= world * 100 + 11; map++)
        {
            uint named = TableHelper.GetMapDataRecord(map)!.NeedLevel;
            bool isGreat = Battle.Best(map) != Battle.Usual;
            bool enough = Suffices(app, map, isGreat ? named : named + 1, Battle.Best(map)), less = named > 2 && Suffices(app, map, isGreat ? named - 1 : named - 2);
            output.WriteLine($"{map}, level {named}: {(enough ? less ? "less would do" : "right" : "too little")}");
            if (!enough || less) wrong.Add($"{map} needs {(enough ? "less" : "more")} than level {named}");
        }
        Assert.Empty(wrong);
    }

    /// <summary>Twenty-eight of forty fights are won; it ends as soon as that is clear.</summary>
    internal static bool Suffices(App app, uint map, uint level, uint[]? team = null)
    {
        for (int won = 0, lost = 0; ;)
        {
            Battle.Prepare(map, level, team);
            var scene = app.Goto(map);
            if (scene.IsSimpleFight) app.Fight(scene, Longest, 1 / 30.0); else app.Explore(scene, Longest);
            if (scene.Result == EFightResult.Victory) won++; else lost++;
            if (won == 28 || lost == 13) return won == 28;
        }
    }
}
