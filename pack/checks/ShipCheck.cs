/*
 * Checks the room tables as a whole, from single rows up to whether prices, crew and rooms fit the
 * ship. Run first sorts the level rows into a dictionary by room type and level, which Price and
 * Stores share. Kinds tests the room list against the room kinds and the hull, Price tests how
 * each price and condition is written, and Stores works out capacities and compares them with the
 * prices. Failures go through Must, with the table and row as the place and the broken rule as the
 * text.
 */
using System.Text.RegularExpressions;
using Orvelund.Game;
using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>Rooms, their prices, and that the ship can always store what the next step costs: no player gets stuck.</summary>
sealed partial class ShipCheck(Action<string> mistake) : Check(mistake)
{
    const uint bridge = (uint)ERoomType.Overseer, lessons = (uint)ERoomType.Training;
    /// <summary>
    /// The underscore belongs to the prefix, so that 4012_5 is not taken for power 401.
    /// </summary>
    static readonly string power = $"{(uint)EItemType.Power}_";

    public override void Run()
    {
        // ToDictionary throws on a repeated key, so a type, or a level within a type, may appear
        // once.
        var rooms = Rooms().ToDictionary(room => room.Type, room => room.Levels.ToDictionary(level => level.Level));
        Kinds();
        foreach (var (type, levels) in rooms) foreach (var level in levels.Values) Price(type, level, rooms);
        Stores(rooms);
    }

    void Kinds()
    {
        var sounds = Ids(sTableAllSound.AllSoundRecord, sound => sound.SoundID);
        foreach (var room in sTableRoomData.AllRoomDataRecord)
        {
            Known(room.RoomMusicID, sounds, $"RoomData, row {room.RoomID}", "sound");
            Must(room is { RoomRowNum: 1, RoomColNum: >= 1 and <= 3 }, $"RoomData, row {room.RoomID}", "a room is one deck high and one to three columns wide");
        }
        foreach (var same in sTableRoomData.AllRoomDataRecord.Where(room => room.RoomShowIndex != 0)
            .GroupBy(room => room.RoomShowIndex).Where(rows => rows.Count() > 1))
            Must(false, $"RoomData, row {same.Last().RoomID}", $"another room has the place {same.Key} of the list");
        // A show index of 0 keeps a room out of the building list, so such rows need neither a
        // level table nor a limit.
        foreach (var room in sTableRoomData.AllRoomDataRecord.Where(room => room.RoomShowIndex != 0))
        {
            Must(RoomKind.Of(room.GetRoomType())?.Levels is { AllLevels.Count: > 0 }, $"RoomData, row {room.RoomID}",
                "it can be built, so its kind wants a table of levels, which tells the price; TableManager.AllTables names it too");
            // Row 0 of the bridge is left out. From level 1 on the list must name the type, but
            // the number beside it may be 0.
            foreach (var level in sTableRoomOverseer.AllRoomOverseerRecord.Where(level => level.Level > 0))
                Must(Pairs(level.LimitBuildNum).Any(limit => limit.What == room.RoomType), $"Room102, row {level.Level}, LimitBuildNum",
                    $"it doesn't say how many rooms {room.RoomType} the ship may have");
        }
        var ids = Ids(sTableRoomData.AllRoomDataRecord, room => room.RoomID);
        // Merged sizes have rows of their own: with MostMerged 3 the rows for 1, 2 and 3 must
        // exist.
        foreach (var kind in RoomKind.All.Where(kind => kind.Type != ERoomType.FightRoom))
            for (uint merged = 1; merged <= kind.MostMerged; merged++)
                Must(ids.Contains(kind.RowID(merged)), "RoomData", $"row {kind.RowID(merged)} is missing");
        foreach (var room in NewAccount.Create("").RoomData)
            Must(Hull.Home.Holds(room.PosRow, room.PosCol), "the hull", $"it has no place for room {room.RoomType} of a new captain");
    }

    void Price(uint type, RecordRoomLevel level, Dictionary<uint, Dictionary<uint, RecordRoomLevel>> rooms)
    {
        var place = $"Room{type}, row {level.Level}";
        Items(level.CostMaterial, place, '_');
        // The first number must be a type that has a level table. An empty condition yields no
        // entries and passes.
        foreach (var condition in level.UpgradeCondition.Split(';', StringSplitOptions.RemoveEmptyEntries))
            Must(Condition().Match(condition) is { Success: true } match && rooms.ContainsKey(uint.Parse(match.Groups[1].Value)),
                place, $"'{condition}' should be room_level_count");
        // A missing price is accepted above level 0 only; a new room must name power.
        Must(level.CostMaterial == "" && level.Level > 0 || level.CostMaterial.StartsWith(power), place, "the first price is power (401)");
        Must(level.Level > 0 || !level.CostMaterial.Contains(';'), place, "a new room costs power alone");
        Must(level.CostMaterial.Split(';').Length <= 3, place, "the screens show three goods");
    }

