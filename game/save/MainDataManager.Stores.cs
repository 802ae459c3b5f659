/*
 * Adds to and takes from the captain's stores, energy and bag, and keeps the account in step.
 * Stocks are changed directly in the account's main record; a successful change raises the event
 * of its goods and, through _Changed, the one that leads to saving. The limits are not saved but
 * summed from the rooms, so RefreshMaxResData has to run after the login and whenever a storing
 * room changes. Items that are currency go to the stores, others to BagSystem, whose events bring
 * the new contents back here to be copied into the account.
 */
namespace Orvelund.Game;

// The stores, energy and items.
public sealed partial class MainDataManager
{
    /// <summary>
    /// Filled by RefreshMaxResData. Goods without an entry have limit 0, and AddUnseen takes
    /// nothing for them.
    /// </summary>
    readonly Dictionary<EItemType, uint> mMost = [];       // what fits into the stores

    public uint GetItemNum(Goods goods) => (uint)goods.Stock(Main);
    public uint PowerNum => GetItemNum(Goods.Power);
    public uint FoodNum => GetItemNum(Goods.Food);
    public uint WaterNum => GetItemNum(Goods.Water);
    public uint MetalNum => GetItemNum(Goods.Metal);
    public uint EnergyNum => GetItemNum(Goods.Energy);

    /// <summary>0 for what no store limits.</summary>
    public uint GetItemMaxNum(EItemType type) => mMost.GetValueOrDefault(type);
    public uint PowerMaxNum => GetItemMaxNum(EItemType.Power);
    public uint FoodMaxNum => GetItemMaxNum(EItemType.Food);
    public uint WaterMaxNum => GetItemMaxNum(EItemType.Water);
    public uint MetalMaxNum => GetItemMaxNum(EItemType.Metal);

    /// <summary>
    /// Energy goes its own way because AddEnergy asks for no store limit; isProduce has no meaning
    /// there. Goods that are null give false.
    /// </summary>
    public bool AddRes(Goods? goods, float addValue, bool isProduce) =>
        goods == Goods.Energy ? AddEnergy(addValue) : goods != null && _Add(goods, addValue, isProduce);
    public bool AddResPower(float addValue, bool isProduce) => _Add(Goods.Power, addValue, isProduce);
    public bool AddResFood(float addValue, bool isProduce) => _Add(Goods.Food, addValue, isProduce);
    public bool AddResWater(float addValue, bool isProduce) => _Add(Goods.Water, addValue, isProduce);
    public bool AddResMetal(float addValue, bool isProduce) => _Add(Goods.Metal, addValue, isProduce);

    public bool SubRes(Goods? goods, float subValue) => goods == Goods.Energy ? SubEnergy(subValue) : goods != null && _Sub(goods, subValue);
    public bool SubResPower(float subValue) => _Sub(Goods.Power, subValue);
    public bool SubResFood(float subValue) => _Sub(Goods.Food, subValue);
    public bool SubResWater(float subValue) => _Sub(Goods.Water, subValue);
    public bool SubResMetal(float subValue) => _Sub(Goods.Metal, subValue);

    public bool AddEnergy(float addValue)
    {
        // Written as a negated comparison so that NaN is refused together with zero and negative
        // amounts.
        if (mMain == null || !(addValue > 0)) return false;
        // Whole pieces count: 2.7 adds 2. The sum is made as a double and capped, so a nearly full
        // int can't overflow into a negative stock.
        Main.EnergyNum = (int)Math.Min(int.MaxValue, Main.EnergyNum + (double)MathF.Floor(addValue));
        EventDispatcher.TriggerEvent(EventEnum.MainUserEnergyChaged);
        return _Changed();
    }

    public bool SubEnergy(float subValue)
    {
        // The full amount is compared before the fraction is dropped: with 2 left, 2.5 is refused,
        // while with 3 left it takes 2.
        if (mMain == null || !(subValue > 0) || subValue > Main.EnergyNum) return false;
        Main.EnergyNum -= (int)subValue;
        EventDispatcher.TriggerEvent(EventEnum.MainUserEnergyChaged);
        return _Changed();
    }

    bool _Add(Goods goods, float value, bool isProduce)
    {
        // From here on value is what fitted, not what was offered, so the event reports the real
        // gain. A full store raises no event and gives false. AddUnseen has already called
        // _Changed.
        value = AddUnseen(goods, value);
        if (value > 0) EventDispatcher.TriggerEvent(goods.Changed, value, isProduce);
        return value > 0;
    }

