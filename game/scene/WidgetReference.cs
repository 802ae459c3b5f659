using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Makes a scene object touchable: a rectangle around it in the plane of the picture.</summary>
public sealed class WidgetReference : Component
{
    public Vector4 Bounds;                                 // left, bottom, width and height, seen from the object
    Vector4 m_resetValues;                                 // as the template has them
    Vector2 m_size;                                        // to which ScaleArea refers
    Vector3 m_lastPos;
    Vector4 m_cachedBounds;

    public int Priority { get; set; }                      // the lower one wins
    public float DistanceFromClick { get; set; }
    public EWidgetReference GOType { get; set; }
    public ObjectBase? RefSceneObject { get; set; }
    public bool IsEnabled { get; private set; }

    protected override void OnCreate() => (m_resetValues, m_size) = (Bounds, new(Bounds.Z, Bounds.W));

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
        (Bounds, m_size) = (bounds, new(bounds.Z, bounds.W));
        UpdateCachedBounds(true);
    }
    /// <summary>Covers what lies between two corners in the world.</summary>
    public void FitSprite(Vector3 lowerLeft, Vector3 upperRight)
    {
        var (offset, size) = (lowerLeft - Node.Position, upperRight - lowerLeft);
        SetBounds(new(offset.X, offset.Y, size.X, size.Y));
    }
    /// <summary>Wider and higher from the same corner.</summary>
    public void ScaleArea(float scale)
    {
        (Bounds.Z, Bounds.W) = (m_size.X * scale, m_size.Y * scale);
        UpdateCachedBounds(true);
    }
    public void ResetBounds() => Bounds = m_resetValues;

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
    public InitObjectBase? GetAsInitObj() => RefSceneObject as InitObjectBase;
    public DwellerActor? GetAsDweller() => GOType == EWidgetReference.Dweller ? RefSceneObject as DwellerActor : null;
}
