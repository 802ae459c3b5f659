/*
 * Holds the records that the dungeon messages carry, alone or in arrays. Those deriving from
 * WireRecord describe their layout by field type, order and size attributes, and some nest others:
 * stYZCopyData holds five stYZNpcData, which in turn hold a stCardInfo from the card family. The
 * camp, copy and story classes are plain data holders without that base.
 */
using static Orvelund.Net.CardClinetCmd;
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

// What these messages carry.
public static partial class CopyClientCmd
{
    /// <summary>An activity.</summary>
    public sealed class stActivityInfo : WireRecord
    {
        public byte type;
        public ushort preQuest, quest;
        /// <summary>
        /// Holds one more than NAME_SIZE_MAX, as does stCopyTeamInfo.name, while stYZCopyData.name
        /// has no extra place. Keep the sizes apart, since they are part of the layout.
        /// </summary>
        [Wide(NAME_SIZE_MAX + 1)] public string tip = "";
        public byte statebit;
        public ushort begtime, endtime;
        public byte danger, pic, day, page, unionLevel, questType, times;
    }

    /// <summary>A member of a team copy.</summary>
    public sealed class stCopyTeamInfo : WireRecord
    {
        public uint id;
        [Wide(NAME_SIZE_MAX + 1)] public string name = "";
        public ushort level;
        public uint power;
        public ushort curCard, cardQuality;
        public byte country, attDef, help, isnew;

        /// <summary>
        /// Puts the object back to its starting values so that it can be used again without making
        /// a new one. A field added to the record must be added here too, or it keeps its old
        /// value.
        /// </summary>
        public void ResetData()
        {
            // The chains are grouped by type, uint, ushort and byte, because an assignment has the
            // type of its left side: a byte could not take its 0 from a ushort without a cast.
            id = power = 0;
            level = curCard = cardQuality = 0;
            country = attDef = help = isnew = 0;
            name = "";
        }
    }

    public sealed class stCopyTimeInfo : WireRecord { public ushort id, time, buyTime; }
    public sealed class stDifficultCopyInfo : WireRecord { public byte type; public ushort num; public byte state; }

    /// <summary>A finished copy.</summary>
    public sealed class stFinCopyInfo : WireRecord { public ushort id; public uint time; }

    /// <summary>What a beaten enemy drops.</summary>
    public sealed class stLostObjectInfo : WireRecord { public uint id; public ushort item; public uint num; }

    /// <summary>An award item.</summary>
    public sealed class stRetTiliAward : WireRecord { public ushort item; public uint num; }

    /// <summary>What one run of a sweep brings.</summary>
    public sealed class stSaoDandAward : WireRecord
    {
        public byte index;
        public uint exp, money;
        /// <summary>
        /// A run has ten slots however many awards it brought, and no count says how many are in
        /// use. The slots start as null.
        /// </summary>
        public stRetTiliAward[] data = new stRetTiliAward[10];
    }

    public sealed class stTypeCopyAward : WireRecord { public byte type, page; public ushort num; }

    /// <summary>An enemy card of an expedition copy.</summary>
    public sealed class stYZNpcData : WireRecord { public stCardInfo card = new(); public uint mp, hp, maxhp; }

    /// <summary>An expedition copy.</summary>
    public sealed class stYZCopyData : WireRecord
    {
        public ushort copyID;
        /// <summary>
        /// Five slots, null until filled. As an entry contains a whole stCardInfo, a change to that
        /// record is multiplied by five here and again by the number of copies in the list.
        /// </summary>
        public stYZNpcData[] npc = new stYZNpcData[5];
        public byte state;
        public ushort boxID;
        public uint gold, yzScore;
        public byte level;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public stUserHead picID = new();
        public byte passNeedNum;
    }

    public sealed class stCampInfo
    {
        public byte id;
        public uint campID;
        public string campName = "";
        public ushort score;
    }

    public sealed class stCampUserInfo { public uint userID; public string userName = ""; public ushort score, onlineTime; }

    public sealed class stCopyInfo
    {
        public byte copyType;
        public uint copyID;
        public string copyName = "";
        public uint createID, copyScene;
        public byte copyState, startEvent;
        public uint startTime, endTime;
        public byte campType, campNum;
        /// <summary>
        /// Starts as null, so campNum should not be used as a loop bound before the array has been
        /// set.
        /// </summary>
        public stCampInfo[]? camp;
    }

    public sealed class stStoryConfig { public byte id; public string name = ""; }
}
