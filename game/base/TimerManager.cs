using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Calls back after some milliseconds of game time, once or again and again.</summary>
public sealed class TimerManager
{
    static TimerManager Current => App.Current.Single<TimerManager>();

    readonly KeyedPriorityQueue<uint, TimerData, ulong> sTimerQueue = new();
    uint sNextTimerId;
    static double sTickPos => App.Current.Clock.Now * 1000;              // with its fraction: sixty frames are a whole second

    /// <param name="start">milliseconds until the first call</param>
    /// <param name="interval">milliseconds between further calls; 0 calls once</param>
    public static uint AddTimer(uint start, int interval, Action handler) => Current.Add(start, interval, handler);
    public static uint AddTimer<T>(uint start, int interval, Action<T> handler, T arg1) => AddTimer(start, interval, () => handler(arg1));
    public static uint AddTimer<T, U>(uint start, int interval, Action<T, U> handler, T arg1, U arg2) => AddTimer(start, interval, () => handler(arg1, arg2));
    public static uint AddTimer<T, U, V>(uint start, int interval, Action<T, U, V> handler, T arg1, U arg2, V arg3) =>
        AddTimer(start, interval, () => handler(arg1, arg2, arg3));
    public static void DelTimer(uint timerId) => Current.sTimerQueue.Remove(timerId);
    public static void TickUpdate() => Current.Tick();
    public static void Reset()
    {
        Current.sTimerQueue.Clear();
        Current.sNextTimerId = 0;
    }

    uint Add(uint start, int interval, Action handler)
    {
        var timer = new TimerData { mTimerId = ++sNextTimerId, mInterval = interval, mNextTick = (ulong)sTickPos + start + 1, PropAction = handler };
        sTimerQueue.Enqueue(timer.mTimerId, timer, timer.mNextTick);
        return timer.mTimerId;
    }

    void Tick()
    {
        while (sTimerQueue.Peek() is { } timer && timer.mNextTick <= sTickPos)
        {
            sTimerQueue.Dequeue();
            if (timer.mInterval > 0)                       // back in the queue first, so that it may delete itself
            {
                timer.mNextTick += (ulong)timer.mInterval;
                sTimerQueue.Enqueue(timer.mTimerId, timer, timer.mNextTick);
            }
            try { timer.PropAction(); } catch (Exception e) { LoggerHelper.Except(e); }
        }
    }
}
