/*
 * Opens the tips of UITipSystem for boxes, items, equipment, monsters, skills and plain text, and
 * checks what they say, where they stand and how taps close them. A test asks for a tip, lets the
 * app run for a moment because screens open and close over several frames, and then reads the
 * visible texts or the state of the system. Taps go through the app's input, so it matters what
 * lies on top. One test opens no tip and checks only the text that EquipProps makes from a list of
 * properties.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class TipTests
{
    static UITipSystem Tip => UITipSystem.Instance;

    /// <summary>
    /// Collects the texts that can be seen, parents before children and siblings in order. An
    /// inactive node hides all that is below it, and empty texts are left out.
    /// </summary>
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

        // With an empty second list its heading, 12002, must go too. Lowest and highest number
        // were both 20, so raising the highest by one turns a single number into the range 20-21.
        TextDataSystem.Instance.GetDropData(2)!.ShowItem2List.Clear();
        TextDataSystem.Instance.GetDropData(2)!.ShowItem1List[0].ShowItemNumMax++;
        Tip.ShowTipForBox(2);                              // while the first is open
        app.Step();
        Assert.Equal(["@12001", "20-21"], Words(app.Keep.Below("WidgetContainer")!));
    }

    [Fact]
    public void A_click_beside_a_tip_counts_for_what_lies_there()
    {
        using var app = Stage.Ship();
        UITaskSystem.Instance.OpenUI();
        app.Wait(1);
        var reward = app.Keep.Find<UICommonItemCtrl>()!.EvtCommonItem;
        app.Tap(reward);
        app.Wait(0.5);
        Assert.Equal(EUIState.Open, Tip.State);
        // The tap lands on the same reward, which must not open its tip again at once.
        app.Tap(reward);                                   // only away with it
        app.Wait(0.5);
        Assert.Equal((EUIState.Closed, EUIState.Open), (Tip.State, UITaskSystem.Instance.State));
        app.Tap(reward);
        app.Wait(0.5);
        // One tap does two things: it closes the tip and still presses the button, which closes
        // the task screen.
        app.Tap("EvtTaskGoBtn");
        app.Wait(0.5);
        Assert.Equal((EUIState.Closed, EUIState.Closed), (Tip.State, UITaskSystem.Instance.State));
    }

    /// <summary>
    /// Wheel and drag must both reach the list under an open tip, and both must close the tip.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_list_behind_a_tip_goes_on(bool wheel)
    {
        using var app = Stage.Ship();
        UIExploreWorldSystem.Instance.OpenUI();
        app.Wait(1);
        var list = app.Keep.Find<UIExploreWorldCtrl>()!.ScrollViewMapList;
        var at = Stage.Pixel(app, list);
        Tip.ShowTipForText(default, "over a list");
        app.Wait(0.5);
        (float before, float way) = (list.At, list.At > 100 ? 1 : -1);
        // The sign of way depends on where the list stands, so that it has room to move whether it
        // begins near its start or further on.
        app.Input.Pointer = at;
        app.Step();
        // The wheel turns for one frame only. The drag holds for nine frames, 12 pixels further
        // each time, and lets go in the tenth at 108, well over the 40 that are asked for below.
        if (wheel) { app.Input.Wheel = way; app.Step(); app.Input.Wheel = 0; }
        else for (int i = 0; i < 10; i++, app.Step()) (app.Input.Down, app.Input.Pointer) = (i < 9, at - new Vector2(0, 12 * i * way));
        app.Wait(0.5);
        Assert.Equal((true, EUIState.Closed), (MathF.Abs(list.At - before) > 40, Tip.State));
    }

    [Fact]
    public void What_a_box_holds_explains_itself_and_a_click_on_the_tip_stays_there()
    {
        using var app = Stage.Ship();
        UITaskSystem.Instance.OpenUI();
        app.Wait(1);
        Tip.ShowTipForBox(1);
        app.Wait(0.5);
        app.Tap(app.Keep.Find<UIBoxTipItemCtrl>()!.EvtBoxTipItem);
        app.Wait(0.5);
        // The box's tip has given way to the tip of the thing that was tapped in it.
        Assert.Equal(ETipType.Item, Tip.PropTipType);

        var reward = app.Keep.Find<UICommonItemCtrl>()!.EvtCommonItem;
        // Stage.Pixel gives a place on the screen and the tip wants a UI position; without the
        // conversion the tip might not cover the reward, and the tap would prove nothing.
        Tip.ShowTipForText(UIManagerSystem.Instance.ChangeScreenPosToUIPos(new(Stage.Pixel(app, reward), 0)), "words over a reward");
        app.Wait(0.5);
        app.Tap(reward);
        app.Wait(0.5);
        Assert.False(Tip.IsUIOpend());                     // the reward under it has not been asked
    }

    /// <summary>
    /// Semicolons part the entries, and a whole entry has four numbers, the first for the property
    /// and the last for its value. Two entries of one property make a range, 50 ~ 80. A third
    /// number of 1 counts in tenths, so 125 gives 12.5, while 3-2-2-5 gives 5%. With 3 in the
    /// second place no value is shown. A blank line opens the coloured part as soon as there is
    /// added text or luck, even if the added text is cut off.
    /// </summary>
    [Theory]
    [InlineData("1-1-0-50;1-1-0-80;3-2-2-5", "", 0, "@1100: 50 ~ 80\n@1103: 5%[ff8bf3][-]")]
    [InlineData("5-3-0-9", "7-1-1-125;5-3-0-9", 2, "@1105: [ff8bf3]\n\n+12.5 @1107\n+ @1105\n[-]")]
    [InlineData(";5-1-0-9;;", "", 1, "@1105: 9[ff8bf3]\n\n[-]")]
    [InlineData("5-1-0;5-1-0-9", "1-2", 0, "[ff8bf3]\n\n[-]")]          // entries that are cut off say nothing
    public void Equipment_tells_what_it_does(string first, string added, int luck, string words)
    {
        using var app = Captain.Reads();
        // The rows name text ids, which are replaced here by the table's own words, so a new
        // wording does not break the test.
        foreach (uint id in (uint[])[1100, 1103, 1105, 1107]) words = words.Replace("@" + id, TableHelper.GetTextByYYBID(id));
        // luck sets only the length of the array. Its numbers are all 0, yet a single one already
        // brings the blank line.
        Assert.Equal(words, EquipProps._ParseEquipProps(first, added, new uint[luck]));
    }

    [Fact]
    public void Equipment_offers_what_can_be_done_where_it_lies()
    {
        using var app = Captain.WithScreens();
        string[] buttons = ["EvtEquipWear", "EvtEquipReplace", "EvtEquipTakeOff", "EvtEquipSale", "EvtEquipCompare", "EvtEquipCompareClose"];
        // EvtEquip has 8 letters, so name[8..] leaves Wear, Replace and so on, in the order of the
        // array. ActiveInTree also leaves out a button whose parent is hidden.
        string Offered(Node tip) => string.Join(' ', buttons.Where(name => tip.Below(name)!.ActiveInTree).Select(name => name[8..]));
        string Show(uint realId, uint id, ETipEquipPosition pos)
        {
            Tip.ShowTipForEquip(realId, id, pos);
            app.Wait(0.3);
            var tip = app.Keep.Find<UIEquipTipCtrl>()!;
            return $"{Offered(tip.Node)}, {tip.SpriteItemStar.Count(star => star.ActiveInTree)} stars";
        }
        BagSystem.Instance.AddItem(ItemManager.Instance.GetItemById(3002)!, 1);
        uint mine = BagSystem.Instance.GetItemRealID(3002);
        // Nothing is worn yet, so there is nothing to replace or to compare with.
        Assert.Equal("Wear Sale, 2 stars", Show(mine, 3002, ETipEquipPosition.InBag));
        // From here on a 3001 is worn, so the same piece from the bag offers Replace and Compare
        // instead of Wear.
        EquipSystem.Instance.AddEquip(new() { qwThisID = 7, dwObjectID = 3001, randomAttr = [4, 9, 0, 0, 0] });
        Assert.Equal("Replace Sale Compare, 2 stars", Show(mine, 3002, ETipEquipPosition.InBag));
        Assert.Equal("TakeOff, 3 stars", Show(7, 3001, ETipEquipPosition.InRole));
        // The same kind as before, but with real id 0 there is no certain piece: no stars and
        // nothing to do.
        Assert.Equal(", 0 stars", Show(0, 3001, ETipEquipPosition.InCommon));

        Show(mine, 3002, ETipEquipPosition.InBag);
        app.Tap("EvtEquipCompare");
        app.Wait(0.3);
        var both = app.Keep.Find<UICompareTipCtrl>()!;
        // The worn piece has no buttons here, and on the other one CompareClose has taken the
        // place of Compare.
        Assert.Equal((ETipType.Compare, "", "Replace Sale CompareClose"), (Tip.PropTipType, Offered(both.CompareEquipTip.Node), Offered(both.EquipTip.Node)));
        app.Tap("EvtTipClose");
        app.Wait(0.5);
        Tip.ShowTipForEquip(0, 1001, ETipEquipPosition.InBag);           // screws
        Tip.ShowTipForCompare(0, 3003);                                  // nothing is worn there
        // Neither call may open anything, and the type must not stay at Compare from before.
        Assert.Equal((false, ETipType.None), (Tip.IsUIOpend(), Tip.PropTipType));
    }

    [Fact]
    public void Hasty_taps_leave_one_tip_that_a_tap_anywhere_closes()
    {
        using var app = Captain.WithScreens();
        Tip.ShowTipForItem(0, 99, 1);
        Tip.ShowTipForBox(99);
        Tip.ShowTipForMonster(99);
        Tip.ShowTipForSkill(99, 1);
        Assert.False(Tip.IsUIOpend());                     // nothing is known about any of them
        Tip.ShowTipForItem(0, 401, 5);
        Tip.ShowTipForMonster(101);                        // while the screen is on its way
        app.Wait(0.5);
        // Only the monster is left, though the item was asked for first.
        Assert.NotNull(Assert.Single(app.Keep.Below("WidgetContainer")!.Children).Get<UIMonsterTipCtrl>());
        app.Touch((30, 600));
        Tip.ShowTipForItem(0, 401, 5);                     // while it closes
        app.Wait(0.5);
        // The closing that was under way must not take the new tip along with it.
        Assert.Equal(3, Words(app.Keep.Below("WidgetContainer")!).Count);
        app.Touch((30, 600));
        app.Wait(0.5);
        Assert.False(Tip.IsUIOpend() || UIManagerSystem.Instance.IsHasOpendUI());
    }

    [Fact]
    public void A_tip_fits_what_is_asked_about_and_stands_where_it_is_wanted()
    {
        using var app = Captain.WithScreens();
        // Takes the first item of a type among the ids 1000 to 2999; ids without an item give null
        // and are passed over. The tip's type is read straight after the call, with no frame
        // between.
        ETipType Kind(EItemType type)
        {
            Tip.ShowTipFor(Enumerable.Range(1000, 2000).Select(id => ItemManager.Instance.GetItemById((uint)id)).First(item => item?.GetItemType() == (uint)type)!, 2);
            return Tip.PropTipType;
        }
        // 2002 stands for a type without a tip of its own, which gets the plain item tip.
        Assert.Equal([ETipType.Monster, ETipType.Box, ETipType.Item], new[] { Kind(EItemType.RoleShow), Kind(EItemType._DropBox), Kind((EItemType)2002) });
        SkillDataManager.Instance.InitManager();
        EventDispatcher.TriggerEvent(EventEnum.AllTextDataLoadFinish);
        Tip.ShowTipForSkill(11, 2);
        app.Wait(0.5);
        Assert.Equal([SkillDataManager.Instance.GetSkillLevelData(11, 2)!.RecSkill!.SkillName, UITools.LevelWords(2)], Words(app.Keep.Below("WidgetContainer")!).Take(2));

        System.Numerics.Vector2 Middle(float x, float y)
        {
            Tip.ShowTipForText(new(x, y, 0), "Low tide at noon");
            app.Step();
            Assert.Contains("Low tide at noon", Words(app.Keep.Below("WidgetContainer")!));
            return app.Keep.Find<UITextTipCtrl>()!.Node.Get<Box>()!.Area.At(new(0.5f));
        }
        // Subtracting two middles takes the tip's own size and anchor out of the sum, since the
        // words are the same both times. UI positions count upward and the tip's area downward, so
        // 50 becomes -50.
        Assert.Equal(new(100, -50), Middle(100, 50) - Middle(0, 0));
    }
}
