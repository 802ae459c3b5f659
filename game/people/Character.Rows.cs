/*
 * Adds table rows up in the attribute container and turns skill columns into skills and buffs.
 * InitCharacterData runs the whole build: it empties the container, adds the row of level 0 and
 * that of the current level, takes the skill path for a Role or for the others, and last sets the
 * hit points. InitObj must have created the containers first, and mSaveedRoleData and mToUseCurHp
 * must be set by then. The Levelup methods change a finished character by taking off the old
 * contribution and adding the new, so they need exactly what was added before.
 */
namespace Orvelund.Game;

// What the tables give a character: level, attributes, skills. The rows of levels hold whole values, not steps.
public partial class Character
{
    const uint standIn = 301;                                            // whoever has no row of his own looks like the first mate

    uint mCurRoleLevel;
    RecordRoleLevel? mRoleCurLevelRecord;                                // nothing at level 0
    protected SkillLevelData? mActiveSkillData;
    protected readonly List<SkillLevelData> mPassiveSkillDataList = [];
    readonly List<RecordSkill> mMonsterPassiveSKillIDList = [];
    uint mMonsterActiveSkillID;
    /// <summary>
    /// False while InitCharacterData is at work, so that _OnCharacterAttrsChanged ignores the steps
    /// in which MaxHp grows.
    /// </summary>
    bool mIsDataReady;
    protected uint mStrengthenFightLevel, mStrengthenProduceLevel;
    protected RecordRoleLevelStrengthenFight? mStrengthenFightRecord;
    protected RecordRoleLevelStrengthenProduce? mStrengthenProduceRecord;

    public uint NormalSkillID { get; private set; }
    /// <summary>
    /// A Role has 0 until its skill data is found; the others carry the id straight from their row.
    /// </summary>
    public uint ActiveSkillID => RoleType == ERoleType.Role ? mActiveSkillData?.GetRealSkillID() ?? 0 : mMonsterActiveSkillID;
    public SkillLevelData? RoleAngerSkillData => mActiveSkillData;
    public IReadOnlyList<SkillLevelData> RoleSkillPassList => mPassiveSkillDataList;
    public IReadOnlyList<RecordSkill> MonsterSkillPassLit => mMonsterPassiveSKillIDList;
    public uint GetCurLevel() => mCurRoleLevel;
    /// <summary>
    /// Max stops a negative answer from wrapping to a huge uint.
    /// </summary>
    public uint GetMaxLevel() => (uint)Math.Max(0, TableManager.sTableRoleLevel.GetMaxLevel(mRoleID));
    public bool IsMaxLevel() => GetCurLevel() == GetMaxLevel();
    public string GetAttackOrder() => PropRoleInfoRecord.AttackOrder;
    public float GetAttackDistance() => PropRoleInfoRecord.RealAttackDis;

    public void InitCharacterData(uint roleID, uint roleLv)
    {
        var info = TableHelper.GetRoleInfoRecord(roleID);
        mRoleID = roleID;
        // An unknown id keeps its own mRoleID but borrows name, type, duty and skills from the row
        // of standIn, and below also that row's level 0 values.
        PropRoleInfoRecord = info ?? TableHelper.GetRoleInfoRecord(standIn)!;
        PropName = PropRoleInfoRecord.RoleName;
        (RoleType, RoleDuty) = ((ERoleType)PropRoleInfoRecord.RoleType, (ERoleDuty)PropRoleInfoRecord.RoleDuty);
        mCurRoleLevel = roleLv;
        // Level 0 gives no record, because its row is added below in any case and would count
        // twice.
        mRoleCurLevelRecord = roleLv == 0 ? null : TableHelper.GetRoleLevelRecord(roleID, (int)roleLv);

        mIsDataReady = false;
        PropStateContainer.ClearAllBuffData();                           // talents begin anew with their skills
        // The rows are added onto what is there, so without the reset a second call would double
        // them. MaxAnger has to follow it.
        PropAttrContainer.ResetAttrContariner();
        PropAttrContainer.SetAttrFloatValue(EAttribute.MaxAnger, BattleFormula.ParamAnger_MaxValue, 1);
        // With 100 points at level 0 and 20 in the row of level 5, a character of level 5 has 120.
        _AddRoleLvAttr(TableHelper.GetRoleLevelRecord(info == null ? standIn : roleID, 0), 1);
        _AddRoleLvAttr(mRoleCurLevelRecord, 1);
        NormalSkillID = PropRoleInfoRecord.CommonSkill;
        if (RoleType == ERoleType.Role) _InitRoleSkillData(); else _InitMonsterSkillData();
        // Read after the rows and passive skills, so that what these add to the speeds counts.
        mWalkSpeed = PropAttrContainer.GetAttrFloatValue(EAttribute.WalkSpeed);
        mRunSpeed = PropAttrContainer.GetAttrFloatValue(EAttribute.RunSpeed);
        PropSkillContainer.InitAllAutoSkill();
        float most = PropAttrContainer.GetAttrFloatValue(EAttribute.MaxHp);
        // A saved 119 with a maximum of 120.6 stays 119; a saved 120 is not below the floor of 120
        // and becomes 120.6. int.MaxValue gives the maximum in the same way.
        PropAttrContainer.SetAttrFloatValue(EAttribute.CurHp, mToUseCurHp < MathF.Floor(most) ? mToUseCurHp : most, 1);  // the save knows whole points only
        mIsDataReady = true;
    }

