using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Equipment to try on: a click puts a piece on the figure and tells all about it.</summary>
public sealed class GearStand : Stand
{
    const float cTurn = 40;                                // degrees a second

    public ShowModelTool Wearer = null!;
    public string Models = "";                             // in the order of the equipment; "-" is a piece without a model

    protected override void OnStart()
    {
        var cells = Widgets.Get<GearCtrl>()!.CommonEquipItem;
        var models = Models.Split(',');
        var gear = TableManager.sTableItemEquipment.AllItemEquipmentRecord;
        for (int i = 0; i < cells.Length; i++)
        {
            var (cell, model) = (cells[i], models.ElementAtOrDefault(i) ?? "-");
            if (!(cell.Node.Active = i < gear.Count)) continue;
            var item = ItemManager.Instance.GetEquipmentById(gear[i].TableID)!;
            cell.ShowItem(item, EquipProps.Entries(gear[i].Effect.Split('|')[^1]).Length);
            cell.EvtCommonEquipItem.Click = _ =>
            {
                foreach (var other in cells) other.SpriteItemSelected.Active = other == cell;
                Wearer.TargetEquipPathList = model == "-" ? [] : [model];
                Wearer.AddEquipList();
                UITipSystem.Instance.ShowTipForEquip(0, item.ItemTableID, ETipEquipPosition.InCommon);
            };
        }
    }

    /// <summary>Turns the figure, for much of the equipment is carried on the back.</summary>
    public override void OnFrame() => Wearer.Node.LocalAngles += new Vector3(0, cTurn * App.Clock.Step, 0);
}

public sealed class GearCtrl : Holder { public UICommonEquipItemCtrl[] CommonEquipItem = []; }
