using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One use of the tool on the same node, so long after the effect begins.</summary>
public sealed class OneShot : Component
{
    public float Delay, Lasttime = 1;
    public bool UseCustom1, UseCustom2;                    // values that change while the shot lasts
    public CustomSet custom1 = new(), custom2 = new();
}
