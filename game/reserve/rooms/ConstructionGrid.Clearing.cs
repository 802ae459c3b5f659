/*
 * Empties cells by detaching the elements that they hold, one cell or the whole grid, and writes
 * the plan to the log.
 */
using System.Numerics;
using System.Text;

namespace Orvelund.Game;

// Clearing a grid by its cells, and its plan in the log.
partial class ConstructionGrid
{
    public void UnsetGridElementAt(int row, int col)
    {
        // Cells outside the grid and empty ones are passed over, so UnsetAllGridElements can call
        // this for each cell.
        if (!_IsInside(row, col) || mConstructionGrid[row, col].GridElement is not { } element) return;
        LoggerHelper.Debug("Removed");
        DetachFromGrid(element);
    }
    public void UnsetAllGridElements() { foreach (var cell in Cells) UnsetGridElementAt(cell.Row, cell.Col); }
    /// <summary>
    /// A single row, given as both first and last.
    /// </summary>
    public void LockGridCellsAtRange(int row, int colFrom, int colTo) => LockGridCellsAtRowAndCol(row, row, colFrom, colTo);

    /// <summary>A line for each deck: "_ " taken, "X " empty.</summary>
    public void DebugLogData()
    {
        var plan = new StringBuilder();
        // Column 0 begins a new line, so the plan relies on Cells going row by row.
        foreach (var cell in Cells) plan.Append(cell.Col == 0 ? "\n" : "").Append(cell.GridElement != null ? "_ " : "X ");
        LoggerHelper.Info(plan.ToString());
    }
}

partial class GridCell
{
    public Vector2 CellSize => ConstructionGrid.s_CellSize;
    public void DettachFromGridElement() => GridElement = null;
}
