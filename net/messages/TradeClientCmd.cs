/*
 * Declares the messages for trading between players, NPC shops, selling, boxes, gift codes and
 * awards. Each passes its number through stTradeClientCmd, which adds TRADE_CLIENT_CMD and hands
 * both to stNullClientCmd. Small WireRecord classes serve as the rows of lists, and a Counted mark
 * ties such a list to the field with its length. Some messages serve as both request and answer,
 * and there a Received mark on a single field limits it to the answer.
 */
using static Orvelund.Net.DefineClientCmd;
using static Orvelund.Net.ItemClientCmd;

namespace Orvelund.Net;

/// <summary>Family 17: trade between players, shops, boxes and awards.</summary>
public static partial class TradeClientCmd
{
    public const byte LIMIT_BUY_SHOP_CLIENT = 45;

    public sealed class stShopItem : WireRecord
    {
        public ushort id;
        public byte moneyType;
        public uint money;
        public byte hot;
        public ushort num, percent;
    }

    /// <summary>
    /// The rows look alike but differ in width: num has 32 bits here and in stQuestAwardInfo, but
    /// 16 in stAwardListInfo. Using one for another would change the layout.
    /// </summary>
    public sealed class stBoxListInfo : WireRecord { public ushort id; public uint num; }
    public sealed class stAwardListInfo : WireRecord { public ushort id, num; }
    public sealed class stQuestAwardInfo : WireRecord { public ushort id; public uint num; public byte state; }
    public sealed class stBoxInfo : WireRecord { public ushort id, maxNum, personNum; }

    /// <summary>What somebody has found in a box.</summary>
    public sealed class stHisBoxAward
    {
        /// <summary>
        /// The item has 16 bits and is separate from the 32-bit id below.
        /// </summary>
        public ushort item;
        public uint num, id;
        public string name = "";
        public uint time;
    }

    /// <summary>
    /// Names an object by its id with a price and a place; stRequestAddObjectSellClientCmd holds an
    /// array of these.
    /// </summary>
    public sealed class tSellObject { public uint qwThisID, price; public byte x, y; }

    /// <summary>
    /// The default number 0 is also REQUEST_TRADE_CLIENT, so a base message made without a number
    /// looks like a trade request by its number.
    /// </summary>
    public class stTradeClientCmd(byte number = 0) : stNullClientCmd(TRADE_CLIENT_CMD, number);

    public const byte REQUEST_TRADE_CLIENT = 0;
    /// <summary>
    /// Both sides are named by their temporary ids; the answer and begin messages repeat the pair,
    /// so asker and answerer must keep their roles throughout.
    /// </summary>
    public sealed class stRequestTradeClientCmd() : stTradeClientCmd(REQUEST_TRADE_CLIENT) { public uint dwAskerTempID, dwAnswerTempID; }

    public const byte ANSWER_TRADE_CLIENT = 1;
    public sealed class stAnswerTradeClientCmd() : stTradeClientCmd(ANSWER_TRADE_CLIENT)
    {
        public byte byAgree;
        public uint dwAskerTempID, dwAnswerTempID;
    }

    public const byte BEGIN_TRADE_CLIENT = 2, COMMIT_TRADE_CLIENT = 5, CANCEL_TRADE_CLIENT = 6, FINISH_TRADE_CLIENT = 7;
    public sealed class stBeginTradeClientCmd() : stTradeClientCmd(BEGIN_TRADE_CLIENT) { public uint dwAskerTempID, dwAnswerTempID; }
    /// <summary>
    /// Names only one user, unlike the begin message, so each side can be told apart when it
    /// commits; cancelling works alike.
    /// </summary>
    public sealed class stCommitTradeClientCmd() : stTradeClientCmd(COMMIT_TRADE_CLIENT) { public uint dwUserTempID; }
    public sealed class stCancelTradeClientCmd() : stTradeClientCmd(CANCEL_TRADE_CLIENT) { public uint dwUserTempID; }
    public sealed class stFinishTradeClientCmd() : stTradeClientCmd(FINISH_TRADE_CLIENT);

