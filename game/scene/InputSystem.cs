using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Gives every gesture on the scene to the current view state, unless a screen is open or has taken the touch.</summary>
public sealed class InputSystem : GameSystemBase
{
    public static InputSystem Instance => App.Current.Single<InputSystem>();

    bool mIsReady;

    public GAreaRecognizer WidgetHelper { get; } = new();
    public void AddAreaGestureWidget(WidgetReference widget, int priority)
    {
        if (mIsReady) WidgetHelper.AddWidget(widget, priority); else Log.Warning("Area Gesture Delegate not found");
    }
    public void RemoveAreaGestureWidget(WidgetReference widget) => WidgetHelper.RemoveWidget(widget);

    public WidgetReference? GetAreaGestureStartObject() => WidgetHelper.TappedWidget;

    /// <summary>What the mouse rests on, as the current view sees it.</summary>
    public ObjectBase? PointedObject { get; set; }

    public void ClearAllInputData()
    {
        WidgetHelper.ClearData();
        PointedObject = null;
    }

    /// <summary>Hears gestures from now on: before all data is loaded there is nothing to touch.</summary>
    public override void PreloadRes()
    {
        if (mIsReady) return;
        mIsReady = true;
        App.Current.Touches.Gestures += _OnGesture;
        App.Current.Touches.Grips = _OnPull;
    }
    public override void SysFinalize()
    {
        base.SysFinalize();
        App.Current.Touches.Gestures -= _OnGesture;
        App.Current.Touches.Grips = null;
    }

    public override void SysUpdate()
    {
        var input = App.Current.Input;
        WidgetHelper.Track(input);
        PointedObject = null;
        if (!input.Down && App.Current.Touches.Over == null && !UIManagerSystem.Instance.IsHasOpendUI())
            GameViewSystem.Instance.CurrentState.CursorHover(input.Pointer);
    }

    /// <summary>A pull at somebody picks them up at once, without a long press. A talk that asks for that ends with it.</summary>
    /// <returns>whether somebody comes along</returns>
    bool _OnPull(bool onWidget)
    {
        if (GetAreaGestureStartObject() is not { } target) return false;
        bool isAsked = target.GetAsDweller() is { } dweller && UINpcDialogSystem.Instance.EndFor(dweller);
        return !UIManagerSystem.Instance.IsHasOpendUI() && (!onWidget || isAsked || NewGuideSystem.Instance.IsCarryStep)
            && GameViewSystem.Instance.CurrentState.IsCarried(target);
    }

    void _OnGesture(Gesture gesture)
    {
        if (UIManagerSystem.Instance.IsHasOpendUI() || UIMessageBoxSystem.Instance.HasJustGone || gesture.OnWidget && !_IsForScene(gesture)) return;
        var view = GameViewSystem.Instance.CurrentState;
        var target = GetAreaGestureStartObject();
        switch (gesture.Kind)
        {
            case GestureKind.Tap when UIMainFightSystem.Instance.IsMeantForPortrait: break;
            case GestureKind.Tap: if (target != null) view.OnTap(target); else view.OnTapEmpty(); break;
            case GestureKind.DoubleTap: if (target != null) view.OnDoubleTap(target); else view.OnDoubleTapEmpty(); break;
            case GestureKind.HoldBegan: view.OnLongPress(gesture); break;
            case GestureKind.HoldMoved: view.OnLongPressUpdate(gesture); break;
            case GestureKind.HoldEnded: view.OnLongPressRelease(gesture); break;
            case GestureKind.Pan: view.OnDrag(gesture); break;
            case GestureKind.Pinch: view.OnPinch(gesture); break;
        }
    }

    bool _IsForScene(Gesture gesture) =>
        gesture.Kind == GestureKind.Pinch || GetAreaGestureStartObject() is { GOType: EWidgetReference.UiWidget } || _IsGuidedHold(gesture);
    /// <summary>The guide covers the whole ship while it asks the player to carry somebody.</summary>
    static bool _IsGuidedHold(Gesture gesture) =>
        gesture.Kind is GestureKind.HoldBegan or GestureKind.HoldMoved or GestureKind.HoldEnded && NewGuideSystem.Instance.IsCarryStep;
}
