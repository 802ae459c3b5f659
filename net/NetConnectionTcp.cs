using System.Net;
using System.Net.Sockets;

namespace Orvelund.Net;

/// <summary>One line to a server at a time. Two threads serve it; the game hears of everything in <see cref="Update"/>.</summary>
public sealed partial class NetConnectionTcp(NetClient client, INetGame game) : NetConnectionBase
{
    const int cMaxPerFrame = 200, cMaxBytesPerFrame = 1 << 18;                   // messages, and what they hold: large ones take longer
    const int cMaxWaiting = 4 << 20;                       // bytes that wait for the game before the server has to wait too
    const int RECV_BUF_SIZE = 65536;

    /// <summary>So long a server may be silent in the middle of a packet, or before its first word, in milliseconds.</summary>
    public int Patience { get; set; } = TcpClientReceiveTimeout;

    readonly NetClient client = client;
    readonly INetGame game = game;
    readonly Queue<byte[]> m_MsgBytesSendList = [];
    internal readonly CStreamQueue m_msgQueue = new();
    string m_NetIp = "";
    int m_Port, m_ReTryTimes = 1;
    ConnectCallBack? m_ConnetCallback;
    NETSTATE m_stateBefore;
    CancellationTokenSource? m_stopDial;                   // there from the first attempt until the line is closed
    Task<Socket?>? m_dial;
    Socket? m_tcpClient;
    NetThread[] m_threads = [];
    volatile bool m_bServerDisconnect;
    volatile bool m_isSpoken, m_isHeard;                   // something was sent; something has come: a first answer is due only when we have asked

    public override bool IsConnected() => m_tcpClient is { Connected: true };

    public override void ConnectServer(string address, int port, ConnectCallBack? callback)
    {
        Disconnect();
        (m_NetIp, m_Port, m_ConnetCallback, m_ReTryTimes) = (address, port, callback, 3);
        _Connect();
    }

    public override void Disconnect() { if (m_stopDial != null) CloseConnect(); }

    /// <summary>Packets wait until the line is open, and are lost when it closes.</summary>
    public override void SendMsg(byte[] packet)
    {
        if (m_stopDial != null) lock (m_MsgBytesSendList) { m_MsgBytesSendList.Enqueue(packet); Monitor.Pulse(m_MsgBytesSendList); }
    }

    public bool PopMsg(out byte[]? message)
    {
        if (m_msgQueue.Pop(out message) != 0) return false;
        client.CountPopCommand();
        return true;
    }

    /// <summary>The other side is gone. What it said before still counts.</summary>
    public void ServerDisconnect() => m_bServerDisconnect = true;

    public override void Update()
    {
        if (m_stopDial != null) _Advance();
        for (int i = 0, bytes = 0; i < cMaxPerFrame && bytes < cMaxBytesPerFrame && PopMsg(out var message); i++)
        {
            bytes += message!.Length;
            try { game.HandleCommond(message); }
            catch (Exception e)
            {
                game.Except(e, $"message {_Name(message)} of {message.Length} bytes is dropped");
                break;                                     // a flood of broken ones must not cost the frame
            }
            if (game.IsInSceneLoading()) break;
        }
    }

    static string _Name(byte[] message) => message.Length > 5 ? $"{message[0]}/{message[5]}" : "?";

    void _Advance()
    {
        switch (PropNetState)
        {
            case NETSTATE.ns_Connecting when m_dial!.IsCompleted: _Answered(m_dial); break;
            case NETSTATE.ns_Connected when m_bServerDisconnect && m_msgQueue.IsEmpty(): _Lost(); break;
            case NETSTATE.ns_reTry when m_ReTryTimes > 0:
                m_ReTryTimes--;
                _HangUp();
                _Connect();
                break;
            case NETSTATE.ns_reTry or NETSTATE.ns_ConnectServerErro:
                var callback = m_ConnetCallback;           // it may try again at once, so everything else comes first
                _Lost();
                callback?.Invoke(false);
                break;
        }
    }

    void _Connect()
    {
        m_stopDial = new CancellationTokenSource(TcpClientSendTimeout);
        var stop = m_stopDial.Token;
        m_dial = Task.Run(() => _Dial(m_NetIp, m_Port, stop));                   // a name may take seconds to look up
        (m_stateBefore, m_isHeard, PropNetState) = (PropNetState, false, NETSTATE.ns_Connecting);
    }

    async Task<Socket?> _Dial(string name, int port, CancellationToken stop)
    {
        IPAddress[] known = [];
        try { known = await Dns.GetHostAddressesAsync(name, stop); } catch (Exception e) when (e is SocketException or ArgumentException) { }
        if (known.Length == 0) { game.Error("DNS解析地址错误：" + name); return null; }
        game.Debug($"服务器配置地址： {name}  DNS解析后地址： {known[0]}");
        var socket = new Socket(known[0].AddressFamily, SocketType.Stream, ProtocolType.Tcp)
        {
            NoDelay = true,
            ReceiveBufferSize = TcpClientReceiveBufferSize,
            SendBufferSize = TcpClientSendBufferSize,
            ReceiveTimeout = TcpClientReceiveTimeout,
            SendTimeout = TcpClientSendTimeout
        };
        try { await socket.ConnectAsync(known[0], port, stop); return socket; }
        catch { socket.Dispose(); throw; }
    }

    void _Answered(Task<Socket?> dial)
    {
        if (!dial.IsCompletedSuccessfully)
        {
            game.Debug("CNetSys:CallBackMethod: exception " + (dial.Exception?.InnerException?.Message ?? "no answer"));
            PropNetState = NETSTATE.ns_ConnectServerErro;
        }
        else if (dial.Result is { } socket)
        {
            (m_tcpClient, m_dial, m_bServerDisconnect, m_isSpoken) = (socket, null, false, false);
            client.ClearReceived();
            m_threads = [new SenderThread(this, socket), new ReceiverThread(this, socket)];
            foreach (var thread in m_threads) thread.Start();
            PropNetState = NETSTATE.ns_Connected;
            m_ConnetCallback?.Invoke(true);
        }
        else _Lost(m_stateBefore);                         // no machine has that name
    }

    void _Lost(NETSTATE state = NETSTATE.ns_DisConnected)
    {
        CloseConnect();
        PropNetState = state;
        game.LineLost(m_isHeard);
    }

    /// <summary>Both threads have ended when this returns. The state stays.</summary>
    public void CloseConnect()
    {
        _HangUp();
        (m_ConnetCallback, m_stopDial) = (null, null);
        lock (m_MsgBytesSendList) m_MsgBytesSendList.Clear();
        game.Debug("网络连接关闭");
    }

    void _HangUp()
    {
        m_stopDial?.Cancel();
        m_dial?.ContinueWith(static late => { if (late.IsCompletedSuccessfully) late.Result?.Dispose(); else _ = late.Exception; }, TaskScheduler.Default);
        foreach (var thread in m_threads) thread.SetTerminateFlag();
        lock (m_MsgBytesSendList) Monitor.Pulse(m_MsgBytesSendList);
        if (m_tcpClient != null) _Shut(m_tcpClient);
        foreach (var thread in m_threads) thread.WaitTermination();
        m_tcpClient?.Dispose();
        (m_dial, m_tcpClient, m_threads) = (null, null, []);
        m_msgQueue.Clear();
    }

    /// <summary>Closes the line for both directions, so that threads which wait for it wake up.</summary>
    static void _Shut(Socket socket)
    {
        try { socket.Shutdown(SocketShutdown.Both); } catch (SocketException) { }          // the other side was faster
    }
}
