/*
 * Turns keys into bundle and asset names and asks the engine's assets for them. The loaders differ
 * in the folder they add and in what they hand back: those that go through _Spawn put a copy into
 * the scene, LoadScene gives the pending opening of the scene it loaded, and the others give the
 * asset itself. A well-formed key passes through _Load to _Take, while loaders with a separate
 * asset name call _Take directly. Beside that, the class makes the loaders for data files and runs
 * the start routine that fetches tables and then texts.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Where the game asks for what it shows and plays, by keys like "Tip:UITextTip": bundle, colon, asset.
/// Answers come through the handler, always in a later frame; nothing when there is none.
/// </summary>
public class ResourceSystem : GameSystemBase
{
    public static ResourceSystem Instance => App.Current.Single<ResourceSystem>();

    readonly Dictionary<string, string> mLocalVersionDic = [];

    // ---- what the game shows and plays
    public void LoadUIPrefabAndInstantiate(string key, Action<Node?>? handler) => _Copy(ResourcePath.strUIPrefabABName, key, handler);
    public void LoadRoomRes(string key, Action<Node?>? handler) => _Copy(ResourcePath.strRoomABName, key, handler);
    public void LoadRole(string key, Action<Node?>? handler) => _Copy(ResourcePath.strRoleABName, key, handler);
    public void LoadRoleEquip(string key, Action<Node?>? handler) => _Copy(ResourcePath.strEquipABName, key, handler);
    public void LoadEffectAndInstantiate(string key, Action<Node?>? handler) => _Copy(ResourcePath.strEffectABName, key, handler);
    public void LoadInitObjAndInstantiate(string key, Action<Node?>? handler) => _Copy(ResourcePath.strInitObjABName, key, handler);
    /// <summary>
    /// Takes a bare file name instead of a key: the bundle is fixed, so no colon is looked for.
    /// </summary>
    public void LoadRoomHelpRes(string fileName, Action<Node?>? handler) => _Take(ResourcePath.strRoomHelperABName, fileName, null, _Spawn(handler));
    public void LoadMiscAndInstantiate(string fileName, Action<Node?>? handler) => _Take(ResourcePath.strMiscABName, fileName, null, _Spawn(handler));

    /// <summary>The template itself: who changes it changes every later copy. Its bundle stays while the user lives.</summary>
    public void LoadUIPrefabObj(string key, Thing? user, Action<Template?>? handler) => _Load(ResourcePath.strUIPrefabABName, key, user, handler);
    public void LoadUITexture(string abName, string assetName, Thing? user, Action<Sprite?>? handler) =>
        _Take($"{ResourcePath.strUITextureABName}/{abName}", assetName, user, handler);
    public void LoadAudio(string key, Thing? ownerComponet, Action<Sound?>? handler) => _Load(ResourcePath.strAudioABName, key, ownerComponet, handler);
    public void LoadAudioMixerRes(string key, Thing? ownerObj, Action<Mixer?>? handler) => _Load(ResourcePath.strAudioABName, key, ownerObj, handler);

    /// <summary>Hands over the change of scene that has begun; when it is done, <c>App.Scene</c> is the new one.</summary>
    public void LoadScene(string key, Action<Pending?>? handler) => _Load<Template>(ResourcePath.strSceneABName, key, null, scene =>
        handler?.Invoke(scene == null ? null : App.Current.Assets.Load(() => scene, _ => App.Current.Open(scene))));

    void _Copy(string folder, string key, Action<Node?>? handler) => _Load(folder, key, null, _Spawn(handler));
    /// <summary>
    /// The scene is read when the answer comes, not when the question is asked, so the copy lands
    /// in whichever scene is current by then. A missing template reaches the handler as null.
    /// Without a handler nothing is spawned, since the null check skips the argument as well.
    /// </summary>
    static Action<Template?> _Spawn(Action<Node?>? handler) => template => handler?.Invoke(template?.Spawn(App.Current.Scene));

    void _Load<T>(string folder, string key, Thing? owner, Action<T?>? handler) where T : Asset
    {
        // "Tip:UITextTip" becomes the asset UITextTip in the bundle Tip below the given folder.
        if (_ParseABAssetName(key) is [var bundle, var asset]) _Take($"{folder}/{bundle}", asset, owner, handler);
        else App.Current.Assets.Load(() => null, handler); // an answer all the same, or somebody waits for ever
    }

    /// <summary>
    /// Directories and the last extension are cut from the asset name, so "icons/bed.png" is asked
    /// for as "bed". Callers may therefore pass a file name as it stands.
    /// </summary>
    static void _Take<T>(string bundle, string asset, Thing? owner, Action<T?>? handler) where T : Asset =>
        App.Current.Assets.Load($"{bundle}:{Path.GetFileNameWithoutExtension(asset)}", owner, handler);

    /// <summary>
    /// Accepts exactly one colon. "a" and "a:b:c" are logged and give null, which _Load turns into
    /// an empty answer.
    /// </summary>
    static string[]? _ParseABAssetName(string key)
    {
        var parts = key.Split(':');
        if (parts.Length == 2) return parts;
        Log.Error("待解析的ab包名字拼串错误：" + key);
        return null;
    }

    // ---- data files
    public StreamDataBytesLoad GetTextTableBytesData(string tableName) => new($"{ResourcePath.strBaseResPath_TextData}/{ResourcePath.strBaseResPath_TextData_Table}/{tableName}", $"{ResourcePath.strBaseResPath_TextData_Table}/{tableName}", true);
    public StreamDataBytesLoad GetTextXmlBytesData(string xmlName) => new($"{ResourcePath.strBaseResPath_TextData}/{ResourcePath.strBaseResPath_TextData_XmlBytes}/{xmlName}", $"{ResourcePath.strBaseResPath_TextData_XmlBytes}/{xmlName}", true);
    /// <summary>
    /// Both paths are alike here and for the databases, whereas the table, xml and version files
    /// leave the strBaseResPath_TextData folder out of the second one.
    /// </summary>
    public StreamDataTextLoad GetTextSceneConfigBytesData(string configName) => new($"{ResourcePath.strBaseResPath_SceneConfig}/{configName}", $"{ResourcePath.strBaseResPath_SceneConfig}/{configName}", true);
    public StreamDataBytesLoad GetDatabaseBytesData(string dbName) => new($"{ResourcePath.strBaseResPath_DBBytes}/{dbName}", $"{ResourcePath.strBaseResPath_DBBytes}/{dbName}", false);
    public StreamDataTextLoad GetTextVersionData() => new($"{ResourcePath.strBaseResPath_TextData}/{ResourcePath.strBaseResPath_TextData_Version}", ResourcePath.strBaseResPath_TextData_Version, false);

    // ---- from the login screen to a game that knows its data
    public void AllResourceReadyForSingle() => CGameRoot.Instance.StartRoutineSys(_MakeReady());
    /// <summary>
    /// The order counts for whoever listens: AllTextDataLoadFinish goes out only after the waits
    /// for the tables and then the texts, and PreloadRes follows one further wait later.
    /// </summary>
    static IEnumerator<Wait> _MakeReady()
    {
        EventDispatcher.TriggerEvent(EventEnum.AllDownloadResFinish);
        // Hands control back once, so that the loading of the tables does not start in the same
        // step as the event.
        yield return default;
        yield return CGameRoot.Instance.StartRoutineSys(TableManager.Instance.LoadAllTableData());
        yield return CGameRoot.Instance.StartRoutineSys(TextDataSystem.Instance.LoadAllTextData());
        EventDispatcher.TriggerEvent(EventEnum.AllTextDataLoadFinish);
        yield return default;
        CGameRoot.Instance.PreloadRes();
    }
}
