/*
 * Gives UIMainFightSystem a control type made up of inherited members.
 */
namespace Orvelund.Game;

public sealed class UIMainFightCtrl : CBaseDlgCtrl;
