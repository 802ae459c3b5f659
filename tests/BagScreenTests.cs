/*
 * Checks the bag screen against the stacks behind it. Three kinds of item are added, and each cell
 * must show the number of the stack with the same index. A tap must then open the tip with that
 * stack's name and leave only the tapped cell marked.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class BagScreenTests
{
    [Fact]
    public void The_bag_shows_every_stack_and_explains_the_one_that_is_tapped()
    {
        using var app = Captain.WithScreens();
        foreach (uint id in (uint[])[1001, 1003, 1002]) BagSystem.Instance.AddItem(ItemManager.Instance.GetItemById(id)!, id);
        UIBagSystem.Instance.OpenUI();
        app.Wait(0.5);
        var cells = app.Keep.Find<UIBagCtrl>()!.LoopItem.Node.Children.Select(row => row.Get<UIBagItemCtrl>()!.CommonItemCtrl).ToArray();
        Assert.Equal(Enumerable.Range(0, BagSystem.Instance.GetCount()).Select(i => BagSystem.Instance.GetItemByIndex(i)!.num.ToString()), cells.Select(cell => cell.LabelItemNum.Words));
        foreach (int i in (int[])[0, 2])
        {
            app.Tap(cells[i].EvtCommonItem);
            app.Wait(0.5);
            Assert.Equal(BagSystem.Instance.GetItemByIndex(i)!.item.GetName(), app.Keep.Find<UIItemTipCtrl>()!.LabelItemName.Words);
            Assert.Equal([cells[i]], cells.Where(cell => cell.SpriteItemSelected.Active));
            // The tip is closed again so that the second round starts from the bare bag.
            app.Tap("EvtTipClose");
            app.Wait(0.5);
        }
    }
}
