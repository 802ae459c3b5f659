using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Looks for mistakes in one part of the data. Each is told with its table, its row and the reason.</summary>
abstract class Check(Action<string> mistake)
{
    public abstract void Run();

    /// <summary>Everything that the tables and texts can say wrongly.</summary>
    public static Check[] OfData(Action<string> mistake, string content) =>
    [
        new TextCheck(mistake), new LevelCheck(mistake), new PeopleCheck(mistake), new SkillCheck(mistake), new ShipCheck(mistake),
        new ThingCheck(mistake, content), new MapCheck(mistake, content), new GuideCheck(mistake)
    ];

    protected void Must(bool fine, string place, string reason) { if (!fine) mistake($"{place}: {reason}"); }

    /// <summary>0 and "" point at nothing and are fine.</summary>
    protected void Known<T>(T id, IReadOnlySet<T> all, string place, string what) =>
        Must(EqualityComparer<T>.Default.Equals(id, default) || id is "" || all.Contains(id), place, $"there is no {what} {id}");

    protected static HashSet<TKey> Ids<TRow, TKey>(IEnumerable<TRow> rows, Func<TRow, TKey> key) => [.. rows.Select(key)];
    protected static uint[] Numbers(string text, char part) => Array.ConvertAll(text.Split(part, StringSplitOptions.RemoveEmptyEntries), uint.Parse);

    /// <summary>Numbers must follow each other.</summary>
    protected void Gapless(IEnumerable<int> numbers, int first, string place)
    {
        var all = numbers.Order().ToList();
        Must(all.Count > 0 && all.SequenceEqual(Enumerable.Range(first, all.Count)), place,
            $"{string.Join(" ", all.Take(20))} should begin with {first} and have no gap");
    }

    protected static readonly Func<IEnumerable<RecordItem>> AllItems = () =>
    [
        .. sTableItemCurrency.AllItemCurrencyRecord, .. sTableItemEquipment.AllItemEquipmentRecord,
        .. sTableItemUse.AllItemUseRecord, .. sTableItemNotUse.AllItemNotUseRecord
    ];
    readonly Lazy<HashSet<uint>> items = new(() => Ids(AllItems(), item => item.TableID));

    /// <summary>"item-count;item-count"</summary>
    protected void Items(string list, string place, char part = '-')
    {
        foreach (var entry in list.Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split(part) is [var id, var count] && uint.TryParse(id, out uint item) && uint.TryParse(count, out _))
                Known(item, items.Value, place, "item");
            else Must(false, place, $"'{entry}' should be item{part}count");
    }

    /// <summary>The levels of every kind of room that has some, by the room's type.</summary>
    protected static IEnumerable<(uint Type, IReadOnlyList<RecordRoomLevel> Levels)> Rooms() =>
        from kind in RoomKind.All where kind.Levels is { AllLevels.Count: > 0 } select ((uint)kind.Type, kind.Levels!.AllLevels);
}
