using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Somebody in a fight, on either side.</summary>
public sealed class FighterActor : Character
{
    const float cArmsLength = 2.5f;

    public FighterActor() : base(EObjectType.FighterActor) { }

    public bool IsSelfMainRole { get; private set; }                     // belongs to the player
    public bool HasUsedPower { get; private set; }

    public void InitDBSaveData(DBRoleData tarRoleData)
    {
        mSaveedRoleData = tarRoleData;
        mToUseCurHp = Math.Max(1, tarRoleData.CurHp);
    }

    public void InitFighterRoleData(uint roleID, bool isMainSelfRole)
    {
        IsSelfMainRole = isMainSelfRole;
        InitCharacterData(roleID, mSaveedRoleData?.RoleLevel ?? MainDataManager.Instance.GetSavedRoleLevel(roleID));
        LoadObjResource(PropRoleInfoRecord.ModelResPath);
    }

    /// <summary>Saves the wounds of the fight. Somebody who fell keeps one hit point.</summary>
    public void SaveRoleCurHp()
    {
        int left = mIsDead ? 1 : Math.Max(1, PropAttrContainer.GetAttrFloatFloorValue(EAttribute.CurHp));
        if (mSaveedRoleData == null || mSaveedRoleData.CurHp == left) return;
        mSaveedRoleData.CurHp = left;
        MainDataManager.Instance.OnRoleCurHpChanged(mSaveedRoleData);
    }

    public override bool AssignToRoom(Room targetRoom, EMovementMode mode) => GoToAssignFightRoom(targetRoom, mode);
    public void GoToFightPos(Room room, EMovementMode mode) => GoToAssignFightRoom(room, mode);
    public bool GoToAssignFightRoom(Room room, EMovementMode mode)
    {
        if (room.GetRoomSectionMono()?.PathNode is not { } node) return false;
        SetTarget(node, mode);
        ChangeState(ECharacterState.Moving);
        return true;
    }

    public override void OnArrivalNodePos()
    {
        if (IsInState(ECharacterState.Moving)) ChangeState(ECharacterState.Idle);
        if (IsInState(ECharacterState.FightReady)) PropStateMachine.CharacterFightReady.GoToSpot();
    }
    protected override void OnReachTargetElevator(ElevatorRoom lift)
    {
        if (lift.mRightRoom != null) PropFightTeamData?.UseFighterOffset_Left(); else PropFightTeamData?.UseFighterOffset_Right();
    }

    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        GetOwnTeam()?.FaceEnemy(this);
        mRoleHeadUIMono?.SetHpSliderColor(IsSelfMainRole);
    }

    // ---- the stage feels the steps of great strays, and how they sit down
    const uint cStepEffect = 139;
    const float cStepTime = 0.45f;                                       // seconds
    float mStepTime;

    public override void RunFrame()
    {
        base.RunFrame();
        if (RoleType != ERoleType.MonsterBoss || PropCurMoveState != EMoveState.SimpleMoving || (mStepTime += App.Current.Clock.Step) < cStepTime) return;
        mStepTime = 0;
        ShowEffect(cStepEffect);
    }

    public override void OnDead()
    {
        base.OnDead();
        if (RoleType == ERoleType.MonsterBoss) ShowEffect(cStepEffect);
        GetOwnTeam()?.OnCharacterDead(this);
    }

    /// <summary>The power skill may be released: anger is full and the fight is on.</summary>
    public bool IsCanUsePowerSkill => !mIsDead && ActiveSkillID != 0 && IsPowerFull() && IsInState(ECharacterState.Fighting);

    /// <summary>The power skill comes next: as soon as the blow under way has struck and somebody is in reach, so that nothing is lost.</summary>
    /// <returns>whether it will</returns>
    public bool UsePowerSkill() => IsCanUsePowerSkill && PropSkillContainer.PropAutoUseSkillData.CallPowerSkill();
    public bool IsPowerSkillNext => PropSkillContainer.PropAutoUseSkillData.CurCanUseSkillIsAnger;

    public void ShowName() => mRoleHeadUIMono?.ShowSkillName(PropRoleInfoRecord.RoleName, IsSelfMainRole);

    /// <summary>The name of a skill stands above whoever uses it; the power of the crew and of great strays has a moment of its own.</summary>
    public override void OnUseNamedSkill(RecordSkill skill)
    {
        mRoleHeadUIMono?.ShowSkillName(skill.SkillName, IsSelfMainRole);
        HasUsedPower |= skill.SkillID == ActiveSkillID;
        if (IsSelfMainRole && skill.SkillID == ActiveSkillID || RoleType == ERoleType.MonsterBoss) UIMainFightSystem.Instance.ShowSkillMoment();
    }

    // ---- a number flies up for everything that happens
    const uint cDodged = 1107;
    public override void OnBeHit_CommonDamage(int hitNum, Character? srcChar) => _Hurt(hitNum, srcChar, EPopKind.Damage, 0.05f);
    public override void OnBeHit_CritDamage(int hitNum, Character? srcChar) => _Hurt(hitNum, srcChar, EPopKind.DamageCrit, 0.1f);
    void _Hurt(int hitNum, Character? srcChar, EPopKind kind, float pause)
    {
        if (GetOppositeTeam() is { } enemies && enemies.GetAllFighter().Count == 0) return;              // what the last one has thrown hurts nobody any more
        base.OnBeHit_CommonDamage(hitNum, srcChar);
        _Pop(hitNum.ToString(), kind);
        GetAvatarObj.Hold(pause);
        if (srcChar != null && MathF.Abs(srcChar.PropPosition.X - PropPosition.X) < cArmsLength) srcChar.GetAvatarObj.Hold(pause);
    }
    public override void OnBeHit_CommonCure(int hitNum) { base.OnBeHit_CommonCure(hitNum); _Pop(hitNum.ToString(), EPopKind.Cure); }
    public override void OnBeHit_CritCure(int hitNum) { base.OnBeHit_CommonCure(hitNum); _Pop(hitNum.ToString(), EPopKind.CureCrit); }
    public override void OnBeHit_Dodge() => _Pop(TableHelper.GetTextByYYBID(cDodged), EPopKind.Dodge);

    enum EPopKind { Damage, DamageCrit, Cure, CureCrit, Dodge }
    void _Pop(string text, EPopKind kind) => mRoleHeadUIMono?.CreatePopFight(text, $"PopObj{(IsSelfMainRole ? "MainRole" : "Enemy")}{kind}");
}
