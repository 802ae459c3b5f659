namespace Orvelund.Game;

/// <summary>Chooses a target, closes in and uses the skill that is due.</summary>
public sealed class CharacterStateFighting(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Fighting)
{
    const float cHandsReach = 2.5f;

    float mCurUseSkillDis = 1;
    float mDepth;                                                        // of the own place in the formation
    bool mIsToCharacterMoving;

    public Character? NormalSkillTarget { get; private set; }

    protected override void OnEnter(BaseState? previousState)
    {
        mDepth = mOwnerCharacter.PropPosition.Z;
        if (!mOwnerCharacter.IsHpFull()) mOwnerCharacter.ShowHpUI();
    }

    /// <summary>Who still ran at somebody stands when the fight is over.</summary>
    protected override void OnExit(BaseState? nextState)
    {
        mIsToCharacterMoving = false;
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

        _CloseIn(NormalSkillTarget);
        if (choice.CurCanUseSkillID != 0 && !mIsToCharacterMoving && !mOwnerCharacter.PropRoleState.IsSetState(ERoleState.Sleep))
            mOwnerCharacter.PropSkillContainer.UseSkill(choice.CurCanUseSkillID, NormalSkillTarget, choice.CurCanUseSkillIsAnger);
    }

    void _CloseIn(Character target)
    {
        var at = mOwnerCharacter.PropPosition;
        float x = target.PropPosition.X, way = x - at.X;
        int before = _MatesBefore();
        float place = _PlaceBeside(x, way, before);
        bool isRunningRound = before > 0 && mIsToCharacterMoving && MathF.Abs(place - at.X) > 0.2f;
        if (MathF.Abs(way) <= _Reach && !isRunningRound) _StopFindmove(true);
        else if (mOwnerCharacter.IsCanMove())
        {
            mIsToCharacterMoving = true;
            float depth = before switch { 0 => mOwnerCharacter.RoleType == ERoleType.MonsterBoss ? 0.9f : 0, 1 => 0.5f, _ => -0.7f };         // great strays would hide everybody
            mOwnerCharacter.StartSimpleMove(null, new(place, at.Y, mDepth + depth), false);
        }
    }

    /// <summary>Of several who strike with their hands the first one meets the target, the second one runs round it, a third one steps in beside. So each can be seen.</summary>
    float _PlaceBeside(float x, float way, int before)
    {
        float near = MathF.Max(0, _Reach - 0.1f), front = way >= 0 ? -1 : 1;
        if (before > 0) front = mOwnerCharacter.GetOwnTeam()!.IsFightInRoomLeftSide ? -1 : 1;
        return before switch { 0 => x + front * near, 1 => x - front * MathF.Min(near, 1.2f), _ => x + front * near * 0.6f };
    }
    /// <summary>Who shoots as far as a mate steps up beside that mate, not into them.</summary>
    float _Reach
    {
        get
        {
            float reach = mCurUseSkillDis;
            if (reach > cHandsReach && mOwnerCharacter.GetOwnTeam() is { } team)
                foreach (var mate in team.GetAllFighter())
                {
                    if (mate == mOwnerCharacter) break;
                    if (!mate.IsDead() && MathF.Abs(mate.GetAttackDistance() - mCurUseSkillDis) < 0.5f) reach -= 0.95f;
                }
            return MathF.Max(reach, MathF.Min(mCurUseSkillDis, cHandsReach));
        }
    }
    int _MatesBefore()
    {
        int before = 0;
        if (mCurUseSkillDis > cHandsReach || mOwnerCharacter.GetOwnTeam() is not { } team) return 0;
        foreach (var mate in team.GetAllFighter())
        {
            if (mate == mOwnerCharacter) break;
            if (mate.GetAttackDistance() <= cHandsReach) before++;
        }
        return before;
    }

    /// <summary>The approach ends, and one looks at whom one hits.</summary>
    void _StopFindmove(bool isChangeAnim)
    {
        if (!mIsToCharacterMoving) return;
        mIsToCharacterMoving = false;
        mOwnerCharacter.StopSimpleMove(isChangeAnim);
        _LookAtTarget();
    }
    void _LookAtTarget() { if (NormalSkillTarget != null) mOwnerCharacter.CalRotByTargetPos(NormalSkillTarget.PropPosition with { Z = mOwnerCharacter.PropPosition.Z }); }

    public override void OnStartUseSkill()
    {
        _StopFindmove(false);
        _LookAtTarget();
    }
}
