/*
 * Names the numbers used for a player's data, in enums alone, with no methods or state. A member
 * without an explicit number takes the one before it plus 1, so inserting or moving a name shifts
 * those after it up to the next explicit value. New names therefore belong at the end of their
 * enum.
 */
namespace Orvelund.Net;

// What the numbers in these messages mean.
public static partial class UserDataClientCmd
{
    public enum eGoodness
    {
        /// <summary>
        /// The numbering jumps: GOODNESS_1 is 0 and GOODNESS_2 is 1, but GOODNESS_3 follows
        /// GOODNESS_ADD and so is 61, not 2. GOODNESS_ATT is 65536, one more than a ushort can
        /// hold.
        /// </summary>
        GOODNESS_1, GOODNESS_2, GOODNESS_ADD = 60, GOODNESS_3, GOODNESS_4 = 181, GOODNESS_5 = 301, GOODNESS_ATT = 65536
    }

    public enum eSkillPosType { eSkillPosType_none, eSkillPosType_change, eSkillPosType_profession, eSkillPosType_weishou }

    public enum ePickType
    {
        ePickType_all = 1, ePickType_user, ePickType_team, ePickType_union, ePickType_country, ePickType_camp, ePickType_time
    }

    /// <summary>
    /// Single bits that combine with OR: boss and big10 together are 2 | 4 = 6.
    /// </summary>
    public enum eFunctionBit { eFunctionBit_jingying = 1, eFunctionBit_boss = 2, eFunctionBit_jingying_big10 = 4 }
    public enum TeamFlag { TEAM_STATE_NONE, TEAM_STATE_MEMBER, TEAM_STATE_LEADER }
    public enum eUserMoneyAction { eUserMoneyAction_get, eUserMoneyAction_spend, eUserMoney_max = 20 }
    public enum eRenameRet { eRenameRet_ok = 1, eRenameRet_exist, eRenameRet_money, eRenameRet_invalid }
    public enum eRenameType { eNameSex = 1, eSex }
    public enum MapSetting { MAP_SETTING_RIDE = 1, MAP_SETTING_WEATHER }
    public enum eHeadType { eHeadType_userhead = 1, eHeadType_unionhead, eHeadType_userframe }
    /// <summary>
    /// Success is 0 here, while eRenameRet and POWERError have it at 1, so one shared test for
    /// success would not work.
    /// </summary>
    public enum eSetHeadRet { eSetHeadRet_ok, eSetHeadRet_id_err, eSetHeadRet_union_err, eSetHeadRet_power_err }
    public enum POWERAward { POWER_AWARD_REQ, POWER_AWARD_GET }
    public enum POWERError { ePowerAward_unknow, ePowerAward_ok }
    public enum enumTankSceneCopyID { eHaidaoCopy = 10410 }

    public enum eSetUserData
    {
        /// <summary>
        /// Counts without a break from 0 to eSetUserData_LadderScore at 54.
        /// eSetUserData_refreshtask is 17 here, but a member of the same name in
        /// UserMagicClientCmd.eVipPower is 128.
        /// </summary>
        eSetUserData_tili, eSetUserData_honor, eSetUserData_freerelive, eSetUserData_vipGiveMoney, eSetUserData_vipMoney,
        eSetUserData_skillPoint, eSetUserData_ziluolan, eSetUserData_dailyscore, eSetUserData_dazhuanpan, eSetUserData_timersocre,
        eSetUserData_allzhuanpan, eSetUserData_functionBit, eSetUserData_vip, eSetUserData_money, eSetUserData_card, eSetUserData_ticket,
        eSetUserData_daymoney, eSetUserData_refreshtask, eSetUserData_skillPointTime, eSetUserData_monthmoney, eSetUserData_cardBoxNum,
        eSetUserData_cardBoxTime, eSetUserData_moneyBoxTime, eSetUserData_arenascore, eSetUserData_unionscore, eSetUserData_researchScore,
        eSetUserData_bossscore, eSetUserData_weekTimerScore, eSetUserData_weekBossScore, eSetUserData_zuanShiReset, eSetUserData_vipShop,
        eSetUserData_platMoney, eSetUserData_onlineTime, eSetUserData_dayCost, eSetUserData_pay, eSetUserData_timePay,
        eSetUserData_timeCost, eSetUserData_changeName, eSetUserData_BureaucratFightCount, eSetUserData_userGuide, eSetUserData_daygold,
        eSetUserData_MoveMode, eSetUserData_ReverseManner, eSetUserData_FireMode, eSetUserData_cardNum, eSetUserData_moneyNum,
        eSetUserData_dayhuoyuedu, eSetUserData_weekhuoyuedu, eSetUserData_exploit, eSetUserData_signNum, eSetUserData_addSignNum,
        eSetUserData_monthSignNum, eSetUserData_talentpoint, eSetUserData_moneyBoxNum, eSetUserData_LadderScore
    }
}
