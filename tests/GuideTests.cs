/*
 * Starts the game on a staged ship and plays its guide as a captain would, then looks at the state
 * the game is left in. Stage.Ship sets up the voyage, Play and PlayTo run it up to a condition or
 * a step, and Obey does what the present step asks once HasTask says that it is ready. Step is the
 * step now running and 0 when there is none, while NewUserGuideID is the progress kept in the
 * save; 10000, 20000 and 30000 mark the ends of the three chains. Game state is read through
 * singletons, so a test has to start its app before it asks them anything.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;
using static Orvelund.Tests.Beginner;

namespace Orvelund.Tests;

/// <summary>The guide leads a new captain, who does what it shows.</summary>
public class GuideTests
{
    /// <summary>
    /// What the main chain must leave behind, whether it was played in one go or with the game
    /// closed in between. It moves the app on and opens the task list, so it belongs at the end of
    /// a test.
    /// </summary>
    static void Check(App app)
    {
        Assert.Equal(10000u, MainDataManager.Instance.NewUserGuideID);
        Assert.Equal(2u, MainSceneSystem.Instance.GetRoomCount(ERoomType.Geothermal, 1));
        Assert.Equal(1u, MainSceneSystem.Instance.GetRoomCount(ERoomType.Overseer, 2));
        Assert.Equal(1u, MainSceneSystem.Instance.GetRoomCount(ERoomType.Kitchen, 1));
        Assert.Equal(2u, Voyage.Dweller(301).GetCurLevel());
        Assert.Equal(ERoomType.Kitchen, Voyage.Dweller(101).WorkingRoom!.RoomType);              // who came home with the first team
        Assert.Equal([101, 102], MainDataManager.Instance.GetExploreMapIdList());
        app.Wait(3);
        app.Tap("EvtTaskBtn");                             // the ship is the player's again
        app.Wait(0.5);
        Assert.True(UITaskSystem.Instance.IsUIOpend());
    }

    [Fact]
    public void Who_follows_the_pointer_gets_through_all_steps()
    {
        using var app = Stage.Ship(guide: true);
        var (seen, trouble) = (new List<uint>(), Stage.Trouble());
        for (int i = 0; Step != 0; i++)
        {
            // 36000 rounds are the limit, so a guide that hangs fails with the number of its step
            // instead of looping for ever.
            Assert.True(i < 60 * 600, $"stuck at {Step}");
            // A step is noted when it differs from the last one noted. One that came back later
            // would be noted twice and spoil the comparison below.
            if (seen.LastOrDefault() != Step) seen.Add(Step);
            if (HasTask()) Obey(app); else app.Step();
        }
        // Same steps, same order as the table: one left out, repeated or swapped fails. Rows from
        // 10000 on belong to the other chains.
        Assert.Equal(TableManager.sTableNewUserGuide.AllNewUserGuideRecord.Select(row => row.GuideID).Where(id => id < 10000), seen);
        var data = MainDataManager.Instance;
        Assert.Equal((290, 310, 275, 2), ((int)data.PowerNum, (int)data.FoodNum, (int)data.MetalNum, (int)data.GetChapterId()));         // the tasks that follow count on it
        Assert.Empty(trouble);
        Check(app);
    }

    [Fact]
    public void What_does_the_same_as_the_target_may_be_clicked_and_all_else_is_answered()
    {
        using var app = Stage.Ship(guide: true);
        PlayTo(app, 22);
        // Single demands exactly one match, so no second building place may be lit beside the one
        // the guide wants.
        Assert.Single(ConstructionSystem.Instance.GetConstructionGrid()!.Cells, cell => cell.GridElement is BuildZone { IsShowingTip: true });
        PlayTo(app, 43);
        app.Wait(0.5);
        app.Tap("EvtTaskGoBtn");                           // the guide leads there, so it only closes the list
        app.Until(() => !UITaskSystem.Instance.IsUIOpend());
        PlayTo(app, 243);
        app.Wait(0.5);
        app.Tap("EvtChapterChest");
        // The chest button has to be visible and the guide ready again; a tap before that would
        // not test this step.
        app.Until(() => app.Keep.Below("EvtChestBtn") is { ActiveInTree: true } && HasTask());
        app.Tap("EvtChestBtn");
        Assert.Equal(250u, Step);
    }

    [Fact]
    public void Between_two_steps_nobody_is_sent_elsewhere()
    {
        using var app = Stage.Ship(guide: true);
        // Stops in the gap where step 10 has begun but its pointer is not out yet and no window is
        // open.
        Play(app, () => Step == 10 && !HasTask() && !UIManagerSystem.Instance.IsHasOpendUI());
        app.Tap(new Vector3(50, -22, 0));                  // a deck without a lift
        app.Wait(0.3);
        Assert.Null(app.Keep.Find<UIPopTextItemCtrl>());
    }

    [Fact]
    public void Who_knows_the_way_need_not_wait_for_the_arrow()
    {
        using var app = Stage.Ship(guide: true);
        PlayTo(app, 21);
        Obey(app);
        GridElement? place = null;
        // The zone appears some frames after the step begins, so it is searched for again until
        // one shows its tip.
        app.Until(() => (place = ConstructionSystem.Instance.GetConstructionGrid()!.Cells.Select(cell => cell.GridElement).FirstOrDefault(one => one is BuildZone { IsShowingTip: true })) != null);
        app.Wait(0.2);
        // Proves that the taps below fall into the time before the arrow. With a task already
        // there, the test would show nothing new.
        Assert.Equal((22u, false), (Step, HasTask()));
        // Eight units above the centre is beside the zone, so the step must stay; only the tap on
        // the centre moves it to 23.
        app.Tap(place!.GetGridElementCenter() + new Vector3(0, 8, 0));
        Assert.Equal(22u, Step);
        app.Tap(place.GetGridElementCenter());
        Assert.Equal(23u, Step);
        PlayTo(app, 211);
        Obey(app);
        Assert.Equal((212u, false), (Step, HasTask()));
        app.Tap("EvtTaskAwardBtn");
        Assert.Equal(213u, Step);
    }

    [Fact] public void The_game_may_be_closed_on_the_way() => Close(every: 7);
    [Fact, Trait("Category", "Slow")] public void The_game_may_be_closed_at_any_step() => Close(every: 1);

    /// <summary>
    /// Plays the main chain on one disk folder and starts the app anew after the given number of
    /// new steps. A round ends only when it has met that many steps not seen before, so a guide
    /// that falls back to the same place after loading runs into the limit of rounds.
    /// </summary>
    static void Close(int every)
    {
        using var home = new Host();
        var time = new DateTime(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);
        double[] away = [5, 3600, 7 * 24 * 3600];          // seconds
        // Kept over all rounds: steps played again after a restart are not counted a second time.
        var left = new HashSet<uint>();
        for (bool over = false; !over;)
        {
            // Disposed at the end of the round, before the next app opens the same folder.
            using var app = Stage.Ship(new Captain.Disk(home.SavedFolder) { Time = time }, guide: true);
            uint begun = Step;
            for (int i = 0, steps = 0; steps < every && !over; i++)
            {
                Assert.True(i < 60 * 600, $"stuck at {Step} after beginning at {begun}");
                // Step 0 alone is not the end, since it also occurs while no step is running; the
                // saved 10000 has to go with it.
                if (Step == 0 && MainDataManager.Instance.NewUserGuideID == 10000) { over = true; Check(app); }
                else if (Step != 0 && left.Add(Step)) steps++;
                else if (HasTask()) Obey(app);
                else app.Step();
            }
            app.Wait(0.1);
            // The number of steps met picks the absence. With every = 7 that is 7 % 3 = 1, an
            // hour, then 14 % 3 = 2, a week, then 21 % 3 = 0, five seconds.
            time = app.Host.Time.AddSeconds(away[left.Count % away.Length]);
        }
    }

    [Theory]
    [InlineData(10000, ERoomType.Research, 20000)]
    [InlineData(20000, ERoomType.Library, 30000)]
    public void Workshop_and_reading_room_have_guides_of_their_own(uint saved, ERoomType type, uint end)
    {
        using var app = Stage.Ship(save: account => Later(account, saved), guide: true);
        app.Until(() => Step == saved + 1);
        Play(app);
        Assert.Equal(end, MainDataManager.Instance.NewUserGuideID);
        // 0 is an empty place, so somebody must have been put to work in the first one.
        Assert.NotEqual(0u, MainSceneSystem.Instance.GetRoomsListByType(type)![0].GetHasInDwellers()![0]);
    }

    /// <summary>The night has brought what its first lesson costs. Whoever sails out leaves the list where it is.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_guide_of_a_new_workshop_waits_for_the_news_of_the_night(bool sails)
    {
        using var app = Stage.Ship(save: account =>
        {
            // The save is dated ten hours back, so that the morning news opens on loading, and the
            // first of the crew stands in the team, ready to sail.
            Later(account, 10000);
            (account.SaveTimeTick, account.RoleData[0].FighterIndex) = (GameTimeSystem.GetCurTimestamp() - 10 * 3600, 1);
        }, guide: true);
        app.Until(() => UIMorningSystem.Instance.State == EUIState.Open);
        // Even a finished upgrade must not start the chain while the news is open: a second later
        // there is still no step.
        MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0].SetUpgradeFinish();
        app.Wait(1);
        Assert.Equal(0u, Step);
        if (sails)
        {
            app.Goto(101);
            MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
            app.UntilHome();
        }
        else app.Tap("EvtMorningClose");
        Assert.Equal(10001u, Step);
    }

    [Fact]
    public void Who_switches_the_guide_off_finds_it_where_it_was()
    {
        using var app = Stage.Login(new Host { Dev = true }, guide: true);
        var guide = NewGuideSystem.Instance;
        app.Tap("EvtNewGuideBtn");
        Assert.Equal((true, 1, "@80004"), (guide.IsNewGuideClosed(), app.Prefs.Get("IsCloseNewGuide", 0), app.Keep.Below("LabelNewGuideBtn")!.Get<Text>()!.Words));
        app.Tap("EvtSingleLoginBtn");
        app.UntilHome();
        // With the guide off, coming home neither starts a step nor touches the saved progress,
        // and it does not count as over.
        Assert.Equal((0u, 0u, false), (Step, MainDataManager.Instance.NewUserGuideID, guide.IsNewGuideOver()));
        guide.SetCloseNewGuide(false);
        guide.OnEnterHome();                               // not in this voyage any more
        Assert.Equal(0u, Step);
        // Switching it on was not enough for this voyage; its state has to be cleared first. A
        // main guide begun with 0 then starts at step 1 and saves that.
        guide.ClearSysData();
        Assert.True(guide.IsNewGuideOver());
        guide.HandleMainGuide(0);
        Assert.Equal((1u, 1u), (Step, MainDataManager.Instance.NewUserGuideID));
    }

    /// <summary>Steps point at buttons by number. Each is on its screen, and nothing is pointed at while that is closed.</summary>
    [Fact]
    public void Whatever_a_step_may_point_at_is_there()
    {
        using var app = Stage.Ship(save: Voyage.Full);
        app.Until(() => !UIManagerSystem.Instance.IsHasOpendUI());
        var room = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0];
        var (team, info, trouble) = (UIFighterSelectSystem.Instance, UIRoomInfoSystem.Instance, Stage.Trouble());
        (UISystemBase Screen, Action Open, Func<Button?>[] Buttons)[] screens =
        [
            (UIConstrctListSystem.Instance, UIConstrctListSystem.Instance.OpenUI, _Numbers(21, 2, 20, 7)),
            (UIExploreWorldSystem.Instance, UIExploreWorldSystem.Instance.OpenUI, _Numbers(12, 13)),
            (UIExploreAlarmSystem.Instance, UIExploreAlarmSystem.Instance.OpenUI, []),
            (team, () => team.OpenUIByMap(TableHelper.GetMapDataRecord(101), change: true), [.. _Numbers(14, 19, 16), team.GetFirstDweller, team.GetSelectCloseBtn]),
            (info, () => info.OpenUIbyRoom(room, crew: true), [.. _Numbers(24), info.GetSecondWorker, info.GetFirstDweller, UINewUserGuideSystem.CloseButtons[2]]),
            (UIRoomUpgradeSystem.Instance, () => UIRoomUpgradeSystem.Instance.OpenUIbyRoom(room), _Numbers(17)),
            (UITaskSystem.Instance, UITaskSystem.Instance.OpenUI, _Numbers(5, 6))
        ];
        foreach (var (screen, open, buttons) in screens)
        {
            // Asked while the screen is closed, a lookup must find nothing, or the guide could
            // point at a button nobody sees.
            Assert.All(buttons, button => Assert.Null(button()));
            open();
            app.Wait(1);
            var there = buttons.Select(button => button()).ToArray();
            // Two lookups that lead to the same button fail by the count, a missing or idle one by
            // the pattern. The empty list of the alarm screen passes, so there only opening and
            // closing are tried.
            Assert.True(there.Distinct().Count() == buttons.Length && Array.TrueForAll(there, button => button is { Running: true }), screen.GetType().Name);
            // A screen may need more than one step back, but not more than three.
            for (int i = 0; screen.IsUIOpend(); i++)
            {
                Assert.True(i < 3 && screen.GoBack());
                app.Wait(1);
            }
        }
        Assert.Empty(trouble);
        // Hands over the lookups and not the buttons, so the same entry can be asked before and
        // after its screen opens.
        static Func<Button?>[] _Numbers(params uint[] numbers) => Array.ConvertAll(numbers, number => UINewUserGuideSystem.Buttons[number]);
    }

    [Fact]
    public void Any_chain_can_be_begun_by_hand_and_its_hints_hidden()
    {
        using var app = Stage.Ship(save: account => Later(account, 30000), guide: true);
        Assert.Equal(0u, Step);
        // Given the end of the chain before, it begins with the first step, 20001. Given a step
        // itself, as with 10001 below, it begins right there.
        NewGuideSystem.Instance.HandleLibraryGuide(20000);
        Assert.Equal(20001u, Step);
        app.Until(() => app.Keep.Find<UINewUserGuideCtrl>() != null);
        UINewUserGuideSystem.Instance.SetUIVisible(false);
        app.Step();
        Assert.Null(app.Keep.Find<UINewUserGuideCtrl>());
        NewGuideSystem.Instance.HandleResearchGuide(10001);
        Assert.Equal(10001u, Step);
    }
}
