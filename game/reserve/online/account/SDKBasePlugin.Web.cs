using System.Globalization;
using Orvelund.Engine;
using static Orvelund.Net.LoginClientCmd;

namespace Orvelund.Game;

// Accounts that a server keeps: prove who one is, ask for the gate of the chosen zone, log in there. The channel's resource server tells the addresses.
// Of replies only number and text reach the log: the rest are tokens and keys.
partial class SDKBasePlugin
{
    internal const uint cNoZones = 84502, cGateClosed = 84503;
    const uint cUnknownAccount = 84500, cZoneClosed = 84501, cNameTaken = 84504;

    readonly stPasswdLogonClientCmd mPasswdCmd = new();
    byte[] mGateKeyData = [];
    string mGateIP = "", mPlatformServerIp = "";
    ushort mGatePort, mPlatformServerPort;
    uint mAuthTempId;

    public string PropLoginUrl { get; set; } = "";
    public string PropPayUrl { get; set; } = "";
    public string PropOrderUrl { get; set; } = "";
    public string PropAuthUrl { get; set; } = "";
    /// <summary>The version on the server waits for its review.</summary>
    public bool PropIsSongShen { get; set; }
    protected static int mRealSubPlatId => PluginSetting.GetChannelID();

    /// <summary>Ends the log-in at a channel. Here is none: the captain just leaves.</summary>
    public virtual void SDKLogout() { }
    public virtual void AddAllGameNotification() { }
    public virtual int GetAndroidSysVersion() => 0;

    /// <param name="step">stands in the log</param>
    IEnumerator<Wait> _Ask<T>(string step, string url, Action<T> handle, params (string Name, object Value)[] form) where T : WebReturnBase, new()
    {
        var request = LogicTools.SendHttpPost(url, _Form(form));
        yield return request;
        if (request.Error != "")
        {
            LoggerHelper.Error($"[{step}],WWW错误：{request.Error}");
            _Tell((uint)eLoadingYuYanBao.eDisconnect);
            yield break;
        }
        handle(_Read<T>(step, request));
    }
    static T _Read<T>(string step, Request request) where T : WebReturnBase, new()
    {
        var reply = new T();
        reply.ParseJosnToRes(request.Text);
        LoggerHelper.Info($"[{step}],返回值：{reply.errorNum} {reply.errorText}");
        return reply;
    }
    static KeyValuePair<string, string>[] _Form((string Name, object Value)[] form) =>
        Array.ConvertAll(form, field => KeyValuePair.Create(field.Name, Convert.ToString(field.Value, CultureInfo.InvariantCulture)!));

    /// <summary>What it means for the player, and what the server says about it.</summary>
    internal static void _Tell(uint text, WebReturnBase? reply = null)
    {
        UIGameLoginSystem.Instance.LeaveLoggingState();
        UIMessageBoxSystem.Instance.AddPopMsgBox_SingleBtn($"{TableHelper.GetTextByYYBID(text)}\n{PlainText.Of(reply?.errorText ?? "")}".TrimEnd(),
            TableHelper.GetTextByYYBID(UIMessageBoxSystem.cConfirmText));
    }

    // ---- who one is
    protected virtual void _OnSDKLoginSuccess()
    {
        LoggerHelper.Info("[_OnSDKLoginSuccess],SDK登录成功！");
        Run(_SDKLoginAuthToken());
    }
    protected virtual void _OnSDKLoginFailed() => LoggerHelper.Error("[_OnSDKLoginFailed],SDK登录失败！");

    IEnumerator<Wait> _SDKLoginAuthToken() => _Ask<WebAuthTokenReturn>(nameof(_SDKLoginAuthToken), PropAuthUrl, reply =>
    {
        if (!reply.IsSuccess || reply.finalRes.loginToken == 0) { _OnAuthTokenFailed(); _Tell(cUnknownAccount, reply); return; }
        (mSdkUserIdStr, mAuthTempId) = (reply.finalRes.sdkUserID, reply.finalRes.loginToken);
        _OnAuthTokenSuccess();
    }, [("platformId", PluginSetting.GetChannelID()), ("realPlatId", mRealSubPlatId), ("sdkUserId", mSdkInputAccoutStr), .. _AddAuthWebForm()]);

    /// <summary>Further fields of the form that proves the account, for channels that have some.</summary>
    protected virtual (string Name, object Value)[] _AddAuthWebForm() => [];
    protected virtual void _OnAuthTokenSuccess()
    {
        LoggerHelper.Info("[_OnAuthTokenSuccess],验证成功！");
        LoginSelectedZone();
    }
    protected virtual void _OnAuthTokenFailed() => LoggerHelper.Error("[_OnAuthTokenFailed],验证失败！");

