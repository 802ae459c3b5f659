/*
 * Serves as the control type argument of UIRoomInfoSystem, adding nothing to CBaseDlgCtrl.
 */
namespace Orvelund.Game;

public sealed class UIRoomInfoCtrl : CBaseDlgCtrl;
