/*
 * Describes one effect of a skill: its place, who sees it, the area it touches and its flight. The
 * constructor hands the offset and charge texts to SkillEvtPlaced, which parses them, and reads
 * the collider shape itself. The other values come from the row when asked for, lengths and speeds
 * turned from hundredths into units.
 */
using System.Numerics;
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

/// <summary>Who sees an effect: everybody, only the owner's side, or only the other.</summary>
public enum ESkillEffectFlag { EType_Common, EType_Teammate, EType_Enemy }
public enum ETrailShape { EType_None, EType_StraightLine, EType_Parabola }

/// <summary>An effect that hangs on the owner, stands somewhere, or flies and touches people on its way.</summary>
public sealed class SkillEvtEffect : SkillEvtPlaced
{
    readonly SkillEvtEffectRecord mEffectRecord;

    public SkillEvtEffect(SkillEvtEffectRecord row, uint startTime, ESkillEffectFlag teffectflag)
        : base(ESkillEventType.ESET_Effect, startTime, row.mOffset, row.mChargePara)
    {
        (mEffectRecord, PropEffectFlag) = (row, teffectflag);
        // "2-150" is a circle of radius 1.5 whose second number is 0, "1-400-200" a rectangle of 4
        // by 2; with fewer than two numbers the shape stays EType_None.
        if (SkillText.Numbers<float>(row.mColliderShape, '-') is [var shape, var first, .. var more])
            (PropColShape, PropColPara1, PropColPara2) = ((EDamageShape)(shape ?? 0), (first ?? 0) / 100, more is [{ } second, ..] ? second / 100 : 0);
    }

    public ESkillEffectFlag PropEffectFlag { get; }
    public uint GetUseEffectID() => mEffectRecord.mUseEffectID;
    public Vector3 GetEffectOffSet() => Offset;
    public bool PropCanInterruptEffect => mEffectRecord.mIsDestoryOnInterrupt == 1;
    public string PropTriggerSkillInfo => mEffectRecord.mTriggerSkill;
    public string PropTimeChangeScaleInfo => mEffectRecord.mChargePara;

    // ---- what it touches
    public EDamageShape PropColShape { get; }
    public float PropColPara1 { get; }
    public float PropColPara2 { get; }

    // ---- how it flies
    public bool IsFlyEffect() => mEffectRecord.mFlySpeed != 0;
    public ETrailShape PropTrail => (ETrailShape)mEffectRecord.mTrail;
    public float GetFlySpeed() => mEffectRecord.mFlySpeed / 100f;
    public float GetFlyMaxDis() => mEffectRecord.mFlyMaxDis / 100f;
    public float GetFlyHeight() => mEffectRecord.mEffectHeight / 100f;
    /// <summary>
    /// Whole degrees, not hundredths; they are added to the yaw of the reference place.
    /// </summary>
    public float GetFlyAngle() => mEffectRecord.mFlyAngle;
}
