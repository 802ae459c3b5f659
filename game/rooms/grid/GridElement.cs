using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What takes cells of the construction grid: a room or a build zone.</summary>
public abstract partial class GridElement : ObjectBase
{
    protected GridElementShape mGridElementShape = new(1, 1);
    protected WidgetReference? m_WidgetReference;
    readonly List<GridCell> m_gridCellReferences = [];

    public GridElementShape GridShape => mGridElementShape;
    /// <summary>The left one; nothing while it is not on the grid.</summary>
    public GridCell? GetMainCellGridRef() => m_gridCellReferences.Count == 0 ? null : m_gridCellReferences[0];
    public void AddGridCellRef(GridCell cell) => m_gridCellReferences.Add(cell);

    public Vector3 GetGridElementCenter() => GetMainCellGridRef()?.WholeCellCenter ?? PropPosition;
    public Vector3 GetGridElementSize() => new(GetMainCellGridRef()?.WholeCellSize ?? Vector2.Zero, 0);

    /// <summary>Lets touches find it, once the model has loaded.</summary>
    public void SetWidgetReference()
    {
        m_WidgetReference = PropEngineObj?.PropSceneObject?.Get<WidgetReference>();
        if (m_WidgetReference == null) { Log.Error("WidgetReference is NULL"); return; }
        m_WidgetReference.SetReference(EWidgetReference.GridElement, this);
        InputSystem.Instance.AddAreaGestureWidget(m_WidgetReference, 2);
    }
    public void RefreshWidgetPos() => m_WidgetReference?.UpdateCachedBounds(true);

    public virtual void OnAttachedToGrid() { }
    public virtual void OnDetachedFromGrid()
    {
        foreach (var cell in m_gridCellReferences) cell.GridElement = null;
        m_gridCellReferences.Clear();
        if (m_WidgetReference != null) InputSystem.Instance.RemoveAreaGestureWidget(m_WidgetReference);
    }
}
