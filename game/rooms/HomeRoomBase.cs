/*
 * Keeps the crew of a home room in two forms that must agree: role ids by place, which can come
 * from the save, and the dwellers themselves in order of arrival. InitRoomRecord must size the
 * places before anybody is booked; once the model has loaded, people of replaced rooms are placed
 * first, then the saved crew. AssignDweller asks the dweller first and books afterwards through
 * AddNewRole, while RemoveRole undoes the booking. A wish of the player enters at
 * TryAssignDweller, which refuses, fills a free place or lets two people change places.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A room of the home ship: places for the crew, numbers of its own, and a row of its kind's table for each level.</summary>
public abstract partial class HomeRoomBase : Room
{
    /// <summary>
    /// Null until InitObj has run.
    /// </summary>
    protected AttributeContainer mAttrContainer = null!;
    protected RecordRoomLevel? mCurRecord;                 // of this level; kinds without a table have none
    readonly List<DwellerActor> mOwnerDwellerList = [];    // in the order in which they came
    uint[] mOwnerDwellerArr = [];                          // who works at each place; 0 nobody
    readonly List<DwellerActor> mNeedAddDwellerList = [];  // from the rooms that this one replaces; they come when the model has loaded
    readonly List<DwellerActor> mMoveThrougeDwellerList = [];            // who walked through those rooms
    /// <summary>
    /// While this is true, _OnAddNewRole does not report a change of the save.
    /// </summary>
    bool mIsInitingAllRoomDweller;

    public override void InitObj()
    {
        base.InitObj();
        mEngObj = new EngineHomeRoom { PropLogicObj = this, PropLoadFinishCallback = _OnObjResLoadFinish };
        mAttrContainer = new(this, null, null);
        mAttrContainer.InitAllAttrs();
    }
    public override void ClearObjData()
    {
        base.ClearObjData();
        // Bypasses RemoveRole on purpose of the place ids: they stay as they are, and no change of
        // the save is reported.
        mOwnerDwellerList.Clear();
    }

    protected override void _OnObjResLoadFinish()
    {
        base._OnObjResLoadFinish();
        // The section exists by now, because the model sets it before it reports the end of
        // loading, even when the room's resource was missing.
        var centre = GetRoomSectionMono()!.PathNode;
        foreach (var walker in mMoveThrougeDwellerList) (walker.ObjCurrentPathNode, walker.PropPosition) = (centre, centre.NodePosition);
        mMoveThrougeDwellerList.Clear();
        _PlaceHandedOver(centre);
        InitAllRoomRoles();
    }

    // ---- level
    public override void InitRoomRecord()
    {
        int places = GetMaxDwellerCount();
        // Saved ids count only when their number fits the room: two saved ids for a room of four
        // places are dropped, and all four places begin as 0.
        mOwnerDwellerArr = RoomDBData?.HasRoleList is { } saved && saved.Length == places ? saved : new uint[places];
        _ReadLevel();
    }
    public override void OnRoomLevelChanged()
    {
        base.OnRoomLevelChanged();
        // Only the table row changes with the level; the ids at the places are left alone.
        _ReadLevel();
    }
    void _ReadLevel() => mCurRecord = TableHelper.GetRoomDetailRecord(mRoomType, mRoomCurLevel);

    public override bool IsMaxLevel() => mRoomCurLevel >= TableHelper.GetRoomMaxLevel(mRoomType);
    public override List<RoomUpgradeCondition>? GetUpgradeCondition() => mCurRecord == null ? null : _ParseUpgradeCondition(mCurRecord.UpgradeCondition);
    public override List<RoomUpgradeCost>? GetUpgradeCost() => mCurRecord == null ? null : _ParseUpgradeCost(mCurRecord.CostMaterial);
    public override int GetUpgradeTime() => (int)(mCurRecord?.UpgradeTime ?? 0);
    /// <summary>
    /// A row with 10 points gives 30 at merge level 3; without a row it is 0.
    /// </summary>
    public override uint GetUpgradeExp() => (mCurRecord?.UpgradeExp ?? 0) * mRoomCurMergeLevel;

    // ---- places
    public override uint[]? GetHasInDwellers() => mOwnerDwellerArr;
    public override List<DwellerActor>? GetInRoomDweller() => mOwnerDwellerList;
    public int GetMaxDwellerCount() => Kind?.Places ?? mRoomRecord.RoomColNum;

    /// <summary>Counted from 1; 0 when somebody does not work here.</summary>
    public override int GetPosIndexByDweller(DwellerActor dweller) => Array.IndexOf(mOwnerDwellerArr, dweller.RoleID) + 1;
    /// <summary>
    /// A search without a hit gives -1, so a full room yields 0, which AssignDweller and AddNewRole
    /// both turn down.
    /// </summary>
    int _GetRoomAvailableIndex() => Array.IndexOf(mOwnerDwellerArr, 0u) + 1;

    /// <summary>
    /// Does not look at the dweller, so null may be passed to ask about room in general. Until the
    /// model has loaded the answer is no.
    /// </summary>
    public override bool CanAddDweller(DwellerActor? dweller)
    {
        if (mOwnerDwellerList.Count >= GetMaxDwellerCount() || GetRoomSectionMono() is not { } section) return false;
        if (section.GetFirstAvailablePoint() != null) return true;
        Log.Warning($"CanAddDweller - Room:{mRoomRecord.RoomName} number of path is less then Max Dweller amount!");
        return false;
    }

    /// <param name="posIdx">place from 1; 0 takes the first free one</param>
    public override bool AssignDweller(DwellerActor dweller, EMovementMode mode, int posIdx)
    {
        if (mOwnerDwellerList.Count >= GetMaxDwellerCount())
        {
            Log.Error($"Can't add more Dwellers to the room : {mRoomType} {mOwnerDwellerList.Count}>={GetMaxDwellerCount()} dweller: {dweller.PropName}");
            Log.Error("Current dwellers: " + string.Concat(mOwnerDwellerList.Select(d => d.PropName + " ")));
            return false;
        }
        if (posIdx == 0) posIdx = _GetRoomAvailableIndex();
        // The dweller must accept before anything is booked, so a refusal leaves list and ids
        // untouched.
        if (posIdx <= 0 || !dweller.AssignToRoom(this, mode)) return false;
        AddNewRole(dweller, posIdx);
        return true;
    }
    public override bool UnassignDweller(DwellerActor dweller)
    {
        RemoveRole(dweller);
        dweller.UnassignedFromRoom(this);
        return true;
    }

    public void AddNewRole(DwellerActor dweller, int posIdx)
    {
        // A wrong place or somebody already listed is ignored silently. Whether another id stands
        // at the place is not checked, so the caller must pass a free one or the dweller's own.
        if (posIdx <= 0 || posIdx > GetMaxDwellerCount() || mOwnerDwellerList.Contains(dweller)) return;
        mOwnerDwellerArr[posIdx - 1] = dweller.RoleID;
        mOwnerDwellerList.Add(dweller);
        _OnAddNewRole(dweller);
    }
    public void RemoveRole(DwellerActor dweller)
    {
        // Somebody who is not listed changes nothing, and nothing is reported to the save.
        if (!mOwnerDwellerList.Remove(dweller)) return;
        if (GetPosIndexByDweller(dweller) is > 0 and var place) mOwnerDwellerArr[place - 1] = 0;
        _OnRemoveRole(dweller);
    }
    protected virtual void _OnAddNewRole(DwellerActor dweller) { if (!mIsInitingAllRoomDweller) SaveDataChanged(); }
    protected virtual void _OnRemoveRole(DwellerActor dweller) => SaveDataChanged();

    /// <summary>Sends everybody back to the saved place. A place whose owner is gone, or works elsewhere, becomes free.</summary>
    public virtual void InitAllRoomRoles()
    {
        if (RoomDBData == null) return;
        mIsInitingAllRoomDweller = true;
        for (int i = 0; i < mOwnerDwellerArr.Length; i++)
        {
            // People taken over from replaced rooms are listed already and must not be assigned
            // twice.
            if (mOwnerDwellerArr[i] == 0 || mOwnerDwellerList.Exists(d => d.RoleID == mOwnerDwellerArr[i])) continue;
            var dweller = MainSceneSystem.Instance.GetDwellerByRoleID(mOwnerDwellerArr[i]);
            // The pattern also catches a dweller that was not found. With ids 7, 0, 9 where 9
            // works elsewhere, 7 returns to place 1 and the ids become 7, 0, 0.
            if (dweller is not { WorkingRoom: null } || !AssignDweller(dweller, EMovementMode.Instant, i + 1)) mOwnerDwellerArr[i] = 0;
        }
        mIsInitingAllRoomDweller = false;
    }

    // ---- people of rooms that this one replaces
    /// <summary>Takes somebody over from a room that this one replaces: at once, so that the save never loses them.</summary>
    public override void AddToNewMergeRoomDweller(DwellerActor dweller)
    {
        dweller.LeaveLocation();
        dweller.WorkingRoom = this;
        AddNewRole(dweller, _GetRoomAvailableIndex());
        // The place is booked already, but walking there has to wait for the path nodes of the new
        // model.
        mNeedAddDwellerList.Add(dweller);
    }
    public override void AddToMoveThrougeRoomDweller(DwellerActor dweller)
    {
        // The node belongs to a room that is being replaced; the centre of this one takes its
        // stead after loading.
        dweller.ObjCurrentPathNode = null;
        mMoveThrougeDwellerList.Add(dweller);
    }
    void _PlaceHandedOver(PathNode centre)
    {
        foreach (var dweller in mNeedAddDwellerList)
        {
            if (dweller.WorkingRoom != this) continue;     // the player was faster
            bool moving = dweller.IsInState(ECharacterState.Moving), strolls = dweller.IsInState(ECharacterState.Wandering);
            // Whoever is moving or strolling keeps the present node as long as its room still has
            // a grid cell; everybody else starts from the centre.
            if (!moving && !strolls || dweller.GetCurrentNodeRoom()?.GetMainCellGridRef() == null) dweller.ObjCurrentPathNode = centre;
            if (strolls) { dweller.SetLocation(GetFirstAvailablePoint()); continue; }                // and finds the new place on coming back
            // On refusal the booked place is given up again. That changes the crew list, not the
            // list being walked through here.
            if (!dweller.AssignToRoom(this, moving ? EMovementMode.Running : EMovementMode.Instant)) UnassignDweller(dweller);
        }
        mNeedAddDwellerList.Clear();
    }

    // ---- the player sends somebody here
    const uint cStillLearns = 13000, cFull = 13002, cNoFreePlace = 13003, cNewcomersPlace = 13004, cOtherLearns = 13005, cTheirPlace = 88265;

    public override bool TryAssignDweller(DwellerActor? dweller, int posIdx)
    {
        if (dweller == null || dweller.WorkingRoom == this || posIdx > GetMaxDwellerCount()) return false;
        if (dweller.IsUpgrading()) return _Refuse(cStillLearns);
        // A place that was asked for by number and is taken can only be had by a switch with its
        // occupant.
        if (posIdx > 0 && mOwnerDwellerArr[posIdx - 1] != 0)
        {
            if (mOwnerDwellerList.Find(d => d.RoleID == mOwnerDwellerArr[posIdx - 1]) is not { } occupant) return false;
            if (!dweller.PropIsHas) return _Refuse(cNoFreePlace);
            if (!occupant.PropIsHas) return _Refuse(cNewcomersPlace);
            return occupant.IsUpgrading() ? _Refuse(cOtherLearns) : _AssignToSwitch(dweller, occupant);
        }
        if (!dweller.PropIsHas && MainDataManager.Instance.IsMaxHasRoleNum()) return _Refuse(LivingRoom.WhyNoBed);
        if (CanAddDweller(dweller)) return _AssignToEmpty(dweller, posIdx);
        if (!dweller.PropIsHas || posIdx != 0) return _RefuseForOthers();
        // Reached only without a chosen place. No candidate in a room with crew means that all of
        // them are upgrading, hence the different text.
        return GetSwappingDweller() is { } weakest ? _AssignToSwitch(dweller, weakest) : _Refuse(mOwnerDwellerList.Count > 0 ? cOtherLearns : cFull);
    }
    /// <summary>Says whose place it is: the room may look empty, for they may be out for a walk.</summary>
    bool _RefuseForOthers()
    {
        if (mOwnerDwellerList.Count == 0) return _Refuse(cFull);
        string names = TableHelper.Names(mOwnerDwellerList.Select(static owner => owner.PropRoleInfoRecord.RoleName));
        UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(cTheirPlace, names));
        return false;
    }
    static bool _Refuse(uint text)
    {
        UIFloatTextSystem.AddPopupTextYYBID(text);
        return false;
    }

    bool _AssignToEmpty(DwellerActor dweller, int posIdx)
    {
        // Leaves the old room first, so that two rooms do not hold the same id.
        dweller.UnassignFromWorkingRoom();
        return AssignDweller(dweller, EMovementMode.Running, posIdx);
    }
    bool _AssignToSwitch(DwellerActor dweller, DwellerActor occupant)
    {
        var other = dweller.WorkingRoom;
        // has just grown together: nobody can stand there yet
        if (GetRoomSectionMono() == null || other is { } left && left.GetRoomSectionMono() == null) return false;
        // Both places must be read before anybody leaves, since RemoveRole wipes the ids they are
        // found by. If the newcomer stood at 2 there and the occupant at 1 here, from is 2 and to
        // is 1.
        int from = other?.GetPosIndexByDweller(dweller) ?? 0, to = GetPosIndexByDweller(occupant);
        dweller.UnassignFromWorkingRoom();
        // Both leave before either is assigned, because AssignDweller turns people away from a
        // full room.
        occupant.UnassignFromWorkingRoom();
        bool done = AssignDweller(dweller, EMovementMode.Running, to);
        // Without an old room the occupant is left without work. The result speaks only of the
        // newcomer.
        other?.AssignDweller(occupant, EMovementMode.Running, from);
        return done;
    }

    /// <summary>Chooses who leaves a full room for a newcomer: the one who does least here, of equals the one who came first.</summary>
    public virtual DwellerActor? GetSwappingDweller()
    {
        var skill = GetRoomSpecialState();
        float Value(DwellerActor d) => skill == EAttribute.None ? 0 : d.PropAttrContainer.GetAttrFloatValue(skill);
        // The first of equal values wins, and the list is in order of arrival: values 3, 1, 1
        // choose the second. Without a skill all count 0, so the earliest who is not upgrading
        // goes.
        return mOwnerDwellerList.Where(d => !d.IsUpgrading()).MinBy(Value);
    }
    public virtual EAttribute GetRoomSpecialState() => EAttribute.None;

    public override void OnRoomGridChanged()
    {
        base.OnRoomGridChanged();
        foreach (var dweller in mOwnerDwellerList)
        {
            if (dweller.GetCurrentNodeRoom() == this) dweller.ResetNodePosition();             // else out for a walk
            dweller.OnRoomGridChanged();
        }
        // People passing through need not belong to the crew, so the loop above can miss them.
        foreach (var walker in MainSceneSystem.Instance.GetMovingInRoom(this)) walker.ResetNodePosition();
    }
}
