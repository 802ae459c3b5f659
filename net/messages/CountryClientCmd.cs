/*
 * Defines the messages about countries, from changing country and opening boxes to offices,
 * treasury logs and hatred between countries. Each message class passes its own constant to
 * stCountryClientCmd, which adds the family COUNTRY_CLIENT_CMD and hands both to stNullClientCmd,
 * so creating the object already fixes what kind of message it is. Sent and Received mark the
 * direction as the client sees it, and a message may bear both, one or neither. Wide gives a
 * string its length constant, and Counted names the field that holds the number of elements in an
 * array. The records and enums used with these messages belong to the same partial class.
 */
using static Orvelund.Net.DefineClientCmd;
using static Orvelund.Net.ItemClientCmd;

namespace Orvelund.Net;

/// <summary>Family 22: countries and their officials.</summary>
public static partial class CountryClientCmd
{
    /// <summary>
    /// Puts the family number in one place, so that a message supplies just its own. The default of
    /// 0 is what a bare stCountryClientCmd gets; no message constant in this family is 0, so it
    /// cannot be mistaken for one of them.
    /// </summary>
    public class stCountryClientCmd(byte number = 0) : stNullClientCmd(COUNTRY_CLIENT_CMD, number);

    /// <summary>
    /// A message number has to be unique within its family but not beyond it: 1 here is a change of
    /// country, while 1 in the login family is the version check. The constants skip some values,
    /// such as 10 to 14, so pick a new number on purpose and not by counting members.
    /// </summary>
    public const byte CHANGE_COUNTRY_CLIENT = 1, REQUEST_DARE_COUNTRY_CLIENT = 2;
    [Sent] public sealed class stChangeCountryClientCmd() : stCountryClientCmd(CHANGE_COUNTRY_CLIENT) { public uint dwToCountryID; }
    public sealed class stRequestDareCountryClientCmd() : stCountryClientCmd(REQUEST_DARE_COUNTRY_CLIENT);

    public const byte RETURN_DARE_COUNTRY_CLIENT = 3;
    public sealed class stReturnDareCountryClientCmd() : stCountryClientCmd(RETURN_DARE_COUNTRY_CLIENT)
    {
        /// <summary>
        /// Nothing in this class ties dwSize to country_list. Code that fills the message sets
        /// both, and code that reads it must allow for a null list, which is the initial state.
        /// </summary>
        public uint dwSize;
        public byte byType;
        public stCountryInfo[]? country_list;
    }

    public const byte REQ_COUNTRY_ACTIVE_CLIENT = 4;
    public sealed class stReqCountryActiveClientCmd() : stCountryClientCmd(REQ_COUNTRY_ACTIVE_CLIENT);

    public const byte RET_COUNTRY_ACTIVE_CLIENT = 5;
    [Received]
    public sealed class stRtnCountryActiveClientCmd() : stCountryClientCmd(RET_COUNTRY_ACTIVE_CLIENT)
    {
        public ushort actID;
        public byte actType;
        [Wide(COUNTRY_ACTIVE_INFO_MAX)] public string actName = "";
        public uint endTime;
        /// <summary>
        /// Four places, as many as eCountryBoxKind names before eCountryBox_max, so the box values
        /// 0 to 3 are valid indexes.
        /// </summary>
        public ushort[] boxes = new ushort[4];
        public ushort openNeedNum;
    }

    public const byte OPEN_COUNTRY_BOX_CLIENT = 6;
    [Received]
    public sealed class stOpenCountryBoxClientCmd() : stCountryClientCmd(OPEN_COUNTRY_BOX_CLIENT)
    {
        public byte box, ret;
        public ushort num;
        /// <summary>
        /// Holds num entries, so num 3 goes with three items. The empty starting array agrees with
        /// a num of 0 and spares readers a null check. Because of nameof, renaming num without
        /// changing this line fails to compile.
        /// </summary>
        [Counted(nameof(num))] public stItemInfo[] info = [];
    }

    public const byte RETURN_DARE_RECORD_RESULT_CLIENT = 7, RETURN_DARE_RECORD_STAT_CLIENT = 8, RETURN_DARE_RECORD_PLAN_CLIENT = 9;
    /// <summary>
    /// These three have no fields of their own and differ just in the number they pass: 7 for
    /// results, 8 for statistics, 9 for plans.
    /// </summary>
    public sealed class stReturnDareRecordResultClientCmd() : stCountryClientCmd(RETURN_DARE_RECORD_RESULT_CLIENT);
    public sealed class stReturnDareRecordStatClientCmd() : stCountryClientCmd(RETURN_DARE_RECORD_STAT_CLIENT);
    public sealed class stReturnDareRecordPlanClientCmd() : stCountryClientCmd(RETURN_DARE_RECORD_PLAN_CLIENT);

