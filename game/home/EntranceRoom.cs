namespace Orvelund.Game;

/// <summary>Somebody who comes in by the main door.</summary>
public interface DoorUser
{
    EMovementIntent MovementIntent { get; }
    void UseMainDoor();
}

public sealed class EntranceRoom : HomeRoomBase
{
    public void NotifyDwellerWaiting(DoorUser user) { }
    public void NotifyDwellerReady(DoorUser user) { }
}
