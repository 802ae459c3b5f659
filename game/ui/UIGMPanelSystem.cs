using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Commands for developers; stands in the list of screens and is never opened.</summary>
public sealed class UIGMPanelSystem : UISystemBase<UIGMPanelCtrl>
{
    public static UIGMPanelSystem Instance => App.Current.Single<UIGMPanelSystem>();

    public UIGMPanelSystem() : base("GmPanel:GmPanel") { }
}
