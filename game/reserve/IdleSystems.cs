using Orvelund.Engine;

namespace Orvelund.Game;

// These keep their places in the fixed order of the systems and have nothing to do there: on this ship nobody but the captain
// opens functions or leaves things lying about, nobody chooses a class, and no panel gives commands.

public sealed class OpenFunctionSystem : GameSystemBase { public static OpenFunctionSystem Instance => App.Current.Single<OpenFunctionSystem>(); }

public sealed class InitObjectSystem : GameSystemBase { public static InitObjectSystem Instance => App.Current.Single<InitObjectSystem>(); }

public sealed class CreateRoleModelSystem : GameSystemBase { public static CreateRoleModelSystem Instance => App.Current.Single<CreateRoleModelSystem>(); }

public sealed class UIGMPanelSystem() : UISystemBase("") { public static UIGMPanelSystem Instance => App.Current.Single<UIGMPanelSystem>(); }
