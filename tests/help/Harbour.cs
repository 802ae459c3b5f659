/*
 * Runs a login against local servers: Web serves the files and the account answers, Platform lists
 * the zones, and Gate listens at the port that the login answer names. Begin writes the settings
 * and the answers before it opens the login screen, so that the first request finds them; Start
 * goes on to switch the channel and wait for the login. Dispose ends the servers and removes the
 * temporary folder.
 */
using Orvelund.Engine;
using Orvelund.Game;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>A channel with every server that it can have, all on this machine: files, accounts, payments, zones, and the gate of each.</summary>
sealed class Harbour : IDisposable
{
    /// <summary>
    /// The login answer passes it to the game as desKey.
    /// </summary>
    public const string Key = "19;52;87;121;155;188;223;241";
    public readonly WebServer Web = new();
    public readonly TestServer Platform = new(isGate: false), Gate = new();
    readonly string folder = Directory.CreateTempSubdirectory("orvelund-").FullName;
    public void Dispose() { Web.Dispose(); Platform.Dispose(); Gate.Dispose(); Directory.Delete(folder, recursive: true); }
    public WebServer.Guest Guest => new(folder);

    /// <summary>The game on its login screen, still in another channel.</summary>
    public App Begin(Host? host = null, ELanguageType language = ELanguageType.Lan_English)
    {
        // Settings go into the folder of whichever host is used; only that of Guest is deleted by
        // Dispose.
        host ??= Guest;
        File.WriteAllText(host.SavedFolder + "/settings.json", $$"""{"{{PluginSetting.cPlatform}}":"eCommon_Brannoc","{{PluginSetting.cLocalServer}}":"{{Web.Address}}"}""");
        Pack.ServerFolder.Write(new Host().PackedFolder, Web.Folder);
        Web.Says("versionbase.xml", $"<clientversion><authurl url='{Web.Address}auth'/><loginurl url='{Web.Address}login'/><orderurl url='{Web.Address}order'/><payurl url='{Web.Address}pay'/></clientversion>");
        Web.Says("platform.xml", $"<iplist><platform id='7' svr='127.0.0.1:{Platform.Port}'/><platform id='7' svr='nobody:1'/></iplist>");
        Web.Says("auth", """{"errorNum":1,"finalRes":{"sdkUserID":"ada#7","loginToken":4242}}""");
        // Zone 5 is the second of the three in the list below, the one with a local address.
        Web.Says("login", $$$"""{"errorNum":1,"finalRes":{"userID":7,"loginTempID":9,"gateIp":"127.0.0.1","gatePort":{{{Gate.Port}}},"sdkUserID":"ada#7","zoneId":5,"desKey":"{{{Key}}}"}}""");
        Web.Says("order", """{"errorNum":1,"finalRes":{"isSucess":true,"orderSeq":"S1"},"qudaoOrderData":{"platformId":7,"zoneId":5,"sdkUserId":"ada#7","roleId":"0","moneyTotal":"6"}}""");
        Platform.Answers["1/17"] = _ => Platform.Say("01 00000000 11 00000000 01000000 0300" + Zone(4, "61010", "10.0.0.1") + Zone(5, "Glass[ff0000]house", "127.0.0.1") + Zone(6, "North Pier", "10.0.0.2"));
        return Stage.Login(host, language, button: "EvtComLoginBtn");
    }
    /// <summary>
    /// The id is put between fixed digits, 5 giving 0500, so only ids of one digit keep the field
    /// four characters long.
    /// </summary>
    static string Zone(int id, string name, string address) => $"0{id}00" + Text(name, 32) + Text(address, 32);

    /// <summary>The same, after the game has heard of all servers.</summary>
    public App Start()
    {
        var app = Begin();
        PluginSetting.SwitchCurPlatform(PlatformType.eCommon);
        app.UntilLogin(app.Keep.Find<UIGameLoginCtrl>());
        return app;
    }
}
