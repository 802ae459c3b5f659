/*
 * Judges an exploration map as FightRoomTools.Save needs it: door counts first, then each room
 * with its cells, things and strays, and last a walk from the way in. The sentences come lazily
 * and Save takes only the first, so the order of the checks decides what is reported, and each
 * sentence is worded to follow the map's name. The loop over the rooms fills the dictionary of
 * cells that the walk uses, so the walk must stay behind it.
 */
namespace Orvelund.Game;

/// <summary>What the rooms of an exploration map must keep to, so that it can be played.</summary>
public static class FightRoomRules
{
    const uint cLift = (uint)ERoomType.Elevator;

    /// <summary>
    /// Null for a number that the table lacks; Width then counts one column, so the other checks
    /// can go on.
    /// </summary>
    static RecordRoomData? _Row(FightRoomConfig room) => TableManager.sTableRoomData.AllRoomDataRecord.Find(row => row.RoomID == room.FightRoomID);
    /// <summary>The width of a room in columns.</summary>
    public static int Width(FightRoomConfig room) => _Row(room)?.RoomColNum ?? 1;

    /// <returns>a sentence for each mistake; none when it can be played</returns>
    public static IEnumerable<string> Mistakes(FightSceneData map)
    {
        var rooms = map.RoomConfig;
        if (rooms.Count(room => room.IsEnterRoom) != 1 || rooms.Count(room => room.IsFinishRoom) != 1) yield return "needs one way in and one way out";
        var cells = new Dictionary<(int Row, int Column), FightRoomConfig>();
        foreach (var room in rooms)
        {
            if (_Row(room) == null) yield return $"has a room {room.FightRoomID}, which is unknown";
            // A room at column 3 that is two wide takes columns 3 and 4. On a clash the earlier
            // room keeps the cell.
            for (int i = 0; i < Width(room); i++)
                if (!cells.TryAdd((room.Row, room.Col + i), room)) yield return $"has two rooms at row {room.Row}, column {room.Col + i}";
            foreach (var thing in room.InitObjList ?? [])
            {
                if (!TableManager.sTableInitObj.AllInitObjRecord.Exists(row => row.InitObjID == thing.InitObjID))
                    yield return $"has a thing {thing.InitObjID}, which is unknown";
                // The limit grows with the room: at two columns, 2 * s_cellWidth is the first
                // index outside.
                if (thing.PosIndex >= ConstructionGrid.s_cellWidth * Width(room)) yield return $"has a thing {thing.InitObjID} outside its room";
            }
            if (room.MonsterList is not { Count: > 0 } strays) continue;
            if (room.IsEnterRoom || room.IsFinishRoom || room.FightRoomID == cLift) yield return "has strays at a door or in a lift";
            foreach (var stray in strays)
                if (!TableManager.sTableRoleInfo.AllRoleInfoRecord.Exists(role => role.RoleID == stray.MonsterID && !role.IsCrew))
                    yield return $"has a stray {stray.MonsterID}, which is unknown";
        }
        if (rooms.Find(room => room.IsEnterRoom) is { } first && _Reached(first, cells).Count < rooms.Count) yield return "has a room that nobody can reach";
    }

    /// <summary>People walk from room to room, and from deck to deck where lifts stand above each other.</summary>
    static HashSet<FightRoomConfig> _Reached(FightRoomConfig first, Dictionary<(int, int), FightRoomConfig> cells)
    {
        var reached = new HashSet<FightRoomConfig>();
        var next = new Stack<FightRoomConfig>([first]);
        while (next.TryPop(out var room))
        {
            // A room can be pushed by several neighbours; leaving here the second time is what
            // ends the walk.
            if (!reached.Add(room)) continue;
            // A room at column 3, two wide, looks at columns 2 and 5. Wide neighbours are found by
            // whichever of their cells lies there.
            foreach (int side in (int[])[room.Col - 1, room.Col + Width(room)]) if (cells.TryGetValue((room.Row, side), out var beside)) next.Push(beside);
            if (room.FightRoomID != cLift) continue;
            foreach (int deck in (int[])[room.Row - 1, room.Row + 1])
                if (cells.TryGetValue((deck, room.Col), out var lift) && lift.FightRoomID == cLift) next.Push(lift);
        }
        return reached;
    }
}
