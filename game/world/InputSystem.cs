using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Gives every gesture on the scene to the current view state, unless a screen is open or has taken the touch.</summary>
public sealed class InputSystem : GameSystemBase
{
    public static InputSystem Instance => App.Current.Single<InputSystem>();

    public GAreaRecognizer WidgetHelper { get; } = new();
    public void AddAreaGestureWidget(WidgetReference widget, int priority) { }
    public void RemoveAreaGestureWidget(WidgetReference widget) { }
    public void ClearAllInputData() { }

    /// <summary>What lay under the touch when it began.</summary>
    public WidgetReference? GetAreaGestureStartObject() => null;
}
