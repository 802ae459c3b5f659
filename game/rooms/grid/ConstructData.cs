namespace Orvelund.Game;

/// <summary>A kind of room that the ship may get: its price, and what still stands in its way.</summary>
public sealed class ConstructData
{
    public required RecordRoomData record;
    public uint buildExp, buildCostId, buildCostNum, buildTime;
    public uint unlockLevel;                               // level of the bridge that allows it, or one more of it; 0: no lock
    public bool isMaxBuildNum;                             // the ship has all that it may ever have
    public uint count;
    public uint? limit;

    public ItemCost Cost => new(buildCostId, buildCostNum);
    public bool IsOpen => unlockLevel == 0 && !isMaxBuildNum;
    const uint cPlenty = 10501, cBridgeFirst = 10502;
    /// <summary>Why it cannot be built now, unless it is open.</summary>
    public string Lock =>
        isMaxBuildNum ? TableHelper.GetTextByYYBID(cPlenty) : TableHelper.GetTextByYYBID(cBridgeFirst, TableHelper.GetRoomNameByType(ERoomType.Overseer), unlockLevel);

    /// <summary>All kinds in their order on the list; none without a bridge.</summary>
    public static IEnumerable<ConstructData> All()
    {
        if (MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer) is not [var overseer, ..]) yield break;
        var level = TableHelper.GetRoomDetailRecord(ERoomType.Overseer, overseer.RoomLevel) as RecordRoomOverseer;
        var limits = _Pairs(level?.LimitBuildNum);
        var unlocks = _Pairs(level?.BuildUnlockLevel);
        foreach (var record in TableHelper.GetRoomDataShowList())
        {
            var data = new ConstructData { record = record, count = MainSceneSystem.Instance.GetRoomCount(record.GetRoomType(), 0) };
            if (limits.TryGetValue(record.RoomType, out uint limit)) data.limit = limit;
            if (record.UnlockLevel > overseer.RoomLevel) data.unlockLevel = (uint)record.UnlockLevel;
            else if (data.count >= data.limit)
            {
                data.unlockLevel = unlocks.GetValueOrDefault(record.RoomType);
                data.isMaxBuildNum = data.unlockLevel == 0;
            }
            data.LoadRoomDetailData();
            yield return data;
        }
    }

    /// <summary>What it takes to build one: the row of its kind that leads to level 1.</summary>
    public void LoadRoomDetailData()
    {
        if (TableHelper.GetRoomDetailRecord(record.GetRoomType(), 0) is not { } building) return;
        (buildExp, buildTime) = (building.UpgradeExp, building.UpgradeTime);
        LoadConstructCost(building.CostMaterial);
    }
    /// <summary>A room is paid in one kind of goods, the first of its text.</summary>
    public void LoadConstructCost(string cost)
    {
        if (ConvertTools.StrToGroups(cost, 2).FirstOrDefault() is [var id, var num]) (buildCostId, buildCostNum) = (id, num);
    }

    /// <summary>The kinds of which the next level of the bridge allows more: how many now, how many then.</summary>
    public static IEnumerable<(ERoomType Type, uint Now, uint Next)> MoreWith(uint level)
    {
        var (limitsNow, limitsNext) = (_Limits(level), _Limits(level + 1));
        foreach (var record in TableHelper.GetRoomDataShowList())
        {
            uint now = Math.Max(Allowed(record, level, limitsNow), MainSceneSystem.Instance.GetRoomCount(record.GetRoomType(), 0)),
                next = Allowed(record, level + 1, limitsNext);
            if (next > now) yield return (record.GetRoomType(), now, next);
        }
        static uint Allowed(RecordRoomData room, uint level, Dictionary<uint, uint> limits) =>
            room.UnlockLevel > level ? 0 : limits.GetValueOrDefault(room.RoomType);
    }

    static Dictionary<uint, uint> _Limits(uint level) =>
        _Pairs((TableHelper.GetRoomDetailRecord(ERoomType.Overseer, level) as RecordRoomOverseer)?.LimitBuildNum);
    static Dictionary<uint, uint> _Pairs(string? text)
    {
        var pairs = new Dictionary<uint, uint>();
        foreach (var pair in ConvertTools.StrToGroups(text ?? "", 2)) pairs[pair[0]] = pair[1];
        return pairs;
    }
}
