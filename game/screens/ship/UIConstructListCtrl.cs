/*
 * Holds the widgets of the construction list, from its buttons to the grid.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIConstructListCtrl : CBaseDlgCtrl
{
    public Button EvtCloseBtn = null!, EvtCancelBtn = null!;
    public Box ObjList = null!;
    public Scroll ScrollViewConstruct = null!;
    public Grid GridConstruct = null!;
}
