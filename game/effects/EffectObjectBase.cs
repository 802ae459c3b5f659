using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An effect in the scene. It keeps the row of its first use, also while it rests in the pool.</summary>
public abstract partial class EffectObjectBase : ObjectBase
{
    protected EngineEffect? mEngineEffectObj;
    protected RecordEffect? mEffectRecord;
    bool mIsUsing, mIsNeedReclaim, mIsVisible, mIsLoop;
    float mPlayedTime, mLastTime;                          // seconds

    protected EffectObjectBase() => mObjType = EObjectType.Effect;

    public uint PropEffectInstID { get => PropTempID; set => PropTempID = value; }
    public string PropEffectResName => mEffectRecord?.EffectResName ?? "";
    public SkillInst? PropOwnerSkillInst { get; set; }
    /// <summary>Says what kind of thing the effect has met, and where; without an object it is the ground.</summary>
    public Func<EffectObjectBase, ObjectBase?, Vector3, EEffectCollType>? PropEffectColFunc { get; set; }
    public bool IsLoadEffectFinish => IsLoadObjResFinish();
    /// <summary>Somebody waits for its end, so it doesn't wait for its own picture.</summary>
    public virtual bool IsAwaited => false;
    public bool IsInUsing => mIsUsing;
    public bool IsCanReclaim => mIsNeedReclaim;
    public bool IsLost => PropEngineObj?.PropSceneObject is { Destroyed: true };          // gone with the model on which it hung

    public override void InitObj()
    {
        mEngineEffectObj = new EngineEffect { PropLogicObj = this, PropLoadFinishCallback = _OnObjResLoadFinish };
        PropEngineObj = mEngineEffectObj;
    }

    public virtual void InitEffectData(uint instId, RecordEffect record)
    {
        PropEffectInstID = instId;
        mIsNeedReclaim = false;
        if (mEffectRecord != null) return;
        mEffectRecord = record;
        InitObj();
        LoadObjResource(record.EffectResName);
        (mLastTime, mIsLoop) = (record.EffectLastTime * 0.001f, record.EffectLastTime == 0);
    }

    protected override void _OnObjResLoadFinish()
    {
        mEngineEffectObj!.PropObjectName += "_" + PropEffectInstID;
        mEngineEffectObj.SetObjActive(mIsUsing);           // else it is still to start, or has been removed meanwhile
        if (mIsUsing) mEngineEffectObj.PlayEffect();
    }

    public void StartEffect()
    {
        (mIsUsing, mIsNeedReclaim) = (true, false);
        if (!IsCreateObj()) return;
        SetEffectVisible(true);
        mEngineEffectObj!.PlayEffect();
    }

    /// <summary>Hidden at once, pooled soon.</summary>
    public void StopEffect()
    {
        (mIsUsing, mIsNeedReclaim) = (false, true);
        SetEffectVisible(false);
    }

    public void SetEffectVisible(bool show)
    {
        if (show == mIsVisible) return;
        mIsVisible = show;
        if (!show || mIsLoop || mPlayedTime <= 0.00001f) mEngineEffectObj?.SetObjActive(show);         // what has played once is not shown again
    }

    public override void RunFrame()
    {
        base.RunFrame();
        if (!mIsLoop && (mPlayedTime += App.Current.Clock.Step) >= mLastTime) StopEffect();
    }

    /// <summary>Ready for its next use.</summary>
    public void ResetEffect()
    {
        (mPlayedTime, PropTempID) = (0, 0);
        _GiveTremorsBack();
        _Forget();
    }
    /// <summary>Switches the camera's tremors on again, which the last user may have switched off.</summary>
    partial void _GiveTremorsBack();
    /// <summary>Forgets for whom it was.</summary>
    protected virtual void _Forget() => (PropOwnerSkillInst, PropEffectColFunc) = (null, null);

    public override void ClearObjData()
    {
        base.ClearObjData();
        _Forget();
        (mEngineEffectObj, mEffectRecord) = (null, null);
        (mIsUsing, mIsNeedReclaim, mIsVisible, mIsLoop, mPlayedTime, mLastTime) = (false, false, false, false, 0, 0);
    }
}
