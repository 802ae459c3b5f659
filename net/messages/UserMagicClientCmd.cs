/*
 * Defines messages that tell of blows, their results and the state of those who fight. Each
 * message class derives from stMagicClientCmd, which hands the family and the message's own number
 * to stNullClientCmd. There Pack writes a head of family, key, number and time, then the fields,
 * and UnPack reads them back. After Pack the bytes are fetched with GetDataBytes, which must
 * happen before ReleaseByteBuffer drops them. Most classes only hold data; stAttackMagicClientCmd
 * can also copy and empty itself, and stRTMagicClientCmd judges its own luck value.
 */
using static Orvelund.Net.DefineClientCmd;
using static Orvelund.Net.MapScreenClientCmd;

namespace Orvelund.Net;

/// <summary>Family 18: fights.</summary>
public static partial class UserMagicClientCmd
{
    public sealed class stAttInfo : WireRecord { public uint dwTempID; public ushort byDirect; }

    public sealed class stSkillObjUserBase
    {
        public uint id;
        public byte damangeClear;
        public ushort distance;
        public byte moveType;
        public ushort maxAdjust;
        public uint startPosX, startPosY, destPosX, destPosY;
        public byte target, range, destrange;
    }

    public sealed class stVipGetBackInfo { public uint mId; public ushort mNum; }

    /// <summary>
    /// The family lands in gsCmd and the number in gsParam, the two fields that tell one message
    /// from another. UnPack overwrites both with what the bytes hold, so the values set here matter
    /// for a message that is built and packed.
    /// </summary>
    public class stMagicClientCmd(byte number = 0) : stNullClientCmd(MAGIC_CLIENT_CMD, number);

    /// <summary>
    /// Each message passes a constant of its own to the base. It travels as one byte, so it must
    /// fit into 0 to 255 and differ from the others: 3 to 44 are in use here, apart from 13, 22, 31
    /// and 36.
    /// </summary>
    public const byte RUN_OFF_BOSS_USERCMD_CLIENT = 3;
    [Received]
    public sealed class stRunOffBossClientCmd() : stMagicClientCmd(RUN_OFF_BOSS_USERCMD_CLIENT)
    {
        public ushort mCenterX, mCenterY;
        public byte mAiType, mStep;
    }

    public const byte MAGIC_BOSS_USERCMD_CLIENT = 4;
    [Received]
    public sealed class stMagicBossClientCmd() : stMagicClientCmd(MAGIC_BOSS_USERCMD_CLIENT)
    {
        public uint mBossTempID, mNextAttTime, mSkill, mBossAttUser;
        public byte mBossAttType;
        public ushort mByDirect, mNum;
        /// <summary>
        /// Starts as an empty array, so a new message can be walked through without a null check.
        /// Counted names mNum as the count, a ushort, which puts the limit at 65535 entries.
        /// </summary>
        [Counted(nameof(mNum))] public uint[] mPos = [];
    }

    public const byte MAGIC_USERCMD_CLIENT = 5;
    /// <summary>A blow and whom it aims at.</summary>
    [Sent, Received]
    public sealed class stAttackMagicClientCmd() : stMagicClientCmd(MAGIC_USERCMD_CLIENT)
    {
        public uint dwUserTempID, dwDefenceTempID, dwControlTempID;
        public ushort wdMagicType;
        public uint xDes, yDes, zDes;
        public byte bySeq;
        public ushort byDirect, wdSpeed;
        public uint paoDir;
        public byte byAttackType, attackPart;
        public uint attsckdistance, keeptime;
        public byte num;
        /// <summary>
        /// Null in a new message, unlike mPos above, so look before use. The count is a byte, hence
        /// at most 255 targets in one blow.
        /// </summary>
        [Counted(nameof(num))] public stAttInfo[]? dwTempIDList;

