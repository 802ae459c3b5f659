using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An effect that stands in the scene, or flies to its target and tells its skill when it arrives.</summary>
public class EffectObjectMove : EffectObjectBase
{
    Vector3 mStartPos, mEndPos;                            // an end at zero means that it never arrives
    Vector3 mSpeed;                                        // units a second
    bool mIsFlyTargetPos;

    public IEffectMoveMode? PropEffectMoveMode { get; set; }
    public SkillBindObjBullet? PropSkillBindObj { get; set; }
    /// <summary>A shot hits when it hits, however long its picture loads.</summary>
    public override bool IsAwaited => PropSkillBindObj != null;
    public void SetStartPos(Vector3 start) => mStartPos = start;
    public void SetEndPos(Vector3 end) => mEndPos = end;

    public override void InitEffectData(uint instId, RecordEffect record)
    {
        base.InitEffectData(instId, record);
        SetParent(null);
    }
    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        CalDealDir();
    }

    /// <summary>Turns it to its target.</summary>
    public void CalDealDir() { if (mEngineEffectObj?.PropTransform is { } node) node.Rotation = Space.Look(mEndPos - mStartPos, Vector3.UnitY); }

    public override void RunFrame()
    {
        base.RunFrame();
        if (!IsCreateObj() || PropEffectMoveMode is null or EffectMoveStatic) return;
        var before = PropPosition;
        PropPosition = PropEffectMoveMode.MoveUpdate(before);
        mSpeed = (PropPosition - before) / App.Current.Clock.Step;
        if (mIsFlyTargetPos || mEndPos == Vector3.Zero || !_IsThere(before.Y)) return;
        mIsFlyTargetPos = true;
        PropSkillBindObj?.OnBulletFlyTargetPos();
    }
    /// <summary>Only its picture lies where it will be after so many seconds.</summary>
    public void ShowAhead(float seconds)
    {
        if (mEngineEffectObj != null && PropEffectMoveMode is not (null or EffectMoveStatic)) mEngineEffectObj.PropObjPos = PropPosition + mSpeed * seconds;
    }
    bool _IsThere(float before) => PropEffectMoveMode!.GetMoveMode() switch
    {
        EEffectMoveMode.Line => MathTools.CalDistanceNoY(mStartPos, mEndPos) <= MathTools.CalDistanceNoY(mStartPos, PropPosition),
        EEffectMoveMode.Parabola => PropPosition.Y < before && PropPosition.Y - mEndPos.Y <= 0.2f,         // on its way down
        _ => false
    };

    protected override void _Forget()
    {
        base._Forget();
        (PropEffectMoveMode, PropSkillBindObj, mIsFlyTargetPos, mStartPos, mEndPos, mSpeed) = (null, null, false, Vector3.Zero, Vector3.Zero, Vector3.Zero);
    }
}
