namespace Orvelund.Game;

/// <summary>A table with one row for each key. Of two rows with the same key the first one counts.</summary>
/// <param name="quietMiss">asking for a row that isn't there is part of the play</param>
public abstract class UniqueTable<TRow, TKey>(string name, Func<TRow, TKey> key, bool quietMiss = false, bool quietDouble = false)
    : Table<TRow>(name) where TRow : RecordBase, new() where TKey : notnull
{
    Dictionary<TKey, TRow> byKey = [];

    /// <summary>The row, or a line in the log and nothing.</summary>
    public virtual TRow? FindRecord(TKey id)
    {
        if (byKey.TryGetValue(id, out var row)) return row;
        Missing(id, quietMiss);
        return null;
    }

    protected override void Index(List<TRow> rows)
    {
        var index = new Dictionary<TKey, TRow>(rows.Count);
        foreach (var row in rows)
        {
            if (key(row) is uint number) Highest(number);
            if (!index.TryAdd(key(row), row)) Doubled(key(row), quietDouble);
        }
        byKey = index;
    }
}
