/*
 * Runs the game's update against a web server on this machine, from the tap on a channel to the
 * new files in LocalCache. A test first calls Offer for each file, then Open, which writes the
 * server's folder and its Version.txt, then Start, which brings the login screen up on the
 * temporary folder. Changes through server.Says come after Open, so that the list still describes
 * the offered file. The other tests drive Exchange, VersionText, DownloadMgr and CLoadReqList
 * directly. xUnit builds the class anew for each test, so folder, server and offered files are not
 * shared.
 */
using System.IO.Compression;
using System.Text;
using Orvelund.Engine;
using Orvelund.Game;
using Orvelund.Pack;
using Xunit;

namespace Orvelund.Tests;

/// <summary>New files from a real server on this machine, and what can go wrong with them.</summary>
public sealed class UpdateTests : IDisposable
{
    const string way = PlatformBase.cServerFolder + "/Data/";
    readonly WebServer server = new();
    readonly string folder = Directory.CreateTempSubdirectory("orvelund-").FullName;
    /// <summary>
    /// Filled by Offer and read by Open. A name offered after Open reaches neither the server's
    /// folder nor its list.
    /// </summary>
    readonly Dictionary<string, byte[]> files = [];
    /// <summary>
    /// Path of a file where the game keeps what updates brought. Version.txt in it is the game's
    /// own list of those files.
    /// </summary>
    string Own(string name) => $"{folder}/LocalCache/{name}";

    /// <summary>
    /// Has to be written before an app starts on this folder, since it is what leads the game to
    /// the test server.
    /// </summary>
    public UpdateTests() => File.WriteAllText(folder + "/settings.json", $$"""{"{{PluginSetting.cPlatform}}":"eCommon_Brannoc","{{PluginSetting.cLocalServer}}":"{{server.Address}}"}""");
    public void Dispose() { server.Dispose(); Directory.Delete(folder, recursive: true); }

    /// <summary>The server has what came with the game, and this.</summary>
    void Offer(string name, byte[] content) => files[name] = content;
    void Offer(string name, string content) => Offer(name, Encoding.UTF8.GetBytes(content));
    /// <summary>
    /// Lays the game's own files out on the server, puts the offered ones over them and rewrites
    /// the list to match.
    /// </summary>
    void Open()
    {
        ServerFolder.Write(new Host().PackedFolder, server.Folder);
        // Drops the lines of names that are offered, so that no name is listed twice. The part
        // before the first # is the name.
        var list = File.ReadAllLines($"{server.Folder}/{way}Version.txt").Where(line => !files.ContainsKey(line.Split('#')[0]));
        foreach (var (name, content) in files)
        {
            // Offered names may hold folders, such as extra/7.ab.
            Directory.CreateDirectory(Path.GetDirectoryName($"{server.Folder}/{way}{name}")!);
            File.WriteAllBytes($"{server.Folder}/{way}{name}", content);
        }
        // A line is name#mark#size, the size in whole KB plus one: the 6 bytes of "file 7" give 1,
        // and 2000 << 10 bytes give 2001. ReadAllLines has already read the old list whole, so it
        // can be overwritten here.
        File.WriteAllLines($"{server.Folder}/{way}Version.txt", list.Concat(files.Select(file => $"{file.Key}#{VersionText.Mark(file.Value)}#{file.Value.Length / 1024 + 1}")));
    }

    static byte[] Zip(params (string Name, string Text)[] entries)
    {
        var file = new MemoryStream();
        // The archive writes its directory only when it is disposed, so this block must end before
        // ToArray. Each entry's writer is closed before the next entry, as Create mode allows one
        // open entry at a time.
        using (var zip = new ZipArchive(file, ZipArchiveMode.Create))
            foreach (var (name, text) in entries) using (var writer = new StreamWriter(zip.CreateEntry(name).Open())) writer.Write(text);
        return file.ToArray();
    }

