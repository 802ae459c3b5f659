using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One number of an account, to read or to change in place.</summary>
public delegate ref int Stock(DBMainData main);

/// <summary>What the ship's stores hold, a row each: the four goods that rooms make, and energy, which nobody makes and no store limits.</summary>
public sealed class Goods(EItemType item, string picture, Stock stock, EventEnum changed, EventEnum? mostChanged = null,
    EAttribute rate = EAttribute.None, EAttribute roomLimit = EAttribute.None, EAttribute storeLimit = EAttribute.None,
    Color color = default, uint fullText = 0, ERoomEffect ready = ERoomEffect.None, ERoomEffect taken = ERoomEffect.None)
{
    public static readonly Goods
        Power = new(EItemType.Power, "Electricity", main => ref main.PowerNum, EventEnum.MainUserResPowerChanged, EventEnum.MainUserResPowerMaxChanged,
            EAttribute.PowerProduceRate, EAttribute.PowerProductLimit, EAttribute.PowerStoreLimit, new(255, 197, 50), 14000, ERoomEffect.PowerReady, ERoomEffect.PowerTaken),
        Food = new(EItemType.Food, "Food", main => ref main.FoodNum, EventEnum.MainUserResFoodChanged, EventEnum.MainUserResFoodMaxChanged,
            EAttribute.FoodProduceRate, EAttribute.FoodProductLimit, EAttribute.FoodStoreLimit, new(148, 195, 86), 14001, ERoomEffect.FoodReady, ERoomEffect.FoodTaken),
        Water = new(EItemType.Water, "Water", main => ref main.WaterNum, EventEnum.MainUserResWaterChanged, EventEnum.MainUserResWaterMaxChanged,
            EAttribute.WaterProduceRate, EAttribute.WaterProductLimit, EAttribute.WaterStoreLimit, new(69, 182, 234), 14002, ERoomEffect.WaterReady, ERoomEffect.WaterTaken),
        Metal = new(EItemType.Metal, "Iron", main => ref main.MetalNum, EventEnum.MainUserResMetalChanged, EventEnum.MainUserResMetalMaxChanged,
            EAttribute.MetalProduceRate, EAttribute.MetalProductLimit, EAttribute.MetalStoreLimit, new(217, 132, 80), 14003, ERoomEffect.MetalReady, ERoomEffect.MetalTaken),
        Energy = new(EItemType.Energy, "Energy", main => ref main.EnergyNum, EventEnum.MainUserEnergyChaged);

    public static readonly Goods[] Made = [Power, Food, Water, Metal], All = [.. Made, Energy];

    /// <summary>The goods with this item's number; nothing for items that lie in the bag.</summary>
    public static Goods? Of(uint item)
    {
        foreach (var goods in All) if ((uint)goods.Item == item) return goods;
        return null;
    }

    public EItemType Item => item;
    // the first kind that makes it: players know the goods by it
    public ERoomType Room => Array.Find(RoomKind.All, kind => kind.Makes == this)?.Type ?? ERoomType.None;
    public Stock Stock => stock;
    public EventEnum Changed => changed;
    public EventEnum? MostChanged => mostChanged;          // the store has become larger or smaller

    public EAttribute Rate => rate;                        // an hour, of a room and of a person
    public EAttribute RoomLimit => roomLimit;              // so much waits in the room
    public EAttribute StoreLimit => storeLimit;            // so much the room adds to the store

    public string Icon { get; } = "Res_" + picture;        // on prices and counters
    public string Sign { get; } = "State_" + picture;      // over the room, when there is something to take
    public Color Color => color;
    public uint FullText => fullText;                      // says that the store is full
    public ERoomEffect Ready => ready;
    public ERoomEffect Taken => taken;
}
