/*
 * Plays the game from the ship's pages into a fight and back, with taps, drags and a clock that
 * the test moves. A test edits the saved account through Ship or Unfit, starts the app with
 * Stage.Ship, and then looks at the pages, the crew and the stores. Pages and loading take time,
 * so a wait or an Until has to come between an action and what depends on it. The systems are
 * reached through their shared instances, so each test starts its own app and disposes of it at
 * the end.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>From the ship into fights and back: the team, the way there, and what it brings home.</summary>
public class FightRoadTests
{
    /// <summary>
    /// The wait lets the page answer before the next lookup. The box may come straight from a
    /// getter, but it has to exist.
    /// </summary>
    static void Tap(App app, Box? what)
    {
        app.Tap(what!);
        app.Wait(0.6);
    }
    /// <summary>
    /// Gives the place in the team for each role asked, in the order of the question, not of the
    /// places; 0 is nobody's place. Team(301, 101) as 0, 2 means that 301 stays behind and 101
    /// stands second.
    /// </summary>
    static uint[] Team(params uint[] roles) => Array.ConvertAll(roles, role => Voyage.Dweller(role).PropFighterIdx);
    /// <summary>
    /// Returns a change to the saved account that runs before the game starts with it. Voyage.Full
    /// has to come first, because the lines after it look up rooms and roles that it has put there.
    /// Each store begins at 100, so that gains are easy to read.
    /// </summary>
    static Action<DBAccountData> Ship(uint fightRoomLevel, params (uint Role, uint Place)[] team) => account =>
    {
        Voyage.Full(account);
        Array.Find(account.RoomData, room => room.RoomType == (uint)ERoomType.FightReady)!.RoomLevel = fightRoomLevel;
        foreach (var (role, place) in team) Array.Find(account.RoleData, saved => saved.RoleID == role)!.FighterIndex = place;
        (account.MainData.PowerNum, account.MainData.FoodNum, account.MainData.MetalNum) = (100, 100, 100);
    };

    /// <summary>
    /// Plays one whole journey by hand, so its steps build on each other: the team is chosen on the
    /// page that refused to sail, and the chart at the end depends on the victory.
    /// </summary>
    [Fact]
    public void A_captain_sails_out_with_two_friends_and_comes_home_with_what_they_found()
    {
        using var app = Stage.Ship(save: Ship(3));
        var data = MainDataManager.Instance;
        app.Wait(1);
        app.Tap("EvtExploreMapBtn");
        app.Wait(1.5);
        Tap(app, UIExploreWorldSystem.Instance.GetCurMapList());
        app.Wait(0.5);
        app.Tap("EvtFightBtn");
        app.Wait(0.5);
        Assert.True(MainSceneSystem.Instance.IsInHomeScene());           // not without a team
        // The place is tapped first, then the crew. Whoever joins is no longer the first dweller,
        // so the same call brings a second person.
        Tap(app, UIFighterSelectSystem.Instance.GetFirstFighter());
        Tap(app, UIFighterSelectSystem.Instance.GetFirstDweller());
        Tap(app, UIFighterSelectSystem.Instance.GetFirstDweller());
        Assert.Equal(2, data.GetFightRoleData().Count);
        app.Tap("EvtFightBtn");
        app.Until(() => MainSceneSystem.Instance.GetCurScene()!.SceneID == 101 && MainSceneSystem.Instance.IsInState("Running"));

        var scene = MainSceneSystem.Instance.GetCurFightScene()!;
        var first = scene.GetSelfFighters()[0];
        // The skill below needs somebody to use it on, so the fight has to be reached first.
        app.Until(() => first.IsInState(ECharacterState.Fighting));
        foreach (string notice in (string[])["one", "two"]) UIFloatTextSystem.AddPopupText(notice);
        app.Wait(1);
        Assert.Equal("two", Assert.Single(app.Keep.Below("WidgetPopTextPos")!.Children).Find<Text>()!.Words);     // a pile would cover the great stray's plate
        // Far more than is needed, so that the skill is ready whatever the fighter's limit is.
        first.AddAngerValue(100000);
        app.Step();
        app.Tap("EvtUseSkill");
        Assert.False(app.Keep.Find<UIFightSkillItemCtrl>()!.WidgetAngerFullAnim.Active);                 // taken at once, used when somebody is near
        app.Until(() => first.GetAngerPercent() == 0);
        Assert.True(UIManagerSystem.Instance.GoBack());    // Escape asks whether to leave; no is an answer
        app.Wait(0.5);
        app.Tap("EvtDoubleCancel");
        app.Wait(0.5);
        Assert.Equal(EFightResult.None, scene.Result);
        // The second speed runs the clock at 1.5, not at 2.
        app.Tap("EvtSpeedBtn");
        app.Tap("EvtAutoBtn");
        Assert.Equal((2u, true, 1.5f), (data.FightSpeed, data.IsAutoFight, app.Clock.Scale));

        app.Input.Pointer = new(5, app.Input.Height / 2);                // reads on whenever somebody speaks
        // The pointer goes down in one step and up in the next, which makes a click out of every
        // two, until the page with the result is there.
        app.Until(() => UIFightClearingSystem.Instance.GetConfirmBtn() != null, each: () => app.Input.Down = !app.Input.Down);
        // The loop may end with the pointer down, and a held pointer would disturb the taps that
        // follow.
        app.Input.Down = false;
        // The faster clock belongs to the fight and must not stay on afterwards.
        Assert.Equal(1, app.Clock.Scale);
        app.Wait(2);
        // Each store began at 100, so the journey has brought 90 power, 60 food and 50 metal on
        // balance, and one place is marked as explored.
        Assert.Equal((190u, 160u, 150u, 1u), (data.PowerNum, data.FoodNum, data.MetalNum, (uint)data.GetExploreMapIdList().Count));
        Assert.Equal(4u, BagSystem.Instance.GetItemCountById(1001));
        app.Tap("EvtConfirmBtn");
        app.UntilHome();
        app.Wait(1);
        app.Tap("EvtExploreMapBtn");
        app.Wait(1.5);
        // The current place on the chart is now 102, since 101 is won.
        Tap(app, UIExploreWorldSystem.Instance.GetCurMapList());
        Assert.Equal(TableHelper.GetMapDataRecord(102)!.MapName, app.Keep.Below("LabelTitle")!.Get<Text>()!.Words);
    }

    /// <summary>Somebody was tired at the first click on the way out, and rested at the next one, before the question had come.</summary>
    [Fact]
    public void Nothing_that_was_opened_on_the_ship_comes_along_into_a_fight()
    {
        using var app = Stage.Ship(save: Ship(3, (301, 1)));
        UISettingSystem.Instance.OpenUI();                 // waits behind the next one
        UIFighterSelectSystem.Instance.OpenUIByMap(TableHelper.GetMapDataRecord(101));
        app.Wait(1);
        var (go, her) = (UIFighterSelectSystem.Instance.GetFightBtn()!, Voyage.Dweller(301));
        // First she loses half her health and is too tired to go unasked; then, for 0, she is
        // filled up. No time passes between the two clicks, so the question of the first is still
        // on its way when the second one sets out.
        foreach (int hurt in (int[])[her.GetCurHpInt() / 2, 0])
        {
            if (hurt > 0) her.SubCurHp(hurt); else her.AddCurHp(int.MaxValue);
            Touches.Click(go);
        }
        app.Until(() => MainSceneSystem.Instance.IsInFightScene() && MainSceneSystem.Instance.IsInState("Running"));
        app.Until(() => !UIMapLoadingSystem.Instance.IsUIOpend());
        // Neither the settings, nor the team page, nor the late question may lie over the fight.
        Assert.Equal("MainFight", Stage.Open);
    }

    /// <summary>
    /// Leaving counts as a defeat, which is the quickest way to the page with the advice. The team
    /// is complete but below the level of 210, so the advice names that level and its button leads
    /// to the training room.
    /// </summary>
    [Fact]
    public void A_lost_fight_leads_to_the_lesson_that_would_have_helped()
    {
        using var app = Stage.Ship(save: Ship(3, (301, 1), (101, 2), (201, 3)));
        var scene = app.Goto(210);
        app.Until(() => !UIMapLoadingSystem.Instance.IsUIOpend());
        // Waits until the loading page is gone, because the fight is only then in view.
        scene.LeaveFight();
        app.Until(() => app.Keep.Below("LabelAdvice") != null);
        app.Wait(0.5);
        Assert.Contains(TableHelper.GetMapDataRecord(210)!.NeedLevel.ToString(), app.Keep.Below("LabelAdvice")!.Get<Text>()!.Words);
        Assert.True(app.Keep.Below("SpriteAdvice2")!.Active);
        app.Tap("EvtLessonBtn");
        app.Until(() => MainSceneSystem.Instance.GetCurHomeScene()?.GetCurSelectedRoom() is TrainingRoom);
    }

    /// <summary>Everybody has the level that the great stray of 210 asks for, but perhaps not the one who would do better there.</summary>
    /// <param name="lacks">levels</param>
    static Action<DBAccountData> Unfit(uint lacks) => account =>
    {
        // Role 102 is the one who would do better at 210. It stays below the level by what it
        // lacks, which must be less than the level itself, as these numbers have no sign.
        uint level = TableHelper.GetMapDataRecord(210)!.NeedLevel;
        Ship(3, (301, 1), (101, 2), (201, 3))(account);
        account.RoleData = [.. account.RoleData.Where(static role => role.RoleID is 301 or 101 or 201 or 102)];           // all of them fit on the list
        foreach (var role in account.RoleData) role.RoleLevel = role.RoleID == 102 ? level - lacks : level;
    };

    /// <summary>At the level that a great stray asks for it is the person who is missing, or his lessons.</summary>
    [Theory, InlineData(0u, "SpriteAdvice3"), InlineData(6u, "SpriteAdvice2")]
    public void A_great_stray_tells_who_would_do_better(uint lacks, string advice)
    {
        using var app = Stage.Ship(save: account =>
        {
            // Unfit has to run first, since it fills and thins out the crew in which role 101 is
            // looked up.
            Unfit(lacks)(account);
            Array.Find(account.RoleData, role => role.RoleID == 101)!.CurHp = 900;
        });
        // Role 101 came hurt out of the save, and the fight waits until that is healed.
        app.Until(() => Voyage.Dweller(101).IsHpFull());
        var scene = app.Goto(210);
        app.Until(() => !UIMapLoadingSystem.Instance.IsUIOpend());
        scene.LeaveFight();
        app.Until(() => app.Keep.Below("LabelAdvice") != null);
        app.Wait(0.5);
        // The name of 102 is in the advice both times; the picture tells whether the person was
        // missing at full level or is also short of lessons.
        Assert.Contains(TableHelper.GetRoleInfoRecord(102)!.RoleName, app.Keep.Below("LabelAdvice")!.Get<Text>()!.Words);
        Assert.True(app.Keep.Below(advice)!.Active);
    }

    /// <summary>The team page says it before the fight, until that person comes along; then it is only about the lessons, if any are missing.</summary>
    [Theory, InlineData(0u), InlineData(6u)]
    public void A_yellow_level_has_its_reason_beside_it(uint lacks)
    {
        using var app = Stage.Ship(save: Unfit(lacks));
        var ui = UIFighterSelectSystem.Instance;
        ui.OpenUIByMap(TableHelper.GetMapDataRecord(210));
        app.Wait(1);
        // Looks the label up again at each call, since its words change with the team.
        string Reason() => app.Keep.Below("LabelDoubt")!.Get<Text>()!.Words;
        Assert.Contains($"{TableHelper.GetRoleInfoRecord(102)!.RoleName} would do better here than {TableHelper.GetRoleInfoRecord(201)!.RoleName}.", Reason());
        // A tap on somebody in the team sends him back to the crew. That frees the third place,
        // and the next tap gives it to 102.
        Tap(app, app.Keep.Below("GridTeamHero")!.Children.Select(node => node.Get<UIFighterHeroHeadItem>()!).Single(head => head.Dweller?.RoleID == 201).EvtHeroItem);
        Tap(app, ui.GetDwellerById(102));
        Assert.Equal([1u, 2u, 3u], Team(301, 101, 102));
        // With nothing lacking, this compares with an empty start and cannot fail; the next line
        // then demands that the label is empty.
        Assert.StartsWith(lacks == 0 ? "" : $"Level {TableHelper.GetMapDataRecord(210)!.NeedLevel} is advised here.", Reason());
        Assert.Equal(lacks == 0, Reason() == "");
        // Lifts everybody by what 102 lacked, so that the whole team has at least the level asked
        // for.
        foreach (var role in MainDataManager.Instance.GetAllSavedRoleData()) role.RoleLevel += lacks;
        // The levels were changed behind the page's back, and the event makes it look again. It
        // names only 301, but the reason has to go although it was about 102.
        EventDispatcher.TriggerEvent(EventEnum.OnFinishDwellerUpgrade, 301u, EUpgradeTarget.Role);
        Assert.Equal("", Reason());                        // lessons may end while the page is open
    }

    /// <summary>Days of lessons are no advice for somebody who nearly won.</summary>
    [Theory, InlineData(0.97f, true), InlineData(0.5f, false)]
    public void A_fight_that_was_nearly_won_is_called_close(float lost, bool close)
    {
        // The crew lacks lessons, so there would be other advice to give; only the state of the
        // strays decides which comes.
        using var app = Stage.Ship(save: Unfit(6));
        var scene = app.Goto(210);
        app.UntilFirstBlow(scene);
        // Takes a share of the health that each stray has left: 0.97 leaves about 3 percent, which
        // is close, and 0.5 leaves half, which is not.
        foreach (var stray in scene.SimpleEnemyTeam!.GetAllFighter()) stray.SubCurHp((int)(stray.GetCurHpInt() * lost));
        // The own team falls at once, so the strays keep exactly the health that was set above.
        scene.SimpleMainTeam!.Fall();
        app.Until(() => app.Keep.Below("LabelAdvice") != null);
        app.Wait(0.5);
        Assert.Equal(close, app.Keep.Below("LabelAdvice")!.Get<Text>()!.Words.StartsWith("That was close."));
    }

    /// <summary>
    /// Both cases lose the same fight with a skill ready that nobody has used. Leaving gets its own
    /// words, and only a team that falls is told about the skill.
    /// </summary>
    [Theory, InlineData(true, "Turning back is no shame."), InlineData(false, "Nobody used a skill.")]
    public void Who_turns_back_is_not_told_that_it_was_close_and_who_never_clicked_hears_that_first(bool leaves, string advice)
    {
        using var app = Stage.Ship(save: Battle.Team(103));
        var scene = app.Goto(103);
        app.UntilFirstBlow(scene);
        // Fills the anger of one fighter, for an unused skill can only be blamed if there was one
        // to use.
        scene.SimpleMainTeam!.GetAllFighter()[0].AddAngerValue(1000);
        if (leaves) scene.LeaveFight(); else scene.SimpleMainTeam.Fall();
        app.Until(() => app.Keep.Below("LabelAdvice") != null);
        app.Wait(0.5);
        Assert.StartsWith(advice, app.Keep.Below("LabelAdvice")!.Get<Text>()!.Words);
    }

    /// <summary>The level that a place asks for is enough at first. Late places, and great strays without the person who does better there, are won less surely.</summary>
    [Theory, InlineData(308u, 0u, true), InlineData(401u, 0u, false), InlineData(401u, 1u, true), InlineData(508u, 0u, false), InlineData(508u, 1u, true), InlineData(210u, 2u, false),
        InlineData(210u, 1u, false, true), InlineData(210u, 2u, true, true)]
    public void Only_a_level_that_wins_is_green(uint map, uint above, bool green, bool alone = false)
    {
        using var app = Stage.Ship(save: account =>
        {
            Ship(3, (301, 1), (101, 2), (201, 3))(account);
            // Comes after Ship, which fills the crew, and sets everybody to the same level above
            // the one asked for.
            foreach (var role in account.RoleData) role.RoleLevel = TableHelper.GetMapDataRecord(map)!.NeedLevel + above;
            // Keeps only the three in the team, so nobody aboard could do better. At 210 two
            // levels more are then green, while with the full crew they are not.
            if (alone) account.RoleData = [.. account.RoleData.Where(static role => role.FighterIndex > 0)];
        });
        var place = TableHelper.GetMapDataRecord(map)!;
        UIFighterSelectSystem.Instance.OpenUIByMap(place);
        app.Until(() => app.Keep.Below("LabelNeedLevel") != null);
        app.Wait(0.5);
        var color = app.Keep.Below("LabelNeedLevel")!.Get<Text>()!.Color;
        // Compares two parts of the color instead of an exact shade: more green than red is green,
        // and yellow with equal parts is not.
        Assert.Equal(green, color.G > color.R);
        Assert.Equal(green, app.Keep.Below("LabelDoubt")!.Get<Text>()!.Words == "");         // else it says why
    }

    /// <summary>
    /// Follows one team through taps and drags, so each line starts from the places that the one
    /// before has left. A room of level 2 gives two places.
    /// </summary>
    [Fact]
    public void A_team_has_as_many_places_as_its_room_gives()
    {
        using var app = Stage.Ship(save: Ship(2, (301, 3), (101, 2)));
        var ui = UIFighterSelectSystem.Instance;
        var scene = MainSceneSystem.Instance;
        ui.OpenUIByMap(TableHelper.GetMapDataRecord(101));
        app.Wait(1);
        Assert.Equal([0u, 2u], Team(301, 101));            // the third place is not there yet
        // The third place is shown all the same, locked, and its label names the room level 3 that
        // opens it.
        var places = app.Keep.Below("GridTeamHero")!.Children.Select(node => node.Get<UIFighterHeroHeadItem>()!).ToArray();
        Assert.Equal([false, false, true], places.Select(place => place.IsLocked));
        Assert.Contains("3", places[2].LabelLock.Words);

        ui.OnTapRoomHeroItem(scene.GetDwellerByRoleID(201));             // only shows the crew
        Assert.Equal([0u, 2u, 0u], Team(301, 101, 201));
        // 101 already stands second, so 201 gets the first free place, which is 1.
        ui.OnTapRoomHeroItem(scene.GetDwellerByRoleID(201));
        ui.OnTapRoomHeroItem(scene.GetDwellerByRoleID(301));             // no place is left
        Assert.Equal([0u, 2u, 1u], Team(301, 101, 201));
        // 301 is dropped on 101 and takes place 2 from her, while 101 goes back to the crew.
        ui.OnDragRoomHeroItem(301, scene.GetDwellerByRoleID(101), 2);    // in her place
        Assert.Equal([2u, 0u, 1u], Team(301, 101, 201));
        // A tap on somebody who is in the team already takes her out.
        ui.OnTapRoomHeroItem(scene.GetDwellerByRoleID(201));
        Assert.Equal([2u, 0u, 0u], Team(301, 101, 201));
        Assert.Equal([301u], MainDataManager.Instance.GetFightRoleData());

        app.Wait(0.5);                                     // carried by hand to the free place
        var (from, to) = (ui.GetFirstDweller()!, ui.GetFirstFighter()!);
        // Who comes first in the list is up to its order, so the role is read before the drag
        // moves it.
        uint role = from.Node.Get<UIFighterHeroHeadItem>()!.Dweller!.RoleID;
        app.Carry(from, to);
        Assert.Equal([1u], Team(role));
        app.Carry(ui.GetFirstFighter()!, ui.GetSecondFighter()!);        // they change places
        Assert.Equal([2u, 1u], Team(role, 301));
        app.Carry(ui.GetSecondFighter()!, ui.GetFirstDweller()!);        // back to the crew
        Assert.Equal([0u, 1u], Team(role, 301));

        Assert.True(ui.GoBack());                          // the list goes
        app.Wait(0.5);
        app.Carry(ui.GetFirstFighter()!, app.Keep.Below("EvtHeroList")!.Get<Button>()!);               // and comes with whoever is left behind
        Assert.Equal([0u, 0u], Team(role, 301));
        ui.OnTapRoomHeroItem(scene.GetDwellerByRoleID(301));
        Assert.Equal([0u, 1u], Team(role, 301));
        Assert.True(ui.GoBack());
        app.Wait(0.5);
        // The list is closed here, and this tap must both empty the place and bring the list back.
        app.Tap(ui.GetFirstFighter()!);                    // a click does the same
        Assert.Equal([0u, 0u], Team(role, 301));
        // Both places are free now. Without this tap 301 would get the first one, so place 2 shows
        // that the choice counts.
        app.Tap(ui.GetSecondFighter()!);                   // a free place is for who is tapped next
        ui.OnTapRoomHeroItem(scene.GetDwellerByRoleID(301));
        Assert.Equal([0u, 2u], Team(role, 301));
    }

    /// <summary>A reward never vanishes without a word, and each kind of journey leaves its own mark.</summary>
    [Theory, InlineData("trunk", 104), InlineData("branch", 104), InlineData("visit", 21)]
    public void What_a_victory_leaves(string kind, uint map)
    {
        // The journey stands at 103, so 104 is the next step for the trunk, and a mark at 104 can
        // only come from this victory.
        using var app = Stage.Ship(save: account => { Ship(3, (301, 1))(account); account.MainData.TrunkMapId = 103; account.MainData.ExploreMapId = [101, 102, 103]; });
        var data = MainDataManager.Instance;
        RoomUpdateSystem.Instance.RefreshAllAlarmMapData();
        RoomUpdateSystem.Instance.SetAlarmMapIndex(0);
        // Changes the loaded table row, so the same place 104 is played as a branch.
        if (kind == "branch") TableHelper.GetMapDataRecord(map)!.LevelType = 2;
        var row = TableHelper.GetMapDataRecord(map)!;
        (row.MapReward, row.RuqinAward, row.MapCost) = ("404-50;1001-2;404-20;77-1;x", "404-50;1001-2;404-20", 40);
        // Leaves room for 10 metal. The cost of 40 makes it 50, while the reward brings 50 + 20 =
        // 70, so 20 have to stay behind.
        data.AddResMetal(data.MetalMaxNum - data.MetalNum - 10, false);

        var scene = app.Goto(map);
        // Declares the fight won before leaving it, so that the rewards are paid without a battle.
        scene.IsFightSucess = true;
        scene.LeaveFight();
        app.Until(() => UIFightClearingSystem.Instance.GetConfirmBtn() != null);
        app.Wait(2);
        Assert.Equal(data.MetalMaxNum, data.MetalNum);     // 40 paid, 50 of 70 fit
        var awards = app.Keep.Below("GridAward")!.Children.Select(node => node.Get<UIFightClearingAwardItem>()!).ToArray();
        // The two entries of metal become one award, which shows the 50 that fit and not the 70
        // that were promised; 77-1 and x bring no award.
        Assert.Equal(["50", "2"], awards.Select(award => award.CommonItemCtrl.LabelItemNum.Words));
        Assert.Equal([true, false], awards.Select(award => award.WidgetFull.Active));
        Assert.True(app.Keep.Below("LabelLeftBehind")!.Active);
        // Only the trunk moves the journey on. A branch is marked as explored without that, and a
        // visit is neither.
        Assert.Equal(kind == "trunk" ? 104u : 103, data.GetTrunkExploreMapId());
        Assert.Equal(kind != "visit", data.GetExploreMapIdList().Contains(map));
        // The list of visits was filled above, so it is no longer full only when one of them has
        // been dealt with.
        Assert.Equal(kind != "visit", RoomUpdateSystem.Instance.IsFullAlarm());
    }

    /// <summary>A region opens with the engine's level and the end of the one before; the next place is the only one to go to.</summary>
    [Theory, InlineData(new uint[0], 1, 1, 101, "101"), InlineData(new uint[] { 101, 102 }, 3, 1, 103, "101"), InlineData(new uint[] { 110 }, 1, 1, 111, "engine"), InlineData(new uint[] { 110 }, 3, 2, 201, "engine")]
    public void The_chart_shows_where_the_journey_goes_on(uint[] won, uint engine, int open, uint next, string why)
    {
        using var app = Stage.Ship(save: account =>
        {
            Ship(3)(account);
            // 110 stands for the whole road from 101 to 110, because the end of a region is
            // reached through its places.
            account.MainData.ExploreMapId = won.Contains(110u) ? [.. Enumerable.Range(101, 10).Select(id => (uint)id)] : won;
            Array.Find(account.RoomData, room => room.RoomType == (uint)ERoomType.ShipEngineRoom)!.RoomLevel = engine;
        });
        UIExploreWorldSystem.Instance.OpenUI();
        app.Wait(1);
        var worlds = app.Keep.Below("GridWorld")!.Children.Select(node => node.Get<UIExploreWorldItem>()!).ToArray();
        // The open regions come first without a gap; worlds[open] is therefore the first closed
        // one, whose reason is read next.
        Assert.Equal(Enumerable.Range(0, 5).Select(i => i < open), worlds.Select(world => world.WidgetOpened.Active));
        string reason = worlds[open].LabelLockName.Words, engineRoom = TableHelper.GetRoomNameByType(ERoomType.ShipEngineRoom);
        // With engine 3 and only 101 and 102 won, the name of the first region must be in the
        // reason, since its end is what is missing.
        Assert.Contains(why == "engine" || engine < 2 ? engineRoom : worlds[0].LabelMapName.Words, reason);
        var places = app.Keep.Below("TableMapList")!.Children;
        Assert.Equal(11, places.Length);
        // Of the eleven rows only one is an open place, the next one; the others have another kind
        // of row.
        Assert.Equal([TableHelper.GetMapDataRecord(next)!.MapName], places.Select(place => place.Get<UIExploreMapListItem>()).OfType<UIExploreMapListItem>().Select(place => place.LabelOpenedName.Words));
        // Goes on only if the engine is the single reason. A line break in the text means that
        // there are two, and then no tap could settle it.
        if (!reason.Contains(engineRoom) || reason.Contains('\n')) return;
        app.Tap(worlds[open].EvtExploreMapItem);           // only the engine is missing: it leads there
        app.Until(() => !UIExploreWorldSystem.Instance.IsUIOpend());
        Assert.Equal((ERoomType.ShipEngineRoom, true), (MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom()?.RoomType, UIRoomStateSystem.Instance.IsUIOpend()));
    }

    /// <summary>The engine opens a water, the bridge new kinds of rooms: both are worth a picture, also when they are finished during a fight.</summary>
    [Theory]
    [InlineData(ERoomType.ShipEngineRoom, 2, "The Reedmarks", "@86540", false)]
    [InlineData(ERoomType.Overseer, 3, "Bridge is now level 3", "Opens: ", false)]
    [InlineData(ERoomType.Overseer, 3, "Bridge is now level 3", "Opens: ", true)]
    public void What_opens_is_announced(ERoomType type, uint level, string title, string line, bool inFight)
    {
        using var app = Stage.Ship(save: account =>
        {
            Ship(3)(account);
            // The first region is won, so the engine's level alone keeps the next water closed.
            account.MainData.ExploreMapId = [.. Enumerable.Range(101, 10).Select(id => (uint)id)];
            account.RoleData[0].FighterIndex = 1;
            account.RoomData = [.. account.RoomData.Where(static room => room.RoomType != (uint)ERoomType.Research)];
            // Puts the room in the middle of its upgrade: one level below, with the new level as
            // target and a time that starts now.
            var room = Array.Find(account.RoomData, room => room.RoomType == (uint)type)!;
            (room.RoomLevel, room.TarRoomLevel, room.UpgradeTimestamp) = (level - 1, level, GameTimeSystem.GetCurTimestamp());
        });
        app.Wait(3);                                       // else it has happened in the night
        // With the bridge under way the engine is high enough from the start, so the new water is
        // there already; with the engine it must still be missing.
        Assert.Equal(type == ERoomType.Overseer, app.Keep.Below("SpriteNewWater")!.Active);
        if (inFight)
        {
            app.Goto(101);
            // Moves the start an hour back while the ship is out of sight, so the upgrade runs out
            // during the fight and has to be announced after the return.
            MainDataManager.Instance.GetAllSavedRoomData().Find(room => room.RoomType == (uint)type)!.UpgradeTimestamp -= 3600;
            MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
            app.UntilHome();
        }
        else MainSceneSystem.Instance.GetRoomsListByType(type)![0].SetUpgradeFinish();
        // The picture may take its time, but it has to come by itself, without a tap.
        app.Until(() => app.Keep.Find<UIFloatTextCtrl>()?.LabelMomentTitle.Words == title);
        Assert.StartsWith(line, app.Keep.Find<UIFloatTextCtrl>()!.LabelMomentLine.Words);
        Assert.True(app.Keep.Below("SpriteNewWater")!.Active);
    }

    /// <summary>The picture of a region shows its own places, and leads to those that are open.</summary>
    [Fact]
    public void A_region_is_a_road_from_place_to_place()
    {
        using var app = Stage.Ship(save: account => { Ship(3)(account); account.MainData.ExploreMapId = [101, 102, 103, 104, 105, 106, 107, 108]; });
        var map = UIExploreMapSystem.Instance;
        // Numbers without a region must leave the page closed instead of opening an empty one.
        foreach (uint nowhere in (uint[])[0, 99]) map.OpenUIbyWorldId(nowhere);
        Assert.False(map.IsUIOpend());
        // Two calls without a wait between them: the second must win, and nothing of region 2 may
        // remain on the page.
        map.OpenUIbyWorldId(2);                            // and at once another one
        map.OpenUIbyWorldId(1);
        app.Wait(1);
        var places = app.Keep.Find<UIExploreMapCtrl>()!.WidgetMapArr;
        // The page may hold more places than a region needs, so only the active ones are counted.
        Assert.Equal(11, places.Count(place => place.Node.Active));
        Assert.Same(places[0].EvtExploreMapItem, map.GetFirstMap());
        // Puts the picture of a place and its mark into one text, such as "State_Trunk done" for
        // 108, which is won.
        string State(uint id) => Array.Find(places, place => place.MapID == id)! is var place ? place.SpriteState.Picture!.Name + (place.SpriteFinished.Active ? " done" : "") : "";
        Assert.Equal(["State_Trunk done", "State_Trunk", "State_TrunkLocked", "State_Branch"], ((uint[])[108, 109, 110, 111]).Select(State));
        // The check at the start of each round proves that the tap before it, on 108 and then on
        // 110, opened nothing.
        foreach (uint id in (uint[])[108, 110, 111])       // only the last one is open
        {
            Assert.False(UIFighterSelectSystem.Instance.IsUIOpend());
            app.Tap(Array.Find(places, place => place.MapID == id)!.EvtDrawing);
            app.Wait(0.5);
        }
        Assert.Equal(TableHelper.GetMapDataRecord(111)!.MapName, app.Keep.Find<UIFighterSelectCtrl>()!.LabelTitle.Words);
    }

    [Fact]
    public void A_chart_at_peace_leads_to_those_who_still_come()
    {
        using var app = Stage.Ship(save: account =>
        {
            Ship(3)(account);
            // Marks each place of each region as explored, so the chart has nowhere left to lead.
            account.MainData.ExploreMapId = [.. TableManager.sTableMapWorld.AllMapWorldRecord.SelectMany(world => world.GetMaps())];
            account.MainData.TrunkMapId = 510;
        });
        UIExploreWorldSystem.Instance.OpenUI();
        app.Wait(1.5);
        Assert.Null(UIExploreWorldSystem.Instance.GetCurMapList());
        // Where the next place would be, a row tells the time until somebody comes.
        Assert.StartsWith("Next visit in", app.Keep.Find<UIExploreMapListRow>()!.LabelDesc.Words);
        // The page stays open and has to replace that row by itself when the visits are there.
        RoomUpdateSystem.Instance.RefreshAllAlarmMapData();                        // they come while the captain looks
        app.Wait(0.5);
        Assert.True(Touches.Click(UIExploreWorldSystem.Instance.GetCurMapList()!));
        app.Until(UIExploreAlarmSystem.Instance.IsUIOpend);
        Assert.True(UIManagerSystem.Instance.GoBack());    // one page back, not the one below it
        app.Wait(1);
        Assert.False(UIExploreAlarmSystem.Instance.IsUIOpend());
    }
}
