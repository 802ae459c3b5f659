using Orvelund.Engine;

namespace Orvelund.Game;

// The least of what is still on its way. Whoever lands the real type deletes it here.
public abstract class GameSystemBase;
public abstract class ObjectBase;
public abstract class DymanicObj : ObjectBase;
public class SkillInst;
public class SkillBindObjBullet;
public abstract class BaseState;
public abstract class GridElement : ObjectBase;
public sealed record GridPos(int RowX, int ColY);
public sealed class PathNode;
public abstract class EngineRoomSectionMono : Component;
public enum EObjectType { None }
public enum EMovementMode { None, Instant, Walking, Running, Adaptive }
public enum EMovementIntent { None, Reorder, GoingToAssignedRoom }
public abstract class DwellerActor : DymanicObj;
public enum EAttribute { None }
public sealed class AttributeContainer;
public sealed class DBRoomData;
public sealed class DBAlarmMapData;
public sealed class RecordRoomData;
public sealed class RecordRoomGeothermal;
public sealed class RecordRoomKitchen;
public sealed class RecordRoomWater;
public sealed class RecordRoomRecovery;
public sealed class RecordRoomOverseer;
public sealed class RecordRoomFightReady;
public sealed class RecordRoomShipEngine;
public sealed class RecordRoomTraining;
public sealed class RecordRoomLibrary;
public sealed class RecordRoomResearch;
public sealed class RecordRoomLiving;
public sealed class FightRoomConfig;
public sealed class UIRoomMono : Component;