    App Start(WebServer.Guest? host = null) => Stage.Login(host ?? new(folder) { Dev = true }, button: "EvtComLoginBtn");
    static UIGameLoginCtrl Screen(App app) => app.Keep.Find<UIGameLoginCtrl>()!;
    /// <summary>
    /// Gives "" while no message box is shown, so a test can wait for a question by comparing with
    /// "".
    /// </summary>
    static string Asked(App app) => Screen(app) is { ObjMessageBoxParent.Active: true } login ? login.LabelMsgDes.Words : "";

    /// <summary>
    /// Covers a whole update: a failed file, the retry, the unpacking, the moves and a second visit
    /// that finds nothing new.
    /// </summary>
    [Fact]
    public void Two_hundred_files_come_down_and_take_their_places_at_once()
    {
        for (int i = 0; i < 200; i++) Offer($"extra/{i}.ab", "file " + i);
        // With 25 entries each one moves the unpacking on by 4%, which the test checks further
        // down.
        Offer("extra/pack.tk", Zip([.. Enumerable.Range(0, 25).Select(i => ($"out/{i}.txt", "entry " + i))]));
        // Two of the three entries are names a pack may not write. The captain's database must
        // stay as it is, while sly.ab must still come out.
        Offer("sly.tk", Zip(("databaseCaptain.db", "another ship"), ("Log/log.txt", ""), ("sly.ab", "")));
        Directory.CreateDirectory(Own("extra"));
        File.WriteAllText(Own("databaseCaptain.db"), "a ship");
        File.WriteAllText(Own("extra/gone.ab"), "of an earlier update");
        // The game's own list names extra/gone.ab and the server's does not, so the update has to
        // delete it.
        File.WriteAllText(Own("Version.txt"), "extra/gone.ab#x#1#2\n");
        var login = new Host().PackedFolder + "/abandroid/uidata/uiprefab/gamelogin.ab";
        // The login screen itself is packed anew with another caption. Seeing the new caption
        // afterwards proves that the screen was loaded again from the updated file.
        using (var zip = new ZipArchive(new MemoryStream(File.ReadAllBytes(login))))
            Offer("uidata/uiprefab/gamelogin.ab", Zip([.. zip.Entries.Select(entry => (entry.FullName, new StreamReader(entry.Open()).ReadToEnd().Replace("@86041", "\"NEW PAINT\"")))]));
        Open();
        int asked = 0;
        // The first request for this file fails and the second gets the text, so asked must end at
        // 2.
        server.Answers["7.ab"] = _ => ++asked == 1 ? null : "file 7"u8.ToArray();
        server.Delay = 2;

        // The connection is metered, yet the first question to appear is about the failed file: an
        // update this small does not ask about its cost.
        using var app = Start(new(folder) { Dev = true, Metered = true });
        // Looks the screen up at each call, because the update replaces it.
        string Title() => Screen(app).Node.Find<Text>()!.Words;
        Assert.Equal("@86041", Title());
        app.Until(() => app.Keep.Below("EvtChannel1") != null);
        app.Step();
        var (bars, packs) = (new List<float>(), new List<(float, string)>());
        // Both listeners read the screen at the moment of the event, so the lists hold what the
        // player saw after each file and each entry.
        EventDispatcher.AddEventListener(EventEnum.DownloadOneFileFinish, _ => bars.Add(Screen(app).SliderLoading.Value));
        EventDispatcher.AddEventListener(EventEnum.UnpackOneFileFinish, evt => packs.Add(((float)evt.GetParam2()!, Screen(app).LabelLoadingPercent.Words)));
        app.Tap("EvtChannel1");
        Assert.False(Screen(app).WigetComLoginParent.Active);            // nobody goes on board meanwhile

        app.Until(() => Asked(app) != "");
        Assert.Equal(TableHelper.GetTextByYYBID((uint)eLoadingYuYanBao.eDownLoadFail), Asked(app));
        // 203 files are offered: 200 small ones, two packs and the login screen. Waiting for more
        // requests than that makes sure that nearly everything has come before the folder is
        // checked.
        app.Until(() => ServerConfigSystem.Instance.DownloadFileSize > 0 && server.Heard.Count > 203);
        app.Wait(0.5);
        Assert.Equal(["gone.ab"], Directory.GetFiles(Own("extra")).Select(Path.GetFileName));       // all or nothing
        var before = Screen(app);
        app.Tap("EvtConfirm");
        app.UntilLogin(before);

        // No more than two requests ran at once, and 7.ab was asked for once more after its
        // failure.
        Assert.Equal((2, 2), (server.Most, asked));
        // The bar may stand still but must not go back, not even over the retry.
        Assert.Equal(bars.Order(), bars);
        Assert.InRange(bars.Distinct().Count(), 50, 203);
        // Entry 1 gives (0.04, "4%") and entry 25 gives (1, "100%"). Take(25) leaves out what
        // sly.tk reports after extra/pack.tk.
        Assert.Equal(Enumerable.Range(1, 25).Select(i => (i / 25f, i * 4 + "%")), packs.Take(25));
        Assert.Equal(("a ship", false, true), (File.ReadAllText(Own("databaseCaptain.db")), File.Exists(Own("extra/gone.ab")), File.Exists(Own("sly.ab"))));
        Assert.DoesNotContain("gone", File.ReadAllText(Own("Version.txt")));
        Assert.Equal("file 7", File.ReadAllText(Own("extra/7.ab")));
        // A pack unpacks into the folder it lies in, so out/24.txt of extra/pack.tk lands under
        // extra.
        Assert.Equal("entry 24", File.ReadAllText(Own("extra/out/24.txt")));
        Assert.Equal("NEW PAINT", Title());
        // The folder where files wait is removed once they have moved.
        Assert.False(Directory.Exists(Own("Update")));

        int heard = server.Heard.Count;
        app.Tap("EvtChannel2");                            // the same server again: three lists, and nothing else
        app.UntilLogin(Screen(app));
        Assert.Equal(heard + 3, server.Heard.Count);
    }

