namespace Orvelund.Game;

public readonly record struct DwellerUpgradeCost(uint ItemId, uint ItemNum);

/// <summary>
/// What a crew member learns. The save keeps the level it is heading for and when it began, so time counts while the game is closed;
/// the running lesson is worked out anew each time the training begins.
/// </summary>
public partial class DwellerActor
{
    EUpgradeTarget mUpgradeTarget;
    int mUpgradeTarLevel, mUpgradeSkillIndex, mUpgradeTotalTime;
    long mUpgradeTimestamp;
    bool mSetUpgradeFinish;

    public uint GetStrengthenFightLevel() => mStrengthenFightLevel;
    public int GetMaxStrengthenFightLevel() => TableManager.sTableRoleLevelStrengthenFight.GetMaxLevel(mRoleID);
    public uint GetStrengthenProduceLevel() => mStrengthenProduceLevel;
    public int GetMaxStrengthenProduceLevel() => TableManager.sTableRoleLevelStrengthenProduce.GetMaxLevel(mRoleID);

    public EUpgradeTarget GetUpgradeTarget() => mUpgradeTarget;
    public int GetUpgradeTarLevel() => mUpgradeTarLevel;
    public int GetUpgradeSkillIndex() => mUpgradeSkillIndex;
    public int GetUpgradeTotalTime() => mUpgradeTotalTime;               // seconds
    public int GetUpgradeUseTime() => (int)SavedTime.Since(ref mUpgradeTimestamp);

    SkillLevelData? _Passive(int index) => index >= 0 && index < mPassiveSkillDataList.Count ? mPassiveSkillDataList[index] : null;

    public int GetLevel(EUpgradeTarget target, int index) => target switch
    {
        EUpgradeTarget.Role => (int)GetCurLevel(),
        EUpgradeTarget.ActiveSkill => mActiveSkillData?.CurLevel ?? 0,
        EUpgradeTarget.PassiveSkill => _Passive(index)?.CurLevel ?? 0,
        EUpgradeTarget.StrengthenFight => (int)mStrengthenFightLevel,
        EUpgradeTarget.StrengthenProduce => (int)mStrengthenProduceLevel,
        _ => 0,
    };
    public int GetMaxLevel(EUpgradeTarget target, int index) => target switch
    {
        EUpgradeTarget.Role => (int)GetMaxLevel(),
        EUpgradeTarget.ActiveSkill => mActiveSkillData?.GetMaxLevel() ?? 0,
        EUpgradeTarget.PassiveSkill => _Passive(index)?.GetMaxLevel() ?? 0,
        EUpgradeTarget.StrengthenFight => GetMaxStrengthenFightLevel(),
        EUpgradeTarget.StrengthenProduce => GetMaxStrengthenProduceLevel(),
        _ => 0,
    };
    /// <summary>The level that the save is heading for.</summary>
    int _Wanted(EUpgradeTarget target, int index)
    {
        if (mSaveedRoleData is not { } saved) return 0;
        uint level = target switch
        {
            EUpgradeTarget.Role => saved.TarRoleLevel,
            EUpgradeTarget.ActiveSkill => saved.TarActiveSkillLevel,
            EUpgradeTarget.PassiveSkill => index < saved.TarPassiveSkillLevel.Length ? saved.TarPassiveSkillLevel[index] : 0u,
            EUpgradeTarget.StrengthenFight => saved.TarFightStrengthenLevel,
            EUpgradeTarget.StrengthenProduce => saved.TarProduceStrengthenLevel,
            _ => 0,
        };
        return (int)level;
    }
    bool _Pending(EUpgradeTarget target, int index = 0) => GetLevel(target, index) is > 0 and var level && level < _Wanted(target, index);
    int _PendingPassive()
    {
        for (int i = 0; i < mPassiveSkillDataList.Count; i++) if (_Pending(EUpgradeTarget.PassiveSkill, i)) return i;
        return -1;
    }

    /// <summary>Learns only in the room that teaches it.</summary>
    public bool IsUpgrading() => WorkingRoom?.RoomType switch
    {
        ERoomType.Training => _Pending(EUpgradeTarget.Role),
        ERoomType.Library => _PendingPassive() >= 0,
        ERoomType.Research => _Pending(EUpgradeTarget.ActiveSkill) || _Pending(EUpgradeTarget.StrengthenFight) || _Pending(EUpgradeTarget.StrengthenProduce),
        _ => false,
    };

    public bool StartUpgrade(EUpgradeTarget upgradeTarget, int targetLevel, int index)
    {
        if (mSaveedRoleData is not { } saved || targetLevel <= GetLevel(upgradeTarget, index) || targetLevel > GetMaxLevel(upgradeTarget, index)) return false;
        uint level = (uint)targetLevel;
        if (upgradeTarget == EUpgradeTarget.Role) saved.TarRoleLevel = level;
        else if (upgradeTarget == EUpgradeTarget.ActiveSkill) saved.TarActiveSkillLevel = level;
        else if (upgradeTarget == EUpgradeTarget.StrengthenFight) saved.TarFightStrengthenLevel = level;
        else if (upgradeTarget == EUpgradeTarget.StrengthenProduce) saved.TarProduceStrengthenLevel = level;
        else
        {
            saved.TarPassiveSkillLevel = [.. mPassiveSkillDataList.Select(data => (uint)data.CurLevel)];
            saved.TarPassiveSkillLevel[index] = level;
        }
        saved.UpgradeTimestamp = GameTimeSystem.GetCurTimestamp();
        SaveDataChanged();
        if (IsInState(ECharacterState.Wandering)) ReturnToWork(EMovementMode.Running);           // the lesson begins on arrival
        else if (!IsInState(ECharacterState.Moving)) ChangeState(ECharacterState.Upgrading);
        return true;
    }

