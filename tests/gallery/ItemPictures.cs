/*
 * Fills the stores in stages and saves them together with tips for their contents, then
 * photographs gear in the workshop. Things uses local helpers that show, wait, save and close; the
 * tips appear while the full stores stay open. Tips that look up a real id in the bag need their
 * item to be added first.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The stores, and everything that tips tell about things, drinks and equipment.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class ItemPictures
{
    [Theory, InlineData(ELanguageType.Lan_English, 1280, 720), InlineData(ELanguageType.Lan_Chinese, 1024, 768)]
    public void Things(ELanguageType language, int width, int height)
    {
        using var app = Stage.Ship(Stage.Window(width, height), null, language);
        var (bag, tips) = (BagSystem.Instance, UITipSystem.Instance);
        void Give(uint item, uint num) => bag.AddItem(ItemManager.Instance.GetItemById(item)!, num);
        void Save(string name) { app.Wait(0.5); app.Save($"{name}_{height}"); }
        void Tip(string name, Action show) { show(); Save(name); tips.CloseUI(); }
        void Stores(string name) { UIBagSystem.Instance.OpenUI(); Save(name); UIBagSystem.Instance.CloseUI(); }

        Stores("stores_empty");
        // The last two digits times 14 give the number: 1001 gets 14, 1002 gets 28 and 1004 gets
        // 56. The material tip below repeats the 28 by hand.
        foreach (uint id in (uint[])[1001, 1002, 1003, 1004]) Give(id, id % 100 * 14);
        Stores("stores");
        foreach (uint id in (uint[])[1005, 1006, 2001, 2002, 2003, 2021, 2022, 3001, 3002, 3003, 3004, 3005]) Give(id, 1);
        UIBagSystem.Instance.OpenUI();
        Save("stores_full");
        Tip("tip_material", () => tips.ShowTipForItem(bag.GetItemRealID(1002), 1002, 28));
        Tip("tip_potion", () => tips.ShowTipForItem(bag.GetItemRealID(2002), 2002, 1));
        Tip("tip_grit", () => tips.ShowTipForItem(0, 405, 40));
        Tip("tip_wear", () => tips.ShowTipForEquip(bag.GetItemRealID(3004), 3004, ETipEquipPosition.InBag));
        // This piece is added under the id 7, which the next tip asks for, so it must come first.
        EquipSystem.Instance.AddEquip(new() { qwThisID = 7, dwObjectID = 3001, randomAttr = [4, 9, 0, 0, 0] });
        Tip("tip_worn", () => tips.ShowTipForEquip(7, 3001, ETipEquipPosition.InRole));
        Tip("tip_swap", () => tips.ShowTipForEquip(bag.GetItemRealID(3002), 3002, ETipEquipPosition.InBag));
        Tip("tip_compare", () => tips.ShowTipForCompare(0, 3002));
    }

    [Fact]
    public void Gear()
    {
        using var app = Stage.Workshop(Stage.Window());
        app.Scene.Get<Workshop>()!.Show("GearStand");
        app.Wait(1);
        // The range takes the cells 2 and 3. The tip is closed and two seconds pass before a
        // cell's second picture.
        foreach (var cell in app.Keep.Find<GearCtrl>()!.CommonEquipItem[2..4])
        {
            app.Tap(cell.EvtCommonEquipItem);
            app.Wait(1);
            app.Save("gear_tip_" + cell.Node.Name);
            app.Tap("EvtTipClose");
            app.Wait(2);
            app.Save("gear_" + cell.Node.Name);
        }
    }
}
