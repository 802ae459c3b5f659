/*
 * Defines the mail messages as classes whose public fields are the payload. The concrete messages
 * derive from stMailClientCmd, which hands stNullClientCmd the family number MAIL_CLIENT_CMD
 * together with the number from the constant beside the message. Packing and unpacking are
 * inherited and steered by the attributes on the fields; only stContentMailClientCmd adds a
 * reading step of its own. Lists travel as a count followed by that many stMailListInfo records.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 35: mail, with or without things in it.</summary>
public static class MailAuctionClientCmd
{
    public sealed class stMailListInfo : WireRecord
    {
        public uint mId;
        public byte mState;
        [Wide(NAME_SIZE_MAX)] public string mFromName = "", mTitle = "";
        public bool mbAccessory;
        public uint mCreateTime, mEndTime;
        public byte mType;
    }

    public class stMailClientCmd(byte number = 0) : stNullClientCmd(MAIL_CLIENT_CMD, number);

    public const byte SEND_MAIL_CLIENT = 3;
    public sealed class stSendMailClientCmd() : stMailClientCmd(SEND_MAIL_CLIENT)
    {
        public string mToName = "", mTitle = "", mText = "";
        public uint mSendMoney, mRecvMoney;
        public byte mMoneyType;
        public ushort mItemID;
        public uint mItemNum;
    }

    public const byte GET_LIST_MAIL_CLIENT_CMD = 5;
    public sealed class stGetListMailClientCmd() : stMailClientCmd(GET_LIST_MAIL_CLIENT_CMD);

    public const byte ADD_LIST_MAIL_CLIENT = 6;
    [Received]
    public sealed class stAddListMailClientCmd() : stMailClientCmd(ADD_LIST_MAIL_CLIENT)
    {
        /// <summary>
        /// The reader needs this count before it can size mInfo, so it has to stay ahead of the
        /// array. As a ushort it can announce at most 65,535 mails.
        /// </summary>
        public ushort mNum;
        [Counted(nameof(mNum))] public stMailListInfo[] mInfo = [];
    }

    public const byte OPEN_MAIL_CLIENT = 7;
    [Sent] public sealed class stOpenMailClientCmd() : stMailClientCmd(OPEN_MAIL_CLIENT) { public uint mMailID; }

    public const byte CONTENT_MAIL_CLIENT = 8;
    /// <summary>A mail with up to five kinds of things in it.</summary>
    [Received]
    public sealed class stContentMailClientCmd() : stMailClientCmd(CONTENT_MAIL_CLIENT)
    {
        public uint mMailID;
        [Wide(NAME_SIZE_MAX)] public string mTitle = "";
        public bool mAccessory;
        [Wide(MAIL_CONTENT_MAX)] public string mText = "";
        public uint mSendMoney, mRecvMoney;
        public byte mMoneyType;
        /// <summary>
        /// mItem[i] and mNum[i] describe the same slot, so both arrays must keep the same length.
        /// Held goes with fields that UnPackData fills by hand, because their values arrive
        /// interleaved and not as two arrays in a row.
        /// </summary>
        [Held] public ushort[] mItem = new ushort[5];
        [Held] public uint[] mNum = new uint[5];

        public override void UnPackData(ByteBuffer buffer)
        {
            // The ordinary fields come first in the buffer; reading the pairs before them would
            // shift everything that follows.
            base.UnPackData(buffer);
            // All five slots are read whatever mAccessory says: a ushort and then a uint per slot,
            // 6 bytes each, 30 in all. The tuple is evaluated from left to right, which keeps the
            // ushort ahead of the uint.
            for (int i = 0; i < mItem.Length; i++) (mItem[i], mNum[i]) = (buffer.ReadUShort(), buffer.ReadUInt());
        }
    }

    public const byte GET_ITEM_MAIL_CLIENT = 9, REMOVE_ITEM_MAIL_CLIENT = 10, DEL_MAIL_CLIENT = 11, NOTIFY_NEW_MAIL_CLIENT = 12;
    [Sent, Received] public sealed class stGetItemMailClientCmd() : stMailClientCmd(GET_ITEM_MAIL_CLIENT) { public uint mMailID; }
    [Sent, Received] public sealed class stRemoveItemMailClientCmd() : stMailClientCmd(REMOVE_ITEM_MAIL_CLIENT) { public uint mMailID; }
    [Sent, Received] public sealed class stDelMailClientCmd() : stMailClientCmd(DEL_MAIL_CLIENT) { public uint mMailID; }
    public sealed class stNotifyNewMailClientCmd() : stMailClientCmd(NOTIFY_NEW_MAIL_CLIENT);

    public const byte TURN_BACK_MAIL_CLIENT = 13;
    [Sent] public sealed class stTurnBackMailClientCmd() : stMailClientCmd(TURN_BACK_MAIL_CLIENT) { public uint mMailID; }
}
