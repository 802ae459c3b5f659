/*
 * Turns shop XML into two separate lists, one of shop settings and one of items for the main
 * window. LoadShopXml and LoadMainItemXml fill them from a parsed document, and the getters hand
 * them out as arrays. Both loaders append, so loading again without the matching Clear call first
 * leaves duplicates.
 */
using System.Xml.Linq;

namespace Orvelund.Game;

/// <summary>Shops and what stands in their windows. The game has none yet: a file is read for its form only, until somebody asks for its lists.</summary>
public sealed class ShopXmlData
{
    readonly List<stShopCfgInfo> _shopconfig = [];
    readonly List<stMainInterfaceItem> _Mainconfig = [];

    /// <summary>
    /// The parsed document is dropped and neither list changes; malformed XML throws, which
    /// TextDataSystem catches, logs and counts as a failed load.
    /// </summary>
    public void LoadFromXmlData(string text) => XDocument.Parse(text);

    public void LoadShopXml(XDocument document)
    {
        foreach (var shop in document.Element("info")?.Elements() ?? [])
            if (uint.TryParse((string?)shop.Attribute("id"), out uint id))
                _shopconfig.Add(new()
                {
                    ShopType = id,
                    ShopNameYuYanBaoId = Number(shop, "tip"),
                    FreshTime = Number(shop, "freshtime"),
                    Vip = Number(shop, "vip"),
                    FreshNum = Number(shop, "freshnum"),
                    VipTili = Number(shop, "viptili"),
                    Off = Number(shop, "off"),
                    OffTime = (string?)shop.Attribute("offtime") ?? "",
                    DisplayMoney = Number(shop, "displaymoney")
                });
    }

    public void LoadMainItemXml(XDocument document)
    {
        // Shops numbered below 100, or without a readable number, are skipped. Of several itemInfo
        // elements the last one counts; with none, item is null, "is var" still matches, and the
        // entry is added with zeros in its item fields.
        foreach (var shop in document.Element("info")?.Elements() ?? [])
            if (Number(shop, "id") is >= 100 and var id && shop.Elements("itemInfo").LastOrDefault() is var item)
                _Mainconfig.Add(new()
                {
                    mShopType = id,
                    mShopItemId = Number(item, "id"),
                    mItemID = Number(item, "itemID"),
                    mNum = Number(item, "num"),
                    mGoldPrice = Number(item, "gold"),
                    mDiamondPrice = Number(item, "diamond")
                });
    }

    /// <summary>
    /// The array is new, but its entries are the same objects as in the list, so changing one
    /// changes the stored settings.
    /// </summary>
    public stShopCfgInfo[] GetShopConfig() => [.. _shopconfig];
    public stMainInterfaceItem[] GetMainItemConfig() => [.. _Mainconfig];
    public int GetConfigCount() => _shopconfig.Count;
    public int GetMainConfigCount() => _Mainconfig.Count;
    public void ClearShopConfig() => _shopconfig.Clear();
    public void ClearMainItemConfig() => _Mainconfig.Clear();

    /// <summary>
    /// A missing element, a missing attribute, a negative number and other unreadable text all give
    /// 0.
    /// </summary>
    static uint Number(XElement? element, string name) => uint.TryParse((string?)element?.Attribute(name), out uint value) ? value : 0;
}

public sealed class stShopCfgInfo
{
    public uint ShopType, ShopNameYuYanBaoId, FreshTime, Vip, FreshNum, VipTili, Off, DisplayMoney;
    public string OffTime = "";
}

public sealed class stMainInterfaceItem { public uint mShopItemId, mShopType, mItemID, mNum, mGoldPrice, mDiamondPrice; }
