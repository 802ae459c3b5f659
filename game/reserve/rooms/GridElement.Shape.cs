using System.Numerics;

namespace Orvelund.Game;

public enum EGridElementType { None = 0, Room = 1, BuildZone = 2, RockZone = 3, WorkingZone = 4 }

// What else can be asked of something that stands on the grid.
partial class GridElement
{
    const float s_floorWidth = 0.51255f;

    public EGridElementType GridElementType =>
        this switch { Room => EGridElementType.Room, BuildZone => EGridElementType.BuildZone, _ => EGridElementType.None };
    public bool IsFocusable => true;
    /// <summary>Row by row, from the left.</summary>
    public List<GridCell> GetCellGridRef() => m_gridCellReferences;

    public Vector3 GetEffectiveCenter() => GetGridElementCenter();
    public Vector3 GetEffectiveCenterBelowFloor() => GetGridElementCenter() - new Vector3(0, s_floorWidth, 0);
    public Vector2 GetEffectiveSize() => new(GetGridElementSize().X, GetGridElementSize().Y);
    public int GetEffectiveCellCount() => mGridElementShape.EleRowNum * mGridElementShape.EleColNum;
}
