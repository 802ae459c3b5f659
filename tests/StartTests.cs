/*
 * Runs the game from its launch to the home scene and checks what can be seen from outside: log
 * lines, saved files, windows and the developers' console. A test gets an App from Stage or
 * Launch, moves its time on with Wait, Step or Until, and feeds it keys, fingers and taps. Nothing
 * happens between those calls, so an input counts only once a later step has seen it. Results are
 * read from the Instance singletons, which belong to the running app and are therefore asked
 * before it is disposed.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class StartTests
{
    static string[] TheLog(App app)
    {
        // Single throws unless there is exactly one log file, so a second start in the same folder
        // would fail here. The file is shared for writing as well because the running game may
        // still have it open.
        using var reader = new StreamReader(new FileStream(Directory.GetFiles(ResourcePath.sGetLogCachePath(), "log_*").Single(), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd().Split('\n');
    }

    [Fact]
    public void The_game_starts_in_its_order_and_the_button_leads_home()
    {
        using var app = Stage.Ship();
        app.Wait(2);
        Assert.False(UIMapLoadingSystem.Instance.IsUIOpend());
        Assert.Equal(8, MainSceneSystem.Instance.GetAllRoomsList()!.Count);

        // The log is read once at this point, so the checks below cover the lines written up to
        // now.
        var log = TheLog(app);
        int at = 0;
        foreach (var step in (string[])["The start movie is over", "AndroidUDID", "25 systems have started", "场景加载完成！ 1", "af_init_game", "加载表格所用时间",
            "随机物品数据加载成功", "af_login", "af_enter_game", "场景加载完成！ 10"])
        {
            // A missing step gives -1, which is below any value of at, so the one comparison
            // catches both "too early" and "never". Equal places are allowed. The text for scene 1
            // is also part of the line for scene 10: without its own line it would be found there,
            // and the steps that belong in between would then come too early.
            int found = Array.FindIndex(log, line => line.Contains(step));
            Assert.True(found >= at, $"'{step}' came too early or never:\n" + string.Join('\n', log));
            at = found;
        }
        var id = SDKManager.Instance.GetCurUseSDK().GetCurSDKAccount();
        Assert.Matches("^[a-z0-9]{32}$", id);
        // The account is the device's own number: it is kept in the saved folder, it names the
        // database file, and it must not turn up in the log.
        Assert.Equal(id, DeviceId.Get(app.Host.SavedFolder));
        Assert.DoesNotContain(id, string.Join('\n', log));
        Assert.True(File.Exists(ResourcePath.sGetDatabaseCachePath() + id + ".db"));
    }

    [Fact]
    public void Escape_asks_once_before_it_leaves()
    {
        // The key stays down for three seconds but may count only once. After the cancel no second
        // box may follow, and only a fresh press followed by the confirm button ends the game.
        using var app = Stage.Ship();
        app.Wait(1.5);
        app.Input.Back = true;
        app.Wait(3);                                       // held down
        app.Input.Back = false;
        app.Tap("EvtDoubleCancel");
        app.Wait(1);
        Assert.False(UIMessageBoxSystem.Instance.IsUIOpend());
        Assert.False(app.Quit);
        app.Escape();
        app.Wait(1);
        app.Tap("EvtDoubleConfirm");
        Assert.True(app.Quit);
    }

    [Fact]
    public void The_close_button_leaves_at_once_and_nothing_is_lost()
    {
        // The host is made here and outlives the first app, so that the second one can read the
        // same saved folder.
        using var home = new Host();
        using (var app = Stage.Ship(new Captain.Disk(home.SavedFolder)))
        {
            // A new ship holds 500 power, and 500 - 123 = 377 must come back. The window is closed
            // without any waiting, so the save has to be written on the way out.
            MainDataManager.Instance.SubResPower(123);
            app.Input.Close = true;
            app.Run();
        }
        using (var again = Stage.Ship(new Captain.Disk(home.SavedFolder))) Assert.Equal(377u, MainDataManager.Instance.PowerNum);
    }

    [Fact]
    public void Developers_see_the_last_lines_of_every_kind()
    {
        using var app = Stage.Login(new Host { Dev = true });
        // These 300 warnings come after the start messages. That "systems have started" can still
        // be read shows that a flood of one kind doesn't push out the others.
        for (int i = 0; i < 300; i++) Log.Warning("leak " + i);
        app.Type("`");
        app.Wait(0.1);
        var window = app.Keep.Find<GuiConsoleCtrl>()!;
        Assert.Contains("systems have started", window.LabelLog.Words);
        app.Tap("EvtLogType3");
        app.Wait(0.1);
        var lines = window.LabelLog.Words.Split('\n');
        // Of the 300 warnings only the last 250 lines are kept, so at least the first fifty are
        // gone.
        Assert.Equal(250, lines.Length);
        Assert.Contains("leak 299", lines);                // the machine may have had something to say since, of a missing font

        app.Input.Down = true;
        app.Input.Others.AddRange([(1, new(400, 300)), (2, new(500, 300))]);
        var seen = new List<bool>();
        // The state is noted before each wait, that is after 0, 1.5 and 3 seconds of three resting
        // fingers. The first value is still the window opened by the key.
        for (int i = 0; i < 3; i++, app.Wait(1.5)) seen.Add(GuiConsole.Instance!.Visible);
        Assert.Equal([true, false, true], seen);           // resting fingers call again after a while
    }

    [Fact]
    public void Developers_tell_the_running_game_what_to_do()
    {
        using var app = Stage.Ship(new Host { Dev = true });
        // Types a line, lets one frame pass and returns what follows the last prompt: the echo of
        // the command and its answer. It gives an empty string when the console is closed. A
        // command needs the final \r, while the key ` works without it.
        string Say(string line)
        {
            app.Type(line);
            app.Step();
            return app.Keep.Find<GuiConsoleCtrl>()?.LabelLog.Words.Split("> ")[^1] ?? "";
        }
        Say("`");
        // The answer names the new total, 500 + 77 = 577.
        Assert.StartsWith("give 401 77\nPower: 577", Say("give 401 77\r"));
        Assert.StartsWith("give water\ngive ITEM NUMBER", Say("give water\r"));
        Assert.StartsWith("take 1\nThere is no 'take'", Say("take 1\r"));
        Assert.Contains("connect ADDRESS PORT NAME", Say($"connect 127.0.0.1 1 {new string('x', 49)}\r"));             // no server has a place for such a name
        var day = app.Clock.Utc;
        Say("hours 5\r");
        // The tolerance of a tenth of an hour leaves room for the time that the frame itself
        // takes.
        Assert.Equal(5, (app.Clock.Utc - day).TotalHours, 0.1);
        Assert.StartsWith("text 901\nOK", Say("text 901\r"));
        Say("speed 2\r");
        // The clock is looked at one frame later, when the new speed is certain to be in its step.
        app.Step();
        Assert.Equal(2 * app.Clock.RealStep, app.Clock.Step);
        Say("speed 1\r");
        Say("crew\r");
        Assert.Equal([101, 102, 201, 202, 301, 302, 303], MainDataManager.Instance.GetAllSavedRoleData().Select(role => (int)role.RoleID).Order());
        Assert.Equal(1, MainDataManager.Instance.GetHasRoleNum());       // the others wait at the gangway
        Say("open Task:UITask\r");
        app.Wait(0.5);
        Assert.StartsWith("tree EvtCommonClose\nbutton EvtCommonClose tr -16,-16 48x48 shine=shine picture=lifebuoy", Say("tree EvtCommonClose\r"));
        Say("`");
        Assert.Null(app.Keep.Find<GuiConsoleCtrl>());
    }

    [Fact]
    public void Developers_see_where_people_can_walk_and_where_they_want_to_go()
    {
        using var app = Stage.Ship(new Host { Dev = true }, save: Voyage.Late);
        // Counts the drawn lines. A line adds six to the picture's count, hence the division; the
        // single DebugDraw further down gives 1.
        int Drawn() => Enumerable.Range(0, app.Picture.Count).Where(i => app.Picture[i].Material.Name == "line").Sum(i => app.Picture[i].Count) / 6;
        var (from, to) = (Voyage.At(1, 3).GetRoomSectionMono()!.PathNode, Voyage.At(3, 3).GetRoomSectionMono()!.PathNode);
        app.Wait(2);
        Assert.Equal(0, Drawn());
        app.Type("\\");
        Assert.InRange(Drawn(), 1000, 15_999);             // and not only the first ones
        app.Type("\\");
        Assert.Equal(0, Drawn());
        var walker = Voyage.Dweller(301);
        walker.SetTarget(to, EMovementMode.Running);
        app.Wait(0.1);
        walker.DrawWay();
        // The least is one stretch of the way and its two poles, which makes three.
        Assert.InRange(Lines.Of(app).Count, 3, 99);        // from node to node, and two poles
        app.Step();
        from.DebugDraw(Color.White, 2, 0.5f);
        app.Wait(0.4);
        // Just the one line from DebugDraw is left; the walker's way, drawn before the last step,
        // no longer counts.
        Assert.Equal(1, Drawn());

        // Listening starts only here, so that Single finds nothing but the printed way.
        var said = Stage.Told();
        var way = MainSceneSystem.Instance.GetPath(from, to, true)!;
        MainSceneSystem.Instance.GetCurSceneNavigation()!.DebugPrintPathNodeList(way, "Way: ");
        Assert.StartsWith($"Way: {way.Count}\n{from.NodePosition} @ Overseer({from.Room!.PropTempID})\n", Assert.Single(said));
    }

    [Fact]
    public void Several_captains_share_a_machine_each_by_a_name()
    {
        var host = new Host();
        // The platform is chosen by the settings file, so it has to be there before the game
        // starts. In this kind of string only double braces insert a value; the single ones belong
        // to the JSON.
        File.WriteAllText(host.SavedFolder + "/settings.json", $$"""{"{{PluginSetting.cPlatform}}":"eCommon"}""");
        using var app = Stage.Login(host, button: "EvtComLoginBtn");
        // Each visit adds one energy. Ada begins at 1, so she doesn't share Wren's save, and Wren
        // reaches 2, so his first visit was kept.
        foreach (var (name, energy) in ((string, uint)[])[("Wren", 1), ("Ada", 1), ("Wren", 2)])
        {
            // A turn that begins on board has to go back to the login first.
            if (!MainSceneSystem.Instance.IsInState("Running") || MainSceneSystem.Instance.IsInHomeScene())
            {
                LogicTools.ReturnGameLogic();
                app.UntilLogin();
                app.Wait(0.5);
            }
            var login = app.Keep.Find<UIGameLoginCtrl>()!;
            login.InputComUserName.Words = "";
            app.Tap("EvtComLoginBtn");                     // nobody sails without a name
            app.Wait(0.2);
            Assert.True(login.WigetComLoginParent.ActiveInTree);
            login.InputComUserName.Words = name;
            app.Tap("EvtComLoginBtn");
            app.UntilHome();
            MainDataManager.Instance.AddEnergy(1);
            Assert.Equal((name, energy, name), (MainDataManager.Instance.UserId, MainDataManager.Instance.EnergyNum, app.Prefs.Get(SaveDataSystem.cComLoingName)));
        }
        Assert.True(File.Exists(ResourcePath.sGetDatabaseCachePath() + "Ada.db"));
    }

    [Fact]
    public void Without_its_movie_the_game_starts_all_the_same()
    {
        using var app = Stage.Login(new OwnFiles("startmovie.ab"));
        Assert.Contains(TheLog(app), line => line.Contains("The start movie cannot be played"));
    }

    [Theory]
    [InlineData("abandroid")]
    [InlineData("YuYanBao.bytes")]
    [InlineData("RoleInfo.bytes")]
    [InlineData("Box.bytes")]
    [InlineData("misc.ab")]
    [InlineData("gamelogin.ab")]
    [InlineData("cameraobject.ab")]
    public void Without_its_data_the_game_says_so_and_touches_no_ship(string gone)
    {
        using var app = Launch.Start(new OwnFiles(gone));
        // The key changes on each frame, so it is pressed afresh again and again; held down it
        // would count once.
        app.Until(() => app.Trouble != null, each: () => app.Input.Back = !app.Input.Back);
        Assert.Contains("install the game again", app.Trouble);
        // No account has been opened by then, so no save can have been changed.
        Assert.Null(DatabaseSystem.Instance.GetCurAccountData());
    }

    [Theory, InlineData("hull.ab"), InlineData("world.ab")]
    public void Without_the_ship_itself_the_game_says_so_and_leaves_the_save_as_it_is(string gone)
    {
        using var app = Stage.Login(new OwnFiles(gone));
        app.Tap("EvtSingleLoginBtn");
        app.Until(() => app.Trouble != null);
        Assert.Contains("install the game again", app.Trouble);
        // Here the account is already open when the ship fails to load, and its eight rooms must
        // still be there.
        Assert.Equal(8, DatabaseSystem.Instance.GetCurAccountData()!.RoomData.Length);
    }

    [Fact, Trait("Category", "Slow")]
    public void Whatever_file_is_missing_the_way_on_board_is_open_or_the_game_says_why()
    {
        using var whole = new Host();
        // The condition describes the failure: after 2000 frames there is neither a message nor a
        // visible login button, so the player would be stuck. Each packed file gets a start of its
        // own without it.
        Assert.DoesNotContain(Directory.GetFiles(whole.PackedFolder, "*", SearchOption.AllDirectories).Select(Path.GetFileName), file =>
        {
            using var app = Launch.Start(new OwnFiles(file!));
            for (int i = 0; i < 2000 && app.Trouble == null && app.Keep.Below("EvtSingleLoginBtn") is not { ActiveInTree: true }; i++)
            {
                // The key is down only while there is no CGameRoot, so it isn't held on into the
                // login.
                app.Input.Back = CGameRoot.Instance == null;
                app.Step();
            }
            return app.Trouble == null && app.Keep.Below("EvtSingleLoginBtn") is not { ActiveInTree: true };
        });
    }

    [Fact]
    public void The_movie_ends_by_itself_in_the_picture_of_the_login()
    {
        using var app = Launch.Start(new Host());
        app.Until(() => app.Scene.Find<StartMovie>() != null);
        app.Wait(10);
        Assert.Null(CGameRoot.Instance);
        Assert.NotNull(PlaySplashMovieMono.Instance);
        app.Wait(1.5);
        Assert.NotNull(CGameRoot.Instance);
        // The place is noted while the movie still exists and compared after it has gone: the
        // camera may not jump when the login takes over.
        var end = app.Scene.Find<Camera>()!.Node.Position;
        app.Until(() => app.Scene.Find<StartMovie>() == null);
        Assert.Equal(app.Scene.Find<Camera>()!.Node.Position, end);
        app.Wait(2);
        Assert.Null(PlaySplashMovieMono.Instance);         // its theme has been handed over
    }

    [Fact]
    public void The_log_tells_how_smoothly_the_first_twenty_minutes_run()
    {
        // Listening begins before the start so that the first report isn't missed.
        var told = Stage.Told();
        using var app = Stage.Login();
        // 6500 steps of 0.2 seconds are 1300 seconds at 5 frames a second, which leaves 70 seconds
        // after the last report for a wrong extra one to appear.
        for (int i = 0; i < 6500; i++) app.Step(0.2);
        var heard = told.Where(text => text.Contains("af_fps_")).Select(text => text[text.IndexOf("af_")..]).ToList();
        // From the second report on they come thirty seconds apart: 60 + 39 * 30 = 1230, which is
        // the entry with index 40.
        Assert.Equal(41, heard.Count);
        Assert.Equal("af_fps_60 fps=5", heard[1]);
        Assert.Equal("af_fps_1230 fps=5", heard[^1]);
        Assert.Null(app.Keep.Find<FpsWatherMono>());       // nobody asks any more
    }

    [Fact]
    public void A_breakdown_leaves_a_page_that_people_can_read()
    {
        using var app = Stage.Empty();
        // No game is started here, so the log has to be opened by hand before the report can quote
        // it.
        LoggerHelper.Begin(ResourcePath.sGetLogCachePath());
        LoggerHelper.Info("the last thing that went well");
        var trouble = new InvalidOperationException("the boiler burst");
        var file = CrashReport.Write(app.Host.SavedFolder, trouble)!;
        // GetDirectoryName leaves out the closing slash that the log path has, so it is added for
        // the comparison.
        Assert.Equal(Path.GetFullPath(ResourcePath.sGetLogCachePath()), Path.GetDirectoryName(file) + "/");
        var page = File.ReadAllText(file);
        Assert.StartsWith("Orvelund 1.0.2 came to a stop", page);
        Assert.Contains("the boiler burst", page);
        Assert.Contains("the last thing that went well", page);
        // A file is given as the folder, so nothing can be written below it. The answer is then
        // null and not a second exception.
        Assert.Null(CrashReport.Write(file, trouble));     // a folder that can't be written doesn't hide what happened
    }
}
