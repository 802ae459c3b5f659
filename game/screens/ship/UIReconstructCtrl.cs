/*
 * Holds the buttons and the tip text that UIReconstructSystem wires and switches.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIReconstructCtrl : CBaseDlgCtrl
{
    public Button EvtSaveBtn = null!, EvtCancelChange = null!, EvtExit = null!, EvtSeparateBtn = null!, EvtExitSeparate = null!;
    public Text LabelMainTip = null!;
}
