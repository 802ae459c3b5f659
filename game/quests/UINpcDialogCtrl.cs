/*
 * Gives UINpcDialogSystem a dialog type of its own, with all behaviour inherited.
 */
namespace Orvelund.Game;

public sealed class UINpcDialogCtrl : CBaseDlgCtrl;
