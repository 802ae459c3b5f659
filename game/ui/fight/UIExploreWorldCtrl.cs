/*
 * Provides UIExploreWorldSystem with a control type that only inherits.
 */
namespace Orvelund.Game;

public sealed class UIExploreWorldCtrl : CBaseDlgCtrl;
