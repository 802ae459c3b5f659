/*
 * Checks the tasks of a chapter: how progress is counted, how a reward is paid and where the way
 * to a task leads. Progress is worked out from the player's data, so the tests change
 * MainDataManager and then ask TaskManager or read the labels of the task screen. Tests of the
 * rules use Captain, and those that need rooms, flights or the chart start a whole ship with
 * Stage.Ship. Where data is changed directly, InitCurTaskInfo has to rebuild the list of tasks,
 * and TaskDataChanged tells an open screen to show it.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class TaskTests
{
    static MainDataManager Player => MainDataManager.Instance;
    static TaskManager Tasks => TaskManager.Instance;

    /// <summary>
    /// Opens the task screen and gives it half a second, so that its buttons can be tapped at once.
    /// </summary>
    static App TaskList()
    {
        var app = Captain.WithScreens();
        UITaskSystem.Instance.OpenUI();
        app.Wait(0.5);
        return app;
    }

    /// <summary>
    /// Lists the current tasks by ID. An exclamation mark means finished but not yet paid, as in
    /// "21, 22, 23!, 24".
    /// </summary>
    static string Shown(App app) => string.Join(", ", Tasks.GetCurTaskList().Select(quest => quest.QuestID + (Tasks.IsTaskFinished(quest) ? "!" : "")));
    static string Says(App app, string name) => app.Keep.Below(name)!.Get<Text>()!.Words;

    [Fact]
    public void A_finished_task_pays_once_and_makes_room_for_the_next()
    {
        using var app = TaskList();
        Assert.Equal("21, 22, 23, 24", Shown(app));
        app.Tap("EvtTaskAllAward");                        // what the chapter will bring
        app.Wait(0.5);
        Assert.Equal(ETipType.Box, UITipSystem.Instance.PropTipType);
        app.Tap("EvtTipClose");
        app.Wait(0.5);
        Player.OnExploreMapFinish(101, true);              // while the list is open
        app.Step();
        Assert.Equal(("Stretch your legs", "0/6"), (Says(app, "LabelTaskName"), Says(app, "LabelChapterValue")));
        // The finished task has moved to the front of the list, but the button belongs to the
        // selected one, so the item has to be tapped first.
        Assert.False(app.Keep.Below("EvtTaskAwardBtn")!.Active);         // the player still looks at another one
        app.Tap("EvtTaskItem");
        app.Tap("EvtTaskAwardBtn");
        app.Tap("EvtTaskAwardBtn");                        // in a hurry
        // The second tap pays nothing: the 75 metal and 6 energy came once. Task 23 has left the
        // list and 25 has taken the free place.
        Assert.Equal((75u, 6u, "21, 22, 24, 25"), (Player.MetalNum, Player.EnergyNum, Shown(app)));
        Assert.Equal("1/6", Says(app, "LabelChapterValue"));
        Assert.Equal("Build the Dynamo Room.", Says(app, "LabelTaskTarget"));
        Assert.Equal([23u], DatabaseSystem.Instance.GetCurAccountData()!.MainData.ChapterTaskId);
    }

    [Fact]
    public void A_reward_without_room_waits_until_it_is_wanted()
    {
        using var app = Captain.WithScreens();
        // The reward brings 75 metal, and 950 + 75 is more than the store holds. The game
        // therefore asks first and until then pays nothing, not even the energy, which would fit.
        Player.AddResMetal(950, false);
        Player.OnExploreMapFinish(101, true);
        var quest = TableHelper.GetTaskById(23)!;
        Tasks.GetAward(quest);
        app.Wait(1);
        Assert.Equal((950u, 0u, "21, 22, 23!, 24"), (Player.MetalNum, Player.EnergyNum, Shown(app)));
        // The account changes while the question is still open. Confirming it may neither pay the
        // new account nor finish a task there.
        SDKManager.Instance.GetCurUseSDK()!.OpenAccount("other");
        uint metal = Player.MetalNum;
        app.Tap(UIMessageBoxSystem.Instance.GetComfirmBtn()!);           // the question was for somebody else
        Assert.Equal((metal, "21, 22, 23, 24"), (Player.MetalNum, Shown(app)));
        SDKManager.Instance.GetCurUseSDK()!.OpenAccount("captain");

        // Back in the first account 50 metal are left. Now the reward fits and is paid without a
        // question: 50 + 75 = 125.
        Player.SubResMetal(900);                           // something was built meanwhile
        Tasks.GetAward(quest);
        Assert.Equal((125u, 6u, "21, 22, 24, 25"), (Player.MetalNum, Player.EnergyNum, Shown(app)));
        Tasks.GetAward(quest);
        Tasks.GetAward(TableHelper.GetTaskById(24)!);      // not done
        Assert.Equal((125u, 6u), (Player.MetalNum, Player.EnergyNum));
    }

    [Fact]
    public void A_reward_flies_into_the_store_and_tells_what_came_in()
    {
        using var app = Stage.Ship();
        app.Wait(2);
        // Far more than fits, which fills the store whatever its size. Taking 30 out again leaves
        // room for just 30 of the 75.
        Player.AddResMetal(1u << 20, false);
        Player.SubResMetal(30);                            // the task brings 75
        Player.OnExploreMapFinish(101, true);
        UITaskSystem.Instance.OpenUI();
        app.Wait(0.5);
        app.Tap("EvtTaskAwardBtn");
        app.Wait(2);                                       // the question wants to be read
        app.Tap(UIMessageBoxSystem.Instance.GetComfirmBtn()!);
        app.Wait(0.05);
        var flights = UIManagerSystem.Instance.sUIRoot.Children.Select(static node => node.Get<UIRoomGetResMono>()).OfType<UIRoomGetResMono>().ToArray();
        // The labels show what came in and not what was promised: 30 metal, and the energy in
        // full.
        Assert.Equal(["+30", "+6"], flights.Select(static flight => flight.LabelResGetValue.Words));
        // About 0.68 seconds after the confirmation the middle of the first piece must lie on the
        // metal icon. Half a second later the flight has to be gone.
        app.Wait(0.63);
        var (piece, store) = (flights[0].WidgetResGet.Children[0].Get<Box>()!, UIMainInterfaceSystem.Instance.GetTransResIcon(EItemType.Metal)!.Get<Box>()!.Area);
        Assert.True(store.Holds(piece.Area.At(new(0.5f))), $"{piece.Area} {store}");
        app.Wait(0.5);
        Assert.False(flights[0].Alive());
    }

    [Fact]
    public void News_wait_while_the_chest_opens()
    {
        using var app = Stage.Ship();
        app.Wait(2);
        // Marks the six tasks of the chapter as done, which makes the chest ready to open.
        foreach (uint task in (uint[])[21, 22, 23, 24, 25, 26]) Player.OnChangeTaskID(task);
        Tasks.InitCurTaskInfo();
        UITaskSystem.Instance.OpenUI();
        app.Wait(0.5);
        foreach (var who in (string[])["Tove", "Hedda"]) UIFloatTextSystem.AddMoment(new(EUITexType.HeroLittleIcon, "Head_101", who, ""));
        app.Tap("EvtChapterChest");
        Assert.True(app.Keep.Below("WidgetChest")!.Active);
        // Hedda's news is the second of two, so seeing it shows that the waiting news goes on
        // after the chest has been opened.
        app.Until(() => app.Keep.Find<UIFloatTextCtrl>()?.LabelMomentTitle.Words == "Hedda");
    }

    /// <summary>By its large picture and by the small one at the end of the bar.</summary>
    [Theory, InlineData("EvtChapterChest"), InlineData("EvtTaskAllAward")]
    public void The_last_task_opens_the_chest_and_the_next_chapter(string chest)
    {
        using var app = TaskList();
        // The tasks are marked behind the back of the open screen, so the list is rebuilt and the
        // event sent by hand.
        foreach (uint task in (uint[])[21, 22, 23, 24, 25, 26]) Player.OnChangeTaskID(task);
        Tasks.InitCurTaskInfo();
        EventDispatcher.TriggerEvent(EventEnum.TaskDataChanged);
        app.Step();
        Assert.Equal(("", "6/6", "Get the ferry running."), (Shown(app), Says(app, "LabelChapterValue"), Says(app, "LabelTaskTarget")));
        app.Tap(chest);
        // The reward is booked and the next chapter begun at the tap, before the chest has
        // finished opening on the screen.
        Assert.Equal((2u, "41, 42, 43, 44", 15u), (Player.GetChapterId(), Shown(app), Player.EnergyNum));
        Assert.InRange(BagSystem.Instance.GetItemCountById(1001) + BagSystem.Instance.GetItemCountById(1002), 6u, 18u);
        app.Until(() => app.Keep.Below("EvtChestBtn") is { ActiveInTree: true });
        Assert.Equal("15", app.Keep.Below("GridChest")!.Below("LabelItemNum")!.Get<Text>()!.Words);                 // what was in it is what was taken
        // Another screen is opened over the tasks and closed again; coming back may not play the
        // opening of the chest a second time.
        UISettingSystem.Instance.OpenUI();
        app.Wait(0.5);
        UISettingSystem.Instance.CloseUI();
        app.Wait(0.1);
        Assert.False(app.Keep.Find<UITaskCtrl>()!.TweenChest.Playing);   // it is open already
        app.Tap("EvtChestBtn");
        Assert.Equal((false, 0), (app.Keep.Below("WidgetChest")!.Active, app.Keep.Find<UITaskCtrl>()!.SliderChapter.Value));       // also when the last one was still filling

        // There is no chapter 99, which stands for the end of them all: the chapter is null, and
        // the screen has to do without it.
        Player.OnChangeChapterID(99);
        Tasks.InitCurTaskInfo();
        EventDispatcher.TriggerEvent(EventEnum.TaskDataChanged);
        Assert.Equal((true, null, "Nothing right now"), (Tasks.IsAllTaskFinished(), Tasks.GetChapterInfo(), Says(app, "LabelTaskTarget")));
        Assert.Contains("8 rooms with a light on", Says(app, "LabelClosing"));   // over the empty list
    }

    /// <summary>
    /// In most conditions the first number is how many are wanted and the second the level they
    /// need; for type 2 it is the map. The count may go beyond the wish, as in type 8, where two
    /// people reach level 4 and one is enough. A condition with a part missing, an empty one and an
    /// unknown type count as 0 and don't throw.
    /// </summary>
    [Theory]
    [InlineData(2, "7", 0)]
    [InlineData(2, "101", 1)]
    [InlineData(3, "2", 2)]
    [InlineData(4, "2-3", 1)]
    [InlineData(5, "3-2", 3)]
    [InlineData(6, "2-3-300", 2)]
    [InlineData(7, "1-2", 1)]
    [InlineData(8, "1-4", 2)]
    [InlineData(9, "1-4", 0)]
    [InlineData(6, "2-3", 0)]
    [InlineData(4, "", 0)]
    [InlineData(77, "1", 0)]
    public void Every_kind_of_task_counts_what_it_asks_for(uint type, string condition, long done)
    {
        using var app = Captain.Aboard();
        Player.OnExploreMapFinish(101, true);
        var roles = Player.GetAllSavedRoleData();
        (roles[0].RoleLevel, roles[0].PassiveSkillLevel, roles[0].ActiveSkillLevel, roles[0].FightAttrLevel) = (3, [2, 2, 2, 1], 2, 4);
        roles.Add(new(true, 101, 2) { FightAttrLevel = 5 });
        // With level 9 and fight level 5 this one would raise the results of types 3, 4 and 8 if
        // people outside were counted.
        roles.Add(new(false, 201, 9) { FightAttrLevel = 5 });            // still waits outside
        // The roles were put straight into the saved list, so the list of those on board has to be
        // made anew.
        Player.RefreshHasRoleData();
        Player.GetAllSavedRoomData().AddRange([new(300, 3, 2, 1, 5), new(300, 2, 3, 2, 3), new(400, 3, 1, 3, 3)]);
        var quest = new RecordQuest { QuestType = type, QuestCondition = condition };
        Assert.Equal(done, Tasks.GetTaskProgress(quest).Done);
        // The test for done > 0 comes first, so the empty condition is never parsed as a number.
        // Type 2 is finished at 1, because its number 101 names a map and not an amount.
        Assert.Equal(done > 0 && done >= int.Parse(condition.Split('-')[0]) || type == 2 && done == 1, Tasks.IsTaskFinished(quest));
    }

    [Theory]
    [InlineData(6, "1-1-200", "ConstructList")]            // build one
    [InlineData(6, "1-1-103", "ConstructList")]            // also when there is one
    [InlineData(6, "1-2-103", "FightReady")]               // raise this one
    [InlineData(6, "2-1-600", "ConstructList")]
    [InlineData(4, "1-9", "ConstructList")]                // nowhere to train yet
    [InlineData(3, "5", "Chart")]                          // people are found on the way
    public void The_way_to_a_task_is_shown(uint type, string condition, string place)
    {
        using var app = Stage.Ship();
        UITaskSystem.Instance.OpenUI();
        app.Wait(0.5);
        // The way is shown first and the task screen closed after it, so closing may not undo what
        // was opened or selected.
        Tasks.GotoTask(new() { QuestType = type, QuestCondition = condition });
        UITaskSystem.Instance.AnimCloseUI();
        app.Wait(1);
        // Looks for the list of rooms to build first, then for the chart, and last for the
        // selected room; an empty string means that the way led nowhere.
        Assert.Equal(place, UIConstrctListSystem.Instance.IsUIOpend() ? "ConstructList" : UIExploreWorldSystem.Instance.IsUIOpend() ? "Chart" : MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom()?.RoomType.ToString() ?? "");
        Assert.False(UITaskSystem.Instance.IsUIOpend());
    }

    [Fact]
    public void A_task_for_lessons_leads_to_whoever_still_has_to_learn()
    {
        // Filled by the function below, which changes the account before the ship starts, so it
        // holds the pupils only once Stage.Ship has returned.
        uint[] pupils = [];
        using var app = Stage.Ship(null, account =>
        {
            Voyage.Full(account);
            int second = Array.FindIndex(account.RoomData, room => room.RoomType == (uint)ERoomType.Library);
            var school = account.RoomData[second];
            // The library becomes a second training room and keeps its person, so that there are
            // two rooms to choose from.
            account.RoomData[second] = Voyage.Room((uint)ERoomType.Training, 1, 9, 3);
            account.RoomData[second].HasRoleList[0] = school.HasRoleList[0];
            pupils = [.. account.RoomData.Where(room => room.RoomType == (uint)ERoomType.Training).Select(room => room.HasRoleList[0])];
        });
        foreach (uint behind in pupils)
        {
            // One pupil is a level short and everybody else has reached 9. Both pupils get their
            // turn, so always choosing the same training room would fail once.
            foreach (var role in Player.GetAllSavedRoleData()) role.RoleLevel = role.RoleID == behind ? 8u : 9;
            Tasks.GotoTask(new() { QuestType = (uint)ETaskType.RoleLevelNum, QuestCondition = "5-9" });
            Assert.Contains(behind, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom()!.GetHasInDwellers()!);
        }
        // Without two pupils the loop would have proved too little, or with none nothing at all.
        Assert.Equal(2, pupils.Length);
    }
}