    public const byte ADD_OBJECT_TRADE_CLIENT = 8;
    public sealed class stAddObjectTradeClientCmd() : stTradeClientCmd(ADD_OBJECT_TRADE_CLIENT)
    {
        public uint user_id, object_id;
        /// <summary>
        /// Null until an object is set. The message carries the object itself, while
        /// stRemoveObjectTradeClientCmd needs only its id.
        /// </summary>
        public t_Object? m_object;
        public byte x, y;
    }

    public const byte REMOVE_OBJECT_TRADE_CLIENT = 9;
    public sealed class stRemoveObjectTradeClientCmd() : stTradeClientCmd(REMOVE_OBJECT_TRADE_CLIENT) { public uint user_id, object_id; }

    public const byte VISITNPC_TRADE_CLIENT = 10;
    [Sent, Received]
    public sealed class stVisitNpcTradeClientCmd() : stTradeClientCmd(VISITNPC_TRADE_CLIENT)
    {
        public uint dwNpcTempID;
        public byte byReturn;
        public ushort size;
        /// <summary>
        /// Raw bytes whose length is in size. Nothing here turns them into text, so whoever shows
        /// the menu must decode them.
        /// </summary>
        [Counted(nameof(size))] public byte[] menuTxt = [];
    }

    public const byte BUYOBJECT_NPCTRADE_CLIENT = 11;
    [Sent]
    public sealed class stBuyObjectNpcTradeUserCmd() : stTradeClientCmd(BUYOBJECT_NPCTRADE_CLIENT)
    {
        /// <summary>
        /// The initializer belongs to dwNum alone: a new message buys one piece, while the two ids
        /// start at 0 and must be set.
        /// </summary>
        public uint dwUserID, dwShopID, dwNum = 1;
        public byte moneyType;
        public ushort tShopItem;
    }

    public const byte SELLOBJECT_NPCTRADE_CLIENT = 12;
    [Sent]
    public sealed class stSellObjectNpcTradeClientCmd() : stTradeClientCmd(SELLOBJECT_NPCTRADE_CLIENT)
    {
        public uint qwThisID;
        /// <summary>
        /// Starts at 0, unlike dwNum when buying, so the seller has to fill in the amount.
        /// </summary>
        public ushort num;
    }

    public const byte SHOP_NPCTRADE_CLIENT = 13;
    [Sent, Received]
    public sealed class stShopNpcTradeClientCmd() : stTradeClientCmd(SHOP_NPCTRADE_CLIENT)
    {
        public uint nextRefTime;
        public ushort shop, num;
        /// <summary>
        /// Only the server's answer has the item list. The other fields have no such mark, so num
        /// is in the request too.
        /// </summary>
        [Received, Counted(nameof(num))] public stShopItem[] info = [];
    }

    public const byte SELLHORSE_NPCTRADE_CLIENT = 14, STORE_INFO_NPCTRADE_CLIENT = 15, START_SELL_CLIENT = 16, FINISH_SELL_CLIENT = 17;
    public sealed class stSellHorseNpcTradeClientCmd() : stTradeClientCmd(SELLHORSE_NPCTRADE_CLIENT) { public byte action; }
    public sealed class stStoreInfoNpcTradeClientCmd() : stTradeClientCmd(STORE_INFO_NPCTRADE_CLIENT) { public byte mainPack; }
    public sealed class stSellTradeClientCmd() : stTradeClientCmd(START_SELL_CLIENT);
    public sealed class stFinishSellClientCmd() : stTradeClientCmd(FINISH_SELL_CLIENT);

    public const byte ADD_OBJECT_SELL_CLIENT = 18;
    public sealed class stAddObjectSellClientCmd() : stTradeClientCmd(ADD_OBJECT_SELL_CLIENT)
    {
        /// <summary>
        /// Null until set, and offered with a price, which the object in a player trade does not
        /// have.
        /// </summary>
        public t_Object? m_object;
        public uint price;
        public byte x, y;
    }

