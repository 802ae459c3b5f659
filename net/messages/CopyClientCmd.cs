/*
 * Describes the messages for entering dungeons, forming teams for them, and bringing back results,
 * drops and expedition progress. A message class passes its number to stCopyClientCmd, which adds
 * the family number COPY_CLIENT_CMD. Lists are made of the records in this class and are usually
 * preceded by a count, named in Counted; card line-ups use five fixed slots instead. Results come
 * back as plain bytes whose meaning is given by the enums in this class.
 */
using static Orvelund.Net.CardClinetCmd;
using static Orvelund.Net.DefineClientCmd;
using static Orvelund.Net.QuestClientCmd;

namespace Orvelund.Net;

/// <summary>Family 51: dungeons, of which every team has its own copy.</summary>
public static partial class CopyClientCmd
{
    /// <summary>
    /// Joins the family number to the number of the derived message. 0, the default, is not used by
    /// the messages declared here, which begin at 3.
    /// </summary>
    public class stCopyClientCmd(byte number = 0) : stNullClientCmd(COPY_CLIENT_CMD, number);

    public const byte INTO_COPY_CLIENT = 3;
    /// <summary>
    /// copyID is a uint here and in stCreateCopyClientCmd but a ushort in stIntoTiliCopyClientCmd,
    /// so passing an id from here to that message needs a narrowing cast.
    /// </summary>
    [Received] public sealed class stIntoCopyClientCmd() : stCopyClientCmd(INTO_COPY_CLIENT) { public uint copyID, copyScene; public byte ret; }

    public const byte CREATE_COPY_CLIENT = 4;
    [Sent]
    public sealed class stCreateCopyClientCmd() : stCopyClientCmd(CREATE_COPY_CLIENT)
    {
        public byte isCave;
        public uint copyID, teleporter_id, awardIdx;
    }

    public const byte ACTIVITY_INFO_CLIENT = 5;
    [Received]
    public sealed class stActivityInfoClientCmd() : stCopyClientCmd(ACTIVITY_INFO_CLIENT)
    {
        /// <summary>
        /// Comes ahead of the list because it tells how many entries follow; 0 leaves info empty
        /// rather than null.
        /// </summary>
        public ushort num;
        [Counted(nameof(num))] public stActivityInfo[] info = [];
    }

    public const byte INTO_TILI_COPY_CLIENT = 6;
    [Sent]
    public sealed class stIntoTiliCopyClientCmd() : stCopyClientCmd(INTO_TILI_COPY_CLIENT)
    {
        /// <summary>
        /// The reply, stRetIntoTiliCopyClientCmd, repeats copyID and intoType, so it can be matched
        /// to this request.
        /// </summary>
        public ushort copyID;
        public byte intoType, num;
    }

    public const byte RET_INTO_TILI_COPY_CLIENT = 7;
    [Received]
    public sealed class stRetIntoTiliCopyClientCmd() : stCopyClientCmd(RET_INTO_TILI_COPY_CLIENT)
    {
        public ushort copyID;
        public byte intoType, intoRet, score;
        public uint curTime, bestTime, exp, money;
        public byte moneyType;
        /// <summary>
        /// Two separate arrays of five null slots. They have no count of their own: the num that
        /// follows belongs to info only.
        /// </summary>
        public stCompareCard[] myData = new stCompareCard[5], enemyData = new stCompareCard[5];
        /// <summary>
        /// A byte, so at most 255 awards can follow, where the lists counted by a ushort can hold
        /// up to 65535.
        /// </summary>
        public byte num;
        [Counted(nameof(num))] public stRetTiliAward[] info = [];
    }

    public const byte TEAM_COPY_CLIENT = 8;
    [Received]
    public sealed class stTeamCopyClientCmd() : stCopyClientCmd(TEAM_COPY_CLIENT)
    {
        public ushort copyID;
        public uint tempid;
        public byte teamCopyType;
        public ushort num;
        /// <summary>
        /// The entries are whole member records, the same type that stTeamCopyStartCopyClientCmd
        /// carries singly.
        /// </summary>
        [Counted(nameof(num))] public stCopyTeamInfo[] info = [];
    }

