using Orvelund.Engine;
using Orvelund.Game;
using Orvelund.Net;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>The game beside its servers, from the login to the line that breaks.</summary>
public sealed class OnlineTests : IDisposable
{
    readonly TestServer login = new(isGate: false), gate = new();
    public void Dispose() { login.Dispose(); gate.Dispose(); }

    static App Begin(App app)
    {
        app.Prefs.Set(NetAutoConnect.cProtoKey, 256);
        app.Prefs.Set(NetSystem.cProtoKeyStep, 16);
        NetSystem.Instance.SysInitial();
        return app;
    }
    static void Until(App app, Func<bool> done) => app.Until(done, each: () => { NetSystem.Instance.SysUpdate(); Thread.Sleep(1); });

    string Reply => "01 00000000 04 00000000 07000000 09000000" + Text("127.0.0.1", 64) + Convert.ToHexString(BitConverter.GetBytes((ushort)gate.Port)) + "133457799BBCDFF1";

    /// <summary>Lets the player through the gate. It remembers the key, and answers the logon with the player's only character.</summary>
    void Enter()
    {
        gate.Cipher = new Des();
        gate.Cipher.setDes(Hex("133457799BBCDFF1"));
        gate.Answers["1/5"] = _ => gate.Say("18 00000000 01 00000000 04000000" + Text("Ada", 33) + "010201 0500 0A000000" + Text("Quay", 33) + "0300 04000000" + Text("North", 33) + "0000");
        var reply = new LoginClientCmd.stServerReturnLoginSuccessClientCmd();
        reply.UnPack(Hex(Reply));
        NetAutoConnect.Instance.ConnectGateServer(reply);
    }

    [Fact]
    public void A_player_comes_in_through_the_login_server_and_the_gate()
    {
        using var app = Begin(Stage.Empty());
        var net = NetSystem.Instance;
        login.Answers["1/13"] = _ => login.Say(Reply);
        net.ConnectServer("127.0.0.1", (ushort)login.Port);
        net.SendCmd(new TimerClientCmd.stPingTimeTimerClientCmd());               // not here
        net.SendCmd(new LoginClientCmd.stSessionKeyLoginClientCmd { mStrName = "ada" });
        Until(app, () => !login.Heard.IsEmpty);
        Assert.Equal(Hex("01 00000000 0D"), login.Heard.Single()[..6]);

        Enter();
        gate.Answers["24/3"] = _ => gate.Say("02 00000000 01 00000000 00E1F50500000000", "03 00000000 FF 00000000");
        Until(app, () => gate.Heard.Count == 5);
        Assert.Equal(["1/1", "1/5", "2/3", "24/3", "23/13"], gate.Heard.Select(message => $"{message[0]}/{message[5]}"));
        Assert.Equal([0u, 273, 290, 307, 324], gate.Heard.Select(message => BitConverter.ToUInt32(message, 1)));      // the version is not stamped
        Assert.Equal(Hex("09000000 07000000" + Text("7", 32) + "0000 0000 02"), gate.Heard.ElementAt(1)[10..]);
        Assert.Equal((100_000_000u, EGameState.LoginOK), (TimeSystem.Instance.GetLastConfirmTimer(), GameStateManager.Instance.GetGameState()));

        Enter();                                           // again, and nothing of the first time is left
        Until(app, () => gate.Heard.Count == 10);
        Assert.Equal([0u, 277], gate.Heard.Skip(5).Take(2).Select(message => BitConverter.ToUInt32(message, 1)));      // only the count goes on
        net.SysFinalize();
        Assert.False(net.IsConnected());
    }

    [Fact]
    public void Who_loses_the_gate_is_told_once_and_finds_the_way_back()
    {
        using var app = Begin(Stage.Login());
        Enter();
        Until(app, () => gate.Heard.Count == 4);
        gate.HangUp();
        Until(app, () => UIMessageBoxSystem.Instance.State == EUIState.Open);
        NetAutoConnect.Instance.PopDisconnectMsg();
        app.Wait(0.5);
        Assert.Equal(TableHelper.GetTextByYYBID(920), app.Keep.Find<UIMessageBoxCtrl>()!.LabelMessage.Words);
        app.Tap("EvtDoubleConfirm");
        app.Wait(1);
        Assert.False(UIMessageBoxSystem.Instance.IsUIOpend());
        Assert.False(NetSystem.Instance.IsConnected());

        NetAutoConnect.Instance._QuitGameCallback();
        Assert.True(app.Quit);
    }

    [Fact]
    public void Messages_reach_whom_they_mean()
    {
        using var app = Begin(Stage.Empty());
        var heard = new List<EventEnum>();
        foreach (var what in new[] { EventEnum.MainUserDataChaged, EventEnum.TaskDataChanged }) EventDispatcher.AddEventListener(what, _ => heard.Add(what));
        string rename = "03 00000000 07 00000000 0100";
        NetCmdHandle.HandleCommond(Hex(rename + "00" + Text("Ada", 32)));
        Assert.Empty(heard);
        NetCmdHandle.HandleCommond(Hex(rename + "01" + Text("Ada", 32)));
        Assert.Equal([EventEnum.MainUserDataChaged], heard);
        Assert.Throws<ArgumentOutOfRangeException>(() => NetCmdHandle.HandleCommond(Hex(rename + "01")));
        NetCmdHandle.HandleCommond(Hex("19 00000000 01"));           // nobody listens to friends yet
        NetCmdHandle.HandleCommond(Hex("03 00000000"));
        Assert.Single(heard);
    }

    [Theory]
    [InlineData("[ff0000]Pay[-]", "(ff0000)Pay(-)")]
    [InlineData("@901", " @901")]
    [InlineData("a\nb\0", "a b ")]
    public void Words_of_a_server_stay_words(string words, string plain) => Assert.Equal(plain, ServerText.Plain(words));
}
