/*
 * Ties the team window's prefab name to UIFighterSelectCtrl and offers its buttons to other code.
 * The button getters return null, so callers need a null check.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Chooses the team for a fight.</summary>
public sealed class UIFighterSelectSystem : UISystemBase<UIFighterSelectCtrl>
{
    public static UIFighterSelectSystem Instance => App.Current.Single<UIFighterSelectSystem>();

    public UIFighterSelectSystem() : base("BattleArray:UIBattleArray") { }

    public Button? GetFirstFighter() => null;
    public Button? GetSecondFighter() => null;
    public Button? GetFirstDweller() => null;
    public Button? GetFightBtn() => null;
    public Button? GetFight2Btn() => null;
}
