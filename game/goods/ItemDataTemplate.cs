/*
 * Puts one table row behind a common set of getters, so a caller can ask any item for its price,
 * stack size or drop box without knowing its table. The base class answers with neutral defaults.
 * BagItem replaces price, quality and stack size, and the sealed classes add what only their own
 * row holds. Getters read the row at each call, so nothing here has to be refreshed.
 */
namespace Orvelund.Game;

/// <summary>What an item is, whichever table it stands in.</summary>
public abstract class ItemDataTemplate(RecordItem row, EItemFuncType kind)
{
    public uint ItemTableID => row.TableID;
    public EItemFuncType ItemFuncType => kind;
    public uint GetItemType() => row.ItemType;
    public string GetName() => row.ItemName;
    public string GetDesc() => row.ItemDes;
    public uint GetIcon() => row.ItemIcon;
    public string GetDropResName() => row.DropResName;
    public virtual uint GetGoldNum() => 0;
    public virtual uint GetQuality() => 1;
    public virtual uint GetMaxNum() => 1;                  // in one stack
    public virtual uint GetLevelLimit() => 0;
    public virtual uint GetEquipScore() => 0;
    public virtual List<uint>? GetRandomAttr() => null;
    public virtual uint GetDropBoxID() => 0;
    public virtual uint GetParam() => 0;
}

public sealed class ItemCurrency(RecordItemCurrency row) : ItemDataTemplate(row, EItemFuncType.Currency);

public abstract class BagItem(RecordBagItem row, EItemFuncType kind) : ItemDataTemplate(row, kind)
{
    public override uint GetGoldNum() => row.ItemPrice;
    public override uint GetQuality() => row.ItemQuality;
    /// <summary>
    /// A row with 0 still gives a stack of one, so callers may divide by the result.
    /// </summary>
    public override uint GetMaxNum() => Math.Max(1, row.MaxNum);
}

public sealed class ItemEquipment(RecordItemEquipment row) : BagItem(row, EItemFuncType.Equipment)
{
    public override uint GetLevelLimit() => row.LevelLimit;
    public override List<uint> GetRandomAttr() => [];
}

public sealed class ItemUse(RecordItemUse row) : BagItem(row, EItemFuncType.CanUse)
{
    public override uint GetLevelLimit() => row.LevelLimit;
    /// <summary>
    /// The table keeps Effect as text; for a drop box it is the box number that
    /// ItemManager.OpenRewards hands to GetRandomItem.
    /// </summary>
    public override uint GetDropBoxID() => ConvertTools.StrToUint(row.Effect);
}

public sealed class ItemNotUse(RecordItemNotUse row) : BagItem(row, EItemFuncType.NotUse)
{
    public override uint GetParam() => row.ItemParam;
}
