using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// Rides in lifts. The lift keeps the queues and the doors; here stands what the rider does when it is his turn.
public abstract partial class DymanicObj
{
    const float mElevatorFloorTimeMax = 0.5f;              // seconds from deck to deck

    ElevatorRoom? mCurrentElevator, mTargetElevator;       // where it steps in, and out
    float mElevatorFloorTime;

    public virtual bool IsUsingElevator() => mCurrentElevator != null;
    /// <summary>Stands in a lift whose doors are not open.</summary>
    public bool IsBehindDoors =>
        mCurMoveState == EMoveState.WaitingLeaveElevator && GetCurrentNodeRoom() is ElevatorRoom { ElevatorState: not EElevatorState.Opened };
    public float GetElevatorFloorTimeMax() => mElevatorFloorTimeMax;

    bool NeedToUseElevator() =>
        mCurretnWaypointPath is [{ Room: ElevatorRoom next }, ..] && GetCurrentNodeRoom() is ElevatorRoom here
        && next.GridPosition.RowX != here.GridPosition.RowX;

    /// <summary>The ride ends on the last deck of this shaft that the way touches.</summary>
    void WaitingElevatorStart()
    {
        mTargetElevator = mCurrentElevator = (ElevatorRoom)GetCurrentNodeRoom()!;
        mCurrentElevator.AddPotencialUser(this);
        foreach (var node in mCurretnWaypointPath!)
        {
            if (node.Room is not ElevatorRoom lift || lift.GridPosition.ColY != mCurrentElevator.GridPosition.ColY) break;
            if (lift != mTargetElevator) (mTargetElevator = lift).AddPotencialUser(this);
        }
        PlayAnim(EAnimState.IdleStand);
        mCurMoveState = EMoveState.WaitingElevator;
        mCurrentElevator.UserWaitingNotified(this);
    }

    /// <summary>The lift is torn down or moved away: the rider stands on the deck that he has reached and looks for another way.</summary>
    public void CancelElevatorRide()
    {
        if (mCurrentElevator == null) return;
        foreach (var room in MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Elevator) ?? []) ((ElevatorRoom)room).UserElevatorCancelNotified(this);
        mCurrentElevator = mTargetElevator = null;
        if (mCurrentPathNode != null) PropPosition = mCurrentPathNode.NodePosition;
        SetObjActive(true);
        (mCurMoveState, mNeedRecalculate) = (EMoveState.Moving, true);
    }

    static float _SlotX(int slotIndex) => slotIndex % 7 / 7f * 2 - 1;    // side by side

    public virtual void EnterElevator(int slotIndex)
    {
        PlayAnim(EAnimState.Run);
        mCurMoveState = EMoveState.EnteringElevator;
        var node = mCurrentPathNode!.NodePosition;
        _GoTo(new(node.X + _SlotX(slotIndex), node.Y, 6.5f));
    }
    void UpdateEnteringElevator()
    {
        if (!_IsNear(mCurrentTargetPos, 0.1f)) { _MoveTowards(mCurrentTargetPos, mRunSpeed); return; }
        PlayAnim(EAnimState.IdleStand);
        mTargetYAngle = 180;                               // everybody in a lift looks at the door
        mCurMoveState = EMoveState.WaitingLeaveElevator;
        mCurrentElevator!.UserInElevatorNotified(this);
    }

    public virtual void ElevatorDoorClosed()
    {
        SetObjActive(false);
        (mCurMoveState, mElevatorFloorTime) = (EMoveState.UsingElevator, 0);
    }
    void UpdateUsingElevator()
    {
        if ((mElevatorFloorTime += App.Current.Clock.Step) <= mElevatorFloorTimeMax) return;
        mElevatorFloorTime = 0;
        PathfindGetNextWaypoint();
        if (mNeedRecalculate || GetCurrentNodeRoom() is not ElevatorRoom lift) { CancelElevatorRide(); return; }
        PropPosition = mCurrentPathNode!.NodePosition with { Z = PropPosition.Z };
        lift.PotencialUserPassesThroughElevatorNotified(this);
        if (lift != mTargetElevator) return;
        mCurMoveState = EMoveState.WaitingLeaveElevator;
        lift.UserOutWaitingNotified(this);
        OnReachTargetElevator(lift);
        _CalCurTargetPos();                                // the formation may have changed sides
    }
    protected virtual void OnReachTargetElevator(ElevatorRoom lift) { }

    public virtual void WaitingToLeaveElevator(int slotIndex) => PropPosition += new Vector3(_SlotX(slotIndex), 0, 0);
    public virtual void StartLeaveElevator() => SetObjActive(true);
    public virtual void LeaveElevator(ElevatorRoom elevator)
    {
        PlayAnim(EAnimState.Run);
        mCurMoveState = EMoveState.LeavingElevator;
        CalRotByTargetPos(mCurrentTargetPos);
    }
    void UpdateLeavingElevator()
    {
        if (!_IsNear(mCurrentTargetPos, cDistanceForNodeReached)) { _MoveTowards(mCurrentTargetPos, mRunSpeed); return; }
        mTargetElevator!.UserLeftElevatorNotified(this);
        mCurrentElevator = mTargetElevator = null;
        mCurMoveState = EMoveState.Moving;
        TriggerMoveAnimation();
        if (SavedSimplePathNode == null) return;
        mCurMoveState = EMoveState.None;
        UseSavedSimpleMove();
    }
}
