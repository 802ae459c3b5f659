using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets a bar glide to its value, also over several full laps: 80 %, level up, 20 %.</summary>
public sealed class TweenSlider : Component, IFrame
{
    public float Duration = 0.5f;
    Bar mSlider = null!;
    float mCur, mMax, mFrom, mTo, mVar, mTime = 1;         // mVar: what is shown, with the laps before the point
    int mLaps;                                             // on the way to mTo

    object? mRecordVar;

    /// <summary>The one of a bar, which may be new; nothing without a bar.</summary>
    public static TweenSlider? GetTweenSlider(Bar? slider) => slider?.Node.Get<TweenSlider>() ?? slider?.Node.Add<TweenSlider>();

    /// <summary>What is shown; more than 1 begins anew with every lap, and a full lap stays full.</summary>
    public float value
    {
        get => mSlider.Value;
        set => mSlider.Value = value > 1 ? value - (int)value : value;
    }
    public void Reset() => (mFrom, mTo, mVar, mLaps, mRecordVar) = (0, 0, 0, 0, null);
    /// <summary>For the caller's own notes.</summary>
    public object? GetRecordVar() => mRecordVar;
    public void SetRecordVar(object? tag) => mRecordVar = tag;

    protected override void OnCreate() { mSlider = Node.Get<Bar>()!; mFrom = mTo = mVar = mSlider.Value; }

    /// <param name="laps">so many times the bar has been filled since the last call</param>
    public void SetData(float current, float maximum, byte laps = 0)
    {
        if (current == mCur && maximum == mMax && laps == 0) return;
        mLaps = Math.Max(0, mLaps - (int)mVar) + laps;     // those that nobody has seen yet come first
        (mCur, mMax, mFrom) = (current, maximum, mSlider.Value);
        mTo = MathF.Min(1, current / MathF.Max(1, maximum)) + mLaps;
        if (mFrom != mTo) (mTime, mVar) = (0, mFrom);
    }

    public void OnFrame()
    {
        if (mTime >= 1) return;
        mTime = MathF.Min(1, mTime + App.Clock.RealStep / Duration);
        value = mVar = mFrom + (mTo - mFrom) * UITools.mScaleInCurve.At(mTime);
    }
}
