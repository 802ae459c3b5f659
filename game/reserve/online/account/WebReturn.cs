using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Orvelund.Engine;
using Orvelund.Net;

namespace Orvelund.Game;

/// <summary>What every web server of the accounts replies first. 1 is success; then, and only then, all other fields have to be there.</summary>
public class WebReturnBase
{
    static readonly JsonSerializerOptions sFields = new() { IncludeFields = true, RespectNullableAnnotations = true };
    static readonly JsonDocumentOptions sOnce = new() { AllowDuplicateProperties = false };

    public int errorNum, subErrNum;
    public string errorText = "";
    [JsonIgnore] public bool IsSuccess => errorNum == 1;

    /// <summary>A text that is no such reply becomes a failure; only the log tells what is wrong with it.</summary>
    public void ParseJosnToRes(string text)
    {
        try
        {
            var reply = JsonNode.Parse(text, documentOptions: sOnce);
            _LeaveOutNulls(reply);
            _Take(reply.Deserialize<WebReturnBase>(sFields), typeof(WebReturnBase));
            if (IsSuccess) _Take(reply.Deserialize(GetType(), sFields), GetType());
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            LoggerHelper.Error(e.Message);
            (errorNum, errorText) = (0, "");
        }
    }
    /// <summary>Some servers write null for what they have nothing to say about.</summary>
    static void _LeaveOutNulls(JsonNode? reply)
    {
        if (reply is not JsonObject fields) return;
        foreach (var (name, value) in fields.ToArray())
            if (value == null) fields.Remove(name); else _LeaveOutNulls(value);
    }
    void _Take(object? reply, Type type)
    {
        if (reply == null) throw new JsonException("the reply is empty");
        foreach (var field in Fields.Of(type)) field.SetValue(this, field.GetValue(reply));
    }
}

public sealed class WebAuthTokenReturn : WebReturnBase
{
    [JsonRequired] public Result finalRes = new();
    public sealed class Result
    {
        [JsonRequired] public string sdkUserID = "";
        [JsonRequired] public uint loginToken;
        public string sdkUsername = "";
    }
}

public sealed class WebLoginReturn : WebReturnBase
{
    [JsonRequired] public Result finalRes = new();
    public sealed class Result
    {
        [JsonRequired] public uint userID, loginTempID;
        [JsonRequired] public string gateIp = "", sdkUserID = "", desKey = "";
        [JsonRequired] public ushort gatePort, zoneId;
        public int platLoginErrNo, platformId;

        /// <summary>The gate's messages have a place for such a name and such a key.</summary>
        [JsonIgnore]
        public bool Fits =>
            Encoding.UTF8.GetByteCount(sdkUserID) <= DefineClientCmd.NAME_SIZE_MAX && desKey.Split(';').Length >= DefineClientCmd.GATE_SERVER_KEY_MAX;
    }
}

public sealed class WebCreateOrderReturn : WebReturnBase
{
    [JsonRequired] public Result finalRes = new();
    [JsonRequired] public Order qudaoOrderData = new();
    public sealed class Result
    {
        public bool isSucess;
        [JsonRequired] public string orderSeq = "";
    }
    public sealed class Order
    {
        public string msg = "";
        [JsonRequired] public int platformId, zoneId;
        [JsonRequired] public string sdkUserId = "", roleId = "", moneyTotal = "";
        public string productId = "";
    }
}

public sealed class WebVerifyPayReturn : WebReturnBase
{
    public Result finalRes = new();
    public sealed class Result { public bool isSucess; public int payCode; }
}
