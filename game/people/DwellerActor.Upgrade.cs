/*
 * Runs a crew member's lessons, from the order to the raised level. StartUpgrade writes the wanted
 * level and the start time into the save; a lesson is pending as long as the actual level lies
 * below the wanted one. _ReadLesson copies the pending lesson that the own room teaches into the
 * fields here, which must happen before time or progress is asked for. CharacterStateUpgrading
 * then calls OnUpgradeInit, OnUpgradeUpdate each frame and, once that returns true,
 * OnUpgradeFinish, which applies the levels and goes on with the next lesson, if there is one.
 */
namespace Orvelund.Game;

public sealed record DwellerUpgradeCost(uint ItemId, uint ItemNum) : ItemCost(ItemId, ItemNum);

// What a crew member learns. The save keeps the level it is heading for and when it began, so time counts while the game is closed;
// the running lesson is worked out anew each time the training begins.
public partial class DwellerActor
{
    EUpgradeTarget mUpgradeTarget;
    int mUpgradeTarLevel, mUpgradeSkillIndex, mUpgradeTotalTime;
    long mUpgradeTimestamp;
    /// <summary>
    /// Asks for an early end; the training state sees it through OnUpgradeUpdate at its next
    /// update.
    /// </summary>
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

    /// <summary>
    /// Null for an index out of range, which GetLevel and GetMaxLevel turn into 0.
    /// </summary>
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
        // The saved array may be shorter than the list of talents; what it lacks counts as 0, so
        // nothing is pending there.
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
    /// <summary>
    /// Level 3 with 5 wanted is pending, 5 with 5 is not, so a lesson ends by raising the level and
    /// the wanted one needs no reset. Level 0 means there is no such skill, and it never counts.
    /// </summary>
    bool _Pending(EUpgradeTarget target, int index = 0) => GetLevel(target, index) is > 0 and var level && level < _Wanted(target, index);
    int _PendingPassive()
    {
        for (int i = 0; i < mPassiveSkillDataList.Count; i++) if (_Pending(EUpgradeTarget.PassiveSkill, i)) return i;
        return -1;
    }

    /// <summary>The lesson that is under way and is taught in the own room.</summary>
    EUpgradeTarget _CurrentLesson()
    {
        // The order in Teaches decides which of several pending lessons comes first. One that this
        // room doesn't teach stays pending in the save but isn't current.
        foreach (var lesson in WorkingRoom?.Kind?.Teaches ?? [])
            if (lesson == EUpgradeTarget.PassiveSkill ? _PendingPassive() >= 0 : _Pending(lesson)) return lesson;
        return EUpgradeTarget.None;
    }
    /// <summary>Has a lesson, and learns or is still on the way to it.</summary>
    public bool IsUpgrading() => _CurrentLesson() != EUpgradeTarget.None;

    public bool StartUpgrade(EUpgradeTarget upgradeTarget, int targetLevel, int index)
    {
        // The limits also guard the index: a talent that doesn't exist has level and maximum 0, so
        // any target is refused before the array below is touched. The same holds for
        // EUpgradeTarget.None.
        if (mSaveedRoleData is not { } saved || _Pending(upgradeTarget, index) || targetLevel <= GetLevel(upgradeTarget, index)
            || targetLevel > GetMaxLevel(upgradeTarget, index))
            return false;
        uint level = (uint)targetLevel;
        if (upgradeTarget == EUpgradeTarget.Role) saved.TarRoleLevel = level;
        else if (upgradeTarget == EUpgradeTarget.ActiveSkill) saved.TarActiveSkillLevel = level;
        else if (upgradeTarget == EUpgradeTarget.StrengthenFight) saved.TarFightStrengthenLevel = level;
        else if (upgradeTarget == EUpgradeTarget.StrengthenProduce) saved.TarProduceStrengthenLevel = level;
        else
        {
            // Starts from the present levels, so that only the chosen talent is pending: levels 2,
            // 1, 4 with index 1 raised to 2 give 2, 2, 4.
            saved.TarPassiveSkillLevel = [.. mPassiveSkillDataList.Select(data => (uint)data.CurLevel)];
            saved.TarPassiveSkillLevel[index] = level;
        }
        saved.UpgradeTimestamp = GameTimeSystem.GetCurTimestamp();
        SaveDataChanged();
        // Whoever is training already keeps the fields of the running lesson; the new one is read
        // when that is over.
        if (!IsInState(ECharacterState.Upgrading)) _ReadLesson();
        if (IsOnWalk) ReturnToWork(EMovementMode.Running);           // the clock runs already
        else if (IsUpgrading() && !IsInState(ECharacterState.Moving)) ChangeState(ECharacterState.Upgrading);
        return true;
    }

    public override void OnUpgradeInit()
    {
        // Must come first: the training state announces the target right after this call.
        _ReadLesson();
        OnDwellerUpgradeTimeShow();
    }

