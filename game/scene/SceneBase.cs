/*
 * Holds one map's state and passes each frame on to its characters, rooms and build zones.
 * InitScene sets the id and the table record, which DoLoadAssets and DoStarting both read, so it
 * has to run first. DoLoadAssets is an iterator that ends by raising either the finished or the
 * failed flag; DoStarting then looks up the grid component and starts effects, init objects and
 * music. FinalizeScene drops the grid reference, clears those systems and empties the three
 * collections, which also serve the lookups.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One map while it is played: its rooms, build zones and characters, and the ways between them.</summary>
public abstract class SceneBase
{
    protected uint mCurSceneID = uint.MaxValue;
    protected RecordMapData? mCurSceneRecord;
    protected ESceneType mSceneType;
    protected SceneConfigData? mSceneCfgData;
    readonly SceneObjects<Room> mAllRoom = new();
    readonly SceneObjects<BuildZone> mAllBuildZone = new();
    readonly SceneObjects<Character> mAllCharacter = new();

    public uint SceneID => mCurSceneID;
    public ESceneType SceneType => mSceneType;
    /// <summary>
    /// DoLoadAssets only raises these two flags and nothing lowers them, so a second load on the
    /// same object would still show the first result.
    /// </summary>
    public bool IsSceneLoadingFinish { get; private set; }
    public bool IsSceneLoadingFailed { get; private set; }
    public Node? PropSceneConfigObj => mSceneCfgData?.Node;
    public BaseNavigation PropNavigation { get; } = new();

    // ---- its life, in the order in which the scene system calls
    public virtual void InitScene(uint sceneId) => (mCurSceneID, mCurSceneRecord) = (sceneId, TableHelper.GetMapDataRecord(sceneId));

    public virtual IEnumerator<Wait> DoLoadAssets()
    {
        Pending? change = null;
        // A null scene is an answer too and means failure, so this flag tells it apart from no
        // answer yet.
        bool answered = false;
        ResourceSystem.Instance.LoadScene(mCurSceneRecord!.ResourceName, scene => (change, answered) = (scene, true));
        while (!answered) yield return default;
        if (change == null) { IsSceneLoadingFailed = true; yield break; }
        // The callback only hands over a pending change; the load counts as finished after the
        // wait for it.
        yield return change;
        IsSceneLoadingFinish = true;
    }

    public virtual void DoStarting()
    {
        mSceneCfgData = App.Current.Scene.Find<SceneConfigData>();
        if (mSceneCfgData == null) LoggerHelper.Error("场景配置文件没找到，严重问题！");
        EffectSystem.Instance.InitEffectSystem();
        InitObjectSystem.Instance.InitInitObjSystem();
        SoundSystem.Instance.PlayBgmByTableID(mCurSceneRecord!.BackMusicID);
    }

    public virtual void SceneUpdate()
    {
        mAllCharacter.Update();
        mAllRoom.Update();
        mAllBuildZone.Update();
    }

    public virtual void FinalizeScene()
    {
        mSceneCfgData = null;
        InitObjectSystem.Instance.ClearInitObjSystem();
        EffectSystem.Instance.ClearEffectSystem();
        _ClearAllSceneObj();
        SoundSystem.Instance.DestroySfx();
        UITools.ResetUiUnloadFlag();
    }

    protected virtual void _ClearAllSceneObj()
    {
        mAllRoom.Clear();
        mAllBuildZone.Clear();
        mAllCharacter.Clear();
    }

    // ---- who lives here
    public virtual void AddNewRoom(Room room) { mAllRoom.Add(room); _OnRoomAdded(room); }
    /// <summary>
    /// Runs once the room is stored, so an override can already find it by its id.
    /// </summary>
    protected virtual void _OnRoomAdded(Room room) { }
    public virtual void AddNewBuildZone(BuildZone zone) => mAllBuildZone.Add(zone);
    public virtual void AddNewCharacter(Character character) => mAllCharacter.Add(character);

    public IReadOnlyDictionary<uint, Room> GetAllRooms() => mAllRoom.ByID;
    /// <summary>
    /// The live list, not a copy: adding or removing here would leave the id dictionary out of
    /// step.
    /// </summary>
    public List<Room> GetAllRoomsList() => mAllRoom.All;
    public Room? GetRoomByID(uint roomTempID) => mAllRoom.Find(roomTempID);
    public List<Room> GetRoomsListByType(ERoomType type) => mAllRoom.All.FindAll(room => room.RoomType == type);
    public List<BuildZone> GetAllBuildZones() => mAllBuildZone.All;
    public BuildZone? GetBuildZoneByID(uint buildZoneTempID) => mAllBuildZone.Find(buildZoneTempID);
    public List<Character> GetAllCharacters() => mAllCharacter.All;
    public Character? GetCharacterByID(uint characterTempID) => mAllCharacter.Find(characterTempID);
    public Character? GetCharacterByRoleID(uint roleID) { foreach (var one in mAllCharacter.All) if (one.RoleID == roleID) return one; return null; }
    public List<DwellerActor> GetAllDwellers() => [.. mAllCharacter.All.OfType<DwellerActor>()];
    /// <summary>
    /// Passes over a character with this role id that is no dweller and searches on, whereas
    /// GetCharacterByRoleID stops at the first match in order of arrival.
    /// </summary>
    public DwellerActor? GetDwellerByID(uint roleID)
    {
        foreach (var one in mAllCharacter.All) if (one.RoleID == roleID && one is DwellerActor dweller) return dweller;
        return null;
    }
}
