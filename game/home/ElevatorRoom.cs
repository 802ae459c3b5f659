/*
 * Takes reports from each ElevatorUser on its way through the lift, from waiting to leaving or
 * giving up. Every report names its user, so several can be told apart. The door states separate
 * doors at rest from doors in motion.
 */
namespace Orvelund.Game;

public enum EElevatorState { None, Opened, Closed, Opening, Closing }

/// <summary>One deck of a lift shaft: doors, and the queues before and behind them.</summary>
public sealed class ElevatorRoom : HomeRoomBase
{
    public void AddPotencialUser(ElevatorUser user) { }
    public void UserWaitingNotified(ElevatorUser user) { }
    public void UserInElevatorNotified(ElevatorUser user) { }
    public void PotencialUserPassesThroughElevatorNotified(ElevatorUser user) { }
    public void UserOutWaitingNotified(ElevatorUser user) { }
    public void UserLeftElevatorNotified(ElevatorUser user) { }
    public void UserElevatorCancelNotified(ElevatorUser user) { }
    public void ResetState() { }
    public void PlayOpenAnim() { }
    public void PlayCloseAnim() { }
}
