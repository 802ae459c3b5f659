using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>How a tremor joins the others: added to them, or only the one of the highest priority.</summary>
public enum ShortingCamera { SCT_None, SCT_Addative, SCT_Override }

/// <summary>Shakes the picture, less from afar. More than 0.1 units hides the fight.</summary>
public sealed class FxPShakeCamera : FxPToolMain
{
    public ShortingCamera SeqMode = ShortingCamera.SCT_Override;
    public byte Priority = 255;
    public bool Broadcast;                                 // a note of its maker
    public float Power = 1;
    public bool AttenuationMode = true;
    public float Mindistance = 2, Maxdistance = 50;
    public Curve PowerAttenuationCurve = Curve.Soft((0, 1), (0.2f, 1), (1, 0));
    public float XPosition, YPosition = 0.1f, ZPosition, Pitch, Yaw, Roll, FOV;
    public Curve Xcurve = Swing, Ycurve = Swing, Zcurve = Swing, PitchCurve = Swing, YawCurve = Swing, RollCurve = Swing;
    public Curve FOVCurve = Curve.Soft((0, 0), (0.3f, 1), (1, 0));
    static readonly Curve Swing = Curve.Soft((0, 1), (0.1f, -0.9f), (0.2f, 0.8f), (0.3f, -0.7f), (0.4f, 0.6f), (0.5f, -0.5f),
        (0.6f, 0.4f), (0.7f, -0.3f), (0.8f, 0.2f), (0.9f, -0.1f), (1, 0));

    public override void PlayFx(OneShot shot)
    {
        if (PropMainCamera is not { } camera || Listener is not { } listener) return;
        float distance = Vector3.Distance(Node.Position, listener.Position);
        if (distance > Maxdistance) return;
        float near = PowerAttenuationCurve.At((distance - Mindistance) / Maxdistance);
        (camera.Node.Get<FxPShaker>() ?? camera.Node.Add<FxPShaker>()).Start(new ShakeEvent(this, near, 1 / shot.Lasttime, App.Clock.Now));
    }
}
