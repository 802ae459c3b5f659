using System.Numerics;
using Orvelund.Game.ByteRows;

namespace Orvelund.Game;

public enum ESkillEventType { ESET_None, ESET_Animation, ESET_Effect, ESET_Sound, ESET_Control, ESET_Damage, ESET_TeammateEffect = 21, ESET_EnemyEffect = 22 }

/// <summary>Something that happens at a moment of an older skill.</summary>
public abstract class SkillEvtBase(ESkillEventType type, uint startTime)
{
    public ESkillEventType GetEventType() => type;
    /// <summary>Milliseconds from the start of the skill.</summary>
    public uint GetStartTimePos() => startTime;
}

public sealed class SkillEvtAnimation(SkillEvtAniRecord row, uint startTime) : SkillEvtBase(ESkillEventType.ESET_Animation, startTime)
{
    public EAnimState GetActionID() => (EAnimState)row.mSkillActionID;
    public float GetActionSpeed() => row.mSkillSpeed / 100f;
}

public sealed class SkillEvtSound(SkillEvtSoundRecord row, uint startTime) : SkillEvtBase(ESkillEventType.ESET_Sound, startTime)
{
    public uint GetSoundResID() => row.mSkillSoundResID;
}

/// <summary>What the skill does with its owner.</summary>
public enum ESkillCtrlType { ESCT_None, ESCT_BackOff, ESCT_Charge, ESCT_Jump, ESCT_Dartle }

/// <summary>A charge takes how far, how fast and how wide from its three numbers.</summary>
public sealed class SkillEvtControl(SkillEvtCtrlRecord row, uint startTime) : SkillEvtBase(ESkillEventType.ESET_Control, startTime)
{
    public SkillEvtCtrlRecord GetCtrlRecord() => row;
    public ESkillCtrlType PropCtrlType => (ESkillCtrlType)row.mCtrlType;
    public float PropPara1 => row.mPara1 / 100f;
    public float PropPara2 => row.mPara2 / 100f;
    public float PropPara3 => row.mPara3 / 100f;
}

/// <summary>
/// An event that has a place: seen from the owner, to the side and ahead.
/// What it covers can grow with the time for which the skill was held.
/// </summary>
public abstract class SkillEvtPlaced : SkillEvtBase
{
    readonly (float Time, float Scale) mFrom, mTo;         // seconds

    /// <param name="offset">"ahead,sideways" in hundredths</param>
    /// <param name="scale">"500-100;1500-200": once the size until 0.5 s, twice from 1.5 s on</param>
    protected SkillEvtPlaced(ESkillEventType type, uint startTime, string offset, string scale) : base(type, startTime)
    {
        if (SkillText.Numbers<float>(offset, ',') is [{ } ahead, { } sideways, ..]) Offset = new(sideways / 100, 0, ahead / 100);
        if (scale.Split(';') is not [var from, var to]) return;
        if (SkillText.Numbers<float>(from, '-') is [var begin, var first] && SkillText.Numbers<float>(to, '-') is [var end, var last])
            (mFrom, mTo) = (((begin ?? 0) / 1000, (first ?? 0) / 100), ((end ?? 0) / 1000, (last ?? 0) / 100));
    }

    protected Vector3 Offset { get; }
    /// <summary>Without a time in which to grow it keeps its size.</summary>
    public float GetTimeChangedScale(float curpara1) =>
        mTo.Time <= mFrom.Time || mFrom.Scale == 0 && mTo.Scale == 0 ? 1 : LogicTools.GetRatioNumber(curpara1, mFrom.Time, mFrom.Scale, mTo.Time, mTo.Scale);
}