    public const byte REMOVE_OBJECT_SELL_CLIENT = 19, REQUEST_SELL_INFO_CLIENT = 20, REQUEST_SELL_BUY_CLIENT = 21;
    public sealed class stRemoveObjectSellClientCmd() : stTradeClientCmd(REMOVE_OBJECT_SELL_CLIENT) { public uint object_id; }
    public sealed class stRequestSellInfoClientCmd() : stTradeClientCmd(REQUEST_SELL_INFO_CLIENT) { public uint temp_id; }
    /// <summary>
    /// Needs both ids: temp_id as in stRequestSellInfoClientCmd, and object_id for the single
    /// object wanted.
    /// </summary>
    public sealed class stRequestSellBuyClientCmd() : stTradeClientCmd(REQUEST_SELL_BUY_CLIENT) { public uint temp_id, object_id; }

    public const byte UPDATE_STORE_PASS_CLIENT = 22, CAN_SELL_CLIENT = 23, GOLD_GIVE_CLIENT = 24;
    /// <summary>
    /// These messages carry nothing beyond family and number.
    /// </summary>
    public sealed class stUpdateStorePassClientCmd() : stTradeClientCmd(UPDATE_STORE_PASS_CLIENT);
    public sealed class stCanSellTradeClientCmd() : stTradeClientCmd(CAN_SELL_CLIENT);
    public sealed class stGoldGiveTradeClientCmd() : stTradeClientCmd(GOLD_GIVE_CLIENT);

    public const byte FRESH_SHOP_CLIENT = 25;
    [Sent, Received]
    public sealed class stFreshShopTradeClientCmd() : stTradeClientCmd(FRESH_SHOP_CLIENT)
    {
        /// <summary>
        /// One class for both directions; type is what can tell the uses apart, since all fields
        /// are present each way.
        /// </summary>
        public byte type;
        public ushort shop;
        public uint money;
        public ushort refNum;
        public byte moneyType;
    }

    public const byte ADD_OBJECT_SELL_LIST_CLIENT = 28;
    public sealed class stAddObjectSellListClientCmd() : stTradeClientCmd(ADD_OBJECT_SELL_LIST_CLIENT);

    public const byte REQUEST_ADD_OBJECT_SELL_CLIENT = 29;
    public sealed class stRequestAddObjectSellClientCmd() : stTradeClientCmd(REQUEST_ADD_OBJECT_SELL_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Null until filled, unlike the lists that start empty, so check it before looping.
        /// </summary>
        public tSellObject[]? list;
    }

    public const byte GIVE_AWARD_CLIENT = 30;
    [Sent, Received] public sealed class stGiveAwardTradeClientCmd() : stTradeClientCmd(GIVE_AWARD_CLIENT) { public ushort id; public byte ret; }

    public const byte AWARD_LIST_CLIENT = 31;
    [Received]
    public sealed class stAwardListTradeClientCmd() : stTradeClientCmd(AWARD_LIST_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Rows are id and num at 16 bits each; a new message has an empty list and a num of 0, so
        /// the two agree from the start.
        /// </summary>
        [Counted(nameof(num))] public stAwardListInfo[] info = [];
    }

    public const byte BOX_LIST_CLIENT = 32;
    [Sent, Received]
    public sealed class stBoxListTradeClientCmd() : stTradeClientCmd(BOX_LIST_CLIENT)
    {
        public ushort id, item;
        public byte boxType;
        public ushort num;
        /// <summary>
        /// Has no Received mark of its own, so the list is part of the message both ways. In a
        /// request it can stay empty with num at 0.
        /// </summary>
        [Counted(nameof(num))] public stBoxListInfo[] info = [];
    }

    public const byte HIS_BOX_LIST_CLIENT = 33;
    public sealed class stHisBoxListTradeClientCmd() : stTradeClientCmd(HIS_BOX_LIST_CLIENT)
    {
        public ushort id, num;
        /// <summary>
        /// May be null, and its rows are a plain class and not a WireRecord.
        /// </summary>
        public stHisBoxAward[]? info;
    }

    public const byte BOX_OPEN_CLIENT = 34;
    [Sent, Received]
    public sealed class stBoxOpenTradeClientCmd() : stTradeClientCmd(BOX_OPEN_CLIENT)
    {
        public ushort id, item;
        public uint num;
        public byte type;
        public ushort time;
        /// <summary>
        /// 32 bits wide here, though moneyType is a single byte in the shop messages.
        /// </summary>
        public uint moneyType;
    }

