using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Every fight of the journey, fought at least twenty times in the real game by the team it is made for, and by a player with human hands.</summary>
[Collection("alone"), Trait("Category", "Slow")]
public class FightBalance(ITestOutputHelper output)
{
    const double Longest = 180, Quick = 0.2;               // seconds; long frames are played sooner, and fights end alike
    const double Late = 2;                                 // at most, after a portrait has begun to glow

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
                double length = scene.IsSimpleFight ? app.Fight(scene, Longest, Quick, Late) : app.Explore(scene, Longest);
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
    /// The chart names a level for every place, not off by more than one: two below it the usual three lose more than three of ten fights,
    /// and at the lowest level that a team page shows in green eight of ten are won.
    /// Against a great stray that holds for the one who does better there; without, one level less is not enough.
    /// </summary>
    [Theory, InlineData(1u), InlineData(2u), InlineData(3u), InlineData(4u), InlineData(5u)]
    public void Every_place_asks_for_the_level_that_it_needs(uint world)
    {
        using var app = Stage.Ship(save: account => Battle.Team(world * 100 + 10, [.. Battle.Usual.Union(Battle.Best(world * 100 + 10))])(account));
        var wrong = new List<string>();
        for (uint map = world * 100 + 1; map <= world * 100 + 11; map++)
        {
            uint named = TableHelper.GetMapDataRecord(map)!.NeedLevel, green = LowestGreen(map, Battle.Best(map));
            bool enough = Wins(app, map, green, 8, Battle.Best(map)), less = named > 2 && Wins(app, map, named - (Battle.Best(map) == Battle.Usual ? 2u : 1), 7);
            output.WriteLine($"{map}, level {named}, green from {green} on: {(enough ? less ? "less would do" : "right" : "too little")}");
            if (!enough || less) wrong.Add($"{map} needs {(enough ? "less" : "more")} than level {named}");
        }
        Assert.Empty(wrong);
    }

    /// <summary>Also while nobody is aboard who would do better.</summary>
    [Theory, InlineData(210u), InlineData(310u), InlineData(410u), InlineData(510u)]
    public void Green_wins_against_great_strays_with_the_usual_three(uint map)
    {
        using var app = Stage.Ship(save: Battle.Team(map));
        Assert.True(Wins(app, map, LowestGreen(map, Battle.Usual), 8));
    }

    static uint LowestGreen(uint map, uint[] team)
    {
        for (uint level = 1; ; level++)
        {
            Battle.Prepare(map, level, team);
            if (FightLevel.Doubt(TableHelper.GetMapDataRecord(map)!) == "") return level;
        }
    }

    /// <summary>So many of ten fights are won, of a hundred that are fought; it ends as soon as that is clear.</summary>
    static bool Wins(App app, uint map, uint level, int often, uint[]? team = null)
    {
        for (int won = 0, lost = 0; ;)
        {
            Battle.Prepare(map, level, team);
            var scene = app.Goto(map);
            if (scene.IsSimpleFight) app.Fight(scene, Longest, Quick, Late); else app.Explore(scene, Longest);
            if (scene.Result == EFightResult.Victory) won++; else lost++;
            if (won == 10 * often || lost > 100 - 10 * often) return won == 10 * often;
        }
    }
}
