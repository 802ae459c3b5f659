using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Slides to wherever it is sent.</summary>
public sealed class UITab : Component
{
    public float duration = 0.2f;
    public Curve anim = Curve.Soft((0, 0), (1, 1));

    /// <param name="target">a local position</param>
    public Tween StartMove(Vector3 target)
    {
        if (Node.Get<Tween>() is { } last) Node.Remove(last);            // it may still be on its way
        var tween = Node.Add<Tween>(t => (t.MoveTo, t.Time, t.Curve, t.Auto) = (target - Node.LocalPosition, duration, anim, false));
        tween.Play();
        return tween;
    }
}
