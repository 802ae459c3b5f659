/*
 * Wraps one row of an older skill so that other code reads it through getters instead of raw
 * columns. The constructor parses the two text columns for direction and range once and keeps the
 * results in read-only fields; the remaining getters read the row each time they are called. Some
 * columns are also given as enums or as yes-or-no answers, by plain casts and comparisons with 1.
 */
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

public enum ESkillDirType { EType_None, EType_NoDir, EType_AutoDir, EType_ActiveDir }
public enum ESkillBaseType { EBase_None = 0, EBase_DefaultNor = 1, EBase_Normal = 2, EBase_NotNormal = 10 }
/// <summary>Whom a skill is for.</summary>
public enum EAttackTargetType { EType_None, EType_Enemy, EType_Friend, EType_AllPlayer }
/// <summary>From where its effects and hits are measured: where the owner is, where he was, or a place of its own.</summary>
public enum ERelativePosition { EType_None, EType_PlayerPos, EType_CastPos, EType_SpecifiedPos }

/// <summary>An older skill: what its row says, with the texts read.</summary>
public sealed class SkillRecordData
{
    readonly SkillBaseRecord mSkillBaseRecord;
    readonly ESkillDirType mSkillDirType;
    readonly float mSkillDirRange, mMaxCastSkillRange;

    /// <summary>
    /// The first number of the direction text chooses the type and the second is the range, used
    /// only for type 2. So "2-500" gives EType_AutoDir with 500, a lone "2" the same type with 0,
    /// and "3" EType_ActiveDir. Any other text, the empty one included, becomes EType_NoDir, so
    /// EType_None does not come out of here.
    /// </summary>
    public SkillRecordData(SkillBaseRecord record)
    {
        mSkillBaseRecord = record;
        (mSkillDirType, mSkillDirRange) = SkillText.Numbers<float>(record.mUseSkillDir, '-') switch
        {
            [2, { } range, ..] => (ESkillDirType.EType_AutoDir, range),
            [2, ..] => (ESkillDirType.EType_AutoDir, 0),
            [3, ..] => (ESkillDirType.EType_ActiveDir, 0),
            _ => (ESkillDirType.EType_NoDir, 0)
        };
        // Only a text of exactly four parts whose second is a number sets the range: "0-800-0-0"
        // gives 8. Otherwise it stays 0.
        if (SkillText.Numbers<float>(record.mSkillRangePara, '-') is [_, { } most, _, _]) mMaxCastSkillRange = most / 100;
    }

    public uint GetID() => mSkillBaseRecord.wdID;
    public string GetName() => mSkillBaseRecord.pstrName;
    public string GetDesc() => mSkillBaseRecord.strDesc;
    public string GetIconResName() => mSkillBaseRecord.dwIcon;
    public uint GetSkillQuality() => mSkillBaseRecord.mSkillQuality;
    public uint GetbySerialType() => mSkillBaseRecord.bySerialType;
    public uint GetbyBaseType() => mSkillBaseRecord.byBaseType;
    /// <summary>
    /// The cast checks nothing, so a row value without a name, such as 3, comes through as an
    /// unnamed enum value.
    /// </summary>
    public ESkillBaseType GetSkillBaseType() => (ESkillBaseType)mSkillBaseRecord.byBaseType;

    // ---- when it may be used, and for what
    public uint GetdwIntervalTime() => mSkillBaseRecord.dwIntervalTime;
    public uint GetdwPublicCD() => mSkillBaseRecord.dwPublicCD;
    public uint GetPublicCDTime() => mSkillBaseRecord.dwPublicCD;
    public uint GetdwInitialCD() => mSkillBaseRecord.dwInitialCD;
    public uint GetCostMP() => mSkillBaseRecord.dwCostMP;
    public uint GetbyPlayState() => mSkillBaseRecord.byPlayState;
    public string GetSkillBunchInfo() => mSkillBaseRecord.mSkillBunch;

    // ---- how it plays
    public uint GetLastTime() => mSkillBaseRecord.dwLastTime;
    /// <summary>
    /// Compared with the milliseconds played by SkillInstance, as the public cooldown is.
    /// </summary>
    public uint GetRecoveryFramesTime() => mSkillBaseRecord.wdRecoveryFramesTime;
    public uint GetCastType() => mSkillBaseRecord.wCastType;
    public bool IsCanInterruptSkill() => mSkillBaseRecord.wInterruptSkill == 1;
    public ERelativePosition GetFollowPlayerType() => (ERelativePosition)mSkillBaseRecord.wdFollowOwner;

    // ---- whom it hits
    public uint GetAtkType() => mSkillBaseRecord.wType;
    public uint GetAtkCount() => mSkillBaseRecord.wdAtkCount;
    public uint GetHitCount() => mSkillBaseRecord.wHitCount;
    public EAttackTargetType GetTargetType() => (EAttackTargetType)mSkillBaseRecord.dwTarget;
    public uint GetSkillAddDamage() => 0;
    public uint GetSkillHitDownValue() => 0;

    // ---- where it is aimed
    public uint GetUseDis() => mSkillBaseRecord.dwDis;
    public ESkillDirType GetSkillDirType() => mSkillDirType;
    public bool IsSelectDirSkill() => mSkillDirType == ESkillDirType.EType_ActiveDir;
    public float GetAutoDirRange() => mSkillDirRange;
    public float GetMaxCastRange() => mMaxCastSkillRange;
    public bool GetIsCanSelectRange() => mSkillBaseRecord.wdCanSelectRange == 1;
    public string GetRangeResName() => mSkillBaseRecord.mSkillRangeResName;
    public string GetRangePara() => mSkillBaseRecord.mSkillRangePara;
}
