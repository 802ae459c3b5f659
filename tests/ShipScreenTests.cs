/*
 * Plays the ship's screens the way a captain would, by taps, waits and the back key, and compares
 * what is shown with what the data then hold. Each test starts a ship from an account that its
 * save callback may change, lets the opening screens settle, acts, and waits again before it
 * looks. The waits are part of the tests: pages load and slide for a while, and a short message
 * stays long enough to be mistaken for the next one. Costs and levels are read through
 * MainDataManager and the rooms, words through the nodes below app.Keep.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What lies over the ship, and what its flags and rows lead to.</summary>
public class ShipScreenTests
{
    static MainDataManager Data => MainDataManager.Instance;
    /// <summary>
    /// The wait gives whatever the tap opens or closes time to arrive before anything is checked.
    /// </summary>
    static void Tap(App app, Box what) { app.Tap(what); app.Wait(0.6); }
    /// <summary>
    /// Empty when no message is up. It takes the first one found, so a test that expects a new
    /// message waits about 4 seconds for the old one to go.
    /// </summary>
    static string Told(App app) => app.Keep.Find<UIPopTextItemCtrl>()?.LabelText.Words ?? "";

    /// <summary>The next builder wants a better bridge, and then grit.</summary>
    [Fact]
    public void A_builder_is_hired_and_the_list_leads_to_the_work()
    {
        using var app = Stage.Ship(save: account => { Voyage.Late(account); (account.MainData.BuildingList, account.MainData.EnergyNum) = (1, 30); });
        app.Wait(1);
        // With agree false the wish must be turned down at once, without a question. Otherwise the
        // question has to be open, and it is answered with yes.
        void Hire(bool agree)
        {
            app.Tap("EvtAddBuildingList");
            app.Wait(0.6);
            Assert.Equal(agree, UIMessageBoxSystem.Instance.IsUIOpend());
            if (agree) { app.Tap(UIMessageBoxSystem.Instance.GetComfirmBtn()!); app.Wait(0.6); }
        }
        Hire(agree: false);
        Assert.Contains(TableHelper.GetRoomNameByType(ERoomType.Overseer), Told(app));
        app.Wait(4);
        // Raises the bridge directly, so that the energy is the only thing still missing.
        MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0].RoomLevel = 2;
        Hire(agree: true);
        // The question did come, but 30 energy is too little, so agreeing to it changes neither
        // the builders nor the energy.
        Assert.Equal((TableHelper.GetTextByYYBID(11419), 1u, 30u), (Told(app), Data.BuildingList, Data.EnergyNum));
        Data.AddEnergy(20);
        Hire(agree: true);
        // 30 + 20 - 10 left over makes 40 for the second builder. The label shows the free
        // builders before all of them, so it turns to 1/2 as soon as one has work.
        Assert.Equal((2u, 10u, "2/2"), (Data.BuildingList, Data.EnergyNum, app.Keep.Below("LabelBuildingListValue")!.Get<Text>()!.Words));

        var kitchen = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0];
        kitchen.StartUpgrade();
        app.Wait(0.5);
        Assert.Equal("1/2", app.Keep.Below("LabelBuildingListValue")!.Get<Text>()!.Words);
        app.Tap("EvtBuildingList");
        app.Wait(0.5);
        var list = app.Keep.Below("WidgetBuildingListTip")!;
        // The headings are compared as the text keys they hold. Rows that are no heading give
        // null, and OfType drops those.
        Assert.Equal(["@11411", "@11412"], list.Below("TableBuildingListTip")!.Children.Select(row => row.Get<UIBuildingUpgradeLabel>()?.LabelBuildingUpgrade.Words).OfType<string>());
        Tap(app, list.Find<UIBuildingUpgradeItem>()!.EvtBuildingUpgrade);
        Assert.False(list.Active);                         // the next click anywhere closes it
        Assert.Same(kitchen, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
    }

    [Fact]
    public void Rooms_that_have_grown_together_stand_in_the_list_once()
    {
        using var app = Stage.Ship(save: account =>
        {
            account.RoomData = [.. account.RoomData, Voyage.Room(301, 3, 3), Voyage.Room(301, 3, 4)];
            foreach (var room in account.RoomData) if (room.RoomType == (uint)ERoomType.Overseer) room.RoomLevel = 3;
        });
        app.Wait(1);
        // Reporting one of the two as upgraded is what lets the neighbours join. The list is
        // opened only after that.
        ConstructionSystem.Instance.NotifyRoomUpgraded(Voyage.At(3, 3));
        app.Wait(0.5);
        app.Tap("EvtBuildingList");
        var rows = app.Keep.Below("TableBuildingListTip")!.Children.Select(row => row.Get<UIBuildingListItem>()?.LabelBuildingListName.Words);
        // Compares with the rooms that exist after joining, not with the number in the account.
        // Rows of another kind give null and are not counted.
        Assert.Equal(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)!.Count, rows.Count(name => name == Voyage.At(3, 3).GetRecordRoom.RoomName));
    }

    /// <summary>Its neighbour is done while the page is open, and they would be one.</summary>
    [Fact]
    public void Whoever_pays_for_the_next_level_of_a_room_gets_it()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Full(account);
            account.RoomData = [.. account.RoomData, Voyage.Room(301, 4, 3, 2), Voyage.Room(301, 4, 4)];
            // Two builders are needed, because the galley starts its upgrade after its neighbour
            // has used one.
            account.MainData.BuildingList = 2;
        });
        app.Wait(1);
        var (galley, neighbour) = (Voyage.At(4, 3), Voyage.At(4, 4));
        neighbour.StartUpgrade();
        UIRoomUpgradeSystem.Instance.OpenUIbyRoom(galley);
        app.Wait(1);
        // Now both rooms have level 2, the moment at which they could join. The page was opened
        // before and still holds the galley, so that very room must remain in its place and be the
        // one that upgrades.
        neighbour.SetUpgradeFinish();
        app.Wait(1);
        Tap(app, UIRoomUpgradeSystem.Instance.GetUpgradeBtn()!);
        Assert.Equal((2u, galley, true), (neighbour.RoomLevel, Voyage.At(4, 3), galley.IsUpgrading()));
    }

    [Fact]
    public void Closed_water_and_places_at_peace_say_why_nobody_goes_there()
    {
        using var app = Stage.Ship(save: account => account.MainData.ExploreMapId = [101]);
        app.Wait(1);
        UIExploreWorldSystem.Instance.OpenUI();
        // Loading takes no fixed time, so the state is awaited. The half second after it is for
        // the rows.
        app.Until(() => UIExploreWorldSystem.Instance.State == EUIState.Open);
        app.Wait(0.5);
        var chart = app.Keep.Find<UIExploreWorldCtrl>()!;
        var told = new List<string>();
        // First a place on the chart that is still closed, then the last map in the table. The 4
        // seconds keep the first message from being read as the second.
        foreach (var row in (Node[])[chart.GridWorld.Node.Children[1], chart.TableMapList.Node.Children[^1]]) { Tap(app, row.Get<Button>()!); told.Add(Told(app)); app.Wait(4); }
        Assert.Equal(["Needs Engine Room level 2 · Finish \"Lowharbour\" first", TableHelper.GetTextByYYBID(88181)], told);
    }

    /// <summary>The end of an upgrade costs less from minute to minute, also while its captain thinks about it, and the last minute nothing.</summary>
    [Fact]
    public void An_upgrade_is_finished_for_what_it_costs_at_that_moment()
    {
        using var app = Stage.Ship(save: account => { Voyage.Full(account); account.MainData.EnergyNum = 18; });
        var kitchen = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0];
        kitchen.StartUpgrade();                            // 1200 seconds
        UIRoomStateSystem.Instance.OpenUIbyRoom(kitchen, false);
        app.Wait(1);
        // Reads the open question anew on each call, because its price changes while it is up.
        string Price() => app.Keep.Find<UIMessageBoxCtrl>()!.LabelMessageCostValue.Words;
        // Moves the clock without playing through the seconds. The short wait lets the screens
        // notice the jump.
        void Later(int seconds) { app.Clock.Ahead += TimeSpan.FromSeconds(seconds); app.Wait(0.5); }
        void Finish() { app.Tap("EvtUpgradeBtn"); app.Wait(0.6); }
        void Agree() { app.Tap(UIMessageBoxSystem.Instance.GetComfirmBtn()!); app.Wait(0.6); }

        Finish();
        // The price fits the whole minutes that are left. A moment after the start a little less
        // than 1200 seconds remain, which makes 19, and after 600 more it is 9.
        Assert.Equal(UIColorDefine.Need("19", isMet: false), Price());             // one more than there is
        Agree();
        // Agreeing without enough energy takes nothing, and the upgrade goes on.
        Assert.Equal((TableHelper.GetTextByYYBID(11116), 18u, true), (Told(app), Data.EnergyNum, kitchen.IsUpgrading()));
        Finish();
        // The question stays open during the jump, so both its price and what is taken must follow
        // the clock: 18 - 9 leaves 9.
        Later(600);
        Assert.Equal("9", Price());
        Agree();
        Assert.Equal((9u, 4u, false), (Data.EnergyNum, kitchen.RoomLevel, kitchen.IsUpgrading()));

        kitchen.StartUpgrade();                            // 3600 seconds
        app.Wait(0.5);
        Finish();
        // Less than a minute is left now. The open question goes away by itself, the room reaches
        // level 5 and the energy stays at 9.
        Later(3550);
        Assert.Equal((false, 9u, 5u), (UIMessageBoxSystem.Instance.IsUIOpend(), Data.EnergyNum, kitchen.RoomLevel));        // nothing is left to ask
    }

    /// <summary>Its sign hangs below the room, before the bare hull or a place for a new room.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_last_minute_of_a_job_ends_with_a_click_on_its_sign(bool builds)
    {
        using var app = Stage.Ship(save: account => account.RoomData = [.. account.RoomData, Voyage.Room(301, 3, 3), Voyage.Room(301, 4, 2)]);
        app.Until(() => !UIManagerSystem.Instance.IsHasOpendUI());
        var room = Voyage.At(3, 3);
        uint level = room.RoomLevel;
        room.StartUpgrade();
        // Leaves 30 seconds, well inside the last minute, in which finishing costs nothing.
        app.Clock.Ahead += TimeSpan.FromSeconds(room.GetUpgradeTime() - 30);
        CameraSystem.Instance.SetToPosition(room.GetGridElementCenter() with { Z = -90 });
        app.Wait(0.5);
        if (builds) GameViewSystem.Instance.SwitchToBuildRoomView(301);
        else TaskManager.ShowRoom(room);                   // whoever is only led there ends nothing
        app.Wait(1.5);
        // Neither showing the room nor switching to building may have finished the job. Only the
        // click below does that.
        Assert.Equal(level, room.RoomLevel);
        if (!builds) MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(null);
        app.Wait(0.5);
        int rooms = MainSceneSystem.Instance.GetAllRoomsList()!.Count;
        // Single also demands that no other room shows such a sign.
        app.Tap(app.Keep.All<UIRoomMono>().Single(signs => signs.IsBuildFreeIconShow()).SpriteBuildFree);
        app.Wait(0.5);
        // The number of rooms must not change: while building, the click belongs to the sign and
        // must not put a new room in the place behind it.
        Assert.Equal((level + 1, rooms), (room.RoomLevel, MainSceneSystem.Instance.GetAllRoomsList()!.Count));
    }

    /// <summary>Choosing a room leaves the ship free for a place; until then nothing is paid.</summary>
    [Fact]
    public void A_tap_on_a_bare_berth_is_told_the_way()
    {
        using var app = Stage.Ship();
        app.Until(() => !UIManagerSystem.Instance.IsHasOpendUI());
        var cells = ConstructionSystem.Instance.GetConstructionGrid()!.Cells;
        bool IsInhabited(GridCell berth) => cells.Any(cell => cell.Row == berth.Row && cell.GridElement is Room);
        // Splits the free, unlocked cells beyond column 4 by whether a room stands in their row:
        // true holds the rows with one, false the rows without.
        var bare = cells.Where(cell => cell is { Locked: false, GridElement: null, Col: > 4 }).ToLookup(IsInhabited);
        // Brings the berth before the camera at the same distance and steps once, so that the tap
        // is aimed with the new position. Only the beginning of the message is compared, as more
        // may follow.
        void Hear(uint text, GridCell berth)
        {
            var camera = CameraSystem.Instance;
            camera.CamPosition = new(berth.CellPosition.X, berth.CellPosition.Y, camera.CamPosition.Z);
            app.Step();
            app.Tap(berth.CellPosition);
            app.Wait(0.3);
            Assert.StartsWith(TableHelper.GetTextByYYBID(text), Told(app));
            app.Wait(4);
        }
        Hear(88201, bare[true].First());
        Hear(88273, bare[false].First());                  // no lift leads there
        GameViewSystem.Instance.SwitchToBuildRoomView(TableManager.sTableRoomData.AllRoomDataRecord.First(row => row.GetRoomType() == ERoomType.Kitchen).RoomID);
        app.Wait(1);
        // With a room chosen, the answer for a row with rooms is another one than before, while
        // the empty row gives the same answer in both views.
        Hear(88200, bare[true].First());
        Hear(88273, bare[false].First());
    }

    [Fact]
    public void The_whale_answers()
    {
        using var app = Stage.Ship();
        app.Until(() => !UIManagerSystem.Instance.IsHasOpendUI());
        var whale = app.Scene.Find<Sea>()!;
        CameraSystem.Instance.CamPosition = whale.WhaleMiddle with { Z = -90 };
        // The step lets the camera arrive before the whale's place is turned into a point on the
        // screen.
        app.Step();
        app.Tap(whale.WhaleMiddle);
        app.Wait(0.3);
        Assert.Equal(TableHelper.GetTextByYYBID(88283), Told(app));
    }

    /// <summary>Then come those that a better bridge allows, the nearest first, and at the end what is complete.</summary>
    [Fact]
    public void The_list_of_rooms_begins_with_what_can_be_built()
    {
        using var app = Stage.Ship(save: account =>
        {
            account.RoomData = [.. account.RoomData.Where(room => room.RoomType < 200), Voyage.Room(201, 3, 3), Voyage.Room(302, 3, 4), Voyage.Room(401, 3, 6)];
            Array.Find(account.RoomData, room => room.RoomType == (uint)ERoomType.Overseer)!.RoomLevel = 2;
        });
        // Each entry is a kind of room and a number. For 200 the later 3 replaces the 1, which
        // gives the Dynamo Room 1/3, and 105_9 gives the Drill Hall 0/9. This has to be set before
        // the list is opened, since the rows are built from it.
        var bridge = (RecordRoomOverseer)TableHelper.GetRoomDetailRecord(ERoomType.Overseer, 2)!;
        (bridge.LimitBuildNum, bridge.BuildUnlockLevel) = ("200_1;300_2;400_1;105_9;200_3", "300_3;200_9");       // what is said last counts
        UIConstrctListSystem.Instance.OpenUI();
        app.Wait(1);
        // Cuts off leading colour marks. Without a bracket LastIndexOf gives -1, so the whole text
        // stays.
        static string Plain(Text label) => label.Words[(label.Words.LastIndexOf(']') + 1)..];
        // A row shows its lock if it has one, else the note that it is complete, else its count.
        // The count can be empty, hence the names with nothing after the colon.
        Assert.Equal(["Dynamo Room: 1/3", "Cabins: ", "Drill Hall: 0/9", "Scrap Room: ", "Engine Room: ",
            "Galley: Needs Bridge Lv.3", "Workshop: Needs Bridge Lv.3", "Reading Room: Needs Bridge Lv.4", "Lift: Needs Bridge Lv.4", "Still Room: That's plenty"],
            app.Keep.All<UIConstructItemCtrl>().Select(row =>
                $"{Plain(row.LabelConstructName)}: {Plain(row.WidgetConstructLock.Active ? row.LabelConstructLock : row.WidgetConstructMaxTip.Active ? row.LabelConstructMaxTip : row.LabelConstructCount)}"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_chosen_room_can_be_called_off(bool escape)
    {
        using var app = Stage.Ship();
        app.Until(() => !UIManagerSystem.Instance.IsHasOpendUI());
        CameraSystem.Instance.SetToPosition(new(1000, 0, -15));          // no place is near
        // Power and camera are noted before anything is opened, to be compared when the choice has
        // been called off.
        var (list, power, before) = (UIConstrctListSystem.Instance, Data.PowerNum, CameraSystem.Instance.CamPosition);
        list.OpenUI();
        UIManagerSystem.Instance.GoBack();                 // too early: it still loads
        app.Wait(1);
        Assert.Equal((true, before), (UIManagerSystem.Instance.IsHasOpendUI(), CameraSystem.Instance.CamPosition));
        Assert.False(list.IsCanBuild());                   // nothing is chosen yet
        Assert.True(Touches.Click(list.GetFirstRoomItem()!));
        app.Wait(0.5);
        Assert.Equal((true, false, EViewState.Build), (list.IsCanBuild(), UIManagerSystem.Instance.IsHasOpendUI(), GameViewSystem.Instance.CurrentState.State));
        // Choosing takes the camera to a place for the room, far from where it stood.
        Assert.NotEqual(before, CameraSystem.Instance.CamPosition);
        if (escape) Assert.True(UIManagerSystem.Instance.GoBack()); else app.Tap("EvtCancelBtn");
        app.Wait(1);
        // Both ways out must return to the home view, with the power unspent and the camera back
        // where it was.
        Assert.Equal((false, EViewState.Home, power, before), (list.IsUIOpend(), GameViewSystem.Instance.CurrentState.State, Data.PowerNum, CameraSystem.Instance.CamPosition));
    }

    [Fact]
    public void Developers_help_themselves_until_there_is_enough()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        app.Wait(1);
        var (ui, bag) = (app.Keep.Find<UIMainInterfaceCtrl>()!, BagSystem.Instance);
        bag.TakeItem(ItemManager.Instance.GetItemById(1001)!, 1000);
        var (power, energy) = (Data.PowerNum, Data.EnergyNum);
        // Calls the button's handler directly, so it does not matter whether the button can be
        // reached on the screen.
        ui.EvtTestBtn.Click!(ui.EvtTestBtn);
        Assert.Equal((power + 1000, energy + 1000, 1000u, 100u), (Data.PowerNum, Data.EnergyNum, bag.GetItemCountById(1001), bag.GetItemCountById(1006)));
        ui.EvtTestBtn.Click!(ui.EvtTestBtn);
        // The energy stands still on the second click while item 1006 grows by another 100, so
        // having enough of one thing does not hold back another.
        Assert.Equal((energy + 1000, 200u), (Data.EnergyNum, bag.GetItemCountById(1006)));
    }

    [Fact]
    public void The_crew_is_leafed_through_and_tells_what_it_has_learned()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            foreach (var role in account.RoleData) role.FightAttrLevel = role.TarFightStrengthenLevel = 2;         // a drill that nobody has had lists nothing
        });
        var roles = Data.GetHasRoleData();
        // Adding the count before the remainder lets -1 mean the last one: with 5 roles, (-1 + 5)
        // % 5 is 4.
        string Name(int i) => TableHelper.GetRoleInfoRecord(roles[(i + roles.Count) % roles.Count])!.RoleName;
        UIDwellerInfoSystem.Instance.OpenUIbyDweller(Voyage.Dweller(roles[0]));
        app.Wait(1);
        var ui = app.Keep.Find<UIDwellerInfoCtrl>()!;
        // From the first role, left wraps round to the last, and right comes back to the first and
        // then goes on to the second.
        foreach (var (button, who) in new[] { (ui.EvtTurnLeft, -1), (ui.EvtTurnRight, 0), (ui.EvtTurnRight, 1) })          // round and round
        {
            Tap(app, button);
            Assert.Equal(Name(who), ui.LabelRoleName.Words);
        }

        UIDwellerSkillItem Skill(int i) => ui.GridSpecial.Node.Children[i].Get<UIDwellerSkillItem>()!;
        // The first of the two drills. It lists properties, while an ordinary skill such as the
        // first has only a name and a description.
        int drill = ui.GridSpecial.Node.Children.Length - 2;             // the two drills come last
        Tap(app, Skill(0).EvtDwellerSkillItem);
        Assert.Equal((Skill(0).LabelSkillName.Words, true, 0), (ui.LabelTipName.Words, ui.LabelTipDesc.Words != "", ui.GridTipProp.Node.Children.Length));
        UIDwellerInfoSystem.Instance.GoBack();             // first the words, then the screen
        Assert.False(Skill(0).SpriteSkillSelected.Active);
        // No wait comes before this click, on purpose: the end of the old closing movement must
        // not hide the words that have just been opened again.
        Touches.Click(Skill(drill).EvtDwellerSkillItem);   // while they are still leaving
        app.Wait(0.6);
        Assert.Equal((true, 7), (ui.TweenTip.Node.Active, ui.GridTipProp.Node.Children.Length));
        Tap(app, ui.EvtTipClose);
        // Closing the words leaves the screen itself open.
        Assert.Equal((false, EUIState.Open), (ui.TweenTip.Node.Active, UIDwellerInfoSystem.Instance.State));
    }
}
