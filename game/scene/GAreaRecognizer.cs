using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Knows everything in the scene that can be touched, and finds what lies under a pixel.</summary>
public sealed class GAreaRecognizer
{
    readonly List<WidgetReference> m_oWidgetAreas3D = [];
    WidgetReference? m_TappedWidget;
    bool mIsDown;

    public Action<GAreaRecognizer>? onEnteredEvent, onExitedEvent;       // a touch begins, and ends

    /// <summary>What lay under the touch when it began: a tap means this one, though the camera may have moved since.</summary>
    public WidgetReference? TappedWidget => m_TappedWidget.Alive() ? m_TappedWidget : null;

    /// <summary>A button lay over it.</summary>
    public bool IsTouchOnUi { get; private set; }

    public void Track(Input input)
    {
        if (input.Down == mIsDown) return;
        mIsDown = input.Down;
        if (mIsDown)
        {
            m_TappedWidget = FindWidgetReference(input.Pointer);
            IsTouchOnUi = m_TappedWidget is not { GOType: EWidgetReference.UiWidget } && App.Current.Touches.Over != null;
        }
        (mIsDown ? onEnteredEvent : onExitedEvent)?.Invoke(this);
    }

    public void AddWidget(WidgetReference widget, int priority)
    {
        widget.Priority = priority;
        if (!m_oWidgetAreas3D.Contains(widget)) m_oWidgetAreas3D.Add(widget);
    }
    public void RemoveWidget(WidgetReference widget)
    {
        if (!m_oWidgetAreas3D.Remove(widget)) Log.Warning("AreaWidget, RemoveWidget: WidgetReferece not found");
    }
    public void ClearData()
    {
        m_oWidgetAreas3D.Clear();
        m_TappedWidget = null;
    }
    public int Count => m_oWidgetAreas3D.Count;

    /// <summary>The lowest priority wins, then the middle that is nearest.</summary>
    /// <param name="point">pixels from the lower left</param>
    /// <param name="kinds">nothing or None for any</param>
    public WidgetReference? FindWidgetReference(Vector2 point, params ReadOnlySpan<EWidgetReference> kinds)
    {
        WidgetReference? best = null;
        m_oWidgetAreas3D.RemoveAll(static widget => !widget.Alive());
        if (!CameraSystem.Instance.IsHasCameraSys()) return null;
        var view = CameraSystem.Instance.PropMainCam.View;
        bool any = kinds.Length == 0 || kinds.Contains(EWidgetReference.None);
        foreach (var widget in m_oWidgetAreas3D)
        {
            if (!widget.Running || !widget.IsEnabled || !any && !kinds.Contains(widget.GOType)) continue;
            var at = view.ToWorld(point, widget.Node.Position.Z - view.Eye.Z);           // where the touch meets the target's own depth
            if (!widget.Contains(at)) continue;
            widget.DistanceFromClick = Vector3.Distance(at, widget.BoundsCenter);
            if (best == null || (widget.Priority, widget.DistanceFromClick).CompareTo((best.Priority, best.DistanceFromClick)) < 0) best = widget;
        }
        return best;
    }
}
