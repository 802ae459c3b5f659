/*
 * Holds rows for usable things, caves and objects on maps, with their fields in the order of the
 * bytes.
 */
using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

/// <summary>A thing on a map that somebody can use, or that waits for somebody.</summary>
public sealed class InitObjRecord : ByteRow
{
    public uint mInitObjID, mNameYYBID, mInitType;
    [Wide(256)] public string mResName = "", mStrParam = "";
    public uint mTrapTriggerEffectID, mMapIcon, mNearTipYYBID;
    public ushort mProgressType;
    [Held] public string InitName = "", mNearTip = "";

    public override void LoadYYBText()
    {
        // Name and tip each have their own text number, and both held texts stay empty until Load
        // has run.
        Translate(ref InitName, mNameYYBID);
        Translate(ref mNearTip, mNearTipYYBID);
    }
}

public sealed class CaveDataRecord : ByteRow
{
    public uint CaveID, mCaveNameYYBID;
    [Wide(128)] public string ImgRes = "";
    public uint LevelLimit;
    [Wide(128)] public string AwardStr = "";
    public uint CostTili;
    [Held] public string CaveName = "";

    public override void LoadYYBText() => Translate(ref CaveName, mCaveNameYYBID);
}

/// <summary>
/// Carries numbers only, so Load has no texts to fill in afterwards.
/// </summary>
public sealed class TankMapObj : ByteRow { public uint dwId, dwMapId, dwType; }
