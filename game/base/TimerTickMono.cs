using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Drives the timers; a fight takes them along in its own steps.</summary>
public sealed partial class TimerTickMono : Component, IFrame
{
    public void OnFrame() { if (!MainSceneSystem.Instance.IsInFightScene()) TimerManager.TickUpdate(); }
}
