namespace Orvelund.Game;

public enum EMoveState
{
    None = 0, SimpleMoving = 1, Moving = 2, WaitingElevator = 3, WaitingLeaveElevator = 4, UsingElevator = 5, EnteringElevator = 6, LeavingElevator = 7
}

/// <summary>How somebody gets to a place. Adaptive keeps the speed and the clip it has.</summary>
public enum EMovementMode { None = 0, Instant = 1, Walking = 2, Running = 3, Adaptive = 4 }
