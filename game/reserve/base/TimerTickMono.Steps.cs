/*
 * Turns game time into whole steps and runs each delayed call as a routine that waits for its
 * step. The overloads with arguments wrap them in a closure and end in the plain one.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

// Calls after so many steps of 0.02 seconds of game time, however many pictures are drawn meanwhile.
partial class TimerTickMono
{
    const double cStep = 0.02;
    public static TimerTickMono? Instance => App.Current.Keep.Get<TimerTickMono>();

    /// <param name="inFrames">steps; without any the call comes at once</param>
    public void AddCallbackInFrames(Action callback, int inFrames) => Run(_After(callback, inFrames));
    public void AddCallbackInFrames<T>(Action<T> callback, T arg1, int inFrames) => AddCallbackInFrames(() => callback(arg1), inFrames);
    public void AddCallbackInFrames<T, U>(Action<T, U> callback, T arg1, U arg2, int inFrames) => AddCallbackInFrames(() => callback(arg1, arg2), inFrames);
    public void AddCallbackInFrames<T, U, V>(Action<T, U, V> callback, T arg1, U arg2, V arg3, int inFrames) =>
        AddCallbackInFrames(() => callback(arg1, arg2, arg3), inFrames);
    public void AddCallbackInFrames<T, U, V, W>(Action<T, U, V, W> callback, T arg1, U arg2, V arg3, W arg4, int inFrames) =>
        AddCallbackInFrames(() => callback(arg1, arg2, arg3, arg4), inFrames);
    public void ClearAllCallBacks() => StopRoutines();

    IEnumerator<Wait> _After(Action callback, int steps)
    {
        // The due step is fixed when the routine first runs. With 3 steps from step 100 it is 103;
        // a slow picture that jumps from 101 to 105 still makes just one call, at 105.
        for (long due = _Steps() + steps; steps > 0 && _Steps() < due;) yield return default;
        callback();
    }
    /// <summary>
    /// The small addition lets a quotient that rounding left at 2.9999999 count as step 3, not 2.
    /// </summary>
    long _Steps() => (long)(App.Clock.Now / cStep + 1e-6);
}
