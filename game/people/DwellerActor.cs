namespace Orvelund.Game;

/// <summary>A crew member at home: works in a room, recovers, and keeps everything in the save. What it learns stands beside.</summary>
public sealed partial class DwellerActor : Character
{
    bool mIsHas, mIsNeedRecoverHp;
    uint mFighterIndex;
    long mLastRecoverTimePos;                              // a stamp: a machine that sleeps heals too
    DwellerPosition? mDwellerPosition;

    public DwellerActor() : base(EObjectType.DwellerActor) { }

    public DwellerPosition? CurPosition => mDwellerPosition;

    /// <summary>The goods of which this one makes most.</summary>
    public Goods BestGoods => Goods.Made.MaxBy(goods => PropAttrContainer.GetAttrFloatValue(goods.Rate))!;

    /// <summary>Belongs to the crew. Until then it waits at the gangway.</summary>
    public bool PropIsHas
    {
        get => mIsHas;
        set
        {
            mIsHas = value;
            SaveDataChanged();
            MainDataManager.Instance.RefreshHasRoleData();
            _ShowNewRole();
        }
    }
    public uint PropFighterIdx
    {
        get => mFighterIndex;
        set
        {
            mFighterIndex = value;
            SaveDataChanged();
            MainDataManager.Instance.RefreshFightRoleData();
        }
    }

    // ---- save
    public void InitDBSaveData(DBRoleData tarRoleData)
    {
        mSaveedRoleData = tarRoleData;
        tarRoleData.ActiveSkillLevel = Math.Max(1, tarRoleData.ActiveSkillLevel);
        tarRoleData.FightAttrLevel = Math.Max(1, tarRoleData.FightAttrLevel);
        tarRoleData.ProduceAttrLevel = Math.Max(1, tarRoleData.ProduceAttrLevel);
        mToUseCurHp = Math.Max(1, tarRoleData.CurHp);
    }

    public void InitDBSaveDataNew(uint roleID)
    {
        InitDBSaveData(new DBRoleData(mIsHas, roleID, 1) { FighterIndex = mFighterIndex });
        MainDataManager.Instance.OnAddRole(this);
    }

    public void InitDwellerRoleData(uint roleID)
    {
        InitCharacterData(roleID, mSaveedRoleData!.RoleLevel);
        (mIsHas, mFighterIndex) = (mSaveedRoleData.IsHas, mSaveedRoleData.FighterIndex);
        LoadObjResource(PropRoleInfoRecord.ModelResPath);
        StartRecoverHp();
    }

    public void SaveDataChanged()
    {
        if (mSaveedRoleData is not { } saved) return;
        (saved.IsHas, saved.FighterIndex, saved.RoleLevel) = (mIsHas, mFighterIndex, GetCurLevel());
        if (mActiveSkillData != null) saved.ActiveSkillLevel = (uint)mActiveSkillData.CurLevel;
        saved.PassiveSkillLevel = [.. mPassiveSkillDataList.Select(data => (uint)data.CurLevel)];
        (saved.FightAttrLevel, saved.ProduceAttrLevel) = (mStrengthenFightLevel, mStrengthenProduceLevel);
        MainDataManager.Instance.OnRoleDataChanged(this);
    }

    protected override void OnAddCurHp()
    {
        if (mSaveedRoleData == null) return;
        mSaveedRoleData.CurHp = GetCurHpInt();             // rounded down, nobody would ever set out rested
        MainDataManager.Instance.OnRoleCurHpChanged(mSaveedRoleData);
    }

    // ---- recovery
    public void StartRecoverHp()
    {
        mLastRecoverTimePos = GameTimeSystem.GetCurTimestamp();
        mIsNeedRecoverHp = !IsHpFull();
    }
    public void EndRecoverHp()
    {
        mIsNeedRecoverHp = false;
        HideHpUI();
    }

