namespace Orvelund.Game;

/// <summary>One thing that a member of the crew can learn in the room where they work.</summary>
public sealed partial record DwellerLesson(DwellerActor Dweller, EUpgradeTarget Target, int Index = 0)
{
    /// <summary>What a room teaches somebody, as its buttons show it; some of it only when it has grown.</summary>
    public static IEnumerable<DwellerLesson> All(Room room, DwellerActor dweller)
    {
        foreach (var target in room.Kind?.Teaches ?? [])
            if (target == EUpgradeTarget.PassiveSkill)
                for (int i = 0; i < Math.Min(3, dweller.RoleSkillPassList.Count); i++) yield return new(dweller, target, i);
            else yield return new(dweller, target);
    }

    /// <summary>What somebody is learning now.</summary>
    public static DwellerLesson Current(DwellerActor dweller) => new(dweller, dweller.GetUpgradeTarget(), dweller.GetUpgradeSkillIndex());

    /// <summary>Sits in a classroom and learns nothing: needs a lesson, or belongs back at work when there is none to pay for.</summary>
    public static bool IsAwaited(DwellerActor dweller) => dweller.WorkingRoom is { Kind.Teaches.Length: > 0 } && !dweller.IsUpgrading();

    public SkillLevelData? Skill => Target switch
    {
        EUpgradeTarget.ActiveSkill => Dweller.RoleAngerSkillData,
        EUpgradeTarget.PassiveSkill => Dweller.RoleSkillPassList[Index],
        _ => null
    };
    public int Level => Dweller.GetLevel(Target, Index);
    public bool IsMaxLevel => Level >= Dweller.GetMaxLevel(Target, Index);

    /// <summary>How far the room can teach it.</summary>
    public static uint Limit(EUpgradeTarget target, Room? room) => (target, room) switch
    {
        (EUpgradeTarget.Role, TrainingRoom school) => school.GetLimitRoleLevel(),
        (EUpgradeTarget.PassiveSkill, LibraryRoom school) => school.GetLimitAbilityLevel(),
        (EUpgradeTarget.ActiveSkill, ResearchRoom school) => school.GetLimitSkillStrengthenLevel(),
        (EUpgradeTarget.StrengthenFight, ResearchRoom school) => school.GetLimitFightStrengthenLevel(),
        (EUpgradeTarget.StrengthenProduce, ResearchRoom school) => school.GetLimitToolStrengthenLevel(),
        _ => 0
    };
    public bool IsLevelLimit => IsMaxLevel || Level >= Limit(Target, Dweller.WorkingRoom);

    const uint cIsBusy = 11121, cBuildersInside = 11122, cIsOnTheWay = 11602;

    /// <summary>The text that says why it cannot begin now; 0 when it can.</summary>
    public uint Refusal()
    {
        if (Dweller.IsUpgrading()) return cIsBusy;
        if (!Dweller.IsInState(ECharacterState.Idle) && !Dweller.IsOnWalk) return Dweller.IsInState(ECharacterState.Moving) ? cIsOnTheWay : cIsBusy;
        if (!IsMaxLevel && Dweller.WorkingRoom?.IsRoomInState(ERoomState.Upgrading) == true) return cBuildersInside;
        return IsLevelLimit ? LimitText : 0;
    }
    /// <summary>Why it ends here: all is learned, or the room has to grow first.</summary>
    public uint LimitText
    {
        get
        {
            var (complete, limited) = Target switch
            {
                EUpgradeTarget.Role => (11123u, 11124u),
                EUpgradeTarget.PassiveSkill => (11125u, 11126u),
                EUpgradeTarget.ActiveSkill => (11127u, 11128u),
                EUpgradeTarget.StrengthenFight => (11129u, 11130u),
                _ => (11131u, 11132u)
            };
            return IsMaxLevel ? complete : limited;
        }
    }

    // ---- what it takes
    public int Seconds => (int)(TableHelper.GetAllLevelUpTime((uint)Level)?.Of(Target) ?? 0);
    public IReadOnlyList<ItemCost> Costs => Target switch
    {
        EUpgradeTarget.Role => [new((uint)EItemType.Food, TableHelper.GetRoleLevelRecord(Dweller.RoleID, Level)?.LevelUpNeedExp ?? 0)],
        EUpgradeTarget.StrengthenFight =>
            DwellerActor.ParseUpgradeCost(TableHelper.GetRoleLevelStrengthenFightRecord(Dweller.RoleID, Level)?.LevelupCost ?? ""),
        EUpgradeTarget.StrengthenProduce =>
            DwellerActor.ParseUpgradeCost(TableHelper.GetRoleLevelStrengthenProduceRecord(Dweller.RoleID, Level)?.LevelupCost ?? ""),
        _ => Skill?.UpCostList.ConvertAll(cost => new ItemCost(cost.CostItemID, cost.CostItemNum)) ?? []
    };
    /// <summary>Energy, to know it at once.</summary>
    public uint FinishPrice => SpeedUp.CalculateDwellerSpeedUpCost(Seconds);

    /// <summary>Pays, and calls the pupil if need be. False when something is missing or somebody learns already: then nothing was taken.</summary>
    public bool Start()
    {
        var (costs, isInstant) = (Costs, Seconds == 0);
        if (Dweller.IsUpgrading() || ItemCost.Missing(costs) != null || !Dweller.StartUpgrade(Target, Level + 1, Index)) return false;
        ItemCost.Pay(costs);
        if (isInstant) Dweller.SetUpgradeFinish();         // also for somebody who is elsewhere
        else SoundHelper.PlaySound_LessonStart();
        return true;
    }

    /// <summary>The same, and it is learned at once, wherever the pupil is.</summary>
    public bool Finish()
    {
        uint price = FinishPrice;
        if (MainDataManager.Instance.EnergyNum < price || !Start()) return false;
        MainDataManager.Instance.SubEnergy(price);
        Dweller.SetUpgradeFinish();
        return true;
    }
}
