using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Makes a scene object touchable: a rectangle around it in the plane of the picture.</summary>
public sealed class WidgetReference : Component
{
    public Vector4 Bounds;                                 // left, bottom, width and height, seen from the object
    Vector3 m_lastPos;
    Vector4 m_cachedBounds;

    public int Priority { get; set; }                      // the lower one wins
    public float DistanceFromClick { get; set; }
    public EWidgetReference GOType { get; set; }
    public ObjectBase? RefSceneObject { get; set; }
    public bool IsEnabled { get; private set; }

    public void SetReference(EWidgetReference type, ObjectBase go)
    {
        (GOType, RefSceneObject) = (type, go);
        SetEnabled(true);
    }
    public void SetEnabled(bool isEnabled)
    {
        Enabled = IsEnabled = isEnabled;
        if (isEnabled) UpdateCachedBounds(true);
    }
    public void SetBounds(Vector4 bounds)
    {
        Bounds = bounds;
        UpdateCachedBounds(true);
    }

    /// <summary>Every touch asks every target, so the rectangle is moved only when its object has moved.</summary>
    public void UpdateCachedBounds(bool force)
    {
        var at = Node.Position;
        if (!force && at == m_lastPos) return;
        (m_lastPos, m_cachedBounds) = (at, Bounds + new Vector4(at.X, at.Y, 0, 0));
    }
    public bool Contains(Vector3 point)
    {
        UpdateCachedBounds(false);
        return Within(point.X - m_cachedBounds.X, m_cachedBounds.Z) && Within(point.Y - m_cachedBounds.Y, m_cachedBounds.W);
        static bool Within(float way, float size) => size < 0 ? way <= 0 && way > size : way >= 0 && way < size;
    }
    public Vector3 BoundsCenter => new(m_cachedBounds.X + m_cachedBounds.Z / 2, m_cachedBounds.Y + m_cachedBounds.W / 2, Node.Position.Z);

    public GridElement? GetAsGridElement() => GOType == EWidgetReference.GridElement ? RefSceneObject as GridElement : null;
    public Room? GetAsRoom() => GetAsGridElement() as Room;
    public BuildZone? GetAsBuildZone() => GetAsGridElement() as BuildZone;
    public DwellerActor? GetAsDweller() => GOType == EWidgetReference.Dweller ? RefSceneObject as DwellerActor : null;
}
