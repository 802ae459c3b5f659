/*
 * Builds small screens from template text and checks the helpers that hang on their nodes: tweens,
 * endless lists, toggles, buttons and labels. Stage.Empty gives an app without a ship, app.Screen
 * turns the template into nodes, and the test then steps the clock or moves the finger and reads
 * positions, colours and values back. The clock runs in frames of a sixtieth of a second, so the
 * expected numbers follow from the times and sizes written in the template. Changing a size, a
 * delay or a wait means working the numbers out again.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Small helpers that any template can carry.</summary>
public class ScreenPartTests
{
    [Fact]
    public void A_bar_runs_over_several_laps()
    {
        using var app = Stage.Empty();
        var bar = app.Screen("bar Level tl 0,0 100x20 value=0 +tweenslider duration=0.5").Get<Bar>()!;
        var tween = bar.Node.Get<TweenSlider>()!;
        int laps = 0;
        // Sixty frames are a second, twice the tween's duration, so the bar has come to rest. A
        // value that falls between two frames means that the bar was full and began again.
        void Watch() { for (int i = 0; i < 60; i++) { float before = bar.Value; app.Step(); if (bar.Value < before) laps++; } }
        // The last number is the sum of laps so far. From 0.5 to 20 with one lap more the bar runs
        // to 1.2 and falls once; from full to 30 with two more it runs to 2.3 and falls twice,
        // which makes 3.
        foreach (var (current, more, value, seen) in ((float, byte, float, int)[])[(50, 0, 0.5f, 0), (50, 0, 0.5f, 0), (20, 1, 0.2f, 1), (100, 0, 1, 1), (30, 2, 0.3f, 3)])
        {
            tween.SetData(current, 100, more);
            Watch();
            Assert.Equal(value, bar.Value, 0.001f);
            Assert.Equal((current, seen), (current, laps));
        }
    }

    [Fact]
    public void Groups_of_tweens_play_by_their_number()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box ContainerObject fill +uimaploadingctrl
              text LabelTip
              box AnimationCtrl fill +uitweenmanager
                tween A move=50,0 time=0.4 auto=no
                box B fill
                  tween C move=50,0 time=0.2 delay=0.6 auto=no
            """);
        var ctrl = screen.Get<UIMapLoadingCtrl>()!;
        // The answer is the time in milliseconds until the group has finished, delay included: A
        // takes 400, C takes 600 + 200 = 800. A number without a group gives 0.
        Assert.Equal([400u, 800u, 0u, 0u], ((int[])[0, 1, 2, -1]).Select(ctrl.PlayTweenMgrAnim));
        // The move is an offset at which the tween starts and from which it slides back to 0, so
        // both stand at 50 as soon as they are told to play.
        Assert.Equal((50, 50), (screen.Below("A")!.LocalPosition.X, screen.Below("C")!.LocalPosition.X));
        // After 0.5 s A has finished its 0.4 s, while C is still waiting out its delay of 0.6 s.
        app.Wait(0.5);
        Assert.Equal((0, 50), (screen.Below("A")!.LocalPosition.X, screen.Below("C")!.LocalPosition.X));
    }

    [Fact]
    public void A_few_rows_stand_for_a_list_of_any_length()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            scroll List tl 0,0 200x100
              grid Rows tl 0,0 cell=100x50 columns=2 +szuiloopscrollview
            """);
        var (list, loop) = (screen.Get<Scroll>()!, screen.Below("Rows")!.Get<SZUILoopScrollView>()!);
        int fills = 0;
        // The first function makes a row, the second fills it for an entry. Writing the entry into
        // the name lets the test see later what a row stands for, and fills counts the work done.
        loop.Show(1001, () => new Node("Row", loop.Node).Add<Box>(box => box.Fill = default(System.Numerics.Vector4)), (row, entry) => { row.Name = $"{entry}"; fills++; });
        app.Wait(0.1);
        Assert.Equal((6, 6), (loop.Node.Children.Length, fills));        // two rows and the one that comes next
        for (int way = 0; way < 3; way++)
        {
            // 1001 entries in two columns make 501 lines of 50, so 25050 in height; less the view
            // of 100 that leaves 24950 as the last position.
            list.At = way == 1 ? 24950 : 130;                            // the very end, and back
            app.Wait(1);
            foreach (var row in loop.Node.Children)
            {
                int entry = int.Parse(row.Name);
                Assert.Equal((entry % 2 * 100, entry / 2 * 50 - list.At), (row.Get<Box>()!.Area.X, row.Get<Box>()!.Area.Y));
            }
            int[] shown = [.. loop.Node.Children.Select(row => int.Parse(row.Name)).Order()];
            // At 130 the first line in sight is 130 / 50 = 2, so the six rows begin with entry 4.
            // At the end the window is held back to the last six of 1001, which is why it begins
            // with the odd 995.
            Assert.Equal(way == 1 ? [995, 996, 997, 998, 999, 1000] : [4, 5, 6, 7, 8, 9], shown);
        }
        fills = 0;
        list.At = 160;
        app.Step();
        // At 160 the first line is 3 and the rows stand for 6 to 11. Entries 6 to 9 keep theirs,
        // so just 10 and 11 are filled.
        Assert.Equal(2, fills);                                          // one row has gone round
    }

    [Theory, InlineData(""), InlineData(" sideways=yes")]
    public void Rows_of_a_template_go_round_without_end(string way)
    {
        using var app = Stage.Empty();
        var screen = app.Screen($$"""
            scroll List tl 0,0 100x100{{way}}
              grid Rows tl 0,0 cell=50x50 columns=1 +szuiloopscrollview
                each n 0 1 2 3
                  box B{n} fill
            """);
        var list = screen.Get<Scroll>()!;
        string Seen()
        {
            app.Wait(1);
            var seen = screen.Below("Rows")!.Children.Select(row => (row.Name, At: way == "" ? row.Get<Box>()!.Area.Y : row.Get<Box>()!.Area.X));
            // Keeps the rows that reach into the view of 100: one of 50 that begins at -50 has
            // just left it, and one at 100 has not entered. Sorting by place makes the text
            // independent of the order of the nodes.
            return string.Join(' ', seen.Where(row => row.At is > -50 and < 100).OrderBy(row => row.At).Select(row => $"{row.Name}:{row.At:0}"));
        }
        Assert.Equal("B0:0 B1:50", Seen());
        list.At -= 20;
        // Four rows of 50 repeat after 200. Moved by 20, B3 would lie at 170, and one round
        // earlier that is -30.
        Assert.Equal("B3:-30 B0:20 B1:70", Seen());
        // 50 times 190 less the 20 from before is 9480, which leaves 80 after whole rounds of 200:
        // B1 lies at 50 - 80 = -30. The leaps stay just below a full round.
        for (int i = 0; i < 50; i++) { list.At += 190; app.Step(); }
        Assert.Equal("B1:-30 B2:20 B3:70", Seen());
    }

    [Fact]
    public void Widgets_take_the_looks_of_the_interface()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Screen fill
              text Label size=20 "Rare"
              box Half tl 0,0 10x10 color=ffffff80
            """);
        var (label, half) = (screen.Find<Text>()!, screen.Below("Half")!.Get<Box>()!);
        UITools.SetGray(half, true);
        // Gray is a change to black that leaves the alpha alone: 80 in hex is 128 before, during
        // and after.
        Assert.Equal(new Color(0, 0, 0, 128), half.Color);
        UITools.SetGray(half, false);
        Assert.Equal(new Color(255, 255, 255, 128), half.Color);
        UITools.SetRareLabel(label, 9);
        // A rarity sets three colours together: the upper and lower end of the letters' gradient
        // and their edge.
        Assert.Equal((new Color(251, 235, 127), new Color(252, 170, 80), new Color(166, 92, 18)), (label.Color, label.Lower, label.EdgeColor));
    }

    [Fact]
    public void Screens_that_close_are_counted_by_eights()
    {
        using var app = Stage.Empty();
        // The count wraps at eight, so seven closings still read 7 and the next one reads 0. It is
        // reached through the class and not through a screen, so the test counts on starting from
        // 0.
        for (int i = 0; i < 7; i++) UITools.HandleUiClose();
        Assert.Equal(7, UITools.mCloseTime);
        UITools.HandleUiClose();
        Assert.Equal(0, UITools.mCloseTime);
    }

    [Fact]
    public void A_button_shrinks_under_the_finger_and_one_that_is_off_does_nothing()
    {
        using var app = Stage.Empty();
        var go = app.Screen("button Go tl 100,100 100x100");
        UITools.SetCommonButton(go);
        // The second call must find the animation of the first; two of them on one node would both
        // work on its scale.
        UITools.SetCommonButton(go);
        Assert.Single(go.Components, component => component is UIButtonAnimation);
        app.Step();
        (app.Input.Pointer, app.Input.Down) = (new(150, app.Input.Height - 150), true);
        app.Wait(0.2);
        // The pointer counts up from the lower edge while the template counts down from the upper
        // one, hence Height - 150 to land inside the button. Held for 0.2 s, it has shrunk to its
        // pressed size.
        Assert.Equal(0.94f, go.LocalScale.X, 0.001f);
        go.Active = false;                                 // it never comes back small
        Assert.Equal(1, go.LocalScale.X);
        app.Input.Down = false;
        (go.Active, go.Get<Button>()!.Click) = (true, _ => Assert.Fail("it is off"));
        // Click now fails the test when it is called, so the tap below proves that a disabled
        // button does not pass it on.
        UITools.SetUIEnable(go, false);
        app.Step();
        app.Tap(go.Get<Box>()!);
    }

    [Fact]
    public void Small_widgets_slide_play_break_lines_and_come_to_the_middle()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Screen fill
              box Tab tl 0,0 10x10 +tween alpha=0.2,1 loop=yes +uitab
              box Film tl 0,0 10x10 +uispriteanimationex nameprefix=cell_ frames=2 rate=2
              text Label tl 0,300 size=20 "A line that is much longer than its place" +uilabelwidthlimit maxwidth=200
              scroll List tl 0,100 200x100
                grid tl 0,0 cell=200x50 columns=1
                  each n 1 2 3 4 5 6 7 8 9 10
                    button B{n} fill +uicenteronclicktypeii
            """);
        var (tab, film) = (screen.Below("Tab")!, screen.Below("Film")!);
        Assert.Equal("cell_1", film.Get<Box>()!.Picture?.Name);
        // The second move starts from where the first has ended and names a place, not a distance:
        // the tab ends at 30, 0. The looping alpha tween on the same node must not be taken for
        // the move.
        tab.Get<UITab>()!.StartMove(new(50, 20, 0));
        app.Wait(0.3);
        tab.Get<UITab>()!.StartMove(new(30, 0, 0));
        app.Wait(0.3);
        Assert.Equal((new(30, 0, 0), true), (tab.LocalPosition, tab.Get<Tween>()!.Loop));                // it still blinks
        // Two pictures at two a second: the second one shows after 0.6 s. When the film has run
        // out its node is switched off, which the last assertion sees.
        Assert.Equal("cell_2", film.Get<Box>()!.Picture?.Name);
        Assert.Equal(200, screen.Below("Label")!.Get<Text>()!.Most);
        app.Touch((100, 190));                             // the second: as far as the list goes
        app.Wait(1);
        // The touch at 190 is 90 below the top of the list, so in the second button, whose middle
        // lies at 75. Bringing that to the middle of the view, 50, takes a scroll of 25.
        Assert.Equal((25, false), (screen.Find<Scroll>()!.At, film.Active));
    }

    [Fact]
    public void Some_clicks_do_not_survive_a_finger_that_wanders()
    {
        using var app = Stage.Empty();
        var button = app.Screen("button Wide tl 0,0 200x200").Get<Button>()!;
        var said = "";
        (button.Click, button.ClickUnlessAcross, button.ClickUnlessUpDown) = (_ => said += "c ", _ => said += "a", _ => said += "u");
        app.Touch((100, 100));
        app.Touch((50, 100), (100, 100));
        app.Touch((50, 50), (55, 100));
        // A finger that stays calls the three in the order a, u, c. One that goes 50 sideways
        // loses a, and one that goes 50 up or down loses u; the 5 it strays sideways there do not
        // count. The plain click survives both.
        Assert.Equal("auc uc ac ", said);
    }

    /// <summary>
    /// The tip is 40 × 20 and touches the source's edge unless a blank is given. Right: 350 + 5 +
    /// 20 = 375. Left: 250 - 20 = 230. Up: 170 - 10 - 10 = 150. Down: 230 + 10 = 240.
    /// </summary>
    [Theory]                                               // the source is 100 × 60 and its middle at 300, 200
    [InlineData("AutoPos_Right", 5, 0, 375, 200)]
    [InlineData("AutoPos_Left", 0, 0, 230, 200)]
    [InlineData("AutoPos_Up", 0, 10, 300, 150)]
    [InlineData("AutoPos_Down", 0, 0, 300, 240)]
    public void A_box_stays_beside_its_neighbour(string side, float right, float up, float x, float y)
    {
        using var app = Stage.Empty();
        var screen = app.Screen($"""
            box Screen fill
              box Source tl 250,170 100x60
              box Tip br 0,0 40x20 +uiautoposutil srcposwiget=Source autopostype={side} horblankpixelnum={right} verblankpixelnum={up}
            """);
        // The tip is written into the lower right corner; a frame has to pass before it is placed
        // beside its source.
        app.Step();
        var middle = screen.Below("Tip")!.Get<Box>()!.Area.At(new(0.5f));
        Assert.Equal((x, y), (MathF.Round(middle.X, 1), MathF.Round(middle.Y, 1)));
    }

    [Fact]
    public void Switches_change_what_belongs_to_them()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Tabs fill +uitoggletransition
              toggle Toggle1 tl 0,0 40x40 on=yes
              toggle Toggle2 tl 50,0 40x40
              box Color1 tl 0,50 10x10 +ctogglecolor changecolor=ff0000
              box Color2 tl 50,50 10x10 +ctogglecolor toggle=2 defaultcolor=00ff00 changecolor=ff0000
              box Active2 tl 0,100 10x10 +ctoggleactive toggle=2
              box Hidden2 tl 0,100 10x10 +ctoggleactive toggle=2 defaultactive=no
            """);
        // Skips the two toggles. For a colour it gives the green part, which tells 00ff00 from
        // ff0000, and for the others whether the node is on.
        string Now() => string.Join(' ', screen.Children[2..].Select(node => node.Name.StartsWith("Color") ? node.Get<Box>()!.Color.G : node.Active ? 1 : 0));
        // Toggle1 is on and Toggle2 off, so Color2 and Active2 show their state at rest, and
        // Hidden2, turned round by defaultactive=no, is the one in sight.
        Assert.Equal("0 255 0 1", Now());
        var memory = Stage.Tree("box Other fill +uitoggletransition\n  toggle Toggle1 tl 0,200 40x40\n  box tl 0,0 1x1 +ctogglescript uitogglescript=Tabs", screen.Parent).Find<cToggleScript>()!;
        // Lets the script look at the toggles before the tap changes them. It keeps a copy of what
        // it saw, so its state does not follow.
        app.Step();
        app.Touch((60, 20));
        Assert.Equal("0 0 1 0", Now());
        Assert.Equal([true, false], memory.curState);      // as it was when it looked
    }

    [Fact]
    public void A_bar_has_one_glider_that_forgets_its_laps()
    {
        using var app = Stage.Empty();
        var bar = app.Screen("bar Level tl 0,0 100x20 value=0").Get<Bar>()!;
        var tween = TweenSlider.GetTweenSlider(bar)!;
        Assert.Same(tween, TweenSlider.GetTweenSlider(bar));
        Assert.Null(TweenSlider.GetTweenSlider(null));
        float Shown(float value) { tween.value = value; return MathF.Round(bar.Value, 3); }
        // Whole laps are taken off, but exactly 1 still shows a full bar: 1.25 gives 0.25, and 2
        // gives 0.
        Assert.Equal([0.5f, 1, 0.25f, 0], new[] { Shown(0.5f), Shown(1), Shown(1.25f), Shown(2) });
        tween.SetRecordVar("crew");
        tween.SetData(50, 100, 3);
        // Reset drops the note and the laps of the run before, so the next SetData runs plainly to
        // 60 of 100.
        tween.Reset();
        tween.SetData(60, 100);
        app.Wait(0.6);
        Assert.Equal((null, 0.6f), (tween.GetRecordVar(), MathF.Round(bar.Value, 3)));
    }

    [Fact]
    public void Whatever_hangs_on_a_node_tells_how_long_it_takes()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Screen fill +uitweenmanager selectonegroup=1
              tween One move=50,0 time=0.4 auto=no
              tween Two move=50,0 time=0.4 auto=no
              text Coins +uinumgroup mplaytime=1.5
              text Plain
              grid Rows cell=1x1 columns=1 +uigridgroup mspacetime=0.2
              grid Bare cell=1x1 columns=1
              scroll List tl 0,0 1x1 +uiscrollviewgroup mspacetime=0.3
            """);
        float Text(string name) => UITweenManager.GetNumAniTime(screen.Below(name)!.Get<Text>()!);
        float Grid(string name) => UITweenManager.GetGridTime(screen.Below(name)!.Get<Grid>()!);
        // The time comes from the component on the same node as the text or the grid; where there
        // is none the answer is -1, which cannot be mistaken for a time.
        Assert.Equal([1.5f, -1, 0.2f, -1, 0.3f], new[] { Text("Coins"), Text("Plain"), Grid("Rows"), Grid("Bare"), screen.Below("List")!.Get<UIScrollViewGroup>()!.GetSpaceTime() });
        screen.Get<UITweenManager>()!.EditTween();
        // selectonegroup=1 picks the second group, counted from 0. Two has jumped to its start at
        // 50, and One was left alone.
        Assert.Equal((0, 50), (screen.Below("One")!.LocalPosition.X, screen.Below("Two")!.LocalPosition.X));
    }

    [Fact]
    public void Tweens_below_one_delay_begin_together()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Screen fill +tweenrandomdelay delay=0.3,0.5
              tween One move=50,0 time=0.4 auto=no
              box Two +tween alpha=0,1 auto=no +tween move=50,0 time=0.4 auto=no
            """);
        float[] Now() => [.. screen.Children.Select(node => node.LocalPosition.X)];
        app.Wait(0.25);
        // The delay lies between 0.3 and 0.5 s, so after 0.25 s neither has begun, whatever number
        // was drawn.
        Assert.Equal([50, 50], Now());
        app.Wait(0.35);
        Assert.Equal(Now()[0], Now()[1]);
        // After 0.6 s a tween has run for 0.1 to 0.3 s of its 0.4, so both are still on the way.
        // Equal places in the middle of a move mean that they share one delay; had each drawn its
        // own, they would differ.
        Assert.InRange(Now()[0], 0, 49);
    }

    [Fact]
    public void Buttons_made_by_code_sound_and_their_labels_say_whether_they_are_on()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Screen fill
              button Go tl 100,100 100x100
                text Label size=20 "Go"
            """);
        var (go, label) = (screen.Below("Go")!, screen.Find<Text>()!);
        UITools.msWidgetClickAudio = new Sound { Name = "knock", Length = 1 };
        // Is given the button's node and finds the label below it, so one call sets both the click
        // sound and the label's colours.
        UITools.SetCommonSubButton(go);
        Assert.Equal((UIColorDefine.clrUITextUp, null, UIColorDefine.clrUITextBoder), (label.Color, label.Lower, label.EdgeColor));
        // Changes the looks of the label and leaves the button at work: the tap below still
        // sounds.
        UITools.SetDisableLabel(label);
        Assert.Equal(new Color(128, 128, 128), label.EdgeColor);
        go.Get<Button>()!.Click = _ => { };
        app.Step();
        app.Tap(go.Get<Box>()!);
        // The sound is looked for by the name given above, and Single makes sure that one tap does
        // not play it twice.
        Assert.Equal("knock", Assert.Single(app.Voices.All).Sound.Name);
    }
}
