namespace Orvelund.Game;

/// <summary>A question that shows a price in place of words; the price may change while it is asked.</summary>
public sealed class UIMessageBoxDataCost : UIMessageBoxDataDouble
{
    const uint cCostText = 12100;
    const string cEnergyIcon = "405";

    public string CostIcon = "";
    public uint TempId;                                    // the caller's own

    public override void ShowBoxData(UIMessageBoxCtrl ctrl)
    {
        base.ShowBoxData(ctrl);
        (ctrl.LabelMessage.Node.Active, ctrl.TableMessageCost.Node.Active) = (false, true);
        ctrl.LabelMessageCostTitle.Words = TableHelper.GetTextByYYBID(cCostText);
        ctrl.SetUITexBySys(ctrl.TexMessageCostIcon, EUITexType.ItemIcons, CostIcon == "" ? cEnergyIcon : CostIcon);
        ctrl.LabelMessageCostValue.Words = MsgBoxText;
    }
}
