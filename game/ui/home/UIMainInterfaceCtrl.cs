/*
 * Is the type UIMainInterfaceSystem uses for its control, adding nothing.
 */
namespace Orvelund.Game;

public sealed class UIMainInterfaceCtrl : CBaseDlgCtrl;
