using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Its children are groups, counted from 0: the tweens of one play together.</summary>
public sealed class UITweenManager : Component
{
    /// <returns>the seconds it takes</returns>
    public float PlayGroupTween(int group)
    {
        if (group >= 0 && group < Node.Children.Length) return PlayAllTween(Node.Children[group]);
        LoggerHelper.Error("Tweengroupid超出范围 id: " + group);
        return 0;
    }

    /// <summary>Every tween on a node and below it.</summary>
    /// <returns>the seconds until the last one ends</returns>
    public static float PlayAllTween(Node node, bool forward = true)
    {
        float time = 0;
        foreach (var component in node.Components)
            if (component is Tween tween)
            {
                tween.Play(forward);
                time = MathF.Max(time, tween.Time + (forward ? tween.Delay : 0));
            }
        foreach (var child in node.Children) time = MathF.Max(time, PlayAllTween(child, forward));
        return time;
    }
}
