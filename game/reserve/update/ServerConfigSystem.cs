using System.Xml;
using System.Xml.Linq;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Brings the player's own files in line with the resource server of the channel. It asks which version the server has and where the game's servers are,
/// compares the lists of files, fetches what is new, unpacks it, and lets all of it take its place at once. Whatever fails leaves the old files as they
/// are, and the login screen says so.
/// </summary>
public sealed partial class ServerConfigSystem : GameSystemBase
{
    public static ServerConfigSystem Instance => App.Current.Single<ServerConfigSystem>();

    const string cVersionBase = "versionbase.xml", cPlatform = "platform.xml";
    readonly Dictionary<int, string> mServerPortList = [];               // by channel
    Routine? mStep;                                        // the one that runs

    /// <summary>Begins anew, also while an update runs.</summary>
    public void DL_VersionBase()
    {
        _Stop();
        CGameRoot.Instance.AddSystem(DownloadSystem.Instance);
        UIGameLoginSystem.Instance.ShowLoggingState();
        _Begin(_VersionBaseIE());
    }
    public void DL_Platform() => _Begin(_PlatformIE());
    void _Begin(IEnumerator<Wait> step) => mStep = CGameRoot.Instance.StartRoutineSys(step);
    void _Stop()
    {
        mStep?.Stop();
        DownloadSystem.Instance.ClearAll();
    }
    public override void SysFinalize() { base.SysFinalize(); _Stop(); }

    IEnumerator<Wait> _VersionBaseIE() => _Fetch(cVersionBase, _ReadVersionBase);
    IEnumerator<Wait> _PlatformIE() => _Fetch(cPlatform, _ReadPlatform);

    /// <summary>A file that does not come, or makes no sense, ends the update.</summary>
    static IEnumerator<Wait> _Fetch(string name, Action<byte[]> read)
    {
        var address = _Address(name);
        if (name != cVersionTxt) LoggerHelper.Info($"下载{name},路径： {address}");
        var file = App.Current.Web.Get(address);
        yield return file;
        try
        {
            if (file.Error != "" || file.Content.Length == 0) throw new IOException($"{name}: {file.Error}");
            read(file.Content);
        }
        catch (Exception e) when (e is IOException or XmlException or InvalidDataException or UnauthorizedAccessException)
        {
            LoggerHelper.Except(e, address);
            UIGameLoginSystem.Instance.OpenMessage(eLoadingYuYanBao.eDisconnect, sMsgCallBack_DisConnect_Confirm);
        }
    }
    static string _Address(string name) => ResourcePath.sGetResUrlBase() + ResourcePath.sConvertHttpName(name, null);

    static XElement _Root(byte[] file, string name)
    {
        using var reader = XmlReader.Create(new MemoryStream(file), new() { DtdProcessing = DtdProcessing.Prohibit });
        return XDocument.Load(reader).Element(name) ?? throw new InvalidDataException($"there is no {name}");
    }

    void _ReadVersionBase(byte[] file)
    {
        var root = _Root(file, "clientversion");
        string Told(string name, string attribute = "url") => (string?)root.Element(name)?.Attribute(attribute) ?? "";
        var sdk = SDKManager.Instance.GetCurUseSDK();
        sdk.PropIsSongShen = Told("issongshen", "ver") == "true";
        (sdk.PropAuthUrl, sdk.PropOrderUrl, sdk.PropPayUrl, sdk.PropLoginUrl) = (Told("authurl"), Told("orderurl"), Told("payurl"), Told("loginurl"));
        if (PluginSetting.GetClientPackVersion() >= ConvertTools.StrToUint(Told("curserverversion", "ver"), isAllowEmpty: true)) { DL_Platform(); return; }
        UIGameLoginSystem.Instance.OpenMessage(eLoadingYuYanBao.eNewVersion, sMsgCallBack_AppStore,
            param: Told("newversiondownloadAndroid") is { Length: > 0 } own ? own : Told("newversiondownloadIos"));
    }

    void _ReadPlatform(byte[] file)
    {
        mServerPortList.Clear();
        foreach (var platform in _Root(file, "iplist").Elements("platform"))
            if (ConvertTools.StrToInt((string?)platform.Attribute("id")) is not 0 and var id)
                mServerPortList.TryAdd(id, (string?)platform.Attribute("svr") ?? "");
        LoggerHelper.Info("平台配置数量：" + mServerPortList.Count);
        _LoadLocalVersion();
    }

    /// <summary>The game servers of a channel, as "host:port"; none when the server has not told any.</summary>
    public string[] GetServerPort(int channelId) => mServerPortList.GetValueOrDefault(channelId, "").Split(';', StringSplitOptions.RemoveEmptyEntries);
    public bool IsHasServerPortByChannelId(int channelId) => mServerPortList.ContainsKey(channelId);

    // ---- what the player answers
    /// <summary>Shows where the new version is and leaves the game, which could do nothing with the new files.</summary>
    public static void sMsgCallBack_AppStore(object? link)
    {
        // never a program
        if (Uri.TryCreate(link as string, UriKind.Absolute, out var page) && page.Scheme is "https" or "http") App.Current.Host.Browse(page.AbsoluteUri);
        App.Current.Quit = true;
    }
    public static void sMsgCallBack_DLBigPack_OK(object? _) => Instance.StartDownLoadAllRes();
    public static void sMsgCallBack_DLBigPack_Cancel(object? _) => App.Current.Quit = true;
    /// <summary>Gives the update up and goes on with the files that are there.</summary>
    public static void sMsgCallBack_DisConnect_Confirm(object? _)
    {
        Instance._Stop();
        ResourcePath.sUpdate().LeaveRoom();
        UIGameLoginSystem.Instance.StartDownLoad();
    }
    /// <summary>Fetches those files once more that have failed.</summary>
    public static void sMsgCallBack_TryAgain(object? _)
    {
        foreach (var req in Instance.mloadReqList.GetAllLoadReq())
            if (req.ReqState == ELoadReqState.WebDownLoadError) DownloadSystem.Instance.AddLoadRequest(req);
    }
}
