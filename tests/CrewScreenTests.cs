/*
 * Plays the screens on which people are moved between rooms and sent to lessons, by carrying,
 * tapping and pressing escape as a player would. A test starts a ship from a prepared account,
 * opens a page through its system, waits for it to settle, acts on a control and then reads the
 * result from the people and rooms themselves. The page systems and the scene are reached through
 * static instances, so they belong to the app that was started last. _Heads and _Pupil find the
 * heads and pupils to work with.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Heads are carried between lists by hand.</summary>
public class CrewScreenTests
{
    /// <summary>Whoever is off duty finds a place in the muster room, and then in the engine room.</summary>
    static void WithPlaces(DBAccountData account)
    {
        // Fills the account first and then empties the two kinds of rooms, so it can serve as the
        // save for a new ship.
        Voyage.Full(account);
        foreach (var room in account.RoomData)
        {
            if ((ERoomType)room.RoomType is not (ERoomType.FightReady or ERoomType.ShipEngineRoom)) continue;
            // Must come before the next line: it uses the room's list to find whom to strike from
            // the account.
            account.RoleData = [.. account.RoleData.Where(role => !room.HasRoleList.Contains(role.RoleID))];
            // A fresh array of zeros keeps the number of places, and a zero is a free place.
            room.HasRoleList = new uint[room.HasRoleList.Length];
        }
    }

    [Fact]
    public void A_head_carried_to_a_place_works_there_and_comes_back_to_rest()
    {
        using var app = Stage.Ship(save: WithPlaces);
        var dweller = Voyage.Dweller(201);           // at the wheel
        var bridge = dweller.WorkingRoom!;
        Assert.Equal(ERoomType.Overseer, bridge.RoomType);
        UIDwellerSettingSystem.Instance.OpenUI();
        app.Wait(1.5);
        var ui = UIManagerSystem.Instance.sUIRoot.Find<UIDwellerSettingCtrl>()!;
        // Searches the page anew at each call, so a head is found where it is after the last move.
        UIDwellerHeadItem Head(Func<UIDwellerHeadItem, bool> which) => _Heads(ui.Node).First(which);

        var place = Head(head => head.ItemIndex == 1);                             // of the first room on the list, taken
        // Read before the carrying, because afterwards the head may show somebody else.
        var (room, other) = (place.Room!, place.Dweller!);
        app.Carry(Head(head => head.Dweller == dweller).EvtDwellerHeadItem, place.EvtDwellerHeadItem);
        Assert.Same(room, dweller.WorkingRoom);
        Assert.Same(bridge, other.WorkingRoom);                                    // they changed places

        // A drop on the list itself means off duty. The muster room takes him because WithPlaces
        // left it room.
        app.Carry(Head(head => head.Dweller == dweller).EvtDwellerHeadItem, ui.EvtDwellerList);
        Assert.Equal(ERoomType.FightReady, dweller.WorkingRoom!.RoomType);
        Assert.DoesNotContain(dweller.RoleID, room.GetHasInDwellers()!);

        app.Carry(Head(head => head.Dweller == dweller).EvtDwellerHeadItem, ui.Node.Find<UIHouseListBar>()!.LabelRoomName);
        Assert.Same(room, dweller.WorkingRoom);                                    // dropped beside the places he takes the free one

        app.Carry(Head(head => head.Dweller == dweller).EvtDwellerHeadItem, ui.EvtDwellerList);
        var guest = MainSceneSystem.Instance.CreatWaitDweller(105)!;               // a newcomer stands on the list, too
        // The page is already open and doesn't know the newcomer until it is told to look again.
        UIDwellerSettingSystem.Instance.RefreshDwellerInfo();
        app.Wait(0.1);
        app.Carry(Head(head => head.Dweller == guest).EvtDwellerHeadItem, ui.Node.Find<UIHouseListBar>()!.LabelRoomName);
        // The newcomer waited without belonging to the crew; getting a place also makes him one of
        // them.
        Assert.Equal((true, room), (guest.PropIsHas, guest.WorkingRoom));

        app.Tap("EvtTrainingBtn");                                                 // the room's panel comes in front of the list
        app.Wait(0.5);
        app.Tap("EvtInfoBtn");
        app.Wait(0.5);
        Assert.Equal(EUIState.Open, UIRoomInfoSystem.Instance.State);
    }

    [Fact]
    public void A_click_brings_somebody_and_a_missing_room_is_a_click_away()
    {
        using var app = Stage.Ship();
        // From this level the next upgrade asks for a room the ship lacks, which the tap on the
        // condition below depends on.
        MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0].RoomLevel = 2;
        // With crew set the page opens straight on its list of people, and that is why a single
        // GoBack closes it entirely.
        UIRoomInfoSystem.Instance.OpenUIbyRoom(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.FightReady)![0], crew: true);
        app.Wait(1);
        app.Tap(UIRoomInfoSystem.Instance.GetDwellerById(301)!);
        Assert.Equal(ERoomType.FightReady, Voyage.Dweller(301).WorkingRoom!.RoomType);
        UIRoomInfoSystem.Instance.GoBack();                // the list was what one came for: the page goes with it
        app.Wait(0.5);
        Assert.False(UIRoomInfoSystem.Instance.IsUIOpend());

        UIRoomUpgradeSystem.Instance.OpenUIbyRoom(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0]);
        app.Wait(1);
        app.Tap("EvtCondition");                           // a dynamo room, and there is none
        app.Wait(1);
        Assert.True(UIConstrctListSystem.Instance.IsUIOpend());
    }

    [Fact]
    public void Who_is_clicked_comes_to_the_place_that_was_clicked_before()
    {
        using var app = Stage.Ship(save: Voyage.Full);
        // Two people at least are needed, since the second place is the one to be clicked. Zeros
        // are free places and don't count.
        var room = MainSceneSystem.Instance.GetAllRoomsList()!.First(room => room is ProductionRoom && room.GetHasInDwellers()!.Count(role => role != 0) >= 2);
        // The array is copied, as the room's own list changes with the move.
        var (before, other) = (room.GetHasInDwellers()!.ToArray(), MainSceneSystem.Instance.GetCrew().First(one => one.WorkingRoom != room));
        UIRoomInfoSystem.Instance.OpenUIbyRoom(room);
        app.Wait(1);
        app.Tap(UIRoomInfoSystem.Instance.GetSecondWorker()!);
        app.Wait(0.5);
        app.Tap(UIRoomInfoSystem.Instance.GetDwellerById(other.RoleID)!);
        // Only the second place changed hands; the first and the rest are as before.
        Assert.Equal([before[0], other.RoleID, .. before[2..]], room.GetHasInDwellers()!);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_lesson_that_is_paid_to_its_end_is_learned_at_once_wherever_the_pupil_is(bool isOut)
    {
        using var app = Stage.Ship(null, account => { Voyage.Full(account); (account.MainData.FoodNum, account.MainData.EnergyNum) = (1000, 500); });
        var pupil = _Pupil(ERoomType.Training);
        // The pupil has to arrive in the classroom first, so that the case with a walk differs
        // from the other by the walk alone.
        app.Until(() => pupil.IsInState(ECharacterState.Idle));
        var lesson = new DwellerLesson(pupil, EUpgradeTarget.Role);
        // Taken before anything is paid, as the sums at the end are worked out from them.
        uint level = pupil.GetCurLevel(), price = lesson.FinishPrice, food = lesson.Costs[0].ItemNum;
        UIDwellerUpgradeSystem.Instance.OpenUI(lesson);
        app.Wait(1);
        if (isOut) { Voyage.TakeAWalk(pupil); app.Wait(1); }
        // All the food goes, so the lesson can't be paid. The click must end there, before any
        // question about energy.
        MainDataManager.Instance.SubResFood(1000);
        app.Tap("EvtFinishBtn");
        app.Wait(0.6);
        Assert.Null(UIMessageBoxSystem.Instance.GetComfirmBtn());                  // nobody is asked to pay for what can't begin
        MainDataManager.Instance.AddResFood(1000, false);
        app.Tap("EvtFinishBtn");
        app.Wait(0.6);
        app.Tap(UIMessageBoxSystem.Instance.GetComfirmBtn()!);
        app.Wait(0.5);
        // The energy pays for the finishing and the food for the lesson itself, each once,
        // although the button was pressed twice.
        Assert.Equal((level + 1, 500 - price, 1000 - food), (pupil.GetCurLevel(), MainDataManager.Instance.EnergyNum, MainDataManager.Instance.FoodNum));
        // The level must also reach the stored account data, not just the person on the ship.
        Assert.Equal(level + 1, MainDataManager.Instance.GetRoleDataByID(pupil.RoleID)!.RoleLevel);
        Assert.False(pupil.IsUpgrading());
    }

    [Fact]
    public void A_lesson_without_waiting_leads_straight_to_the_next()
    {
        using var app = Stage.Ship(null, account => { Voyage.Full(account); account.MainData.FoodNum = 1000; });
        var pupil = _Pupil(ERoomType.Training);
        app.Until(() => pupil.IsInState(ECharacterState.Idle));
        uint level = pupil.GetCurLevel();
        // Changes the entry in the table before the page opens, so that this one lesson takes no
        // time.
        TableHelper.GetAllLevelUpTime(level)!.RoleLevelUpTime = 0;
        UIDwellerUpgradeSystem.Instance.OpenUI(new(pupil, EUpgradeTarget.Role));
        app.Wait(1);
        app.Tap("EvtUpgradeBtn");
        app.Wait(1);
        Assert.Equal((level + 1, EUIState.Open), (pupil.GetCurLevel(), UIDwellerUpgradeSystem.Instance.State));
    }

    [Fact]
    public void After_the_last_lesson_the_page_stays_and_a_quick_second_click_does_nothing()
    {
        using var app = Stage.Ship(null, account => { Voyage.Full(account); account.MainData.FoodNum = 1000; });
        var pupil = _Pupil(ERoomType.Training);
        app.Until(() => pupil.IsInState(ECharacterState.Idle));
        // The limit depends on the classroom, so it is asked for and not written down as a number.
        uint limit = DwellerLesson.Limit(EUpgradeTarget.Role, pupil.WorkingRoom);
        // Puts the pupil one level below the limit; the lesson that follows is the last one
        // possible here.
        pupil.LevelupRole(pupil.GetCurLevel(), limit - 1);
        TableHelper.GetAllLevelUpTime(limit - 1)!.RoleLevelUpTime = 0;
        UIDwellerUpgradeSystem.Instance.OpenUI(new(pupil, EUpgradeTarget.Role));
        app.Wait(1);
        app.Tap("EvtUpgradeBtn");
        // No step lies between the two taps beyond those of the tap itself. The level must stop at
        // the limit and not go one past it.
        app.Tap("EvtUpgradeBtn");
        app.Wait(1);
        Assert.Equal((limit, EUIState.Open), (pupil.GetCurLevel(), UIDwellerUpgradeSystem.Instance.State));
        Assert.Equal("@11124", UIManagerSystem.Instance.sUIRoot.Find<UIDwellerUpgradeCtrl>()!.LabelLimit.Words);
        Assert.NotNull(UIManagerSystem.Instance.sUIRoot.Find<UIDwellerUpgradeCtrl>()!.EvtLimit.Picture);           // looks like the button that it is
        app.Tap("EvtLimit");                               // "Upgrade this room first."
        app.Wait(1);
        Assert.Equal((EUIState.Closed, EUIState.Open), (UIDwellerUpgradeSystem.Instance.State, UIRoomUpgradeSystem.Instance.State));
    }

    [Fact]
    public void Somebody_on_a_walk_is_called_to_the_lesson_once()
    {
        using var app = Stage.Ship(null, account => { Voyage.Full(account); account.MainData.FoodNum = 1000; });
        var pupil = _Pupil(ERoomType.Training);
        app.Until(() => pupil.IsInState(ECharacterState.Idle));
        Voyage.TakeAWalk(pupil);
        app.Wait(1);
        // The classroom's panel is open beneath the two pages that follow, so the tap on
        // EvtAwaited has to bring it back to the front.
        UIRoomStateSystem.Instance.OpenUIbyRoom(pupil.WorkingRoom, false);
        app.Wait(0.5);
        UIDwellerListSystem.Instance.OpenUI();
        UIDwellerInfoSystem.Instance.OpenUIbyDweller(pupil);
        app.Wait(0.5);
        app.Tap(UIManagerSystem.Instance.sUIRoot.Find<UIDwellerInfoCtrl>()!.EvtAwaited);         // to the classroom, whatever lies over it
        app.Wait(0.5);
        Assert.Same(pupil.WorkingRoom, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
        // A second lesson object for the same pupil, apart from the one the page uses. That it
        // refuses later shows that a running lesson is known through the pupil and not through the
        // object.
        var lesson = new DwellerLesson(pupil, EUpgradeTarget.Role);
        var slot = UIManagerSystem.Instance.sUIRoot.Find<UIRoomStateCtrl>()!.WidgetHeroUpgradeItem[0];
        app.Tap("EvtLessonBtn1");
        app.Wait(1);
        app.Tap(UIDwellerUpgradeSystem.Instance.GetDwellerUpgradeBtn()!);
        app.Wait(0.1);
        Assert.True(pupil.IsInState(ECharacterState.Moving));
        Assert.True(slot.WidgetUpgrade.Active);                                    // the panel shows it already
        // Read after the lesson was paid, so the comparison below would notice a second payment.
        uint left = MainDataManager.Instance.FoodNum;
        Assert.False(lesson.Start());                                              // nobody pays twice
        Assert.Equal((11121u, left), (lesson.Refusal(), MainDataManager.Instance.FoodNum));
        Assert.Equal(lesson.Seconds, pupil.GetUpgradeTotalTime());                 // the clock runs already
        app.Until(() => pupil.IsInState(ECharacterState.Upgrading));

        UIDwellerSettingSystem.Instance.OpenUI();
        app.Wait(1);
        var bar = _Heads(UIManagerSystem.Instance.sUIRoot).First(head => head.Room != null && head.Dweller == pupil).SliderTraining;
        float part = bar.Value;
        // Ends only when the bar has grown while the page stays open.
        app.Until(() => bar.Value > part);                                         // moves on while somebody looks at it
    }

    /// <summary>A lesson costs more than there is: waiting in the classroom would be in vain.</summary>
    [Fact]
    public void Who_learns_nothing_is_marked_and_goes_back_to_work_with_one_click()
    {
        // One person on board and a single unit of food, so no lesson can be started and there is
        // just one head to look for.
        using var app = Stage.Ship(save: account => { Voyage.Late(account); (account.MainData.FoodNum, account.RoleData) = (1, [new(true, 302, 1)]); });
        app.Wait(1.5);
        var (home, school) = (MainSceneSystem.Instance.GetCurHomeScene()!, MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Training)![0]);
        var (cook, galley) = (Voyage.Dweller(302), Voyage.At(1, 5));
        // The work in the galley comes first; it is where the button must send him back to later.
        galley.TryAssignDweller(cook, 0);
        Assert.False(app.Keep.Below("SpriteIdleRedTip")!.Active);
        Assert.True(school.TryAssignDweller(cook, 0));
        home.SetCurSelectedRoom(school);
        app.Wait(0.5);
        Assert.False(app.Keep.Below("EvtToWork")!.ActiveInTree);                   // has only just been sent here
        // He is still on his way, so the tap opens nothing yet. The page follows by itself as soon
        // as he stands in the classroom.
        app.Tap("EvtLessonBtn1");
        Assert.False(UIDwellerUpgradeSystem.Instance.IsUIOpend());
        app.Until(() => UIDwellerUpgradeSystem.Instance.State == EUIState.Open);                 // opens when the pupil is there
        Assert.True(cook.IsInState(ECharacterState.Idle));
        // Two escapes, each with time for its closing. Only then does the mark for an idle pupil
        // show.
        foreach (int _ in (int[])[1, 2]) { app.Escape(); app.Wait(0.6); }
        Assert.True(app.Keep.Below("SpriteIdleRedTip")!.ActiveInTree);

        app.Tap("EvtDwellerSettingBtn");
        app.Wait(1);
        Assert.Equal("@" + DwellerLesson.cNoLesson, _Heads(UIManagerSystem.Instance.sUIRoot).First(head => head.Room == school && head.Dweller == cook).LabelDwellerLevel.Words);
        app.Escape();
        app.Wait(0.6);
        UISettingSystem.Instance.OpenUI();
        app.Wait(0.5);
        // Switches the language in the middle of the game, so the message below has to appear in
        // Chinese, with the person's name and the room.
        app.Tap("EvtLanguage");
        UISettingSystem.Instance.CloseUI();
        app.Wait(0.6);
        home.SetCurSelectedRoom(school);
        app.Wait(0.5);
        app.Tap("EvtToWork");
        // One click and no choice of a room: the galley was remembered.
        Assert.Same(galley, cook.WorkingRoom);
        app.Wait(0.1);
        Assert.Equal("拉斯穆斯：厨房", app.Keep.Find<UIPopTextItemCtrl>()!.LabelText.Words);            // people too have a name in the new language
        app.Escape();
        app.Wait(0.6);
        // With the pupil gone from the classroom the mark disappears too.
        Assert.False(app.Keep.Below("SpriteIdleRedTip")!.Active);
    }

    /// <summary>Two buttons side by side send two people away, one click each.</summary>
    [Fact]
    public void Whoever_stays_in_the_classroom_stays_under_the_pointer()
    {
        using var app = Stage.Ship(save: account => { Voyage.Late(account); account.RoleData = [new(true, 302, 1), new(true, 303, 1)]; });
        app.Wait(1.5);
        var school = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Training)![0];
        DwellerActor[] pupils = [Voyage.Dweller(302), Voyage.Dweller(303)];
        foreach (var pupil in pupils) Assert.True(school.TryAssignDweller(pupil, 0));
        // Both must have arrived, as the buttons are offered only to those who stand there.
        app.Until(() => Array.TrueForAll(pupils, static pupil => pupil.IsInState(ECharacterState.Idle)));
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(school);
        app.Wait(0.5);
        // The middles of the buttons are fixed before the first click. Without ToArray they would
        // be worked out during the loop and would follow a slot that moved.
        var buttons = UIManagerSystem.Instance.sUIRoot.Find<UIRoomStateCtrl>()!.WidgetHeroUpgradeItem.Select(static slot => slot.EvtToWork.Node.Get<Box>()!.Area.At(new(0.5f))).ToArray();
        foreach (var place in buttons)
        {
            // Touches the place and not the button, as a resting pointer does. Had the second
            // pupil moved into the first slot, the second touch would meet nobody.
            app.Touch((place.X, place.Y));
            app.Wait(0.5);
        }
        Assert.All(pupils, pupil => Assert.NotSame(school, pupil.WorkingRoom));
    }

    /// <summary>A busy machine shows the beginning and the end of a pull, and nothing between them.</summary>
    [Theory, InlineData(0), InlineData(0.3)]
    public void A_head_is_carried_however_few_pictures_see_it(double held)
    {
        using var app = Stage.Ship(save: WithPlaces);
        UIDwellerSettingSystem.Instance.OpenUI();
        app.Wait(1.5);
        var heads = _Heads(UIManagerSystem.Instance.sUIRoot.Find<UIDwellerSettingCtrl>()!.Node).Where(head => head.ItemIndex == 1).ToArray();
        var (from, to) = (heads[0], heads[1]);
        var (dweller, room) = (from.Dweller!, to.Room!);
        (app.Input.Pointer, app.Input.Down) = (Stage.Pixel(app, from.EvtDwellerHeadItem), true);
        // One step sees the press on the first head. The next one sees the pointer already
        // released on the other, with no movement in between.
        app.Step();
        if (held > 0) app.Wait(held);
        (app.Input.Pointer, app.Input.Down) = (Stage.Pixel(app, to.EvtDwellerHeadItem), false);
        app.Step();
        Assert.Same(room, dweller.WorkingRoom);
        // The pull must not count as a click as well, which would open the room's page.
        Assert.False(UIRoomInfoSystem.Instance.IsUIOpend());
    }

    [Fact]
    public void A_head_that_misses_its_place_changes_nothing()
    {
        using var app = Stage.Ship(save: WithPlaces);
        var galley = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0];
        UIRoomInfoSystem.Instance.OpenUIbyRoom(galley);
        app.Wait(1);
        app.Tap(UIRoomInfoSystem.Instance.GetFirstWorker()!);
        app.Wait(1);
        var ui = UIManagerSystem.Instance.sUIRoot.Find<UIRoomInfoCtrl>()!;
        // The first six heads of the list are kept as objects, so they can be compared after a
        // move.
        var others = ui.GridHeroList.Node.Children.Select(node => node.Get<UIDwellerHeadItem>()!).Take(6).ToArray();
        var moved = others.First(head => head.Dweller!.WorkingRoom is ProductionRoom);
        var room = moved.Dweller!.WorkingRoom;
        Assert.Equal((moved.Dweller.PropRoleInfoRecord.RoleName, room!.GetRecordRoom.RoomName), (moved.LabelDwellerName.Words, moved.LabelPosition.Words));
        // For somebody who works in a production room the label shows a yield by the hour instead
        // of a level.
        Assert.EndsWith("/h", moved.LabelDwellerLevel.Words);

        // From one head of the list to another there is no place to win, so he stays where he
        // works.
        app.Carry(moved.EvtDwellerHeadItem, others.First(head => head != moved).EvtDwellerHeadItem);
        Assert.Same(room, moved.Dweller.WorkingRoom);

        var worker = ui.GridRoomHero.Node.Children[0].Get<UIDwellerHeadItem>()!;
        app.Carry(worker.EvtDwellerHeadItem, others[0].EvtDwellerHeadItem);        // out of the room into the list: off duty
        var resting = worker.Dweller!;
        Assert.Equal(ERoomType.FightReady, resting.WorkingRoom!.RoomType);

        UIRoomInfoSystem.Instance.OpenUIbyRoom(resting.WorkingRoom, crew: true);
        app.Wait(1);
        // He already rests in the muster room, so leaving it can't lead back there. The engine
        // room has places because WithPlaces emptied it.
        app.Carry(UIRoomInfoSystem.Instance.GetDwellerById(resting.RoleID)!, UIRoomInfoSystem.Instance.GetFirstDweller()!);
        Assert.Equal(ERoomType.ShipEngineRoom, resting.WorkingRoom!.RoomType);     // to the next room where nobody works
    }

    [Theory]
    [InlineData(ERoomType.Elevator, 0), InlineData(ERoomType.Overseer, 2)]
    public void A_room_shows_its_places_and_a_lift_offers_none(ERoomType type, int places)
    {
        using var app = Stage.Ship(save: Voyage.Full);
        UIRoomStateSystem.Instance.OpenUIbyRoom(MainSceneSystem.Instance.GetRoomsListByType(type)![0], true);
        app.Wait(1);
        Assert.Equal(places, _Heads(UIManagerSystem.Instance.sUIRoot.Find<UIRoomStateCtrl>()!.GridRoomHero.Node).Count());
    }

    /// <summary>
    /// Goes through the tree from the top and stops at a head without looking below it. The heads
    /// come in the order of the tree, on which First relies.
    /// </summary>
    static IEnumerable<UIDwellerHeadItem> _Heads(Node node) => node.Get<UIDwellerHeadItem>() is { } head ? [head] : node.Children.SelectMany(_Heads);
    /// <summary>
    /// Free places hold no person and drop out through OfType. Throws if the first classroom of
    /// that kind has no suitable pupil.
    /// </summary>
    static DwellerActor _Pupil(ERoomType school) =>
        MainSceneSystem.Instance.GetRoomsListByType(school)![0].GetHasInDwellers()!.Select(MainSceneSystem.Instance.GetDwellerByRoleID).OfType<DwellerActor>().First(who => who.RoleID < 1000);

    /// <summary>Closing forgets whom a screen showed; that must not be the one who comes next.</summary>
    [Fact]
    public void A_screen_that_is_still_closing_opens_for_somebody_else()
    {
        using var app = Stage.Ship(null, Voyage.Full);
        var (first, next) = (Voyage.Dweller(201), Voyage.Dweller(302));
        UIDwellerInfoSystem.Instance.OpenUIbyDweller(first);
        app.Wait(1);
        // The closing takes a while and has run for just one step when the page is opened for the
        // next person. Its end must not wipe out the new one's name.
        UIDwellerInfoSystem.Instance.AnimCloseUI();
        app.Step();
        UIDwellerInfoSystem.Instance.OpenUIbyDweller(next);
        app.Wait(1);
        Assert.Equal(next.PropName, UIManagerSystem.Instance.sUIRoot.Find<UIDwellerInfoCtrl>()!.LabelRoleName.Words);
    }
}
