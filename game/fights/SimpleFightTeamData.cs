using System.Numerics;

namespace Orvelund.Game;

/// <summary>One side on the stage of a simple fight.</summary>
public sealed class SimpleFightTeamData : FightTeam
{
    readonly List<FighterActor> mSavedAllMembers = [];                   // also those who sit by now

    public Vector3 FightPos;                                             // marker of the stage; the scene sets it
    public Action? OnAllDead;                                            // the scene ends the fight
    public List<FighterActor> SavedAllMembers => mSavedAllMembers;

    public override void AddCharacter(FighterActor fighter)
    {
        base.AddCharacter(fighter);
        mSavedAllMembers.Add(fighter);
    }

    protected override void _OnOffsetUsed(FighterActor member, bool left) { if (left) member.SetFacingRight(); else member.SetFacingLeft(); }

    /// <summary>Places everybody before the fight begins, around the point where the side comes on.</summary>
    public void InitAllCharStandPos(Vector3 at) { foreach (var member in mTeamMembers) member.PropPosition = at + member.PropNodePosOffset; }

    public void Enter_FightReady(bool isStandLeft)
    {
        if (IsInFightReady) return;
        _SetSide(isStandLeft);
        _ChangeState(ECharacterState.SimpleFightReady);
    }
    public void ChangeFightSuccess() => _ChangeState(ECharacterState.FightSuccess);
    public void HideRoleAnim() { foreach (var member in mTeamMembers) member.EnableAnimator(false); }
    public List<FighterActor> GetAllFighterByPosX() => [.. mTeamMembers.OrderBy(member => member.PropPosition.X)];

    protected override void _OnAllDead() => OnAllDead?.Invoke();
}
