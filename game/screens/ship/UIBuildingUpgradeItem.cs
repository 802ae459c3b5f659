/*
 * Shows how far a room's building work is, as a bar and as the time left, read anew at each
 * SetTime call.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A room at which somebody builds.</summary>
public sealed class UIBuildingUpgradeItem : CBaseUICtrl
{
    public Button EvtBuildingUpgrade = null!;
    public Text LabelBuildingUpgradeName = null!, LabelBuildingUpgradeTime = null!;
    public Bar SliderBuildingUpgrade = null!;

    public void SetTime(Room room)
    {
        int left = Math.Max(0, room.GetUpgradeLastTime()), total = room.GetUpgradeTime();
        // With 200 in total and 50 left the bar stands at 0.75.
        SliderBuildingUpgrade.Value = total > 0 ? Math.Clamp((total - left) / (float)total, 0, 1) : 1;
        LabelBuildingUpgradeTime.Words = GameTimeSystem.FormatTime(left);
    }
}
