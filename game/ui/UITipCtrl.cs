/*
 * Supplies the control type for UITipSystem, with only inherited members.
 */
namespace Orvelund.Game;

public sealed class UITipCtrl : CBaseDlgCtrl;
