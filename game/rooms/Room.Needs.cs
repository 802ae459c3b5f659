namespace Orvelund.Game;

// Whether the builders may begin, and what keeps them from it.
public abstract partial class Room
{
    const uint cHurries = 11113, cNothingBetter = 11114, cSomebodyLearns = 11115, cIsHighest = 11214, cBuildersBusy = 11215, cUpgradeFirst = 11216, cBuildFirst = 81001;

    /// <summary>Rooms that the ship must have first.</summary>
    public bool IsUpgradeConditionMet => GetUpgradeCondition()?.TrueForAll(static needed => needed.IsMet) != false;
    /// <summary>There is a next level, and the ship is ready for it; whoever wants it must still pay.</summary>
    public bool IsUpgradeOpen => !IsMaxLevel() && !IsRoomInState(ERoomState.Upgrading) && IsUpgradeConditionMet;

    /// <summary>The text that says what the room itself is busy with; 0 when it has time for builders.</summary>
    public uint GetBusyText() =>
        IsRoomInState(ERoomState.FastForward) ? cHurries
        : IsMaxLevel() ? cNothingBetter
        : GetInRoomDweller()?.Exists(static dweller => dweller.IsUpgrading()) == true ? cSomebodyLearns : 0;

    /// <summary>Pays and calls the builders.</summary>
    /// <returns>why they can't begin now, in words; nothing when they have begun</returns>
    public string? TryUpgrade()
    {
        if (IsMaxLevel()) return TableHelper.GetTextByYYBID(cIsHighest);
        if (Builders.Free <= 0) return TableHelper.GetTextByYYBID(cBuildersBusy);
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
        return MainSceneSystem.Instance.GetRoomCount(first, 0) > 0 ? TableHelper.GetTextByYYBID(cUpgradeFirst, name) : TableHelper.GetTextByYYBID(cBuildFirst, name);
    }
}
