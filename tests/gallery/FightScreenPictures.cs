/*
 * Walks one account through the screens around a fight and saves them: charts, alarm map, choice
 * of the team, the fight itself and its outcomes. Progress is written straight into
 * MainDataManager and RoomUpdateSystem between the pictures, so the order counts: a later chart
 * shows what the steps before it have finished.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The road from the ship into a fight and back, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class FightScreenPictures
{
    [Theory, InlineData(1280, 720, ELanguageType.Lan_English), InlineData(1024, 768, ELanguageType.Lan_Chinese)]
    public void Into_a_fight_and_back(int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), account =>
        {
            Voyage.Full(account);
            if (width == 1024) Array.Find(account.RoomData, room => room.RoomType == (uint)ERoomType.FightReady)!.RoomLevel = 2;           // a place that is not there yet
        }, language);
        string end = width == 1280 ? "" : "_chinese_1024";
        void Show(string name, double wait = 1) { app.Wait(wait); app.Save(name + end); }
        Battle.Prepare(110);
        MainDataManager.Instance.SetFightSpeed(2);
        // Three crew members take the indexes 0, 1 and 2 of the team before the team screens and
        // the fight are opened.
        MainSceneSystem.Instance.GetDwellerByRoleID(201)!.PropFighterIdx = 0;
        MainSceneSystem.Instance.GetDwellerByRoleID(301)!.PropFighterIdx = 1;
        MainSceneSystem.Instance.GetDwellerByRoleID(101)!.PropFighterIdx = 2;

        foreach (uint map in (uint[])[101, 102, 103]) MainDataManager.Instance.OnExploreMapFinish(map, true);
        UIExploreWorldSystem.Instance.OpenUI();
        Show("UIDuplicateMap");
        UIExploreWorldSystem.Instance.CloseUI();
        // The rest of region 1 is finished only after the first chart was saved, so the two
        // pictures show it with 3 and with 10 finished places.
        foreach (uint map in (uint[])[104, 105, 106, 107, 108, 109, 110]) MainDataManager.Instance.OnExploreMapFinish(map, true);
        UIExploreWorldSystem.Instance.OpenUI();
        app.Wait(1);
        UIExploreWorldSystem.Instance.GetFirstWorldMap()!.Click!(null!);
        Show("UIDuplicateMap_end");
        UIExploreWorldSystem.Instance.CloseUI();
        UIFighterSelectSystem.Instance.OpenUIByMap(TableHelper.GetMapDataRecord(111));
        Show("UIBattleArray_deep");
        UIFighterSelectSystem.Instance.CloseUI();
        RoomUpdateSystem.Instance.RefreshAllAlarmMapData();
        // The removal names no map itself and follows the setting of an index, so the two calls
        // belong together, here and in the loop further down.
        RoomUpdateSystem.Instance.SetAlarmMapIndex(4);
        RoomUpdateSystem.Instance.RemoveAlarmMapData();
        UIExploreAlarmSystem.Instance.OpenUI();
        Show("UIDuplicateMapAlarm");
        UIExploreAlarmSystem.Instance.CloseUI();
        // Finishes the maps of all worlds that are still open; Except leaves out those already on
        // the finished list. Together with the removal of the alarm maps in the next line this
        // prepares the peaceful chart.
        foreach (var map in TableManager.sTableMapWorld.AllMapWorldRecord.SelectMany(world => world.GetMaps()).Except(MainDataManager.Instance.GetExploreMapIdList())) MainDataManager.Instance.OnExploreMapFinish(map, false);
        for (int i = 0; i < RoomUpdateSystem.MAX_ALARM_MAP_NUM; i++) { RoomUpdateSystem.Instance.SetAlarmMapIndex(i); RoomUpdateSystem.Instance.RemoveAlarmMapData(); }
        UIExploreWorldSystem.Instance.OpenUI();
        Show("UIDuplicateMap_peace", 2);
        UIExploreWorldSystem.Instance.CloseUI();

        UIFighterSelectSystem.Instance.OpenUIByMap(TableHelper.GetMapDataRecord(110));
        Show("UIBattleArray");
        app.Tap("EvtHeroItem");
        Show("UIBattleArray_crew");
        UIFighterSelectSystem.Instance.CloseUI();

        var scene = app.Goto(110);
        app.UntilFirstBlow(scene);
        Show("UIMainFight");
        foreach (var fighter in scene.SimpleMainTeam!.GetAllFighter().Take(1)) fighter.AddAngerValue(100000);
        Show("UIMainFight_power", 0.4);
        scene.LeaveFight();
        Show("UIFightDefeat");
        UIFightDefeatSystem.Instance.CloseUI();
        // The fight was left before it was won, so success is set by hand before the victory
        // screen opens.
        scene.IsFightSucess = true;
        UIFightClearingSystem.Instance.OpenUI();
        Show("UIFightVictory", 3);
        UIFightClearingSystem.Instance.CloseUI();
        UIFightGoOnSystem.Instance.OpenUI();
        Show("UIFightGoOn");
    }
}
