using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the next level of a member of the crew brings and costs.</summary>
public sealed class UIDwellerUpgradeSystem : UISystemBase<UIDwellerUpgradeCtrl>
{
    public static UIDwellerUpgradeSystem Instance => App.Current.Single<UIDwellerUpgradeSystem>();

    public UIDwellerUpgradeSystem() : base("SpecialUpgrade:UISpecialUpgrade") { }

    public Button? GetDwellerUpgradeBtn() => null;
}
