namespace Orvelund.Game;

/// <summary>The player moves rooms about the ship.</summary>
public sealed class ReconstructViewState() : ViewState(EViewState.ReConstruct)
{
    public void ClearCurSelectedRoom() { }
}
