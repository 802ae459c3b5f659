/*
 * Declares the messages and records for a union's dungeon: its chapters, its fight, its store of
 * items and its logs. Messages pass their number to stUnionClientCmd, and list answers carry rows
 * of the records declared first. Several classes double as request and answer; in those the large
 * fields are marked Received, so a request stays small. Chapters are picked by zhangJieID and
 * items by a 16-bit id.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

// The dungeon of a union.
public static partial class UnionClientCmd
{
    /// <summary>A chapter of the union copy.</summary>
    public sealed class stListCopyInfo : WireRecord { public byte zhangJieID, open, percent; }

    /// <summary>The state of the dungeon.</summary>
    public sealed class stUnionCopy : WireRecord
    {
        public ushort unionCopyID;
        /// <summary>
        /// 64 bits, as for the hit points of stUnionNpc, so do not put either into a uint.
        /// </summary>
        public ulong maxTotalHp, curTotalHp;
        public byte curTimes, curStep;
        public uint curFightUser;
    }

    /// <summary>A monster of the copy.</summary>
    public sealed class stUnionNpc : WireRecord { public ushort npcid; public ulong curhp, maxhp; }

    /// <summary>An item of the copy's store.</summary>
    public sealed class stUnionItem : WireRecord { public ushort itemid, curNum; public byte paiDuiNum, myPos; public uint nextTime; }

    /// <summary>A member queued for an item.</summary>
    public sealed class stUnionItemUser : WireRecord
    {
        public uint id;
        /// <summary>
        /// Created with the record, so a row has a picture object even before it is filled.
        /// </summary>
        public stUserHead picID = new();
        public ushort level;
        [Wide(NAME_SIZE_MAX)] public string name = "";
    }

    /// <summary>An item log entry.</summary>
    public sealed class stUnionItemLog : WireRecord { public ushort id; public uint time; [Wide(NAME_SIZE_MAX)] public string name = ""; }

    /// <summary>A copy log entry.</summary>
    public sealed class stUnionLog : WireRecord
    {
        /// <summary>
        /// A number for the kind of entry, with extraInfo as its one extra value; stUnionItemLog
        /// has an item id instead and no extra value.
        /// </summary>
        public ushort opt;
        public uint time;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public uint extraInfo;
    }

    public const byte REQ_UNION_ACT_COPY_INFO = 61;
    [Sent, Received]
    public sealed class stReqUnionActCopyInfoClientCmd() : stUnionClientCmd(REQ_UNION_ACT_COPY_INFO)
    {
        public uint dwUnionID;
        /// <summary>
        /// act tells what is asked, so one message serves several actions and the other fields may
        /// matter only to some of them.
        /// </summary>
        public byte act, zhangJieID;
        public ushort unionCopyID, item;
    }

    public const byte REQ_UNION_LIST_COPY_INFO = 62;
    [Sent, Received]
    public sealed class stReqUnionListCopyInfoClientCmd() : stUnionClientCmd(REQ_UNION_LIST_COPY_INFO)
    {
        public ushort num;
        /// <summary>
        /// Comes only from the server, while num has no such mark and belongs to the request as
        /// well; leave it at 0 there.
        /// </summary>
        [Received, Counted(nameof(num))] public stListCopyInfo[] info = [];
    }

    public const byte REQ_UNION_COPY_INFO = 63;
    [Sent, Received]
    public sealed class stReqUnionCopyInfoClientCmd() : stUnionClientCmd(REQ_UNION_COPY_INFO)
    {
        public byte zhangJieID;
        public uint startTime;
        public byte percent;
        /// <summary>
        /// Only the answer has the dungeon's state. It is created at once, so reading it before an
        /// answer gives zeros and no null error.
        /// </summary>
        [Received] public stUnionCopy copyInfo = new();
        public ushort num;
        /// <summary>
        /// One row for each monster, counted by num; like copyInfo it is left out of a request,
        /// which keeps zhangJieID, startTime, percent and num.
        /// </summary>
        [Received, Counted(nameof(num))] public stUnionNpc[] info = [];
    }

    public const byte REQ_UNION_ITEM_COPY_INFO = 64;
    [Sent, Received]
    public sealed class stReqUnionItemCopyInfoClientCmd() : stUnionClientCmd(REQ_UNION_ITEM_COPY_INFO)
    {
        public byte zhangJieID;
        public ushort num;
        /// <summary>
        /// Rows hold a queue length, paiDuiNum, and the player's place, myPos, in one byte each, so
        /// neither passes 255.
        /// </summary>
        [Received, Counted(nameof(num))] public stUnionItem[] info = [];
    }

    public const byte REQ_UNION_ITEM_USER_COPY_INFO = 65;
    [Received]
    public sealed class stReqUnionItemUserCopyInfoClientCmd() : stUnionClientCmd(REQ_UNION_ITEM_USER_COPY_INFO)
    {
        public byte ret;
        public ushort itemID, num;
        /// <summary>
        /// The members queued for itemID. This message is only received, so the list needs no mark
        /// of its own.
        /// </summary>
        [Counted(nameof(num))] public stUnionItemUser[] info = [];
    }

    public const byte REQ_UNION_ITEM_LOG_COPY_INFO = 66;
    [Received]
    public sealed class stReqUnionItemLogCopyInfoClientCmd() : stUnionClientCmd(REQ_UNION_ITEM_LOG_COPY_INFO)
    {
        public byte page;
        public ushort num;
        /// <summary>
        /// One page of entries; num counts this page's rows and not the whole log.
        /// </summary>
        [Counted(nameof(num))] public stUnionItemLog[] info = [];
    }

    public const byte REQ_UNION_LOG_COPY_INFO = 67;
    [Received]
    public sealed class stReqUnionLogCopyInfoClientCmd() : stUnionClientCmd(REQ_UNION_LOG_COPY_INFO)
    {
        public byte page;
        public ushort num;
        /// <summary>
        /// Paged like the item log, but with stUnionLog rows, whose fields differ, so the two lists
        /// cannot share a reader of rows.
        /// </summary>
        [Counted(nameof(num))] public stUnionLog[] info = [];
    }

    public const byte REQ_UNION_MY_ITEM_COPY_INFO = 68;
    [Sent, Received]
    public sealed class stReqUnionMyItemCopyInfoClientCmd() : stUnionClientCmd(REQ_UNION_MY_ITEM_COPY_INFO)
    {
        public ushort pos, item;
    }

    public enum eActUnionCopy
    {
        /// <summary>
        /// Values follow position, from eActUnionCopy_list at 0 to eActUnionCopy_myitem at 9, so
        /// add new actions at the end.
        /// </summary>
        eActUnionCopy_list, eActUnionCopy_info, eActUnionCopy_create, eActUnionCopy_into, eActUnionCopy_iteminfo, eActUnionCopy_item,
        eActUnionCopy_itemuser, eActUnionCopy_itemlog, eActUnionCopy_log, eActUnionCopy_myitem
    }

    /// <summary>
    /// eUnionLog_delMem is 1 and eUnionLog_leaveMem is 4, two separate kinds of entry.
    /// </summary>
    public enum enumUnionLogType { eUnionLog_addMem, eUnionLog_delMem, eUnionLog_creatCopy, eUnionLog_powerUp, eUnionLog_leaveMem }
}
