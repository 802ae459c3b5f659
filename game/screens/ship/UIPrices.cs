using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What something takes, each with its sign; red where the ship has too little.</summary>
public sealed class UIPrices : CBaseUICtrl
{
    public Node[] WidgetPrice = [];
    public Box[] SpriteCostResIcon = [];
    public Text[] LabelCostResValue = [];

    public void Show(IReadOnlyList<ItemCost>? costs)
    {
        for (int i = 0; i < WidgetPrice.Length; i++)
        {
            var cost = costs?.ElementAtOrDefault(i);
            WidgetPrice[i].Active = cost != null;
            if (cost == null) continue;
            SpriteCostResIcon[i].Picture = App.Assets.Get<Sprite>(Goods.Of(cost.ItemId)?.Icon ?? "");
            LabelCostResValue[i].Words = cost.Words;
        }
    }
}
