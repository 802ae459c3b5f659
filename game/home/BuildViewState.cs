namespace Orvelund.Game;

/// <summary>The player chooses a place for a new room.</summary>
public sealed class BuildViewState() : ViewState(EViewState.Build)
{
    public void SetBuildItemID(uint roomID) { }
}