        /// <summary>The targets are copies too, so that two blows never share one.</summary>
        public void CopyData(stAttackMagicClientCmd data, bool bCopyList)
        {
            // Takes over the head too, with key and time; the time lasts only until Pack stamps
            // dwTimestamp afresh.
            CopyNullData(data);
            (dwUserTempID, dwDefenceTempID, dwControlTempID, wdMagicType) = (data.dwUserTempID, data.dwDefenceTempID, data.dwControlTempID, data.wdMagicType);
            (xDes, yDes, zDes, bySeq, byDirect, wdSpeed, paoDir) = (data.xDes, data.yDes, data.zDes, data.bySeq, data.byDirect, data.wdSpeed, data.paoDir);
            (byAttackType, attackPart, attsckdistance, keeptime) = (data.byAttackType, data.attackPart, data.attsckdistance, data.keeptime);
            // Without the list, num and dwTempIDList keep what this object held before, so a
            // caller who reuses an object must call ClearData first if the old targets are to go.
            if (!bCopyList) return;
            num = data.num;
            // Takes the first num targets: with num 3 and an array of five, three new records are
            // made. A num above 0 with a null array throws, because Take needs a source.
            if (num > 0) dwTempIDList = [.. data.dwTempIDList!.Take(num).Select(target => new stAttInfo { dwTempID = target.dwTempID, byDirect = target.byDirect })];
        }

        /// <summary>
        /// Empties the content but leaves the head alone, so gsCmd and gsParam still name this
        /// message and the object can be filled and packed again.
        /// </summary>
        public void ClearData()
        {
            // There is one chain for each width, because a chained assignment passes on the type
            // of the field to its right, and a uint does not turn into a ushort or byte by itself.
            // A new field belongs in the chain of its own type.
            dwUserTempID = dwDefenceTempID = dwControlTempID = xDes = yDes = zDes = paoDir = attsckdistance = keeptime = 0;
            wdMagicType = byDirect = wdSpeed = 0;
            bySeq = byAttackType = attackPart = num = 0;
            dwTempIDList = null;
        }
    }

    public const byte RTMAGIC_USERCMD_CLIENT = 6;
    /// <summary>What a blow has done.</summary>
    [Received]
    public sealed class stRTMagicClientCmd() : stMagicClientCmd(RTMAGIC_USERCMD_CLIENT)
    {
        public ushort wdMagicType;
        public byte bySeq, seqTime;
        public uint dwUserTempID;
        public byte byTarget, byRetcode;
        public ushort byDirect;
        public byte bySrc;
        public uint dwSrcTempID;
        /// <summary>
        /// Go by the types and not by the prefixes: dwHP is eight bytes wide, while sdwHP is a
        /// signed int and can lie below zero.
        /// </summary>
        public ulong dwHP;
        public int sdwHP;
        public byte byLuck, isChuanJia, isTiaoDan;
        public int sdwFinalDam;
        public byte attackPart;
        public uint xDes, yDes, zDes, shieldhp;

        /// <summary>
        /// Accepts three values of eLuckType. The cast never fails, so a byte that matches no
        /// member of the enum just gives false; a new kind that is to count must be added here.
        /// </summary>
        public bool IsCri() => (eLuckType)byLuck is eLuckType.eLuck_pdamage or eLuckType.eLuck_mdamage or eLuckType.eLuck_fatal;
    }

    public const byte BACKOFF_USERCMD_CLIENT = 7;
    /// <summary>Somebody is pushed back.</summary>
    [Received]
    public sealed class stBackOffMagicClientCmd() : stMagicClientCmd(BACKOFF_USERCMD_CLIENT)
    {
        public uint dwTempID;
        public byte byType;
        public ushort byDirect;
        public uint x, y;
    }

    public const byte OBTAINEXP_USERCMD_CLIENT = 8;
    [Received]
    public sealed class stObtainExpClientCmd() : stMagicClientCmd(OBTAINEXP_USERCMD_CLIENT)
    {
        public uint dwTempID;
        public byte byType;
        public uint dwExp;
        /// <summary>
        /// Both are ushort, dwWorldExp too in spite of its prefix, so neither goes beyond 65535,
        /// unlike the uint amounts around them.
        /// </summary>
        public ushort worldLevel, dwWorldExp;
        public uint dwUserExp, nextExp;
    }

    public const byte NPCDEATH_USERCMD_CLIENT = 9;
    [Received] public sealed class stNpcDeathClientCmd() : stMagicClientCmd(NPCDEATH_USERCMD_CLIENT) { public uint dwNpcTempID; }

    public const byte LEVELUP_USERCMD_CLIENT = 10;
    [Received]
    public sealed class stLevelUpClientCmd() : stMagicClientCmd(LEVELUP_USERCMD_CLIENT)
    {
        public uint dwUserTempID;
        public ushort level, oldlevel;
    }

