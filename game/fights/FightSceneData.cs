using System.Text.Json;

namespace Orvelund.Game;

/// <summary>The rooms of an exploration map, as its file has them.</summary>
public sealed class FightSceneData
{
    static readonly JsonSerializerOptions cOptions = new() { IncludeFields = true };

    public List<FightRoomConfig> RoomConfig = [];

    /// <summary>Nothing when the text is damaged or has no rooms.</summary>
    public static FightSceneData? Parse(string text)
    {
        try { return JsonSerializer.Deserialize<FightSceneData>(text, cOptions) is { RoomConfig.Count: > 0 } data && !data.RoomConfig.Contains(null!) ? data : null; }
        catch (JsonException e) { LoggerHelper.Error(e.Message); return null; }
    }
}

public sealed class FightRoomConfig
{
    public uint FightRoomID;                               // row of the table of rooms
    public int Row, Col;
    public bool IsEnterRoom, IsFinishRoom;
    public List<FightRoomMonsterData>? MonsterList;
}

public sealed class FightRoomMonsterData { public uint MonsterID; }
