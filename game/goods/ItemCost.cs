namespace Orvelund.Game;

/// <summary>So many of an item that something takes, out of the stores or the bag.</summary>
public record ItemCost(uint ItemId, uint ItemNum)
{
    const uint cAnd = 81000, cNotEnough = 11217, cTooMuch = 87500;

    public bool IsEnough => BagSystem.Instance.IsHasEnoughItem(ItemId, ItemNum);
    /// <summary>The number, red when the ship has less.</summary>
    public string Words => UIColorDefine.Need(LogicTools.GetFormatNum(ItemNum), IsEnough);

    /// <summary>"Metal, Water"; nothing when everything is there.</summary>
    public static string? Missing(IEnumerable<ItemCost> costs)
    {
        var names = costs.Where(cost => !cost.IsEnough).Select(cost => ItemManager.Instance.GetItemById(cost.ItemId)?.GetName() ?? "?").ToArray();
        return names.Length == 0 ? null : string.Join(TableHelper.GetTextByYYBID(cAnd), names);
    }

    /// <summary>
    /// Why it can't be paid, in words: there is too little, or it is more than the stores hold and no waiting helps.
    /// Nothing when everything is there.
    /// </summary>
    public static string? Refusal(IReadOnlyCollection<ItemCost> costs)
    {
        foreach (var cost in costs)
            if (Goods.Of(cost.ItemId) is { MostChanged: not null } goods && MainDataManager.Instance.GetItemMaxNum(goods.Item) is var most
                && most < cost.ItemNum && !cost.IsEnough)
                return TableHelper.GetTextByYYBID(cTooMuch, ItemManager.Instance.GetItemById(cost.ItemId)?.GetName() ?? "?",
                    LogicTools.GetFormatNum(most), TableHelper.GetRoomNameByType(goods.Room));
        return Missing(costs) is { } names ? TableHelper.GetTextByYYBID(cNotEnough, names) : null;
    }

    /// <summary>All or nothing.</summary>
    public static bool Pay(IReadOnlyCollection<ItemCost> costs)
    {
        if (costs.Any(cost => !cost.IsEnough)) return false;
        foreach (var cost in costs) MainDataManager.Instance.SubItem(cost.ItemId, cost.ItemNum);
        return true;
    }
}
