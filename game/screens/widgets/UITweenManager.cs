using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Its children are groups, counted from 0: the tweens of one play together. Grids, lists and numbers below may carry how long theirs take.</summary>
public sealed class UITweenManager : Component
{
    const float cNobody = -1;
    public int SelectOneGroup;                             // for EditTween

    /// <returns>the seconds it takes</returns>
    public float PlayGroupTween(int group)
    {
        if (group >= 0 && group < Node.Children.Length) return UITweenGroup.PlayAllTween(Node.Children[group]);
        LoggerHelper.Error("Tweengroupid超出范围 id: " + group);
        return 0;
    }
    /// <summary>Shows the chosen group to whoever works on the template.</summary>
    public void EditTween() => PlayGroupTween(SelectOneGroup);

    public static float GetNumAniTime(Text label) => label.Node.Get<UINumGroup>()?.mPlayTime ?? cNobody;
    public static float GetGridTime(Grid grid) => grid.Node.Get<UiGridGroup>()?.GetSpaceTime() ?? cNobody;
}

public static class UITweenGroup
{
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

/// <summary>Seconds between the items of its grid.</summary>
public sealed class UiGridGroup : Component { public float mSpaceTime; public float GetSpaceTime() => mSpaceTime; }
/// <summary>Seconds between the items of its list.</summary>
public sealed class UIScrollViewGroup : Component { public float mSpaceTime; public float GetSpaceTime() => mSpaceTime; }
/// <summary>Seconds in which its number counts up.</summary>
public sealed class UINumGroup : Component { public float mPlayTime; }
