/*
 * Serves as the control type of UIGMPanelSystem and adds no members.
 */
namespace Orvelund.Game;

public sealed class UIGMPanelCtrl : CBaseDlgCtrl;
