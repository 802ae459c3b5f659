namespace Orvelund.Game;

/// <summary>Those who build and upgrade rooms, one at each.</summary>
public static class Builders
{
    public static int All => (int)MainDataManager.Instance.BuildingList;
    /// <summary>Below 0 when an older game has put more of them to work.</summary>
    public static int Free => All - (MainSceneSystem.Instance.GetUpgradingRoom()?.Count ?? 0);

    /// <summary>What the next one costs and the bridge it wants; nothing when all are on board.</summary>
    public static RecordBuildingList? Next => TableManager.sTableBuildingList.PropMaxID > All ? TableHelper.GetBuildingList((uint)All) : null;

    const uint cHireAnother = 80073;
    /// <summary>Why no work can begin now; and what helps, as soon as that can be paid.</summary>
    /// <param name="text">says that all of them are busy</param>
    public static string Busy(uint text)
    {
        var words = TableHelper.GetTextByYYBID(text);
        bool canHire = Next is { } next && MainSceneSystem.Instance.GetRoomCount(ERoomType.Overseer, next.LevelLimit) > 0
            && MainDataManager.Instance.EnergyNum >= next.UpgradeCost;
        return canHire ? TableHelper.GetTextByYYBID(cHireAnother, words) : words;
    }

    public static bool Hire()
    {
        if (Next is not { } next || next.UpgradeCost > 0 && !MainDataManager.Instance.SubEnergy(next.UpgradeCost)) return false;
        return MainDataManager.Instance.AddBuildingList(1);
    }
}
