/*
 * Photographs the workshop's stands: one test shows each by name in two languages, the other works
 * with four of them. Both switch stands with Show on a single app and wait until there is
 * something to see.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Every stand of the workshop, as it looks when somebody comes to it.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class WorkshopPictures
{
    [Theory]
    [InlineData(ELanguageType.Lan_English, 1280, 720)]
    [InlineData(ELanguageType.Lan_Chinese, 1600, 1000)]
    public void All_stands(ELanguageType language, int width, int height)
    {
        using var app = Stage.Workshop(Stage.Window(width, height), language);
        var workshop = app.Scene.Get<Workshop>()!;
        // Goes through a copy of the names, so that showing a stand can't disturb the loop.
        foreach (var name in workshop.Names.ToArray())
        {
            workshop.Show(name);
            app.Wait(1.5);
            app.Save($"workshop_{name}_{height}");
        }
    }

    [Fact]
    public void What_the_views_can_do()
    {
        using var app = Stage.Workshop(Stage.Window());
        var workshop = app.Scene.Get<Workshop>()!;
        // Runs frames from the host until real time has moved on by the given seconds; the video
        // stand is played this way instead of by simulated waits.
        void Play(double seconds) { for (double end = app.Clock.RealNow + seconds; app.Clock.RealNow < end;) app.Step(app.Host.Next(app.Input)); }

        workshop.Show("StickStand");
        app.Wait(0.1);
        // Presses at (400, 170) and drags in two steps to (460, 185), one frame each. The button
        // stays down until the picture is taken, as letting go would release the stick.
        foreach (int by in (int[])[0, 20, 60]) { (app.Input.Pointer, app.Input.Down) = (new(400 + by, 170 + by / 4), true); app.Step(); }
        app.Wait(0.8);
        app.Save("views_stick");
        app.Input.Down = false;
        app.Wait(0.1);

        workshop.Show("FogStand");
        app.Wait(5.5);
        app.Save("views_fog_1");
        app.Touch((600, 530));
        app.Wait(1.5);
        app.Save("views_fog_2");

        workshop.Show("MiniMapStand");
        app.Wait(0.5);
        app.Tap("EvtScreenshot");
        app.Wait(1);
        app.Save("views_minimap");

        workshop.Show("VideoStand");
        Play(4);
        app.Save("views_video_plays");
        Play(2);
        // The second video is asked for while the first is still under way, and gets a second to
        // show its failure.
        app.Tap("EvtBroken");
        Play(1);
        app.Save("views_video_broken");
    }
}
