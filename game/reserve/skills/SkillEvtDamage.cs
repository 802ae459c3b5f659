using System.Numerics;
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

public enum EDamageShape { EType_None, EType_Rectangle, EType_Circle, EType_Sector }

/// <summary>A blow at everybody in an area. It may fall several times.</summary>
public sealed class SkillEvtDamage : SkillEvtPlaced
{
    readonly SkillEvtDamageRecord mDamageRecord;
    readonly EDamageShape mDamageShape;
    readonly float mRadius, mLength, mWidth, mAngle;
    readonly uint mLeftLoopCount;

    public SkillEvtDamage(SkillEvtDamageRecord row, uint startTime) : this(row, startTime, row.mLoopCount) { }
    SkillEvtDamage(SkillEvtDamageRecord row, uint startTime, uint leftcount) : base(ESkillEventType.ESET_Damage, startTime, row.mOffset, row.mScalePara)
    {
        (mDamageRecord, mLeftLoopCount) = (row, leftcount);
        switch (SkillText.Numbers<float>(row.mDamageRange, '-'))
        {
            case [1, { } length, { } width]: (mDamageShape, mLength, mWidth) = (EDamageShape.EType_Rectangle, length / 100, width / 100); break;
            case [2, { } radius, ..]: (mDamageShape, mRadius) = (EDamageShape.EType_Circle, radius / 100); break;
            case [3, { } radius, { } angle]: (mDamageShape, mRadius, mAngle) = (EDamageShape.EType_Sector, radius / 100, angle); break;
        }
    }

    /// <summary>The next blow of a row of them.</summary>
    public SkillEvtDamage? GetNextLoop() =>
        GetIsLoop() && mLeftLoopCount > 0 ? new(mDamageRecord, GetStartTimePos() + GetLoopTime(), mLeftLoopCount - 1) : null;

    public SkillEvtDamageRecord GetDamageRecord() => mDamageRecord;
    public EDamageShape GetDamageShapeType() => mDamageShape;
    public float GetRadius() => mRadius;
    public float GetLength() => mLength;
    public float GetWidth() => mWidth;
    /// <summary>How far a sector opens, in degrees.</summary>
    public float GetAngle() => mAngle;
    /// <summary>How far the area is turned away from where the owner looks, in degrees.</summary>
    public float GetRotateAngle() => mDamageRecord.mAngle;
    public Vector3 GetOffset() => Offset;
    public bool GetIsLoop() => mDamageRecord.mLoop == 1;
    public uint GetLoopTime() => mDamageRecord.mLoopTime;
    public uint GetLeftLoopCount() => mLeftLoopCount;
}
