/*
 * Links an object to the grid cells it covers. The cells are kept in the order they were added,
 * and the first is the main one, from which centre and size are taken.
 */
using System.Numerics;

namespace Orvelund.Game;

public enum EGridElementType { None = 0, Room = 1, BuildZone = 2, RockZone = 3, WorkingZone = 4 }

/// <summary>What takes cells of the construction grid: a room or a build zone.</summary>
public abstract class GridElement : ObjectBase
{
    protected EGridElementType mGridEleType;
    protected GridElementShape mGridElementShape = new(1, 6);
    protected WidgetReference? m_WidgetReference;
    readonly List<GridCell> m_gridCellReferences = [];

    public EGridElementType GridElementType => mGridEleType;
    public GridElementShape GridShape => mGridElementShape;
    /// <summary>
    /// Hands out the list itself, so changes made by a caller change this element.
    /// </summary>
    public List<GridCell> GetCellGridRef() => m_gridCellReferences;
    public GridCell? GetMainCellGridRef() => m_gridCellReferences.Count == 0 ? null : m_gridCellReferences[0];
    public void AddGridCellRef(GridCell cell) => m_gridCellReferences.Add(cell);

    /// <summary>Once the model has loaded: touches find it.</summary>
    public void SetWidgetReference() { }
    /// <summary>
    /// Does nothing as long as there is no widget reference.
    /// </summary>
    public void RefreshWidgetPos() => m_WidgetReference?.UpdateCachedBounds(true);

    /// <summary>
    /// Without cells the object's own position stands in for the centre, while the size below
    /// becomes zero.
    /// </summary>
    public Vector3 GetGridElementCenter() => GetMainCellGridRef()?.WholeCellCenter ?? PropPosition;
    public Vector3 GetGridElementSize() => new(GetMainCellGridRef()?.WholeCellSize ?? Vector2.Zero, 0);

    public virtual void OnAttachedToGrid() { }
    public virtual void OnDetachedFromGrid() { }
}
