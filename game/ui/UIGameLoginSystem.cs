using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The cover of the game, with the button that starts it.</summary>
public sealed class UIGameLoginSystem : UISystemBase<UIGameLoginCtrl>
{
    public static UIGameLoginSystem Instance => App.Current.Single<UIGameLoginSystem>();

    public UIGameLoginSystem() : base("GameLogin:UIGameLogin") => mIsNeedOpenUISound = false;

    public void ShowSingleLoginUI() { }
    public void ShowComLoginUI() { }
    public string GetComLoginUserName() => "";
}
