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
    const uint cRefreshTime = 500;                         // milliseconds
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
        if (now - mUpdateTimeRec >= cRefreshTime)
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

/// <summary>
/// Two seconds in which a room makes what else takes hours. The goods are in the store, and saved, from the beginning, so that none are lost
/// when the game dies meanwhile; the player sees them arrive at the end.
/// </summary>
public sealed class RoomStateFastForward(Room owner) : RoomState(ERoomState.FastForward, owner)
{
    float? mMade;                                          // what came into the store; nothing when the player has seen it

    protected override void OnEnter(BaseState? previousState)
    {
        mMade = mOwnerRoom is ProductionRoom room ? MainDataManager.Instance.AddUnseen(room.Goods, room.GetHurriedWork()) : 0;
        mOwnerRoom.OnRoomSpeedupIconShow();
        mOwnerRoom.StartSpeedup();
        SoundHelper.PlaySound_FastForward();
        _Tell(EventEnum.OnBeginRoomFastForward);
    }
    protected override void OnUpdate()
    {
        if (!mOwnerRoom.UpdateSpeedup()) return;
        mOwnerRoom.FinishSpeedup(_Show());
        SoundHelper.PlaySound_GetRes();
        _Tell(EventEnum.OnFinishRoomFastForward);
    }
    protected override void OnExit(BaseState? nextState)
    {
        mOwnerRoom.OnRoomSpeedupIconHide();
        if (mMade == null) return;                         // else somebody rearranges the ship before the two seconds are over
        mOwnerRoom.OnRoomShowResGetAnim(_Show());
        _Tell(EventEnum.OnFinishRoomFastForward);
    }

    uint _Show()
    {
        float made = mMade ?? 0;
        mMade = null;
        if (mOwnerRoom is ProductionRoom room) EventDispatcher.TriggerEvent(room.Goods.Changed, made, true);
        return (uint)made;
    }
}

/// <summary>While the player rearranges the ship.</summary>
public sealed class RoomStateReconstruct(Room owner) : RoomState(ERoomState.Reconstructing, owner)
{
    protected override void OnEnter(BaseState? previousState) => mOwnerRoom.OnEnterReconstructMode();
    protected override void OnExit(BaseState? nextState) => mOwnerRoom.OnExitReconstructMode();
}
