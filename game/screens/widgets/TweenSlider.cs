using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets a bar glide to its value, also over several full laps: 80 %, level up, 20 %.</summary>
public sealed class TweenSlider : Component, IFrame
{
    public float Duration = 0.5f;
    Bar mSlider = null!;
    float mCur, mMax, mFrom, mTo, mVar, mTime = 1;         // mVar: what is shown, with the laps before the point

    protected override void OnCreate() { mSlider = Node.Get<Bar>()!; mFrom = mTo = mVar = mSlider.Value; }

    /// <param name="laps">so many times the bar has been filled since the last call</param>
    public void SetData(float current, float maximum, byte laps = 0)
    {
        if (current == mCur && maximum == mMax && laps == 0) return;
        int due = (int)mTo + laps - (int)mVar;             // laps that nobody has seen yet come first
        (mCur, mMax, mFrom) = (current, maximum, mSlider.Value);
        mTo = MathF.Min(1, current / MathF.Max(1, maximum)) + due;
        if (mFrom != mTo) (mTime, mVar) = (0, mFrom);
    }

    public void OnFrame()
    {
        if (mTime >= 1) return;
        mTime = MathF.Min(1, mTime + App.Clock.RealStep / Duration);
        mVar = mFrom + (mTo - mFrom) * mTime * (2 - mTime);
        mSlider.Value = mVar > 1 ? mVar - (int)mVar : mVar;
    }
}
