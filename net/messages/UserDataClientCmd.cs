/*
 * Declares the messages about a player's own data, such as attributes, stamina, map entry, NPC
 * lists, pictures and rewards. Each concrete message hands its constant to stUserDataClientCmd,
 * which joins it to DATA_CLIENT_CMD for stNullClientCmd. The types that derive from WireRecord are
 * the parts that messages hold, singly as in stMainUserMobileDataClientCmd or in arrays with a
 * count field. No method packs or reads anything here, so the types and attributes of the fields
 * are all that this code says about the layout.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 3: what a player owns and is.</summary>
public static partial class UserDataClientCmd
{
    public const byte USER_SENDGAMEFINISH_CLIENT = 59;

    /// <summary>All that a player is and has.</summary>
    public sealed class stMainUserMobileData : WireRecord
    {
        public uint dwUserID, dwUserTempID;
        public ushort level;
        /// <summary>
        /// The only 64-bit fields of this record. Sums with them should stay in ulong, as an
        /// unchecked cast to uint wraps above 4294967295.
        /// </summary>
        public ulong exp, nextexp;
        /// <summary>
        /// A ushort here but a uint as dwTili in stSetTiliDataClientCmd, so storing that value in
        /// this field takes a cast, and an unchecked one would turn 65536 into 0.
        /// </summary>
        public ushort tili;
        public byte country, pkmode;
        public uint money, ticket, card, bitmask, power;
        public ushort dwBodyID;
        public byte dwCardQuality, dwCardStar;
        public ushort maxtili;
        public byte vip;
        public ushort tiliTime, powerRank, levelRank, zone, pkOpen, shellNum, repairboxNum, goldMineTime;
        public byte freeReliveTime;
        public uint vipMoney, vipGiveMoney;
        public byte loginDay;
        public uint skillcd, worldPower, monthLoginBit, openTime, dazhuanpan, timerscore, unionscore, researchScore, platMoney,
            crGameScore, maxGameScore, gameAllCount, gameWinCount, allMVPCount, failMVPCount, multiKill5, multiKill4, multiKill3;
        public byte reputation;
        public uint firstVictory;
        public stUserHead picID = new();
        public uint exploit;
        public byte sex;
        /// <summary>
        /// Has no count field beside it: the length is that of the 11 elements made here. Code that
        /// replaces the array should keep that length, because nothing in the record would announce
        /// another.
        /// </summary>
        public uint[] equipStrengthenLv = new uint[11];
    }

    public sealed class NpcListData : WireRecord { public uint id, x, y; public byte npcCampID; }
    public sealed class QuestNpcListData : WireRecord { public uint id, x, y; public byte npcCampID; public ushort questID; }
    public sealed class BossCopyCDData : WireRecord { public uint BossId, Timestamp; }

    public sealed class stUserMoneyInfo : WireRecord
    {
        public byte action, moneyType;
        public uint money;
        [Wide(0)] public string info = "";
        public uint time;
    }

    public class stUserDataClientCmd(byte number = 0) : stNullClientCmd(DATA_CLIENT_CMD, number);

    public const byte POWER_CHANGE_CLIENT = 2;
    [Received]
    public sealed class stPowerChangeClientCmd() : stUserDataClientCmd(POWER_CHANGE_CLIENT)
    {
        public uint maxhp, resumehp;
        /// <summary>
        /// MP is 16 bits wide where HP is 32, so the two do not share a range: 65535 is the ceiling
        /// for maxmp and resumemp.
        /// </summary>
        public ushort maxmp, resumemp;
        public uint pdamage, mdamage, pdefence, mdefence;
        public ushort bang, bangdamage;
    }

    public const byte SETHPANDMP_DATA_CLIENT = 3, GET_USER_MONEY_INFO_CLIENT = 4;
    /// <summary>
    /// Carries HP only, in spite of its name, together with the userTempID it belongs to.
    /// </summary>
    [Received] public sealed class stSetHPAndMPDataClientCmd() : stUserDataClientCmd(SETHPANDMP_DATA_CLIENT) { public uint userTempID, dwHP; }
    public sealed class stGetUserMoneyInfoClientCmd() : stUserDataClientCmd(GET_USER_MONEY_INFO_CLIENT);

    public const byte SET_TILI_DATA_CLIENT = 5;
    /// <summary>Stamina.</summary>
    [Sent, Received]
    public sealed class stSetTiliDataClientCmd() : stUserDataClientCmd(SET_TILI_DATA_CLIENT)
    {
        public uint dwTili;
        public byte type;
    }

    public const byte SET_LEECHDOM_EFFECT_CLIENT = 6;
    /// <summary>What a medicine does.</summary>
    public sealed class stSetLeechdomEffectClientCmd() : stUserDataClientCmd(SET_LEECHDOM_EFFECT_CLIENT);

    public const byte ROLE_RENAME_CLIENT = 7;
    [Sent, Received]
    public sealed class stRoleRenameClientCmd() : stUserDataClientCmd(ROLE_RENAME_CLIENT)
    {
        /// <summary>
        /// Starts with 1, eNameSex, as the type and 4, eRenameRet_invalid, as the result. Since
        /// eRenameRet_ok is 1 and neither enum has a 0, an answer that was not filled in reads as a
        /// failure and not as success.
        /// </summary>
        public byte renamType = 1, sex, ret = 4;
        [Wide(NAME_SIZE_MAX)] public string strUserName = "";
    }

    public const byte MAIN_USER_MOBILE_DATA_CLIENT = 8;
    [Sent, Received]
    public sealed class stMainUserMobileDataClientCmd() : stUserDataClientCmd(MAIN_USER_MOBILE_DATA_CLIENT)
    {
        public stMainUserMobileData data = new();
    }

    public const byte POWER_CHANGE_MOBILE_CLIENT = 9;
    [Received]
    public sealed class stPowerChangeMobileClientCmd() : stUserDataClientCmd(POWER_CHANGE_MOBILE_CLIENT)
    {
        public uint power;
        public ushort rank;
    }

    public const byte SET_PK_DATA_CLIENT = 10, LEAVE_MAP_DATA_CLIENT = 27;
    [Sent, Received] public sealed class stSetPKDataClientCmd() : stUserDataClientCmd(SET_PK_DATA_CLIENT) { public byte pk; }
    public sealed class stLeaveMapDataUserCmd() : stUserDataClientCmd(LEAVE_MAP_DATA_CLIENT);

    public const byte MAPSCREENSIZE_DATA_CLIENT = 28;
    [Received]
    public sealed class stMapScreenSizeDataClientCmd() : stUserDataClientCmd(MAPSCREENSIZE_DATA_CLIENT)
    {
        public uint width, height;
        [Wide(NAME_SIZE_MAX)] public string pstrMapName = "";
        public ushort mapID;
        [Wide(NAME_SIZE_MAX)] public string pstrCountryName = "";
        public uint mainRoleX, mainRoleY, copy;
        public ushort quest, forceCountryMap, zone;
        public uint copyEndTime;
        public byte copyNpcState, relive;
        /// <summary>
        /// Signed, so it ends at 32767 and can be negative, whereas stFunctionNpcListClientCmd
        /// counts the same kind of record in a ushort that reaches 65535.
        /// </summary>
        public short npc_count;
        public uint cave_id, cave_lv, cave_max_lv;
        /// <summary>
        /// Marked Absent and null at the start, so null is an expected state here and a loop over
        /// it needs a check first. The npc_list of stFunctionNpcListClientCmd starts empty instead.
        /// </summary>
        [Counted(nameof(npc_count), Absent = true)] public NpcListData[]? npc_list;
    }

    public const byte LOADMAPOK_DATA_CLIENT = 29, LEVELDEGREE_DATA_CLIENT = 30;
    public sealed class stLoadMapOKDataUserCmd() : stUserDataClientCmd(LOADMAPOK_DATA_CLIENT);
    public sealed class stLevelDegreeDataClientCmd() : stUserDataClientCmd(LEVELDEGREE_DATA_CLIENT) { public ushort degree; }

    public const byte FUNCTION_NPCLIST_DATA_CLIENT = 31;
    [Received]
    public sealed class stFunctionNpcListClientCmd() : stUserDataClientCmd(FUNCTION_NPCLIST_DATA_CLIENT)
    {
        public ushort mapID, npc_count;
        [Counted(nameof(npc_count))] public NpcListData[] npc_list = [];
    }

    public const byte QUEST_NPCLIST_DATA_CLIENT = 32;
    [Received]
    public sealed class stQuestNpcListClientCmd() : stUserDataClientCmd(QUEST_NPCLIST_DATA_CLIENT)
    {
        public ushort npc_count;
        [Counted(nameof(npc_count))] public QuestNpcListData[] npc_list = [];
    }

    public const byte DEL_QUEST_NPCLIST_DATA_CLIENT = 33;
    [Received]
    public sealed class stDelQuestNpcListClientCmd() : stUserDataClientCmd(DEL_QUEST_NPCLIST_DATA_CLIENT)
    {
        /// <summary>
        /// questID stands once for the whole message, where QuestNpcListData has it for each NPC.
        /// npc_list holds bare uint values and not records, so the quest and these values are all
        /// there is to find entries by.
        /// </summary>
        public ushort questID, npc_count;
        [Counted(nameof(npc_count))] public uint[] npc_list = [];
    }

    public const byte INTO_MAPOK_DATA_CLIENT = 34, GET_NEED_DATA_CLIENT = 35, STAMP_DATA_CLIENT = 51, STAMP_CHECK_CLIENT = 52;
    public sealed class stIntoMapOKDataUserCmd() : stUserDataClientCmd(INTO_MAPOK_DATA_CLIENT);
    public sealed class stGetNeedDataUserCmd() : stUserDataClientCmd(GET_NEED_DATA_CLIENT);
    public sealed class stStampDataClientCmd() : stUserDataClientCmd(STAMP_DATA_CLIENT);
    public sealed class stStampCheckClientCmd() : stUserDataClientCmd(STAMP_CHECK_CLIENT);

    public const byte USER_PLATFORM_DATA_CLIENT = 53;
    [Received]
    public sealed class stUserPlatformDataClientCmd() : stUserDataClientCmd(USER_PLATFORM_DATA_CLIENT)
    {
        public byte flag;
        public uint platform, platform2;
    }

    public const byte POWER_AWARD_DATA_CLIENT = 54;
    [Sent, Received]
    public sealed class stPowerAwardDataClientCmd() : stUserDataClientCmd(POWER_AWARD_DATA_CLIENT)
    {
        public byte type, ret;
        public uint money, allMoney, compare;
    }

    public const byte SET_HEAD_PIC_CLIENT = 55;
    /// <summary>
    /// A new message has type 0, which eHeadType does not contain, since that enum starts at 1, so
    /// the sender has to set it. Its ret of 0 already reads as eSetHeadRet_ok, so ret tells
    /// something only in a message that was received.
    /// </summary>
    [Sent, Received] public sealed class stSetHeadPicClientCmd() : stUserDataClientCmd(SET_HEAD_PIC_CLIENT) { public byte type, id, ret; }

    public const byte HEAD_LIST_CLIENT = 56;
    [Received]
    public sealed class stHeadListClientCmd() : stUserDataClientCmd(HEAD_LIST_CLIENT)
    {
        public byte type, num;
        [Counted(nameof(num))] public byte[] id = [];
    }

    public const byte USER_NOTICE_NEGATIVE_FIGHT_CLIENT = 65;
    /// <summary>A warning to somebody who does not fight.</summary>
    public sealed class stUserNoticeNegativeFightClientCmd() : stUserDataClientCmd(USER_NOTICE_NEGATIVE_FIGHT_CLIENT);

    public const byte EARTHLOC_SET_CLIENT = 72, USER_NOBILITY_LEVELUP_CLIENT = 74;
    [Sent] public sealed class stEarthLocSetClientCmd() : stUserDataClientCmd(EARTHLOC_SET_CLIENT) { [Wide(64)] public string mapData = ""; }
    public sealed class stUserNobilityLevelUpCmd() : stUserDataClientCmd(USER_NOBILITY_LEVELUP_CLIENT);

    public const byte USER_EQUIP_STRENGTHEN_CLIENT = 75;
    [Sent, Received]
    public sealed class stUserEquipStrengthenClientCmd() : stUserDataClientCmd(USER_EQUIP_STRENGTHEN_CLIENT)
    {
        public uint type, level;
    }

    public const byte USER_OFFLINE_REWARD_CLIENT = 76;
    [Received]
    public sealed class stUserOfflineRewardClientCmd() : stUserDataClientCmd(USER_OFFLINE_REWARD_CLIENT)
    {
        /// <summary>
        /// Fixed fields instead of a list: qualities 2 to 5 have one each, and a further quality
        /// would need a new field.
        /// </summary>
        public uint offlineTime, add_exp, item_count, item_money, item_skillscroll, item_quality_2, item_quality_3, item_quality_4,
            item_quality_5;
    }

    public const byte USER_BOSSCOPY_CD_CLIENT = 77;
    [Received]
    public sealed class stUserBossCopyCDClientCmd() : stUserDataClientCmd(USER_BOSSCOPY_CD_CLIENT)
    {
        public ushort BossNum;
        /// <summary>
        /// Null until it is set, so check for that before using BossNum as a bound.
        /// </summary>
        [Counted(nameof(BossNum), Absent = true)] public BossCopyCDData[]? BossDataList;
    }

    public const byte USER_BOSSCOPY_RESET_CLIENT = 78;
    [Received] public sealed class stUserBossCopyResetClientCmd() : stUserDataClientCmd(USER_BOSSCOPY_RESET_CLIENT) { public uint GotoMapID; }

    /// <summary>
    /// The largest value a byte holds, so numbers for further messages can only come from the gaps
    /// below it.
    /// </summary>
    public const byte ENDOFINITDATA_DATA_CLIENT = 255;
    /// <summary>All of the beginning has come.</summary>
    public sealed class stEndOfInitDataDataClientCmd() : stUserDataClientCmd(ENDOFINITDATA_DATA_CLIENT);
}
