/*
 * Serves as the control type argument of UIRoomStateSystem, adding nothing to CBaseDlgCtrl.
 */
namespace Orvelund.Game;

public sealed class UIRoomStateCtrl : CBaseDlgCtrl;
