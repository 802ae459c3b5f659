/*
 * Marks the control of UIExploreAlarmSystem; it adds nothing to CBaseDlgCtrl.
 */
namespace Orvelund.Game;

public sealed class UIExploreAlarmCtrl : CBaseDlgCtrl;
