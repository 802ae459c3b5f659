/*
 * Declares the messages that list, change and search a player's relations. stRelation is the
 * shared record: the full list and the online search carry arrays of it, and the status message
 * carries a single one. Every message passes its number through stRelationClientCmd, which adds
 * the family.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 25: friends and foes.</summary>
public static class RelationClientCmd
{
    /// <summary>A related player.</summary>
    public sealed class stRelation : WireRecord
    {
        [Wide(NAME_SIZE_MAX)] public string mName = "";
        public byte mType, mInteractStatus, mOnline;
        [Received] public byte mGift_send_state, mGift_give_state;           // only servers tell of gifts
        public uint mUserid;
        public byte mUser_level;
        public uint mPower;
        /// <summary>
        /// Created with the record, so it is not null even before anything is filled in.
        /// </summary>
        public stUserHead mPicID = new();
    }

    public class stRelationClientCmd(byte number = 0) : stNullClientCmd(RELATION_CLIENT_CMD, number);

    public const byte RELATION_SEND_RELATIONLIST_CLIENT = 1;
    [Received]
    public sealed class stSendRelationListClientCmd() : stRelationClientCmd(RELATION_SEND_RELATIONLIST_CLIENT)
    {
        public byte mMemeNum;
        public ushort mSize;
        /// <summary>
        /// Its length is in mSize; mMemeNum is a value of its own and does not count this array.
        /// </summary>
        [Counted(nameof(mSize))] public stRelation[] mMember = [];
    }

    public const byte RELATION_STATUS_CLIENT = 3;
    /// <summary>One related player has changed.</summary>
    [Sent, Received]
    public sealed class stRelationStatusClientCmd() : stRelationClientCmd(RELATION_STATUS_CLIENT)
    {
        public byte mOp;
        /// <summary>
        /// This record travels both ways, which is why its gift fields carry their own Received
        /// mark: they belong only to the copy that comes from the server.
        /// </summary>
        public stRelation mData = new();
    }

    public const byte INTERACT_CLIENT = 6;
    [Sent]
    public sealed class stInteractClientCmd() : stRelationClientCmd(INTERACT_CLIENT)
    {
        public ushort mNum;
        /// <summary>
        /// Holds bare user ids, so one message can address several players at once.
        /// </summary>
        [Counted(nameof(mNum))] public uint[] mUserid = [];
    }

    public const byte INTERACT_STATUS_CLIENT = 7;
    [Received]
    public sealed class stInteractStatusClientCmd() : stRelationClientCmd(INTERACT_STATUS_CLIENT)
    {
        public byte mType, mStatus, mMemeNum;
        [Wide(NAME_SIZE_MAX)] public string mName = "";
    }

    public const byte REFLESH_INTERACT_CLIENT = 8;
    [Received] public sealed class stRefreshInteractClientCmd() : stRelationClientCmd(REFLESH_INTERACT_CLIENT) { public byte mValue; }

    public const byte SEARCH_ONLINE_CLIENT = 9;
    [Received]
    public sealed class stSearchOnlineClientCmd() : stRelationClientCmd(SEARCH_ONLINE_CLIENT)
    {
        public ushort mNum;
        [Counted(nameof(mNum))] public stRelation[] mInfo = [];
    }

    public enum eRELATION_TYPE { RELATION_TYPE_FRIEND, RELATION_TYPE_BAD, RELATION_TYPE_FALSE_FRIEND, RELATION_TYPE_ALL }
    /// <summary>
    /// Single bits that can be combined: 3 means GETTILI and GIVETILI together. A new member should
    /// take 8, not 5.
    /// </summary>
    public enum eRELATION_MOMO { RELATION_MOMO_GETTILI = 1, RELATION_MOMO_GIVETILI = 2, RELATION_MOMO_GETTED = 4 }
    /// <summary>
    /// Zero is RELATION_ADD, so an unset value reads as an addition.
    /// </summary>
    public enum RELATION { RELATION_ADD, RELATION_REMOVE, RELATION_UPDATE }
    public enum eSENDERRECEIVER { SENDER, RECEIVER }
    public enum eSFFlag { FAILED, GIVE_SUCCED, GET_SUCCED, OFFLINE, FAILED_LIMIT }
}
