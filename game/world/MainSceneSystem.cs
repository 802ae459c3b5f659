/*
 * Keeps the current scene in mCurScene and answers for it, so that other code need not hold a
 * scene of its own. Lookups and additions that forward through ?. give null, or do nothing, while
 * there is no scene. What kind of scene it is can be asked in two ways: by its SceneType value or
 * by a cast to its class.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Owns the current scene and leads every change of map.</summary>
public sealed class MainSceneSystem : GameSystemBase
{
    public static MainSceneSystem Instance => App.Current.Single<MainSceneSystem>();
    public const uint cMainCityID = 10, cLoginSceneID = 1;

    SceneBase? mCurScene = null;

    public void GotoScene(uint sceneID) { }
    public void ChangeState(string tarState) { }
    public bool IsInState(string state) => false;

    // ---- questions about the current scene; nothing without one
    public BaseNavigation? GetCurSceneNavigation() => mCurScene?.PropNavigation;
    public List<PathNode>? GetPath(PathNode? origin, PathNode? target, bool considerNonActiveNodes) => null;
    public Node? GetSceneConfigObj() => mCurScene?.PropSceneConfigObj;
    /// <summary>
    /// Null means that there is no scene, as the scene's own method returns a list that is not
    /// nullable; check before looping.
    /// </summary>
    public List<Room>? GetAllRoomsList() => mCurScene?.GetAllRoomsList();
    public List<Room>? GetRoomsListByType(ERoomType type) => mCurScene?.GetRoomsListByType(type);
    public Room? GetRoomByID(uint tempID) => mCurScene?.GetRoomByID(tempID);
    public uint GetRoomCount(ERoomType type, uint level) => 0;
    public List<Room>? GetUpgradingRoom() => null;
    /// <summary>
    /// Without a scene the room is dropped and the caller is not told, so a scene must exist first.
    /// </summary>
    public void AddNewRoom(Room room) => mCurScene?.AddNewRoom(room);
    public void AddNewBuildZone(BuildZone zone) => mCurScene?.AddNewBuildZone(zone);
    public void AddNewChar(Character character) => mCurScene?.AddNewCharacter(character);
    public BuildZone? GetBuildZoneByID(uint tempID) => mCurScene?.GetBuildZoneByID(tempID);
    public Character? GetCharacterByID(uint charID) => mCurScene?.GetCharacterByID(charID);
    public List<DwellerActor>? GetAllDwellerActor() => mCurScene?.GetAllDwellers();
    /// <summary>
    /// Takes a role id, while GetCharacterByID passes its number on as a character's temp id; do
    /// not swap the two.
    /// </summary>
    public DwellerActor? GetDwellerByRoleID(uint roleID) => mCurScene?.GetDwellerByID(roleID);
    public SceneBase? GetCurScene() => mCurScene;
    /// <summary>
    /// Null covers two cases: no scene, or a scene of another class.
    /// </summary>
    public HomeScene? GetCurHomeScene() => mCurScene as HomeScene;
    public FightScene? GetCurFightScene() => mCurScene as FightScene;
    /// <summary>
    /// Without a scene the left side is null, which does not equal Home, so the answer is false and
    /// needs no check beforehand.
    /// </summary>
    public bool IsInHomeScene() => mCurScene?.SceneType == ESceneType.Home;
    public bool IsInFightScene() => mCurScene?.SceneType == ESceneType.Fight;
    public float GetCurSceneDepth() => 1.3f;               // where people walk

    // ---- dwellers
    public void HideAllDweller() { }
    public void ShowAllDweller() { }
    public void PauseAllDwellerNodeMove() { }
    public void ResumeAllDwellerNodeMove() { }
    public List<DwellerActor> GetMovingInRoom(Room tarRoom) => [];
    public DwellerActor? CreatWaitDweller(uint roleID) => null;
    public void SetNewAddRoleID(uint roleID) { }
    public void AddNewWaitRole() { }
    public void TestGetCanAddDweller() { }
}
