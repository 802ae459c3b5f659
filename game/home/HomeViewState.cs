namespace Orvelund.Game;

/// <summary>The usual view of the ship: taps choose rooms, a held dweller is dragged, the camera follows the hand.</summary>
public sealed class HomeViewState() : ViewState(EViewState.Home)
{
    public void ClearCurSelectedRoom() { }
}
