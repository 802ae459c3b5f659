namespace Orvelund.Game;

/// <summary>Those who build and upgrade rooms, one at each.</summary>
public static class Builders
{
    public static int All => (int)MainDataManager.Instance.BuildingList;
    /// <summary>Below 0 when an older game has put more of them to work.</summary>
    public static int Free => All - (MainSceneSystem.Instance.GetUpgradingRoom()?.Count ?? 0);
}
