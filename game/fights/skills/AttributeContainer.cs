/*
 * Creates, finds and changes the attributes of one owner. InitAllAttrs chooses the set and the
 * kinds by the owner's object type; afterwards each read or change looks up its AttrData by id and
 * passes the call on. The AttrData reports a change back through the two internal methods, which
 * call the delegates given at construction.
 */
namespace Orvelund.Game;

/// <summary>
/// Both values are final ones, after base and rate have been combined.
/// </summary>
public delegate void AttrFloatChanged(EAttribute tarAttr, float oldV, float newV);
public delegate void AttrUintChanged(EAttribute tarAttr, uint oldV, uint newV);

/// <summary>All attributes of one character or room. What the owner doesn't have reads as 0 and can't be changed.</summary>
public sealed class AttributeContainer(ObjectBase ownerObj, AttrFloatChanged? afChanged, AttrUintChanged? auChanged)
{
    readonly Dictionary<EAttribute, AttrData> mAllAttrDic = [];

    /// <summary>
    /// Must run before the first read or change, or the lookups log errors and find nothing. Other
    /// object types than these get no attributes. A second run logs an error for each id and keeps
    /// the existing values.
    /// </summary>
    public void InitAllAttrs()
    {
        if (ownerObj.PropObjType is EObjectType.DwellerActor or EObjectType.FighterActor)
        {
            // Walks the enum by number, both ends included, so the order of its members decides
            // who gets which attribute; a member inserted in between joins in.
            for (var id = EAttribute.WalkSpeed; id <= EAttribute.DefenseCriticalValue; id++)
                if (id is not (EAttribute.CurMp or EAttribute.MaxMp)) _AddAttr(id, EAttributeValueType.BaseRate);
            // Of the Rate kind, so it starts at 0, unlike the factor 1 of the others.
            _AddAttr(EAttribute.CriticalDamageRate, EAttributeValueType.Rate);
            foreach (var goods in Goods.Made) _AddAttr(goods.Rate, EAttributeValueType.BaseRate);
        }
        else if (ownerObj.PropObjType == EObjectType.Room)
        {
            foreach (var goods in Goods.Made)
                foreach (var id in (ReadOnlySpan<EAttribute>)[goods.Rate, goods.RoomLimit, goods.StoreLimit]) _AddAttr(id, EAttributeValueType.BaseRate);
        }
    }

    void _AddAttr(EAttribute id, EAttributeValueType type)
    {
        // The first entry wins; replacing it would lose its parts.
        if (mAllAttrDic.ContainsKey(id)) { LoggerHelper.Error("新加入的属性已经存在，ID：" + id); return; }
        AttrData? data = type switch
        {
            EAttributeValueType.Base => new AttrDataBase(id, this),
            EAttributeValueType.Rate => new AttrDataRate(id, this),
            EAttributeValueType.BaseRate => new AttrDataBaseRate(id, this),
            EAttributeValueType.BaseUint => new AttrDataUint(id, this),
            _ => null,
        };
        if (data != null) mAllAttrDic[id] = data;
    }

    /// <summary>
    /// A null result becomes 0 or false in the public methods, so a missing attribute shows up only
    /// in the log.
    /// </summary>
    AttrData? _GetAttrData(EAttribute id)
    {
        if (mAllAttrDic.TryGetValue(id, out var data)) return data;
        LoggerHelper.Error("待查找的属性不存在：" + id);
        return null;
    }

    /// <summary>
    /// Calls no delegate, so whoever mirrors these values has to read them again.
    /// </summary>
    public void ResetAttrContariner() { foreach (var data in mAllAttrDic.Values) data.ClearAttrData(); }

    public float GetAttrFloatValue(EAttribute id) => _GetAttrData(id)?.GetFinalValue() ?? 0;
    public int GetAttrFloatCeilValue(EAttribute id) => _GetAttrData(id)?.GetToCeilInt() ?? 0;
    public int GetAttrFloatFloorValue(EAttribute id) => _GetAttrData(id)?.GetToFloorInt() ?? 0;
    public int GetAttrIntValue(EAttribute id) => _GetAttrData(id)?.GetToInt() ?? 0;
    public uint GetAttrUintValue(EAttribute id) => _GetAttrData(id)?.GetFinalUintValue() ?? 0;

    /// <summary>
    /// Replaces both parts at once; for BaseRate a rateV of 0 makes the final value 0.
    /// </summary>
    public bool SetAttrFloatValue(EAttribute id, float baseV, float rateV) => _GetAttrData(id)?.SetAttr(baseV, rateV) ?? false;
    public bool AddAttrFloatValue(EAttribute id, float baseV, float rateV) => _GetAttrData(id)?.AddAttr(baseV, rateV) ?? false;
    public bool SubAttrFloatValue(EAttribute id, float baseV, float rateV) => _GetAttrData(id)?.SubAttr(baseV, rateV) ?? false;
    public bool SetAttrUintValue(EAttribute id, uint value) => _GetAttrData(id)?.SetUint(value) ?? false;
    public bool AddAttrUintValue(EAttribute id, uint value) => _GetAttrData(id)?.AddUint(value) ?? false;
    public bool SubAttrUintValue(EAttribute id, uint value) => _GetAttrData(id)?.SubUint(value) ?? false;

    /// <summary>
    /// Applying and taking back the same unchanged data cancel out, up to float rounding.
    /// </summary>
    public bool AddByChangeData(AttributeChangeData data) => AddAttrFloatValue(data.AttrID, data.ChangeValue, data.ChangeRate);
    public bool SubByChangeData(AttributeChangeData data) => SubAttrFloatValue(data.AttrID, data.ChangeValue, data.ChangeRate);

    /// <summary>
    /// Runs after the new value is stored, so a handler that reads the attribute already sees newV.
    /// </summary>
    internal void OnFloatAttrChanged(EAttribute id, float oldV, float newV) => afChanged?.Invoke(id, oldV, newV);
    internal void OnUintAttrChanged(EAttribute id, uint oldV, uint newV) => auChanged?.Invoke(id, oldV, newV);
}