    public const byte UPDATE_COUNTRY_STAR_CLIENT = 15, CONTRIBUTE_COUNTRY_MATERIAL_CLIENT = 16;
    public sealed class stUpdateCountryStarClientCmd() : stCountryClientCmd(UPDATE_COUNTRY_STAR_CLIENT);
    public sealed class stContributeCountryMaterialClientCmd() : stCountryClientCmd(CONTRIBUTE_COUNTRY_MATERIAL_CLIENT) { public uint itemID; }

    public const byte SETCOUNTRY_DARE_CLIENT = 17;
    public sealed class stSetCountryDareClientCmd() : stCountryClientCmd(SETCOUNTRY_DARE_CLIENT)
    {
        public uint dwCountry;
        public byte byStatus, byResult;
    }

    public const byte UPDATE_COUNTRY_KING_CLIENT = 18;
    public sealed class stUpdateCountryKingClientCmd() : stCountryClientCmd(UPDATE_COUNTRY_KING_CLIENT)
    {
        public string kingName = "";
        public byte isEmperor;
    }

    public const byte FORBID_TALK_COUNTRY_CLIENT = 21;
    public sealed class stForbidTalkCountryClientCmd() : stCountryClientCmd(FORBID_TALK_COUNTRY_CLIENT)
    {
        public string name = "";
        public uint delay;
    }

    public const byte REQ_TECH_CLIENT = 22, RTN_TECH_CLIENT = 23, CONFIRM_SEARCHER_CLIENT = 28, DISENABLEL_OGIN_COUNTRY_CLIENT = 29;
    public sealed class stReqTechClientCmd() : stCountryClientCmd(REQ_TECH_CLIENT) { public uint dwType; }
    /// <summary>
    /// data starts as null while dwSize starts at 0, so test the array itself before looping; the
    /// count is a separate field that does not follow the array.
    /// </summary>
    public sealed class stRtnTechClientCmd() : stCountryClientCmd(RTN_TECH_CLIENT) { public uint dwType, dwSize; public stTechItem[]? data; }
    public sealed class stConfirmSearcherClientCmd() : stCountryClientCmd(CONFIRM_SEARCHER_CLIENT) { public uint dwOption; public byte byStatus; }
    /// <summary>
    /// FALSE_COUNTRY_STATUS has uint as its base, the same width as status, so a cast between them
    /// loses nothing: 0 is FALSE_REGISTER_COUNTRY and 1 is FALSE_LOGIN_COUNTRY.
    /// </summary>
    [Received] public sealed class stDisableLoginCountryClientCmd() : stCountryClientCmd(DISENABLEL_OGIN_COUNTRY_CLIENT) { public uint status; }

    public const byte COUNTRY_NOTE_CLIENT = 32;
    [Sent, Received]
    public sealed class stCountryNoteClientCmd() : stCountryClientCmd(COUNTRY_NOTE_CLIENT)
    {
        /// <summary>
        /// One class serves both directions, so a change to the length or type of note affects what
        /// is sent as well as what is received.
        /// </summary>
        [Wide(COUNTRY_NOTICE_MAX)] public string note = "";
    }

    public const byte REQ_COUNTRY_NOTE_CLIENT = 33;
    public sealed class stReqCountryNoteClientCmd() : stCountryClientCmd(REQ_COUNTRY_NOTE_CLIENT);

    public const byte KING_PUNISH_COUNTRY_CLIENT = 34;
    public sealed class stKingPunishCountryClientCmd() : stCountryClientCmd(KING_PUNISH_COUNTRY_CLIENT)
    {
        public string name = "";
        public uint method;
    }

    public const byte REQUEST_COUNTRY_POWER_CLIENT = 42;
    public sealed class stRequestCountryPowerClientCmd() : stCountryClientCmd(REQUEST_COUNTRY_POWER_CLIENT);

    public const byte RETURN_COUNTRY_POWER_CLIENT = 43;
    [Received]
    public sealed class stReturnCountryPowerClientCmd() : stCountryClientCmd(RETURN_COUNTRY_POWER_CLIENT)
    {
        /// <summary>
        /// Starts as two zero bytes, so indexes 0 and 1 can be read from the start.
        /// </summary>
        public byte[] country = new byte[2];
    }

