/*
 * Checks three ways to shake a camera: FxPShakeCamera tools in an effect, a tremor handed to
 * CameraSystem, and CameraShakeData parts under a CameraShakeMgr. They are judged by Camera.Shift,
 * which lies on top of the node's own position and must be back at rest when a tremor ends. The
 * tests let a known number of frames pass, look at the shift in the middle of a tremor and again
 * after it. Two tests look closer, at the sums inside CameraShakeData and at the switch that
 * leaves tremors out of an effect.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Blows and bangs shake the picture for a moment.</summary>
public class TremorTests
{
    [Fact]
    public void A_tool_works_in_shots_and_a_tremor_leaves_the_camera_where_it_was()
    {
        using var app = Stage.Empty();
        var camera = new Node("Eye", app.Scene) { Position = new(0, 0, -10) }.Add<Camera>();
        // The first tool is additive and waits for half a second. Of the other two only the one
        // with priority 9 counts, so X stays within 0.2 although the third asks for 5.
        Stage.Tree("""
            fxpmain
              fxpshakecamera seqmode=sct_addative +oneshot delay=0.5 lasttime=0.5
              fxpshakecamera priority=9 yposition=0 xposition=0.2 +oneshot lasttime=1.5
              fxpshakecamera priority=5 yposition=0 xposition=5 +oneshot lasttime=1.5
            """, app.Scene);
        app.Wait(0.45);
        // The two that run have no movement in Y, and the additive one is not due yet.
        Assert.Equal(0, camera.Shift.Translation.Y);
        Assert.InRange(MathF.Abs(camera.Shift.Translation.X), 0.001f, 0.2f);   // the stronger one has the lower priority
        app.Wait(0.2);
        // At 0.65 seconds the additive one is running, from 0.5 to 1, on top of the other.
        Assert.NotEqual(0, camera.Shift.Translation.Y);
        app.Wait(1);
        // At 1.65 seconds even the longest, 1.5, is over. The shift must be exactly at rest, and
        // the node itself must not have moved.
        Assert.Equal(Matrix4x4.Identity, camera.Shift);
        Assert.Equal(new Vector3(0, 0, -10), camera.Node.Position);
    }

    [Fact]
    public void A_tremor_is_felt_where_the_listener_is()
    {
        using var app = Stage.Empty();
        var near = new Node("Near", app.Scene).Add<Camera>();
        var other = new Node("Other", app.Scene).Add<Camera>();
        var ear = new Node("Ear", app.Scene) { Position = new(50.1f, 0, 0) };
        // Each call measures at the same moment, 0.12 seconds in, so the results can be compared.
        // The effect is then destroyed and a second passes, so that the next call begins at rest.
        float Shake()
        {
            var effect = Stage.Tree("fxpshakecamera +oneshot lasttime=1", app.Scene);
            app.Wait(0.12);
            float moved = MathF.Abs(near.Shift.Translation.Y);
            effect.Destroy();
            app.Wait(1);
            return moved;
        }
        float full = Shake();
        Assert.InRange(full, 0.05f, 0.1f);
        FxPToolMain.Listener = ear;
        // The ear is 50.1 away from the effect, too far to feel anything, though the camera stands
        // right at it.
        Assert.Equal(0, Shake());
        // At 32 the tremor has faded but is not gone.
        ear.Position = new(32, 0, 0);
        Assert.InRange(Shake(), 0.2f * full, 0.7f * full);
        ear.Destroy();                                     // the camera hears again
        Assert.Equal(full, Shake(), 0.001f);
        var tool = new Node("Tool", app.Scene).Add<EffectTests.CountTool>();
        tool.PropMainCamera = other;
        // Shake looks only at near, which must keep still now that a tool has named the other
        // camera.
        Assert.Equal((0, other), (Shake(), tool.PropMainCamera));        // now the other one shows it
    }

    [Fact]
    public void A_drawn_tremor_moves_the_camera_that_shows_it_and_ends()
    {
        using var app = Stage.Empty();
        var eye = new Node("Eye", app.Scene).Add<Camera>();
        CameraSystem.Instance.SetShakeCamera(eye);
        CameraSystem.Instance.SetCameraShakeData(new() { mPosValue = new(0, 0.2f, 0), mLastTime = 0.5f }, default);
        // CameraSystem is updated by hand after each step. Ten frames are a sixth of a second,
        // within the tremor's 0.5; the thirty that follow go past its end.
        for (int i = 0; i < 10; i++) { app.Step(); CameraSystem.Instance.UpdateCameraShake(); }
        Assert.NotEqual(0, eye.Shift.Translation.Y);
        for (int i = 0; i < 30; i++) { app.Step(); CameraSystem.Instance.UpdateCameraShake(); }
        Assert.Equal(Matrix4x4.Identity, eye.Shift);
    }

    [Fact]
    public void Tremors_follow_each_other_and_begin_anew_with_their_effect()
    {
        using var app = Stage.Empty();
        var eye = new Node("Eye", app.Scene).Add<Camera>();
        // The second is due first, from 0.1 to 0.3 seconds, and the first from 0.5 to 0.7: the
        // delay decides, not the order of writing.
        var effect = Stage.Tree("camerashakemgr +camerashakedata mposvalue=1,0,0 mlasttime=0.2 mdelaytime=0.5 +camerashakedata mposvalue=0,1,0 mlasttime=0.2 mdelaytime=0.1", app.Scene);
        var moved = new List<char>();
        // Watches for 60 frames, one second, and notes the direction only when it changes, with
        // '-' for rest. The test for an empty list must come first, because moved[^1] would throw
        // on it.
        void Watch()
        {
            moved.Clear();
            for (int i = 0; i < 60; i++)
            {
                app.Step();
                var at = eye.Shift.Translation;
                char way = at == default ? '-' : at.X != 0 ? 'x' : 'y';
                if (moved.Count == 0 || moved[^1] != way) moved.Add(way);
            }
        }
        Watch();
        Assert.Equal("-y-x-", string.Concat(moved));
        effect.Active = false;
        Watch();
        Assert.Equal("-", string.Concat(moved));
        effect.Active = true;
        // 0.15 seconds after switching on lies within the first tremor, so the delays must count
        // from that moment.
        app.Wait(0.15);
        Assert.NotEqual(default, eye.Shift.Translation);
        effect.Active = false;                             // in the middle of a tremor
        // No step is made in between: switching off must itself put the camera back.
        Assert.Equal(default, eye.Shift.Translation);
        effect.Active = true;
        Watch();
        Assert.Equal("-y-x-", string.Concat(moved));
    }

    [Fact]
    public void A_written_tremor_lends_its_shape_and_ends_with_its_time()
    {
        using var app = Stage.Empty();
        var tremor = new CameraShakeData { mDelayTime = 5 };
        var other = new CameraShakeData { mPosValue = new(2, 0, 0), mRotValue = new(0, 0, 10), mLastTime = 1, mDelayTime = 3, mRotCurve_Z = default };
        other.mPosCurve_X = Curve.Line((0, 0), (1, 1));
        // Shape and length come from other, but the delay does not: it stays 5, as checked below.
        tremor.CloneShakeData(other);
        // Steps of a quarter along a straight curve, times 2, give 0.5, 1, 1.5 and 2, and the
        // fourth fills the length of 1. ResetShakeData must bring the second round back to the
        // same start.
        for (int round = 0; round < 2; round++, tremor.ResetShakeData())
            Assert.Equal([(0.5f, false), (1, false), (1.5f, false), (2, true)], Enumerable.Range(0, 4).Select(_ => { bool over = tremor.GetPosAndRotShake(0.25f, out var at, out var _); return (at.X, over); }));
        Assert.Equal(5, tremor.mDelayTime);
        tremor.GetPosAndRotShake(0.3f, out _, out var turn);
        // The curve for Z in other is left at its default, yet the turn is not zero: 10 times
        // -0.7.
        Assert.Equal(-7, turn.Z, 0.001f);                  // its own way there and back
        var none = new CameraShakeData();                  // without a length, begun while the game stands still
        // A step of 0 must not end it, but the first step with any time does.
        Assert.Equal((false, true), (none.GetPosAndRotShake(0, out _, out _), none.GetPosAndRotShake(0.1f, out _, out _)));
    }

    [Fact]
    public void Tremors_of_an_effect_can_be_left_out()
    {
        using var app = Captain.Reads();
        EffectSystem.Instance.InitEffectSystem();
        var effect = EffectSystem.Instance.CreatePosEffect(111, default)!;
        // The manager is added to the scene object, so the effect has to be loaded first.
        app.Until(() => effect.IsLoadEffectFinish);
        var engine = (EngineEffect)effect.PropEngineObj!;
        var shake = engine.PropSceneObject!.Add<CameraShakeMgr>();
        engine.SetCameraShakeEnable(false);
        Assert.False(shake.Enabled);
        EffectSystem.Instance.RemoveEffect(effect);
        // Two updates follow the removal; after them the switch must be on again, so that it does
        // not outlast the effect it was set for.
        for (int i = 0; i < 2; i++) EffectSystem.Instance.SysUpdate();
        Assert.True(shake.Enabled);                        // for whoever gets it next
    }
}
