/*
 * Presses the back key, and sometimes clicks, in a running game and checks what goes away and what
 * stays. Press sends one key and waits long enough for a window to close, then Stage.Open gives
 * the names of the open windows as one text to compare. When nothing is left to close, the next
 * press asks whether to leave, so several tests also check that this question does not come too
 * early. The later ones cover the guide, the start movie and a fight, where a press first skips or
 * finishes what is running.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What stands in front goes first.</summary>
public class EscapeTests
{
    static void Press(App app)
    {
        app.Escape();
        app.Wait(0.6);
    }

    [Fact]
    public void It_closes_one_thing_after_another_and_asks_at_the_end()
    {
        using var app = Stage.Ship();
        app.Wait(1.5);
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(Voyage.Dweller(301).WorkingRoom);
        app.Wait(0.5);
        UIRoomInfoSystem.Instance.OpenUIbyRoom(Voyage.Dweller(301).WorkingRoom);
        // Opened after the room info and yet behind it: the order of closing follows how far in
        // front a window lies, not when it was opened.
        UITaskSystem.Instance.OpenUI();
        app.Wait(0.5);
        UITipSystem.Instance.ShowTipForItem(0, 401, 5);
        // Putting the question away must not call its answer at all, so any call fails the test.
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm("Pay?", "Yes", _ => Assert.Fail("nobody has agreed"));
        app.Wait(0.5);
        var seen = new List<string> { Stage.Open };
        // Five presses close five windows, the sixth brings up the question about leaving, and the
        // seventh puts that away without quitting.
        for (int i = 0; i < 7; i++) { Press(app); seen.Add(Stage.Open); }
        Assert.Equal(["RoomState Task RoomInfo Tip MessageBox", "RoomState Task RoomInfo Tip", "RoomState Task RoomInfo", "RoomState Task", "RoomState", "", "MessageBox", ""], seen);
        Assert.False(app.Quit);

        app.Tap("EvtRes2");                                // a tip that goes with the next tap
        Assert.True(app.Keep.Below("WidgetTipRes")!.Active);
        Press(app);
        // The tip uses the press up. Otherwise the question about leaving would stand here, as no
        // window is open.
        Assert.Equal((false, ""), (app.Keep.Below("WidgetTipRes")!.Active, Stage.Open));
    }

    /// <summary>What a hurried second click meets has only just come, and the window itself keeps what falls between its buttons.</summary>
    [Fact]
    public void A_click_beside_a_window_puts_it_away()
    {
        using var app = Stage.Ship();
        app.Wait(1);
        UITaskSystem.Instance.OpenUI();
        app.Until(() => UITaskSystem.Instance.State == EUIState.Open);
        // The first click comes in the moment the window is open and is passed over; the same spot
        // works 1.4 seconds later. At 200 the click falls on the window itself.
        foreach (var (x, seen) in new[] { (5, "Task"), (200, "Task"), (5, "") })
        {
            app.Touch((x, 400));
            app.Wait(0.7);
            Assert.Equal(seen, Stage.Open);
        }
    }

    [Fact]
    public void Only_the_front_one_of_several_windows_is_seen()
    {
        using var app = Stage.Ship();
        // Keeps the active nodes with one of three dweller windows and cuts the type name at both
        // ends: UIDwellerListCtrl becomes DwellerList.
        string Seen() => string.Join(' ', UIManagerSystem.Instance.sUIRoot.Children.Where(node => node.Active && node.Get<CBaseDlgCtrl>() is UIDwellerListCtrl or UIDwellerInfoCtrl or UIDwellerUpgradeCtrl).Select(node => node.Get<CBaseDlgCtrl>()!.GetType().Name[2..^4]));
        UIDwellerListSystem.Instance.OpenUI();
        app.Wait(0.5);
        var seen = new List<string> { Seen() };
        UIDwellerInfoSystem.Instance.OpenUIbyDweller(Voyage.Dweller(301));
        app.Wait(0.5);
        for (int i = 0; i < 3; i++) { seen.Add(Seen()); Press(app); }
        Assert.Equal(["DwellerList", "DwellerInfo", "DwellerList", ""], seen);
    }

    /// <summary>Both lie equally far in front.</summary>
    [Theory, InlineData("DwellerSetting", "Bag"), InlineData("Bag", "DwellerSetting")]
    public void Of_two_windows_the_one_that_is_seen_goes_first_and_both_can_go_at_once(string first, string second)
    {
        using var app = Stage.Ship();
        void Open() { foreach (var name in (string[])[first, second]) { DevCommands.Run("open UI" + name); app.Wait(0.5); } }
        Open();
        Press(app);
        // The window opened last goes first. The two rows swap the order, so a fixed ranking of
        // the names would fail one of them.
        Assert.Equal(first, Stage.Open);
        Press(app);
        Assert.Equal("", Stage.Open);
        Open();
        UIManagerSystem.Instance.ShowShip();
        app.Wait(0.6);
        Assert.Equal("", Stage.Open);
    }

    [Fact]
    public void What_is_said_is_read_on_and_never_cut_off()
    {
        using var app = Stage.Ship(guide: true);
        uint Step() => NewGuideSystem.Instance.PropCurGuideID;
        app.Until(() => app.Keep.Find<UINewUserGuideCtrl>() is { WidgetGameStart.ActiveInTree: true });
        Press(app);                                        // writes it out …
        app.Wait(5);
        // The press has finished the text but not the step: five seconds later the guide is still
        // at 1.
        Assert.Equal(1u, Step());
        Press(app);                                        // … and goes on
        Assert.Equal(10u, Step());
        app.Until(() => UINpcDialogSystem.Instance.State == EUIState.Open);
        string First() => app.Keep.Find<UINpcDialogCtrl>()!.LabelNpcDescribe.Words;
        var page = First();
        Press(app);
        // The first press on a page writes it out and shows the arrow, and the next one turns the
        // page.
        Assert.Equal((page, true), (First(), app.Keep.Find<UINpcDialogCtrl>()!.SpriteArrow.Active));
        Press(app);
        Assert.NotEqual(page, First());
        // The limit of 30 keeps a dialog that never ends from hanging the test.
        for (int i = 0; UINpcDialogSystem.Instance.IsUIOpend(); i++) { Assert.True(i < 30); Press(app); }
        Press(app);                                        // once too often
        // A press right after the dialog has closed is taken as one too many for it. A second
        // later the same key asks about leaving.
        Assert.False(UIMessageBoxSystem.Instance.IsUIOpend());
        app.Wait(1);
        Press(app);
        Assert.True(UIMessageBoxSystem.Instance.IsUIOpend());
    }

    /// <summary>Where the guide lets the player carry somebody, all else can be clicked too.</summary>
    [Fact]
    public void A_tip_goes_also_while_the_guide_waits()
    {
        using var app = Stage.Ship(save: account => account.MainData.NewUserGuideID = 61, guide: true);
        Beginner.PlayTo(app, 65);
        app.Tap(app.Keep.Find<UIFighterSelectCtrl>()!.Node.Below("EvtEnemyItem")!.Get<Box>()!);
        app.Wait(0.5);
        Assert.True(UITipSystem.Instance.IsUIOpend());
        Press(app);
        // The press takes the tip alone: the selection window stays, and no question comes up.
        Assert.Equal((false, false, true), (UITipSystem.Instance.IsUIOpend(), UIMessageBoxSystem.Instance.IsUIOpend(), UIFighterSelectSystem.Instance.IsUIOpend()));
    }

    [Theory, InlineData(1000), InlineData(0.2)]            // seconds between two presses: held all the time, or hammered
    public void Whoever_skips_the_start_movie_is_not_asked_whether_to_leave(double pace)
    {
        using var app = Launch.Start(new Host());
        double left = double.MaxValue;
        // Taking 1/60 from MaxValue changes nothing, so the loop has no end until the login button
        // shows. Then left becomes 3, once, and the key goes on for three more seconds.
        app.Until(() => (left -= 1 / 60.0) < 0, each: () =>
        {
            // Down for the first half of each pace: with 1000 that is the whole run, with 0.2 it
            // is a tenth of a second down and a tenth up.
            app.Input.Back = app.Clock.RealNow / pace % 1 < 0.5;
            if (left > 100 && app.Keep.Below("EvtSingleLoginBtn") is { ActiveInTree: true }) left = 3;
            Assert.False(app.Keep.Get<CGameRoot>() != null && UIMessageBoxSystem.Instance.IsUIOpend());
        });
        // Let go first, so that the press below counts as a new one and does bring the question.
        app.Input.Back = false;
        app.Wait(1.2);
        Press(app);
        Assert.Equal("GameLogin MessageBox", Stage.Open);
    }

    [Fact]
    public void A_movie_is_skipped_and_the_fight_waits_for_the_answer_and_goes_on_at_its_speed()
    {
        using var app = Stage.Ship(save: Battle.Team(110));
        MainDataManager.Instance.SetFightSpeed(2);
        var scene = app.Goto(110);
        app.Until(() => app.Keep.Below("ParentCannotTouch") is { Active: true });
        Press(app);
        app.Wait(0.6);
        var first = scene.SimpleMainTeam!.GetAllFighter()[0];
        Assert.True(first.IsInState(ECharacterState.Fighting));
        // Speed 2 runs the clock at 1.5. Skipping the movie must bring the fight back at that
        // pace.
        Assert.Equal(("MainFight", 1.5f), (Stage.Open, app.Clock.Scale));
        Press(app);
        double now = app.Clock.Now;
        app.Wait(2);
        // Two seconds of waiting leave the game clock where it was, so the fight stands still
        // behind the question.
        Assert.Equal(("MainFight MessageBox", now), (Stage.Open, app.Clock.Now));
        Press(app);
        // A second press means no: the question goes, the pace returns and the fight has no result
        // yet.
        Assert.Equal(("MainFight", 1.5f, EFightResult.None), (Stage.Open, app.Clock.Scale, scene.Result));
        Press(app);
        app.Tap("EvtDoubleConfirm");
        app.Wait(0.5);
        // Agreeing counts as a defeat and sets the clock back to its normal pace.
        Assert.Equal((EFightResult.Defeat, 1), (scene.Result, app.Clock.Scale));
    }
}
