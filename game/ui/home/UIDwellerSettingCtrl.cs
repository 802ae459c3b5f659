/*
 * Names the control type of UIDwellerSettingSystem; its members are all inherited.
 */
namespace Orvelund.Game;

public sealed class UIDwellerSettingCtrl : CBaseDlgCtrl;
