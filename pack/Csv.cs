/*
 * Converts an edited sheet to JSON, guided by the row type of its table. Lines cuts the text into
 * cells; ToJson matches the first line with the fields of the row type and writes one object for
 * each further line, and Write turns a cell into the JSON value that the field's type asks for. An
 * unknown column, a wrong number of cells or a bad number ends the work with a FormatException
 * that names the place.
 */
using System.Text;
using System.Text.Json;
using System.Globalization;
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Pack;

/// <summary>Turns a table as people edit it (a comma-separated sheet) into the text of a table file.</summary>
static class Csv
{
    /// <summary>Lists in one cell are parted by "|"; "\n" is a new line. A column whose name begins with "#" holds remarks.</summary>
    public static byte[] ToJson(string sheet, TableBase table)
    {
        using var memory = new MemoryStream();
        using (var json = new Utf8JsonWriter(memory, new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            json.WriteStartObject();
            json.WriteStartArray(table.ListName);
            using var lines = Lines(sheet).GetEnumerator();
            // A remark column becomes null instead of being dropped, so that columns[i] still
            // belongs to cell i. A sheet without lines gives no columns and an empty list.
            var columns = lines.MoveNext() ? lines.Current.ConvertAll(name => name.StartsWith('#') ? null
                : Fields.Of(table.RowType).FirstOrDefault(f => f.Name == name)
                    ?? throw new FormatException($"{table.mTableResName} has a column '{name}' that no row knows")) : [];
            while (lines.MoveNext())
            {
                json.WriteStartObject();
                if (lines.Current.Count != columns.Count)
                    throw new FormatException($"{table.mTableResName}, row {lines.Current[0]} has {lines.Current.Count} cells of {columns.Count}");
                for (int i = 0; i < columns.Count; i++)
                    if (columns[i] is { } column)
                        try { Write(json, column.Name, column.FieldType, lines.Current[i]); }
                        catch (Exception e) when (e is FormatException or OverflowException)
                        {
                            throw new FormatException($"row {lines.Current[0]}, {column.Name}: '{lines.Current[i]}' is no such number", e);
                        }
                json.WriteEndObject();
            }
            json.WriteEndArray();
            json.WriteEndObject();
        }
        return memory.ToArray();
    }

    static void Write(Utf8JsonWriter json, string name, Type type, string cell)
    {
        // An empty cell writes no property at all, not a zero or an empty text.
        if (cell == "") return;
        if (type == typeof(string)) { json.WriteString(name, cell.Replace("\\n", "\n")); return; }
        json.WritePropertyName(name);
        if (type.IsPrimitive)
        {
            // Parsing to the field's own type checks the range before the digits are written:
            // "007" becomes 7, and 300 for a byte throws the OverflowException that ToJson
            // reports.
            json.WriteRawValue(((IFormattable)Convert.ChangeType(cell, type, CultureInfo.InvariantCulture)).ToString(null, CultureInfo.InvariantCulture));
            return;
        }
        json.WriteStartArray();
        foreach (var part in cell.Split('|')) if (type == typeof(List<string>)) json.WriteStringValue(part); else json.WriteNumberValue(uint.Parse(part));
        json.WriteEndArray();
    }

    /// <summary>Commas part the cells; quotes keep them; two quotes are one.</summary>
    public static IEnumerable<List<string>> Lines(string text)
    {
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var cells = new List<string>();
            var cell = new StringBuilder();
            bool quoted = false;
            // The cell "a,""b""" in quotes comes out as a,"b": the doubled quote adds one and i++
            // skips the other. Line ends are cut before quotes are looked at, so a quoted cell
            // cannot span lines.
            for (int i = 0; i < line.Length; i++)
                if (line[i] == '"') { if (quoted && i + 1 < line.Length && line[i + 1] == '"') cell.Append(line[i++]); else quoted = !quoted; }
                else if (line[i] == ',' && !quoted) { cells.Add(cell.ToString()); cell.Clear(); }
                else if (line[i] != '\r') cell.Append(line[i]);
            cells.Add(cell.ToString());
            yield return cells;
        }
    }
}
