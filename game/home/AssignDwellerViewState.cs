namespace Orvelund.Game;

/// <summary>The player carries a dweller to another room.</summary>
public sealed class AssignDwellerViewState() : ViewState(EViewState.AssignDweller)
{
    public void SetDragDweller(DwellerActor dweller) { }
}
