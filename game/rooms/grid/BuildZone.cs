using System.Numerics;

namespace Orvelund.Game;

/// <summary>A free place beside a room; it shows where a new or moved room would stand.</summary>
public sealed class BuildZone : GridElement
{
    const uint cRoomRecordID = 10;

    EngineBuildZone mEngineBuildZoneObj = null!;
    GridElementShape mShowGridEleShape = new(1, 1);

    public BuildZone() => mObjType = EObjectType.BuildZone;

    public RecordRoomData? RoomToBuildItem { get; set; }
    public GridCell? ToBuildGridCell { get; set; }         // the left cell of the new room
    public bool IsShowingTip { get; private set; }
    public Vector2 ShownSize => new(ConstructionGrid.s_cellWidth * Math.Abs(mShowGridEleShape.EleColNum), ConstructionGrid.s_cellHeight);
    public Vector2 ShownMiddle =>
        new(PropPosition.X + (ShownSize.X - ConstructionGrid.s_cellWidth) / 2 * Math.Sign(mShowGridEleShape.EleColNum), PropPosition.Y + ShownSize.Y / 2);

    public override void InitObj()
    {
        mEngObj = mEngineBuildZoneObj = new() { PropLogicObj = this, PropLoadFinishCallback = _OnObjResLoadFinish };
        if (TableHelper.GetRoomDataRecord(cRoomRecordID) is { } record) LoadObjResource(record.RoomResourceName);
    }
    protected override void _OnObjResLoadFinish()
    {
        SetWidgetReference();
        if (IsShowingTip) Show(mShowGridEleShape); else Hide();
    }

    public override void OnAttachedToGrid()
    {
        PropPosition = GetMainCellGridRef()!.CellUsePosition;
        ConstructionSystem.Instance.AddActiveBuildZone(this);
    }
    public override void OnDetachedFromGrid()
    {
        base.OnDetachedFromGrid();
        ConstructionSystem.Instance.RemoveActiveBuildZone(this);
        PropIsNeedDelete = true;
    }

    public void Show(GridElementShape shape)
    {
        (mShowGridEleShape, IsShowingTip) = (shape, true);
        LoggerHelper.Debug("展示的数量： " + shape.EleColNum);
        m_WidgetReference?.SetEnabled(true);
        mEngineBuildZoneObj.PropBuildZoneMono?.ShowTipByColNum(shape.EleColNum, m_WidgetReference);
    }
    public void Hide()
    {
        IsShowingTip = false;
        m_WidgetReference?.SetEnabled(false);              // a free place is nothing to touch
        mEngineBuildZoneObj.PropBuildZoneMono?.HideTip();
    }

    /// <summary>Lifts may hang below each other; every other room needs one beside it.</summary>
    /// <param name="moved">comes from where it stands now, so it is no neighbour of its own</param>
    public bool CanBuildRoom(RecordRoomData record, Room? moved = null)
    {
        return record.GetRoomType() == ERoomType.Elevator || GetMainCellGridRef() is { } cell && (IsOther(cell.LeftCell) || IsOther(cell.RightCell));
        bool IsOther(GridCell? beside) => beside?.GridElement is Room room && room != moved;
    }

    /// <summary>Pays and builds.</summary>
    public override void OnWidgetTap()
    {
        if (!IsShowingTip || ToBuildGridCell is not { } place || RoomToBuildItem is not { } item || !UIConstrctListSystem.Instance.IsCanBuild()) return;
        UIConstrctListSystem.Instance.StartBuild();
        var room = ConstructionSystem.Instance.AddRoomByBuild(item.GetRoomType(), place.Row, place.Col);
        MainSceneSystem.Instance.GetCurHomeScene()?.SetCurSelectedRoom(room);
    }
}
