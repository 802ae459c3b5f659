namespace Orvelund.Game;

/// <summary>The step of a room to its next level: what it needs and costs, what keeps the builders from it, and how it begins.</summary>
public sealed partial record RoomUpgrade(Room Room)
{
    const uint cHurries = 11113, cNothingBetter = 11114, cSomebodyLearns = 11115, cIsHighest = 11214, cBuildersBusy = 11215, cUpgradeFirst = 11216, cBuildFirst = 81001;

    /// <summary>Rooms that the ship must have first.</summary>
    public IReadOnlyList<RoomUpgradeCondition> Needs => Room.GetUpgradeCondition() ?? [];
    public IReadOnlyList<ItemCost> Costs => Room.GetUpgradeCost() ?? [];
    public int Seconds => Room.GetUpgradeTime();

    public bool IsRunning => Room.IsRoomInState(ERoomState.Upgrading);
    /// <summary>There is a next level, and the ship is ready for it; whoever wants it must still pay.</summary>
    public bool IsOpen => !Room.IsMaxLevel() && !IsRunning && Needs.All(static needed => needed.IsMet);
    /// <summary>Energy, to end it now; nothing when nobody builds.</summary>
    public uint? FinishPrice => IsRunning ? SpeedUp.CalculateRoomSpeedUpCost(Room.GetUpgradeLastTime()) : null;

    /// <summary>The text that says what the room itself is busy with; 0 when it has time for builders.</summary>
    public uint Refusal() =>
        Room.IsRoomInState(ERoomState.FastForward) ? cHurries
        : Room.IsMaxLevel() ? cNothingBetter
        : Room.GetInRoomDweller()?.Exists(static dweller => dweller.IsUpgrading()) == true ? cSomebodyLearns : 0;

    /// <summary>Pays and calls the builders.</summary>
    /// <returns>why they can't begin now, in words; nothing when they have begun</returns>
    public string? Start()
    {
        if (Room.IsMaxLevel()) return TableHelper.GetTextByYYBID(cIsHighest);
        if (Builders.Free <= 0) return Builders.Busy(cBuildersBusy);
        foreach (var needed in Needs)
            if (!needed.IsMet) return _Ask((ERoomType)needed.RoomType);
        var costs = Costs;
        if (ItemCost.Refusal(costs) is { } why) return why;
        ItemCost.Pay(costs);
        Room.StartUpgrade();
        return null;
    }

    static string _Ask(ERoomType first)
    {
        var name = TableHelper.GetRoomNameByType(first);
        return MainSceneSystem.Instance.GetRoomCount(first, 0) > 0 ? TableHelper.GetTextByYYBID(cUpgradeFirst, name)
            : TableHelper.GetTextByYYBID(cBuildFirst, name);
    }
}
