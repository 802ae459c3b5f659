/*
 * Ties the bag's prefab name to UIBagCtrl and offers the screen through Instance.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>All items on board.</summary>
public sealed class UIBagSystem : UISystemBase<UIBagCtrl>
{
    public static UIBagSystem Instance => App.Current.Single<UIBagSystem>();

    public UIBagSystem() : base("Bag:UIBag") { }
}
