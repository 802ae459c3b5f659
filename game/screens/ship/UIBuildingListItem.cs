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
        LabelBuildingListResValue.Words = cost == null ? "" : UIColorDefine.Need(cost, MainDataManager.Instance.PowerNum >= cost);
        LabelBuildingListTimeValue.Words = GameTimeSystem.FormatTime(seconds);
    }
}
