/*
 * Builds one object per state for the owner and reuses it, so what a state keeps in its fields
 * lasts until the state itself clears it. ChangeState swaps the current one, and the short calls
 * at the end pass events on to it alone. Before the first ChangeState there is no current state
 * and they do nothing.
 */
namespace Orvelund.Game;

/// <summary>The twelve states of one character and which of them holds.</summary>
public sealed class CharacterStateMachine
{
    public readonly CharacterStateIdle CharacterIdle;
    public readonly CharacterStateUpgrading CharacterUpgrading;
    public readonly CharacterStateWandering CharacterWandering;
    public readonly CharacterStateFightReady CharacterFightReady;
    public readonly CharacterStateSimpleFightReady CharacterSimpleFightReady;
    public readonly CharacterStateFighting CharacterFighting;
    public readonly CharacterStateFightSuccess CharacterFightSuccess;
    public readonly CharacterStateDeath CharacterDeath;
    readonly CharacterStateBase[] mStateList;                            // the id is the index

    public CharacterStateMachine(Character tarOwner)
    {
        CharacterStateBase Plain(ECharacterState type) => new(tarOwner, type);
        // The order must follow the numbers of ECharacterState, because ChangeState indexes with
        // them: CharacterWandering stands at index 5, so its id must be 5.
        mStateList =
        [
            Plain(ECharacterState.None), CharacterIdle = new(tarOwner), Plain(ECharacterState.Moving), CharacterUpgrading = new(tarOwner),
            Plain(ECharacterState.WaitingApproval), CharacterWandering = new(tarOwner), CharacterFightReady = new(tarOwner), CharacterSimpleFightReady = new(tarOwner),
            CharacterFighting = new(tarOwner), CharacterFightSuccess = new(tarOwner), Plain(ECharacterState.SpecialSkill), CharacterDeath = new(tarOwner),
        ];
    }

    public CharacterStateBase? CurDwellerState { get; private set; }

    /// <summary>Changes the state; one that holds already stays as it is.</summary>
    public void ChangeState(ECharacterState tarState)
    {
        if (IsInState(tarState)) return;
        var (last, next) = (CurDwellerState, mStateList[(int)tarState]);
        last?.Exit(next);
        // Set before Enter, which may change the state again, as a wanderer without a goal does;
        // Exit still sees the old state as current.
        CurDwellerState = next;
        next.Enter(last);
    }

    public bool IsInState(ECharacterState tState) => CurDwellerState?.StateType == tState;
    public void UpdateCurState() => CurDwellerState?.UpdateState();
    public void OnSimpleFinish() => CurDwellerState?.OnSimpleMoveFinish();
    public void OnRoomGridChanged() => CurDwellerState?.OnRoomGridChanged();
    public void OnStartUseSkill() => CurDwellerState?.OnStartUseSkill();
}
