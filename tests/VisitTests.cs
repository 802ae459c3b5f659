/*
 * Checks how the six places for visiting maps in RoomUpdateSystem fill and empty: by time away, by
 * an engine upgrade, and by the bell, which costs 10 energy. Each test shapes the account in the
 * save callback, before the ship is loaded, and then reads the list of places. A place is empty
 * when its AlarmMapID is 0, and emptying one does not shift the others.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Strays that come to the ship by themselves, or because a bell calls them.</summary>
public class VisitTests
{
    /// <summary>How long the captain was away, how many maps lay there before, and how many there are now.</summary>
    [Theory, InlineData(0.1, 0, 0), InlineData(1.01, 0, 1), InlineData(4, 0, 4), InlineData(4, 4, 6), InlineData(24 * 365, 0, 6), InlineData(-24 * 365, 2, 2)]
    public void Strays_find_the_ship_one_by_one_while_nobody_plays(double hours, int before, int after)
    {
        // One visitor comes for each full 3600 seconds away, up to six: 1.01 hours bring one, and
        // 4 hours with four already there stop at six. A negative time means the clock was set
        // back; then nobody comes and nobody is lost.
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            var main = account.MainData;
            Array.Find(account.RoomData, room => room.RoomType == 104)!.RoomLevel = 2;
            (main.TrunkMapId, main.AlarmMapTimestamp, main.AlarmRefreshTime) = (105, GameTimeSystem.GetCurTimestamp() - (long)(hours * 3600), 3600);
            // Fills the first places with the maps 21, 22 and so on, and leaves the rest empty.
            main.AlarmMapGroup = [.. Enumerable.Range(0, 6).Select(i => i < before ? new DBAlarmMapData { AlarmMapID = 21 + (uint)i, RealMapID = 101, ToUseMapResName = "RuQinScene21:RuQinScene21" } : new())];
        });
        app.Wait(1.1);
        var maps = RoomUpdateSystem.Instance.GetAlarmMapRefreshList();
        Assert.Equal(after, maps.Count(map => map.AlarmMapID != 0));
        foreach (var (i, map) in maps.Index())
            if (map.AlarmMapID != 0) Assert.Equal((21u + (uint)i, 10u), (map.AlarmMapID, TableHelper.GetMapDataRecord(map.AlarmMapID)!.LevelType));
        // The time left stays within one interval even after a year away or a clock set back.
        Assert.InRange(RoomUpdateSystem.Instance.GetAlarmLastTime(), 0, 3600);
    }

    /// <summary>Six at once when the engine is heard for the first time; afterwards one by one, as there is room for them.</summary>
    [Fact]
    public void A_louder_engine_calls_strays()
    {
        using var app = Stage.Ship(save: account => { Voyage.Late(account); account.MainData.TrunkMapId = 105; });
        var (visits, engine) = (RoomUpdateSystem.Instance, Voyage.At(4, 3));
        // Starts and finishes the upgrade at once, then gives the visits time to react.
        void Upgrade() { engine.StartUpgrade(); engine.SetUpgradeFinish(); app.Wait(1.5); }
        app.Wait(1.5);
        // Before the first upgrade there are no visitors and no countdown.
        Assert.Equal((0, 0), (visits.AlarmCount, visits.GetAlarmLastTime()));
        Upgrade();
        Assert.Equal((2u, 6), (engine.RoomLevel, visits.AlarmCount));
        // RemoveAlarmMapData works on the place chosen here. The second call finds it empty and
        // must not lower the count again.
        visits.SetAlarmMapIndex(2);
        visits.RemoveAlarmMapData();
        visits.RemoveAlarmMapData();                       // that one has gone already
        Assert.Equal((5, 0u, true), (visits.AlarmCount, visits.GetAlarmMapRefreshList()[2].AlarmMapID, visits.GetAlarmLastTime() > 0));
        Upgrade();
        // Reaching the next level does not call six again; the gap waits for the countdown.
        Assert.Equal(5, visits.AlarmCount);
    }

    /// <summary>
    /// With all six places taken the bell does not even ask. With a gap it asks, and it takes its
    /// price only if the gap is still there when the player confirms.
    /// </summary>
    [Fact]
    public void The_bell_sends_nobody_away()
    {
        using var app = Stage.Ship(save: account => { Voyage.Full(account); (account.MainData.ExploreMapId, account.MainData.TrunkMapId, account.MainData.EnergyNum) = ([101], 101, 50); });
        RoomUpdateSystem.Instance.RefreshAllAlarmMapData();
        UIExploreAlarmSystem.Instance.OpenUI();
        app.Wait(1);
        app.Tap("EvtRefreshBtn");
        app.Wait(0.5);
        Assert.False(UIMessageBoxSystem.Instance.IsUIOpend());
        // In the first round the gap is filled before the confirmation, so the energy stays at 50.
        // In the second the bell fills it and 40 are left. The rounds share one ship, so their
        // order matters.
        foreach (var (comes, left) in new[] { (true, 50u), (false, 40u) })              // somebody may come by himself while the bell asks for its price
        {
            RoomUpdateSystem.Instance.SetAlarmMapIndex(2);
            RoomUpdateSystem.Instance.RemoveAlarmMapData();
            app.Tap("EvtRefreshBtn");
            app.Wait(0.5);
            if (comes) RoomUpdateSystem.Instance.AddAlarmMapData();
            app.Tap("EvtDoubleConfirm");
            app.Wait(0.5);
            Assert.True(RoomUpdateSystem.Instance.IsFullAlarm());
            Assert.Equal(left, MainDataManager.Instance.EnergyNum);
        }
    }

    [Fact]
    public void The_bell_calls_six_visitors_for_its_price()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Full(account);
            Array.Find(account.RoleData, role => role.RoleID == 301)!.FighterIndex = 1;
            (account.MainData.TrunkMapId, account.MainData.ExploreMapId) = (103, [101, 102, 103]);
        });
        var data = MainDataManager.Instance;
        int Visitors() => RoomUpdateSystem.Instance.GetAlarmMapRefreshList().Count(map => map.AlarmMapID != 0);
        UIExploreAlarmSystem.Instance.OpenUI();
        app.Wait(1);
        // Counted rather than assumed, since the first ring is only compared with it.
        int before = Visitors();
        void Ring()
        {
            app.Tap("EvtRefreshBtn");
            app.Wait(0.5);
            app.Tap("EvtDoubleConfirm");
            app.Wait(0.5);
        }
        // Emptied first, so that the energy is exactly 9, one short of the price.
        data.SubEnergy(data.EnergyNum);
        data.AddEnergy(9);
        Ring();
        Assert.Equal((9u, before), (data.EnergyNum, Visitors()));
        data.AddEnergy(1);
        Ring();
        Assert.Equal((0u, 6), (data.EnergyNum, Visitors()));
        // With six places full no countdown is shown.
        Assert.False(app.Keep.Below("WidgetRefreshTime")!.Active);       // nobody else is on the way

        // The fourth item is place 3 and so map 21 + 3 = 24, the scene checked below.
        app.Tap(app.Keep.Below("GridMap")!.Children[3].Get<UIExploreAlarmItem>()!.EvtExploreMapItem);
        app.Wait(0.6);
        app.Tap("EvtFightBtn");
        app.Until(() => MainSceneSystem.Instance.IsInFightScene() && MainSceneSystem.Instance.IsInState("Running"));
        var scene = MainSceneSystem.Instance.GetCurFightScene()!;
        Assert.Equal(24u, scene.SceneID);
        // The victory is set by hand; only what follows it is tested.
        scene.IsFightSucess = true;
        scene.LeaveFight();
        app.Until(() => UIFightClearingSystem.Instance.State == EUIState.Open);
        // Winning empties the place that was fought in and no other.
        Assert.Equal([3], Enumerable.Range(0, 6).Where(i => RoomUpdateSystem.Instance.GetAlarmMapRefreshList()[i].AlarmMapID == 0));
    }
}
