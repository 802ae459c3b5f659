namespace Orvelund.Game;

/// <summary>Somebody who rides; the elevator tells when to do what.</summary>
public interface ElevatorUser
{
    void EnterElevator(int slotIndex);
    void LeaveElevator(ElevatorRoom elevator);
    void WaitingToLeaveElevator(int slotIndex);
    void StartLeaveElevator();
    void ElevatorDoorClosed();
}
