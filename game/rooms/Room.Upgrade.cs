using Orvelund.Engine;

namespace Orvelund.Game;

// An upgrade, the building of a room included, runs by the clock on the wall and lives in the save record: it goes on while nobody plays.
public abstract partial class Room
{
    const float cBuildingTime = 2, cSpeedupTime = 2;       // seconds of the two animations
    Node? mUpgradingModelObj;
    bool mIsUpgradingModelLoading, mSetUpgradeFinish;
    float mCurBuildingUseTime, mCurSpeedupUseTime;
    RoomBuildingMono? mBuildingMono;

    public bool IsUpgrading() => mDBSaveRoomData is { } saved && saved.RoomLevel < saved.TarRoomLevel;

    /// <summary>Begins the upgrade to the next level. The caller has checked the conditions and paid.</summary>
    public void StartUpgrade()
    {
        if (mDBSaveRoomData is not { } saved) return;
        (saved.TarRoomLevel, saved.UpgradeTimestamp) = (mRoomCurLevel + 1, GameTimeSystem.GetCurTimestamp());
        SaveDataChanged();
        ChangeRoomState(ERoomState.Upgrading);
    }

    public virtual void InitRoomUpgrade()
    {
        mSetUpgradeFinish = false;
        if (IsUpgrading()) AddUpgradingEffect(); else ChangeToPreState();
    }
    public virtual bool UpdateUpgrading() => mSetUpgradeFinish || _UpgradeUseTime() >= GetUpgradeTime();
    public void SetUpgradeFinish() => mSetUpgradeFinish = true;
    public int GetUpgradeLastTime() => (int)Math.Max(0, GetUpgradeTime() - _UpgradeUseTime());
    /// <summary>Seconds since the running upgrade has ended; 0 for one that is paid to its end.</summary>
    protected long _UpgradeOverTime() => mSetUpgradeFinish ? 0 : Math.Max(0, _UpgradeUseTime() - GetUpgradeTime());
    long _UpgradeUseTime() => mDBSaveRoomData is { } saved ? SavedTime.Since(ref saved.UpgradeTimestamp) : 0;

    public virtual void FinishUpgrade()
    {
        ShowEffect(mSetUpgradeFinish ? ERoomEffect.FinishedFree : ERoomEffect.Finished);
        mSetUpgradeFinish = false;
        RoomLevel++;
        ChangeToPreState();
        mRoomUIMono?.ShowBuildFinishedAnim();
        RemoveUpgradingEffect();
    }

    // ---- what the next level asks for; kinds with a table of levels know it
    public virtual uint GetUpgradeLevelCondition() => 0;
    public virtual List<RoomUpgradeCondition>? GetUpgradeCondition() => null;
    public virtual List<RoomUpgradeCost>? GetUpgradeCost() => null;
    public virtual int GetUpgradeTime() => 0;
    public virtual uint GetUpgradeExp() => 0;
    public virtual bool IsMaxLevel() => true;

    /// <summary>"type_level_count;…"; an entry of another form is skipped.</summary>
    protected static List<RoomUpgradeCondition>? _ParseUpgradeCondition(string text) =>
        _Parse(text, 3, n => new RoomUpgradeCondition(n[0], n[1], n[2]));
    /// <summary>"item_count;…" for each merged part of the room.</summary>
    protected List<RoomUpgradeCost>? _ParseUpgradeCost(string text) =>
        _Parse(text, 2, n => new RoomUpgradeCost(n[0], n[1] * mRoomCurMergeLevel));

    static List<T>? _Parse<T>(string text, int fields, Func<uint[], T> make) => text == "" ? null : [.. ConvertTools.StrToGroups(text, fields).Select(make)];

    // ---- the scaffold
    protected void AddUpgradingEffect()
    {
        if (!IsLoadObjResFinish() || mUpgradingModelObj != null || mIsUpgradingModelLoading) return;
        mIsUpgradingModelLoading = true;
        var name = AllCommonData.GetRoomUpgradingEffectName(mRoomRecord.RoomColNum);
        ResourceSystem.Instance.LoadRoomRes(name, model =>
        {
            mIsUpgradingModelLoading = false;
            if (!_Accept(model, name)) return;
            if (!IsUpgrading()) model.Destroy();           // done before the scaffold came
            else (mUpgradingModelObj = model).SetParent(GetRoomSectionMono()!.UpgradingEffectPos);
        });
    }
    void RemoveUpgradingEffect()
    {
        mUpgradingModelObj?.Destroy();
        mUpgradingModelObj = null;
    }

    // ---- the building animation alone
    public void LoadBuildingAnim()
    {
        mCurBuildingUseTime = 0;
        var name = RoomBuildingMono.Template(mRoomRecord.RoomColNum);
        ResourceSystem.Instance.LoadRoomHelpRes(name, model =>
        {
            if (!_Accept(model, name)) return;
            mBuildingMono = model.Get<RoomBuildingMono>();
            if (mBuildingMono == null) { model.Destroy(); LoggerHelper.Error("角色对象的RoomBuildingMono组件加载失败： " + name); }
            else model.SetParent(PropEngineObj?.PropTransform);
        });
    }
    public virtual bool UpdateBuilding() => (mCurBuildingUseTime += App.Current.Clock.Step) >= cBuildingTime;
    public void FinishBuildingAnim()
    {
        _RemoveBuildingAnim();
        ChangeRoomState(ERoomState.Idle);
    }
    void _RemoveBuildingAnim()
    {
        mBuildingMono?.Node.Destroy();
        mBuildingMono = null;
    }

    // ---- the fast-forward of production rooms
    public void StartSpeedup() => mCurSpeedupUseTime = 0;
    public virtual bool UpdateSpeedup() => (mCurSpeedupUseTime += App.Current.Clock.Step) >= cSpeedupTime;
    public void FinishSpeedup(uint value)
    {
        OnRoomShowResGetAnim(value);
        ChangeToPreState();
    }
    public bool IsSpeedup() => IsRoomInState(ERoomState.FastForward);
}