    void _Add(EAttribute id, float value) => PropAttrContainer.AddAttrFloatValue(id, value, 0);

    /// <param name="sign">1 adds the row, -1 takes it away</param>
    void _AddRoleLvAttr(RecordRoleLevel? row, int sign)
    {
        if (row == null) return;
        float thousandth = AllCommonData.ThousandthRatio * sign;
        _Add(EAttribute.WalkSpeed, row.WalkSpeed * thousandth);
        _Add(EAttribute.RunSpeed, row.RunSpeed * thousandth);
        _Add(EAttribute.AttackSpeed, row.AttackSpeed * thousandth);
        PropAttrContainer.AddAttrFloatValue(EAttribute.CriticalDamageRate, 0, row.CriticalDamageRate * thousandth);
        _AddFight(row.MaxHp, row.AttackValue, row.DefenseValue, row.HitValue, row.DodgeValue, row.CriticalValue, row.DefenseCriticalValue, sign);
        _AddProduce(row.PowerProduceRate, row.FoodProduceRate, row.WaterProduceRate, row.MetalProduceRate, sign);
    }
    void _AddRoleStrengthenFightAttr(RecordRoleLevelStrengthenFight? row, int sign)
    {
        if (row != null)
            _AddFight(row.MaxHp, row.AttackValue, row.DefenseValue, row.HitValue, row.DodgeValue, row.CriticalValue, row.DefenseCriticalValue, sign);
    }
    void _AddRoleStrengthenProduceAttr(RecordRoleLevelStrengthenProduce? row, int sign)
    {
        if (row != null) _AddProduce(row.PowerProduceRate, row.FoodProduceRate, row.WaterProduceRate, row.MetalProduceRate, sign);
    }
    void _AddFight(float hp, float attack, float defense, float hit, float dodge, float critical, float defenseCritical, int sign)
    {
        _Add(EAttribute.MaxHp, hp * sign);
        _Add(EAttribute.Attack, attack * sign);
        _Add(EAttribute.Defense, defense * sign);
        _Add(EAttribute.HitValue, hit * sign);
        _Add(EAttribute.DodgeValue, dodge * sign);
        _Add(EAttribute.CriticalValue, critical * sign);
        _Add(EAttribute.DefenseCriticalValue, defenseCritical * sign);
    }
    void _AddProduce(float power, float food, float water, float metal, int sign)
    {
        // Others than dwellers get no production values, neither when a row is added nor when it
        // is taken away.
        if (PropObjType != EObjectType.DwellerActor) return;
        _Add(EAttribute.PowerProduceRate, power * sign);
        _Add(EAttribute.FoodProduceRate, food * sign);
        _Add(EAttribute.WaterProduceRate, water * sign);
        _Add(EAttribute.MetalProduceRate, metal * sign);
    }

