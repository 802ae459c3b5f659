using System.Numerics;
using Orvelund.Engine;
using static Orvelund.Net.MapScreenClientCmd;

namespace Orvelund.Game;

/// <summary>
/// Things that lie in rooms or stand there to be used: chests, jars, what somebody has dropped. The plan of a drowned room puts them there, or a server;
/// whoever did hears when somebody reaches for one. They go with their scene.
/// </summary>
public sealed partial class InitObjectSystem : GameSystemBase
{
    public static InitObjectSystem Instance => App.Current.Single<InitObjectSystem>();

    readonly SceneObjects<InitObjectBase> mAllInitObjInstDic = new();
    Node? mInitObjectRoot;

    public Node? PropInitObjectRoot => mInitObjectRoot;
    public void InitInitObjSystem() { if (!mInitObjectRoot.Alive()) mInitObjectRoot = new Node("__AllInitObject", App.Current.Scene); }
    public void ClearInitObjSystem()
    {
        mAllInitObjInstDic.Clear();
        mInitObjectRoot?.Destroy();
        mInitObjectRoot = null;
    }

    public override void SysUpdate() => mAllInitObjInstDic.Update();
    public override void ClearSysData() => ClearInitObjSystem();

    // ---- coming and going
    /// <param name="data">a number that is known already changes nothing</param>
    /// <param name="pickUp">somebody reaches for it</param>
    public InitObjectBase? _CreateInitObj(stMapObjectData data, Vector3 place, Action<InitObjectBase> pickUp)
    {
        if (_IsHasObj(data.dwMapObjectTempID)) return null;
        var thing = _Make(data.dwObjectID);
        thing.PropPosition = place;
        thing.PickUp = pickUp;
        thing.InitInitObjectData(data);
        mAllInitObjInstDic.Add(thing);
        return thing;
    }

    /// <summary>Whether a thing of this number is there. One that is about to be removed doesn't count.</summary>
    bool _IsHasObj(uint id) => GetInitObjectById(id) is { PropIsNeedDelete: false };

    /// <summary>Makes a thing of the kind that its row names. A number without a row is an item that lies about.</summary>
    static InitObjectBase _Make(uint objectId) => (EInitObjectType)(TableHelper.GetInitObjRecord(objectId)?.InitType ?? 0) switch
    {
        EInitObjectType.Mark => new InitObjectMark(),
        EInitObjectType.Teleport => new InitObjectTeleport(),
        EInitObjectType.Chest => new InitObjectChest(),
        EInitObjectType.Obstruct => new InitObjectObstrcut(),
        EInitObjectType.Pot => new InitObjectPot(),
        _ => new InitObjectDrop()
    };

    /// <param name="charId">who has taken it; 0 nobody</param>
    public void _RemoveInitObj(uint id, uint charId)
    {
        if (GetInitObjectById(id) is not { } thing) return;
        if (thing.IsLoadInitObjFinish()) thing.StartRemoveShow(charId); else thing.PropIsNeedDelete = true;        // nobody has seen it yet
    }

    // ---- questions
    public InitObjectBase? GetInitObjectById(uint id) => mAllInitObjInstDic.Find(id);
    public List<InitObjectBase> GetAllInitObject() => mAllInitObjInstDic.All.FindAll(static thing => thing.IsLoadInitObjFinish());
    public List<InitObjectBase> GetAllDropObject() => mAllInitObjInstDic.All.FindAll(static thing => thing is InitObjectDrop && thing.IsLoadInitObjFinish());
    /// <summary>Those that are still loading too.</summary>
    public List<InitObjectBase> GetInitObjectByTableId(uint tableId) => mAllInitObjInstDic.All.FindAll(thing => thing.GetObjectId() == tableId);
}
