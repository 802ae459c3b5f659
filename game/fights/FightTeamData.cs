using System.Numerics;

namespace Orvelund.Game;

/// <summary>A team that goes from room to room, or the strays that wait in one.</summary>
public sealed class FightTeamData : FightTeam
{
    public Action<FightTeamData>? OnAllDead;                             // the scene decides what it means
    public FightRoom? CurFightRoom { get; private set; }                 // of this fight or the last one
    public bool IsFighting { get; private set; }                         // without a formation
    public bool IsLeftEnterFighter { get; private set; } = true;

    protected override bool _IsCentred => true;                          // on the way, so that it fits through every room

    public void GotoRoom(Room room) { foreach (var member in mTeamMembers) member.GoToAssignFightRoom(room, EMovementMode.Running); }

    public void Enter_FightReady(bool isStandLeft, FightRoom room)
    {
        if (IsInFightReady) return;
        _SetSide(isStandLeft);
        _SetRoom(room);
        foreach (var member in mTeamMembers) member.PropStateMachine.CharacterFightReady.FightRoom = room;
        _ChangeState(ECharacterState.FightReady);
    }
    /// <summary>The crew and the strays of a room are each other's enemies.</summary>
    void _SetRoom(FightRoom room)
    {
        float middle = room.GetGridElementCenter().X, half = room.GetGridElementSize().X / 2 - 0.5f;
        (CurFightRoom, Ground) = (room, (middle - half, middle + half));
        Opposite = IsMainSelfTeam ? room.RoomFightTeam : MainSceneSystem.Instance.GetCurFightScene()?.MainTeam;
    }

    protected override void _OnAllDead() => OnAllDead?.Invoke(this);

    // ---- without a formation: everybody runs to a room and fights on arriving
    public void EnterFightingState(Room room, bool isRoomLeft)
    {
        (IsLeftEnterFighter, IsFighting) = (isRoomLeft, true);
        if (room is FightRoom there) _SetRoom(there);
        foreach (var member in mTeamMembers.ToArray())
        {
            member.GoToFightPos(room, EMovementMode.Running);
            member.ChangeState(ECharacterState.Fighting);
        }
    }
    public void ExitFightingState()
    {
        IsFighting = false;
        Exist_Fighting();
    }
    /// <summary>Beside the middle of the room, on the side from which the team came.</summary>
    public Vector3 GetMemberOffset(Character member)
    {
        var offset = allMember[member.PropTempID];
        return IsLeftEnterFighter ? offset.StandRoomRightOffsetPos + new Vector3(4, 0, 0) : offset.StandRoomLeftOffsetPos - new Vector3(4, 0, 0);
    }

    public bool IsAllDead() => mTeamMembers.TrueForAll(static member => member.IsDead());

    /// <summary>The living member nearest to a point.</summary>
    public Character? GetMinChar(Vector3 point)
    {
        float least = 10000;
        Character? nearest = null;
        foreach (var member in mTeamMembers)
        {
            if (member.IsDead() || Vector3.Distance(member.PropPosition, point) is var distance && distance > least) continue;
            (least, nearest) = (distance, member);
        }
        return nearest;
    }
}
