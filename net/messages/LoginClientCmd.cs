using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 1: how a player comes in.</summary>
public static class LoginClientCmd
{
    public const uint VERIFY_GAME_VERSION = 1999;

    public sealed class stLoginZone : WireRecord
    {
        public ushort mZoneID;
        [Wide(NAME_SIZE_MAX)] public string mZoneName = "";
        [Wide(NODE_IPADDR_MAX)] public string mZoneIPAddr = "";
    }

    public class stLoginClientCmd(byte number = 0) : stNullClientCmd(LOGIN_CLIENT_CMD, number);

    public const byte USER_VERIFY_VER_CLIENT = 1;
    [Sent, Received] public sealed class stUserVerifyVerClientCmd() : stLoginClientCmd(USER_VERIFY_VER_CLIENT) { public uint mVersion = VERIFY_GAME_VERSION; }

    public const byte LOGIN_ZONE_LIST_CLIENT = 17;
    [Sent, Received]
    public sealed class stLoginZoneListClientCmd() : stLoginClientCmd(LOGIN_ZONE_LIST_CLIENT)
    {
        public uint mVersion;
        public ushort mZoneNum;
        [Received, Counted(nameof(mZoneNum), Absent = true)] public stLoginZone[]? mZoneList;
    }
}
