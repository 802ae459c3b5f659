using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIExploreWorldCtrl : CBaseDlgCtrl
{
    public Button EvtCommonBackBtn = null!, EvtRegionMap = null!;
    public Grid GridWorld = null!;
    public Scroll ScrollViewMapList = null!;
    public Table TableMapList = null!;
}

/// <summary>A region of the chart: its picture, and how much of it is done.</summary>
public sealed class UIExploreWorldItem : CBaseUICtrl
{
    public Button EvtExploreMapItem = null!;
    public Box TexMap = null!;
    public Text LabelMapName = null!, LabelFinished = null!, LabelLockName = null!;
    public Bar SliderFinished = null!;
    public Node WidgetOpened = null!, WidgetLocked = null!, SpriteFinishedImg = null!, SpriteSelected = null!;
    public Node WidgetLeft = null!;                        // something can be done there
}

/// <summary>Where the journey goes on: who waits there, and what there is to gain.</summary>
public sealed class UIExploreMapListItem : CBaseUICtrl
{
    public Button EvtExploreMapListItem = null!, EvtGoThere = null!;
    public Box TexOpenedImgBg = null!;
    public Text LabelOpenedName = null!, LabelOpenedLevel = null!;
    public Grid GridOpenedAward = null!;
    public UIFightEnemyShow EnemyShow = null!;
}

/// <summary>A place that is done, or one that lies further on; or visitors who are yet to come.</summary>
public sealed class UIExploreMapListRow : CBaseUICtrl
{
    public Button EvtExploreMapRow = null!;
    public Node WidgetFinished = null!, WidgetLocked = null!, WidgetVisitors = null!, WidgetPlace = null!;
    public Box TexMap = null!;
    public Text LabelName = null!, LabelDesc = null!, LabelLevel = null!;
    public Grid GridLockedAward = null!;
    public UIFightEnemyShow EnemyShow = null!;
}
