namespace Orvelund.Game;

/// <summary>Runs to its place in the formation, in a room of an exploration fight.</summary>
public sealed class CharacterStateFightReady(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.FightReady)
{
    public Room? FightRoom;                                         // the team writes it before the change

    protected override void OnEnter(BaseState? lastState)
    {
        LoggerHelper.Debug("进入战斗准备：" + mOwnerCharacter.PropName);
        mOwnerCharacter.ForceStopNodeMove();
        if (FightRoom?.GetRoomSectionMono()?.PathNode is not { } node) return;
        var offset = mOwnerCharacter.PropFightTeamData?.GetInFightStandPos(mOwnerCharacter.PropTempID) ?? default;
        mOwnerCharacter.StartSimpleMove(node, node.NodePosition + offset, false);
    }

    public override void OnSimpleMoveFinish()
    {
        mOwnerCharacter.PlayAnim(EAnimState.IdleStand);
        mOwnerCharacter.GetOwnTeam()?.FaceEnemy(mOwnerCharacter);
        mOwnerCharacter.GetOwnTeam()?.OnReadyFinish(mOwnerCharacter);
    }
}
