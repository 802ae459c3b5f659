using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The maps. Strays that come to visit bring a map of their own, which is found by its number but stands in no list.</summary>
public sealed class TableMapData() : UniqueTable<RecordMapData, uint>("MapData", row => row.MapID)
{
    readonly Dictionary<uint, RecordMapData> visits = [];
    public List<RecordMapData> AllMapDataRecord => Rows;
    public void ReadVisits() { foreach (var visit in visits.Values) visit.LoadYYBText(); }

    public override RecordMapData? FindRecord(uint mapId) => visits.GetValueOrDefault(mapId) ?? base.FindRecord(mapId);

    public void AddNewRuQinMapRecord(uint newRecID, uint useRecordMapID, string toUseResName)
    {
        if (FindRecord(useRecordMapID) is not { } used) { LoggerHelper.Error("需要使用的入侵关卡数据不存在！"); return; }
        var map = new RecordMapData();
        used.CopyData(map);
        (map.LevelType, map.MapID, map.ResourceName, map.StartMovieID, map.SuccessMovieID) = (RecordMapData.cVisit, newRecID, toUseResName, 0, 0);
        visits[newRecID] = map;
    }

    public void RemoveNewRuQinMapRec(uint newRecID) => visits.Remove(newRecID);

    /// <summary>A map at most so many rows before or after this one.</summary>
    public RecordMapData? GetRecordByRandomRange(uint curID, int rangeMin, int rangeMax)
    {
        int place = Rows.FindIndex(row => row.MapID == curID);
        if (place < 0) { Missing(curID); return null; }
        long drawn = App.Current.Random.NextInt64((long)place - rangeMin, Math.Max((long)place + rangeMax, (long)place - rangeMin) + 1);
        return Rows[(int)Math.Clamp(drawn, 0, Rows.Count - 1)];
    }
}
