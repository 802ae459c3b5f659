namespace Orvelund.Game;

/// <summary>The panel that gives orders to the game; it opens anywhere else too.</summary>
public sealed class OrderStand : Stand
{
    protected override void OnStart() => UIGMPanelSystem.Instance.OpenUI();
    protected override void OnDestroy()
    {
        UIGMPanelSystem.Instance.CloseUI();
        base.OnDestroy();
    }
}
