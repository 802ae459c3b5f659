/*
 * Checks the effects, from the pool behind EffectSystem and the timing of FxPMain to flight paths,
 * curves, trails, delays and the grey camera. Tests that need effect rows start with Begin, which
 * sets up EffectSystem and adds a Heart that calls SysUpdate in each frame. Many others build a
 * bare scene with Stage.Empty and describe nodes as text for Stage.Tree, where a plus puts a
 * further component on the same node and an indented line makes a child. They move on with Step or
 * Wait and then look at states, positions or counts, often within a range because frames do not
 * fall exactly on a given moment.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class EffectTests
{
    static App Begin()
    {
        var app = Captain.Reads();
        EffectSystem.Instance.InitEffectSystem();
        // Without this node nothing would drive the effect system here. It is added after
        // InitEffectSystem, so the first update finds the system set up.
        new Node("Root", app.Keep).Add<Heart>();
        return app;
    }
    sealed class Heart : Component, IFrame { public void OnFrame() => EffectSystem.Instance.SysUpdate(); }

    /// <summary>
    /// Counts direct children of the scene that are switched on, so effects resting in the pool are
    /// left out.
    /// </summary>
    static Node[] Shown(App app) => [.. app.Scene.Children.Where(n => n.Get<FxPMain>() != null && n.Active)];

    [Fact]
    public void An_effect_ends_by_its_row_and_is_used_again()
    {
        using var app = Begin();
        var effects = EffectSystem.Instance;
        var burst = effects.CreatePosEffect(120, new(3, 1, 0))!;         // lasts 0.9 seconds
        var flies = (EffectObjectMove)effects.CreateEffect(111)!;        // goes on until it is removed
        // Numbers are handed out in order of creation, and the first effect after the start gets
        // 2.
        Assert.Equal((2u, 3u), (burst.PropEffectInstID, flies.PropEffectInstID));
        app.Wait(0.1);
        Assert.Equal(new Vector3(3, 1, 0), Shown(app)[0].Position);
        Assert.Equal(2, Shown(app).Length);
        app.Wait(1);
        // After 1.1 seconds the burst, with its 0.9, is gone, and the flying one is left.
        Assert.Same(flies.PropEngineObj!.PropSceneObject, Assert.Single(Shown(app)));
        Assert.Equal((EEffectType.Move, true, false), (flies.PropEffectType, flies.IsEffectVisible, burst.IsEffectVisible));
        effects.RemoveEffectWithTrigger(flies);
        Assert.Empty(Shown(app));                                        // at once
        app.Wait(0.1);
        // Both have gone back to the pool, the one that ran out and the one that was removed.
        Assert.Equal(2, app.Single<EffectPool>().GetEffectPoolObj()!.Children.Length);
        // The pool hands out the very same object for the same row instead of making a new one.
        Assert.Same(burst, effects.CreatePosEffect(120, default));
        app.Wait(0.1);
        Assert.Equal(FxState.FS_Playing, Assert.Single(Shown(app)).Get<FxPMain>()!.State);
        effects.ClearEffectSystem();
        Assert.Empty(Shown(app));
    }

    [Fact]
    public void What_is_removed_or_missing_while_it_loads_never_shows()
    {
        using var app = Begin();
        // Changes the loaded row before the effect is made, so that its loading finds nothing.
        TableHelper.GetEffectRecord(121)!.EffectResName = "Nothing:Nothing";
        var effects = EffectSystem.Instance;
        var missing = effects.CreateEffect(121)!;
        // Removed in the same breath as it is made, before its model has arrived; the late arrival
        // must not bring it back.
        effects.RemoveEffect(effects.CreateEffect(120));
        Assert.Null(effects.CreateEffect(99999));
        app.Wait(0.2);
        Assert.Empty(Shown(app));
        Assert.False(missing.IsCreateObj());
        // The row can still be used after one of its effects was removed while loading.
        Assert.NotNull(effects.CreatePosEffect(120, default));
        app.Wait(0.1);
        Assert.Single(Shown(app));
    }

    [Fact]
    public void Who_asks_for_the_wrong_kind_of_effect_gets_none()
    {
        using var app = Begin();
        // Row 111 is a moving effect and cannot be mounted, and row 101 cannot be put at a place.
        // Both requests give null, and the wait shows that nothing turns up later either.
        Assert.Null(EffectSystem.Instance.CreateMountEffect(111, new FighterActor()));
        Assert.Null(EffectSystem.Instance.CreatePosEffect(101, default));
        app.Wait(0.3);
        Assert.Empty(Shown(app));
    }

    [Fact]
    public void An_effect_that_appears_uses_its_tools_once()
    {
        using var app = Stage.Empty();
        var tool = Stage.Tree("fxpmain +counttool +oneshot lasttime=0.2", app.Scene).Get<CountTool>()!;
        // Played, switched off and played again within one frame: this must come to one shot, not
        // two.
        tool.Node.Get<FxPMain>()!.Play();
        tool.Node.Active = false;                          // one that was just loaded rests until its turn, in the same frame
        tool.Node.Get<FxPMain>()!.Play();
        app.Wait(0.1);
        Assert.Equal(1, tool.Shots);
        tool.Node.Get<FxPMain>()!.Play();                  // once more, while the first still runs
        app.Wait(0.1);
        Assert.Equal(2, tool.Shots);
    }
    public sealed class CountTool : FxPToolMain
    {
        public int Shots;
        public override void PlayFx(OneShot shot) { base.PlayFx(shot); Shots++; }
    }

    [Fact]
    public void A_grey_picture_stays_grey_and_alive_whatever_screens_open()
    {
        using var app = Stage.Ship();
        var camera = CameraSystem.Instance.PropMainCam;
        var grey = camera.Node.Add<GrayCameraMono>();
        grey.TurnToGray();
        app.Wait(0.5);
        // Half a second brings about half the grey, so the whole change takes about one second.
        Assert.InRange(grey.CurGaryScale, 0.4f, 0.6f);
        grey.CurGaryScale = 1.5f;                          // no such colour
        app.Wait(0.6);
        UISettingSystem.Instance.OpenUI();
        app.Wait(0.5);
        UISettingSystem.Instance.CloseUI();
        app.Step();
        var colours = camera.Node.Components.OfType<PostAdjustColor>().ToArray();
        // The camera carries two colour effects. The grey one is the second, with saturation 0; it
        // must still run after a window has opened and closed, while the first stays off.
        Assert.Equal([(false, 0.8f, 10), (true, 0, 1)], colours.Select(effect => (effect.Running, effect.saturation, effect.Every)));
        grey.TurnToTrueColor();
        app.Wait(1.1);
        // With all colours back the effect stops, rather than running on without changing
        // anything.
        Assert.False(colours[1].Running);
        grey.TurnToGray();
        app.Wait(1.1);
        grey.CurGaryScale = 1;                             // all colours at once
        app.Step();
        Assert.False(colours[1].Running);
    }

    [Fact]
    public void Bolts_know_how_far_they_may_fly()
    {
        var bolt = new EffectMoveLine();
        // Without a MaxMoveDis there is no limit, neither for the line nor for the throw.
        Assert.False(bolt.IsMoveMaxDis(1e9f) || new EffectMoveParabola().IsMoveMaxDis(1e9f));            // as far as they like
        bolt.MaxMoveDis = 5;
        // The limit itself counts as reached: with 5, a way of 4.9 goes on and 5 ends it. A static
        // effect has no end by distance.
        foreach (var (mode, end) in ((IEffectMoveMode, bool)[])[(bolt, true), (new EffectMoveParabola { MaxMoveDis = 5 }, true), (new EffectMoveStatic(), false)])
            Assert.Equal((false, end), (mode.IsMoveMaxDis(4.9f), mode.IsMoveMaxDis(5)));
    }

    [Theory, InlineData(0, 0), InlineData(-12, -12), InlineData(1.2, 0), InlineData(-4, -2)]
    public void A_throw_rises_and_lands_where_it_was_aimed_on_every_deck(float from, float to)
    {
        using var app = Stage.Empty();
        // The way from x 2 to x 8 is 6, which is what MaxMoveDis says. InitParam works out the arc
        // from these fields, so it is called after they are set, and again when one of them
        // changes.
        var arc = new EffectMoveParabola { MoveSpeed = 9, MoveDir = Vector3.UnitX, StartPos = new(2, from, 1), PropEndPos = new(8, to, 1), MaxMoveDis = 6 };
        arc.InitParam();
        var at = arc.StartPos;
        float top = from;
        // Goes on while the thing rises or is more than 0.2 above its target, so it ends with the
        // first falling step close to the deck. MinValue makes sure that the first step is taken.
        for (float before = float.MinValue; at.Y >= before || at.Y - to > 0.2f;)
        {
            app.Step();
            (before, at) = (at.Y, arc.MoveUpdate(at));
            top = MathF.Max(top, at.Y);
        }
        Assert.InRange(at.X, 7.5f, 8.1f);
        // The top is measured from the higher of the two decks: a throw from -4 to -2 has to rise
        // at least 1.2 above -2.
        Assert.InRange(top - MathF.Max(from, to), 1.2f, 4.5f);
        arc.MaxMoveDis = 0;                                // to the own feet
        arc.InitParam();
        // With no way to go, the height must still be a real number and not NaN or infinity.
        Assert.True(float.IsFinite(arc.MoveUpdate(arc.StartPos).Y));
    }

    [Fact]
    public void A_shot_feeds_its_tool_and_a_stopped_effect_runs_out_and_tells_its_end_once()
    {
        using var app = Stage.Empty();
        var tool = Stage.Tree("fxpmain beloop=yes finishdelay=1 +valuetool +oneshot delay=0.5 lasttime=1 usecustom2=yes", app.Scene).Get<ValueTool>()!;
        // One kind of value for each part: X is drawn between 2 and 4, Y is 10 times a rising
        // curve, and Z lies between two curves that are both 5, so chance cannot change it.
        // VectorCount 3 leaves W out, which therefore arrives as 0 and not as 9.
        tool.FxShots[0].custom2 = new()
        {
            VectorCount = 3,
            value_typeX = CustomValType.TwoValue,
            Value_1_x = 2,
            Value_2_x = 4,
            value_typeY = CustomValType.Curve,
            Value_1_y = 10,
            curve_1_y = Curve.Line((0, 0), (1, 1)),
            value_typeZ = CustomValType.TwoCurve,
            Value_1_z = 1,
            Value_2_z = 1,
            curve_1_z = Curve.Line((0, 5), (1, 5)),
            curve_2_z = Curve.Line((0, 5), (1, 5)),
            Value_1_w = 9
        };
        var effect = tool.Node.Get<FxPMain>()!;
        int ends = 0;
        effect.FxFinishEvt = () => ends++;
        effect.PropPlaybackSpeed = 2;                      // all takes half as long
        // At double speed the delay of 0.5 is over after 0.25 seconds, so nothing has been fed
        // after 0.23, and the shot runs after 0.33.
        app.Wait(0.23);
        Assert.Empty(tool.Fed);
        app.Wait(0.1);
        Assert.True(tool.isPlaying);
        app.Wait(1);
        // The shot uses custom2 alone, so the first channel is never called.
        Assert.Equal((false, 0), (tool.isPlaying, tool.First));
        // A lasttime of 1 takes half a second at double speed, which is about 30 frames with one
        // value each.
        Assert.InRange(tool.Fed.Count, 29, 31);
        Assert.InRange(Assert.Single(tool.Fed.Select(value => value.X).Distinct()), 2, 4);               // chance is drawn once
        // The curve begins at a third, not at 0. This fits a curve that runs over delay and
        // lasttime together: 0.5 of 1.5, times 10, is 3.3. The two differences together must stay
        // below 0.4.
        Assert.Equal((3.3f, 10f), (tool.Fed[0].Y, tool.Fed[^1].Y), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.4f);
        Assert.All(tool.Fed, value => Assert.Equal((5, 0), (value.Z, value.W)));

        effect.Stop();
        // The finishdelay of 1 also halves: after 0.45 seconds the effect is stopped but still
        // there, after 0.55 it is finished and switched off.
        app.Wait(0.45);
        Assert.Equal((FxState.FS_Stoped, true, 0), (effect.State, effect.Node.Active, ends));
        app.Wait(0.1);
        Assert.Equal((FxState.FS_Finshed, false, 1), (effect.State, effect.Node.Active, ends));
        effect.Play();
        // Finishes at once without the delay. The handler was let go after its first call, so ends
        // stays at 1.
        effect.FinishStrong();
        Assert.Equal((false, 1), (effect.Node.Active, ends));
        // Has to be set anew to be told again. Destroying the node tells the end too, which makes
        // 2.
        effect.FxFinishEvt = () => ends++;
        effect.Node.Destroy();
        Assert.Equal(2, ends);
    }
    public sealed class ValueTool : FxPToolMain
    {
        public int First;
        public readonly List<Vector4> Fed = [];
        public override void CustomAnimation1(Vector4 value) => First++;
        public override void CustomAnimation2(Vector4 value) => Fed.Add(value);
    }

    [Fact]
    public void A_number_of_an_effect_can_be_chance_or_a_curve()
    {
        var curve = Curve.Line((0, 1), (1, 1));
        var both = new MinMaxCurve(2, 10) { Mode = CurveMode.CM_DuoCurve, MinCurve = curve, MaxCurve = curve };
        // In order: a plain number ignores chance and gives 2; half the chance between 2 and 10
        // gives 6; a chance of 7 is held at 1 and gives 10; 60 times a curve at its half gives 30;
        // two curves are both multiplied by the first number, so 2 and not 10; an empty one gives
        // 0.
        float[] values = [new MinMaxCurve(2, 10).Evaluate(0.5f, 0.5f), MinMaxCurve.Parse("2~10").Evaluate(0, 0.5f), MinMaxCurve.Parse("2~10").Evaluate(0, 7), MinMaxCurve.Parse("60*0:1,1:0").Evaluate(0.5f, 0), both.Evaluate(0.5f, 1), new MinMaxCurve().Evaluate(0, 0)];
        Assert.Equal([2, 6, 10, 30, 2, 0], values);
    }

    [Fact]
    public void A_figure_in_an_effect_begins_with_its_own_motion()
    {
        using var app = Stage.Empty();
        var effect = new Node("Effect", app.Scene);
        var figure = new Node("Tove", effect).Add<Figure>(f => (f.Model, f.Begin) = (app.Assets.Need<Model>("Role_301"), "Cheer"));
        var root = effect.Add<FxPMain>();
        app.Step();
        Assert.Equal("Cheer", figure.Current);
        // No finishdelay is set, so the figure goes off within the call.
        root.Stop();
        Assert.False(figure.Node.Active);
    }

    [Fact]
    public void A_motion_can_be_put_on_a_thing_and_taken_back()
    {
        using var app = Stage.Empty();
        var camera = new Node("Eye", app.Scene) { Position = new(1, 2, 3), Rotation = Space.Rotation(new(0, 90, 0)) }.Add<Camera>();
        var motion = new CamMotion(new(0, 0, 2), new(0, 90, 0), 5);
        CamMotion.PlusTrans(camera.Node, motion);
        CamMotion.PlusCAm(camera, motion);
        // The step of 2 goes forward as the camera looks. Turned by 90 degrees, forward is X, so 1
        // becomes 3 and Z stays 3.
        Assert.Equal((3, 2, 3, 5), (MathF.Round(camera.Node.Position.X), camera.Node.Position.Y, MathF.Round(camera.Node.Position.Z), camera.FovShift));
        CamMotion.MinusTrans(camera.Node, motion);
        CamMotion.MinusCAm(camera, motion);
        Assert.True(Vector3.Distance(new(1, 2, 3), camera.Node.Position) < 1e-4f);
        Assert.Equal((0, CamMotion.zero), (camera.FovShift, motion - motion));
    }

    [Fact]
    public void A_trail_stays_in_the_world_where_its_thing_has_been()
    {
        using var app = Stage.Empty();
        var thing = Stage.Tree("""
            bladetrailrenderer length=4 subvsionpath=no +oneshot lasttime=9
            """, app.Scene);
        var trail = thing.Get<BladeTrailRenderer>()!;
        var trouble = Stage.Told();
        app.Step();
        for (int i = 0; i < 3; i++) { thing.Position += Vector3.UnitX; app.Step(); }
        // Points are kept relative to the thing, newest first. After three steps of 1 the oldest
        // reads -3, which is where the thing began.
        Assert.Equal([0, -1, -2, -3], trail.epCurve.Curvepoint.Select(p => p.xyz.X));
        Assert.Equal(Vector3.UnitY, trail.epCurve.GetRGB(3));
        foreach (int pace in (int[])[20, 240, 240, 75, 144])             // the trail is as long at every frame rate
        {
            // The speed stays at 60 units a second whatever the pace: at 240 frames a step is
            // 0.25. The points must stay 1 apart, so they are set by time and not by frame.
            thing.Position += 60f / pace * Vector3.UnitX;
            app.Step(1.0 / pace);
            Assert.Equal([0, -1, -2, -3], trail.epCurve.Curvepoint.Select(p => MathF.Round(p.xyz.X, 4)));
        }
        trail.PropLength = 8;                              // grows and shrinks while it flies
        app.Step();
        // The added places do not begin at 0: the last of the eight still holds the oldest
        // position.
        Assert.Equal((8, -3), (trail.epCurve.count, trail.epCurve.GetXYZ(7).X));
        (trail.PropLength, trail.PropSubCount, trail.SubvsionPath) = (2, 1, true);
        app.Step();
        // A smoothed trail raises values that are too small: the length of 2 becomes 3, the sub
        // count of 1 becomes 2.
        Assert.Equal((3, 2), (trail.PropLength, trail.PropSubCount));
        Assert.Empty(trouble);
        var still = Stage.Tree("bladetrailrenderer usenoise=yes scrollspeed=0 +oneshot lasttime=9", app.Scene).Get<BladeTrailRenderer>()!;
        app.Wait(0.1);
        Assert.All(still.epCurve.Curvepoint, point => Assert.Equal(default, point.xyz));                 // no noise yet, no drift
        // Noise is a fixed function of its input. These digits pin it, so a change to its
        // arithmetic shows here.
        var noise = FxEasyNoise.Value3D(new(0.5f), 1);
        Assert.Equal((0.7941f, 0.5588f, 0.7868f), (MathF.Round(noise.X, 4), MathF.Round(noise.Y, 4), MathF.Round(noise.Z, 4)));
    }

    [Fact]
    public void A_delayed_effect_plays_also_when_the_helper_stands_on_its_root()
    {
        using var app = Stage.Empty();
        var root = Stage.Tree("fxpmain +delayactivehelper delay=0.2 duretion=1", app.Scene);
        app.Step();
        // The helper delays the node it stands on itself, so its own counting must go on while the
        // effect rests. It starts after 0.2 seconds and ends 1 second later.
        root.Get<DelayActiveHelper>()!.PlayDelayed();
        app.Wait(0.5);
        Assert.Equal(FxState.FS_Playing, root.Get<FxPMain>()!.State);
        app.Wait(1);
        Assert.Equal(FxState.FS_Finshed, root.Get<FxPMain>()!.State);
    }

    [Fact]
    public void A_delayed_effect_can_fly_before_it_stops()
    {
        using var app = Stage.Empty();
        var helper = Stage.Tree("delayactivehelper delay=0.5 duretion=2 useflight=yes movedistance=30\n  fxpmain Rocket", app.Scene);
        var rocket = helper.Below("Rocket")!.Get<FxPMain>()!;
        app.Step();
        helper.Get<DelayActiveHelper>()!.PlayDelayed();
        Assert.Equal(FxState.FS_Finshed, rocket.State);
        app.Wait(0.3);
        helper.Get<DelayActiveHelper>()!.PlayDelayed();    // counts from here
        // This is 0.7 seconds after the first call but 0.4 after the second. The rocket still
        // rests, so the second call has begun the delay of 0.5 again.
        app.Wait(0.4);
        Assert.Equal(FxState.FS_Finshed, rocket.State);
        app.Wait(1.1);
        // 1.5 seconds after the second call the delay is over and 1 of the 2 seconds is flown:
        // half of 30.
        Assert.InRange(rocket.Node.Position.Z, 14.5f, 15.5f);
        app.Wait(1.1);
        Assert.Equal((FxState.FS_Finshed, 30), (rocket.State, MathF.Round(rocket.Node.Position.Z)));
    }

    [Theory]                                               // one piece begins 2 to the right of its middle; after a second
    [InlineData("userotate=yes axis=0,0,1 rotatespeed=45", 0, 2)]                          // a quarter round
    [InlineData("usemergent=yes mergentspeed=-1", 1, 0)]                                   // nearer
    [InlineData("useexforce=yes exforcex=0 exforcey=3 exforcez=0", 2, 3)]
    [InlineData("useexforce=yes exforcex=0 exforcey=3 exforcez=0 usemergent=yes mergentspeed=0 userotate=yes axis=0,0,1 rotatespeed=0", 2, 3)]
    [InlineData("", 2, 0)]
    public void Pieces_are_pushed_drawn_and_swirled(string motion, float x, float y)
    {
        using var app = Stage.Empty();
        PaperStage.Of(app);
        app.Step();
        // With no spread and no variation, the ring of 2 puts the piece at (2, 0, 0). In the
        // expected places a force of 3 moves it 3 in a second, a mergentspeed of -1 brings it 1
        // nearer, and a rotatespeed of 45 turns it by 90 degrees.
        Stage.Tree($"paper life=9 aim=0 spread=0 ring=2 vary=0 +psrotatearoundaxi {motion}", app.Scene);
        app.Wait(1);
        var at = Assert.Single(PaperStage.Of(app).Scraps.ToArray()).At;
        Assert.True(Vector3.Distance(new(x, y, 0), at) < 0.1f, $"{at}");
    }

    [Fact]
    public void What_follows_its_parent_or_the_camera_stays_where_there_is_none()
    {
        using var app = Stage.Empty();
        var free = Stage.Tree("tssmoothdampfatherpos", app.Scene);
        free.Position = new(5, 5, 5);
        var lamp = Stage.Tree("attachtoscenecamera", app.Scene);
        app.Wait(0.2);
        Assert.Equal((new Vector3(5, 5, 5), default), (free.Position, lamp.Position));
        new Node("Eye", app.Scene) { Position = new(0, 0, -10) }.Add<Camera>();
        // One frame with a camera is enough, so the lamp goes on looking for one for as long as it
        // has none.
        app.Step();
        Assert.Equal(new Vector3(0, 0, -10), lamp.Position);
    }

    [Fact]
    public void Effects_that_go_on_allocate_nothing()
    {
        using var app = Begin();
        new Node("Eye", app.Scene) { Position = new(0, 0, -10) }.Add<Camera>();
        foreach (uint id in new uint[] { 111, 112, 113, 114, 115, 140, 141, 142, 143, 144, 145, 146, 201, 203, 204, 211 }) EffectSystem.Instance.CreateEffect(id);
        // A run-up, so that loading and the growth of buffers are over before the counting begins.
        app.Wait(3);
        // Makes sure that the measured frames have real work to do.
        Assert.InRange(PaperStage.Of(app).Scraps.Length, 20, 200);
        int still = 0;                                     // a collection that other tests cause may add to one frame or another
        for (int i = 0; i < 200; i++)
        {
            // Counts this thread alone, so what tests on other threads allocate does not show.
            long before = GC.GetAllocatedBytesForCurrentThread();
            app.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == before) still++;
        }
        Assert.InRange(still, 190, 200);
    }

    [Fact]
    public void What_follows_its_parent_softly_takes_a_share_of_the_way_in_each_frame()
    {
        using var app = Stage.Empty();
        var ship = new Node("Ship", app.Scene) { Position = new(10, 0, 0) };
        var boat = Stage.Tree("tssmoothdampfatherpos dampfolspd=0.5", ship);
        app.Step();
        Assert.Equal(new Vector3(10, 0, 0), boat.Position);
        (ship.Position, ship.Rotation) = (new(20, 0, 0), Space.Rotation(new(0, 90, 0)));
        var seen = new List<(float, float)>();
        // Half of what is left is covered each time: from 10 towards 20 that is 15 and then 17.5,
        // and towards 90 degrees it is 45 and then 67.5.
        for (int i = 0; i < 2; i++) { app.Step(); seen.Add((MathF.Round(boat.Position.X, 2), MathF.Round(Space.Angles(boat.Rotation).Y, 1))); }
        Assert.Equal([(15, 45), (17.5f, 67.5f)], seen);
    }

    [Fact]
    public void The_nearest_place_on_an_axis_is_found()
    {
        // The numbers are counted from the tip of the axis, not from the origin: 2 × (5 - 2) / 4 =
        // 1.5, and (0, 2, 0) plus 1.5 times itself is (0, 5, 0), level with the point.
        Assert.Equal((1.5f, new Vector3(0, 5, 0)), (PsRotateAroundAxi.GetT(new(0, 2, 0), new(3, 5, 1)), PsRotateAroundAxi.GetVVector(new(0, 2, 0), new(3, 5, 1))));
    }
}
