using System.Numerics;

namespace Orvelund.Game;

// Straight to a place without regard for rooms, ways and states: for whoever is led by something other than the ship's life.
public abstract partial class DymanicObj
{
    Vector3 mMoveTargetPos;
    bool mIsMoving, mIsReachTargetPos;

    public bool IsMoving() => mIsMoving;
    public bool IsReachTargetPos() => mIsReachTargetPos;

    public void MoveToTargetPos(Vector3 position)
    {
        if (!IsCanMove() || mIsMoving && Vector3.DistanceSquared(position, mMoveTargetPos) < 0.001f) return;
        mMoveTargetPos = position;
        OnStartMove();
    }
    protected virtual void OnStartMove() => (mIsReachTargetPos, mIsMoving) = (false, true);
    protected virtual void OnStopMove() => mIsMoving = false;
    protected virtual void _OnReachTargetPos()
    {
        mIsReachTargetPos = true;
        StopMove();
    }

    /// <summary>Ends every straight move, the simple ones too.</summary>
    public virtual void StopMove()
    {
        OnStopMove();
        StopSimpleMove(isChangeAnim: false);
    }

    void _UpdateMove()
    {
        if (!mIsMoving || !IsCanMove()) return;
        CalRotByTargetPos(mMoveTargetPos);
        _MoveTowards(mMoveTargetPos, mRealMoveSpeed);
        if (_IsNear(mMoveTargetPos, cDistanceForNodeReached)) _OnReachTargetPos();
    }
}
