/*
 * Puts the guide where its steps alone would not lead: blocks are skipped, fights left, rows of
 * its table rewritten, windows resized, and things done early or in another way. Most tests shape
 * the save first, let Play, PlayTo and Obey bring the guide to the critical step, interfere, and
 * then check that it goes on at the right one. Row and Restart serve the tests that need other
 * steps than the table holds: rows are rewritten first, then the guide is begun again at 20. The
 * saved NewUserGuideID decides at which step a ship is loaded.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;
using static Orvelund.Tests.Beginner;
using static Orvelund.Game.EUserGuideType;

namespace Orvelund.Tests;

/// <summary>Whatever the guide meets, the player comes through.</summary>
public class GuideTroubleTests
{
    /// <summary>Writes a step anew.</summary>
    static RecordNewUserGuide Row(uint id, EUserGuideType type, string param, uint condition = 0, string conditionParam = "")
    {
        // The row of the table itself is changed, which is how the guide comes to see it. The id
        // must exist. Arrow, delay and the step to save stay as they were, and without a condition
        // the step waits for nothing.
        var row = TableHelper.GetNewUserGuide(id)!;
        (row.GuideType, row.GuideTypeParam, row.GuideCondition, row.GuideConditionParam) = ((byte)type, param, condition, conditionParam);
        return row;
    }

    /// <summary>From step 20 on, with what its rows say now.</summary>
    static void Restart()
    {
        // The ship was loaded with step 20 running on its old row. That run is ended and its state
        // cleared before 20 begins again, so rows have to be rewritten before this is called.
        NewGuideSystem.Instance.EndGuide();
        NewGuideSystem.Instance.ClearSysData();
        NewGuideSystem.Instance.HandleNewGuideGuide(20);
    }

    [Fact]
    public void Who_turns_the_wheel_too_early_is_told_what_comes_first()
    {
        using var app = Stage.Ship(guide: true);
        // The notice is only due while the pointer is out and no window takes the wheel.
        Beginner.Play(app, () => Beginner.Guide is { WidgetRealClick.Node.ActiveInTree: true } && !UIManagerSystem.Instance.IsHasOpendUI());
        app.Wait(0.5);
        app.Input.Wheel = -1;
        app.Step();
        // The wheel is turned for a single frame; left at -1 it would go on turning during the
        // wait.
        app.Input.Wheel = 0;
        app.Wait(0.1);
        // Without a notice the left side is compared with null, and the test fails instead of
        // breaking off.
        Assert.Equal(TableHelper.GetTextByYYBID(UINewUserGuideSystem.cThisFirst), app.Keep.Find<UIPopTextItemCtrl>()?.LabelText.Words);
    }

    /// <summary>As for captains who played before there was a guide, or without it.</summary>
    [Fact]
    public void A_ship_that_is_complete_does_not_confuse_the_guide()
    {
        using var app = Stage.Ship(save: Voyage.Full, guide: true);
        for (int i = 0; Step != 0; i++)
        {
            Assert.True(i < 60 * 900, $"stuck at {Step}");
            // This button goes before the task of the step: as long as it is visible, it is tapped
            // first.
            if (app.Keep.Below("EvtGameStartSkinBtn") is { ActiveInTree: true }) app.Tap("EvtGameStartSkinBtn");
            else if (HasTask()) Obey(app);
            else app.Step();
        }
        Assert.Equal(10000u, MainDataManager.Instance.NewUserGuideID);
    }

    /// <summary>Language and sound can't wait until the guide is over. In a fight, on the charts and while a place is chosen the name isn't there.</summary>
    [Fact]
    public void Wherever_the_captains_name_is_seen_it_leads_to_the_settings_and_back()
    {
        using var app = Stage.Ship(guide: true);
        var (visited, trouble) = (new HashSet<uint>(), Stage.Trouble());
        // The condition handed to Play does the work here. It is asked again and again, opens the
        // settings once per step where the name can be seen, and ends the play when no step is
        // left.
        Play(app, () =>
        {
            var name = Step == 1 ? Guide?.EvtFirstSettings : app.Keep.Find<UIMainInterfaceCtrl>()?.EvtPlayer;
            // The order counts. A step enters the set only after the task and the visible name
            // have been checked, so the set holds exactly the steps where the name could be used,
            // and the list at the end relies on that.
            if (!HasTask() || name is not { Node.ActiveInTree: true } || !visited.Add(Step)) return Step == 0;
            // Both are read before the settings open, because Step may be another one afterwards.
            var (step, block) = (Step, TableHelper.GetNewUserGuide(Step)!.SaveStepID);
            // A talk is also an open screen, but it goes on at its own step, so it is not counted
            // as a window.
            bool isWindow = UIManagerSystem.Instance.IsHasOpendUI() && !UINpcDialogSystem.Instance.IsUIOpend();
            app.Tap(name);
            app.Until(() => UISettingSystem.Instance.State == EUIState.Open);
            app.Tap("EvtLanguage");
            app.Escape();
            app.Until(() => !UISettingSystem.Instance.IsUIOpend());
            app.Wait(0.1);
            app.Until(() => HasTask());
            Assert.Equal(isWindow ? block : step, Step);   // a window is opened anew, in the new language
            // Only a talk and the first step have words to check; elsewhere null skips the test of
            // the language.
            var words = UINpcDialogSystem.Instance.IsUIOpend() ? app.Keep.Find<UINpcDialogCtrl>()!.LabelNpcDescribe.Words : step == 1 ? Guide!.LabelGameStartDesc.Words : null;
            // Chinese characters lie above U+3000 and Latin letters below, so one such letter must
            // be found exactly when Chinese is the present language.
            if (words != null) Assert.Equal(AllCommonData.CurLanguage == ELanguageType.Lan_Chinese, words.Any(static letter => letter > '\u3000'));
            return false;
        });
        // The steps where the name was never within reach, compared exactly. A step that loses the
        // name fails here, and so does one that gains it; whoever changes the table has to bring
        // this list up to date.
        Assert.Equal([22, 53, 63, 67, 68, 191, 213, 233, 237, 238, 243, 253, 256, 283],
            TableManager.sTableNewUserGuide.AllNewUserGuideRecord.Select(static row => row.GuideID).Where(id => id < 10000 && !visited.Contains(id)));
        Assert.Empty(trouble);
    }

    /// <summary>Nobody hums in a room that was left out, and nobody is paid for it.</summary>
    [Fact]
    public void Whoever_skips_a_room_hears_nothing_of_it()
    {
        using var app = Stage.Ship(guide: true);
        PlayTo(app, 20);
        // Skipping drops the rest of the block: from 20 the guide goes to 50, and from 51 to 60.
        NewGuideSystem.Instance.SkipBlock(20);
        Assert.Equal(50u, Step);
        PlayTo(app, 51);
        NewGuideSystem.Instance.SkipBlock(51);
        Assert.Equal(60u, Step);
        // Begun by hand at 202 and left alone, the guide must pass by itself what depends on the
        // skipped rooms and stand at 220 after a second and a half.
        NewGuideSystem.Instance.HandleMainGuide(202);
        app.Wait(1.5);
        Assert.Equal(220u, Step);
        NewGuideSystem.Instance.HandleMainGuide(251);
        NewGuideSystem.Instance.SkipBlock(251);
        Assert.Equal(290u, Step);                          // the bridge can't grow without them
    }

    /// <summary>The list still offers it, and others stand farther behind.</summary>
    [Fact]
    public void Whoever_skips_a_room_is_led_to_the_right_one_next()
    {
        using var app = Stage.Ship(guide: true);
        PlayTo(app, 51);
        NewGuideSystem.Instance.SkipBlock(51);
        // The skipped room is still on offer, so a guide that trusted to a fixed place in the list
        // could stop at the wrong one. The name on show tells which it found.
        PlayTo(app, 253);
        Assert.Equal(TableHelper.GetRoomNameByType(ERoomType.Training), app.Keep.Find<UIConstructListCtrl>()!.LabelBuilding.Words);
    }

    /// <summary>Nobody is led to what is locked, unpaid or missing because something was left out before; and a wait that is skipped is over.</summary>
    [Theory]
    [InlineData(20, 51, 61, 251)]
    [InlineData(51, 221, 271)]
    [InlineData(23, 54, 224, 256)]                         // each time the builders are still at work, or somebody is on the way
    [InlineData(42, 61, 211, 255)]
    public void Whoever_skips_here_and_there_is_led_on(params int[] skipped)
    {
        using var app = Stage.Ship(guide: true);
        // Whatever is logged above plain information counts as trouble. Notices go into a set,
        // since one stays on the screen for many frames and would otherwise be noted in each.
        var (trouble, refused) = (Stage.Told(static kind => kind != LogKind.Info), new HashSet<string>());
        Play(app, () =>
        {
            // A block is skipped only once the guide is showing its step. For 20, 51, 61, 251 that
            // means: skip at 20, go on from 50, skip again at 51, and so forth.
            if (skipped.Contains((int)Step) && UINewUserGuideSystem.Instance.State == EUIState.Open) NewGuideSystem.Instance.SkipBlock(Step);
            if (app.Keep.Find<UIPopTextItemCtrl>() is { } notice) refused.Add($"{Step}: {notice.LabelText.Words}");
            return Step == 0;
        });
        Assert.Empty(trouble);
        Assert.Empty(refused);
        Assert.Equal(10000u, MainDataManager.Instance.NewUserGuideID);
    }

    [Fact]
    public void Without_a_step_or_a_talk_nothing_lies_over_the_ship()
    {
        using var app = Stage.Ship();
        var trouble = Stage.Trouble();
        // Step 0 is no step, and no talk has been set yet: both screens must refuse to open.
        UINewUserGuideSystem.Instance.ShowGuideByID(0);
        UINpcDialogSystem.Instance.OpenUI();
        Assert.Equal((EUIState.Closed, EUIState.Closed), (UINewUserGuideSystem.Instance.State, UINpcDialogSystem.Instance.State));
        UINpcDialogSystem.Instance.ShowNpcDialog(5, 0);
        app.Until(() => UINpcDialogSystem.Instance.State == EUIState.Open);
        // Asked to open beside a real talk, the guide still has no step to show.
        UINewUserGuideSystem.Instance.OpenUI();
        // A talk may have several pages, so it takes as many steps back as it needs, with time for
        // each to change.
        while (UINpcDialogSystem.Instance.IsUIOpend()) { UINpcDialogSystem.Instance.GoBack(); app.Wait(0.5); }
        UINpcDialogSystem.Instance.OpenUI();               // it has been read
        app.Wait(0.5);
        Assert.Equal("", Stage.Open);
        Assert.Empty(trouble);
    }

    [Fact]
    public void A_guide_that_begins_behind_a_screen_makes_way_to_the_ship()
    {
        using var app = Stage.Ship(save: account =>
        {
            Later(account, 10000);
            // Without its room the chain has no reason to begin, hence step 0 after loading. The
            // room is built below, while the task list and a tip are open.
            account.RoomData = [.. account.RoomData.Where(room => room.RoomType != (uint)ERoomType.Research)];
        }, guide: true);
        Assert.Equal(0u, Step);
        app.Wait(1);
        app.Tap("EvtTaskBtn");
        app.Wait(0.5);
        app.Tap(app.Keep.Find<UICommonItemCtrl>()!.EvtCommonItem);       // its tip would lie over all that follows
        var room = ConstructionSystem.Instance.AddRoomByBuild(ERoomType.Research, 3, 7)!;
        app.Wait(0.5);
        // The finished room starts the chain behind the open screens. By 10002 the list must have
        // been closed without the test doing it.
        room.SetUpgradeFinish();
        PlayTo(app, 10002);
        Assert.False(UITaskSystem.Instance.IsUIOpend());
        Play(app);
        Assert.Equal(20000u, MainDataManager.Instance.NewUserGuideID);
    }

    [Fact]
    public void A_fight_that_was_left_is_asked_for_again()
    {
        // The ship is loaded at 61, where the way to the first fight begins, with the kitchen that
        // the steps before would have built.
        using var app = Stage.Ship(save: account => (account.MainData.NewUserGuideID, account.RoomData) = (61, [.. account.RoomData, Voyage.Room(301, 1, 5)]), guide: true);
        Play(app, () => MainSceneSystem.Instance.GetCurFightScene() != null && MainSceneSystem.Instance.IsInState("Running"));
        app.Wait(1);
        MainSceneSystem.Instance.GetCurFightScene()!.LeaveFight();
        app.Wait(1);
        app.Tap("EvtExitBtn");
        // Leaving the fight unfinished throws the guide back to 61, so that the player is led
        // there once more.
        app.Until(() => MainSceneSystem.Instance.IsInHomeScene() && Step == 61);
        Play(app, () => Step > 63);
        Assert.Equal(66u, Step);                           // Tove stands in the team already
        // The second try is played to its end; only then does the map count as explored.
        Play(app, () => Step == 70);
        Assert.Equal([101], MainDataManager.Instance.GetExploreMapIdList());
    }

    /// <summary>Escape asks whether to leave the game, for the guide keeps the fight open.</summary>
    [Fact]
    public void A_fight_with_the_guide_waits_for_an_answer_too()
    {
        using var app = Stage.Ship(save: account => account.MainData.NewUserGuideID = 61, guide: true);
        Play(app, () => MainSceneSystem.Instance.GetCurFightScene() != null && MainSceneSystem.Instance.IsInState("Running"));
        app.Wait(2);
        app.Escape();
        app.Wait(0.5);
        // Taken after the question has opened. The app runs on for two seconds, but the clock of
        // the game must show exactly the same time, and must run at its normal speed again once
        // the question is closed.
        double now = app.Clock.Now;
        app.Wait(2);
        Assert.Equal((true, now), (UIMessageBoxSystem.Instance.IsUIOpend(), app.Clock.Now));
        app.Escape();
        app.Wait(1);
        Assert.Equal((false, 1), (UIMessageBoxSystem.Instance.IsUIOpend(), app.Clock.Scale));
    }

    [Fact]
    public void The_first_skill_waits_for_the_player()
    {
        using var app = Stage.Ship(save: account => account.MainData.NewUserGuideID = 61, guide: true);
        Play(app, () => NewGuideSystem.Instance.IsWaitingForSkill);
        var scene = MainSceneSystem.Instance.GetCurFightScene()!;
        // Health of both sides before a wait of twenty seconds. The lists are compared one by one,
        // so a single blow during the pause would show.
        var health = scene.GetAllCharacters().ConvertAll(one => one.GetHpPercent());
        app.Wait(20);
        Assert.Equal(health, scene.GetAllCharacters().ConvertAll(one => one.GetHpPercent()));
        // A tap on a character is answered with a notice and does not end the waiting; only the
        // skill button does.
        app.Tap(scene.GetAllCharacters()[^1].PropPosition);
        app.Wait(0.5);
        Assert.Equal("The gold frame first.", app.Keep.Find<UIPopTextItemCtrl>()?.LabelText.Words);
        app.Tap("EvtUseSkill");
        app.Until(() => scene.Result == EFightResult.Victory);
        Assert.False(NewGuideSystem.Instance.IsWaitingForSkill);
    }

    /// <summary>Whoever clicks fast may press before the frame is there, and let go after it has come.</summary>
    [Fact]
    public void A_click_that_begins_before_the_arrow_and_ends_after_it_counts()
    {
        using var app = Stage.Ship(guide: true);
        PlayTo(app, 211);
        Obey(app);
        Assert.Equal(212u, Step);
        // Long enough for the button to be there, short enough for the arrow to be still missing
        // when the press begins.
        app.Wait(0.6);
        var award = UITaskSystem.Instance.GetGetAwardBtn()!.Area.At(new(0.5f));
        // Fifteen times the same point holds the press in one place while the arrow comes, so the
        // release falls after it.
        app.Touch(Enumerable.Repeat((award.X, award.Y), 15).ToArray());
        Assert.Equal(213u, Step);
    }

    /// <summary>
    /// Step 43 wants the task list closed. Escape and a touch outside the window must both close it
    /// and lead on to 50, just like the cross.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Beside_the_window_and_Escape_are_as_good_as_the_cross_that_is_pointed_at(bool escape)
    {
        using var app = Stage.Ship(guide: true);
        PlayTo(app, 43);
        if (escape) app.Escape(); else app.Touch((1100, 440));
        app.Wait(0.5);
        Assert.False(UITaskSystem.Instance.IsUIOpend());
        Assert.Equal(50u, Step);
    }

    [Fact]
    public void Whoever_asks_to_be_carried_is_taken_while_still_talking()
    {
        using var app = Stage.Ship(guide: true);
        PlayTo(app, 30);
        // Stops on the page of the talk that asks for the carrying, while the talk is still open
        // and the step still 30.
        Play(app, () => app.Keep.Find<UINpcDialogCtrl>()!.LabelNpcDescribe.Words == TableHelper.GetTextByYYBID(70004));
        Assert.Equal(30u, Step);
        // The position is raised by one unit, so that the press meets the body.
        app.Input.Pointer = Stage.Pixel(Voyage.Dweller(301).PropPosition + new Vector3(0, 1, 0));
        app.Input.Down = true;
        // The press needs a frame of its own before the pointer moves, or there would be nobody to
        // drag.
        app.Step();
        for (int i = 0; i < 60; i++)
        {
            // Worked out anew for each frame, because the view may move during the drag. Each
            // round covers a fifth of the way left; after sixty, less than a hundred-thousandth of
            // it remains.
            var goal = Stage.Pixel(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Geothermal)![0].GetGridElementCenter());
            app.Input.Pointer = Vector2.Lerp(app.Input.Pointer, goal, 0.2f);
            app.Step();
        }
        app.Input.Down = false;
        app.Wait(0.2);
        Assert.Equal(ERoomType.Geothermal, Voyage.Dweller(301).WorkingRoom!.RoomType);
        Assert.NotEqual(30u, Step);
    }

    /// <summary>
    /// Instead of following the pointer, the player drags somebody into the new room at step 10002.
    /// The steps that would have led there by clicks must fall away, so that 10006 comes next.
    /// </summary>
    [Fact]
    public void Whoever_is_carried_into_a_new_school_needs_no_clicks_on_the_way()
    {
        using var app = Stage.Ship(save: account => Later(account, 10000), guide: true);
        NewGuideSystem.Instance.HandleResearchGuide(10001);
        PlayTo(app, 10002);
        var school = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Research)![0];
        // The nearest one is taken, so that both ends of the drag fit on the screen.
        var pupil = MainSceneSystem.Instance.GetCrew().MinBy(dweller => Vector3.Distance(dweller.PropPosition, school.PropPosition))!;
        // The camera goes midway between the two and stands back to -40. The frame after it lets
        // the view take effect before places are turned into pixels.
        CameraSystem.Instance.SetToPosition(((pupil.PropPosition + school.GetGridElementCenter()) / 2) with { Z = -40 });
        app.Step();
        Vector2 from = Stage.Pixel(pupil.PropPosition + new Vector3(0, 1, 0)), to = Stage.Pixel(school.GetGridElementCenter());
        (app.Input.Pointer, app.Input.Down) = (from, true);
        // Twenty-one points, from the start at i = 0 to the room at i = 20. The divisor is a
        // float; whole numbers would keep the pointer at the start until the last point.
        for (int i = 0; i <= 20; i++) { app.Input.Pointer = Vector2.Lerp(from, to, i / 20f); app.Step(); }
        app.Input.Down = false;
        app.Wait(0.1);
        Assert.Same(school, pupil.WorkingRoom);
        Assert.Equal(10006u, Step);
    }

    [Fact]
    public void The_plus_in_the_panel_of_a_new_school_brings_the_crew_at_once()
    {
        using var app = Stage.Ship(save: account => Later(account, 10000), guide: true);
        NewGuideSystem.Instance.HandleResearchGuide(10001);
        PlayTo(app, 10003);
        // A visible head without a dweller is a free place, and its button is the plus.
        app.Tap(app.Keep.All<UIDwellerHeadItem>().First(head => head is { Dweller: null, Node.ActiveInTree: true }).EvtDwellerHeadItem);
        app.Until(() => Step == 10005);                    // nobody asks for the place once more
        Play(app, () => Step == 10006);
        Assert.NotEmpty(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Research)![0].GetInRoomDweller()!);
    }

    /// <summary>The window was closed while the team cheered.</summary>
    [Fact]
    public void A_fight_that_is_won_already_is_not_asked_for()
    {
        // The save holds the won map but still step 61, as if the game had stopped before the
        // guide could move on. It must begin at 70 instead of sending the captain to fight again.
        using var app = Stage.Ship(save: account =>
        {
            (account.MainData.NewUserGuideID, account.MainData.ExploreMapId, account.MainData.TrunkMapId) = (61, [101], 101);
            account.RoomData = [.. account.RoomData, Voyage.Room(301, 1, 5)];          // where whoever came along will work
        }, guide: true);
        Assert.Equal(70u, Step);
    }

    /// <summary>
    /// Each case spoils step 21 in one way, through its kind, its parameter or what it waits for.
    /// The guide has to get beyond 23 although nobody ever does what 21 asks.
    /// </summary>
    [Theory]
    [InlineData(20, 21, 4, "999", "")]                     // a room that nobody knows
    [InlineData(20, 21, 4, "nowhere", "")]
    [InlineData(20, 21, 3, "99", "")]                      // no such button
    [InlineData(20, 21, 6, "301", "")]
    [InlineData(20, 21, 6, "999-200", "")]                 // nobody of this name
    [InlineData(20, 21, 5, "301-1", "")]                   // no screen with heads is open
    [InlineData(20, 21, 2, "999", "")]                     // nothing to say
    [InlineData(20, 21, 77, "", "")]                       // no such kind
    [InlineData(20, 21, 30, "0-0", "301-999")]             // waits for an arrival in no room
    public void A_step_that_cannot_be_done_is_passed(uint from, uint step, byte type, string parameter, string arrives)
    {
        using var app = Stage.Ship(save: account => account.MainData.NewUserGuideID = from, guide: true);
        // The guide is still at 20 now, so the new row is in place before its step begins.
        Row(step, (EUserGuideType)type, parameter, arrives == "" ? 0u : 50, arrives);
        bool reached = false;
        for (int i = 0; i < 60 * 60 && Step <= 23; i++)
        {
            // Shows that the spoiled step was really entered; a guide that jumped over it would
            // prove nothing.
            reached |= Step == step;
            if (app.Keep.Below("EvtGameStartSkinBtn") is { ActiveInTree: true }) app.Tap("EvtGameStartSkinBtn");
            else if (HasTask() && Step != step) Obey(app);
            else app.Step();
        }
        Assert.True(reached);
        Assert.True(Step > 23, $"stuck at {Step}");
    }

    /// <summary>What lies behind the guide is asked, not the guide.</summary>
    [Theory, InlineData(1024, 768), InlineData(1920, 1080), InlineData(2560, 1080)]
    public void The_pointer_lies_on_its_target_while_camera_and_window_change(int width, int height)
    {
        using var app = Stage.Ship(save: account => account.MainData.NewUserGuideID = 20, guide: true);
        PlayTo(app, 22);
        var ui = Guide!;
        for (int i = 0; i < 30; i++)
        {
            // The window changes its size after ten frames, while the camera keeps moving a little
            // in each of the thirty.
            if (i == 10) (app.Input.Width, app.Input.Height) = (width, height);
            CameraSystem.Instance.CamPosition += new Vector3(0.05f, 0.03f, 0);
            app.Step();
            var at = Stage.Pixel(app, ui.WidgetRealClick);
            // The pixel under the pointer is turned back into a place on the plane z = 0, which
            // lies -Eye.Z in front of the camera, and the grid is asked which cell is there. The
            // pattern with var always matches and only gives the view a name.
            var cell = ConstructionSystem.Instance.GetConstructionGrid()!.WorldPointToGridCell(CameraSystem.Instance.PropMainCam.View is var view ? view.ToWorld(at, -view.Eye.Z) : default)!;
            Assert.Equal((2, 3), (cell.Row, cell.Col));
        }
        Obey(app);
        PlayTo(app, 23);
        // On a screen the two centres may differ by less than two pixels, which leaves room for
        // rounding.
        Assert.Equal(UIRoomStateSystem.Instance.GetRoomUpgradeCostBtn()!.Area.At(new(0.5f)), ui.WidgetRealClick.Area.At(new(0.5f)), (a, b) => Vector2.Distance(a, b) < 2);
    }

    /// <summary>Captains who switch the guide on later have many people on the list.</summary>
    [Fact]
    public void The_hand_begins_at_the_one_who_may_be_carried()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Full(account);
            account.MainData.NewUserGuideID = 231;
            // Only 301 stands in the team, so all others are still on the list to choose from.
            foreach (var role in account.RoleData) role.FighterIndex = role.RoleID == 301 ? 1u : 0;
            // Puts 301 first, then 202, then the rest in their old order, since OrderBy keeps
            // equal ones as they were. The wanted 101 is thus not at the head, where a hand with a
            // fixed place would begin.
            account.RoleData = [.. account.RoleData.OrderBy(role => role.RoleID == 301 ? 0 : role.RoleID == 202 ? 1 : 2)];
        }, guide: true);
        PlayTo(app, 235);
        app.Wait(1);
        var named = UIFighterSelectSystem.Instance.GetDwellerById(101)!;
        Assert.True(NewGuideSystem.Instance.IsCanDragDweller(101));
        // The circle from which the hand drags must have its centre inside the entry of 101.
        Assert.True(named.Area.Holds(Guide!.SpriteDragCircle.Area.At(new(0.5f))));
        Play(app, () => Step != 235);
    }

    /// <summary>No row of today asks for it, but rows are written anew.</summary>
    [Fact]
    public void The_guide_can_show_how_a_room_is_moved()
    {
        using var app = Stage.Ship(save: account => { account.MainData.NewUserGuideID = 20; account.RoomData = [.. account.RoomData, Voyage.Room(301, 3, 3)]; }, guide: true);
        // Five rows make up the move, from the button on the bridge to leaving the view. The loop
        // then gives all of them the same arrow and delay, which Row leaves alone.
        foreach (var row in (RecordNewUserGuide[])
        [
            Row(20, eGuideType_2DUI_Click, "23", 30, "102"),             // on the bridge: rearrange
            Row(21, eGuideType_3DUI_Click, "301-3-3", 60),               // this galley …
            Row(22, eGuideType_3DUI_Click, "301-2-3", 60),               // … goes there
            Row(23, eGuideType_2DUI_Click, "30"),                        // save
            Row(30, eGuideType_2DUI_Click, "31")                         // leave
        ]) (row.ArrowType, row.DelayTime) = (3, 500);
        Restart();
        Play(app, () => Step > 30);
        app.Wait(1);
        Assert.Equal(EViewState.Home, GameViewSystem.Instance.CurrentState.State);
        // The galley stood at row 3, column 3, and must now be found at row 2 of the same column.
        Assert.IsType<KitchenRoom>(Voyage.At(2, 3));
    }

    [Fact]
    public void A_step_can_ask_for_nothing_but_a_screen_to_be_closed()
    {
        using var app = Stage.Ship(save: account => (account.MainData.NewUserGuideID, account.RoomData) = (20, [.. account.RoomData, Voyage.Room(201, 2, 3)]), guide: true);
        Row(20, eGuideType_2DUI_Click, "4");
        // Here 1-0-0 goes with the task list that step 20 opens, and 2-0-0 below with the panel of
        // the room. Both steps are done when their screen is closed, without a button being
        // pointed at.
        Row(21, eGuideType_AnyClick, "1-0-0");
        Row(22, eGuideType_2DUI_Click, "22", 30, "102");
        Row(23, eGuideType_AnyClick, "2-0-0");
        Restart();
        PlayTo(app, 21);
        Assert.True(UITaskSystem.Instance.IsUIOpend());
        PlayTo(app, 23);
        Assert.Equal((false, true), (UITaskSystem.Instance.IsUIOpend(), UIRoomInfoSystem.Instance.IsUIOpend()));
        Play(app, () => Step == 30);
        app.Wait(0.5);
        Assert.False(UIRoomInfoSystem.Instance.IsUIOpend());
    }

    [Fact]
    public void A_step_that_waits_for_one_room_is_content_with_another_of_its_kind()
    {
        using var app = Stage.Ship(save: account => { account.MainData.NewUserGuideID = 20; account.RoomData = [.. account.RoomData, Voyage.Room(301, 3, 3), Voyage.Room(301, 2, 3, level: 2)]; }, guide: true);
        var kitchens = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)!;
        // FindIndex counts from 0, the parameter of the row from 1: a room found at index 1 is
        // written as 2.
        int better = kitchens.FindIndex(room => room.RoomLevel == 2) + 1;
        Row(20, eGuideType_2DUI_Click, "1", 10, $"300-{better}-2");
        // Nobody has level 3 yet, so this step really waits, while the one before was met from the
        // start and passed without a click.
        Row(21, eGuideType_2DUI_Click, "1", 10, $"300-{better}-3");
        Restart();
        app.Until(() => Step == 21);                       // that one has its level, whatever the other has
        app.Wait(1);
        var other = kitchens.Find(room => room.RoomLevel == 1)!;
        // The level is set before the event goes out, so whoever hears it finds 3 there. The step
        // must change at once, as no frame runs in between.
        other.RoomLevel = 3;
        EventDispatcher.TriggerEvent(EventEnum.OnFinishRoomUpgrade, other.PropTempID);
        Assert.Equal(22u, Step);
    }

    [Fact]
    public void Whom_the_guide_waits_for_is_called_out_of_bed()
    {
        using var app = Stage.Ship(save: account =>
        {
            Later(account, 10000);
            // 101 gets the first place in the research room and is taken out of the others, for
            // nobody can work in two rooms. 0 stands for an empty place.
            foreach (var room in account.RoomData) room.HasRoleList = room.RoomType == (uint)ERoomType.Research ? [101, 0] : [.. room.HasRoleList.Select(role => role == 101 ? 0 : role)];
        }, guide: true);
        var sleeper = Voyage.Dweller(101);
        Voyage.TakeAWalk(sleeper);
        // Runs until a step waits for an arrival, which is condition 50. Step 0 has no row, and
        // the question mark lets it count as not yet there.
        Play(app, () => TableHelper.GetNewUserGuide(Step)?.GuideCondition == 50);
        Assert.False(sleeper.IsInState(ECharacterState.Wandering));
    }
}
