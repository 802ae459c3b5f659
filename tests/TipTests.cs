using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class TipTests
{
    static UITipSystem Tip => UITipSystem.Instance;

    static List<string> Words(Node node)
    {
        var words = new List<string>();
        void Read(Node at) { if (!at.Active) return; if (at.Get<Text>() is { Words: not "" } text) words.Add(text.Words); foreach (var child in at.Children) Read(child); }
        Read(node);
        return words;
    }

    [Fact]
    public void A_box_tells_what_it_surely_holds_and_what_it_may_hold()
    {
        using var app = Captain.WithScreens();
        Tip.ShowTipForBox(1);
        app.Wait(0.5);
        var box = app.Keep.Find<UIBoxTipCtrl>()!;
        Assert.Equal(["@12001", "15", "@12002", ItemManager.Instance.GetItemById(1001)!.GetName(), ItemManager.Instance.GetItemById(1002)!.GetName()], Words(box.Node));

        TextDataSystem.Instance.GetDropData(2)!.ShowItem2List.Clear();
        TextDataSystem.Instance.GetDropData(2)!.ShowItem1List[0].ShowItemNumMax++;
        Tip.ShowTipForBox(2);                              // while the first is open
        app.Step();
        Assert.Equal(["@12001", "20-21"], Words(app.Keep.Below("WidgetContainer")!));
    }

    [Fact]
    public void Hasty_taps_leave_one_tip_that_a_tap_anywhere_closes()
    {
        using var app = Captain.WithScreens();
        Tip.ShowTipForItem(99, 1);
        Tip.ShowTipForBox(99);
        Tip.ShowTipForMonster(99);
        Tip.ShowTipForSkill(99, 1);
        Assert.False(Tip.IsUIOpend());                     // nothing is known about any of them
        Tip.ShowTipForItem(401, 5);
        Tip.ShowTipForMonster(101);                        // while the screen is on its way
        app.Wait(0.5);
        Assert.NotNull(Assert.Single(app.Keep.Below("WidgetContainer")!.Children).Get<UIMonsterTipCtrl>());
        app.Touch((30, 600));
        Tip.ShowTipForItem(401, 5);                     // while it closes
        app.Wait(0.5);
        Assert.Equal(3, Words(app.Keep.Below("WidgetContainer")!).Count);
        app.Touch((30, 600));
        app.Wait(0.5);
        Assert.False(Tip.IsUIOpend() || UIManagerSystem.Instance.IsHasOpendUI());
    }
}
