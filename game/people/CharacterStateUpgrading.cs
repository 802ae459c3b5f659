using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Trains until the timed upgrade is over: at a training spot of the room, the own one first, or on the own place when all are taken.</summary>
public sealed class CharacterStateUpgrading(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Upgrading)
{
    const float cSwingTime = 1.5f;                                       // seconds between two swings

    TrainingPosition? CurUseTrainingPos;
    bool mIsMovingToPos;
    float mLastUseAttackTime;                                            // seconds since the last swing

    EUpgradeTarget _Target => (mOwnerCharacter as DwellerActor)?.GetUpgradeTarget() ?? EUpgradeTarget.None;

    protected override void OnEnter(BaseState? previousState)
    {
        var own = (mOwnerCharacter as DwellerActor)?.CurPosition?.Node.Get<TrainingPosition>();
        CurUseTrainingPos = own is { IsInUse: false } ? own : mOwnerCharacter.WorkingRoom?.GetToUseTrainingPos(); // at the others' places somebody may stand
        mLastUseAttackTime = 0;
        mOwnerCharacter.OnUpgradeInit();
        EventDispatcher.TriggerEvent(EventEnum.OnBeginDwellerUpgrade, mOwnerCharacter.RoleID, _Target);
        if (CurUseTrainingPos == null) return;
        CurUseTrainingPos.IsInUse = mIsMovingToPos = true;
        mOwnerCharacter.StartSimpleMove(null, CurUseTrainingPos.Node.Position, false);
    }

    protected override void OnUpdate()
    {
        if (mOwnerCharacter.OnUpgradeUpdate()) { mOwnerCharacter.OnUpgradeFinish(); return; }
        mOwnerCharacter.OnDwellerUpgradeTimeUpdate();
        if (mIsMovingToPos || (mLastUseAttackTime += App.Current.Clock.Step) <= cSwingTime) return;
        mLastUseAttackTime = 0;
        mOwnerCharacter.PlayAnim(_Exercise);
    }

    /// <summary>One learns with a book, at a bench or with the fists.</summary>
    EAnimState _Exercise => mOwnerCharacter.WorkingRoom?.RoomType switch
    {
        ERoomType.Library => EAnimState.Read,
        ERoomType.Research => EAnimState.Work,
        _ => EAnimState.Attack,
    };

    public override void OnSimpleMoveFinish()
    {
        mIsMovingToPos = false;
        mOwnerCharacter.StopSimpleMove(true);
        if (CurUseTrainingPos != null) mOwnerCharacter.SetRotYImm(CurUseTrainingPos.TargetRot);
    }

    public override void OnRoomGridChanged()
    {
        if (CurUseTrainingPos == null) return;
        mOwnerCharacter.PropPosition = CurUseTrainingPos.Node.Position;
        OnSimpleMoveFinish();                              // also whoever was still on the way there
    }

    protected override void OnExit(BaseState? nextState)
    {
        if (CurUseTrainingPos != null) CurUseTrainingPos.IsInUse = false;
        CurUseTrainingPos = null;
        mIsMovingToPos = false;
        mOwnerCharacter.StopSimpleMove(true);
    }
}
