/*
 * Makes a room in steps: object and ID, then save data if it has any, then the table row, which
 * loads the model; an unknown kind gives null.
 */
namespace Orvelund.Game;

/// <summary>Makes rooms: new ones, those of a save and those of fight maps.</summary>
public static class RoomFactory
{
    public static Room? CreateRoom(ERoomType type, uint mergeLv)
    {
        if (_Create(type) is not { } room) return null;
        room.InitDBSaveDataNew(type, mergeLv);
        // The kind can't be null here, as _Create has just found it. A merging kind of size 2
        // takes row type + 2, others the row of the type itself.
        room.SetRoomData(RoomKind.Of(type)!.RowID(mergeLv));
        return room;
    }

    public static Room? CreateRoomByDBSave(DBRoomData saved)
    {
        if (_Create((ERoomType)saved.RoomType) is not { } room) return null;
        room.InitDBSaveData(saved);
        room.SetRoomData(RoomKind.Of((ERoomType)saved.RoomType)!.RowID(saved.RoomMergeLevel));
        return room;
    }

    public static Room? CreateFightRoomByID(uint roomID)
    {
        if (TableHelper.GetRoomDataRecord(roomID) is not { } record || _Create(record.GetRoomType()) is not { } room) return null;
        // Without save data, SaveDataChanged returns at once for these rooms.
        room.SetRoomData(roomID);
        return room;
    }

    static Room? _Create(ERoomType type)
    {
        var room = CreateRoomClass(type);
        if (room == null) return null;
        // Room._Accept destroys models that arrive while this ID is cNoID.
        room.PropTempID = GUIDGenerator.SimpleGUID();
        room.InitObj();
        return room;
    }

    public static Room? CreateRoomClass(ERoomType type) => RoomKind.Of(type)?.Make();
}
