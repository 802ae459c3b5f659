namespace Orvelund.Game;

/// <summary>A room that fills its buffer hour by hour, also while nobody plays. A tap takes it into the ship's store.</summary>
public abstract class ProductionRoom : HomeRoomBase
{
    const int PRODUCE_UPDATE_TIME = 60, GET_RES_UPDATE_TIME = 60;        // seconds between two credits; until the sign shows again
    const uint cTickTime = 1000;                           // milliseconds
    internal const float cLittle = 0.1f;                   // of what the room can keep

    float mProductValue;                                   // made and not collected yet
    long mProduceTimestamp, mGetResTimestamp, mProductSpeedupTimestamp;
    uint mProductSpeedupTimes, mTimeRecord;

    public Goods Goods => Kind!.Makes!;
    public RecordRoomProduce? GetCurRoomRecord => mCurRecord as RecordRoomProduce;
    public float ProductValue { get => mProductValue; set { mProductValue = value; SaveProductDataChanged(); } }
    public uint ProductSpeedupTimes { get => mProductSpeedupTimes; set { mProductSpeedupTimes = value; SaveSpeedUpDataChanged(); } }
    public float MergeLevelRate => mRoomCurMergeLevel switch { 2 => 1.05f, 3 => 1.1f, _ => 1 };

    // ---- numbers
    /// <summary>What the room alone makes in an hour at some level: merged rooms make a little more than their parts did.</summary>
    public float GetRate(RecordRoomProduce level) => level.Efficiency * mRoomCurMergeLevel * MergeLevelRate;
    /// <summary>Units an hour: the room and everybody who works in it.</summary>
    public virtual float GetProduceRate()
    {
        float rate = mAttrContainer.GetAttrFloatValue(Goods.Rate);
        foreach (var dweller in GetInRoomDweller()!) rate += dweller.PropAttrContainer.GetAttrFloatValue(Goods.Rate);
        return rate;
    }
    public virtual float GetProductLimit() => mAttrContainer.GetAttrFloatValue(Goods.RoomLimit);
    public virtual float GetStoreLimit() => mAttrContainer.GetAttrFloatValue(Goods.StoreLimit);
    public override EAttribute GetRoomSpecialState() => Goods.Rate;

    public override void InitRoomRecord()
    {
        base.InitRoomRecord();
        _SetAttributes();
        if (RoomDBData is not { } saved) return;
        (mProductValue, mProduceTimestamp) = (saved.ProductValue, saved.ProductTimestamp != 0 ? saved.ProductTimestamp : GameTimeSystem.GetCurTimestamp());
        (mProductSpeedupTimes, mProductSpeedupTimestamp) = saved.ProductSpeedupTimestamp != 0
            ? (saved.ProductSpeedupTimes, saved.ProductSpeedupTimestamp) : (_DailySpeedups(), GameTimeSystem.GetCurTimestamp());
    }
    void _SetAttributes()
    {
        if (GetCurRoomRecord is not { } row) return;
        mAttrContainer.SetAttrFloatValue(Goods.Rate, GetRate(row), 1);
        mAttrContainer.SetAttrFloatValue(Goods.RoomLimit, row.ProduceLimit, mRoomCurMergeLevel);
        mAttrContainer.SetAttrFloatValue(Goods.StoreLimit, row.StockLimit, mRoomCurMergeLevel);
    }
    public override void OnRoomLevelChanged()
    {
        base.OnRoomLevelChanged();
        _RestartProduction();
        _SetAttributes();
    }
    public override void OnRoomMergeLevelChanged()
    {
        base.OnRoomMergeLevelChanged();
        _RestartProduction();
    }
    /// <summary>Ends the upgrade. When the builders left in the night, the room has worked since then.</summary>
    public override void FinishUpgrade()
    {
        long since = _UpgradeOverTime();
        base.FinishUpgrade();
        mProduceTimestamp -= since;
    }
    void _RestartProduction()
    {
        (mTimeRecord, mProduceTimestamp) = (0, GameTimeSystem.GetCurTimestamp());
        SaveProductDataChanged();
    }

    // ---- making
    public override void RunFrame()
    {
        base.RunFrame();
        uint now = GameTimeSystem.xtimeGetTime();
        if (now - mTimeRecord <= cTickTime) return;
        mTimeRecord = now;
        if (!IsUpgrading()) _UpdateProductValue();
        _UpdateProductSpeedUpTimes();
    }

    /// <summary>Credits all time since the last credit, be it a minute or a month. Time with a full buffer is lost.</summary>
    void _UpdateProductValue()
    {
        long passed = SavedTime.Since(ref mProduceTimestamp);
        if (passed < PRODUCE_UPDATE_TIME) return;
        if (mProductValue < GetProductLimit()) mProductValue = Math.Min(mProductValue + GetProduceRate() / 3600 * passed, GetProductLimit());
        mProduceTimestamp += passed;
        SaveProductDataChanged();
        bool waited = IsCanCollect();
        InitRoomProduceIcon();
        if (!waited && IsCanCollect()) SoundHelper.PlaySound_RoomResReady();
    }

