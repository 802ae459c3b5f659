/*
 * Gives each map the same steps to override, from InitScene and DoLoadAssets to FinalizeScene, and
 * the same questions about its contents, which MainSceneSystem forwards. Subclasses fill the
 * protected fields, and other code reads them through properties. LoginScene, for one, sets its
 * type in the constructor and its config in DoStarting.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One map while it is played: its rooms, build zones and characters, and the way between them.</summary>
public abstract class SceneBase
{
    /// <summary>
    /// The start value matches neither cMainCityID (10) nor cLoginSceneID (1), so a scene without
    /// an id is not mistaken for those.
    /// </summary>
    protected uint mCurSceneID = uint.MaxValue;
    protected RecordMapData? mCurSceneRecord;
    /// <summary>
    /// IsInHomeScene and IsInFightScene compare this value and not the class, so a subclass must
    /// set it.
    /// </summary>
    protected ESceneType mSceneType;
    protected SceneConfigData? mSceneCfgData;

    public uint SceneID => mCurSceneID;
    public ESceneType SceneType => mSceneType;
    public bool IsSceneLoadingFinish { get; protected set; }
    /// <summary>
    /// Null until a subclass has set mSceneCfgData.
    /// </summary>
    public Node? PropSceneConfigObj => mSceneCfgData?.Node;
    public BaseNavigation? PropNavigation { get; private set; }

    public virtual void InitScene(uint sceneId) { }
    public virtual void FinalizeScene() { }
    protected virtual void _ClearAllSceneObj() { }
    /// <summary>
    /// Being an iterator, it runs nothing when called, only when stepped; this version ends at the
    /// first step without a Wait.
    /// </summary>
    public virtual IEnumerator<Wait> DoLoadAssets() { yield break; }
    public virtual void DoStarting() { }
    public virtual void SceneUpdate() { }
    protected virtual void _OnRoomAdded(Room room) { }

    public virtual void AddNewRoom(Room room) { }
    public virtual void AddNewBuildZone(BuildZone zone) { }
    public virtual void AddNewCharacter(Character character) { }

    public List<Room> GetAllRoomsList() => [];
    public Room? GetRoomByID(uint roomTempID) => null;
    public List<Room> GetRoomsListByType(ERoomType type) => [];
    public BuildZone? GetBuildZoneByID(uint buildZoneTempID) => null;
    public List<Character> GetAllCharacters() => [];
    public Character? GetCharacterByID(uint characterTempID) => null;
    public Character? GetCharacterByRoleID(uint roleID) => null;
    public List<DwellerActor> GetAllDwellers() => [];
    public DwellerActor? GetDwellerByID(uint roleID) => null;
}
