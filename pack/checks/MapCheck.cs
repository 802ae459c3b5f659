using System.Text.Json;
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Maps and worlds: every fight can be begun, won and paid; every drowned room can be reached.</summary>
sealed class MapCheck(Action<string> mistake, string content) : Check(mistake)
{
    const uint exploration = (uint)EMapType.FightMapExplore, fight = (uint)EMapType.FightMapSimple, lift = (uint)ERoomType.Elevator;

    public override void Run()
    {
        var rows = sTableMapData.AllMapDataRecord;
        var maps = Ids(rows, map => map.MapID);
        foreach (uint id in (uint[])[1, 10, 101, 102, 103]) Must(maps.Contains(id), "MapData", $"row {id} is missing");
        for (uint id = 21; id <= 26; id++) Must(!maps.Contains(id), $"MapData, row {id}", "visitors of the ship use this number");
        var sounds = Ids(sTableAllSound.AllSoundRecord, sound => sound.SoundID);
        var movies = Ids(sTableMovieScript.AllMovieScriptRecord, movie => movie.MovieID);
        var roles = sTableRoleInfo.AllRoleInfoRecord.ToDictionary(role => role.RoleID);
        var effects = Ids(sTableAllEffect.AllEffectRecord, effect => effect.EffectID);
        foreach (var line in sTableMovieScript.AllMovieScriptRecord) Known(line.EffectID, effects, $"MovieScript, movie {line.MovieID}", "effect");
        foreach (var (position, map) in rows.Index())
        {
            var place = $"MapData, row {map.MapID}";
            Known(map.OpenCondition, maps, place, "map");
            Known(map.BackMusicID, sounds, place, "sound");
            Known(map.GiveRoleID, roles.Keys.ToHashSet(), place, "person");
            Known(map.StartMovieID, movies, place, "movie");
            Known(map.SuccessMovieID, movies, place, "movie");
            Items(map.MapReward, place);
            Items(map.RuqinAward, place);
            Items(map.RefreshMapCost, place);
            if (map.MapType is not (exploration or fight)) continue;
            var strays = Numbers(map.MapMainEnemy, ';');
            foreach (uint stray in strays) Must(roles.TryGetValue(stray, out var role) && !role.IsCrew, place, $"there is no stray {stray}");
            Must(map.MapReward != "" && map.RuqinAward != "", place, "there is no reward");
            if (map.MapType == exploration) { Deep(map, place); continue; }
            Must(strays.Where(roles.ContainsKey).GroupBy(stray => roles[stray].RoleDuty).All(duty => duty.Count() <= 3), place, "a team has places for three of each duty");
            var range = Numbers(map.RuqinRange, '-');
            for (int i = position - (int)range[0]; i <= position + range[1]; i++)
                if (rows[Math.Clamp(i, 0, rows.Count - 1)] is { MapType: not fight } other) Must(false, place, $"visitors could come from map {other.MapID}, which is no fight");
        }
        Gapless(sTableMapWorld.AllMapWorldRecord.Select(world => (int)world.MapID), 1, "MapWorld");
        foreach (var world in sTableMapWorld.AllMapWorldRecord)
            foreach (uint map in Numbers(world.TrunkMapID, '-').Concat(Numbers(world.BranchMapID, '-')).Append(world.OpenMapCondition)) Known(map, maps, $"MapWorld, row {world.MapID}", "map");
    }

    // The drowned rooms of an exploration map: one way in, one way out, and a way to every room.
    void Deep(RecordMapData map, string place)
    {
        using var file = JsonDocument.Parse(File.ReadAllText(Path.Combine(content, "fights", map.RoomConfigName + ".json")));
        int Int(JsonElement room, string name) => room.TryGetProperty(name, out var value) ? value.GetInt32() : 0;
        bool Is(JsonElement room, string name) => room.TryGetProperty(name, out var value) && value.GetBoolean();
        var rooms = file.RootElement.GetProperty("RoomConfig").EnumerateArray().ToList();
        Must(rooms.Count(room => Is(room, "IsEnterRoom")) == 1 && rooms.Count(room => Is(room, "IsFinishRoom")) == 1, place, $"{map.RoomConfigName} needs one way in and one way out");
        var cells = new Dictionary<(int Row, int Column), int>();
        int Width(int i) => sTableRoomData.AllRoomDataRecord.Find(row => row.RoomID == Int(rooms[i], "FightRoomID"))?.RoomColNum ?? 1;
        for (int i = 0; i < rooms.Count; i++)
        {
            if (rooms[i].TryGetProperty("InitObjList", out var things))
                foreach (var thing in things.EnumerateArray())
                {
                    Known((uint)Int(thing, "InitObjID"), Ids(sTableInitObj.AllInitObjRecord, row => row.InitObjID), $"{place}, {map.RoomConfigName}", "thing");
                    Must(Int(thing, "PosIndex") < 6 * Width(i), place, $"{map.RoomConfigName} has a thing outside its room");
                }
            for (int k = 0; k < Width(i); k++) Must(cells.TryAdd((Int(rooms[i], "Row"), Int(rooms[i], "Col") + k), i), place, $"{map.RoomConfigName} has two rooms in one place");
            if (!rooms[i].TryGetProperty("MonsterList", out var strays)) continue;
            Must(!Is(rooms[i], "IsEnterRoom") && !Is(rooms[i], "IsFinishRoom"), place, $"{map.RoomConfigName} has strays at the door");
            foreach (var stray in strays.EnumerateArray()) Must(sTableRoleInfo.AllRoleInfoRecord.Exists(role => role.RoleID == Int(stray, "MonsterID")), place, $"{map.RoomConfigName}: there is no stray {Int(stray, "MonsterID")}");
        }
        var reached = new HashSet<int>();
        var next = new Stack<int>([rooms.FindIndex(room => Is(room, "IsEnterRoom"))]);
        while (next.TryPop(out int i))
        {
            if (i < 0 || !reached.Add(i)) continue;
            var (row, column) = (Int(rooms[i], "Row"), Int(rooms[i], "Col"));
            foreach (var side in (int[])[column - 1, column + Width(i)]) next.Push(cells.GetValueOrDefault((row, side), -1));
            if (Int(rooms[i], "FightRoomID") != lift) continue;
            foreach (var deck in (int[])[row - 1, row + 1]) if (cells.TryGetValue((deck, column), out int other) && Int(rooms[other], "FightRoomID") == lift) next.Push(other);
        }
        Must(reached.Count == rooms.Count, place, $"{map.RoomConfigName} has a room that nobody can reach");
    }
}
