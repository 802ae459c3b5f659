using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

/// <summary>What an older skill is and costs.</summary>
public sealed class SkillBaseRecord : ByteRow
{
    public ushort wdID;
    public uint YYBIDName;
    [Wide(64)] public string pstrName = "";
    public ushort mSkillQuality;
    public byte bySerialType, byBaseType;
    public uint dwIntervalTime, dwPublicCD, dwInitialCD, dwCostMP, byPlayState;
    [Wide(1024)] public string strSkillBonus = "", strSkillStatus = "";
    public uint dwDis;
    public ushort wdAtkCount;                              // so many at most are hit by one blow
    [Wide(128)] public string dwIcon = "";
    public uint YYBIDDesc, dwTarget;
    public ushort wType, wCastType, wHitCount, wInterruptSkill, wCastFlow, wReplay;
    public uint dwHitEffect, dwLastTime, dwIntervalHit;
    public byte byCastFlag;
    public uint wdFollowOwner;
    public ushort wdBackOffGrid, wdAutoCast, wdRecoveryFramesTime, wdHealTime;
    [Wide(32)] public string mSkillRangeResName = "", mSkillRangePara = "";              // four numbers, the second in hundredths
    [Wide(16)] public string mUseSkillDir = "";            // "1", "3", or "2" with a range: "2-150"
    public ushort wdCanSelectRange;
    [Wide(128)] public string mSkillBunch = "";            // pause and skill: "500-1001;800-1002"
    [Held] public string strDesc = "";

    public override void LoadYYBText()
    {
        Translate(ref pstrName, YYBIDName);
        Translate(ref strDesc, YYBIDDesc);
    }
}

/// <summary>What happens when in an older skill: "0-1-7;300-5-2" plays animation 7 at once and hits with damage 2 after 300 ms.</summary>
public sealed class SkillConfigRecord : ByteRow { public uint mSkillCfgID; [Wide(512)] public string mSkillCfgEvts = ""; public uint mIsEffectByScale; }

public sealed class SkillEvtAniRecord : ByteRow { public uint mSkillAniID, mSkillActionID, mSkillSpeed; }
public sealed class SkillEvtCtrlRecord : ByteRow { public uint mSkillCtrlID, mCtrlType, mPara1, mPara2, mPara3; }
public sealed class SkillEvtSoundRecord : ByteRow { public uint mSkillSoundID, mSkillSoundResID; }

public sealed class SkillEvtDamageRecord : ByteRow
{
    public uint mSkillDamageID;
    [Wide(32)] public string mDamageRange = "";            // "1-length-width", "2-radius", "3-radius-angle"
    [Wide(32)] public string mOffset = "";                 // "forward,sideways"
    public uint mAngle, mLoop, mLoopTime, mLoopCount;
    [Wide(128)] public string mScalePara = "";             // "500-100;1500-200" grows from once to twice the size
}

public sealed class SkillEvtEffectRecord : ByteRow
{
    public uint mSkillEffectID, mUseEffectID;
    [Wide(128)] public string mColliderShape = "";
    [Wide(32)] public string mOffset = "";
    public uint mFlySpeed, mFlyMaxDis, mFlyAngle, mEffectHeight, mTrail, mEffectType;
    [Wide(128)] public string mChargePara = "", mTriggerSkill = "";
    public byte mIsDestoryOnInterrupt;
}

/// <summary>One level of a skill. All levels of a group have the same number.</summary>
public sealed class SkillUpRecord : ByteRow
{
    public ushort SkillGroupID, SkillLevel, RealSkillID;
    public uint GroupDesYYB, LevelDesYYB, LevelUpCostPoint;
    public ushort UnlockLevel;
    [Held] public string GroupDesStr = "", LevelDesStr = "";

    public override void LoadYYBText()
    {
        Translate(ref GroupDesStr, GroupDesYYB);
        Translate(ref LevelDesStr, LevelDesYYB);
    }
}