    /// <summary>Chooses the other channel and lets the update run to its question.</summary>
    static string Ask(App app)
    {
        app.Until(() => app.Keep.Below("EvtChannel1") != null);
        app.Step();
        app.Tap("EvtChannel1");
        app.Until(() => Asked(app) != "");
        return Asked(app);
    }

    /// <summary>
    /// Each case spoils one answer: broken XML, a page that is no list, a document with an external
    /// entity, a wrong file, a pack that is no archive. The player must be told, and login must
    /// still go on with the files he had.
    /// </summary>
    [Theory]
    [InlineData("versionbase.xml", "<clientversion", eLoadingYuYanBao.eDisconnect)]
    [InlineData("platform.xml", "<html/>", eLoadingYuYanBao.eDisconnect)]
    [InlineData("platform.xml", "<!DOCTYPE a [<!ENTITY b SYSTEM 'file:///etc/hostname'>]><iplist>&b;</iplist>", eLoadingYuYanBao.eDisconnect)]
    [InlineData("Version.txt", "<html>please log in</html>", eLoadingYuYanBao.eDisconnect)]
    [InlineData("new.ab", "not what the list promised", eLoadingYuYanBao.eDownLoadFail)]
    [InlineData("no.tk", "no pack", eLoadingYuYanBao.eUnpackFail)]
    public void What_goes_wrong_is_said_and_leaves_the_old_files(string name, string answer, eLoadingYuYanBao question)
    {
        Directory.CreateDirectory(Own(""));
        File.WriteAllText(Own("old.ab"), "old");
        File.WriteAllText(Own("Version.txt"), "old.ab#x#1#2\n");
        // Gives the update something to fetch. Its mark in the list is that of "new", so the other
        // text sent for new.ab fails the check.
        Offer("new.ab", "new");
        // The bad pack is listed with the mark of its own bytes. It therefore downloads correctly
        // and fails only at unpacking.
        if (name == "no.tk") Offer(name, answer);
        Open();
        server.Says(name, answer);
        using var app = Start();
        Assert.Equal(TableHelper.GetTextByYYBID((uint)question), Ask(app));
        // Only the question about a failed download has a cancel button; the others are left by
        // the single middle one.
        app.Tap(question == eLoadingYuYanBao.eDownLoadFail ? "EvtCancel" : "EvtConfirmMid");
        app.UntilLogin();
        // old.ab is missing from the server's list, yet it stays, because files are removed only
        // by an update that succeeds.
        Assert.Equal(("old", false), (File.ReadAllText(Own("old.ab")), File.Exists(Own("new.ab"))));
    }

