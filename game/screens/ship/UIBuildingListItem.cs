using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Something that could be upgraded or built, and what it takes.</summary>
public sealed class UIBuildingListItem : CBaseUICtrl
{
    public Button EvtBuildingList = null!;
    public Text LabelBuildingListName = null!, LabelBuildingListTimeValue = null!;
    public UIPrices GridPrices = null!;

    public void Init(string name, IReadOnlyList<ItemCost>? costs, int seconds)
    {
        LabelBuildingListName.Words = name;
        GridPrices.Show(costs);
        LabelBuildingListTimeValue.Words = GameTimeSystem.FormatTime(seconds);
    }
}
