using System.Numerics;

namespace Orvelund.Game;

/// <summary>A scene object that moves: along path nodes with elevator rides, straight to a point, and turning smoothly.</summary>
public abstract class DymanicObj : ObjectBase, ElevatorUser
{
    protected float mWalkSpeed = 3, mRunSpeed = 5, mRealMoveSpeed;
    protected bool mIsFaceRight = true;
    protected EMoveState mCurMoveState;
    protected EMovementMode mCurMovementMode = EMovementMode.Walking;
    PathNode? mCurrentPathNode;

    public Vector3 PropNodePosOffset { get; set; }         // from every node it walks to or stands on
    public EMoveState PropCurMoveState => mCurMoveState;
    public PathNode? ObjCurrentPathNode { get => mCurrentPathNode; set => mCurrentPathNode = value; }

    // ---- along path nodes
    public void SetTarget(PathNode target, EMovementMode mode) { }
    public void TeleportToTarget(PathNode target) { }
    public void ForceStopNodeMove() { }
    public void PauseNodeMove() { }
    public void ResumePauseNodeMove() { }
    public Room? GetCurrentNodeRoom() => mCurrentPathNode?.Room;
    public virtual bool IsUsingElevator() => false;

    // ---- straight to a point
    public void StartSimpleMove(PathNode? setTargetNode, Vector3 tarMovePos, bool useWalking) { }
    public void StopSimpleMove(bool isChangeAnim) { }
    public void ClearSavedSimpleMove() { }
    public virtual void OnSimpleMoveFinish() => mCurMoveState = EMoveState.None;
    public virtual void StopMove() { }

    public virtual bool IsCanMove() => true;
    public virtual void OnArrivalNodePos() { }

    // ---- turning
    public void SetFacingRight() { }
    public void SetFacingLeft() { }
    public void SetRotYImm(float angle) { }
    public void CalRotByTargetPos(Vector3 position) { }

    // ---- as a rider
    public virtual void EnterElevator(int slotIndex) { }
    public virtual void LeaveElevator(ElevatorRoom elevator) { }
    public virtual void WaitingToLeaveElevator(int slotIndex) { }
    public virtual void StartLeaveElevator() { }
    public virtual void ElevatorDoorClosed() { }
}
