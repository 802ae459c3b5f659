using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvelund.Game;

/// <summary>A part of the file of an exploration map. It keeps what it doesn't know, so that tools lose nothing.</summary>
public abstract class FightSceneEntry { [JsonExtensionData] public Dictionary<string, JsonElement>? Others; }

/// <summary>The rooms of an exploration map, as its file has them.</summary>
public sealed class FightSceneData : FightSceneEntry
{
    static readonly JsonSerializerOptions cOptions = new()
    {
        IncludeFields = true,
        WriteIndented = true,
        IndentSize = 1,
        NewLine = "\n",
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull
    };

    public List<FightRoomConfig> RoomConfig = [];

    public string ConvertToJson() => JsonSerializer.Serialize(this, cOptions);

    /// <summary>Takes the rooms of a text. One that is damaged or has none changes nothing.</summary>
    /// <returns>whether there were rooms</returns>
    public bool ParseJosnToRes(string text)
    {
        try
        {
            if (JsonSerializer.Deserialize<FightSceneData>(text, cOptions) is not { RoomConfig.Count: > 0 } read || read.RoomConfig.Contains(null!))
                return false;
            (RoomConfig, Others) = (read.RoomConfig, read.Others);
            return true;
        }
        catch (JsonException e) { LoggerHelper.Error(e.Message); return false; }
    }
}

public sealed class FightRoomConfig : FightSceneEntry
{
    public uint FightRoomID;                               // row of the table of rooms
    public int Row, Col;
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)] public bool IsEnterRoom, IsFinishRoom;
    public List<FightRoomMonsterData>? MonsterList;
    public List<FightRoomInitObjData>? InitObjList;
}

public sealed class FightRoomMonsterData : FightSceneEntry { public int MonsterID; }

/// <summary>Something that lies in a room, so many steps from its left wall; -1 is the middle.</summary>
public sealed class FightRoomInitObjData : FightSceneEntry { public int InitObjID, PosIndex = -1; }
