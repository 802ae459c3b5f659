using Orvelund.Engine;

namespace Orvelund.Game;

// Equal neighbours grow together, up to three; while the ship is being rearranged the player can part them again.
public sealed partial class ConstructionSystem
{
    readonly List<Room> m_mergeableRooms = [];             // have changed and may fit a neighbour now
    // until these have loaded people stand still, and the old rooms stay in sight
    readonly Dictionary<Room, (Node?[] Parts, bool IsNew)> mWaitingLoadMergedRoomList = [];
    bool mMergeCheck;

    static uint _MostMerged(ERoomType type) => RoomKind.Of(type)?.MostMerged ?? 1;
    public static bool IsRoomCanMerge(ERoomType type) => _MostMerged(type) > 1;

    public void NotifyRoomUpgraded(Room room)
    {
        if (!IsInReconstructMode) mMergeCheck = true;
        if (IsRoomCanMerge(room.RoomType) && !m_mergeableRooms.Contains(room)) m_mergeableRooms.Add(room);
    }
    public void NotifyRoomPosChanged(Room room) => NotifyRoomUpgraded(room);

    /// <summary>A window, the list of the builders or a hand that carries somebody may mean one of the rooms, so nothing grows together meanwhile.</summary>
    static bool _IsRoomMeant =>
        UIManagerSystem.Instance.IsBGHidden || UIMainInterfaceSystem.Instance.IsBuildingListShown
        || GameViewSystem.Instance.CurrentState.State == EViewState.AssignDweller;
    /// <summary>Does all merges that wait, before the ship is left: what waits is not saved.</summary>
    public void MergeAll() { do _RefreshLayout(); while (_MergeNext()); }

    /// <summary>One merge a frame. What the player has moved and not saved yet doesn't grow together.</summary>
    /// <returns>whether there was one</returns>
    bool _MergeNext()
    {
        if (!mMergeCheck || IsHasRoomPosChanged) return false;
        mMergeCheck = false;
        for (int i = m_mergeableRooms.Count - 1; i >= 0; i--)
        {
            var room = m_mergeableRooms[i];
            if (CanMergeRoom(room))
            {
                MergeRoom(room);
                mMergeCheck = true;
                return true;
            }
            if (room.MergeLevel >= _MostMerged(room.RoomType)) m_mergeableRooms.RemoveAt(i);
        }
        return false;
    }

    /// <summary>A running upgrade would be lost, so such a room waits for its end.</summary>
    public static bool IsCanMergeTwoRoom(Room orginRoom, Room? targetRoom) =>
        targetRoom != null && targetRoom.RoomType == orginRoom.RoomType && targetRoom.RoomLevel == orginRoom.RoomLevel && IsRoomCanMerge(orginRoom.RoomType) &&
        orginRoom.MergeLevel + targetRoom.MergeLevel <= _MostMerged(orginRoom.RoomType) && !orginRoom.IsUpgrading() && !targetRoom.IsUpgrading();
    public static bool CanMergeRoom(Room room) => IsCanMergeTwoRoom(room, room.mLeftRoom) || IsCanMergeTwoRoom(room, room.mRightRoom);

    static List<Room> getMergeRooms(Room target)
    {
        var rooms = new List<Room> { target };
        uint sum = target.MergeLevel;
        foreach (var neighbour in (ReadOnlySpan<Room?>)[target.mLeftRoom, target.mRightRoom])
            if (IsCanMergeTwoRoom(target, neighbour) && sum + neighbour!.MergeLevel <= _MostMerged(target.RoomType))
            {
                rooms.Add(neighbour);
                sum += neighbour.MergeLevel;
            }
        return rooms;
    }

