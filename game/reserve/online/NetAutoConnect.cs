using Orvelund.Engine;
using static Orvelund.Net.LoginClientCmd;

namespace Orvelund.Game;

/// <summary>From the login server on to the gate, and what the player is told when the gate is lost.</summary>
public sealed class NetAutoConnect
{
    public static NetAutoConnect Instance => App.Current.Single<NetAutoConnect>();

    public const uint GAME_VERSION = 20130331;
    /// <summary>With which key the stamps begin, as the gates have it.</summary>
    public const string cProtoKey = "Net_ProtoKey";

    stServerReturnLoginSuccessClientCmd? mLoginSucCmd;
    bool mIsHasPopDisMsg;

    /// <summary>The player's number; 0 before a login server has let anybody in.</summary>
    public uint GetUserId() => mLoginSucCmd?.mdwUserID ?? 0;

    /// <summary>Begins at a login server, which sends the player on to a gate.</summary>
    public void ConnectLoginServer(string address, ushort port, string account) =>
        AskServer(address, port, new stSessionKeyLoginClientCmd { mStrName = account });

    /// <summary>Goes to a server that comes before the gate and asks it one question, without packets: these servers know none.</summary>
    public void AskServer(string address, ushort port, stLoginClientCmd question)
    {
        mLoginSucCmd = null;
        NetSystem.GoOnline();
        var net = NetSystem.Instance;
        net.CloseConnect();
        net.ClearAllData();
        net.SetPackAndEncrypt(false, false);
        net.ConnectServer(address, port);
        GameStateManager.Instance.SetGameState(EGameState.Login);
        net.SendCmd(question);
    }

    /// <summary>The version goes out bare, the logon with a stamp, everything later with a stamp and enciphered.</summary>
    /// <param name="logon">who comes, when more is known than his number</param>
    public void ConnectGateServer(stServerReturnLoginSuccessClientCmd cmd, stPasswdLogonClientCmd? logon = null)
    {
        LoggerHelper.Debug("账号验证成功，准备连接网关服务器！");
        mLoginSucCmd = cmd;
        ClearCloseTip();                                   // the next loss is told again
        var net = NetSystem.Instance;
        net.CloseConnect();
        net.ClearAllData();                                // else a second logon would begin with the stamps of the first
        net.ConnectServer(cmd.mStrIP, cmd.mPort);
        net.SetPackAndEncrypt(true, false);
        net.SetDesKey(cmd.mKey);
        GameStateManager.Instance.SetGameState(EGameState.LoginOK);
        net.SendCmd(new stUserVerifyVerClientCmd { mVersion = GAME_VERSION });
        net.SetProtoKey(NetSystem.GetSetting(cProtoKey));
        logon ??= new() { mdwUserID = cmd.mdwUserID, mLoginTempID = cmd.mLoginTempID, mStrName = cmd.mdwUserID.ToString() };
        (logon.mSeq, logon.mAsOrClient) = ((ushort)net.GetSendPackCount(), 2);
        net.SendCmd(logon);
        net.SetIsEncryptSend(true);
    }

    /// <summary>
    /// A line has ended. The player hears of it when the server has never said a word, and when a gate has hung up,
    /// which ends the game. Other servers hang up when they have had their say.
    /// </summary>
    public void LineLost(bool wasHeard)
    {
        if (!wasHeard) SDKBasePlugin._Tell(GetUserId() != 0 ? SDKBasePlugin.cGateClosed : (uint)eLoadingYuYanBao.eDisconnect);
        else if (GetUserId() != 0) PopDisconnectMsg();
    }

    /// <summary>Tells the player that the line is lost: once, however often it breaks before he has answered.</summary>
    public void PopDisconnectMsg()
    {
        if (mIsHasPopDisMsg) return;
        mIsHasPopDisMsg = true;
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(TableHelper.GetTextByYYBID(920), TableHelper.GetTextByYYBID(916), LogoutGame);
    }

    public void LogoutGame(object? _ = null)
    {
        ClearCloseTip();                                   // the next line may break too
        LogicTools.ReturnGameLogic();
    }

    public void CloseDisconnectMsg()
    {
        if (mIsHasPopDisMsg) UIMessageBoxSystem.Instance.CloseUI();
        ClearCloseTip();
    }
    public void ClearCloseTip() => mIsHasPopDisMsg = false;
    /// <summary>Ends the game: another answer to that notice.</summary>
    public void _QuitGameCallback(object? _ = null)
    {
        ClearCloseTip();
        App.Current.Quit = true;
    }
}
