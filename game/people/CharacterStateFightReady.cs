namespace Orvelund.Game;

/// <summary>Runs to its place in the formation, in a room of an exploration fight.</summary>
public sealed class CharacterStateFightReady(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.FightReady)
{
    public Room? FightRoom;                                         // the team writes it before the change

    protected override void OnEnter(BaseState? previousState)
    {
        LoggerHelper.Debug("进入战斗准备：" + mOwnerCharacter.PropName);
        if (FightRoom?.GetRoomSectionMono()?.PathNode is not { } node) return;
        bool onThisDeck = mOwnerCharacter.GetCurrentNodeRoom() is not { } here || here.GridPosition.RowX == FightRoom.GridPosition.RowX;
        if (onThisDeck) GoToSpot(); else mOwnerCharacter.SetTarget(node, EMovementMode.Running);         // by the lift, not through the floor
    }

    public void GoToSpot()
    {
        var (node, team) = (FightRoom!.GetRoomSectionMono()!.PathNode, mOwnerCharacter.PropFightTeamData!);
        mOwnerCharacter.ForceStopNodeMove();
        mOwnerCharacter.StartSimpleMove(node, node.NodePosition + team.GetInFightStandPos(mOwnerCharacter.PropTempID), false);
    }

    public override void OnSimpleMoveFinish() => mOwnerCharacter.GetOwnTeam()?.OnReadyFinish(mOwnerCharacter);
}
