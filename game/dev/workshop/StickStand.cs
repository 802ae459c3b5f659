/*
 * Walks a figure with an on-screen stick or the keyboard, and turns her with a touch pad. The
 * stick's callbacks only store direction times strength in mWay, and clear it at the end; OnFrame
 * updates both controls first and then moves her by mWay. The pad's callbacks act on her directly.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A stick that leads somebody about, and a pad that turns her.</summary>
public sealed class StickStand : Stand
{
    const float cSpeed = 3.2f;                             // units a second
    static readonly Vector2 cFrom = new(-5.5f, 0.2f), cTo = new(5.5f, 2.6f);               // the ground to walk on

    public Figure Walker = null!;
    StickCtrl mCtrl = null!;
    Vector2 mWay;

    protected override void OnStart()
    {
        mCtrl = Widgets.Get<StickCtrl>()!;
        float units = 1 / App.Input.Unit;
        mCtrl.Stick.InitStick(units, isNeedKeyBoard: true);
        mCtrl.Pad.InitTouchPad(units);
        mCtrl.Stick.mStickValueChanged = (direction, strength) => mWay = direction * strength;
        mCtrl.Stick.mStickEnd = () => mWay = default;
        mCtrl.Pad.mTouchValueChanged = angles => Walker.Node.LocalAngles += new Vector3(0, angles.X, 0);
        mCtrl.Pad.TouchOnClick = () => Walker.Play("Cheer");
    }

    public override void OnFrame()
    {
        mCtrl.Stick.UpdateStickData();
        mCtrl.Pad.UpdateTouchPadData();
        // Only a walk is ended here, so that a cheer from the pad can play on while the stick
        // rests.
        if (mWay == default) { if (Walker.Plays("Walk")) Walker.Play("Stand"); return; }
        // The stick's Y becomes the world's Z. The clamp works on each axis by itself, so at an
        // edge she still slides along it.
        var at = Vector2.Clamp(new Vector2(Walker.Node.LocalPosition.X, Walker.Node.LocalPosition.Z) + mWay * cSpeed * App.Clock.Step, cFrom, cTo);
        Walker.Node.LocalPosition = new(at.X, Walker.Node.LocalPosition.Y, at.Y);
        // With X given first, the angle is 0 towards positive Z and 90 for a stick pushed to the
        // right, as (1, 0).
        Walker.Node.LocalAngles = new(0, MathF.Atan2(mWay.X, mWay.Y) / Space.Degree, 0);
        Walker.Play("Walk");
    }
}

public sealed class StickCtrl : Holder
{
    public ControlStickMono Stick = null!;
    public TouchPadMono Pad = null!;
}
