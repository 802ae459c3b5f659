/*
 * Each update keeps a living target or picks another by attack order, then closes in along X, then
 * uses the due skill. The approach and the skill share mIsToCharacterMoving: while it is set, no
 * skill starts. Starting a skill ends the approach and turns the character.
 */
namespace Orvelund.Game;

/// <summary>Chooses a target, closes in and uses the skill that is due.</summary>
public sealed class CharacterStateFighting(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Fighting)
{
    float mCurUseSkillDis = 1;
    bool mIsToCharacterMoving;

    public Character? NormalSkillTarget { get; private set; }

    protected override void OnEnter(BaseState? lastState) { if (!mOwnerCharacter.IsHpFull()) mOwnerCharacter.ShowHpUI(); }

    protected override void OnUpdate()
    {
        if (mOwnerCharacter.IsDead()) return;
        var choice = mOwnerCharacter.PropSkillContainer.PropAutoUseSkillData;
        // With no skill due, the last distance stays, 1 at first, so the approach goes on.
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
        if (MathF.Abs(way) <= mCurUseSkillDis) _StopFindmove(true);
        else if (mOwnerCharacter.IsCanMove())
        {
            mIsToCharacterMoving = true;
            // Aims 0.1 inside the reach so that the next check passes: reach 1, from 0 to a target
            // at 5, runs to 4.1.
            float near = MathF.Max(0, mCurUseSkillDis - 0.1f);
            mOwnerCharacter.StartSimpleMove(null, at with { X = way >= 0 ? x - near : x + near }, false);
        }
    }

    /// <summary>The approach ends, and one looks at whom one hits.</summary>
    void _StopFindmove(bool isChangeAnim)
    {
        // Within reach this is called on every update; the flag lets only the first call stop the
        // move.
        if (!mIsToCharacterMoving) return;
        mIsToCharacterMoving = false;
        mOwnerCharacter.StopSimpleMove(isChangeAnim);
    }

    public override void OnStartUseSkill()
    {
        _StopFindmove(false);
        // Its own Z replaces the target's, so a difference in depth does not affect the turn.
        if (NormalSkillTarget != null) mOwnerCharacter.CalRotByTargetPos(NormalSkillTarget.PropPosition with { Z = mOwnerCharacter.PropPosition.Z });
    }
}