    // Every price fits into the stores that the ship may have when the bridge allows the step.
    void Stores(Dictionary<uint, Dictionary<uint, RecordRoomLevel>> rooms)
    {
        uint ground = sTableAllParams.FindRecord((uint)EParam.StoreWithoutRooms)!.ParamValue;
        // Bridge level, then room type, then the number allowed. Each level's list may name a type
        // once, or ToDictionary throws.
        var limits = rooms[bridge].Values.Cast<RecordRoomOverseer>()
            .ToDictionary(row => row.Level, row => Pairs(row.LimitBuildNum).ToDictionary(limit => limit.What, limit => limit.Count));
        var unlocked = sTableRoomData.AllRoomDataRecord.Where(room => room.RoomShowIndex != 0).ToDictionary(room => room.RoomType, room => room.UnlockLevel);
        uint highest = limits.Keys.Max();
        // What the ship can store of one good at bridge level at: the ground amount plus, for each
        // unlocked kind that makes it, the stock of one room times the rooms allowed. Ground 500
        // and two rooms of 300 give 1100. A kind missing from the limits adds nothing.
        uint Room(Goods goods, uint at) => ground + (uint)RoomKind.All
            .Where(kind => kind.Makes == goods && rooms.ContainsKey((uint)kind.Type) && unlocked.GetValueOrDefault((uint)kind.Type) <= at)
            .Sum(kind => ((RecordRoomProduce)Level(kind.Type, at)).StockLimit * limits[at].GetValueOrDefault((uint)kind.Type));
        // A kind whose table ends before the bridge's level stays at its last row: with 5 levels,
        // bridge 8 reads row 5. A gap below that would throw.
        RecordRoomLevel Level(ERoomType type, uint at) => rooms[(uint)type][Math.Min(at, rooms[(uint)type].Keys.Max())];
        foreach (var (type, levels) in rooms)
            foreach (var level in levels.Values)
            {
                // The bridge's own row is measured with its own level, another room with the level
                // that unlocks it, at least 1.
                uint at = type == bridge ? level.Level : (uint)Math.Max(1, unlocked.GetValueOrDefault(type, 1));
                // A condition on the bridge can push the step later: unlocked at 2 but asking for
                // bridge 4 gives 4.
                foreach (Match condition in Condition().Matches(level.UpgradeCondition))
                    if (condition.Groups[1].Value == bridge.ToString()) at = Math.Max(at, uint.Parse(condition.Groups[2].Value));
                // Brings the bridge's row 0 up to 1 and keeps a condition beyond the table from
                // asking for a missing row.
                at = Math.Clamp(at, 1, highest);
                // A new room is bought singly, but raising merged rooms is paid for together: 100
                // with MostMerged 3 must fit as 300.
                uint merged = level.Level > 0 ? RoomKind.Of((ERoomType)type)!.MostMerged : 1;
                // Goods without MostChanged are passed over, so their prices are not measured
                // against the stores.
                foreach (var (what, price) in Pairs(level.CostMaterial))
                    if (Goods.Of(what) is { MostChanged: not null } goods)
                        Must(price * merged <= Room(goods, at), $"Room{type}, row {level.Level}",
                            $"it costs {price * merged} of {what}, and with bridge {at} the ship can store {Room(goods, at)}");
            }
        var crew = Ids(sTableRoleInfo.AllRoleInfoRecord.Where(role => role.IsCrew), role => role.RoleID);
        foreach (var level in sTableRoleLevel.AllRoleLevelRecord.Where(level => level.LevelUpNeedExp > 0 && crew.Contains(level.RoleID)))
        {
            // The hall's level stands in for the bridge level. First takes the first fitting row
            // in order and throws where none teaches past this level.
            uint at = rooms[lessons].Values.Cast<RecordRoomTraining>().First(row => row.LimitRoleLevel > level.RoleLevel).Level;
            Must(level.LevelUpNeedExp <= Room(Goods.Food, at), $"RoleLevel, {level.RoleID}",
                $"level {level.RoleLevel + 1} costs more food than the ship can store");
        }
        // The width is that of the type's first row, so the order of rows matters where a type has
        // several.
        long Width(uint type) => sTableRoomData.AllRoomDataRecord.First(room => room.RoomType == type).RoomColNum;
        long cells = limits[highest].Sum(limit => limit.Value * Width(limit.Key));
        // Only starting rooms without a limit are subtracted here; those with one are already
        // counted in cells.
        long given = NewAccount.Create("").RoomData                      // bridge, muster room, main deck
            .Where(room => !limits[highest].ContainsKey(room.RoomType)).Sum(room => Width(room.RoomType));
        long free = Hull.Home.Decks.Sum(deck => deck.Count(cell => cell == '#')) - given;
        Must(cells <= free, $"Room102, row {highest}", $"it allows rooms for {cells} cells, and the hull has {free}");
        Must(((RecordRoomLiving)Level(ERoomType.LivingRoom, highest)).LimitResidentNum * limits[highest][(uint)ERoomType.LivingRoom] >= crew.Count,
            "Room600", "there are too few beds for the whole crew");
    }

    /// <summary>"401_250;402_10"</summary>
    static IEnumerable<(uint What, uint Count)> Pairs(string list) =>
        list.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(entry => Numbers(entry, '_')).Select(pair => (pair[0], pair[1]));

    /// <summary>
    /// Room, level and count. It must stay without anchors, because Stores runs Matches over a
    /// whole list of conditions parted by semicolons.
    /// </summary>
    [GeneratedRegex(@"(\d+)_(\d+)_(\d+)")] private static partial Regex Condition();
}
