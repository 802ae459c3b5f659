namespace Orvelund.Game;

/// <summary>So many rooms of a kind must have reached a level; merged rooms count as many as they are.</summary>
public readonly record struct RoomUpgradeCondition(uint RoomType, uint RoomLevel, uint RoomNum)
{
    /// <summary>So many the ship has.</summary>
    public uint Count => MainSceneSystem.Instance.GetRoomCount((ERoomType)RoomType, RoomLevel);
    public bool IsMet => Count >= RoomNum;
}

/// <summary>What an upgrade takes from the stores, for all merged parts of the room together.</summary>
public sealed record RoomUpgradeCost(uint ItemId, uint ItemNum) : ItemCost(ItemId, ItemNum);
