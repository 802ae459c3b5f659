using System.Numerics;
using Orvelund.Engine;
using static Orvelund.Net.MapScreenClientCmd;

namespace Orvelund.Game;

/// <summary>What lies in a drowned room. It waits until the strays are gone and the team comes for it.</summary>
public sealed class RoomFinds(Room room)
{
    const float cBehind = 2.45f;                           // where nobody walks
    const float cFar = 0.87f;                              // at the back wall everything seems nearer to the middle
    const float cBetween = 0.35f, cLook = 0.8f;            // seconds: from one thing that comes out to the next, and after the last one
    const uint cFound = 84020;

    InitObjectBase? mWanted;
    readonly List<(uint Thing, float X)> mLeft = [];       // seen from the middle of the room
    int mHandedOver;                                       // things that are coming out of something

    static FightScene? Scene => MainSceneSystem.Instance.GetCurFightScene();

    public void Put(List<FightRoomInitObjData> plan)
    {
        foreach (var find in plan)
        {
            var place = PlaceOf(find, room.GridShape.EleColNum);
            uint thing = _Put((uint)find.InitObjID, room.PropPosition + place, _Take);
            if (TableHelper.GetInitObjRecord((uint)find.InitObjID) is { Find: not "" }) mLeft.Add((thing, place.X * cFar));
        }
    }
    /// <summary>Where something still waits for a hand, from the middle of the room.</summary>
    public float? Next => mLeft.Count > 0 ? mLeft[0].X : null;
    /// <summary>Nothing is left to take or to look at: the team may go.</summary>
    public bool IsDone => mLeft.Count + mHandedOver == 0;

    /// <summary>From the middle of the floor of a room with so many columns.</summary>
    public static Vector3 PlaceOf(FightRoomInitObjData find, int columns) =>
        new(find.PosIndex < 0 ? 0 : find.PosIndex - ConstructionGrid.s_cellWidth / 2 * columns, EngineRoomSectionMono.cWalkwayHeight, cBehind);
    static uint _Put(uint objectID, Vector3 place, Action<InitObjectBase, stMapObjectData> take)
    {
        var data = new stMapObjectData { dwMapObjectTempID = GUIDGenerator.SimpleGUID(), dwObjectID = objectID };
        InitObjectSystem.Instance._CreateInitObj(data, place, thing => take(thing, data));
        return data.dwMapObjectTempID;
    }

    /// <summary>The player sends the team to it. Without one the room itself is meant: where they stand already, that is what the arrow points at.</summary>
    public void Fetch(InitObjectBase? thing) =>
        mWanted = thing ?? (mLeft.Count > 0 && IsTeamHere() ? InitObjectSystem.Instance.GetInitObjectById(mLeft[0].Thing) : null);

    public bool IsTeamHere() => Scene is { Result: EFightResult.None, MainTeam: { } team }
        && team.GetAllFighter().TrueForAll(one => one.IsInState(ECharacterState.Idle) && one.GetCurrentNodeRoom() == room);

    public void Update()
    {
        if (mWanted == null || !IsTeamHere()) return;
        mWanted.OnWidgetTap();
        mWanted = null;
    }

    /// <summary>Takes a thing, once. A chest stays behind, open; all else is gone.</summary>
    void _Take(InitObjectBase thing, stMapObjectData data)
    {
        if (data.pickTag != 0 || Scene is not { } scene || room.GetRoomSectionMono() is not { } place) return;
        data.pickTag = 1;
        mLeft.RemoveAll(left => left.Thing == data.dwMapObjectTempID);
        thing.RefreshObjData(data);
        if (thing is not InitObjectChest) InitObjectSystem.Instance._RemoveInitObj(data.dwMapObjectTempID, 0);
        var found = ItemManager.Instance.OpenRewards(ItemReward.Read(TableHelper.GetInitObjRecord(data.dwObjectID)?.Find ?? ""));
        foreach (var reward in found) scene.AddFind(reward);
        place.Run(_HandOver(found, thing.PropPosition, thing.InteractivePlayerID));
    }

    /// <summary>One thing after the other comes out and flies to whoever has reached for them.</summary>
    IEnumerator<Wait> _HandOver(List<ItemReward> found, Vector3 from, uint taker)
    {
        mHandedOver++;
        foreach (var reward in found)
        {
            yield return Wait.Seconds(cBetween);
            uint item = _Put(reward.itemId, from + new Vector3(0, 0.4f, -0.5f), static (_, _) => { });
            yield return Wait.Seconds(cBetween);
            InitObjectSystem.Instance._RemoveInitObj(item, taker);
            UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(cFound, ItemManager.Instance.GetItemById(reward.itemId)!.GetName(), reward.num),
                knocks: false);
        }
        yield return Wait.Seconds(cLook);
        mHandedOver--;
    }
}
