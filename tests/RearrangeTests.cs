/*
 * Plays the rearranging of rooms through the real buttons, the pointer and the camera, and checks
 * where rooms, people and effects end up. Most tests start with Begin, which adds a room at deck
 * 3, column 3 and enters the mode; others prepare their own save. A change holds for the mode only
 * until EvtSaveBtn is tapped, and EvtExit leaves the mode, asking first if something is unsaved.
 * Taps and moves take effect as the app runs on, so the waits between them are part of the tests.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The player moves and splits rooms with the buttons of the bar.</summary>
public class RearrangeTests
{
    static ConstructionSystem Construction => ConstructionSystem.Instance;
    static string Tip(App app) => app.Keep.Below("LabelMainTip")!.Get<Text>()!.Words;

    /// <summary>
    /// Record 301 is a kitchen of one part, 302 one of two parts grown together, which the tests
    /// about splitting need.
    /// </summary>
    static App Begin(uint kitchens)
    {
        var app = Stage.Ship(save: account => account.RoomData = [.. account.RoomData, Voyage.Room(kitchens, 3, 3)]);
        app.Wait(1.5);                                     // the loading screen still covers the ship
        app.Tap("EvtReconstructBtn");
        app.Wait(0.5);
        return app;
    }

    /// <summary>A click on the room and one on its new place, or a pull from here to there.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_chosen_room_is_clicked_or_pulled_to_its_new_place(bool pulled)
    {
        using var app = Begin(301);
        var kitchen = Voyage.At(3, 3);
        CameraSystem.Instance.SetToPosition(kitchen.GetGridElementCenter() with { Z = -40 });
        app.Step();
        if (!pulled) { app.Tap(kitchen.GetGridElementCenter()); app.Wait(1.5); }     // the picture has gone to the nearest place
        // Takes the free zone nearest to the kitchen. Asking for the zones also shows them, so a
        // pull hides them again and starts as a player would, with no room chosen; for a click
        // they may stay, as the room is chosen already.
        var place = Construction.ShowReconstructBuildZones(kitchen).MinBy(zone => Vector2.Distance(zone.ShownMiddle, new(kitchen.PropPosition.X, kitchen.PropPosition.Y)))!;
        if (pulled) Construction.HideReconstructBuildZones();
        var cell = place.ToBuildGridCell!;
        // Pixels depend on the camera, so they are worked out only now that it has come to rest.
        Vector2 from = Stage.Pixel(kitchen.GetGridElementCenter()), to = Stage.Pixel(new Vector3(place.ShownMiddle, 0));
        (app.Input.Pointer, app.Input.Down) = (pulled ? from : to, true);
        app.Step();
        // Pulls the pointer over in ten steps with the button held. For a click the loop does not
        // run, and the button goes down and up on the new place.
        for (int i = 1; pulled && i <= 10; i++) { app.Input.Pointer = Vector2.Lerp(from, to, i / 10f); app.Step(); }
        app.Input.Down = false;
        app.Step();
        Assert.Same(kitchen, Voyage.At(cell.Row, cell.Col));
    }

    [Fact]
    public void Nobody_leaves_with_a_changed_layout_unasked()
    {
        using var app = Begin(301);
        var kitchen = Voyage.At(3, 3);
        Construction.ChangeRoomToNewPos(kitchen, 2, 3);
        app.Tap("EvtSeparateBtn");                         // first one thing, then the other
        // With an unsaved move the button for splitting does nothing.
        Assert.False(Construction.IsSeparating);
        app.Tap("EvtExit");
        app.Wait(0.5);
        app.Tap("EvtDoubleCancel");
        app.Wait(0.5);
        // Calling off the question changes nothing: the mode, the unsaved move and the new place
        // all remain. Only the confirmation below throws the move away and brings the kitchen back
        // to deck 3.
        Assert.Equal((true, kitchen), (Construction.IsHasReconstructChanged, Voyage.At(2, 3)));
        app.Tap("EvtExit");
        app.Wait(0.5);
        app.Tap("EvtDoubleConfirm");
        app.Wait(0.5);
        Assert.Equal((false, kitchen, false), (Construction.IsInReconstructMode, Voyage.At(3, 3), UIReconstructSystem.Instance.IsUIOpend()));

        app.Tap("EvtReconstructBtn");
        app.Wait(0.5);
        Construction.ChangeRoomToNewPos(kitchen, 2, 3);
        app.Tap("EvtSaveBtn");
        app.Tap("EvtExit");                                // saved: no question
        app.Wait(0.5);
        Assert.Equal((false, kitchen), (Construction.IsInReconstructMode, Voyage.At(2, 3)));
    }

    /// <summary>A near miss costs nothing: the hull asks again, and only the sea beside it lets go of the room.</summary>
    [Fact]
    public void A_chosen_room_stays_chosen_until_it_is_put_somewhere_or_let_go()
    {
        using var app = Begin(301);
        string choose = Tip(app);
        app.Tap(Voyage.At(3, 3).GetGridElementCenter());
        app.Wait(1.5);
        string place = Tip(app);
        // Decks are 4 high, so -22 is at the height of deck 5 and the choice is kept; -30 would be
        // deck 7, which lets go of the room.
        app.Tap(new Vector3(60, -22, 0));                  // far from all rooms
        Assert.Equal((false, place), (place == choose, Tip(app)));
        app.Tap(new Vector3(60, -30, 0));
        Assert.Equal(choose, Tip(app));
        app.Tap(Voyage.At(3, 3).GetGridElementCenter());
        app.Wait(1.5);
        // Escape takes back the choice first and does not leave the mode along with it.
        app.Escape();
        Assert.Equal((choose, true), (Tip(app), Construction.IsInReconstructMode));
    }

    [Fact]
    public void A_room_that_was_moved_can_be_clicked_there()
    {
        using var app = Begin(301);
        var kitchen = Voyage.At(3, 3);
        Construction.ChangeRoomToNewPos(kitchen, 2, 3);
        Construction.MergeRoom(kitchen);                   // there is nothing beside it to grow together with
        Assert.Same(kitchen, Voyage.At(2, 3));
        app.Tap("EvtSaveBtn");
        app.Tap("EvtExit");
        app.Wait(1.5);
        app.Tap(kitchen.GetGridElementCenter());
        // The room must be found by a tap at its new place after the mode has ended, so what can
        // be touched has to move along with it.
        Assert.Equal(kitchen, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
    }

    /// <summary>Nobody flies through the decks to where his bunk, his goal or the place of his lesson has been.</summary>
    [Theory, InlineData(ECharacterState.Upgrading, EMoveState.SimpleMoving)]
    [InlineData(ECharacterState.Wandering, EMoveState.SimpleMoving), InlineData(ECharacterState.Wandering, EMoveState.Moving), InlineData(ECharacterState.Wandering, EMoveState.None)]
    public void Whoever_is_on_the_way_stays_on_his_feet(ECharacterState doing, EMoveState how)
    {
        using var app = Stage.Ship(save: account =>
        {
            account.RoomData = [.. account.RoomData, Voyage.Room(105, 3, 3)];
            // Empties all rooms and puts one dweller into the added hall, so that nobody else can
            // be picked or get in the way.
            foreach (var room in account.RoomData) Array.Clear(room.HasRoleList);
            account.RoomData[^1].HasRoleList[0] = account.RoleData[0].RoleID;
        });
        app.Wait(1.5);
        bool learns = doing == ECharacterState.Upgrading;
        var (hall, one) = (Voyage.At(3, 3), Voyage.At(3, 3).GetInRoomDweller()![0]);
        foreach (var room in MainSceneSystem.Instance.GetAllRoomsList()!)
            if (room is FightReadyRoom or OverseerRoom) room.StartUpgrade();           // so he strolls to the cabin, which may stand anywhere
        // The learner has to be on his way inside the hall itself, the stroller in a cabin, as
        // each is then in the room that is going to move.
        bool IsThere(Room? room) => learns ? room == hall : room is LivingRoom;
        // The second function runs while waiting and sends him off again whenever he has become
        // idle, until state, way of moving and room all fit at the same moment.
        app.Until(() => one.IsInState(doing) && one.PropCurMoveState == how && IsThere(one.GetCurrentNodeRoom()), () =>
        {
            if (!one.IsInState(ECharacterState.Idle)) return;
            if (learns) one.StartUpgrade(EUpgradeTarget.Role, 2, 0); else Voyage.TakeAWalk(one);
        });
        var moved = one.GetCurrentNodeRoom()!;
        app.Tap("EvtReconstructBtn");
        app.Wait(0.5);
        // Only a zone on another deck will do, since a move along the same deck would not show in
        // his height.
        var place = Construction.ShowReconstructBuildZones(moved).First(zone => zone.ToBuildGridCell!.Row != moved.GridPosition.RowX).ToBuildGridCell!;
        Construction.ChangeRoomToNewPos(moved, place.Row, place.Col);
        app.Tap("EvtSaveBtn");
        app.Tap("EvtExit");
        app.Wait(0.5);
        Assert.False(Construction.IsInReconstructMode);
        // In each case he must end up in the hall: the learner because it took him along, the
        // stroller because his cabin has gone. The height is read anew at each step, 0.2 above the
        // hall; a deck is 4 high, so being on a wrong one cannot pass.
        for (int i = 0; i < 60; i++, app.Step()) Assert.Equal(hall.PropPosition.Y + 0.2f, one.PropPosition.Y, 0.01f);
    }

    /// <summary>The room that they are just entering takes them along.</summary>
    [Fact]
    public void Whoever_stands_in_the_door_of_a_moved_room_goes_on_there()
    {
        using var app = Begin(301);
        // Begin has entered the mode, which must be left again before anybody can walk to the
        // kitchen.
        app.Tap("EvtExit");
        app.Wait(0.5);
        var (kitchen, one) = (Voyage.At(3, 3), MainSceneSystem.Instance.GetAllDwellerActor()![0]);
        Assert.True(kitchen.TryAssignDweller(one, 0));
        // Waits for the moment when his current node is the border node of the kitchen, neither
        // outside nor yet at his place.
        app.Until(() => one.ObjCurrentPathNode is { NodeType: ENodeType.BorderNode } door && door.Room == kitchen);
        app.Tap("EvtReconstructBtn");
        app.Wait(0.5);
        Construction.ChangeRoomToNewPos(kitchen, 2, 3);
        app.Tap("EvtSaveBtn");
        app.Tap("EvtExit");
        app.Wait(0.5);
        for (int i = 0; i < 60; i++, app.Step()) Assert.Equal(kitchen.PropPosition.Y + 0.2f, one.PropPosition.Y, 0.01f);
    }

    [Fact]
    public void Splitting_has_only_one_way_out()
    {
        using var app = Begin(302);
        var move = Tip(app);
        app.Tap("EvtSeparateBtn");
        Assert.Equal((true, TableHelper.GetTextByYYBID(11707)), (Construction.IsSeparating, Tip(app)));
        // Looks at all buttons beside EvtExit and expects a single active one, so the mode cannot
        // be left in the middle of splitting.
        Assert.Equal(["EvtExitSeparate"], app.Keep.Below("EvtExit")!.Parent!.Children.Where(button => button.Active).Select(button => button.Name));
        app.Step();
        app.Tap("EvtExitSeparate");
        Assert.Equal((false, move, true), (Construction.IsSeparating, Tip(app), app.Keep.Below("EvtExit")!.Active));
    }

    /// <summary>What the player has parted and saved is not joined behind his back; what he calls off is whole again.</summary>
    [Theory, InlineData("EvtSaveBtn", 1u), InlineData("EvtCancelChange", 2u)]
    public void Parted_rooms_stay_parted_once_they_are_saved(string button, uint merged)
    {
        using var app = Begin(302);
        Construction.SeparateRoom(Voyage.At(3, 3));
        app.Wait(0.5);
        app.Tap(button);
        app.Wait(0.5);
        // Only calling off asks for a confirmation; saving does not.
        if (merged > 1) app.Tap("EvtDoubleConfirm");
        app.Wait(0.5);
        app.Tap("EvtExit");
        app.Wait(1);
        Assert.Equal((merged, false), (Voyage.At(3, 3).MergeLevel, Construction.IsInReconstructMode));
        if (merged > 1) return;
        // After the first upgrade the parts are of level 2 and 1 and stay apart. The second makes
        // them equal, and they join to one room of merge level 2 and level 2.
        foreach (int column in (int[])[3, 4])              // the next time that they are equal and something changes they join
        {
            Voyage.At(3, column).StartUpgrade();
            Voyage.At(3, column).SetUpgradeFinish();
            app.Wait(0.3);
        }
        Assert.Equal((2u, 2u), (Voyage.At(3, 3).MergeLevel, Voyage.At(3, 3).RoomLevel));
    }

    [Fact]
    public void Every_free_place_is_in_the_picture()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            account.RoomData = [.. account.RoomData.Where(room => room is not { PosRow: 5, PosCol: 15 })];
        });
        app.Wait(1.5);
        // Takes the middle of a cell, 6 wide and 4 high: deck 5, column 15 is at 93, -22. The
        // limits are those of a window of 1280 by 720.
        bool IsSeen(int deck, int column) => Stage.Pixel(new(column * 6 + 3, -4 * deck - 2, 0)) is { X: > 0 and < 1280, Y: > 0 and < 720 };
        GameViewSystem.Instance.SwitchToBuildRoomView(201);
        app.Wait(1);
        Assert.True(IsSeen(5, 15));
        GameViewSystem.Instance.SwitchToVaultView();
        // From the far position the rearranging has to move the camera by itself, and leaving must
        // bring it back to exactly this point.
        CameraSystem.Instance.MoveToFarPosition();
        app.Wait(1);
        var before = CameraSystem.Instance.CamPosition;
        app.Tap("EvtReconstructBtn");
        app.Wait(1);
        Assert.True(IsSeen(5, 15) && IsSeen(0, 2));
        app.Tap("EvtExit");
        app.Wait(1);
        Assert.Equal(before, CameraSystem.Instance.CamPosition);
        // A free place alone is not enough: room 105 does not fit into the gap that was made.
        Assert.False(Construction.IsHasPlaceFor(TableHelper.GetRoomDataRecord(105)!));
    }

    /// <summary>Whatever was built last, and not beside where it stands already.</summary>
    [Fact]
    public void A_chosen_room_is_led_to_one_of_its_kind()
    {
        // Two kitchens stand on deck 3, at columns 3 and 12, with four rooms of two columns each
        // between them. The room 201 one deck higher is the kind picked for building below, which
        // must not draw the camera when a kitchen is chosen.
        using var app = Stage.Ship(save: account => account.RoomData =
            [.. account.RoomData, Voyage.Room(301, 3, 3), Voyage.Room(105, 3, 4), Voyage.Room(105, 3, 6), Voyage.Room(105, 3, 8), Voyage.Room(105, 3, 10), Voyage.Room(301, 3, 12), Voyage.Room(201, 2, 3)]);
        app.Wait(1.5);
        GameViewSystem.Instance.SwitchToBuildRoomView(201);
        app.Wait(0.5);
        GameViewSystem.Instance.SwitchToVaultView();
        app.Wait(0.5);
        app.Tap("EvtReconstructBtn");
        app.Wait(1);
        var kitchen = Voyage.At(3, 3).GetGridElementCenter();
        CameraSystem.Instance.SetToPosition(kitchen with { Z = -15 });
        app.Step();
        app.Tap(kitchen);
        app.Wait(1.5);
        // Column 13 is the place right of the other kitchen, its middle at x = 81. Only the
        // horizontal position is checked, at the height of the chosen kitchen.
        Assert.InRange(Stage.Pixel(new(13 * 6 + 3, kitchen.Y, 0)).X, 0, app.Input.Width);
    }

    [Fact]
    public void What_flies_about_a_room_stays_there_when_rooms_grow_together()
    {
        using var app = Stage.Ship(save: account => account.RoomData = [.. account.RoomData, Voyage.Room(301, 3, 3), Voyage.Room(301, 3, 4), Voyage.Room(301, 3, 5)]);
        app.Wait(1.5);
        foreach (int column in (int[])[3, 4, 5])
        {
            ((ProductionRoom)Voyage.At(3, column)).ProductValue = 20;
            Voyage.At(3, column).StartUpgrade();
            Voyage.At(3, column).SetUpgradeFinish();
        }
        var seen = new List<string>();
        // Goes through the scene from the given node and notes each visible effect with its
        // rounded position. An inactive node is left out with all its children.
        void Look(Node node)
        {
            if (!node.Active) return;
            if (node.Name.StartsWith("Fx_") || node.Name.StartsWith("BuildingEffect")) seen.Add($"{node.Name} at {node.Position.X:0}, {node.Position.Y:0}");
            foreach (var child in node.Children) Look(child);
        }
        // Looks after each single step, so an effect that is astray for only a moment is noted
        // too.
        for (int i = 0; i < 150; i++) { app.Step(); Look(app.Scene); }
        Assert.Equal(3u, Voyage.At(3, 3).MergeLevel);
        Assert.Contains(seen, effect => effect.StartsWith("Fx_212"));    // goods are ready
        // Deck 3 reaches from -12 down to -16, so all effects must be at the height of its floor,
        // before and after the three rooms have become one.
        Assert.All(seen, effect => Assert.EndsWith(", -16", effect));
    }
}
