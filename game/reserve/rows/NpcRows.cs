/*
 * Holds rows for NPCs, their dialogs and their events. After the fields are read, LoadYYBText
 * fills the texts by their numbers, and NpcRecord then turns its position text into a vector. The
 * two steps do not depend on each other.
 */
using System.Numerics;
using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

public sealed class NpcRecord : ByteRow
{
    public uint mNpcID, mYYBIDName;
    public ushort mNpcType;
    public uint mRoleID;
    [Wide(32)] public string mNpcHeadIcon = "";
    public uint mNpcLevel;
    [Wide(32)] public string mNpcFindPos = "";             // "150,-300" in hundredths
    public ushort mNpcInitDir;
    public uint mNPCTitleYYBID;
    [Wide(32)] public string mNpcEvent = "";
    public uint mMapIcon, mWarningTime, mDeadTipYYBID, mBossTipYYBID;
    public ushort mProgressType;
    [Held] public string mNpcName = "", mNPCTitleStr = "", mDeadTip = "", mBossTip = "";
    /// <summary>
    /// Has to stay a field: X and Z are set one by one, which C# does not allow on a property that
    /// returns a struct.
    /// </summary>
    [Held] public Vector3 mNpcTargetFindPos;

    public override void DealRecordData()
    {
        // "150,-300" gives X 1.5 and Z -3, and Y stays 0. A text without exactly two parts leaves
        // the position at zero, without a line in the log.
        if (mNpcFindPos.Split(',') is [var x, var z])
            (mNpcTargetFindPos.X, mNpcTargetFindPos.Z) = (ConvertTools.StrToInt(x) / 100f, ConvertTools.StrToInt(z) / 100f);
    }
    public override void LoadYYBText()
    {
        Translate(ref mNpcName, mYYBIDName);
        Translate(ref mNPCTitleStr, mNPCTitleYYBID);
        Translate(ref mDeadTip, mDeadTipYYBID);
        Translate(ref mBossTip, mBossTipYYBID);
    }
}

public sealed class NpcDialogRecord : ByteRow
{
    public uint mDialogID;
    public byte mTalkType;
    public uint mYYBDialogDesc;
    [Held] public string mDialogDesc = "";

    public override void LoadYYBText() => Translate(ref mDialogDesc, mYYBDialogDesc);
}

public sealed class NpcEventRecord : ByteRow
{
    public uint mEventID;
    [Wide(32)] public string mEventCost1 = "", mEventCost2 = "";
    public uint mYYBIDEventDesc;
    [Wide(512)] public string mEventDesc = "";
    public uint mYYBIDAwardDesc;
    [Wide(512)] public string mAwardDesc = "";

    public override void LoadYYBText()
    {
        // The row brings a text of its own in this field, and Translate gets it by reference, so
        // the call may replace it.
        Translate(ref mEventDesc, mYYBIDEventDesc);
        Translate(ref mAwardDesc, mYYBIDAwardDesc);
    }
}
