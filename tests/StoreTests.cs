/*
 * Adds and takes goods through MainDataManager and BagSystem and compares the answer of the call
 * with what is left, what was announced and what was saved. Captain.Aboard comes first in each
 * test, because it sets up the account that the two singletons work on; listeners are added after
 * it. Goods such as power are plain numbers with a limit, while bag items lie in stacks. The test
 * of the boxes puts its own small table in place of the loaded one, so that its odds can be worked
 * out by hand.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What a captain owns: stores, energy, the bag and what comes out of boxes.</summary>
public class StoreTests
{
    static MainDataManager Player => MainDataManager.Instance;
    static BagSystem Bag => BagSystem.Instance;
    /// <summary>
    /// Writes the stacks in the order of the bag, for example "1002x5 1001x999", so a comparison
    /// checks order and merging together.
    /// </summary>
    static string Stacks() => string.Join(" ", Enumerable.Range(0, Bag.GetCount()).Select(i => Bag.GetItemByIndex(i)!).Select(stack => $"{stack.item.ItemTableID}x{stack.num}"));

    /// <summary>
    /// The first character of a change says whether to add or to take, and the rest is the amount:
    /// "--1" takes -1. Adding is cut to the room that is left, so +700 announces 500, but taking
    /// too much is refused as a whole. Half a unit is accepted and announced although the visible
    /// number stays at 500. An empty text means that no event came.
    /// </summary>
    [Theory]                                               // a new ship holds 500 power and has room for 1000
    [InlineData("+50", true, 550u, "50")]
    [InlineData("+700", true, 1000u, "500")]
    [InlineData("+0.5", true, 500u, "0.5")]
    [InlineData("+0", false, 500u, "")]
    [InlineData("+-9", false, 500u, "")]
    [InlineData("+NaN", false, 500u, "")]
    [InlineData("+3e38", true, 1000u, "500")]
    [InlineData("-500", true, 0u, "-500")]
    [InlineData("-500.5", false, 500u, "")]
    [InlineData("--1", false, 500u, "")]
    public void Stores_never_fall_below_nothing_nor_rise_above_their_room(string change, bool happens, uint left, string told)
    {
        using var app = Captain.Aboard();
        var heard = "";
        // Numbers are read and written without regard to the machine's language; otherwise "0.5"
        // could become "0,5".
        EventDispatcher.AddEventListener(EventEnum.MainUserResPowerChanged, evt => heard = ((float)evt.GetParam1()!).ToString(System.Globalization.CultureInfo.InvariantCulture));
        float value = float.Parse(change[1..], System.Globalization.CultureInfo.InvariantCulture);
        Assert.Equal(happens, change[0] == '+' ? Player.AddResPower(value, false) : Player.SubResPower(value));
        Assert.Equal((left, told), (Player.PowerNum, heard));
        Assert.Equal((int)left, DatabaseSystem.Instance.GetCurAccountData()!.MainData.PowerNum);
    }

    [Fact]
    public void A_full_store_takes_nothing_and_energy_has_no_end()
    {
        using var app = Captain.Aboard();
        // The values are worked out from left to right: the first call fills the store, and the
        // second finds it full.
        Assert.Equal((true, false), (Player.AddResPower(5000, true), Player.AddResPower(1, true)));
        Assert.True(Player.AddEnergy(2e9f) && Player.AddEnergy(2e9f));
        // Twice 2e9 would be 4e9. Both calls succeed, but the number stops at 2147483647.
        Assert.Equal((uint)int.MaxValue, Player.EnergyNum);
        Assert.Equal((false, false, false), (Player.AddItem(102, 5), Player.AddItem(4711, 5), Player.SubItem(4711, 5)));
        Assert.False(Bag.RemoveItem(401, 1));              // what lies in a store is no stack
        Assert.Equal((true, true, false), (Player.AddResWater(Player.WaterMaxNum, true), Player.AddBuildingList(1.9f), Player.AddBuildingList(0)));
        Assert.Equal((1000u, 2u), (Player.WaterNum, Player.BuildingList));
    }

    [Fact]
    public void The_bag_fills_stacks_first_takes_what_fits_and_gives_from_the_smallest()
    {
        using var app = Captain.Aboard();
        // 1500 pieces make stacks of 999 and 501. Of the next 600, 498 fill up the second stack
        // and 102 open a third.
        Assert.True(Player.AddItem(1001, 1500) && Player.AddItem(1002, 5) && Player.AddItem(1001, 600));
        Assert.Equal("1002x5 1001x999 1001x999 1001x102", Stacks());
        // The smallest stack gives its 102 and disappears, and the last piece comes from a full
        // one. That leaves 1997, so asking for 1998 takes nothing.
        Assert.True(Player.SubItem(1001, 103));
        Assert.Equal("1002x5 1001x999 1001x998", Stacks());
        Assert.False(Player.SubItem(1001, 1998));
        // Three stacks and 47 new ones fill the 50 places.
        Assert.True(Player.AddItem(1003, 47 * 999));       // the last place
        // The order matters, since TakeItem changes the bag and returns how many went in. The
        // stack of 5 has room for 994 more, so 995 don't fit as a whole, 994 of them are taken,
        // and after that none.
        Assert.Equal((true, false, 994u, 0u), (Bag.CheckBagIsFull(), Bag.IsRoomFor([new(1002, 995)]), Bag.TakeItem(ItemManager.Instance.GetItemById(1002)!, 995), Bag.TakeItem(ItemManager.Instance.GetItemById(1002)!, 1)));
        Assert.Equal(999u, Bag.GetItemCountById(1002));
        Assert.Equal(50, DatabaseSystem.Instance.GetCurAccountData()!.BagData.Select(stack => stack.RealID).Distinct().Count());
    }

    [Theory]                                               // price, quality, the most in a stack, level, box
    [InlineData(401, EItemFuncType.Currency, 0, 1, 1, 0, 0)]
    [InlineData(1002, EItemFuncType.NotUse, 0, 2, 999, 0, 0)]
    [InlineData(2002, EItemFuncType.CanUse, 12, 2, 99, 0, 300)]
    [InlineData(3002, EItemFuncType.Equipment, 160, 4, 1, 12, 0)]
    public void Items_of_all_tables_answer_the_same_questions(uint id, EItemFuncType kind, uint price, uint quality, uint most, uint level, uint box)
    {
        using var app = Captain.Aboard();
        var item = ItemManager.Instance.GetItemById(id)!;
        Assert.Equal((kind, price, quality, most, level, box), (item.ItemFuncType, item.GetGoldNum(), item.GetQuality(), item.GetMaxNum(), item.GetLevelLimit(), item.GetDropBoxID()));
        // Only equipment has random attributes and a row in the equipment table; the others answer
        // null.
        Assert.Equal((kind == EItemFuncType.Equipment, kind == EItemFuncType.Equipment), (item.GetRandomAttr() != null, ItemManager.Instance.GetEquipmentById(id) != null));
    }

    [Fact]
    public void Each_kind_of_potion_rests_for_ten_seconds()
    {
        using var app = Captain.Aboard();
        var told = new List<float>();
        EventDispatcher.AddEventListener(EventEnum.EventItemCDMpChanged, evt => told.Add((float)evt.GetParam1()!));
        // Sixty frames make a second. The bag is updated by hand after each one, and that is what
        // moves the rest on.
        void Wait(double seconds) { for (int i = 0; i < seconds * 60; i++) { app.Step(); Bag.SysUpdate(); } }
        Bag.StartMpCD();
        Wait(6);
        Bag.StartMpCD();                                   // from the beginning
        Wait(6);
        Assert.Equal((true, false), (Bag.IsMpInCD(), Bag.IsHpInCD()));
        Wait(6);
        Assert.False(Bag.IsMpInCD());
        Assert.InRange(told[^1], 10, 10.02f);              // the last one says that it is over
        // Each frame of rest sends one event: 360 in the six seconds before the restart and 600 in
        // the ten after it, 960 in all. In the last two seconds nothing more may come.
        Assert.InRange(told.Count, 959, 962);
    }

    [Fact]
    public void Boxes_give_what_their_weights_promise_and_never_open_themselves()
    {
        using var app = Captain.Aboard();
        // In box 1 random1 draws twice among the entries marked random="1", and random2 one to
        // three times among those marked "2". The entry without a mark is never drawn, or its nine
        // pieces would lift the sum of 1001 far above 1.5. Box 3 contains itself, and box 4 is
        // empty.
        TextDataSystem.Instance._LoadDropData("Box.bytes", """
            <Drop>
              <box id="1"><randomreward random1="2" random2="1-3">
                <item id="1001" num="1" show="1" weight="3" random="1"/><item id="1002" num="2-4" show="2" weight="1" random="1"/>
                <box id="2" num="2" random="2" weight="1"/><item id="1001" num="9" weight="9"/>
              </randomreward></box>
              <box id="2"><randomreward random1="1"><item id="1003" num="1" show="1" weight="1" random="1"/><otherWeight id="1005" num="1" show="1" weight="4" random="1"/></randomreward></box>
              <box id="3"><randomreward random1="1" random2="1"><box id="3" num="1" weight="1" random="1"/><item id="1004" num="1" weight="1" random="2"/></randomreward></box>
              <box id="4"/>
            </Drop>
            """);
        var sum = new Dictionary<uint, double>();
        const int times = 20000;
        for (int i = 0; i < times; i++) foreach (var reward in ItemManager.Instance.GetRandomItem(1)) sum[reward.itemId] = sum.GetValueOrDefault(reward.itemId) + reward.num;
        Assert.InRange(sum[1001] / times, 1.45, 1.55);     // two draws, three of four times one
        Assert.InRange(sum[1002] / times, 1.4, 1.6);       // two draws, one of four times three
        // On average two draws bring two boxes each. The weights 1 and 4 let one box in five give
        // 1003, so 4 / 5 = 0.8 is expected.
        Assert.InRange(sum[1003] / times, 0.75, 0.85);     // twice two boxes, one of five holds something
        // The draw that hits box 3 itself gives nothing, so only 1004 is left. An empty box and an
        // unknown one both give an empty list.
        Assert.Equal([1004u], ItemManager.Instance.GetRandomItem(3).Select(reward => reward.itemId));
        Assert.Empty(ItemManager.Instance.GetRandomItem(4));
        Assert.Empty(ItemManager.Instance.GetRandomItem(99));
        var told = Stage.Told();
        ItemManager.TestFunc(2);
        Assert.Contains("获取物品ID：1003  总数量： 2", Assert.Single(told));
        var tip = TextDataSystem.Instance.GetDropData(1)!;
        // The tip sorts by the show number and takes in the contents of the inner box without
        // multiplying them by its count. Entries without show and the otherWeight entry are left
        // out.
        Assert.Equal("1001:1-1 1003:1-1", string.Join(" ", tip.ShowItem1List.Select(show => $"{show.ShowItemID}:{show.ShowItemNumMin}-{show.ShowItemNumMax}")));
        Assert.Equal("1002:2-4", string.Join(" ", tip.ShowItem2List.Select(show => $"{show.ShowItemID}:{show.ShowItemNumMin}-{show.ShowItemNumMax}")));
    }
}