    void _ReadLesson()
    {
        mUpgradeTarget = _CurrentLesson();
        mUpgradeSkillIndex = mUpgradeTarget == EUpgradeTarget.PassiveSkill ? _PendingPassive() : 0;
        (mUpgradeTarLevel, mUpgradeTotalTime, mUpgradeTimestamp) = (_Wanted(mUpgradeTarget, mUpgradeSkillIndex), 0, mSaveedRoleData?.UpgradeTimestamp ?? 0);
        // Adds the time of each level to be left: from 3 to 5 that is the entries for 3 and 4. A
        // missing entry adds nothing.
        for (int level = GetLevel(mUpgradeTarget, mUpgradeSkillIndex); level < mUpgradeTarLevel; level++)
            mUpgradeTotalTime += (int)(TableHelper.GetAllLevelUpTime((uint)level)?.Of(mUpgradeTarget) ?? 0);
    }
    /// <summary>Keeps the index of the talent: listeners still ask for it.</summary>
    void _ForgetUpgrade() => (mUpgradeTarget, mUpgradeTarLevel, mUpgradeTotalTime, mSetUpgradeFinish) = (EUpgradeTarget.None, 0, 0, false);

    /// <summary>Ends the lesson, which has been paid for. Somebody who is still on the way has learned it at once.</summary>
    public void SetUpgradeFinish()
    {
        // In training only the flag is set, so the state ends the lesson in its own update;
        // otherwise the fields filled by _ReadLesson are applied right here.
        if (IsInState(ECharacterState.Upgrading)) mSetUpgradeFinish = true; else if (IsUpgrading()) OnUpgradeFinish();
    }
    public override bool OnUpgradeUpdate() => mSetUpgradeFinish || GetUpgradeUseTime() >= mUpgradeTotalTime;

    public override void OnUpgradeFinish()
    {
        var learned = mUpgradeTarget;
        _Learn();
        // Asked after _Learn, when the finished lesson is no longer pending, and before the change
        // to Idle, which would make it false.
        bool isGoingOn = IsInState(ECharacterState.Upgrading) && IsUpgrading();          // the same room has more to teach
        // The next lesson starts when this one was due, so time away counts for it too: begun at
        // 1000 with 300 seconds, it starts at 1300 even if it is 5000 now. After an early end at
        // 1100 the minimum gives 1100, not a start in the future.
        if (isGoingOn) mSaveedRoleData!.UpgradeTimestamp = Math.Min(mUpgradeTimestamp + mUpgradeTotalTime, GameTimeSystem.GetCurTimestamp());
        if (IsInState(ECharacterState.Upgrading)) ChangeState(ECharacterState.Idle);     // which cheers
        // Must precede the return to training, or the early-end flag would finish the next lesson
        // at once.
        _ForgetUpgrade();
        ShowLvUpEffect();
        SaveDataChanged();
        OnDwellerUpgradeTimeHide();
        EventDispatcher.TriggerEvent(EventEnum.OnFinishDwellerUpgrade, RoleID, learned);
        // Works only because Idle came between: ChangeState ignores a state that already holds,
        // and OnUpgradeInit has to run again for the next lesson.
        if (isGoingOn) ChangeState(ECharacterState.Upgrading);
    }

    void _Learn()
    {
        switch (mUpgradeTarget)
        {
            case EUpgradeTarget.Role: LevelupRole(GetCurLevel(), (uint)mUpgradeTarLevel); break;
            case EUpgradeTarget.ActiveSkill: mActiveSkillData = _Raised(mActiveSkillData!); break;
            case EUpgradeTarget.PassiveSkill: mPassiveSkillDataList[mUpgradeSkillIndex] = _Raised(mPassiveSkillDataList[mUpgradeSkillIndex]); break;
            case EUpgradeTarget.StrengthenFight:
                var fight = TableHelper.GetRoleLevelStrengthenFightRecord(mRoleID, mUpgradeTarLevel);
                // Needs the old record beside the new one, so the fields are replaced only
                // afterwards; production below does the same.
                LevelupStrengthenFight(mStrengthenFightRecord, fight);
                (mStrengthenFightLevel, mStrengthenFightRecord) = ((uint)mUpgradeTarLevel, fight);
                break;
            case EUpgradeTarget.StrengthenProduce:
                var produce = TableHelper.GetRoleLevelStrengthenProduceRecord(mRoleID, mUpgradeTarLevel);
                LevelupStrengthenProduce(mStrengthenProduceRecord, produce);
                (mStrengthenProduceLevel, mStrengthenProduceRecord) = ((uint)mUpgradeTarLevel, produce);
                break;
        }
    }
    SkillLevelData _Raised(SkillLevelData skill)
    {
        // Goes straight to the target level, however many steps that is; without data for it the
        // skill stays as it was.
        if (SkillDataManager.Instance.GetSkillLevelData(skill.OwnerGroupID, mUpgradeTarLevel) is not { } raised) return skill;
        LevelupSkill(skill, raised);
        return raised;
    }

    public override void OnDwellerUpgradeTimeShow() => mRoleHeadUIMono?.ShowUpgradeTime();
    public override void OnDwellerUpgradeTimeHide() => mRoleHeadUIMono?.HideUpgradeTime();
    /// <summary>
    /// Called each frame of the training until it is over.
    /// </summary>
    public override void OnDwellerUpgradeTimeUpdate() => mRoleHeadUIMono?.UpdateUpgradeTime(GetUpgradeUseTime(), mUpgradeTotalTime);

    /// <summary>"401-20;405-3". What isn't a pair is left out.</summary>
    public static List<DwellerUpgradeCost> ParseUpgradeCost(string costInfo) =>
        [.. ConvertTools.StrToGroups(costInfo, 2, '-').Select(pair => new DwellerUpgradeCost(pair[0], pair[1]))];
}
