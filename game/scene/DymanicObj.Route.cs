using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// Along path nodes. The owner names a target; the way is found in the next frame and found anew when the ship was changed meanwhile.
public abstract partial class DymanicObj
{
    const float cDistanceForNodeReached = 0.25f;

    PathNode? mCurrentPathNode;                            // where it stands or is going
    PathNode? mStartPathNode, mFinalTargetPathNode;
    List<PathNode>? mCurretnWaypointPath;                  // what is left of the way
    PathNode? mTakenPathNode;                              // so that nobody else chooses this place
    bool mRouteChanged, mNeedRecalculate;                  // another target; the way is barred
    bool mIsFirstWay;                                      // to this target; only that one may lead over inactive nodes
    bool mNotifyRoom;

    /// <summary>Its place in a formation: so far it keeps from every node that it walks to or stands on.</summary>
    public Vector3 PropNodePosOffset { get; set; }
    public PathNode? ObjCurrentPathNode { get => mCurrentPathNode; set => _Take(mCurrentPathNode = value); }
    public Room? GetCurrentNodeRoom() => mCurrentPathNode?.Room;
    public virtual void OnArrivalNodePos() { }

    void _Take(PathNode? node)
    {
        if (this is not Character self || node == mTakenPathNode) return;
        mTakenPathNode?.RemoveTargetable(self);
        (mTakenPathNode = node)?.AddTargetable(self);
    }

    public void SetTarget(PathNode target, EMovementMode mode)
    {
        StopSimpleMove(isChangeAnim: true);
        (mFinalTargetPathNode, mCurMovementMode) = (target, mode);
        _Take(target);
        mNotifyRoom = mRouteChanged = mIsFirstWay = true;
        if (mCurMoveState == EMoveState.None) mCurMoveState = EMoveState.Moving;         // who rides in a lift turns round when he is out
    }

    public void TeleportToTarget(PathNode target)
    {
        ClearSavedSimpleMove();
        CancelElevatorRide();
        mRouteChanged = mNeedRecalculate = false;
        _Take(mCurrentPathNode = target);
        PropPosition = target.NodePosition + PropNodePosOffset;
        NotifyArrivalNodePos();
    }

    public void ForceStopNodeMove()
    {
        if (mCurMoveState is not (EMoveState.None or EMoveState.Moving)) return;
        _LeaveRoute();
        mCurMoveState = EMoveState.None;
    }
    void _LeaveRoute() => MainSceneSystem.Instance.GetCurSceneNavigation()?.ReleasePath(ref mCurretnWaypointPath);

    public void PauseNodeMove() => mIsPauseNodeMove = true;
    public void DealPathNodeChanged() => PauseNodeMove();
    /// <summary>The ship may have changed meanwhile: whoever was on the way looks for it anew.</summary>
    public void ResumePauseNodeMove()
    {
        mIsPauseNodeMove = false;
        if (mCurMoveState is EMoveState.None or EMoveState.SimpleMoving) return;
        (mRouteChanged, mIsFirstWay) = (true, false);
    }

    /// <summary>Somebody who is sent with Instant arrives within this frame.</summary>
    public void ArriveAtOnce() { if (mRouteChanged && mCurMovementMode == EMovementMode.Instant) PathfindToTarget(); }

    void _UpdateRoute()
    {
        if (mRouteChanged || mNeedRecalculate) { PathfindToTarget(); return; }
        if (!_IsNear(mCurrentTargetPos, cDistanceForNodeReached))
        {
            CalRotByTargetPos(mCurrentTargetPos);
            _MoveTowards(mCurrentTargetPos, mRealMoveSpeed);
            return;
        }
        if (NeedToUseElevator()) WaitingElevatorStart(); else if (!PathfindGetNextWaypoint()) NotifyArrivalNodePos();
    }

