namespace Orvelund.Game;

// What servers and the older rows of the tables count with.
partial class AllCommonData
{
    public const uint INVALID_RES_ID = uint.MaxValue, INVALID_GUID = uint.MaxValue;
    public const byte INVALID_SKILL_SEQ = byte.MaxValue;
    public const float cServerPropertyParam = 0.0001f, C2S_PARAM_PERCENT = 100, S2C_PARAM_PERCENT = 0.01f;
    public const float cMoveStopMinDis = 0.001f;
    public const uint cMaxSelectBoxNum = 3;
    public const int GameFPS = 60;

    /// <summary>By an item's quality: white, white, green, blue, purple, orange.</summary>
    public static readonly string[] ItemColorDefine = ["[ffffffff]", "[ffffffff]", "[3ee10bff]", "[3174fcff]", "[d83effff]", "[ff9600ff]"];
}
