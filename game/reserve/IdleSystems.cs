using Orvelund.Engine;

namespace Orvelund.Game;

// These keep their places in the fixed order of the systems and have nothing to do there: nobody chooses a class, and no panel gives commands.

public sealed class CreateRoleModelSystem : GameSystemBase { public static CreateRoleModelSystem Instance => App.Current.Single<CreateRoleModelSystem>(); }

public sealed class UIGMPanelSystem() : UISystemBase("") { public static UIGMPanelSystem Instance => App.Current.Single<UIGMPanelSystem>(); }
