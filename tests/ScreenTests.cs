/*
 * Plays a hasty or unlucky player against the screens of the ship and checks what UIManagerSystem
 * and the single systems make of it: how many copies exist, what is open, and whether the view of
 * the ship comes back. Opening and closing take several frames, since files load and animations
 * run, so the tests act in between on purpose and wait before they judge. The systems are static
 * instances, so the app is made before they are used. The long test of the morning news is one
 * story in which each step builds on the state left by the one before.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What all screens share, shown with the task list.</summary>
public class ScreenTests
{
    static UIManagerSystem Manager => UIManagerSystem.Instance;
    static UITaskSystem Tasks => UITaskSystem.Instance;
    /// <summary>
    /// Looks under the interface and under the scene as well, so a copy that ended up in the wrong
    /// place is counted too.
    /// </summary>
    static int Copies(App app) => Manager.sUIRoot.Children.Count(node => node.Get<UITaskCtrl>() != null) + app.Scene.Children.Count(node => node.Get<UITaskCtrl>() != null);

    /// <summary>
    /// Waits until nothing is open, because the tests that use it ask whether some screen is open
    /// and mean the one they opened.
    /// </summary>
    static App Ship() { var app = Stage.Ship(); app.Until(() => !Manager.IsHasOpendUI()); return app; }

    /// <summary>What hasty players do within single frames, then the copies that stay.</summary>
    static readonly (string Taps, int Copies)[] hasty =
    [
        ("open open", 1), ("open frame open open", 1), ("open close", 0), ("open close open", 1), ("open frame close frame open close open frame", 1),
        ("open wait leave open", 1), ("open wait leave leave wait", 0), ("open leave wait", 0), ("open wait close close leave", 0)
    ];

    [Fact]
    public void However_one_taps_there_is_one_copy_and_the_ship_comes_back()
    {
        using var app = Ship();
        // "open wait leave open" catches the list in its closing animation and must bring it back,
        // one copy. "open close open" runs within a single frame and must not load two.
        foreach (var (taps, copies) in hasty)
        {
            foreach (var tap in taps.Split(' '))
                switch (tap)
                {
                    case "open": Tasks.OpenUI(); break;
                    case "close": Tasks.CloseUI(); break;
                    case "leave": Tasks.AnimCloseUI(); break;
                    case "frame": app.Step(); break;
                    case "wait": app.Wait(0.5); break;
                }
            app.Wait(0.5);
            // The ship's own root is on exactly when no copy is left. The taps stand on both sides
            // so that a failure names its sequence.
            Assert.Equal((taps, copies, copies > 0, copies == 0), (taps, Copies(app), Manager.IsHasOpendUI(), Manager.s3DUIRoot.Active));
            // Also runs where the list is closed already, and closing twice must change nothing.
            // It leaves a clean start for the next sequence.
            Tasks.CloseUI();
            app.Wait(0.1);
            Assert.Equal((taps, 0, false, true), (taps, Copies(app), Manager.IsHasOpendUI(), Manager.s3DUIRoot.Active));
        }
    }

    /// <summary>Two clicks on the same button, before the first has shown anything.</summary>
    [Fact]
    public void A_panel_asked_for_twice_gives_the_flags_back()
    {
        using var app = Ship();
        var room = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0];
        // Both requests fall into one frame. Each of them would hide the flags, but there is a
        // single CloseUI later, so hiding must not add up.
        for (int i = 0; i < 2; i++) UIRoomStateSystem.Instance.OpenUIbyRoom(room, true);
        app.Wait(0.5);
        Assert.False(UIMainInterfaceSystem.Instance.IsFlagsShown);
        UIRoomStateSystem.Instance.CloseUI();
        Assert.True(UIMainInterfaceSystem.Instance.IsFlagsShown);
    }

    [Fact]
    public void The_cover_stays_when_one_map_follows_another()
    {
        using var app = Ship();
        var cover = UIMapLoadingSystem.Instance;
        cover.OpenUI();
        app.Wait(0.3);
        cover.DelayClose();
        app.Wait(0.3);
        // Opened again while the delayed closing is still pending. That closing has to be dropped,
        // or it would strike within the 2 s that follow.
        cover.OpenUI();
        app.Wait(2);
        Assert.Equal(EUIState.Open, cover.State);
        cover.DelayClose();
        app.Until(() => !cover.IsUIOpend());
    }

    [Fact]
    public void The_building_list_stays_with_the_ship()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var errors = Stage.Trouble();
        // No frame passes between this and the change of map, so the list is still on its way when
        // its ship goes. It must neither appear over the login nor raise an error.
        UIConstrctListSystem.Instance.OpenUI();                          // a last click before the ship is left
        MainSceneSystem.Instance.GotoScene(MainSceneSystem.cLoginSceneID);
        app.Wait(1);
        Assert.False(UIConstrctListSystem.Instance.IsUIOpend());
        Assert.Empty(errors);
    }

    [Fact]
    public void A_page_of_news_without_any_closes_itself()
    {
        using var app = Ship();
        var errors = Stage.Trouble();
        // Ship has waited until the news was closed, so there is nothing left to show and the page
        // has to give up by itself.
        UIMorningSystem.Instance.OpenUI();                               // whatever there was has been seen meanwhile
        app.Wait(1);
        Assert.False(UIMorningSystem.Instance.IsUIOpend());
        Assert.Empty(errors);
    }

    [Fact]
    public void A_closing_screen_answers_nothing_and_lets_nothing_through()
    {
        using var app = Ship();
        Tasks.OpenUI();
        app.Wait(0.5);
        var close = Tasks.GetCloseBtn()!;
        int answers = 0;
        var real = close.Click!;
        // Counts the calls and still passes them on, so that the screen really begins to close.
        close.Click = button => { answers++; real(button); };
        app.Tap("EvtCommonClose");
        app.Tap("EvtCommonClose");
        // The state is still Closing, so the second tap did fall into the animation, and it got no
        // answer.
        Assert.Equal((1, EUIState.Closing), (answers, Tasks.State));
        app.Wait(0.5);
        Assert.Equal(EUIState.Closed, Tasks.State);
    }

    [Fact]
    public void Screens_lie_in_their_order_however_they_are_opened()
    {
        using var app = Stage.Ship();
        foreach (var screen in (UISystemBase[])[UIMapLoadingSystem.Instance, Tasks, UIGameLoginSystem.Instance]) { screen.OpenUI(); app.Wait(0.1); }
        // A node without a dialog counts as 0 and so has to stand before the screens, whose depths
        // are greater.
        int[] depths = [.. Manager.sUIRoot.Children.Select(node => node.Get<CBaseDlgCtrl>()?.Depth ?? 0)];
        Assert.Equal(depths.Order(), depths);
        // Four numbers though three screens were opened: one that was there before is among them.
        // Equal depths may stand side by side.
        Assert.Equal([10, 100, 100, 700], depths[^4..]);
    }

    [Theory, InlineData("task.ab"), InlineData("commonprefabs.ab")]      // the list itself, and its rewards
    public void A_screen_without_its_files_gives_the_ship_back(string gone)
    {
        // The ship starts without one of the bundles that the task list needs. Opening must then
        // end as if nothing had been asked: closed, no copy, and nothing that still counts as
        // open.
        using var app = Stage.Ship(new OwnFiles(gone));
        app.Until(() => !Manager.IsHasOpendUI());
        Tasks.OpenUI();
        app.Wait(0.5);
        Assert.Equal((EUIState.Closed, 0, false), (Tasks.State, Copies(app), Manager.IsHasOpendUI()));
    }

    sealed class Forgotten() : UISystemBase("Task:UITask");

    [Fact]
    public void A_screen_that_fails_or_is_in_no_list_is_told_once_and_stops_nobody()
    {
        using var app = Ship();
        UIExploreAlarmSystem.Instance.OpenUI();
        app.Wait(0.5);
        var trouble = Stage.Trouble();
        // From here on the screen fails whenever it refreshes. Half a second holds many frames,
        // yet a single message may come of it, and it must name the system.
        app.Keep.Find<UIExploreAlarmCtrl>()!.WidgetRefreshTime = null!;
        app.Wait(0.5);
        Assert.Contains("UIExploreAlarmSystem", Assert.Single(trouble));
        UIExploreAlarmSystem.Instance.CloseUI();
        // Borrows the files of the task list but is not registered with the manager. Opening it is
        // reported by name and does not throw.
        new Forgotten().OpenUI();
        Assert.Contains("Forgotten is not in the list", trouble[^1]);
    }

    [Fact]
    public void Lines_for_everybody_run_through_one_after_the_other()
    {
        using var app = Captain.WithScreens();
        UIFloatTextSystem.AddSysChatText("");
        UIFloatTextSystem.AddSysChatText("High tide at the quay");
        UIFloatTextSystem.AddSysChatTextYYBID(901);
        // The pattern is false as long as the control does not exist, so this waits for the
        // loading as well as for the line. The empty text in front must be passed over, since the
        // next one is the first to be seen.
        app.Until(() => app.Keep.Find<UIFloatTextCtrl>() is { ParentSysChat.Active: true });
        var line = app.Keep.Find<UIFloatTextCtrl>()!.LabelSysChatText;
        // The line crosses 486 units and its own width. One 114 wide would go 600 units: 10 s, and
        // 11 with the fading.
        var (begun, way) = (app.Clock.Now, 486 + line.Block.Width);
        Assert.Equal("High tide at the quay", line.Words);
        // The time is up when the words change, so the following line may not begin before the
        // first has faded.
        app.Until(() => line.Words != "High tide at the quay");
        Assert.Equal(way / 60 + 1, app.Clock.Now - begun, 0.1);          // 60 units a second, and a second to fade
        Assert.Equal(TableHelper.GetTextByYYBID(901), line.Words);
    }

    [Fact]
    public void The_manager_knows_what_is_touched_and_screens_open_once_more()
    {
        using var app = Stage.Login();
        var button = app.Keep.Below("EvtSingleLoginBtn")!;
        (app.Input.Pointer, app.Input.Down) = (Stage.Pixel(app, button.Get<Box>()!), true);
        app.Step();
        // The manager learns of the touch during a frame, so a step stands between moving the
        // finger and asking, and again after letting go.
        Assert.Same(button, Manager.TargetTouchObj);
        (app.Input.Pointer, app.Input.Down) = (default, false);
        app.Step();
        Assert.Null(Manager.TargetTouchObj);
        Manager.CloseLoginUI();
        Assert.False(UIGameLoginSystem.Instance.IsUIOpend());
        Tasks.OpenUI();
        app.Wait(1);
        var list = app.Keep.Find<UITaskCtrl>()!;
        // An empty group would let the two checks below pass without having tested anything.
        Assert.NotEmpty(list.UIOpenCloseAnimGroup);
        Assert.DoesNotContain(list.UIOpenCloseAnimGroup, tween => tween.Playing);
        // Starts the opening animation of a screen that is already open; each tween, at rest until
        // now, has to run again.
        list.PlayOpenAnim();
        Assert.All(list.UIOpenCloseAnimGroup, tween => Assert.True(tween.Playing));
    }

    [Fact]
    public void A_finger_has_its_place_in_the_interface()
    {
        using var app = Stage.Empty();
        foreach (var (width, height, x, y, toX, toY) in ((int, int, float, float, float, float)[])
            [(1280, 720, 640, 360, 0, 0), (1281, 721, 640, 360, 0, 0), (1280, 720, 1280, 0, 568.9f, -320), (1024, 768, 1024, 768, 512, 384)])
        {
            (app.Input.Width, app.Input.Height) = (width, height);
            // The origin is the middle of the screen. At 1280 × 720 the interface is 640 units
            // high, so x = 1280 gives 640 · 640 / 720 = 568.9. At 1024 × 768 a unit is a pixel.
            // With odd sizes the middle is rounded down: 1281 / 2 is 640.
            var at = Manager.ChangeScreenPosToUIPos(new(x, y, 7));
            Assert.Equal(toX, at.X, 0.1f);
            Assert.Equal(toY, at.Y, 0.1f);
        }
        Assert.Equal(default, UITools.UIToScreenPos(null, new Node("Screen"), new(1, 2, 3)));            // no camera sees it
    }

    /// <summary>A room and a lesson were done in the night, and visitors came.</summary>
    [Theory, InlineData(10 * 3600, true), InlineData(300, false)]
    public void Who_comes_back_is_told_what_the_night_has_brought(int away, bool told)
    {
        // Sets up a player who was last saved so many seconds ago. Ten hours bring the page of
        // news, five minutes do not, though the rest of the account is the same in both cases.
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            long left = GameTimeSystem.GetCurTimestamp() - away;
            (account.SaveTimeTick, account.RoleData[0].FighterIndex) = (left, 1);
            (account.MainData.ExploreMapId, account.MainData.TrunkMapId) = ([101, 102, 103], 103);
            account.MainData.AlarmMapGroup = [.. Enumerable.Range(0, 6).Select(static _ => new DBAlarmMapData())];
            (account.MainData.AlarmMapTimestamp, account.MainData.AlarmRefreshTime) = (left, 60);
            // Two kitchens began their upgrade just so long ago that it is due now. They become
            // one row of news that stands for two rooms.
            foreach (var room in account.RoomData.Where(static room => room.RoomType == 300).Take(2))
                (room.TarRoomLevel, room.UpgradeTimestamp) = (room.RoomLevel + 1, GameTimeSystem.GetCurTimestamp() - TableHelper.GetRoomDetailRecord(ERoomType.Kitchen, room.RoomLevel)!.UpgradeTime);
            account.RoomData.First(static room => room.RoomType == 104).RoomLevel = 5;
            // Starts production afresh everywhere, so that the 500 set below are the goods to be
            // fetched. With the power at 0, the tap later has to bring exactly 500.
            foreach (var made in account.RoomData) made.ProductTimestamp = GameTimeSystem.GetCurTimestamp();
            (account.RoomData.First(static made => made.RoomType == 200).ProductValue, account.MainData.PowerNum) = (500, 0);
        });
        app.Wait(4);
        Assert.Equal(told, UIMorningSystem.Instance.IsUIOpend());
        if (!told) return;
        var page = app.Keep.Find<UIMorningCtrl>()!;
        Assert.Equal(["@86541", "@86533", "@86531"], Lines(row => row.LabelTitle.Words)[..3]);           // what pays for the rest stands first
        Assert.StartsWith("+", page.GridNews.Node.Find<UIMorningItem>()!.LabelGoods[0].Words);

        // it leads to the room, takes its goods, and both are in sight
        app.Tap("EvtMorningItem");
        app.Wait(1);
        var dynamo = MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom()!;
        Assert.Equal((ERoomType.Geothermal, 500u, true), (dynamo.RoomType, MainDataManager.Instance.PowerNum, UIRoomStateSystem.Instance.IsUIOpend()));
        // The room must stand clear of the left edge and of the list, by 100 pixels each. The
        // list's place is in interface units, and Unit turns it into pixels.
        Assert.InRange(Stage.Pixel(dynamo.GetGridElementCenter()).X, 100, page.WidgetPage.Area.X * app.Input.Unit - 100);
        // Its goods are taken, so the first row has gone and the second has moved up.
        Assert.Equal("@86533", Lines(row => row.LabelTitle.Words)[0]);

        // it outlives a fight, and speaks the language of the moment
        app.Goto(101);
        Assert.False(UIMorningSystem.Instance.IsUIOpend());
        MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
        app.UntilHome();
        // Nobody opens the page here: it was closed for the fight and has to come back by itself.
        app.Until(() => UIMorningSystem.Instance.State == EUIState.Open);
        Assert.Contains("Galley", Lines(row => row.LabelNames.Words)[0]);
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0]);
        UISettingSystem.Instance.OpenUI();
        app.Wait(0.5);
        app.Tap("EvtLanguage");
        UISettingSystem.Instance.CloseUI();
        app.Wait(0.5);
        // The panel and the list were both open when the language changed. Their words must be
        // made anew, not kept from the moment they were opened.
        Assert.StartsWith(TableHelper.GetRoomNameByType(ERoomType.Kitchen), app.Keep.Find<UIRoomStateCtrl>()!.LabelRoomName.Words);
        Assert.Contains(TableHelper.GetRoomNameByType(ERoomType.Kitchen), Lines(row => row.LabelNames.Words)[0]);

        // whoever rearranges the ship needs the whole picture, and finds the old one again
        var list = app.Keep.Find<UIMorningCtrl>()!.WidgetPage.Node;
        CameraSystem.Instance.SetToPosition(new(1000, 0, -40));
        // Read back and not taken from the line above, so the comparison at the end does not
        // depend on the camera accepting 1000 as it stands.
        var before = CameraSystem.Instance.CamPosition;
        GameViewSystem.Instance.SwitchToReconstrcutView();
        app.Wait(1);
        // Hidden and not closed: the same node is looked at before and after, so the list has to
        // return as it was.
        Assert.False(list.ActiveInTree);
        GameViewSystem.Instance.SwitchToVaultView();
        app.Wait(1);
        Assert.True(list.ActiveInTree);
        Assert.Equal(before, CameraSystem.Instance.CamPosition);

        // a new room is seen beside it
        var built = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0];
        GameViewSystem.Instance.SwitchToBuildRoomView(301);
        app.Wait(1);
        // Puts the camera 6 to the left of the room, which moves the room to the right, towards
        // the list. Selecting it must then bring it back into the free part.
        CameraSystem.Instance.SetToPosition(built.GetGridElementCenter() with { X = built.GetGridElementCenter().X - 6, Z = -22 });
        GameViewSystem.Instance.SwitchToVaultView();
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(built);
        app.Wait(1);
        Assert.InRange(Stage.Pixel(built.GetGridElementCenter()).X, 100, list.Get<Box>()!.Area.X * app.Input.Unit);
        // so is one to which a screen leads
        var bridge = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0];
        TaskManager.ShowRoom(bridge);
        app.Wait(1);
        // Measures the right end of the room, its middle plus half its width, because that is the
        // end the list would cover first.
        Assert.InRange(Stage.Pixel(bridge.GetGridElementCenter() + new Vector3(bridge.GetGridElementSize().X / 2, 0, 0)).X, 100, list.Get<Box>()!.Area.X * app.Input.Unit);

        // it leads to one room after the other, and what has been followed to its end is gone
        var left = Lines(row => row.LabelTitle.Words);
        var led = new HashSet<Room?>();
        for (int i = 2; i > 0; i--)
        {
            // The first tap uses up one of the two kitchens, so the row loses its ×2, and the
            // second tap removes it.
            Assert.Equal(i > 1, Lines(row => row.LabelNames.Words)[0].EndsWith("×2", StringComparison.Ordinal));
            app.Tap("EvtMorningItem");
            app.Wait(1);
            led.Add(MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
        }
        // A set holds a room once, so 2 means that the taps led to two different kitchens.
        Assert.Equal((2, left[1]), (led.Count(static room => room is KitchenRoom), Lines(row => row.LabelTitle.Words)[0]));
        UIManagerSystem.Instance.GoBack();                 // the panel
        UIManagerSystem.Instance.GoBack();
        // The first step back closed the panel of the room, the second closes the news. The wait
        // after it shows that the news does not open again, as it did after the fight.
        app.Until(() => !UIMorningSystem.Instance.IsUIOpend());
        app.Wait(1);
        Assert.False(UIMorningSystem.Instance.IsUIOpend());

        app.Tap(Bell(UIManagerSystem.Instance.s3DUIRoot)!);
        app.Until(UIExploreAlarmSystem.Instance.IsUIOpend);

        // Reads the rows afresh at each call, because taps and a change of language replace what
        // they say.
        string[] Lines(Func<UIMorningItem, string> what) => [.. app.Keep.Below("GridNews")!.Children.Select(row => what(row.Get<UIMorningItem>()!))];
        // Goes down the tree and takes the first bell that is really in sight; one below a hidden
        // node does not count.
        static Box? Bell(Node node) => node is { Name: "SpriteAlarm", ActiveInTree: true } ? node.Get<Box>() : node.Children.Select(Bell).FirstOrDefault(static box => box != null);
    }

    [Fact]
    public void After_the_ending_nothing_lies_over_the_ship()
    {
        using var app = Stage.Ship(save: account =>
        {
            // Ten hours away, so that the news opens. It would return after a fight, as the test
            // above shows, and that must not happen after the ending.
            Voyage.Late(account);
            (account.SaveTimeTick, account.RoleData[0].FighterIndex) = (GameTimeSystem.GetCurTimestamp() - 10 * 3600, 1);
        });
        app.Until(() => UIMorningSystem.Instance.State == EUIState.Open);
        app.Goto(101);
        UIEndingSystem.Instance.OpenUI();
        app.Until(() => UIEndingSystem.Instance.State == EUIState.Open);
        // A frame lies between the two steps back, so the ending has taken in the first before the
        // second comes.
        for (int i = 0; i < 2; i++) { UIEndingSystem.Instance.GoBack(); app.Step(); }
        app.UntilHome();
        app.Wait(2);
        Assert.Equal("", Stage.Open);
    }

    /// <summary>Of the pupils who wait, only those in the Training Hall learn for food.</summary>
    [Theory, InlineData(ERoomType.Training, 0, true), InlineData(ERoomType.Research, 0, false), InlineData(ERoomType.Training, 1_000_000, true)]
    public void A_full_larder_leads_to_a_lesson_that_takes_food(ERoomType school, int power, bool told)
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            account.SaveTimeTick = GameTimeSystem.GetCurTimestamp() - 10 * 3600;
            (account.MainData.ExploreMapId, account.MainData.TrunkMapId, account.MainData.FoodNum) = ([101, 102, 103], 103, 1_000_000);
            if (power > 0) account.MainData.PowerNum = power;
            // One pupil and nobody else, so the school he is put into decides alone whether the
            // lesson is proposed.
            account.RoleData = [new(true, 301, 1)];
            Voyage.Put(account, 301, school);
        });
        app.Wait(4);
        // With the power full as well, its row stands on top. The tap follows it and clears it
        // away, and the advice about food must still be there.
        if (power > 0) app.Tap("EvtMorningItem");          // full too, and its advice comes first
        app.Wait(1);
        // The page opens in the Research case too and just lacks this row, so the grid can be
        // searched without asking whether it exists.
        Assert.Equal(told, app.Keep.Below("GridNews")!.Children.Any(static row => row.Get<UIMorningItem>()!.LabelTitle.Words == "@86538"));
    }
}
