namespace Orvelund.Game;

/// <summary>Makes rooms: new ones, those of a save and those of fight maps.</summary>
public static class RoomFactory
{
    public static Room? CreateRoom(ERoomType type, uint mergeLv)
    {
        if (_Create(type) is not { } room) return null;
        room.InitDBSaveDataNew(type, mergeLv);
        room.SetRoomData(_RecordID(type, mergeLv));
        return room;
    }

    public static Room? CreateRoomByDBSave(DBRoomData saved)
    {
        if (_Create((ERoomType)saved.RoomType) is not { } room) return null;
        room.InitDBSaveData(saved);
        room.SetRoomData(_RecordID((ERoomType)saved.RoomType, saved.RoomMergeLevel));
        return room;
    }

    public static Room? CreateFightRoomByID(uint roomID)
    {
        if (TableHelper.GetRoomDataRecord(roomID) is not { } record || _Create(record.GetRoomType()) is not { } room) return null;
        room.SetRoomData(roomID);
        return room;
    }

    static uint _RecordID(ERoomType type, uint mergeLv) => ConstructionSystem.IsRoomCanMerge(type) ? (uint)type + mergeLv : (uint)type;

    static Room? _Create(ERoomType type)
    {
        var room = CreateRoomClass(type);
        if (room == null) return null;
        room.PropTempID = GUIDGenerator.SimpleGUID();
        room.InitObj();
        return room;
    }

    public static Room? CreateRoomClass(ERoomType type) => type switch
    {
        ERoomType.BigLand => new BigLandRoom(),
        ERoomType.Entrance => new EntranceRoom(),
        ERoomType.Elevator => new ElevatorRoom(),
        ERoomType.Overseer => new OverseerRoom(),
        ERoomType.FightReady => new FightReadyRoom(),
        ERoomType.ShipEngineRoom => new ShipEngineRoom(),
        ERoomType.Training => new TrainingRoom(),
        ERoomType.Library => new LibraryRoom(),
        ERoomType.Research => new ResearchRoom(),
        ERoomType.Geothermal => new GeothermalRoom(),
        ERoomType.Kitchen => new KitchenRoom(),
        ERoomType.Water => new WaterRoom(),
        ERoomType.Recovery => new RecoveryRoom(),
        ERoomType.LivingRoom => new LivingRoom(),
        ERoomType.FightRoom => new FightRoom(),
        _ => null
    };
}
