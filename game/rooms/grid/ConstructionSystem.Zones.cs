namespace Orvelund.Game;

// Build zones: every free cell beside a room, and above and below a lift.
public sealed partial class ConstructionSystem
{
    readonly List<BuildZone> m_BuildZones = [];
    internal void AddActiveBuildZone(BuildZone zone) => m_BuildZones.Add(zone);
    internal void RemoveActiveBuildZone(BuildZone zone) => m_BuildZones.Remove(zone);

    void _RefreshBuildZones()
    {
        foreach (var cell in mConstructionGrid!.Cells)
        {
            if (cell.Locked || cell.GridElement is Room) continue;
            bool wanted = cell.LeftCell?.GridElement is Room || cell.RightCell?.GridElement is Room || _IsLift(cell.UpCell) || _IsLift(cell.DownCell);
            if (!wanted && cell.GridElement is BuildZone old) mConstructionGrid.DetachFromGrid(old);
            if (!wanted || cell.GridElement != null) continue;
            var zone = new BuildZone { PropTempID = GUIDGenerator.SimpleGUID() };
            zone.InitObj();
            mConstructionGrid.SetGridObject(zone, cell.Row, cell.Col);
            MainSceneSystem.Instance.AddNewBuildZone(zone);
        }
        static bool _IsLift(GridCell? cell) => cell?.GridElement is Room { RoomType: ERoomType.Elevator };
    }

    /// <returns>those where the room has a place; they show it</returns>
    public List<BuildZone> ShowActiveBuildZones(RecordRoomData record)
    {
        _RefreshLayout();
        foreach (var zone in m_BuildZones) zone.RoomToBuildItem = record;
        return m_BuildZones.FindAll(zone => TryShowBuildZone(zone, record));
    }
    public void HideActiveBuildZones() { foreach (var zone in m_BuildZones) zone.Hide(); }

    /// <summary>To the right if possible, else to the left. Lifts are one cell wide: for them there is no left.</summary>
    bool TryShowBuildZone(BuildZone zone, RecordRoomData record)
    {
        zone.Hide();
        if (!zone.CanBuildRoom(record) || zone.GetMainCellGridRef() is not { } cell) return false;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            var shape = new GridElementShape(record.RoomRowNum, record.RoomColNum * side);
            if (!mConstructionGrid!.CanGetSpaceByShape(shape, cell.Row, cell.Col)) continue;
            zone.ToBuildGridCell = side > 0 ? cell : mConstructionGrid.GetGridCell(cell.Row, cell.Col - record.RoomColNum + 1);
            zone.Show(shape);
            return true;
        }
        return false;
    }
}
