/*
 * Entering this state hides the hit point display, then starts the Cheer animation.
 */
namespace Orvelund.Game;

public sealed class CharacterStateFightSuccess(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.FightSuccess)
{
    protected override void OnEnter(BaseState? lastState)
    {
        mOwnerCharacter.HideHpUI();
        mOwnerCharacter.PlayAnim(EAnimState.Cheer);
    }
}
