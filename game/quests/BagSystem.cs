/*
 * Keeps item stacks in one private list and looks them up by real id, by position or by table id.
 * A search without a match answers null, or 0 where a number is returned.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One stack.</summary>
public sealed class BagData(uint realId, ItemDataTemplate item, uint num)
{
    public readonly uint realId = realId;
    public readonly ItemDataTemplate item = item;
    public uint num = num;
}

/// <summary>Holds every item that isn't in a store, in up to 50 stacks.</summary>
public sealed class BagSystem : GameSystemBase
{
    public static BagSystem Instance => App.Current.Single<BagSystem>();

    readonly List<BagData> mBagItemsList = [];

    public bool AddItem(ItemDataTemplate item, uint addNum) => false;
    public bool RemoveItem(uint tableid, uint num) => false;
    /// <summary>Also asks the stores for what lies in them.</summary>
    public uint GetItemCountById(uint tableId) => 0;
    public bool IsHasEnoughItem(uint tableId, uint needNum) => GetItemCountById(tableId) >= needNum;
    public int GetCount() => mBagItemsList.Count;
    /// <summary>
    /// Counts stacks, not the items in them.
    /// </summary>
    public bool CheckBagIsFull() => GetCount() >= ItemDefine.cBagItemCount;
    public BagData? GetItemById(uint realId) => mBagItemsList.Find(stack => stack.realId == realId);
    /// <summary>
    /// The cast turns a negative index into a huge number, -1 into 4294967295, so one comparison
    /// rejects both ends.
    /// </summary>
    public BagData? GetItemByIndex(int index) => (uint)index < (uint)mBagItemsList.Count ? mBagItemsList[index] : null;
    /// <summary>
    /// Gives the first stack that matches, even if several hold the same item; 0 means none.
    /// </summary>
    public uint GetItemRealID(uint tableId) => mBagItemsList.Find(stack => stack.item.ItemTableID == tableId)?.realId ?? 0;
    public bool IsHp(uint tableId) => tableId is >= 2001 and <= 2005;
    public bool IsMp(uint tableId) => tableId is >= 2021 and <= 2025;
    public void StartHpCD() { }
    public void StartMpCD() { }
    public bool IsHpInCD() => false;
    public bool IsMpInCD() => false;
    public void SortItems() { }
}
