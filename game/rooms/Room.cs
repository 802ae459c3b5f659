using System.Diagnostics.CodeAnalysis;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One room on the grid: its kind and level, its save record, its state and its neighbours.</summary>
public abstract partial class Room : GridElement
{
    protected RecordRoomData mRoomRecord = new();
    protected DBRoomData? mDBSaveRoomData;                 // rooms of fight maps have none
    protected uint mRoomCurLevel, mRoomCurMergeLevel = 1;
    protected ERoomType mRoomType;
    GridPos mGridPosition = new(0, 0);
    GridPos? mReconstructOrginPos;                         // where it stood when the ship was saved last; only while rooms are being moved
    public Room? mRightRoom, mLeftRoom, mUpRoom, mDownRoom;              // up and down only from lift to lift
    public GridElement? mLeftGridElement, mRightGridElement;

    protected Room()
    {
        mObjType = EObjectType.Room;
        mStates = [new RoomStateIdle(this), new RoomStateBuilding(this), new RoomStateUpgrading(this),
            new RoomStateFastForward(this), new RoomStateReconstruct(this)];
    }

    public ERoomType RoomType => mRoomType;
    public RoomKind? Kind => RoomKind.Of(mRoomType);
    public RecordRoomData GetRecordRoom => mRoomRecord;
    public DBRoomData? RoomDBData => mDBSaveRoomData;
    public bool IsTested { get; set; }                     // the search for the way to the entrance has been here

    public uint RoomLevel
    {
        get => mRoomCurLevel;
        set { mRoomCurLevel = value; SaveDataChanged(); OnRoomLevelChanged(); }
    }
    public uint MergeLevel
    {
        get => mRoomCurMergeLevel;
        set { mRoomCurMergeLevel = value; SaveDataChanged(); OnRoomMergeLevelChanged(); }
    }
    public GridPos GridPosition
    {
        get => mGridPosition;
        set { mGridPosition = value; if (!IsInReconstrcut) SaveDataChanged(); }
    }

    /// <summary>People work or learn here. In other rooms they rest.</summary>
    public bool IsWork => this is ProductionRoom || Kind is { Teaches.Length: > 0 };
    /// <summary>Whether the level is told. Lifts have one too, but nobody needs to know it.</summary>
    public bool IsLevelShown => mRoomCurLevel > 0 && Kind is { IsPlain: false };

    // ---- creation, save and removal
    public void InitDBSaveData(DBRoomData saved)
    {
        mDBSaveRoomData = saved;
        mGridPosition = new(saved.PosRow, saved.PosCol);
        (mRoomCurLevel, mRoomCurMergeLevel) = (saved.RoomLevel, saved.RoomMergeLevel);
    }

    /// <summary>A new room begins as an upgrade from level 0 to 1.</summary>
    public void InitDBSaveDataNew(ERoomType type, uint mergeLv)
    {
        (mRoomType, mRoomCurMergeLevel) = (type, mergeLv);
        mDBSaveRoomData = new()
        {
            RoomType = (uint)type,
            RoomLevel = mRoomCurLevel,
            RoomMergeLevel = mergeLv,
            TarRoomLevel = 1,
            UpgradeTimestamp = GameTimeSystem.GetCurTimestamp()
        };
        MainDataManager.Instance.OnAddRoom(this);
    }

    public virtual void SetRoomData(uint roomRecordID)
    {
        if (TableHelper.GetRoomDataRecord(roomRecordID) is not { } record) return;
        mRoomRecord = record;
        mGridElementShape = new(record.RoomRowNum, record.RoomColNum);
        mRoomType = record.GetRoomType();
        InitRoomRecord();
        LoadObjResource(record.RoomResourceName);
    }
    public virtual void InitRoomRecord() { }
    public virtual void InitFightRoomDataCfg(FightRoomConfig config) { }

    public void SaveDataChanged()
    {
        if (mDBSaveRoomData is not { } saved) return;
        var place = mReconstructOrginPos ?? mGridPosition; // a move that the player has not saved must not reach the file
        (saved.RoomType, saved.RoomLevel, saved.RoomMergeLevel) = ((uint)mRoomType, mRoomCurLevel, mRoomCurMergeLevel);
        (saved.PosRow, saved.PosCol, saved.HasRoleList) = (place.RowX, place.ColY, GetHasInDwellers() ?? []);
        MainDataManager.Instance.OnRoomDataChanged(this);
    }