    public override void OnUpgradeInit()
    {
        _ForgetUpgrade();
        mUpgradeTimestamp = mSaveedRoleData?.UpgradeTimestamp ?? 0;
        int passive = _PendingPassive();
        if (_Pending(EUpgradeTarget.Role)) _Learn(EUpgradeTarget.Role, row => row.RoleLevelUpTime);
        else if (_Pending(EUpgradeTarget.ActiveSkill)) _Learn(EUpgradeTarget.ActiveSkill, row => row.ActiveLevelUpTime);
        else if (_Pending(EUpgradeTarget.StrengthenFight)) _Learn(EUpgradeTarget.StrengthenFight, row => row.FightLevelUpTime);
        else if (_Pending(EUpgradeTarget.StrengthenProduce)) _Learn(EUpgradeTarget.StrengthenProduce, row => row.ProduceLevelUpTime);
        else if (passive >= 0) _Learn(EUpgradeTarget.PassiveSkill, row => row.PassiveLevelUpTime, passive);
        OnDwellerUpgradeTimeShow();
    }

    void _Learn(EUpgradeTarget target, Func<RecordAllLevelUpTime, uint> column, int index = 0)
    {
        (mUpgradeTarget, mUpgradeSkillIndex, mUpgradeTarLevel) = (target, index, _Wanted(target, index));
        for (int level = GetLevel(target, index); level < mUpgradeTarLevel; level++)
            if (TableHelper.GetAllLevelUpTime((uint)level) is { } row) mUpgradeTotalTime += (int)column(row);
    }
    void _ForgetUpgrade() => (mUpgradeTarget, mUpgradeSkillIndex, mUpgradeTarLevel, mUpgradeTotalTime, mSetUpgradeFinish) = (EUpgradeTarget.None, 0, 0, 0, false);

    public void SetUpgradeFinish() => mSetUpgradeFinish = true;
    public override bool OnUpgradeUpdate() => mSetUpgradeFinish || GetUpgradeUseTime() >= mUpgradeTotalTime;

    public override void OnUpgradeFinish()
    {
        var manager = SkillDataManager.Instance;
        if (mUpgradeTarget == EUpgradeTarget.Role) LevelupRole(GetCurLevel(), (uint)mUpgradeTarLevel);
        else if (mUpgradeTarget == EUpgradeTarget.ActiveSkill && manager.GetSkillLevelData(mActiveSkillData!.OwnerGroupID, mUpgradeTarLevel) is { } active)
        {
            LevelupSkill(mActiveSkillData, active);
            mActiveSkillData = active;
        }
        else if (mUpgradeTarget == EUpgradeTarget.PassiveSkill && manager.GetSkillLevelData(mPassiveSkillDataList[mUpgradeSkillIndex].OwnerGroupID, mUpgradeTarLevel) is { } passive)
        {
            LevelupSkill(mPassiveSkillDataList[mUpgradeSkillIndex], passive);
            mPassiveSkillDataList[mUpgradeSkillIndex] = passive;
        }
        else if (mUpgradeTarget == EUpgradeTarget.StrengthenFight)
        {
            var old = mStrengthenFightRecord;
            mStrengthenFightLevel = (uint)mUpgradeTarLevel;
            mStrengthenFightRecord = TableHelper.GetRoleLevelStrengthenFightRecord(mRoleID, mUpgradeTarLevel);
            LevelupStrengthenFight(old, mStrengthenFightRecord);
        }
        else if (mUpgradeTarget == EUpgradeTarget.StrengthenProduce)
        {
            var old = mStrengthenProduceRecord;
            mStrengthenProduceLevel = (uint)mUpgradeTarLevel;
            mStrengthenProduceRecord = TableHelper.GetRoleLevelStrengthenProduceRecord(mRoleID, mUpgradeTarLevel);
            LevelupStrengthenProduce(old, mStrengthenProduceRecord);
        }
        ChangeState(ECharacterState.Idle);
        _ForgetUpgrade();
        ShowLvUpEffect();
        SaveDataChanged();
        OnDwellerUpgradeTimeHide();
    }

    public override void OnDwellerUpgradeTimeShow() => mRoleHeadUIMono?.ShowUpgradeTime();
    public override void OnDwellerUpgradeTimeHide() => mRoleHeadUIMono?.HideUpgradeTime();
    public override void OnDwellerUpgradeTimeUpdate() => mRoleHeadUIMono?.UpdateUpgradeTime(GetUpgradeUseTime(), mUpgradeTotalTime);

    /// <summary>"401-20;405-3". What isn't a pair is left out.</summary>
    public static List<DwellerUpgradeCost> ParseUpgradeCost(string costInfo) =>
        [.. ConvertTools.StrToGroups(costInfo, 2, '-').Select(pair => new DwellerUpgradeCost(pair[0], pair[1]))];
}