    public const byte ACTIVE_CODE_CLIENT = 35;
    /// <summary>A code that a player types for a gift.</summary>
    [Sent, Received]
    public sealed class stActiveCodeTradeClientCmd() : stTradeClientCmd(ACTIVE_CODE_CLIENT)
    {
        /// <summary>
        /// The code has a fixed width of ACTIVE_CODE_MAX, and ret travels in both directions beside
        /// it.
        /// </summary>
        [Wide(ACTIVE_CODE_MAX)] public string activeCode = "";
        public byte ret;
    }

    /// <summary>
    /// An int, yet the constructor takes it as a byte: C# allows that for a constant that fits, and
    /// 36 does. A value above 255 would not compile.
    /// </summary>
    public const int EXP_CARD_CAN_OPEN_LIST_CLIENT = 36;
    public sealed class stExpCardCanOpenListTradeClientCmd() : stTradeClientCmd(EXP_CARD_CAN_OPEN_LIST_CLIENT)
    {
        public ushort num;
        public uint[]? info;
    }

    public const byte GET_QUEST_AWARD_CLIENT = 37;
    [Sent, Received]
    public sealed class stGetQuestAwardClientCmd() : stTradeClientCmd(GET_QUEST_AWARD_CLIENT)
    {
        public ushort id;
        /// <summary>
        /// Starts at 1 and not 0, so a message whose ret nobody touches carries 1.
        /// </summary>
        public byte ret = 1;
    }

    public const byte QUEST_AWARD_LIST_CLIENT = 38;
    [Received]
    public sealed class stQuestAwardListClientCmd() : stTradeClientCmd(QUEST_AWARD_LIST_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Each row has its own state byte, so one list can mix awards in different states.
        /// </summary>
        [Counted(nameof(num))] public stQuestAwardInfo[] info = [];
    }

    public const byte MOBILE_VISITNPC_TRADE_CLIENT = 39;
    [Received]
    public sealed class stMobileVisitNpcTradeClientCmd() : stTradeClientCmd(MOBILE_VISITNPC_TRADE_CLIENT)
    {
        public ushort questID;
        public byte eventType;
        /// <summary>
        /// Wider than questID and embrID, which have 16 bits; the byte eventType stands beside it
        /// to qualify the number.
        /// </summary>
        public uint eventID;
        public ushort embrID;
    }

    public const byte RET_BOX_OPEN_MOBILE_CLIENT = 40;
    [Received]
    public sealed class stRetBoxOpenTradeMobileClientCmd() : stTradeClientCmd(RET_BOX_OPEN_MOBILE_CLIENT)
    {
        public ushort time, id, num;
        /// <summary>
        /// The rows are stItemInfo and not stBoxListInfo, so code for the box list cannot be reused
        /// on them.
        /// </summary>
        [Counted(nameof(num))] public stItemInfo[] info = [];
    }

    public const byte LOGIN_AWARD_LIST_CLIENT = 41, RET_BUYOBJECT_CLIENT = 42;
    [Received] public sealed class stLoginAwardListClientCmd() : stTradeClientCmd(LOGIN_AWARD_LIST_CLIENT) { public byte monthLogin, state; }
    [Received] public sealed class stRetBuyObjectUserCmd() : stTradeClientCmd(RET_BUYOBJECT_CLIENT) { public byte ret; public uint dwUserID; }

    public const byte BOX_OPEN_NUM_CLIENT = 44;
    [Received]
    public sealed class stBoxOpenNumClientCmd() : stTradeClientCmd(BOX_OPEN_NUM_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Each row pairs a box id with two counters, maxNum and personNum, all of 16 bits.
        /// </summary>
        [Counted(nameof(num))] public stBoxInfo[] info = [];
    }

    public const byte EQUIP_BOX_NUM = 56;
    [Sent, Received]
    public sealed class stEquipBoxNumClientCmd() : stTradeClientCmd(EQUIP_BOX_NUM)
    {
        /// <summary>
        /// Four single bytes, so none of these counters can pass 255.
        /// </summary>
        public byte mBoxNum, mCurBoxOpenTimes, mCurBoxMaxOpenTimes, mActiveState;
    }
}
