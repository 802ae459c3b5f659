namespace Orvelund.Game;

/// <summary>A person of the crew or a stray.</summary>
public sealed class RecordRoleInfo : RecordBase
{
    public uint RoleID, RoleType, RoleDuty;
    public string RoleName = "";
    public uint RoleNameYYBID, RoleQuality;
    public string RoleHeadIcon = "", RoleImg = "", RoleDes = "";
    public uint RoleDesYYBID;
    public string ModelResPath = "", DragModelResPath = "";
    public uint CommonSkill;                               // the plain attack
    public uint ActiveSkill;                               // a group of levels for the crew, a single skill for strays
    public string PassiveSkill = "";                       // the same, several parted by ";"
    public uint RoleScale;                                 // not used
    public string AttackOrder = "";                        // whom to attack first: 坦克 shields, 治疗 helpers, 输出 strikers, parted by "-"
    public uint AttackDistance;                            // hundredths of a unit
    public uint Width;                                     // how much room it takes in a fight, in the same unit
    public uint DieSoundID;
    public float RealAttackDis, RealWidth;
    public bool IsCrew => RoleType == (uint)ERoleType.Role;              // not a stray

    /// <summary>The sprite that stands for the duty.</summary>
    public string? DutyIcon =>
        (ERoleDuty)RoleDuty switch { ERoleDuty.Tank => "Type_Tank", ERoleDuty.Assist => "Type_Treat", ERoleDuty.DamageCore => "Type_DPS", _ => null };

    public override void DealRecordData() => (RealAttackDis, RealWidth) = (AttackDistance * 0.01f, Width * 0.01f);

    public override void LoadYYBText()
    {
        Translate(ref RoleName, RoleNameYYBID);
        Translate(ref RoleDes, RoleDesYYBID);
    }
}

public sealed class TableRoleInfo() : UniqueTable<RecordRoleInfo, uint>("RoleInfo", row => row.RoleID)
{
    public List<RecordRoleInfo> AllRoleInfoRecord => Rows;
}

/// <summary>Level 0 is what somebody begins with; every other level says what it adds to that. Speeds and the critical rate in thousandths.</summary>
public sealed class RecordRoleLevel : RecordBase
{
    public uint RoleID;
    public int RoleLevel;
    public uint LevelUpNeedExp;                            // food that the next level costs
    public uint WalkSpeed, RunSpeed, AttackSpeed;
    public uint AttackValue, DefenseValue, MaxHp, HitValue, DodgeValue, CriticalValue, DefenseCriticalValue, CriticalDamageRate;
    public uint PowerProduceRate, FoodProduceRate, WaterProduceRate, MetalProduceRate;
}

public sealed class TableRoleLevel() : RoleLevelTable<RecordRoleLevel>("RoleLevel", row => row.RoleID, row => row.RoleLevel)
{
    public List<RecordRoleLevel> AllRoleLevelRecord => Rows;
}

/// <summary>What a combat drill adds, and what the next one costs.</summary>
public sealed class RecordRoleLevelStrengthenFight : RecordBase
{
    public uint RoleID;
    public int Level;
    public uint AttackValue, DefenseValue, MaxHp, HitValue, DodgeValue, CriticalValue, DefenseCriticalValue;
    public string LevelupCost = "";                        // "item-count;…"
}

public sealed class TableRoleLevelStrengthenFight() : RoleLevelTable<RecordRoleLevelStrengthenFight>("RoleLevelStrengthenFight", row => row.RoleID, row => row.Level)
{
    public List<RecordRoleLevelStrengthenFight> AllRoleLevelStrengthenFightRecord => Rows;
}

/// <summary>What a work drill adds, and what the next one costs.</summary>
public sealed class RecordRoleLevelStrengthenProduce : RecordBase
{
    public uint RoleID;
    public int Level;
    public uint PowerProduceRate, FoodProduceRate, WaterProduceRate, MetalProduceRate;
    public string LevelupCost = "";                        // "item-count;…"
}

public sealed class TableRoleLevelStrengthenProduce() : RoleLevelTable<RecordRoleLevelStrengthenProduce>("RoleLevelStrengthenProduce", row => row.RoleID, row => row.Level)
{
    public List<RecordRoleLevelStrengthenProduce> AllRoleLevelStrengthenProduceRecord => Rows;
}
