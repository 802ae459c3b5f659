/*
 * Is the control type for UIConstrctListSystem, with inherited members only.
 */
namespace Orvelund.Game;

public sealed class UIConstructListCtrl : CBaseDlgCtrl;
