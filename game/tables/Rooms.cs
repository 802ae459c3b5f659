namespace Orvelund.Game;

/// <summary>A room as the ship can hold it; a merged room has a row of its own.</summary>
public sealed class RecordRoomData : RecordBase
{
    public uint RoomID, RoomType;
    public uint RoomFuncType;                              // not used
    public int RoomShowIndex;                              // place in the list of what can be built; 0 is not offered
    public int UnlockLevel;                                // level of the bridge that offers it; below 0 always
    public string RoomImg = "", RoomResourceName = "";
    // not used: Room102.csv says how many there may be, the last row of Room….csv how high they go, RoomKind how many grow together
    public uint MaxBuildNum, MaxLevel, MaxMergeLevel;
    public int RoomRowNum, RoomColNum;                     // as many people fit in as it has columns
    public uint RoomMusicID, RoomNameYYBID, RoomDescYYBID, BuildDescYYBID;
    public string RoomName = "", RoomDesc = "", BuildDesc = "";

    public ERoomType GetRoomType() => (ERoomType)RoomType;

    public override void LoadYYBText()
    {
        Translate(ref RoomName, RoomNameYYBID);
        Translate(ref RoomDesc, RoomDescYYBID);
        Translate(ref BuildDesc, BuildDescYYBID);
    }
}

public sealed class TableRoomData() : UniqueTable<RecordRoomData, uint>("RoomData", row => row.RoomID)
{
    public List<RecordRoomData> AllRoomDataRecord => Rows;
}

/// <summary>How many things can be built at once, and what one more costs.</summary>
public sealed class RecordBuildingList : RecordBase
{
    public uint Count;
    public uint LevelLimit;                                // level of the bridge that allows the next one
    public uint UpgradeCost;                               // energy
}

public sealed class TableBuildingList() : UniqueTable<RecordBuildingList, uint>("BuildingList", row => row.Count)
{
    public List<RecordBuildingList> AllBuildingListRecord => Rows;
}
