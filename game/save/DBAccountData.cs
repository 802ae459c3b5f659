namespace Orvelund.Game;

/// <summary>Everything that a captain has. The running game changes these records in place; the file holds the same fields.</summary>
public sealed class DBAccountData
{
    public DBMainData MainData = new();
    public DBRoomData[] RoomData = [];
    public DBBagData[] BagData = [];
    public DBRoleData[] RoleData = [];
    public long SaveTimeTick;                              // when it was written, in seconds since 1970
}

/// <summary>The captain, the stores and how far the journey has gone.</summary>
public sealed class DBMainData
{
    public string Account = "", RoleName = "";
    public int BuildingList;
    public int PowerNum, FoodNum, WaterNum, MetalNum, EnergyNum;
    public uint NeedGiveRoleID;                            // who comes on board at the next return; 0 nobody
    public uint[] ExploreMapId = [];
    public uint TrunkMapId;
    public DBAlarmMapData[] AlarmMapGroup = [];
    public long AlarmMapTimestamp;
    public int AlarmRefreshTime;
    public uint ChapterId;
    public uint[] ChapterTaskId = [];
    public uint NewUserGuideID;
    public uint FightSpeed = 1;
    public bool IsAutoFight;
}

/// <summary>One room of the ship.</summary>
public sealed class DBRoomData
{
    public uint RoomType, RoomLevel, RoomMergeLevel;
    public int PosRow, PosCol;
    public float ProductValue;                             // made and not collected yet
    public long ProductTimestamp;
    public uint ProductSpeedupTimes;
    public long ProductSpeedupTimestamp;
    public uint[] HasRoleList = [];                        // who works at each place; 0 nobody
    public uint TarRoomLevel;                              // above the level while an upgrade runs
    public long UpgradeTimestamp;

    public DBRoomData() { }
    public DBRoomData(uint roomType, uint roomLevel, uint mergeLevel, int row, int col) =>
        (RoomType, RoomLevel, RoomMergeLevel, PosRow, PosCol) = (roomType, roomLevel, mergeLevel, row, col);
}

/// <summary>One person the ship knows, on board or still waiting to be let in.</summary>
public sealed class DBRoleData
{
    public const int FullHp = int.MaxValue;

    public bool IsHas;
    public uint FighterIndex;                              // place in the team; 0 stays at home
    public uint RoleID, RoleLevel;
    public int CurHp = FullHp;
    public uint ActiveSkillLevel;
    public uint[] PassiveSkillLevel = [];
    public uint FightAttrLevel, ProduceAttrLevel;
    public uint TarRoleLevel, TarActiveSkillLevel;
    public uint[] TarPassiveSkillLevel = [];
    public uint TarFightStrengthenLevel, TarProduceStrengthenLevel;
    public long UpgradeTimestamp;

    public DBRoleData() { }
    public DBRoleData(bool isHas, uint roleID, uint roleLevel) => (IsHas, RoleID, RoleLevel) = (isHas, roleID, roleLevel);
}

/// <summary>One stack of the bag.</summary>
public sealed class DBBagData { public uint RealID, TableID, Num; }

/// <summary>Strays on their way to the ship, or none.</summary>
public sealed class DBAlarmMapData
{
    public uint AlarmMapID, RealMapID;
    public string ToUseMapResName = "";

    public void ClearData() => (AlarmMapID, RealMapID, ToUseMapResName) = (0, 0, "");
}
