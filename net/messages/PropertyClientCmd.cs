/*
 * Defines the messages about items, equipment and skills, with the small records some of them
 * carry. A message passes its number through stPropertyClientCmd, which joins it to
 * ITEM_CLIENT_CMD for stNullClientCmd; the enums for its codes are in the other half of this
 * partial class. Lists marked Counted take their length from the field named there and mostly
 * start empty, while many lists without that mark start as null. Only
 * stPickUpItemPropertyClientCmd steps into packing, and the other classes hold data alone.
 */
using static Orvelund.Net.DefineClientCmd;
using static Orvelund.Net.ItemClientCmd;
using static Orvelund.Net.MapScreenClientCmd;
using static Orvelund.Net.UserDataClientCmd;

namespace Orvelund.Net;

/// <summary>Family 4: items, equipment and skills of a player.</summary>
public static partial class PropertyClientCmd
{
    /// <summary>
    /// Used as a default below and as constants elsewhere in reach of this class; a const is
    /// compiled into the code that uses it, so other assemblies need a rebuild after a change.
    /// </summary>
    public const byte MAIN_ACCESS_KEY_NUM = 5, MAIN_ACCESS_KEY_GROUP = 4;

    /// <summary>
    /// The prefixes do not give the widths: dwSkillID is a ushort and wdLevel a byte. Read the
    /// declared types before casting or changing a field.
    /// </summary>
    public sealed class stSkillInfo : WireRecord { public ushort dwSkillID; public byte wdLevel, wdUpNum; public uint coldTime; }
    public sealed class State : WireRecord { public uint state; public ushort result, time, buffStackNum; }

    public sealed class stSevenDayInfo : WireRecord
    {
        public ushort id;
        public uint num;
        public ushort lastNum;
        public byte state;
    }

    /// <summary>
    /// Both arrays have fixed lengths, 20 bytes and 8 colours, and exist as soon as the object
    /// does. Replacing one with a shorter array would break code that counts on those lengths.
    /// </summary>
    public sealed class stSystemSettings { public byte[] bySettings = new byte[20]; public uint[] dwChatColor = new uint[8]; }

    public sealed class stGameAccelKey
    {
        public byte[]? szAccelKey;
        public enumGameAccelKeyType type;
        public uint dwID;
        /// <summary>
        /// A new key starts in group 4, not 0, so code that wants group 0 has to set it.
        /// szAccelKey, by contrast, starts as null.
        /// </summary>
        public byte mGroup = MAIN_ACCESS_KEY_GROUP;
    }

    public sealed class material { public uint gem_id; public byte gem_level, gem_num; }

    /// <summary>
    /// The number defaults to 0 for a bare head, and the derived messages all pass their own
    /// constant instead. Those constants must stay distinct, as they are all that separates the
    /// messages within the family.
    /// </summary>
    public class stPropertyClientCmd(byte number = 0) : stNullClientCmd(ITEM_CLIENT_CMD, number);

    public const byte REMOVEUSEROBJECT_PROPERTY_CLIENT = 2;
    [Received]
    public sealed class stRemoveObjectPropertyClientCmd() : stPropertyClientCmd(REMOVEUSEROBJECT_PROPERTY_CLIENT)
    {
        /// <summary>
        /// byActionType is a uint here but a byte in the two messages that add objects, so the same
        /// action code has a different width in each direction of change.
        /// </summary>
        public uint byActionType, qwThisID;
    }

    public const byte SWAPUSEROBJECT_PROPERTY_CLIENT = 3;
    public sealed class stSwapObjectPropertyClientCmd() : stPropertyClientCmd(SWAPUSEROBJECT_PROPERTY_CLIENT)
    {
        public uint qwThisID;
        /// <summary>
        /// The target place starts as null, as it does in stSplitObjectPropertyClientCmd, so set it
        /// before use.
        /// </summary>
        public stObjectLocation? dst;
    }

    public const byte SPLITUSEROBJECT_PROPERTY_CLIENT = 4;
    public sealed class stSplitObjectPropertyClientCmd() : stPropertyClientCmd(SPLITUSEROBJECT_PROPERTY_CLIENT)
    {
        /// <summary>
        /// Two ids travel together: qwThisID and qwNewThisID are separate values, and dwNum is a
        /// uint amount.
        /// </summary>
        public uint qwThisID, qwNewThisID, dwNum;
        public stObjectLocation? dst;
    }

