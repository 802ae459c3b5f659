/*
 * Declares the control of the defeat dialog with its exit button.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIFightDefeatCtrl : CBaseDlgCtrl
{
    public Button EvtExitBtn = null!;
}
