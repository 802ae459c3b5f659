/*
 * Checks the message box, which asks one question at a time, and the floating notices, which need
 * no answer. Questions are added through the Box system, wait in it while another is shown, and
 * are answered by tapping the buttons by name; the callbacks write down what they were given. Both
 * systems are single instances, so each test starts an app of its own and lets frames pass before
 * it looks at the screen.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class MessageTests
{
    static UIMessageBoxSystem Box => UIMessageBoxSystem.Instance;
    /// <summary>
    /// Empty unless a question is open, so it also tells that the box is gone or just closing.
    /// </summary>
    static string Asked(App app) => Box.State == EUIState.Open ? app.Keep.Find<UIMessageBoxCtrl>()!.LabelMessage.Words : "";

    [Fact]
    public void The_newest_question_is_asked_first_and_an_answer_may_bring_another()
    {
        using var app = Captain.WithScreens();
        var answers = new List<object?>();
        Box.AddPopMsgBox_SingleBtn("A", "Fine", answers.Add, "a");
        Box.AddPopMsgBox_DoubleBtn_JustConfirm("B", "Yes", answers.Add, "b");
        // The answer to C adds D while A and B still wait. As the newest, D is asked before them.
        Box.AddPopMsgBox_DoubleBtn_All("C", "Yes", a => { answers.Add(a); Box.AddPopMsgBox_DoubleBtn_All("D", "Yes", null, null, "No", answers.Add, "no d"); }, "c", "", null, null);
        // The screen is not there before some frames have passed, and so there is no button yet.
        Assert.Null(Box.GetComfirmBtn());
        app.Wait(0.5);
        Assert.True(UIManagerSystem.Instance.IsHasOpendUI());
        foreach (var (asked, tap) in new[] { ("C", "EvtDoubleConfirm"), ("D", "EvtDoubleCancel"), ("B", "EvtWindClose"), ("A", "EvtWindClose") })
        {
            Assert.Equal(asked, Asked(app));
            app.Tap(tap);
            app.Step();
        }
        app.Wait(0.5);
        // B is missing: closing a box with two buttons is no answer. A has only one button, and
        // closing it counts as pressing that.
        Assert.Equal(["c", "no d", "a"], answers);
        Assert.False(Box.IsUIOpend() || UIManagerSystem.Instance.IsHasOpendUI());
    }

    [Fact]
    public void A_hasty_finger_answers_once_and_a_question_at_the_wrong_moment_is_kept()
    {
        using var app = Captain.WithScreens();
        int paid = 0;
        // The same question added twice before it is shown is kept once, so one answer pays once
        // and nothing is asked again.
        for (int i = 0; i < 2; i++) Box.AddPopMsgBox_DoubleBtn_JustConfirm("Pay?", "Yes", _ => paid++);           // clicked again while it comes
        app.Wait(0.5);
        app.Tap("EvtDoubleConfirm");
        app.Tap("EvtDoubleConfirm");
        Assert.Equal((1, EUIState.Closing), (paid, Box.State));
        // Added while the box is closing, it is asked when that is over. Its answer throws, and
        // still the box has to close and give the screen back.
        Box.AddPopMsgBox_DoubleBtn_JustConfirm("Broken?", "Yes", _ => throw new InvalidOperationException("a test"));
        app.Wait(0.5);
        Assert.Equal("Broken?", Asked(app));
        app.Tap("EvtDoubleConfirm");
        app.Wait(0.5);
        Assert.False(Box.IsUIOpend() || UIManagerSystem.Instance.IsHasOpendUI());        // the ship is never left blocked
    }

    [Fact]
    public void Two_questions_with_the_same_words_both_get_their_answer()
    {
        using var app = Captain.WithScreens();
        var paid = new List<string>();
        // Each question has the same words, so the room tells them apart: the second one for room
        // 1 is dropped, the one for room 2 is not.
        foreach (uint room in (uint[])[1, 1, 2]) Box.AddPopMsgBox_DoubleBtn_Cost(room, "12", "", "Finish", _ => paid.Add("room " + room));
        app.Wait(0.5);
        Box.AddPopMsgBox_DoubleBtn_Cost(2, "12", "", "Finish", _ => paid.Add("another of room 2"));               // the first has been seen already
        // The question already on the screen is not pushed aside by a newer one, so the later one
        // for room 2 comes second and room 1 last. The fourth tap finds nothing to answer.
        for (int i = 0; i < 4; i++) { app.Tap("EvtDoubleConfirm"); app.Step(); }
        Assert.Equal(["room 2", "another of room 2", "room 1"], paid);
    }

    /// <summary>Whoever clicks a button twice has not answered what the first click has brought.</summary>
    [Fact]
    public void A_click_beside_a_question_is_an_answer_only_when_there_was_time_to_read_it()
    {
        using var app = Captain.WithScreens();
        foreach (var question in (string[])["First?", "Second?"]) Box.AddPopMsgBox_DoubleBtn_JustConfirm(question, "Yes", _ => Assert.Fail("nobody has agreed"));
        app.Wait(0.1);
        // Every question is touched twice, about 0.9 and 1.8 seconds after it came. The first
        // touch is too early and changes nothing; the second puts the question away without
        // agreeing.
        foreach (var question in (string[])["Second?", "Second?", "First?", "First?", ""])
        {
            Assert.Equal(question, Asked(app));
            app.Wait(0.8);
            app.Touch((5, 400));
            app.Wait(0.1);
        }
    }

    [Fact]
    public void A_price_changes_while_it_is_asked_and_the_question_goes_when_nothing_is_left_to_pay()
    {
        using var app = Captain.WithScreens();
        Box.AddPopMsgBox_DoubleBtn_JustConfirm("Later", "Yes", null);
        Box.AddPopMsgBox_DoubleBtn_Cost(7, "12", "", "Finish", _ => Assert.Fail("nobody has agreed"));
        app.Wait(0.5);
        var ctrl = app.Keep.Find<UIMessageBoxCtrl>()!;
        Assert.Equal((true, false, "12"), (ctrl.TableMessageCost.Running, ctrl.LabelMessage.Running, ctrl.LabelMessageCostValue.Words));
        Assert.NotNull(ctrl.TexMessageCostIcon.Picture);
        // Room 8 is not the one asked about, so this changes nothing. For room 7 a new price
        // replaces the old one on the screen, and an empty price takes the question away without
        // calling its answer.
        Box.UpdateCostData(8, "");
        Box.UpdateCostData(7, "11");
        Assert.Equal("11", ctrl.LabelMessageCostValue.Words);
        Box.UpdateCostData(7, "");
        Assert.Equal(("Later", true), (Asked(app), ctrl.LabelMessage.Running));
    }

    [Fact]
    public void Notices_come_one_after_another_and_never_cover_each_other()
    {
        using var app = Captain.WithScreens();
        // The empty text is dropped and the repeated "one" is said once. The last "one" comes
        // after "two" and so counts as new.
        foreach (var text in (string[])["", "one", "one", "two", "one"]) UIFloatTextSystem.AddPopupText(text);
        var seen = new List<string>();
        for (int i = 0; i < 60 * 5; i++)
        {
            app.Step();
            var shown = app.Keep.Below("WidgetPopTextPos")?.Children ?? [];
            // The hash code of the label is added to the words, so that two notices with the same
            // words are told apart. It is cut off again below, where each word has three letters.
            foreach (var item in shown) if (item.Get<UIPopTextItemCtrl>()!.LabelText is var label && !seen.Contains(label.Words + label.GetHashCode())) seen.Add(label.Words + label.GetHashCode());
            // An older notice stands above a newer one by at least 34. One without a height yet
            // has not been laid out and is left out.
            for (int n = 1; n < shown.Length; n++)
                if (shown[n].Get<Table>()!.Area.Height > 0) Assert.True(shown[n - 1].LocalPosition.Y - shown[n].LocalPosition.Y >= 34, $"{i}: {string.Join(' ', shown.Select(s => s.LocalPosition.Y))}");
        }
        Assert.Equal(["one", "two", "one"], seen.Select(s => s[..3]));
        Assert.Empty(app.Keep.Below("WidgetPopTextPos")!.Children);

        for (int i = 1; i <= 15; i++) UIFloatTextSystem.AddPopupText("n" + i);           // a flood: the newest matter
        app.Wait(0.1);
        // Of the fifteen, n1 to n4 are dropped and eleven remain, starting with n5.
        Assert.Equal("n5", app.Keep.Find<UIPopTextItemCtrl>()!.LabelText.Words);
        UIFloatTextSystem.Instance.OpenCannotTouch();
        UIFloatTextSystem.Instance.CloseUI();              // and with it all that was still to be said
        UIFloatTextSystem.AddPopupTextYYBEnum((EYYBDefine)901);
        app.Wait(0.1);
        // Closing has thrown away the rest of the flood and lifted the block on touches. Only the
        // new notice is there, and a number cast to the enum finds the same text as the number
        // itself.
        Assert.Equal((TableHelper.GetTextByYYBID(901), false), (Assert.Single(app.Keep.Below("WidgetPopTextPos")!.Children).Get<UIPopTextItemCtrl>()!.LabelText.Words, app.Keep.Below("ParentCannotTouch")!.Active));
    }

    /// <summary>It hides what lies behind it, so nobody can have meant that.</summary>
    [Fact]
    public void A_click_on_a_moment_puts_it_away_and_does_nothing_else()
    {
        using var app = Stage.Ship();
        app.Until(() => !UIManagerSystem.Instance.IsHasOpendUI());
        UIFloatTextSystem.AddMoment(new(EUITexType.HeroLittleIcon, "101", "A bright idea", ""));
        app.Until(() => app.Keep.Below("EvtMoment") is { ActiveInTree: true });
        app.Wait(0.6);
        app.Tap("EvtMoment");
        app.Step();
        // No room is selected, so the tap has not gone through to the ship behind the moment.
        Assert.Equal((false, null), (app.Keep.Find<UIFloatTextCtrl>()!.WidgetMoment.Node.Active, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom()));
    }

    [Fact]
    public void Nobody_touches_anything_while_a_scene_plays()
    {
        using var app = Captain.WithScreens();
        UIFloatTextSystem.Instance.OpenCannotTouch();
        int taps = 0;
        Box.AddPopMsgBox_DoubleBtn_JustConfirm("?", "Yes", _ => taps++);
        app.Wait(0.5);
        // The question is open, but the block lies over it and takes the tap. Once it is lifted
        // and a frame has passed, the same tap counts.
        app.Tap("EvtDoubleConfirm");
        Assert.Equal(0, taps);
        UIFloatTextSystem.Instance.CloseCannotTouch();
        app.Step();
        app.Tap("EvtDoubleConfirm");
        Assert.Equal(1, taps);
    }
}
