using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIMainFightCtrl : CBaseDlgCtrl
{
    public Button EvtExit = null!, EvtSpeedBtn = null!, EvtAutoBtn = null!;
    public Node SpriteAutoOn = null!, WidgetHereParent = null!;          // the window with the skills of the team
    public Text LabelSpeed = null!;
    public Grid GridHeroList = null!;
}
