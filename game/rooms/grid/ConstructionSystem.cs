using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Puts rooms on the grid of the ship. This file holds the layout: who stands where, and what follows from it.
/// Build zones, merging and the rearranging of the ship stand beside.
/// </summary>
public sealed partial class ConstructionSystem : GameSystemBase
{
    public static ConstructionSystem Instance => App.Current.Single<ConstructionSystem>();

    ConstructionGrid? mConstructionGrid;
    bool mIsLayoutChanged;

    public ConstructionGrid? GetConstructionGrid() => mConstructionGrid;
    /// <summary>The cell of the ship that the player sees there.</summary>
    public static GridCell? CellAt(Vector2 pixel) =>
        CameraSystem.Instance.PropMainCam.View is var view ? Instance.mConstructionGrid?.WorldPointToGridCell(view.ToWorld(pixel, -view.Eye.Z)) : null;

    /// <summary>Rooms that stand on the grid.</summary>
    static List<Room> _AllRooms() => MainSceneSystem.Instance.GetAllRoomsList()?.FindAll(room => room.GetMainCellGridRef() != null) ?? [];

    public override void SysUpdate()
    {
        if (mConstructionGrid == null) return;
        _RefreshLayout();
        _LetArrive();
        if (!_IsRoomMeant) _MergeNext();
    }

    /// <summary>The game ends: a fast-forward that has begun is paid now, and what was rearranged but not saved never was.</summary>
    public override void SysFinalize()
    {
        base.SysFinalize();
        if (IsHasReconstructChanged) CancelReconstructChanged();
        foreach (var room in _AllRooms()) if (room.IsRoomInState(ERoomState.FastForward)) room.ChangeToPreState();
        MergeAll();
    }

    /// <summary>A scene begins; nothing of the one before is left.</summary>
    public void InitConstrcutionGrid(int rows, int cols, Vector3 topLeftPos)
    {
        mConstructionGrid = new(rows, cols, topLeftPos);
        m_BuildZones.Clear();
        m_mergeableRooms.Clear();
        mPartedRooms.Clear();
        mRejoined.Clear();
        mArrivingRooms.Clear();
        mWaitingLoadMergedRoomList.Clear();
        mEmptyRoomRoot = null;
        mMergeCheck = IsSeparating = IsInReconstructMode = IsHasRoomPosChanged = IsHasReconstructChanged = false;
    }
    public void LockGridRange(int rowFrom, int rowTo, int colFrom, int colTo) => mConstructionGrid?.LockGridCellsAtRowAndCol(rowFrom, rowTo, colFrom, colTo);
    public void ReleaseAllData() => mConstructionGrid = null;

    // ---- placing
    /// <summary>Places the saved rooms. Those whose place is taken or outside the ship come last, into the nearest gap: a room is never lost.</summary>
    public void InitAllRoomBySaved(List<DBRoomData> allSaved)
    {
        var misfits = new List<Room>();
        foreach (var saved in allSaved)
            if (RoomFactory.CreateRoomByDBSave(saved) is not { } room) LoggerHelper.Error($"未知的房间类型： {saved.RoomType}");
            else if (mConstructionGrid!.CanGetSpaceByElement(room, saved.PosRow, saved.PosCol)) _PlaceSaved(room);
            else misfits.Add(room);
        foreach (var room in misfits) _PlaceSaved(room);
    }
    void _PlaceSaved(Room room)
    {
        if (_Place(room)) room.ChangeToPreState(); else room.ClearObjData();             // an upgrade goes on; a room without any place waits in the save
    }

    public Room? InitFightRoom(FightRoomConfig config)
    {
        if (RoomFactory.CreateFightRoomByID(config.FightRoomID) is not { } room) return null;
        room.GridPosition = new(config.Row, config.Col);
        if (!_Place(room)) { room.ClearObjData(); return null; }
        room.ChangeRoomState(ERoomState.Idle);
        return room;
    }

    /// <summary>Building is the upgrade from level 0 to 1.</summary>
    public Room? AddRoomByBuild(ERoomType type, int row, int col) => _AddNewRoom(type, row, col, 1, 0);

    Room? _AddNewRoom(ERoomType type, int row, int col, uint mergeLevel, uint roomLevel)
    {
        if (RoomFactory.CreateRoom(type, mergeLevel) is not { } room) return null;
        room.GridPosition = new(row, col);
        if (roomLevel > 0) room.RoomLevel = roomLevel;
        _Place(room);
        room.ChangeToPreState();
        return room;
    }

    bool _Place(Room room)
    {
        if (!_PutOnGrid(room)) return false;
        MainSceneSystem.Instance.AddNewRoom(room);
        return true;
    }

