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

    /// <summary>Gives everybody a slot of the formation, once all are in.</summary>
    public virtual void CalAllCharPosOffset()
    {
        Span<int> taken = stackalloc int[(int)ERoleDuty.DamageCore + 1];
        foreach (var member in mTeamMembers)
            if (member.RoleDuty != ERoleDuty.None) allMember[member.PropTempID].SetOffsetPosLookRight(FightTeamDataManager.GetSlot(member.RoleDuty, taken[(int)member.RoleDuty]++));
    }

    public void UseFighterOffset_Left() { if (!mIsUseLeftPos) _UseOffset(true); }
    public void UseFighterOffset_Right() { if (!mIsUseRightPos) _UseOffset(false); }
    void _UseOffset(bool left)
    {
        (mIsUseLeftPos, mIsUseRightPos) = (left, !left);
        foreach (var member in mTeamMembers)
        {
            var offset = allMember[member.PropTempID];
            member.PropNodePosOffset = (left ? offset.StandRoomLeftOffsetPos : offset.StandRoomRightOffsetPos) + GetElbowroom(member, left);
            _OnOffsetUsed(member, left);
        }
    }
    protected virtual void _OnOffsetUsed(FighterActor member, bool left) { }

    /// <summary>Who would stand in front of a mate steps back until everybody can be seen.</summary>
    public Vector3 GetElbowroom(FighterActor member, bool looksRight)
    {
        const float room = 0.8f, step = 0.1f;
        Span<float> taken = stackalloc float[mTeamMembers.Count];
        for (int i = 0; i < taken.Length; i++)
        {
            float slot = allMember[mTeamMembers[i].PropTempID].StandRoomLeftOffsetPos.X, x = slot;
            while (IsCrowded(taken[..i], x)) x -= step;
            if (mTeamMembers[i] == member) return new(looksRight ? x - slot : slot - x, 0, 0);
            taken[i] = x;
        }
        return default;

        static bool IsCrowded(ReadOnlySpan<float> taken, float x)
        {
            foreach (float other in taken) if (MathF.Abs(x - other) < room - step / 2) return true;
            return false;
        }
    }

    /// <summary>Where the member fights, seen from the middle of the room.</summary>
    public Vector3 GetInFightStandPos(uint tempID)
    {
        if (!allMember.TryGetValue(tempID, out var offset)) return default;
        return IsFightInRoomLeftSide ? offset.FightInLeftPos : IsFightInRoomRightSide ? offset.FightInRightPos : default;
    }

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

    public void FaceEnemy(Character member)
    {
        if (IsFightInRoomLeftSide || !IsFightInRoomRightSide && IsMainSelfTeam) member.SetFacingRight(); else member.SetFacingLeft();
    }

    protected void _ChangeState(ECharacterState state) { foreach (var member in mTeamMembers.ToArray()) member.ChangeState(state); }
    public void Enter_Fighting()
    {
        IsInFightReady = false;
        _ChangeState(ECharacterState.Fighting);
    }
    public void Exist_Fighting() => _ChangeState(ECharacterState.Idle);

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
