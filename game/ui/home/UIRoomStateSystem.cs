/*
 * Ties the dialog "HouseStates:UIHouseStates" to the control type UIRoomStateCtrl and offers its
 * buttons through getters that may give null.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The panel of the chosen room.</summary>
public sealed class UIRoomStateSystem : UISystemBase<UIRoomStateCtrl>
{
    public static UIRoomStateSystem Instance => App.Current.Single<UIRoomStateSystem>();

    /// <summary>
    /// The chained assignment sets both inherited flags to false, and does so after the base
    /// constructor, so it wins over a value given there.
    /// </summary>
    public UIRoomStateSystem() : base("HouseStates:UIHouseStates") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public void OpenUIbyRoom(Room room, bool showMask) { }
    public void SetUIVisible(bool visible) { }
    public Button? GetRoomUpgradeCostBtn() => null;
    public Button? GetDwellerRoleUpgradeBtn() => null;
    public Button? GetDwellerRoleUpgradeSpeedUpBtn() => null;
    public Button? GetRoomInfoBtn() => null;
    public Button? GetReconsitutionBtn() => null;
    public Button? GetDwellerActiveSkillUpgradeBtn() => null;
    public Button? GetDwellerPassiveSkillUpgradeBtn() => null;
}
