using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Up to six invasion maps wait at the ship; a new one arrives on a random timer.</summary>
public sealed class RoomUpdateSystem : GameSystemBase
{
    public const int MAX_ALARM_MAP_NUM = 6;
    public static RoomUpdateSystem Instance => App.Current.Single<RoomUpdateSystem>();

    public void InitAlarmMapData(DBAlarmMapData[]? saved, long timestamp, int refreshTime) { }
    public DBAlarmMapData[] GetAlarmMapRefreshList() => [];
    public void SetAlarmMapIndex(int index) { }
    public void RemoveAlarmMapData() { }
    public void RefreshAllAlarmMapData() { }
    public bool IsFullAlarm() => default;
    public bool IsHasAlarm() => default;
    public bool IsCanRefreshAlarmMap() => default;
    public int GetAlarmLastTime() => default;
    public bool AddAlarmMapData() => default;
}
