namespace Orvelund.Game;

/// <summary>Makes rooms: new ones, those of a save and those of fight maps.</summary>
public static class RoomFactory
{
    public static Room? CreateRoom(ERoomType type, uint mergeLv) => default;
    public static Room? CreateRoomByDBSave(DBRoomData saved) => default;
    public static Room? CreateFightRoomByID(uint roomID) => default;
    public static Room? CreateRoomClass(ERoomType type) => default;
}
