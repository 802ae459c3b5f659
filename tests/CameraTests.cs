/*
 * Plays the running ship with made-up input: a test sets pointer, button and wheel on app.Input,
 * steps frames, and reads the camera's eye. The eye stands at negative Z, so a smaller -Eye.Z
 * means closer. Under turns a pixel into a place on the ship and Stage.Pixel turns a place into a
 * pixel, and most checks compare the two. Each test makes its own ship and lets it settle first,
 * since movements glide over several frames.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The hand on the ship: mouse and wheel on the running game.</summary>
public class CameraTests
{
    static CameraSystem Camera => CameraSystem.Instance;
    static Vector3 Eye => Camera.PropMainCam.View.Eye;
    /// <summary>
    /// The depth handed over is the eye's own distance from Z = 0, so the answer lies in that
    /// plane. Pixels count from the lower left corner.
    /// </summary>
    static Vector3 Under(Vector2 pixel) => Camera.PropMainCam.View.ToWorld(pixel, -Eye.Z);

    [Theory]
    [InlineData(1280, 720, 900, 300, 1)]
    [InlineData(1280, 720, 300, 500, 1)]
    [InlineData(1024, 768, 500, 380, 1)]
    public void What_lies_under_the_pointer_stays_there_while_the_wheel_turns(int width, int height, int x, int y, int way)
    {
        using var app = Stage.Ship();
        (app.Input.Width, app.Input.Height, app.Input.Pointer) = (width, height, new(x, y));
        app.Wait(2);
        var held = Under(app.Input.Pointer);
        float distance = -Eye.Z;
        for (int i = 0; i < 60; i++)
        {
            // The wheel turns in frames 0, 6, 12 and 18; the remaining frames let the movement run
            // out.
            app.Input.Wheel = i % 6 == 0 && i < 24 ? way : 0;
            app.Step();
            var now = Stage.Pixel(held);
            // Checked in every frame, because a zoom that ends right may still swim on its way.
            Assert.True(Vector2.Distance(app.Input.Pointer, now) < 1.5f, $"frame {i}: {now}");
        }
        // Four steps leave about 0.6 of the distance, or roughly 0.88 for each.
        Assert.InRange(-Eye.Z, distance * 0.55f, distance * 0.65f);      // four steps
    }

    [Theory, InlineData(1280, 720), InlineData(1024, 768), InlineData(2560, 1080)]
    public void The_wheel_leads_back_until_the_whole_ship_stands_in_the_picture(int width, int height)
    {
        using var app = Stage.Ship();
        (app.Input.Width, app.Input.Height, app.Input.Pointer) = (width, height, new(width / 3, height / 2));
        app.Wait(1);
        for (int i = 0; i < 20; i++) { app.Input.Wheel = -1; app.Step(); }
        app.Input.Wheel = 0;
        app.Wait(1);
        // The lower left and the upper right corner of the window, as places on the ship.
        var (from, to) = (Under(new(0, 0)), Under(new(width, height)));
        Assert.True(from is { X: < -15, Y: < -30 } && to is { X: > 115, Y: > 12 }, $"{from} {to}");        // from stern to bow, from keel to masthead
        Camera.MoveToFarZ();                               // by itself it stays as close as ever
        app.Wait(1);
        // The wheel had gone further out than this, and MoveToFarZ comes back to -22.
        Assert.Equal(-22, Eye.Z, 0.01f);
        Camera.MoveToMidPositionCentered();
        app.Wait(1);
        Assert.InRange(Eye.Z, -21, -7);
    }

    [Theory, InlineData(1280, 720), InlineData(2560, 1080)]
    public void Both_ends_of_the_ship_can_be_pulled_into_the_picture_from_every_distance_that_cuts_them_off(int width, int height)
    {
        using var app = Stage.Ship();
        (app.Input.Width, app.Input.Height, app.Input.Pointer) = (width, height, new(width / 2, height / 2));
        app.Wait(1);
        for (int notch = 0; notch < 20; notch++)
        {
            (app.Input.Wheel, app.Input.Pointer) = (-1, new(width / 2, height / 2));
            app.Step();
            app.Input.Wheel = 0;
            app.Wait(0.5);
            float wide = 2 * Camera.HalfPicture.X;
            // Only pictures between 90 and 134 units wide are tried; other notches are passed
            // over.
            if (wide is < 90 or > 134) continue;
            foreach (int way in new[] { -1, 1 })
            {
                // 200 units are more than the ship is long, so the camera ends at its limit
                // whichever end it started from. CheckCameraPosition and the wait let it settle
                // before the edge is read.
                Camera.RubbedMovement(new(way * 200, 0));
                Camera.CheckCameraPosition(false);
                app.Wait(1);
                float end = Under(new(way < 0 ? 0 : width, height / 2)).X;
                Assert.True(way < 0 ? end < -8 : end > 112.5f, $"{wide} units wide: {end}");
            }
        }
    }

    /// <summary>Below the interface lies the ship or its blurred picture; else the last frame would shine through.</summary>
    [Fact]
    public void Every_frame_has_the_ship_in_it_also_when_a_screen_opens_or_closes()
    {
        using var app = Stage.Ship();
        app.Wait(1);
        for (int i = 0; i < 120; i++)
        {
            // The screen stays open for 62 frames, so both changes are seen with frames before and
            // after them.
            if (i == 5) UIBagSystem.Instance.OpenUI();
            if (i == 67) UIBagSystem.Instance.CloseUI();
            app.Step();
            // A pass without a target draws to the window itself; the first of them lies beneath
            // all others.
            var first = app.Picture.Passes.ToArray().First(pass => pass.Target == null);
            // Either the pass wipes the last frame, or it is a single draw, the blurred picture.
            Assert.True(first.Clear != null || first.Count == 1, $"frame {i}");
        }
    }

    [Fact]
    public void The_hand_holds_the_ship_and_when_it_lets_go_the_ship_comes_to_rest()
    {
        using var app = Stage.Ship();
        app.Wait(1);
        app.Input.Pointer = new(640, 60);                  // no button there
        app.Input.Down = true;
        for (int i = 0; i < 3; i++) app.Step();
        app.Input.Pointer += new Vector2(-30, 10);         // it has left the place: now it is a pull
        app.Step();
        // Taken only after the pull has begun, since the first pixels serve to tell a pull from a
        // tap.
        var held = Under(app.Input.Pointer);
        for (int i = 0; i < 20; i++)
        {
            app.Input.Pointer += new Vector2(-12, 0);
            app.Step();
            // The place under the pointer must stay there while the hand moves, within 0.05 units.
            Assert.True(Vector3.Distance(held, Under(app.Input.Pointer)) < 0.05f);
        }
        app.Input.Down = false;
        // Speed is the way along X in one frame. It starts at the largest float so that the first
        // frame after letting go passes, whatever its speed.
        float last = Eye.X, speed = float.MaxValue;
        for (int i = 0; i < 90; i++)
        {
            app.Step();
            Assert.True(Eye.X - last <= speed + 0.001f, "it must slow down");
            (speed, last) = (Eye.X - last, Eye.X);
        }
        Assert.InRange(speed, 0, 0.0001f);
    }

    [Fact]
    public void A_throw_leads_as_far_at_every_frame_rate_and_a_hand_that_rests_throws_nothing()
    {
        using var app = Stage.Ship();
        app.Wait(1);
        // Pulls at 900 pixels a second for a fifth of a second, rests, lets go, and returns only
        // the way made after letting go. At 60 frames that is 12 steps of 15 pixels, at 20 it is 4
        // steps of 45.
        float Throw(int pace, double rest = 0)
        {
            Camera.SetToPosition(new(48, -12, -14));
            (app.Input.Pointer, app.Input.Down) = (new(900, 60), true);
            app.Step();
            for (int i = 0; i < pace / 5; i++) { app.Input.Pointer -= new Vector2(900f / pace, 0); app.Step(1.0 / pace); }
            // The button is still down here; at 20 frames a second, a rest of 0.15 makes three
            // frames without movement.
            for (int i = 0; i < pace * rest; i++) app.Step(1.0 / pace);
            float held = Eye.X;
            app.Input.Down = false;
            for (int i = 0; i < 2 * pace; i++) app.Step(1.0 / pace);
            return Eye.X - held;
        }
        float usual = Throw(60);
        Assert.InRange(usual, 1, 2);
        Assert.All((int[])[20, 144, 240], pace => Assert.Equal(usual, Throw(pace), 0.03f));
        // Without the rest the same pull throws the ship more than one unit.
        Assert.Equal(0, Throw(20, rest: 0.15), 0.03f);
    }

    [Fact]
    public void A_picture_that_draws_back_when_the_hand_takes_it_comes_as_far_as_it_should()
    {
        using var app = Stage.Ship();
        app.Wait(1);
        Camera.SetToPosition(new(20, -12, -9));
        Camera.MoveToFarZ();                               // as after a fight
        // Long enough to start drawing back, too short to arrive, so the hand takes a picture that
        // is still moving.
        app.Wait(0.1);
        (app.Input.Pointer, app.Input.Down) = (new(640, 60), true);
        app.Step();
        for (int i = 0; i < 10; i++) { app.Input.Pointer -= new Vector2(9, 0); app.Step(); }
        app.Input.Down = false;
        app.Wait(1);
        // The hand must not stop the way back: -22 is still reached.
        Assert.Equal(-22, Eye.Z, 0.01f);
        // The pull of 90 pixels to the left must also count, and carries the eye right from 20.
        Assert.InRange(Eye.X, 21, 25);
    }

    [Theory]                                               // distances and windows of all kinds
    [InlineData(1280, 720, 0)]
    [InlineData(1280, 720, 8)]
    [InlineData(2560, 1080, 0)]
    [InlineData(1024, 768, 3)]
    public void Beyond_the_ship_the_pull_gets_heavy_and_the_picture_returns(int width, int height, int closer)
    {
        using var app = Stage.Ship();
        (app.Input.Width, app.Input.Height, app.Input.Pointer) = (width, height, new(width / 2, 120));
        app.Wait(0.6);
        // All notches come in a single frame; 0 leaves the distance as it was.
        app.Input.Wheel = closer;
        app.Step();
        app.Input.Wheel = 0;
        float Left() => Under(new(0, 0)).X;
        float edge = 0;
        for (int pull = 0; pull < 12; pull++)
        {
            app.Input.Pointer = new(width * 0.2f, 120);          // above the building list
            app.Input.Down = true;
            app.Step();
            // Eight steps of 8% take the pointer from 20% to 84% of the width, which pulls the
            // ship to the right.
            for (int i = 0; i < 8; i++) { app.Input.Pointer += new Vector2(width * 0.08f, 0); app.Step(); }
            // Read while the hand still holds, when the picture is furthest out.
            edge = MathF.Min(edge, Left());
            app.Input.Down = false;
            // A single frame between pulls gives the picture little time to return, so twelve
            // pulls can add up.
            app.Step();
        }
        Assert.InRange(edge, -11, -6.5f);                  // some way beyond, never far
        app.Wait(2);
        // At rest, the left edge of the picture is back at -6.
        Assert.InRange(Left(), -6.02f, -5.98f);
    }

    [Fact]
    public void A_new_size_of_the_window_never_shows_more_than_the_map_allows()
    {
        using var app = Stage.Ship();
        Camera.SetToPosition(new(0, 0, -22));
        app.Wait(0.2);
        // At X = 0 the picture would reach further left, so the camera has been moved to the edge
        // of the map.
        Assert.Equal(-6, Under(new(0, 0)).X, 0.01f);
        (app.Input.Width, app.Input.Height) = (2560, 1080);
        app.Wait(0.2);
        // The wider window shows more to each side at the same distance, so the camera has to move
        // right to keep this edge.
        Assert.Equal(-6, Under(new(0, 0)).X, 0.01f);
    }

    [Fact]
    public void What_the_mouse_rests_on_is_known_unless_a_button_or_a_screen_lies_over_it()
    {
        using var app = Stage.Ship();
        app.Wait(1);
        var room = Voyage.At(1, 3);
        app.Input.Pointer = Stage.Pixel(room.GetGridElementCenter() + new Vector3(-4, 0.5f, 0));
        app.Step();
        Assert.True(room.IsPointed);
        UIBagSystem.Instance.OpenUI();
        app.Wait(0.5);
        Assert.Null(InputSystem.Instance.PointedObject);
        UIBagSystem.Instance.CloseUI();
        app.Wait(0.5);
        // The pointer hasn't moved since; closing the screen is enough for the room to answer
        // again.
        Assert.True(room.IsPointed);
        app.Input.Pointer = Stage.Pixel(app, app.Keep.Below("EvtWarehouseBtn")!.Get<Box>()!);
        app.Wait(0.1);
        Assert.Null(InputSystem.Instance.PointedObject);

        GameViewSystem.Instance.SwitchToBuildRoomView(302);              // now only free places answer
        app.Wait(1.5);
        var berth = MainSceneSystem.Instance.GetCurScene()!.GetAllBuildZones().First(zone => zone.IsShowingTip);
        Assert.Same(berth, MainSceneSystem.Instance.GetBuildZoneByID(berth.PropTempID));
        // While a building place is being chosen, the free berth answers and the room that
        // answered before doesn't.
        foreach (var (place, pointed) in new[] { (berth.PropPosition + new Vector3(0, 1.5f, 0), (ObjectBase?)berth), (room.GetGridElementCenter(), null) })
        {
            app.Input.Pointer = Stage.Pixel(place);
            app.Wait(0.1);
            Assert.Same(pointed, InputSystem.Instance.PointedObject);
        }
    }

    [Fact]
    public void A_tap_beside_the_rooms_lets_go_and_a_tap_on_somebody_tells_about_them()
    {
        using var app = Stage.Ship();
        app.Wait(1.5);
        var (home, room, tove) = (MainSceneSystem.Instance.GetCurHomeScene()!, Voyage.At(1, 3), Voyage.Dweller(301));
        // No frames pass between the two taps beyond their own, so they count as a quick pair.
        void Double(Vector3 place) { app.Tap(place); app.Tap(place); app.Wait(0.8); }
        Double(room.GetGridElementCenter() + new Vector3(-4, 0.5f, 0));
        Assert.Same(room, home.GetCurSelectedRoom());      // two quick ones choose it, too
        foreach (var beside in new[] { Voyage.At(0, 5).GetGridElementCenter() + new Vector3(2, 1, 0), new Vector3(room.GetGridElementCenter().X, -26, 0) })        // the gangway, and the bare deck below
        {
            // Chosen again in each round, since the tap before has let it go.
            home.SetCurSelectedRoom(room);
            app.Wait(0.5);
            app.Tap(beside);
            Assert.Null(home.GetCurSelectedRoom());
            app.Wait(0.5);
        }
        app.Tap(tove.PropPosition + new Vector3(0, 1, 0));
        app.Wait(0.5);
        // The tap on the person opens their panel and doesn't choose the room behind them.
        Assert.Equal((true, null), (UIDwellerInfoSystem.Instance.IsUIOpend(), home.GetCurSelectedRoom()));
    }

    [Fact]
    public void A_tap_lights_a_room_up_the_next_one_goes_close_and_the_third_away()
    {
        using var app = Stage.Ship();
        app.Wait(1);
        var room = Voyage.At(1, 3);
        void Tap()
        {
            app.Tap(room.GetGridElementCenter() + new Vector3(-4, 0.5f, 0));
            // The wait also keeps the next tap from making a quick pair with this one.
            app.Wait(0.8);
        }
        float far = Eye.Z;
        Tap();
        Assert.Same(room, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
        // The first tap only chooses the room; the distance stays.
        Assert.Equal(far, Eye.Z, 0.01f);
        Tap();
        // The room is 4 units high, so these are the pixel rows of its floor and ceiling.
        var (low, high) = (Stage.Pixel(room.PropPosition).Y, Stage.Pixel(room.PropPosition + new Vector3(0, 4, 0)).Y);
        Assert.True(low > 720 * 0.3f && high < 720 * 0.93f && high - low > 400, "the whole room, between panel and stores");
        Tap();
        Assert.Equal(-22, Eye.Z, 0.01f);
        // Going back out doesn't let go of the room.
        Assert.Same(room, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());

        void DoubleTap(float right)
        {
            for (int i = 0; i < 2; i++) app.Tap(room.GetGridElementCenter() + new Vector3(right, 0.5f, 0));
            app.Wait(0.8);
        }
        DoubleTap(9);                                      // beside the room, where nothing stands
        Assert.Null(MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
        DoubleTap(-4);
        Assert.Same(room, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
        Assert.True(Eye.Z > -15);
        // Five notches out first, so that the tap beside the room must bring the picture back to
        // -22 from beyond it.
        for (int i = 0; i < 5; i++) { app.Input.Wheel = -1; app.Step(); }
        app.Input.Wheel = 0;
        app.Wait(0.5);
        DoubleTap(9);
        Assert.Equal((null, -22), (MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom(), MathF.Round(Eye.Z, 2)));
    }

    /// <summary>With and without its panel, from wherever the player looks, and also where the room first has to come into the picture.</summary>
    [Theory, InlineData(1, 3), InlineData(3, 7), InlineData(2, 1)]
    public void Two_quick_taps_on_a_room_lead_close_and_two_more_back_out(int row, int column)
    {
        using var app = Stage.Ship(save: Voyage.Full);
        app.Wait(1);
        var (room, home) = (Voyage.At(row, column), MainSceneSystem.Instance.GetCurHomeScene()!);
        // Close means that the room's 4 units fill more than 400 pixels.
        bool IsClose() => Stage.Pixel(room.PropPosition + new Vector3(0, 4, 0)).Y - Stage.Pixel(room.PropPosition).Y > 400;
        void Twice()
        {
            for (int i = 0; i < 2; i++) { app.Tap(room.GetGridElementCenter() + new Vector3(0, 1.7f, 0)); app.Wait(0.1); }
            app.Wait(0.8);
        }
        void Wheel(int steps)
        {
            for (int i = 0; i < Math.Abs(steps); i++) { app.Input.Wheel = Math.Sign(steps); app.Step(); }
            app.Input.Wheel = 0;
            app.Wait(0.3);
        }
        foreach (int steps in (int[])[0, -3, 2])
        {
            home.SetCurSelectedRoom(null);
            // Starts beside and above the room at the usual distance; the wheel then changes that
            // distance by the steps of this round.
            Camera.SetToPosition(new(room.GetGridElementCenter().X + 6, room.GetGridElementCenter().Y + 3, -22));
            Wheel(steps);
            Twice();
            // The steps stand on both sides only so that a failure names its round.
            Assert.Equal((steps, true, room), (steps, IsClose(), home.GetCurSelectedRoom()));
            Twice();
            Assert.Equal((steps, -22, room), (steps, MathF.Round(Eye.Z, 2), home.GetCurSelectedRoom()));
            Twice();
            Wheel(-3);                                     // out by the wheel, and in again
            // The room is still chosen, but the wheel has taken the picture away from it, so the
            // pair must lead in and not out.
            Twice();
            Assert.Equal((steps, true), (steps, IsClose()));
            app.Escape();
            app.Wait(0.8);
            // Escape undoes all at once: the usual distance, no room chosen, no screen open.
            Assert.Equal((steps, -22, null, ""), (steps, MathF.Round(Eye.Z, 2), home.GetCurSelectedRoom(), Stage.Open));
        }
    }
}
