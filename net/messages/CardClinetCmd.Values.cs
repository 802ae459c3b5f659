/*
 * Names the numbers for cards, their skills, lists and results. These enums hold no logic, and
 * most members take their value from their position, so inserting or reordering one renumbers
 * those after it.
 */
namespace Orvelund.Net;

// What the numbers in these messages mean.
public static partial class CardClinetCmd
{
    public enum eCardSkill
    {
        /// <summary>
        /// The digit in a name is not its value: eCardSkill_6 is 4 and eCardSkill_8 is 6, which
        /// makes max 7, the count of skills.
        /// </summary>
        eCardSkill_q, eCardSkill_w, eCardSkill_e, eCardSkill_r, eCardSkill_6, eCardSkill_7, eCardSkill_8, eCardSkill_max
    }

    public enum eUpCard
    {
        eUpCard_summon, eUpCard_levelUpItem, eUpCard_qualityUpItem, eUpCard_starUpItem, eUpCard_skillUp, eUpCard_setupItem,
        eUpCard_artifactg, eUpCard_medal, eUpCard_wing
    }

    public enum eUpRet
    {
        /// <summary>
        /// Fail is 0, so a result that was never set reads as a failure, not as ok.
        /// </summary>
        eUpRet_fail, eUpRet_ok, eUpRet_summoned, eUpRet_nocard, eUpRet_item, eUpRet_nosummon, eUpRet_nomoney, eUpRet_nohonor, eUpRet_level
    }

    public enum eCardValue { eCardValue_exp, eCardValue_quality, eCardValue_star }

    public enum eCardListType
    {
        /// <summary>
        /// Counts from 0 to 23, with max at 24. The numbered names run on in threes: abattoirCopy1
        /// is 15, bureaucratAttCopy1 is 18 and bureaucratDefCopy1 is 21.
        /// </summary>
        eCardListType_normal, eCardListType_temp, eCardListType_equipCopy, eCardListType_heroCopy, eCardListType_pataCopy,
        eCardListType_yuanzhengCopy, eCardListType_wuMianCopy, eCardListType_moMianCopy, eCardListType_nvWuShenCopy, eCardListType_cardCopy,
        eCardListType_expCopy, eCardListType_zuanshiCopy, eCardListType_pkAtt, eCardListType_pkDef, eCardListType_unionCopy,
        eCardListType_abattoirCopy1, eCardListType_abattoirCopy2, eCardListType_abattoirCopy3, eCardListType_bureaucratAttCopy1,
        eCardListType_bureaucratAttCopy2, eCardListType_bureaucratAttCopy3, eCardListType_bureaucratDefCopy1,
        eCardListType_bureaucratDefCopy2, eCardListType_bureaucratDefCopy3, eCardListType_max
    }

    /// <summary>
    /// A state left at its default of 0 is lock, not normal.
    /// </summary>
    public enum eFightCardStat { eFightCardStat_lock, eFightCardStat_normal, eFightCardStat_dead }
    public enum eCardGet { eCardGet_summon, eCardGet_change }

    public enum eNotifyNew
    {
        eNotifyNew_mercenary, eNotifyNew_applyList, eNotifyNew_pklog, eNotifyNew_countryApplyList, eNotifyNew_countryActive
    }

    /// <summary>
    /// Single bits, so signs can be combined: freeShop with yuanZhengHero gives 5. A further sign
    /// needs the next free bit, 8.
    /// </summary>
    public enum enumHintSign { eMark_freeShop = 1, eMark_yewaiBoss = 2, eMark_yuanZhengHero = 4 }
    /// <summary>
    /// Starts at 1, so the suffix lags one behind the value: eCopyNpcState_1 is 2 and
    /// eCopyNpcState_4 is 5.
    /// </summary>
    public enum eCopyNpcState { eCopyNpcState_normal = 1, eCopyNpcState_1, eCopyNpcState_2, eCopyNpcState_3, eCopyNpcState_4 }
    public enum eYuanType { eYuanType_fight, eYuanType_all }

    /// <summary>
    /// Its members share the eCardSkill_ prefix with the enum eCardSkill, but the numbers don't
    /// match: 1 is reliveOne here and eCardSkill_w there. The values run from 0 to 42 without a
    /// closing max, so a range check has to name the last member.
    /// </summary>
    public enum CardSkillType
    {
        eCardSkill_none, eCardSkill_reliveOne, eCardSkill_reliveAll, eCardSkill_healLeast, eCardSkill_healAll, eCardSkill_damageAll,
        eCardSkill_ignoreDam, eCardSkill_speedup, eCardSkill_pdamup, eCardSkill_pdamuppercent, eCardSkill_mdamup, eCardSkill_mdamuppercent,
        eCardSkill_maxhp, eCardSkill_maxhppercent, eCardSkill_atrating, eCardSkill_hpspeedup, eCardSkill_mpspeedup, eCardSkill_akdodge,
        eCardSkill_hp, eCardSkill_hppercent, eCardSkill_mp, eCardSkill_mppercent, eCardSkill_bang, eCardSkill_realdef, eCardSkill_bangdef,
        eCardSkill_hitRecovery, eCardSkill_cardudam, eCardSkill_cardudamp, eCardSkill_cardupdef, eCardSkill_cardupdefp,
        eCardSkill_cardumdef, eCardSkill_cardumdefp, eCardSkill_cardaddhp, eCardSkill_cardaddhpp, eCardSkill_cardbang,
        eCardSkill_cardbangdamage, eCardSkill_cardhpresume, eCardSkill_cardhpresumep, eCardSkill_cardmovespeed, eCardSkill_cardmovespeedp,
        eCardSkill_ignoreBadState, eCardSkill_cardaddmp, eCardSkill_cardaddmpperent
    }
}
