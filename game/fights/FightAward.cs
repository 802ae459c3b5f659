namespace Orvelund.Game;

/// <summary>Something that a won fight has brought. There may have been room for less than was found.</summary>
public sealed record FightAward(ItemDataTemplate Item, uint Found, uint Taken)
{
    /// <summary>
    /// Pays for the journey and stores what there was to gain, the finished map and whoever joins. This happens in the moment of the victory:
    /// whatever follows, cheers, a movie or a closed window, cannot lose it any more.
    /// </summary>
    /// <param name="finds">what lay on the way</param>
    public static List<FightAward> Bring(RecordMapData map, List<ItemReward> finds)
    {
        var rewards = ItemManager.Instance.OpenRewards(ItemReward.Read(map.Award).Concat(finds));
        MainDataManager.Instance.SubResMetal(map.MapCost);
        var brought = rewards.ConvertAll(_Store);
        if (map.IsVisit) RoomUpdateSystem.Instance.RemoveAlarmMapData();
        else if (map.LevelType is 1 or 2) MainDataManager.Instance.OnExploreMapFinish(map.MapID, map.LevelType == 1);
        if (map.GiveRoleID != 0) MainSceneSystem.Instance.SetNewAddRoleID(map.GiveRoleID);
        return brought;
    }

    /// <summary>One thing more; each item stands once.</summary>
    public static void Add(List<FightAward> brought, ItemReward reward)
    {
        var more = _Store(reward);
        int known = brought.FindIndex(award => award.Item == more.Item);
        if (known < 0) brought.Add(more); else brought[known] = new(more.Item, brought[known].Found + more.Found, brought[known].Taken + more.Taken);
    }

    static FightAward _Store(ItemReward reward)
    {
        var item = ItemManager.Instance.GetItemById(reward.itemId)!;
        if (item.GetItemType() == (uint)EItemType.RoleShow) return new(item, reward.num, reward.num);    // comes on its own feet
        return new(item, reward.num, MainDataManager.Instance.TakeItem(reward.itemId, reward.num));
    }
}
