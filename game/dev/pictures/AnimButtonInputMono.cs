using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets all figures below go through a list of motions, forwards and back.</summary>
public sealed class AnimButtonInputMono : Component
{
    public string[] animName = ["Attack", "Skill"];
    public int curIdx;
    List<Figure> mAllAnimtor = [];

    protected override void OnStart() => mAllAnimtor = Node.All<Figure>();
    /// <summary>Takes the moves of the figure that was just chosen.</summary>
    public void Learn(string[] motions) => (animName, curIdx, mAllAnimtor) = (motions, 0, Node.All<Figure>());

    public void PlayNextAnim()
    {
        if (curIdx >= animName.Length) curIdx = 0;
        _PlayCurAnim();
        curIdx++;
    }
    public void PlayPreAnim()
    {
        if (curIdx <= 0 || curIdx >= animName.Length) curIdx = animName.Length - 1;
        _PlayCurAnim();
        curIdx--;
    }
    void _PlayCurAnim() { foreach (var figure in mAllAnimtor) figure.Play(animName[curIdx], restart: true); }
}
