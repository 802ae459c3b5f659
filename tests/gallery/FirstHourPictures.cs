/*
 * Plays through the early time of an account in one session and saves a picture at each station.
 * The steps build on each other: maps are finished, rooms are built, and a kitchen is then
 * selected, opened and upgraded. Station lets time pass before it saves, so a screen has to be
 * opened before the call and closed after it.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What a new captain meets after the guide, and its great moments, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class FirstHourPictures
{
    [Theory, InlineData(1280, 720, ELanguageType.Lan_English), InlineData(1920, 1080, ELanguageType.Lan_Chinese)]
    public void After_the_guide(int width, int height, ELanguageType language)
    {
        string end = width == 1280 ? "" : "_chinese_1920";
        using var app = Stage.Ship(Stage.Window(width, height), language: language, atLogin: null);
        void Station(string name, double after = 1)
        {
            // Time passes in steps of a tenth of a second: an after of 1 gives ten steps, 0.3
            // gives three.
            for (int i = 0; i < after * 10; i++) app.Step(0.1);
            app.Save("Hour_" + name + end);
        }
        Station("start");
        MainSceneSystem.Instance.CreatWaitDweller(101);
        Station("newcomer");
        foreach (uint map in (uint[])[101, 102]) MainDataManager.Instance.OnExploreMapFinish(map, true);
        foreach (var (type, column) in new[] { (ERoomType.Geothermal, 3), (ERoomType.Geothermal, 4), (ERoomType.Kitchen, 5) })
        {
            // The result may be null and is then passed over here, but further down the first
            // kitchen is taken by index, so one must exist by then.
            var room = ConstructionSystem.Instance.AddRoomByBuild(type, 2, column);
            app.Wait(1);
            room?.SetUpgradeFinish();
            app.Wait(2);
        }
        Station("joined", 0.5);
        Voyage.Dweller(101).PropIsHas = true;
        MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0].RoomLevel = 2;
        MainSceneSystem.Instance.GetRoomsListByType(ERoomType.FightReady)![0].RoomLevel = 2;
        var kitchen = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0];
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(kitchen);
        Station("room");
        UIRoomInfoSystem.Instance.OpenUIbyRoom(kitchen);
        Station("room_info");
        app.Tap(UIRoomInfoSystem.Instance.GetFirstWorker()!);
        Station("room_crew");
        UIRoomInfoSystem.Instance.CloseUI();
        foreach (var type in (ERoomType[])[ERoomType.Kitchen, ERoomType.Overseer, ERoomType.FightReady])
        {
            UIRoomUpgradeSystem.Instance.OpenUIbyRoom(MainSceneSystem.Instance.GetRoomsListByType(type)![0]);
            Station("upgrade_" + type);
            UIRoomUpgradeSystem.Instance.CloseUI();
        }
        // The kitchen has been selected since the room picture; the selection is taken back before
        // the building list opens.
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(null);
        UIConstrctListSystem.Instance.OpenUI();
        Station("build");
        UIConstrctListSystem.Instance.CloseUI();
        app.Wait(1);
        app.Tap("EvtAddBuildingList");
        Station("builder");
        UIMessageBoxSystem.Instance.CloseUI();
        UIDwellerSettingSystem.Instance.OpenUI();
        Station("jobs");
        UIDwellerSettingSystem.Instance.CloseUI();
        UIExploreWorldSystem.Instance.OpenUI();
        Station("chart");
        UIExploreWorldSystem.Instance.CloseUI();
        UITaskSystem.Instance.OpenUI();
        app.Wait(1);
        var tasks = TaskManager.Instance;
        // The quests of chapter 1 are marked except the one that closes the chapter. Then the task
        // info is set up again and the change is announced, in this order, so that listeners find
        // the new state.
        foreach (var quest in TableHelper.GetTaskByChapter(1)) if (quest.QuestType != (uint)ETaskType.ChapterFinish) MainDataManager.Instance.OnChangeTaskID(quest.QuestID);
        tasks.InitCurTaskInfo();
        EventDispatcher.TriggerEvent(EventEnum.TaskDataChanged);
        Station("chapter");
        tasks.GetAward(tasks.GetChapterInfo()!);
        // The award was taken just before, so this catches the chest after 0.3 seconds, and the
        // next line after 3 more.
        Station("chest_closed", 0.3);
        Station("chest", 3);
    }
}
