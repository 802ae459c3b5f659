using System.Collections.Concurrent;
using System.Reflection;

namespace Orvelund.Net;

// Most messages and rows are nothing but a list of fields with widths. They are described by their fields, in the order of the wire:
//     [Received] public sealed class stZoneList() : stLoginClientCmd(17) { public ushort mNum; [Counted(nameof(mNum))] public stLoginZone[] mZones = []; }
// A number or an enumeration takes the bytes of its type, a record those of its fields. An array that no field counts keeps the length it was made with.

/// <summary>On a message: its fields are written. On a field: only written, never read.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field, Inherited = false)] public sealed class SentAttribute : Attribute;
/// <summary>On a message: its fields are read. On a field: only read, never written.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field, Inherited = false)] public sealed class ReceivedAttribute : Attribute;
/// <summary>Never travels by itself. Nor does any field of a message that is neither sent nor received: it is a head alone.</summary>
[AttributeUsage(AttributeTargets.Field)] public sealed class HeldAttribute : Attribute;
/// <summary>A text, or each text of an array, fills so many bytes.</summary>
[AttributeUsage(AttributeTargets.Field)] public sealed class WideAttribute(int n) : Attribute { public int N => n; }
/// <summary>An array has as many elements, or a text fills as many bytes, as an earlier field tells.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CountedAttribute(string by) : Attribute
{
    public string By => by;
    public bool Absent;                                    // without elements there is no array either
}
/// <summary>Travels as a whole number, so many times as large.</summary>
[AttributeUsage(AttributeTargets.Field)] public sealed class PerAttribute(int part) : Attribute { public int Part => part; }

/// <summary>A part of a message: its fields are read and written in their order.</summary>
public abstract class WireRecord
{
    public virtual void PackData(ByteBuffer buffer) => Wire.Write(buffer, this);
    public virtual void UnPackData(ByteBuffer buffer) => Wire.Read(buffer, this);
}

/// <summary>The one reader and the one writer of everything that is described by its fields.</summary>
public static class Wire
{
    internal sealed record Step(FieldInfo Field, int Wide, FieldInfo? Count, bool Absent, int Part, bool Sent, bool Received)
    {
        public long Length(object of, Array? own) => Count == null ? own!.Length : Convert.ToInt64(Count.GetValue(of));
        public int TextWidth(object of) => Count == null || Field.FieldType.IsArray ? Wide : Convert.ToInt32(Count.GetValue(of));
    }
    static readonly ConcurrentDictionary<Type, Step[]> known = new();

    public static void Write(ByteBuffer to, object from)
    {
        foreach (var step in Steps(from.GetType())) if (step.Sent) Write(to, from, step);
    }

    public static void Read(ByteBuffer from, object into)
    {
        foreach (var step in Steps(into.GetType())) if (step.Received) Read(from, into, step);
    }

    /// <summary>What comes first in a record. Rows are known by it.</summary>
    public static uint First(object record) => Convert.ToUInt32(Steps(record.GetType())[0].Field.GetValue(record));

    /// <summary>So many records, for messages that tell in their own way what comes.</summary>
    public static T[] ReadList<T>(ByteBuffer from, int count) where T : WireRecord, new()
    {
        var list = new T[count];
        for (int i = 0; i < count; i++) (list[i] = new()).UnPackData(from);
        return list;
    }

    /// <summary>All fields but those named. Each record keeps its own arrays.</summary>
    public static void Copy<T>(T from, T into, params ReadOnlySpan<string> but) where T : WireRecord
    {
        foreach (var step in Steps(typeof(T)))
        {
            if (but.Contains(step.Field.Name)) continue;
            if (step.Field.GetValue(from) is not Array array) step.Field.SetValue(into, step.Field.GetValue(from));
            else array.CopyTo((Array)step.Field.GetValue(into)!, 0);
        }
    }

    internal static void Write(ByteBuffer to, object from, Step step)
    {
        var value = step.Field.GetValue(from);
        if (step.Part > 0) to.WriteUInt((uint)MathF.Round((float)value! * step.Part));
        else if (!step.Field.FieldType.IsArray) WriteOne(to, value, step.TextWidth(from));
        else
        {
            var array = (Array?)value;
            long count = step.Length(from, array);
            if (count > (array?.Length ?? 0)) throw new InvalidOperationException($"{step.Field.Name} has {array?.Length ?? 0} of {count} elements");
            if (array is byte[] bytes) to.WriteBytes(bytes[..(int)count]);
            else for (int i = 0; i < count; i++) WriteOne(to, array!.GetValue(i), step.Wide);
        }
    }

