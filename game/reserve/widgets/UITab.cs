using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Slides to wherever it is sent.</summary>
public sealed class UITab : Component
{
    public float duration = 0.2f;
    public Curve anim = Curve.Soft((0, 0), (1, 1));
    Tween? mWay;

    /// <param name="target">a local position</param>
    public Tween StartMove(Vector3 target)
    {
        if (mWay != null) Node.Remove(mWay);               // it may not be there yet
        mWay = Node.Add<Tween>(way => (way.MoveTo, way.Time, way.Curve, way.Auto) = (target - Node.LocalPosition, duration, anim, false));
        mWay.Play();
        return mWay;
    }
}
