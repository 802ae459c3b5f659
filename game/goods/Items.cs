namespace Orvelund.Game;

/// <summary>Which table an item comes from.</summary>
public enum EItemFuncType { None, Currency, NotUse, CanUse, Equipment }

/// <summary>The kinds of items; those of the five stores are also their item numbers.</summary>
public enum EItemType
{
    None = 0,
    _CurrencyStart = 100, Gold = 102, Diamond = 103, Power = 401, Food = 402, Water = 403, Metal = 404, Energy = 405, _CurrencyEnd = 500,
    _NotUseStart = 1000, RoleShow = 1001, QuestItem = 1002, _NotUseEnd = 1119,
    _CanUseStart = 2000, _DropBox = 2001, _CanUseEnd = 2999,
    _EquipmentStart = 3000, _EquipmentEnd = 3999,
    Max = 4000
}

public enum EItemQuality { eQuality_None, eQuality_Ordinary, eQuality_Good, eQuality_Better, eQuality_Best, eQuality_Legend }

public static class ItemDefine { public const int cBagItemCount = 50; }

/// <summary>So many of one item.</summary>
public sealed class ItemReward(uint itemId, uint num)
{
    public readonly uint itemId = itemId;
    public uint num = num;

    /// <summary>Rewards and costs as the tables write them: "401-100;1001-5".</summary>
    public static List<ItemReward> Read(string text) =>
        [.. ConvertTools.StrToGroups(text, 2, '-').Select(pair => new ItemReward(pair[0], pair[1]))];
}
