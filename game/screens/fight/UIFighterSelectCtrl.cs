/*
 * Holds the widget references of a selection dialog and has no behaviour of its own. The fields
 * start as null and must be filled before anything reads them.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIFighterSelectCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtSelectClose = null!, EvtFightBtn = null!;
    public Text LabelTitle = null!, LabelCostValue = null!;
    public Box TexPlace = null!;
    public Grid GridTeamHero = null!, GridAwardList = null!, GridHeroList = null!;
    public Tween TweenBattle = null!, TweenHeroList = null!;             // what there is to gain; who could come along
    public UIFightEnemyShow EnemyShow = null!;
    public Node WidgetCost = null!;
}
