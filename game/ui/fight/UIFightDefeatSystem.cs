/*
 * Passes the prefab name of the defeat window to UISystemBase, with UIFightDefeatCtrl as its
 * control.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The fight is lost.</summary>
public sealed class UIFightDefeatSystem : UISystemBase<UIFightDefeatCtrl>
{
    public static UIFightDefeatSystem Instance => App.Current.Single<UIFightDefeatSystem>();

    public UIFightDefeatSystem() : base("Clearing:UIFightDefeat") { }
}
