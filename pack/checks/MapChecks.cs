/*
 * Checks that maps and worlds refer to rows that exist and that each fight has strays, pay and
 * proper visitors. Run goes through the maps by index, since the range of visitors counts places
 * in the table. A map of type FightMapExplore goes to Deep, which loads its packed plan, lays the
 * rooms out on a grid and walks from the entrance to see whether all can be reached. The worlds
 * are checked after the maps.
 */
using System.Text.Json;
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Pack.DataChecks;

namespace Orvelund.Pack;

/// <summary>Every journey leads somewhere, meets somebody and pays.</summary>
static class MapChecks
{
    public static void Run()
    {
        var maps = TableManager.sTableMapData.AllMapDataRecord;
        foreach (uint id in (uint[])[1, 10, 101, 102, 103]) Must(maps.Exists(map => map.MapID == id), $"the game asks for map {id}");
        for (int i = 0; i < maps.Count; i++)
        {
            var map = maps[i];
            var what = $"map {map.MapID}";
            Must(map.MapID is < 21 or > 26, what + " has a number that belongs to visitors");
            Points(map.OpenCondition, maps, row => row.MapID, what);
            Points(map.BackMusicID, TableManager.sTableAllSound.AllSoundRecord, sound => sound.SoundID, what);
            Points(map.GiveRoleID, TableManager.sTableRoleInfo.AllRoleInfoRecord, role => role.RoleID, what);
            Points(map.StartMovieID, TableManager.sTableMovieScript.AllMovieScriptRecord, movie => movie.MovieID, what);
            Points(map.SuccessMovieID, TableManager.sTableMovieScript.AllMovieScriptRecord, movie => movie.MovieID, what);
            // This goes by the order of the enum: types below FightMapExplore are done here, and
            // those from it upwards must pay and have strays.
            if (map.MapType < (uint)EMapType.FightMapExplore) continue;

            Must(map.MapReward != "" && map.RuqinAward != "", what + " pays nothing");
            // Find gives null for an unknown stray. The null stays in the list, so the pattern
            // below fails on it instead of losing it.
            var foes = Numbers(map.MapMainEnemy).Select(id => TableManager.sTableRoleInfo.AllRoleInfoRecord.Find(role => role.RoleID == id)).ToList();
            Must(foes.Count > 0 && foes.TrueForAll(foe => foe is { RoleType: > 1 }), what + " needs strays that exist");
            if (map.MapType == (uint)EMapType.FightMapExplore) { Deep(map, what); continue; }
            Must(foes.CountBy(foe => foe?.RoleDuty ?? 0).All(duty => duty.Value <= 3), what + " has no room for four of one duty");
            var range = map.RuqinRange.Split('-').Select(int.Parse).ToArray();
            // Places outside the table are clamped to its ends. For the map at index 1 with the
            // range "3-2", the places -2 to 3 are tested, and -2 and -1 both mean index 0.
            for (int visitor = i - range[0]; visitor <= i + range[1]; visitor++)
                Must(maps[Math.Clamp(visitor, 0, maps.Count - 1)].MapType == (uint)EMapType.FightMapSimple, $"{what}: visitors may come from map {maps[Math.Clamp(visitor, 0, maps.Count - 1)].MapID}, which is no fight");
        }
        foreach (var world in TableManager.sTableMapWorld.AllMapWorldRecord)
            foreach (uint map in Numbers(world.TrunkMapID, '-').Concat(Numbers(world.BranchMapID, '-')).Append(world.OpenMapCondition)) Points(map, maps, row => row.MapID, $"world {world.MapID}");
    }

    sealed record Foe(uint MonsterID);
    /// <summary>
    /// The names must match those in the JSON, or the values stay at their defaults. Row and Col
    /// are the left end of the room.
    /// </summary>
    sealed record Place(uint FightRoomID, int Row, int Col, bool IsEnterRoom, bool IsFinishRoom, Foe[]? MonsterList);
    sealed record Plan(Place[] RoomConfig);

    /// <summary>Rooms under water: one way in, one way out, and a dry path between all of them.</summary>
    static void Deep(RecordMapData map, string what)
    {
        var rooms = JsonSerializer.Deserialize<Plan>(File.ReadAllText(Path.Combine(App.Current.Host.PackedFolder, ResourcePath.strBaseResPath_SceneConfig, map.RoomConfigName + ".bytes")))!.RoomConfig;
        Must(rooms.Count(room => room.IsEnterRoom) == 1 && rooms.Count(room => room.IsFinishRoom) == 1, what + " needs one way in and one way out");
        // Each cell that a room covers points to that room: one at row 2, column 3 with width 2
        // fills (2, 3) and (2, 4).
        var cells = new Dictionary<(int, int), Place>();
        int Width(Place room) => TableHelper.GetRoomDataRecord(room.FightRoomID)!.RoomColNum;
        foreach (var room in rooms)
        {
            // TryAdd refuses a cell that is taken, which is how an overlap shows; the earlier room
            // keeps it.
            for (int i = 0; i < Width(room); i++) Must(cells.TryAdd((room.Row, room.Col + i), room), what + " has rooms that overlap");
            Must(room.MonsterList == null || !room.IsEnterRoom && !room.IsFinishRoom, what + " has strays at a door");
            foreach (var foe in room.MonsterList ?? []) Points(foe.MonsterID, TableManager.sTableRoleInfo.AllRoleInfoRecord, role => role.RoleID, what);
        }
        var reached = new HashSet<Place>();
        // The walk starts at the entrance. Without one nothing is reached, and the last check
        // fails too.
        var todo = new Stack<Place>(rooms.Where(room => room.IsEnterRoom));
        while (todo.TryPop(out var room))
        {
            // A room can be pushed from several sides. Skipping those already reached is what ends
            // the walk, since neighbours push each other.
            if (!reached.Add(room)) continue;
            // Sideways, the cells just outside both ends count: for column 3 and width 2 these are
            // columns 2 and 5.
            foreach (var beside in ((int, int)[])[(room.Row, room.Col - 1), (room.Row, room.Col + Width(room))]) if (cells.TryGetValue(beside, out var next)) todo.Push(next);
            // Up and down, the way leads only from one elevator to another that covers the same
            // column on the next deck.
            if (room.FightRoomID == (uint)ERoomType.Elevator)
                foreach (int deck in (int[])[room.Row - 1, room.Row + 1]) if (cells.TryGetValue((deck, room.Col), out var lift) && lift.FightRoomID == room.FightRoomID) todo.Push(lift);
        }
        Must(reached.Count == rooms.Length, what + " has a room that nobody can reach");
    }
}