    bool _PutOnGrid(Room room)
    {
        var at = room.GridPosition;
        if (!mConstructionGrid!.CanGetSpaceByElement(room, at.RowX, at.ColY))
        {
            LoggerHelper.Error($"无法获取房间格子位置 {room.RoomType} {at}");
            if (_NearestSpace(room.GridShape, at) is not { } free) return false;
            room.GridPosition = at = free;
        }
        var (first, last) = (mConstructionGrid.GetGridCell(at.RowX, at.ColY)!, mConstructionGrid.GetGridCell(at.RowX, at.ColY + room.GridShape.EleColNum - 1)!);
        room.PropPosition = (first.CellUsePosition + last.CellUsePosition) / 2;
        mConstructionGrid.SetGridObject(room, at.RowX, at.ColY);
        mIsLayoutChanged = true;
        if (MainSceneSystem.Instance.IsInState("Running")) mArrivingRooms.Add(room);
        return true;
    }
    GridPos? _NearestSpace(GridElementShape shape, GridPos to) => mConstructionGrid!.Cells
        .Where(cell => mConstructionGrid.CanGetSpaceByShape(shape, cell.Row, cell.Col))
        .OrderBy(cell => Math.Abs(cell.Row - to.RowX) * 3 + Math.Abs(cell.Col - to.ColY))
        .Select(cell => new GridPos(cell.Row, cell.Col)).FirstOrDefault();

    readonly List<Room> mArrivingRooms = [];               // newly placed, while the player looks on
    void _LetArrive()
    {
        for (int i = mArrivingRooms.Count - 1; i >= 0; i--)
        {
            var room = mArrivingRooms[i];
            if (!room.IsLoadObjResFinish()) continue;
            room.PropEngineObj!.PropSceneObject!.Add<RoomArrival>(arrival => arrival.Falls = IsHasRoomPosChanged || room.RoomLevel == 0);
            mArrivingRooms.RemoveAt(i);
        }
    }

    /// <summary>Takes a room off the grid: for good, or for another place.</summary>
    public void RemoveRoom(Room room)
    {
        m_mergeableRooms.Remove(room);
        mPartedRooms.Remove(room);
        mRejoined.Remove(room);
        mArrivingRooms.Remove(room);
        mConstructionGrid?.DetachFromGrid(room);
        mIsLayoutChanged = true;
        _OnMergedRoomReady(room);
    }

    public void OnRoomResourceLoadFinish(Room room)
    {
        mIsLayoutChanged = true;
        _RefreshLayout();
        if (IsInReconstructMode) RefreshAllRoomToEnteranceState();
        _OnMergedRoomReady(room);
    }

    /// <summary>Everything that follows from where the rooms stand: neighbours, ways, build zones and bare berths.</summary>
    void _RefreshLayout()
    {
        if (!mIsLayoutChanged || mConstructionGrid == null) return;
        mIsLayoutChanged = false;
        var rooms = _AllRooms();
        foreach (var room in rooms) room.CalculateRoomNeighbors();
        foreach (var room in rooms) room.GetRoomSectionMono()?.CalculatePathNeighbors();
        if (!MainSceneSystem.Instance.IsInHomeScene()) return;
        _RefreshBuildZones();
        RefreshAllEmptyRoom();
    }

    // ---- bare berths fill the cells without a room
    Node? mEmptyRoomRoot;                                  // its first child is the one that is copied
    void RefreshAllEmptyRoom()
    {
        if (mEmptyRoomRoot == null)
        {
            var root = mEmptyRoomRoot = new Node("EmptyRoomRoot", App.Current.Scene);
            ResourceSystem.Instance.LoadRoomRes("EmptyRoom:EmptyRoom", berth =>
            {
                if (berth == null || !root.Alive()) { berth?.Destroy(); return; }
                berth.SetParent(root);
                berth.Active = false;
                RefreshAllEmptyRoom();
            });
        }
        if (mEmptyRoomRoot.Children is not [var template, ..] || mConstructionGrid == null) return;
        foreach (var cell in mConstructionGrid.Cells)
        {
            var room = cell.GridElement as Room;
            if (room == null && !cell.Locked && cell.EmptyObj == null)
            {
                var berth = template.Clone(mEmptyRoomRoot);
                berth.Position = cell.CellUsePosition;
                berth.Active = true;
                cell.EmptyObj = berth.Get<EmptyRoomMono>();
                cell.EmptyObj!.ShowLoad(cell.Row, cell.Col);
            }
            else if (room != null && room.IsLoadObjResFinish() && cell.EmptyObj != null)
            {
                cell.EmptyObj.Node.Destroy();
                cell.EmptyObj = null;
            }
        }
        foreach (var cell in mConstructionGrid.Cells)
        {
            if (cell.EmptyObj is not { } berth) continue;
            berth.HideAllWall();
            if (cell.LeftCell?.EmptyObj == null) berth.ShowLeftWall();
            if (cell.RightCell?.EmptyObj == null) berth.ShowRightWall();
            if (cell.UpCell is { EmptyObj: null, GridElement: Room }) berth.ShowCeiling();
        }
    }
}
