using System.Numerics;

namespace Orvelund.Game;

/// <summary>The cells of a ship, from the top left. It knows who stands where and nothing of what rooms are.</summary>
public sealed class ConstructionGrid(int rows, int cols, Vector3 topLeftPos)
{
    public const float s_cellWidth = 6, s_cellHeight = 4;
    public static Vector2 s_CellSize => new(s_cellWidth, s_cellHeight);

    public int Rows => rows;
    public int Cols => cols;
    public Vector3 TopLeftPosition => topLeftPos;

    /// <summary>Nothing outside the grid and for locked cells.</summary>
    public GridCell? GetGridCell(int row, int col) => null;
    public GridCell? WorldPointToGridCell(Vector3 point) =>
        GetGridCell((int)MathF.Floor((topLeftPos.Y - point.Y) / s_cellHeight), (int)MathF.Floor((point.X - topLeftPos.X) / s_cellWidth));
    public GridElement? GetGridElement(int row, int col) => GetGridCell(row, col)?.GridElement;
    public bool CanGetSpaceByShape(GridElementShape shape, int row, int col) => false;
    public bool CanGetSpaceByElement(GridElement? element, int row, int col) => element != null && CanGetSpaceByShape(element.GridShape, row, col);
    public bool GetSpaceByElement(GridElement? element, int row, int col) => false;
    public bool SetGridObject(GridElement? element, int row, int col) => false;
    public void DetachFromGrid(GridElement? element) { }
}
