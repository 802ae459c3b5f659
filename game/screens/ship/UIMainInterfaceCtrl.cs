/*
 * Holds the controls of the main screen without logic of its own; UIMainInterfaceSystem fills
 * them, shows and hides them.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Arrays hold the stores from left to right: water, power, food, metal, energy.</summary>
public sealed class UIMainInterfaceCtrl : CBaseDlgCtrl
{
    public Button EvtPlayer = null!;
    public Node GridRes = null!;
    public Text LabelPlayerName = null!;
    /// <summary>
    /// One index means the same store throughout: _ShowTipByResType uses its slot both here and in
    /// cStores, so the two orders must agree.
    /// </summary>
    public Button[] EvtRes = [];
    public Tween[] TweenResIcon = [];
    public Box[] SpriteResIcon = [];
    public Bar[] SliderResValue = [];
    public Text[] LabelResValue = [], LabelResMost = [];

    /// <summary>
    /// One tip serves the stores in turn: it is hung under the tapped icon, and its parent tells
    /// whose tip is open.
    /// </summary>
    public Box WidgetTipRes = null!, WidgetTipResPos = null!, TexTipResIcon = null!, TexTipResQuality = null!;
    public Tween TweenerTipResPos = null!;
    public Text LabelTipResTitle = null!, LabelTipResCount = null!, LabelTipResStore = null!, LabelTipResDesc = null!;

    public Grid GridLeftBtn = null!;
    public Button EvtTaskBtn = null!, EvtDwellerStoreBtn = null!, EvtDwellerSettingBtn = null!, EvtWarehouseBtn = null!, EvtNewRoleBtn = null!, EvtVisitorsBtn = null!;
    public Button EvtExploreMapBtn = null!, EvtConstructBtn = null!, EvtReconstructBtn = null!;
    /// <summary>
    /// SpriteIdleRedTip follows DwellerLesson.IsAwaited, while SpriteJobsRedTip is the one for idle
    /// hands.
    /// </summary>
    public Node SpriteTaskRedTip = null!, SpriteIdleRedTip = null!, SpriteJobsRedTip = null!, SpriteNewWater = null!;
    public Text LabelVisitors = null!;
    public Tween TweenerTaskBtn = null!;

    /// <summary>
    /// Whether the node of WidgetBuildingListTip is active is the only record of the list being
    /// open.
    /// </summary>
    public Box WidgetBuildingList = null!, WidgetBuildingListTip = null!;
    public Button EvtBuildingList = null!, EvtAddBuildingList = null!, EvtBuildingListTip = null!;
    public Text LabelBuildingListValue = null!, LabelBuildingListTipTitle = null!;
    public Node SpriteBuildingListTag = null!;
    public Scroll ScrollViewBuildingListTip = null!;
    public Table TableBuildingListTip = null!;

    public Button EvtTestBtn = null!, EvtAddDwellerBtn = null!;          // for developers
}
