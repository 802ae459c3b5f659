namespace Orvelund.Game;

// Whether the builders may begin, and what keeps them from it.
public abstract partial class Room
{
    const uint cBuildFirst = 81001;

    /// <summary>Rooms that the ship must have first.</summary>
    public bool IsUpgradeConditionMet => GetUpgradeCondition()?.TrueForAll(static needed => needed.IsMet) != false;
    /// <summary>There is a next level, and the ship is ready for it; whoever wants it must still pay.</summary>
    public bool IsUpgradeOpen => !IsMaxLevel() && !IsRoomInState(ERoomState.Upgrading) && IsUpgradeConditionMet;

    /// <summary>The text that says what the room itself is busy with; 0 when it has time for builders.</summary>
    public uint GetBusyText() =>
        IsRoomInState(ERoomState.FastForward) ? 11113u
        : IsMaxLevel() ? 11114u
        : GetInRoomDweller()?.Exists(static dweller => dweller.IsUpgrading()) == true ? 11115u : 0;

    /// <summary>Pays and calls the builders.</summary>
    /// <returns>why they can't begin now, in words; nothing when they have begun</returns>
    public string? TryUpgrade()
    {
        if (IsMaxLevel()) return TableHelper.GetTextByYYBID(11214);
        if (Builders.Free <= 0) return TableHelper.GetTextByYYBID(11215);
        foreach (var needed in GetUpgradeCondition() ?? [])
            if (!needed.IsMet) return _Ask((ERoomType)needed.RoomType);
        var costs = GetUpgradeCost() ?? [];
        if (ItemCost.Refusal(costs) is { } why) return why;
        ItemCost.Pay(costs);
        StartUpgrade();
        return null;
    }

    static string _Ask(ERoomType first)
    {
        var name = TableHelper.GetRoomNameByType(first);
        return MainSceneSystem.Instance.GetRoomCount(first, 0) > 0 ? TableHelper.GetTextByYYBID(11216, name) : TableHelper.GetTextByYYBID(cBuildFirst, name);
    }
}
