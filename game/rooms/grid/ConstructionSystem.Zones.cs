using System.Numerics;

namespace Orvelund.Game;

// Build zones: every free cell beside a room, and above and below a lift.
public sealed partial class ConstructionSystem
{
    public const uint cNoPlaceText = 81500;
    const uint cBuildHere = 88201, cLiftFirst = 88273;
    readonly List<BuildZone> m_BuildZones = [];
    internal void AddActiveBuildZone(BuildZone zone) => m_BuildZones.Add(zone);
    internal void RemoveActiveBuildZone(BuildZone zone) => m_BuildZones.Remove(zone);

    void _RefreshBuildZones()
    {
        foreach (var cell in mConstructionGrid!.Cells)
        {
            if (cell.Locked || cell.GridElement is Room) continue;
            bool wanted = cell.LeftCell?.GridElement is Room || cell.RightCell?.GridElement is Room || cell.UpCell?.GridElement is ElevatorRoom
                || cell.DownCell?.GridElement is ElevatorRoom;
            if (!wanted && cell.GridElement is BuildZone old) mConstructionGrid.DetachFromGrid(old);
            if (!wanted || cell.GridElement != null) continue;
            var zone = new BuildZone { PropTempID = GUIDGenerator.SimpleGUID() };
            zone.InitObj();
            mConstructionGrid.SetGridObject(zone, cell.Row, cell.Col);
            MainSceneSystem.Instance.AddNewBuildZone(zone);
        }
    }

    /// <returns>those where the room has a place; they show it</returns>
    public List<BuildZone> ShowActiveBuildZones(RecordRoomData record)
    {
        _RefreshLayout();
        foreach (var zone in m_BuildZones) zone.RoomToBuildItem = record;
        return m_BuildZones.FindAll(zone => TryShowBuildZone(zone, record));
    }
    /// <summary>Of the places that are offered, one is left.</summary>
    public void ShowOnly(GridCell? place) { foreach (var zone in m_BuildZones) if (zone.IsShowingTip && zone.ToBuildGridCell != place) zone.Hide(); }
    public void HideActiveBuildZones() { foreach (var zone in m_BuildZones) zone.Hide(); }

    /// <summary>How a room comes to stand here: on a deck with other rooms it is built; where there are none, a lift has to lead there first.</summary>
    /// <param name="there">what to say on a deck with other rooms</param>
    public string WayTo(GridCell? bare, uint there = cBuildHere)
    {
        if (bare == null || _IsInhabited(bare.Row)) return TableHelper.GetTextByYYBID(there);
        string lift = TableHelper.GetTextByYYBID(cLiftFirst);
        return ConstructData.All().FirstOrDefault(static data => data.record.GetRoomType() == ERoomType.Elevator) is { IsOpen: false } locked
            ? $"{lift} · {locked.Lock}" : lift;
    }

    bool _IsInhabited(int deck) => _AllRooms().Exists(room => room.GridPosition.RowX == deck);

    public bool IsHasPlaceFor(RecordRoomData record)
    {
        bool any = ShowActiveBuildZones(record).Count > 0;
        HideActiveBuildZones();
        return any;
    }

    /// <summary>
    /// Glides to the nearest of these places, unless it is in the picture with what lies beside it.
    /// A lift is wanted for a deck that has none, any other room beside one of its kind, with which it grows together.
    /// </summary>
    /// <param name="moved">comes from where it stands now, and is not its own twin</param>
    public void LeadTo(List<BuildZone> places, RecordRoomData record, Room? moved = null)
    {
        if (places.FindAll(place => !_IsInhabited(place.ToBuildGridCell!.Row)) is { Count: > 0 } newDeck) places = newDeck;
        else if (places.FindAll(IsBesideTwin) is { Count: > 0 } besideTwin) places = besideTwin;
        var camera = CameraSystem.Instance;
        var (eye, half) = (new Vector2(camera.CamPosition.X, camera.CamPosition.Y), camera.HalfPicture);
        if (places.MinBy(place => Vector2.Distance(place.ShownMiddle / half, eye / half)) is { } nearest)
            camera.BringIntoViewFromFar(new(nearest.ShownMiddle, 0),
                nearest.ShownSize + new Vector2(2 * ConstructionGrid.s_cellWidth, ConstructionGrid.s_cellHeight), 0.15f, 0.05f);

        bool IsBesideTwin(BuildZone place) =>
            place.ToBuildGridCell is { } cell && (IsTwin(cell.LeftCell) || IsTwin(mConstructionGrid!.GetGridCell(cell.Row, cell.Col + record.RoomColNum)));
        bool IsTwin(GridCell? next) => next?.GridElement is Room room and not ElevatorRoom && room != moved && room.RoomType == record.GetRoomType();
    }

    /// <summary>All rooms and the free places beside them in one picture.</summary>
    void _ShowWholeShip()
    {
        var cells = mConstructionGrid!.Cells.Where(cell => cell.GridElement != null)
            .Select(cell => new Vector2(cell.CellPosition.X, cell.CellPosition.Y)).ToList();
        var size = new Vector2(ConstructionGrid.s_cellWidth, ConstructionGrid.s_cellHeight);
        CameraSystem.Instance.ShowArea(cells.Aggregate(Vector2.Min) - size, cells.Aggregate(Vector2.Max) + size);
    }

    /// <summary>To the right if possible, else to the left. Lifts are one cell wide: for them there is no left.</summary>
    bool TryShowBuildZone(BuildZone zone, RecordRoomData record, Room? moved = null)
    {
        zone.Hide();
        if (!zone.CanBuildRoom(record, moved) || zone.GetMainCellGridRef() is not { } cell) return false;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            var shape = new GridElementShape(record.RoomRowNum, record.RoomColNum * side);
            if (!mConstructionGrid!.CanGetSpaceByShape(shape, cell.Row, cell.Col, moved)) continue;
            zone.ToBuildGridCell = side > 0 ? cell : mConstructionGrid.GetGridCell(cell.Row, cell.Col - record.RoomColNum + 1);
            zone.Show(shape);
            return true;
        }
        return false;
    }
}
