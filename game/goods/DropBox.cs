using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A drop box: what it can give, and what its tip shows.</summary>
public sealed class stDropInfo
{
    public uint BoxId;
    public stRewardInfo RewardInfo = new();
    public readonly List<stBoxShowData> ShowItem1List = [], ShowItem2List = [];          // surely, perhaps

    public void AddShowItem1(uint itemId, uint min, uint max) => _Add(ShowItem1List, itemId, min, max);
    public void AddShowItem2(uint itemId, uint min, uint max) => _Add(ShowItem2List, itemId, min, max);

    static void _Add(List<stBoxShowData> list, uint itemId, uint min, uint max)
    {
        var shown = list.Find(show => show.ShowItemID == itemId);
        if (shown == null) list.Add(shown = new() { ShowItemID = itemId });
        shown.ShowItemNumMin += min;
        shown.ShowItemNumMax += max;
    }
}

public sealed class stBoxShowData { public uint ShowItemID, ShowItemNumMin, ShowItemNumMax; }

/// <summary>Groups, each drawn so many times from the entries that name it.</summary>
public sealed class stRewardInfo
{
    public readonly List<string> RandomGroup = [];
    public readonly List<stItemInfo> ItemInfo = [];

    /// <summary>How often this group is drawn now.</summary>
    public uint GetItemNum(int group) => (uint)group < (uint)RandomGroup.Count ? new CountText(RandomGroup[group]).Draw() : 0;
}

/// <summary>A count as the data write it: "5", or "2-4" for anything between.</summary>
public readonly struct CountText
{
    public readonly int Min, Max;

    public CountText(string text)
    {
        if (text == "") return;
        var parts = text.Split('-');
        if (parts.Length > 2) { LoggerHelper.Error("数量获取异常！numStr=" + text); return; }
        Min = Math.Max(0, ConvertTools.StrToInt(parts[0]));
        Max = Math.Max(Min, parts.Length == 1 ? Min : ConvertTools.StrToInt(parts[1]));
    }

    public uint Draw() => (uint)App.Current.Random.NextInt64(Min, Max + 1L);
}
