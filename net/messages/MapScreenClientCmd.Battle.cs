/*
 * Defines the battle messages of the map family and the records they embed, covering scores,
 * zones, camps, breakable objects and positions. The messages derive from stMapScreenClientCmd and
 * pass it their own number, while the plain records derive from WireRecord and have no number.
 * Lists of varying length are a count field plus an array tied to it by Counted; lists of fixed
 * length are arrays created at their full size with no count. The enums at the end name values as
 * plain integers, and the messages themselves hold such values in ordinary numeric fields.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

// Battles between camps on a map.
public static partial class MapScreenClientCmd
{
    /// <summary>A fighter's identity.</summary>
    public sealed class stTankUserBaseInfo : WireRecord
    {
        public uint mTempID, mMainID;
        [Wide(NAME_SIZE_MAX)] public string mStrName = "";
        public byte curGrade, mCampID;
        public uint mTankID;
        public byte mTankFlag, level, viplevel, mIsMVP;
        public uint mTeamID;
    }

    /// <summary>The same, with who it is.</summary>
    public sealed class stTankFightInfo : WireRecord
    {
        /// <summary>
        /// Created together with its owner, so there is always a nested record to fill or read
        /// unless somebody replaces it with null.
        /// </summary>
        public stTankUserBaseInfo mBaseInfo = new();
        /// <summary>
        /// From here down the names, types and order match stTankUserFightInfo after its mId. The
        /// two are declared separately, so a change to the statistics in one does not reach the
        /// other.
        /// </summary>
        public uint mTotalHarm, mTotalHurt;
        public ushort mKillCount, mAssistCount, lightCount;
        public byte mDiecount;
        public uint mHoldFlag;
        public byte NegativeFlag;
        public ushort mMVPValue, mSecValue;
    }

    /// <summary>What a fighter has done so far.</summary>
    public sealed class stTankUserFightInfo : WireRecord
    {
        /// <summary>
        /// Carries just an id where stTankFightInfo embeds the whole stTankUserBaseInfo, which
        /// keeps repeated updates small: the field sizes add up to 28 bytes, so ten fighters take
        /// 280 bytes of field data.
        /// </summary>
        public uint mId, mTotalHarm, mTotalHurt;
        public ushort mKillCount, mAssistCount, lightCount;
        public byte mDiecount;
        public uint mHoldFlag;
        public byte NegativeFlag;
        public ushort mMVPValue, mSecValue;
    }

    /// <summary>A part of the map that a camp holds.</summary>
    public sealed class stTankZoneInfo : WireRecord { public byte campID, isRound; public int posx, posy; public ushort width, height; }

    /// <summary>A team member.</summary>
    public sealed class stPlayerBaseInfo : WireRecord
    {
        public uint mTempID, mRealID;
        [Wide(NAME_SIZE_MAX)] public string mStrName = "";
        public byte mCampID;
        public uint mRoleID, mTeamID, mPiFuID, mWuQiID, mTouBuID, mHouBeiID;
    }

    public sealed class stPlayerScore : WireRecord { public uint mTempID, mCurScore; }
    /// <summary>
    /// Coordinates are unsigned here, whereas stTankZoneInfo has signed posx and posy, so a
    /// negative position cannot be carried in this record. It serves both the fixed list in
    /// stMapSpecificPosClientCmd and the counted one in stMapCampPosClientCmd.
    /// </summary>
    public sealed class stSpecificPos : WireRecord { public uint mTempID, mPosX, mPosY; }

    /// <summary>A general in a war between countries.</summary>
    public sealed class stGuoZhanNpcInfo : WireRecord { public uint id, npcid; public ulong curHp, maxHp; public byte state; }

    public const byte LIAN_ZHAN_CLIENT = 72;
    /// <summary>Victories in a row.</summary>
    [Received] public sealed class stLianZhanClientCmd() : stMapScreenClientCmd(LIAN_ZHAN_CLIENT) { public ushort lianZhan, cd, nextLianZhan; }

    public const byte GUO_ZHAN_INFO_CLIENT = 74;
    /// <summary>A war between countries: how long its defenders have held out.</summary>
    [Received]
    public sealed class stGuoZhanInfoClientCmd() : stMapScreenClientCmd(GUO_ZHAN_INFO_CLIENT)
    {
        public byte campID;
        public ushort keepDefTime, keepDefMaxTime;
        /// <summary>
        /// Always two places, with no count beside them. Creating the array does not create the
        /// records, so both entries are null until they are filled.
        /// </summary>
        public stGuoZhanNpcInfo[] info = new stGuoZhanNpcInfo[2];
    }

    public const byte USER_PLAYERTEAMINFO_CLIENT = 79;
    [Received]
    public sealed class stUserPlayerTeamInfoClientCmd() : stMapScreenClientCmd(USER_PLAYERTEAMINFO_CLIENT)
    {
        /// <summary>
        /// Has to come before mData, whose length it gives; zero goes with an empty list.
        /// </summary>
        public ushort mNum;
        [Counted(nameof(mNum))] public stPlayerBaseInfo[] mData = [];
    }

    public const byte TANK_HOLDFLAG_CLIENT = 81, TANK_WINCAMP_CLIENT = 82;
    [Received] public sealed class stTankHoldFlagClientCmd() : stMapScreenClientCmd(TANK_HOLDFLAG_CLIENT) { public byte camp_id, hold_ratio; }
    [Received] public sealed class stTankWinCampClientCmd() : stMapScreenClientCmd(TANK_WINCAMP_CLIENT) { public byte winCamp; }

    public const byte TANK_MAPZONE_CLIENT = 83;
    [Received]
    public sealed class stTankMapZoneClientCmd() : stMapScreenClientCmd(TANK_MAPZONE_CLIENT)
    {
        public int zonetype;
        public ushort zonenum;
        [Counted(nameof(zonenum))] public stTankZoneInfo[] info = [];
    }

    public const byte TANK_MAPBREAKOBJECT_CLIENT = 84;
    /// <summary>Something on the map breaks. Lists carry it too.</summary>
    [Sent, Received]
    public sealed class stTankMapBreak() : stMapScreenClientCmd(TANK_MAPBREAKOBJECT_CLIENT)
    {
        public uint id;
        public byte degree, isNow;
        /// <summary>
        /// Signed, so a direction can point along either sense of an axis, from -32,768 to 32,767.
        /// </summary>
        public short directionX, directionZ;
    }

    public const byte TANK_MAPBREAKLIST_CLIENT = 85;
    [Received]
    public sealed class stTankMapBreakListClientCmd() : stMapScreenClientCmd(TANK_MAPBREAKLIST_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// The elements are whole message objects, not plain records. A field added to
        /// stTankMapBreak therefore changes this list as well as the single message.
        /// </summary>
        [Counted(nameof(num))] public stTankMapBreak[] data = [];
    }

    public const byte TANK_MAPFIGHTINFO_CLIENT = 86;
    [Received]
    public sealed class stTankMapFightInfoClientCmd() : stMapScreenClientCmd(TANK_MAPFIGHTINFO_CLIENT)
    {
        public byte campID;
        /// <summary>
        /// Both are ushorts, while stUserTankUpdateUserFightClientCmd counts kills in a uint;
        /// copying from there to here needs a range check above 65,535.
        /// </summary>
        public ushort killCount, maxCount;
    }

    public const byte USER_TANKUPDATEUSERFIGHT_CLIENT = 87;
    [Received]
    public sealed class stUserTankUpdateUserFightClientCmd() : stMapScreenClientCmd(USER_TANKUPDATEUSERFIGHT_CLIENT)
    {
        public uint curKill, curDie;
        public byte curLevel;
        public uint curExp, curScore;
    }

    public const byte TANK_ZHANQI_INFO_CLIENT = 88;
    /// <summary>The banner of the battle: whose it is, and where.</summary>
    [Received]
    public sealed class stTankZhanQiInfoClientCmd() : stMapScreenClientCmd(TANK_ZHANQI_INFO_CLIENT)
    {
        public byte campID;
        /// <summary>
        /// A uint here, although stGuoZhanInfoClientCmd has a ushort under the same name. The two
        /// messages therefore differ in layout, and their fields cannot simply be swapped or
        /// merged.
        /// </summary>
        public uint keepDefTime;
        public ushort keepDefMaxTime;
        public uint mPosX, mPosY;
    }

    public const byte TANK_MAP_QUERY_FIGHT_DETAIL_CLIENT = 89;
    [Received]
    public sealed class stTankMapQueryFightDetailClientCmd() : stMapScreenClientCmd(TANK_MAP_QUERY_FIGHT_DETAIL_CLIENT)
    {
        public ushort mNum;
        [Counted(nameof(mNum))] public stTankUserFightInfo[] mInfo = [];
    }

    public const byte TANK_MAP_TARGETMSG_CLIENT = 90;
    /// <summary>
    /// No array is tied to this number, so unlike the mNum of the list messages it is a value in
    /// its own right and not a length.
    /// </summary>
    [Received] public sealed class stTankMapTargetMsgClientCmd() : stMapScreenClientCmd(TANK_MAP_TARGETMSG_CLIENT) { public uint mNum; }

    public const byte TANK_MAP_SURVIVAL_REFRESH_CLIENT = 91;
    [Received]
    public sealed class stTankMapSurvivalRefreshClientCmd() : stMapScreenClientCmd(TANK_MAP_SURVIVAL_REFRESH_CLIENT)
    {
        public uint turn, time;
    }

    public const byte TANK_MAP_SURVIVAL_TIME_CLIENT = 92;
    [Received]
    public sealed class stTankMapSurvivalTimeClientCmd() : stMapScreenClientCmd(TANK_MAP_SURVIVAL_TIME_CLIENT)
    {
        public uint allTime, allScore;
    }

    public const byte TANK_MAP_REVENGE_TEMPID_CLIENT = 93;
    [Received] public sealed class stTankMapRevengeTempIDClientCmd() : stMapScreenClientCmd(TANK_MAP_REVENGE_TEMPID_CLIENT) { public uint tempId; }

    public const byte MAP_SCORE_RANK_CLIENT = 101;
    [Sent, Received]
    public sealed class stMapScoreRankClientCmd() : stMapScreenClientCmd(MAP_SCORE_RANK_CLIENT)
    {
        /// <summary>
        /// Six places whatever the number of players, since no count goes with the array. The
        /// places start as null references, and code that fills the message itself has to create
        /// the stPlayerScore objects.
        /// </summary>
        public stPlayerScore[] mRankPlayerList = new stPlayerScore[6];
    }

    public const byte MAP_SPECIIFIC_POS_CLIENT = 102;
    [Sent, Received]
    public sealed class stMapSpecificPosClientCmd() : stMapScreenClientCmd(MAP_SPECIIFIC_POS_CLIENT)
    {
        /// <summary>
        /// Same scheme as the rank list, with five places. A reader has to tell used places from
        /// unused ones by their contents, because nothing gives their number.
        /// </summary>
        public stSpecificPos[] mSpecialPosList = new stSpecificPos[5];
    }

    public const byte MAP_GAME_DATA_CLIENT = 103;
    [Sent, Received]
    public sealed class stMapGameDataClientCmd() : stMapScreenClientCmd(MAP_GAME_DATA_CLIENT)
    {
        public byte type;
        public uint value;
    }

    public const byte MAP_CIRCLE_DRAW_CLIENT = 104;
    [Received]
    public sealed class stMapCircleDrawClient() : stMapScreenClientCmd(MAP_CIRCLE_DRAW_CLIENT)
    {
        public byte type;
        /// <summary>
        /// The centre is held in uints but the radius in a ushort, so the radius stops at 65,535
        /// while the centre does not.
        /// </summary>
        public uint x, y;
        public ushort radius;
    }

    public const byte MAP_CAMP_POS_CLIENT = 106;
    [Received]
    public sealed class stMapCampPosClientCmd() : stMapScreenClientCmd(MAP_CAMP_POS_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Starts as null and not as an empty array, unlike the data of
        /// stTankMapBreakListClientCmd. Code that walks the list has to test for null first.
        /// </summary>
        [Counted(nameof(num), Absent = true)] public stSpecificPos[]? mCampPosList;
    }

    public enum eGuoZhanNpcState { GuoZhanNpc_State1, GuoZhanNpc_State2 }
    /// <summary>
    /// SpType_Num is not a kind but the count of those before it, here 5, so new kinds go in front
    /// of it. The length of mSpecialPosList is also 5 but is written out separately and does not
    /// follow this enum.
    /// </summary>
    public enum eRadarSpecialPosType { SpType_RankOne, SpType_RankTwo, SpType_RankThree, SpType_ChouDi, SpType_Boss, SpType_Num }

    /// <summary>
    /// The values are powers of two, so one integer can hold several zones at once:
    /// ZONE_ABSOLUTE_SAFE with ZONE_HOLD_FLAG is 2 + 128 = 130. Test for one with a bitwise and,
    /// not with equality. A new zone needs an unused power, the next being 1024, and values from
    /// 256 up no longer fit in a byte.
    /// </summary>
    public enum Zonetype
    {
        ZONE_NONE = 0, ZONE_PK_SAFE = 1, ZONE_ABSOLUTE_SAFE = 2, ZONE_RELIVE = 4, ZONE_NEWBIE = 8, ZONE_SPORTS = 16,
        ZONE_COUNTRY_WAR_DOOR = 32, ZONE_COUNTRY_WAR_JIANGJUN = 64, ZONE_HOLD_FLAG = 128, ZONE_COUNTRY_SAFE = 256, ZONE_USER_SAFE = 512
    }
}
