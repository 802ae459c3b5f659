/*
 * Writes a large, fixed ship into an account and starts the game with it. Sail hands Fill to
 * Stage.Ship, and Fill turns the table of rooms into room data, seats the people in them and then
 * adds role data and stores. Who works where follows from the order of the two tables, so a new
 * room or person moves those who come after.
 */
using Orvelund.Engine;
using Orvelund.Game;

namespace Orvelund.Tests;

/// <summary>A ship late in the journey: four decks of rooms and thirty people, the whole crew and a passenger of every kind of stray.</summary>
static class FullShip
{
    // kind, size, deck, column
    static readonly (ERoomType Type, uint Merge, int Row, int Col)[] rooms =
    [
        (ERoomType.Elevator, 1, 0, 2), (ERoomType.FightReady, 1, 0, 3), (ERoomType.BigLand, 1, 0, 5),
        (ERoomType.Elevator, 1, 1, 2), (ERoomType.Overseer, 1, 1, 3), (ERoomType.Kitchen, 2, 1, 5), (ERoomType.LivingRoom, 1, 1, 7), (ERoomType.Geothermal, 1, 1, 8),
        (ERoomType.Library, 1, 1, 9), (ERoomType.Elevator, 1, 1, 11), (ERoomType.LivingRoom, 2, 1, 12),
        (ERoomType.LivingRoom, 1, 2, 1), (ERoomType.Elevator, 1, 2, 2), (ERoomType.Geothermal, 2, 2, 3), (ERoomType.Water, 1, 2, 5), (ERoomType.Kitchen, 1, 2, 6),
        (ERoomType.Training, 1, 2, 7), (ERoomType.Recovery, 2, 2, 9), (ERoomType.Elevator, 1, 2, 11), (ERoomType.LivingRoom, 3, 2, 12),
        (ERoomType.LivingRoom, 2, 3, 0), (ERoomType.Elevator, 1, 3, 2), (ERoomType.Water, 2, 3, 3), (ERoomType.Recovery, 2, 3, 5), (ERoomType.Research, 1, 3, 7),
        (ERoomType.Kitchen, 2, 3, 9), (ERoomType.Elevator, 1, 3, 11), (ERoomType.ShipEngineRoom, 1, 3, 12), (ERoomType.Geothermal, 2, 3, 14),
    ];
    public static readonly uint[] People =
    [
        301, 101, 201, 302, 102, 202, 303, 103, 203, 304, 204, 104, 205, 305,
        10101, 10302, 10503, 20104, 20305, 20206, 30107, 40108, 40109, 40210, 50111, 11012, 21013, 31014, 41015, 51016,
    ];

    public static void Fill(DBAccountData account)
    {
        int next = 0;
        account.RoomData = Array.ConvertAll(rooms, room =>
        {
            // Lifts, the BigLand and living rooms seat nobody, six kinds seat two whatever their
            // size, and the rest one for each step of size: a Kitchen of size 2 seats 2.
            int places = room.Type switch { ERoomType.Elevator or ERoomType.BigLand or ERoomType.LivingRoom => 0, ERoomType.FightReady or ERoomType.Overseer or ERoomType.ShipEngineRoom or ERoomType.Training or ERoomType.Library or ERoomType.Research => 2, _ => (int)room.Merge };
            var roles = new uint[places];
            // The counter runs on from room to room. The rooms have 29 places for 30 people, so
            // the last, 51016, has a role but no room; had people run out first, the places left
            // would hold 0.
            for (int i = 0; i < places && next < People.Length; i++) roles[i] = People[next++];
            return new DBRoomData((uint)room.Type, 3, room.Merge, room.Row, room.Col) { HasRoleList = roles };
        });
        // Ids below 1000 get level 3, the others 0.
        account.RoleData = Array.ConvertAll(People, role => new DBRoleData(true, role, role < 1000 ? 3u : 0));
        (account.MainData.PowerNum, account.MainData.FoodNum, account.MainData.WaterNum, account.MainData.MetalNum) = (900, 800, 700, 600);
    }

    public static App Sail(Host? host = null) => Stage.Ship(host, Fill);
}