    public const byte FIN_COPY_LIST_CLIENT = 9;
    [Received]
    public sealed class stFinCopyListCopyClientCmd() : stCopyClientCmd(FIN_COPY_LIST_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public stFinCopyInfo[] info = [];
    }

    public const byte STORY_LIST_CLIENT = 10, COPY_TIME_CLIENT = 11;
    /// <summary>
    /// The list is nullable and starts as null, so test it before use, whatever num says.
    /// </summary>
    public sealed class stStoryListCopyClientCmd() : stCopyClientCmd(STORY_LIST_CLIENT) { public ushort num; public stStoryConfig[]? info; }
    public sealed class stCopyTimeCopyClientCmd() : stCopyClientCmd(COPY_TIME_CLIENT) { public uint sceneID, copyScene, lasttime; }

    public const byte TEAM_COPY_START_CLIENT = 12;
    [Sent, Received]
    public sealed class stTeamCopyStartCopyClientCmd() : stCopyClientCmd(TEAM_COPY_START_CLIENT)
    {
        public ushort copyID;
        public byte teamCopyType, copyPvpNum;
        public uint begPower, endPower;
        /// <summary>
        /// One record and not a list, made at once so that its fields can be set without a null
        /// check. ResetData on it clears the member but leaves the fields of this message alone.
        /// </summary>
        public stCopyTeamInfo info = new();
    }

    public const byte TEAM_COPY_ADD_CLIENT = 13;
    [Sent, Received]
    public sealed class stTeamCopyAddCopyClientCmd() : stCopyClientCmd(TEAM_COPY_ADD_CLIENT)
    {
        public uint tempid;
        public byte teamCopyType;
    }

    public const byte TEAM_COPY_DEL_CLIENT = 14;
    [Sent, Received]
    public sealed class stTeamCopyDelCopyClientCmd() : stCopyClientCmd(TEAM_COPY_DEL_CLIENT)
    {
        /// <summary>
        /// The same shape as stTeamCopyAddCopyClientCmd, a uint and then a byte, but the uint is
        /// called id here and tempid there. Only the message number tells the two layouts apart.
        /// </summary>
        public uint id;
        public byte teamCopyType;
    }

    public const byte COPY_FAIL_CLIENT = 15;
    [Sent, Received] public sealed class stCopyFailCopyClientCmd() : stCopyClientCmd(COPY_FAIL_CLIENT) { public ushort id; }

    public const byte COPY_TIME_LIST = 16;
    [Received]
    public sealed class stCopyTimeListClientCmd() : stCopyClientCmd(COPY_TIME_LIST)
    {
        public ushort num;
        [Counted(nameof(num))] public stCopyTimeInfo[] info = [];
    }

    public const byte NPC_LOST_OBJECT_CLIENT = 17;
    [Received]
    public sealed class stNpcLostObjectClientCmd() : stCopyClientCmd(NPC_LOST_OBJECT_CLIENT)
    {
        public ushort copyID, npcid, posX, posY;
        /// <summary>
        /// Only num counts the drops; winAction is a value of its own that happens to stand next to
        /// it. Swapping the two bytes would give the list a wrong length.
        /// </summary>
        public byte winAction, num;
        [Counted(nameof(num))] public stLostObjectInfo[] info = [];
    }

    public const byte ZUANSHI_COPY_INFO_CLIENT = 18;
    /// <summary>The diamond tower.</summary>
    [Received]
    public sealed class stZuanShiCopyInfoClientCmd() : stCopyClientCmd(ZUANSHI_COPY_INFO_CLIENT)
    {
        public ushort rank, copyID;
        public uint nextTime;
        public ushort resetNum;
        /// <summary>
        /// A plain value here: no list follows, unlike in the other messages with a field of this
        /// name.
        /// </summary>
        public byte num;
    }

    public const byte DIFFICULT_COPY_INFO_CLIENT = 19;
    [Received]
    public sealed class stDifficultCopyInfoClientCmd() : stCopyClientCmd(DIFFICULT_COPY_INFO_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public stDifficultCopyInfo[] info = [];
    }

