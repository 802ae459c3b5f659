/*
 * Works out what a crew member can learn, how far they and their room allow it, and what each
 * level gives. All lists the lessons a room offers, while Current rebuilds the running one from
 * the dweller. Either way the record keeps just dweller, target and index, so levels and limits
 * are read afresh at each call and may change between two calls. Refusal turns those limits and
 * the state of dweller and room into a text id; Icon, Tag and ValuesAt supply what a screen shows.
 */
namespace Orvelund.Game;

/// <summary>One thing that a member of the crew can learn in the room where they work.</summary>
public sealed record DwellerLesson(DwellerActor Dweller, EUpgradeTarget Target, int Index = 0)
{
    /// <summary>What a room teaches somebody, as its buttons show it.</summary>
    public static IEnumerable<DwellerLesson> All(Room room, DwellerActor dweller)
    {
        // The checks run while the caller enumerates, not at the call. A room of none of the three
        // kinds yields nothing.
        if (room is TrainingRoom) yield return new(dweller, EUpgradeTarget.Role);
        // Two passive skills give the indexes 0 and 1, five give 0 to 2. The index later picks the
        // skill and its level.
        if (room is LibraryRoom) for (int i = 0; i < Math.Min(3, dweller.PassiveSkillDataList.Count); i++) yield return new(dweller, EUpgradeTarget.PassiveSkill, i);
        if (room is not ResearchRoom research) yield break;
        // A limit of 0 drops the lesson altogether. One whose limit is merely reached still
        // appears, and Refusal tells why it can't begin.
        if (research.GetLimitSkillStrengthenLevel() != 0) yield return new(dweller, EUpgradeTarget.ActiveSkill);
        if (research.GetLimitFightStrengthenLevel() != 0) yield return new(dweller, EUpgradeTarget.StrengthenFight);
        if (research.GetLimitToolStrengthenLevel() != 0) yield return new(dweller, EUpgradeTarget.StrengthenProduce);
    }

    /// <summary>What somebody is learning now.</summary>
    public static DwellerLesson Current(DwellerActor dweller) => new(dweller, dweller.GetUpgradeTarget(), dweller.GetUpgradeSkillIndex());

    /// <summary>
    /// Null for the role and both strengthenings. For a passive skill, Index must lie inside the
    /// dweller's list.
    /// </summary>
    public SkillLevelData? Skill => Target switch
    {
        EUpgradeTarget.ActiveSkill => Dweller.ActiveSkillData,
        EUpgradeTarget.PassiveSkill => Dweller.PassiveSkillDataList[Index],
        _ => null
    };
    public int Level => Dweller.GetLevel(Target, Index);
    public bool IsMaxLevel => Level >= Dweller.GetMaxLevel(Target, Index);

    /// <summary>How far the room can teach it.</summary>
    uint RoomLimit => (Target, Dweller.WorkingRoom) switch
    {
        (EUpgradeTarget.Role, TrainingRoom room) => room.GetLimitRoleLevel(),
        (EUpgradeTarget.PassiveSkill, LibraryRoom room) => room.GetLimitAbilityLevel(),
        (EUpgradeTarget.ActiveSkill, ResearchRoom room) => room.GetLimitSkillStrengthenLevel(),
        (EUpgradeTarget.StrengthenFight, ResearchRoom room) => room.GetLimitFightStrengthenLevel(),
        (EUpgradeTarget.StrengthenProduce, ResearchRoom room) => room.GetLimitToolStrengthenLevel(),
        _ => 0
    };
    /// <summary>
    /// Level 3 of 10 is limited in a room that teaches up to 3. Without a fitting working room
    /// RoomLimit is 0, so any level from 0 up is limited too.
    /// </summary>
    public bool IsLevelLimit => IsMaxLevel || Level >= RoomLimit;

