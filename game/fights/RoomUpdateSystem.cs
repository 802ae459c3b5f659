/*
 * Keeps six map slots of the ship filled over time. SysUpdate looks about once a second; when the
 * running interval is over, _CheckAlarmMapComing fills free slots, draws the next interval, shows
 * the alarm and hands slots and timer to MainDataManager. Two events, an engine upgrade and
 * progress on the journey, can instead fill all six slots at once. SetAlarmMapIndex chooses a
 * slot, and RemoveAlarmMapData later frees it. A slot is free while its AlarmMapID is 0, and the
 * timer is evaluated only while there is a free one.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Up to six invasion maps wait at the ship; a new one arrives on a random timer, also while nobody plays.</summary>
public sealed class RoomUpdateSystem : GameSystemBase
{
    public static RoomUpdateSystem Instance => App.Current.Single<RoomUpdateSystem>();
    public const int MAX_ALARM_MAP_NUM = 6;
    const uint cCheckTime = 1000, cFirstAlarmMapID = 21, cFirstTrunkMapID = 101;        // milliseconds; map ids

    /// <summary>
    /// Holds exactly six slots, none of them null, whether they come from _Empty or from an
    /// accepted save; the loops and index checks rely on it.
    /// </summary>
    DBAlarmMapData[] mAlarmMapRefreshData = _Empty();
    long mAlarmMapTimestamp;                               // when the interval began; 0 while none runs
    int mAlarmMapRefreshTime, mCurFightAlarmMapIndex = -1;
    uint mTimeRecord, mSfxSoundId;                         // of the last check; of the last alarm

    /// <summary>
    /// Each slot needs an object of its own, because slots are changed in place; a shared one would
    /// fill all six together.
    /// </summary>
    static DBAlarmMapData[] _Empty() => [.. Enumerable.Range(0, MAX_ALARM_MAP_NUM).Select(_ => new DBAlarmMapData())];
    static int _Param(EParam param) => (int)TableHelper.GetParam(param);

    // ---- events
    public override void AddAllEvents()
    {
        // Either event can change whether a store is full, so both lead to the same redraw. The
        // loop variable is new in each round, so each handler keeps its own goods.
        foreach (var goods in Goods.Made)
            foreach (var change in (EventEnum[])[goods.Changed, goods.MostChanged!.Value]) Listen(change, _ => _ShowFull(goods));
        Listen(EventEnum.OnFinishRoomUpgrade, _OnRoomUpgradeFinished);
        Listen(EventEnum.MainUserExploreMapChanged, _OnExploreMapFinished);
    }
    static void _ShowFull(Goods goods)
    {
        if (!MainSceneSystem.Instance.IsInHomeScene()) return;
        foreach (var room in MainSceneSystem.Instance.GetAllRoomsList()!)
            if (room is ProductionRoom maker && maker.Goods == goods) maker.SetRoomProduceFullIcon(maker.IsStoreFull());
    }

    void _OnRoomUpgradeFinished(IEvent evt)
    {
        // Compares for equality, so only the upgrade that reaches AlarmLevel fills the slots; at
        // higher levels new maps are left to the timer.
        if (MainSceneSystem.Instance.GetRoomByID((uint)evt.GetParam1()!) is ShipEngineRoom engine
            && engine.RoomLevel == _Param(EParam.AlarmLevel) && IsCanRefreshAlarmMap())
            RefreshAllAlarmMapData();
    }
    void _OnExploreMapFinished(IEvent evt)
    {
        if (MainDataManager.Instance.GetTrunkExploreMapId() == cFirstTrunkMapID && IsCanRefreshAlarmMap()) RefreshAllAlarmMapData();
    }

    // ---- questions
    public DBAlarmMapData[] GetAlarmMapRefreshList() => mAlarmMapRefreshData;
    public bool IsFullAlarm() => Array.TrueForAll(mAlarmMapRefreshData, map => map.AlarmMapID != 0);
    public int AlarmCount { get { int count = 0; foreach (var map in mAlarmMapRefreshData) if (map.AlarmMapID != 0) count++; return count; } }
    public bool IsHasAlarm() => Array.Exists(mAlarmMapRefreshData, map => map.AlarmMapID != 0);
    public bool IsCanRefreshAlarmMap() =>
        MainSceneSystem.Instance.IsInHomeScene() && _Engine() is { } engine && engine.RoomLevel >= _Param(EParam.AlarmLevel)
            && MainDataManager.Instance.GetTrunkExploreMapId() != 0 && !IsFullAlarm();
    static Room? _Engine() => MainSceneSystem.Instance.GetAllRoomsList()?.Find(static room => room.RoomType == ERoomType.ShipEngineRoom);

    /// <summary>Seconds until the next map.</summary>
    public int GetAlarmLastTime() => mAlarmMapTimestamp == 0 ? 0 : (int)Math.Max(0, mAlarmMapRefreshTime - SavedTime.Since(ref mAlarmMapTimestamp));

    // ---- the timer
    public override void SysUpdate()
    {
        uint now = GameTimeSystem.xtimeGetTime();
        // Unsigned subtraction keeps working when the clock wraps: from 900 before the wrap to 200
        // after it gives 1100, which is over the limit.
        if (now - mTimeRecord <= cCheckTime) return;
        mTimeRecord = now;
        _CheckAlarmMapComing();
    }

    void _CheckAlarmMapComing()
    {
        // Leaves the timestamp alone, so time spent outside the home scene still counts as passed
        // at the next successful check.
        if (!IsCanRefreshAlarmMap()) return;
        if (mAlarmMapTimestamp == 0 || mAlarmMapRefreshTime == 0)
        {
            _RefreshAlarmMapTime(0);
            _UpdateAlarmMapDB();
            return;
        }
        // At least 1, since the loop below steps by this value and the remainder divides by it.
        long late = SavedTime.Since(ref mAlarmMapTimestamp) - mAlarmMapRefreshTime, longest = Math.Max(1, _Param(EParam.LongestAlarmWait));
        if (late < 0) return;
        // With a longest wait of 100 and 250 seconds late, due runs through 250, 150 and 50 and up
        // to three maps arrive. It stops early once no slot is free or no map can be made.
        for (long due = late; due >= 0 && AddAlarmMapData(); due -= longest) { }         // one more for each long wait in between
        // What the loop didn't use up counts towards the next interval, 50 seconds in that
        // example. With all slots full nothing is carried over.
        _RefreshAlarmMapTime(IsFullAlarm() ? 0 : (int)(late % longest));
        _ShowAlarm(true);
        _UpdateAlarmMapDB();
    }

    /// <param name="remainTime">seconds of the new interval that have passed already</param>
    void _RefreshAlarmMapTime(int remainTime)
    {
        int shortest = Math.Max(1, _Param(EParam.ShortestAlarmWait));
        mAlarmMapTimestamp = GameTimeSystem.GetCurTimestamp();
        // The upper bound of Next is exclusive, hence the + 1, and it is never below the shortest
        // wait, as Next throws when the bounds are reversed. With waits of 60 to 90 and 50 seconds
        // passed, 10 to 40 remain.
        mAlarmMapRefreshTime = Math.Max(0, App.Current.Random.Next(shortest, Math.Max(shortest, _Param(EParam.LongestAlarmWait)) + 1) - remainTime);
    }

    // ---- maps
    /// <summary>Puts one more map in any free place; false when there is none, or no map.</summary>
    public bool AddAlarmMapData()
    {
        int[] places = [.. Enumerable.Range(0, mAlarmMapRefreshData.Length).Where(place => mAlarmMapRefreshData[place].AlarmMapID == 0)];
        // The length is tested first, because indexing an empty array would throw.
        if (places.Length == 0 || GenerateAlarmMapData(places[App.Current.Random.Next(places.Length)]) == null) return false;
        UIExploreAlarmSystem.Instance.RefreshAlarmMapInfo();
        return true;
    }

    /// <summary>A fight from the surroundings of the player's own place on the journey, in another scene.</summary>
    public DBAlarmMapData? GenerateAlarmMapData(int index)
    {
        uint trunk = MainDataManager.Instance.GetTrunkExploreMapId();
        if (TableHelper.GetMapDataRecord(trunk) is not { } own) return null;
        var range = own.RuqinRange.Split('-');
        // Exactly two parts are accepted; a negative bound such as -3-5 splits into three and is
        // refused.
        if (range.Length != 2) { LoggerHelper.Error("入侵地图表数据配置错误：" + trunk); return null; }
        if (TableManager.sTableMapData.GetRecordByRandomRange(trunk, ConvertTools.StrToInt(range[0]), ConvertTools.StrToInt(range[1])) is not { } map)
        {
            LoggerHelper.Error("入侵地图表数据配置错误随机未找到：" + trunk);
            return null;
        }
        // Reached only when a map was found, so a failure leaves the slot as it was. The id
        // follows from the place: index 2 gives 23.
        var slot = mAlarmMapRefreshData[index];
        (slot.AlarmMapID, slot.RealMapID, slot.ToUseMapResName) = (cFirstAlarmMapID + (uint)index, map.MapID, AllCommonData.GetRandomRuQimName());
        _Register(slot);
        return slot;
    }
    /// <summary>Whether a saved map makes sense: any other could take the place of a map of the journey, or of the ship itself.</summary>
    internal static bool IsSound(DBAlarmMapData slot, int index) =>
        slot.AlarmMapID == 0
        || slot.AlarmMapID == cFirstAlarmMapID + index && TableManager.sTableMapData.AllMapDataRecord.Exists(map => map.MapID == slot.RealMapID)
        && AllCommonData.cRuQinMapName.Contains(slot.ToUseMapResName);
    /// <summary>
    /// Makes the slot's map known to the map table under its alarm id; loaded slots need this
    /// again, which InitAlarmMapData does.
    /// </summary>
    static void _Register(DBAlarmMapData slot) => TableManager.sTableMapData.AddNewRuQinMapRecord(slot.AlarmMapID, slot.RealMapID, slot.ToUseMapResName);

    /// <summary>
    /// Occupied slots are overwritten too. The state is handed over once, after the last slot,
    /// because GenerateAlarmMapData doesn't save.
    /// </summary>
    public void RefreshAllAlarmMapData()
    {
        _RefreshAlarmMapTime(0);
        for (int i = 0; i < MAX_ALARM_MAP_NUM; i++) GenerateAlarmMapData(i);
        _ShowAlarm(true);
        _UpdateAlarmMapDB();
    }

    public void SetAlarmMapIndex(int index) => mCurFightAlarmMapIndex = index;

    /// <summary>Frees the place of the chosen map, whose fight was won.</summary>
    public void RemoveAlarmMapData()
    {
        if (mCurFightAlarmMapIndex is < 0 or >= MAX_ALARM_MAP_NUM) return;
        // Must come before ClearData, after which IsFullAlarm is false; the old timestamp would
        // then count the whole standstill as lateness and bring new maps at once.
        if (IsFullAlarm()) _RefreshAlarmMapTime(0);        // the timer stood still while there was no room
        mAlarmMapRefreshData[mCurFightAlarmMapIndex].ClearData();
        mCurFightAlarmMapIndex = -1;
        _ShowAlarm(false);
        _UpdateAlarmMapDB();
    }

    /// <summary>
    /// Call it after the slots have changed, since it reads them. Removing a map stops the sound
    /// only when it was the last one.
    /// </summary>
    void _ShowAlarm(bool arrived)
    {
        _Engine()?.SetRoomAlarmVisible(IsHasAlarm());
        if (!IsHasAlarm()) SoundSystem.Instance.StopSfxByID(mSfxSoundId, 0);
        else if (arrived) mSfxSoundId = SoundHelper.PlaySound_UIAlarm();
    }

    // ---- save
    public void InitAlarmMapData(DBAlarmMapData[]? saved, long timestamp, int refreshTime)
    {
        // A save of another length or with a null slot is dropped together with its timer; the
        // zeros make the next check start a new interval. An accepted array is used itself, not
        // copied.
        bool usable = saved is { Length: MAX_ALARM_MAP_NUM } && !Array.Exists(saved, map => map == null);
        (mAlarmMapRefreshData, mAlarmMapTimestamp, mAlarmMapRefreshTime) = usable ? (saved!, timestamp, refreshTime) : (_Empty(), 0, 0);
        foreach (var slot in mAlarmMapRefreshData) if (slot.AlarmMapID != 0) _Register(slot);
    }
    void _UpdateAlarmMapDB() => MainDataManager.Instance.OnAlarmMapChange(mAlarmMapRefreshData, mAlarmMapTimestamp, mAlarmMapRefreshTime);
}
