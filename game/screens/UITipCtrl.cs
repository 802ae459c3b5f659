/*
 * Holds the widgets that UITipSystem wires and fills once they are loaded.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UITipCtrl : CBaseDlgCtrl
{
    public Button EvtTipClose = null!;
    public Node WidgetContainer = null!;
}
