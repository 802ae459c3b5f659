using System.Numerics;

namespace Orvelund.Game;

/// <summary>The cells of a ship, from the top left. It knows who stands where and nothing of what rooms are.</summary>
public sealed class ConstructionGrid
{
    public const float s_cellWidth = 6, s_cellHeight = 4;

    readonly GridCell[,] mConstructionGrid;

    public int Rows { get; }
    public int Cols { get; }
    public Vector3 TopLeftPosition { get; }
    /// <summary>Row by row, the locked ones too.</summary>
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
    public bool CanGetSpaceByShape(GridElementShape shape, int row, int col)
    {
        for (int i = 0; i < Math.Abs(shape.EleRowNum); i++)
            for (int j = 0; j < Math.Abs(shape.EleColNum); j++)
                if (GetGridCell(row + i * Math.Sign(shape.EleRowNum), col + j * Math.Sign(shape.EleColNum)) is not { GridElement: null or BuildZone }) return false;
        return true;
    }
    public bool CanGetSpaceByElement(GridElement? element, int row, int col) => element != null && CanGetSpaceByShape(element.GridShape, row, col);

    /// <summary>Puts an element where there is room for it; build zones give way.</summary>
    public bool SetGridObject(GridElement element, int row, int col)
    {
        var shape = element.GridShape;
        if (!CanGetSpaceByShape(shape, row, col)) return false;
        var (first, last) = (mConstructionGrid[row, col], mConstructionGrid[row, col + shape.EleColNum - 1]);
        for (int i = 0; i < shape.EleRowNum; i++)
            for (int j = 0; j < shape.EleColNum; j++)
            {
                var cell = mConstructionGrid[row + i, col + j];
                if (cell.GridElement is { } zone) DetachFromGrid(zone);
                element.AddGridCellRef(cell);
                cell.GridElement = element;
                (cell.LeftWholeGridCell, cell.RightWholeGridCell) = (GetGridCell(row, col - 1), GetGridCell(row, col + shape.EleColNum));
                (cell.WholeCellCenter, cell.WholeCellSize) = ((first.CellPosition + last.CellPosition) / 2, new(s_cellWidth * shape.EleColNum, s_cellHeight));
            }
        element.OnAttachedToGrid();
        return true;
    }
    public void DetachFromGrid(GridElement element) => element.OnDetachedFromGrid();
}