    /// <summary>The text that says why it cannot begin now; 0 when it can.</summary>
    public uint Refusal()
    {
        // The order of the checks decides which reason is told: whoever is not idle gets this one
        // even at the highest level.
        if (!Dweller.IsInState(ECharacterState.Idle)) return 11121;
        // First the text for a lesson learnt to its end, then the one for a room that can't teach
        // further.
        var (complete, limited) = Target switch
        {
            EUpgradeTarget.Role => (11123u, 11124u),
            EUpgradeTarget.PassiveSkill => (11125u, 11126u),
            EUpgradeTarget.ActiveSkill => (11127u, 11128u),
            EUpgradeTarget.StrengthenFight => (11129u, 11130u),
            _ => (11131u, 11132u)
        };
        // Asked before the room, because no better room helps somebody who has reached their own
        // maximum.
        if (IsMaxLevel) return complete;
        // Without a working room this comparison is false, and the zero RoomLimit below then gives
        // the limited text.
        if (Dweller.WorkingRoom?.IsRoomInState(ERoomState.Upgrading) == true) return 11122;
        return Level >= RoomLimit ? limited : 0;
    }

    /// <summary>
    /// Both kinds of skill take the last arm; a skill without a record gives an empty name.
    /// </summary>
    public (EUITexType Type, string Name) Icon => Target switch
    {
        EUpgradeTarget.StrengthenFight => (EUITexType.SpecialIcons, $"Fight_{Dweller.RoleID}"),
        EUpgradeTarget.StrengthenProduce => (EUITexType.SpecialIcons, $"Tool_{Dweller.RoleID}"),
        EUpgradeTarget.Role => (EUITexType.HeroLittleIcon, Dweller.PropRoleInfoRecord.RoleHeadIcon),
        _ => (EUITexType.SkillIcons, Skill?.RecSkill?.SkillIcon ?? "")
    };

    /// <summary>Under its button; talents go by their own names.</summary>
    public string Tag => Target switch
    {
        EUpgradeTarget.Role => TableHelper.GetTextByYYBID(11107),
        EUpgradeTarget.ActiveSkill => TableHelper.GetTextByYYBID(11108),
        EUpgradeTarget.StrengthenFight => TableHelper.GetTextByYYBID(11109),
        EUpgradeTarget.StrengthenProduce => TableHelper.GetTextByYYBID(11110),
        _ => Skill?.RecSkill?.SkillName ?? ""
    };

    /// <summary>What somebody has at a level of it: name, sign and value. Goods an hour need no name, skills tell it in words.</summary>
    public (uint Name, string Icon, uint Value)[] ValuesAt(int level)
    {
        uint id = Dweller.RoleID;
        switch (Target)
        {
            // The row of the level is added to that of level 0: attack 10 there and 5 in the row
            // show as 15. If either row is missing, the case fails and the result is empty.
            case EUpgradeTarget.Role when TableHelper.GetRoleLevelRecord(id, 0) is { } first && TableHelper.GetRoleLevelRecord(id, level) is { } row:
                return _Fight(first.AttackValue + row.AttackValue, first.DefenseValue + row.DefenseValue, first.MaxHp + row.MaxHp, first.HitValue + row.HitValue,
                    first.DodgeValue + row.DodgeValue, first.CriticalValue + row.CriticalValue, first.DefenseCriticalValue + row.DefenseCriticalValue);
            // These rows are shown as they stand, without the role's own values.
            case EUpgradeTarget.StrengthenFight when TableHelper.GetRoleLevelStrengthenFightRecord(id, level) is { } row:
                return _Fight(row.AttackValue, row.DefenseValue, row.MaxHp, row.HitValue, row.DodgeValue, row.CriticalValue, row.DefenseCriticalValue);
            case EUpgradeTarget.StrengthenProduce when TableHelper.GetRoleLevelStrengthenProduceRecord(id, level) is { } row:
                return [(0, Goods.Power.Icon, row.PowerProduceRate), (0, Goods.Food.Icon, row.FoodProduceRate), (0, Goods.Water.Icon, row.WaterProduceRate), (0, Goods.Metal.Icon, row.MetalProduceRate)];
            // Skills end here, as does a target whose row is not found, so callers get an empty
            // array and never null.
            default: return [];
        }
    }

    /// <summary>
    /// Seven arguments of one type: swapping two still compiles but puts values under the wrong
    /// names.
    /// </summary>
    static (uint, string, uint)[] _Fight(uint attack, uint defence, uint health, uint hit, uint dodge, uint critical, uint guard) =>
    [
        (1103, "Att_01", attack), (1104, "Att_07", defence), (1105, "Att_09", health), (1106, "Att_05", hit),
        (1107, "Att_06", dodge), (1108, "Att_03", critical), (1109, "Att_08", guard)
    ];
}
