using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Owns the current scene and leads every change of map. Whoever asks about rooms or people of the scene asks here.</summary>
public sealed class MainSceneSystem : GameSystemBase
{
    public static MainSceneSystem Instance => App.Current.Single<MainSceneSystem>();
    public const uint cMainCityID = 10, cLoginSceneID = 1;
    const uint cNoWay = 80401;

    readonly SceneFSM mSceneFSM = new();
    SceneBase? mCurScene;
    uint mNextSceneID;                                     // was asked for while another map was loading; 0 none

    public override void SysUpdate()
    {
        mSceneFSM.FSMUpdate();
        mCurScene?.SceneUpdate();
        if (mNextSceneID != 0 && IsInState("Running")) GotoScene(mNextSceneID);
    }

    public void ChangeState(string tarState) => mSceneFSM.TriggerState(tarState);
    public bool IsInState(string state) => mSceneFSM.IsInState(state);
    /// <summary>On the way from one map to the next.</summary>
    public bool IsChanging => mSceneFSM.CurrentState is { FSMStateName: not "Running" };

    // ---- changing the map
    public void GotoScene(uint sceneID)
    {
        if (_CreateScene(sceneID) is not { } scene) { LoggerHelper.Error($"地图不存在或类型未知： {sceneID}"); return; }      // the player stays where he is
        if (GotoScene(scene, sceneID)) return;
        LoggerHelper.Warning($"场景还在加载，稍后切换： {sceneID}");
        mNextSceneID = sceneID;
    }

    /// <summary>Goes to a scene that need not stand in any table.</summary>
    /// <returns>whether no other map is just loading</returns>
    public bool GotoScene(SceneBase scene, uint sceneID)
    {
        if (mCurScene != null && !IsInState("Running")) return false;
        mNextSceneID = 0;
        if (mCurScene != null) ChangeState("Init");
        _Enter(scene, sceneID);
        return true;
    }

    static SceneBase? _CreateScene(uint sceneID) => (EMapType?)TableHelper.GetMapDataRecord(sceneID)?.MapType switch
    {
        EMapType.Login => new LoginScene(),
        EMapType.MainCity => new HomeScene(),
        EMapType.FightMapExplore or EMapType.FightMapSimple => new FightScene(),
        _ => null
    };

    void _Enter(SceneBase scene, uint sceneID)
    {
        mCurScene = scene;
        scene.InitScene(sceneID);
        ChangeState("Loading");
    }

    /// <summary>A scene that somebody has built by hand, without a map to load.</summary>
    public void UseScene(SceneBase scene) => mCurScene = scene;

    /// <summary>The scene cannot be shown: from a fight home to the ship; without the ship nothing can be played.</summary>
    public void LeaveBrokenScene()
    {
        LoggerHelper.Error($"场景无法打开： {mCurScene?.SceneID}");
        if (mCurScene is null or LoginScene) { ChangeState("Ready"); return; }           // the login screen does without a picture behind it
        if (mCurScene is HomeScene) { App.Current.GiveUp(Launch.cMissingFiles); return; }
        ReleaseScene();
        _Enter(new HomeScene(), cMainCityID);
        UIMessageBoxSystem.Instance.AddPopMsgBox_SingleBtn(TableHelper.GetTextByYYBID(cNoWay), TableHelper.GetTextByYYBID(UIMessageBoxSystem.cConfirmText));
    }

    internal void LoadAssets()
    {
        if (mCurScene == null) LoggerHelper.Error("待加载的场景没有数据！"); else CGameRoot.Instance.StartRoutineSys(mCurScene.DoLoadAssets());
    }
    internal bool IsSceneAssetLoadFinish() => mCurScene is { IsSceneLoadingFinish: true };
    internal bool IsSceneAssetLoadFailed() => mCurScene is { IsSceneLoadingFailed: true };
    internal void Starting()
    {
        LoggerHelper.Info($"场景加载完成！ {mCurScene?.SceneID}");
        mCurScene?.DoStarting();
        EventDispatcher.TriggerEvent(EventEnum.SceneLoadFinish);
    }
    internal void ReleaseScene()
    {
        mCurScene?.FinalizeScene();
        InputSystem.Instance.ClearAllInputData();
    }

    // ---- questions about the current scene; nothing without one
    public SceneBase? GetCurScene() => mCurScene;
    public HomeScene? GetCurHomeScene() => mCurScene as HomeScene;
    public FightScene? GetCurFightScene() => mCurScene as FightScene;
    public bool IsInHomeScene() => mCurScene is { SceneType: ESceneType.Home };
    public bool IsInFightScene() => mCurScene is { SceneType: ESceneType.Fight };
    public float GetCurSceneDepth() => 1.3f;               // where people walk
    public Node? GetSceneConfigObj() => mCurScene?.PropSceneConfigObj;
    public BaseNavigation? GetCurSceneNavigation() => mCurScene?.PropNavigation;
    public List<PathNode>? GetPath(PathNode? origin, PathNode? target, bool considerNonActiveNodes) =>
        origin == null || target == null ? null : mCurScene?.PropNavigation.FindPath(origin, target, considerNonActiveNodes);

