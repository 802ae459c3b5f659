/*
 * Holds the widgets of a settings window as fields, with no behaviour of its own.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UISettingCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtLanguage = null!;
    public Toggle ToggleMusic = null!, ToggleSound = null!;
    public Text LabelLanguage = null!;
}
