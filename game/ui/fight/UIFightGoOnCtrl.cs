/*
 * Distinguishes the control of UIFightGoOnSystem, adding nothing to its base.
 */
namespace Orvelund.Game;

public sealed class UIFightGoOnCtrl : CBaseDlgCtrl;
