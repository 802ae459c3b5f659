using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Sits on the ground, behind those who still stand. After a moment even the shadow goes.</summary>
public sealed class CharacterStateDeath(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Death)
{
    const float cSitTime = 2, cSlideTime = 0.4f, cBehind = 0.8f;         // seconds, and how far back
    float mToDelTime;                                                    // seconds

    protected override void OnEnter(BaseState? previousState) => mToDelTime = cSitTime;
    protected override void OnUpdate()
    {
        if (mToDelTime <= 0) return;
        float step = App.Current.Clock.Step, slide = Math.Clamp(mToDelTime - (cSitTime - cSlideTime), 0, step);
        if (mOwnerCharacter.RoleType != ERoleType.MonsterBoss) mOwnerCharacter.PropPosition += Vector3.UnitZ * (cBehind * slide / cSlideTime);
        mToDelTime -= step;
        if (mToDelTime <= 0) mOwnerCharacter.HideCharShadow();
    }
}
