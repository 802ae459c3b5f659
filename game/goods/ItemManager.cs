/*
 * Builds one dictionary over four item tables once the text data has loaded, and turns promised
 * rewards into real ones. OpenRewards passes plain items through and sends drop boxes to
 * GetRandomItem, which recurses through LoadRandomItem and LoadOneRandomItem, since a box may hold
 * boxes. Everything won ends in AddItemRewardMerge, which keeps each item to one entry. Until the
 * load event has come, each lookup gives null.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Knows every item by its number, and opens drop boxes.</summary>
public sealed partial class ItemManager
{
    public static ItemManager Instance => App.Current.Single<ItemManager>();

    Dictionary<uint, ItemDataTemplate> mAllItemData = [];
    readonly HashSet<uint> mHasRandomItemId = [];          // boxes that are being opened, each within the one before

    public void InitManager() => EventDispatcher.AddEventListener(EventEnum.AllTextDataLoadFinish, InitAllItemData);

    public void InitAllItemData(IEvent evt)
    {
        // Filled aside and put in place at the end, so a repeated load starts afresh and leaves no
        // old items behind.
        var items = new Dictionary<uint, ItemDataTemplate>();
        // On a duplicate number the first item stays, so the order of the loops below decides:
        // currency before equipment, usable and other items.
        void Add(ItemDataTemplate item) { if (!items.TryAdd(item.ItemTableID, item)) LoggerHelper.Error("two items have the number " + item.ItemTableID); }
        foreach (var row in TableManager.sTableItemCurrency.AllItemCurrencyRecord) Add(new ItemCurrency(row));
        foreach (var row in TableManager.sTableItemEquipment.AllItemEquipmentRecord) Add(new ItemEquipment(row));
        foreach (var row in TableManager.sTableItemUse.AllItemUseRecord) Add(new ItemUse(row));
        foreach (var row in TableManager.sTableItemNotUse.AllItemNotUseRecord) Add(new ItemNotUse(row));
        mAllItemData = items;
    }

    public ItemDataTemplate? GetItemById(uint id) => mAllItemData.GetValueOrDefault(id);
    public ItemEquipment? GetEquipmentById(uint id) => GetItemById(id) as ItemEquipment;

    /// <summary>What somebody really gets: drop boxes are opened, and each item stands once, where it came first.</summary>
    public List<ItemReward> OpenRewards(IEnumerable<ItemReward> promised)
    {
        var rewards = new List<ItemReward>();
        foreach (var reward in promised)
            if (GetItemById(reward.itemId) is not { } item) LoggerHelper.Error("物品表没有该条数据. " + reward.itemId);
            else if (item.GetItemType() != (uint)EItemType._DropBox) AddItemRewardMerge(rewards, reward);
            else foreach (var inside in GetRandomItem(item.GetDropBoxID())) if (GetItemById(inside.itemId) != null) AddItemRewardMerge(rewards, inside);
        return rewards;
    }

    /// <summary>Opens a drop box: each item once, with its number.</summary>
    public List<ItemReward> GetRandomItem(uint boxId)
    {
        var rewards = new List<ItemReward>();
        // Only the outermost call may clear this; nested boxes go through LoadRandomItem, or the
        // guard against loops would forget its outer boxes.
        mHasRandomItemId.Clear();
        LoadRandomItem(boxId, rewards);
        return rewards;
    }

    void LoadRandomItem(uint boxId, List<ItemReward> rewards)
    {
        if (TextDataSystem.Instance.GetDropData(boxId)?.RewardInfo is not { } box) { LoggerHelper.Error("no drop box has the number " + boxId); return; }
        // If box 5 holds box 6 and 6 holds 5, the second visit to 5 ends here instead of recursing
        // for ever.
        if (!mHasRandomItemId.Add(boxId)) { LoggerHelper.Error("获取boxid重复！boxId=" + boxId); return; }        // it holds itself
        for (int group = 0; group < box.RandomGroup.Count; group++) LoadOneRandomItem(box, group, rewards);
        // Taken out again so that the same box can be opened several times side by side; only
        // nesting within itself is refused.
        mHasRandomItemId.Remove(boxId);
    }

    void LoadOneRandomItem(stRewardInfo box, int group, List<ItemReward> rewards)
    {
        var entries = box.ItemInfo.FindAll(entry => entry.RamdomIndex == group + 1);
        for (uint draws = box.GetItemNum(group); draws > 0; draws--)
        {
            // A share of luck, or no entry at all, uses up the draw and gives nothing.
            if (GetItemByWeight(entries) is not { IsOtherWeight: false } drawn) continue;
            // For an item this is the amount; for a box it is how often the box is opened, with
            // fresh draws each time.
            uint count = drawn.GetGiveItemNum();
            if (!drawn.IsBox) AddItemRewardMerge(rewards, new(drawn.ItemId, count));
            else for (; count > 0; count--) LoadRandomItem(drawn.ItemId, rewards);
        }
    }

    static stItemInfo? GetItemByWeight(List<stItemInfo> entries)
    {
        // With weights 30 and 70 the number lies in 0 to 99: 29 falls below zero at the first
        // entry, 30 only at the second. If the weights add up to 0, the number is 0, no entry
        // takes it below zero and the result is null.
        long left = App.Current.Random.NextInt64(Math.Max(1, entries.Sum(entry => (long)entry.Weight)));
        return entries.Find(entry => (left -= entry.Weight) < 0);
    }

    /// <summary>No item stands twice in a list of rewards.</summary>
    public static void AddItemRewardMerge(List<ItemReward> rewards, ItemReward reward)
    {
        if (reward.num == 0) return;
        // Added as ulong, so a sum beyond the range of uint stops at its maximum instead of
        // wrapping round to a small number.
        if (rewards.Find(r => r.itemId == reward.itemId) is { } same) same.num = (uint)Math.Min(uint.MaxValue, (ulong)same.num + reward.num);
        else rewards.Add(reward);
    }
}
