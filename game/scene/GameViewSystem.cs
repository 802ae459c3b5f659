using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Owns the ways to look at the scene and to touch it, and changes between them.</summary>
public sealed partial class GameViewSystem : GameSystemBase
{
    public static GameViewSystem Instance => App.Current.Single<GameViewSystem>();

    readonly BuildViewState mBuildRoomViewState = new();
    readonly AssignDwellerViewState mAssignDwellerViewState = new();

    public event Action<ViewState, ViewState>? OnChangeViewEvent;        // previous, new
    public ViewState CurrentState { get; private set; } = new();         // takes no touch until a scene begins
    public ViewState? PreviousState { get; private set; }
    public HomeViewState StateHomeView { get; } = new();
    public ReconstructViewState StateReconstrcut { get; } = new();

    public override void SysUpdate() => CurrentState.UpdateState();

    public bool ChangeView(ViewState newState)
    {
        if (newState == CurrentState || !CurrentState.CanBeChanged || !CurrentState.CanBeChangedFromState) return false;
        var previous = PreviousState = CurrentState;
        previous.Exit(newState);
        CurrentState = newState;
        newState.Enter(previous);
        OnChangeViewEvent?.Invoke(previous, newState);
        return true;
    }

    public bool SwitchToVaultView() => ChangeView(StateHomeView);
    public void SwitchToReconstrcutView() => ChangeView(StateReconstrcut);
    public void SwitchToBuildRoomView(uint roomID)
    {
        mBuildRoomViewState.SetBuildItemID(roomID);
        ChangeView(mBuildRoomViewState);
    }
    public bool SwitchToAssignDwellerView(DwellerActor dweller)
    {
        mAssignDwellerViewState.SetDragDweller(dweller);
        return ChangeView(mAssignDwellerViewState);
    }
    /// <summary>Puts somebody who is being carried back where he was.</summary>
    /// <returns>whether there was anybody</returns>
    public bool PutDown() => IsCarrying && SwitchToVaultView();
    public bool IsCarrying => CurrentState == mAssignDwellerViewState;
    /// <summary>The scene is gone, and with it everything that could be touched.</summary>
    public void SwitchToNoView() => ChangeView(new());

    // ---- fights
    readonly FightViewState mFightViewState = new();
    readonly FightFinishViewState mFightFinishViewState = new();
    readonly FightOverallViewState mFightOverallViewState = new();
    readonly FightSimpleFightViewState mFightSimpleViewState = new();

    public void SwitchToFightView(Room tarRoom)
    {
        mFightViewState.TargetFightRoom = tarRoom;
        ChangeView(mFightViewState);
    }
    public void SwitchToFightFinishView(Room room)
    {
        mFightFinishViewState.FightFinishRoom = room;
        ChangeView(mFightFinishViewState);
    }
    public void SwitchToFightOverallView() => ChangeView(mFightOverallViewState);
    public void SwitchToFightSimpeView() => ChangeView(mFightSimpleViewState);
    /// <summary>On a stage: comes closer to somebody; nobody means all of them.</summary>
    public void LookAtFighter(Character? who) => mFightSimpleViewState.CloseTo = who;
}
