/*
 * Holds the controls of the message box, shared by all boxes: each ShowBoxData fills, shows and
 * wires them anew for the box in turn.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIMessageBoxCtrl : CBaseDlgCtrl
{
    public Button EvtBg = null!, EvtWindClose = null!, EvtSingleConfirm = null!, EvtDoubleConfirm = null!, EvtDoubleCancel = null!;
    public Text LabelMessage = null!, LabelMessageCostTitle = null!, LabelMessageCostValue = null!;
    public Text LabelSingleConfirmText = null!, LabelDoubelConfirmText = null!, LabelDoubelCancelText = null!;
    public Table TableMessageCost = null!;
    public Box TexMessageCostIcon = null!;
}