    public void MergeRoom(Room room)
    {
        var parts = getMergeRooms(room);
        if (parts.Count < 2) { LoggerHelper.Warning("房间无法合并"); return; }
        var home = MainSceneSystem.Instance.GetCurHomeScene();
        bool isNew = !parts.Exists(mRejoined.Contains), isChosen = home?.GetCurSelectedRoom() is { } chosen && parts.Contains(chosen);
        if (isChosen) GameViewSystem.Instance.StateHomeView.ClearCurSelectedRoom();
        GameViewSystem.Instance.StateReconstrcut.ClearCurSelectedRoom();
        var (type, level) = (room.RoomType, room.RoomLevel);
        int row = parts.Min(part => part.GridPosition.RowX), col = parts.Min(part => part.GridPosition.ColY);
        uint mergeLevel = (uint)parts.Sum(part => part.MergeLevel);
        var people = parts.SelectMany(part => part.GetInRoomDweller() ?? []).ToArray();
        var walkers = parts.SelectMany(MainSceneSystem.Instance.GetMovingInRoom).ToArray();

        var old = parts.ConvertAll(part => part.PropEngineObj?.LeaveObj()).ToArray();
        foreach (var part in parts) part.DestroySelf();
        if (_AddNewRoom(type, row, col, mergeLevel, level) is not { } merged) return;
        if (merged is ProductionRoom production)
        {
            production.ProductValue = parts.Sum(part => ((ProductionRoom)part).ProductValue);
            production.ProductSpeedupTimes = (uint)(parts.Sum(part => ((ProductionRoom)part).ProductSpeedupTimes) / parts.Count);
        }
        foreach (var dweller in walkers) merged.AddToMoveThrougeRoomDweller(dweller);
        foreach (var dweller in people) merged.AddToNewMergeRoomDweller(dweller);
        mWaitingLoadMergedRoomList.Add(merged, (old, isNew));
        MainSceneSystem.Instance.PauseAllDwellerNodeMove();
        if (isChosen && !IsInReconstructMode) home!.SetCurSelectedRoom(merged, clicked: false);          // its panel stays, with what has become of the room
    }

    void _OnMergedRoomReady(Room room)
    {
        if (!mWaitingLoadMergedRoomList.Remove(room, out var old)) return;
        foreach (var picture in old.Parts) picture?.Destroy();
        UIMainInterfaceSystem.Instance._InitBuildingList();              // still names the parts
        if (!IsInReconstructMode && old.IsNew) UIFloatTextSystem.AddJoinedMoment(room);
        if (mWaitingLoadMergedRoomList.Count == 0 && !IsInReconstructMode) MainSceneSystem.Instance.ResumeAllDwellerNodeMove();
    }

    // ---- parting
    readonly HashSet<Room> mRejoined = [];                 // what is whole again because nothing came of it is no news
    // these grow together again only if the player calls it off; once saved they stay apart until one of them changes
    readonly List<Room> mPartedRooms = [];
    public bool IsSeparating { get; private set; }

    public void StartSeparate()
    {
        IsSeparating = true;
        GameViewSystem.Instance.StateReconstrcut.ClearCurSelectedRoom();
        foreach (var room in _AllRooms()) if (room.IsCanSeparate()) room.ShowCanSeparateTip();
    }
    public void EndSeparate()
    {
        IsSeparating = false;
        foreach (var room in _AllRooms()) room.HideCanSeparateTip();
    }

    /// <summary>Parts a room into rooms of one cell each; what was made and who worked there is shared out.</summary>
    public void SeparateRoom(Room room)
    {
        if (!room.IsCanSeparate() || room.IsUpgrading() || IsHasRoomPosChanged) return;
        IsHasReconstructChanged = true;
        int count = (int)room.MergeLevel, width = room.GridShape.EleColNum / count;
        var (type, level, at) = (room.RoomType, room.RoomLevel, room.GridPosition);
        var people = room.GetInRoomDweller()?.ToArray() ?? [];
        var walkers = MainSceneSystem.Instance.GetMovingInRoom(room);

        var old = room.PropEngineObj?.LeaveObj();
        room.DestroySelf();
        for (int i = 0; i < count; i++)
        {
            if (_AddNewRoom(type, at.RowX, at.ColY + width * i, 1, level) is not { } part) continue;
            if (part is ProductionRoom production && room is ProductionRoom whole)
                (production.ProductValue, production.ProductSpeedupTimes) = (whole.ProductValue / count, whole.ProductSpeedupTimes);
            if (i == 0) foreach (var dweller in walkers) part.AddToMoveThrougeRoomDweller(dweller);
            if (i < people.Length) part.AddToNewMergeRoomDweller(people[i]);
            mPartedRooms.Add(part);
            if (i == count - 1) mWaitingLoadMergedRoomList.Add(part, ([old], false));             // models arrive in the order of asking
        }
        RefreshAllRoomToEnteranceState();
    }
}
