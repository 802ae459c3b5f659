/*
 * Drives the on-screen stick and the touch pad with invented fingers and keys and checks what they
 * report. Stick builds an empty app from a small layout and hands it back with an initialised
 * stick; the caller has to dispose of the app. A test writes into app.Input, lets the app take a
 * Step and then calls UpdateStickData or UpdateTouchPadData itself, since the checks read what
 * those updates leave behind. Pointer heights count from the bottom of the window, while box areas
 * count from the top.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The stick and the pad under fingers and keys.</summary>
public class ControlTests
{
    /// <summary>
    /// The stick fills 300 units in the lower left corner, so its middle is at pointer (150, 150).
    /// The box names equal the fields which the tests read from the stick.
    /// </summary>
    const string screen = """
        box Screen fill
          button Pad tr 0,0 500x500 +touchpadmono
          button Stick bl 0,0 300x300 +controlstickmono
            box name=mOriginalPos c 0,0 4x4
            box name=mStaticControlBg c 0,0 100x100
              box name=mStaticControlBtn c 0,0 40x40
            box name=mDymanicControlBg c 0,0 100x100
              box name=mDymanicControlBtn c 0,0 40x40
        """;

    static (App, ControlStickMono) Stick(JoystickType kind = JoystickType.Dynamic, float fall = 1.6f)
    {
        var app = Stage.Empty();
        (app.Input.Width, app.Input.Height) = (1024, 640);               // a unit is a pixel
        var stick = app.Screen(screen).Find<ControlStickMono>()!;
        // The picture gives the background its size, and the reach of the knob is a share of that
        // size.
        stick.mDymanicControlBg.Get<Box>()!.Picture = app.Assets.Need<Sprite>("view");
        (stick.mStickType, stick.paramMaxFallValue) = (kind, fall);
        // Kind and fall value are set before this call. A range that changes later needs
        // ApplyRange or another InitStick to take effect.
        stick.InitStick(1, isNeedKeyBoard: true);
        return (app, stick);
    }
    /// <summary>
    /// The step comes first, so that the stick reads the pointer as the app has seen it. Calling it
    /// twice with different places makes a drag.
    /// </summary>
    static void Hold(App app, ControlStickMono stick, float x, float y)
    {
        (app.Input.Pointer, app.Input.Down) = (new(x, y), true);
        app.Step();
        stick.UpdateStickData();
    }

    [Fact]
    public void The_knob_follows_the_finger_within_its_circle_and_comes_back()
    {
        var (app, stick) = Stick();
        using var _ = app;
        var told = new List<string>();
        (stick.mStickStart, stick.mStickEnd) = (() => told.Add("start"), () => told.Add("end"));
        stick.mStickValueChanged = (way, strength) => told.Add($"{way.X:0.##} {way.Y:0.##} {strength:0.##}");
        // The first touch raises only "start", because the finger has not moved yet. The
        // background jumps under it: 200 from the bottom of a window 640 high is 440 from the top.
        Hold(app, stick, 100, 200);
        Assert.True(stick.mDymanicControlBg.Active && !stick.mStaticControlBg.Active);
        Assert.Equal(new Vector2(100, 440), stick.mDymanicControlBg.Get<Box>()!.Area.At(new(0.5f)));
        // The finger goes 48 to the right, but the knob stops at the rim: 0.16 * 100 * 1.5 = 24.
        // At the rim the strength is 1.
        Hold(app, stick, 148, 200);
        Assert.Equal(24, stick.mDymanicControlBtn.LocalPosition.X, 0.001f);                 // 0.16 of the background, one and a half times
        Assert.Equal(24, stick.ControlBtnDistance(), 0.001f);
        app.Input.Down = false;
        app.Step();
        stick.UpdateStickData();
        Assert.Equal(["start", "1 0 1", "end"], told);
        Assert.True(!stick.PropStartRecord && !stick.PropIsInUsing && !stick.mDymanicControlBg.Active && stick.mStaticControlBg.Active);
        Assert.Equal(0, stick.ControlBtnDistance());
    }

    /// <summary>
    /// Offsets count from the middle of the stick. For (3, 20) the length is 20.2, so the share
    /// across is 3 / 20.2 = 0.148 and becomes 0. For (18, 24) the plain direction would be (0.6,
    /// 0.8), and both parts come out a little smaller.
    /// </summary>
    [Theory]
    [InlineData(3, 20, 1.6f, 0, 0.99f)]                    // 0.15 across is within the dead part
    [InlineData(18, 24, 1.6f, 0.5f, 0.78f)]
    [InlineData(5, 0, 1.6f, 1, 0)]
    [InlineData(5, 0, 1f, 0, 0)]                           // after a long way, so near the middle means stop
    [InlineData(-5, 0, 1f, -1, 0)]                         // but the long way went to the other side
    public void A_direction_leaves_out_what_a_thumb_does_not_mean(float x, float y, float fall, float toX, float toY)
    {
        var (app, stick) = Stick(JoystickType.Static, fall);
        using var _ = app;
        Hold(app, stick, 150, 150);
        // Rows with no height first pull the knob 24 to the right, its full way. The third place
        // is then a fall back towards the middle, which the fall value judges.
        if (y == 0) Hold(app, stick, 174, 150);
        Hold(app, stick, 150 + x, 150 + y);
        Assert.Equal(toX, stick.GetStickDir.X, 0.01f);
        Assert.Equal(toY, stick.GetStickDir.Y, 0.01f);
    }

    [Fact]
    public void Keys_stand_for_a_finger()
    {
        var (app, stick) = Stick();
        using var _ = app;
        app.Input.Held.Add('D');
        app.Step();
        stick.UpdateStickData();
        Assert.Equal((new Vector2(1, 0), 1f), (stick.GetStickDir, stick.GetStickStrength));
        app.Input.Held.Clear();
        // No step is needed here: the stick looks at the held keys during its own update.
        stick.UpdateStickData();
        Assert.Equal((default, false), (stick.GetStickDir, stick.PropIsInUsing));
    }

    [Fact]
    public void A_second_finger_swipes_over_the_pad_while_the_first_one_holds_the_stick()
    {
        var (app, stick) = Stick();
        using var _ = app;
        var pad = app.Keep.Find<TouchPadMono>()!;
        pad.InitTouchPad(1);
        var turned = new Vector2();
        pad.mTouchValueChanged = angles => turned += angles;
        // The finger keeps the number 7 although the list is refilled, so the pad takes the places
        // as one swipe. The first finger stays on the stick meanwhile.
        void Swipe(float x, float y)
        {
            app.Input.Others.Clear();
            app.Input.Others.Add((7, new(x, y)));
            Hold(app, stick, 130, 100);
            pad.UpdateTouchPadData();
        }
        Hold(app, stick, 100, 100);
        Swipe(600, 500);
        Swipe(965, 500);
        // The finger went 365 pixels, which makes about 0.45 degrees for a pixel. The same way
        // downwards gives 81.8.
        Assert.Equal(163.6f, turned.X, 0.1f);
        Assert.True(pad.IsDraggingMove());
        Swipe(965, 135);
        Assert.Equal(-81.8f, turned.Y, 0.1f);              // up and down at half the rate
        Swipe(900, 135);                                   // back again begins with small steps
        // At the full rate 65 pixels back would take away 29 degrees; after the turn only 10 to 20
        // are taken.
        Assert.InRange(turned.X, 163.6f - 20, 163.6f - 10);
        app.Input.Others.Clear();
        Hold(app, stick, 130, 100);
        pad.UpdateTouchPadData();
        Assert.True(!pad.IsPress() && stick.PropIsInUsing);
    }

    [Fact]
    public void A_thumb_that_leaves_lets_the_stick_go_whoever_else_stays()
    {
        var (app, stick) = Stick();
        using var _ = app;
        Hold(app, stick, 100, 100);
        // Both extra fingers are far from the stick and stay down after the thumb has left. The
        // stick must not take one of them for its own.
        app.Input.Others.AddRange([(5, new(700, 500)), (6, new(750, 500))]);
        Hold(app, stick, 130, 100);
        Assert.Equal(new(1, 0), stick.GetStickDir);
        app.Input.Down = false;
        app.Step();
        stick.UpdateStickData();
        Assert.Equal((false, default(Vector2)), (stick.PropIsInUsing, stick.GetStickDir));
    }

    [Fact]
    public void Another_button_may_lead_to_the_stick_and_to_the_pad()
    {
        var (app, stick) = Stick(JoystickType.Static);
        using var _ = app;
        var pad = app.Keep.Find<TouchPadMono>()!;
        pad.InitTouchPad(2);
        (stick.paramMaxMoveRange, stick.paramMinMoveRange) = (0.5f, 0.1f);
        stick.ApplyRange();                                // of a hundred pixels
        // The notice has to come after the step that sees the press and before the updates that
        // use it. Only the first touch of a drag sends it.
        void Finger(float x, float y, bool begins = false)
        {
            (app.Input.Pointer, app.Input.Down) = (new(x, y), true);
            app.Step();
            if (begins) { stick.PressOtherBtnNotify(); pad.PressOtherBtnNotify(); }
            stick.UpdateStickData();
            pad.UpdateTouchPadData();
        }
        Finger(400, 100, begins: true);                    // on neither of them
        Finger(425, 100);
        // The range is 0.5 * 100 = 50 pixels, so 25 pixels are half the strength.
        Assert.Equal((new Vector2(425, 100), 0.5f), (stick.PropRealPos, stick.GetStickStrength));
        Assert.Equal((new Vector2(50, 0), true), (pad.GetDeltaMove(), pad.GetRealMovRot().X > 0));
        app.Input.Down = false;
        app.Step();

        stick.mDymanicControlBg.Get<Box>()!.Picture = null;              // a stick without a picture has the usual size
        stick.paramMaxMoveRange = 0.16f;
        stick.InitStick(1, isNeedKeyBoard: false);
        Finger(400, 100, begins: true);
        // Without a picture the size is 256 and the full range 0.16 * 256; half of that way gives
        // 0.5.
        Finger(400 + 0.08f * 256, 100);
        Assert.Equal(0.5f, stick.GetStickStrength, 0.001f);
        app.Input.Down = false;
        app.Step();
        int clicks = 0;
        pad.TouchOnClick = () => clicks++;
        // The finger was lifted with a step before, so this touch is a press of its own and not
        // the end of the drag.
        app.Touch((900, 100));
        Assert.Equal(1, clicks);
    }
}