    public const byte OBJECT_HPMP_POP_CLIENT = 11;
    /// <summary>A number that flies up from somebody.</summary>
    [Received]
    public sealed class stObjectHpMpPopClientCmd() : stMagicClientCmd(OBJECT_HPMP_POP_CLIENT)
    {
        public uint dwUserTempID;
        public byte byTarget;
        public uint dwAttTempID;
        public byte byAtt;
        /// <summary>
        /// The initial value belongs to type alone; vChange starts at 0. Being signed, vChange can
        /// carry a loss as well as a gain.
        /// </summary>
        public int vChange, type = 2;
        public ushort stateType;
        public ulong curHp;
        public uint shieldhp;
    }

    public const byte RTMAGIC_POS_CLIENT = 12;
    [Sent, Received]
    public sealed class stRTMagicPosClientCmd() : stMagicClientCmd(RTMAGIC_POS_CLIENT)
    {
        public byte byTarget, byForceType;
        public ushort wdForceID;
        public stNpcPosition pos = new();
    }

    public const byte EXPLOIT_USERCMD_CLIENT = 14;
    [Received]
    public sealed class stExploitClientCmd() : stMagicClientCmd(EXPLOIT_USERCMD_CLIENT)
    {
        public int dwExploit;
        public uint dwUserExploit;
    }

    public const byte ZHU_QING_TING_CLIENT = 15;
    [Sent, Received] public sealed class stZhuQingTingClientCmd() : stMagicClientCmd(ZHU_QING_TING_CLIENT) { public uint user; public byte type; }

    public const byte BUY_TILI_CLIENT = 16;
    [Sent, Received]
    public sealed class stBuyTiliClientCmd() : stMagicClientCmd(BUY_TILI_CLIENT)
    {
        public ushort type, tiliTime;
        public uint value;
    }

    public const byte BUY_PK_CLIENT = 17, BUY_GET_BACK_CLIENT = 18, REQ_VIP_MONEY_CLIENT = 19, PKMODE_CLIENT = 20;
    public sealed class stBuyPkClientCmd() : stMagicClientCmd(BUY_PK_CLIENT) { public ushort pk; }
    public sealed class stBuyGetBackClientCmd() : stMagicClientCmd(BUY_GET_BACK_CLIENT) { public uint id; public byte type; }
    [Sent, Received] public sealed class stReqVipMoneyClientCmd() : stMagicClientCmd(REQ_VIP_MONEY_CLIENT) { public byte type; public uint value; }
    [Received] public sealed class stPKModeClientCmd() : stMagicClientCmd(PKMODE_CLIENT) { public uint tempid; public byte byPKMode; }

    public const byte REQ_VIP_GETBACK_CLIENT = 21;
    public sealed class stReqVipGetBackClientCmd() : stMagicClientCmd(REQ_VIP_GETBACK_CLIENT)
    {
        public ushort num;
        public stVipGetBackInfo[]? info;
    }

    public const byte UNCOMBIN_CLIENT = 23, FIREWORK_CLIENT = 24, TIMESYNC_CLIENT = 25, SWITCH_CHARACTER_OBSTACLE_CLIENT = 26;
    public sealed class stUnCombinClientCmd() : stMagicClientCmd(UNCOMBIN_CLIENT) { public enmUnStateType m_type; }
    public sealed class stFireWorkClientCmd() : stMagicClientCmd(FIREWORK_CLIENT);
    /// <summary>
    /// This time is 64 bits wide, whereas dwTimestamp in the head is a uint of milliseconds and
    /// starts again from 0 after about 49.7 days.
    /// </summary>
    [Received] public sealed class stTimeSyncClientCmd() : stMagicClientCmd(TIMESYNC_CLIENT) { public ulong serverTime; }
    public sealed class stSwitchCharacterObstacleClientCmd() : stMagicClientCmd(SWITCH_CHARACTER_OBSTACLE_CLIENT);

    public const byte RT_OTHER_MAGIC_CLIENT = 27;
    /// <summary>
    /// Names its two parties with the same four fields as stRTMagicClientCmd, but carries no damage
    /// or health.
    /// </summary>
    [Received]
    public sealed class stRTOtherMagicClientCmd() : stMagicClientCmd(RT_OTHER_MAGIC_CLIENT)
    {
        public byte byTarget;
        public uint dwUserTempID;
        public byte bySrc;
        public uint dwSrcTempID;
    }

