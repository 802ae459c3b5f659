using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What a box surely holds, and what it may hold.</summary>
public sealed class UIBoxTipCtrl : CBaseUICtrl
{
    public Node WidgetFixed = null!, WidgetRandom = null!;
    public Grid GridFixed = null!, GridRandom = null!;
}
