using System.Numerics;

namespace Orvelund.Game;

/// <summary>
/// One side of a fight: who is in it, where each stands in the formation, who has arrived, and who its enemies are.
/// The two kinds of fight differ in where they send their members and in how they end.
/// </summary>
public abstract class FightTeam
{
    protected readonly List<FighterActor> mTeamMembers = [];             // the living, in the order of joining
    protected readonly Dictionary<uint, TeamMemberOffset> allMember = [];
    readonly HashSet<uint> mReady = [];
    bool mIsUseLeftPos, mIsUseRightPos;

    public bool IsMainSelfTeam;                                          // the player's
    public FightTeam? Opposite;
    public (float From, float To) Ground = (-6, 6);                      // nobody fights outside of it
    public bool IsFightInRoomLeftSide { get; protected set; }
    public bool IsFightInRoomRightSide { get; protected set; }
    public bool IsInFightReady { get; protected set; }

    /// <summary>Every living member has reached its place.</summary>
    public bool IsReadyFinish => IsInFightReady && mTeamMembers.TrueForAll(m => mReady.Contains(m.PropTempID));
    public List<FighterActor> GetAllFighter() => mTeamMembers;

    public virtual void AddCharacter(FighterActor fighter)
    {
        mTeamMembers.Add(fighter);
        allMember[fighter.PropTempID] = new();
    }
    public void RemoveCharacter(FighterActor fighter)
    {
        mTeamMembers.Remove(fighter);
        allMember.Remove(fighter.PropTempID);
    }

    // ---- the formation
    /// <summary>Gives everybody a place, once all are in: the slot of the duty, and a step back for who would stand in front of a mate.</summary>
    public void CalAllCharPosOffset()
    {
        Span<int> taken = stackalloc int[(int)ERoleDuty.DamageCore + 1];
        float min = 0, max = 0;
        foreach (var member in mTeamMembers)
        {
            if (member.RoleDuty == ERoleDuty.None) continue;
            var slot = FightTeamDataManager.GetSlot(member.RoleDuty, taken[(int)member.RoleDuty]++);
            allMember[member.PropTempID].SetOffsetPosLookRight(slot);
            (min, max) = (MathF.Min(min, slot.X), MathF.Max(max, slot.X));
        }
        foreach (var offset in allMember.Values)
        {
            if (_IsCentred) offset.SetCenterPosOffset((min + max) / 2);
            offset.SetCenterPosFightOffset(max - min);
        }
        for (int i = 1; i < mTeamMembers.Count; i++) while (_IsCrowded(i)) allMember[mTeamMembers[i].PropTempID].StepBack(0.1f);
    }
    protected virtual bool _IsCentred => false;

    const float cDeeper = 0.35f;                           // who stands a step deeper is seen so much nearer to the middle

    bool _IsCrowded(int member)
    {
        var place = allMember[mTeamMembers[member].PropTempID].StandRoomLeftOffsetPos;
        for (int i = 0; i < member; i++)
        {
            var away = Vector3.Abs(allMember[mTeamMembers[i].PropTempID].StandRoomLeftOffsetPos - place);
            if (away.X < FightPlace.GetSpace(mTeamMembers[i], mTeamMembers[member]) - 0.1f + cDeeper * away.Z) return true;
        }
        return false;
    }

    public void UseFighterOffset_Left() { if (!mIsUseLeftPos) _UseOffset(true); }
    public void UseFighterOffset_Right() { if (!mIsUseRightPos) _UseOffset(false); }
    void _UseOffset(bool left)
    {
        (mIsUseLeftPos, mIsUseRightPos) = (left, !left);
        foreach (var member in mTeamMembers)
        {
            var offset = allMember[member.PropTempID];
            member.PropNodePosOffset = left ? offset.StandRoomLeftOffsetPos : offset.StandRoomRightOffsetPos;
            _OnOffsetUsed(member, left);
        }
    }
    protected virtual void _OnOffsetUsed(FighterActor member, bool left) { }

    /// <summary>Where the member fights, seen from the middle of the room.</summary>
    public Vector3 GetInFightStandPos(uint tempID)
    {
        if (!allMember.TryGetValue(tempID, out var offset)) return default;
        return IsFightInRoomLeftSide ? offset.FightInLeftPos : IsFightInRoomRightSide ? offset.FightInRightPos : default;
    }

    // ---- the phases of a fight
    protected void _SetSide(bool isStandLeft)
    {
        (IsFightInRoomLeftSide, IsFightInRoomRightSide, IsInFightReady) = (isStandLeft, !isStandLeft, true);
        mReady.Clear();
    }
    /// <summary>The member has reached its place and waits for the others.</summary>
    public void OnReadyFinish(Character member)
    {
        member.PlayAnim(EAnimState.IdleStand);
        FaceEnemy(member);
        mReady.Add(member.PropTempID);
    }
    public void Exit_FightReady()
    {
        IsInFightReady = false;
        mReady.Clear();
    }

    public void FaceEnemy(Character member)
    {
        if (IsFightInRoomLeftSide || !IsFightInRoomRightSide && IsMainSelfTeam) member.SetFacingRight(); else member.SetFacingLeft();
    }

    protected void _ChangeState(ECharacterState state) { foreach (var member in mTeamMembers.ToArray()) member.ChangeState(state); }
    public void Enter_Fighting()
    {
        Exit_FightReady();
        _ChangeState(ECharacterState.Fighting);
    }
    public void Exist_Fighting() => _ChangeState(ECharacterState.Idle);

    /// <summary>Uses the power skills of all members by itself.</summary>
    public void SetAllRoleIsAutoFight(bool auto) { foreach (var member in mTeamMembers) member.PropSkillContainer.PropAutoUseSkillData.IsCalPowerSkill = auto; }

    public void OnCharacterDead(FighterActor fighter)
    {
        fighter.ChangeState(ECharacterState.Death);
        RemoveCharacter(fighter);
        if (mTeamMembers.Count == 0) _OnAllDead();
    }
    protected abstract void _OnAllDead();

    /// <summary>Middle of the space that the team takes up, or 0 when nobody is left.</summary>
    public float GetTeamPosCenterX()
    {
        if (mTeamMembers.Count == 0) return 0;
        var (min, max) = (float.MaxValue, float.MinValue);
        foreach (var member in mTeamMembers) (min, max) = (MathF.Min(min, member.PropPosition.X), MathF.Max(max, member.PropPosition.X));
        return (min + max) / 2;
    }
}
