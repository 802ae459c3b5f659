/*
 * Lets UIDwellerUpgradeSystem have its own control type, without new members.
 */
namespace Orvelund.Game;

public sealed class UIDwellerUpgradeCtrl : CBaseDlgCtrl;
