using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Gives every gesture on the scene to the current view state, unless a screen is open or has taken the touch.</summary>
public sealed class InputSystem : GameSystemBase
{
    public static InputSystem Instance => App.Current.Single<InputSystem>();

    WidgetReference? mStartObject;
    bool mIsDown, mIsReady;

    public GAreaRecognizer WidgetHelper { get; } = new();
    public void AddAreaGestureWidget(WidgetReference widget, int priority) => WidgetHelper.AddWidget(widget, priority);
    public void RemoveAreaGestureWidget(WidgetReference widget) => WidgetHelper.RemoveWidget(widget);

    /// <summary>What lay under the touch when it began: a tap means this one, though the camera may have moved since.</summary>
    public WidgetReference? GetAreaGestureStartObject() => mStartObject.Alive() ? mStartObject : null;

    public void ClearAllInputData()
    {
        WidgetHelper.ClearData();
        mStartObject = null;
    }

    /// <summary>There is nothing to touch before.</summary>
    public override void PreloadRes()
    {
        if (mIsReady) return;
        mIsReady = true;
        App.Current.Touches.Gestures += _OnGesture;
    }
    public override void SysFinalize()
    {
        base.SysFinalize();
        App.Current.Touches.Gestures -= _OnGesture;
    }

    public override void SysUpdate()
    {
        var input = App.Current.Input;
        if (input.Down && !mIsDown) mStartObject = WidgetHelper.FindWidgetReference(input.Pointer);
        mIsDown = input.Down;
    }

    void _OnGesture(Gesture gesture)
    {
        if (UIManagerSystem.Instance.IsHasOpendUI() || gesture.OnWidget && gesture.Kind != GestureKind.Pinch && !_IsGuidedHold(gesture)) return;
        var view = GameViewSystem.Instance.CurrentState;
        var target = GetAreaGestureStartObject();
        switch (gesture.Kind)
        {
            case GestureKind.Tap: if (target != null) view.OnTap(target); else view.OnTapEmpty(); break;
            case GestureKind.DoubleTap: if (target != null) view.OnDoubleTap(target); else view.OnDoubleTapEmpty(); break;
            case GestureKind.HoldBegan: view.OnLongPress(gesture); break;
            case GestureKind.HoldMoved: view.OnLongPressUpdate(gesture); break;
            case GestureKind.HoldEnded: view.OnLongPressRelease(gesture); break;
            case GestureKind.Pan: view.OnDrag(gesture); break;
            case GestureKind.Pinch: view.OnPinch(gesture); break;
        }
    }

    /// <summary>The guide covers the whole ship while it asks the player to carry somebody.</summary>
    static bool _IsGuidedHold(Gesture gesture) => gesture.Kind is GestureKind.HoldBegan or GestureKind.HoldMoved or GestureKind.HoldEnded && !NewGuideSystem.Instance.IsCanClickBtn();
}
