using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Ships for tests that play the real game.</summary>
static class Voyage
{
    /// <summary>Six decks without a gap, everybody aboard and at work.</summary>
    public static void Late(DBAccountData account)
    {
        string[] decks =
        [
            "2:101 3:103 5:20", "2:101 3:102 5:302 7:601 8:201 9:106 11:101 12:602", "1:601 2:101 3:202 5:401 6:301 7:105 9:501 10:401 11:101 12:603",
            "0:602 2:101 3:402 5:501 6:201 7:107 9:302 11:101 12:502 14:401 15:301", "0:202 2:101 3:104 5:401 6:601 7:503 10:601 11:101 12:202 14:301 15:601",
            "0:402 2:101 3:303 6:602 8:203 11:101 12:403 15:501"
        ];
        uint[] crew = [101, 102, 103, 104, 201, 202, 203, 204, 205, 301, 302, 303, 304, 305];
        account.RoomData = [.. decks.SelectMany((deck, row) => deck.Split(' ').Select(entry => entry.Split(':')).Select(e => Room(uint.Parse(e[1]), row, int.Parse(e[0]))))];
        account.RoleData = [.. crew.Select(id => new DBRoleData(true, id, 5))];
        int next = 0;
        foreach (var room in account.RoomData.OrderBy(room => room.RoomType % 7))
            if (room.RoomType is 102 or (>= 200 and < 600) && next < crew.Length) room.HasRoleList[0] = crew[next++];
        (account.MainData.PowerNum, account.MainData.FoodNum, account.MainData.WaterNum, account.MainData.MetalNum) = (2000, 1500, 1200, 900);
    }

    /// <param name="row">of the table of rooms: 302 is a double kitchen</param>
    public static DBRoomData Room(uint row, int deck, int column, uint level = 1)
    {
        var record = TableHelper.GetRoomDataRecord(row)!;
        bool merges = ConstructionSystem.IsRoomCanMerge(record.GetRoomType());
        return new(record.RoomType, level, merges ? row - record.RoomType : 1, deck, column) { HasRoleList = new uint[row == 20 ? 7 : record.RoomColNum] };
    }

    public static Room At(int deck, int column) => (Room)ConstructionSystem.Instance.GetConstructionGrid()!.GetGridElement(deck, column)!;
    public static void TakeAWalk(DwellerActor who)
    {
        for (int i = 0; !who.PropStateMachine.CharacterWandering.ChooseGoal(); i++) Assert.True(i < 1000, "there is nowhere to go");
        who.ChangeState(ECharacterState.Wandering);
    }
    public static DwellerActor Dweller(uint role) => MainSceneSystem.Instance.GetDwellerByRoleID(role)!;
}
