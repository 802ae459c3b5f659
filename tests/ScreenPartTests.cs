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
        void Watch() { for (int i = 0; i < 60; i++) { float before = bar.Value; app.Step(); if (bar.Value < before) laps++; } }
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
        Assert.Equal([400u, 800u, 0u, 0u], ((int[])[0, 1, 2, -1]).Select(ctrl.PlayTweenMgrAnim));
        Assert.Equal((50, 50), (screen.Below("A")!.LocalPosition.X, screen.Below("C")!.LocalPosition.X));
        app.Wait(0.5);
        Assert.Equal((0, 50), (screen.Below("A")!.LocalPosition.X, screen.Below("C")!.LocalPosition.X));
    }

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
        app.Step();
        var middle = screen.Below("Tip")!.Get<Box>()!.Area.At(new(0.5f));
        Assert.Equal((x, y), (MathF.Round(middle.X, 1), MathF.Round(middle.Y, 1)));
    }

    [Fact]
    public void Switches_change_what_belongs_to_them()
    {
        using var app = Stage.Empty();
        var screen = app.Screen("""
            box Tabs fill +uitoggletransition changecolor=ff0000
              toggle Toggle1 tl 0,0 40x40 on=yes
              toggle Toggle2 tl 50,0 40x40
              box Color1 tl 0,50 10x10
              box Color2 tl 50,50 10x10
              box Active2 tl 0,100 10x10
              box Hidden2 tl 0,100 10x10
            """);
        string Now() => string.Join(' ', screen.Children[2..].Select(node => node.Name.StartsWith("Color") ? node.Get<Box>()!.Color.G : node.Active ? 1 : 0));
        Assert.Equal("0 255 0 1", Now());
        app.Touch((60, 20));
        Assert.Equal("0 0 1 0", Now());
    }
}
