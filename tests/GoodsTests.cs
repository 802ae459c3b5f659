/*
 * Follows goods from the room that makes them into the stores, with the clock, the crew and the
 * player's clicks as the things that vary. Most tests start a ship from the save that Voyage.Late
 * prepares, set ProductValue by hand and call InitRoomProduceIcon so that the sign fits the new
 * amount. Goods are then taken by selecting the room or by a click on the screen, and the stores
 * in MainDataManager are compared with what stays in the room. Pass moves the clock by hours,
 * while Wait lets the game run for seconds.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Rooms make goods, also while nobody plays, and the player takes them.</summary>
public class GoodsTests
{
    static HomeScene Home => MainSceneSystem.Instance.GetCurHomeScene()!;
    static MainDataManager Main => MainDataManager.Instance;

    [Fact]
    public void Goods_are_made_by_the_clock_on_the_wall_and_fill_the_store_by_whole_units()
    {
        // The crew is removed before the ship starts, so the rate below comes from the room alone:
        // 110 × 2 × 1.05 = 231 units an hour.
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            account.RoleData = [];
            foreach (var room in account.RoomData) Array.Clear(room.HasRoleList);
        });
        var galley = (KitchenRoom)Voyage.At(1, 5);         // two merged ones of level 1
        Assert.Equal(110 * 2 * 1.05f, galley.GetProduceRate(), 0.01f);
        app.Pass(1);
        Assert.InRange(galley.ProductValue, 231, 233);

        float before = galley.ProductValue;
        // A jump back by a year must neither take goods away nor block later ones: the half hour
        // that follows brings its usual 115.5.
        app.Pass(-24 * 365);                              // the player sets his clock back: nothing stops, nothing is given
        Assert.Equal(before, galley.ProductValue);
        app.Pass(0.5);
        Assert.InRange(galley.ProductValue, before + 115, before + 117);
        app.Pass(24 * 365);
        Assert.Equal(galley.GetProductLimit(), galley.ProductValue);

        // the store has room for ten: the rest stays where it is
        Main.AddResFood(Main.FoodMaxNum - Main.FoodNum - 10, false);
        Assert.True(galley.IsRoomProduceIconShow());
        // Selecting a room also collects from it, as far as the store has space.
        Home.SetCurSelectedRoom(galley);
        Assert.Equal(Main.FoodMaxNum, Main.FoodNum);
        Assert.Equal(galley.GetProductLimit() - 10, galley.ProductValue);
        galley.OnRoomClick();                              // now there is no room at all
        app.Wait(0.5);
        Assert.Equal((galley.GetProductLimit() - 10, "No room for more food."), (galley.ProductValue, app.Keep.Find<UIPopTextItemCtrl>()!.LabelText.Words));

        // all of it, but no fraction is lost, and the sign rests for a minute
        Main.SubResFood(Main.FoodNum);
        galley.ProductValue = 10.7f;
        Home.SetCurSelectedRoom(galley);
        // Ten whole units go to the store and 0.7 stays behind. At 231 an hour the next minute
        // adds nearly four, so there is something to show when the sign's rest is over.
        Assert.Equal((10u, 0.7f, false), (Main.FoodNum, MathF.Round(galley.ProductValue, 3), galley.IsRoomProduceIconShow()));
        app.Wait(61.1);
        Assert.True(galley.IsRoomProduceIconShow());
    }

    [Fact]
    public void Goods_that_come_in_light_the_mark_for_what_can_be_built_with_them()
    {
        // The save starts without power, so the mark for new buildings is dark until the dynamo's
        // 900 units are collected.
        using var app = Stage.Ship(save: account => { Voyage.Late(account); account.MainData.PowerNum = 0; });
        app.Wait(1.5);
        var mark = app.Keep.Below("SpriteBuildingListTag")!;
        Assert.False(mark.Active);
        var dynamo = (ProductionRoom)Voyage.At(2, 3);
        dynamo.ProductValue = 900;
        dynamo.InitRoomProduceIcon();
        Home.SetCurSelectedRoom(dynamo);
        app.Wait(3);
        Assert.True(mark.Active);
    }

    /// <summary>Builders who were done after an hour, a cook and a helper in the Galley, somebody who was badly hurt.</summary>
    [Fact]
    public void A_night_away_is_worth_as_much_as_a_night_on_board()
    {
        const int night = 4 * 3600;
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            // The save is dated four hours back. The Galley has two people and is on its way from
            // level 1 to 2, with the work begun that evening.
            var (galley, evening) = (Array.Find(account.RoomData, room => room is { PosRow: 1, PosCol: 5 })!, GameTimeSystem.GetCurTimestamp() - night);
            (galley.HasRoleList, galley.ProductTimestamp, galley.TarRoomLevel, galley.UpgradeTimestamp) = ([302, 204], evening - 30, 2, evening);
            // The other rooms are emptied, so nobody else is at work during the night.
            foreach (var room in account.RoomData) if (room != galley) Array.Clear(room.HasRoleList);
            (account.SaveTimeTick, account.RoleData[0].CurHp) = (evening, 1);
        });
        app.Wait(0.1);
        var made = (KitchenRoom)Voyage.At(1, 5);
        uint built = TableHelper.GetRoomDetailRecord(ERoomType.Kitchen, 1)!.UpgradeTime;
        Assert.Equal((2u, 2), (made.RoomLevel, made.GetInRoomDweller()!.Count));
        // The rate is that of the finished level 2 room, and it counts from the end of the
        // building work: with an hour of building, three of the four hours pay. The two units of
        // tolerance cover the moments around start and check.
        Assert.Equal(made.GetProduceRate() * (night - built) / 3600, made.ProductValue, 2f);
        Assert.True(Voyage.Dweller(101).IsHpFull());
    }

    /// <summary>A night's work calls; the first units stay quiet, and a click takes them all the same.</summary>
    [Theory, InlineData(1, false), InlineData(0.6f, true)]
    public void The_sign_tells_how_much_waits(float share, bool calls)
    {
        using var app = Stage.Ship(save: Voyage.Late);
        app.Wait(1.5);
        var galley = (KitchenRoom)Voyage.At(1, 5);
        Main.SubResFood(Main.FoodNum);
        // The number has two meanings: one unit when the sign should stay quiet, but 0.6 of the
        // room's limit when it should call.
        galley.ProductValue = calls ? share * galley.GetProductLimit() : share;
        galley.InitRoomProduceIcon();
        // The camera goes close to the room, since "Full" is hidden when it would be too small to
        // read.
        CameraSystem.Instance.SetToPosition(galley.GetGridElementCenter() with { Z = -22 });
        app.Wait(1);
        var signs = Assert.Single(UIManagerSystem.Instance.s3DUIRoot.Children.Select(static node => node.Get<UIRoomMono>()), static room => room?.IsProduceIconShow() == true)!;
        var sign = signs.TexProduce;
        Assert.Equal((calls, calls), (sign.Node.LocalScale.X > 0.95f, sign.Color.A == 255));
        Assert.Equal(calls, signs.SpriteProduceFull.LocalScale.X > 0);             // "Full" is written only where it can be read
        app.Tap(galley.GetGridElementCenter() + new Vector3(0, 1, 0));
        app.Wait(0.2);
        // The tap hits the sign, one unit above the middle of the room. It takes the goods in both
        // cases and does not select the room.
        Assert.Equal((0, null), ((int)galley.ProductValue, Home.GetCurSelectedRoom()));
    }

    /// <summary>What the player does most often: one click for each room, wherever its sign hangs, and none that opens or moves anything.</summary>
    [Theory, InlineData(22, 3), InlineData(100, 12)]
    public void Goods_are_taken_with_one_click_for_each_room(float distance, int least)
    {
        using var app = Stage.Ship(save: Voyage.Late);
        app.Wait(1.5);
        CameraSystem.Instance.SetToPosition(new(45, -12, -distance));
        app.Step();
        var eye = CameraSystem.Instance.CamPosition;
        var all = MainSceneSystem.Instance.GetAllRoomsList()!.OfType<ProductionRoom>().ToList();
        // Gives the pixel where the sign is to be hit; seen from far away it hangs nearer to the
        // middle of the room.
        Vector2 Sign(Room room) => Stage.Pixel(room.GetGridElementCenter() + new Vector3(0, distance > 50 ? 0.3f : 1, 0));
        // Empty stores make sure that no room is refused for lack of space.
        Main.SubResPower(Main.PowerNum); Main.SubResFood(Main.FoodNum); Main.SubResWater(Main.WaterNum); Main.SubResMetal(Main.MetalNum);
        foreach (var room in all) { room.ProductValue = 20; room.InitRoomProduceIcon(); }
        // People are spread over the rooms by their number, so that a click has somebody behind
        // the sign whom it could hit by mistake.
        foreach (var dweller in MainSceneSystem.Instance.GetAllDwellerActor()!.Take(all.Count)) dweller.PropPosition = all[(int)dweller.RoleID % all.Count].GetGridElementCenter() - new Vector3(0, 1, 0);       // behind the sign
        app.Wait(0.05);
        // Signs near the edge of the picture are left out, where a click might miss or meet other
        // controls. The minimum below keeps the test from passing with hardly any room in sight.
        var seen = all.FindAll(room => Sign(room) is { X: > 150 and < 1130, Y: > 60 and < 600 });
        Assert.True(seen.Count >= least, $"{seen.Count} in sight");
        foreach (var room in seen)
        {
            // Pixels count from one edge and the sign's place from the opposite one, so y is
            // turned round and both are divided by the size of a unit.
            Assert.True(room.IsProduceIconAt(new Vector2(Sign(room).X, app.Input.Height - Sign(room).Y) / app.Input.Unit));
            (app.Input.Pointer, app.Input.Down) = (Sign(room), true);
            app.Step();
            app.Input.Down = false;
            app.Wait(0.1);
            // The room goes on working after the click, so a small fraction is allowed.
            Assert.Equal(0, room.ProductValue, 0.5f);
        }
        app.Wait(1);
        // The second of waiting gives a late effect of the clicks time to show: no room chosen, no
        // camera moved, no window opened.
        Assert.Equal((null, eye, false), (Home.GetCurSelectedRoom(), CameraSystem.Instance.CamPosition, UIRoomStateSystem.Instance.IsUIOpend()));

        // the next click on the same room chooses it
        app.Input.Down = true;
        app.Step();
        app.Input.Down = false;
        app.Step();
        // The pointer still rests on the last room. Its sign was used a moment ago and is hidden,
        // so this click reaches the room itself.
        Assert.Same(seen[^1], Home.GetCurSelectedRoom());
    }

    /// <summary>Beside the sign a click means the room, and takes what is ready.</summary>
    [Fact]
    public void A_room_clicked_beside_its_sign_opens_and_gives_its_goods()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        app.Wait(1.5);
        var rooms = MainSceneSystem.Instance.GetAllRoomsList()!.OfType<ProductionRoom>().Take(2).ToList();
        Main.SubResPower(Main.PowerNum); Main.SubResFood(Main.FoodNum); Main.SubResWater(Main.WaterNum); Main.SubResMetal(Main.MetalNum);
        // People are moved out of the way, so the tap cannot choose one of them instead of the
        // room.
        foreach (var dweller in MainSceneSystem.Instance.GetAllDwellerActor()!) dweller.PropPosition = default;
        foreach (var room in rooms)
        {
            room.ProductValue = 20;
            room.InitRoomProduceIcon();
            CameraSystem.Instance.SetToPosition(room.GetGridElementCenter() with { Z = -22 });
            app.Wait(0.05);
            // One unit to the left and 1.3 below the middle is inside the room but clear of its
            // sign.
            app.Tap(room.GetGridElementCenter() - new Vector3(1, 1.3f, 0));
            app.Wait(0.5);                                 // two in a row at one place would be a double click
            Assert.Equal((0, room), ((int)room.ProductValue, Home.GetCurSelectedRoom()));
        }
        Assert.True(UIRoomStateSystem.Instance.IsUIOpend());
    }

    [Fact]
    public void Collected_goods_fly_from_their_room_to_their_store()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        app.Wait(1.5);
        var galley = (KitchenRoom)Voyage.At(1, 5);
        // Room for 1000 in the store lets all 184 units in, so the number that flies is the whole
        // amount.
        Main.SubResFood(1000);
        galley.ProductValue = 184;
        galley.InitRoomProduceIcon();
        Home.SetCurSelectedRoom(galley);
        app.Step();
        var flight = app.Keep.Find<UIRoomGetResMono>()!;
        var (apple, store, room) = (flight.WidgetResGet.Children[0].Get<Box>()!, UIMainInterfaceSystem.Instance.GetTransResIcon(EItemType.Food)!.Get<Box>()!.Area, Stage.Pixel(galley.GetGridElementCenter()));
        Assert.Equal("+184", flight.LabelResGetValue.Words);
        Assert.InRange(apple.Area.At(new(0.5f)).X * app.Input.Unit, room.X - 100, room.X + 100);
        app.Wait(0.68);
        // After about 0.7 seconds the apple has to lie over the food icon of the main display.
        Assert.True(store.Holds(apple.Area.At(new(0.5f))), $"{apple.Area} {store}");
        // Starting the animation again puts the apple back at the room, but the flight is still
        // gone about 1.2 seconds after the goods were taken.
        flight.ShowResGetAnim();
        app.Step();
        Assert.InRange(apple.Area.At(new(0.5f)).X * app.Input.Unit, room.X - 100, room.X + 100);
        app.Wait(0.5);
        Assert.Null(app.Keep.Find<UIRoomGetResMono>());
    }

    [Fact]
    public void A_fast_forward_pays_once_even_when_the_player_leaves_within_its_two_seconds()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var well = (WaterRoom)Voyage.At(2, 5);
        Home.SetCurSelectedRoom(well);                     // takes what is ready, too
        Main.SubResWater(1000);
        app.Wait(1.5);
        // The pay is two hours of production, cut to whole units. It is worked out beforehand,
        // after the store has been given space.
        uint pay = (uint)(2 * well.GetProduceRate()), store = Main.WaterNum, left = well.ProductSpeedupTimes;
        app.Tap("EvtSpeedupBtn");
        app.Step();
        // One step after the tap the file on disk already holds the pay and the used turn. The two
        // seconds that follow are for show, so a game that ends within them loses nothing and pays
        // nothing twice.
        var saved = Captain.Read(File.ReadAllBytes(Directory.GetFiles(app.Host.SavedFolder, "database*.db", SearchOption.AllDirectories).Single()));      // should the game die now
        Assert.Equal((store + pay, left - 1), ((uint)saved.MainData.WaterNum, saved.RoomData.First(room => (room.PosRow, room.PosCol) == (2, 5)).ProductSpeedupTimes));
        app.Wait(3);
        Assert.Equal((store + pay, left - 1, ERoomState.Idle), (Main.WaterNum, well.ProductSpeedupTimes, well.GetCurRoomState()));
        int ended = 0;
        // Counts how often a fast forward reports its end; leaving the view early must bring
        // exactly one report.
        EventDispatcher.AddEventListener(EventEnum.OnFinishRoomFastForward, _ => ended++);
        well.Speedup();
        // Going to the other view and back falls within the two seconds and ends the show early,
        // yet the store gains one pay for this second turn, not two.
        GameViewSystem.Instance.SwitchToReconstrcutView();
        GameViewSystem.Instance.SwitchToVaultView();
        app.Wait(3);
        Assert.Equal((store + 2 * pay, 1), (Main.WaterNum, ended));
        app.Pass(24);                                     // a new day, new haste
        Assert.Equal(3u, well.ProductSpeedupTimes);
    }

    [Fact]
    public void A_fast_forward_that_finds_no_place_is_asked_for_and_shows_what_has_arrived()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var well = (WaterRoom)Voyage.At(2, 5);
        Home.SetCurSelectedRoom(well);
        // The huge amount is cut at the store's limit, so taking ten away leaves space for exactly
        // ten.
        Main.AddResWater(1e9f, false);
        Main.SubResWater(10);
        app.Wait(1.5);
        app.Tap("EvtSpeedupBtn");
        app.Wait(1);
        app.Tap("EvtDoubleCancel");
        app.Wait(1);
        // Saying no costs neither a turn nor any water.
        Assert.Equal((3u, Main.WaterMaxNum - 10), (well.ProductSpeedupTimes, Main.WaterNum));
        app.Tap("EvtSpeedupBtn");
        app.Wait(1);
        app.Tap("EvtDoubleConfirm");
        app.Until(() => app.Keep.Find<UIRoomGetResMono>() != null);
        // Saying yes uses one of the three turns although most of the pay finds no space, and the
        // flight shows the ten units that went in, not the pay.
        Assert.Equal((2u, Main.WaterMaxNum, "+10"), (well.ProductSpeedupTimes, Main.WaterNum, app.Keep.Find<UIRoomGetResMono>()!.LabelResGetValue.Words));
    }
}
