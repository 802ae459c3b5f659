/*
 * Gives names to the numbers that the item, equipment and skill messages carry. It is one half of
 * the partial class PropertyClientCmd, so the message classes in the other half use these enums
 * without a prefix. Most message fields are plain integers and need a cast to compare with a
 * member. Members without a number follow on from the one before, so adding or moving one in the
 * middle changes the values after it.
 */
namespace Orvelund.Net;

// What the numbers in these messages mean.
public static partial class PropertyClientCmd
{
    /// <summary>
    /// All four names share the value -1, so they compare equal, cannot be told apart when printed,
    /// and cannot stand as separate cases in one switch. Cast unchecked to uint, -1 becomes
    /// 4294967295.
    /// </summary>
    public enum InvaildObject { INVALID_LOC = -1, INVALID_TAB = -1, INVALID_X = -1, INVALID_Y = -1 }

    public enum eEquipType
    {
        eEquipType_none, eEquipType_necklace, eEquipType_weapon, eEquipType_ring, eEquipType_gloves, eEquipType_Jade, eEquipType_head,
        /// <summary>
        /// eEquipType_equipMax is 11, one past eEquipType_shoes at 10, so an array of that length
        /// can be indexed by the types from 0 to 10. The members after it lie outside such an
        /// array.
        /// </summary>
        eEquipType_cuff, eEquipType_body, eEquipType_leg, eEquipType_shoes, eEquipType_equipMax, eEquipType_change, eEquipType_horse,
        /// <summary>
        /// 15 is left out: eEquipType_horsebody is 14 and eEquipType_make is set to 16.
        /// </summary>
        eEquipType_horsebody, eEquipType_make = 16, eEquipType_adorn
    }

    public enum EQUIPCELLTYPE { EQUIPCELLTYPE_LEFT, EQUIPCELLTYPE_RIGHT }

    public enum EQUIPACTION
    {
        EQUIPACTION_INIT, EQUIPACTION_MOVE, EQUIPACTION_SHATTER, EQUIPACTION_OBTAIN, EQUIPACTION_DROP, EQUIPACTION_REFRESH
    }

    public enum OBJECTCELLTYPE
    {
        OBJECTCELLTYPE_NONE, OBJECTCELLTYPE_COMMON, OBJECTCELLTYPE_EQUIP, OBJECTCELLTYPE_MOUSE, OBJECTCELLTYPE_TRADE,
        OBJECTCELLTYPE_OTHERTRADE, OBJECTCELLTYPE_BANK, OBJECTCELLTYPE_SELL, OBJECTCELLTYPE_STORE, OBJECTCELLTYPE_EQUIPSHOW,
        OBJECTCELLTYPE_PACKAGE, OBJECTCELLTYPE_MAKE, OBJECTCELLTYPE_MYSHOP, OBJECTCELLTYPE_OTHERSSHOP, OBJECTCELLTYPE_MAIL,
        OBJECTCELLTYPE_COUNTRY_SAVEBOX, OBJECTCELLTYPE_PET, OBJECTCELLTYPE_PET_EQUIP_1, OBJECTCELLTYPE_PET_EQUIP_2,
        OBJECTCELLTYPE_PET_EQUIP_3
    }

    /// <summary>
    /// With the equipment at 0, material cell n has the value n, so a cell can be reached by adding
    /// its number to MAKECELLTYPE_EQUIP.
    /// </summary>
    public enum MAKECELLTYPE
    {
        MAKECELLTYPE_EQUIP, MAKECELLTYPE_MATERIAL1, MAKECELLTYPE_MATERIAL2, MAKECELLTYPE_MATERIAL3, MAKECELLTYPE_MATERIAL4
    }

    /// <summary>
    /// The same layout holds here: the piece to upgrade is 0 and jewel n is n.
    /// </summary>
    public enum UPGRADECELLTYPE { UPGRADECELLTYPE_UPER, UPGRADECELLTYPE_JEWEL1, UPGRADECELLTYPE_JEWEL2 }
    public enum eUseItemType { eUseItemType_pack, eUseItemType_pet }
    public enum eItemFly { eItemFly_pickup }

    /// <summary>
    /// stGameAccelKey uses this type. GameAccelKeyType_Num is 6 and counts GameAccelKeyType_None
    /// too, so there are five real kinds.
    /// </summary>
    public enum enumGameAccelKeyType
    {
        GameAccelKeyType_None, GameAccelKeyType_Item, GameAccelKeyType_Skill, GameAccelKeyType_Face, GameAccelKeyType_Equipment,
        GameAccelKeyType_ChgHero, GameAccelKeyType_Num
    }

    /// <summary>
    /// Runs from 1 to 7, which leaves 0 without a name.
    /// </summary>
    public enum eServerVar
    {
        eServerVar_anjin_num = 1, eServerVar_vip_num, eServerVar_star_num, eServerVar_pay_num, eServerVar_siqi_num, eServerVar_shendian_num,
        eServerVar_ttao_num
    }

    /// <summary>
    /// The state and award enums differ only in the name for 0, but they are separate types and do
    /// not convert to each other without a cast.
    /// </summary>
    public enum eSevenDayState { eSevenDayState_none, eSevenDayState_ok, eSevenDayState_hasok }
    public enum eSevenDayAward { eSevenDayAward_invalid, eSevenDayAward_ok, eSevenDayAward_hasok }
    public enum PROPERTY { PROPERTY_CON, PROPERTY_STR, PROPERTY_DEX, PROPERTY_INT, PROPERTY_MEN }

