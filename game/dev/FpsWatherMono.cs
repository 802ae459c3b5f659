/*
 * Counts frames until at least one second of real time has gone by, publishes the rate in
 * sFPSValue, and starts a new count.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Counts frames a second, measured anew every second.</summary>
public sealed class FpsWatherMono : Component, IFrame
{
    sealed class Shared { public float FPS; }
    /// <summary>0 until the first second has passed.</summary>
    public static float sFPSValue { get => App.Current.Single<Shared>().FPS; private set => App.Current.Single<Shared>().FPS = value; }

    const double mUpdateInterval = 1;
    double mLastInterval;
    int mFrames;

    protected override void OnStart() => mLastInterval = App.Clock.RealNow;

    public void OnFrame()
    {
        mFrames++;
        double elapsed = App.Clock.RealNow - mLastInterval;
        if (elapsed < mUpdateInterval) return;
        // Divides by the time measured, as the span ends on a frame and may exceed a second: 90
        // frames in 1.5 seconds give 60.
        sFPSValue = (float)(mFrames / elapsed);
        (mFrames, mLastInterval) = (0, App.Clock.RealNow);
    }
}
