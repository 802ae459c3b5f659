/*
 * Serves UIBagSystem as control type and adds no members.
 */
namespace Orvelund.Game;

public sealed class UIBagCtrl : CBaseDlgCtrl;
