using Orvelund.Engine;

namespace Orvelund.Game;

// The least of what is still on its way. Whoever lands the real type deletes it here.

public sealed class OpenFunctionSystem : GameSystemBase { public static OpenFunctionSystem Instance => App.Current.Single<OpenFunctionSystem>(); }

public sealed class InitObjectSystem : GameSystemBase { public static InitObjectSystem Instance => App.Current.Single<InitObjectSystem>(); }

public sealed class CreateRoleModelSystem : GameSystemBase { public static CreateRoleModelSystem Instance => App.Current.Single<CreateRoleModelSystem>(); }
