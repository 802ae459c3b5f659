using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Holder of a screen. It stands in the first line of the template: <c>box ContainerObject fill +uitaskctrl depth=100</c></summary>
public abstract class CBaseDlgCtrl : CBaseUICtrl
{
    /// <summary>Screens with more stand in front: 10 main interface, 15 the news of the night, 20 room panel, 30 lists over the ship, 100 full screens,
    /// 150 what they open, 300 tips, 350 talks, 360 settings, 400 message box, 600 guide, 700 map loading, 800 floating texts.</summary>
    public int Depth = 100;
    public Node ContainerObject = null!;

    /// <summary>The tweens right below the container that play by themselves when the screen opens. Backwards they close it.</summary>
    public Tween[] UIOpenCloseAnimGroup =>
        [.. from child in ContainerObject.Children where child.Active && child.Get<Tween>() is { Auto: true, Loop: false } select child.Get<Tween>()];

    /// <summary>The motion that shows it, once more.</summary>
    public void PlayOpenAnim() { foreach (var tween in UIOpenCloseAnimGroup) tween.Play(); }

    /// <summary>Calls back when the last of them has ended; at once when there is none.</summary>
    public void PlayCloseAnim(Action finish)
    {
        var tweens = UIOpenCloseAnimGroup;
        int left = tweens.Length;
        if (left == 0) finish();
        foreach (var tween in tweens)
        {
            tween.Finished = () => { if (--left == 0) finish(); };
            tween.Play(forward: false);
        }
    }

    /// <summary>Plays a group of the tweens below "AnimationCtrl".</summary>
    /// <returns>milliseconds; all bits set when the screen has none</returns>
    public uint PlayTweenMgrAnim(int groupId) =>
        ContainerObject.Child("AnimationCtrl")?.Get<UITweenManager>() is { } tweens ? (uint)(tweens.PlayGroupTween(groupId) * 1000) : uint.MaxValue;
}
