namespace Orvelund.Game;

/// <summary>A timer that waits for its turn.</summary>
sealed class TimerData
{
    public required uint mTimerId;
    public required int mInterval;                         // milliseconds; 0 or less runs once
    public required ulong mNextTick;
    public required Action PropAction;
}
