/*
 * Reads the ranking lists from XML: a paihang for each list, in it a paiming for each group of
 * places, in that an itemInfo for each item. LoadFromXmlData replaces what was there before, while
 * the two loaders below it return null for elements of another name, which their callers then
 * drop. Attributes are read with the helpers of QuestXmlData.
 */
using System.Xml.Linq;
using static Orvelund.Game.QuestXmlData;

namespace Orvelund.Game;

/// <summary>What the places of each ranking list bring.</summary>
public sealed class RankXmlData
{
    readonly Dictionary<uint, stRankCfgInfo> mRankConfigDic = [];

    /// <summary>
    /// Null when the last loaded text had no list of this type.
    /// </summary>
    public stRankCfgInfo? GetRankConfig(uint rankType) => mRankConfigDic.GetValueOrDefault(rankType);
    public int GetRankCount() => mRankConfigDic.Count;
    public void ClearAllRankData() => mRankConfigDic.Clear();

    public void LoadFromXmlData(string text)
    {
        // Cleared before parsing, so a text that is not valid XML throws and leaves no lists at
        // all.
        ClearAllRankData();
        // Without an "info" root the loop has nothing to do, and the result is an empty set
        // instead of an exception.
        foreach (var node in XDocument.Parse(text).Element("info")?.Elements("paihang") ?? [])
        {
            var rank = new stRankCfgInfo { RankType = Number(node, "type"), TipStr = Words(node, "tip"), Openday = Number(node, "openday") };
            // OfType leaves out the nulls: of paiming, note, paiming two entries remain, in the
            // order of the file.
            rank.PaiMingList.AddRange(node.Elements().Select(_LoadRankPaiMing).OfType<stRankPaiMing>());
            // Each type may occur only once in a text; Add throws on the second, where the quests
            // would keep the first and warn.
            mRankConfigDic.Add(rank.RankType, rank);
        }
    }

    /// <summary>
    /// The items are filtered the same way as the places: another element yields null, and OfType
    /// removes it.
    /// </summary>
    static stRankPaiMing? _LoadRankPaiMing(XElement node) => node.Name != "paiming" ? null : new()
    {
        PaiMingNumStr = Words(node, "num"),
        PaiMingBoxId = Words(node, "boxid"),
        RankPaiMingItemList = [.. node.Elements().Select(_LoadRankItemInfo).OfType<stRankPaiMingItemInfo>()]
    };
    static stRankPaiMingItemInfo? _LoadRankItemInfo(XElement node) =>
        node.Name != "itemInfo" ? null : new() { PaiMingItemID = Number(node, "itemID"), PaiMingItemNum = Number(node, "num") };
}

public sealed class stRankCfgInfo
{
    /// <summary>
    /// TipYYBID is not filled by the loader and stays 0; the tip comes as words in TipStr.
    /// </summary>
    public uint RankType, TipYYBID, Openday;
    public string TipStr = "";
    public readonly List<stRankPaiMing> PaiMingList = [];
}

/// <summary>One or several places: "1", "2-10".</summary>
public sealed class stRankPaiMing
{
    /// <summary>
    /// The places stay text as written in the file, so whoever needs the bounds of "2-10" has to
    /// split it.
    /// </summary>
    public string PaiMingNumStr = "", PaiMingBoxId = "";
    public List<stRankPaiMingItemInfo> RankPaiMingItemList = [];
}
public sealed class stRankPaiMingItemInfo { public uint PaiMingItemID, PaiMingItemNum; }
