namespace Orvelund.Game;

/// <summary>A table with several rows for each key, in the order of the file.</summary>
public abstract class ListTable<TRow>(string name, Func<TRow, uint> key) : Table<TRow>(name) where TRow : RecordBase, new()
{
    Dictionary<uint, List<TRow>> byKey = [];

    protected List<TRow>? Find(uint id)
    {
        if (byKey.TryGetValue(id, out var rows)) return rows;
        Missing(id);
        return null;
    }

    protected int Count(uint id) => byKey.TryGetValue(id, out var rows) ? rows.Count : 0;

    protected override void Index(List<TRow> rows)
    {
        byKey = rows.GroupBy(key).ToDictionary(group => group.Key, group => InOrder(group).ToList());
        foreach (var id in byKey.Keys) Highest(id);
    }

    protected virtual IEnumerable<TRow> InOrder(IEnumerable<TRow> rows) => rows;
}

/// <summary>A table of levels. A level is found by its place, so there must be no gap.</summary>
/// <param name="first">the lowest level</param>
public abstract class LevelTable<TRow>(string name, Func<TRow, uint> key, Func<TRow, int> level, int first)
    : ListTable<TRow>(name, key) where TRow : RecordBase, new()
{
    public TRow? FindRecord(uint id, int at)
    {
        if (Find(id) is not { } levels) return null;
        if ((uint)(at - first) < (uint)levels.Count) return levels[at - first];
        BeyondLast(id, at);
        return null;
    }

    protected override IEnumerable<TRow> InOrder(IEnumerable<TRow> rows) => rows.OrderBy(level);
}

/// <summary>Levels of a person; they begin with 0.</summary>
public abstract class RoleLevelTable<TRow>(string name, Func<TRow, uint> key, Func<TRow, int> level)
    : LevelTable<TRow>(name, key, level, first: 0) where TRow : RecordBase, new()
{
    public int GetMaxLevel(uint roleID) => Count(roleID) - 1;            // -1 when nobody knows this one
}
