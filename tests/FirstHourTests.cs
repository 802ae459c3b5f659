using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>After the guide the task list leads: a captain who does what stands there gets on.</summary>
public class FirstHourTests
{
    static MainSceneSystem Scene => MainSceneSystem.Instance;

    /// <summary>Taps the button of a screen that may refuse.</summary>
    static void Press(App app, UISystemBase screen, Func<Button?> button)
    {
        app.Wait(0.5);
        if (button() is { } found) app.Tap(found);
        app.Wait(0.1);
        screen.CloseUI();
        app.Wait(0.1);
    }

    /// <summary>Towards so many rooms of a level: builds, upgrades, or does first what that needs.</summary>
    static void Want(App app, ERoomType type, uint level, uint count)
    {
        if (Scene.GetRoomCount(type, level) >= count || Scene.GetUpgradingRoom()!.Count >= MainDataManager.Instance.BuildingList) return;
        if (Scene.GetRoomCount(type, 0) < count)
        {
            var data = ConstructData.All().First(data => data.record.GetRoomType() == type);
            if (!data.IsOpen) { Want(app, ERoomType.Overseer, data.unlockLevel, 1); return; }
            if (!BagSystem.Instance.IsHasEnoughItem(data.buildCostId, data.buildCostNum)) return;
            var place = ConstructionSystem.Instance.ShowActiveBuildZones(data.record)[0].ToBuildGridCell!;
            ConstructionSystem.Instance.HideActiveBuildZones();
            MainDataManager.Instance.SubItem(data.buildCostId, data.buildCostNum);
            ConstructionSystem.Instance.AddRoomByBuild(type, place.Row, place.Col);
            return;
        }
        var room = Scene.GetRoomsListByType(type)!.Where(room => room.RoomLevel < level && !room.IsUpgrading()).MinBy(room => room.RoomLevel);
        if (room == null) return;
        if (room.GetUpgradeCondition()?.Find(needed => !needed.IsMet) is { RoomNum: > 0 } first) { Want(app, (ERoomType)first.RoomType, first.RoomLevel, first.RoomNum); return; }
        if (room.GetUpgradeCost()?.Exists(cost => !BagSystem.Instance.IsHasEnoughItem(cost.ItemId, cost.ItemNum)) == true) return;
        UIRoomUpgradeSystem.Instance.OpenUIbyRoom(room);
        Press(app, UIRoomUpgradeSystem.Instance, UIRoomUpgradeSystem.Instance.GetUpgradeBtn);
    }

    static void Win(App app, uint map, Action<string> tell)
    {
        uint places = ((FightReadyRoom)Scene.GetRoomsListByType(ERoomType.FightReady)![0]).GetFighterNum(), place = 0;
        var crew = Scene.GetCrew().ToList();
        if (crew.Exists(one => !one.IsHpFull() || one.IsUpgrading()) || MainDataManager.Instance.MetalNum < TableHelper.GetMapDataRecord(map)!.MapCost) return;
        foreach (var one in crew) one.PropFighterIdx = 0;
        foreach (var one in crew.OrderByDescending(one => one.GetCurLevel()).Take((int)places)) one.PropFighterIdx = ++place;
        var scene = app.Goto(map);
        app.Fight(scene, 200);
        if (scene.Result == EFightResult.None) scene.LeaveFight();       // neither side gets anywhere
        tell($"map {map}: {scene.Result}");
        string button = scene.Result == EFightResult.Victory ? "EvtConfirmBtn" : "EvtExitBtn";
        app.Until(() => app.Keep.Below(button) is { ActiveInTree: true });
        app.Wait(3);
        app.Tap(button);
        app.Until(() => Scene.IsInHomeScene() && Scene.IsInState("Running"));
        app.Wait(2);
    }

