using Orvelund.Engine;

namespace Orvelund.Game;

// How a server's map comes to its things and strays: places in groups. Whoever draws a map sets them on its nodes; the server reads them, the game doesn't.

public enum ERefreshRule { None, Supply, Destroy, AloneTick, RandomRangeSupply, EventTrigger, ListCreate }
public enum ERefreshEvent { None, TimeOnce, TimeLoop, DestroyCallDestroy, DestroyCallRefresh }
public enum ERefreshMoveType { None, Stand, RandomWalk, LinePoint }

/// <summary>Stands on the top of a map that is being drawn, and brings the tables that the tools need.</summary>
public sealed class RefreshTools : Component
{
    public string FileName = "";

    /// <summary>Loads the tables, unless a running game has them.</summary>
    protected override void OnShow() { if (!TableManager.sTableRoomData.IsLoaded) App.Routines.Start(TableManager.Instance.LoadTableInEditorUse()); }
}

/// <summary>Places that fill together: how many, how often, and what makes them.</summary>
public sealed class RefreshGroupData : Component
{
    public uint GroupID, StartTime = 1, MaxRefreshNum = 1, RefreshCount = 1, RefreshNotice, RefreshTickTime = 99999999, SideLength;
    public ERefreshRule RefreshRule;
    public System.Numerics.Vector3 CenterPos;
    public string Comment = "";
    public ERefreshEvent EventType;
    public uint TriggerGroupID, TriggerParamTime;
}

/// <summary>One of so many things at a place; the heavier ones come more often.</summary>
public readonly record struct RefreshObjectData(uint ObjectID, uint Weight);

/// <summary>A place of a group. On the map that is being drawn it shows the first of its things.</summary>
public sealed class RefreshPlaceData : Component
{
    public uint Weight = 1, StartTimePos, IntervalTime;
    public string PlaceComment = "";
    public ERefreshMoveType RefreshMoveType = ERefreshMoveType.Stand;
    public float RandomMoveRadius = 3, JingJieRadius = 1, FightRadius = 1;
    public string Objects = "", BindGroups = "";           // "thing-weight;…" and "group;…"

    public RefreshObjectData[] RefreshObjList => [.. ConvertTools.StrToGroups(Objects, 2, '-').Select(pair => new RefreshObjectData(pair[0], pair[1]))];
    public uint[] BindGroupIDList => [.. ConvertTools.StrToGroups(BindGroups, 1).Where(_ => BindGroups != "").Select(one => one[0])];

    public Node? mShowObj { get; private set; }
    public uint mShowIniObjID { get; private set; }
    public string mShowObjResPath => TableHelper.GetInitObjRecord(mShowIniObjID)?.ResName ?? "";

    protected override void OnStart()
    {
        mShowIniObjID = RefreshObjList.FirstOrDefault().ObjectID;
        if (mShowObjResPath == "") return;
        ResourceSystem.Instance.LoadInitObjAndInstantiate(mShowObjResPath, thing =>
        {
            if (this.Alive()) (mShowObj = thing)?.SetParent(Node); else thing?.Destroy();
        });
    }
}
