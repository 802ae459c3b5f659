using Orvelund.Engine;

namespace Orvelund.Game;

// The least of what is still on its way. Whoever lands the real type deletes it here.

public class SkillInst;

public class SkillBindObjBullet;

public enum EMovementIntent { None, Reorder, GoingToAssignedRoom }

public abstract class DwellerActor : Character
{
    public bool PropIsHas;
    public bool IsUpgrading() => false;
    public void UnassignFromWorkingRoom() { }
    public bool UnassignedFromRoom(Room room) => false;
    public void LeaveLocation() { }
    public void ResetNodePosition() { }
    public bool AssignToRoom(Room room, EMovementMode mode) => false;
    public void OnRoomGridChanged() { }
}

public enum ECharacterState { None, Idle, Moving }

public abstract class Character : DymanicObj
{
    public DBRoleData? PropDBRoleData;
    public uint RoleID;
    public Room? WorkingRoom;
    public AttributeContainer PropAttrContainer = null!;
    public virtual bool IsDead() => false;
    public bool IsInState(ECharacterState state) => false;
}

public enum EAttribute { None, PowerProduceRate = 200, PowerProductLimit = 300, PowerStoreLimit = 400 }

public sealed class AttributeContainer(ObjectBase owner, Action<EAttribute, float, float> changed, Action? none)
{
    public void InitAllAttrs() { }
    public float GetAttrFloatValue(EAttribute id) => owner == null || none == null ? 0 : changed.GetHashCode();
    public bool SetAttrFloatValue(EAttribute id, float baseV, float rateV) => false;
}

public sealed class FightRoomConfig;

public sealed class OpenFunctionSystem : GameSystemBase { public static OpenFunctionSystem Instance => App.Current.Single<OpenFunctionSystem>(); }

public sealed class SkillSystem : GameSystemBase { public static SkillSystem Instance => App.Current.Single<SkillSystem>(); }

public sealed class InitObjectSystem : GameSystemBase { public static InitObjectSystem Instance => App.Current.Single<InitObjectSystem>(); }

public sealed class NewGuideSystem : GameSystemBase { public static NewGuideSystem Instance => App.Current.Single<NewGuideSystem>(); }

public sealed class ShowModelSystem : GameSystemBase { public static ShowModelSystem Instance => App.Current.Single<ShowModelSystem>(); }

public sealed class CreateRoleModelSystem : GameSystemBase { public static CreateRoleModelSystem Instance => App.Current.Single<CreateRoleModelSystem>(); }

public class FightScene : SceneBase;

public sealed class FightRoom : Room;