    /// <summary>Everything that the task list asks for and that can be done now.</summary>
    static void Turn(App app, Action<string> tell)
    {
        Beginner.Play(app);                                // a new kind of room is explained
        for (; UIMessageBoxSystem.Instance.GetComfirmBtn() is { } yes; app.Wait(0.5)) app.Tap(yes);          // "the stores cannot hold it all": so be it
        foreach (var room in Scene.GetAllRoomsList()!.ToArray())
        {
            if (room.IsRoomProduceIconShow()) room.OnRoomClick();
            if (room.IsUpgrading() && room.GetUpgradeLastTime() <= 60) room.SetUpgradeFinish();
        }
        foreach (var one in Scene.GetAllDwellerActor()!.ToArray())
        {
            if (!one.PropIsHas && Scene.GetAllRoomsList()!.Find(room => room is ProductionRoom && room.CanAddDweller(one) && room.TryAssignDweller(one, 0)) != null) tell($"{one.RoleID} joins");
            else if (!one.PropIsHas) Want(app, ERoomType.LivingRoom, 1, Scene.GetRoomCount(ERoomType.LivingRoom, 1) + 1);
            if (one.IsUpgrading() && one.GetUpgradeTotalTime() - one.GetUpgradeUseTime() <= 60) one.SetUpgradeFinish();
        }
        var tasks = TaskManager.Instance;
        foreach (var quest in tasks.GetCurTaskList().Append(tasks.GetChapterInfo()!).ToArray())
        {
            if (tasks.IsTaskFinished(quest)) { tasks.GetAward(quest); tell($"task {quest.QuestID}"); continue; }
            switch ((ETaskType)quest.QuestType, quest.GetCondition())
            {
                case (ETaskType.BuildLevelNum, [var count, var level, var type]): Want(app, (ERoomType)type, level, count); break;
                case (ETaskType.ExploreMap, [var map]):
                    Win(app, Enumerable.Range(1, 5).SelectMany(world => Enumerable.Range(world * 100 + 1, 10)).Select(id => (uint)id).First(id => !MainDataManager.Instance.GetExploreMapIdList().Contains(id)), tell);
                    break;
            }
        }
        Want(app, ERoomType.Training, 2, 1);
        if (Scene.GetRoomsListByType(ERoomType.Training) is [var hall, ..])
            foreach (var one in Scene.GetAllDwellerActor()!.Where(one => one.PropIsHas).OrderBy(one => one.GetCurLevel()).Take(1).ToArray())
            {
                if (one.WorkingRoom != hall) { hall.TryAssignDweller(one, 1); app.Wait(15); }
                var lesson = new DwellerLesson(one, EUpgradeTarget.Role);
                if (one.WorkingRoom == hall && lesson.Refusal() == 11124) Want(app, ERoomType.Training, hall.RoomLevel + 1, 1);
                if (one.WorkingRoom != hall || lesson.Refusal() != 0) continue;
                UIDwellerUpgradeSystem.Instance.OpenUI(lesson);
                Press(app, UIDwellerUpgradeSystem.Instance, UIDwellerUpgradeSystem.Instance.GetDwellerUpgradeBtn);
            }
    }

    [Fact, Trait("Category", "Slow")]
    public void The_task_list_leads_through_the_first_forty_minutes()
    {
        using var app = Stage.Ship(guide: true);
        Beginner.Play(app);
        app.Host.Time = app.Host.Time.AddMinutes(7);       // people read slower than tests
        var start = app.Host.Time.AddMinutes(-9);
        var said = new List<string>();
        void Tell(string what) => said.Add($"{(app.Host.Time - start).TotalMinutes:0}: {what}");

        while ((app.Host.Time - start).TotalMinutes < 40)
        {
            for (int i = 0; i < 10; i++) app.Step(1);
            Turn(app, Tell);
        }
        Assert.True(MainDataManager.Instance.GetChapterId() == 3 && new uint[] { 61, 62 }.All(MainDataManager.Instance.GetChapterTaskId().Contains), string.Join(", ", said));      // scrap room, and an engine that brings visitors
    }

    /// <summary>An hour or so every day, with a look round every few minutes; nights are leapt over.</summary>
    [Fact, Trait("Category", "Slow")]
    public void Two_weeks_on_board_leave_nobody_stuck_and_nothing_behind()
    {
        using var app = Stage.Ship(guide: true);
        var trouble = Stage.Trouble();
        Beginner.Play(app);
        var said = new List<string>();
        var still = new Dictionary<uint, (Vector3 At, int Turns)>();
        long memory = 0;
        for (int day = 1; day <= 14; day++)
        {
            for (int turn = 0; turn < 25; turn++)
            {
                for (int i = 0; i < 300; i++) app.Step(0.1);
                app.Host.Time = app.Host.Time.AddMinutes(2.5);
                Turn(app, what => said.Add($"day {day}: {what}"));
                foreach (var one in Scene.GetAllDwellerActor()!)
                {
                    var (at, turns) = still.GetValueOrDefault(one.RoleID);
                    still[one.RoleID] = one.IsInState(ECharacterState.Moving) && one.PropPosition == at ? (at, turns + 1) : (one.PropPosition, 0);
                    Assert.True(turns < 5, $"{one.RoleID} is stuck at {at} on day {day}");
                }
                var stores = MainDataManager.Instance;
                foreach (var item in new[] { EItemType.Power, EItemType.Food, EItemType.Water, EItemType.Metal })
                    Assert.InRange(BagSystem.Instance.GetItemCountById((uint)item), 0u, Math.Max(stores.GetItemMaxNum(item), 2000u));
            }
            app.Host.Time = app.Host.Time.AddHours(22.5);
            GC.Collect();
            if (day == 4) memory = GC.GetTotalMemory(true);
        }
        Assert.Empty(trouble);
        Assert.InRange(GC.GetTotalMemory(true) - memory, long.MinValue, 20_000_000);
        Assert.True(MainDataManager.Instance.GetChapterId() >= 4, $"chapter {MainDataManager.Instance.GetChapterId()}: {string.Join(", ", said.TakeLast(30))}; {string.Join(", ", Scene.GetAllDwellerActor()!.Select(one => $"{one.RoleID} level {one.GetCurLevel()}"))}");
    }
}
