/*
 * Keeps the current and the previous view state and tells listeners of each change. ChangeView is
 * where both are set; SwitchToVaultView goes through it with the one home state kept here.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Owns the view states and changes between them.</summary>
public sealed class GameViewSystem : GameSystemBase
{
    public static GameViewSystem Instance => App.Current.Single<GameViewSystem>();

    public event Action<ViewState, ViewState>? OnChangeViewEvent;        // previous, new
    /// <summary>
    /// Starts as a plain ViewState, so it can be read before the first change, while PreviousState
    /// is still null.
    /// </summary>
    public ViewState CurrentState { get; private set; } = new();
    public ViewState? PreviousState { get; private set; }
    public HomeViewState StateHomeView { get; } = new();
    public ReconstructViewState StateReconstrcut { get; } = new();

    public bool ChangeView(ViewState newState)
    {
        (PreviousState, CurrentState) = (CurrentState, newState);
        // Raised after both properties are set, so a listener that reads CurrentState already sees
        // the new one. Changing to the state that is already current raises it too.
        OnChangeViewEvent?.Invoke(PreviousState, newState);
        return true;
    }
    public bool SwitchToVaultView(EVaultInitPos initPos = EVaultInitPos.Back) => ChangeView(StateHomeView);
    public void SwitchToBuildRoomView(uint roomID) { }
    public void SwitchToReconstrcutView() { }
    public bool SwitchToAssignDwellerView(DwellerActor dweller) => false;
    public void SwitchToFightView(Room tarRoom, bool isLeftEnter, EVaultInitPos initPos) { }
    public void SwitchToFightFinishView(Room room, EVaultInitPos initPos) { }
    public void SwitchToFightOverallView(EVaultInitPos initPos) { }
    public void SwitchToFightSimpeView(EVaultInitPos initPos) { }
}
