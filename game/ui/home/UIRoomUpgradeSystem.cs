using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the next level of a room brings and costs.</summary>
public sealed class UIRoomUpgradeSystem : UISystemBase<UIRoomUpgradeCtrl>
{
    public static UIRoomUpgradeSystem Instance => App.Current.Single<UIRoomUpgradeSystem>();

    public UIRoomUpgradeSystem() : base("HouseUpgrade:UIHouseUpgrade") { }

    public Button? GetUpgradeBtn() => null;
}
