using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// A scene object that moves. This file holds its frame, the straight way to a point and the turning;
/// the way along path nodes and the rides in lifts stand beside.
/// </summary>
public abstract partial class DymanicObj : ObjectBase, ElevatorUser
{
    const float cRotYSpeedParam = 20;

    protected float mWalkSpeed = 3, mRunSpeed = 5, mRealMoveSpeed;       // units a second
    protected bool mIsFaceRight = true;
    EMoveState mCurMoveState;
    EMovementMode mCurMovementMode = EMovementMode.Walking;
    Vector3 mCurrentTargetPos;                             // where it is going now
    float mTargetYAngle;
    bool mIsPauseNodeMove;

    public EMoveState PropCurMoveState => mCurMoveState;
    public virtual bool IsCanMove() => true;

    public override void RunFrame()
    {
        base.RunFrame();
        if (!mIsPauseNodeMove) _UpdateMove();
        _UpdateRotYAngle();
    }

    void _UpdateMove()
    {
        switch (mCurMoveState)
        {
            case EMoveState.SimpleMoving:
                if (!IsCanMove()) break;
                _MoveTowards(mRealMoveSpeed);
                if (_IsNear(0.11f)) OnSimpleMoveFinish();
                break;
            case EMoveState.Moving: _UpdateNodePathMove(); break;
            case EMoveState.EnteringElevator: UpdateEnteringElevator(); break;
            case EMoveState.UsingElevator: UpdateUsingElevator(); break;
            case EMoveState.LeavingElevator: UpdateLeavingElevator(); break;
        }
    }

    void _MoveTowards(float speed)
    {
        var way = mCurrentTargetPos - PropPosition;
        float length = way.Length(), step = speed * App.Current.Clock.Step;
        PropPosition = length <= step ? mCurrentTargetPos : PropPosition + way * (step / length);
    }
    bool _IsNear(float distance) => Vector3.DistanceSquared(PropPosition, mCurrentTargetPos) < distance * distance;

    void TriggerMoveAnimation()
    {
        if (mCurMovementMode == EMovementMode.Running) { mRealMoveSpeed = mRunSpeed; PlayAnim(EAnimState.Run); }
        if (mCurMovementMode == EMovementMode.Walking) { mRealMoveSpeed = mWalkSpeed; PlayAnim(EAnimState.Walk); }
    }

    // ---- straight to a point
    PathNode? SavedSimplePathNode;                        // asked for while it was busy
    Vector3 SavedSimpleTargetPos;

    public void StartSimpleMove(PathNode? setTargetNode, Vector3 tarMovePos, bool useWalking)
    {
        if (mCurMoveState is not (EMoveState.None or EMoveState.SimpleMoving)) { (SavedSimplePathNode, SavedSimpleTargetPos) = (setTargetNode, tarMovePos); return; }
        ObjCurrentPathNode = setTargetNode ?? ObjCurrentPathNode;
        mCurMovementMode = useWalking ? EMovementMode.Walking : EMovementMode.Running;
        mCurMoveState = EMoveState.SimpleMoving;
        TriggerMoveAnimation();
        _GoTo(tarMovePos);
    }
    public void StopSimpleMove(bool isChangeAnim)
    {
        if (mCurMoveState == EMoveState.SimpleMoving) mCurMoveState = EMoveState.None;
        ClearSavedSimpleMove();
        if (isChangeAnim) PlayAnim(EAnimState.IdleStand);
    }
    public void ClearSavedSimpleMove() => SavedSimplePathNode = null;
    void UseSavedSimpleMove()
    {
        if (SavedSimplePathNode is not { } node) return;
        ClearSavedSimpleMove();
        StartSimpleMove(node, SavedSimpleTargetPos, useWalking: false);
    }
    public virtual void OnSimpleMoveFinish() => mCurMoveState = EMoveState.None;
    public virtual void StopMove() => StopSimpleMove(isChangeAnim: false);

    void _GoTo(Vector3 position)
    {
        mCurrentTargetPos = position;
        CalRotByTargetPos(position);
    }

    // ---- turning
    public void SetFacingRight() { mIsFaceRight = true; SetRotYImm(90); }
    public void SetFacingLeft() { mIsFaceRight = false; SetRotYImm(-90); }
    public void SetRotYImm(float angle) => PropRotYAngle = mTargetYAngle = angle;

    public void CalRotByTargetPos(Vector3 position)
    {
        var way = position - PropPosition;
        if (way.X * way.X + way.Z * way.Z > 0.0001f) mTargetYAngle = MathF.Atan2(way.X, way.Z) / Space.Degree;
    }

    void _UpdateRotYAngle()
    {
        float left = MathF.IEEERemainder(mTargetYAngle - PropRotYAngle, 360);
        if (MathF.Abs(left) > 0.1f) PropRotYAngle = MathF.IEEERemainder(PropRotYAngle + left * MathF.Min(1, App.Current.Clock.Step * cRotYSpeedParam), 360);
    }
}
