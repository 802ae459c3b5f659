using Orvelund.Engine;

namespace Orvelund.Game;

// The least of what is still on its way. Whoever lands the real type deletes it here.

public enum EMovementIntent { None, Reorder, GoingToAssignedRoom }

public sealed class FightRoomConfig;

public sealed class OpenFunctionSystem : GameSystemBase { public static OpenFunctionSystem Instance => App.Current.Single<OpenFunctionSystem>(); }

public sealed class SkillSystem : GameSystemBase { public static SkillSystem Instance => App.Current.Single<SkillSystem>(); }

public sealed class InitObjectSystem : GameSystemBase { public static InitObjectSystem Instance => App.Current.Single<InitObjectSystem>(); }

public sealed class NewGuideSystem : GameSystemBase { public static NewGuideSystem Instance => App.Current.Single<NewGuideSystem>(); public bool PropIsInGuideScene => false; }

public sealed class CreateRoleModelSystem : GameSystemBase { public static CreateRoleModelSystem Instance => App.Current.Single<CreateRoleModelSystem>(); }

public class FightScene : SceneBase;

public sealed class FightRoom : Room;
