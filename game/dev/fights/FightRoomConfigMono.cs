/*
 * Keeps what is seen of one room in step with its Config. Each OnFrame compares grid place, model,
 * strays and things with what was last shown and renews only the part that differs, so Config can
 * be changed without telling this component. Models come through callbacks, by which time
 * something else may be wanted; each callback therefore checks first and destroys a model that has
 * come too late. Without a FightRoomTools instance nothing is updated.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One room of a map that is laid out, with the model, the strays and the things that the player will find there.</summary>
public sealed class FightRoomConfigMono : Component, IFrame
{
    const float cFloorDepth = 0.9f, cElbowRoom = 1.3f;

    public FightRoomConfig Config = new();                 // its entry in the file
    Node? mShowObj;
    string mShowObjResPath = "";
    readonly List<int> mShownStrays = [];
    readonly List<(int Thing, int Place)> mShownThings = [];
    /// <summary>
    /// Differs from 0, 0, so that a room in the first row and column is also placed on its first
    /// frame.
    /// </summary>
    int oldRow = -1, oldCol = -1;

    public uint FightRoomID => Config.FightRoomID;
    public int Row => Config.Row;
    public int Col => Config.Col;
    /// <summary>
    /// Reading creates the list when the entry has none, and OnFrame reads it, so Config soon holds
    /// an empty list in place of null.
    /// </summary>
    public List<FightRoomMonsterData> MonsterList => Config.MonsterList ??= [];
    public List<FightRoomInitObjData> InitObjList => Config.InitObjList ??= [];
    public RecordRoomData? showRoom => TableManager.sTableRoomData.AllRoomDataRecord.Find(row => row.RoomID == FightRoomID);
    public int Width => FightRoomRules.Width(Config);

    public void OnFrame()
    {
        if (FightRoomTools.GetInst() is not { } tools) return;
        if ((Row, Col) != (oldRow, oldCol)) ((oldRow, oldCol), Node.Position) = ((Row, Col), tools.GetGridPos(Row, Col, Width));
        // A number without a row in the table leaves the last model standing. Elevators take their
        // path from ElevatorRoom, not from the row.
        if (showRoom is { } row) _ShowRoom(row.GetRoomType() == ERoomType.Elevator ? ElevatorRoom.cDeepRes : row.RoomResourceName);
        if (!mShownStrays.SequenceEqual(MonsterList.Select(stray => stray.MonsterID))) _ShowStrays();
        if (!mShownThings.SequenceEqual(InitObjList.Select(thing => (thing.InitObjID, thing.PosIndex)))) _ShowThings();
    }

    void _ShowRoom(string path)
    {
        if (path == mShowObjResPath) return;
        // Noted before the loading begins, so that the next frames don't ask again and the
        // callback can tell whether its path still counts.
        mShowObjResPath = path;
        ResourceSystem.Instance.LoadRoomRes(path, room =>
        {
            // If the path goes from A to B while A is loading, A finds B noted here and is
            // destroyed. The old model stays until the right answer has come; if that is null, the
            // room stands empty.
            if (Destroyed || path != mShowObjResPath) { room?.Destroy(); return; }
            mShowObj?.Destroy();
            mShowObj = room;
            room?.SetParent(Node);
        });
    }

    /// <summary>Shows the strays as they wait, from the right wall on.</summary>
    void _ShowStrays()
    {
        // The numbers are copied at once, so the next frame sees no difference, even if some of
        // them have no record and show nothing.
        mShownStrays.Clear();
        mShownStrays.AddRange(MonsterList.Select(stray => stray.MonsterID));
        var strays = _Anew("Strays");
        for (int i = 0; i < mShownStrays.Count; i++)
        {
            // The first stray stands 1.3 from half the room's width, the second 2.6. One without a
            // record still takes up its place, since i counts on.
            var place = new Vector3(Width * ConstructionGrid.s_cellWidth / 2 - cElbowRoom * (i + 1), 0, cFloorDepth);
            if (TableHelper.GetRoleInfoRecord((uint)mShownStrays[i]) is { } role)
                ResourceSystem.Instance.LoadRole(role.ModelResPath, _Put(strays, place, turn: -90));
        }
    }
    void _ShowThings()
    {
        mShownThings.Clear();
        // Number and place are compared in order, so a thing that only moves to another PosIndex
        // also renews the whole group.
        mShownThings.AddRange(InitObjList.Select(thing => (thing.InitObjID, thing.PosIndex)));
        var things = _Anew("Things");
        foreach (var thing in InitObjList)
            if (TableHelper.GetInitObjRecord((uint)thing.InitObjID) is { } row)
                ResourceSystem.Instance.LoadInitObjAndInstantiate(row.ResName, _Put(things, RoomFinds.PlaceOf(thing, Width), turn: 0));
    }

    Node _Anew(string group)
    {
        // Destroying the old group is also what makes _Put turn away models still on their way to
        // it.
        Node.Child(group)?.Destroy();
        return new Node(group, Node);
    }
    /// <summary>What arrives after its group has changed is thrown away.</summary>
    static Action<Node?> _Put(Node group, Vector3 place, float turn) => model =>
    {
        if (!group.Alive()) { model?.Destroy(); return; }
        model?.SetParent(group);
        if (model != null) (model.LocalPosition, model.LocalAngles) = (place, new(0, turn, 0));
    };
}
