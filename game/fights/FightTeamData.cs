namespace Orvelund.Game;

/// <summary>A team that goes from room to room, or the strays that wait in one.</summary>
public sealed class FightTeamData : FightTeam
{
    public Action<FightTeamData>? OnAllDead;                             // the scene decides what it means

    /// <summary>The formation is centred on the way, so that it fits through every room.</summary>
    public override void CalAllCharPosOffset()
    {
        base.CalAllCharPosOffset();
        float min = 0, max = 0;
        foreach (var offset in allMember.Values) (min, max) = (MathF.Min(min, offset.StandRoomLeftOffsetPos.X), MathF.Max(max, offset.StandRoomLeftOffsetPos.X));
        foreach (var offset in allMember.Values)
        {
            offset.SetCenterPosOffset((min + max) / 2);
            offset.SetCenterPosFightOffset(max - min);
        }
    }

    public void GotoRoom(Room room) { foreach (var member in mTeamMembers) member.GoToAssignFightRoom(room, EMovementMode.Running); }

    public void Enter_FightReady(bool isStandLeft, Room room)
    {
        if (IsInFightReady) return;
        _SetSide(isStandLeft);
        foreach (var member in mTeamMembers) member.PropStateMachine.CharacterFightReady.FightRoom = room;
        _ChangeState(ECharacterState.FightReady);
    }

    protected override void _OnAllDead() => OnAllDead?.Invoke(this);
}
