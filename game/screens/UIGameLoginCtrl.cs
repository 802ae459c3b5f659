/*
 * Holds the panels, buttons, name field and button caption of the login screen, for
 * UIGameLoginSystem to switch, wire and read.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIGameLoginCtrl : CBaseDlgCtrl
{
    public Node WidgetLoggingAni = null!, WidgetSingleParent = null!, WigetComLoginParent = null!;
    public Button EvtSingleLoginBtn = null!, EvtComLoginBtn = null!, EvtNewGuideBtn = null!;
    public Field InputComUserName = null!;
    public Text LabelNewGuideBtn = null!;
}
