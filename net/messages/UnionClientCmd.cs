/*
 * Defines the messages about unions as nested types, with enums for the numbers that belong to
 * them. Each message passes its own constant to stUnionClientCmd, which adds UNION_CLIENT_CMD, so
 * both numbers are settled at construction. Bodies are declared rather than coded: Sent and
 * Received mark directions, Wide gives a text its width, and Counted names the field that holds an
 * array's length. Only stReqUnionNameListClientCmd has packing code of its own, since its body can
 * be left out.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 21: unions of players.</summary>
public static partial class UnionClientCmd
{
    /// <summary>
    /// Left unsealed because the messages below derive from it. The default of 0 allows a bare
    /// instance, and no constant in this class is 0, so it cannot be mistaken for one of them. The
    /// constants have gaps, such as 4 and 9; what a new message needs is a number not yet used
    /// here.
    /// </summary>
    public class stUnionClientCmd(byte number = 0) : stNullClientCmd(UNION_CLIENT_CMD, number);

    public const byte UNION_STATUS_CHECK_CLIENT = 1;
    public sealed class stUnionStatusCheckClientCmd() : stUnionClientCmd(UNION_STATUS_CHECK_CLIENT);

    public const byte CREATE_UNION_CLIENT = 2;
    [Sent]
    public sealed class stCreateUnionClientCmd() : stUnionClientCmd(CREATE_UNION_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string UnionName = "";
        public byte picID;
    }

    public const byte SERVER_RETURN_UNION_CREATE_SUCCESS_CLIENT = 3;
    public sealed class stServerReturnUnionCheckClientCmd() : stUnionClientCmd(SERVER_RETURN_UNION_CREATE_SUCCESS_CLIENT);

    public const byte ALL_UNION_MEMBER_CLIENT = 5;
    [Received]
    public sealed class stAllUnionMemberClientCmd() : stUnionClientCmd(ALL_UNION_MEMBER_CLIENT)
    {
        public ushort size;
        /// <summary>
        /// Starts as an empty array, so code that walks it before anything has been read meets no
        /// null. The count is a ushort, which bounds one message at 65535 members; the name and
        /// applicant lists count in a byte and stop at 255.
        /// </summary>
        [Counted(nameof(size))] public stUnionRember[] memberList = [];
    }

    public const byte RETURN_UNION_MEMBER_INFO_CLIENT = 6;
    [Received]
    public sealed class stReturnUnionMemberInfoClientCmd() : stUnionClientCmd(RETURN_UNION_MEMBER_INFO_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string alias = "";
        public byte[] byPower = new byte[2];
    }

    public const byte ADD_MEMBER_TO_UNION_CLIENT = 7;
    [Sent, Received]
    public sealed class stAddMemberToUnionClientCmd() : stUnionClientCmd(ADD_MEMBER_TO_UNION_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string memberName = "";
        public uint memberID;
        [Wide(NAME_SIZE_MAX)] public string unionName = "";
        /// <summary>
        /// Begins at 0, which UNION_ADD_MEMBER calls QUESTION; ANSWER_YES is 1 and ANSWER_NO is 2.
        /// The same layout goes both ways, so by that enum a reply that leaves this field alone
        /// still reads as a question.
        /// </summary>
        public byte byState;
    }

    public const byte FIRE_MEMBER_FROM_UNION_CLIENT = 8;
    [Sent]
    public sealed class stFireMemberFromUnionClientCmd() : stUnionClientCmd(FIRE_MEMBER_FROM_UNION_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string memberName = "";
    }

    public const byte BROADCAST_MEMBER_INFO_CLIENT = 10;
    [Received]
    public sealed class stBroadcastMemberInfoClientCmd() : stUnionClientCmd(BROADCAST_MEMBER_INFO_CLIENT)
    {
        /// <summary>
        /// Nearly a stUnionRember, but with byStatus in front, no picID, and other names and order:
        /// isOnline for byOnline, wdOccupation for occupation, and occupation before level.
        /// Updating a member from it is therefore a copy field by field, with no source for picID.
        /// </summary>
        public byte byStatus, isOnline;
        public byte[] byPower = new byte[2];
        public uint dwCharID;
        [Wide(NAME_SIZE_MAX)] public string name = "", aliasname = "";
        public ushort wdOccupation, level;
        public uint exploit, contribute, active, dwLastDayActive, lastOfflineTime;
    }

    public const byte UNION_BASE_INFO_CLIENT = 11;
    [Received]
    public sealed class stUnionBaseInfoClientCmd() : stUnionClientCmd(UNION_BASE_INFO_CLIENT)
    {
        public uint unionID;
        [Wide(NAME_SIZE_MAX)] public string unionName = "", master = "";
        public byte level, maxLevel;
        /// <summary>
        /// qwExp and qwMaxExp are 64 bits wide while the daily figures are uint, so a daily figure
        /// widens into a total by itself, but the other way needs a cast that can drop high bits.
        /// </summary>
        public ulong qwExp;
        [Wide(UNION_DESCRIB_MAX)] public string note = "";
        public uint dwMana, dwAction, dwMoney, dwMemberNum, dwTotalGrade, dwBossAward, calltimes;
        public byte autoProcess;
        public ulong qwMaxExp;
        public uint dwMaxMember, dwMaxMoney, dwMaxJifen, dwBossAwardMoney, dwDailyExp, dwDailyMaxExp;
        public byte picID;
    }

    public const byte UNIONMEMBER_LEAVE_UNION_CLIENT = 12;
    public sealed class stUnionMemberLeaveClientCmd() : stUnionClientCmd(UNIONMEMBER_LEAVE_UNION_CLIENT);

    public const byte VOTELIST_UNION_CLIENT = 13;
    public sealed class stVoteListUnionClientCmd() : stUnionClientCmd(VOTELIST_UNION_CLIENT)
    {
        public string unionName = "";
        public uint dwSize;
        public byte flag;
        /// <summary>
        /// Null until somebody sets it, unlike the member list, which starts empty, so test it
        /// before use.
        /// </summary>
        public stUnionVoteRecord[]? data;
    }

    public const byte NOTE_UNION_CLIENT = 15;
    [Sent, Received]
    public sealed class stNoteUnionClientCmd() : stUnionClientCmd(NOTE_UNION_CLIENT)
    {
        [Wide(UNION_DESCRIB_MAX)] public string noteBuf = "";
    }

    public const byte UNION_MEMBER_POWER_CLIENT = 18;
    [Sent]
    public sealed class stUnionMemberPowerClientCmd() : stUnionClientCmd(UNION_MEMBER_POWER_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public byte byPower, byType;
    }

    public const byte QUESTION_UNION_CITY_INFO_CLIENT = 19;
    public sealed class stQuestionUnionCityInfoClientCmd() : stUnionClientCmd(QUESTION_UNION_CITY_INFO_CLIENT);

    public const byte RTN_UNION_SORT_CLIENT = 21;
    public sealed class stRtnUnionSortClientCmd() : stUnionClientCmd(RTN_UNION_SORT_CLIENT)
    {
        public byte byType;
        public uint num, totalNum;
        public stUnionSortInfo[]? data;
    }

    public const byte CONTRIBUTE_UNION_CLIENT = 22, REQ_UNION_MONEY_CLIENT = 23, REQUEST_ABJURATION_CITY_CLIENT = 26;
    public sealed class stContributeUnionClientCmd() : stUnionClientCmd(CONTRIBUTE_UNION_CLIENT) { public uint dwMoney; }
    public sealed class stReqUnionMoneyClientCmd() : stUnionClientCmd(REQ_UNION_MONEY_CLIENT);
    public sealed class stRequestAbjurationCityClientCmd() : stUnionClientCmd(REQUEST_ABJURATION_CITY_CLIENT);

    public const byte REQ_UNION_NAME_CLIENT = 27;
    [Sent] public sealed class stReqUnionNameClientCmd() : stUnionClientCmd(REQ_UNION_NAME_CLIENT) { public uint dwUnionID; }

    public const byte RTN_UNION_NAME_CLIENT = 28;
    [Received]
    public sealed class stRtnUnionNameClientCmd() : stUnionClientCmd(RTN_UNION_NAME_CLIENT)
    {
        public uint dwUnionID;
        [Wide(NAME_SIZE_MAX)] public string name = "";
    }

    public const byte REQ_UNION_NAME_LIST_CLIENT = 29;
    /// <summary>Without a question it is a head alone.</summary>
    [Sent]
    public sealed class stReqUnionNameListClientCmd() : stUnionClientCmd(REQ_UNION_NAME_LIST_CLIENT)
    {
        public byte num;
        [Counted(nameof(num))] public uint[]? dwUnionID;

        public override void PackData(ByteBuffer buffer)
        {
            // Leaves before base.PackData, so for null this method adds nothing to the buffer, not
            // even a num of 0, and num keeps the value of an earlier call. An empty array is a
            // different case: it sets num to 0 and is packed as usual.
            if (dwUnionID == null) return;
            // The length is taken from the array on each call, so callers need not set num. With 3
            // ids num becomes 3, with 255 it is full, and with 256 checked throws
            // OverflowException where a plain cast would wrap to 0. It has to come before the base
            // call, which would otherwise work with the old count, and a throw here comes before
            // anything is packed.
            num = checked((byte)dwUnionID.Length);
            base.PackData(buffer);
        }
    }

    public const byte RTN_UNION_NAME_LIST_CLIENT = 30;
    [Received]
    public sealed class stRtnUnionNameListClientCmd() : stUnionClientCmd(RTN_UNION_NAME_LIST_CLIENT)
    {
        public byte num;
        [Counted(nameof(num))] public unionlist[] list = [];
    }

    public const byte APPLY_FOR_ADD_UNION_CLIENT = 33;
    [Sent, Received]
    public sealed class stApplyForAddUnionClientCmd() : stUnionClientCmd(APPLY_FOR_ADD_UNION_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string pName = "";
        public uint dwUnionID, dwCharID;
        public ushort wdOccupation;
        public byte level;
        public uint dwApplyTime;
        public byte status;
    }

    public const byte REQ_APPLY_LIST_CLIENT = 34;
    public sealed class stReqApplyListClientCmd() : stUnionClientCmd(REQ_APPLY_LIST_CLIENT);

    public const byte RTN_APPLY_LIST_CLIENT = 35;
    [Received]
    public sealed class stRtnApplyListClientCmd() : stUnionClientCmd(RTN_APPLY_LIST_CLIENT)
    {
        public byte num;
        [Counted(nameof(num))] public stUnionApplicant[] list = [];
    }

    public const byte REQ_UNION_INFO_LIST_CLIENT = 36;
    [Sent, Received]
    public sealed class stReqUnionInfoListClientCmd() : stUnionClientCmd(REQ_UNION_INFO_LIST_CLIENT)
    {
        public uint dwPage, dwPageSize;
    }

    public const byte RTN_UNION_INFO_LIST_CLIENT = 37;
    [Received]
    public sealed class stRtnUnionInfoListClientCmd() : stUnionClientCmd(RTN_UNION_INFO_LIST_CLIENT)
    {
        /// <summary>
        /// A byte, so it can count 255 unions at most, whatever dwPageSize was asked for. totalNum
        /// is separate and wider, and the length of list is no substitute for it.
        /// </summary>
        public byte num;
        public uint totalNum, dwPage;
        [Counted(nameof(num))] public stUnionInfoApply[] list = [];
    }

    public const byte DISMISS_UNION_CLIENT = 38;
    public sealed class stDismissUnionClientCmd() : stUnionClientCmd(DISMISS_UNION_CLIENT);

    public const byte REQ_UNION_INFO_UNIQUE_CLIENT = 39;
    [Sent]
    public sealed class stReqUnionInfoUniqueClientCmd() : stUnionClientCmd(REQ_UNION_INFO_UNIQUE_CLIENT)
    {
        [Wide(NAME_SIZE_MAX)] public string unionName = "";
    }

    public const byte RTN_UNION_INOF_UNIQUE_CLIENT = 40;
    [Received]
    public sealed class stRtnUnionInfoUniqueClientCmd() : stUnionClientCmd(RTN_UNION_INOF_UNIQUE_CLIENT)
    {
        public uint dwUnionID;
        [Wide(NAME_SIZE_MAX)] public string name = "", masterName = "";
        public byte level;
        public uint memberNum, dwTotalGrade, dwMaxMember;
    }

    public const byte SET_UNION_AUTOPROSESS_CLIENT = 41, REQ_UNION_CALLMEMEBER_CLIENT = 42, RTN_UNION_CALLMEMBER_CLIENT = 43;
    [Sent] public sealed class stSetUnionAutoprocessClientCmd() : stUnionClientCmd(SET_UNION_AUTOPROSESS_CLIENT) { public byte status; }
    public sealed class stReqUnionCallMemberClientCmd() : stUnionClientCmd(REQ_UNION_CALLMEMEBER_CLIENT);
    [Received] public sealed class stRtnUnionCallMemberClientCmd() : stUnionClientCmd(RTN_UNION_CALLMEMBER_CLIENT) { public uint dwCharID; }

    public const byte ANSWER_UNION_CALLMEMEVER_CLIENT = 44;
    [Sent, Received]
    public sealed class stAnswerUnionCallMemberClientCmd() : stUnionClientCmd(ANSWER_UNION_CALLMEMEVER_CLIENT)
    {
        public uint dwCharID;
        /// <summary>
        /// Starts at 1, which eUNIONFORCALL calls REFUCE_FOR_CALL, as 0 is ACCEPT_FOR_CALL. By that
        /// enum a message whose status nobody set is a refusal, and accepting takes an explicit 0.
        /// </summary>
        public byte status = 1;
    }

    public const byte REQ_UNION_GET_ACTIVE_AWARD_CLIENT = 45;
    [Sent] public sealed class stReqUnionGetActiveAwardClientCmd() : stUnionClientCmd(REQ_UNION_GET_ACTIVE_AWARD_CLIENT) { public uint dwType; }

    public const byte UNION_WORSHIP_CLIENT = 46;
    [Sent, Received]
    public sealed class stUnionWorshipClientCmd() : stUnionClientCmd(UNION_WORSHIP_CLIENT)
    {
        public byte type;
        public uint dwCharID, num, money;
        public byte ret;
    }

    public const byte UNION_MERCENARY_LIST = 47;
    [Sent, Received]
    public sealed class stMercenaryListClientCmd() : stUnionClientCmd(UNION_MERCENARY_LIST)
    {
        public byte type;
        public ushort num;
        /// <summary>
        /// The class goes both ways, but this field is marked Received alone: the list belongs to
        /// the incoming message, while type and num have no such limit.
        /// </summary>
        [Received, Counted(nameof(num))] public stUserMercenary[] info = [];
    }

    public const byte DISPATCH_MERCENARY_CLIENT = 48;
    [Sent, Received]
    public sealed class stDispatchMercenaryClientCmd() : stUnionClientCmd(DISPATCH_MERCENARY_CLIENT)
    {
        public byte type;
        public ushort card;
    }

    public const byte HIRE_MERCENARY_CLIENT = 49;
    /// <summary>The card of another member fights for a while.</summary>
    [Sent, Received]
    public sealed class stHireMercenaryClientCmd() : stUnionClientCmd(HIRE_MERCENARY_CLIENT)
    {
        public uint dwCharID;
        public ushort card;
        public byte type, ret;
    }

    public const byte HIRE_MERCENARY_LIST = 50;
    [Received]
    public sealed class stHireMercenaryListClientCmd() : stUnionClientCmd(HIRE_MERCENARY_LIST)
    {
        public ushort num;
        [Counted(nameof(num))] public stHireMercenary[] info = [];
    }

    public enum UNIONPOWER
    {
        /// <summary>
        /// Plain ordinals from 0 to 13, not masks. Combining them with OR misleads: GENERAL is 1
        /// and OFFICIAL is 2, and together they make 3, which is SECOND.
        /// </summary>
        CHANGE_ALIAS, GENERAL, OFFICIAL, SECOND, MASTER, ADD_MEMBER, FIRE_MEMBER, DARE, NOTIFY, ACTIVITY, APPLYDEAL, CALLMEMBER,
        SETAUTOPROCESS, GETACTIVEAWARD
    }

    public enum UNION_ADD_MEMBER { QUESTION, ANSWER_YES, ANSWER_NO }

    public enum eUNIONMEMBER
    {
        /// <summary>
        /// ONLINE is 0 and OFFLINE is 1, the reverse of a yes-or-no flag, so a value from this enum
        /// must not be tested as if nonzero meant online.
        /// </summary>
        UNION_MEMBER_STATUS_ONLINE, UNION_MEMBER_STATUS_OFFLINE, UNION_MEMBER_STATUS_FIRE, UNION_MEMBER_STATUS_NEWMEMBER,
        UNION_MEMBER_STATUS_POWERCHANGE
    }

    public enum eUNIONMEMBER_POWER { QUESTION_UNION_MEMBER_POWER, RESPOND_UNION_MEMBER_POWER, SET_UNION_MEMBER_POWER }
    public enum eQUESTIONCITY { QUESTION_CITY_HOLD, QUESTION_CITY_DARE }
    /// <summary>
    /// Acceptance is 2 here, but 1 in UNION_ADD_MEMBER and 0 in eUNIONFORCALL, so the number of an
    /// answer means nothing without its own enum.
    /// </summary>
    public enum applyState { REQUEST_FOR_APPLY, DEAL_FOR_APPLY, ACCEPT_FOR_APPLY, REFUSE_FOR_APPLY }
    public enum eUNIONDO { NOPROCESS, ATUOACCEPT, AUTOREFUCE }
    public enum eUNIONFORCALL { ACCEPT_FOR_CALL, REFUCE_FOR_CALL }
    public enum eUNIONBOSS { UNION_BOSS }
    public enum eWORSHIP { WORSHIP_REQ, WORSHIP_GET, WORSHIP_FREE, WORSHIP_CARD, WORSHIP_GOLD }
    public enum eWorshipRet { eWorshipRet_unknow, eWorshipRet_ok, eWorshipRet_money, eWorshipRet_num, eWorshipRet_member }
    public enum eReqMercenayType { REQ_MERCENARY_PERSON, REQ_MERCENARY_UNION }
    public enum eMercernayType { eMercernay_dispath, eMercernay_recall }
    public enum HireMercenaryRet { HireMercenaryRet_unknow, HireMercenaryRet_ok, HireMercenaryRet_money, HireMercenaryRet_invalid }
    public enum eHireState { eHireState_new, eHireState_old }
}
