using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Covers the view while one map gives way to another.</summary>
public sealed class UIMapLoadingSystem : UISystemBase<UIMapLoadingCtrl>
{
    public static UIMapLoadingSystem Instance => App.Current.Single<UIMapLoadingSystem>();

    public UIMapLoadingSystem() : base("ChangeMapLoading:UIChangeMapLoading") => mIsNeedOpenUISound = false;

    public void DelayClose() { }
}
