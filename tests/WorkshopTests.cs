/*
 * Runs the stands of the workshop scene and checks what they leave behind. Workshop.Show starts a
 * stand by its name, and app.Wait lets it run before anything is looked at. Stage.Trouble is
 * called before the stands are used and must still be empty afterwards. Two tests also leave by
 * EvtLeave, one towards the game's start and one back to the ship.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class WorkshopTests
{
    [Fact]
    public void Every_stand_begins_runs_and_clears_up()
    {
        using var app = Stage.Workshop();
        var trouble = Stage.Trouble();
        var workshop = app.Scene.Get<Workshop>()!;
        var names = workshop.Names.ToArray();
        (int Screens, int Things) Count(string name)
        {
            workshop.Show(name);
            app.Wait(1);
            return (UIManagerSystem.Instance.sUIRoot.Children.Length, app.Scene.Children.Length);
        }
        // The first stand is the measure: shown again after all the others, it must find as many
        // screens and scene nodes as now, or some stand has not cleared up.
        var begin = Count(names[0]);
        foreach (var name in names) Count(name);
        Assert.Equal(begin, Count(names[0]));
        Assert.Empty(trouble);
        app.Tap("EvtLeave");
        app.Until(() => MainSceneSystem.Instance.IsInState("Running") && app.Scene.Get<Workshop>() == null);
        Assert.Null(app.Keep.Below("EvtStand"));
    }
    [Fact]
    public void Whoever_comes_from_the_ship_goes_back_there()
    {
        using var app = Stage.Ship();
        var trouble = Stage.Trouble();
        DevCommands.Run("workshop");
        // The scene may be there before a stand is, so this waits for Current too.
        app.Until(() => app.Scene.Get<Workshop>() is { Current: not null });
        app.Wait(1);
        Assert.Empty(trouble);
        app.Tap("EvtLeave");
        app.UntilHome();
        app.Wait(1);
        Assert.True(UIMainInterfaceSystem.Instance.IsUIOpend() && CameraSystem.Instance.PropMainCam.Enabled);
    }

    [Fact]
    public void The_film_of_the_ferry_has_a_sound()
    {
        using var app = Stage.Workshop();
        app.Scene.Get<Workshop>()!.Show("VideoStand");
        app.Wait(0.2);
        // The film's sound is picked out by its length of 5, and exactly one voice may have it.
        Assert.Equal("Ferry", Assert.Single(app.Voices.All, voice => voice.Sound.Length == 5).Sound.Name);
        Assert.True(app.Scene.Below("mMovieCamera")!.Active);
        app.Wait(5);
        // After 5.2 seconds in all the film is over: the main camera is back and the sound is
        // gone.
        Assert.True(app.Scene.Below("mMainCamera")!.Active && app.Voices.All.All(voice => voice.Sound.Name != "Ferry"));
    }

    [Fact]
    public void A_small_map_is_written_and_one_that_cannot_be_is_told()
    {
        using var app = Stage.Workshop();
        app.Scene.Get<Workshop>()!.Show("MiniMapStand");
        app.Wait(0.1);
        var tool = app.Scene.Find<MiniMapTool>()!;
        (tool.mCurCamera.Size, tool.mCurCamera.Node.LocalAngles) = (50, new(90, 0, 0));    // the tool knows better; and some maps lie
        app.Wait(0.1);
        // The size of 50 and the angles set above must not last; the tool works out its own height
        // within the wait.
        Assert.Equal(26, tool.realHeight, 0.01f);
        var folder = Path.Combine(app.Host.SavedFolder, "MiniMapInfo");
        // A file with the folder's name keeps the folder from being made, which forces the
        // failure.
        File.WriteAllText(folder, "in the way");
        string Said() { app.Tap("EvtScreenshot"); app.Wait(0.5); return string.Concat(app.Keep.Below("WidgetPopTextPos")!.Children.Select(line => line.Find<Text>()!.Words)); }
        Assert.Contains("Couldn't write", Said());
        File.Delete(folder);
        app.Wait(5);
        Assert.Contains("Saved", Said());
        using var picture = SkiaSharp.SKBitmap.Decode(Path.Combine(folder, "Workshop.png"));
        Assert.Equal((512, 512), (picture.Width, picture.Height));
    }
}