    /// <summary>
    /// Runs from 0 to 80, with eFVmax at 81 as the count. Two stretches keep parallel orders, so a
    /// new value put inside one breaks its match with the other.
    /// </summary>
    public enum eFightValue
    {
        eFVakspeed, eFVmvspeed, eFVatrating, eFVakdodge, eFVhpr, eFVmpr, eFVspr, eFVpoisondef, eFVlulldef, eFVreeldef, eFVevildef,
        /// <summary>
        /// The twelve resistances from eFVpoisondef at 7 to eFVluredef at 18 have the same order as
        /// the effects from eFVpoison at 19 to eFVlure at 30. An effect is its resistance plus 12:
        /// eFVcolddef is 13 and eFVcold is 25.
        /// </summary>
        eFVbitedef, eFVchaosdef, eFVcolddef, eFVpetrifydef, eFVblinddef, eFVstabledef, eFVslowdef, eFVluredef, eFVpoison, eFVlull, eFVreel,
        eFVevil, eFVbite, eFVchaos, eFVcold, eFVpetrify, eFVblind, eFVstable, eFVslow, eFVlure, eFVhpleechodds, eFVhpleecheffect,
        eFVmpleechodds, eFVmpleecheffect, eFVhptomp, eFVincgold, eFVdoublexp, eFVmf, eFVdpddam, eFVdmddam, eFVbdam, eFVrdam, eFVaddhp,
        eFVaddmp, eFVpdam, eFVpdef, eFVmdam, eFVmdef, eFVmaxhprate, eFVmaxmprate, eFVpdamrate, eFVmdamrate, eFVpdefrate, eFVmdefrate,
        /// <summary>
        /// The six total rates follow the plain rates in the same order, 6 higher: eFVpdamrate is
        /// 51 and eFVtotalpdamrate is 57.
        /// </summary>
        eFVtotalmaxhprate, eFVtotalmaxmprate, eFVtotalpdamrate, eFVtotalmdamrate, eFVtotalpdefrate, eFVtotalmdefrate, eFVbang,
        eFVbangdamage, eFVtwodefence, eFVfatalrate, eFVhitRecovery, eFVxiXue, eFValldef, eFVeqadd, eFVignorepdef, eFVignoremdef, eFVbangdef,
        eFVnpcdamage, eFVskill, eFVskills, eFVstr, eFVinte, eFVdex, eFVrealdam, eFVrealdef, eFVactiveskill, eFVmax
    }

    public enum enumUserSetting
    {
        /// <summary>
        /// Numbering starts at 8 and runs without a gap to USER_SETTING_SHOW_SHUXTIP at 69, so an
        /// index counted from zero has to allow for that offset.
        /// </summary>
        USER_SETTING_TEAM = 8, USER_SETTING_TRADE, USER_SETTING_AUTOFINDPATH, USER_SETTING_FAMILY, USER_SETTING_UNION,
        USER_SETTING_SHOW_HEADPORTRAIT, USER_SETTING_SHOW_MIMIMAP, USER_SETTING_AUTO_KILL_SUMMON, USER_SETTING_SHOW_PLAYERNAME,
        USER_SETTING_SHOW_HELPTIP, USER_SETTING_SHOW_ALLMINIMAP, USER_SETTING_SHOW_ITEM, USER_SETTING_SHOW_COUNTRYNAME,
        USER_SETTING_SHOW_UNIONNAME, USER_SETTING_SHOW_SEPTNAME, USER_SETTING_SHOW_OFFICENAME, USER_SETTING_SHOW_GRACENAME,
        USER_SETTING_CHAT_NINE, USER_SETTING_CHAT_COUNTRY, USER_SETTING_CHAT_AREA, USER_SETTING_CHAT_WHISPER, USER_SETTING_CHAT_UNION,
        USER_SETTING_CHAT_TEAM, USER_SETTING_CHAT_FAMILY, USER_SETTING_CHAT_PRIVATE, USER_SETTING_CHAT_FRIEND, USER_SETTING_CHAT_SCHOOL,
        USER_SETTING_CHAT_WORLD, USER_SETTING_HELP_MOVE, USER_SETTING_HELP_NPC, USER_SETTING_HELP_NPCDIALOG, USER_SETTING_HELP_ATTACK,
        USER_SETTING_HELP_PK, USER_SETTING_HELP_CLEARREDNAME, USER_SETTING_HELP_TASK, USER_SETTING_HELP_RIGHTBTN, USER_SETTING_HELP_TRADE,
        USER_SETTING_HELP_TEAM, USER_SETTING_HELP_MEMBERHEAD, USER_SETTING_HELP_ACCELKEY, USER_SETTING_HELP_PACK, USER_SETTING_HELP_EQUIP,
        USER_SETTING_HELP_EXPACK, USER_SETTING_HELP_SKILL, USER_SETTING_HELP_ADDPROPPOINT, USER_SETTING_HELP_STUDY,
        USER_SETTING_HELP_AUTO_FIND_PATH, USER_SETTING_HELP_ITEM_LINK, USER_SETTING_HELP_PRIVATE_CHAT, USER_SETTING_HELP_MATERIAL_COMPOSE,
        USER_SETTING_HELP_SOULSTONEL_COMPOSE, USER_SETTING_HELP_SOULSTONE_MAKE, USER_SETTING_HELP_ITEM_UPGRID,
        USER_SETTING_HELP_ATTACK_MODE_CHANGE, USER_SETTING_HELP_CHAT, USER_SETTING_HELP_SELECT, USER_SETTING_HELP_ALT_SELECT_NPC,
        USER_SETTING_FRIEND, USER_SETTING_SCHOOL, USER_SETTING_MINIGAME, USER_SETTING_EFFECT, USER_SETTING_SHOW_SHUXTIP
    }
}
