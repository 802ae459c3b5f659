using Orvelund.Engine;
using static Orvelund.Game.ResourcePath;

namespace Orvelund.Game;

/// <summary>
/// Where the game asks for what it shows and plays, by keys like "Tip:UITextTip": bundle, colon, asset.
/// Answers come through the handler, always in a later frame; nothing when there is none.
/// </summary>
public partial class ResourceSystem : GameSystemBase
{
    public static ResourceSystem Instance => App.Current.Single<ResourceSystem>();

    readonly Dictionary<string, string> mLocalVersionDic = [];

    // ---- what the game shows and plays
    public void LoadUIPrefabAndInstantiate(string key, Action<Node?>? handler) => _Copy(strUIPrefabABName, key, handler);
    public void LoadRoomRes(string key, Action<Node?>? handler) => _Copy(strRoomABName, key, handler);
    public void LoadRole(string key, Action<Node?>? handler) => _Copy(strRoleABName, key, handler);
    public void LoadEffectAndInstantiate(string key, Action<Node?>? handler) => _Copy(strEffectABName, key, handler);
    public void LoadInitObjAndInstantiate(string key, Action<Node?>? handler) => _Copy(strInitObjABName, key, handler);
    public void LoadRoomHelpRes(string fileName, Action<Node?>? handler) => _Take(strRoomHelperABName, fileName, null, _Spawn(handler));

    /// <summary>The template itself: who changes it changes every later copy. Its bundle stays while the user lives.</summary>
    public void LoadUIPrefabObj(string key, Thing? user, Action<Template?>? handler) => _Load(strUIPrefabABName, key, user, handler);
    public void LoadUITexture(string abName, string assetName, Thing? user, Action<Sprite?>? handler) =>
        _Take($"{strUITextureABName}/{abName}", assetName, user, handler);
    /// <summary>A picture that something shows already, or did a moment ago; nothing when it would have to be loaded.</summary>
    public Sprite? UITextureAtHand(string abName, string assetName) => App.Current.Assets.AtHand<Sprite>($"{strUITextureABName}/{abName}:{assetName}");
    public void LoadAudio(string key, Thing? ownerComponet, Action<Sound?>? handler) => _Load(strAudioABName, key, ownerComponet, handler);
    public void LoadAudioMixerRes(string key, Thing? ownerObj, Action<Mixer?>? handler) => _Load(strAudioABName, key, ownerObj, handler);

    /// <summary>Hands over the change of scene that has begun; when it is done, <c>App.Scene</c> is the new one.</summary>
    public void LoadScene(string key, Action<Pending?>? handler) => _Load<Template>(strSceneABName, key, null, scene =>
        handler?.Invoke(scene == null ? null : App.Current.Assets.Load(() => scene, _ => App.Current.Open(scene))));

    void _Copy(string folder, string key, Action<Node?>? handler) => _Load(folder, key, null, _Spawn(handler));
    static Action<Template?> _Spawn(Action<Node?>? handler) => template => handler?.Invoke(template?.Spawn(App.Current.Scene));

    void _Load<T>(string folder, string key, Thing? owner, Action<T?>? handler) where T : Asset
    {
        if (_ParseABAssetName(key) is [var bundle, var asset]) _Take($"{folder}/{bundle}", asset, owner, handler);
        else App.Current.Assets.Load(() => null, handler); // an answer all the same, or somebody waits for ever
    }

    static void _Take<T>(string bundle, string asset, Thing? owner, Action<T?>? handler) where T : Asset =>
        App.Current.Assets.Load($"{bundle}:{Path.GetFileNameWithoutExtension(asset)}", owner, handler);

    static string[]? _ParseABAssetName(string key)
    {
        var parts = key.Split(':');
        if (parts.Length == 2) return parts;
        LoggerHelper.Error("待解析的ab包名字拼串错误：" + key);
        return null;
    }

    // ---- data files
    public StreamDataBytesLoad GetTextTableBytesData(string tableName) => _Text($"{strBaseResPath_TextData_Table}/{tableName}");
    public StreamDataBytesLoad GetTextXmlBytesData(string xmlName) => _Text($"{strBaseResPath_TextData_XmlBytes}/{xmlName}");
    static StreamDataBytesLoad _Text(string path) => new($"{strBaseResPath_TextData}/{path}", path, true);
    public StreamDataTextLoad GetTextSceneConfigBytesData(string configName) => _Config($"{strBaseResPath_SceneConfig}/{configName}");
    static StreamDataTextLoad _Config(string path) => new(path, path, true);
    public StreamDataBytesLoad GetDatabaseBytesData(string dbName) => _Database($"{strBaseResPath_DBBytes}/{dbName}");
    static StreamDataBytesLoad _Database(string path) => new(path, path, false);
    public StreamDataTextLoad GetTextVersionData() =>
        new($"{strBaseResPath_TextData}/{strBaseResPath_TextData_Version}", strBaseResPath_TextData_Version, false);

    /// <summary>Learns which packs came with the game, from lines of name, mark and size parted by "#".</summary>
    public IEnumerator<Wait> LoadTextDataVersionTxt()
    {
        mLocalVersionDic.Clear();
        var file = GetTextVersionData();
        yield return App.Current.Routines.Start(file.StartLoadData());
        foreach (var line in file.dataStr.Split('\n')) if (line.Trim('\r').Split('#') is [var name, var md5, _]) mLocalVersionDic[name] = md5;
    }
    public bool FileHasPackIn(string packName, string packMd5) => mLocalVersionDic.TryGetValue(packName, out var known) && known == packMd5;

    /// <summary>A pack may lie there as it came, as a bundle or as a folder.</summary>
    public static bool FileInCache(string? cachepath)
    {
        if (string.IsNullOrEmpty(cachepath)) return false;
        if (File.Exists(cachepath)) return true;
        int dot = cachepath.LastIndexOf('.');
        return dot >= 0 && !cachepath.Contains(strManifestName) && (File.Exists(cachepath[..dot] + ".ab") || Directory.Exists(cachepath[..dot] + ".tk"));
    }

    // ---- from the login screen to a game that knows its data
    public void AllResourceReadyForSingle() => CGameRoot.Instance.StartRoutineSys(_MakeReady());

    /// <summary>After files have changed: what lies where is learnt anew, and the game begins again at its cover, which makes all ready.</summary>
    public void AllResourceFileDownloadFinish() => AssetBundleManager.Instance.Init(LogicTools.ReturnGameLogic);

    static IEnumerator<Wait> _MakeReady()
    {
        EventDispatcher.TriggerEvent(EventEnum.AllDownloadResFinish);
        yield return default;
        yield return CGameRoot.Instance.StartRoutineSys(TableManager.Instance.LoadAllTableData());
        yield return CGameRoot.Instance.StartRoutineSys(TextDataSystem.Instance.LoadAllTextData());
        if (!TextDataSystem.Instance.IsLoaded) App.Current.GiveUp(Launch.cMissingFiles);
        EventDispatcher.TriggerEvent(EventEnum.AllTextDataLoadFinish);
        yield return default;
        CGameRoot.Instance.PreloadRes();
    }
}
