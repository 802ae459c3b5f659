using System.Numerics;

namespace Orvelund.Game;

/// <summary>The cells of a ship, from the top left. It knows who stands where and nothing of what rooms are.</summary>
public sealed partial class ConstructionGrid
{
    public const float s_cellWidth = 6, s_cellHeight = 4;
    public static Vector2 s_CellSize => new(s_cellWidth, s_cellHeight);

    readonly GridCell[,] mConstructionGrid;

    public int Rows { get; }
    public int Cols { get; }
    public Vector3 TopLeftPosition { get; }
    /// <summary>All cells row by row, the locked ones too.</summary>
    public IEnumerable<GridCell> Cells => mConstructionGrid.Cast<GridCell>();

    public ConstructionGrid(int rows, int cols, Vector3 topLeftPos)
    {
        (Rows, Cols, TopLeftPosition, mConstructionGrid) = (rows, cols, topLeftPos, new GridCell[rows, cols]);
        for (int row = 0; row < rows; row++)
            for (int col = 0; col < cols; col++)
            {
                var cell = mConstructionGrid[row, col] = new(row, col, topLeftPos + new Vector3((col + 0.5f) * s_cellWidth, (row + 0.5f) * -s_cellHeight, 0));
                if (col > 0) { cell.LeftCell = mConstructionGrid[row, col - 1]; cell.LeftCell.RightCell = cell; }
                if (row > 0) { cell.UpCell = mConstructionGrid[row - 1, col]; cell.UpCell.DownCell = cell; }
            }
    }

    bool _IsInside(int row, int col) => row >= 0 && row < Rows && col >= 0 && col < Cols;

    /// <summary>Nothing outside the grid and for locked cells.</summary>
    public GridCell? GetGridCell(int row, int col) => _IsInside(row, col) && mConstructionGrid[row, col] is { Locked: false } cell ? cell : null;
    public GridElement? GetGridElement(int row, int col) => GetGridCell(row, col)?.GridElement;
    public GridCell? WorldPointToGridCell(Vector3 point)
    {
        var way = point - TopLeftPosition;
        return GetGridCell((int)MathF.Floor(-way.Y / s_cellHeight), (int)MathF.Floor(way.X / s_cellWidth));
    }

    /// <summary>Locked cells lie outside the hull. Nobody opens them again.</summary>
    public void LockGridCellsAtRowAndCol(int rowFrom, int rowTo, int colFrom, int colTo)
    {
        for (int row = rowFrom; row <= rowTo; row++)
            for (int col = colFrom; col <= colTo; col++)
                if (_IsInside(row, col)) mConstructionGrid[row, col].Locked = true;
    }

    /// <summary>Room for a shape: free cells, or cells with nothing but build zones.</summary>
    /// <param name="moved">what stands there now and will have gone</param>
    public bool CanGetSpaceByShape(GridElementShape shape, int row, int col, GridElement? moved = null) =>
        _Cells(shape, row, col).All(cell => cell is { GridElement: null or BuildZone } || moved != null && cell?.GridElement == moved);
    public bool CanGetSpaceByElement(GridElement? element, int row, int col) => element != null && CanGetSpaceByShape(element.GridShape, row, col);
    IEnumerable<GridCell?> _Cells(GridElementShape shape, int row, int col) =>
        from i in Enumerable.Range(0, Math.Abs(shape.EleRowNum))
        from j in Enumerable.Range(0, Math.Abs(shape.EleColNum))
        select GetGridCell(row + i * Math.Sign(shape.EleRowNum), col + j * Math.Sign(shape.EleColNum));

    /// <summary>The same, and the build zones there give way.</summary>
    public bool GetSpaceByShape(GridElementShape shape, int row, int col)
    {
        if (!CanGetSpaceByShape(shape, row, col)) return false;
        foreach (var cell in _Cells(shape, row, col)) if (cell!.GridElement is { } zone) DetachFromGrid(zone);
        return true;
    }
    public bool GetSpaceByElement(GridElement? element, int row, int col) => element != null && GetSpaceByShape(element.GridShape, row, col);

    /// <summary>Puts an element where there is room for it.</summary>
    public bool SetGridObject(GridElement element, int row, int col)
    {
        var shape = element.GridShape;
        if (!GetSpaceByShape(shape, row, col)) return false;
        var (first, last) = (mConstructionGrid[row, col], mConstructionGrid[row, col + shape.EleColNum - 1]);
        foreach (var cell in _Cells(shape, row, col))
        {
            element.AddGridCellRef(cell!);
            cell!.GridElement = element;
            (cell.LeftWholeGridCell, cell.RightWholeGridCell) = (GetGridCell(row, col - 1), GetGridCell(row, col + shape.EleColNum));
            (cell.WholeCellCenter, cell.WholeCellSize) = ((first.CellPosition + last.CellPosition) / 2, new(s_cellWidth * shape.EleColNum, s_cellHeight));
        }
        AttachToGrid(element);
        return true;
    }
    public void AttachToGrid(GridElement element) => element.OnAttachedToGrid();
    public void DetachFromGrid(GridElement element) => element.OnDetachedFromGrid();
}
