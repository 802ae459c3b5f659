/*
 * Reads the drop boxes from XML into a dictionary by number and works out what the tip of each
 * shows. It goes in two passes: first the boxes with their groups and entries, then
 * ParseAllShowData, which walks each box and those nested in it. The second needs the first to be
 * complete, since a box may name one that stands later in the text.
 */
using System.Xml.Linq;

namespace Orvelund.Game;

/// <summary>All drop boxes by their number.</summary>
public sealed class DropXmlData
{
    const int cGroups = 10;
    readonly Dictionary<uint, stDropInfo> mDropDataDic = [];

    public stDropInfo? GetDropInfo(uint boxId) => mDropDataDic.GetValueOrDefault(boxId);

    public void ClearAllDropData() => mDropDataDic.Clear();

    public void LoadFromXmlData(string text)
    {
        ClearAllDropData();
        foreach (var box in XDocument.Parse(text).Element("Drop")?.Elements("box") ?? [])
        {
            var info = new stDropInfo { BoxId = ConvertTools.StrToUint((string?)box.Attribute("id")) };
            if (box.Element("randomreward") is { } reward) info.RewardInfo = _LoadRewardInfo(reward);
            // The first box with a number stays; a later one is logged and dropped.
            if (!mDropDataDic.TryAdd(info.BoxId, info)) LoggerHelper.Error("two drop boxes have the number " + info.BoxId);
        }
        ParseAllShowData();
    }

    static stRewardInfo _LoadRewardInfo(XElement reward)
    {
        var info = new stRewardInfo();
        // A missing attribute is kept as an empty text, so that random1 to random10 stay at places
        // 0 to 9; an empty one is drawn 0 times.
        for (int group = 1; group <= cGroups; group++) info.RandomGroup.Add((string?)reward.Attribute("random" + group) ?? "");
        foreach (var entry in reward.Elements()) if (entry.Name.LocalName is "item" or "box" or "otherWeight") info.ItemInfo.Add(_LoadItemInfo(entry));
        return info;
    }

    static stItemInfo _LoadItemInfo(XElement entry)
    {
        string Text(string name) => (string?)entry.Attribute(name) ?? "";
        uint Number(string name) => ConvertTools.StrToUint(Text(name), isAllowEmpty: true);
        return new(Text("num"))
        {
            IsBox = entry.Name == "box",
            IsOtherWeight = entry.Name == "otherWeight",
            ItemId = Number("id"),
            ClientShow = Number("show"),
            Weight = Number("weight"),
            RamdomIndex = Number("random"),
            Level = Text("level")
        };
    }

    /// <summary>Gathers for every box what its tip shows; in the place of a box within it stands what that one can give.</summary>
    public void ParseAllShowData()
    {
        // The tip lists are added to and not cleared here, so running this again on the same boxes
        // would double their numbers.
        foreach (var box in mDropDataDic.Values) _DealBoxShowItem(box, box, []);
    }

    void _DealBoxShowItem(stDropInfo shown, stDropInfo box, HashSet<uint> within)
    {
        // The set holds the boxes on the way down from the shown one. If A holds B and B holds A,
        // the inner A stops here.
        if (!within.Add(box.BoxId)) return;                // boxes may lead back to each other
        foreach (var item in box.RewardInfo.ItemInfo)
            if (item.IsOtherWeight) continue;
            else if (item.IsBox)
            {
                if (GetDropInfo(item.ItemId) is { } inner) _DealBoxShowItem(shown, inner, within);
                else LoggerHelper.Error("掉落物件box盒子ID不存在：" + item.ItemId);
            }
            else if (item.ClientShow == 1) shown.AddShowItem1(item.ItemId, (uint)item.MinItemNum, (uint)item.MaxItemNum);
            else if (item.ClientShow == 2) shown.AddShowItem2(item.ItemId, (uint)item.MinItemNum, (uint)item.MaxItemNum);
        // Taken off on the way back, so a box named twice side by side counts twice: its 2-4 of an
        // item is shown as 4-8.
        within.Remove(box.BoxId);
    }
}
