/*
 * Makes the map screen reachable through Instance, with UIExploreMapCtrl as its control.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The places of one world.</summary>
public sealed class UIExploreMapSystem : UISystemBase<UIExploreMapCtrl>
{
    public static UIExploreMapSystem Instance => App.Current.Single<UIExploreMapSystem>();

    public UIExploreMapSystem() : base("") { }
}
