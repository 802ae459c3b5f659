/*
 * Keeps the account's bag as a list of stacks, loaded from the saved account on DBInitFinish, and
 * runs the two potion cooldowns. Adding tops up stacks, opens new ones and sorts; removing works
 * from the end of the list and relies on that order. Both tell listeners by an event when they
 * succeed. Goods with a store of their own are counted through MainDataManager and not in the
 * list.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One stack.</summary>
public sealed class BagData(uint realId, ItemDataTemplate item, uint num)
{
    public readonly uint realId = realId;
    public readonly ItemDataTemplate item = item;
    public uint num = num;
    /// <summary>
    /// A stack of 120 with a maximum of 99 has room 0; the plain uint subtraction would wrap to a
    /// huge number.
    /// </summary>
    public uint Room => num < item.GetMaxNum() ? item.GetMaxNum() - num : 0;
}

/// <summary>Holds every item that isn't in a store, in up to 50 stacks, the dearest first.</summary>
public sealed partial class BagSystem : GameSystemBase
{
    public static BagSystem Instance => App.Current.Single<BagSystem>();

    readonly List<BagData> mBagItemsList = [];
    readonly CoolDown mHpCD = new(EventEnum.EventItemCDHpChanged), mMpCD = new(EventEnum.EventItemCDMpChanged);

    public override void AddAllEvents() => Listen(EventEnum.DBInitFinish, _LoadBagItemDB);
    public override void ClearSysData() => mBagItemsList.Clear();
    public override void SysUpdate() { mHpCD.Update(); mMpCD.Update(); }

    void _LoadBagItemDB(IEvent evt)
    {
        mBagItemsList.Clear();
        foreach (var stack in DatabaseSystem.Instance.GetCurAccountData()?.BagData ?? [])
        {
            if (ItemManager.Instance.GetItemById(stack.TableID) is not { } item)
            {
                LoggerHelper.Error("the bag holds an unknown item: " + stack.TableID);
                continue;
            }
            mBagItemsList.Add(new(stack.RealID, item, stack.Num));
            // Carries the highest loaded id to the generator, which must know what is already in
            // use.
            GUIDGenerator.sCurItemUseID = Math.Max(GUIDGenerator.sCurItemUseID, stack.RealID);
        }
    }

    /// <summary>Takes what fits; the rest is lost. <see cref="IsRoomFor"/> tells before whether all will fit.</summary>
    /// <returns>whether anything did</returns>
    public bool AddItem(ItemDataTemplate item, uint addNum) => TakeItem(item, addNum) > 0;

    /// <returns>how many fitted</returns>
    public uint TakeItem(ItemDataTemplate item, uint num)
    {
        uint left = num, most = item.GetMaxNum();
        foreach (var stack in mBagItemsList)
        {
            if (stack.item.ItemTableID != item.ItemTableID) continue;
            uint fits = Math.Min(left, stack.Room);
            stack.num += fits;
            left -= fits;
        }
        // Opens stacks until nothing is left or the bag is full: 25 left with a maximum of 10
        // makes 10, 10 and 5.
        for (; left > 0 && !CheckBagIsFull(); left -= Math.Min(left, most)) mBagItemsList.Add(new(_NewRealId(), item, Math.Min(left, most)));
        if (left == num) return 0;
        SortItems();
        EventDispatcher.TriggerEvent(EventEnum.EventItemAdd);
        return num - left;
    }

    public bool IsRoomFor(List<ItemReward> rewards)
    {
        // Currency, RoleShow and unknown items add no stacks to this sum, so they never make the
        // answer false.
        long stacks = 0;
        foreach (var reward in rewards)
            if (ItemManager.Instance.GetItemById(reward.itemId) is { ItemFuncType: not EItemFuncType.Currency } item
                && item.GetItemType() != (uint)EItemType.RoleShow)
                stacks += _NewStacks(item, reward.num);
        return stacks <= ItemDefine.cBagItemCount - mBagItemsList.Count;
    }

    /// <summary>How many more stacks so many of an item need.</summary>
    long _NewStacks(ItemDataTemplate item, long num)
    {
        // Signed on purpose: room in the present stacks may take num below zero, which means no
        // new stack.
        foreach (var stack in mBagItemsList) if (stack.item.ItemTableID == item.ItemTableID) num -= stack.Room;
        // Rounds up: 21 left with 10 to a stack gives 20 / 10 + 1 = 3, and 20 gives 2.
        return num <= 0 ? 0 : (num - 1) / item.GetMaxNum() + 1;
    }

    uint _NewRealId()
    {
        uint id;
        // Draws again while a stack already has the id, as GetItemById and the sort need realId to
        // be unique.
        do id = GUIDGenerator.ItemSimpleGUID(); while (GetItemById(id) != null);
        return id;
    }

    /// <summary>Empties the smallest stacks first.</summary>
    public bool RemoveItem(uint tableid, uint num)
    {
        // All or nothing: with too few the bag stays untouched. Only stacks count here, not goods
        // in stores.
        if (_CountStacks(tableid) < num) return false;
        // Larger stacks of an item lie before smaller ones, so going backwards meets the smallest
        // first, and RemoveAt shifts only places already passed. A stack left partly used is still
        // the last of its item, so no new sort is needed.
        for (int i = mBagItemsList.Count - 1; i >= 0 && num > 0; i--)
        {
            var stack = mBagItemsList[i];
            if (stack.item.ItemTableID != tableid) continue;
            uint taken = Math.Min(num, stack.num);
            stack.num -= taken;
            num -= taken;
            if (stack.num == 0) mBagItemsList.RemoveAt(i);
        }
        EventDispatcher.TriggerEvent(EventEnum.EventItemRemove);
        return true;
    }

    /// <summary>How many the ship has, in its stores or in the bag.</summary>
    public uint GetItemCountById(uint tableId) => Goods.Of(tableId) is { } goods ? MainDataManager.Instance.GetItemNum(goods) : _CountStacks(tableId);

    uint _CountStacks(uint tableId)
    {
        // Summed in ulong and capped, so that a total beyond uint doesn't wrap to a small count.
        ulong sum = 0;
        foreach (var stack in mBagItemsList) if (stack.item.ItemTableID == tableId) sum += stack.num;
        return (uint)Math.Min(sum, uint.MaxValue);
    }

    public bool IsHasEnoughItem(uint tableId, uint needNum) => GetItemCountById(tableId) >= needNum;
    public int GetCount() => mBagItemsList.Count;
    public bool CheckBagIsFull() => GetCount() >= ItemDefine.cBagItemCount;
    public BagData? GetItemById(uint realId) { foreach (var stack in mBagItemsList) if (stack.realId == realId) return stack; return null; }
    /// <summary>
    /// As uint a negative index becomes huge, so one comparison refuses both ends.
    /// </summary>
    public BagData? GetItemByIndex(int index) => (uint)index < (uint)mBagItemsList.Count ? mBagItemsList[index] : null;
    public uint GetItemRealID(uint tableId) { foreach (var stack in mBagItemsList) if (stack.item.ItemTableID == tableId) return stack.realId; return 0; }

    /// <summary>The place in the bag: quest items (1) lie behind all others (0).</summary>
    public static uint GetSortType(uint itemType) => itemType == (uint)EItemType.QuestItem ? 1u : 0;
    public void SortItems() => mBagItemsList.Sort(CompareItem);

    /// <summary>Quest items last, then by quality, kind and size; no two stacks are equal.</summary>
    static int CompareItem(BagData a, BagData b)
    {
        // Tuples compare from the left, and the minus signs put high values first. realId settles
        // the last ties, which matters because List.Sort isn't stable.
        static (uint, long, long, uint, long, uint) Order(BagData stack) =>
            (GetSortType(stack.item.GetItemType()), -stack.item.GetQuality(), -stack.item.GetEquipScore(), stack.item.ItemTableID, -stack.num, stack.realId);
        return Order(a).CompareTo(Order(b));
    }

    public static bool IsHp(uint tableId) => tableId is >= 2001 and <= 2005;
    public static bool IsMp(uint tableId) => tableId is >= 2021 and <= 2025;
    public void StartHpCD() => mHpCD.Start();
    public void StartMpCD() => mMpCD.Start();
    public bool IsHpInCD() => mHpCD.IsRunning;
    public bool IsMpInCD() => mMpCD.IsRunning;

    /// <summary>Ten seconds in which no second potion of a kind helps.</summary>
    sealed class CoolDown(EventEnum told)
    {
        const float cTime = 10;
        /// <summary>
        /// Begins at the full time, so nothing is cooling down until Start is called.
        /// </summary>
        float elapsed = cTime;
        public bool IsRunning => elapsed < cTime;
        public void Start() => elapsed = 0;

        public void Update()
        {
            if (!IsRunning) return;
            elapsed += App.Current.Clock.Step;
            // Also sent on the step that reaches ten seconds, so listeners get a last value of 10
            // or more and can see the end.
            EventDispatcher.TriggerEvent(told, elapsed);
        }
    }
}
