namespace Orvelund.Game;

/// <summary>What a room does at the moment. It has one object for each state and changes between them.</summary>
public abstract class RoomState(ERoomState state, Room owner) : BaseState
{
    protected readonly Room mOwnerRoom = owner;
    public ERoomState Type { get; } = state;
    protected void _Tell(EventEnum what) => EventDispatcher.TriggerEvent(what, mOwnerRoom.PropTempID);
}

public sealed class RoomStateIdle(Room owner) : RoomState(ERoomState.Idle, owner)
{
    protected override void OnEnter(BaseState? previousState) => mOwnerRoom.InitRoomProduceIcon();
    protected override void OnExit(BaseState? nextState) => mOwnerRoom.OnRoomProduceIconHide();
}

/// <summary>Plays the building animation alone. A new room is built as an upgrade instead.</summary>
public sealed class RoomStateBuilding(Room owner) : RoomState(ERoomState.Building, owner)
{
    protected override void OnEnter(BaseState? previousState)
    {
        mOwnerRoom.LoadBuildingAnim();
        _Tell(EventEnum.OnBeginRoomBuilding);
    }
    protected override void OnUpdate()
    {
        if (!mOwnerRoom.UpdateBuilding()) return;
        mOwnerRoom.FinishBuildingAnim();
        _Tell(EventEnum.OnFinishRoomBuilding);
    }
}

/// <summary>Waits for the end of an upgrade, and of the building of a new room.</summary>
public sealed class RoomStateUpgrading(Room owner) : RoomState(ERoomState.Upgrading, owner)
{
    uint mUpdateTimeRec;                                   // when the signs were refreshed

    protected override void OnEnter(BaseState? previousState)
    {
        mOwnerRoom.OnRoomBuildIconShow();
        mOwnerRoom.InitRoomUpgrade();
        if (!IsStateActive) return;                        // there was nothing to upgrade
        SoundHelper.PlaySound_UIBuildStart();
        _Tell(EventEnum.OnBeginRoomUpgrade);
        mUpdateTimeRec = 0;
    }
    protected override void OnUpdate()
    {
        uint now = GameTimeSystem.xtimeGetTime();
        if (now - mUpdateTimeRec >= 500)
        {
            mUpdateTimeRec = now;
            mOwnerRoom.OnRoomBuildIconUpdate();
        }
        if (!mOwnerRoom.UpdateUpgrading()) return;
        mOwnerRoom.FinishUpgrade();
        ConstructionSystem.Instance.NotifyRoomUpgraded(mOwnerRoom);
        SoundHelper.PlaySound_UIBuildFinish();
        _Tell(EventEnum.OnFinishRoomUpgrade);
        foreach (var dweller in mOwnerRoom.GetInRoomDweller() ?? []) dweller.Rejoice();
    }
    protected override void OnExit(BaseState? nextState) => mOwnerRoom.OnRoomBuildIconHide();
}

/// <summary>Two seconds in which a room makes what else takes hours.</summary>
public sealed class RoomStateFastForward(Room owner) : RoomState(ERoomState.FastForward, owner)
{
    bool mIsOwed;

    protected override void OnEnter(BaseState? previousState)
    {
        mIsOwed = true;
        mOwnerRoom.OnRoomSpeedupIconShow();
        mOwnerRoom.StartSpeedup();
        SoundHelper.PlaySound_FastForward();
        _Tell(EventEnum.OnBeginRoomFastForward);
    }
    protected override void OnUpdate()
    {
        if (!mOwnerRoom.UpdateSpeedup()) return;
        mOwnerRoom.FinishSpeedup((uint)_Grant());
        SoundHelper.PlaySound_GetRes();
        _Tell(EventEnum.OnFinishRoomFastForward);
    }
    protected override void OnExit(BaseState? nextState)
    {
        mOwnerRoom.OnRoomSpeedupIconHide();
        if (!mIsOwed) return;                              // else somebody rearranges the ship before the two seconds are over
        mOwnerRoom.OnRoomShowResGetAnim((uint)_Grant());
        _Tell(EventEnum.OnFinishRoomFastForward);
    }
    public override void Cleanup() => _Grant();

    /// <summary>Once for each use, also when the player leaves the ship before the two seconds are over.</summary>
    float _Grant()
    {
        bool owed = mIsOwed;
        mIsOwed = false;
        if (!owed || mOwnerRoom is not ProductionRoom room) return 0;
        float amount = TableHelper.GetParam(EParam.FastForwardHours) * room.GetProduceRate();
        room.AddToStore(amount);
        return amount;
    }
}

/// <summary>While the player rearranges the ship.</summary>
public sealed class RoomStateReconstruct(Room owner) : RoomState(ERoomState.Reconstructing, owner)
{
    protected override void OnEnter(BaseState? previousState) => mOwnerRoom.OnEnterReconstructMode();
    protected override void OnExit(BaseState? nextState) => mOwnerRoom.OnExitReconstructMode();
}
