namespace Orvelund.Game;

/// <summary>What every item has. The four item tables share their numbers.</summary>
public abstract class RecordItem : RecordBase
{
    public uint TableID, ItemNameYYBID, ItemType, ItemIcon, ItemDesYYBID;
    public string DropResName = "Drop:Drop";               // how it lies about
    public string ItemName = "", ItemDes = "";

    public override void LoadYYBText()
    {
        Translate(ref ItemName, ItemNameYYBID);
        Translate(ref ItemDes, ItemDesYYBID);
    }
}

/// <summary>An item that lies in the bag.</summary>
public abstract class RecordBagItem : RecordItem
{
    public uint ItemPrice, ItemQuality, MaxNum;
}

public sealed class RecordItemCurrency : RecordItem;
public sealed class RecordItemEquipment : RecordBagItem { public uint LevelLimit; public string Effect = ""; }
public sealed class RecordItemUse : RecordBagItem { public uint LevelLimit; public string Effect = ""; }          // a drop box names its content there
public sealed class RecordItemNotUse : RecordBagItem { public uint ItemParam; }

public sealed class TableItemCurrency() : UniqueTable<RecordItemCurrency, uint>("ItemCurrency", row => row.TableID) { public List<RecordItemCurrency> AllItemCurrencyRecord => Rows; }
public sealed class TableItemEquipment() : UniqueTable<RecordItemEquipment, uint>("ItemEquipment", row => row.TableID) { public List<RecordItemEquipment> AllItemEquipmentRecord => Rows; }
public sealed class TableItemUse() : UniqueTable<RecordItemUse, uint>("ItemUse", row => row.TableID) { public List<RecordItemUse> AllItemUseRecord => Rows; }
public sealed class TableItemNotUse() : UniqueTable<RecordItemNotUse, uint>("ItemNotUse", row => row.TableID) { public List<RecordItemNotUse> AllItemNotUseRecord => Rows; }

/// <summary>Groups of items. The game has none yet, and nothing asks for them.</summary>
public sealed class RecordItemIndex : RecordBase
{
    public uint ItemIndexID, ItemGroupType;
}

public sealed class TableItemIndex() : UniqueTable<RecordItemIndex, uint>("ItemIndex", row => row.ItemIndexID)
{
    public List<RecordItemIndex> AllItemIndexRecord => Rows;
}
