/*
 * Checks the items themselves, the boxes that can be opened and the lists of costs and rewards in
 * other tables. Items are looked up through ItemManager and boxes through TextDataSystem, so both
 * must be filled before Run. While it walks the boxes it also collects what boxes 21 to 25 give,
 * to prove that the materials keep coming. Lists in the form "item-count;item-count" all go
 * through List.
 */
using System.Text.RegularExpressions;
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Every price and reward names items that exist; every box holds something that exists.</summary>
static partial class ItemChecks
{
    public static void Run()
    {
        foreach (var item in new RecordItem[][] { [.. TableManager.sTableItemUse.AllItemUseRecord], [.. TableManager.sTableItemNotUse.AllItemNotUseRecord], [.. TableManager.sTableItemEquipment.AllItemEquipmentRecord] }.SelectMany(rows => rows).Cast<RecordBagItem>())
            Must(item is { MaxNum: >= 1, ItemIcon: > 5, ItemQuality: >= 1 and <= 5 }, $"item {item.TableID} needs a stack, a picture and a quality");         // pictures 1 to 5 are the frames
        // The number serves three times: row 401 must have ItemType 401 and ItemIcon 401, and so
        // on up to 405.
        for (uint store = 401; store <= 405; store++) Must(TableManager.sTableItemCurrency.FindRecord(store) is { } row && row.ItemType == store && row.ItemIcon == store, $"store {store} needs its own kind and picture");
        for (uint material = 1001; material <= 1006; material++) Must(ItemManager.Instance.GetItemById(material) != null, $"the game asks for material {material}");

        foreach (var item in TableManager.sTableItemUse.AllItemUseRecord) Must(item.ItemType == (uint)EItemType._DropBox && TextDataSystem.Instance.GetDropData(ConvertTools.StrToUint(item.Effect)) != null, $"item {item.TableID} is no box that exists");
        var visitors = new HashSet<uint>();
        // Effect holds the number of the box. A box that doesn't exist was told above, so here it
        // is passed over. Entries marked IsBox or IsOtherWeight aren't looked up as items.
        foreach (var item in TableManager.sTableItemUse.AllItemUseRecord)
            if (TextDataSystem.Instance.GetDropData(ConvertTools.StrToUint(item.Effect)) is { } box)
                foreach (var inside in box.RewardInfo.ItemInfo.Where(inside => inside is { IsBox: false, IsOtherWeight: false }))
                {
                    Must(ItemManager.Instance.GetItemById(inside.ItemId) != null, $"box {box.BoxId} gives item {inside.ItemId}, which does not exist");
                    // Only boxes that some usable item opens get this far, so a material found in
                    // box 22 counts only if an item's Effect is 22.
                    if (box.BoxId is >= 21 and <= 25) visitors.Add(inside.ItemId);
                }
        // Each material must lie in at least one of the five boxes; which one doesn't matter.
        for (uint material = 1001; material <= 1006; material++) Must(visitors.Contains(material), $"no visitor brings material {material}: one day it would run out");

        foreach (var row in TableManager.sTableQuest.AllQuestRecord) List(row.QuestAward, $"task {row.QuestID}");
        foreach (var row in TableManager.sTableMapData.AllMapDataRecord) foreach (var list in (string[])[row.MapReward, row.RuqinAward, row.RefreshMapCost]) List(list, $"map {row.MapID}");
        foreach (var row in TableManager.sTableSkillLevel.AllSkillLevelRecord) List(row.LevelupCost, $"skill group {row.SkillGroupID}");
        foreach (var row in TableManager.sTableRoleLevelStrengthenFight.AllRoleLevelStrengthenFightRecord) List(row.LevelupCost, $"combat drill of {row.RoleID}");
        foreach (var row in TableManager.sTableRoleLevelStrengthenProduce.AllRoleLevelStrengthenProduceRecord) List(row.LevelupCost, $"work drill of {row.RoleID}");
    }

    /// <summary>
    /// An empty list is fine. The form is tested first, so Read gets only well-formed text:
    /// "1001-5;1002-3" goes on to the search for its items, while "1001-5;" stops at the empty
    /// entry after the last semicolon.
    /// </summary>
    static void List(string text, string from) =>
        Must(text == "" || text.Split(';').All(entry => Entry().IsMatch(entry)) && ItemReward.Read(text).TrueForAll(item => ItemManager.Instance.GetItemById(item.itemId) != null), $"{from} has no sound list of items: {text}");

    [GeneratedRegex(@"^\d+-\d+$")] private static partial Regex Entry();
}
