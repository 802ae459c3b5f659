using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One room of a map that is laid out, with the model and the strays that the player will meet there.</summary>
public sealed class FightRoomConfigMono : Component, IFrame
{
    const float cFloorDepth = 0.9f, cElbowRoom = 1.3f;

    public FightRoomConfig Config = new();                 // its entry in the file
    Node? mShowObj;
    string mShowObjResPath = "";
    readonly List<int> mShownStrays = [];
    int oldRow = -1, oldCol = -1;

    public uint FightRoomID => Config.FightRoomID;
    public int Row => Config.Row;
    public int Col => Config.Col;
    public List<FightRoomMonsterData> MonsterList => Config.MonsterList ??= [];
    public List<FightRoomInitObjData> InitObjList => Config.InitObjList ??= [];
    public RecordRoomData? showRoom => TableManager.sTableRoomData.AllRoomDataRecord.Find(row => row.RoomID == FightRoomID);
    public int Width => FightRoomRules.Width(Config);

    public void OnFrame()
    {
        if (FightRoomTools.GetInst() is not { } tools) return;
        if ((Row, Col) != (oldRow, oldCol)) ((oldRow, oldCol), Node.Position) = ((Row, Col), tools.GetGridPos(Row, Col, Width));
        if (showRoom is { } row) _ShowRoom(row.GetRoomType() == ERoomType.Elevator ? ElevatorRoom.cDeepRes : row.RoomResourceName);
        if (!mShownStrays.SequenceEqual(MonsterList.Select(stray => stray.MonsterID))) _ShowStrays();
    }

    void _ShowRoom(string path)
    {
        if (path == mShowObjResPath) return;
        mShowObjResPath = path;
        ResourceSystem.Instance.LoadRoomRes(path, room =>
        {
            if (Destroyed || path != mShowObjResPath) { room?.Destroy(); return; }
            mShowObj?.Destroy();
            mShowObj = room;
            room?.SetParent(Node);
        });
    }

    /// <summary>From the right wall on, as they wait.</summary>
    void _ShowStrays()
    {
        mShownStrays.Clear();
        mShownStrays.AddRange(MonsterList.Select(stray => stray.MonsterID));
        Node.Child("Strays")?.Destroy();
        var strays = new Node("Strays", Node);
        for (int i = 0; i < mShownStrays.Count; i++)
        {
            var place = new Vector3(Width * ConstructionGrid.s_cellWidth / 2 - cElbowRoom * (i + 1), 0, cFloorDepth);
            if (TableHelper.GetRoleInfoRecord((uint)mShownStrays[i]) is not { } role) continue;
            ResourceSystem.Instance.LoadRole(role.ModelResPath, model =>
            {
                if (!strays.Alive()) { model?.Destroy(); return; }
                model?.SetParent(strays);
                if (model != null) (model.LocalPosition, model.LocalAngles) = (place, new(0, -90, 0));
            });
        }
    }
}
