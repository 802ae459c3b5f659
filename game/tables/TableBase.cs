using System.Text;

namespace Orvelund.Game;

/// <summary>A table of the game's data: a list of rows in the order of the file, and the way to find them.</summary>
public abstract class TableBase(string name, Type rowType)
{
    public readonly string mTableResName = name + ".bytes";
    public readonly Type RowType = rowType;
    protected uint mMaxID;
    public uint PropMaxID => mMaxID;                       // the largest key; of a room's levels the highest level

    public abstract IReadOnlyList<RecordBase> AllRows { get; }
    public bool IsLoaded { get; protected set; }

    /// <summary>The list of rows as it is called in the file.</summary>
    public string ListName => GetType().GetProperties().FirstOrDefault(p => p.DeclaringType == GetType() && p.Name.EndsWith("Record"))?.Name
        ?? throw new InvalidOperationException($"{GetType().Name} wants a property All…Record: its name is that of the list in the file");

    public void ParseJosnToRes(string tarjsonStr) => Read(Encoding.UTF8.GetBytes(tarjsonStr))();

    /// <summary>
    /// Reads all rows anew, on any thread. What it gives back puts them in the place of the old ones and belongs on the game's own thread.
    /// A damaged file fails before, so it changes nothing.
    /// </summary>
    public abstract Action Read(byte[] json);

    public abstract void Clear();

    protected void Missing(object key, bool quiet = false) => Tell(quiet, $"查找表格ID不存在，表格名字：{mTableResName},不存在的ID：{key}");
    protected void Doubled(object key, bool quiet) => Tell(quiet, $"解析表格ID有重复，表格名字：{mTableResName},重复ID：{key}");
    protected void BeyondLast(uint key, int level) => LoggerHelper.Error($"查找表格等级表，等级超过了最大等级，表格名字：{mTableResName},不存在的ID：{key}，等级ID：{level}");
    static void Tell(bool quiet, string text) { if (quiet) LoggerHelper.Info(text); else LoggerHelper.Error(text); }
}

/// <summary>The part that all tables share once their row is known.</summary>
public abstract class Table<TRow>(string name) : TableBase(name, typeof(TRow)) where TRow : RecordBase, new()
{
    protected List<TRow> Rows { get; private set; } = [];
    public sealed override IReadOnlyList<RecordBase> AllRows => Rows;

    public sealed override Action Read(byte[] json)
    {
        var rows = TableReader.Read<TRow>(json, ListName);
        return () => Take(rows);
    }

    public sealed override void Clear() => Take([]);

    void Take(List<TRow> rows)
    {
        foreach (var row in rows)
        {
            row.DealRecordData();
            row.LoadYYBText();
        }
        Index(rows);
        Rows = rows;
        IsLoaded = true;
    }

    protected abstract void Index(List<TRow> rows);
    protected void Highest(uint key) => mMaxID = Math.Max(mMaxID, key);
}
