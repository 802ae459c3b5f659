/*
 * Defines the messages and codes around logging in: version check, zone and country lists, login
 * by session, and the server's answer. A refusal brings a code, while success brings ids, an
 * address, a port and a key for the gate. stPasswdLogonClientCmd then carries ids of the same
 * names, which ties the later logon to that answer. The message classes pass their number through
 * stLoginClientCmd, which adds the family LOGIN_CLIENT_CMD. Three platform messages bear no
 * direction mark.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 1: how a player comes in.</summary>
public static class LoginClientCmd
{
    /// <summary>
    /// The number that a new stUserVerifyVerClientCmd carries unless the caller sets another.
    /// </summary>
    public const uint VERIFY_GAME_VERSION = 1999;

    /// <summary>Why a server lets nobody in.</summary>
    public enum eLoginReturn : byte
    {
        /// <summary>
        /// Zero is the unknown reason and not success, because success has a message of its own.
        /// The values run from 0 to 6 and go on at 12 and 13, so a table of texts indexed by the
        /// code needs room for the gap. The byte base matches mByReturnCode.
        /// </summary>
        eLoginReturn_unknown, eLoginReturn_db, eLoginReturn_idinuse, eLoginReturn_idinclose, eLoginReturn_gateway_err, eLoginReturn_usermax, eLoginReturn_waitactive,
        eLoginReturn_name_err = 12, eLoginReturn_user_err
    }
    /// <summary>
    /// Unlike eLoginReturn, this enum uses 0 for success, so the two codes must not be tested in
    /// the same way.
    /// </summary>
    public enum ePayRet : byte { ePayRet_ok, ePayRet_db, ePayRet_exist, ePayRet_nouser }
    /// <summary>Why a server sends somebody away.</summary>
    public enum eKickType : byte { eKickType_fangchenmi, eKickType_myself, eKickType_gm, eKickType_mergeServer, eKickType_notready }

    public sealed class Country_Info : WireRecord
    {
        public uint mId;
        public byte mEnableRegister, mEnableLogin;
        [Wide(NAME_SIZE_MAX)] public string mStrName = "";
    }

    public sealed class stLoginZone : WireRecord
    {
        public ushort mZoneID;
        [Wide(NAME_SIZE_MAX)] public string mZoneName = "";
        [Wide(NODE_IPADDR_MAX)] public string mZoneIPAddr = "";
    }

    public class stLoginClientCmd(byte number = 0) : stNullClientCmd(LOGIN_CLIENT_CMD, number);

    public const byte USER_VERIFY_VER_CLIENT = 1;
    /// <summary>
    /// The same class goes both ways and has its version filled in from the start. A received
    /// mVersion therefore says something just after the message has been read; before that it
    /// equals the client's own number.
    /// </summary>
    [Sent, Received] public sealed class stUserVerifyVerClientCmd() : stLoginClientCmd(USER_VERIFY_VER_CLIENT) { public uint mVersion = VERIFY_GAME_VERSION; }

    public const byte SERVER_RETURN_LOGIN_FAILED_CLIENT = 3;
    [Received]
    public sealed class stServerReturnLoginFailedClientCmd() : stLoginClientCmd(SERVER_RETURN_LOGIN_FAILED_CLIENT) { public byte mByReturnCode, mByweekCountry; }

    public const byte SERVER_RETURN_LOGIN_OK_CLIENT = 4;
    /// <summary>Where the gate is, and the key that opens it.</summary>
    [Received]
    public sealed class stServerReturnLoginSuccessClientCmd() : stLoginClientCmd(SERVER_RETURN_LOGIN_OK_CLIENT)
    {
        /// <summary>
        /// stPasswdLogonClientCmd declares its two ids in the opposite order, so copy them by name
        /// and not by position.
        /// </summary>
        public uint mdwUserID, mLoginTempID;
        [Wide(IP_ADD_MAX)] public string mStrIP = "";
        public ushort mPort;
        /// <summary>
        /// Has its full length of GATE_SERVER_KEY_MAX from construction on, so the array is not
        /// null even before the message is read; its length says nothing about whether a key has
        /// arrived.
        /// </summary>
        public byte[] mKey = new byte[GATE_SERVER_KEY_MAX];
    }

    public const byte PASSWD_LOGON_USERCMD_CLIENT = 5;
    [Sent]
    public sealed class stPasswdLogonClientCmd() : stLoginClientCmd(PASSWD_LOGON_USERCMD_CLIENT)
    {
        public uint mLoginTempID, mdwUserID;
        [Wide(NAME_SIZE_MAX)] public string mStrName = "";
        /// <summary>
        /// Both are ushort, as is mZoneID in stLoginZone, so a zone from the list fits without a
        /// cast.
        /// </summary>
        public ushort mZone, mSeq;
        public byte mAsOrClient;
    }

    public const byte SERVER_RETURN_COUNTRY_INFO_CLIENT = 12;
    [Received]
    public sealed class stCountryInfoClientCmd() : stLoginClientCmd(SERVER_RETURN_COUNTRY_INFO_CLIENT)
    {
        public ushort mSize;
        /// <summary>
        /// mSize counts countries, not bytes, so mSize 4 goes with four Country_Info entries.
        /// </summary>
        [Counted(nameof(mSize))] public Country_Info[] mCountryinfo = [];
    }

    public const byte SESSION_KEY_LOGIN_CLIENT = 13;
    [Sent]
    public sealed class stSessionKeyLoginClientCmd() : stLoginClientCmd(SESSION_KEY_LOGIN_CLIENT)
    {
        [Wide(ACCOUNT_SIZE_MAX)] public string mStrName = "";
        public ushort mSessionType, mZone;
        public byte mWangtong, mIsChild;
    }

    // Nobody has agreed yet on how the fields of these three travel.
    public const byte REQ_PLATFORM_PAY_CLIENT = 14, RET_PLATFORM_PAY_CLIENT = 15, CLIENT_URL_CLIENT = 16;
    public sealed class stReqPlatformPayLoginClientCmd() : stLoginClientCmd(REQ_PLATFORM_PAY_CLIENT)
    {
        public string mStrName = "", mPayseq = "";
        /// <summary>
        /// mZone is a uint here but a ushort in the two login messages, so taking it from here to
        /// them needs a cast, which drops what lies above 65535.
        /// </summary>
        public uint mMoney, mPlatMoney, mZone;
        public ushort mSessionType;
    }
    public sealed class stRetPlatformPayLoginClientCmd() : stLoginClientCmd(RET_PLATFORM_PAY_CLIENT) { public byte mRet; }
    public sealed class stClientUrlLoginClientCmd() : stLoginClientCmd(CLIENT_URL_CLIENT) { public string mUrl = ""; }

    public const byte LOGIN_ZONE_LIST_CLIENT = 17;
    [Sent, Received]
    public sealed class stLoginZoneListClientCmd() : stLoginClientCmd(LOGIN_ZONE_LIST_CLIENT)
    {
        /// <summary>
        /// Has no initial value, unlike mVersion in stUserVerifyVerClientCmd, so it is 0 until
        /// someone sets it.
        /// </summary>
        public uint mVersion;
        public ushort mZoneNum;
        /// <summary>
        /// Absent = true goes with a nullable array that starts as null, not as the empty one that
        /// the other counted lists use. Readers have to check for null before looping, and a
        /// request can leave the list unset, since Received stands on this field alone.
        /// </summary>
        [Received, Counted(nameof(mZoneNum), Absent = true)] public stLoginZone[]? mZoneList;
    }
}
