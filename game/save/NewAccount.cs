using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The ship with which every captain begins.</summary>
public static class NewAccount
{
    public const uint cFirstMate = 301;

    public static DBAccountData Create(string account) => new()
    {
        MainData = new() { Account = account, RoleName = GetRandmoRoleName(), BuildingList = 1, PowerNum = 500, FoodNum = 100, ChapterId = 1 },
        RoleData = [new(true, cFirstMate, 1)],
        RoomData =
        [
            Room(ERoomType.BigLand, 0, 5), Room(ERoomType.FightReady, 0, 3), Room(ERoomType.Elevator, 0, 2),
            Room(ERoomType.Overseer, 1, 3, cFirstMate, 0), Room(ERoomType.Elevator, 1, 2),
            Room(ERoomType.LivingRoom, 2, 1), Room(ERoomType.Elevator, 2, 2), Room(ERoomType.Elevator, 3, 2)
        ]
    };

    const uint cCaptain = 82001;
    public static string GetRandmoRoleName() => TableHelper.GetTextByYYBID(cCaptain) + App.Current.Random.Next(1001, 9999);
    /// <summary>A name that the game gave in either language, such as "Captain1312", is spoken without its number, in the language of the moment.</summary>
    public static string Spoken(string name) =>
        TableManager.sTableYuYanBao.FindRecord(cCaptain) is { } captain && name.TrimEnd([.. "0123456789"]) is var word
            && (word == captain.LanEnglish || word == captain.LanChinese) ? TableHelper.GetTextByYYBID(cCaptain) : name;

    static DBRoomData Room(ERoomType type, int row, int col, params uint[] roles) => new((uint)type, 1, 1, row, col) { HasRoleList = roles };
}