    public override void RunFrame()
    {
        base.RunFrame();
        if (!mIsNeedRecoverHp || SavedTime.Since(ref mLastRecoverTimePos) is not (> 0 and var seconds)) return;
        mLastRecoverTimePos += seconds;
        AddCurHp((int)Math.Min(int.MaxValue, seconds * (double)BattleFormula.ParamHomeRevoverHp));
        mRoleHeadUIMono?.RefreshCharacteHp();
        if (IsHpFull()) EndRecoverHp();
    }

    // ---- rooms
    public override bool AssignToRoom(Room targetRoom, EMovementMode mode)
    {
        if (targetRoom.GetFirstAvailablePoint() is not { } spot)
        {
            LoggerHelper.Error($"AssignToRoom: Error dweller coul'd be added RoomDwellerPosition == null  targetRoomid: {targetRoom.PropTempID} {targetRoom.PropName}");
            return false;
        }
        SetLocation(spot);
        WorkingRoom = targetRoom;
        mIsReturning = false;
        if (targetRoom.RoomType != ERoomType.BigLand && !mIsHas)
        {
            PropIsHas = true;
            EventDispatcher.TriggerEvent(EventEnum.OnDwellerNumChanged);
        }
        if (spot.GetDwellerPathNode() is { } node) SetTarget(node, mode);
        ChangeState(ECharacterState.Moving);
        _ReadLesson();                                     // one that was begun before can be paid to its end on the way
        return true;
    }

    public void SetLocation(DwellerPosition? pos)
    {
        if (pos == null) return;
        LeaveLocation();
        pos.CurDwellerActor = this;
        mDwellerPosition = pos;
    }
    public void LeaveLocation() { if (mDwellerPosition?.CurDwellerActor == this) mDwellerPosition.SetToEmpty(); }

    /// <summary>The room that made goods with their help, before they were sent elsewhere.</summary>
    public ProductionRoom? LeftWork { get; private set; }

    public void UnassignFromWorkingRoom()
    {
        if (WorkingRoom is ProductionRoom work) LeftWork = work;
        WorkingRoom?.UnassignDweller(this);
        WorkingRoom = null;
    }
    public bool UnassignedFromRoom(Room targetRoom)
    {
        if (targetRoom != WorkingRoom) return false;
        LeaveLocation();
        WorkingRoom = null;
        return true;
    }

    public void ResetNodePosition() { if (ObjCurrentPathNode != null) PropPosition = ObjCurrentPathNode.NodePosition; }

    /// <summary>In the own room, not on the way or on a visit.</summary>
    public bool IsAtHome => IsInState(ECharacterState.Idle) || IsInState(ECharacterState.Upgrading);

    /// <summary>Cheers, unless there is something else to do: something in the room is done.</summary>
    public void Rejoice() { if (PropStateMachine.CharacterIdle.IsFree) PlayAnim(EAnimState.Cheer); }

    /// <summary>Has left the own room for a while, or comes back from there: a call reaches them.</summary>
    public bool IsOnWalk => IsInState(ECharacterState.Wandering) || mIsReturning && IsInState(ECharacterState.Moving);
    bool mIsReturning;

    /// <summary>Back to the own place, from wherever.</summary>
    public void ReturnToWork(EMovementMode mode)
    {
        mIsReturning = true;
        ChangeState(ECharacterState.Moving);
        if (mDwellerPosition?.GetDwellerPathNode() is { } node) SetTarget(node, mode); else ChangeState(ECharacterState.Idle);
    }

    public override void OnArrivalNodePos()
    {
        if (IsInState(ECharacterState.Wandering)) PropStateMachine.CharacterWandering.OnArrived();
        else ChangeState(IsUpgrading() ? ECharacterState.Upgrading : ECharacterState.Idle);
    }

    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        if (mIsFaceRight) SetFacingRight(); else SetFacingLeft();
        _ShowNewRole();
    }
    void _ShowNewRole() { if (mIsHas) mRoleHeadUIMono?.HideNewRoleTip(); else mRoleHeadUIMono?.ShowNewRoleTip(); }
}
