using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stores, flags and building list over the home ship.</summary>
public sealed class UIMainInterfaceSystem : UISystemBase<UIMainInterfaceCtrl>
{
    public static UIMainInterfaceSystem Instance => App.Current.Single<UIMainInterfaceSystem>();

    public UIMainInterfaceSystem() : base("MainInterface:UIMainInterface") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public void SetBtnVisible(bool visible) { }
    /// <summary>What flies to a store hangs here, and ends at the store's sign.</summary>
    public Node? GetParent() => null;
    public Node? GetTransResIcon(EItemType type) => null;
    public Button? GetConstructBtn() => null;
    public Button? GetTaskBtn() => null;
    public Button? GetExploreMapBtn() => null;
}
