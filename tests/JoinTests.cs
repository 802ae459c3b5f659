/*
 * Puts two rooms of one kind side by side, the right one a level lower, and lets it catch up
 * during a drag, a nap, a walk, an open page or an absence. Ship prepares the account and starts
 * the game; CatchUp ends the upgrade but does not wait for the join, so a test lets frames pass
 * before it expects MergeLevel 2 at the left cell. Two tests do without CatchUp, because there the
 * upgrade runs out by the clock.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Two galleys become one while the player is busy with something else.</summary>
public class JoinTests
{
    static HomeScene Home => MainSceneSystem.Instance.GetCurHomeScene()!;
    /// <summary>
    /// Looked up anew at each use, so after the join it gives the room that covers the cell then,
    /// not the one the test began with.
    /// </summary>
    static Room Galley => Voyage.At(3, 3);

    /// <summary>The right one is a level behind.</summary>
    static App Ship(Host? host = null, Action<DBAccountData>? more = null)
    {
        // The caller's own changes run last, so they find the two galleys at the end of RoomData:
        // ^2 is the left one, ^1 the right one.
        var app = Stage.Ship(host, account =>
        {
            account.RoomData = [.. account.RoomData, Voyage.Room(301, 3, 3, 2), Voyage.Room(301, 3, 4)];
            foreach (var room in account.RoomData) if (room.RoomType == (uint)ERoomType.Overseer) room.RoomLevel = 3;
            account.MainData.BuildingList = 2;
            more?.Invoke(account);
        });
        app.Wait(1.5);
        return app;
    }
    /// <summary>
    /// Takes the right room from level 1 to 2, which makes it equal to its neighbour. The step
    /// between lets the game see one frame of the running upgrade.
    /// </summary>
    static void CatchUp(App app)
    {
        Voyage.At(3, 4).StartUpgrade();
        app.Step();
        Voyage.At(3, 4).SetUpgradeFinish();
    }

    [Fact]
    public void Whoever_is_carried_to_a_free_place_of_the_panel_takes_it()
    {
        using var app = Ship();
        Home.SetCurSelectedRoom(Galley);
        app.Wait(1);
        // The place is remembered before the rooms join, as a player would aim at what he saw when
        // he began to drag.
        var (tove, place) = (Voyage.Dweller(301), UIRoomStateSystem.Instance.GetPlaces()[0].At(new(0.5f)));
        (app.Input.Pointer, app.Input.Down) = (Stage.Pixel(tove.PropPosition + new Vector3(0, 1, 0)), true);
        app.Wait(0.6);
        CatchUp(app);
        app.Wait(0.5);
        // Panel points are units counted from the bottom, the pointer is in pixels from the top:
        // with a height of 1080 and a unit of 2, y = 100 becomes 1080 - 200 = 880. The step after
        // it lets the game see the move while the button is still down.
        app.Input.Pointer = new(place.X * app.Input.Unit, app.Input.Height - place.Y * app.Input.Unit);
        app.Step();
        app.Input.Down = false;
        app.Wait(0.5);
        Assert.Equal((2u, Galley), (Galley.MergeLevel, tove.WorkingRoom));
    }

    /// <summary>What is paid for one that has gone is lost.</summary>
    [Fact]
    public void The_list_of_the_builders_names_rooms_that_are_there()
    {
        using var app = Ship();
        app.Tap("EvtBuildingList");
        CatchUp(app);
        // The first round comes before any step, so the rows are also tried in the very state that
        // the finished upgrade left behind. The rows are copied, since a click may change the list
        // that is being walked.
        for (int i = 0; i < 10; i++, app.Step())
            foreach (var row in app.Keep.All<UIBuildingListItem>().Where(row => row.LabelBuildingListName.Words == Galley.GetRecordRoom.RoomName).ToArray())
            {
                Touches.Click(row.EvtBuildingList);
                // A room without a main cell no longer stands in the grid; a row that still led to
                // one would fail here.
                Assert.NotNull(Home.GetCurSelectedRoom()!.GetMainCellGridRef());
                Home.SetCurSelectedRoom(null);
            }
    }

    [Fact]
    public void What_the_neighbour_has_made_while_the_machine_slept_is_there()
    {
        using var app = Ship();
        Voyage.At(3, 4).StartUpgrade();
        app.Wait(2);
        // Read before the leap in time, while this is still the limit of the left room alone;
        // afterwards Galley is the joined one.
        float full = ((ProductionRoom)Galley).GetProductLimit();
        app.Host.Time = app.Host.Time.AddDays(3);
        app.Wait(0.5);
        Assert.Equal(2u, Galley.MergeLevel);
        // Both halves must have filled up: with a limit of 100 for one, the joined room holds 199
        // to 200.
        Assert.InRange(((ProductionRoom)Galley).ProductValue, 2 * full - 1, 2 * full);
    }

    /// <summary>Nobody would remember it on the way back.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void What_has_waited_behind_a_page_is_done_when_the_player_leaves(bool closes)
    {
        // Owns the folder and outlives both ships, so the second one can read what the first has
        // saved.
        using var disk = new Host();
        var app = Ship(new Captain.Disk(disk.SavedFolder), Battle.Team(101));
        try
        {
            Home.SetCurSelectedRoom(Galley);
            UIRoomUpgradeSystem.Instance.OpenUIbyRoom(Galley);
            CatchUp(app);
            app.Wait(0.5);
            // Shows that the open page really holds the join back; otherwise the last check would
            // say nothing about leaving.
            Assert.Equal(1u, Galley.MergeLevel);
            if (closes)
            {
                app.Dispose();
                app = Stage.Ship(new Captain.Disk(disk.SavedFolder));
            }
            else
            {
                app.Goto(101);
                MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
                app.UntilHome();
            }
            Assert.Equal(2u, Galley.MergeLevel);
        }
        finally { app.Dispose(); }
    }

    [Fact]
    public void What_was_parted_but_not_saved_is_whole_when_the_game_begins_again()
    {
        using var disk = new Host();
        using (var app = Ship(new Captain.Disk(disk.SavedFolder)))
        {
            CatchUp(app);
            app.Until(() => Galley.MergeLevel == 2);
            app.Wait(0.5);
            app.Tap("EvtReconstructBtn");
            app.Wait(0.5);
            // Parted only in the rearranging view. The ship ends without SaveReconstructChanged,
            // so the next one must not find two halves.
            ConstructionSystem.Instance.SeparateRoom(Galley);
            app.Wait(0.5);
        }
        using var next = Stage.Ship(new Captain.Disk(disk.SavedFolder));
        Assert.Equal(2u, Galley.MergeLevel);
    }

    /// <summary>The new room is still on its way: who would change places with somebody there keeps the own one.</summary>
    [Theory, InlineData(101, 201), InlineData(201, 101)]
    public void Nobody_is_left_without_a_place(uint sent, uint instead)
    {
        using var app = Ship(more: account =>
        {
            account.RoleData = [.. new uint[] { 301, 101, 201 }.Select(role => new DBRoleData(true, role, 1))];
            account.RoomData = [.. account.RoomData, Voyage.Room(201, 2, 3)];
            // Pairs both lists from the end: 201 goes to the new room on deck 2, 101 to the right
            // galley, 301 to the left one.
            for (int i = 0; i < 3; i++) account.RoomData[^(i + 1)].HasRoleList[0] = account.RoleData[^(i + 1)].RoleID;
        });
        CatchUp(app);
        app.Until(() => Galley.MergeLevel == 2);
        // No frame passes between the join and this order, so it reaches the game before the new
        // room has settled.
        Voyage.Dweller(instead).WorkingRoom!.TryAssignDweller(Voyage.Dweller(sent), 1);
        app.Wait(0.5);
        // Both sides must agree: the room a dweller calls his own has to list him too.
        Assert.All(Home.GetAllDwellers(), one => Assert.Contains(one.RoleID, one.WorkingRoom!.GetHasInDwellers()!));
    }

    /// <summary>Cabins, where people go for a nap.</summary>
    [Fact]
    public void Whoever_is_on_the_way_to_see_them_turns_round_and_does_not_fly_there()
    {
        // Type 300 takes the galleys of Ship away again, and cabins get their two cells. Galley
        // therefore means a cabin in this test.
        using var app = Ship(more: account => account.RoomData = [.. account.RoomData.Where(room => room.RoomType is not (600 or 300)), Voyage.Room(601, 3, 3, 2), Voyage.Room(601, 3, 4)]);
        var tove = Voyage.Dweller(301);
        Voyage.TakeAWalk(tove);
        app.Until(() => !tove.IsAtHome && tove.PropCurMoveState == EMoveState.Moving);
        var before = tove.PropPosition;
        CatchUp(app);
        // Compares each frame with the one before, the first with the position before CatchUp; a
        // leap to the new room would be longer than 0.8.
        for (int i = 0; i < 30; i++, before = tove.PropPosition)
        {
            app.Step();
            Assert.InRange(Vector3.Distance(before, tove.PropPosition), 0, 0.8f);
        }
        Assert.Equal(2u, Galley.MergeLevel);
    }

    [Fact]
    public void Whoever_sleeps_in_a_cabin_meanwhile_walks_back_to_the_new_place()
    {
        using var app = Ship(more: account =>
        {
            // Every list is emptied first, so that 301 belongs to the right cabin alone and to no
            // second room.
            foreach (var room in account.RoomData) Array.Clear(room.HasRoleList);
            account.RoomData[^1].HasRoleList[0] = 301;
        });
        var tove = Voyage.Dweller(301);
        Bunk? Bunk() => app.Scene.All<Bunk>().Find(bunk => bunk.Sleeper == tove);
        app.Until(() => Bunk()?.Node.Position == tove.PropPosition, () =>
        {
            if (tove.IsAtHome) Voyage.TakeAWalk(tove);
            if (Bunk() == null) tove.ReturnToWork(EMovementMode.Instant);          // was only going to have a look somewhere
        });
        var bed = tove.PropPosition;
        CatchUp(app);
        app.Wait(1);
        // The join may change the room around the sleeper, but must not move the sleeper.
        Assert.Equal((2u, bed), (Galley.MergeLevel, tove.PropPosition));
        tove.ReturnToWork(EMovementMode.Walking);
        app.Until(() => tove.IsAtHome);
        Assert.Equal((Galley, Galley), (tove.WorkingRoom, tove.GetCurrentNodeRoom()));
    }

    [Fact]
    public void The_news_of_the_night_lead_there()
    {
        using var app = Ship(more: account =>
        {
            // The upgrade to level 2 was due at timestamp 1, long before the saved time, so it is
            // over as soon as the ship loads.
            account.SaveTimeTick = GameTimeSystem.GetCurTimestamp() - 36000;
            (account.RoomData[^1].TarRoomLevel, account.RoomData[^1].UpgradeTimestamp) = (2, 1);
        });
        app.Until(UIMorningSystem.Instance.IsUIOpend);
        app.Wait(2);
        var at = Stage.Pixel(Galley.GetGridElementCenter());
        // The middle of the joined room must lie inside the window, so the view has turned to it.
        Assert.Equal((2u, true, true), (Galley.MergeLevel, at.X > 0 && at.X < app.Input.Width, at.Y > 0 && at.Y < app.Input.Height));
    }
}
