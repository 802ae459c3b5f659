using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Drives the timers, and calls back after a number of frames.</summary>
public sealed class TimerTickMono : Component, IFrame
{
    public static TimerTickMono Instance => App.Current.Keep.Get<TimerTickMono>()!;

    public void OnFrame() => TimerManager.TickUpdate();

    /// <summary>At once when there is no frame to wait for.</summary>
    public void AddCallbackInFrames(Action callback, int inFrames) => Run(_Wait(callback, inFrames));
    public void ClearAllCallBacks() => StopRoutines();

    static IEnumerator<Wait> _Wait(Action callback, int inFrames)
    {
        for (int i = 0; i < inFrames; i++) yield return default;
        callback();
    }
}
