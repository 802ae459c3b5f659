namespace Orvelund.Game;

partial class ItemManager
{
    const int cRolls = 1_000_000;

    /// <summary>Opens a box a million times and tells what it gives on average.</summary>
    public static void TestFunc(uint boxId)
    {
        var totals = new SortedDictionary<uint, ulong>();
        for (int i = 0; i < cRolls; i++)
            foreach (var reward in Instance.GetRandomItem(boxId)) totals[reward.itemId] = totals.GetValueOrDefault(reward.itemId) + reward.num;
        foreach (var (item, total) in totals) LoggerHelper.Debug($"获取物品ID：{item}  总数量： {total}  平均数： {(float)total / cRolls}");
    }
}