    /// <summary>Without a record in the save there is only the normal skill.</summary>
    void _InitRoleSkillData()
    {
        if (mSaveedRoleData is not { } saved) return;
        mActiveSkillData = SkillDataManager.Instance.GetSkillLevelData(PropRoleInfoRecord.ActiveSkill, (int)saved.ActiveSkillLevel);
        mPassiveSkillDataList.Clear();
        var groups = ConvertTools.StrToNumbers(PropRoleInfoRecord.PassiveSkill);
        for (int i = 0; i < groups.Length; i++)
        {
            // Missing levels count as 1: with three groups and saved levels 3 and 2, the third
            // skill gets level 1. A null array fails the comparison and ends there too.
            uint level = i < saved.PassiveSkillLevel?.Length ? saved.PassiveSkillLevel[i] : 1;
            if (SkillDataManager.Instance.GetSkillLevelData(groups[i], (int)level) is { } data) mPassiveSkillDataList.Add(data);
        }
        DealPassiveSkillEffect();
        mStrengthenFightLevel = saved.FightAttrLevel;
        mStrengthenFightRecord = TableHelper.GetRoleLevelStrengthenFightRecord(mRoleID, (int)mStrengthenFightLevel);
        _AddRoleStrengthenFightAttr(mStrengthenFightRecord, 1);
        if (PropObjType != EObjectType.DwellerActor) return;
        mStrengthenProduceLevel = saved.ProduceAttrLevel;
        mStrengthenProduceRecord = TableHelper.GetRoleLevelStrengthenProduceRecord(mRoleID, (int)mStrengthenProduceLevel);
        _AddRoleStrengthenProduceAttr(mStrengthenProduceRecord, 1);
    }

    void _InitMonsterSkillData()
    {
        mMonsterActiveSkillID = PropRoleInfoRecord.ActiveSkill;
        mMonsterPassiveSKillIDList.Clear();
        // These numbers are skill ids as they stand, without a level; an id with no row is dropped
        // by OfType.
        mMonsterPassiveSKillIDList.AddRange(ConvertTools.StrToNumbers(PropRoleInfoRecord.PassiveSkill)
            .Select(TableHelper.GetSkillRecord).OfType<RecordSkill>());
        DealPassiveSkillEffect();
    }

    /// <summary>Talents are buffs without an end.</summary>
    protected void DealPassiveSkillEffect()
    {
        foreach (var data in mPassiveSkillDataList)
            if (data.GetSkillType() == ESkillType.PassiveSkill) PropStateContainer.AddPasstiveSkill(data.GetRealSkillID());
        foreach (var row in mMonsterPassiveSKillIDList) if (row.SkillType == (uint)ESkillType.PassiveSkill) PropStateContainer.AddPasstiveSkill(row.SkillID);
    }

    public void LevelupRole(uint oldLevel, uint newLevel)
    {
        // This needs the record still held, before it is replaced; the row of level 0 stays
        // throughout. Through _OnCharacterAttrsChanged a full 120 of 120 first falls to 100 of 100
        // with the old row's 20, then rises to 130 of 130 with a new 30.
        _AddRoleLvAttr(mRoleCurLevelRecord, -1);
        mCurRoleLevel = newLevel;
        mRoleCurLevelRecord = TableHelper.GetRoleLevelRecord(mRoleID, (int)newLevel);
        _AddRoleLvAttr(mRoleCurLevelRecord, 1);
    }
    public void LevelupSkill(SkillLevelData old, SkillLevelData now)
    {
        // Other types hold no buff, so there is nothing to swap. mPassiveSkillDataList, from which
        // DealPassiveSkillEffect reads, is not changed here.
        if (old.GetSkillType() != ESkillType.PassiveSkill) return;
        PropStateContainer.RemovePasstiveSkill(old.GetRealSkillID());
        PropStateContainer.AddPasstiveSkill(now.GetRealSkillID());
    }
    public void LevelupStrengthenFight(RecordRoleLevelStrengthenFight? old, RecordRoleLevelStrengthenFight? now)
    {
        // A null row adds nothing, so null as old fits the first step and null as now just takes
        // the bonus off.
        _AddRoleStrengthenFightAttr(old, -1);
        _AddRoleStrengthenFightAttr(now, 1);
    }
    public void LevelupStrengthenProduce(RecordRoleLevelStrengthenProduce? old, RecordRoleLevelStrengthenProduce? now)
    {
        _AddRoleStrengthenProduceAttr(old, -1);
        _AddRoleStrengthenProduceAttr(now, 1);
    }
}
