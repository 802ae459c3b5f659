/*
 * Holds the two widgets of the bag dialog for other code.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIBagCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!;
    public Grid GridItem = null!;
}
