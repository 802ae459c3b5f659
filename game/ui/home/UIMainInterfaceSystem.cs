using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stores, flags and building list over the home ship.</summary>
public sealed class UIMainInterfaceSystem : UISystemBase<UIMainInterfaceCtrl>
{
    public static UIMainInterfaceSystem Instance => App.Current.Single<UIMainInterfaceSystem>();

    public UIMainInterfaceSystem() : base("MainInterface:UIMainInterface") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public void SetBtnVisible(bool visible) { }
    public Button? GetConstructBtn() => null;
    public Button? GetTaskBtn() => null;
    public Button? GetExploreMapBtn() => null;
}
