using Orvelund.Engine;
using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

/// <summary>All older rows that somebody has brought. The game ships none.</summary>
public sealed class RowStore
{
    public static RowStore Instance => App.Current.Single<RowStore>();

    readonly Dictionary<Type, List<ByteRow>> mRows = [];

    public IEnumerable<T> All<T>() where T : ByteRow => mRows.GetValueOrDefault(typeof(T))?.Cast<T>() ?? [];
    /// <summary>The first with this number.</summary>
    public T? Find<T>(uint key) where T : ByteRow => All<T>().FirstOrDefault(row => Wire.First(row) == key);

    /// <summary>Takes rows of one kind that follow each other to the end. One that is cut off, and all behind it, are left out.</summary>
    public void Read<T>(byte[] bytes) where T : ByteRow, new()
    {
        if (!mRows.TryGetValue(typeof(T), out var rows)) mRows[typeof(T)] = rows = [];
        var from = new ByteBuffer(bytes);
        try
        {
            while (from.Left > 0)
            {
                var row = new T();
                row.Load(from);
                rows.Add(row);
            }
        }
        catch (ArgumentOutOfRangeException e) { LoggerHelper.Error($"{typeof(T).Name} 数据不完整： {e.Message}"); }
    }
}
