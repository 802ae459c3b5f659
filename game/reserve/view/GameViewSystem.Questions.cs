namespace Orvelund.Game;

// What else a way to touch the scene may ask.
partial class GameViewSystem
{
    /// <summary>Puts another state in the place of the one that was left last.</summary>
    public void OverridePreviousState(ViewState state) => PreviousState = state;
    /// <summary>Whether somebody who is sent to a full room may change places with somebody there.</summary>
    public bool CanAssignWithSwitch() => true;
    // ---- a finger that presses harder
    public bool Can3DHoverElevator() => false;
    public bool Can3DHoverRoom(Room room) => true;
}
