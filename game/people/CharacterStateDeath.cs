using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Sits on the ground, behind those who still stand and beside those who sit there already. After a moment even the shadow goes.</summary>
public sealed class CharacterStateDeath(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Death)
{
    const float cSitTime = 2, cSlideTime = 0.4f;                         // seconds
    const float cBehind = 0.8f, cRow = 2.9f;                             // how far back in a room, which is small; and where all sit on a stage, behind great strays too
    const float cWidth = 1.15f, cStep = 0.1f;
    float mToDelTime;                                                    // seconds
    Vector3 mWay;

    protected override void OnEnter(BaseState? previousState)
    {
        mToDelTime = cSitTime;
        mWay = mOwnerCharacter is not FighterActor { RoleType: not ERoleType.MonsterBoss } self ? default
            : self.GetOwnTeam() is SimpleFightTeamData own && self.GetOppositeTeam() is SimpleFightTeamData other
                ? new(_FreePlace(self, own, other) - self.PropPosition.X, 0, cRow - self.PropPosition.Z) : new(0, 0, cBehind);
    }

    static float _FreePlace(FighterActor self, SimpleFightTeamData own, SimpleFightTeamData other)
    {
        float x = self.PropPosition.X;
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
