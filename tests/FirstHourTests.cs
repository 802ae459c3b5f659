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
        var crew = MainDataManager.Instance.GetHasRoleData().Select(Scene.GetDwellerByRoleID).OfType<DwellerActor>().ToList();
        if (crew.Exists(one => !one.IsHpFull() || one.IsUpgrading()) || MainDataManager.Instance.MetalNum < TableHelper.GetMapDataRecord(map)!.MapCost) return;
        foreach (var one in crew) one.PropFighterIdx = 0;
        foreach (var one in crew.OrderByDescending(one => one.GetCurLevel()).Take((int)places)) one.PropFighterIdx = ++place;
        var scene = app.Goto(map);
        app.Fight(scene, 200);
        tell($"map {map}: {scene.Result}");
        string button = scene.Result == EFightResult.Victory ? "EvtConfirmBtn" : "EvtExitBtn";
        app.Until(() => app.Keep.Below(button) is { ActiveInTree: true });
        app.Wait(3);
        app.Tap(button);
        app.Until(() => Scene.IsInHomeScene() && Scene.IsInState("Running"));
        app.Wait(2);
    }

    [Fact, Trait("Category", "Slow")]
    public void The_task_list_leads_through_the_first_forty_minutes()
    {
        using var app = Stage.Ship(guide: true);
        GuideTests.Play(app, () => GuideTests.Step == 0);
        app.Host.Time = app.Host.Time.AddMinutes(7);       // people read slower than tests
        var start = app.Host.Time.AddMinutes(-9);
        var said = new List<string>();
        void Tell(string what) => said.Add($"{(app.Host.Time - start).TotalMinutes:0}: {what}");

        while ((app.Host.Time - start).TotalMinutes < 40)
        {
            for (int i = 0; i < 10; i++) app.Step(1);
            foreach (var room in Scene.GetAllRoomsList()!.ToArray())
            {
                if (room.IsRoomProduceIconShow()) room.OnRoomClick();
                if (room.IsUpgrading() && room.GetUpgradeLastTime() <= 60) room.SetUpgradeFinish();
            }
            foreach (var one in Scene.GetAllDwellerActor()!.ToArray())
            {
                if (!one.PropIsHas && Scene.GetAllRoomsList()!.Find(room => room is ProductionRoom && room.CanAddDweller(one) && room.TryAssignDweller(one, 0)) != null) Tell($"{one.RoleID} joins");
                else if (!one.PropIsHas) Want(app, ERoomType.LivingRoom, 1, Scene.GetRoomCount(ERoomType.LivingRoom, 1) + 1);
                if (one.IsUpgrading() && one.GetUpgradeTotalTime() - one.GetUpgradeUseTime() <= 60) one.SetUpgradeFinish();
            }
            var tasks = TaskManager.Instance;
            foreach (var quest in tasks.GetCurTaskList().Append(tasks.GetChapterInfo()!).ToArray())
            {
                if (tasks.IsTaskFinished(quest)) { tasks.GetAward(quest); Tell($"task {quest.QuestID}"); continue; }
                switch ((ETaskType)quest.QuestType, quest.GetCondition())
                {
                    case (ETaskType.BuildLevelNum, [var count, var level, var type]): Want(app, (ERoomType)type, level, count); break;
                    case (ETaskType.ExploreMap, [var map]):
                        Win(app, Enumerable.Range(101, 10).Select(id => (uint)id).First(id => !MainDataManager.Instance.GetExploreMapIdList().Contains(id)), Tell);
                        break;
                }
            }
            Want(app, ERoomType.Training, 2, 1);
            if (Scene.GetRoomsListByType(ERoomType.Training) is [var hall, ..])
                foreach (var one in Scene.GetAllDwellerActor()!.Where(one => one.PropIsHas).OrderBy(one => one.GetCurLevel()).Take(1).ToArray())
                {
                    if (one.WorkingRoom != hall) { hall.TryAssignDweller(one, 1); app.Wait(15); }
                    var lesson = new DwellerLesson(one, EUpgradeTarget.Role);
                    if (one.WorkingRoom != hall || lesson.Refusal() != 0) continue;
                    UIDwellerUpgradeSystem.Instance.OpenUI(lesson);
                    Press(app, UIDwellerUpgradeSystem.Instance, UIDwellerUpgradeSystem.Instance.GetDwellerUpgradeBtn);
                }
        }
        Assert.True(MainDataManager.Instance.GetChapterId() == 3 && new uint[] { 61, 62 }.All(MainDataManager.Instance.GetChapterTaskId().Contains), string.Join(", ", said));      // scrap room, and an engine that brings visitors
    }
}