    [Fact]
    public void Nobody_fetches_anything_where_no_server_is_set()
    {
        // Takes away the address that the constructor wrote.
        File.Delete(folder + "/settings.json");
        using var app = Stage.Login(new WebServer.Guest(folder) { Dev = true });
        Assert.Equal(TableHelper.GetTextByYYBID(900), Ask(app));
        app.Tap("EvtConfirmMid");
        app.Until(() => app.Keep.Below("EvtSingleLoginBtn") is { ActiveInTree: true });
        // The player got past the question to the login button without a single request.
        Assert.Empty(server.Heard);
    }

    [Fact]
    public void Nobody_need_know_anything_about_a_channel_that_is_chosen()
    {
        using var app = Stage.Login();
        PluginSetting.SwitchCurPlatform(PlatformType.eCommon_WaiWangTest);
        Assert.Equal((99999, "NULL PATH", true), (PluginSetting.GetChannelID(), PluginSetting.GetPluginResPath(), PluginSetting.IsCommonSDK()));
    }

    /// <summary>
    /// A host whose requests never end, so only the download manager's own clock can finish one.
    /// </summary>
    sealed class Silent : Host
    {
        public override bool Patient => false;
        public override Task<byte[]> Ask(Request request) => new TaskCompletionSource<byte[]>().Task;
    }

    /// <summary>
    /// The first two requests hold the two places and the third waits. After 59 seconds "slow" gets
    /// a byte, which starts its minute again. At 61 seconds "silent" has run out of time and its
    /// place goes to "next".
    /// </summary>
    [Fact]
    public void Who_says_nothing_for_a_minute_is_given_up_and_who_is_slow_is_not()
    {
        using var app = new App(new Silent());
        var list = new CLoadReqList();
        foreach (var address in (string[])["slow", "silent", "next"]) list.AddLoadRequest(new(address, address));
        var manager = new DownloadMgr();
        manager.AddLoadReqList(list);
        ELoadReqState[] After(int seconds)
        {
            // The manager has no loop of its own here; it has to be updated after each step, 60 to
            // the second.
            for (int i = 0; i < seconds * 60; i++) { app.Step(); manager.UpdateAllList(); }
            return [.. list.GetAllLoadReq().Select(req => req.ReqState)];
        }
        Assert.Equal([ELoadReqState.WebDownloading, ELoadReqState.WebDownloading, ELoadReqState.WebInQueue], After(59));
        list.GetAllLoadReq()[0].GetWebReq!.Received = 1;
        Assert.Equal([ELoadReqState.WebDownloading, ELoadReqState.WebDownLoadError, ELoadReqState.WebDownloading], After(2));
        // A request given up counts as an error and not as done.
        Assert.Equal((ELoadReqError.OutOfTime, true, 0), (list.GetAllLoadReq()[1].ReqError, list.IsHasError, list.DoneCount));
    }

