/*
 * Defines the general map messages: who and what appears, changes, moves or disappears on a map.
 * The messages derive from stMapScreenClientCmd, which passes MAP_CLIENT_CMD and the message
 * number on to stNullClientCmd, and their public fields, with the attributes on them, describe the
 * payload to the inherited packing code. Two messages step in where that is not enough:
 * stUserVisionListClientCmd writes a short form when it has no list, and
 * stMapDataMapScreenMobileClientCmd picks the record type from a header it has just read. The
 * numbers are shared with the battle messages in the same partial class, so a new one must be
 * unused in both.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 5: what a map shows.</summary>
public static partial class MapScreenClientCmd
{
    /// <summary>
    /// The number falls back to 0 when none is given; the concrete messages pass the constant
    /// declared beside them.
    /// </summary>
    public class stMapScreenClientCmd(byte number = 0) : stNullClientCmd(MAP_CLIENT_CMD, number);

    public const byte SET_USER_CONTROLAI_CLIENT = 7;
    [Received]
    public sealed class stSetUserControlAIClientCmd() : stMapScreenClientCmd(SET_USER_CONTROLAI_CLIENT)
    {
        /// <summary>
        /// Read ahead of mCtrlAIList, which takes its length from it, so the two must keep this
        /// order.
        /// </summary>
        public ushort mCtrlAISize;
        [Counted(nameof(mCtrlAISize))] public uint[] mCtrlAIList = [];
    }

    public const byte USERVIEW_CHANGE_MAPSCREEN_CLIENT = 8;
    [Sent, Received]
    public sealed class stUserViewChangeClientCmd() : stMapScreenClientCmd(USERVIEW_CHANGE_MAPSCREEN_CLIENT)
    {
        public uint mUserId;
        /// <summary>
        /// A byte, where most lists here use a ushort, so no more than 255 ids fit into one
        /// message.
        /// </summary>
        public byte mCount;
        [Counted(nameof(mCount))] public uint[] mAllInSightList = [];
    }

    public const byte CHANGEUSER_MAPSCREEN_CLIENT = 9;
    [Received]
    public sealed class stChangeUserMapScreenClientCmd() : stMapScreenClientCmd(CHANGEUSER_MAPSCREEN_CLIENT)
    {
        /// <summary>
        /// Two ids and no player data: the message ties an old temporary id to a new one, and
        /// anything stored under the old one has to be found by it.
        /// </summary>
        public uint oldUserTempID, newUserTempID;
    }

    public const byte USERVISION_MAPSCREEN_CLIENT = 10;
    /// <summary>Who sees whom. Without a list only who asks travels.</summary>
    [Sent, Received]
    public sealed class stUserVisionListClientCmd() : stMapScreenClientCmd(USERVISION_MAPSCREEN_CLIENT)
    {
        public uint tempid;
        public ushort size;
        /// <summary>
        /// Null and empty mean different things when packing. Null selects the short form, while an
        /// empty array is sent as a list with size 0.
        /// </summary>
        [Counted(nameof(size))] public uint[]? list;

        public override void PackData(ByteBuffer buffer)
        {
            // The short form is the bare tempid, with not even a size behind it, and it leaves
            // before base.PackData so that no other field is written.
            if (list == null) { buffer.WriteUInt(tempid); return; }
            // Taken from the array just before packing, so a caller need not set size and a stale
            // value cannot go out. The checked cast throws an OverflowException above 65,535
            // entries; without it 65,536 would wrap to 0 and the count would contradict the list.
            size = checked((ushort)list.Length);
            base.PackData(buffer);
        }
    }

    public const byte REMOVEUSER_MAPSCREEN_CLIENT = 11;
    [Sent, Received]
    public sealed class stRemoveUserMapScreenClientCmd() : stMapScreenClientCmd(REMOVEUSER_MAPSCREEN_CLIENT)
    {
        public uint dwUserTempID;
    }

    public const byte REQUESTUSERDATA_MAPSCREEN_CLIENT = 12;
    [Sent]
    public sealed class stRequestUserDataMapScreenClientCmd() : stMapScreenClientCmd(REQUESTUSERDATA_MAPSCREEN_CLIENT)
    {
        public ushort size;
        /// <summary>
        /// Several players can be asked for in one message. The array holds temporary ids, not
        /// records, and starts empty so that it can be walked without a null test.
        /// </summary>
        [Counted(nameof(size))] public uint[] dwUserTempID = [];
    }

    public const byte RIDE_MAPSCREEN_CLIENT = 13, REFRESHSTATE_MAPSCREEN_CLIENT = 14;
    public sealed class stRideMapScreenClientCmd() : stMapScreenClientCmd(RIDE_MAPSCREEN_CLIENT);
    public sealed class stRefreshStateMapScreenClientCmd() : stMapScreenClientCmd(REFRESHSTATE_MAPSCREEN_CLIENT) { public uint dwUserTempID; }

    public const byte SIMPLE_USER_DATA_CLIENT = 15;
    [Received]
    public sealed class stSimpleUserDataMapScreenClientCmd() : stMapScreenClientCmd(SIMPLE_USER_DATA_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public stSimpleUserInfo[] data = [];
    }

    public const byte ADDMAPOBJECT_MAPSCREEN_CLIENT = 20;
    [Received]
    public sealed class stAddMapObjectMapScreenClientCmd() : stMapScreenClientCmd(ADDMAPOBJECT_MAPSCREEN_CLIENT)
    {
        public byte action;
        /// <summary>
        /// Counts the records in data only; action is declared once, outside the records, and so
        /// holds for the whole batch.
        /// </summary>
        public ushort num;
        [Counted(nameof(num))] public stMapObjectData[] data = [];
    }

    public const byte REMOVEMAPOBJECT_MAPSCREEN_CLIENT = 21;
    [Received]
    public sealed class stRemoveMapObjectMapScreenUserCmd() : stMapScreenClientCmd(REMOVEMAPOBJECT_MAPSCREEN_CLIENT)
    {
        public uint dwMapObjectTempID, pickupTempID;
    }

    public const byte SWITCH_BACKGROUND_CLIENT = 22;
    [Sent] public sealed class stSwitchBackgroundUserCmd() : stMapScreenClientCmd(SWITCH_BACKGROUND_CLIENT) { public byte flag; }

    public const byte UPDATEMAPOBJECT_MAPSCREEN_CLIENT = 23;
    [Received]
    public sealed class stUpdateMapObjectMapScreenClientCmd() : stMapScreenClientCmd(UPDATEMAPOBJECT_MAPSCREEN_CLIENT)
    {
        /// <summary>
        /// A whole stMapObjectData, the same record that stAddMapObjectMapScreenClientCmd lists. An
        /// update thus brings a full set of values and not only those that changed.
        /// </summary>
        public stMapObjectData data = new();
    }

    public const byte ADDMAPBUILDING_MAPSCREEN_CLIENT = 30, REMOVEMAPBUILDING_MAPSCREEN_CLIENT = 31;
    public sealed class stAddMapBuildingMapScreenClientCmd() : stMapScreenClientCmd(ADDMAPBUILDING_MAPSCREEN_CLIENT);
    public sealed class stRemoveMapBuildingMapScreenClientCmd() : stMapScreenClientCmd(REMOVEMAPBUILDING_MAPSCREEN_CLIENT);

    public const byte BOSSINFO_MAPSCREEN_CLIENT = 50;
    [Received]
    public sealed class stBossInfoMapScreenClientCmd() : stMapScreenClientCmd(BOSSINFO_MAPSCREEN_CLIENT)
    {
        public byte state;
        public uint npcID, boxID;
    }

    public const byte REMOVEMAPNPC_MAPSCREEN_CLIENT = 51;
    [Sent, Received]
    public sealed class stRemoveMapNpcMapScreenClientCmd() : stMapScreenClientCmd(REMOVEMAPNPC_MAPSCREEN_CLIENT)
    {
        public uint dwMapNpcDataPosition;
    }

    public const byte REQUESTMAPNPCDATA_MAPSCREEN_USERCMD_PARA = 52;
    public sealed class stRequestMapNpcDataMapScreenUserCmd() : stMapScreenClientCmd(REQUESTMAPNPCDATA_MAPSCREEN_USERCMD_PARA)
    {
        public ushort size;
        public uint dwNpcTempID;
    }

    public const byte NPCHP_MAPSCREEN_CLIENT = 53;
    [Received]
    public sealed class stNPCHPMapScreenUserCmd() : stMapScreenClientCmd(NPCHP_MAPSCREEN_CLIENT)
    {
        public uint dwMapNpcDataPosition;
        /// <summary>
        /// 64 bits wide, whereas hp and maxhp in stNpcData are uints. Storing these values there
        /// needs a cast, which would lose whatever lies above 4,294,967,295.
        /// </summary>
        public ulong dwHP, dwMaxHP;
    }

    public const byte ALL_MAPSCREEN_CLIENT = 54;
    public sealed class stAllMapScreenClientCmd() : stMapScreenClientCmd(ALL_MAPSCREEN_CLIENT)
    {
        public MapData_ItemHeader? mdih;
        public stNpcTempID[]? psi;
    }

    public const byte SELECTED_HPMP_PROPERTY_CLIENT = 56;
    public sealed class stRTSelectedHpMpPropertyClientCmd() : stMapScreenClientCmd(SELECTED_HPMP_PROPERTY_CLIENT);

    public const byte MAPDATA_MAPSCREEN_MOBILE_CLIENT = 57;
    [Received]
    public sealed class stMapDataMapScreenMobileClientCmd() : stMapScreenClientCmd(MAPDATA_MAPSCREEN_MOBILE_CLIENT)
    {
        /// <summary>
        /// Has to exist before unpacking ends, because UnPackData looks at its size and type as
        /// soon as the base call returns.
        /// </summary>
        public MapData_ItemHeader mdih = new();
        /// <summary>
        /// One unpacking fills at most one of these four lists, the one that mdih.type names. In a
        /// fresh message the others stay null, so a reader should go by the type or test for null.
        /// </summary>
        [Held] public stMapNpcDataPos[]? mnd;
        [Held] public stMapUserMobileDataPos[]? mud;
        [Held] public stMapBuildingDataPos[]? mbd;
        [Held] public stMapPetData[]? mpd;

        /// <summary>One message brings one kind.</summary>
        public override void UnPackData(ByteBuffer buffer)
        {
            // Reads the header, which decides both whether a list follows and what its records
            // are, so it cannot be moved below the switch.
            base.UnPackData(buffer);
            // With nothing announced the lists are left as they are: null in a fresh message, not
            // empty.
            if (mdih.size == 0) return;
            // The type picks the record class, since the buffer does not describe its own layout.
            // For example, type 1 with size 3 reads three stMapUserMobileDataPos into mud, and
            // type 4 reads pets into mpd. MAPDATATYPE_ITEM, which is 3, and numbers outside the
            // enum match no case, so no list is read for them.
            switch ((enumMapDataType)mdih.type)
            {
                case enumMapDataType.MAPDATATYPE_NPC: mnd = Wire.ReadList<stMapNpcDataPos>(buffer, mdih.size); break;
                case enumMapDataType.MAPDATATYPE_USER: mud = Wire.ReadList<stMapUserMobileDataPos>(buffer, mdih.size); break;
                case enumMapDataType.MAPDATATYPE_BUILDING: mbd = Wire.ReadList<stMapBuildingDataPos>(buffer, mdih.size); break;
                case enumMapDataType.MAPDATATYPE_PET: mpd = Wire.ReadList<stMapPetData>(buffer, mdih.size); break;
            }
        }
    }

    public const byte CLEAR_OBJECTOWNER_MAPSCREEN_CLIENT = 58;
    public sealed class stClearObjectOwnerMapScreenClientCmd() : stMapScreenClientCmd(CLEAR_OBJECTOWNER_MAPSCREEN_CLIENT);

    /// <summary>
    /// The three batch removals, 60 to 62, share one layout: a ushort count and that many uint ids.
    /// Only the message number tells scene objects, NPCs and players apart, so the ids must not be
    /// handled without it.
    /// </summary>
    public const byte BATCHREMOVE_SCENEOBJ_MAPSCREEN_CLIENT = 60;
    [Received]
    public sealed class stBatchRemoveSceneObjMapScreenClientCmd() : stMapScreenClientCmd(BATCHREMOVE_SCENEOBJ_MAPSCREEN_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public uint[] id = [];
    }

    public const byte BATCHREMOVENPC_MAPSCREEN_CLIENT = 61;
    [Received]
    public sealed class stBatchRemoveNpcMapScreenClientCmd() : stMapScreenClientCmd(BATCHREMOVENPC_MAPSCREEN_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public uint[] id = [];
    }

    public const byte BATCHREMOVEUSER_MAPSCREEN_CLIENT = 62;
    [Received]
    public sealed class stBatchRemoveUserMapScreenClientCmd() : stMapScreenClientCmd(BATCHREMOVEUSER_MAPSCREEN_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public uint[] id = [];
    }

    public const byte SETSTATE_MAPSCREEN_CLIENT = 63;
    [Received]
    public sealed class stSetStateMapScreenClientCmd() : stMapScreenClientCmd(SETSTATE_MAPSCREEN_CLIENT)
    {
        public byte type;
        public uint dwTempID;
        /// <summary>
        /// A single ushort per message: setting two states takes two messages, unless the receiver
        /// treats the value as a combination.
        /// </summary>
        public ushort wdState;
    }

    /// <summary>
    /// Has the same three fields as stSetStateMapScreenClientCmd, so the number alone separates
    /// clearing a state from setting one. A change to one layout should be matched in the other.
    /// </summary>
    public const byte CLEARSTATE_MAPSCREEN_CLIENT = 64;
    [Received]
    public sealed class stClearStateMapScreenClientCmd() : stMapScreenClientCmd(CLEARSTATE_MAPSCREEN_CLIENT)
    {
        public byte type;
        public uint dwTempID;
        public ushort wdState;
    }

    public const byte ADDMAPNPCPET_MAPSCREEN_CLIENT = 65;
    [Received]
    public sealed class stAddMapNpcPetMapScreenClientCmd() : stMapScreenClientCmd(ADDMAPNPCPET_MAPSCREEN_CLIENT)
    {
        /// <summary>
        /// Brings two complete records in one message, the NPC and then the pet, whereas
        /// stAddMapPetMapScreenClientCmd brings a pet alone. Both objects are created here so that
        /// neither starts as null.
        /// </summary>
        public stMapNpcDataPos data = new();
        public stMapPetData pet = new();
    }

    public const byte ADDMAPPET_MAPSCREEN_CLIENT = 66;
    [Received]
    public sealed class stAddMapPetMapScreenClientCmd() : stMapScreenClientCmd(ADDMAPPET_MAPSCREEN_CLIENT)
    {
        public stMapPetData pet = new();
    }

    public const byte GOODNESS_MAPSCREEN_CLIENT = 67;
    public sealed class stGoodnessStateMapScreenClientCmd() : stMapScreenClientCmd(GOODNESS_MAPSCREEN_CLIENT) { public uint dwTempID, dwGoodness; }

    public const byte ADDUSER_AND_POS_MAPSCREEN_STATE_MOBILE_CLIENT = 68;
    [Sent, Received]
    public sealed class stAddUserAndPosMapScreenStateMobileClientCmd() : stMapScreenClientCmd(ADDUSER_AND_POS_MAPSCREEN_STATE_MOBILE_CLIENT)
    {
        /// <summary>
        /// Holds the full player record with its position, the same type that the bulk map data
        /// lists in mud, so one way of adding a player can serve both.
        /// </summary>
        public stMapUserMobileDataPos data = new();
        public byte forceMove, byForceType;
        public ushort wdForceID;
    }

    public const byte CHANGE_MAP_USER_POS_MAPSCREEN_CLIENT = 69;
    [Received]
    public sealed class stChangeMapUserPosMapScreenClientCmd() : stMapScreenClientCmd(CHANGE_MAP_USER_POS_MAPSCREEN_CLIENT)
    {
        public uint tempid;
        public ushort movespeed;
        /// <summary>
        /// Unlike stUserMobileData this has no mp or maxmp, so nothing here can refresh a player's
        /// energy. The shield is spelled shieldHp here and shieldhp there, which matters to code
        /// that matches fields by name.
        /// </summary>
        public uint hp, maxhp, shieldHp;
    }

    public const byte USER_CHANGE_ATTRBUTE_MAPSCREEN_CLIENT = 70;
    [Received]
    public sealed class stUserChangeAttributeMapScreenClientCmd() : stMapScreenClientCmd(USER_CHANGE_ATTRBUTE_MAPSCREEN_CLIENT)
    {
        /// <summary>
        /// The complete set of 24 values each time, with no index or count to mark a partial
        /// change. The length has to agree with tankAttribute in stUserMobileData.
        /// </summary>
        public int[] attr = new int[24];
    }

    public const byte ADDMAPNPC_AND_POS_MAPSCREEN_STATE_CLIENT = 71;
    [Sent, Received]
    public sealed class stAddMapNpcAndPosMapScreenStateClientCmd() : stMapScreenClientCmd(ADDMAPNPC_AND_POS_MAPSCREEN_STATE_CLIENT)
    {
        public byte state;
        public stMapNpcDataPos data = new();
    }

    /// <summary>
    /// The numbers 72 and 74 that seem free around here belong to LIAN_ZHAN_CLIENT and
    /// GUO_ZHAN_INFO_CLIENT among the battle messages. The compiler accepts two constants with the
    /// same value, so it will not report a clash.
    /// </summary>
    public const byte FORCE_GUIDE_CLIENT = 73, REQ_PROGRESS_BAR_CLIENT = 75;
    public sealed class stForceGuideClientCmd() : stMapScreenClientCmd(FORCE_GUIDE_CLIENT);
    public sealed class stReqProgressClientCmd() : stMapScreenClientCmd(REQ_PROGRESS_BAR_CLIENT);

    public const byte RET_PROGRESS_BAR_CLIENT = 76;
    [Received]
    public sealed class stRetProgressBarClientCmd() : stMapScreenClientCmd(RET_PROGRESS_BAR_CLIENT)
    {
        /// <summary>
        /// Starts at 3, the value of eProgressRet_invalid, and not at the usual 0, which is
        /// eProgressRet_ok. A message that has not been filled in therefore does not look like a
        /// success.
        /// </summary>
        public byte ret = 3;
        public uint userID;
        public ushort needTime;
    }

    public const byte USER_GOTO_POS_CLIENT = 77;
    [Sent, Received]
    public sealed class stUserGoToPosClientCmd() : stMapScreenClientCmd(USER_GOTO_POS_CLIENT)
    {
        /// <summary>
        /// Positions are ushorts here but uints in records such as stMapNpcDataPos, so a coordinate
        /// above 65,535 does not fit.
        /// </summary>
        public ushort mapID, posX, posY, npcID;
    }

    public const byte UNION_NPC_LEVEL_CLIENT = 78;
    [Received] public sealed class stUnionNpcLevelClientCmd() : stMapScreenClientCmd(UNION_NPC_LEVEL_CLIENT) { public ushort level, time, skill; }

    public const byte USER_LOADFINISH_CLIENT = 80;
    [Sent, Received]
    public sealed class stUserLoadFinishClientCmd() : stMapScreenClientCmd(USER_LOADFINISH_CLIENT)
    {
        public byte op;
        /// <summary>
        /// Belongs to userlist alone; op stands before it and is present even when the list is
        /// empty.
        /// </summary>
        public ushort num;
        [Counted(nameof(num))] public uint[] userlist = [];
    }

    public const byte ROLE_EQUIP_INFO_CLIENT = 95;
    [Sent, Received]
    public sealed class stRoleEquipInfoClientCmd() : stMapScreenClientCmd(ROLE_EQUIP_INFO_CLIENT)
    {
        /// <summary>
        /// Exactly three entries, sent and received without a count, so both directions depend on
        /// this length.
        /// </summary>
        public uint[] EquipInfo = new uint[3];
    }

    public const byte ADDMAP_ZONEDYN_CLIENT = 96;
    [Received]
    public sealed class stAddMapZoneDynClientCmd() : stMapScreenClientCmd(ADDMAP_ZONEDYN_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Adding a trap needs its full record, while stRemoveMapZoneDynClientCmd below makes do
        /// with ids.
        /// </summary>
        [Counted(nameof(num))] public stMapZoneDynData[] data = [];
    }

    public const byte REMOVEMAP_ZONEDYN_CLIENT = 97;
    [Received]
    public sealed class stRemoveMapZoneDynClientCmd() : stMapScreenClientCmd(REMOVEMAP_ZONEDYN_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public uint[] ids = [];
    }

    public const byte ZONEDYN_OPER_CLIENT = 98;
    [Sent, Received]
    public sealed class stZoneDynOperClientCmd() : stMapScreenClientCmd(ZONEDYN_OPER_CLIENT)
    {
        public byte opertype;
        public uint zonedyntempid;
    }

    public const byte UPDATE_ZONEDYN_CLIENT = 99;
    [Received]
    public sealed class stUpdateZoneDynClientCmd() : stMapScreenClientCmd(UPDATE_ZONEDYN_CLIENT)
    {
        /// <summary>
        /// Replaces the trap's record as a whole: state, position and direction come together, and
        /// zoneDynTempId says which trap is meant.
        /// </summary>
        public stMapZoneDynData data = new();
    }

    public const byte ADD_SKILL_STARTTIME_CLIENT = 107;
    [Received]
    public sealed class stAddSkillStartTimeClientCmd() : stMapScreenClientCmd(ADD_SKILL_STARTTIME_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// May be null, and is so until a list is set, so a reader has to test it before walking
        /// it. Each record has its own tempid, which lets one message cover several casters.
        /// </summary>
        [Counted(nameof(num), Absent = true)] public stSkillStartTime[]? info;
    }

    public const byte REFRESH_CREATEOBJ_NOTICE_CLIENT = 110;
    [Received]
    public sealed class stRefreshCreateObjNoticeClientCmd() : stMapScreenClientCmd(REFRESH_CREATEOBJ_NOTICE_CLIENT)
    {
        public uint noticeID;
    }

    public const byte NPC_EVENT_EXEC_CLIENT = 120;
    [Sent, Received]
    public sealed class stNpcEventExecClientCmd() : stMapScreenClientCmd(NPC_EVENT_EXEC_CLIENT)
    {
        public uint npcid, eventid;
        public byte result;
    }

    public const byte NPC_EVENT_FINISH_CLIENT = 121;
    [Received]
    public sealed class stNpcEventFinishClientCmd() : stMapScreenClientCmd(NPC_EVENT_FINISH_CLIENT)
    {
        /// <summary>
        /// A signed short, unlike the ushort counts of most lists here, so the limit is 32,767 ids
        /// and not 65,535. Keep the type when editing, or take care with casts from an array
        /// length.
        /// </summary>
        public short num;
        [Counted(nameof(num))] public uint[] npcList = [];
    }

    public const byte CAVE_DATA_STAT_CLIENT = 125;
    [Received]
    public sealed class stCaveDataStatClientCmd() : stMapScreenClientCmd(CAVE_DATA_STAT_CLIENT)
    {
        /// <summary>
        /// Signed as well, with the same limit of 32,767 records.
        /// </summary>
        public short num;
        [Counted(nameof(num))] public stCaveData[] data = [];
    }

    /// <summary>
    /// UnPackData casts the type byte of the header to this enum, so the order is part of the
    /// message format: NPC is 0, user 1, building 2, item 3 and pet 4. A kind inserted in the
    /// middle would renumber those behind it and make the reader pick the wrong record class; new
    /// ones belong at the end.
    /// </summary>
    public enum enumMapDataType { MAPDATATYPE_NPC, MAPDATATYPE_USER, MAPDATATYPE_BUILDING, MAPDATATYPE_ITEM, MAPDATATYPE_PET }
    public enum ObjectAction { OBJECTACTION_DROP, OBJECTACTION_UPDATE }
    public enum eForceGuide { eForceGuide_equip, eForceGuide_skill, eForceGuide_exp }
    /// <summary>
    /// The 3 that stRetProgressBarClientCmd starts with is the position of eProgressRet_invalid, so
    /// reordering these names would change what that default means.
    /// </summary>
    public enum eProgressRet { eProgressRet_ok, eProgressRet_pok, eProgressRet_stop, eProgressRet_invalid }
    public enum eZoneDynOperType { ZoneDynOperType_None, ZoneDynOperType_Enter, ZoneDynOperType_Leave }

    public enum eCaveDataType
    {
        /// <summary>
        /// The real kinds run from 1 to 5, between eCaveData_Null at 0 and eCaveData_Max at 6. Put
        /// new kinds directly before eCaveData_Max, so that it stays an upper bound and the
        /// existing numbers do not move.
        /// </summary>
        eCaveData_Null, eCaveData_Treasure, eCaveData_Buff1, eCaveData_Buff2, eCaveData_Monster1, eCaveData_Monster2, eCaveData_Max
    }
}
