/*
 * Supplies UIReconstructSystem with a control type that adds no members.
 */
namespace Orvelund.Game;

public sealed class UIReconstructCtrl : CBaseDlgCtrl;
