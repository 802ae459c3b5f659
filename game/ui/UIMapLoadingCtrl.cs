/*
 * Lets UIMapLoadingSystem name a control type without adding any members.
 */
namespace Orvelund.Game;

public sealed class UIMapLoadingCtrl : CBaseDlgCtrl;
