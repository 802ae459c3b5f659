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
        void Play(Node node)
        {
            if (node.Get<Tween>() is { } tween) { tween.Delay = delay; tween.Play(); }
            foreach (var child in node.Children) Play(child);
        }
        Play(Node);
    }
}
