/*
 * Plays out what rooms do aboard a running ship: limits by level, building, merging, upgrading,
 * and who may work where. A case starts the game with Stage.Ship, often passing a delegate that
 * edits the account before the ship is set up, then acts through the scene, the systems or a
 * simulated finger. The game moves only when the app is told to wait, step or pass time, so an
 * assertion on the screen follows such a call. Home and Main are looked up through singletons, and
 * disposing the app ends the run before another may begin.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Rooms grow and take people in.</summary>
public class RoomTests
{
    /// <summary>
    /// A property and not a field, so that it asks for the scene of the ship now running. The
    /// exclamation mark means it may only be used once a home scene exists.
    /// </summary>
    static HomeScene Home => MainSceneSystem.Instance.GetCurHomeScene()!;
    static MainDataManager Main => MainDataManager.Instance;

    /// <summary>What a level gives and what the next one asks for, of merged rooms as many times as there are parts.</summary>
    [Fact]
    public void Rooms_answer_for_their_level()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        // The casts are part of the check: a different kind of room at one of these places fails
        // here with an InvalidCastException.
        var (galley, bridge, cabin) = ((KitchenRoom)Voyage.At(1, 5), (OverseerRoom)Voyage.At(1, 3), (LivingRoom)Voyage.At(1, 7));
        var row = (RecordRoomProduce)TableHelper.GetRoomDetailRecord(ERoomType.Kitchen, 1)!;
        // The galley consists of two parts at level 1, so the experience and the store limit are
        // twice those of the row, while the next level is simply 2.
        Assert.Equal((2 * row.UpgradeExp, 2f * row.StockLimit, 2u), (galley.GetUpgradeExp(), galley.GetStoreLimit(), galley.GetNextRoomRecord!.Level));
        // The food limit is a base amount from the parameters plus the limit of each kitchen.
        // GetStoreLimit has the number of parts in it already, so nothing is multiplied here.
        Assert.Equal(TableHelper.GetParam(EParam.StoreWithoutRooms) + Home.GetAllRoomsList().OfType<KitchenRoom>().Sum(kitchen => kitchen.GetStoreLimit()), Main.FoodMaxNum);

        var limits = (RecordRoomOverseer)TableHelper.GetRoomDetailRecord(ERoomType.Overseer, 1)!;
        Assert.Equal((limits.LimitBuildNum, limits.UpgradeLevelCondition), (bridge.GetBuildingLimit(), bridge.GetUpgradeLevelCondition()));
        // Unlike GetStoreLimit, GetMaxResidentNum counts for one part only and has to be
        // multiplied by MergeLevel: 2 residents in a room of 3 parts make 6.
        Assert.Equal(Home.GetAllRoomsList().OfType<LivingRoom>().Sum(room => room.GetMaxResidentNum() * room.MergeLevel), Main.GetMaxHasRoleNum());
        // At the highest level there is no next row; GetNextRoomRecord then answers with the row
        // of the present level instead of null, which the level in the following assertion shows.
        cabin.RoomLevel = (uint)TableHelper.GetRoomMaxLevel(ERoomType.LivingRoom);
        Assert.Equal((true, cabin.RoomLevel), (cabin.IsMaxLevel(), cabin.GetNextRoomRecord!.Level));
    }

    /// <summary>
    /// Building is a state that ends by itself: between 1.8 and 2.1 seconds after it began, the
    /// room turns idle and the building effect is gone.
    /// </summary>
    [Fact]
    public void A_room_can_be_put_together_before_the_players_eyes()
    {
        using var app = Stage.Ship();
        var (room, told) = (Voyage.At(0, 3), new List<EventEnum>());
        // The cast gives the bracketed list a type, without which foreach cannot run over it. Both
        // listeners write to one list, so the order of the two events is checked as well as their
        // number.
        foreach (var what in (EventEnum[])[EventEnum.OnBeginRoomBuilding, EventEnum.OnFinishRoomBuilding]) EventDispatcher.AddEventListener(what, _ => told.Add(what));
        bool IsDusty() => room.PropEngineObj!.PropTransform!.Find<RoomBuildingMono>() != null;
        room.ChangeRoomState(ERoomState.Building);
        app.Wait(1.8);
        Assert.Equal((ERoomState.Building, true), (room.GetCurRoomState(), IsDusty()));
        app.Wait(0.3);
        Assert.Equal((ERoomState.Idle, false), (room.GetCurRoomState(), IsDusty()));
        Assert.Equal([EventEnum.OnBeginRoomBuilding, EventEnum.OnFinishRoomBuilding], told);
    }

    /// <summary>A room that looks empty names who works there, and says that they'll be back.</summary>
    [Fact]
    public void Whoever_is_out_for_a_walk_is_not_lost()
    {
        using var app = Stage.Ship(save: Voyage.Full);
        app.Wait(1.5);
        var cook = MainSceneSystem.Instance.GetAllDwellerActor()!.First(one => one.WorkingRoom is ProductionRoom);
        Home.SetCurSelectedRoom(cook.WorkingRoom);
        app.Wait(0.5);
        // Reads the label on the head of this one dweller in the open room window. Single throws
        // if he has no head there or more than one, so the window must be open before this is
        // called.
        string Place() => app.Keep.Find<UIRoomStateCtrl>()!.GridRoomHero.Node.Children.Select(head => head.Get<UIDwellerHeadItem>()!).Single(head => head.Dweller == cook).LabelPosition.Words;
        Assert.Equal("", Place());
        // A walk is asked for only while he is idle; until then the wait simply goes on.
        app.Until(() => cook.IsOnWalk, () => { if (cook.IsInState(ECharacterState.Idle)) Voyage.TakeAWalk(cook); });
        app.Step();
        Assert.Equal("@88280", Place());
        // Instant movement puts him back without the way there, so half a second is enough for the
        // label to become empty again.
        cook.ReturnToWork(EMovementMode.Instant);
        app.Wait(0.5);
        Assert.Equal("", Place());
    }

    /// <summary>
    /// Merging must not lose the selection: the chosen room, the room found at the old place and
    /// the open window have to agree afterwards.
    /// </summary>
    [Fact]
    public void The_chosen_room_stays_chosen_when_it_grows_together_with_its_neighbour()
    {
        using var app = Stage.Ship(save: account => account.RoomData = [.. account.RoomData, Voyage.Room(301, 3, 3), Voyage.Room(301, 3, 4, 2)]);
        app.Wait(1);
        var galley = Voyage.At(3, 3);
        Home.SetCurSelectedRoom(galley);
        app.Wait(0.5);
        // The level is set by hand and not by an upgrade, so the construction system has to be
        // told before it looks for a neighbour to join.
        galley.RoomLevel = 2;
        ConstructionSystem.Instance.NotifyRoomUpgraded(galley);
        app.Wait(1);
        // Looked up again, because the merged room need not be the object that galley refers to.
        var joined = Voyage.At(3, 3);
        Assert.Equal((2u, joined, EUIState.Open), (joined.MergeLevel, Home.GetCurSelectedRoom(), UIRoomStateSystem.Instance.State));
    }

    [Fact]
    public void A_job_that_may_end_now_ends_with_one_click_that_opens_nothing()
    {
        // Voyage.Full comes first, so that the 3000 power holds whatever the prepared account
        // says.
        using var app = Stage.Ship(save: account => { Voyage.Full(account); account.MainData.PowerNum = 3000; });
        var galley = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0];
        uint level = galley.RoomLevel;
        galley.StartUpgrade();
        // GetUpgradeTime is the whole length in seconds. An upgrade of 300 seconds is moved on by
        // 270 and has 30 left, which lies within the free last minute.
        app.Host.Time = app.Host.Time.AddSeconds(galley.GetUpgradeTime() - 30);
        // The camera is centred on the room, keeping X and Y and setting only the distance, so
        // that the tap on the room's centre hits something on the screen.
        CameraSystem.Instance.SetToPosition(galley.GetGridElementCenter() with { Z = -22 });
        app.Wait(1.5);
        app.Tap(galley.GetGridElementCenter());
        app.Wait(0.5);
        // The click is used up by finishing the job: the level has risen by one, yet no room is
        // selected and no window is open.
        Assert.Equal((level + 1, null, false), (galley.RoomLevel, Home.GetCurSelectedRoom(), UIRoomStateSystem.Instance.IsUIOpend()));
    }

    /// <summary>
    /// One long drag, with the sign read over each room on the way. What counts in the end is the
    /// room below the finger when it is lifted.
    /// </summary>
    [Fact]
    public void A_dweller_on_the_finger_tells_what_he_would_make_in_the_room_below_and_goes_to_work_there()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        app.Wait(1.5);
        var sailor = MainSceneSystem.Instance.GetAllDwellerActor()!.First(dweller => dweller.WorkingRoom == Voyage.At(2, 5));
        // Presses or moves the finger to a point of the world and lets time run. It never lifts
        // it, so calls in a row make one drag, which ends only when Down is set to false.
        void Finger(Vector3 at, double seconds)
        {
            (app.Input.Pointer, app.Input.Down) = (Stage.Pixel(at), true);
            app.Wait(seconds);
        }
        // Without a dragged figure there is no sign, and the answer is empty, just as for a room
        // that makes nothing.
        string Sign() => app.Keep.Find<UIDragDwellerMono>()?.LabelResValue.Words ?? "";

        Finger(sailor.PropPosition + new Vector3(0, 0.8f, 0), 0.8);
        // The rate shown belongs to the room below the finger, at first his own, which makes
        // water. It is rounded to a whole number: 12.4 reads "12/h".
        Assert.Equal($"{sailor.PropAttrContainer.GetAttrFloatValue(EAttribute.WaterProduceRate):0}/h", Sign());
        Finger(Voyage.At(2, 3).GetGridElementCenter(), 0.1);
        Assert.Equal($"{sailor.PropAttrContainer.GetAttrFloatValue(EAttribute.PowerProduceRate):0}/h", Sign());
        Finger(Voyage.At(1, 3).GetGridElementCenter(), 0.1);
        Assert.Equal("", Sign());                          // nothing is made on the bridge
        Finger(Voyage.At(2, 3).GetGridElementCenter(), 0.1);
        app.Input.Down = false;
        app.Wait(0.1);
        Assert.Equal(Voyage.At(2, 3), sailor.WorkingRoom);
    }

    /// <summary>
    /// Two signs are told apart here: the notice that shows during the drag over such a room, and
    /// the mark that shows once he has settled there.
    /// </summary>
    [Fact]
    public void Who_is_carried_to_a_room_without_work_is_told_so_and_marked_there()
    {
        // The crew is replaced after Voyage.Late has filled the account, which leaves 302 as the
        // only dweller, so that nobody else can cause the mark.
        using var app = Stage.Ship(save: account => { Voyage.Late(account); account.RoleData = [new(true, 302, 5)]; });
        app.Wait(1.5);
        var (sailor, bridge) = (Voyage.Dweller(302), Voyage.At(1, 3));
        // He starts in a room with work, otherwise the mark could be there from the beginning. The
        // 0 asks for any place.
        Voyage.At(2, 3).TryAssignDweller(sailor, 0);
        app.Until(() => sailor.IsInState(ECharacterState.Idle));
        // A missing widget counts as not told, whereas IsMarked below expects its node to be in
        // the tree at all times and throws if it is not.
        bool IsTold() => app.Keep.Below("WidgetOnlyRest")?.ActiveInTree == true;
        bool IsMarked() => app.Keep.Below("SpriteJobsRedTip")!.ActiveInTree;
        Assert.False(IsMarked());
        (app.Input.Pointer, app.Input.Down) = (Stage.Pixel(sailor.PropPosition + new Vector3(0, 0.8f, 0)), true);
        app.Wait(0.8);
        Assert.False(IsTold());
        app.Input.Pointer = Stage.Pixel(bridge.GetGridElementCenter());
        app.Wait(0.1);
        Assert.True(IsTold());
        app.Input.Down = false;
        app.Until(() => sailor.WorkingRoom == bridge && sailor.IsInState(ECharacterState.Idle));
        app.Step();
        Assert.True(IsMarked());
    }

    [Fact]
    public void An_upgrade_outlives_the_night_the_rearranging_and_a_clock_set_back()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var bridge = Voyage.At(1, 3);
        var told = 0;
        // The event carries the room's number as a boxed uint, and only that exact type can be
        // unboxed. Upgrades of other rooms are not counted.
        EventDispatcher.AddEventListener(EventEnum.OnFinishRoomUpgrade, evt => { if ((uint)evt.GetParam1()! == bridge.PropTempID) told++; });

        bridge.StartUpgrade();
        int whole = bridge.GetUpgradeTime();
        app.Wait(2);
        Assert.Equal(whole - 2, bridge.GetUpgradeLastTime(), 1.0);
        Assert.NotNull(bridge.GetRoomSectionMono()!.UpgradingEffectPos!.Find<Scenery>());              // the scaffold
        // The clock goes back by 24 * 365 = 8760. Reckoned from the start time alone, the rest
        // would grow by as much; it has to stay at or below the whole length.
        app.Pass(-24 * 365);
        Assert.InRange(bridge.GetUpgradeLastTime(), whole - 3, whole);   // never longer than the whole

        GameViewSystem.Instance.SwitchToReconstrcutView();
        // The time runs out during the rearranging, but the room keeps level 1 and its state. The
        // upgrade is completed only on the return to the vault view, and is announced once.
        app.Pass(24);
        Assert.Equal((1u, ERoomState.Reconstructing), (bridge.RoomLevel, bridge.GetCurRoomState()));
        GameViewSystem.Instance.SwitchToVaultView();
        app.Wait(0.1);
        Assert.Equal((2u, ERoomState.Idle, 1), (bridge.RoomLevel, bridge.GetCurRoomState(), told));
        Assert.Null(bridge.GetRoomSectionMono()!.UpgradingEffectPos!.Find<Scenery>());

        // the last minute costs nothing: one tap, unless the room is chosen already
        Voyage.At(2, 5).StartUpgrade();
        app.Wait(1);
        Home.SetCurSelectedRoom(Voyage.At(2, 5));
        app.Wait(0.1);
        Assert.Equal(2u, Voyage.At(2, 5).RoomLevel);
        // The room is still selected from before, so selecting it again changes nothing and the
        // second upgrade goes on: the level stays 2.
        Voyage.At(2, 5).StartUpgrade();
        app.Wait(1);
        Home.SetCurSelectedRoom(Voyage.At(2, 5));
        app.Wait(0.1);
        Assert.Equal(2u, Voyage.At(2, 5).RoomLevel);
    }

    /// <summary>Who may go where: the player's wish, and what comes of it.</summary>
    [Fact]
    public void People_take_free_places_change_places_and_are_refused()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            // Dweller 305 is taken out of the account to appear later as a newcomer. All places
            // are then emptied, so that only those filled by Place below are taken.
            account.RoleData = [.. account.RoleData.Where(role => role.RoleID != 305)];
            foreach (var room in account.RoomData) Array.Clear(room.HasRoleList);
            Place(account, 1, 5, 302, 204);                // Galley: Rasmus is a cook, Kasper too
            Place(account, 2, 7, 101, 102);                // Drill Hall: Hedda is in a lesson
            Place(account, 2, 3, 301, 0);
            // A target one level above the present one together with a start time of now makes 101
            // a pupil, who can neither leave nor be replaced.
            var pupil = Array.Find(account.RoleData, role => role.RoleID == 101)!;
            (pupil.TarRoleLevel, pupil.UpgradeTimestamp) = (pupil.RoleLevel + 1, GameTimeSystem.GetCurTimestamp());
        });
        var (galley, hall, dynamo) = (Voyage.At(1, 5), Voyage.At(2, 7), Voyage.At(2, 3));
        DwellerActor tove = Voyage.Dweller(301), hedda = Voyage.Dweller(101), orrin = Voyage.Dweller(102);

        Assert.False(galley.TryAssignDweller(hedda, 0));   // is learning
        Assert.False(hall.TryAssignDweller(tove, 1));      // the place of somebody who is learning
        Assert.Equal([101u, 102u], hall.GetHasInDwellers()!);

        // 0 leaves the choice of place to the room. The hall holds [101, 102] and 101 is learning,
        // so 102 goes to the place that 301 leaves: dynamo turns from [301, 0] into [102, 0].
        Assert.True(hall.TryAssignDweller(tove, 0));       // full: changes places with the only one who can go
        Assert.Equal([101u, 301u], hall.GetHasInDwellers()!);
        Assert.Equal([102u, 0u], dynamo.GetHasInDwellers()!);
        Assert.Equal((hall, dynamo), (tove.WorkingRoom, orrin.WorkingRoom));

        // Places are counted from 1, so 2 means the second entry of the list, which is free.
        Assert.True(dynamo.TryAssignDweller(tove, 2));     // a free place by its number
        Assert.Equal([102u, 301u], dynamo.GetHasInDwellers()!);

        var weakest = Voyage.Dweller(204);                 // both cook; the later one is no better, so the first of the weakest goes
        float Skill(DwellerActor d) => d.PropAttrContainer.GetAttrFloatValue(EAttribute.FoodProduceRate);
        // 302 stands first in the galley, so an equal skill is enough for him to be the one who
        // goes; 204 goes only if he is strictly weaker.
        if (Skill(Voyage.Dweller(302)) <= Skill(weakest)) weakest = Voyage.Dweller(302);
        Assert.True(galley.TryAssignDweller(tove, 0));
        Assert.Equal(dynamo, weakest.WorkingRoom);

        // a newcomer needs a place of his own; with it he belongs to the crew
        var guest = MainSceneSystem.Instance.CreatWaitDweller(305)!;
        Assert.Equal(ERoomType.BigLand, guest.WorkingRoom!.RoomType);
        // Refused with a numbered place and with any place alike: the galley is full, and a
        // newcomer has no room to offer in exchange.
        Assert.False(galley.TryAssignDweller(guest, 1));
        Assert.False(galley.TryAssignDweller(guest, 0));
        app.Until(() => app.Keep.All<UIPopTextItemCtrl>().Exists(said => said.LabelText.Words.Contains(tove.PropName)));       // who works there may be out for a walk
        Assert.False(guest.PropIsHas);
        Assert.True(Voyage.At(4, 3).TryAssignDweller(guest, 0));
        Assert.True(guest.PropIsHas);

        // Sets the people of a saved room, with 0 for a free place. The array becomes the room's
        // list as it is, so its length is the number of places. There must be a room at exactly
        // that deck and column.
        static void Place(DBAccountData account, int deck, int column, params uint[] people) =>
            Array.Find(account.RoomData, room => room.PosRow == deck && room.PosCol == column)!.HasRoleList = people;
    }

    /// <summary>Nobody builds one, but an old ship may have it.</summary>
    [Fact]
    public void The_front_hall_of_a_save_stays()
    {
        using var home = new Host();
        // Only the first run is given the hall. The second opens the same folder without changing
        // the account, so what it finds must come from the disk.
        using (Stage.Ship(new Captain.Disk(home.SavedFolder), account => account.RoomData = [.. account.RoomData, Voyage.Room(100, 2, 3)])) Main.SetFightSpeed(2);
        using (var app = Stage.Ship(new Captain.Disk(home.SavedFolder)))
        {
            var hall = Voyage.At(2, 4);
            Assert.IsType<EntranceRoom>(hall);
            Assert.Equal((true, true, 0), (hall.GetRoomSectionMono()!.Node.Get<Scenery>() != null, hall.IsMaxLevel(), hall.GetUpgradeTime()));
            Assert.True(hall.TryAssignDweller(Voyage.Dweller(301), 0));
        }
    }

    /// <summary>Eight have been found, seven have a place at the gangway; the eighth comes when one of them has a room.</summary>
    [Fact]
    public void Newcomers_wait_at_the_gangway_and_nobody_is_forgotten()
    {
        var friends = new List<uint>();
        using var app = Stage.Ship(save: account =>
        {
            // Several maps may give the same person. DistinctBy keeps one map for each, so that
            // eight maps really mean eight different people.
            account.MainData.ExploreMapId = [.. TableManager.sTableMapData.AllMapDataRecord.Where(map => map.GiveRoleID != 0).DistinctBy(map => map.GiveRoleID).Take(8).Select(map => map.MapID)];
            friends.AddRange(account.MainData.ExploreMapId.Select(map => TableHelper.GetMapDataRecord(map)!.GiveRoleID));
            // The eighth is also noted as still to be given, because the gangway is full after
            // seven.
            account.MainData.NeedGiveRoleID = friends[7];
        });
        var gangway = Home.PropBigLandRoom!;
        Assert.Equal((8, 7, true), (friends.Count, gangway.GetInRoomDweller()!.Count, gangway.IsFull));
        Assert.Equal((null, friends[7]), (MainSceneSystem.Instance.GetDwellerByRoleID(friends[7]), Main.GetNeedGiveRoleID()));
        // With this note gone, the explored maps are what still tells of the eighth.
        // AddNewWaitRole has to find him through them, after the next line has freed a place.
        Main.SetNeedGiveRoleID(0);                         // somebody else was found meanwhile, and has come
        Assert.True(Voyage.At(0, 3).TryAssignDweller(Voyage.Dweller(friends[0]), 0));
        MainSceneSystem.Instance.AddNewWaitRole();
        Assert.Same(gangway, Voyage.Dweller(friends[7]).WorkingRoom);
    }

    [Fact]
    public void An_upgrade_shows_all_that_it_takes_and_names_what_is_missing()
    {
        // Power is plentiful and metal is at 0, so exactly one of the two prices cannot be paid.
        using var app = Stage.Ship(save: account => { Voyage.Full(account); (account.MainData.PowerNum, account.MainData.MetalNum) = (3000, 0); });
        var bridge = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0];
        var costs = bridge.GetUpgradeCost()!;
        Assert.Equal([401u, 404u], costs.Select(cost => cost.ItemId));
        UIRoomUpgradeSystem.Instance.OpenUIbyRoom(bridge);
        app.Wait(1);
        var prices = UIManagerSystem.Instance.sUIRoot.Find<UIRoomUpgradeCtrl>()!.GridPrices;
        // Only visible labels count, as the window has more of them than there are prices. The
        // price that can be paid is plain text, the missing one is coloured by Need.
        Assert.Equal([$"{costs[0].ItemNum:N0}", UIColorDefine.Need($"{costs[1].ItemNum:N0}", false)], prices.LabelCostResValue.Where(label => label.Node.ActiveInTree).Select(label => label.Words));

        Assert.Equal("Not enough Metal.", new RoomUpgrade(bridge).Start());
        uint most = MainDataManager.Instance.WaterMaxNum;
        // Metal is missing too and comes first in the list, yet the answer speaks of the water,
        // since an amount above the limit can never be saved up.
        Assert.Equal($"The stores only hold {LogicTools.GetFormatNum(most)} Water. Upgrade the Still Room first.", ItemCost.Refusal([new(404, 1), new(403, most + 1)]));          // no waiting helps
        Assert.False(bridge.IsUpgrading());
        // Exactly the missing amount, which is why the metal is back at 0 once the upgrade has
        // been paid for.
        MainDataManager.Instance.AddItem(404, costs[1].ItemNum);
        uint power = MainDataManager.Instance.PowerNum;
        app.Tap("EvtUpgradeBtn");
        Assert.Equal((true, power - costs[0].ItemNum, 0u), (bridge.IsUpgrading(), MainDataManager.Instance.PowerNum, MainDataManager.Instance.MetalNum));
        // Asks for an upgrade of a second room while the bridge keeps the builder busy. The answer
        // is the reason for the refusal.
        string? Asked() => new RoomUpgrade(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Training)![0]).Start();
        Assert.Equal("The builders are all busy.", Asked());
        bridge.SetUpgradeFinish();
        bridge.StartUpgrade();
        // The hint about hiring is added only when there is enough energy for the next builder, so
        // the same question gets a longer answer now.
        MainDataManager.Instance.AddEnergy(Builders.Next!.UpgradeCost);
        Assert.Equal("The builders are all busy. The plus beside the hammer hires another.", Asked());
    }
}
