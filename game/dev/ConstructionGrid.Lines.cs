using Orvelund.Engine;

namespace Orvelund.Game;

partial class ConstructionGrid
{
    /// <summary>Every cell: blue with a room, green with a build zone, red outside the hull.</summary>
    public void DebugRender(Lines lines)
    {
        foreach (var cell in Cells)
        {
            var color = cell.GridElement switch
            {
                BuildZone => new Color(90, 230, 120),
                Room => new Color(80, 140, 255),
                _ => cell.Locked ? new Color(240, 80, 70) : new Color(255, 255, 255)
            };
            lines.AddBox(cell.CellPosition, new(s_cellWidth - 0.12f, s_cellHeight - 0.12f, 0), color);
        }
    }
}
