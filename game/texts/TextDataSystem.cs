using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The game's data that is no table: what drop boxes hold, parts of names, words that nobody may use.</summary>
public sealed partial class TextDataSystem : GameSystemBase
{
    public static TextDataSystem Instance => App.Current.Single<TextDataSystem>();

    public const string cForbidwordFileName = "forbidWords.bytes", cRandomFileName = "RandName.bytes", cShopFileName = "Shop.bytes", cDropFileName = "Box.bytes";

    ForbidWordsData? mForbidWordData;
    RandomNameXmlData? mRandomNameData;
    ShopXmlData? mShopData;
    DropXmlData? mDropXmlData;

    /// <summary>Every file was there and made sense.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>What a drop box can hold; nothing when no box has this number.</summary>
    public stDropInfo? GetDropData(uint boxId) => mDropXmlData?.GetDropInfo(boxId);
    public static string CheckForbidWord(string text) => Instance.mForbidWordData?.ModifyForbidString(text) ?? text;
    public string GetUseRandomName() => mRandomNameData?.GetRandomName() ?? "";
    public void ClearRandomNameData() => mRandomNameData?.ClearAllNameData();

    /// <summary>One file a frame. A file that is missing or damaged leaves its data empty, and the next one follows.</summary>
    public IEnumerator<Wait> LoadAllTextData()
    {
        (IsLoaded, mForbidWordData, mRandomNameData, mShopData, mDropXmlData) = (true, null, null, null, null);
        var files = new Dictionary<string, Action<string, string>>
        {
            [cForbidwordFileName] = _LoadForbidWordData,
            [cRandomFileName] = _LoadRandomNameData,
            [cShopFileName] = _LoadShopData,
            [cDropFileName] = _LoadDropData
        };
        _AddServerFiles(files);
        yield return default;
        foreach (var (name, handler) in files) yield return App.Current.Routines.Start(_LoadXmlFiles(name, handler));
    }
    partial void _AddServerFiles(Dictionary<string, Action<string, string>> files);

    /// <summary>The language has changed.</summary>
    public void ReadTexts() => _ReadServerTexts();
    partial void _ReadServerTexts();

    IEnumerator<Wait> _LoadXmlFiles(string fileName, Action<string, string> handler)
    {
        var file = ResourceSystem.Instance.GetTextXmlBytesData(fileName);
        yield return App.Current.Routines.Start(file.StartLoadData());
        if (file.dataBytes == null) { IsLoaded = false; yield break; }
        string text;
        try { text = Encoding.UTF8.GetString(UnpackTools.UnpackByLzmaBytes(file.dataBytes)).Split('\0')[0]; }         // other packers fill up with zeros
        catch (Exception e) { LoggerHelper.Error(fileName + ": " + e.Message); IsLoaded = false; yield break; }
        handler(fileName, text);
    }

    public void _LoadForbidWordData(string fileName, string text) =>
        mForbidWordData ??= _Parse<ForbidWordsData>("屏蔽字库加载", fileName, data => data.LoadFromTextData(text), text);
    public void _LoadRandomNameData(string fileName, string text) =>
        mRandomNameData ??= _Parse<RandomNameXmlData>("随机名字处理", fileName, data => data.LoadFromXmlData(text), text);
    public void _LoadShopData(string fileName, string text) => mShopData ??= _Parse<ShopXmlData>("商城数据加载", fileName, data => data.LoadFromXmlData(text), text);
    public void _LoadDropData(string fileName, string text) =>
        mDropXmlData = _Parse("随机物品数据加载", fileName, data => data.LoadFromXmlData(text), text, mDropXmlData);

    /// <param name="known">is filled anew or goes on growing; without it only the first file counts</param>
    T? _Parse<T>(string what, string fileName, Action<T> load, string text, T? known = null) where T : class, new()
    {
        if (text == "") return known;
        var data = known ?? new T();
        try { load(data); LoggerHelper.Info(what + "成功"); }
        catch (Exception e) { LoggerHelper.Error($"{what}失败,文件名：{fileName} {e.Message}"); IsLoaded = false; }
        return data;
    }

    /// <summary>Hands over the rooms of an exploration map as text; empty when there is no such file.</summary>
    public IEnumerator<Wait> _LoadSceneConfig(string fileName, Action<string, string>? handler)
    {
        var file = ResourceSystem.Instance.GetTextSceneConfigBytesData(fileName);
        yield return App.Current.Routines.Start(file.StartLoadData());
        handler?.Invoke(fileName, file.dataStr);
    }
}
