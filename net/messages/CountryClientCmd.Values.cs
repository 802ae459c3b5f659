/*
 * Names the numbers that country messages carry, such as reply codes, offices, powers and kinds of
 * log. The country messages declare plain byte, ushort and uint fields, so a sender casts a member
 * to the width of the field and a reader casts back. C# lets such a cast produce a value that has
 * no member, so a switch needs a default branch. A member without a written value is one above its
 * predecessor, so inserting one shifts those behind it up to the next written value.
 */
namespace Orvelund.Net;

// What the numbers in these messages mean.
public static partial class CountryClientCmd
{
    public enum eREQUESTBBATTLE { REQUEST_BATTLEFIELD_COUNTRY_LIST, REQUEST_DARE_COUNTRY_LIST }
    /// <summary>
    /// eCountryBox_max is 4, the number of boxes before it and also the length of boxes in
    /// stRtnCountryActiveClientCmd.
    /// </summary>
    public enum eCountryBoxKind { eCountryBox_1, eCountryBox_2, eCountryBox_3, eCountryBox_4, eCountryBox_max }

    public enum countryActiveType
    {
        countryAType_jiebiao = 1, countryAType_richangfb, countryAType_arena, countryAType_yabiao, countryAType_saodang, countryAType_fish,
        countryAType_dianjinshou, countryAType_exploit
    }

    public enum eOpenCBoxRet { OpenCBox_failed, OpenCBox_ok, OpenCBox_num_err }
    public enum eANSWERCOUNTRY { ANSWER_COUNTRY_DARE_QUESTION, ANSWER_COUNTRY_DARE_NO, ANSWER_COUNTRY_DARE_YES }
    /// <summary>
    /// Starts at 1, so a field left at 0 matches no member.
    /// </summary>
    public enum eTECHTYPE { WAIT_TECH_TYPE = 1, ACTIVE_TECH_TYPE, FINISH_TECH_TYPE }
    public enum eSEARCHER { QUESTION_CONFIRM_SEARCHER, YES_CONFIRM_SEARCHER, NO_CONFIRM_SEARCHER }
    public enum FALSE_COUNTRY_STATUS : uint { FALSE_REGISTER_COUNTRY, FALSE_LOGIN_COUNTRY }

    public enum COUNTRYBUREAUCRATPOWER
    {
        /// <summary>
        /// Each success stands three above its request: APPOINT 2 gives 5, DISMISS 3 gives 6, LEAVE
        /// 4 gives 7. The failure of an appointment, 8, is outside that pattern.
        /// </summary>
        QUESTION_COUNTRY_BUREAUCRAT_POWER, RETURN_COUNTRY_BUREAUCRAT_POWER, APPOINT_COUNTRY_BUREAUCRAT_POWER,
        DISMISS_COUNTRY_BUREAUCRAT_POWER, LEAVE_COUNTRY_BUREAUCRAT_POWER, APPOINT_COUNTRY_BUREAUCRAT_POWER_SUCCESS,
        DISMISS_COUNTRY_BUREAUCRAT_POWER_SUCCESS, LEAVE_COUNTRY_BUREAUCRAT_POWER_SUCCESS, APPOINT_COUNTRY_BUREAUCRAT_POWER_Failed
    }

    public enum BUREAUCRATORDER
    {
        /// <summary>
        /// Counts down from the king at 0 to the second knight at 6, which makes
        /// BUREAUCRATORDER_MAX 7, the number of posts. COUNTRYPOWER ranks the other way, with the
        /// knight at 1 and the king at 5, so a cast between the two gives the wrong office.
        /// </summary>
        KING_ORDER, WARLORD_ORDER, GENERAL_ORDER, COMMANDER_ORDER_ONE, COMMANDER_ORDER_TWO, KNIGTH_ORDER_ONE, KNIGHT_ORDER_TWO,
        BUREAUCRATORDER_MAX
    }

    public enum COUNTRYPOWER
    {
        /// <summary>
        /// The ranks take 0 to 5, the next group 8 to 17 and the last 24 to 27; the numbers in
        /// between have no name.
        /// </summary>
        eCountryCommon, eCountryKnight, eCountryCommander, eCountryGeneral, eCountryWarlord, eCountryKing, eCountryTogether = 8,
        eCountryImprison, eCountryForbidTalk, eCountryOpenMission, eCountryDare, eCountrySetActiveTime, eCountryAppiontKnight,
        eCountryAppiontCommander, eCountryAppiontGeneral, eCountryAppiontWarlord, eCountryExclusiveSkill = 24, eCountryPKPrivilege,
        eCountryGetWelfare, eCountryDieNotice
    }

    public enum DIVIDETYPE { DIVIDE_KING = 1, DIVIDE_BUREAUCRAT, DIVIDE_NATIONAL, DIVIDE_SUNCCESS }
    public enum eFOCALLCOUNTRY { ACCEPT_FOR_CALL_COUNTRY, REFUCE_FOR_CALL_COUNTRY }
    public enum enumCountryLogType { COUNTRY_INCOME_LOG, COUNTRY_EXPEND_LOG }
    public enum eWeakCountry { eWeakCountry_weak = 1, eWeakCountry_mid, eWeakCountry_power }
    public enum eRequestOrderRet { eRequestOrder_unknown, eRequestOrder_ok, eRequestOrder_full, eRequestOrder_invalid }
}
