using System.Numerics;

namespace Orvelund.Game;

// Along path nodes. The owner names a target; the way is found in the next frame and found anew when the ship was changed meanwhile.
public abstract partial class DymanicObj
{
    const float cDistanceForNodeReached = 0.25f;

    PathNode? mCurrentPathNode;                            // where it stands or is going
    PathNode? mStartPathNode, mFinalTargetPathNode;
    List<PathNode>? mCurretnWaypointPath;                         // what is left of the way
    bool mRouteChanged, mNeedRecalculate;                  // another target; the way is barred
    bool mNotifyRoom;

    /// <summary>From every node it walks to or stands on: the place in a formation.</summary>
    public Vector3 PropNodePosOffset { get; set; }
    public PathNode? ObjCurrentPathNode { get => mCurrentPathNode; set => mCurrentPathNode = value; }
    public Room? GetCurrentNodeRoom() => mCurrentPathNode?.Room;
    public virtual void OnArrivalNodePos() { }

    public void SetTarget(PathNode target, EMovementMode mode)
    {
        StopSimpleMove(isChangeAnim: true);
        (mFinalTargetPathNode, mCurMovementMode) = (target, mode);
        mNotifyRoom = mRouteChanged = true;
        if (mCurMoveState == EMoveState.None) mCurMoveState = EMoveState.Moving;         // who rides in a lift turns round when he is out
    }

    public void TeleportToTarget(PathNode target)
    {
        ClearSavedSimpleMove();
        _LeaveRoute();
        mCurrentPathNode = target;
        PropPosition = target.NodePosition + PropNodePosOffset;
        NotifyArrivalNodePos();
        if (target.ParentDwellerPos is { } spot) SetRotYImm(spot.IsFaceRight ? 90 : -90);
    }

    public void ForceStopNodeMove()
    {
        if (mCurMoveState is not (EMoveState.None or EMoveState.Moving)) return;
        _LeaveRoute();
        mCurMoveState = EMoveState.None;
    }
    void _LeaveRoute() => MainSceneSystem.Instance.GetCurSceneNavigation()?.ReleasePath(ref mCurretnWaypointPath);

    public void PauseNodeMove() => mIsPauseNodeMove = true;
    public void ResumePauseNodeMove() { mIsPauseNodeMove = false; mRouteChanged = true; }

    /// <summary>Who is sent without a way stands there before the next picture.</summary>
    public void ArriveAtOnce() { if (mRouteChanged && mCurMovementMode == EMovementMode.Instant) PathfindToTarget(); }

    void _UpdateNodePathMove()
    {
        if (mRouteChanged || mNeedRecalculate) { PathfindToTarget(); return; }
        if (!_IsNear(cDistanceForNodeReached)) { CalRotByTargetPos(mCurrentTargetPos); _MoveTowards(mRealMoveSpeed); return; }
        if (NeedToUseElevator()) WaitingElevatorStart(); else if (!PathfindGetNextWaypoint()) NotifyArrivalNodePos();
    }

    void PathfindToTarget()
    {
        mRouteChanged = mNeedRecalculate = false;
        _LeaveRoute();
        var target = mFinalTargetPathNode!;
        mStartPathNode = mCurrentPathNode = _NearestNode();
        if (mCurMovementMode != EMovementMode.Instant && mCurrentPathNode is { Valid: true })
            mCurretnWaypointPath = MainSceneSystem.Instance.GetPath(mCurrentPathNode, target, considerNonActiveNodes: true);
        if (mCurretnWaypointPath == null) { TeleportToTarget(target); return; }
        mCurrentTargetPos = PropPosition;
        TriggerMoveAnimation();
    }

    /// <summary>Who has strolled about in his room starts from where he is, not from where he came in.</summary>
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
        bool first = next == mStartPathNode;
        if (!next.Valid || !first && !mCurrentPathNode!.HasConnectionToNode(next)) { mNeedRecalculate = true; return true; }      // a room has gone meanwhile
        mCurretnWaypointPath.RemoveAt(0);
        mCurrentPathNode = next;
        bool stepBack = first && mCurretnWaypointPath.Count > 0 && next.Room is not { RoomType: ERoomType.Elevator };
        _GoTo(stepBack ? PropPosition : next.NodePosition + PropNodePosOffset + _Lane(next));
        return true;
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
        if (mCurrentPathNode?.ParentDwellerPos is { } spot) (mIsFaceRight, mTargetYAngle) = (spot.IsFaceRight, spot.IsFaceRight ? 90 : -90);
        if (mNotifyRoom) GetCurrentNodeRoom()?.OnHandleCharacterArrive(this);
        OnArrivalNodePos();
    }
}
