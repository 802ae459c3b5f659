namespace Orvelund.Game;

/// <summary>What a room does at the moment. It has one object for each state and changes between them.</summary>
public abstract class RoomState(ERoomState state, Room owner) : BaseState
{
    protected readonly Room mOwnerRoom = owner;
    public ERoomState Type { get; } = state;
}
public sealed class RoomStateIdle(Room owner) : RoomState(ERoomState.Idle, owner);
public sealed class RoomStateBuilding(Room owner) : RoomState(ERoomState.Building, owner);
public sealed class RoomStateUpgrading(Room owner) : RoomState(ERoomState.Upgrading, owner);
public sealed class RoomStateFastForward(Room owner) : RoomState(ERoomState.FastForward, owner);
public sealed class RoomStateReconstruct(Room owner) : RoomState(ERoomState.Reconstructing, owner);
