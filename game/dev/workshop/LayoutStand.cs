/*
 * Edits exploration maps through FightRoomTools, which opens, changes and saves the rooms, while
 * this class turns pointer and buttons into calls to it. OnStart fills the lists from the tables,
 * fits the camera to the grid and opens the first map. A press on the ground runs _Take, which
 * chooses or adds a room and notes where it is held; OnFrame moves it until the release clears
 * mHeld. The buttons and the lists of strays and things work on mRoom, the room last taken.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Lays out exploration maps with the pointer: a click on a free cell puts a room of the chosen kind there, one on a room chooses it,
/// a drag moves it. What is done to the chosen room stands below.
/// </summary>
public sealed class LayoutStand : Stand
{
    const float cLeft = 208, cRight = 12, cTop = 96;       // units of the screen that are left free round the map
    static readonly Color cChosen = new(255, 255, 255), cEnter = new(73, 184, 116), cFinish = new(255, 197, 50);

    public FightRoomTools Tools = null!;
    LayoutCtrl mCtrl = null!;
    RecordMapData[] mMaps = [];
    RecordRoomData[] mKinds = [];
    RecordRoleInfo[] mStrays = [];
    /// <summary>
    /// Neither removing a room nor opening another map clears this field, so its users ask Alive
    /// first.
    /// </summary>
    FightRoomConfigMono? mRoom;
    int? mHeld;                                            // by which of its columns the pointer has the room
    int mStep;                                             // where in the room it was chosen, from the left wall

    protected override void OnStart()
    {
        mCtrl = Widgets.Get<LayoutCtrl>()!;
        // Maps that share a room configuration are listed once, by their first record, and it is
        // that record's MapID to which BtnPlay goes.
        mMaps = [.. TableManager.sTableMapData.AllMapDataRecord.Where(map => map.MapType == (uint)EMapType.FightMapExplore)
            .DistinctBy(map => map.RoomConfigName)];
        mKinds = [.. TableManager.sTableRoomData.AllRoomDataRecord.Where(room => room.GetRoomType() is ERoomType.FightRoom or ERoomType.Elevator)
            .OrderBy(room => room.RoomColNum)];
        mStrays = [.. TableManager.sTableRoleInfo.AllRoleInfoRecord.Where(role => !role.IsCrew)];
        mCtrl.Maps.Show(mMaps.Select(map => map.RoomConfigName), i => _Open(mMaps[i].RoomConfigName));
        mCtrl.Kinds.Show(mKinds.Select(room => $"{room.RoomName} {room.RoomID}"), static _ => { });
        mCtrl.Kinds.Mark(0);
        mCtrl.Strays.Show(mStrays.Select(stray => $"{stray.RoleName} {stray.RoleID}"), i =>
        {
            if (mRoom.Alive()) mRoom.MonsterList.Add(new() { MonsterID = (int)mStrays[i].RoleID });
        });
        var things = TableManager.sTableInitObj.AllInitObjRecord;
        mCtrl.Things.Show(things.Select(thing => $"{thing.InitName} {thing.InitObjID}"), i => _Toggle((int)things[i].InitObjID));
        mCtrl.BtnEnter.Click = _ => { if (mRoom.Alive()) Tools.SetEnter(mRoom); };
        mCtrl.BtnFinish.Click = _ => { if (mRoom.Alive()) Tools.SetFinish(mRoom); };
        // The pattern matches only a list with at least one entry, so a click on a room without
        // strays does nothing.
        mCtrl.BtnFewer.Click = _ => { if (mRoom.Alive() && mRoom.MonsterList is [.., _] strays) strays.RemoveAt(strays.Count - 1); };
        mCtrl.BtnRemove.Click = _ => { if (mRoom.Alive()) Tools.Remove(mRoom); };
        mCtrl.BtnSave.Click = _ => _Save();
        mCtrl.BtnRevert.Click = _ => mCtrl.LabelSaid.Words = Tools.Revert();
        // A failed save stays here, with the mistake in the label.
        mCtrl.BtnPlay.Click = _ => { if (_Save()) MainSceneSystem.Instance.GotoScene(mMaps[mCtrl.Maps.Chosen].MapID); };
        mCtrl.BtnPlay.Off = MainDataManager.Instance.GetFightRoleData().Count == 0;      // the last team goes
        mCtrl.Ground.Press = (_, down) => { if (down) _Take(); else mHeld = null; };
        mCtrl.Maps.Mark(0);
        _ShowAll();
        _Open(mMaps[0].RoomConfigName);
    }

    /// <summary>As large as there is room for beside the widgets.</summary>
    void _ShowAll()
    {
        var screen = new Vector2(App.Input.Width, App.Input.Height) / App.Input.Unit;
        // The map's whole width is spread over what the margins leave. On a screen 1280 units wide
        // that is 1060, so a map of 21.2 world units gives a scale of 0.02.
        float scale = Tools.SceneConfigData!.ColNum * ConstructionGrid.s_cellWidth / (screen.X - cLeft - cRight); // of the world, for one unit of the screen
        var corner = Tools.SceneConfigData.TopLeftPos;
        // The camera looks at the middle of the screen, so the margins become an offset from the
        // map's corner. With 1280 units the middle lies 640 - 208 = 432 to the right of the
        // corner, and at a scale of 0.02 the view is 25.6 wide.
        CameraSystem.Instance.SetToPositionByWidth(corner + new Vector3(screen.X / 2 - cLeft, cTop - screen.Y / 2, 0) * scale, screen.X * scale);
    }

    void _Open(string map) => mCtrl.LabelSaid.Words = Tools.Open(map);
    bool _Save()
    {
        // Save answers with the mistake it found; an empty answer means that it succeeded.
        var mistake = Tools.Save();
        mCtrl.LabelSaid.Words = mistake == "" ? "@85458" : mistake;
        return mistake == "";
    }

    /// <summary>A thing that lies there already is taken away.</summary>
    void _Toggle(int thing)
    {
        // RemoveAll counts what it took away, and only a count of 0 leads to adding. Without a
        // living room the condition fails at once, and nothing is added either.
        if (mRoom.Alive() && mRoom.InitObjList.RemoveAll(other => other.InitObjID == thing) == 0)
            mRoom.InitObjList.Add(new() { InitObjID = thing, PosIndex = mStep });
    }

    Vector3 _Pointer()
    {
        var view = CameraSystem.Instance.PropMainCam.View;
        // The depth from the eye to the plane z = 0, in which the cells are looked up.
        return view.ToWorld(App.Input.Pointer, -view.Eye.Z);
    }
    GridCell? _Pointed() => Tools.GetCell(_Pointer());

    void _Take()
    {
        // A press outside the grid drops the choice. mHeld needs no reset, since OnFrame also asks
        // for a living room.
        if (_Pointed() is not { } cell) { mRoom = null; return; }
        mRoom = Tools.RoomAt(cell.Row, cell.Col) ?? Tools.Add(mKinds[mCtrl.Kinds.Chosen].RoomID, cell.Row, cell.Col);
        // A room that begins in column 4 and is pressed in column 6 is held by 2; with the pointer
        // in column 9 it moves to 7, and doesn't jump to begin under the pointer. If no room came
        // of the press, the subtraction gives null and there is no drag.
        mHeld = cell.Col - mRoom?.Col;
        // Half a cell is added because the distance is measured from the middle of the room's
        // first cell. The cast cuts off the fraction: 2.7 units from the wall give 2, which
        // _Toggle uses as the place of a new thing.
        if (mRoom != null) mStep = (int)(_Pointer().X - Tools.GetGridPos(mRoom.Row, mRoom.Col, 1).X + ConstructionGrid.s_cellWidth / 2);
    }

    public override void OnFrame()
    {
        // Compares the target with the room's present place, so a pointer that rests in one cell
        // asks for no move.
        if (mHeld is { } column && mRoom.Alive() && _Pointed() is { } cell && (cell.Row, cell.Col - column) != (mRoom.Row, mRoom.Col))
            Tools.Move(mRoom, cell.Row, cell.Col - column);
        foreach (var room in Tools.Rooms)
        {
            if (room.Config.IsEnterRoom) _Frame(room, cEnter, 0.5f);
            if (room.Config.IsFinishRoom) _Frame(room, cFinish, 0.5f);
            if (room == mRoom) _Frame(room, cChosen, 0.2f);
        }
    }
    /// <summary>
    /// The position is raised by half a cell to reach the middle of the room's height. A larger
    /// inset makes a smaller box, so the frame of the chosen room lies outside those of entrance
    /// and finish and hides neither.
    /// </summary>
    void _Frame(FightRoomConfigMono room, Color color, float inside) => Lines.Of(App).AddBox(
        Tools.GetGridPos(room.Row, room.Col, room.Width) + new Vector3(0, ConstructionGrid.s_cellHeight / 2, 0),
        new(room.Width * ConstructionGrid.s_cellWidth - inside, ConstructionGrid.s_cellHeight - inside, 0), color);
}

public sealed class LayoutCtrl : Holder
{
    public Button Ground = null!, BtnEnter = null!, BtnFinish = null!, BtnFewer = null!, BtnRemove = null!, BtnSave = null!, BtnRevert = null!, BtnPlay = null!;
    public ChoiceList Maps = null!, Kinds = null!, Strays = null!, Things = null!;
    public Text LabelSaid = null!;
}
