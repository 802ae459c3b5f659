/*
 * Declares the quest family of messages as data classes, along with lookups for event names and
 * quest flags. Each message class hands its own number to stQuestClientCmd, which adds
 * QUEST_CLIENT_CMD and passes both to stNullClientCmd, so a message has its identity from
 * construction and inherits mQuestId. Attributes describe the layout: Sent and Received give the
 * direction, Wide gives a text a fixed width, and Counted names the field that holds a list's
 * length. Two pieces must be kept in step by hand: the events table with eQuestEvent, and the 128
 * bytes of a Var with the flag limit.
 */
using static Orvelund.Net.DefineClientCmd;
using static Orvelund.Net.ItemClientCmd;
using static Orvelund.Net.PaiHangClientCmd;

namespace Orvelund.Net;

/// <summary>Family 23: quests that the server drives.</summary>
public static class QuestClientCmd
{
    /// <summary>A variable of a quest. Some hold a text, some 1024 flags.</summary>
    public sealed class Var : WireRecord
    {
        /// <summary>
        /// The width comes from the enum, and the cast is needed because C# does not turn a nonzero
        /// enum constant into an int by itself.
        /// </summary>
        [Wide((int)QuestVarsEmun.MAX_NSIZE)] public string name = "";
        /// <summary>
        /// Holds 128 bytes, which is room for 1024 flags, the same limit that setAllVar and
        /// isSetAllVar check against.
        /// </summary>
        public byte[] bvalue = new byte[(int)QuestVarsEmun.MAX_VSIZE];

        /// <summary>
        /// Converts bvalue again on each read, so a later change to the bytes shows up here. It
        /// makes sense only for a variable that holds text, not flags.
        /// </summary>
        public string value => ByteBuffer.BytesToString(bvalue);
    }

    /// <summary>
    /// The id has 16 bits here, while mQuestId in the messages has 32.
    /// </summary>
    public sealed class stQuestInfo : WireRecord { public ushort id; public uint start; }

    public sealed class stNewActiveInfo : WireRecord
    {
        /// <summary>
        /// This id has 32 bits, so it does not fit in the 16-bit id of stQuestInfo.
        /// </summary>
        public uint id;
        [Wide(NAME_SIZE_MAX)] public string title = "";
        public uint startTime, endTime;
        public byte type, hasitem, state;
    }

    /// <summary>What a card has done in a fight.</summary>
    public sealed class stCompareCard : WireRecord { public ushort id; public byte level, star, quality; public uint damage; }

    public sealed class stActiveNormalInfo { public uint active, activeScore, activeRank; }

    /// <summary>Every message of the family begins with its quest.</summary>
    [Sent, Received] public class stQuestClientCmd(byte number = 0) : stNullClientCmd(QUEST_CLIENT_CMD, number) { public uint mQuestId; }

    public const byte QUEST_INFO_CLIENT = 1;
    public sealed class stQuestInfoClientCmd() : stQuestClientCmd(QUEST_INFO_CLIENT)
    {
        /// <summary>
        /// Both byte arrays are null until somebody fills them, so check before use.
        /// </summary>
        public byte[]? name;
        public byte newOne;
        public uint start;
        public byte[]? info;
    }

    public const byte QUEST_VARS_CLIENT = 2;
    [Received]
    public sealed class stQuestVarsClientCmd() : stQuestClientCmd(QUEST_VARS_CLIENT)
    {
        /// <summary>
        /// A byte counts the variables, so one message can describe at most 255 of them.
        /// </summary>
        public byte varType, count;
        [Counted(nameof(count))] public Var[] vars_list = [];
    }

    public const byte REQUEST_QUEST_CLIENT = 3;
    [Sent]
    public sealed class stRequestQuestClientCmd() : stQuestClientCmd(REQUEST_QUEST_CLIENT)
    {
        /// <summary>
        /// The target is text of width 16 here; stNewRequestQuestClientCmd names its target by a
        /// type and a numeric eventID instead.
        /// </summary>
        [Wide(16)] public string target = "";
        public byte offset;
    }

    /// <summary>
    /// Numbers need not follow each other: in this family 6 to 8 and 20 to 29 have no message. Pick
    /// one that is free when adding a message, since family and number together tell messages
    /// apart.
    /// </summary>
    public const byte ABANDON_QUEST_CLIENT = 4, CART_CONTROL_QUEST_CLIENT = 5, REQ_QUEST_DESC_CLIENT = 9;
    public sealed class stAbandonQuestClientCmd() : stQuestClientCmd(ABANDON_QUEST_CLIENT);
    public sealed class stCartControlQuestClientCmd() : stQuestClientCmd(CART_CONTROL_QUEST_CLIENT);
    /// <summary>
    /// The 16-bit quest stands beside the inherited 32-bit mQuestId; they are separate fields and
    /// setting one leaves the other alone.
    /// </summary>
    public sealed class stReqQuestDescClientCmd() : stQuestClientCmd(REQ_QUEST_DESC_CLIENT) { public ushort quest, size; public byte[]? desc; }

