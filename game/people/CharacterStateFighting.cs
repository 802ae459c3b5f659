using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Chooses a target, closes in and uses the skill that is due.</summary>
public sealed class CharacterStateFighting(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Fighting)
{
    const float cLane = 0.7f;                                            // who runs past somebody takes a step aside first

    float mCurUseSkillDis = 1;
    float mDepth;                                                        // of the own place in the formation
    float mGoalX;

    /// <summary>When it has set out for another place; 0 while it stands.</summary>
    public double RunsSince { get; private set; }
    bool mIsToCharacterMoving => RunsSince > 0;
    /// <summary>Where it stands, or will stand in a moment.</summary>
    public float StandX => mIsToCharacterMoving ? mGoalX : mOwnerCharacter.PropPosition.X;
    public Character? NormalSkillTarget { get; private set; }

    protected override void OnEnter(BaseState? previousState)
    {
        mDepth = mOwnerCharacter.PropPosition.Z;
        if (!mOwnerCharacter.IsHpFull()) mOwnerCharacter.ShowHpUI();
    }

    /// <summary>Stops a run towards an enemy that is no longer needed, and a power that waits for one.</summary>
    protected override void OnExit(BaseState? nextState)
    {
        mOwnerCharacter.PropSkillContainer.PropAutoUseSkillData.ForgetPowerSkill();
        RunsSince = 0;
        mOwnerCharacter.StopSimpleMove(false);
    }

    protected override void OnUpdate()
    {
        if (mOwnerCharacter.IsDead()) return;
        var choice = mOwnerCharacter.PropSkillContainer.PropAutoUseSkillData;
        if (choice.CurCanUseSkillID != 0) mCurUseSkillDis = choice.CurUseSkillAttackDis;
        if (NormalSkillTarget == null || NormalSkillTarget.IsDead())
            NormalSkillTarget = SkillTargetManager.GetAttackTargetByOrder(mOwnerCharacter.GetAttackOrder(), mOwnerCharacter.GetOppositeTeam());
        if (NormalSkillTarget == null) return;

        bool isInReach = _CloseIn(NormalSkillTarget);
        if (!isInReach || mOwnerCharacter.PropSkillContainer.IsStriking) return;
        _LookAtTarget();                                   // it may be a new one, behind its back
        if (choice.CurCanUseSkillID == 0) return;
        if (mOwnerCharacter.IsStunned && !choice.IsPowerCalled) return;
        mOwnerCharacter.PropSkillContainer.UseSkill(choice.CurCanUseSkillID, NormalSkillTarget, choice.CurCanUseSkillIsAnger);
    }

    /// <returns>whether the target can be hit from here, or from nowhere better</returns>
    bool _CloseIn(Character target)
    {
        var self = (FighterActor)mOwnerCharacter;
        float way = FightPlace.IsGood(self, target, mCurUseSkillDis) ? 0 : FightPlace.Find(self, target, mCurUseSkillDis, StandX) - self.PropPosition.X;
        if (MathF.Abs(way) < 0.01f) { _StopFindmove(true); return true; }
        if (!self.IsCanMove()) return false;
        mGoalX = self.PropPosition.X + way;
        if (!mIsToCharacterMoving) RunsSince = App.Current.Clock.Now;
        float depth = self.RoleType == ERoleType.MonsterBoss ? 0.9f : 0;                                  // great strays would hide everybody
        if (FightPlace.IsPassing(self, way, mDepth))
            (way, depth) = (Math.Clamp(way, -cLane, cLane), depth + (self.GetOwnTeam()!.IsMainSelfTeam ? -cLane : cLane));
        self.StartSimpleMove(null, new(self.PropPosition.X + way, self.PropPosition.Y, mDepth + depth), false);
        return false;
    }

    /// <summary>The approach ends, and one looks at whom one hits.</summary>
    void _StopFindmove(bool isChangeAnim)
    {
        if (!mIsToCharacterMoving) return;
        RunsSince = 0;
        mOwnerCharacter.StopSimpleMove(isChangeAnim);
        _LookAtTarget();
    }
    void _LookAtTarget()
    {
        if (NormalSkillTarget != null) mOwnerCharacter.CalRotByTargetPos(NormalSkillTarget.PropPosition with { Z = mOwnerCharacter.PropPosition.Z });
    }

    public override void OnStartUseSkill()
    {
        _StopFindmove(false);
        _LookAtTarget();
    }
}
