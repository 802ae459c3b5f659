using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The fight is won: what the team brings home.</summary>
public sealed class UIFightClearingSystem : UISystemBase<UIFightClearingCtrl>
{
    public static UIFightClearingSystem Instance => App.Current.Single<UIFightClearingSystem>();

    public UIFightClearingSystem() : base("Clearing:UIFightVictory") { }

    public Button? GetConfirmBtn() => null;
}
