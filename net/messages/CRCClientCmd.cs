/*
 * Declares the messages of the file check and the bug report, whose classes pass their number
 * through stCRCClientCmd to the common head. Only the bug report bears Sent, so Wire writes its
 * fields and reads none of them back.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 53: whether a client's files are whole, and what its player complains about.</summary>
public static class CRCClientCmd
{
    public enum eCRCType : byte { eCRCType_config, eCRCType_image, eCRCType_terrain, eCRCType_sound, eCRCType_max }

    public sealed class stCRCData { public uint mResource, mCrc, mSize; }

    public class stCRCClientCmd(byte number = 0) : stNullClientCmd(CRC_CLIENT_CMD, number);

    public const byte REQ_CRC_CLIENT = 1;
    public sealed class stReqCRCClientCmd() : stCRCClientCmd(REQ_CRC_CLIENT);

    public const byte RET_CRC_CLIENT = 2;
    public sealed class stRetCRCClientCmd() : stCRCClientCmd(RET_CRC_CLIENT)               // nobody has agreed yet on how its fields travel
    {
        public byte mType;
        public ushort mPos;
        public uint mVersion, crc, num;
        public stCRCData[]? info;
    }

    public const byte USER_BUG_COMMIT_CLIENT = 3;
    [Sent]
    public sealed class stUserBugCommitClientCmd() : stCRCClientCmd(USER_BUG_COMMIT_CLIENT)
    {
        public ushort mBug_type;
        public uint mUser_id;
        public ushort mBug_size;
        /// <summary>
        /// No Counted here, so the whole array travels whatever mBug_size says, starting 8 bytes
        /// after mBug_type.
        /// </summary>
        public byte[] mBug_content = new byte[BUG_CONTENT_MAX];
    }
}
