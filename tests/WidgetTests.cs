/*
 * Drives the interface widgets with touches, typing and steps and compares their values, callbacks
 * and areas. Each test builds a small screen from a text in which indentation makes children, on
 * an app from Stage.Empty. Touches and areas count interface units from the top left, while
 * Input.Pointer counts window pixels from the bottom left. Time passes just where a test lets it,
 * so the waits are part of what is checked.
 */
using System.Numerics;
using Orvelund.Engine;
using Xunit;

namespace Orvelund.Tests;

public class WidgetTests
{
    [Fact]
    public void The_player_types_and_corrects_a_name()
    {
        using var app = Stage.Empty();
        var field = app.Screen("field Name tl 0,0 200x40 most=8 \"Ada\" > Label l 0,0").Get<Field>()!;
        field.Node.Find<Text>()!.Face = app.Assets.Need<Font>("body");
        var said = "";
        (field.Changed, field.Done) = (f => said += f.Words + " ", f => said += "done");
        app.Type("x");                                         // nobody has asked for it
        app.Touch((100, 20));
        app.Type("m");
        // From the end of "Adam" two steps left lead behind the "d"; erasing it and typing gives
        // "A舟am". The whole string counts as one change, so Changed adds one entry.
        app.Type($"{Input.Left}{Input.Left}{Input.Erase}舟");
        // Delete takes the "A"; the Erase at the start and the Right and Delete at the end do
        // nothing. Three letters remain, so five digits fit into the limit of 8.
        app.Type($"{Input.Home}{Input.Delete}{Input.Erase}{Input.End}{Input.Right}{Input.Delete}123456789");
        app.Type($"{Input.Enter}");
        app.Type("y");
        Assert.Equal("Adam A舟am 舟am12345 done", said);
        Assert.Equal("舟am12345", field.Words);
        (field.Words, field.Most) = ("[ffcc00]A", 20);
        app.Step();
        // The touch at the left edge puts the caret before the bracket: colour marks in a field
        // are plain letters to edit.
        app.Touch((2, 20));
        app.Type("b");
        Assert.Equal("b[ffcc00]A", field.Words);

        void Say(string words, string typed, bool twice, string expected)        // over a name that nobody has typed
        {
            app.Touches.Focus = null;
            // Words equal to Draft count as not yet typed, so the first touch selects them all and
            // typing replaces them. Left gives up the selection and goes before the last letter; a
            // second touch sets the caret where it lands, here the end.
            field.Words = field.Draft = words;
            for (int i = 0; i < (twice ? 2 : 1); i++) app.Touch((190, 20));
            app.Type(typed);
            Assert.Equal(expected, field.Words);
        }
        Say("Captain12", "Bo", twice: false, "Bo");
        Say("Captain12", $"{Input.Erase}", twice: false, "");
        Say("Captain12", $"{Input.Left}Bo", twice: false, "Captain1Bo2");
        Say("Captain12", "Bo", twice: true, "Captain12Bo");
    }

