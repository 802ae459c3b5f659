/*
 * Declares the messages for listing, creating, checking and entering with a character. The server
 * describes the characters in stUserInfoClientCmd, and the client creates one or logs in with
 * messages of its own. All pass their number through stSelectClientCmd, which adds the family.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 24: which character a player takes.</summary>
public static class SelectClientCmd
{
    /// <summary>
    /// Single bits, so they combine: 5 is CHARBASE_OK with CHARBASE_VIP. Test them with &amp; and
    /// not with ==.
    /// </summary>
    public const int CHARBASE_OK = 1, CHARBASE_FORBID = 2, CHARBASE_VIP = 4;               // marks of a character
    public const ushort MAX_CHARINFO = 1;                  // characters of one player

    public sealed class SelectUserInfo : WireRecord
    {
        public uint mId;
        /// <summary>
        /// One wider than the name in stCreateSelectClientCmd, so the two widths must not be
        /// swapped or merged.
        /// </summary>
        [Wide(NAME_SIZE_MAX + 1)] public string mName = "";
        public byte mProfession, mType, mSex;
        public ushort mLevel;
        public uint mMapid;
        [Wide(NAME_SIZE_MAX + 1)] public string mMapName = "";
        public ushort mCountry;
        public uint mBitmask;
        [Wide(NAME_SIZE_MAX + 1)] public string mCountryName = "";
    }

    public class stSelectClientCmd(byte number = 0) : stNullClientCmd(SELECT_CLIENT_CMD, number);

    public const byte USERINFO_SELECT_CLIENT = 1;
    [Received]
    public sealed class stUserInfoClientCmd() : stSelectClientCmd(USERINFO_SELECT_CLIENT)
    {
        /// <summary>
        /// The array has a fixed length, MAX_CHARINFO, and no count field. Each place gets a record
        /// at once, because a plain new array of this class would hold only nulls.
        /// </summary>
        public SelectUserInfo[] mCharInfo = [.. Enumerable.Range(0, MAX_CHARINFO).Select(_ => new SelectUserInfo())];
        public ushort mSize;
        /// <summary>
        /// mSize counts these bytes, not the characters above.
        /// </summary>
        [Counted(nameof(mSize))] public byte[] mData = [];
    }

    public const byte CREATE_SELECT_CLIENT = 2;
    [Sent]
    public sealed class stCreateSelectClientCmd() : stSelectClientCmd(CREATE_SELECT_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string mStrUserName = "";
        public byte mProfession, mCharType;
        public ushort mCountry;
        public byte mSex;
    }

    public const byte LOGIN_SELECT_CLIENT = 3;
    [Sent]
    public sealed class stLoginSelectClientCmd() : stSelectClientCmd(LOGIN_SELECT_CLIENT)
    {
        public byte mAsOrClient;
        public uint mCharNo;
        /// <summary>
        /// Fixed at 7 bytes, with no count field to announce another length; mFlashVersion is
        /// likewise fixed at 32.
        /// </summary>
        public byte[] mJpegPassport = new byte[7];
        public byte mBrowserType;
        public byte[] mFlashVersion = new byte[32];
    }

    public const byte CHECKNAME_SELECT_CLIENT = 5;
    [Sent, Received]
    public sealed class stCheckNameSelectClientCmd() : stSelectClientCmd(CHECKNAME_SELECT_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string mName = "";
        public byte mErr_code;
    }

    /// <summary>
    /// These four messages add no fields, so their number alone says what is meant.
    /// </summary>
    public const byte DELETE_SELECT_CLIENT = 4, RETURN_DELETE_SELECT_CLIENT = 6, UNREG_USER_SELECT_CLIENT = 7, DELETE_ERROR_SELECT_CLIENT = 8;
    public sealed class stDeleteSelectClientCmd() : stSelectClientCmd(DELETE_SELECT_CLIENT);
    public sealed class stReturnDeleteSelectClientCmd() : stSelectClientCmd(RETURN_DELETE_SELECT_CLIENT);
    public sealed class stUnregUserSelectClientCmd() : stSelectClientCmd(UNREG_USER_SELECT_CLIENT);
    public sealed class stDeleteErrorSelectClientCmd() : stSelectClientCmd(DELETE_ERROR_SELECT_CLIENT);

    public const byte FANG_CHEN_MI_SELECT_CLIENT = 9;
    /// <summary>Somebody has played for too long today.</summary>
    [Received] public sealed class stFangChenMiSelectClientCmd() : stSelectClientCmd(FANG_CHEN_MI_SELECT_CLIENT) { public byte mType; }
}
