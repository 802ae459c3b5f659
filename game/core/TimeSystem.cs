using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The server's clock: the last time a server told, and the real time since. It also gives the scaled game time.</summary>
public sealed class TimeSystem : GameSystemBase
{
    public static TimeSystem Instance => App.Current.Single<TimeSystem>();

    uint m_qwLastConfirmTimer;                             // seconds since 1970
    float m_fTimer;                                        // real time at which that arrived

    /// <summary>Scaled game time in milliseconds.</summary>
    public static uint sGetTimeElapsed() => (uint)(long)(App.Current.Clock.Now * 1000);
    public static float sGetCurRealTimePos() => (float)App.Current.Clock.RealNow;

    public void SetServerGameTime(uint time) => (m_qwLastConfirmTimer, m_fTimer) = (time, sGetCurRealTimePos());
    public uint GetLastConfirmTimer() => m_qwLastConfirmTimer;
    public uint GetTimestamp() => m_qwLastConfirmTimer + (uint)(sGetCurRealTimePos() - m_fTimer);
}