    public const byte CLEAN_USEROBJECT_PROPERTY_CLIENT = 5;
    public sealed class stCleanObjectPropertyClientCmd() : stPropertyClientCmd(CLEAN_USEROBJECT_PROPERTY_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// The list has no Counted link to num and starts as null, so whoever fills it has to keep
        /// the two in step.
        /// </summary>
        public stObjLocInfo[]? info;
    }

    public const byte REFCOUNTOBJECT_PROPERTY_CLIENT = 6;
    [Received]
    public sealed class stRefCountObjectPropertyClientCmd() : stPropertyClientCmd(REFCOUNTOBJECT_PROPERTY_CLIENT)
    {
        public uint qwThisID, dwNum;
    }

    public const byte USEUSEROBJECT_PROPERTY_CLIENT = 7;
    [Sent, Received]
    public sealed class stUseObjectPropertyClientCmd() : stPropertyClientCmd(USEUSEROBJECT_PROPERTY_CLIENT)
    {
        public byte ret;
        public uint qwThisID, dwNumber, dwUserID;
        public byte type;
    }

    public const byte PICKUPITEM_PROPERTY_CLIENT = 8;
    /// <summary>Without things it is a head alone.</summary>
    [Sent]
    public sealed class stPickUpItemPropertyClientCmd() : stPropertyClientCmd(PICKUPITEM_PROPERTY_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Null and empty mean different things here, which is why the array is nullable: PackData
        /// tests for null alone. num is not assigned in this class.
        /// </summary>
        [Counted(nameof(num))] public uint[]? info;

        /// <summary>
        /// With info null the base is never called, so not even num is written. An empty array is
        /// not null and still goes to the base. Dropping the test would hand the base a null list.
        /// </summary>
        public override void PackData(ByteBuffer buffer) { if (info != null) base.PackData(buffer); }
    }

    public const byte ITEM_FLY_PROPERTY_CLIENT = 9;
    [Received]
    public sealed class stItemFlyPropertyClientCmd() : stPropertyClientCmd(ITEM_FLY_PROPERTY_CLIENT)
    {
        public uint id;
        public byte type;
    }

    public const byte EQUIP_LEVEL_INFO_CLIENT = 10;
    public sealed class stEquipLevelInfoClientCmd() : stPropertyClientCmd(EQUIP_LEVEL_INFO_CLIENT);

    public const byte WEAR_EQUIP_PROPERTY_CLIENT = 11;
    [Sent, Received]
    public sealed class stWearEquipPropertyClientCmd() : stPropertyClientCmd(WEAR_EQUIP_PROPERTY_CLIENT)
    {
        public uint qwThisID;
        /// <summary>
        /// The 11 slots match eEquipType_equipMax, so the types from eEquipType_none at 0 to
        /// eEquipType_shoes at 10 are valid indexes, and eEquipType_change at 12 would be out of
        /// range. No count goes with the array.
        /// </summary>
        public uint[] equipType = new uint[11];
    }

    public const byte ACCELKEY_PROPERTY_CLIENT = 12;
    public sealed class stAccekKeyPropertyClientCmd() : stPropertyClientCmd(ACCELKEY_PROPERTY_CLIENT);

    public const byte ADDUSERSKILL_PROPERTY_CLIENT = 13;
    [Received]
    public sealed class stAddUserSkillPropertyClientCmd() : stPropertyClientCmd(ADDUSERSKILL_PROPERTY_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Starts as an empty array, so a loop over it is valid even before any skill has arrived.
        /// </summary>
        [Counted(nameof(num))] public stSkillInfo[] info = [];
    }

    public const byte UPGRADEUSERSKILL_PROPERTY_CLIENT = 14, REMOVEUSERSKILL_PROPERTY_CLIENT = 15, SYSTEMSETTINGS_PROPERTY_CLIENT = 16;
    public sealed class stUpgradeUserSkillPropertyClientCmd() : stPropertyClientCmd(UPGRADEUSERSKILL_PROPERTY_CLIENT);
    public sealed class stRemoveUserSkillPropertyClientCmd() : stPropertyClientCmd(REMOVEUSERSKILL_PROPERTY_CLIENT);
    /// <summary>
    /// data starts as null although stSystemSettings creates its own arrays, so the object itself
    /// has to be made first.
    /// </summary>
    public sealed class stSystemSettingsClientCmd() : stPropertyClientCmd(SYSTEMSETTINGS_PROPERTY_CLIENT) { public stSystemSettings? data; }

