namespace Orvelund.Game;

/// <summary>Runs to its place on the stage of a simple fight, as soon as its figure is there.</summary>
public sealed class CharacterStateSimpleFightReady(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.SimpleFightReady)
{
    bool IsStartMoved;

    protected override void OnEnter(BaseState? previousState) => LoggerHelper.Debug("进入简单战斗准备：" + mOwnerCharacter.PropName);

    protected override void OnUpdate()
    {
        if (IsStartMoved || !mOwnerCharacter.IsLoadObjResFinish() || mOwnerCharacter.PropFightSimpleTeamData is not { } team) return;
        IsStartMoved = true;
        mOwnerCharacter.ForceStopNodeMove();
        mOwnerCharacter.StartSimpleMove(null, team.FightPos + mOwnerCharacter.PropNodePosOffset, false);
    }

    public override void OnSimpleMoveFinish() => mOwnerCharacter.GetOwnTeam()?.OnReadyFinish(mOwnerCharacter);
}
