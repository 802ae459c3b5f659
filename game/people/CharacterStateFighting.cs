namespace Orvelund.Game;

/// <summary>Chooses a target, closes in and uses the skill that is due.</summary>
public sealed class CharacterStateFighting(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Fighting)
{
    const float cLane = 0.7f;                                            // who runs past somebody takes a step aside first
    const float cDetour = 1;                                             // who runs to one side of the target goes that much farther before changing it

    float mCurUseSkillDis = 1, mGrantedDis;                             // the second when all nearer places are taken
    float mDepth;                                                        // of the own place in the formation
    float mGoalX;
    bool mIsToCharacterMoving;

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
        mIsToCharacterMoving = false;
        mOwnerCharacter.StopSimpleMove(false);
    }

    protected override void OnUpdate()
    {
        if (mOwnerCharacter.IsDead()) return;
        var choice = mOwnerCharacter.PropSkillContainer.PropAutoUseSkillData;
        if (choice.CurCanUseSkillID != 0) mCurUseSkillDis = choice.CurUseSkillAttackDis;
        if (NormalSkillTarget == null || NormalSkillTarget.IsDead())
        {
            NormalSkillTarget = SkillTargetManager.GetAttackTargetByOrder(mOwnerCharacter.GetAttackOrder(), mOwnerCharacter.GetOppositeTeam());
            mGrantedDis = 0;
        }
        if (NormalSkillTarget == null) return;

        bool isInReach = _CloseIn(NormalSkillTarget);
        if (choice.CurCanUseSkillID == 0 || !isInReach || mOwnerCharacter.PropSkillContainer.IsStriking) return;
        if (mOwnerCharacter.IsStunned && !choice.IsPowerCalled) return;
        mOwnerCharacter.PropSkillContainer.UseSkill(choice.CurCanUseSkillID, NormalSkillTarget, choice.CurCanUseSkillIsAnger);
    }

    /// <returns>whether the target can be hit from here, or from nowhere better</returns>
    bool _CloseIn(Character target)
    {
        var self = (FighterActor)mOwnerCharacter;
        if (FightPlace.IsGood(self, target, MathF.Max(mCurUseSkillDis, mGrantedDis), mIsToCharacterMoving)) { _StopFindmove(true); return true; }
        if (!self.IsCanMove()) return false;
        float x = self.PropPosition.X, at = target.PropPosition.X, goal = FightPlace.Find(self, target, mCurUseSkillDis);
        if (mIsToCharacterMoving && mGrantedDis != 0 && (goal - at) * (mGoalX - at) < 0)                  // it would run round the target: only for a clearly shorter way
        {
            float same = FightPlace.Find(self, target, mCurUseSkillDis, MathF.Sign(mGoalX - at));
            if (same != x && MathF.Abs(same - x) < MathF.Abs(goal - x) + cDetour) goal = same;
        }
        mGoalX = goal;
        mGrantedDis = MathF.Abs(mGoalX - at) + 0.15f;
        if (mGoalX == x) { _StopFindmove(true); return true; }                                    // there is no better place
        mIsToCharacterMoving = true;
        float depth = self.RoleType == ERoleType.MonsterBoss ? 0.9f : 0;                                  // great strays would hide everybody
        float way = mGoalX - self.PropPosition.X;
        if (FightPlace.IsPassing(self, way, mDepth))
            (way, depth) = (Math.Clamp(way, -cLane, cLane), depth + (self.GetOwnTeam()!.IsMainSelfTeam ? -cLane : cLane));
        self.StartSimpleMove(null, new(self.PropPosition.X + way, self.PropPosition.Y, mDepth + depth), false);
        return false;
    }

    /// <summary>The approach ends, and one looks at whom one hits.</summary>
    void _StopFindmove(bool isChangeAnim)
    {
        if (!mIsToCharacterMoving) return;
        mIsToCharacterMoving = false;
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
