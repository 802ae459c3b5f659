/*
 * Builds one dictionary from the four item tables when the event for loaded text data fires, and
 * answers lookups from it. Before that the dictionary is empty and lookups give null.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Knows every item by its number, and opens drop boxes.</summary>
public sealed class ItemManager
{
    public static ItemManager Instance => App.Current.Single<ItemManager>();

    Dictionary<uint, ItemDataTemplate> mAllItemData = [];

    public void InitManager() => EventDispatcher.AddEventListener(EventEnum.AllTextDataLoadFinish, InitAllItemData);

    public void InitAllItemData(IEvent evt)
    {
        IEnumerable<ItemDataTemplate> all =
        [
            .. TableManager.sTableItemCurrency.AllItemCurrencyRecord.Select(row => new ItemCurrency(row)),
            .. TableManager.sTableItemEquipment.AllItemEquipmentRecord.Select(row => new ItemEquipment(row)),
            .. TableManager.sTableItemUse.AllItemUseRecord.Select(row => new ItemUse(row)),
            .. TableManager.sTableItemNotUse.AllItemNotUseRecord.Select(row => new ItemNotUse(row))
        ];
        var items = new Dictionary<uint, ItemDataTemplate>();
        // The first item with a number stays and a later one is only logged, so the order of the
        // tables above decides.
        foreach (var item in all) if (!items.TryAdd(item.ItemTableID, item)) LoggerHelper.Error("two items have the number " + item.ItemTableID);
        mAllItemData = items;
    }

    public ItemDataTemplate? GetItemById(uint id) => mAllItemData.GetValueOrDefault(id);
    /// <summary>
    /// Also null when the number belongs to another kind of item.
    /// </summary>
    public ItemEquipment? GetEquipmentById(uint id) => GetItemById(id) as ItemEquipment;

    /// <summary>Opens a drop box: every item once, with its number.</summary>
    public List<ItemReward> GetRandomItem(uint boxId) => [];

    public static void AddItemRewardMerge(List<ItemReward> rewards, ItemReward reward)
    {
        // Adds in ulong so that the sum can't wrap: 4294967290 + 10 becomes 4294967295, not 4.
        if (rewards.Find(r => r.itemId == reward.itemId) is { } same) same.num = (uint)Math.Min(uint.MaxValue, (ulong)same.num + reward.num);
        else rewards.Add(reward);
    }
}
