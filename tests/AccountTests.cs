/*
 * Plays the way from the login screen to a payment against the servers of a Harbour: a web server
 * for accounts and orders, a platform that lists the zones, and a gate. The servers note what they
 * hear in Heard and reply from Answers, so a test provokes trouble by replacing an answer or
 * disposing a server. It then taps or calls the SDK, waits with app.Until and compares screen and
 * requests. xUnit builds a new instance for each case, so each has its own harbour.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>Accounts, zones and payments of a channel that has servers for them.</summary>
public sealed class AccountTests : IDisposable
{
    readonly Harbour harbour = new();
    WebServer web => harbour.Web;
    TestServer gate => harbour.Gate;
    const string key = Harbour.Key;
    public void Dispose() => harbour.Dispose();

    /// <summary>
    /// Gives "" when no message box is found, so that Told(app) != "" can serve as the condition to
    /// wait for a message.
    /// </summary>
    static string Told(App app) => app.Keep.Find<UIMessageBoxCtrl>()?.LabelMessage.Words ?? "";

    [Fact]
    public void From_the_choice_of_a_zone_through_the_gate_to_a_payment()
    {
        gate.Cipher = new Net.Des();
        // The key is a row of byte values with semicolons between them.
        gate.Cipher.setDes([.. key.Split(';').Select(byte.Parse)]);
        int paid = 0;
        // The first two answers carry errorNum 0 and make the client ask again; the third, with
        // errorNum 1, settles the payment.
        web.Answers["pay"] = _ => System.Text.Encoding.UTF8.GetBytes(++paid < 3
            ? """{"errorNum":0,"errorText":"wait"}""" : """{"errorNum":1,"errorText":null,"finalRes":null}""");
        using var app = harbour.Start();
        var log = Stage.Told();
        var sdk = SDKManager.Instance.GetCurUseSDK();
        sdk.AskForZones("ada");
        // The list isn't opened yet, so its rows are searched for among inactive nodes too.
        app.Until(() => app.Keep.Find<UIGameLoginNodeBarCtrl>(inactive: true) != null);
        var login = app.Keep.Find<UIGameLoginCtrl>()!;
        Assert.Equal(TableHelper.GetTextByYYBID(61010), login.LabelCurNodeName.Words);                // a number is a text of ours
        app.Tap("EvtOpenNodeList");
        app.Wait(0.5);
        var rows = login.GridAllNode.Node.Children.Select(row => row.Get<UIGameLoginNodeBarCtrl>()!).ToArray();
        Assert.Equal(["1", "2", "3"], rows.Select(row => row.LabelIdx.Words));
        // Square brackets in a name from outside would be read as markup by a label, which is why
        // round ones are expected.
        Assert.Equal("Glass(ff0000)house", rows[1].LabelServerName.Words);
        app.Until(() => rows[1].LabelServerPing.Words == "12ms");
        // Only the second row is waited for; the first still shows its reference to text 50050 in
        // place of a time.
        Assert.Equal(("Light1", "@50050"), (rows[1].SpritePingImg.Picture!.Name, rows[0].LabelServerPing.Words));
        app.Tap(rows[1].EvtNodeBtn);
        Assert.False(login.PanelNodeListParent.Active);
        // What is kept is the number of the zone, 5, and not its place in the list, 2.
        Assert.Equal(5, SDKManager.Instance.PropCurZoneID);

        app.Tap("EvtEnterNode");
        app.Until(() => gate.Heard.Count == 2);
        Assert.Equal(["1/1", "1/5"], gate.Heard.Select(message => $"{message[0]}/{message[5]}"));
        // Without the first ten and last three bytes, the second message holds 9 and 7 as
        // four-byte numbers, lowest byte first, then the name in a field of 32 and the chosen zone
        // 5 in two bytes.
        Assert.Equal(Hex("09000000 07000000" + Text("ada#7", 32) + "0500"), gate.Heard.Last()[10..^3]);
        Assert.Contains("auth platformId=7&realPlatId=7&sdkUserId=ada", web.Heard);
        // After the first request the user goes by "ada#7" instead of "ada"; this name must appear
        // in the later ones.
        Assert.Contains("login platformId=7&realPlatId=7&sdkUserId=ada#7&zoneId=5&loginTempId=4242", web.Heard);

        sdk.SDKPay("5", "", "lamp", "A lamp", "", "6", "", "", "", "");
        app.Until(() => paid == 3);
        // Three more seconds show that a settled payment isn't asked for a fourth time and that no
        // message appears.
        app.Wait(3);
        Assert.Equal((3, ""), (paid, Told(app)));
        // A blank in a value may be heard as a space or as a plus, so both are brought to one form
        // before comparing.
        Assert.Contains("order platformId=7&realPlatId=7&zoneId=5&sdkUserId=ada#7&roleId=0&productId=lamp&productName=A+lamp&productDesc=A+lamp&moneyTotal=6", web.Heard.Select(line => line.Replace("A lamp", "A+lamp")));
        Assert.Contains("pay platformId=7&realPlatId=7&sdkUserId=ada#7&roleId=0&money=6&zoneId=5&paySeq=S1", web.Heard);
        // The login number, the key and the user's name must stay out of the log. The lock keeps
        // the list still while it is searched.
        lock (log) Assert.DoesNotContain(log, line => line.Contains("4242") || line.Contains(key) || line.Contains("ada#7"));
    }

    /// <summary>Ten seconds after a click the zones are offered again, but the clock of a refused attempt says nothing about the next one.</summary>
    [Fact]
    public void Whoever_was_refused_and_tries_again_has_all_the_time()
    {
        using var app = harbour.Start();
        var welcome = web.Answers["login"];
        // An empty array is no usable reply, so this attempt ends with a message; the good answer
        // is kept aside for the second one.
        web.Says("login", "[]");
        SDKManager.Instance.GetCurUseSDK().AskForZones("ada");
        app.Until(() => app.Keep.Find<UIGameLoginNodeBarCtrl>(inactive: true) != null);
        var login = app.Keep.Find<UIGameLoginCtrl>()!;
        double tried = app.Clock.Now;
        app.Tap("EvtEnterNode");
        app.Until(() => Told(app) != "");
        Assert.True(login.WidgetSelectNodeParent.Active);
        app.Wait(0.5);
        app.Tap("EvtSingleConfirm");
        web.Answers["login"] = welcome;
        // The second tap comes about 8 seconds after the first. Three seconds later the first
        // clock has passed its ten, yet the screen must still be logging in. Another 8 seconds
        // make 11 since the second tap, and now the zones must be back.
        app.Wait(Math.Max(0.5, tried + 8 - app.Clock.Now));
        app.Tap("EvtEnterNode");
        app.Wait(3);
        Assert.Equal((true, false), (login.WidgetLoggingAni.Active, login.WidgetSelectNodeParent.Active));
        app.Wait(8);
        Assert.True(login.WidgetSelectNodeParent.Active);
    }

    /// <summary>
    /// Each case names the request that gets the bad reply, the reply, and the number of the text
    /// expected on the screen. A null reply is a failed request and has a text of its own, 900.
    /// </summary>
    [Theory]
    [InlineData("auth", "<html>", 84500)]
    [InlineData("auth", """{"errorNum":1,"finalRes":{"sdkUserID":"ada"}}""", 84500)]
    [InlineData("auth", """{"errorNum":3,"errorText":"[b]banned"}""", 84500)]
    [InlineData("auth", """{"errorNum":3,"errorNum":3}""", 84500)]
    [InlineData("auth", """{"errorNum":3,"errorText":"\ud83d"}""", 84500)]         // half a letter
    [InlineData("auth", null, 900)]
    [InlineData("login", """{"errorNum":"1"}""", 84501)]
    [InlineData("login", """{"errorNum":1,"finalRes":null}""", 84501)]
    [InlineData("login", "[]", 84501)]
    [InlineData("login", """{"errorNum":1,"finalRes":{"userID":7,"loginTempID":9,"gateIp":"127.0.0.1","gatePort":1,"sdkUserID":"ada","zoneId":5,"desKey":"1;2"}}""", 84501)]
    [InlineData("order", "", 84505)]
    [InlineData("order", """{"errorNum":1,"finalRes":{"orderSeq":"S1"}}""", 84505)]
    [InlineData("pay", "null", 84506)]
    public void A_reply_that_makes_no_sense_is_told_in_words(string where, string? reply, int text)
    {
        using var app = harbour.Start();
        web.Answers[where] = _ => reply == null ? null : System.Text.Encoding.UTF8.GetBytes(reply);
        var sdk = SDKManager.Instance.GetCurUseSDK();
        // The first two requests belong to logging in, the others to paying, so the way in depends
        // on where the trouble is.
        if (where is "auth" or "login") sdk.LoginSelectedZone(); else sdk.SDKPay("", "", "lamp", "lamp", "", "6", "", "", "", "");
        app.Until(() => Told(app) != "");
        var more = reply?.Contains("banned") == true ? "\n(b)banned" : "";   // what the server says, and nothing that only makers understand
        Assert.Equal(TableHelper.GetTextByYYBID((uint)text) + more, Told(app));
        // A payment is asked about three times before the client gives up; the other requests are
        // made once.
        Assert.Equal(where == "pay" ? 3 : 1, web.Heard.Count(line => line.StartsWith(where)));
    }

    [Theory]
    [InlineData("the server of the zones is gone", 900)]
    [InlineData("it knows of none", 84502)]
    [InlineData("the gate is gone", 84503)]
    public void Nobody_waits_for_ever(string trouble, int text)
    {
        using var app = harbour.Start();
        // The trouble has to be in place before the zones are asked for.
        if (text == 900) harbour.Platform.Dispose();
        if (text == 84502) harbour.Platform.Answers["1/17"] = _ => harbour.Platform.Say("01 00000000 11 00000000 01000000 0000");
        if (text == 84503) gate.Dispose();
        SDKManager.Instance.GetCurUseSDK().AskForZones("ada");
        var login = app.Keep.Find<UIGameLoginCtrl>()!;
        Assert.True(login.WidgetLoggingAni.Active);
        // The gate is reached only after a zone has been chosen, so this case needs one more step.
        if (text == 84503)
        {
            app.Until(() => login.WidgetSelectNodeParent.Active);
            app.Tap("EvtEnterNode");
        }
        app.Until(() => Told(app) != "");
        Assert.True(Told(app) == TableHelper.GetTextByYYBID((uint)text), trouble);
        // Whoever failed at the gate returns to the choice of a zone, the others to the first
        // login panel.
        Assert.Equal((false, true), (login.WidgetLoggingAni.Active, (text == 84503 ? login.WidgetSelectNodeParent : login.WigetComLoginParent).Active));         // and may try again
    }

    [Fact]
    public void The_gate_says_why_it_lets_nobody_in()
    {
        using var app = harbour.Start();
        foreach (var (code, text) in ((byte, uint)[])[(5, 0), (4, 84503), (12, 84504)])
        {
            SDKManager.Instance.GetCurUseSDK().OnGateLoginRes(new() { mByReturnCode = code });
            // Code 5 should bring no message, and there is nothing to wait for, so half a second
            // has to do.
            if (text == 0) app.Wait(0.5); else app.Until(() => Told(app) != "");
            Assert.Equal(text == 0 ? "" : TableHelper.GetTextByYYBID(text), Told(app));
            // The box must be gone before the next code, or its old words would end the next wait
            // at once.
            UIMessageBoxSystem.Instance.CloseUI();
            app.Wait(0.5);
        }
        var screen = app.Keep.Find<UIGameLoginCtrl>()!;
        SDKManager.Instance.GetCurUseSDK().OnGateLoginRes(new() { mByReturnCode = 13 });
        Assert.False(screen.Node.Active);                  // a new name is asked for behind it
    }

    [Theory]
    [InlineData(PlatformType.eCommon, 7, "com.vexo.orvelund", SDKPluginType.Common, true, true, false)]
    [InlineData(PlatformType.eCommon_WaiWangTest, 99999, "", SDKPluginType.None, true, false, true)]
    [InlineData(PlatformType.eCommon_LinShi, 8, "com.vexo.orvelund", SDKPluginType.Common, false, true, true)]
    [InlineData(PlatformType.eAndroidUDIDSdk, 30, "com.brindle.orvl", SDKPluginType.AndroidUDID, false, false, true)]
    public void Every_channel_has_its_own_way_in(PlatformType channel, int id, string package, SDKPluginType way, bool isCommon, bool selects, bool locks)
    {
        using var app = Stage.Empty();
        // The channel is read from the preferences, so it has to be set before InitSDKManager
        // runs.
        app.Prefs.Set(PluginSetting.cPlatform, channel.ToString());
        SDKManager.Instance.InitSDKManager();
        Assert.Equal((id, package, way), (PluginSetting.GetChannelID(), PluginSetting.GetPackageName(), SDKManager.Instance.GetCurUseSDK().GetSDKPluginType()));
        Assert.Equal((isCommon, selects, locks, "NULL PATH"), (PluginSetting.IsCommonSDK(), PluginSetting.IsNeedSelectServer(), PluginSetting.IsNeedLockFrame(), PluginSetting.GetPluginResPath()));
    }

    [Theory]
    [InlineData("success", "success", "")]
    [InlineData("fail", "success", "EvtDoubleConfirm")]
    [InlineData("success", "fail", "EvtSingleConfirm")]
    [InlineData("success", null, "EvtSingleConfirm")]
    public void A_server_may_keep_the_door(string open, string? address, string button)
    {
        // The first reply says whether the server is open, the second comes from the request for
        // the address. An empty button in the cases means that the player is let in.
        web.Says("ot_switch.php", open);
        web.Answers["ot_ip.php"] = _ => address == null ? null : System.Text.Encoding.UTF8.GetBytes(address);
        using var app = Stage.Login(harbour.Guest);
        app.Prefs.Set(SDKAndroidUDIDPlugin.cOperationsServer, web.Address.TrimEnd('/'));
        var way = app.Keep.Find<UIGameLoginCtrl>()!.WidgetSingleParent;
        // Hidden by hand, so that its return shows that the check has let the player pass.
        way.Active = false;
        var sdk = (SDKAndroidUDIDPlugin)SDKManager.Instance.GetCurUseSDK();
        sdk.mIsNeedSafeCheck = true;
        sdk.ShowSDKInterface();
        // Nothing may show before the server has answered.
        Assert.False(way.Active);
        app.Until(() => way.Active || Told(app) != "");
        Assert.Equal(button == "", way.Active);
        Assert.Contains("ot_switch.php p=com.brindle.orvl", web.Heard);
        if (button == "") return;
        app.Wait(0.5);
        // Whichever box appears, its button leaves the game.
        app.Tap(button);
        Assert.True(app.Quit);
    }
}