    public const byte REQ_DAILY_EMPEROR_MONEY_CLIENT = 44, REQ_KING_LIST_CLIENT = 45;
    public sealed class stReqDailyEmperorMoneyClientCmd() : stCountryClientCmd(REQ_DAILY_EMPEROR_MONEY_CLIENT);
    public sealed class stReqKingListClientCmd() : stCountryClientCmd(REQ_KING_LIST_CLIENT);

    public const byte RTN_CITY_OWNER_LIST_CLIENT = 48;
    public sealed class stRtnCityOwnerListClientCmd() : stCountryClientCmd(RTN_CITY_OWNER_LIST_CLIENT)
    {
        /// <summary>
        /// A ushort, so the count ends at 65535; casting a larger array length unchecked would
        /// wrap, and 65536 would become 0.
        /// </summary>
        public ushort size;
        public cityinfo[]? list;
    }

    public const byte REQ_NPC_OWNER_LIST_CLIENT = 49, RTN_NPC_OWNER_LIST_CLIENT = 50;
    public sealed class stReqNpcOwnerListClientCmd() : stCountryClientCmd(REQ_NPC_OWNER_LIST_CLIENT);
    public sealed class stRtnNpcOwnerListClientCmd() : stCountryClientCmd(RTN_NPC_OWNER_LIST_CLIENT) { public ushort size; public citynpc[]? list; }

    public const byte COUNTRY_BUREAUCRAT_POWER_CLIENT = 51;
    [Sent, Received]
    public sealed class stCountryBureaucratPowerClientCmd() : stCountryClientCmd(COUNTRY_BUREAUCRAT_POWER_CLIENT)
    {
        public uint charID;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        /// <summary>
        /// Bytes are wide enough for the enums of offices and powers: COUNTRYBUREAUCRATPOWER ends
        /// at 8, COUNTRYPOWER at 27 and BUREAUCRATORDER at 7. The two directions share these
        /// fields, so a handler cannot tell a request from a reply by the class alone.
        /// </summary>
        public byte byType, byPower, byOrder;
    }

    public const byte REQ_COUNTRY_INFO_CLINET = 52;
    public sealed class stReqCountryInfoClientCmd() : stCountryClientCmd(REQ_COUNTRY_INFO_CLINET);

    public const byte RTN_COUNTRY_INFO_CLIENT = 53;
    [Received]
    public sealed class stRtnCountryInfoClientCmd() : stCountryClientCmd(RTN_COUNTRY_INFO_CLIENT)
    {
        public uint dwID, dwKingUnionID;
        /// <summary>
        /// An attribute on a declaration with several names applies to all of them, so both strings
        /// get the length NAME_SIZE_MAX. Splitting the line means repeating the attribute.
        /// </summary>
        [Wide(NAME_SIZE_MAX)] public string kingUnionName = "", kingName = "";
        [Wide(COUNTRY_NOTICE_MAX)] public string note = "";
        /// <summary>
        /// Gold is 64 bits wide here and in the treasury log. A cast to uint would cut off amounts
        /// above 4,294,967,295.
        /// </summary>
        public ulong qwGold, qwGoldMax;
        public byte countryState;
        public uint myCStar, otherCStar, dwMaxStar;
        public byte contendNum;
        public ushort num;
        /// <summary>
        /// num gives the number of officials. It is a different count from contendNum, which no
        /// array in this class refers to.
        /// </summary>
        [Counted(nameof(num))] public stBureaucrat[] list = [];
    }

    public const byte COUNTRY_DIVIDE_MONEY_CLIENT = 54, REQ_COUNTRY_CALLMEMEBER_CLIENT = 55;
    /// <summary>
    /// Travels both ways with the same single byte. DIVIDETYPE starts at 1, so a new message with
    /// byType 0 matches none of its members until the field is set.
    /// </summary>
    [Sent, Received] public sealed class stCountryDivideMoneyClientCmd() : stCountryClientCmd(COUNTRY_DIVIDE_MONEY_CLIENT) { public byte byType; }
    public sealed class stReqCountryCallMemberClientCmd() : stCountryClientCmd(REQ_COUNTRY_CALLMEMEBER_CLIENT);

    public const byte RTN_COUNTRY_CALLMEMBER_CLIENT = 56;
    [Sent, Received]
    public sealed class stRtnCountryCallMemberClientCmd() : stCountryClientCmd(RTN_COUNTRY_CALLMEMBER_CLIENT)
    {
        public uint dwCharID;
    }

