/*
 * Stands as the control type of UIExploreMapSystem, with no added members.
 */
namespace Orvelund.Game;

public sealed class UIExploreMapCtrl : CBaseDlgCtrl;
