namespace Orvelund.Game;

// How a lesson looks on the screens that offer it.
public sealed partial record DwellerLesson
{
    const uint cSkillLevel = 11112;
    public const uint cNoLesson = 86538;                   // said of a pupil who learns nothing

    /// <summary>From whatever page names somebody who waits for a lesson.</summary>
    public static void ShowClassroom(DwellerActor pupil)
    {
        UIManagerSystem.Instance.ShowShip();
        TaskManager.ShowRoom(pupil.WorkingRoom!);
    }

    public (EUITexType Type, string Name) Icon => Target switch
    {
        EUpgradeTarget.StrengthenFight => (EUITexType.SpecialIcons, $"Fight_{Dweller.RoleID}"),
        EUpgradeTarget.StrengthenProduce => (EUITexType.SpecialIcons, $"Tool_{Dweller.RoleID}"),
        EUpgradeTarget.Role => (EUITexType.HeroLittleIcon, Dweller.PropRoleInfoRecord.RoleHeadIcon),
        _ => (EUITexType.SkillIcons, Skill?.RecSkill?.SkillIcon ?? "")
    };

    /// <summary>What kind of lesson it is.</summary>
    public string Title => TableHelper.GetTextByYYBID(Target switch
    {
        EUpgradeTarget.Role => 11804,
        EUpgradeTarget.PassiveSkill => 11805,
        EUpgradeTarget.ActiveSkill => 11806,
        EUpgradeTarget.StrengthenFight => 11807,
        _ => 11808
    });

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
            case EUpgradeTarget.Role when TableHelper.GetRoleLevelRecord(id, 0) is { } first && TableHelper.GetRoleLevelRecord(id, level) is { } row:
                return _Fight(first.AttackValue + row.AttackValue, first.DefenseValue + row.DefenseValue, first.MaxHp + row.MaxHp,
                    first.HitValue + row.HitValue, first.DodgeValue + row.DodgeValue, first.CriticalValue + row.CriticalValue,
                    first.DefenseCriticalValue + row.DefenseCriticalValue);
            case EUpgradeTarget.StrengthenFight when TableHelper.GetRoleLevelStrengthenFightRecord(id, level) is { } row:
                return _Fight(row.AttackValue, row.DefenseValue, row.MaxHp, row.HitValue, row.DodgeValue, row.CriticalValue, row.DefenseCriticalValue);
            case EUpgradeTarget.StrengthenProduce when TableHelper.GetRoleLevelStrengthenProduceRecord(id, level) is { } row:
                return [(0, Goods.Power.Icon, row.PowerProduceRate), (0, Goods.Food.Icon, row.FoodProduceRate),
                    (0, Goods.Water.Icon, row.WaterProduceRate), (0, Goods.Metal.Icon, row.MetalProduceRate)];
            default: return [];
        }
    }

    /// <summary>What the level that was just reached has brought: the two greatest gains, or the skill itself.</summary>
    public string Gains => Skill is { } skill ? TableHelper.GetTextByYYBID(cSkillLevel, skill.RecSkill?.SkillName ?? "", Level) : string.Join("   ",
        (from value in ValuesAt(Level - 1).Zip(ValuesAt(Level), static (before, now) => (now.Name, now.Icon, More: (long)now.Value - before.Value))
         where value.More > 0
         orderby value.More descending
         select $"{(value.Name > 0 ? TableHelper.GetTextByYYBID(value.Name) : _GoodsName(value.Icon))} +{value.More}").Take(2));
    static string? _GoodsName(string icon) => ItemManager.Instance.GetItemById((uint)Array.Find(Goods.Made, goods => goods.Icon == icon)!.Item)?.GetName();

    static (uint, string, uint)[] _Fight(uint attack, uint defence, uint health, uint hit, uint dodge, uint critical, uint guard) =>
    [
        (1103, "Att_01", attack), (1104, "Att_07", defence), (1105, "Att_09", health), (1106, "Att_05", hit),
        (1107, "Att_06", dodge), (1108, "Att_03", critical), (1109, "Att_08", guard)
    ];
}
