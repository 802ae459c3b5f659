namespace Orvelund.Game;

/// <summary>A place that the game can show: the login, the ship, a fight.</summary>
public sealed class RecordMapData : RecordBase
{
    public uint MapID, MapType, LevelType;
    public uint OpenCondition;                             // the map that must be won first
    public uint MapNameYYBID;
    public string ResourceName = "", RoomConfigName = "";
    public uint BackMusicID;
    public uint MapCost;                                   // metal
    public uint NeedLevel, NeedTeam;                       // so many people of this level win most of the time, as fights have shown
    public uint DangerYYBID, BetterRole, WorseRole;        // a great stray: what it does to a team, who does better against it, and than whom
    public string MapMainEnemy = "";                       // strays parted by ";"
    public string MapReward = "";                          // "item-count;…"
    public string RuqinRange = "";                         // "before-after": rows around this one from which strays come to visit
    public string RuqinAward = "";                         // of such a visit
    public string RefreshMapCost = "";                     // the bell that calls visitors, when the journey has come this far
    public uint StartMovieID, SuccessMovieID;
    public uint GiveRoleID;                                // who joins after the fight
    public string MapName = "", Danger = "";
    public string RefreshMapId = "";                       // not used: RuqinRange says who comes next

    internal const uint cVisit = 10;                       // level type: strays come to the ship
    public bool IsVisit => LevelType == cVisit;
    public string Award => IsVisit ? RuqinAward : MapReward;
    public IEnumerable<RecordRoleInfo> GetEnemies() => ConvertTools.StrToNumbers(MapMainEnemy).Select(TableHelper.GetRoleInfoRecord).OfType<RecordRoleInfo>();
    /// <summary>The place as its fights see it: "Stage_12" has number 12, drowned ones have a name.</summary>
    public string Picture
    {
        get
        {
            var stage = ResourceName[ResourceName.AsSpan().TrimEnd("0123456789").Length..];
            return "World_" + (stage != "" ? stage : ResourceName[(ResourceName.LastIndexOf('_') + 1)..]);
        }
    }

    public override void LoadYYBText()
    {
        Translate(ref MapName, MapNameYYBID);
        Translate(ref Danger, DangerYYBID);
    }

    public void CopyData(RecordMapData newData) => Engine.Fields.Copy(this, newData);
}

/// <summary>One region of the chart and its maps, in the order of the journey.</summary>
public sealed class RecordMapWorld : RecordBase
{
    public uint MapID, MapNameYYBID;
    public string MapName = "", MapIcon = "";
    public string MapIconAfter = "";                       // where the last victory changes the sight
    public uint OpenLevelCondition;                        // level of the engine room
    public uint OpenMapCondition;                          // the map that must be won first
    public string TrunkMapID = "", BranchMapID = "";       // parted by "-"
    public string MapResourceName = "";

    public List<uint> GetTrunkMaps() => [.. ConvertTools.StrToNumbers(TrunkMapID, '-')];
    public List<uint> GetBranchMaps() => [.. ConvertTools.StrToNumbers(BranchMapID, '-')];
    public IEnumerable<uint> GetMaps() => GetTrunkMaps().Concat(GetBranchMaps());

    /// <summary>The engine is strong enough, which saved rooms tell also while the ship is left for a fight.</summary>
    public bool IsInReach
    {
        get
        {
            var engine = MainDataManager.Instance.GetAllSavedRoomData().Find(static room => room.RoomType == (uint)ERoomType.ShipEngineRoom);
            return (engine?.RoomLevel ?? 0) >= OpenLevelCondition;
        }
    }
    public bool IsOpen => IsInReach && MainDataManager.Instance.IsWon(OpenMapCondition);
    /// <summary>Open, and nobody has been there yet.</summary>
    public bool IsNew => IsOpen && !GetMaps().Any(MainDataManager.Instance.IsWon);

    public override void LoadYYBText() => Translate(ref MapName, MapNameYYBID);
}

public sealed class TableMapWorld() : UniqueTable<RecordMapWorld, uint>("MapWorld", row => row.MapID)
{
    public List<RecordMapWorld> AllMapWorldRecord => Rows;
}
