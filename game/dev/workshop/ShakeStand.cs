/*
 * Edits one camera tremor with curves and sliders, plays it on the main camera and writes it out
 * as a template. OnStart copies the first shake's data into the widgets; from then on a change to
 * a curve or slider runs _Take, which writes all the widgets back into mData and renews the
 * labels. The shake button switches Shaker off and on again, and OnFrame moves the tremor on
 * through CameraSystem.
 */
using System.Globalization;
using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A tremor is drawn, felt, and written in the words that an effect's template takes.</summary>
public sealed class ShakeStand : Stand
{
    const float cFarthest = 0.5f, cWidest = 10, cLongest = 2;            // units, degrees, seconds

    public CameraShakeMgr Shaker = null!;
    ShakeStandCtrl mCtrl = null!;
    CameraShakeData mData = null!;

    protected override void OnStart()
    {
        mCtrl = Widgets.Get<ShakeStandCtrl>()!;
        mData = Shaker.mAllShakeData[0];
        CameraSystem.Instance.SetShakeCamera(CameraSystem.Instance.PropMainCam);
        // This order is shared with the panel's arrays and with _Take: 0 to 2 are the positions x,
        // y and z, 3 to 5 the rotations. The panel needs an entry for each.
        Curve[] curves = [mData.mPosCurve_X, mData.mPosCurve_Y, mData.mPosCurve_Z, mData.mRotCurve_X, mData.mRotCurve_Y, mData.mRotCurve_Z];
        // Sliders hold a share of the limit: a shift of 0.25 units becomes 0.25 / 0.5 = 0.5. Each
        // gets its value before its handler, so that filling it can't start _Take while later
        // sliders are still unset.
        for (int i = 0; i < curves.Length; i++)
        {
            (mCtrl.Curve[i].Curve, mCtrl.Curve[i].Drawn) = (curves[i], _Take);
            (mCtrl.Value[i].Value, mCtrl.Value[i].Changed) = (i < 3 ? mData.mPosValue[i] / cFarthest : mData.mRotValue[i - 3] / cWidest, _ => _Take());
        }
        (mCtrl.LastTime.Value, mCtrl.LastTime.Changed) = (mData.mLastTime / cLongest, _ => _Take());
        mCtrl.DelayTime.Changed = _ => _Take();
        mCtrl.BtnShake.Click = _ => _Shake();
        mCtrl.BtnWrite.Click = _ => MadeFile.Write("SaveFX", "Shake.node", Encoding.UTF8.GetBytes(TreeText.Of(Shaker.Node) + "\n"));
        _Take();
    }
    protected override void OnDestroy()
    {
        // CameraSystem goes on after this stand, so the tremor is ended and the camera released
        // here.
        CameraSystem.Instance.StopCameraShake();
        CameraSystem.Instance.SetShakeCamera(null);
        base.OnDestroy();
    }
    public override void OnFrame() => CameraSystem.Instance.UpdateCameraShake();

    void _Take()
    {
        // Turns the shares back into units and degrees, to two places: 0.333 is 3.33 degrees for a
        // rotation, but 0.17 units for a position.
        float[] values = [.. mCtrl.Value.Select((slider, i) => MathF.Round(slider.Value * (i < 3 ? cFarthest : cWidest), 2))];
        (mData.mPosValue, mData.mRotValue) = (new(values.AsSpan(0, 3)), new(values.AsSpan(3, 3)));
        var curves = mCtrl.Curve;
        (mData.mPosCurve_X, mData.mPosCurve_Y, mData.mPosCurve_Z) = (curves[0].Curve, curves[1].Curve, curves[2].Curve);
        (mData.mRotCurve_X, mData.mRotCurve_Y, mData.mRotCurve_Z) = (curves[3].Curve, curves[4].Curve, curves[5].Curve);
        // A slider at 0 still gives 0.05 seconds, so the tremor never has a length of zero; 0.4
        // gives 0.8.
        mData.mLastTime = MathF.Max(0.05f, MathF.Round(mCtrl.LastTime.Value * cLongest, 2));
        mData.mDelayTime = MathF.Round(mCtrl.DelayTime.Value * cLongest, 2);
        for (int i = 0; i < values.Length; i++) mCtrl.LabelValue[i].Words = values[i].ToString("0.00", CultureInfo.InvariantCulture);
        (mCtrl.LabelLastTime.Words, mCtrl.LabelDelayTime.Words) = ($"{mData.mLastTime:0.00} s", $"{mData.mDelayTime:0.00} s");
    }

    /// <summary>Plays the tremor, as an effect does when it appears.</summary>
    void _Shake() { Shaker.Enabled = false; Shaker.Enabled = true; }
}

public sealed class ShakeStandCtrl : Holder
{
    public CurveBox[] Curve = [];
    public Slider[] Value = [];
    public Text[] LabelValue = [];
    public Slider LastTime = null!, DelayTime = null!;
    public Text LabelLastTime = null!, LabelDelayTime = null!;
    public Button BtnShake = null!, BtnWrite = null!;
}
