using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UINewUserGuideCtrl : CBaseDlgCtrl
{
    public Button EvtCommonMaskClick = null!;              // keeps the finger from everything but the target
    public GuideSpot WidgetRealClick = null!;              // the target
    public Button EvtRealClick = null!;                    // takes the taps for it
    public Node WidgetArrow = null!;                       // frame and arrow, for buttons
    public Node WidgetArrowTop = null!, WidgetArrowBottom = null!, WidgetArrowLeft = null!, WidgetArrowRight = null!;
    public Node WidgetClick = null!;                       // corners and a tapping hand, for rooms
    public Node WidgetDrag = null!;
    public GuideSpot SpriteDragCircle = null!, WidgetDragTarget = null!;
    public GuideTrail WidgetDragHand = null!;
    public Node WidgetGameStart = null!;
    public Text LabelGameStartDesc = null!;
    public Button EvtGameStartSkinBtn = null!;
    public Text LabelGameStartSkinBtn = null!;
}
