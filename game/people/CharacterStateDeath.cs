using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Sits on the ground. After a moment even the shadow goes.</summary>
public sealed class CharacterStateDeath(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Death)
{
    float mToDelTime;                                      // seconds

    protected override void OnEnter(BaseState? previousState) => mToDelTime = 2;
    protected override void OnUpdate()
    {
        if (mToDelTime <= 0) return;
        mToDelTime -= App.Current.Clock.Step;
        if (mToDelTime <= 0) mOwnerCharacter.HideCharShadow();
    }
}
