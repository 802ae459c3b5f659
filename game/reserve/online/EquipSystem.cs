/*
 * Keeps what the player wears, one EquipData for each place, built by AddEquip from the server's
 * piece and the item's row. AddEquip and RemoveEquip change the dictionary first and raise their
 * event afterwards, so a listener already finds the new state. The Send methods only ask and leave
 * the dictionary as it is.
 */
using Orvelund.Engine;
using static Orvelund.Net.ItemClientCmd;
using static Orvelund.Net.PropertyClientCmd;
using static Orvelund.Net.UserDataClientCmd;

namespace Orvelund.Game;

/// <summary>Where a player wears something.</summary>
public enum EEquipType { None, Weapon, Necklace, Earring, Ring, Decoration, Head, Shoulder, Cuirass, Gloves, Shoes, Max }

/// <summary>Something that is worn: the item's own row, and what the server has said about this piece.</summary>
public sealed class EquipData
{
    /// <summary>
    /// tempId is the number of this one piece, by which it is found and asked for; tableId is its
    /// row in the item table.
    /// </summary>
    public uint tempId, tableId, itemType, silverPrice, itemPic, quality, equipScore;
    public string strName = "", itemDes = "", equipPath = "";
    public EEquipType equipType;
    public List<uint> randomAttr = [];
    public bool canUse, canSell;
}

/// <summary>What the player wears, one piece at each place. The server decides; the player asks.</summary>
public sealed class EquipSystem : GameSystemBase
{
    public static EquipSystem Instance => App.Current.Single<EquipSystem>();

    readonly SortedDictionary<EEquipType, EquipData> mEquipItemsDic = [];

    public override void ClearSysData() => mEquipItemsDic.Clear();

    /// <summary>The last two digits of an item's kind say where it is worn: 3001 is a weapon.</summary>
    public void AddEquip(t_MObject worn)
    {
        // 3010 gives 10, the shoes; 3000 and 3011 give None and Max, which are no places and are
        // refused like an item without a row.
        if (ItemManager.Instance.GetEquipmentById(worn.dwObjectID) is not { } item
            || (EEquipType)(item.GetItemType() % 100) is not (> EEquipType.None and < EEquipType.Max and var place))
        {
            LoggerHelper.Error("装备, 物品表没该数据  id = " + worn.dwObjectID);
            return;
        }
        // A piece already at this place is replaced without a remove event. Zeros in randomAttr
        // are left out, so 5, 0, 7 becomes 5, 7.
        mEquipItemsDic[place] = new()
        {
            tempId = worn.qwThisID,
            tableId = worn.dwObjectID,
            itemType = item.GetItemType(),
            silverPrice = item.GetGoldNum(),
            itemPic = item.GetIcon(),
            quality = item.GetQuality(),
            equipScore = worn.equipScore,
            strName = item.GetName(),
            itemDes = item.GetDesc(),
            equipType = place,
            randomAttr = [.. worn.randomAttr.Where(attribute => attribute != 0)],
            canUse = true,
            canSell = item.GetGoldNum() > 0
        };
        EventDispatcher.TriggerEvent(EventEnum.MainUserEquipAddChanged, place);
    }

    public void RemoveEquip(uint realId)
    {
        // An unknown number yields None, a key that AddEquip never stores, so nothing is removed
        // and no event is raised.
        var place = GetEquipTypeById(realId);
        if (mEquipItemsDic.Remove(place)) EventDispatcher.TriggerEvent(EventEnum.MainUserEquipRemoveChanged, place);
    }

    public EEquipType GetEquipTypeById(uint realId) => GetEquipById(realId)?.equipType ?? EEquipType.None;
    public EquipData? GetEquipById(uint realId) => mEquipItemsDic.Values.FirstOrDefault(worn => worn.tempId == realId);
    public EquipData? GetEquipByType(EEquipType type) => mEquipItemsDic.GetValueOrDefault(type);
    public bool IsEquipWear(EEquipType type) => mEquipItemsDic.ContainsKey(type);

    public void SendWearEquipCmd(uint realId) => NetSystem.Instance.SendCmd(new stWearEquipPropertyClientCmd { qwThisID = realId });
    public void SendEquipStrengthenCmd(EEquipType type) => NetSystem.Instance.SendCmd(new stUserEquipStrengthenClientCmd { type = (uint)type });
    public void ParseEquipStrengthenClientCmd(stUserEquipStrengthenClientCmd cmd)
    {
        // Level 0 raises nothing; any other level is only passed on to listeners and not kept
        // here.
        if (cmd.level != 0) EventDispatcher.TriggerEvent(EventEnum.MainUserStrengthenLevelChanged, cmd.type, cmd.level);
    }
}
