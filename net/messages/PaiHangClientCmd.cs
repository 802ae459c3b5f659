/*
 * Defines the ranking messages, the records they carry and the enums for their codes. A message
 * passes its number through stPaiHangClientCmd to stNullClientCmd together with
 * PAIHANG_CLIENT_CMD, while the records derive from WireRecord and appear only as parts of
 * messages. Several classes serve as both request and answer: there the class is marked Sent and
 * Received, and its list is marked Received alone. A list names its count field through Counted,
 * and the fixed arrays of five have no count at all. The only logic is in two small helpers on the
 * records.
 */
using static Orvelund.Net.CardClinetCmd;
using static Orvelund.Net.DefineClientCmd;
using static Orvelund.Net.QuestClientCmd;

namespace Orvelund.Net;

/// <summary>Family 52: rankings, and fights for a place in them.</summary>
public static class PaiHangClientCmd
{
    /// <summary>A line of a ranking.</summary>
    public sealed class stPaiHangInfo : WireRecord
    {
        /// <summary>
        /// These are ulong, while ePaiHangType is an int enum, so comparing or assigning between
        /// them takes an explicit cast.
        /// </summary>
        public ulong type, up;
        public uint user;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public byte country;
        public ushort level;
        public stUserHead picID = new();
    }

    public sealed class stDamagePaiHang : WireRecord { public uint id, damage; }

    public sealed class stBossInfo : WireRecord
    {
        public uint id, npcid;
        /// <summary>
        /// Both names in this record are one wider than the NAME_SIZE_MAX used by the other records
        /// here. Bringing the widths into line would change the size this record declares for its
        /// text.
        /// </summary>
        [Wide(NAME_SIZE_MAX + 1)] public string name = "";
        public uint mapid;
        [Wide(NAME_SIZE_MAX + 1)] public string mapName = "";
        public uint x, y;
        public ulong curHp, maxHp;
        public uint reliveTime;
    }

    /// <summary>
    /// The length of five comes from the initializer, since no count field goes with the array.
    /// Creating it gives five default elements and runs no stCardInfo constructor.
    /// </summary>
    public sealed class stCardPaiHangInfo : WireRecord { public uint user; public stCardInfo[] data = new stCardInfo[5]; }

    /// <summary>An opponent with the cards and gems that defend the place.</summary>
    public sealed class stPKUserInfo : WireRecord
    {
        public uint user;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public ushort level;
        public stUserHead picID = new();
        public stCardInfo[] data = new stCardInfo[5];
        public stGemInfo gem = new();
        public ushort rank;
        public uint winCount;
    }

    /// <summary>A fight for a place, and both teams.</summary>
    public sealed class stPKUserLog : WireRecord
    {
        public byte result;
        public uint time, matchID;
        [Wide(NAME_SIZE_MAX)] public string matchName = "";
        public ushort level;
        public stUserHead picID = new();
        public ushort diff;
        /// <summary>
        /// Two separate arrays of five are created, one for each side, so filling one leaves the
        /// other as it was.
        /// </summary>
        public stCompareCard[] myData = new stCompareCard[5], matchData = new stCompareCard[5];

        /// <summary>
        /// Only the value 1 counts as a win. Any other result, including the 0 of a fresh record,
        /// gives false.
        /// </summary>
        public bool IsWin() => result == 1;
    }

    /// <summary>What gems add.</summary>
    public class stGemInfo : WireRecord
    {
        /// <summary>
        /// The class is left unsealed because stYuanInfo derives from it and takes over these six
        /// values.
        /// </summary>
        public uint pdamage, mdamage, pdefence, mdefence, maxhp, power;

        /// <summary>
        /// The product wraps around instead of throwing, even in a build with overflow checks. A
        /// power of 858993459 gives 4294967295, the largest uint, and one more gives 4.
        /// </summary>
        public uint GetTotalPower() => unchecked(power * 5);
    }

    /// <summary>What the bonds between cards add.</summary>
    public sealed class stYuanInfo : stGemInfo;

