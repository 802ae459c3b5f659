/*
 * Holds the widgets of the talk window; UINpcDialogSystem fills them page by page and takes the
 * taps.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UINpcDialogCtrl : CBaseDlgCtrl
{
    public Button EvtNpcDialogClose = null!;
    public Text LabelNpcName = null!, LabelNpcDescribe = null!;
    public Node SpriteArrow = null!;                       // the page is complete
    public Box TexNpc = null!;
}
