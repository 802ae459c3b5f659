using Orvelund.Engine;

namespace Orvelund.Game;

// The least of what is still on its way. Whoever lands the real type deletes it here.

public abstract class ObjectBase;

public abstract class DymanicObj : ObjectBase;

public class SkillInst;

public class SkillBindObjBullet;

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

public sealed class SaveDataSystem : GameSystemBase { public static SaveDataSystem Instance => App.Current.Single<SaveDataSystem>(); }

public sealed class ConstructionSystem : GameSystemBase { public static ConstructionSystem Instance => App.Current.Single<ConstructionSystem>(); }

public sealed class GameViewSystem : GameSystemBase { public static GameViewSystem Instance => App.Current.Single<GameViewSystem>(); }

public sealed class InputSystem : GameSystemBase { public static InputSystem Instance => App.Current.Single<InputSystem>(); }

public sealed class CameraSystem : GameSystemBase { public static CameraSystem Instance => App.Current.Single<CameraSystem>(); }

public sealed class MainSceneSystem : GameSystemBase { public static MainSceneSystem Instance => App.Current.Single<MainSceneSystem>(); }

public sealed class OpenFunctionSystem : GameSystemBase { public static OpenFunctionSystem Instance => App.Current.Single<OpenFunctionSystem>(); }

public sealed class SkillSystem : GameSystemBase { public static SkillSystem Instance => App.Current.Single<SkillSystem>(); }

public sealed class TaskSystem : GameSystemBase { public static TaskSystem Instance => App.Current.Single<TaskSystem>(); }

public sealed class InitObjectSystem : GameSystemBase { public static InitObjectSystem Instance => App.Current.Single<InitObjectSystem>(); }

public sealed class NewGuideSystem : GameSystemBase { public static NewGuideSystem Instance => App.Current.Single<NewGuideSystem>(); }

public sealed class TextDataSystem : GameSystemBase { public static TextDataSystem Instance => App.Current.Single<TextDataSystem>(); }

public sealed class ShowModelSystem : GameSystemBase { public static ShowModelSystem Instance => App.Current.Single<ShowModelSystem>(); }

public sealed class CreateRoleModelSystem : GameSystemBase { public static CreateRoleModelSystem Instance => App.Current.Single<CreateRoleModelSystem>(); }

public sealed class BagSystem : GameSystemBase { public static BagSystem Instance => App.Current.Single<BagSystem>(); }

public sealed class TrackEventManager : GameSystemBase { public static TrackEventManager Instance => App.Current.Single<TrackEventManager>(); }

public sealed class DatabaseSystem : GameSystemBase { public static DatabaseSystem Instance => App.Current.Single<DatabaseSystem>(); }

public sealed class UIManagerSystem : GameSystemBase { public static UIManagerSystem Instance => App.Current.Single<UIManagerSystem>(); }