    /// <summary>
    /// The first app is disposed in the middle of the download, and the second must finish with
    /// what is already there.
    /// </summary>
    [Fact]
    public void An_update_goes_on_where_the_last_game_was_killed()
    {
        for (int i = 0; i < 40; i++) Offer($"extra/{i}.ab", "file " + i);
        // Both packs share the name 0 with 0.ab and differ only in the ending, so what is kept for
        // one must not overwrite another.
        Offer("extra/0.sh", Zip(("0.txt", "beside the file of its name")));
        Offer("extra/0.tk", Zip(("1.txt", "and beside another pack")));
        Open();
        server.Delay = 10;
        using (var app = Start())
        {
            app.Until(() => app.Keep.Below("EvtChannel1") != null);
            app.Step();
            app.Tap("EvtChannel1");
            app.Until(() => server.Heard.Count > 20);
        }
        // Finished downloads wait under Update until the whole set is there, and they outlive the
        // app.
        var came = Directory.GetFiles(Own("Update/extra"), "*.ab").Select(Path.GetFileName).ToHashSet();
        // At least 10 and fewer than all 40, or the test would not have caught the update half
        // way.
        Assert.InRange(came.Count, 10, 39);
        Assert.Subset(server.Heard.Select(Path.GetFileName).ToHashSet(), came);
        server.Heard.Clear();                              // a late word of the first game may still come: it asks for what it has not got
        using (var app = Start())
        {
            // Starting again does not move an unfinished update into place.
            Assert.False(Directory.Exists(Own("extra")));
            var before = Screen(app);
            app.Until(() => app.Keep.Below("EvtChannel1") != null);
            app.Step();
            app.Tap("EvtChannel1");
            app.UntilLogin(before);
        }
        // 40 .ab files and one entry from each pack; the packs themselves are not kept.
        Assert.Equal(42, Directory.GetFiles(Own("extra")).Length);
        Assert.DoesNotContain(server.Heard, file => came.Contains(Path.GetFileName(file)));
    }

    /// <summary>
    /// Walks Exchange through each point where a kill can fall. New files wait in Update, and
    /// Update.ready says that the set is complete and names, one to a line, the files to delete.
    /// </summary>
    [Fact]
    public void New_files_take_their_places_whole_whenever_the_game_is_killed()
    {
        Directory.CreateDirectory(folder + "/new/in");
        void Write(string name, string text) => File.WriteAllText($"{folder}/{name}", text);
        string Read(string name) => File.Exists($"{folder}/{name}") ? File.ReadAllText($"{folder}/{name}") : "";
        // Stands for the version of the installed game; its change to "2" below is a new
        // installation.
        Write("packed", "1");
        Write("old", "old"); Write("gone", "gone");
        Exchange exchange = new(folder, folder + "/packed");
        Directory.CreateDirectory(exchange.Folder + "/in");
        Write("Update/old", "new"); Write("Update/in/more", "more");
        exchange.Finish();                                 // a start before all was there
        Assert.Equal(("old", "", "gone"), (Read("old"), Read("in/more"), Read("gone")));

        Write("Update.ready", "gone\n");                   // and one in the middle of the moves
        Directory.CreateDirectory(folder + "/in");
        // One file has moved already and the other has not. Finish must accept the missing one as
        // done and move the rest.
        File.Move(folder + "/Update/in/more", folder + "/in/more");
        exchange.Finish();
        // A further call finds nothing to do and must change nothing.
        exchange.Finish();
        Assert.Equal(("new", "more", ""), (Read("old"), Read("in/more"), Read("gone")));

        Directory.CreateDirectory(exchange.Folder);
        Write("Update/old", "newer");
        // Both names are given for deletion, but old has just arrived and stays; only in/more
        // goes.
        exchange.Commit(["in/more", "old"]);               // what comes does not go
        Assert.Equal(("newer", ""), (Read("old"), Read("in/more")));
        Write("packed", "2");                              // a new version of the game knows better
        // Once packed has changed, the file from the update is removed rather than kept over the
        // game's own.
        exchange.Finish();
        Assert.Equal("", Read("old"));
    }

