/*
 * Serves as the control type argument of UIRoomUpgradeSystem, adding nothing to CBaseDlgCtrl.
 */
namespace Orvelund.Game;

public sealed class UIRoomUpgradeCtrl : CBaseDlgCtrl;
