using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Ships for tests that play the real game.</summary>
static class Voyage
{
    /// <summary>The whole crew, and a passenger of every kind of stray.</summary>
    public static readonly uint[] People =
    [
        301, 101, 201, 302, 102, 202, 303, 103, 203, 304, 204, 104, 205, 305,
        10101, 10302, 10503, 20104, 20305, 30206, 30107, 40108, 40109, 50210, 50111, 11012, 21013, 31014, 41015, 51016,
    ];

    /// <summary>Six decks without a gap, the crew aboard and one of them in each working room.</summary>
    public static void Late(DBAccountData account)
    {
        account.RoomData = Rooms(1,
            "2:101 3:103 5:20", "2:101 3:102 5:302 7:601 8:201 9:106 11:101 12:602", "1:601 2:101 3:202 5:401 6:301 7:105 9:501 10:401 11:101 12:603",
            "0:602 2:101 3:402 5:501 6:201 7:107 9:302 11:101 12:502 14:401 15:301", "0:202 2:101 3:104 5:401 6:601 7:503 10:601 11:101 12:202 14:301 15:601",
            "0:402 2:101 3:303 6:602 8:203 11:101 12:403 15:501");
        uint[] crew = [.. People.Where(id => id < 1000).Order()];
        account.RoleData = [.. crew.Select(id => new DBRoleData(true, id, 5))];
        int next = 0;
        foreach (var room in account.RoomData.OrderBy(room => room.RoomType % 7))
            if (room.RoomType is 102 or (>= 200 and < 600) && next < crew.Length) room.HasRoleList[0] = crew[next++];
        (account.MainData.PowerNum, account.MainData.FoodNum, account.MainData.WaterNum, account.MainData.MetalNum) = (2000, 1500, 1200, 900);
    }

    /// <summary>Four decks of better rooms with thirty people, who fill one room after the other.</summary>
    public static void Full(DBAccountData account)
    {
        account.RoomData = Rooms(3,
            "2:101 3:103 5:20", "2:101 3:102 5:302 7:601 8:201 9:106 11:101 12:602", "1:601 2:101 3:202 5:401 6:301 7:105 9:502 11:101 12:603",
            "0:602 2:101 3:402 5:502 7:107 9:302 11:101 12:104 14:202");
        int next = 0;
        foreach (var room in account.RoomData)
            if (room.RoomType is >= 102 and < 600)
                for (int i = 0; i < room.HasRoleList.Length && next < People.Length; i++) room.HasRoleList[i] = People[next++];
        account.RoleData = Array.ConvertAll(People, role => new DBRoleData(true, role, role < 1000 ? 3u : 0));
        (account.MainData.PowerNum, account.MainData.FoodNum, account.MainData.WaterNum, account.MainData.MetalNum) = (900, 800, 700, 600);
    }

    /// <param name="decks">from the top one down, each room as column:row of the table</param>
    static DBRoomData[] Rooms(uint level, params string[] decks) =>
        [.. decks.SelectMany((deck, row) => deck.Split(' ').Select(entry => entry.Split(':')).Select(e => Room(uint.Parse(e[1]), row, int.Parse(e[0]), level)))];

    /// <param name="row">of the table of rooms: 302 is a double kitchen</param>
    public static DBRoomData Room(uint row, int deck, int column, uint level = 1)
    {
        var record = TableHelper.GetRoomDataRecord(row)!;
        bool merges = ConstructionSystem.IsRoomCanMerge(record.GetRoomType());
        return new(record.RoomType, level, merges ? row - record.RoomType : 1, deck, column) { HasRoleList = new uint[row == 20 ? 7 : record.RoomColNum] };
    }

    /// <summary>Somebody works in another room, in its first place.</summary>
    public static void Put(DBAccountData account, uint role, ERoomType type)
    {
        foreach (var room in account.RoomData) if (Array.IndexOf(room.HasRoleList, role) is >= 0 and var place) room.HasRoleList[place] = 0;
        Array.Find(account.RoomData, room => room.RoomType == (uint)type)!.HasRoleList[0] = role;
    }

    public static Room At(int deck, int column) => (Room)ConstructionSystem.Instance.GetConstructionGrid()!.GetGridElement(deck, column)!;
    public static void TakeAWalk(DwellerActor who)
    {
        for (int i = 0; !who.PropStateMachine.CharacterWandering.ChooseGoal(); i++) Assert.True(i < 1000, "there is nowhere to go");
        who.ChangeState(ECharacterState.Wandering);
    }
    public static DwellerActor Dweller(uint role) => MainSceneSystem.Instance.GetDwellerByRoleID(role)!;
}
