/*
 * Is the control type of UIFightClearingSystem, without members of its own.
 */
namespace Orvelund.Game;

public sealed class UIFightClearingCtrl : CBaseDlgCtrl;
