/*
 * Turns the JSON of one table into row objects by matching column names with the names of the
 * row's fields. Read looks for the wanted list, Row fills one object, Named finds the field and
 * Value converts what stands there. One forward-only reader goes through them all by ref, and each
 * must leave it on the last token of its own part.
 */
using System.Reflection;
using System.Text.Json;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Fills rows from the text of a table file: { "AllSkillRecord": [ { "SkillID": 1, … }, … ] }.</summary>
static class TableReader
{
    /// <summary>
    /// A list that is absent or null gives no rows and no failure.
    /// </summary>
    public static List<TRow> Read<TRow>(byte[] json, string list) where TRow : new()
    {
        var reader = new Utf8JsonReader(json);
        var rows = new List<TRow>();
        if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject) throw new JsonException("the text of a table begins with '{'");
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            bool wanted = reader.ValueTextEquals(list);
            reader.Read();
            if (!wanted || reader.TokenType == JsonTokenType.Null) reader.Skip();
            else while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) rows.Add(Row<TRow>(ref reader));
        }
        return rows;
    }

    static TRow Row<TRow>(ref Utf8JsonReader reader) where TRow : new()
    {
        // Kept as object because SetValue would fill only a boxed copy if TRow were a struct.
        object row = new TRow();
        var fields = Fields.Of(typeof(TRow));
        int next = 0;                                      // columns mostly keep their order
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var field = Named(fields, ref next, ref reader);
            reader.Read();
            // Unknown columns are passed over, and a null leaves the field as its initializer set
            // it.
            if (field == null || reader.TokenType == JsonTokenType.Null) reader.Skip(); else field.SetValue(row, Value(ref reader, field.FieldType));
        }
        return (TRow)row;
    }

    /// <summary>
    /// The search starts behind the last hit and wraps around. With 5 fields and next at 2, a hit
    /// on field 4 comes at i = 2 and makes next 5, which begins at field 0 again.
    /// </summary>
    static FieldInfo? Named(FieldInfo[] fields, ref int next, ref Utf8JsonReader reader)
    {
        for (int i = 0; i < fields.Length; i++)
        {
            var field = fields[(next + i) % fields.Length];
            if (!reader.ValueTextEquals(field.Name)) continue;
            next += i + 1;
            return field;
        }
        return null;
    }

    /// <summary>
    /// A number outside the field's range throws, so the whole file fails before a table takes any
    /// row.
    /// </summary>
    static object Value(ref Utf8JsonReader reader, Type type)
    {
        if (type == typeof(uint)) return reader.GetUInt32();
        if (type == typeof(string)) return reader.GetString()!;
        if (type == typeof(int)) return reader.GetInt32();
        if (type == typeof(byte)) return reader.GetByte();
        if (type == typeof(float)) return reader.GetSingle();
        if (type == typeof(bool)) return reader.GetBoolean();
        if (type == typeof(List<string>)) return Several(ref reader, static (ref Utf8JsonReader r) => r.GetString() ?? "");
        if (type == typeof(List<uint>)) return Several(ref reader, static (ref Utf8JsonReader r) => r.GetUInt32());
        throw new JsonException($"a table cannot hold a {type.Name}");
    }

    /// <summary>
    /// Func can't pass the reader by ref, hence a delegate of its own.
    /// </summary>
    delegate T One<T>(ref Utf8JsonReader reader);
    static List<T> Several<T>(ref Utf8JsonReader reader, One<T> one)
    {
        var all = new List<T>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) all.Add(one(ref reader));
        return all;
    }
}