    // ---- the gate of the zone
    /// <summary>Asks for the gate of the chosen zone. Where the channel wants the account proved, that comes first.</summary>
    public virtual void LoginSelectedZone() { if (mAuthTempId == 0 && PropAuthUrl != "") _OnSDKLoginSuccess(); else Run(_GetGateServerInfo()); }

    IEnumerator<Wait> _GetGateServerInfo() => _Ask<WebLoginReturn>(nameof(_GetGateServerInfo), PropLoginUrl, reply =>
    {
        mAuthTempId = 0;                                   // it was good for one way in
        if (!reply.IsSuccess || !reply.finalRes.Fits) { _OnGetGateInfoFailed(); _Tell(cZoneClosed, reply); return; }
        var gate = reply.finalRes;
        (mGateIP, mGatePort) = (gate.gateIp, gate.gatePort);
        _ParseGateKeyDataByStr(gate.desKey);
        (mPasswdCmd.mdwUserID, mPasswdCmd.mLoginTempID, mPasswdCmd.mStrName, mPasswdCmd.mZone) = (gate.userID, gate.loginTempID, gate.sdkUserID, gate.zoneId);
        _OnGetGateInfoSuccess();
    }, ("platformId", PluginSetting.GetChannelID()), ("realPlatId", mRealSubPlatId), ("sdkUserId", mSdkUserIdStr),
        ("zoneId", SDKManager.Instance.PropCurZoneID), ("loginTempId", mAuthTempId));

    /// <summary>The key as "1;2;255"; a part that is no byte counts as 0, and none is told in the log.</summary>
    void _ParseGateKeyDataByStr(string text) => mGateKeyData = [.. text.Split(';').Select(part => byte.TryParse(part, out byte value) ? value : (byte)0)];

    protected virtual void _OnGetGateInfoSuccess()
    {
        LoggerHelper.Info("[_OnGetGateInfoSuccess],获取信息成功！");
        _ConnectGateServer();
    }
    protected virtual void _OnGetGateInfoFailed() => LoggerHelper.Error("[_OnGetGateInfoFailed],获取信息失败！");

    void _ConnectGateServer()
    {
        LoggerHelper.Debug("账号验证成功，开始连接网关服务器！");
        NetSystem.GoOnline();
        var gate = new stServerReturnLoginSuccessClientCmd
        {
            mdwUserID = mPasswdCmd.mdwUserID,
            mLoginTempID = mPasswdCmd.mLoginTempID,
            mStrIP = mGateIP,
            mPort = mGatePort,
            mKey = mGateKeyData
        };
        NetAutoConnect.Instance.ConnectGateServer(gate, mPasswdCmd);
    }

    /// <summary>The gate has refused the log-in: tells the player why, or lets him make his character when there is none yet.</summary>
    public void OnGateLoginRes(stServerReturnLoginFailedClientCmd cmd)
    {
        switch ((eLoginReturn)cmd.mByReturnCode)
        {
            case eLoginReturn.eLoginReturn_gateway_err: LoggerHelper.Debug("网关服务器没开！"); _Tell(cGateClosed); break;
            case eLoginReturn.eLoginReturn_name_err: LoggerHelper.Debug("角色名称重复！"); _Tell(cNameTaken); break;
            case eLoginReturn.eLoginReturn_user_err: LoggerHelper.Debug("角色存档不存在，创建新的角色！"); UIGameLoginSystem.Instance.HideLoginUI(); break;
        }
    }

    // ---- which zones there are
    /// <summary>Asks for them in the name of somebody; the login screen shows them.</summary>
    public void AskForZones(string account)
    {
        (mSdkInputAccoutStr, mSdkUserIdStr, mAuthTempId) = (account, account, 0);
        UIGameLoginSystem.Instance.ShowLoggingState();
        _ConnectPlatformAskNodeList();
    }

    void _ConnectPlatformAskNodeList()
    {
        _ParsePlatformIpAndPortByChannel();
        if (mPlatformServerPort == 0)
        {
            LoggerHelper.Error("解析platform服务器ip和端口号错误！");
            _Tell(cNoZones);
            return;
        }
        NetAutoConnect.Instance.AskServer(mPlatformServerIp, mPlatformServerPort, new stLoginZoneListClientCmd());
        LoggerHelper.Debug("链接platform， 成功！");
    }

    /// <summary>One of the channel's servers; each is as good as the others.</summary>
    void _ParsePlatformIpAndPortByChannel()
    {
        var servers = ServerConfigSystem.Instance.GetServerPort(PluginSetting.GetChannelID());
        for (int i = 0; i < servers.Length; i++) LoggerHelper.Info($"Platform地址: server config str = {i} detail = {servers[i]}");
        var server = servers.Length == 0 ? "" : servers[App.Random.Next(servers.Length)];
        int colon = server.LastIndexOf(':');
        (mPlatformServerIp, mPlatformServerPort) = colon < 0 ? ("", (ushort)0) : (server[..colon], ConvertTools.StrToUshort(server[(colon + 1)..]));
    }
}
