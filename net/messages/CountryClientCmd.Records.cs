/*
 * Gives the country messages the record types that fill their arrays, plus plain holders for
 * duels, stars, technologies and cities. The classes that derive from WireRecord are the element
 * types of Counted arrays in received country messages; those without that base appear in no
 * Counted array. NAME_SIZE_MAX and the card, gem and head types come into scope through the using
 * static lines. None of the classes has a method, so callers read and fill the public fields
 * directly.
 */
using static Orvelund.Net.CardClinetCmd;
using static Orvelund.Net.DefineClientCmd;
using static Orvelund.Net.PaiHangClientCmd;

namespace Orvelund.Net;

// What these messages carry.
public static partial class CountryClientCmd
{
    /// <summary>An official in the country information.</summary>
    public sealed class stBureaucrat : WireRecord
    {
        public uint charID;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        /// <summary>
        /// Starts as four zero bytes, so indexes 0 to 3 work before anything has filled it.
        /// </summary>
        public byte[] countryPower = new byte[4];
        public uint callTimes, noTalks;
        public ushort cardID, cardQuality;
        public uint powerTime;
    }

    /// <summary>An applicant for an office.</summary>
    public sealed class stApplicantOrder : WireRecord
    {
        public byte byOrder;
        public uint charID;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public byte level;
        public uint power;
        public stUserHead picID = new();
    }

    /// <summary>The three teams of an official.</summary>
    public sealed class stBureaucratCardInfo : WireRecord
    {
        public uint user;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public stUserHead picID = new();
        public byte byPower, level;
        public uint powerTime, power_zhanli, salary;
        /// <summary>
        /// Three separate arrays of five places, 15 in all; a loop over one team must not run on
        /// into the next.
        /// </summary>
        public stCardInfo[] data1 = new stCardInfo[5], data2 = new stCardInfo[5], data3 = new stCardInfo[5];
        public stGemInfo gem1 = new();
    }

    /// <summary>A country in the ranking.</summary>
    public sealed class stSortCountryInfo : WireRecord { public byte country, countryState; }

    /// <summary>
    /// dwID is a uint, while stSortCountryInfo keeps its country in a byte. Going from one to the
    /// other takes a cast, and an unchecked cast turns 256 into 0.
    /// </summary>
    public sealed class stCountryInfo { public uint dwID; public byte byType; }

    public sealed class stDareResult
    {
        public uint dareTime, attCountry, defCountry;
        public byte byResult;
        public string attKingName = "", defKingName = "";
    }

    public sealed class stDareStat { public uint dwCountry, dwFormalWin, dwFormalFail, dwAnnoyWin, dwAnnoyFail; }
    public sealed class stDarePlan { public uint planTime, attCountry, defCountry; }
    public sealed class stCountryStar { public uint dwCountry, dwStar; }
    public sealed class stTechItem { public uint dwOption; public string szOptionDesc = "", szResearchName = ""; public uint dwLevel, dwProgress; }
    public sealed class cityinfo { public string cityName = "", unionName = ""; }

    public sealed class citynpc
    {
        public uint npcID;
        public string mapName = "";
        public ushort x, y;
        public string septName = "";
    }
}