    public List<Room>? GetAllRoomsList() => mCurScene?.GetAllRoomsList();
    public List<Room>? GetRoomsListByType(ERoomType type) => mCurScene?.GetRoomsListByType(type);
    public Room? GetRoomByID(uint tempID) => mCurScene?.GetRoomByID(tempID);
    public List<Room>? GetUpgradingRoom() => mCurScene?.GetAllRoomsList().FindAll(room => room.IsRoomInState(ERoomState.Upgrading));
    /// <summary>A merged room counts as several.</summary>
    public uint GetRoomCount(ERoomType type, uint level)
    {
        uint count = 0;
        foreach (var room in mCurScene?.GetAllRoomsList() ?? []) if (room.RoomType == type && room.RoomLevel >= level) count += room.MergeLevel;
        return count;
    }
    public BuildZone? GetBuildZoneByID(uint tempID) => mCurScene?.GetBuildZoneByID(tempID);
    public Character? GetCharacterByID(uint charID) => mCurScene?.GetCharacterByID(charID);
    public List<DwellerActor>? GetAllDwellerActor() => mCurScene?.GetAllDwellers();
    public DwellerActor? GetDwellerByRoleID(uint roleID) => mCurScene?.GetDwellerByID(roleID);
    /// <summary>The people of the crew, in the order in which they came on board; neither newcomers at the gangway nor guests.</summary>
    public IEnumerable<DwellerActor> GetCrew() => MainDataManager.Instance.GetHasRoleData().Select(GetDwellerByRoleID).OfType<DwellerActor>();
    /// <summary>The crew first, then newcomers, who belong to it as soon as they have a room.</summary>
    public IEnumerable<DwellerActor> GetCrewAndNewcomers() => GetCrew().Concat((GetAllDwellerActor() ?? []).Where(static dweller => !dweller.PropIsHas));

    public void AddNewRoom(Room room) => mCurScene?.AddNewRoom(room);
    public void AddNewBuildZone(BuildZone zone) => mCurScene?.AddNewBuildZone(zone);
    public void AddNewChar(Character character) => mCurScene?.AddNewCharacter(character);

    // ---- dwellers
    public void HideAllDweller() => _ForAllDweller(dweller => dweller.SetObjActive(false));
    public void ShowAllDweller() => _ForAllDweller(dweller => dweller.SetObjActive(true));
    public void PauseAllDwellerNodeMove() => _ForAllDweller(dweller => dweller.PauseNodeMove());
    public void ResumeAllDwellerNodeMove() => _ForAllDweller(dweller => dweller.ResumePauseNodeMove());
    void _ForAllDweller(Action<DwellerActor> action) { foreach (var dweller in GetAllDwellerActor() ?? []) action(dweller); }

    /// <summary>The people who are just walking through a room.</summary>
    public List<DwellerActor> GetMovingInRoom(Room tarRoom) =>
        GetAllDwellerActor()?.FindAll(dweller => dweller.IsInPathNodeMoving && dweller.GetCurrentNodeRoom() == tarRoom) ?? [];

    /// <summary>Brings somebody new to the gangway, who waits there; nothing when they are here already or there is no place.</summary>
    public DwellerActor? CreatWaitDweller(uint roleID)
    {
        if (GetDwellerByRoleID(roleID) != null) { LoggerHelper.Info("角色已经拥有了！"); return null; }
        if (GetCurHomeScene()?.PropBigLandRoom is not { } gangway || !gangway.IsLoadObjResFinish()) { LoggerHelper.Error("资源还没加载完成，怎么就创建对象了"); return null; }
        if (gangway.IsFull) { LoggerHelper.Info($"No place at the gangway for {roleID}"); return null; }
        var dweller = RoleFactory.CreateDwellerActor();
        dweller.InitDBSaveDataNew(roleID);
        dweller.InitDwellerRoleData(roleID);
        dweller.PropIsHas = false;
        AddNewChar(dweller);
        gangway.AddNewWaitDweller(dweller);
        UIFloatTextSystem.AddNewcomerMoment(dweller.PropRoleInfoRecord);
        EventDispatcher.TriggerEvent(EventEnum.OnAllRoleNumChanged);
        return dweller;
    }

    public void SetNewAddRoleID(uint roleID) => MainDataManager.Instance.SetNeedGiveRoleID(roleID);
    /// <summary>
    /// Brings those to the gangway whom won fights have found. When too many wait there already, the others come later:
    /// the map where they were found is still won.
    /// </summary>
    public void AddNewWaitRole()
    {
        var main = MainDataManager.Instance;
        foreach (uint map in main.GetExploreMapIdList())
            if (TableHelper.GetMapDataRecord(map)?.GiveRoleID is > 0 and var friend && GetDwellerByRoleID(friend) == null) CreatWaitDweller(friend);
        var roleID = main.GetNeedGiveRoleID();
        if (roleID == 0) return;
        if (GetDwellerByRoleID(roleID) == null) CreatWaitDweller(roleID);
        if (GetDwellerByRoleID(roleID) != null) main.SetNeedGiveRoleID(0);
    }
    public void TestGetCanAddDweller() { foreach (var roleID in (uint[])[101, 102, 201, 202, 301, 302, 303]) CreatWaitDweller(roleID); }
}
