/*
 * Names the numeric values used around trade, shops, boxes and awards; where no number is written,
 * a member's value comes from its position, so reordering changes its meaning.
 */
namespace Orvelund.Net;

// What the numbers in these messages mean.
public static partial class TradeClientCmd
{
    public enum eVisitNpcType { eVisitNpcType_err, eVisitNpcType_quest, eVisitNpcType_trade, eVisitNpcType_list }

    public enum eShopType
    {
        /// <summary>
        /// Two runs: 1 to 9 up to eShopType_abattoir, then 106 to 109.
        /// </summary>
        eShopType_hot = 1, eShopType_gem, eShopType_free, eShopType_zuanShiTa, eShopType_yuanZheng, eShopType_union, eShopType_boss,
        eShopType_exploit, eShopType_abattoir, eShopType_dijing = 106, eShopType_heishi, eShopType_timelimit, eShopType_other
    }

    public enum eMainPack { eMainPack_normal, eMainPack_extra_1, eMainPack_extra_2 }
    public enum MaterialLogic { STORN = 1, SIVER, SILK, CRYSTAL, EBONY, YINGPI }
    public enum eFreshShop { eFreshShop_req_money, eFreshShop_money }
    public enum eGiveAward { eGiveAward_add, eGiveAward_ok, eGiveAward_fail, eGiveAward_set }
    public enum eOpenBox { eOpenBox_open, eOpenBox_get, eOpenBox_msg_c, eOpenBox_msg_a }

    public enum EOpenBox
    {
        /// <summary>
        /// Differs from eOpenBox only in its first letter. The first four values agree, 0 to 3, and
        /// this one goes on to 7.
        /// </summary>
        eOpenBox_open, eOpenBox_get, eOpenBox_msg_c, eOpenBox_msg_a, eOpenBox_equipboxopen, eOpenBox_equipget, eOpenBox_giveup,
        eOpenBox_tempcard
    }

    public enum eActiveCode
    {
        eActiveCode_ok, eActiveCode_err_code, eActiveCode_already_code, eActiveCode_already, eActiveCode_err_gift, eActiveCode_err_save,
        eActiveCode_fail
    }

    /// <summary>
    /// Zero means ok here, while in eBuyObjectRet zero is none and ok is 1.
    /// </summary>
    public enum eGetQAward { eGetQAward_ok, eGetQAward_fail }

    public enum eQAwardType
    {
        /// <summary>
        /// eQAwardType_equipCopy2 is 3 and eQAwardType_equipCopy1 is 4, the reverse of the heroCopy
        /// pair, so do not sort them.
        /// </summary>
        eQAwardType_heroNum = 1, eQAwardType_heroQuality, eQAwardType_equipCopy2, eQAwardType_equipCopy1, eQAwardType_heroCopy1,
        eQAwardType_heroCopy2, eQAwardType_level1, eQAwardType_level2
    }

    public enum eLoginAwardState { eLoginAwardState_none, eLoginAwardState_normal, eLoginAwardState_double }
    public enum eBuyObjectRet { eBuyObjectRet_none, eBuyObjectRet_ok, eBuyObjectRet_invalid }
}
