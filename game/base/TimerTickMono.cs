using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Drives the timers.</summary>
public sealed partial class TimerTickMono : Component, IFrame
{
    public void OnFrame() => TimerManager.TickUpdate();
}
