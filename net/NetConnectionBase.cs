/*
 * Gives the game one abstract way to dial, send, poll and close, and holds the connection state
 * that an implementation moves along. NetConnectionTcp changes that state from its Update, so its
 * progress depends on Update being called again and again.
 */
namespace Orvelund.Net;

public enum NETSTATE { ns_none, ns_Connecting, ns_WaitingLogin, ns_Connected, ns_DisConnected, ns_ConnectServerErro, ns_SvrIsFull, ns_Waitting, ns_reTry }
public enum ENetConnectType { ConnectTypeStart, MainConnection = ConnectTypeStart, ConnectTypeEnd }

/// <param name="isConnected">or else nobody was there</param>
public delegate void ConnectCallBack(bool isConnected);

/// <summary>A way to a server, as the game sees it. Everything here belongs to the main thread.</summary>
public abstract class NetConnectionBase
{
    public const int TcpClientReceiveBufferSize = 0x40000, TcpClientSendBufferSize = 0x40000, TcpClientReceiveTimeout = 10000, TcpClientSendTimeout = 10000;

    NETSTATE m_NetState;
    public NETSTATE PropNetState
    {
        get => m_NetState;
        // The field is stored before the hook runs, so an override reads the new state; setting an
        // equal state calls nothing.
        set { if (value != m_NetState) { m_NetState = value; OnNotifyNewState(); } }
    }
    public ENetConnectType PropNetType { get; set; }

    public virtual void OnNotifyNewState() { }
    public virtual bool IsConnected() => m_NetState == NETSTATE.ns_Connected;
    public abstract void Disconnect();
    public abstract void ConnectServer(string address, int port, ConnectCallBack? callback);
    public abstract void SendMsg(byte[] packet);
    public abstract void Update();
}
