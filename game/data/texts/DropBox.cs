namespace Orvelund.Game;

/// <summary>A drop box: what it can give, and what its tip shows.</summary>
public sealed class stDropInfo
{
    public uint BoxId;
    public stRewardInfo RewardInfo = new();
    public readonly List<stBoxShowData> ShowItem1List = [], ShowItem2List = [];          // surely, perhaps
}

public sealed class stBoxShowData { public uint ShowItemID, ShowItemNumMin, ShowItemNumMax; }

/// <summary>Up to ten groups, each drawn so many times from the entries that name it.</summary>
public sealed class stRewardInfo
{
    public readonly List<string> RandomGroup = [];
    public readonly List<stItemInfo> ItemInfo = [];
}
