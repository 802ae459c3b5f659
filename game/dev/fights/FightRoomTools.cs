using System.Numerics;
using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Lays out the rooms of an exploration map on the grid of its ship, and writes them as the file from which the content is packed
/// and as the one that the game reads, so that the map can be played at once. While a map is played it does nothing.
/// </summary>
public sealed class FightRoomTools : Component, IFrame
{
    sealed class Shared
    {
        public FightRoomTools? sInst;
        public readonly Dictionary<string, FightSceneData> Drafts = [];  // what was laid out since the game began, also unsaved
    }
    static Shared _Shared => App.Current.Single<Shared>();
    public static FightRoomTools? GetInst() => _Shared.sInst.Alive() ? _Shared.sInst : _Shared.sInst = App.Current.Scene.Find<FightRoomTools>();

    public string FileName = "";
    public SceneConfigData? SceneConfigData;
    ConstructionGrid? mConstructionGrid;
    FightSceneData mMap = new();

    protected override void OnCreate()
    {
        if (MainSceneSystem.Instance.GetCurFightScene() != null) return;
        SceneConfigData ??= Node.Get<SceneConfigData>() ?? App.Scene.Find<SceneConfigData>()!;
        mConstructionGrid = new(SceneConfigData.RowNum, SceneConfigData.ColNum, SceneConfigData.TopLeftPos);
    }
    protected override void OnShow() => Run(_LoadTable());
    protected override void OnDestroy() => TableManager.Instance.ClearEditorUse();
    static IEnumerator<Wait> _LoadTable() { yield return App.Current.Routines.Start(TableManager.Instance.LoadTableInEditorUse()); }

    public void OnFrame() => mConstructionGrid?.DebugRender(Lines.Of(App));

    /// <summary>Where a room of this width stands whose first cell is this one: the middle of its floor.</summary>
    public Vector3 GetGridPos(int row, int col, int roomColNum) =>
        (mConstructionGrid!.GetGridCell(row, col)!.CellUsePosition + mConstructionGrid.GetGridCell(row, col + roomColNum - 1)!.CellUsePosition) / 2;
    public GridCell? GetCell(Vector3 point) => mConstructionGrid?.WorldPointToGridCell(point);

    // ---- rooms
    public List<FightRoomConfigMono> Rooms => Node.All<FightRoomConfigMono>();
    public FightRoomConfigMono? RoomAt(int row, int col) => Rooms.Find(room => room.Row == row && col >= room.Col && col < room.Col + room.Width);

    /// <param name="besides">may stand there already</param>
    public bool IsFree(int row, int col, int width, FightRoomConfigMono? besides = null)
    {
        for (int i = col; i < col + width; i++)
            if (mConstructionGrid?.GetGridCell(row, i) == null || RoomAt(row, i) is { } room && room != besides) return false;
        return true;
    }

    /// <returns>nothing where there is no room for it</returns>
    public FightRoomConfigMono? Add(uint roomId, int row, int col)
    {
        var config = new FightRoomConfig { FightRoomID = roomId, Row = row, Col = col };
        if (!IsFree(row, col, FightRoomRules.Width(config))) return null;
        mMap.RoomConfig.Add(config);
        return _Show(config);
    }
    public bool Move(FightRoomConfigMono room, int row, int col)
    {
        if (!IsFree(row, col, room.Width, room)) return false;
        (room.Config.Row, room.Config.Col) = (row, col);
        return true;
    }
    public void Remove(FightRoomConfigMono room)
    {
        mMap.RoomConfig.Remove(room.Config);
        room.Node.Destroy();
    }
    /// <summary>Makes this room the only way in; <see cref="SetFinish"/> does the same for the way out.</summary>
    public void SetEnter(FightRoomConfigMono room) { foreach (var other in mMap.RoomConfig) other.IsEnterRoom = other == room.Config; }
    public void SetFinish(FightRoomConfigMono room) { foreach (var other in mMap.RoomConfig) other.IsFinishRoom = other == room.Config; }

    FightRoomConfigMono _Show(FightRoomConfig config) => new Node("Room", Node).Add<FightRoomConfigMono>(room => room.Config = config);

    // ---- files
    /// <summary>The file that people edit. It lies in the project, so a game that stands alone has none.</summary>
    string _Source => Path.Combine(Path.GetDirectoryName(App.Host.PackedFolder)!, "content", "fights", FileName + ".json");
    string _Packed => $"{ResourcePath.GetStreamResPath()}{ResourcePath.strBaseResPath_SceneConfig}/{FileName}.bytes";

    /// <returns>what went wrong, in a sentence; nothing when the map is there</returns>
    public string Open(string fileName)
    {
        foreach (var room in Rooms) room.Node.Destroy();
        (FileName, mMap) = (fileName, new());
        if (!_Shared.Drafts.TryGetValue(fileName, out var map))
        {
            map = new();
            try { if (!map.ParseJosnToRes(File.ReadAllText(File.Exists(_Source) ? _Source : _Packed))) return $"{FileName} has no rooms that can be read"; }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e.Message; }
            _Shared.Drafts[fileName] = map;
        }
        mMap = map;
        foreach (var config in mMap.RoomConfig) _Show(config);
        return "";
    }

    /// <summary>Forgets what has not been saved.</summary>
    public string Revert()
    {
        _Shared.Drafts.Remove(FileName);
        return Open(FileName);
    }

    /// <returns>what is wrong with the map or its file, in a sentence; what was laid out stays, and so does the file</returns>
    public string Save()
    {
        if (FightRoomRules.Mistakes(mMap).FirstOrDefault() is { } mistake) return $"{FileName} {mistake}";
        foreach (var room in mMap.RoomConfig)
        {
            if (room.MonsterList is { Count: 0 }) room.MonsterList = null;
            if (room.InitObjList is { Count: 0 }) room.InitObjList = null;
        }
        var text = Encoding.UTF8.GetBytes(mMap.ConvertToJson());
        try
        {
            if (Directory.Exists(Path.GetDirectoryName(_Source))) new SafeFile(_Source).Put(text);
            new SafeFile(_Packed).Put(text);
            return "";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
            return e.Message;
        }
    }
}
