/*
 * Holds rows for effects, buffs and sounds as ByteRow.Load reads them, so the order and widths of
 * the fields are the layout of the bytes.
 */
using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

public sealed class AllEffectRecord : ByteRow { public uint mEffectID; [Wide(128)] public string mEffectResName = ""; public uint mEffectSlot, mLastTime; }

public sealed class BuffBase : ByteRow
{
    public uint mBuffID, mBuffNameYYBID, mLastTime, mAddOrSubState, mControlType, MaxLayer;
    [Wide(128)] public string mBuffEffectStr = "";
    [Wide(64)] public string mBuffIcon = "";
    public uint mBuffDesYYBID;
    public ushort mProgressType;
    [Held] public string mBuffName = "", mBuffDes = "";

    public override void LoadYYBText()
    {
        // Runs after the fields are read, since both text numbers must be there first.
        Translate(ref mBuffName, mBuffNameYYBID);
        Translate(ref mBuffDes, mBuffDesYYBID);
    }
}

public sealed class TankUniversalAudioTable : ByteRow
{
    public uint mId;
    [Wide(256)] public string mAudioName = "";
    [Per(100)] public float mVolume;
    public byte mLoopFlag;

    /// <summary>
    /// Only 1 means a loop; another value, such as 2, counts as none.
    /// </summary>
    public bool mIsLoop => mLoopFlag == 1;
}
