using System.Numerics;

namespace Orvelund.Game;

/// <summary>One cell of the construction grid.</summary>
public sealed partial class GridCell(int row, int col, Vector3 centre)
{
    public int Row => row;
    public int Col => col;
    public Vector3 CellPosition => centre;
    public Vector3 CellUsePosition => centre - new Vector3(0, ConstructionGrid.s_cellHeight / 2, 0);     // middle of its floor: where models stand

    // the neighbours; nothing at the edge of the grid
    public GridCell? LeftCell { get; internal set; }
    public GridCell? RightCell { get; internal set; }
    public GridCell? UpCell { get; internal set; }
    public GridCell? DownCell { get; internal set; }

    // of the element that stands here: its middle, its size, and the cells beside its two ends
    public Vector3 WholeCellCenter { get; internal set; }
    public Vector2 WholeCellSize { get; internal set; }
    public GridCell? LeftWholeGridCell { get; internal set; }
    public GridCell? RightWholeGridCell { get; internal set; }

    public bool Locked { get; internal set; }              // never holds anything
    public GridElement? GridElement { get; internal set; }
    internal EmptyRoomMono? EmptyObj;                      // the bare berth that fills it while no room does
}
