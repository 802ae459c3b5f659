using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The game's own time. When servers are there, it also keeps theirs.</summary>
public sealed partial class TimeSystem : GameSystemBase
{
    public static TimeSystem Instance => App.Current.Single<TimeSystem>();

    /// <summary>Scaled game time in milliseconds.</summary>
    public static uint sGetTimeElapsed() => (uint)(long)(App.Current.Clock.Now * 1000);
    /// <summary>Real seconds since the start; the same for everybody within a frame.</summary>
    public static float sGetCurRealTimePos() => (float)App.Current.Clock.RealNow;
}