    public const byte SERVER_VAR_PROPERTY_CLIENT = 17;
    public sealed class stServerVarPropertyClientCmd() : stPropertyClientCmd(SERVER_VAR_PROPERTY_CLIENT)
    {
        /// <summary>
        /// A ushort, so a member of eServerVar has to be cast to compare with it. A fresh message
        /// holds 0, which is none of them, as that enum starts at 1.
        /// </summary>
        public ushort type;
        public uint value, num;
    }

    public const byte SEVENDAY_LIST_CLIENT = 18;
    [Sent, Received]
    public sealed class stSevenDayListClientCmd() : stPropertyClientCmd(SEVENDAY_LIST_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Marked Received while the class goes both ways, so the same class asks for the list
        /// without sending one.
        /// </summary>
        [Received, Counted(nameof(num))] public stSevenDayInfo[] info = [];
    }

    public const byte SEVENDAY_AWARD_CLIENT = 19;
    [Sent, Received]
    public sealed class stSevenDayAwardClientCmd() : stPropertyClientCmd(SEVENDAY_AWARD_CLIENT)
    {
        public ushort id;
        /// <summary>
        /// A fresh message holds 0, the value of eSevenDayAward_invalid, so an unset result does
        /// not pass for eSevenDayAward_ok, which is 1.
        /// </summary>
        public byte ret;
    }

    public const byte SELECT_PROPERTY_CLIENT = 27;
    [Sent]
    public sealed class stSelectPropertyClientCmd() : stPropertyClientCmd(SELECT_PROPERTY_CLIENT)
    {
        /// <summary>
        /// The message names both the new target and the old one, each by a type and an id. The two
        /// halves have the same shape, so mixing them up would still compile.
        /// </summary>
        public byte byType;
        public uint dwTempID;
        public byte byOldType;
        public uint dwOldTempID;
    }

    public const byte SELECT_MAINUSER_PROPERTY_CLIENT = 29;
    public sealed class stSelectMainUserPropertyClientCmd() : stPropertyClientCmd(SELECT_MAINUSER_PROPERTY_CLIENT)
    {
        public byte byType;
        public uint dwTempID;
        public string name = "";
    }

    public const byte SELECT_RETURN_MAINUSER_PROPERTY_CLIENT = 30;
    public sealed class stSelectReturnMainUserPropertyClientCmd() : stPropertyClientCmd(SELECT_RETURN_MAINUSER_PROPERTY_CLIENT)
    {
        public uint dwTempID;
        public stMainUserMobileData? mainuser_data;
        public stMapUserMobileDataPos? mapuser_data;
        public uint myStr, myDex, myInte, myAll, myHp;
        public ushort skillQ, skillW, skillE, skillR, zhanren, shengjian, wujin, leiting;
        /// <summary>
        /// Null until set, unlike the same field in stCompareReturnMainUserPropertyClientCmd, which
        /// starts with ten slots. Code shared by the two has to handle both.
        /// </summary>
        public stEquipInfo[]? equipInfo;
        public uint dwSize;
        public EquipedObject[]? object_data;
    }

    public const byte DURABIILTY_USERCMD_CLIENT = 31;
    public sealed class stDurabilityClientCmd() : stPropertyClientCmd(DURABIILTY_USERCMD_CLIENT) { public uint dwThisID, dwDur, dwMaxDur; }

    public const byte SELECT_RETURN_STATES_PROPERTY_CLIENT = 32;
    [Received]
    public sealed class stSelectReturnStatesPropertyClientCmd() : stPropertyClientCmd(SELECT_RETURN_STATES_PROPERTY_CLIENT)
    {
        public byte byType;
        public uint dwTempID, size;
        /// <summary>
        /// The count here is a uint called size, not the ushort num of most lists, so the link
        /// depends on that name; nameof makes a rename that misses it fail to compile.
        /// </summary>
        [Counted(nameof(size))] public State[] states = [];
    }

