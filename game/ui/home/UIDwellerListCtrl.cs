/*
 * Gives UIDwellerListSystem a distinct control type with no extra members.
 */
namespace Orvelund.Game;

public sealed class UIDwellerListCtrl : CBaseDlgCtrl;
