/*
 * Gives UIFloatTextSystem its own control type, with nothing beyond CBaseDlgCtrl.
 */
namespace Orvelund.Game;

public sealed class UIFloatTextCtrl : CBaseDlgCtrl;
