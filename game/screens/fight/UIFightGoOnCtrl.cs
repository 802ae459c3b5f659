/*
 * Declares the control of a dialog with an exit button and a go-on button.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIFightGoOnCtrl : CBaseDlgCtrl
{
    public Button EvtExitBtn = null!, EvtGoOnBtn = null!;
}
