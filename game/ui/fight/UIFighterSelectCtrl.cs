/*
 * Holds the widgets of the team selection window and the small head that stands for an enemy. Init
 * fills that head from a role record, and a click on it opens the monster tip.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The null! values only quiet the compiler; each field must be filled before it is read.
/// </summary>
public sealed class UIFighterSelectCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtSelectClose = null!, EvtFightBtn = null!;
    public Text LabelTitle = null!, LabelCostValue = null!;
    public Box TexPlace = null!;
    public Grid GridTeamHero = null!, GridEnemyList = null!, GridAwardList = null!, GridHeroList = null!;
    public Scroll ScrollViewHeroList = null!;
    public Tween TweenBattle = null!, TweenHeroList = null!;             // what there is to gain; who could come along
    public Node WidgetCost = null!;
}

/// <summary>Somebody who waits in a fight.</summary>
public sealed class UIFighterEnemyHeadItem : CBaseUICtrl
{
    public Button EvtEnemyItem = null!;
    public Box TexEnemyIcon = null!;
    public Text LabelEnemyName = null!;

    public void Init(RecordRoleInfo role)
    {
        SetUITexBySys(TexEnemyIcon, EUITexType.HeroIcon, role.RoleImg);
        LabelEnemyName.Words = role.RoleName;
        // The handler keeps the role, so calling Init again also changes whose tip opens.
        EvtEnemyItem.Click = _ => UITipSystem.Instance.ShowTipForMonster(role.RoleID);
    }
}
