/*
 * Describes the messages about cards as classes whose public fields are the layout; no reading or
 * writing is done here. A message class hands its own number to stCardClientCmd, which adds the
 * family number CARD_CLIENT_CMD and passes both to stNullClientCmd. The records derive from
 * WireRecord and travel inside messages, singly or in arrays. Arrays come in two forms: a list
 * with a count field ahead of it, tied to it by Counted, or a fixed number of slots set by the
 * initializer. Field type, field order and slot count therefore belong to the format shared with
 * the other end.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 11: cards, the units that fight.</summary>
public static partial class CardClinetCmd
{
    /// <summary>A card.</summary>
    public sealed class stCardInfo : WireRecord
    {
        /// <summary>
        /// By their C# widths the fields add up to 69 bytes: 2 + 4 + 4 + 7 + 16 + 2 + 20 + 12 + 2.
        /// Widening one, or changing an array length, also changes the messages that nest this
        /// record, such as stCardNpcInfoClientCmd with five of them.
        /// </summary>
        public ushort mCardId;
        public byte mSummoned, mStar, mQuality, mQualityState;
        public uint mExp;
        /// <summary>
        /// No count field goes with this array, so the seven slots are part of the layout and valid
        /// indexes are 0 to 6.
        /// </summary>
        public byte[] mSkillLevel = new byte[7];
        public uint mPower, mShenqi, mTongling, mZhouyin;
        public ushort mShellID;
        public ushort[] equip = new ushort[10];
        public uint validTime, fightCount, winFightCount;
        public ushort repairID;

        /// <summary>
        /// Wire.Copy takes the source first and the target second, so this object is overwritten
        /// and other is the one read.
        /// </summary>
        public void CopyData(stCardInfo other) => Wire.Copy(other, this);
    }

    /// <summary>A card's fight state.</summary>
    public sealed class stCardState : WireRecord { public ushort mId; public uint mHp, mMaxhp, mMp; public byte mState; }

    /// <summary>A card's attribute sheet.</summary>
    public sealed class stCardStateData : WireRecord
    {
        public ushort mCardID;
        public uint mdwUserID, mdwUserTempID, mMaxhp, mMaxmp, mMaxsp, mResumehp, mResumemp, mResumesp, mPdamage, mMaxpdamage, mMdamage,
            mMaxmdamage, mPdefence, mMdefence;
        /// <summary>
        /// Wider than the uint mExp of stCardInfo. Comparing the two is fine, as C# widens the
        /// uint, but storing this value in a uint needs a cast that can cut it off.
        /// </summary>
        public ulong mNextexp;
        public ushort mAttackspeed, mMovespeed;
        /// <summary>
        /// Signed, unlike the ushort fields around them, so these two can be negative and reach
        /// only 32767.
        /// </summary>
        public short mAttackrating, mAttackdodge;
        public ushort mBang, mBangdef, mCharm, mBangdamage, mTwodefence, mFatalrate, mHitRecovery, mXiXue, mNpcdamage, mStr, mInte, mDex;
        public uint mRealdam, mRealdef;
        public ushort mDpddam, mDmddam;
        public uint mAddPower;
        public uint[] mPluginexp = new uint[3];
        public uint mPower;
        /// <summary>
        /// The entries are signed, and the length of 24 stands only here, so loops do better with
        /// tankAttribute.Length than with a number of their own.
        /// </summary>
        public int[] tankAttribute = new int[24];

        public void CopyData(stCardStateData other) => Wire.Copy(other, this);
    }

    /// <summary>
    /// mMp is a ushort here but a uint in stCardState. Going from that record to this one needs a
    /// cast, and an unchecked cast wraps above 65535: 70000 would become 4464.
    /// </summary>
    public sealed class stChangeCardInfo : WireRecord { public ushort mId; public uint mHp, mMaxhp; public ushort mMp; }

    /// <summary>A card of a line-up.</summary>
    public sealed class stFightCardInfo : WireRecord
    {
        /// <summary>
        /// This record fills the fixed slots of three line-up messages, so a field added here
        /// lengthens them by ten or five times its size.
        /// </summary>
        public ushort mId;
        public byte mQuality, mState;
        public uint mHp, mMaxhp;
        public byte mIsMercenary;
        public ushort mMp;
    }

    public sealed class stPowerCardInfo : WireRecord { public ushort mId; public byte mIsMercenary; }

    /// <summary>A bond between cards.</summary>
    public sealed class stCardYuanInfo : WireRecord { public ushort mId; public byte mStar; public ushort mLevel; }

    /// <summary>
    /// Has no fields and, unlike the records above, no WireRecord base, so it cannot be passed
    /// where a WireRecord is asked for.
    /// </summary>
    public sealed class stExpCardInfo;

    /// <summary>
    /// The derived classes pass their own constant as number. The default 0 is not the number of
    /// any message declared in this family, so an object made without an argument matches none of
    /// them.
    /// </summary>
    public class stCardClientCmd(byte number = 0) : stNullClientCmd(CARD_CLIENT_CMD, number);

    /// <summary>
    /// The number tells the message apart within its family. Changing it still compiles, but the
    /// other end would no longer recognise the message.
    /// </summary>
    public const byte CARD_INFO_CLIENT = 1;
    [Received]
    public sealed class stCardInfoClientCmd() : stCardClientCmd(CARD_INFO_CLIENT)
    {
        /// <summary>
        /// The count stands ahead of its list so that it is known when the list is reached. The
        /// list starts as [] and not null, so it can be walked before anything has been read;
        /// nameof keeps the link intact when the field is renamed.
        /// </summary>
        public ushort mNum;
        [Counted(nameof(mNum))] public stCardInfo[] mInfo = [];
    }

    public const byte LEVEL_UP_CARD_CLIENT = 2;
    [Sent, Received]
    public sealed class stLevelUpCardClientCmd() : stCardClientCmd(LEVEL_UP_CARD_CLIENT)
    {
        /// <summary>
        /// One class serves both directions, so the fields describe the outgoing and the incoming
        /// message alike, and a field added for one direction is there in the other too.
        /// </summary>
        public byte mType;
        public ushort mId, mNum;
        public byte mRet;
    }

    public const byte UP_CARD_CLIENT = 3;
    [Received]
    public sealed class stUpCardClientCmd() : stCardClientCmd(UP_CARD_CLIENT)
    {
        public ushort mCard;
        public byte mType;
        public uint mValue;
    }

    public const byte CHANGE_CARD_CLIENT = 4, USE_CARD_EXP_CLIENT = 5, REQ_CARD_LIST_CLIENT = 6;
    [Sent] public sealed class stChangeCardClientCmd() : stCardClientCmd(CHANGE_CARD_CLIENT) { public ushort mCard; }
    public sealed class stUseCardExpClientCmd() : stCardClientCmd(USE_CARD_EXP_CLIENT);
    [Sent] public sealed class stReqCardListClientCmd() : stCardClientCmd(REQ_CARD_LIST_CLIENT) { public byte mType; }

    public const byte FIGHT_CARD_LIST_CLIENT = 7;
    public sealed class stFightCardListClientCmd() : stCardClientCmd(FIGHT_CARD_LIST_CLIENT)
    {
        public byte mType;
        public ushort mCurCard;
        public byte mChangeCD, mMaxChangeCD;
        /// <summary>
        /// The initializer makes ten null slots, not ten cards, so a slot has to be filled before
        /// its fields are used.
        /// </summary>
        public stFightCardInfo[] cards = new stFightCardInfo[10];
    }

    public const byte REQ_CARD_STATE_DATA = 8;
    /// <summary>
    /// The answer is stRetCardStateDataClientCmd, number 9. Its sheet has an mCardID of its own, by
    /// which it can be matched to the card asked for here.
    /// </summary>
    [Sent] public sealed class stReqCardStateDataClientCmd() : stCardClientCmd(REQ_CARD_STATE_DATA) { public ushort mCardID; }

    public const byte RET_CARD_STATE_DATA = 9;
    [Received]
    public sealed class stRetCardStateDataClientCmd() : stCardClientCmd(RET_CARD_STATE_DATA)
    {
        public stCardStateData mStateData = new();
    }

    public const byte REQ_CARD_GET_DATA = 10;
    [Received]
    public sealed class stReqCardGetClientCmd() : stCardClientCmd(REQ_CARD_GET_DATA)
    {
        public byte mType;
        public ushort mCardID, mCardNum, mItem, mCardStar;
    }

    public const byte NOTIFY_NEW_DATA_CLIENT = 11;
    [Received] public sealed class stNotifyNewDataClientCmd() : stCardClientCmd(NOTIFY_NEW_DATA_CLIENT) { public byte mType; }

    public const byte NOTIFY_COPY_NPC_STEP_CLIENT = 12;
    [Sent, Received]
    public sealed class stNotifyCopyNpcStepClientCmd() : stCardClientCmd(NOTIFY_COPY_NPC_STEP_CLIENT)
    {
        public byte mStep;
        public uint mGameTime;
        public byte mMaxStep;
        public ushort mNpcID, mNpcX, mNpcY;
        /// <summary>
        /// One larger than the names sized NAME_SIZE_MAX, such as stCardNpcInfoClientCmd.name. The
        /// size is part of the layout, so the two forms cannot be exchanged.
        /// </summary>
        [Wide(NAME_SIZE_MAX + 1)] public string mNpcName = "";
        public ushort mSkill, mCopyID;
    }

    public const byte CARD_SKILL_ACTION_CLIENT = 13;
    [Received]
    public sealed class stCardSkillActionClientCmd() : stCardClientCmd(CARD_SKILL_ACTION_CLIENT)
    {
        /// <summary>
        /// The type comes before the card here, the reverse of stUpCardClientCmd. The fields have
        /// the same names and types, yet the two layouts are not interchangeable.
        /// </summary>
        public byte mType;
        public ushort mCard;
        public uint mValue;
    }

    public const byte CHANGE_CARD_LIST_CLIENT = 14;
    [Received]
    public sealed class stChangeCardListClientCmd() : stCardClientCmd(CHANGE_CARD_LIST_CLIENT)
    {
        /// <summary>
        /// Five slots with no count field; they are null until filled.
        /// </summary>
        public stChangeCardInfo[] mCards = new stChangeCardInfo[5];
    }

    public const byte M_FIGHT_CARD_LIST_CLIENT = 15;
    /// <summary>The cards that go into a fight.</summary>
    [Sent, Received]
    public sealed class stMobileFightCardListClientCmd() : stCardClientCmd(M_FIGHT_CARD_LIST_CLIENT)
    {
        public byte mType;
        public ushort mCurCard;
        public byte mChangeCD, mMaxChangeCD;
        /// <summary>
        /// The fields match stFightCardListClientCmd except that this array has five slots where
        /// that one has ten. Code that handles both should go by the array's Length.
        /// </summary>
        public stFightCardInfo[] mCards = new stFightCardInfo[5];
    }

    public const byte CARD_STATE_INFO_CLIENT = 16;
    [Sent, Received]
    public sealed class stCardStateInfoClientCmd() : stCardClientCmd(CARD_STATE_INFO_CLIENT)
    {
        public byte mType;
        public ushort mNum;
        [Counted(nameof(mNum))] public stCardState[] mInfo = [];
    }

    public const byte PK_FIGHT_CARD_LIST_CLIENT = 17;
    [Received]
    public sealed class stPKCardListClientCmd() : stCardClientCmd(PK_FIGHT_CARD_LIST_CLIENT)
    {
        /// <summary>
        /// Starts directly with the current card: there is no mType in front as in
        /// stMobileFightCardListClientCmd, so one cannot be read as the other.
        /// </summary>
        public ushort mCurCard;
        public byte mChangeCD, mMaxChangeCD;
        public stFightCardInfo[] mCards = new stFightCardInfo[5];
    }

    public const byte CARD_YUAN_LIST_CLIENT = 18;
    [Received]
    public sealed class stCardYuanListClientCmd() : stCardClientCmd(CARD_YUAN_LIST_CLIENT)
    {
        public byte mType;
        public ushort mNum;
        [Counted(nameof(mNum))] public stCardYuanInfo[] mInfo = [];
    }

    public const byte FIGHT_CARD_POWER_CLIENT = 19;
    [Sent, Received]
    public sealed class stReqFightCardPowerClientCmd() : stCardClientCmd(FIGHT_CARD_POWER_CLIENT)
    {
        public byte mType;
        /// <summary>
        /// The power stands once, ahead of the count, and belongs to the message; the entries hold
        /// only an id and the mercenary byte.
        /// </summary>
        public uint mPower;
        public ushort mNum;
        [Counted(nameof(mNum))] public stPowerCardInfo[] mInfo = [];
    }

    /// <summary>
    /// The numbers jump from 21 to 30, so a new message needs an explicit number and cannot simply
    /// count on from the last one.
    /// </summary>
    public const byte NOTIFY_MARK_CLIENT = 20, EXCHANGE_CARD_LIST_CLIENT = 21, CHANGE_SHELL_CLIENT = 30, LOAD_CLIPSHELL_CLIENT = 31;
    [Received] public sealed class stNotifyMarkClientCmd() : stCardClientCmd(NOTIFY_MARK_CLIENT) { public uint mMark; }
    [Sent] public sealed class stExchangeCardListClientCmd() : stCardClientCmd(EXCHANGE_CARD_LIST_CLIENT) { public byte mType1, mType2; }
    [Sent, Received] public sealed class stChangeShellClientCmd() : stCardClientCmd(CHANGE_SHELL_CLIENT) { public ushort mTankID, mShellID; }
    [Sent, Received] public sealed class stLoadClipShellClientCmd() : stCardClientCmd(LOAD_CLIPSHELL_CLIENT) { public byte mLoadShellFlag; }

    public const byte SHELL_COUNT_CLIENT = 32;
    [Received]
    public sealed class stShellCountClientCmd() : stCardClientCmd(SHELL_COUNT_CLIENT)
    {
        public uint mShellCount;
        public byte mClipCount;
    }
}