    public const byte CLEARSKILL_CLIENT = 33, HONOR_TO_PKVALUE_PROPERTY_CLIENT = 35;
    public sealed class stClearSkillClientCmd() : stPropertyClientCmd(CLEARSKILL_CLIENT);
    public sealed class stHonorToPkValuePropertyClientCmd() : stPropertyClientCmd(HONOR_TO_PKVALUE_PROPERTY_CLIENT);

    public const byte SCROLL_MAP_PROPERTY_CLIENT = 36;
    public sealed class stScrollMapPropertyClientCmd() : stPropertyClientCmd(SCROLL_MAP_PROPERTY_CLIENT)
    {
        public uint qwThisID, size;
        /// <summary>
        /// Starts as null and is not tied to size by a mark, so check the array itself before using
        /// size as a bound.
        /// </summary>
        public string[]? mapname;
    }

    public const byte REQUEST_INC_MAP_PROPERTY_CLIENT = 38;
    public sealed class stRequestIncMapPropertyClientCmd() : stPropertyClientCmd(REQUEST_INC_MAP_PROPERTY_CLIENT);

    public const byte SELECT_RETURN_HORSE_PROPERTY_CLIENT = 39;
    public sealed class stSelectReturnHorsePropertyClientCmd() : stPropertyClientCmd(SELECT_RETURN_HORSE_PROPERTY_CLIENT)
    {
        public t_HorseData? data;
    }

    public const byte FOUNDITEM_PROPERTY_CLIENT = 100;
    public sealed class stFoundItemPropertyClientCmd() : stPropertyClientCmd(FOUNDITEM_PROPERTY_CLIENT)
    {
        public uint up_id, count;
        /// <summary>
        /// Also null at first and without a Counted link, so count alone does not show that there
        /// are entries.
        /// </summary>
        public material[]? list;
    }

    public const byte STARUP_PROPERTY_CLIENT = 101;
    public sealed class stStarUpPropertyClientCmd() : stPropertyClientCmd(STARUP_PROPERTY_CLIENT) { public uint up_id; }

    public const byte EQUIPUP_PROPERTY_CLIENT = 102;
    public sealed class stEquipUpPropertyClientCmd() : stPropertyClientCmd(EQUIPUP_PROPERTY_CLIENT)
    {
        public uint up_id;
        public byte saveStar, saveExtra;
    }

    public const byte EQUIPREMAKE_PROPERTY_CLIENT = 103;
    public sealed class stEquipRemakePropertyClientCmd() : stPropertyClientCmd(EQUIPREMAKE_PROPERTY_CLIENT)
    {
        public uint up_id;
        /// <summary>
        /// The four lock fields start at 255, not 0, so leaving one alone sends a different value
        /// from setting it to 0. The initializers apply one by one, and money, which has none,
        /// starts at 0.
        /// </summary>
        public byte lockattr = 255, lockattr2 = 255, lockattr3 = 255, lockattr4 = 255, money;
    }

    public const byte ENCHASEL_PROPERTY_CLIENT = 104;
    /// <summary>A gem goes into a piece of equipment,</summary>
    [Sent, Received]
    public sealed class stEnchasePropertyClientCmd() : stPropertyClientCmd(ENCHASEL_PROPERTY_CLIENT)
    {
        public uint gem_id;
        public byte index;
    }

    public const byte DE_ENCHASEL_PROPERTY_CLIENT = 105;
    /// <summary>and out of it.</summary>
    [Sent, Received]
    public sealed class stDeEnchasePropertyClientCmd() : stPropertyClientCmd(DE_ENCHASEL_PROPERTY_CLIENT)
    {
        /// <summary>
        /// Unlike stEnchasePropertyClientCmd, this carries no gem id: the index and type alone say
        /// what to take out.
        /// </summary>
        public byte index, type;
    }

    public const byte DECOMPOSE_PROPERTY_CLIENT = 106;
    public sealed class stDecomposePropertyClientCmd() : stPropertyClientCmd(DECOMPOSE_PROPERTY_CLIENT) { public uint up_id; }

    public const byte COMPOSEITEM_PROPERTY_CLIENT = 107;
    [Sent, Received]
    public sealed class stComposeItemPropertyClientCmd() : stPropertyClientCmd(COMPOSEITEM_PROPERTY_CLIENT)
    {
        public byte type;
        public uint up_id;
        /// <summary>
        /// The amount is a ushort, so it tops out at 65535; a larger number cast to it would wrap.
        /// </summary>
        public ushort per_num;
    }

