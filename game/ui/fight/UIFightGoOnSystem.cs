/*
 * Passes the prefab name of the go-on window to UISystemBase, with UIFightGoOnCtrl as its control.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Asks whether the team goes on.</summary>
public sealed class UIFightGoOnSystem : UISystemBase<UIFightGoOnCtrl>
{
    public static UIFightGoOnSystem Instance => App.Current.Single<UIFightGoOnSystem>();

    public UIFightGoOnSystem() : base("Clearing:UIFightGoOn") { }
}