    public const byte REQ_CLEAR_DAY_VARS_QUEST_CLIENT = 10, REQ_FIN_QUEST_SET_CLIENT = 11;
    public sealed class stReqClearDayVarsQuestClientCmd() : stQuestClientCmd(REQ_CLEAR_DAY_VARS_QUEST_CLIENT);
    public sealed class stReqFinQuestSetClientCmd() : stQuestClientCmd(REQ_FIN_QUEST_SET_CLIENT) { public ushort num; public ushort[]? info; }

    public const byte REQ_ACTIVE_NORMAL_LIST_CLIENT = 12;
    public sealed class stReqActiveNormalListClientCmd() : stQuestClientCmd(REQ_ACTIVE_NORMAL_LIST_CLIENT)
    {
        public ushort num;
        public stActiveNormalInfo[]? info;
    }

    public const byte REQ_QUEST_INFO_QUEST_CLIENT = 13;
    public sealed class stReqQuestInfoQuestClientCmd() : stQuestClientCmd(REQ_QUEST_INFO_QUEST_CLIENT);

    public const byte REQ_DAZHUANPAN_AWARD_QUEST_CLIENT = 14;
    /// <summary>The wheel of fortune.</summary>
    public sealed class stReqDaZhuanPanAwardQuestClientCmd() : stQuestClientCmd(REQ_DAZHUANPAN_AWARD_QUEST_CLIENT)
    {
        public ushort dazhuanpan, score;
    }

    public const byte REQ_DAZHUANPAN_AWARD_STATE_QUEST_CLIENT = 15;
    public sealed class stReqDaZhuanPanAwardStateQuestClientCmd() : stQuestClientCmd(REQ_DAZHUANPAN_AWARD_STATE_QUEST_CLIENT)
    {
        public ushort dazhuanpan;
        public byte bigaward, mybigaward;
        public ushort num;
        public ushort[]? info;
    }

    public const byte ADD_LIST_ACTIVE_CLIENT = 16;
    [Received]
    public sealed class stAddListActiveClientCmd() : stQuestClientCmd(ADD_LIST_ACTIVE_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Starts as an empty array and not null, so a fresh message can be looped over without a
        /// check.
        /// </summary>
        [Counted(nameof(num))] public stNewActiveInfo[] info = [];
    }

    public const byte OPEN_ACTIVE_CLIENT = 17;
    [Sent, Received] public sealed class stOpenActiveClientCmd() : stQuestClientCmd(OPEN_ACTIVE_CLIENT) { public uint mActId; }

    public const byte CONTENT_ACTIVE_CLIENT = 18;
    [Received]
    public sealed class stContentActiveClientCmd() : stQuestClientCmd(CONTENT_ACTIVE_CLIENT)
    {
        public uint mConId, value;
        /// <summary>
        /// Has five places whatever num says; num belongs to the text below.
        /// </summary>
        public stItemInfo[] items = new stItemInfo[5];
        public ushort num;
        /// <summary>
        /// Counted works on a string too: the length travels in num, so the text can vary in size,
        /// unlike a Wide text.
        /// </summary>
        [Counted(nameof(num))] public string text = "";
    }

    public const byte GET_ACTIVE_REWARD_CLIENT = 19;
    [Sent, Received]
    public sealed class stGetActiveRewardClientCmd() : stQuestClientCmd(GET_ACTIVE_REWARD_CLIENT)
    {
        public uint mActId;
        public byte ret;
    }

    public const byte QUEST_LIST_CLIENT = 30;
    [Received]
    public sealed class stQuestListClientCmd() : stQuestClientCmd(QUEST_LIST_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public stQuestInfo[] info = [];
    }

    public const byte NEW_REQUEST_QUEST_CLIENT = 31;
    [Sent]
    public sealed class stNewRequestQuestClientCmd() : stQuestClientCmd(NEW_REQUEST_QUEST_CLIENT)
    {
        public byte type;
        public uint eventID;
        public byte offset;
    }

    public const byte AWARD_NOTIFY_CLIENT = 32;
    [Received]
    public sealed class stAwardNotifyClientCmd() : stQuestClientCmd(AWARD_NOTIFY_CLIENT)
    {
        public byte type;
        public ushort num;
        [Counted(nameof(num))] public stItemInfo[] info = [];
    }

    public const byte AWARD_RET_NOTIFY_CLIENT = 33;
    [Received]
    public sealed class stAwardRetNotifyClientCmd() : stQuestClientCmd(AWARD_RET_NOTIFY_CLIENT)
    {
        public byte type, ret;
        public ulong dam;
        public ushort percent, totalPercent;
        public stPaiHangInfo firstUser = new();
        /// <summary>
        /// Five places on each side, null until filled, because creating an array of a class
        /// creates no cards.
        /// </summary>
        public stCompareCard[] myData = new stCompareCard[5], enemyData = new stCompareCard[5];
        public ushort num;
        [Counted(nameof(num))] public stItemInfo[] info = [];
    }

