using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Knows everything in the scene that can be touched, and finds what lies under a pixel.</summary>
public sealed class GAreaRecognizer
{
    readonly List<WidgetReference> m_oWidgetAreas3D = [];

    public void AddWidget(WidgetReference widget, int priority)
    {
        widget.Priority = priority;
        if (!m_oWidgetAreas3D.Contains(widget)) m_oWidgetAreas3D.Add(widget);
    }
    public void RemoveWidget(WidgetReference widget) => m_oWidgetAreas3D.Remove(widget);
    public void ClearData() => m_oWidgetAreas3D.Clear();
    public int Count => m_oWidgetAreas3D.Count;

    /// <summary>The lowest priority wins, then the middle that is nearest.</summary>
    /// <param name="point">pixels from the lower left</param>
    /// <param name="kind">None for any</param>
    public WidgetReference? FindWidgetReference(Vector2 point, EWidgetReference kind = EWidgetReference.None)
    {
        WidgetReference? best = null;
        m_oWidgetAreas3D.RemoveAll(static widget => !widget.Alive());
        if (!CameraSystem.Instance.IsHasCameraSys()) return null;
        var view = CameraSystem.Instance.PropMainCam.View;
        foreach (var widget in m_oWidgetAreas3D)
        {
            if (!widget.Running || !widget.IsEnabled || kind != EWidgetReference.None && widget.GOType != kind) continue;
            var at = view.ToWorld(point, widget.Node.Position.Z - view.Eye.Z);           // where the touch meets the target's own depth
            if (!widget.Contains(at)) continue;
            widget.DistanceFromClick = Vector3.Distance(at, widget.BoundsCenter);
            if (best == null || (widget.Priority, widget.DistanceFromClick).CompareTo((best.Priority, best.DistanceFromClick)) < 0) best = widget;
        }
        return best;
    }
}
