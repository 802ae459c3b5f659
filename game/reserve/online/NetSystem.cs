using Orvelund.Engine;
using Orvelund.Net;

namespace Orvelund.Game;

/// <summary>
/// The way from the game to its servers: it packs, frames and sends, and passes on what they say.
/// A game that plays for itself never starts it; until then nothing leaves this machine.
/// </summary>
public sealed class NetSystem : GameSystemBase, INetGame
{
    public static NetSystem Instance => App.Current.Single<NetSystem>();

    /// <summary>By how much the key of the stamps grows with each message, as the servers have it.</summary>
    public const string cProtoKeyStep = "Net_ProtoKeyStep";

    readonly NetClient mNetClient;
    readonly NetConnectionBase?[] m_NetConnectionMap = new NetConnectionBase?[(int)ENetConnectType.ConnectTypeEnd];

    public NetSystem() => mNetClient = new(this) { ProtoKeyStep = GetSetting(cProtoKeyStep) };

    /// <summary>A number that both sides must know.</summary>
    internal static uint GetSetting(string key) => uint.TryParse(App.Current.Prefs.Get(key), out uint value) ? value : 0;

    NetConnectionBase? _Main => m_NetConnectionMap[(int)ENetConnectType.MainConnection];

    public override void SysInitial()
    {
        base.SysInitial();
        stNullClientCmd.Elapsed = TimeSystem.sGetTimeElapsed;
        m_NetConnectionMap[(int)ENetConnectType.MainConnection] = new NetConnectionTcp(mNetClient, this) { PropNetType = ENetConnectType.MainConnection };
    }

    public override void SysUpdate()
    {
        base.SysUpdate();
        ResetPopCmdCount();
        if (_Main is not { } line || GameStateManager.Instance.IsInSceneLoading()) return;
        line.Update();
        TimeSystem.Instance.UpdateHeartBeat();
    }

    public override void SysFinalize()
    {
        base.SysFinalize();
        _Main?.Disconnect();
        m_NetConnectionMap.AsSpan().Clear();
    }

    // ---- the line
    /// <summary>Goes online: from now on the game drives this system with its own. Nothing else does that.</summary>
    public static void GoOnline() => CGameRoot.Instance.AddSystem(Instance);

    public void ConnectServer(string address, ushort port) => _Main?.ConnectServer(address, port, null);
    public void CloseConnect() => _Main?.Disconnect();
    public bool IsConnected() => IsConnected(ENetConnectType.MainConnection);
    public void DisConnect(ENetConnectType type) => m_NetConnectionMap[(int)type]?.Disconnect();
    public void SendMsg(ENetConnectType type, byte[] packet) => m_NetConnectionMap[(int)type]?.SendMsg(packet);
    public bool IsConnected(ENetConnectType type) => m_NetConnectionMap[(int)type]?.IsConnected() == true;

    // ---- how packets look; the next connection keeps it
    public void SetPackAndEncrypt(bool isPackMsg, bool isEncrypt) { SetIsPackMsg(isPackMsg); SetIsEncryptSend(isEncrypt); }
    public void SetIsPackMsg(bool isPackMsg) => mNetClient.SetPackMsg(isPackMsg);
    public bool IsPackMsg() => mNetClient.IsPackMsg();
    public void SetIsEncryptSend(bool isEncrypt) => mNetClient.IsEncryptSend = isEncrypt;
    public void SetDesKey(byte[] key) => mNetClient.SetDesKey(key);
    public void SetProtoKey(uint key) => mNetClient.SetProtoKey(key);
    public uint GetSendPackCount() => mNetClient.GetSendPackCount();
    public void ResetPopCmdCount() => mNetClient.ResetPopCommandCount();
    public void ClearAllData() => mNetClient.ClearAll();

    /// <summary>Login servers, which know no packets, hear of the login alone.</summary>
    public void SendCmd(stNullClientCmd cmd)
    {
        if (_Main == null || !mNetClient.IsPackMsg() && cmd.gsCmd != DefineClientCmd.LOGIN_CLIENT_CMD) return;
        cmd.Pack();
        SendCmdByByteArray(cmd.GetDataBytes()!);
        cmd.ReleaseByteBuffer();
    }
    public void SendCmdByByteArray(byte[] message) => _Main?.SendMsg(mNetClient.GetSendPack(message));

    // ---- what the protocol asks of the game
    void INetGame.HandleCommond(byte[] message) => NetCmdHandle.HandleCommond(message);
    bool INetGame.IsInSceneLoading() => GameStateManager.Instance.IsInSceneLoading();
    void INetGame.LineLost(bool wasHeard) => NetAutoConnect.Instance.LineLost(wasHeard);
    void INetGame.Debug(string text) => LoggerHelper.Debug(text);
    void INetGame.Info(string text) => LoggerHelper.Info(text);
    void INetGame.Error(string text) => LoggerHelper.Error(text);
    void INetGame.Except(Exception error, string text) => LoggerHelper.Except(error, text);
}
