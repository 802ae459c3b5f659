/*
 * Types the control of UIGameLoginSystem; all members come from CBaseDlgCtrl.
 */
namespace Orvelund.Game;

public sealed class UIGameLoginCtrl : CBaseDlgCtrl;
