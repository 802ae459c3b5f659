using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Whatever of a list is clicked comes to its middle, as far as the list goes.</summary>
public sealed class UICenterOnClickTypeII : Component
{
    protected override void OnCreate()
    {
        if (Node.Get<Button>() is { } button) button.Click ??= _ => { };               // else the click would mean nothing
        App.Touches.Clicked += _OnClick;
    }
    protected override void OnDestroy() => App.Touches.Clicked -= _OnClick;
    void _OnClick(Button button) { if (button.Node == Node) OnClickInitiative(); }

    public void OnClickInitiative() => Node.Above<Scroll>()?.Show(Node);
}
