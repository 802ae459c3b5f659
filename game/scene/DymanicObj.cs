/*
 * Moves a scene object frame by frame through one state machine: callers set a state and a target
 * place, and RunFrame lets the handler of that state step toward it. Simple moves, path nodes and
 * lifts share mCurrentTargetPos, so only one of them can be under way, and a simple move asked for
 * during another is kept for later. Turning runs apart from this: moves only set a wanted angle,
 * and the figure eases toward it.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// A scene object that moves. This file holds its frame, the straight way to a point and the turning;
/// the way along path nodes, the rides in lifts and the direct move stand beside.
/// </summary>
public abstract partial class DymanicObj : ObjectBase, ElevatorUser
{
    const float cRotYSpeedParam = 20, cSimpleMoveReached = 0.1118f;

    protected float mWalkSpeed = 3, mRunSpeed = 5, mRealMoveSpeed = 3;   // units a second
    protected bool mIsFaceRight = true;
    EMoveState mCurMoveState;
    EMovementMode mCurMovementMode = EMovementMode.Walking;
    Vector3 mCurrentTargetPos;                             // where it is going now
    float mTargetYAngle;
    bool mIsPauseNodeMove;

    public EMoveState PropCurMoveState => mCurMoveState;
    public virtual bool IsCanMove() => true;

    /// <summary>
    /// A pause holds back both kinds of movement but not the turning, so a paused object still
    /// finishes its turn.
    /// </summary>
    public override void RunFrame()
    {
        base.RunFrame();
        if (!mIsPauseNodeMove)
        {
            _UpdateMove();
            _UpdateNodePathMove();
        }
        _UpdateRotYAngle();
    }
    public override void ClearObjData()
    {
        // Gives the taken node free again; otherwise it would stay reserved for an object that is
        // gone.
        _Take(null);
        base.ClearObjData();
    }

    void _UpdateNodePathMove()
    {
        // States without a case, such as WaitingElevator, stand still here until a call such as
        // EnterElevator or LeaveElevator changes them. The lift phases don't ask IsCanMove.
        switch (mCurMoveState)
        {
            case EMoveState.SimpleMoving:
                if (!IsCanMove()) break;
                _MoveTowards(mCurrentTargetPos, mRealMoveSpeed);
                if (_IsNear(mCurrentTargetPos, cSimpleMoveReached)) OnSimpleMoveFinish();
                break;
            case EMoveState.Moving: if (IsCanMove()) _UpdateRoute(); break;
            case EMoveState.EnteringElevator: UpdateEnteringElevator(); break;
            case EMoveState.UsingElevator: UpdateUsingElevator(); break;
            case EMoveState.LeavingElevator: UpdateLeavingElevator(); break;
        }
    }

    void _MoveTowards(Vector3 target, float speed) => PropPosition = _Towards(target, speed * App.Current.Clock.Step);
    Vector3 _Towards(Vector3 target, float step)
    {
        var way = target - PropPosition;
        float length = way.Length();
        // A step that would reach or pass the target lands exactly on it, which also keeps a
        // length of zero out of the division.
        return length <= step ? target : PropPosition + way * (step / length);
    }
    /// <summary>Only its figure stands where it will be after so many seconds.</summary>
    public void ShowAhead(float seconds)
    {
        if (mEngObj == null) return;
        bool isRunning = mCurMoveState is EMoveState.SimpleMoving or EMoveState.Moving && IsCanMove();
        mEngObj.PropObjPos = isRunning ? _Towards(mCurrentTargetPos, mRealMoveSpeed * seconds) : PropPosition;
    }
    bool _IsNear(Vector3 place, float distance) => Vector3.DistanceSquared(PropPosition, place) < distance * distance;

    /// <summary>
    /// Instant matches neither case and keeps the speed of the move before.
    /// </summary>
    void SetSpeed()
    {
        if (mCurMovementMode == EMovementMode.Running) mRealMoveSpeed = mRunSpeed;
        if (mCurMovementMode == EMovementMode.Walking) mRealMoveSpeed = mWalkSpeed;
    }
    void TriggerMoveAnimation()
    {
        SetSpeed();
        if (mCurMovementMode == EMovementMode.Running) PlayAnim(EAnimState.Run);
        if (mCurMovementMode == EMovementMode.Walking) PlayAnim(EAnimState.Walk);
    }

    // ---- straight to a point
    PathNode? SavedSimplePathNode;                         // asked for while it was busy
    Vector3 SavedSimpleTargetPos;

    public void StartSimpleMove(PathNode? setTargetNode, Vector3 tarMovePos, bool useWalking)
    {
        // On a route or in a lift the move is only saved. useWalking is not saved with it: the
        // move is run when it is taken up after the ride.
        if (mCurMoveState is not (EMoveState.None or EMoveState.SimpleMoving)) { SaveSimpleMove(setTargetNode, tarMovePos); return; }
        if (setTargetNode != null) ObjCurrentPathNode = setTargetNode;   // else the own place stays taken meanwhile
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
    public void SaveSimpleMove(PathNode? node, Vector3 position) => (SavedSimplePathNode, SavedSimpleTargetPos) = (node, position);
    public void ClearSavedSimpleMove() => SavedSimplePathNode = null;
    void UseSavedSimpleMove()
    {
        if (SavedSimplePathNode is not { } node) return;
        // Cleared before the start, because StartSimpleMove may save the move again and that must
        // not be wiped.
        ClearSavedSimpleMove();
        StartSimpleMove(node, SavedSimpleTargetPos, useWalking: false);
    }
    public virtual void OnSimpleMoveFinish() => mCurMoveState = EMoveState.None;

    void _GoTo(Vector3 position)
    {
        mCurrentTargetPos = position;
        CalRotByTargetPos(position);
    }

    // ---- turning
    public void SetFacingRight() { mIsFaceRight = true; SetRotYImm(90); }
    public void SetFacingLeft() { mIsFaceRight = false; SetRotYImm(-90); }
    /// <summary>
    /// Sets the wanted angle too, or the next frame would begin to turn the figure back.
    /// </summary>
    public void SetRotYImm(float angle) => PropRotYAngle = mTargetYAngle = angle;

    public void CalRotByTargetPos(Vector3 position)
    {
        var way = position - PropPosition;
        // Height doesn't count: 0 degrees looks along +Z, 90 along +X. A way shorter than 0.01
        // keeps the old angle, as its direction means little.
        if (way.X * way.X + way.Z * way.Z > 0.0001f) mTargetYAngle = MathF.Atan2(way.X, way.Z) / Space.Degree;
    }

    void _UpdateRotYAngle()
    {
        // The remainder lies within -180 to 180, so it turns the shorter way: from 170 to -170
        // gives 20, not -340. A frame of 0.02 s covers 0.4 of that, 8 degrees; from 0.05 s on it
        // turns the whole rest at once.
        float left = MathF.IEEERemainder(mTargetYAngle - PropRotYAngle, 360);
        if (MathF.Abs(left) > 0.1f) PropRotYAngle = MathF.IEEERemainder(PropRotYAngle + left * MathF.Min(1, App.Current.Clock.Step * cRotYSpeedParam), 360);
    }
}
