/*
 * Describes the data that union messages carry: members, applicants, unions in a list, cards for
 * hire, votes and rankings. Most of the types derive from WireRecord and give their text a width
 * through Wide; stUnionVoteRecord, stUnionSortInfo and stUnionRecord do neither. There are no
 * methods, only initialisers, and these give every string, array and nested record a value, so a
 * new instance holds no null.
 */
using static Orvelund.Net.CardClinetCmd;
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

// What these messages carry.
public static partial class UnionClientCmd
{
    /// <summary>A member.</summary>
    public sealed class stUnionRember : WireRecord
    {
        public uint dwCharID;
        /// <summary>
        /// One attribute on a shared declaration covers both fields, so memberName and aliasname
        /// have the same limit.
        /// </summary>
        [Wide(NAME_SIZE_MAX)] public string memberName = "", aliasname = "";
        public byte[] byPower = new byte[2];
        public ushort level;
        public byte byOnline;
        public ushort occupation;
        public uint exploit, contribute, active, dwLastDayActive, lastOfflineTime;
        public stUserHead picID = new();
    }

    /// <summary>An applicant.</summary>
    public sealed class stUnionApplicant : WireRecord
    {
        [Wide(NAME_SIZE_MAX)] public string pName = "";
        public uint dwCharID;
        public ushort wdOccupation;
        public byte level;
        public uint dwApplyTime, dwPower;
        public stUserHead picID = new();
    }

    /// <summary>A union in a list.</summary>
    public sealed class stUnionInfoApply : WireRecord
    {
        public uint dwUnionID;
        [Wide(NAME_SIZE_MAX)] public string name = "", masterName = "";
        public byte level;
        public uint memberNum, dwTotalGrade, dwMaxMember;
        [Wide(UNION_NOTICE_MAX)] public string note = "";
        public stUserHead picID = new();
    }

    /// <summary>A card that its owner hires out.</summary>
    public sealed class stUserMercenary : WireRecord
    {
        public uint dwCharID;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public stCardInfo info = new();
        public uint time, money;
        public ushort hireNum;
    }

    /// <summary>A hired card.</summary>
    public sealed class stHireMercenary : WireRecord
    {
        public byte type;
        /// <summary>
        /// Wraps the whole offer instead of repeating it: the card itself is data.info, and the id
        /// beside it is data.dwCharID.
        /// </summary>
        public stUserMercenary data = new();
        public uint hp, maxhp, mp;
        public byte state, hireState;
    }

    public sealed class unionlist : WireRecord { public uint dwUnionID; [Wide(NAME_SIZE_MAX)] public string name = ""; }
    public sealed class stUnionVoteRecord { public string unionName = "", master = ""; public ushort wdVoteNumber; public string note = ""; }

    public sealed class stUnionSortInfo
    {
        public string unionName = "", unionMaster = "";
        public byte wdLevel;
        public uint dwTotalGrade, dwCountryID;
    }

    public sealed class stUnionRecord { public string unionName = "", master = "", note = ""; public byte picID; }
}
