using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Sits on the ground, behind those who still stand and beside those who sit there already. After a moment even the shadow goes.</summary>
public sealed class CharacterStateDeath(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Death)
{
    const float cSitTime = 2, cSlideTime = 0.4f, cBehind = 0.8f, cWidth = 1.15f, cStep = 0.1f;         // seconds, then how far back and how wide
    float mToDelTime;                                                    // seconds
    Vector3 mWay;

    protected override void OnEnter(BaseState? previousState)
    {
        mToDelTime = cSitTime;
        mWay = mOwnerCharacter.RoleType == ERoleType.MonsterBoss ? default : new(_FreePlace() - mOwnerCharacter.PropPosition.X, 0, cBehind);
    }

    float _FreePlace()
    {
        float x = mOwnerCharacter.PropPosition.X;
        if (mOwnerCharacter is not FighterActor self || self.GetOwnTeam() is not SimpleFightTeamData own
            || self.GetOppositeTeam() is not SimpleFightTeamData other)
            return x;
        var sitting = own.SavedAllMembers.Concat(other.SavedAllMembers).Where(one => one != self && one.IsInState(ECharacterState.Death)).ToList();
        for (float away = 0; away < own.Ground.To; away += cStep)
            foreach (float place in (ReadOnlySpan<float>)[x + away, x - away])
                if (place > own.Ground.From && place < own.Ground.To && sitting.TrueForAll(one => MathF.Abs(one.PropPosition.X - place) >= cWidth))
                    return place;
        return x;
    }

    protected override void OnUpdate()
    {
        if (mToDelTime <= 0) return;
        float step = App.Current.Clock.Step, slide = Math.Clamp(mToDelTime - (cSitTime - cSlideTime), 0, step);
        mOwnerCharacter.PropPosition += mWay * (slide / cSlideTime);
        mToDelTime -= step;
        if (mToDelTime <= 0) mOwnerCharacter.HideCharShadow();
    }
}