    /// <summary>Removes the room for good: merged and separated rooms make place for new ones.</summary>
    public virtual void DestroySelf()
    {
        MainDataManager.Instance.OnDeleteRoom(this);
        mDBSaveRoomData = null;                            // its people leave it later; that is no change of the save
        ConstructionSystem.Instance.RemoveRoom(this);
        PropIsNeedDelete = true;
    }
    public virtual void OnRoomMergeLevelChanged() => MainDataManager.Instance.RefreshMaxResData(mRoomType);
    public virtual void OnRoomLevelChanged() => MainDataManager.Instance.RefreshMaxResData(mRoomType);

    public override void RunFrame()
    {
        base.RunFrame();
        m_currentState?.UpdateState();
    }
    public override void ClearObjData()
    {
        m_currentState?.Cleanup();
        _SetLastingEffect(ERoomEffect.None);
        base.ClearObjData();
        _RemoveBuildingAnim();
        mRoomUIMono = null;
    }

    protected override void _OnObjResLoadFinish()
    {
        mRoomUIMono = (mEngObj as EngineRoomSection)?.GetRoomUI();
        SetWidgetReference();
        mBuildingMono?.Node.SetParent(PropEngineObj?.PropTransform);     // it may have come first
        CreateRandomPos();
        CalculateInnerPaths();
        ConstructionSystem.Instance.OnRoomResourceLoadFinish(this);
        mRoomUIMono?.SetRoomSelected(MainSceneSystem.Instance.GetCurHomeScene()?.GetCurSelectedRoom() == this);
        switch (GetCurRoomState())
        {
            case ERoomState.Idle: InitRoomProduceIcon(); break;
            case ERoomState.Upgrading: OnRoomBuildIconShow(); AddUpgradingEffect(); break;
            case ERoomState.FastForward: OnRoomSpeedupIconShow(); break;
        }
    }

    /// <summary>Takes something that the room shows beside its own model; what arrives after the room has gone is thrown away.</summary>
    /// <returns>whether it is there, and the room still is</returns>
    bool _Accept([NotNullWhen(true)] Node? model, string name)
    {
        if (model == null) LoggerHelper.Error("加载房间资源失败，房间资源名： " + name);
        else if (PropTempID == cNoID) { model.Destroy(); LoggerHelper.Info("创建完成的时候，对象已经删除了"); }
        else return true;
        return false;
    }

    /// <summary>The area for touches moves along when the room takes another place.</summary>
    public override void OnAttachedToGrid() { if (IsLoadObjResFinish()) SetWidgetReference(); }

    // ---- states
    readonly RoomState[] mStates;
    RoomState? m_currentState;

    public void ChangeRoomState(ERoomState state) => ChangeRoomStateByState(GetRoomStateByType(state));
    public void ChangeRoomStateByState(RoomState? next)
    {
        if (next == null) return;
        var previous = m_currentState;
        previous?.Exit(next);
        m_currentState = next;
        next.Enter(previous);
    }

    /// <summary>Back to what the room does when nothing special happens. An upgrade goes on after the ship was rearranged.</summary>
    public void ChangeToPreState() => ChangeRoomState(
        ConstructionSystem.Instance.IsInReconstructMode ? ERoomState.Reconstructing : IsUpgrading() ? ERoomState.Upgrading : ERoomState.Idle);

    public bool IsRoomInState(ERoomState state) => m_currentState?.Type == state;
    public ERoomState GetCurRoomState() => m_currentState?.Type ?? ERoomState.None;
    public virtual RoomState? GetRoomStateByType(ERoomState state) => Array.Find(mStates, s => s.Type == state);

    // ---- rearranging and separating
    public bool IsInReconstrcut => mReconstructOrginPos != null;
    public GridPos? GetReconstrcutOgrinPos() => mReconstructOrginPos;
    public bool IsReconstrcutHasPosChanged() => mReconstructOrginPos != null && mReconstructOrginPos != mGridPosition;
    public void OnEnterReconstructMode() => mReconstructOrginPos = mGridPosition;
    public void OnExitReconstructMode() => mReconstructOrginPos = null;
    public void OnSaveReconstructChanged()
    {
        mReconstructOrginPos = mGridPosition;
        SaveDataChanged();
    }

    public bool IsShowingSeparateTip { get; private set; }
    public bool IsCanSeparate() => mRoomCurMergeLevel > 1;
    public void ShowCanSeparateTip() { IsShowingSeparateTip = true; OnRoomSelected(); }
    public void HideCanSeparateTip() { IsShowingSeparateTip = false; OnRoomUnselected(); }
}
