/*
 * Plays the movies that belong to battles 110 and 510 in a running app and checks what the player
 * sees and hears. The two battle tests go to their scene, fell a team with Fall or wait for the
 * first blow, and step the app until a known line, widget or guest appears. Expected words come
 * from the same tables as the movie, so a changed text breaks nothing here. The last test drives
 * MovieSystem by hand and counts how often its end is called back.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class MovieTests
{
    /// <summary>All that is said above heads right now.</summary>
    static string Said(App app)
    {
        var words = new List<string>();
        // The walk turns back at an inactive node, so a bubble that is active itself but hangs
        // below a hidden parent does not count as said.
        void Look(Node node)
        {
            if (!node.Active) return;
            if (node.Get<UICharacterMono>() is { } head)
                foreach (var (bubble, text) in new[] { (head.WidgetCharPopLeftParent, head.LabelPopContentLeft), (head.WidgetCharPopRightParent, head.LabelPopContentRight) })
                    if (bubble.Node.Active) words.Add(text.Words);
            foreach (var child in node.Children) Look(child);
        }
        Look(UIManagerSystem.Instance.s3DUIRoot);
        return string.Join(" | ", words);
    }

    [Fact]
    public void People_talk_before_the_fight_and_somebody_walks_in_after_it()
    {
        using var app = Stage.Ship(save: Battle.Team(110));
        var scene = app.Goto(110);
        string Line(uint movie, int row) => TableHelper.GetMovieScriptList(movie)![row].DialogMsg;
        var first = new MovieDataDialog();
        first.InitMovieClip(TableHelper.GetMovieScriptList(1101)![0]);
        Assert.Equal(EMovieType.Dialog, first.MovieType);
        app.Until(() => Said(app) != "");
        Assert.Equal(Line(1101, 0), Said(app));
        app.Until(() => Said(app) == Line(1101, 1));
        // The talk comes before the fight: at its second line the first fighter must still be
        // idle.
        Assert.False(scene.SimpleMainTeam!.GetAllFighter()[0].IsInState(ECharacterState.Fighting));
        app.UntilFirstBlow(scene);
        Assert.Equal("", Said(app));

        scene.SimpleEnemyTeam!.Fall();
        app.Until(() => MovieSystem.Instance.GetMovieShowRole(202) is { } guest && guest.IsLoadObjResFinish());
        var guest = MovieSystem.Instance.GetMovieShowRole(202)!;
        // Taken before the wait for the third line, since the guest walks to the left meanwhile
        // and has to cover more than 5 by then.
        float from = guest.PropPosition.X;
        app.Until(() => Said(app) == Line(1102, 2));
        Assert.True(from - guest.PropPosition.X > 5);
        Assert.False(UIFightClearingSystem.Instance.IsUIOpend());
        app.Until(UIFightClearingSystem.Instance.IsUIOpend);
        Assert.Null(MovieSystem.Instance.GetMovieShowRole(202));
    }

    [Fact]
    public void The_last_victory_opens_the_gate_names_the_crew_and_leads_home()
    {
        using var app = Stage.Ship(save: Battle.Team(510));
        var scene = app.Goto(510);
        app.UntilFirstBlow(scene);
        // One of the crew falls before the enemies do, so the check below means something: when
        // the movie starts, nobody in the scene may be dead.
        scene.SimpleMainTeam!.GetAllFighter()[1].SubCurHp(1000000);
        scene.SimpleEnemyTeam!.Fall();
        app.Until(() => MovieSystem.Instance.IsPlaying);
        Assert.DoesNotContain(scene.GetAllCharacters(), one => one.IsDead());
        app.Until(() => app.Keep.Below("LabelName") is { ActiveInTree: true });
        Assert.True(app.Scene.Find<GateMono>()!.LeftLeaf.LocalPosition.X < -15);
        var (names, heard) = (new HashSet<string>(), new HashSet<string>());
        // The second function gathers while the wait goes on, as names and voices pass by; sets
        // swallow the repeats of many steps.
        app.Until(() => app.Keep.Below("WidgetEnd") is { ActiveInTree: true }, () =>
        {
            names.Add(app.Keep.Below("LabelName")!.Get<Text>()!.Words);
            heard.UnionWith(app.Voices.All.Select(voice => voice.Sound.Name));
        });
        Assert.Superset(new HashSet<string> { "Sound_17", "Sound_33" }, heard);    // music of its own, and the last of the gate
        Assert.Equal([.. MainDataManager.Instance.GetHasRoleData().Select(id => TableHelper.GetRoleInfoRecord(id)!.RoleName), MainDataManager.Instance.UserName], names);
        Assert.False(UIFightClearingSystem.Instance.IsUIOpend());
        UIManagerSystem.Instance.GoBack();
        app.UntilHome();
    }

    [Theory, InlineData(999u), InlineData(1012u)]
    public void A_movie_ends_whatever_is_missing(uint movie)
    {
        using var app = Captain.WithScreens();                           // no stage, no markers, nobody there
        int ends = 0;
        MovieSystem.Instance.StartShowMovie(movie, () => ends++);
        // Ten seconds at sixty steps each are enough for an end, and the count of one also rules
        // out a second call.
        for (int i = 0; i < 600; i++) { app.Step(); MovieSystem.Instance.SysUpdate(); }
        Assert.Equal(1, ends);
    }
}
