using Orvelund.Engine;

namespace Orvelund.Game;

// The tip under a store's icon: what it is, what the ship makes of it in an hour, and how much fits in.
public sealed partial class UIMainInterfaceSystem
{
    void _ShowTipByResType(int slot)
    {
        var type = cStores[slot].Item;
        if (ItemManager.Instance.GetItemById((uint)type) is not { } item) return;
        var ctrl = mUICtrl;
        Node tip = ctrl.WidgetTipRes.Node, place = ctrl.EvtRes[slot].Node;
        if (tip.Active && tip.Parent == place) return;     // this tap closes it
        ctrl.LabelTipResTitle.Words = item.GetName();
        ctrl.LabelTipResDesc.Words = item.GetDesc();
        UITools.SetItem(ctrl.TexTipResIcon, ctrl.TexTipResQuality, item);
        bool stored = type != EItemType.Energy;
        ctrl.LabelTipResCount.Words = stored ? LogicTools.GetFormatNum((ulong)Math.Round(_GetResProduceRate(type))) + TableHelper.GetTextByYYBID(11415)
            : LogicTools.GetFormatNum(MainDataManager.Instance.EnergyNum);
        ctrl.LabelTipResStore.Words = stored ? TableHelper.GetTextByYYBID(80066, LogicTools.GetFormatNum(MainDataManager.Instance.GetItemMaxNum(type))) : "";
        ctrl.WidgetTipResPos.Height = ctrl.LabelTipResDesc.Block.Height + 164;

        tip.SetParent(place, Keep.Local);                  // hangs on the icon, however wide the window is
        float edge = App.Current.Input.Width * (1 - CameraSystem.Instance.Covered) / App.Current.Input.Unit - 10;
        ctrl.WidgetTipResPos.X = Math.Min(-14, edge - ctrl.WidgetTipResPos.Width - ctrl.EvtRes[slot].Area.X);
        tip.Active = true;
        ctrl.TweenerTipResPos.Play();
        App.Current.Touches.OnNextTap(() => { if (tip.Alive() && tip.Parent == place) tip.Active = false; });    // unless the tap has moved it to another icon
    }

    static float _GetResProduceRate(EItemType type)
    {
        float sum = 0;
        foreach (var room in MainSceneSystem.Instance.GetAllRoomsList() ?? [])
            if (room is ProductionRoom maker && maker.Goods.Item == type) sum += maker.GetProduceRate();
        return sum;
    }
}