    // By the number of their event.
    static readonly string[] events =
    [
        "", "kill", "kill_by_level", "kill_by_self", "kill_user", "get", "die", "ride", "quit", "timer", "drop", "enter", "other", "time_over",
        "login", "saodang", "use", "visit", "quest"
    ];
    /// <summary>
    /// The position in events is the enum value, so "get" at index 5 gives eQuestEvent_get. An
    /// unknown or null name makes IndexOf return -1, which Max lifts to 0, eQuestEvent_None. The
    /// match is exact and minds upper and lower case.
    /// </summary>
    public static eQuestEvent eventKeyByName(string name) => (eQuestEvent)Math.Max(0, Array.IndexOf(events, name));

    /// <summary>
    /// 128 bytes of 8 bits give 1024, so valid flags run from 0 to 1023.
    /// </summary>
    const int flags = (int)QuestVarsEmun.MAX_VSIZE * 8;
    public static int setAllVar(byte[] allVar, ushort flag)
    {
        // The byte is flag / 8 and the bit flag % 8, lowest bit first: flag 13 sets bit 5 of byte
        // 1, mask 32. Or-ing keeps the other flags. A flag of 1024 or more is skipped silently,
        // and the result is 0 either way, so it tells the caller nothing.
        if (flag < flags) allVar[flag / 8] |= (byte)(1 << flag % 8);
        return 0;
    }
    /// <summary>
    /// Reads the bit that setAllVar writes; the shift binds tighter than the &amp;, so no brackets
    /// are needed. Out of range gives false, but an array shorter than 128 bytes can still throw
    /// for a flag beyond its end.
    /// </summary>
    public static bool isSetAllVar(byte[] allVar, ushort flag) => flag < flags && (allVar[flag / 8] & 1 << flag % 8) != 0;

    /// <summary>
    /// MAX_VSIZE sizes bvalue and also sets the flag limit, so changing it moves both.
    /// </summary>
    public enum QuestVarsEmun { MAX_NSIZE = 32, MAX_VSIZE = 128 }
    public enum eQuestVarType { eQuestVarType_quest, eQuestVarType_persion, eQuestVarType_copy, eQuestVarType_global }

    /// <summary>
    /// Must keep the order of events, entry for entry, because eventKeyByName casts an index to
    /// this type. Add a new event at the same place in both.
    /// </summary>
    public enum eQuestEvent
    {
        eQuestEvent_None, eQuestEvent_kill, eQuestEvent_killByLv, eQuestEvent_killBySelf, eQuestEvent_killUser, eQuestEvent_get,
        eQuestEvent_die, eQuestEvent_ride, eQuestEvent_quit, eQuestEvent_timer, eQuestEvent_drop, eQuestEvent_enter, eQuestEvent_other,
        eQuestEvent_timeOver, eQuestEvent_login, eQuestEvent_saodang, eQuestEvent_use, eQuestEvent_visit, eQuestEvent_quest
    }

    public enum eReqQuestType { eReqQuest_visit, eReqQuest_ql, eReqQuest_use }
    public enum eAwardNotifyType { eAwardNotifyType_quest, eAwardNotifyType_mailitem }
    /// <summary>
    /// Starts at 1, so an unset zero matches no member.
    /// </summary>
    public enum enumAwardRetNtfType { eUnionRet_paihang = 1, eUnionRet_copy }
    public enum eGetActiveReward { eGetActiveReward_unknown, eGetActiveReward_ok, eGetActiveReward_err }

    public enum noticeActiveSubType
    {
        eNActive_timePay = 1, eNActive_timeCost, eNActive_timeTank, eNActive_timeFightCont, eNActive_timeWin, eNActive_timeWinKillN,
        eNActive_timeWinLightN, eNActive_timeWinMVPN, eNActive_timePlayerLv, eNActive_timeBuyItem, eNActive_timeLogin
    }

    public enum eAwardType
    {
        /// <summary>
        /// The values run in blocks with gaps. A member without a number follows the one before it:
        /// eAwardType_mubiao4 is 24, so eAwardType_month2 is 25 and eAwardType_month26 is 29.
        /// Inserting a name inside a block shifts the rest of that block.
        /// </summary>
        eAwardType_everyday, eAwardType_min, eAwardType_day, eAwardType_level, eAwardType_power, eAwardType_dayEvent, eAwardType_client,
        eAwardType_copy, eAwardType_platform = 10, eAwardType_mubiao0 = 20, eAwardType_mubiao1, eAwardType_mubiao2, eAwardType_mubiao3,
        eAwardType_mubiao4, eAwardType_month2, eAwardType_month5, eAwardType_month10, eAwardType_month17, eAwardType_month26,
        eAwardType_monthCard = 51, eAwardType_monthOnePay, eAwardType_monthPay = 61, eAwardType_growPay, eAwardType_firstmoney = 90,
        eAwardType_money, eAwardType_gift = 100, eAwardType_ecGPass = 1000, eAwardType_ecPass, eAwardType_hcGPass, eAwardType_hcPass,
        eAwardType_tcGPass, eAwardType_tcPass
    }
}
