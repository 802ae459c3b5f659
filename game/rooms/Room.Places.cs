using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// Where people stand and walk in a room, and who is told about it.
public abstract partial class Room
{
    const float cApart = 0.95f;                            // nobody stands in front of somebody else
    static readonly float[] cIdleDepths = [0.8f, 1.3f, 1.8f];
    readonly List<RoomRandomPos> mAllRoomRandomPosList = [];

    /// <summary>Nothing until the model has loaded.</summary>
    public EngineRoomSectionMono? GetRoomSectionMono() => (mEngObj as EngineRoomSection)?.GetRoomSectionMono();

    // ---- neighbours
    public void CalculateRoomNeighbors()
    {
        mLeftRoom = mRightRoom = mUpRoom = mDownRoom = null;
        mLeftGridElement = mRightGridElement = null;
        if (GetMainCellGridRef() is not { } cell) { LoggerHelper.Error("这个房间格子为什么没有了呢！！！！"); return; }
        Beside(cell.LeftWholeGridCell?.GridElement, ref mLeftRoom, ref mLeftGridElement);
        Beside(cell.RightWholeGridCell?.GridElement, ref mRightRoom, ref mRightGridElement);
        if (this is ElevatorRoom) (mUpRoom, mDownRoom) = (cell.UpCell?.GridElement as ElevatorRoom, cell.DownCell?.GridElement as ElevatorRoom);
        DealRoomWallSide();

        static void Beside(GridElement? element, ref Room? room, ref GridElement? other) { if (element is Room found) room = found; else other = element; }
    }

    /// <summary>Walls stand where no room adjoins.</summary>
    void DealRoomWallSide()
    {
        if (GetRoomSectionMono() is not { } section) return;
        if (section.LeftSide != null) section.LeftSide.Active = mLeftRoom == null;
        if (section.RightSide != null) section.RightSide.Active = mRightRoom == null;
    }

    public void CalculateInnerPaths()
    {
        if (GetRoomSectionMono() is not { } section) return;
        section.TransformPath();
        section.CalculateInnerRoomPaths();
    }
    public bool IsCanReachToEnterance() => ConstructionSystem.Instance.CanReachEntrance(this);

    // ---- places for work and training
    public DwellerPosition? GetFirstAvailablePoint() => GetRoomSectionMono()?.GetFirstAvailablePoint();
    public virtual TrainingPosition? GetToUseTrainingPos() => GetRoomSectionMono()?.TrainingPosList.Find(static place => !place.IsInUse);

    // ---- places for those who have nothing to do: three rows on the floor, one place a unit
    void CreateRandomPos()
    {
        mAllRoomRandomPosList.Clear();
        int half = 3 * mGridElementShape.EleColNum - 1;
        for (int x = -half; x <= half; x++)
            foreach (float depth in cIdleDepths) mAllRoomRandomPosList.Add(new() { PosInRoomOffset = new(x, EngineRoomSectionMono.cWalkwayHeight, depth) });
        OnRoomGridChanged();
    }
    public virtual void OnRoomGridChanged() { foreach (var place in mAllRoomRandomPosList) place.CalRealPos(PropPosition); }

    /// <summary>
    /// Any free one, away from all who stand there, are on the way or have their own place there.
    /// Who takes it gives it back with <see cref="PushUsePosToList"/>.
    /// </summary>
    public RoomRandomPos? GetToUsePos()
    {
        var section = GetRoomSectionMono();
        var people = MainSceneSystem.Instance.GetAllDwellerActor() ?? [];
        var free = mAllRoomRandomPosList.FindAll(place => section?.IsTaken(place.RealPos) != true
            && !mAllRoomRandomPosList.Exists(other => other.IsInUse && IsClose(other.RealPos, place))
            && !people.Exists(one => IsClose(one.PropPosition, place) || one.CurPosition is { } own && IsClose(own.GetDwellerLocationPosition(), place)));
        static bool IsClose(Vector3 taken, RoomRandomPos place) => MathF.Abs(taken.Y - place.RealPos.Y) < 1 && MathF.Abs(taken.X - place.RealPos.X) < cApart;
        if (free.Count == 0) return null;
        var found = free[App.Current.Random.Next(free.Count)];
        found.IsInUse = true;
        return found;
    }
    public void PushUsePosToList(RoomRandomPos place) => place.IsInUse = false;

    // ---- dwellers; rooms of the home ship have places for them
    public virtual uint[]? GetHasInDwellers() => null;
    public virtual List<DwellerActor>? GetInRoomDweller() => null;
    public virtual bool AssignDweller(DwellerActor dweller, EMovementMode mode, int posIdx) => true;
    public virtual bool TryAssignDweller(DwellerActor? dweller, int posIdx) => false;
    public virtual bool UnassignDweller(DwellerActor dweller) => true;
    public virtual bool CanAddDweller(DwellerActor? dweller) => true;
    public virtual bool IsCanAssignDwellerByRoomType() => true;
    public virtual int GetPosIndexByDweller(DwellerActor dweller) => -1;
    public virtual void AddToNewMergeRoomDweller(DwellerActor dweller) { }
    public virtual void AddToMoveThrougeRoomDweller(DwellerActor dweller) { }

    // ---- walkers tell where they are
    public virtual bool OnHandleCharacterArrive(DymanicObj mover)
    {
        if (mover is DwellerActor dweller) EventDispatcher.TriggerEvent(EventEnum.OnDwellerArriveRoom, dweller.RoleID, PropTempID);
        return false;
    }
    public virtual void OnDwellerLeaveRoom(DymanicObj mover, Room? toRoom) { }
    public virtual void OnDwellerEnterRoom(DymanicObj mover, Room? fromRoom) { if (MainSceneSystem.Instance.IsInFightScene()) SetToFightVisible(); }
    public virtual void OnDwellerMovedInRoom(DymanicObj mover) { }
}