    public class stPaiHangClientCmd(byte number = 0) : stNullClientCmd(PAIHANG_CLIENT_CMD, number);

    public const byte REQ_PAIHANG_CLIENT = 1;
    /// <summary>A page of a ranking.</summary>
    [Sent, Received]
    public sealed class stReqPaiHangClientCmd() : stPaiHangClientCmd(REQ_PAIHANG_CLIENT)
    {
        public ulong type;
        public ushort totalNum, myRank;
        public ulong up;
        public ushort num, page;
        /// <summary>
        /// The list belongs to the answer only, so a request goes out without it. Its length is
        /// num, not totalNum, which is a separate field.
        /// </summary>
        [Received, Counted(nameof(num))] public stPaiHangInfo[] info = [];
    }

    public const byte REQ_TITLE_CLIENT = 2;
    public sealed class stReqTitleClientCmd() : stPaiHangClientCmd(REQ_TITLE_CLIENT);

    public const byte REQ_DAMAGE_PAIHANG_CLIENT = 3;
    /// <summary>Who has done the most damage.</summary>
    [Received]
    public sealed class stReqDamagePaiHangClientCmd() : stPaiHangClientCmd(REQ_DAMAGE_PAIHANG_CLIENT)
    {
        public byte type;
        /// <summary>
        /// The total is a ulong while damage, here and in stDamagePaiHang, is a uint, so add single
        /// values up in a ulong to keep the sum from wrapping.
        /// </summary>
        public ulong totalDamage;
        public uint damage;
        /// <summary>
        /// Two numbers stand side by side, but info is tied to num. Using userNum as the loop bound
        /// could run past the list.
        /// </summary>
        public ushort userNum, num;
        [Counted(nameof(num))] public stDamagePaiHang[] info = [];
    }

    public const byte REQ_BOSS_MAP_CLIENT = 4;
    [Sent, Received]
    public sealed class stReqBossMapClientCmd() : stPaiHangClientCmd(REQ_BOSS_MAP_CLIENT)
    {
        public ushort num;
        [Received, Counted(nameof(num))] public stBossInfo[] info = [];
    }

    public const byte REQ_RANK_USER_CARD_CLIENT = 5;
    [Sent] public sealed class stReqRankUserCardClientCmd() : stPaiHangClientCmd(REQ_RANK_USER_CARD_CLIENT) { public ulong type; public uint user; }

    public const byte RET_RANK_USER_CARD_CLIENT = 6;
    [Received]
    public sealed class stRetRankUserCardClientCmd() : stPaiHangClientCmd(RET_RANK_USER_CARD_CLIENT)
    {
        public ulong type;
        public uint user;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public ushort level;
        public stUserHead picID = new();
        public stCardInfo[] data = new stCardInfo[5];
        public stGemInfo geminfo = new();
        /// <summary>
        /// stYuanInfo adds nothing to stGemInfo, so these have the same six values and
        /// GetTotalPower, and can go to any code that takes a stGemInfo. The type alone keeps the
        /// two sources of power apart.
        /// </summary>
        public stYuanInfo yuaninfo = new(), myyuaninfo = new();
    }

    public const byte USER_PK_LIST_CLIENT = 7;
    /// <summary>Opponents of about the same rank.</summary>
    [Sent, Received]
    public sealed class stUserPKListClientCmd() : stPaiHangClientCmd(USER_PK_LIST_CLIENT)
    {
        /// <summary>
        /// A byte holds the count here, against a ushort in stReqPaiHangClientCmd, so one answer
        /// can list at most 255 opponents.
        /// </summary>
        public byte num;
        [Received, Counted(nameof(num))] public stPKUserInfo[] info = [];
    }

    public const byte START_USER_PK_CLIENT = 8;
    [Sent, Received]
    public sealed class stStartUserPKClientCmd() : stPaiHangClientCmd(START_USER_PK_CLIENT)
    {
        public uint dwUserID;
        /// <summary>
        /// Starts at 4, the value of eStartPKRet_err, because the default of 0 would read as
        /// eStartPKRet_ok. A message whose ret was never filled in therefore does not look like
        /// success.
        /// </summary>
        public byte ret = 4;
        public uint npcTempID;
        [Wide(NAME_SIZE_MAX)] public string name = "";
    }

