/*
 * Names the numbers that the dungeon messages use for kinds, states, results and dungeon id
 * ranges. Members without a number count on from the one before, so inserting or moving one
 * changes the values behind it. The message fields are plain bytes, ushorts and uints, so code has
 * to cast between them and these enums.
 */
namespace Orvelund.Net;

// What the numbers in these messages mean.
public static partial class CopyClientCmd
{
    public enum eCampID
    {
        /// <summary>
        /// The count restarts twice: self is 1 and other 2, then def is 11 and att 12. The trailing
        /// names do not show their values: eCampID_3 is 13, eCampID_4 is 14 and eCampID_5 is 15.
        /// The 255 of middle is the largest value a byte id can hold.
        /// </summary>
        eCampID_middle = 255, eCampID_self = 1, eCampID_other, eCampID_def = 11, eCampID_att, eCampID_3, eCampID_4, eCampID_5
    }

    public enum eCampType { eCampType_none, eCampType_user, eCampType_family, eCampType_union, eCampType_country, eCampType_max }

    public enum eCampMatchType
    {
        eCampMatchType_order, eCampMatchType_random, eCampMatchType_design, eCampMatchType_system, eCampMatchType_country,
        eCampMatchType_union, eCampMatchType_unionMulti, eCampMatchType_countryCamp, eCampMatchType_selfCountryCamp, eCampMatchType_copy
    }

    public enum eAddCampMatch
    {
        /// <summary>
        /// Success is 0 here, so a result that was never set reads as ok.
        /// </summary>
        eAddCampMatch_ok, eAddCampMatch_norelation, eAddCampMatch_nouser, eAddCampMatch_full, eAddCampMatch_designexist,
        eAddCampMatch_design, eAddCampMatch_system, eAddCampMatch_copy, eAddCampMatch_victory, eAddCampMatch_destory
    }

    public enum eCopyDate { eCopyDate_none, eCopyDate_day, eCopyDate_week, eCopyDate_month }

    public enum eCopyType
    {
        /// <summary>
        /// Kinds come in pairs with the fight form one higher, as team = 2 and teamFight = 3, so
        /// the fight forms are the odd values. eCopyType_max is 10, the bound; a new kind must keep
        /// the pairs together.
        /// </summary>
        eCopyType_person, eCopyType_personFight, eCopyType_team, eCopyType_teamFight, eCopyType_sept, eCopyType_septFight, eCopyType_union,
        eCopyType_unionFight, eCopyType_country, eCopyType_countryFight, eCopyType_max
    }

    public enum eCopyState
    {
        eCopyState_wait, eCopyState_start_wait, eCopyState_start, eCopyState_result_wait, eCopyState_result, eCopyState_finish
    }

    /// <summary>
    /// timemember is 3, which is also time (1) and member (2) combined as bits.
    /// </summary>
    public enum eCopyStartEvent { eCopyStartEvent_no, eCopyStartEvent_time, eCopyStartEvent_member, eCopyStartEvent_timemember }

    public enum eIntoCopyScene
    {
        eIntoCopyScene_ok, eIntoCopyScene_nouser, eIntoCopyScene_norelation, eIntoCopyScene_nocopy, eIntoCopyScene_nocopyscene,
        eIntoCopyScene_error, eIntoCopyScene_not_in_time
    }

    /// <summary>
    /// Starts at 1, unlike its neighbours, so 0 names no activity type.
    /// </summary>
    public enum eActivityType { eActivityType_person = 1, eActivityType_daily, eActivityType_war, eActivityType_buchang }
    public enum eIntoType { eIntoType_normal, eIntoType_direct, eIntoType_team, eIntoType_pk, eIntoType_goldmine, eIntoType_gvepata }

    public enum eIntoRet
    {
        /// <summary>
        /// eIntoRet_first_ok is 6, so a test for 0 alone catches eIntoRet_ok but not this one.
        /// </summary>
        eIntoRet_ok, eIntoRet_nocopy, eIntoRet_noquest, eIntoRet_notili, eIntoRet_nonum, eIntoRet_first, eIntoRet_first_ok, eIntoRet_nostar,
        eIntoRet_noitem, eIntoRet_level, eIntoRet_failed
    }

    public enum eTeamCopy { eTeamCopy_leader, eTeamCopy_pvp, eTeamCopy_goldmine, eTeamCopy_gvepata }
    public enum eTeamCopyAttDef { eTeamCopyAttDef_def, eTeamCopyAttDef_att }
    public enum eDiffCopyState { eDiffCopyState_init, eDiffCopyState_done, eDiffCopyState_reward }
    public enum enumDiamondAwardAct { ZUANSHITA_REQ, ZUANSHITA_GET }
    public enum enumDiamondAwardRet { eZuanShiAward_unknow, eZuanShiAward_ok }
    public enum eYZCopyState { eYZCopyState_init, eYZCopyState_done, eYZCopyState_reward }
    /// <summary>
    /// Here 0 is the error and 1 is ok, the reverse of eIntoRet, where ok is 0. A check written for
    /// one cannot be reused for the other.
    /// </summary>
    public enum eYZCopyAwardRet { eYZCopyAwardRet_err, eYZCopyAwardRet_ok }
    public enum eYZCopyResetRet { eYZCopyResetRet_err, eYZCopyResetRet_ok, eYZCopyResetRet_limitnum, eYZCopyResetRet_query }
    public enum eYZDirectPasstRet { eYZDirectPasstRet_err, eYZDirectPasstRet_ok, eYZDirectPasstRet_itemnum }

    public enum eCopyTypeID
    {
        /// <summary>
        /// A beg without a number follows the end before it, so ranges touch and their ends are
        /// inclusive: 15300 is still normal, 15301 is the first hero id. Moving an end also moves
        /// the beg that follows it.
        /// </summary>
        eCopyTypeID_union_beg = 10024, eCopyTypeID_union_end = 10033, eCopyTypeID_copy_beg = 15000, eCopyTypeID_normal_beg,
        eCopyTypeID_normal_end = 15300, eCopyTypeID_hero_beg, eCopyTypeID_hero_end = 15600, eCopyTypeID_leader_beg,
        eCopyTypeID_leader_end = 15900, eCopyTypeID_yuezhan = 16500, eCopyTypeID_yuanzheng_beg, eCopyTypeID_yuanzheng_end = 16515,
        eCopyTypeID_offline_pvp = 16520, eCopyTypeID_offline_crossPK = 16600, eCopyTypeID_Bureaucrat_pvp = 16650,
        /// <summary>
        /// guojia_beg takes its 18001 from zhuanshi_end. The three guojia ranges lie 10000 apart,
        /// so a test for that kind has to check all three.
        /// </summary>
        eCopyTypeID_zhuanshi_beg = 17001, eCopyTypeID_zhuanshi_end = 18000, eCopyTypeID_guojia_beg, eCopyTypeID_guojia_end = 18300,
        eCopyTypeID_huodong_beg = 25001, eCopyTypeID_huodong_end = 26000, eCopyTypeID_guojia2_beg = 28001, eCopyTypeID_guojia2_end = 28300,
        /// <summary>
        /// These ids fit a ushort, as the copyID fields that use one need, but are above the 32767
        /// of a signed short.
        /// </summary>
        eCopyTypeID_guojia3_beg = 38001, eCopyTypeID_guojia3_end = 38300
    }
}
