using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>Rows of a table in their order, and by the number in their first column.</summary>
public sealed class Table<T> where T : class, new()
{
    public readonly List<T> Rows = [];
    readonly Dictionary<int, T> byId = [];
    public T this[int id] => Find(id) ?? throw new KeyNotFoundException($"{typeof(T).Name} has no row {id}");
    public T? Find(int id) => byId.GetValueOrDefault(id);

    /// <summary>The public fields of a row are the columns it needs; the table may have more.</summary>
    public Table(string name, string text)
    {
        using var lines = Tables.Lines(text).GetEnumerator();
        lines.MoveNext();
        var columns = lines.Current.Select(column => Fields.Named(typeof(T), column)).ToArray();
        if (Fields.Of(typeof(T)).FirstOrDefault(f => !columns.Contains(f)) is { } missing) throw new FormatException($"{name} has no column {missing.Name}");
        while (lines.MoveNext())
        {
            var row = new T();
            for (int i = 0; i < columns.Length; i++)
                try { columns[i]?.SetValue(row, Fields.Parse(lines.Current[i], columns[i]!.FieldType, (_, _) => null)); }
                catch (Exception e) { throw new FormatException($"{name}, row {lines.Current[0]}, {columns[i]!.Name}: {e.Message}", e); }
            Rows.Add(row);
            byId.TryAdd(int.Parse(lines.Current[0]), row);
        }
    }
}

/// <summary>All tables of the game, read on first use: <c>Tables.Of&lt;RoomData&gt;()[201]</c>.</summary>
public sealed class Tables
{
    readonly Dictionary<string, object> all = [];

    /// <param name="name">for tables that share a row; else the row is named like its table</param>
    public static Table<T> Of<T>(string? name = null) where T : class, new()
    {
        var all = App.Current.Single<Tables>().all;
        name ??= typeof(T).Name;
        if (!all.TryGetValue(name, out var table)) all[name] = table = new Table<T>(name, App.Current.Assets.Need<TextFile>(name).Text);
        return (Table<T>)table;
    }

    internal static IEnumerable<List<string>> Lines(string text)         // commas part, quotes keep, two quotes are one
    {
        foreach (var line in text.Split('\n'))
        {
            if (line.Length < 2) continue;
            var cells = new List<string>();
            var cell = new System.Text.StringBuilder();
            bool quoted = false;
            for (int i = 0; i < line.Length; i++)
                if (line[i] == '"') { if (quoted && i + 1 < line.Length && line[i + 1] == '"') cell.Append(line[i++]); else quoted = !quoted; }
                else if (line[i] == ',' && !quoted) { cells.Add(cell.ToString()); cell.Clear(); }
                else if (line[i] != '\r') cell.Append(line[i]);
            cells.Add(cell.ToString());
            yield return cells;
        }
    }
}

public sealed class YuYanBao { public string LanChinese = "", LanEnglish = ""; }
public sealed class AllSound { public string SoundResName = ""; public int SoundVolume; public bool ByteLoop; }
public sealed class RoomData { public int RoomID, RoomType, RoomColNum, RoomNameYYBID; }
public sealed class RoleInfo { public int RoleID, RoleNameYYBID, RoleQuality; public string RoleHeadIcon = ""; }
public sealed class SmallTalk { public string AskEnglish = "", AnswerEnglish = ""; }
public sealed class RoomLevel { public int Level, Efficiency, StockLimit; }              // Room200 to Room500
public sealed class Quest { public int QuestID, ChapterID, QuestNameYYBID, QuestTargetYYBID; }