    public const byte TYPE_COPY_REWARD_CLIENT = 20;
    [Received]
    public sealed class stTypeCopyRewardClientCmd() : stCopyClientCmd(TYPE_COPY_REWARD_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public stTypeCopyAward[] info = [];
    }

    public const byte ARENA_AWARD_CLIENT = 21;
    [Sent, Received]
    public sealed class stArenaAwardClientCmd() : stCopyClientCmd(ARENA_AWARD_CLIENT)
    {
        public byte type;
        public uint money;
        public byte ret;
    }

    public const byte RET_SAODANG_COPY_CLIENT = 22;
    /// <summary>A dungeon that was finished before is swept without a fight.</summary>
    [Received]
    public sealed class stRetSaoDangCopyClientCmd() : stCopyClientCmd(RET_SAODANG_COPY_CLIENT)
    {
        public ushort copyID;
        /// <summary>
        /// num counts the entries of info, not the awards: with num = 3 there are three
        /// stSaoDandAward records holding ten award slots each, 30 in all.
        /// </summary>
        public byte intoRet, num;
        [Counted(nameof(num))] public stSaoDandAward[] info = [];
    }

    public const byte ACTIVITY_STATE_CLIENT = 23;
    [Received] public sealed class stActivityStateClientCmd() : stCopyClientCmd(ACTIVITY_STATE_CLIENT) { public uint states; }

    public const byte YZ_COPY_LIST_CLIENT = 24;
    /// <summary>The expedition: one dungeon after another with the same cards.</summary>
    [Received]
    public sealed class stYZCopyListClientCmd() : stCopyClientCmd(YZ_COPY_LIST_CLIENT)
    {
        public byte resetNum;
        public ushort attplus;
        /// <summary>
        /// Two bytes side by side, of which only num gives the length of info.
        /// </summary>
        public byte maxSkipNum, num;
        /// <summary>
        /// The records are deep: an entry holds five enemies and an enemy holds a full stCardInfo,
        /// so num = 4 means 20 card records.
        /// </summary>
        [Counted(nameof(num))] public stYZCopyData[] info = [];
    }

    public const byte YZ_COPY_AWARD_CLIENT = 25;
    /// <summary>
    /// A new object has ret = 0, which equals eYZCopyAwardRet_err, so look at ret only in a message
    /// that came in.
    /// </summary>
    [Sent, Received] public sealed class stYZCopyAwardClientCmd() : stCopyClientCmd(YZ_COPY_AWARD_CLIENT) { public ushort copyID; public byte ret; }

    public const byte YZ_COPY_RESET_CLIENT = 26;
    [Sent, Received]
    public sealed class stYZCopyResetClientCmd() : stCopyClientCmd(YZ_COPY_RESET_CLIENT)
    {
        /// <summary>
        /// The values of eYZCopyResetRet go beyond err and ok, with limitnum = 2 and query = 3, so
        /// ret is not a yes or no.
        /// </summary>
        public byte ret, lastPassNum;
        public ushort attplus;
    }

    public const byte CARD_NPC_INFO_CLIENT = 27;
    [Received]
    public sealed class stCardNpcInfoClientCmd() : stCopyClientCmd(CARD_NPC_INFO_CLIENT)
    {
        public uint npcTempID;
        public ushort level;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        /// <summary>
        /// Five fixed slots, null until filled, with no count to say how many cards there really
        /// are.
        /// </summary>
        public stCardInfo[] data = new stCardInfo[5];
    }

    public const byte CHANGE_MAP_LOADING_CLIENT = 28, YZ_DIRECT_PASS_CLIENT = 29;
    public sealed class stChangeMapLoadingClientCmd() : stCopyClientCmd(CHANGE_MAP_LOADING_CLIENT);
    /// <summary>
    /// Carries no copyID, unlike stYZCopyAwardClientCmd, so the message itself does not say which
    /// dungeon it is about.
    /// </summary>
    [Sent, Received] public sealed class stYZCopyDirectPassClientCmd() : stCopyClientCmd(YZ_DIRECT_PASS_CLIENT) { public byte ret; }
}
