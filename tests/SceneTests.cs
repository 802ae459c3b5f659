/*
 * Drives MainSceneSystem through changes of map in a running app and checks where the player ends
 * up and what remains. GotoScene merely starts a change, so a test steps the app on with Arrive,
 * or for a fixed time, before it looks. Some tests spoil a table record or add a room that throws,
 * to see that the fault stays where it arose. Map and room systems are reached through static
 * instances, so the app is created first.
 */
using System.Runtime.CompilerServices;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>From map to map, also when something is wrong with them.</summary>
public class SceneTests
{
    static MainSceneSystem Scenes => MainSceneSystem.Instance;
    /// <summary>
    /// Both halves are needed: the scene's number alone does not say that its loading is over.
    /// </summary>
    static void Arrive(App app, uint map) => app.Until(() => Scenes.GetCurScene()!.SceneID == map && Scenes.IsInState("Running"));

    [Fact]
    public void Ten_voyages_leave_nothing_behind()
    {
        using var app = Stage.Ship();
        (int Nodes, int Routines, int Touchable, int Bundles) Left()
        {
            app.Wait(40);                                  // bundles without users close
            static int Count(Node node) => 1 + node.Children.Sum(Count);
            return (Count(app.Keep) + Count(app.Scene), app.Routines.Count, InputSystem.Instance.WidgetHelper.Count, app.Assets.Bundles.Count());
        }
        void Voyage()
        {
            Scenes.GotoScene(MainSceneSystem.cLoginSceneID);
            Arrive(app, MainSceneSystem.cLoginSceneID);
            Assert.Equal(0, InputSystem.Instance.WidgetHelper.Count);
            Scenes.GotoScene(MainSceneSystem.cMainCityID);
            Arrive(app, MainSceneSystem.cMainCityID);
        }
        // Only asked whether it still exists: nothing here may hold it.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Ship() => new(app.Scene);
        // The first voyage fills what is made once and kept; the count after it is the measure for
        // the nine that follow.
        Voyage();
        var (first, ship) = (Left(), Ship());
        for (int i = 0; i < 9; i++) Voyage();
        Assert.Equal(first, Left());
        // Gives the collector up to 50 tries of 20 ms, about a second, and stops as soon as the
        // scene is gone.
        for (int i = 0; i < 50 && ship.IsAlive; i++) { GC.Collect(); GC.WaitForPendingFinalizers(); Thread.Sleep(20); }       // others run beside it
        Assert.False(ship.IsAlive);
    }

    sealed class Broken : Room { public override void RunFrame() => throw new InvalidOperationException("a room that fails"); }
    sealed class Sound : Room { public int Frames; public override void RunFrame() => Frames++; }

    [Fact]
    public void One_room_that_fails_stops_no_other_and_is_told_once()
    {
        using var app = Stage.Ship();
        var sound = new Sound { PropTempID = 6 };
        Scenes.AddNewRoom(new Broken { PropTempID = 5 });
        Scenes.AddNewRoom(sound);
        var told = Stage.Told();
        app.Wait(0.5);
        // Half a second is 30 frames of a sixtieth. The sound room ran in each of them, while the
        // broken one threw again and again and was reported once.
        Assert.Equal((30, 1), (sound.Frames, told.Count(text => text.Contains("a room that fails"))));
        Assert.Same(sound, Scenes.GetCurScene()!.GetAllRooms()[6]);
    }

    [Fact]
    public void An_unknown_map_leaves_the_player_where_he_is()
    {
        using var app = Stage.Ship();
        Scenes.GotoScene(4711);
        app.Wait(0.5);
        Assert.True(Scenes.IsInHomeScene() && Scenes.IsInState("Running"));
        Assert.NotEmpty(Scenes.GetAllRoomsList()!);
    }

    [Fact]
    public void From_a_broken_fight_the_way_leads_home_and_a_broken_ship_is_told()
    {
        using var app = Stage.Ship();
        // The record names a resource that cannot be found, so the trip to 101 fails and has to
        // end at home.
        TableHelper.GetMapDataRecord(101)!.ResourceName = "Nowhere:Nowhere";
        Scenes.GotoScene(101);
        Arrive(app, MainSceneSystem.cMainCityID);
        TableHelper.GetMapDataRecord(MainSceneSystem.cMainCityID)!.ResourceName = "Nowhere:Nowhere";
        Scenes.GotoScene(MainSceneSystem.cMainCityID);
        // With home itself broken there is nothing to fall back on, so the app must show its
        // trouble instead.
        app.Until(() => app.Trouble == Launch.cMissingFiles);
    }

    [Fact]
    public void Who_asks_for_another_map_while_one_is_loading_gets_it_afterwards()
    {
        using var app = Stage.Ship();
        Scenes.GotoScene(MainSceneSystem.cLoginSceneID);
        // One frame, so that the first change is under way when the second is asked for.
        app.Step();
        Scenes.GotoScene(MainSceneSystem.cMainCityID);
        Arrive(app, MainSceneSystem.cMainCityID);
        Assert.Equal(8, Scenes.GetAllRoomsList()!.Count);
    }

    [Fact]
    public void A_room_without_a_model_can_still_be_walked_through()
    {
        using var app = Stage.Ship(save: account =>
        {
            TableHelper.GetRoomDataRecord(103)!.RoomResourceName = "Nowhere:Nowhere";
            account.RoomData[0].HasRoleList = new uint[7];
        });
        Assert.True(Scenes.IsInState("Running"));
        var (from, to) = (Voyage.At(1, 3), Voyage.At(0, 5));             // the way leads through it
        // The path is asked from node to node, so the room in between must appear on it though its
        // model never loaded.
        Assert.Contains(Voyage.At(0, 3), Scenes.GetPath(from.GetRoomSectionMono()!.PathNode, to.GetRoomSectionMono()!.PathNode, true)!.Select(node => node.Room));
    }
}
