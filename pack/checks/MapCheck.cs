/*
 * Checks each map's references, then, for the two kinds of fight, its strays, its rewards and
 * where its visitors come from. Explorations branch off into Deep, which reads the plan of rooms
 * from the content folder and lets FightRoomRules judge it. Worlds come last and must name maps
 * that exist. The order of the rows matters, because visitors are found by place in the table and
 * not by number.
 */
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Maps and worlds: every fight can be begun, won and paid; every drowned room can be reached.</summary>
sealed class MapCheck(Action<string> mistake, string content) : Check(mistake)
{
    /// <summary>
    /// These must be constants, because the patterns below accept nothing else.
    /// </summary>
    const uint exploration = (uint)EMapType.FightMapExplore, fight = (uint)EMapType.FightMapSimple;

    public override void Run()
    {
        var rows = sTableMapData.AllMapDataRecord;
        var maps = Ids(rows, map => map.MapID);
        foreach (uint id in (uint[])[1, 10, 101, 102, 103]) Must(maps.Contains(id), "MapData", $"row {id} is missing");
        for (uint id = 21; id <= 26; id++) Must(!maps.Contains(id), $"MapData, row {id}", "visitors of the ship use this number");
        var sounds = Ids(sTableAllSound.AllSoundRecord, sound => sound.SoundID);
        var movies = Ids(sTableMovieScript.AllMovieScriptRecord, movie => movie.MovieID);
        // RoleID must be unique here, as ToDictionary throws at a second row with the same number.
        var roles = sTableRoleInfo.AllRoleInfoRecord.ToDictionary(role => role.RoleID);
        var effects = Ids(sTableAllEffect.AllEffectRecord, effect => effect.EffectID);
        foreach (var line in sTableMovieScript.AllMovieScriptRecord) Known(line.EffectID, effects, $"MovieScript, movie {line.MovieID}", "effect");
        foreach (var (position, map) in rows.Index())
        {
            var place = $"MapData, row {map.MapID}";
            Known(map.OpenCondition, maps, place, "map");
            Known(map.BackMusicID, sounds, place, "sound");
            foreach (uint role in (uint[])[map.GiveRoleID, map.BetterRole, map.WorseRole]) Known(role, roles.Keys.ToHashSet(), place, "person");
            Known(map.StartMovieID, movies, place, "movie");
            Known(map.SuccessMovieID, movies, place, "movie");
            Items(map.MapReward, place);
            Items(map.RuqinAward, place);
            Items(map.RefreshMapCost, place);
            // Other kinds of map need only the references above; their strays, rewards and ranges
            // aren't read.
            if (map.MapType is not (exploration or fight)) continue;
            var strays = Numbers(map.MapMainEnemy, ';');
            foreach (uint stray in strays) Must(roles.TryGetValue(stray, out var role) && !role.IsCrew, place, $"there is no stray {stray}");
            Must(map.MapReward != "" && map.RuqinAward != "", place, "there is no reward");
            if (map.MapType == exploration) { Deep(map, place); continue; }
            // Strays without a row were told above and are left out, so that the lookup can't
            // throw. The same stray named four times counts as four.
            Must(strays.Where(roles.ContainsKey).GroupBy(stray => roles[stray].RoleDuty).All(duty => duty.Count() <= 3),
                place, "a team has places for three of each duty");
            var range = Numbers(map.RuqinRange, '-');
            // The range counts rows before and after this one: "2-3" at position 10 covers
            // positions 8 to 13. Beyond either end of the table the nearest row stands in, so
            // position -1 tests row 0.
            for (int i = position - (int)range[0]; i <= position + range[1]; i++)
                if (rows[Math.Clamp(i, 0, rows.Count - 1)] is { MapType: not fight } other)
                    Must(false, place, $"visitors could come from map {other.MapID}, which is no fight");
        }
        Gapless(sTableMapWorld.AllMapWorldRecord.Select(world => (int)world.MapID), 1, "MapWorld");
        // Known lets 0 pass, so a world may have no condition for opening.
        foreach (var world in sTableMapWorld.AllMapWorldRecord)
            foreach (uint map in Numbers(world.TrunkMapID, '-').Concat(Numbers(world.BranchMapID, '-')).Append(world.OpenMapCondition))
                Known(map, maps, $"MapWorld, row {world.MapID}", "map");
    }

    /// <summary>
    /// The plan must exist under the map's RoomConfigName, or reading it throws. Each broken rule
    /// is told by itself, with the map's row and the plan's name.
    /// </summary>
    void Deep(RecordMapData map, string place)
    {
        var rooms = new FightSceneData();
        Must(rooms.ParseJosnToRes(File.ReadAllText(Path.Combine(content, "fights", map.RoomConfigName + ".json"))),
            place, $"{map.RoomConfigName} has no rooms");
        foreach (var mistake in FightRoomRules.Mistakes(rooms)) Must(false, place, $"{map.RoomConfigName} {mistake}");
    }
}