    public const byte CREATE_SKILLOBJ_CLIENT = 28;
    public sealed class stCreateSkillOBjClientCmd() : stMagicClientCmd(CREATE_SKILLOBJ_CLIENT)
    {
        public uint userTempID;
        public stSkillObjUserBase? skillbase;
    }

    public const byte UPDATE_SKILLOBJ_CLIENT = 29;
    /// <summary>
    /// Adds no fields, so the number in the head is all it says.
    /// </summary>
    public sealed class stUpdateSkillOBjClientCmd() : stMagicClientCmd(UPDATE_SKILLOBJ_CLIENT);

    public const byte MAGIC_START_USERCMD_CLIENT = 30;
    [Sent, Received]
    public sealed class stMagicStartClientCmd() : stMagicClientCmd(MAGIC_START_USERCMD_CLIENT)
    {
        public uint dwTempID;
        public byte type;
        public ushort skill;
        public uint dueTime, attUser;
        public byte attType;
        public uint attPos;
        public ushort direct;
        public uint paoDir;
        public byte seq;
    }

    public const byte FIGHT_TANK_CHASSISHP = 32;
    [Received]
    public sealed class stFightTankChassisHPClient() : stMagicClientCmd(FIGHT_TANK_CHASSISHP)
    {
        public uint userTempId, chassisHP;
        public byte attackPart;
    }

    public const byte BATTLE_USEITEM = 33;
    [Sent, Received] public sealed class stBattleUseItemClient() : stMagicClientCmd(BATTLE_USEITEM) { public ushort itemid, result; }

    public const byte USER_KILLCOUNT = 34;
    [Received]
    public sealed class stBattleUserKillCountClient() : stMagicClientCmd(USER_KILLCOUNT)
    {
        public uint mAttkTempID, mDefTempID;
        public ushort mKillCount;
        public byte mKillType;
    }

    public const byte FIGHT_ATTR_CLIENT = 35;
    [Received]
    public sealed class stFightAttrClient() : stMagicClientCmd(FIGHT_ATTR_CLIENT)
    {
        public int movespeed, attackspeed, absorbradius, view;
    }

    public const byte ITEM_SKILL_OP = 37, USER_SKILL_CD = 38, DEL_SKILLOBJ_CLIENT = 39, FIGHT_ATTR_NINE_CLIENT = 40, USER_KILLED = 41;
    [Received] public sealed class stItemSkillOpClient() : stMagicClientCmd(ITEM_SKILL_OP) { public uint skillid; }
    [Received] public sealed class stUserSkillCDClient() : stMagicClientCmd(USER_SKILL_CD) { public uint cdtime; }
    [Sent, Received] public sealed class stDelSkillOBjClientCmd() : stMagicClientCmd(DEL_SKILLOBJ_CLIENT) { public uint userTempID, id; }
    [Received] public sealed class stFightAttrNineClient() : stMagicClientCmd(FIGHT_ATTR_NINE_CLIENT) { public uint tempid, model; }
    [Received] public sealed class stBattleUserKilledClient() : stMagicClientCmd(USER_KILLED) { public uint tempId; public byte killSign; }

    public const byte DELCD_USERCMD_CLIENT = 42;
    [Received] public sealed class stDelCdMagicClientCmd() : stMagicClientCmd(DELCD_USERCMD_CLIENT) { public uint deltime; }

    public const byte MAGIC_END_USERCMD_CLIENT = 43;
    /// <summary>
    /// Repeats dwTempID, skill and seq of stMagicStartClientCmd in the same types, so that an end
    /// can be matched with its start.
    /// </summary>
    [Received]
    public sealed class stMagicEndClientCmd() : stMagicClientCmd(MAGIC_END_USERCMD_CLIENT)
    {
        public uint dwTempID;
        public ushort skill;
        public byte seq;
    }

    public const byte ATTACK_MAGIC_END_CLIENT = 44;
    [Sent, Received]
    public sealed class stAttackMagicEndClientCmd() : stMagicClientCmd(ATTACK_MAGIC_END_CLIENT)
    {
        public uint dwUserTempID;
        public ushort wdMagicType;
        public byte seq, endtype;
    }
}