    public const byte RESPONSE_PROPERTY_CLIENT = 120;
    [Received]
    public sealed class stResponsePropertyClientCmd() : stPropertyClientCmd(RESPONSE_PROPERTY_CLIENT)
    {
        public uint up_id;
        /// <summary>
        /// Two separate bytes: read kind along with status, since a status by itself does not tell
        /// which sort of answer this is.
        /// </summary>
        public byte kind, status;
    }

    public const byte COMPARE_MAINUSER_PROPERTY_CLIENT = 121;
    public sealed class stCompareMainUserPropertyClientCmd() : stPropertyClientCmd(COMPARE_MAINUSER_PROPERTY_CLIENT)
    {
        public byte byType;
        public uint dwTempID;
        public string name = "";
    }

    public const byte COMPARE_RETURN_MAINUSER_PROPERTY_CLIENT = 122;
    public sealed class stCompareReturnMainUserPropertyClientCmd() : stPropertyClientCmd(COMPARE_RETURN_MAINUSER_PROPERTY_CLIENT)
    {
        public uint dwTempID;
        public stMainUserMobileData? mainuser_data;
        /// <summary>
        /// The same type as mapuser_data in stSelectReturnMainUserPropertyClientCmd but a different
        /// name, so code copied between the two classes needs this changed.
        /// </summary>
        public stMapUserMobileDataPos? mapuser_dat;
        public uint myStr, myDex, myInte, myAll, myHp;
        public ushort skillQ, skillW, skillE, skillR, zhanren, shengjian, wujin, leiting;
        /// <summary>
        /// Ten slots exist from the start, but creating the array runs no stEquipInfo constructor,
        /// so they hold default values until filled.
        /// </summary>
        public stEquipInfo[] equipInfo = new stEquipInfo[10];
        public uint dwSize;
        public EquipedObject[]? object_data;
    }

    public const byte SHENQI_CLIENT = 123;
    /// <summary>An artifact grows.</summary>
    public sealed class stShenQiClientCmd() : stPropertyClientCmd(SHENQI_CLIENT) { public uint up_id, mix_id; public byte up_type; }

    public const byte GEM_LIST_CLIENT = 124;
    [Received]
    public sealed class stGemStoneListClientCmd() : stPropertyClientCmd(GEM_LIST_CLIENT)
    {
        /// <summary>
        /// Always eight slots at creation, with no count field. Filling fewer gems leaves the
        /// remaining entries at 0.
        /// </summary>
        public ushort[] gemList = new ushort[8];
        /// <summary>
        /// These six have the names and types of the fields in stGemInfo, yet the class does not
        /// derive from it, so GetTotalPower cannot be called on this message.
        /// </summary>
        public uint pdamage, mdamage, pdefence, mdefence, maxhp, power;
    }

    public const byte ITEM_CD_LIST_CLIENT = 125;
    /// <summary>
    /// The list starts as null and has no Counted mark, so num has to be kept in step by hand.
    /// </summary>
    public sealed class stItemCDListClientCmd() : stPropertyClientCmd(ITEM_CD_LIST_CLIENT) { public ushort num; public stItemCDInfo[]? info; }

    public const byte ADDUSEROBJECT_M_PROPERTY_CLIENT = 126;
    [Received]
    public sealed class stAddObjectMPropertyClientCmd() : stPropertyClientCmd(ADDUSEROBJECT_M_PROPERTY_CLIENT)
    {
        public byte byActionType;
        /// <summary>
        /// Created along with the message, so there is an object to fill and reading it never
        /// starts from null.
        /// </summary>
        public t_MObject m_object = new();
    }

    public const byte ADDUSEROBJECT_LIST_M_PROPERTY_CLIENT = 127;
    [Received]
    public sealed class stAddObjectListMPropertyClientCmd() : stPropertyClientCmd(ADDUSEROBJECT_LIST_M_PROPERTY_CLIENT)
    {
        /// <summary>
        /// One action code covers the whole list, so objects with different actions cannot share a
        /// message.
        /// </summary>
        public byte byActionType;
        public ushort num;
        /// <summary>
        /// The count is a ushort, which limits a message to 65535 objects, and the list is empty
        /// rather than null before it is filled.
        /// </summary>
        [Counted(nameof(num))] public t_MObject[] list = [];
    }
}
