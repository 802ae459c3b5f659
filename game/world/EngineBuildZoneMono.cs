using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stands on the build zone's template: shows how large the new room would be.</summary>
public sealed class EngineBuildZoneMono : Component
{
    public void Init(EngineBuildZone owner) { }
    public void ShowTipByColNum(int colNum, WidgetReference? target) { }
    public void HideTip() { }
}