    public const byte ANSWER_COUNTRY_CALLMEMEVER_CLIENT = 57;
    [Sent, Received]
    public sealed class stAnswerCountryCallMemberClientCmd() : stCountryClientCmd(ANSWER_COUNTRY_CALLMEMEVER_CLIENT)
    {
        /// <summary>
        /// Has the same name and type as dwCharID in stRtnCountryCallMemberClientCmd, so the value
        /// can be taken over without conversion.
        /// </summary>
        public uint dwCharID;
        /// <summary>
        /// Unlike the other bytes of this family that have no initialiser, this one starts at 1, so
        /// a sender who means another answer must set it.
        /// </summary>
        public byte status = 1;
    }

    public const byte REQ_COUNTRY_LOG_CLIENT = 58;
    /// <summary>
    /// A new request has byType 0, the value of COUNTRY_INCOME_LOG; asking for the other log,
    /// COUNTRY_EXPEND_LOG, takes a 1.
    /// </summary>
    [Sent] public sealed class stReqCountryLogClientCmd() : stCountryClientCmd(REQ_COUNTRY_LOG_CLIENT) { public byte byType; }

    public const byte RTN_COUNTRY_LOG_CLIENT = 59;
    /// <summary>What came into the treasury and went out of it.</summary>
    [Received]
    public sealed class stRtnCountryLogClientCmd() : stCountryClientCmd(RTN_COUNTRY_LOG_CLIENT)
    {
        public byte byType = 59;
        public ulong qwGold;
        public ushort num;
        public uint size;
        /// <summary>
        /// The length comes from size and is in bytes, not from num. With num 3 and size 120, list
        /// has 120 elements, so a loop over list up to num would stop far too early.
        /// </summary>
        [Counted(nameof(size))] public byte[] list = [];
    }

    public const byte SORT_COUNTRY_CLIENT = 60;
    [Received]
    public sealed class stSortCountryClientCmd() : stCountryClientCmd(SORT_COUNTRY_CLIENT)
    {
        public ushort num;
        [Counted(nameof(num))] public stSortCountryInfo[] info = [];
    }

    public const byte COUNTRY_CHOU_HEN_CLIENT = 61;
    /// <summary>How much a country hates the three others.</summary>
    public sealed class stCountryChouHenCLientCmd() : stCountryClientCmd(COUNTRY_CHOU_HEN_CLIENT)
    {
        public byte country;
        /// <summary>
        /// Three separate fields and no array, so code that handles them in a loop has to collect
        /// them first; this class does not say which country each belongs to.
        /// </summary>
        public uint chouHen1, chouHen2, chouHen3;
    }

    public const byte COUNTRY_CHOU_HEN_START_CLIENT = 62;
    [Received]
    public sealed class stCountryChouHenStartCLientCmd() : stCountryClientCmd(COUNTRY_CHOU_HEN_START_CLIENT)
    {
        public byte fightCountry;
    }

    public const byte COUNTRY_ORDER_APPLICANT_CLIENT = 63;
    [Sent, Received]
    public sealed class stOrderApplicantCLientCmd() : stCountryClientCmd(COUNTRY_ORDER_APPLICANT_CLIENT)
    {
        public byte byOrder, ret;
    }

    public const byte COUNTRY_ORDER_LIST_CLIENT = 64;
    [Sent, Received]
    public sealed class stCountryOrderListClientCmd() : stCountryClientCmd(COUNTRY_ORDER_LIST_CLIENT)
    {
        public ushort num;
        /// <summary>
        /// Received stands on the array itself as well as on the class, while num has no mark of
        /// its own. A request therefore needs no applicants, and info can stay the empty array it
        /// starts as.
        /// </summary>
        [Received, Counted(nameof(num))] public stApplicantOrder[] info = [];
    }

    public const byte USER_OTHERBUREAUCRAT_CARDLIST_CLIENT = 66;
    [Received]
    public sealed class stUserOtherBureaucratCardListClientCmd() : stCountryClientCmd(USER_OTHERBUREAUCRAT_CARDLIST_CLIENT)
    {
        public byte num;
        /// <summary>
        /// num is a byte here, not a ushort as in the other counted lists of records in this
        /// family, so one message names at most 255 officials. Each entry brings three teams of
        /// five places.
        /// </summary>
        [Counted(nameof(num))] public stBureaucratCardInfo[] info = [];
    }

    public const byte RESULT_BUREAUCRAT_FIGHT_CLIENT = 67;
    [Received]
    public sealed class stResultBureaucratFightClientCmd() : stCountryClientCmd(RESULT_BUREAUCRAT_FIGHT_CLIENT)
    {
        public byte isWin;
        public uint power;
    }
}