    static void Read(ByteBuffer from, object into, Step step)
    {
        var type = step.Field.FieldType;
        var own = step.Field.GetValue(into);
        if (step.Part > 0) step.Field.SetValue(into, from.ReadUInt() / (float)step.Part);
        else if (!type.IsArray) step.Field.SetValue(into, ReadOne(from, type, own, step.TextWidth(into)));
        else
        {
            long count = step.Length(into, (Array?)own);
            if (count <= 0 && step.Absent) return;
            if (count < 0 || count > from.Left) throw new ArgumentOutOfRangeException(step.Field.Name, $"{count} elements promised, {from.Left} bytes left");
            if (type == typeof(byte[])) { step.Field.SetValue(into, from.ReadBytes((int)count)); return; }
            var array = Array.CreateInstance(type.GetElementType()!, (int)count);
            for (int i = 0; i < count; i++) array.SetValue(ReadOne(from, type.GetElementType()!, null, step.Wide), i);
            step.Field.SetValue(into, array);
        }
    }

    static void WriteOne(ByteBuffer to, object? value, int wide)
    {
        switch (value)
        {
            case Enum v: WriteOne(to, Convert.ChangeType(v, v.GetTypeCode()), wide); break;
            case bool v: to.WriteByte(v ? (byte)1 : (byte)0); break;
            case byte v: to.WriteByte(v); break;
            case sbyte v: to.WriteByte((byte)v); break;
            case short v: to.WriteShort(v); break;
            case ushort v: to.WriteUShort(v); break;
            case int v: to.WriteInt(v); break;
            case uint v: to.WriteUInt(v); break;
            case long v: to.WriteLong(v); break;
            case ulong v: to.WriteULong(v); break;
            case float v: to.WriteFloat(v); break;
            case double v: to.WriteDouble(v); break;
            case string v: to.WriteString(v, (uint)wide); break;
            case WireRecord record: record.PackData(to); break;
            default: throw new NotSupportedException($"{value?.GetType().Name ?? "Nothing"} has no form on the wire");
        }
    }

    static object ReadOne(ByteBuffer from, Type type, object? own, int wide)
    {
        if (typeof(WireRecord).IsAssignableFrom(type))
        {
            var record = (WireRecord)(own ?? Activator.CreateInstance(type)!);
            record.UnPackData(from);
            return record;
        }
        object value = Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => from.ReadByte() != 0,
            TypeCode.Byte => from.ReadByte(),
            TypeCode.SByte => (sbyte)from.ReadByte(),
            TypeCode.Int16 => from.ReadShort(),
            TypeCode.UInt16 => from.ReadUShort(),
            TypeCode.Int32 => from.ReadInt(),
            TypeCode.UInt32 => from.ReadUInt(),
            TypeCode.Int64 => from.ReadLong(),
            TypeCode.UInt64 => from.ReadULong(),
            TypeCode.Single => from.ReadFloat(),
            TypeCode.Double => from.ReadDouble(),
            TypeCode.String => from.ReadString(wide),
            _ => throw new NotSupportedException($"{type.Name} has no form on the wire")
        };
        return type.IsEnum ? Enum.ToObject(type, value) : value;
    }

    /// <summary>Fields of base classes travel first. Outside messages everything goes both ways.</summary>
    internal static Step[] Steps(Type type) => known.GetOrAdd(type, static type =>
    {
        var steps = new List<Step>();
        for (var level = type; level != typeof(object) && level != null; level = level.BaseType)
        {
            bool message = typeof(stNullClientCmd).IsAssignableFrom(level);
            bool sent = !message || level.IsDefined(typeof(SentAttribute), false), received = !message || level.IsDefined(typeof(ReceivedAttribute), false);
            var own = level.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
                .Where(field => !field.IsDefined(typeof(HeldAttribute))).OrderBy(field => field.MetadataToken)
                .Select(field => Describe(type, field, sent, received)).Where(step => step.Sent || step.Received);
            steps.InsertRange(0, own);
        }
        return [.. steps];
    });

    static Step Describe(Type type, FieldInfo field, bool sent, bool received)
    {
        var counted = field.GetCustomAttribute<CountedAttribute>();
        var count = counted == null ? null : type.GetField(counted.By) ?? throw new InvalidOperationException($"{type.Name} has no field {counted.By}");
        bool onlySent = field.IsDefined(typeof(SentAttribute)), onlyReceived = field.IsDefined(typeof(ReceivedAttribute));
        return new(field, field.GetCustomAttribute<WideAttribute>()?.N ?? 0, count, counted?.Absent ?? false,
            field.GetCustomAttribute<PerAttribute>()?.Part ?? 0, sent && !onlyReceived, received && !onlySent);
    }
}
