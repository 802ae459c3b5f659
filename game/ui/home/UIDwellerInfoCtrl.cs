/*
 * Types the control of UIDwellerInfoSystem without adding to CBaseDlgCtrl.
 */
namespace Orvelund.Game;

public sealed class UIDwellerInfoCtrl : CBaseDlgCtrl;
