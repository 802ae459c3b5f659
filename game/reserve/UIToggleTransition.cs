using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What follows the switches Toggle1, Toggle2 … below: Color1 … take another colour, Active1 … appear, Hidden1 … vanish while theirs is on.</summary>
public sealed class UIToggleTransition : Component
{
    public Color DefaultColor = Color.White, ChangeColor = Color.White;

    protected override void OnStart()
    {
        for (int i = 1; Node.Below("Toggle" + i)?.Get<Toggle>() is { } toggle; i++) toggle.Changed += _ => Change();
        Change();
    }

    public void Change()
    {
        for (int i = 1; Node.Below("Toggle" + i)?.Get<Toggle>() is { } toggle; i++)
        {
            if (Node.Below("Color" + i)?.Get<Box>() is { } box) box.Color = toggle.On ? ChangeColor : DefaultColor;
            if (Node.Below("Active" + i) is { } shown) shown.Active = toggle.On;
            if (Node.Below("Hidden" + i) is { } hidden) hidden.Active = !toggle.On;
        }
    }
}