    /// <summary>What doesn't fit is lost; a full store takes nothing. Only whole pieces count. The screens hear of it by the event of these goods.</summary>
    /// <returns>what fitted</returns>
    public float AddUnseen(Goods goods, float value)
    {
        if (mMain == null || !(value > 0)) return 0;
        // A reference into the account's own record: adding to stock below changes what will be
        // saved, with no writing back.
        ref int stock = ref goods.Stock(mMain);
        uint most = GetItemMaxNum(goods.Item);
        // A stock can lie above its limit, since removing a room lowers the limit and leaves the
        // goods. Without this check the free space would be negative and adding would take goods
        // away.
        if (stock >= most) return 0;
        // With a limit of 500 and 480 in store, 50 offered become 20 and the other 30 are lost.
        value = (float)Math.Min(value, most - (double)stock);
        stock += (int)value;
        _Changed();
        return value;
    }

    bool _Sub(Goods goods, float value)
    {
        if (mMain == null || !(value > 0)) return false;
        ref int stock = ref goods.Stock(mMain);
        // All or nothing: a stock that is too small stays untouched, and the caller learns it from
        // false.
        if (value > stock) return false;
        stock -= (int)value;
        EventDispatcher.TriggerEvent(goods.Changed, -value);
        return _Changed();
    }

    /// <summary>A room that stores something was built, changed or removed.</summary>
    public void RefreshMaxResData(ERoomType type)
    {
        if (RoomKind.Of(type)?.Makes is not { } stored) return;
        // Every room whose kind makes the same goods counts, not just the one that changed. If the
        // parameter is 200 and two rooms have a StockLimit of 300, at merge levels 1 and 2, the
        // limit is 200 + 300 + 600 = 1100.
        mMost[stored.Item] = (uint)_OfAllRooms<RecordRoomProduce>(kind => kind.Makes == stored,
            (long)TableHelper.GetParam(EParam.StoreWithoutRooms), static level => level.StockLimit);
        // Goods that a room makes must have a MostChanged event; without one this line throws.
        EventDispatcher.TriggerEvent(stored.MostChanged!.Value);
    }

    /// <summary>Puts an item where it belongs: into a store, or into the bag.</summary>
    public bool AddItem(uint tableId, uint addNum)
    {
        if (_Template(tableId) is not { } item) return false;
        // What is not currency goes into the bag, except RoleShow items, which are refused with
        // false.
        if (item.ItemFuncType != EItemFuncType.Currency) return item.GetItemType() != (uint)EItemType.RoleShow && BagSystem.Instance.AddItem(item, addNum);
        return AddRes(Goods.Of(tableId), addNum, false);
    }

    /// <summary>As <see cref="AddItem(uint, uint)"/>. Screens show the number that it returns, for there may be room for less than was given.</summary>
    /// <returns>how much came in</returns>
    public uint TakeItem(uint tableId, uint num)
    {
        // Counted before and after, because AddItem tells whether something came in but not how
        // much.
        uint before = BagSystem.Instance.GetItemCountById(tableId);
        AddItem(tableId, num);
        return BagSystem.Instance.GetItemCountById(tableId) - before;
    }

    public bool SubItem(uint tableId, uint subNum)
    {
        if (_Template(tableId) is not { } item) return false;
        if (item.ItemFuncType != EItemFuncType.Currency) return BagSystem.Instance.RemoveItem(tableId, subNum);
        return SubRes(Goods.Of(tableId), subNum);
    }

    static ItemDataTemplate? _Template(uint tableId)
    {
        var item = ItemManager.Instance.GetItemById(tableId);
        if (item == null) LoggerHelper.Error("添加物品异常，无此table ID:" + tableId);
        return item;
    }

    void _OnBagDataChanged(IEvent evt)
    {
        if (Account is not { } account) return;
        // The whole array is built anew at each bag event, with fresh records that hold copies of
        // the numbers. A stack changed without such an event would therefore not reach the save.
        account.BagData = new DBBagData[BagSystem.Instance.GetCount()];
        for (int i = 0; i < account.BagData.Length; i++)
        {
            var stack = BagSystem.Instance.GetItemByIndex(i)!;
            account.BagData[i] = new() { RealID = stack.realId, TableID = stack.item.ItemTableID, Num = stack.num };
        }
        _Changed();
    }
}
