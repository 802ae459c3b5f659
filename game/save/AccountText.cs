using System.Globalization;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvelund.Game;

/// <summary>An account as text: fields by name, so that files of older and newer versions of the game open too.</summary>
[JsonSerializable(typeof(DBAccountData))]
sealed partial class AccountText : JsonSerializerContext
{
    static readonly AccountText sContext = new(new JsonSerializerOptions
    {
        IncludeFields = true,
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,          // people edit it
        Converters = { new Whole<int>(), new Whole<uint>(), new Whole<long>(), new Whole<float>(), new YesNo() }
    });

    public static byte[] Write(DBAccountData account) => JsonSerializer.SerializeToUtf8Bytes(account, sContext.DBAccountData!);
    /// <summary>The account in a file; nothing when no ship is in it, for each has rooms and people from its first moment on.</summary>
    public static DBAccountData? Read(byte[] text) =>
        JsonSerializer.Deserialize(text, sContext.DBAccountData!) is { RoomData.Length: > 0, RoleData.Length: > 0 } account ? account : null;

    /// <summary>A number too large for its field becomes the largest one, one in quotes counts too, and the rest of the file still holds.</summary>
    sealed class Whole<T> : JsonConverter<T> where T : struct, INumber<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String ? T.CreateSaturating(double.Parse(reader.GetString()!, CultureInfo.InvariantCulture)) :
            reader.TryGetDecimal(out var value) ? T.CreateSaturating(value) : T.CreateSaturating(reader.GetDouble());

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteRawValue(T.IsFinite(value) ? value.ToString(null, CultureInfo.InvariantCulture) : "0");
    }

    sealed class YesNo : JsonConverter<bool>
    {
        public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.Number => reader.GetDouble() != 0,
            JsonTokenType.String => reader.GetString() is "1" || bool.Parse(reader.GetString()!),
            _ => reader.GetBoolean()
        };
        public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);
    }
}
