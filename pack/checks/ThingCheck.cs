/*
 * Goes through the tables of things and reports rows that contradict each other or the game's
 * constants. Run first gathers all items into one dictionary by number, because the boxes are
 * checked against it. Boxes then reads Box.xml, checks it and returns the box numbers, which the
 * usable items need in turn. Costs, finds and rewards follow, and the chapters of tasks come last.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Items, what lies in boxes, tasks and their rewards, and the numbers that the game itself names.</summary>
sealed partial class ThingCheck(Action<string> mistake, string content) : Check(mistake)
{
    public override void Run()
    {
        // The two constants of SoundSystem are passed along so that they are checked together with
        // the values of the enum.
        Named<ESound>("AllSound", Ids(sTableAllSound.AllSoundRecord, row => row.SoundID), SoundSystem.cLoginUISoundID, SoundSystem.cSeaSoundID);
        Named<ERoomEffect>("AllEffect", Ids(sTableAllEffect.AllEffectRecord, row => row.EffectID));
        Named<EParam>("AllParams", Ids(sTableAllParams.AllParamsRecord, row => row.ParamID));
        var items = new Dictionary<uint, RecordItem>();                  // four tables share their numbers
        // The first item with a number stays. The lookup in the message finds a row in either
        // case, because after TryAdd the number is in the dictionary.
        foreach (var item in AllItems()) Must(items.TryAdd(item.TableID, item), Place(item), $"{items[item.TableID].GetType().Name} has the same number");
        foreach (uint id in Goods.All.Select(goods => (uint)goods.Item))
            Must(sTableItemCurrency.AllItemCurrencyRecord.Exists(row => row.TableID == id && row.ItemType == id && row.ItemIcon == id),
                "ItemCurrency", $"row {id} should have its number as kind and picture");
        // Boxes uses the same range, 1001 to 1006, to see that each material is also dropped; a
        // new material has to be added in both loops.
        for (uint id = 1001; id <= 1006; id++) Must(items.ContainsKey(id), "ItemNotUse", $"material {id} is missing");
        foreach (var item in items.Values.OfType<RecordBagItem>())
            Must(item is { MaxNum: >= 1, ItemIcon: > 5, ItemQuality: >= 1 and <= 5 }, Place(item), "most, picture or quality is out of bounds");

        var boxes = Boxes(items);
        // Effect is a box number only for items of the kind _DropBox. The others must be known to
        // the bag as restoring Hp or Mp.
        foreach (var item in sTableItemUse.AllItemUseRecord)
            if (item.ItemType == (uint)EItemType._DropBox) Must(boxes.Contains(item.Effect), Place(item), $"there is no box '{item.Effect}'");
            else Must(BagSystem.IsHp(item.TableID) || BagSystem.IsMp(item.TableID), Place(item), "nobody knows how to use it");
        foreach (var item in sTableItemEquipment.AllItemEquipmentRecord)
        {
            // The start value itself is no kind: the ten numbers after it are allowed.
            Must(item.ItemType is > (uint)EItemType._EquipmentStart and <= (uint)EItemType._EquipmentStart + 10, Place(item),
                "its kind should be 3001 to 3010, by the place where it is worn");
            Must(EquipEffect().IsMatch(item.Effect), Place(item),
                $"'{item.Effect}' should be duty|properties|added properties, each property as attribute-kind-exponent-value");
        }

        foreach (var row in sTableRoleLevelStrengthenFight.AllRoleLevelStrengthenFightRecord) Items(row.LevelupCost, $"RoleLevelStrengthenFight, {row.RoleID}");
        foreach (var row in sTableRoleLevelStrengthenProduce.AllRoleLevelStrengthenProduceRecord)
            Items(row.LevelupCost, $"RoleLevelStrengthenProduce, {row.RoleID}");
        foreach (var row in sTableSkillLevel.AllSkillLevelRecord) Items(row.LevelupCost, $"SkillLevel, {row.SkillGroupID}");
        foreach (var thing in sTableInitObj.AllInitObjRecord) Items(thing.Find, $"InitObj, row {thing.InitObjID}");
        foreach (var quest in sTableQuest.AllQuestRecord)
        {
            Items(quest.QuestAward, $"Quest, row {quest.QuestID}");
            // The row that stands for the chapter itself has no progress of its own to count; any
            // other must yield a need above 0 from its condition.
            Must((ETaskType)quest.QuestType == ETaskType.ChapterFinish || TaskManager.Instance.GetTaskProgress(quest).Needed > 0,
                $"Quest, row {quest.QuestID}", $"'{quest.QuestCondition}' doesn't fit a task of kind {quest.QuestType}");
        }
        Gapless(sTableQuest.AllQuestRecord.Select(quest => (int)quest.ChapterID).Distinct(), 1, "Quest, chapters");
        // A chapter of three rows with one ChapterFinish passes; a lone ChapterFinish, or two of
        // them, is reported.
        foreach (var chapter in sTableQuest.AllQuestRecord.GroupBy(quest => quest.ChapterID))
            Must(chapter.Count(quest => (ETaskType)quest.QuestType == ETaskType.ChapterFinish) == 1 && chapter.Count() > 1,
                $"Quest, chapter {chapter.Key}", "it wants one row for itself and a task");
    }

    /// <summary>Each number that the game names has its row; 0 names nothing.</summary>
    void Named<T>(string table, HashSet<uint> rows, params uint[] more) where T : struct, Enum
    {
        // Cast only unboxes and converts nothing, so an enum over a narrower type such as byte
        // would throw here.
        foreach (uint id in Enum.GetValuesAsUnderlyingType<T>().Cast<uint>().Concat(more).Where(id => id != 0))
            Must(rows.Contains(id), table, $"row {id} is missing");
    }

    /// <summary>
    /// Both lists may be empty, so "1||" fits, and so does "1|5-1-0-20;6-2-1-30|". A semicolon must
    /// be followed by another property: "1|5-1-0-20;|" fails.
    /// </summary>
    [GeneratedRegex(@"^[123](\|(\d{1,2}-[12]-\d-\d+(;(?=\d)|(?=\||$)))*){2}$")] private static partial Regex EquipEffect();
    static string Place(RecordItem item) => $"{item.GetType().Name["Record".Length..]}, row {item.TableID}";

    /// <summary>
    /// Returns the numbers of the boxes as text, the form in which an item's Effect names them.
    /// </summary>
    HashSet<string> Boxes(Dictionary<uint, RecordItem> items)
    {
        var boxes = new Dictionary<string, XElement>();
        foreach (var box in XDocument.Load(Path.Combine(content, "texts/Box.xml")).Root!.Elements())
        {
            var (id, place) = ((string?)box.Attribute("id") ?? "", $"Box.xml, box {box.Attribute("id")?.Value}");
            // A box without an id counts as "". Of two boxes with one number the first is kept,
            // and only that one is seen by the search for materials below.
            Must(boxes.TryAdd(id, box), place, "there is another one with this number");
            Must(box.Elements().FirstOrDefault()?.Name == "randomreward", place, "it begins with randomreward");
            // An entry without an id is looked up as item 0.
            foreach (var entry in box.Descendants("item"))
                Must(items.ContainsKey((uint?)entry.Attribute("id") ?? 0), place, $"there is no item {entry.Attribute("id")?.Value}");
        }
        // The five boxes are taken together: a material needs to lie in one of them, not in each.
        var dropped = boxes.Where(box => box.Key is "21" or "22" or "23" or "24" or "25")
            .SelectMany(box => box.Value.Descendants("item")).Select(entry => (uint)entry.Attribute("id")!).ToHashSet();
        for (uint id = 1001; id <= 1006; id++)
            Must(dropped.Contains(id), "Box.xml, boxes 21 to 25", $"visitors never bring material {id}, so it would run out");
        return [.. boxes.Keys];
    }
}