    void PathfindToTarget()
    {
        mIsFirstWay &= mRouteChanged;
        mRouteChanged = mNeedRecalculate = false;
        _LeaveRoute();
        var target = mFinalTargetPathNode!;
        mStartPathNode = mCurrentPathNode = _NearestNode();
        if (mCurMovementMode != EMovementMode.Instant && mCurrentPathNode is { Valid: true })
            mCurretnWaypointPath = MainSceneSystem.Instance.GetPath(mCurrentPathNode, target, considerNonActiveNodes: mIsFirstWay);
        if (mCurretnWaypointPath == null) { TeleportToTarget(target); return; }
        if (mCurretnWaypointPath.Count == 1 && _IsNear(target.NodePosition + PropNodePosOffset, cDistanceForNodeReached)) { NotifyArrivalNodePos(); return; }
        mCurrentTargetPos = PropPosition;
        if (_IsAtLift(mCurrentPathNode!) && mCurretnWaypointPath is [_, { Room: ElevatorRoom next }, ..] && next != GetCurrentNodeRoom())
            SetSpeed();
        else TriggerMoveAnimation();
    }
    /// <summary>Whether he stands before the door of a lift: people wait there at different places.</summary>
    bool _IsAtLift(PathNode node) => node.Room is ElevatorRoom && _IsNear(node.NodePosition, 1.2f);

    /// <summary>The node of the present room from which the way begins: the nearest one, for people stroll about in their rooms.</summary>
    PathNode? _NearestNode()
    {
        var nearest = mCurrentPathNode;
        if (nearest?.GetRoomSection() is not { } section || nearest.Room is { RoomType: ERoomType.Elevator }) return nearest;
        float least = Vector3.DistanceSquared(nearest.NodePosition, PropPosition);
        foreach (var node in section.PathNodes)
            if (Vector3.DistanceSquared(node.NodePosition, PropPosition) is var distance && distance < least) (nearest, least) = (node, distance);
        return nearest;
    }

    /// <returns>false at the end of the way</returns>
    bool PathfindGetNextWaypoint()
    {
        UpdateNodeChange();
        if (mCurretnWaypointPath is not [var next, ..]) return false;
        if (!next.Valid) Log.Error("Path was altered by removing room");
        bool isOpen = next.Valid && (next == mStartPathNode || (next.IsActive || mIsFirstWay) && mCurrentPathNode!.HasConnectionToNode(next));
        if (!isOpen) { mNeedRecalculate = true; return true; }
        mCurretnWaypointPath.RemoveAt(0);
        mCurrentPathNode = next;
        _CalCurTargetPos();
        return true;
    }

    /// <summary>The next place to walk to. The first node is left out, unless a lift has to be taken there: it may lie behind the walker.</summary>
    void _CalCurTargetPos()
    {
        var node = mCurrentPathNode!;
        bool isOnTheWay = node == mStartPathNode && mCurretnWaypointPath!.Count > 0 && (node.Room is not ElevatorRoom || _IsAtLift(node));
        _GoTo(isOnTheWay ? PropPosition : node.NodePosition + PropNodePosOffset + _Lane(node));
    }

    /// <summary>Everybody keeps to a line of his own, or those who meet would walk through each other; before a lift people stand side by side.</summary>
    Vector3 _Lane(PathNode node)
    {
        if (mCurretnWaypointPath!.Count == 0 || PropNodePosOffset != default || node.NodeType == ENodeType.InnerRoomNode) return default;
        float own = PropTempID * 5 % 7 / 7f;
        return new(node.Room is ElevatorRoom && node.NodeType == ENodeType.RoomNode ? own * 2 - 0.9f : 0, 0, own * 0.9f - 0.4f);
    }

    void UpdateNodeChange()
    {
        if (GetCurrentNodeRoom() is not { } room) return;
        if (mCurretnWaypointPath is [{ Room: { } next }, ..] && next != room)
        {
            room.OnDwellerLeaveRoom(this, next);
            next.OnDwellerEnterRoom(this, room);
        }
        room.OnDwellerMovedInRoom(this);
    }

    void NotifyArrivalNodePos()
    {
        _LeaveRoute();
        mCurMoveState = EMoveState.None;
        if (mCurrentPathNode?.ParentDwellerPos is { } spot) { if (spot.IsFaceRight) SetFacingRight(); else SetFacingLeft(); }
        if (mNotifyRoom) GetCurrentNodeRoom()?.OnHandleCharacterArrive(this);
        OnArrivalNodePos();
    }
}
