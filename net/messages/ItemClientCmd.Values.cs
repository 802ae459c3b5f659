/*
 * Names the numbers for kinds, uses, professions and types of items, and for the crafting of items
 * and the skills of mounts. Some enums are plain lists, while others use powers of two, so check
 * which sort you have before comparing or combining values. horseState is the type of a field in
 * t_HorseData; for numeric fields, callers cast.
 */
namespace Orvelund.Net;

// What the numbers in these messages mean.
public static partial class ItemClientCmd
{
    /// <summary>
    /// An enum member and not an int constant, so it needs a cast before it can size an array or be
    /// compared with an int.
    /// </summary>
    public enum HOLE { MAX_HOLE_NUM = 6 }

    public enum eItemUseType
    {
        /// <summary>
        /// The first eight values combine three bits: use 1, dest 2 and floor 4. For instance,
        /// eItemUseType_usefloor is 1 + 4 = 5, so a test for use should mask with 1 and not compare
        /// for equality. Equip, read and lot are the separate bits 8, 16 and 32.
        /// </summary>
        eItemUseType_cannt = 0, eItemUseType_use = 1, eItemUseType_dest = 2, eItemUseType_usedest = 3, eItemUseType_floor = 4,
        eItemUseType_usefloor = 5, eItemUseType_destfloor = 6, eItemUseType_usedestfloor = 7, eItemUseType_equip = 8,
        eItemUseType_read = 16, eItemUseType_lot = 32
    }

    public enum eItemProfession
    {
        /// <summary>
        /// Apart from common at 0, each profession is a bit of its own, and bit 1 has no name.
        /// Common cannot be found by masking, since a mask of 0 gives 0 for any value; compare with
        /// it directly.
        /// </summary>
        eItemPro_common = 0, eItemPro_bodysurgery = 2, eItemPro_ninjutsu = 4, eItemPro_illusion = 8, eItemPro_whiteeye = 16,
        eItemPro_copyeye = 32, eItemPro_bonepulse = 64
    }

    /// <summary>
    /// Goes 0, 1, 2, 4, 8, so the value cannot index a table of five colours: purple is 4, although
    /// it is the fourth in the list.
    /// </summary>
    public enum eItemKind { eItemKind_white = 0, eItemKind_green = 1, eItemKind_blue = 2, eItemKind_purple = 4, eItemKind_holy = 8 }
    public enum ReuildType { MAKE = 1, STARUP, EQUIPUP, REMAKE, ENCHANCE, DE_ENCHANCE, DE_COMPOSE, COMPOSE }
    public enum eComposeType { eComposeType_equip = 1, eComposeType_normal }

    public enum eRebuildRet
    {
        /// <summary>
        /// Zero is success and 1 to 7 are reasons for refusal, so a field that was never set reads
        /// as eRebuildRet_ok.
        /// </summary>
        eRebuildRet_ok, eRebuildRet_no_space, eRebuildRet_no_money, eRebuildRet_err, eRebuildRet_no_hole, eRebuildRet_hole_type,
        eRebuildRet_no_item, eRebuildRet_no_item_num
    }

    public enum eShenQiType { eShenQiType_one, eShenQiType_all }
    public enum horseState { HORSE_STATE_PUTUP, HORSE_STATE_FOLLOW, HORSE_STATE_RIDE }

    public enum horseSkill
    {
        HORSE_SKILL_DEF_UP = 1, HORSE_SKILL_PATK_UP, HORSE_SKILL_MATK_UP, HORSE_SKILL_HP_UP, HORSE_SKILL_MP_UP, HORSE_SKILL_DMG_UP,
        HORSE_SKILL_DMG_DOWN
    }

    public enum enumItemType
    {
        /// <summary>
        /// The numbering restarts at 16, 37, 41, 51, 65, 101, 151, 200, 247 and 252. A new member
        /// in the middle of a run shifts the rest of that run, and a run that grows into the next
        /// start gives two names to one number, which C# accepts silently.
        /// </summary>
        ItemType_None, ItemType_Resource = 16, ItemType_Leechdom, ItemType_FoodRes, ItemType_Food, ItemType_Tools, ItemType_Arrow,
        ItemType_BattleHorse, ItemType_Pack, ItemType_Money, ItemType_Scroll, ItemType_Move, ItemType_LevelUp, ItemType_CaptureWeapon,
        ItemType_Union, ItemType_Tonic, ItemType_Gift, ItemType_Other, ItemType_MASK, ItemType_Quest, ItemType_HORSE,
        ItemType_SOULSTONE = 37, ItemType_Wedding, ItemType_Change = 41, ItemType_Auto, ItemType_SkillUp, ItemType_Book, ItemType_Store,
        ItemType_Renew, ItemType_Repair, ItemType_State = 51, ItemType_DoubleExp, ItemType_Honor, ItemType_TONG, ItemType_FAMILY,
        ItemType_Adonment, ItemType_SpecialBook, ItemType_GreatLeechdom, ItemType_ClearProperty, ItemType_UseSkill, ItemType_Amulet,
        ItemType_GreatLeechdomMp, ItemType_KING = 65, ItemType_ClothBody = 101, ItemType_FellBody, ItemType_MetalBody, ItemType_Blade,
        ItemType_Sword, ItemType_Axe, ItemType_Hammer, ItemType_Staff, ItemType_Crossbow, ItemType_Fan, ItemType_Stick, ItemType_Shield,
        ItemType_Helm, ItemType_Caestus, ItemType_Cuff, ItemType_Shoes, ItemType_Necklace, ItemType_Fing, ItemType_FashionBody,
        ItemType_Flower, eItemType_quest = 151, eItemType_leechdom, eItemType_skillBook, eItemType_function, eItemType_gift,
        eItemType_deliver, eItemType_useSkill, eItemType_tempHorse, eItemType_token, eItemType_useDirect, eItemType_box,
        eItemType_heroSummon, eItemType_giftOpen, eItemType_artifactgActive, eItemType_medalActive, eItemType_winOpen, eItemType_heroStone,
        /// <summary>
        /// eItemType_EquipBegin, 200, and eItemType_EquipEnd, 215, bracket the equipment from 201
        /// to 214, so a range test has to leave out both ends.
        /// </summary>
        eItemType_openBox, eItemType_EquipBegin = 200, eItemType_Necklace, eItemType_Weapon, eItemType_Fing, eItemType_Gloves,
        eItemType_Bag, eItemType_Head, eItemType_Cuff, eItemType_Cloth, eItemType_Leg, eItemType_Shoes, eItemType_Jade,
        /// <summary>
        /// Three names differ in little but prefix and case: ItemType_HORSE is 35, eItemType_Horse
        /// is 213 and eItemType_horse is 247.
        /// </summary>
        eItemType_ChangeBody, eItemType_Horse, eItemType_HorseBody, eItemType_EquipEnd, eItemType_horse = 247, eItemType_petCaiLiao,
        /// <summary>
        /// eItemType_Hide comes to 255, the top of a byte, so the whole enum fits into one, with no
        /// room behind it.
        /// </summary>
        eItemType_pet, eItemType_CardExp, eItemType_ShenQiCaiLiao = 252, eItemType_strDexInte, eItemType_ShenQi, eItemType_Hide
    }
}
