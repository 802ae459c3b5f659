/*
 * Plays the pointer by hand to check how a dweller is picked up, carried and dropped, and what
 * becomes of the work, the view state, the room panel and the camera. Carry presses on the dweller
 * and moves the pointer but leaves it down, so a test can look at the state in between and then
 * choose how the carrying ends. Tove, dweller 301, begins in the Overseer room, so a changed
 * WorkingRoom shows that a drop counted. The app has to be stepped or waited on after each change
 * of input before its effect can be read.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The player carries somebody to another room.</summary>
public class DragTests
{
    /// <summary>
    /// Takes the target in pixels, worked out by the caller before the camera can move. On return
    /// the pointer is still down at that spot; the caller has to let go.
    /// </summary>
    static void Carry(App app, DwellerActor dweller, Vector2 to)
    {
        // One unit above the position, since that point lies at the feet and the press has to hit
        // the body.
        app.Input.Pointer = Stage.Pixel(dweller.PropPosition + new Vector3(0, 1, 0));
        app.Input.Down = true;
        // A long press without movement picks the dweller up; moving at once is tried in a
        // separate test.
        app.Wait(0.6);
        var from = app.Input.Pointer;
        // Twenty small steps let the app see the way there instead of one jump.
        for (int i = 1; i <= 20; i++) { app.Input.Pointer = Vector2.Lerp(from, to, i / 20f); app.Step(); }
    }

    [Theory]
    [InlineData(0, 3, ERoomType.FightReady)]               // takes him
    [InlineData(0, 3, ERoomType.FightReady, true)]         // and its panel shows him, when one was open
    [InlineData(0, 2, ERoomType.Overseer)]                 // nobody lives in a lift
    [InlineData(2, 5, ERoomType.Overseer)]                 // nothing is built there
    public void Who_is_dropped_on_a_room_goes_there_and_else_stays(int deck, int column, ERoomType works, bool panel = false)
    {
        using var app = Stage.Ship();
        app.Wait(2);
        var home = MainSceneSystem.Instance.GetCurHomeScene()!;
        if (panel) home.SetCurSelectedRoom(Voyage.At(0, 3));
        app.Wait(1);
        var tove = Voyage.Dweller(301);
        // Cells are 6 wide and 4 high, and decks go downwards, so this is the middle of a cell:
        // deck 0, column 3 gives (21, -2), and deck 2, column 5 gives (33, -10).
        var place = new Vector3(column * 6 + 3, -4 * deck - 2, 0);
        Carry(app, tove, Stage.Pixel(place));
        Assert.Equal(EViewState.AssignDweller, GameViewSystem.Instance.CurrentState.State);
        // While carried, the actor itself is switched off; it must be back after the drop.
        Assert.False(tove.IsObjActive());
        app.Input.Down = false;
        app.Wait(0.2);
        Assert.Equal(works, tove.WorkingRoom!.RoomType);
        Assert.True(tove.IsObjActive());
        Assert.Equal(EViewState.Home, GameViewSystem.Instance.CurrentState.State);
        // The drop must neither open a panel nor close the one that was open, and the selected
        // room stays as it was.
        Assert.Equal((panel, panel ? Voyage.At(0, 3) : null), (UIRoomStateSystem.Instance.IsUIOpend(), home.GetCurSelectedRoom()));
    }

    /// <summary>Also on a late ship, where other rooms lie behind the panel.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_is_dropped_on_a_free_place_of_the_panel_goes_to_its_room(bool late)
    {
        using var app = Stage.Ship(save: late ? Voyage.Late : null);
        app.Wait(2);
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.FightReady)![0]);
        app.Wait(1);
        // A free place is a head item without a dweller that is really shown; hidden ones are
        // passed over, and First throws if none is found.
        var place = app.Keep.All<UIDwellerHeadItem>().First(head => head is { Dweller: null, Node.ActiveInTree: true }).EvtDwellerHeadItem;
        Carry(app, Voyage.Dweller(301), Stage.Pixel(app, place));
        app.Input.Down = false;
        app.Wait(0.2);
        Assert.Equal((ERoomType.FightReady, true), (Voyage.Dweller(301).WorkingRoom!.RoomType, UIRoomStateSystem.Instance.IsUIOpend()));
    }

    [Theory, InlineData(1, ERoomType.Overseer), InlineData(4, ERoomType.FightReady)]
    public void Whoever_misses_a_room_by_a_little_means_it_and_farther_out_nobody_moves(float beside, ERoomType works)
    {
        using var app = Stage.Ship();
        app.Wait(2);
        var (tove, bridge) = (Voyage.Dweller(301), MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0]);
        // Tove is moved away from the bridge first, so that ending in Overseer proves the drop and
        // ending in FightReady proves that nothing happened.
        Assert.True(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.FightReady)![0].TryAssignDweller(tove, 0));
        app.Wait(8);
        Carry(app, tove, Stage.Pixel(bridge.GetGridElementCenter()));
        // The pixel is worked out again because the camera may have moved during Carry. Half the
        // room's width plus beside puts the pointer 1 or 4 units past its right edge.
        app.Input.Pointer = Stage.Pixel(bridge.GetGridElementCenter() + new Vector3(bridge.GetGridElementSize().X / 2 + beside, 0, 0));        // a bare frame
        app.Step();
        app.Input.Down = false;
        app.Wait(0.2);
        Assert.Equal(works, tove.WorkingRoom!.RoomType);
    }

    [Fact]
    public void Whoever_is_pulled_by_a_slip_of_the_hand_keeps_the_work_elsewhere()
    {
        using var app = Stage.Ship();
        app.Wait(2);
        var tove = Voyage.Dweller(301);
        // This is the floor of column 3 on deck 0, the FightReady cell, while her work is still in
        // Overseer.
        tove.PropPosition = new(3 * 6 + 3, -4, 0);         // on a visit
        // The goal is the spot where she is grabbed plus 30 pixels: enough to start carrying, but
        // she comes down in the room she was taken from. That must not count as a new assignment.
        Carry(app, tove, Stage.Pixel(tove.PropPosition + new Vector3(0, 1, 0)) + new Vector2(30, 0));
        Assert.Equal(EViewState.AssignDweller, GameViewSystem.Instance.CurrentState.State);
        app.Input.Down = false;
        app.Wait(0.2);
        Assert.Equal((ERoomType.Overseer, EViewState.Home), (tove.WorkingRoom!.RoomType, GameViewSystem.Instance.CurrentState.State));
    }

    [Theory, InlineData("Escape"), InlineData("a question")]
    public void Whoever_is_carried_comes_down_again_when_something_comes_between(string what)
    {
        using var app = Stage.Ship();
        app.Wait(2);
        var tove = Voyage.Dweller(301);
        // The pointer waits over the FightReady room, which would take her if the release still
        // counted as a drop.
        Carry(app, tove, Stage.Pixel(new(21, -2, 0)));
        if (what == "Escape") app.Input.Back = true; else UIMessageBoxSystem.Instance.AddPopMsgBox_SingleBtn(what, "OK");
        // The interruption gets a step of its own while the pointer is down, so that it comes
        // before the release.
        app.Step();
        app.Input.Back = app.Input.Down = false;
        app.Wait(0.5);
        Assert.Equal((true, ERoomType.Overseer, EViewState.Home), (tove.IsObjActive(), tove.WorkingRoom!.RoomType, GameViewSystem.Instance.CurrentState.State));
        // Escape must end the carrying without opening a box, while the question must still be
        // there afterwards.
        Assert.Equal(what != "Escape", UIMessageBoxSystem.Instance.IsUIOpend());
    }

    [Fact]
    public void Who_is_pulled_at_comes_along_at_once_and_the_ship_stays()
    {
        using var app = Stage.Ship();
        app.Wait(2);
        var tove = Voyage.Dweller(301);
        var eye = CameraSystem.Instance.CamPosition;
        app.Input.Pointer = Stage.Pixel(tove.PropPosition + new Vector3(0, 1, 0));
        app.Input.Down = true;
        // There is no long press here. The four steps see moves of 0, 12, 24 and 36 pixels, which
        // must be enough to pick her up.
        for (int i = 0; i < 4; i++) { app.Step(); app.Input.Pointer += new Vector2(12, 0); }
        Assert.Equal(EViewState.AssignDweller, GameViewSystem.Instance.CurrentState.State);
        // Compared exactly: the same movement must not also drag the view.
        Assert.Equal(eye, CameraSystem.Instance.CamPosition);
        app.Input.Pointer = Stage.Pixel(new(21, -2, 0));
        app.Wait(0.1);
        app.Input.Down = false;
        app.Wait(0.2);
        Assert.Equal(ERoomType.FightReady, tove.WorkingRoom!.RoomType);
    }

    [Fact]
    public void Near_the_edge_the_camera_first_draws_back_and_then_goes_along()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        CameraSystem.Instance.SetToPosition(new(27, -6, -14));
        app.Wait(1);
        Carry(app, Voyage.Dweller(301), new(1240, 360));
        // Taken after Carry, so that camera movement on the way does not count.
        var eye = CameraSystem.Instance.CamPosition;
        app.Wait(0.4);
        // A smaller Z is farther from the ship. After 0.4 seconds the camera has drawn back by
        // more than 1, with X still within 0.01.
        Assert.True(CameraSystem.Instance.CamPosition.Z < eye.Z - 1);
        Assert.Equal(eye.X, CameraSystem.Instance.CamPosition.X, 0.01f);
        app.Wait(3);
        Assert.True(CameraSystem.Instance.CamPosition.X > eye.X + 5);
    }

    /// <summary>A new ship has four decks: below them is nothing but the sea.</summary>
    [Fact]
    public void At_the_edge_the_picture_waits_a_moment_and_goes_no_farther_than_there_are_rooms()
    {
        using var app = Stage.Ship();
        CameraSystem.Instance.SetToPosition(new(27, -2, -22));
        app.Wait(1);
        // Pixel heights grow upwards, so 40 is near the lower edge and pulls the camera down.
        Carry(app, Voyage.Dweller(301), new(500, 40));
        var eye = CameraSystem.Instance.CamPosition;
        app.Wait(0.1);
        // After 0.1 seconds nothing may have moved, so that merely brushing the edge does not
        // scroll.
        Assert.Equal(eye, CameraSystem.Instance.CamPosition);
        app.Wait(5);
        var cabin = Stage.Pixel(Voyage.At(2, 1).PropPosition);
        // The camera must have gone down and then stopped. Had it run on, the room on deck 2 would
        // have risen past 360 in the picture.
        Assert.True(CameraSystem.Instance.CamPosition.Y < eye.Y && cabin.Y is > 60 and < 360, $"{CameraSystem.Instance.CamPosition} {cabin}");
    }
}
