/*
 * Counts real time from zero at each showing, derives the picture's index from it and looks up a
 * new sprite only when that index changes.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Shows the pictures PREFIX1, PREFIX2 … one after another, then hides its node.</summary>
public sealed class UISpriteAnimationEx : Component, IFrame
{
    public string namePrefix = "";
    public int Frames = 1;
    public float Rate = 30;                                // a second
    float mTime;

    protected override void OnShow() { mTime = 0; _Set(); }
    /// <summary>
    /// At a rate of 10, 0.25 seconds give index 2, which _Set shows as picture 3.
    /// </summary>
    public int GetIndex() => Math.Min((int)(mTime * Rate), Frames - 1);
    void _Set() => Node.Get<Box>()!.Picture = App.Assets.Get<Sprite>(namePrefix + (GetIndex() + 1));

    public void OnFrame()
    {
        int before = GetIndex();
        mTime += App.Clock.RealStep;
        if (mTime * Rate >= Frames) Node.Active = false; else if (GetIndex() != before) _Set();
    }
}
