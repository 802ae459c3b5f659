namespace Orvelund.Game;

/// <summary>The stores, energy and items.</summary>
public sealed partial class MainDataManager
{
    public uint PowerNum => (uint)Main.PowerNum;
    public uint FoodNum => (uint)Main.FoodNum;
    public uint WaterNum => (uint)Main.WaterNum;
    public uint MetalNum => (uint)Main.MetalNum;
    public uint EnergyNum => (uint)Main.EnergyNum;
    public uint PowerMaxNum { get; private set; }
    public uint FoodMaxNum { get; private set; }
    public uint WaterMaxNum { get; private set; }
    public uint MetalMaxNum { get; private set; }

    public uint GetItemMaxNum(EItemType type) => type switch
    {
        EItemType.Power => PowerMaxNum,
        EItemType.Food => FoodMaxNum,
        EItemType.Water => WaterMaxNum,
        EItemType.Metal => MetalMaxNum,
        _ => 0
    };

    public bool AddResPower(float addValue, bool isProduce) => _Add(ref Main.PowerNum, PowerMaxNum, addValue, isProduce, EventEnum.MainUserResPowerChanged);
    public bool AddResFood(float addValue, bool isProduce) => _Add(ref Main.FoodNum, FoodMaxNum, addValue, isProduce, EventEnum.MainUserResFoodChanged);
    public bool AddResWater(float addValue, bool isProduce) => _Add(ref Main.WaterNum, WaterMaxNum, addValue, isProduce, EventEnum.MainUserResWaterChanged);
    public bool AddResMetal(float addValue, bool isProduce) => _Add(ref Main.MetalNum, MetalMaxNum, addValue, isProduce, EventEnum.MainUserResMetalChanged);
    public bool AddRes(EItemType type, float addValue, bool isProduce) => type switch
    {
        EItemType.Power => AddResPower(addValue, isProduce),
        EItemType.Food => AddResFood(addValue, isProduce),
        EItemType.Water => AddResWater(addValue, isProduce),
        EItemType.Metal => AddResMetal(addValue, isProduce),
        EItemType.Energy => AddEnergy(addValue),
        _ => false
    };
    public bool SubResPower(float subValue) => _Sub(ref Main.PowerNum, subValue, EventEnum.MainUserResPowerChanged);
    public bool SubResFood(float subValue) => _Sub(ref Main.FoodNum, subValue, EventEnum.MainUserResFoodChanged);
    public bool SubResWater(float subValue) => _Sub(ref Main.WaterNum, subValue, EventEnum.MainUserResWaterChanged);
    public bool SubResMetal(float subValue) => _Sub(ref Main.MetalNum, subValue, EventEnum.MainUserResMetalChanged);

    public bool AddEnergy(float addValue)
    {
        if (mMain == null || !(addValue > 0)) return false;
        Main.EnergyNum = (int)Math.Min(int.MaxValue, Main.EnergyNum + (double)MathF.Floor(addValue));
        EventDispatcher.TriggerEvent(EventEnum.MainUserEnergyChaged);
        return _Changed();
    }

    public bool SubEnergy(float subValue)
    {
        if (mMain == null || !(subValue > 0) || subValue > Main.EnergyNum) return false;
        Main.EnergyNum -= (int)subValue;
        EventDispatcher.TriggerEvent(EventEnum.MainUserEnergyChaged);
        return _Changed();
    }

    /// <summary>What doesn't fit is lost; a full store takes nothing. Only whole pieces count.</summary>
    bool _Add(ref int stock, uint most, float value, bool isProduce, EventEnum changed)
    {
        if (mMain == null || !(value > 0) || stock >= most) return false;
        value = (float)Math.Min(value, most - (double)stock);
        stock += (int)value;
        EventDispatcher.TriggerEvent(changed, value, isProduce);
        return _Changed();
    }

    bool _Sub(ref int stock, float value, EventEnum changed)
    {
        if (mMain == null || !(value > 0) || value > stock) return false;
        stock -= (int)value;
        EventDispatcher.TriggerEvent(changed, -value);
        return _Changed();
    }

    /// <summary>A room that stores something was built, changed or removed.</summary>
    public void RefreshMaxResData(ERoomType type)
    {
        switch (type)
        {
            case ERoomType.Geothermal: PowerMaxNum = _CalMaxRes(type); EventDispatcher.TriggerEvent(EventEnum.MainUserResPowerMaxChanged); break;
            case ERoomType.Kitchen: FoodMaxNum = _CalMaxRes(type); EventDispatcher.TriggerEvent(EventEnum.MainUserResFoodMaxChanged); break;
            case ERoomType.Water: WaterMaxNum = _CalMaxRes(type); EventDispatcher.TriggerEvent(EventEnum.MainUserResWaterMaxChanged); break;
            case ERoomType.Recovery: MetalMaxNum = _CalMaxRes(type); EventDispatcher.TriggerEvent(EventEnum.MainUserResMetalMaxChanged); break;
        }
    }

    uint _CalMaxRes(ERoomType type)
    {
        long sum = (long)TableHelper.GetParam(EParam.StoreWithoutRooms);
        foreach (var room in mAllRoomData)
            if (room.RoomType == (uint)type && TableHelper.GetRoomDetailRecord(type, room.RoomLevel) is RecordRoomProduce level)
                sum += (long)level.StockLimit * room.RoomMergeLevel;
        return (uint)Math.Min(sum, int.MaxValue);
    }

    /// <summary>Puts an item where it belongs: into a store, or into the bag.</summary>
    public bool AddItem(uint tableId, uint addNum)
    {
        if (_Template(tableId) is not { } item) return false;
        if (item.ItemFuncType != EItemFuncType.Currency) return item.GetItemType() != (uint)EItemType.RoleShow && BagSystem.Instance.AddItem(item, addNum);
        return AddRes((EItemType)tableId, addNum, false);
    }

    public bool SubItem(uint tableId, uint subNum)
    {
        if (_Template(tableId) is not { } item) return false;
        if (item.ItemFuncType != EItemFuncType.Currency) return BagSystem.Instance.RemoveItem(tableId, subNum);
        return (EItemType)tableId switch
        {
            EItemType.Power => SubResPower(subNum),
            EItemType.Food => SubResFood(subNum),
            EItemType.Water => SubResWater(subNum),
            EItemType.Metal => SubResMetal(subNum),
            EItemType.Energy => SubEnergy(subNum),
            _ => false
        };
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
        account.BagData = new DBBagData[BagSystem.Instance.GetCount()];
        for (int i = 0; i < account.BagData.Length; i++)
        {
            var stack = BagSystem.Instance.GetItemByIndex(i)!;
            account.BagData[i] = new() { RealID = stack.realId, TableID = stack.item.ItemTableID, Num = stack.num };
        }
        _Changed();
    }
}
