namespace Orvelund.Net;

/// <summary>What both sides have agreed upon: a number for each family of messages, and how many bytes a text fills.</summary>
public static class DefineClientCmd
{
    public const byte NULL_CLIENT_CMD = 0, LOGIN_CLIENT_CMD = 1, TIME_CLIENT_CMD = 2, DATA_CLIENT_CMD = 3, ITEM_CLIENT_CMD = 4, MAP_CLIENT_CMD = 5,
        MOVE_CLIENT_CMD = 6, SKILLUP_CLIENT_CMD = 8, CARD_CLIENT_CMD = 11, RELIVE_CLIENT_CMD = 12, CHAT_CLIENT_CMD = 14, TRADE_CLIENT_CMD = 17,
        MAGIC_CLIENT_CMD = 18, UNION_CLIENT_CMD = 21, COUNTRY_CLIENT_CMD = 22, QUEST_CLIENT_CMD = 23, SELECT_CLIENT_CMD = 24, RELATION_CLIENT_CMD = 25,
        PET_CLIENT_CMD = 29, MAIL_CLIENT_CMD = 35, AUCTION_CLIENT_CMD = 36, COPY_CLIENT_CMD = 51, PAIHANG_CLIENT_CMD = 52, CRC_CLIENT_CMD = 53,
        ABATTOIR_CLIENT_CMD = 54, RESEARCH_CLIENT_CMD = 56;
    public const byte SEPT_CLIENT_CMD = 27, PING_CLIENT_CMD = 30, GM_CLIENT_CMD = 34;                // families that have no messages yet

    public const int PASSWORD_SIZE_MAX = 16, NAME_SIZE_MAX = 32, NODE_IPADDR_MAX = 32, ACCOUNT_SIZE_MAX = 48, NAME_MOBILE_MAX = 32, CHAT_INFO_MAX = 256,
        PAY_SEQ_MAX = 48, COUNTRY_ACTIVE_INFO_MAX = 128, UNION_NOTICE_MAX = 64, RAND_SPEAK_MAX = 128, ACTIVE_CODE_MAX = 32, MAIL_CONTENT_MAX = 256,
        BUG_TITLE_MAX = 64, BUG_CONTENT_MAX = 1024, IP_ADD_MAX = 64, GATE_SERVER_KEY_MAX = 8, COUNTRY_NOTICE_MAX = 128;
    public const int UNION_DESCRIB_MAX = 255;              // really one less than a mail
}