    /// <summary>
    /// A resource name is a relative path with forward slashes that cannot climb out of its folder.
    /// Names beginning with "database" in either case, the Log folder at the top and the update's
    /// own Version.txt and Update.ready are refused. A log folder further down, as in uidata/log,
    /// is allowed.
    /// </summary>
    [Theory]
    [InlineData("misc.ab", true)]
    [InlineData("Data/Table/Skill.bytes", true)]
    [InlineData("uidata/log/a.ab", true)]
    [InlineData("../settings.json", false)]
    [InlineData("a/../../device", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("C:/a.ab", false)]
    [InlineData("a\\..\\b", false)]
    [InlineData("databaseada.db", false)]
    [InlineData("DATABASEada.db.old", false)]
    [InlineData("Log/log_1.txt", false)]
    [InlineData("Version.txt", false)]
    [InlineData("Update.ready", false)]
    [InlineData("", false)]
    public void Lists_name_only_what_the_game_shows_and_plays(string name, bool isResource) => Assert.Equal(isResource, VersionText.IsResource(name));

    /// <summary>
    /// The order is fixed: the file counts as done before its callbacks run, these run as they were
    /// added, and the list's own callback comes last. An empty list is done from the start.
    /// </summary>
    [Fact]
    public void A_list_of_files_tells_when_all_are_there()
    {
        using var app = Stage.Empty();
        var said = "";
        var list = new CLoadReqList(_ => said += "all");
        var file = new CLoadReq("a.ab", "", "", _ => said += $"{list.DoneCount} of {list.TotalReqCount}, ");
        file.AddCallBack(_ => said += "last, ");
        list.AddLoadRequest(file);
        // Nothing is loaded yet, so this call must stay silent.
        list.CheckAllDone();
        file.ReqState = ELoadReqState.DownloadOK;
        file.FinishDownLoad();
        list.CheckAllDone();
        Assert.Equal(("1 of 1, last, all", true), (said, new CLoadReqList().IsAllDone));
    }

    /// <summary>
    /// Three starts on one folder: refusing the cost, accepting it, and meeting a server that wants
    /// a newer game.
    /// </summary>
    [Fact]
    public void A_large_update_asks_who_pays_for_it_and_a_too_old_game_is_shown_the_new_one()
    {
        // Listed as 2001 KB, which the question shows as 2 MB.
        Offer("big.ab", new byte[2000 << 10]);
        Open();
        var host = new WebServer.Guest(folder) { Dev = true, Metered = true };
        using (var app = Start(host))
        {
            Assert.Equal(TableHelper.GetTextByYYBID(904, "2 MB"), Ask(app));
            // Refusing ends the game instead of playing on with the old files.
            app.Tap("EvtCancel");
            Assert.True(app.Quit);
        }
        using (var app = Start(new(folder) { Dev = true, Metered = true }))
        {
            Ask(app);
            app.Tap("EvtConfirm");
            app.UntilLogin(Screen(app));
            Assert.True(File.Exists(Own("big.ab")));
            Assert.True(ServerConfigSystem.Instance.IsHasServerPortByChannelId(PluginSetting.GetChannelID()));
        }
        // The https link is opened and the file link is not. The game quits in both cases.
        foreach (var (link, page) in new[] { ("https://new.example/", "https://new.example/"), ("file:///bin/sh", "") })
        {
            server.Says("versionbase.xml", $"<clientversion><!-- 2 --><curserverversion ver='2'/><newversiondownloadAndroid url='{link}'/></clientversion>");
            host = new(folder) { Dev = true };
            using var app = Start(host);
            Assert.Equal(TableHelper.GetTextByYYBID(908), Ask(app));
            app.Tap("EvtConfirmMid");
            Assert.Equal((true, page), (app.Quit, host.Page));
        }
    }
}