    [Fact]
    public void A_slider_follows_the_finger_also_beside_it_and_a_switch_turns()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Screen fill
              slider Volume tl 20,20 220x20
              toggle Music tl 20,60 40x40
            """);
        var (slider, toggle) = (screen.Find<Slider>()!, screen.Find<Toggle>()!);
        int changes = 0;
        slider.Changed = _ => changes++;
        // The track runs from 20 to 240, so 130 is its middle. The last point lies far below the
        // slider and must still belong to it.
        app.Touch((22, 30), (130, 30), (130, 200));
        Assert.Equal(0.5f, slider.Value, 0.01f);
        app.Touch((130, 30), (600, 30));
        Assert.Equal(1, slider.Value);
        Assert.Equal(2, changes);
        (app.Input.Pointer, app.Input.Down) = (new(130 * app.Input.Unit, app.Input.Height - 30 * app.Input.Unit), true);
        app.Step();
        var middle = app.Input.Pointer;
        // Out to the right and back: the release comes in the same frame as the return, so the
        // slider has to take the position of the release, not the last one it saw held.
        app.Input.Pointer += new Vector2(100, 0);
        app.Step();
        (app.Input.Pointer, app.Input.Down) = (middle, false);           // a slow picture sees the way back and the end of it at once
        app.Step();
        Assert.Equal(0.5f, slider.Value, 0.01f);
        app.Touch((40, 80));
        Assert.True(toggle.On);
        toggle.Off = true;
        app.Touch((40, 80));
        Assert.True(toggle.On);
    }

    /// <summary>
    /// The scale is the smaller of width / 1024 and height / 640, so neither side shows less than
    /// that. For 1280x720 it is min(1.25, 1.125) = 1.125, which gives 1137.8 x 640; for 800x1200 it
    /// is 0.78125, which gives 1024 x 1536.
    /// </summary>
    [Theory]                                               // window, then the interface that it shows
    [InlineData(1280, 720, 1137.8f, 640)]
    [InlineData(800, 500, 1024, 640)]
    [InlineData(1024, 768, 1024, 768)]
    [InlineData(3840, 2160, 1137.8f, 640)]
    [InlineData(800, 1200, 1024, 1536)]
    public void Every_window_shows_the_whole_interface(int width, int height, float units, float tall)
    {
        using var app = Stage.Empty();
        var screen = app.Screen("box Screen fill\n  button Last br 0,0 40x40");
        (app.Input.Width, app.Input.Height) = (width, height);
        app.Step();
        var area = screen.Get<Box>()!.Area;
        Assert.Equal((units, tall), (area.Width, area.Height), (a, b) => MathF.Abs(a.Item1 - b.Item1) < 0.1f && MathF.Abs(a.Item2 - b.Item2) < 0.1f);
        app.Input.Pointer = new(width - 2, 2);             // the mouse finds what the picture shows
        app.Step();
        Assert.Equal("Last", app.Touches.Over?.Node.Name);
    }

    [Fact]
    public void Positions_are_right_at_once()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Screen fill
              box Panel tr 10,20 300x200
                box Mark bl 5,5 40x20
              table Row tl 0,100 gap=10
                box A 50x20
                box B 30x40
              scroll List tl 0,200 100x50
                grid Cells tl 0,0 cell=100x40 columns=1
                  each n 1 2 3
                    box C{n} fill
            """);
        // No step runs in this test, so an Area must already reflect whatever was set just before
        // it is read.
        Box Get(string name) => screen.Below(name)!.Get<Box>()!;
        var mark = Get("Mark");
        // The panel's left edge is its right margin of 10 and its width of 300 from the screen's
        // right side; the mark stands 5 further in. Downwards it is 20 + 200 - 5 - 20 = 195.
        Assert.Equal(1137.78f - 310 + 5, mark.Area.X, 0.01f);
        Assert.Equal(195, mark.Area.Y);
        mark.Local = new(-100, 30);                        // from the panel's upper right corner, y up, to the mark's lower left
        Assert.Equal(new Vector2(-100, 30), mark.Local);
        Assert.Equal(-30, mark.Area.Y + 20 - Get("Panel").Area.Y);
        Assert.Equal(new Area(60, 100, 30, 40), Get("B").Area);
        Get("A").Width = 80;
        Assert.Equal(90, Get("B").Area.X);
        screen.Find<Scroll>()!.At = 60;
        // The third cell starts at 200 + 2 * 40 = 280, and scrolling by 60 lifts it to 220.
        Assert.Equal(new Area(0, 220, 100, 40), Get("C3").Area);
    }

    [Fact]
    public void A_list_glides_on_comes_back_from_its_end_and_shows_what_is_asked_for()
    {
        using var app = Stage.Empty();
        var list = app.Screen("""
            scroll List tl 0,0 200x100
              grid tl 0,0 cell=200x50 columns=1
                each n 1 2 3 4 5 6 7 8 9 10
                  button B{n} fill
            """).Get<Scroll>()!;
        app.Touch((50, 90), (50, 70), (50, 50));
        float let = list.At;
        app.Wait(1);
        Assert.InRange(list.At, let + 20, 400);            // a flick carries it farther than the finger went
        // The finger moves 534 units down; the list gives way by 200 at most and then returns to
        // 0.
        app.Touch([.. Enumerable.Range(0, 90).Select(i => (50f, 5f + i * 6))]);          // far beyond the start
        Assert.InRange(list.At, -200, -1);
        app.Wait(1);
        Assert.Equal(0, list.At);
        list.Show(list.Node.Below("B6")!);
        app.Wait(1);
        // Show centres its target: B6 has its middle at 275, less half the view of 100 is 225. B10
        // would need 425, but ten rows of 50 end at 400.
        Assert.Equal(225, list.At);
        list.Show(list.Node.Below("B10")!);
        app.Wait(1);
        Assert.Equal(400, list.At);
    }

    [Fact]
    public void A_typewriter_takes_a_new_speed_and_tells_its_end_once()
    {
        using var app = Stage.Empty();
        var text = app.Screen("text Words \"[ffcc00]gold[-] and more of it\" +typewriter speed=10").Get<Text>()!;
        var typewriter = text.Node.Get<Typewriter>()!;
        int ends = 0;
        typewriter.Finished = () => ends++;
        text.Face = new Font(SkiaSharp.SKTypeface.Default);
        typewriter.Restart();
        // Nineteen letters show besides the colour marks, too many for one second at speed 10. The
        // new speed must act on the run already under way.
        app.Wait(1);
        Assert.True(typewriter.Writing);
        typewriter.Speed = 1000;
        app.Wait(0.1);
        Assert.Equal((false, 1), (typewriter.Writing, ends));
        typewriter.Finish();
        Assert.Equal(1, ends);
        text.Node.Active = false;                          // something lay over it
        text.Node.Active = true;
        Assert.False(typewriter.Writing);
    }

    [Fact]
    public void A_panel_slides_out_and_back_from_where_it_is()
    {
        using var app = Stage.Empty();
        var tween = app.Screen("tween Board moveTo=100,0 time=1 ease=line auto=no\n  box c 0,0 10x10").Get<Tween>()!;
        int ends = 0;
        tween.Finished = () => ends++;
        // Playing back from the start moves nothing but still calls Finished.
        tween.Play(forward: false, restart: false);        // it is there already
        app.Wait(0.1);
        Assert.Equal((0, 1), (tween.Node.LocalPosition.X, ends));
        tween.Play();
        app.Wait(0.5);
        Assert.Equal(50, tween.Node.LocalPosition.X, 3);
        // Going back from 50 takes half a second, so 0.6 is enough; a restart from 100 would not
        // be home yet. The interrupted run forward adds no end.
        tween.Play(forward: false, restart: false);
        app.Wait(0.6);
        Assert.Equal((0, 2), (tween.Node.LocalPosition.X, ends));
    }
}