    /// <summary>Credits all that it has made until now, also while the machine slept: the room that comes in its place takes that.</summary>
    public override void DestroySelf()
    {
        _UpdateProductValue();
        base.DestroySelf();
    }

    // ---- collecting
    /// <summary>Sees to it that there is something to fetch, when the guide shows how goods are fetched.</summary>
    public void ShowFirstGoods(float least)
    {
        if (mProductValue < least) ProductValue = least;
        mGetResTimestamp = 0;
        InitRoomProduceIcon();
    }

    public override void InitRoomProduceIcon()
    {
        if (!IsRoomInState(ERoomState.Idle)) return;
        SetRoomProduceFullIcon(IsStoreFull());
        mRoomUIMono?.SetProduceShare(mProductValue / GetProductLimit());
        if (mProductValue < 1) OnRoomProduceIconHide();    // the store takes whole units only
        else if (SavedTime.Since(ref mGetResTimestamp) >= GET_RES_UPDATE_TIME) OnRoomProduceIconShow();
    }

    /// <summary>Holds only a little: nobody has to come for it.</summary>
    public bool IsLittle => mProductValue < GetProductLimit() * cLittle;
    /// <summary>Something waits here, and the store has a place for it.</summary>
    public bool IsCanCollect() => IsRoomProduceIconShow() && !IsStoreFull();

    public override void OnRoomClick()
    {
        base.OnRoomClick();
        if (!IsRoomProduceIconShow()) return;
        if (IsStoreFull())
        {
            UIFloatTextSystem.AddPopupTextYYBID(Goods.FullText);
            return;
        }
        float amount = MathF.Floor(Math.Min(mProductValue, GetStoreSpace()));
        if (!AddToStore(amount)) return;
        SubProductValue(amount);
        OnRoomShowResGetAnim((uint)amount);
        ShowEffect(Goods.Taken);
        SoundHelper.PlaySound_GetRes();
    }

    public void SubProductValue(float subValue)
    {
        if (mProductValue >= GetProductLimit()) mProduceTimestamp = GameTimeSystem.GetCurTimestamp();        // a full room begins anew
        mProductValue -= subValue;
        if (mProductValue < 1) mGetResTimestamp = GameTimeSystem.GetCurTimestamp();
        SaveProductDataChanged();
        InitRoomProduceIcon();
    }

    public bool AddToStore(float amount) => MainDataManager.Instance.AddRes(Goods, amount, true);
    public bool IsStoreFull() => _Store() >= _StoreMax();
    float _Store() => MainDataManager.Instance.GetItemNum(Goods);
    float _StoreMax() => MainDataManager.Instance.GetItemMaxNum(Goods.Item);

    // ---- fast-forward, a few times a day
    const uint cBuildersInside = 11117, cUsedUp = 11118, cHurriesAlready = 11119, cStoresFull = 11120;

    /// <summary>The text that says why it can't be used now; 0 when it can.</summary>
    public uint GetSpeedupRefusal() =>
        IsRoomInState(ERoomState.Upgrading) ? cBuildersInside
        : mProductSpeedupTimes == 0 ? cUsedUp
        : IsRoomInState(ERoomState.FastForward) ? cHurriesAlready
        : IsStoreFull() ? cStoresFull : 0;
    public float GetHurriedWork() => TableHelper.GetParam(EParam.FastForwardHours) * GetProduceRate();
    public float GetStoreSpace() => Math.Max(0, _StoreMax() - _Store());
    public void Speedup()
    {
        if (mProductSpeedupTimes == 0) return;
        mProductSpeedupTimes--;
        SaveSpeedUpDataChanged();
        ChangeRoomState(ERoomState.FastForward);
    }
    void _UpdateProductSpeedUpTimes()
    {
        SavedTime.Since(ref mProductSpeedupTimestamp);
        if (mProductSpeedupTimestamp >= GameTimeSystem.GetTodayTimestamp()) return;
        (mProductSpeedupTimes, mProductSpeedupTimestamp) = (_DailySpeedups(), GameTimeSystem.GetCurTimestamp());
        SaveSpeedUpDataChanged();
    }
    static uint _DailySpeedups() => (uint)TableHelper.GetParam(EParam.DailyFastForwards);

    // ---- save
    public void SaveProductDataChanged()
    {
        if (RoomDBData is not { } saved) return;
        (saved.ProductValue, saved.ProductTimestamp) = (mProductValue, mProduceTimestamp);
        SaveDataChanged();
    }
    public void SaveSpeedUpDataChanged()
    {
        if (RoomDBData is not { } saved) return;
        (saved.ProductSpeedupTimes, saved.ProductSpeedupTimestamp) = (mProductSpeedupTimes, mProductSpeedupTimestamp);
        SaveDataChanged();
    }
}
