namespace Orvelund.Game;

// The player moves rooms about. Nothing counts until it is saved, and only a ship in which everybody can reach the muster room can be saved.
public sealed partial class ConstructionSystem
{
    const uint cCutOffText = 11711, cSavedText = 11712;
    bool mIsHasCanNotReachEnteranceRoom;

    public bool IsInReconstructMode { get; private set; }
    public bool IsHasRoomPosChanged { get; private set; }  // since the last save
    public bool IsHasReconstructChanged { get; private set; }            // the same, or parted

    public void EnterReconstructMode()
    {
        IsInReconstructMode = true;
        foreach (var dweller in MainSceneSystem.Instance.GetAllDwellerActor() ?? []) dweller.CancelElevatorRide();
        foreach (var room in _AllRooms()) room.ChangeRoomState(ERoomState.Reconstructing);
        MainSceneSystem.Instance.PauseAllDwellerNodeMove();
        _ShowWholeShip();
        RefreshAllRoomToEnteranceState();
    }
    public void ExitReconstrcutMode()
    {
        if (IsHasReconstructChanged) CancelReconstructChanged();         // left without an answer: nothing was decided
        IsInReconstructMode = false;
        if (IsSeparating) EndSeparate();
        HideReconstructBuildZones();
        HideAllRoomToEnteranceState();
        foreach (var room in _AllRooms()) room.ChangeToPreState();
        MainSceneSystem.Instance.ResumeAllDwellerNodeMove();
    }

    /// <returns>those where the room fits, also when it only moves up a little</returns>
    public List<BuildZone> ShowReconstructBuildZones(Room room)
    {
        _RefreshLayout();
        return m_BuildZones.FindAll(zone => TryShowBuildZone(zone, room.GetRecordRoom, room));
    }
    public void HideReconstructBuildZones() => HideActiveBuildZones();

    public void ChangeRoomToNewPos(Room room, int row, int col)
    {
        IsHasRoomPosChanged = IsHasReconstructChanged = true;
        RemoveRoom(room);
        _ChangeRoomPos(room, new(row, col));
        RefreshAllRoomToEnteranceState();
        if (mIsHasCanNotReachEnteranceRoom) UIFloatTextSystem.AddPopupTextYYBID(cCutOffText);
    }
    void _ChangeRoomPos(Room room, GridPos to)
    {
        room.GridPosition = to;
        _PutOnGrid(room);
        room.RefreshWidgetPos();
        room.CalculateInnerPaths();
        room.OnRoomGridChanged();
        NotifyRoomPosChanged(room);
    }

    public void SaveReconstructChanged()
    {
        RefreshAllRoomToEnteranceState();
        if (mIsHasCanNotReachEnteranceRoom) { UIFloatTextSystem.AddPopupTextYYBID(cCutOffText); return; }
        foreach (var room in _AllRooms()) room.OnSaveReconstructChanged();
        mPartedRooms.Clear();
        _Settle();
        UIFloatTextSystem.AddPopupTextYYBID(cSavedText);
    }

    /// <summary>Puts all moved rooms back. First all of them go, then they return: so two that have changed places don't stand in each other's way.</summary>
    public void CancelReconstructChanged()
    {
        var moved = _AllRooms().FindAll(room => room.IsReconstrcutHasPosChanged());
        foreach (var room in moved) RemoveRoom(room);
        foreach (var room in moved) _ChangeRoomPos(room, room.GetReconstrcutOgrinPos()!);
        foreach (var room in mPartedRooms) { NotifyRoomUpgraded(room); mRejoined.Add(room); }
        mPartedRooms.Clear();
        _Settle();
        RefreshAllRoomToEnteranceState();
    }
    void _Settle()
    {
        IsHasRoomPosChanged = IsHasReconstructChanged = false;
        mMergeCheck = true;
    }

    // ---- the way to the muster room
    public bool CanReachEntrance(Room? room)
    {
        _MarkReachable();
        return room == null || room.IsTested;
    }
    void _MarkReachable()
    {
        _RefreshLayout();
        var rooms = _AllRooms();
        foreach (var room in rooms) room.IsTested = false;
        var open = new Stack<Room>(rooms.FindAll(room => room.RoomType == ERoomType.FightReady));
        while (open.TryPop(out var room))
        {
            if (room.IsTested) continue;
            room.IsTested = true;
            foreach (var next in (ReadOnlySpan<Room?>)[room.mLeftRoom, room.mUpRoom, room.mRightRoom, room.mDownRoom]) if (next != null) open.Push(next);
        }
    }

    /// <summary>Marks the rooms that are cut off.</summary>
    public void RefreshAllRoomToEnteranceState()
    {
        _MarkReachable();
        mIsHasCanNotReachEnteranceRoom = false;
        foreach (var room in _AllRooms())
            if (room.IsTested) room.HideCanNotReachToEnteranceTip();
            else { room.ShowCanNotReachToEnteranceTip(); mIsHasCanNotReachEnteranceRoom = true; }
    }
    public void HideAllRoomToEnteranceState() { foreach (var room in _AllRooms()) room.HideCanNotReachToEnteranceTip(); }
}
