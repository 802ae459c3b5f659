/*
 * Works out one tremor's camera motion for the current moment from the curves and strengths in
 * Info. GetCammotion reads the clock and sets Start and Finish, so both flags are only as fresh as
 * its last call.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One tremor on its way from 0 to 1.</summary>
public sealed class ShakeEvent(FxPShakeCamera info, float distanceRate, float timerate, double startTime)
{
    public readonly FxPShakeCamera Info = info;
    public bool Start { get; private set; }                // it has moved the camera
    public bool Finish { get; private set; }

    public CamMotion GetCammotion()
    {
        float t = (float)(Info.App.Clock.Now - startTime) * timerate;
        // NaN, such as zero time times an infinite rate, also ends the tremor; no comparison with
        // 1 would.
        Finish = t > 1 || float.IsNaN(t);
        if (t is not (> 0 and < 1)) return CamMotion.zero;
        Start = true;
        var motion = new CamMotion(
            _GetV3(t, Info.XPosition, Info.Xcurve, Info.YPosition, Info.Ycurve, Info.ZPosition, Info.Zcurve),
            _GetV3(t, Info.Pitch, Info.PitchCurve, Info.Yaw, Info.YawCurve, Info.Roll, Info.RollCurve), Info.FOV * Info.FOVCurve.At(t));
        return motion * (Info.AttenuationMode ? distanceRate * Info.Power : Info.Power);
    }

    static Vector3 _GetV3(float t, float x, Curve xCurve, float y, Curve yCurve, float z, Curve zCurve) =>
        new(_Get(t, x, xCurve), _Get(t, y, yCurve), _Get(t, z, zCurve));
    /// <summary>
    /// Strengths up to 0.0001, negative ones included, give 0 without reading the curve.
    /// </summary>
    static float _Get(float t, float value, Curve curve) => value > 0.0001f ? curve.At(t) * value : 0;
}
