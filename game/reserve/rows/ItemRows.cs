/*
 * Holds rows for items, shop goods, equipment, fashion and pendants, read field by field in the
 * order they are declared. Moving a field or changing its type or width shifts what is read behind
 * it. Where a row carries text numbers, LoadYYBText hands them to Translate after the read to fill
 * the held names and descriptions. RowStore.Find later compares a row's first field with the
 * wanted number.
 */
using Orvelund.Net;

namespace Orvelund.Game.ByteRows;

public sealed class ItemRecord : ByteRow
{
    public uint ItemID, mItemNameYYBID;
    public ushort ItemType, LevelLimit;
    public uint GoldPirce, ItemIcon;
    public ushort ItemQuality;
    [Wide(128)] public string DropResPath = "";
    public uint mItemDesYYBID;
    [Held] public string ItemName = "", ItemColorName = "", ItemDes = "";

    public override void LoadYYBText()
    {
        Translate(ref ItemName, mItemNameYYBID);
        Translate(ref ItemDes, mItemDesYYBID);
        // Needs ItemName from the first Translate, so it must stay behind it. A quality beyond the
        // table takes the last entry: with 5 entries, quality 9 uses index 4. The table must not
        // be empty, or the index would be -1.
        ItemColorName = AllCommonData.ItemColorDefine[Math.Min(ItemQuality, AllCommonData.ItemColorDefine.Length - 1)] + ItemName + "[-]";
    }
}

/// <summary>What a shop sells.</summary>
public sealed class HordItem : ByteRow
{
    public uint dwID, YYBIDName, dwType, dwShopType, dwOpeType, dwBag, dwGoldPirce, dwDiaPrice;
    [Wide(256)] public string effect = "";
    public uint dwPic, dwStorePic;
    [Wide(64)] public string strColor = "";
    public uint dwQuality, YYBIDPropIntro, mFashionID;
    [Held] public string strName = "", strPropDes = "";

    public override void LoadYYBText()
    {
        Translate(ref strName, YYBIDName);
        Translate(ref strPropDes, YYBIDPropIntro);
    }
}

public sealed class EquipmentRecord : ByteRow
{
    public uint mID, YYBIDName, mQuality, mType, YYBIDDes, mResNameID;
    [Wide(256)] public string mAttribute = "";
    [Held] public string mName = "", mEquipmentDes = "";

    public override void LoadYYBText()
    {
        Translate(ref mName, YYBIDName);
        Translate(ref mEquipmentDes, YYBIDDes);
    }
}

public sealed class EquipmentDataRecord : ByteRow
{
    public uint dwID, nameYYBID, mOwnerDuty, mQuality, mEquipType;
    /// <summary>
    /// One Wide holds for all four texts of the declaration, so each has its own 256.
    /// </summary>
    [Wide(256)] public string mEquipResPath = "", mEquipBasePropStr = "", mEquipAddPropStr = "", mEquipRandomPropStr = "";
    public uint mDesYYBID;
    [Held] public string equipName = "", mEquipDes = "";

    public override void LoadYYBText()
    {
        Translate(ref equipName, nameYYBID);
        Translate(ref mEquipDes, mDesYYBID);
    }
}

public sealed class EquipRandomAttributeRecord : ByteRow { public uint mId; [Wide(256)] public string mRandomAttr = ""; }

/// <summary>
/// RowStore.Find compares mEquipType alone, so if several levels of one type are stored, the wanted
/// mLevel has to be picked out of RowStore.All.
/// </summary>
public sealed class EquipStrengthenRecord : ByteRow
{
    public uint mEquipType, mLevel, mRate;
    [Wide(256)] public string mProp = "";
    public uint mLimit;
    [Wide(128)] public string mCost = "";
}

public sealed class Fashion : ByteRow
{
    public uint mID, mYYBIDName;
    [Wide(64)] public string mRes = "";
    public uint mTexRes, mHorditemID, mRoleID;
    [Wide(256)] public string mProperty = "";
    public uint mSKill1, mSKill2, mNote;
    [Held] public string mName = "";

    public override void LoadYYBText() => Translate(ref mName, mYYBIDName);
}

/// <summary>What hangs on somebody, in one or two places.</summary>
public sealed class PendantRecord : ByteRow
{
    public const int RES_AND_POINT_MAX = 2;

    public uint mID;
    [Wide(128)] public string mName = "";
    /// <summary>
    /// Both slots get their object when the row is made, so neither is null even before a read.
    /// </summary>
    public PendantResPoint[] mPendantResPoint = [.. Enumerable.Range(0, RES_AND_POINT_MAX).Select(_ => new PendantResPoint())];
    public uint mTexResName, mItemID, mAttachRoleID;
    [Wide(128)] public string mProperty = "";
    public uint mType;
}
/// <summary>
/// Lies inside a PendantRecord and is no ByteRow, so RowStore cannot hold or find it by itself. A
/// field added here widens the pendant row twice, once for each slot.
/// </summary>
public sealed class PendantResPoint : WireRecord { [Wide(128)] public string res = ""; public uint point; }
