/*
 * Declares the auction messages and the numbers their fields can be filled with. Each concrete
 * class hands its own number to stAuctionClientCmd, which adds the family and passes both to
 * stNullClientCmd. No class here bears Sent or Received, so Wire.Steps takes up none of the fields
 * declared here.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 36: the auction house.</summary>
public static class AuctionClientCmd
{
    /// <summary>
    /// Fixes the family in one place, so a subclass can't end up in another one; without an
    /// argument the number is 0.
    /// </summary>
    public class stAuctionClientCmd(byte number = 0) : stNullClientCmd(AUCTION_CLIENT_CMD, number);

    public const byte SALE_AUCTION_CLIENT = 1;
    public sealed class stSaleAuctionClientCmd() : stAuctionClientCmd(SALE_AUCTION_CLIENT)
    {
        /// <summary>
        /// Starts at 4294967295, so a sale whose item was never filled in differs from one for item
        /// 0, while mMoney and mNum start at 0.
        /// </summary>
        public uint mItemID = uint.MaxValue, mMoney;
        public ushort mNum;
    }

    public const byte BID_AUCTION_CLIENT = 2, ADD_LIST_AUCTION_CLIENT = 3, REMOVE_LIST_AUCTION_CLIENT = 4, QUERY_AUCTION_CLIENT = 5;
    public sealed class stBidAuctionClient() : stAuctionClientCmd(BID_AUCTION_CLIENT) { public uint mAuctionID, mMoney; }
    public sealed class stAddListAuctionClientCmd() : stAuctionClientCmd(ADD_LIST_AUCTION_CLIENT);
    public sealed class stRemoveListAuctionClientCmd() : stAuctionClientCmd(REMOVE_LIST_AUCTION_CLIENT);
    public sealed class stQueryAuctionClientCmd() : stAuctionClientCmd(QUERY_AUCTION_CLIENT);

    /// <summary>
    /// The numbers leap from 7 to 101 within the same family, so a new one must be checked against
    /// both ranges.
    /// </summary>
    public const byte CANCEL_SALE_AUCTION_CLIENT = 6, GET_LIST_AUCTION_CLIENT = 7, BUY_AUCTION_CLIENT = 101, SELL_BUY_CLIENT = 102;
    public sealed class stCancelSaleAuctionClientCmd() : stAuctionClientCmd(CANCEL_SALE_AUCTION_CLIENT) { public uint mAuctionID; }
    public sealed class stGetListAuctionClientCmd() : stAuctionClientCmd(GET_LIST_AUCTION_CLIENT) { public byte mList; }
    public sealed class stBuyAuctionClientCmd() : stAuctionClientCmd(BUY_AUCTION_CLIENT);
    public sealed class stSellBuyAuctionClientCmd() : stAuctionClientCmd(SELL_BUY_CLIENT) { public uint mBuyID, mItemID; public ushort mItemNum; }

    public const byte ADD_LIST_BUY_CLIENT = 103, REMOVE_LIST_BUY_CLIENT = 104, CANCEL_SALE_BUY_CLIENT = 105, GET_LIST_BUY_CLIENT = 106;
    public sealed class stAddListBuyClientCmd() : stAuctionClientCmd(ADD_LIST_BUY_CLIENT);
    public sealed class stRemoveListBuyClientCmd() : stAuctionClientCmd(REMOVE_LIST_BUY_CLIENT);
    public sealed class stCancelSaleBuyClientCmd() : stAuctionClientCmd(CANCEL_SALE_BUY_CLIENT) { public uint mBuyID; }
    public sealed class stGetListBuyClientCmd() : stAuctionClientCmd(GET_LIST_BUY_CLIENT);

    /// <summary>
    /// Counting resumes after each explicit value: saleMine is 2 and buyMine is 21. All four fit a
    /// byte, but a byte field such as mList needs a cast.
    /// </summary>
    public enum eAuctionList { eAuctionList_sale = 1, eAuctionList_saleMine, eAuctionList_buy = 20, eAuctionList_buyMine }

    public enum eAuctionColor
    {
        /// <summary>
        /// Colours run from 1 to 5, so max is 6 and serves as an exclusive bound; 0 names none.
        /// </summary>
        eAuctionColor_white = 1, eAuctionColor_green, eAuctionColor_blue, eAuctionColor_purple, eAuctionColor_holy, eAuctionColor_max
    }

    public enum eAuctionType
    {
        /// <summary>
        /// Each group starts at a fixed number and counts on from there, so FAN is 6, SPECIAL is 36
        /// and max is 45. A member put inside a group shifts those after it up to the next explicit
        /// value. The gaps, such as 7 to 10, mean that a number below max need not name a type.
        /// </summary>
        AUCTION_WEAPOM_SWORD = 1, AUCTION_WEAPOM_AXE, AUCTION_WEAPOM_BOW, AUCTION_WEAPOM_STICK, AUCTION_WEAPOM_WAND, AUCTION_WEAPOM_FAN,
        AUCTION_EQUIP_HEAD = 11, AUCTION_EQUIP_BODY, AUCTION_EQUIP_WRIST, AUCTION_EQUIP_SHIELD, AUCTION_EQUIP_WAIST, AUCTION_EQUIP_FOOT,
        AUCTION_ACCESSORY_NECKLACE = 21, AUCTION_ACCESSORY_RING, AUCTION_ACCESSORY_ADORNMENT, AUCTION_BOOK_FIGHTER = 31,
        AUCTION_BOOK_ARCHER, AUCTION_BOOK_WIZARD, AUCTION_BOOK_SUMMONER, AUCTION_BOOK_PRIEST, AUCTION_BOOK_SPECIAL, AUCTION_OTHER_GEM = 41,
        AUCTION_OTHER_ITEM, AUCTION_OTHER_MATERIAL, AUCTION_OTHER_LEECHDOM, eAuctionType_max
    }

    public enum eAuctionLevel
    {
        /// <summary>
        /// The values are the levels themselves in steps of ten, so max is 151, one past the last,
        /// and not 160.
        /// </summary>
        eAuctionLevel_0, eAuctionLevel_10 = 10, eAuctionLevel_20 = 20, eAuctionLevel_30 = 30, eAuctionLevel_40 = 40, eAuctionLevel_50 = 50,
        eAuctionLevel_60 = 60, eAuctionLevel_70 = 70, eAuctionLevel_80 = 80, eAuctionLevel_90 = 90, eAuctionLevel_100 = 100,
        eAuctionLevel_110 = 110, eAuctionLevel_120 = 120, eAuctionLevel_130 = 130, eAuctionLevel_140 = 140, eAuctionLevel_150 = 150,
        eAuctionLevel_max
    }
}
