/*
 * Entering hides the HP bar and starts the cheer; the state holds until something else changes it.
 */
namespace Orvelund.Game;

/// <summary>The fight is won.</summary>
public sealed class CharacterStateFightSuccess(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.FightSuccess)
{
    protected override void OnEnter(BaseState? previousState)
    {
        mOwnerCharacter.HideHpUI();
        mOwnerCharacter.PlayAnim(EAnimState.Cheer);
    }
}
