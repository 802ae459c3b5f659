/*
 * Checks the table of rooms on a running ship: which neighbours join, where rooms may stand, and
 * what rearranging keeps or takes back. With writes a deck from a short text into the account
 * before the start, and Deck reads the scene back in nearly the same form, so a test can compare
 * two strings. The long random test looks at the account instead: Act does one thing a player
 * might do, and Check reduces the account to a text that must stay equal after every frame.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Building, growing together, parting and rearranging, on the running ship.</summary>
public class LayoutTests
{
    static ConstructionSystem Construction => ConstructionSystem.Instance;
    static GameViewSystem View => GameViewSystem.Instance;

    /// <summary>A deck as text, "3:302 5:301": columns and rows of the table of rooms.</summary>
    static string Deck(int deck) => string.Join(" ", MainSceneSystem.Instance.GetAllRoomsList()!
        .Where(room => room.GridPosition.RowX == deck && room.GetMainCellGridRef() != null).OrderBy(room => room.GridPosition.ColY)
        .Select(room => $"{room.GridPosition.ColY}:{room.GetRecordRoom.RoomID}"));

    /// <summary>
    /// Each word is column:record, with /level behind it if the level is not 1: "4:301/2" gives
    /// record 301 at column 4, level 2. The rooms are added to those the ship already has, and Deck
    /// does not show the level again.
    /// </summary>
    static Action<DBAccountData> With(int deck, string rooms) => account =>
        account.RoomData = [.. account.RoomData, .. rooms.Split(' ').Select(r => r.Split(':', '/')).Select(r => Voyage.Room(uint.Parse(r[1]), deck, int.Parse(r[0]), r.Length > 2 ? uint.Parse(r[2]) : 1))];

    /// <summary>
    /// A galley's record tells how many single ones are in it, one cell each: 301 and 302 make 303,
    /// which covers columns 3 to 5.
    /// </summary>
    [Theory]                                               // "/2" is a room of level 2; the one whose upgrade has ended, then what becomes of the deck
    [InlineData("3:301 4:301 5:301", 4, "3:303")]
    [InlineData("3:301 4:302", 3, "3:303")]
    [InlineData("3:302 5:302", 5, "3:302 5:302")]          // four are too many
    [InlineData("3:301 4:301/2", 3, "3:301 4:301")]
    [InlineData("3:301 4:401", 3, "3:301 4:401")]
    [InlineData("3:105 5:105", 3, "3:105 5:105")]          // one of a kind
    [InlineData("3:301 5:301", 3, "3:301 5:301")]          // a gap between them
    public void Equal_neighbours_grow_together(string before, int changed, string after)
    {
        using var app = Stage.Ship(save: With(3, before));
        // Called directly, without an upgrade, so the rule for joining is tried alone. The room is
        // found by its column on deck 3.
        Construction.NotifyRoomUpgraded(Voyage.At(3, changed));
        app.Wait(0.3);
        // 2:101 belongs to the ship itself and stands on deck 3 before anything is added.
        Assert.Equal("2:101 " + after, Deck(3));
    }

    [Fact]
    public void Rooms_of_a_save_that_have_no_place_find_the_nearest_one()
    {
        // The first room keeps (3, 3); the second wants the same cell and must move to column 4;
        // the third names a deck that the grid does not have.
        using var app = Stage.Ship(save: account => account.RoomData = [.. account.RoomData, Voyage.Room(301, 3, 3), Voyage.Room(105, 3, 3), Voyage.Room(201, 99, 4)]);
        app.Wait(0.5);
        Assert.Equal("2:101 3:301 4:105", Deck(3));
        // The saved row tells the displaced room from any other of its class higher up.
        var maker = MainSceneSystem.Instance.GetAllRoomsList()!.OfType<GeothermalRoom>().Single(room => room.RoomDBData!.PosRow > 3);
        Assert.Same(maker, Voyage.At(maker.GridPosition.RowX, 4));
        Assert.True(maker.IsLoadObjResFinish());
    }

    [Fact]
    public void A_running_upgrade_is_not_swallowed_by_a_neighbour()
    {
        using var app = Stage.Ship(save: With(3, "3:301 4:301"));
        Voyage.At(3, 4).StartUpgrade();
        Construction.NotifyRoomUpgraded(Voyage.At(3, 3));
        app.Wait(0.3);
        Assert.Equal("2:101 3:301 4:301", Deck(3));
        Voyage.At(3, 3).StartUpgrade();
        ((ProductionRoom)Voyage.At(3, 4)).ProductValue = 40;
        // After the first has finished, the other is still upgrading, so nothing joins yet and
        // column 4 can still be looked up. Only the second finish leaves two idle rooms of level
        // 2.
        foreach (int column in new[] { 3, 4 }) Voyage.At(3, column).SetUpgradeFinish();
        app.Wait(0.3);
        Assert.Equal("2:101 3:302", Deck(3));
        // The 40 lay in the right room and must now stand in the saved data of the joined one.
        Assert.Equal((2u, 40f), (Voyage.At(3, 3).RoomLevel, Voyage.At(3, 3).RoomDBData!.ProductValue));       // whoever leaves now loses nothing
    }

    [Fact]
    public void A_new_room_goes_where_the_player_taps_and_lights_up()
    {
        using var app = Stage.Ship();
        View.SwitchToBuildRoomView(105);                   // two cells wide
        app.Wait(1);
        var places = MainSceneSystem.Instance.GetCurScene()!.GetAllBuildZones().Where(zone => zone.IsShowingTip).Select(zone => zone.ToBuildGridCell!).Select(cell => (cell.Row, cell.Col)).Order();
        // A room is named by its left cell: two cells that end at the lift in column 2 cover 0 and
        // 1, so the place is (3, 0) and not (3, 1).
        Assert.Equal([(1, 5), (2, 3), (3, 0), (3, 3)], places);          // left of the lowest lift the room grows to the left
        var room = Construction.AddRoomByBuild(ERoomType.Training, 3, 0)!;
        app.Wait(0.3);
        Assert.Equal("0:105 2:101", Deck(3));
        Assert.True(room.IsRoomInState(ERoomState.Upgrading));
        Assert.Same(Voyage.At(3, 2), room.mRightRoom);

        // Asked three times: before the cabins, while they are being built and when they are done.
        // Only the middle answer may differ.
        uint none = LivingRoom.WhyNoBed;                   // nobody is told to build what is being built
        var cabins = Construction.AddRoomByBuild(ERoomType.LivingRoom, 3, 3)!;
        uint soon = LivingRoom.WhyNoBed;
        cabins.SetUpgradeFinish();
        app.Wait(0.3);
        Assert.Equal((13001u, 88264u, 13001u), (none, soon, LivingRoom.WhyNoBed));
    }

    [Fact]
    public void A_click_on_a_free_place_pays_and_builds()
    {
        using var app = Stage.Ship();
        app.Wait(1.5);
        app.Tap("EvtConstructBtn");
        app.Wait(1);
        app.Tap(UIConstrctListSystem.Instance.GetFirstRoomItem()!);
        app.Wait(1);
        var place = MainSceneSystem.Instance.GetCurScene()!.GetAllBuildZones().First(zone => zone.IsShowingTip);
        // Noted before the tap, since building ends the view with its free places and spends the
        // power.
        var (kind, cell, power) = (place.RoomToBuildItem!, place.ToBuildGridCell!, MainDataManager.Instance.PowerNum);
        app.Tap(Voyage.At(1, 3).GetGridElementCenter());   // no free place: nothing happens
        Assert.Equal((EViewState.Build, power), (View.CurrentState.State, MainDataManager.Instance.PowerNum));
        app.Tap(new System.Numerics.Vector3(place.ShownMiddle, 0));
        app.Wait(0.5);
        var room = Voyage.At(cell.Row, cell.Col);
        var price = ConstructData.All().First(data => data.record == kind).Cost;
        // The price is taken from PowerNum, so the first room of the list has to be one that costs
        // power.
        Assert.Equal((kind.GetRoomType(), ERoomState.Upgrading, EViewState.Home, power - price.ItemNum), (room.RoomType, room.GetCurRoomState(), View.CurrentState.State, MainDataManager.Instance.PowerNum));
        Assert.Same(room, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
    }

    [Fact]
    public void A_ship_with_cut_off_rooms_cannot_be_saved_and_undoing_brings_everything_back()
    {
        using var app = Stage.Ship(save: With(3, "3:301 4:401"));
        View.SwitchToReconstrcutView();
        // Column 3 of deck 3 is empty after this, which cuts the room in column 4 off from the one
        // in column 2.
        Construction.ChangeRoomToNewPos(Voyage.At(3, 3), 2, 3);          // the room behind hangs in the air now
        Construction.SaveReconstructChanged();
        // The save was refused: the changes are still pending and can be undone below.
        Assert.True(Construction.IsHasReconstructChanged);
        Assert.False(Construction.CanReachEntrance(Voyage.At(3, 4)));
        Construction.ChangeRoomToNewPos(Voyage.At(3, 4), 3, 3);          // into the place of the first
        Assert.True(Construction.CanReachEntrance(Voyage.At(3, 3)));
        // Takes back both moves at once, though the second alone would have made the ship whole
        // again.
        Construction.CancelReconstructChanged();
        app.Wait(0.2);
        Assert.Equal("2:101 3:301 4:401", Deck(3));
        View.SwitchToVaultView();
        app.Wait(0.2);
        Assert.All(MainSceneSystem.Instance.GetAllRoomsList()!, room => Assert.True(room.IsRoomInState(ERoomState.Idle)));
    }

    /// <summary>The player does whatever comes to his mind, and the machine may stop at any frame: what stands in the account must always be a whole ship.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nobody_and_nothing_is_lost_whenever_the_game_ends(int luck)
    {
        // The number seeds the dice, so a failing case draws the same acts again. Each of the 120
        // acts is followed by one to eight frames, and every one of them is checked.
        byte[] last;
        var dice = new Random(luck);
        string goods;
        using (var app = Stage.Ship(save: Roomy))
        {
            goods = Check();
            for (int i = 0; i < 120; i++)
            {
                Act(dice);
                for (int frames = dice.Next(8); frames >= 0; frames--) { app.Step(); Assert.Equal(goods, Check()); }
            }
            // Written while the ship still runs, whatever view it is in, as if the machine stopped
            // at this frame.
            last = Captain.Write(DatabaseSystem.Instance.GetCurAccountData()!);
        }
        // Only rooms and people come from the save; the rest of the account is that of a fresh
        // ship.
        using var again = Stage.Ship(save: account => { var saved = Captain.Read(last); (account.RoomData, account.RoleData) = (saved.RoomData, saved.RoleData); });
        Assert.Equal(goods, Check());
        Assert.All(MainSceneSystem.Instance.GetAllDwellerActor()!, dweller => Assert.NotNull(dweller.WorkingRoom));
    }

    static void Roomy(DBAccountData account)
    {
        Voyage.Late(account);
        // Drops empty rooms of type 200 and up, which leaves free cells to move into. Rooms with
        // somebody in them stay, so nobody loses a place before the start.
        account.RoomData = [.. account.RoomData.Where(room => room.RoomType < 200 || room.HasRoleList.Any(role => role != 0))];
    }

    static void Act(Random dice)
    {
        // Rooms without a main cell do not stand in the grid and are left alone.
        var rooms = MainSceneSystem.Instance.GetAllRoomsList()!.FindAll(room => room.GetMainCellGridRef() != null);
        var room = rooms[dice.Next(rooms.Count)];
        var people = MainSceneSystem.Instance.GetAllDwellerActor()!;
        // While rearranging, half of the throws move a room and an eighth each leaves, saves,
        // cancels or parts. Otherwise 3 of 18 begin to rearrange, 5 report an upgrade and 10
        // assign somebody.
        if (View.CurrentState == View.StateReconstrcut)
            switch (dice.Next(8))
            {
                case 0: View.SwitchToVaultView(); break;
                case 1: Construction.SaveReconstructChanged(); break;
                case 2: Construction.CancelReconstructChanged(); break;
                case 3: Construction.SeparateRoom(room); break;
                default:
                    var places = Construction.ShowReconstructBuildZones(room);
                    // The count is asked first because dice.Next(0) gives 0, and an empty list has
                    // no element 0.
                    if (room.RoomType != ERoomType.FightReady && places.Count > 0 && places[dice.Next(places.Count)].ToBuildGridCell is { } place) Construction.ChangeRoomToNewPos(room, place.Row, place.Col);
                    break;
            }
        else if (dice.Next(6) == 0) View.SwitchToReconstrcutView();
        else if (dice.Next(3) == 0) Construction.NotifyRoomUpgraded(room);
        else room.TryAssignDweller(people[dice.Next(people.Count)], 0);
    }

    /// <returns>all that may neither grow nor shrink: single rooms by kind, and people</returns>
    static string Check()
    {
        var account = DatabaseSystem.Instance.GetCurAccountData()!;
        // Lists every cell that a room covers: one of two cells at column 3 of deck 3 gives (3, 3)
        // and (3, 4). A cell that comes twice means that two rooms overlap.
        var cells = account.RoomData.SelectMany(room => Enumerable.Range(room.PosCol, TableHelper.GetRoomDataRecord(RecordID(room))!.RoomColNum).Select(col => (room.PosRow, col))).ToList();
        Assert.Equal(cells.Count, cells.Distinct().Count());
        Assert.All(cells, cell => Assert.NotNull(Construction.GetConstructionGrid()!.GetGridCell(cell.PosRow, cell.col)));
        // Sorted, so moving people changes nothing, while somebody lost or listed in two rooms
        // changes the text.
        var workers = account.RoomData.SelectMany(room => room.HasRoleList).Where(role => role != 0).Order().ToList();
        // Adds up merge levels and does not count rooms: three singles, or a double and a single,
        // both give 3, so joining and parting leave the text as it was.
        return string.Join(" ", account.RoomData.GroupBy(room => room.RoomType).OrderBy(kind => kind.Key).Select(kind => $"{kind.Key}:{kind.Sum(room => room.RoomMergeLevel)}"))
            + " / " + string.Join(" ", workers);
        // The record depends on the merge level, and with it the width used above.
        static uint RecordID(DBRoomData room) => RoomKind.Of((ERoomType)room.RoomType)!.RowID(room.RoomMergeLevel);
    }
}