    public const byte USER_PK_INFO_CLIENT = 9;
    [Sent, Received]
    public sealed class stUserPKInfoClientCmd() : stPaiHangClientCmd(USER_PK_INFO_CLIENT)
    {
        public ushort rank, maxRank;
        public uint nextTime;
        public ushort resetNum;
        public byte num;
    }

    public const byte USER_PK_LOG_CLIENT = 10;
    [Sent, Received]
    public sealed class stUserPKLogClientCmd() : stPaiHangClientCmd(USER_PK_LOG_CLIENT)
    {
        public byte num;
        [Received, Counted(nameof(num))] public stPKUserLog[] info = [];
    }

    public const byte REQ_CARD_PAIHANG_CLIENT = 11;
    [Sent, Received]
    public sealed class stReqCardPaiHangClientCmd() : stPaiHangClientCmd(REQ_CARD_PAIHANG_CLIENT)
    {
        public ulong type;
        public byte num;
        [Received, Counted(nameof(num))] public stCardPaiHangInfo[] info = [];
    }

    /// <summary>
    /// Numbering starts at 1 and runs to 3, so a field left at 0 matches no member.
    /// </summary>
    public enum eDamagePaiHang { eDamagePaiHang_user = 1, eDamagePaiHang_union, eDamagePaiHang_lianzhan }
    /// <summary>
    /// Zero means success here, and the members run from 0 to 4. Inserting one before the end would
    /// shift eStartPKRet_err away from the 4 that stStartUserPKClientCmd starts with.
    /// </summary>
    public enum eStartPKRet { eStartPKRet_ok, eStartPKRet_busy, eStartPKRet_num, eStartPKRet_time, eStartPKRet_err }

    /// <summary>
    /// Members without a number take the previous one plus 1, so a new member in the middle of a
    /// run would renumber those after it up to the next explicit value.
    /// </summary>
    public enum ePaiHangType
    {
        ePaiHangType_Power = 1, ePaiHangType_Level, ePaiHangType_TeamPower, ePaiHangType_ExploitLastWeek, ePaiHangType_Exploit,
        ePaiHangType_Union_1, ePaiHangType_Union_2, ePaiHangType_Union_3, ePaiHangType_Union, ePaiHangType_HeroToDay_1,
        ePaiHangType_HeroLastDay_1, ePaiHangType_Hero_1, ePaiHangType_KillToDay, ePaiHangType_KillLastDay, ePaiHangType_Kill,
        /// <summary>
        /// ePaiHangType_Arena is 19 and the next member jumps to 30, so 20 to 29 name no ranking.
        /// </summary>
        ePaiHangType_BossToDay, ePaiHangType_BossLastDay, ePaiHangType_Boss, ePaiHangType_Arena, ePaiHangType_HeroToDay_2 = 30,
        ePaiHangType_HeroLastDay_2, ePaiHangType_Hero_2, ePaiHangType_HeroToDay_3, ePaiHangType_HeroLastDay_3, ePaiHangType_Hero_3,
        ePaiHangType_ZuanShi, ePaiHangType_CountryCopyDamage, ePaiHangType_CountryMaxDamage, ePaiHangType_ChuChang_jingjichang,
        /// <summary>
        /// The run from 30 ends with ePaiHangType_CrossServer at 41, and the next starts at 70.
        /// </summary>
        ePaiHangType_ChuChang_yuanzheng, ePaiHangType_CrossServer, ePaiHangType_ZhuanPanToDay = 70, ePaiHangType_ZhuanPanLastDay,
        /// <summary>
        /// ePaiHangType_Max is 102, one above the highest value, but only 34 members come before
        /// it. It serves as an upper bound, not as a count, and a loop up to it also passes through
        /// the gaps.
        /// </summary>
        ePaiHangType_TankWorld_Score = 101, ePaiHangType_Max
    }
}
