using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Whenever it is shown, all tweens below begin together, after a time between the two.</summary>
public sealed class TweenRandomDelay : Component
{
    public Vector2 Delay;

    protected override void OnShow()
    {
        float delay = Delay.X + (Delay.Y - Delay.X) * App.Random.NextSingle();
        foreach (var tween in Node.All<Tween>(inactive: true))
        {
            tween.Delay = delay;
            tween.Play();
        }
    }
}
