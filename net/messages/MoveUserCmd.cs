/*
 * Defines the movement messages as plain data classes. A concrete message passes its own number to
 * stMoveUserCmd, which adds MOVE_CLIENT_CMD and hands both to stNullClientCmd, so a message is
 * known by that pair. Sent and Received mark the directions in which a message travels, and
 * Counted names the field that holds a list's length. The classes carry no logic of their own. A
 * new message needs a number that is still free within this family.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 6: who moves on a map.</summary>
public static class MoveUserCmd
{
    /// <summary>
    /// The three names are byte arrays, not strings, and start as null, so a reader has to check
    /// them before decoding.
    /// </summary>
    public sealed class t_LandMass
    {
        public byte[]? groupName, countryName, cityName;
        public ushort wdOnlineUser;
        public byte byAvailable;
        public uint price;
    }

    public class stMoveUserCmd(byte number = 0) : stNullClientCmd(MOVE_CLIENT_CMD, number);

    public const byte USERMOVE_MOVE_CLIENT = 2;
    [Sent, Received]
    public sealed class stUserMoveMoveClientCmd() : stMoveUserCmd(USERMOVE_MOVE_CLIENT)
    {
        public uint dwUserTempID;
        /// <summary>
        /// Go by the declared types, not the prefixes: all three are ushort here, while bySpeed in
        /// stNpcMoveMoveClientCmd is a byte. Casting a speed of 300 to that byte would leave 44.
        /// </summary>
        public ushort byDirect, bySpeed, byTargetSpeed;
        public uint gunDirect, x, y;
    }

    public const byte SAFE_ZONE_MOVE_CLIENT = 3;
    [Received] public sealed class stSafeZoneMoveClientCmd() : stMoveUserCmd(SAFE_ZONE_MOVE_CLIENT) { public byte safe; }

    public const byte USER_CHANGE_DIR_CLIENT = 4;
    [Sent, Received]
    public sealed class stUserChangeDirClientCmd() : stMoveUserCmd(USER_CHANGE_DIR_CLIENT)
    {
        public byte type;
        public uint dwUserTempID, gunDirect;
        public short turrentDirect;
    }

    public const byte COLLIDE_MOVE_CLIENT = 5;
    [Sent, Received]
    public sealed class stCollideMoveClientCmd() : stMoveUserCmd(COLLIDE_MOVE_CLIENT)
    {
        public uint dwMoveTempID, dwUserTempID;
        public ushort byDirect;
        /// <summary>
        /// This message carries two pairs of coordinates, x with y and xMove with yMove, so take
        /// care not to swap them when filling it.
        /// </summary>
        public uint gunDirect, x, y, xMove, yMove;
    }

    public const byte USER_CHANGE_CAMERA_CLIENT = 6;
    [Sent, Received] public sealed class stUserChangeCameraClientCmd() : stMoveUserCmd(USER_CHANGE_CAMERA_CLIENT) { public ushort byDirect; }

    public const byte USERINSTANTJUMP_MOVE_CLIENT = 10;
    public sealed class stUserInstantJumpMoveClientCmd() : stMoveUserCmd(USERINSTANTJUMP_MOVE_CLIENT)
    {
        public uint dwUserTempID, dwNextScreenPosition;
        public ushort wdNextOffsetX, wdNextOffsetY;
    }

    public const byte NPCMOVE_MOVE_CLIENT = 20;
    [Received]
    public sealed class stNpcMoveMoveClientCmd() : stMoveUserCmd(NPCMOVE_MOVE_CLIENT)
    {
        public uint dwNpcTempID;
        public ushort byDirect;
        public byte bySpeed;
        public uint x, y;
    }

    public const byte SITDOWN_MOVE_CLIENT = 33;
    public sealed class stSitDownMoveClientCmd() : stMoveUserCmd(SITDOWN_MOVE_CLIENT);

    public const byte USERVIEW_MOVE_CLIENT = 35;
    [Sent, Received]
    public sealed class stUserViewMoveClientCmd() : stMoveUserCmd(USERVIEW_MOVE_CLIENT)
    {
        public uint mUserId;
        public byte mCount;
        /// <summary>
        /// The length sits in a byte, so one message can describe at most 255 ids; a count of 256
        /// cast to byte becomes 0.
        /// </summary>
        [Counted(nameof(mCount))] public uint[] mAllInSightList = [];
    }

    public const byte CHANGE_STATE_MOVE_CLIENT = 40;
    [Received]
    public sealed class stChangeStateMoveClientCmd() : stMoveUserCmd(CHANGE_STATE_MOVE_CLIENT)
    {
        public uint mNpcId;
        public byte mState;
    }

    public const byte FIGHT_ESCAPE_MOVE_CLIENT = 41;
    [Sent, Received] public sealed class stFightEscapeMoveClientCmd() : stMoveUserCmd(FIGHT_ESCAPE_MOVE_CLIENT) { public uint mEscapeTime; }
}
