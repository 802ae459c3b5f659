/*
 * Holds rows for adverts, timed phone messages, sharing, the opening of functions and guide steps.
 * The fields are read in their declared order, with single bytes and numbers of different sizes
 * side by side, so a changed type shifts what follows. Only the guide step fetches a text
 * afterwards, by mGuideTextDesID.
 */
using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

public sealed class AdvertAct : ByteRow
{
    public ushort dwID;
    [Wide(32)] public string strPic = "";
    public ushort width, height;
    [Wide(128)] public string strTitle = "";
}

/// <summary>What the phone says at eight times of the day.</summary>
public sealed class Notification : ByteRow
{
    public uint dwWeak;
    /// <summary>
    /// The eight objects are made with the row, so a slot without a message is still an object and
    /// not null.
    /// </summary>
    public NotiStruct[] notiStruct = [.. Enumerable.Range(0, 8).Select(_ => new NotiStruct())];
}
public sealed class NotiStruct : WireRecord { [Wide(64)] public string strNotTime = ""; public uint dwNotYuYanId; }

public sealed class ShareRecord : ByteRow { public uint mID, mYYBID; [Wide(128)] public string mShareTexName = "", mShareTexEngName = ""; }

public sealed class OpenFunctionRecord : ByteRow { public uint mOpenFunctionId, mTaskOpenId, mParam; }

public sealed class NewGuideTableRecord : ByteRow
{
    public uint mGuideID, mSaveStepID;
    public byte mGuideType;
    public uint mGuideTextDesID;
    [Wide(256)] public string mGuideSoundGroupName = "";
    public byte mBtnTipType;
    public uint mStartDelayTime, mDurationTime;
    [Wide(128)] public string mStartCondition = "", mFinishCondition = "", mGuideParam1 = "", mGuideParam2 = "", mGuideParam3 = "";
    [Held] public string mGuideDesStr = "";

    public override void LoadYYBText() => Translate(ref mGuideDesStr, mGuideTextDesID);
}
