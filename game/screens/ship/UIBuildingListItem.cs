using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Something that could be upgraded or built, with its price in power.</summary>
public sealed class UIBuildingListItem : CBaseUICtrl
{
    public Button EvtBuildingList = null!;
    public Text LabelBuildingListName = null!, LabelBuildingListResValue = null!, LabelBuildingListTimeValue = null!;
    public Box SpriteBuildingListResIcon = null!;

    public void Init(string name, uint? cost, int seconds)
    {
        LabelBuildingListName.Words = name;
        SpriteBuildingListResIcon.Node.Active = cost != null;
        LabelBuildingListResValue.Words = cost == null ? "" : MainDataManager.Instance.PowerNum < cost ? "[ff3c00]" + cost : cost.ToString()!;
        LabelBuildingListTimeValue.Words = GameTimeSystem.FormatTime(seconds);
    }
}
