/*
 * Holds the widgets of the alarm screen and of one place in its grid; UIExploreAlarmSystem fills
 * them and wires their buttons.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIExploreAlarmCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtRefreshBtn = null!;
    public Grid GridMap = null!;
    public Node WidgetRefreshTime = null!;
    public Text LabelRefreshTime = null!, LabelRefreshCostValue = null!;
    public Box TexRefreshCostIcon = null!;
}

/// <summary>Visitors, or nobody.</summary>
public sealed class UIExploreAlarmItem : CBaseUICtrl
{
    public Button EvtExploreMapItem = null!;
    /// <summary>
    /// One of the two is active, by whether the place has a map.
    /// </summary>
    public Node WidgetComing = null!, WidgetNobody = null!;
    public Box TexMap = null!;
    public UIFightEnemyShow EnemyShow = null!;
    public Grid GridAward = null!;
}
