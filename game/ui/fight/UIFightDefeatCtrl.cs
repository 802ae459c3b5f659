/*
 * Is the control type behind UIFightDefeatSystem; everything in it is inherited.
 */
namespace Orvelund.Game;

public sealed class UIFightDefeatCtrl : CBaseDlgCtrl;
