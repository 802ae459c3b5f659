using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The ship itself: rooms and dwellers from the save, the chosen room and the dweller that is being dragged.</summary>
public sealed class HomeScene : SceneBase
{
    const uint cWhatToDo = 80067;
    DragDweller? mCurDragDweller;
    Room? mCurSelectedRoom;

    public HomeScene() => mSceneType = ESceneType.Home;

    /// <summary>Where newcomers wait.</summary>
    public BigLandRoom? PropBigLandRoom { get; private set; }
    protected override void _OnRoomAdded(Room room) { if (room is BigLandRoom gangway) PropBigLandRoom = gangway; }
    public void ShowNewcomers()
    {
        if (PropBigLandRoom is { } gangway)
        {
            var work = GetAllRoomsList().FindAll(static room => room.IsWork && room.CanAddDweller(null))
                .MinBy(room => Vector3.Distance(room.GetGridElementCenter(), gangway.GetGridElementCenter()));
            CameraSystem.Instance.ShowRooms(gangway, work ?? gangway);
        }
        UIFloatTextSystem.AddPopupTextYYBID(MainDataManager.Instance.IsMaxHasRoleNum() ? LivingRoom.WhyNoBed : cWhatToDo);
    }

    // ---- beginning and end
    public override void DoStarting()
    {
        base.DoStarting();
        if (mSceneCfgData == null) { MainSceneSystem.Instance.LeaveBrokenScene(); return; }
        var hull = Hull.Home;
        ConstructionSystem.Instance.InitConstrcutionGrid(hull.Rows, hull.Cols, mSceneCfgData.TopLeftPos);
        for (int row = 0; row < hull.Rows; row++)
            for (int col = 0; col < hull.Cols; col++)
                if (!hull.Holds(row, col)) ConstructionSystem.Instance.LockGridRange(row, row, col, col);
        mSceneCfgData.Run(_LoadShip());                    // ends with the scene
    }

    /// <summary>Life begins when everybody is in place and the player looks on: then what the night has brought is worked out.</summary>
    public override void SceneUpdate() { if (MainSceneSystem.Instance.IsInState("Running")) base.SceneUpdate(); }

    IEnumerator<Wait> _LoadShip()
    {
        MainDataManager.Instance.OnReachShip();
        ConstructionSystem.Instance.InitAllRoomBySaved(MainDataManager.Instance.GetAllSavedRoomData());
        foreach (var saved in MainDataManager.Instance.GetAllSavedRoleData())
        {
            var dweller = RoleFactory.CreateDwellerActor();
            dweller.InitDBSaveData(saved);
            dweller.InitDwellerRoleData(saved.RoleID);
            AddNewCharacter(dweller);
        }
        while (GetAllRoomsList().Exists(room => !room.IsLoadObjResFinish())) yield return default;
        _HouseTheHomeless();
        MainSceneSystem.Instance.AddNewWaitRole();
        foreach (var character in GetAllCharacters()) character.ArriveAtOnce();
        GameViewSystem.Instance.SwitchToVaultView();
        var left = GameViewSystem.Instance.StateHomeView.LeftAt;
        if (left == null || NewGuideSystem.Instance.PropIsInGuideScene)
            CameraSystem.Instance.MoveToFarPosition();
        else CameraSystem.Instance.SetToPosition(left.Value);
        MainSceneSystem.Instance.ChangeState("Running");
    }

    /// <summary>Gives somebody without a room another one. When none is free, he waits at the gangway.</summary>
    void _HouseTheHomeless()
    {
        foreach (var dweller in GetAllDwellers())
        {
            if (dweller.WorkingRoom != null) continue;
            var room = GetAllRoomsList().Find(room => dweller.PropIsHas && room.IsCanAssignDwellerByRoomType() && room.CanAddDweller(dweller))
                ?? PropBigLandRoom;
            room?.AssignDweller(dweller, EMovementMode.Instant, 0);
        }
    }

    public override void FinalizeScene()
    {
        GameViewSystem.Instance.StateHomeView.LeftAt = CameraSystem.Instance.CamPosition;
        GameViewSystem.Instance.SwitchToNoView();
        ConstructionSystem.Instance.MergeAll();
        base.FinalizeScene();
        MainDataManager.Instance.OnLeaveShip();
        UIMainInterfaceSystem.Instance.CloseUI();
        UIExploreAlarmSystem.Instance.CloseUI();
        UIConstrctListSystem.Instance.CloseUI();           // also one that was opened in the last moment
        UIMessageBoxSystem.Instance.CloseUI();             // whatever it asks is about the ship
        UIManagerSystem.Instance.ShowShip();               // nor does a window come along that waited behind another
        ConstructionSystem.Instance.ReleaseAllData();
        (PropBigLandRoom, mCurSelectedRoom) = (null, null);
    }

    // ---- the chosen room
    public Room? GetCurSelectedRoom() => mCurSelectedRoom;
    /// <param name="clicked">by the player: that takes goods, and ends a job that is free by now</param>
    public void SetCurSelectedRoom(Room? room, bool clicked = true)
    {
        if (clicked) room?.OnRoomClick();
        var before = mCurSelectedRoom;
        mCurSelectedRoom = room;
        if (before != room) before?.OnRoomUnselected();
        if (room == null) return;
        room.OnRoomSelected();
        if (before != room) GameViewSystem.Instance.StateHomeView.BringIntoView(room);           // the second of two clicks leaves the picture its way
    }

    // ---- the dragged dweller
    public DragDweller CreateDragDweller(uint roleID)
    {
        ClearDragDweller();
        mCurDragDweller = RoleFactory.CreateDragDweller();
        mCurDragDweller.InitDragDweller(roleID);
        return mCurDragDweller;
    }
    public void ClearDragDweller()
    {
        mCurDragDweller?.ClearObjData();
        mCurDragDweller = null;
    }
}
