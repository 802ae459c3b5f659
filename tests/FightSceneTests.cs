/*
 * Plays fights through the running app, mostly on the pattern of opening a ship with a prepared
 * save, going to a map, stepping until a state is reached, forcing or awaiting an outcome and
 * checking what remains. Two kinds of map occur: simple fights, with a main team and an enemy
 * team, and maps of rooms, where the team walks from room to room and each fight room has strays
 * of its own. Many waits are conditions on the state of the view or of the fighters, since forcing
 * an outcome too early would test something else. Results are read from shared managers, so they
 * belong to whichever app is open at the moment.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Whole fights of the real game: how they begin, how they end, and what the ship finds afterwards.</summary>
public class FightSceneTests
{
    static int Hp(uint role) => MainDataManager.Instance.GetRoleDataByID(role)!.CurHp;

    /// <summary>Plays on and counts how often the screen of a result opens.</summary>
    static (int Victories, int Defeats) Results(App app, double seconds)
    {
        // The screens are looked at before the first step and then once a step, 60 to the second,
        // so 20 s are 1200 looks. A screen that is open already at the start counts as one
        // opening.
        int victories = 0, defeats = 0;
        bool won = false, lost = false;
        for (int i = 0; i < seconds * 60; i++, app.Step())
        {
            // The inner assignment remembers each change, but its value is true only on opening.
            // Closed, open, open, closed, open therefore counts 2, not 3.
            if (UIFightClearingSystem.Instance.IsUIOpend() is var victory && victory != won && (won = victory)) victories++;
            if (UIFightDefeatSystem.Instance.IsUIOpend() is var defeat && defeat != lost && (lost = defeat)) defeats++;
        }
        return (victories, defeats);
    }

    /// <summary>
    /// The words of a case steer it: how it starts decides who falls, and "leave" anywhere in it
    /// makes the team turn back as well. "win and leave" thus does both in one moment, and the
    /// result that came first must hold.
    /// </summary>
    [Theory]
    [InlineData("win", 1, 0), InlineData("win fast", 1, 0), InlineData("lose", 0, 1), InlineData("leave", 0, 1), InlineData("leave before it begins", 0, 1)]
    [InlineData("win and leave", 1, 0), InlineData("lose and leave", 0, 1), InlineData("both fall at once", 1, 0)]
    public void A_fight_has_one_result_however_it_ends(string way, int victories, int defeats)
    {
        using var app = Stage.Ship(save: Battle.Team(103));
        var scene = app.Goto(103);
        if (way != "leave before it begins") app.UntilFirstBlow(scene);
        if (way == "win fast") CGameRoot.Instance.SetGameTimeSpeed(1.5f);
        // A wound makes the later comparison of hit points mean something; with full health a
        // forgotten save would look the same.
        scene.SimpleMainTeam!.GetAllFighter()[0].SubCurHp(100);
        if (way.StartsWith("win") || way.StartsWith("both")) scene.SimpleEnemyTeam!.Fall();
        if (way.StartsWith("lose") || way.StartsWith("both")) scene.SimpleMainTeam.Fall();
        if (way.Contains("leave")) scene.LeaveFight();

        Assert.Equal((victories, defeats), Results(app, 20));
        // When both sides fall in the same moment it counts as a victory.
        Assert.Equal(victories > 0 ? EFightResult.Victory : EFightResult.Defeat, scene.Result);
        Assert.Equal(victories > 0 ? 201u : 0, MainDataManager.Instance.GetNeedGiveRoleID());             // whom this fight brings
        // After a lost fight both members are left with 1 hit point. Leaving is a defeat too, but
        // there, as after a victory, the saved value must match what the first fighter has left:
        // his share times his maximum, give or take 1. The case where both fall is checked by
        // neither branch.
        if (way is "lose" or "lose and leave") Assert.Equal((1, 1), (Hp(301), Hp(101)));
        else if (way != "both fall at once") Assert.Equal(scene.SimpleMainTeam.SavedAllMembers[0].GetHpPercent() * scene.SimpleMainTeam.SavedAllMembers[0].Value(EAttribute.MaxHp), Hp(301), 1f);
        app.Tap(victories > 0 ? "EvtConfirmBtn" : "EvtExitBtn");
        app.UntilHome();
        Assert.Equal((0, 0), Results(app, 4));             // nothing of the fight follows the team home
    }

    /// <summary>
    /// The file named is one the result needs. No button is tapped here, so the team has to get
    /// home by itself, and the map may count as explored only after a victory.
    /// </summary>
    [Theory, InlineData("clearing.ab", true), InlineData("clearing.ab", false), InlineData("commonprefabs.ab", true)]
    public void A_team_comes_home_though_its_result_cannot_be_shown(string gone, bool wins)
    {
        using var app = Stage.Ship(new OwnFiles(gone), Battle.Team(103));
        var scene = app.Goto(103);
        app.UntilFirstBlow(scene);
        (wins ? scene.SimpleEnemyTeam! : scene.SimpleMainTeam!).Fall();
        app.UntilHome();
        Assert.Equal(wins, MainDataManager.Instance.GetExploreMapIdList().Contains(103u));
    }

    [Fact]
    public void A_tap_on_who_waits_in_a_room_leads_the_team_there()
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        var scene = app.Goto(111);
        app.Until(() => GameViewSystem.Instance.CurrentState.State == EViewState.FightOverall);
        app.Wait(1);
        var room = scene.GetAllRoomsList().OfType<FightRoom>().First(room => room.IsHasFight && room.IsRoomVisible());
        // The point lies 0.8 above the position of the stray, so the tap is aimed at the figure
        // and not at the floor it stands on.
        app.Tap(room.RoomFightTeam.GetAllFighter()[0].PropPosition + new Vector3(0, 0.8f, 0));
        app.Until(() => GameViewSystem.Instance.CurrentState.State == EViewState.Fight);
        // Reaching the fight view is not enough: the first fighter must be in the very room whose
        // stray was tapped.
        Assert.Equal(room, scene.MainTeam!.GetAllFighter()[0].GetCurrentNodeRoom());
    }

    [Fact]
    public void A_pull_at_the_picture_right_after_a_fight_leaves_it_no_closer_than_before()
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        var scene = app.Goto(111);
        app.Until(() => GameViewSystem.Instance.CurrentState.State == EViewState.FightOverall);
        app.Wait(1);
        // The distance at rest before the fight is the measure for the end of the test, so it is
        // read after a second of waiting.
        float distance = CameraSystem.Instance.CamPosition.Z;
        var room = scene.GetAllRoomsList().OfType<FightRoom>().First(room => room.IsHasFight && room.IsRoomVisible());
        scene.MainTeam!.GotoRoom(room);
        // The strays must all be fighting before they fall, so that the fight has really begun
        // when it ends.
        app.Until(() => room.RoomFightTeam.GetAllFighter().TrueForAll(stray => stray.IsInState(ECharacterState.Fighting)));
        room.RoomFightTeam.Fall();
        app.Until(() => GameViewSystem.Instance.CurrentState.State == EViewState.FightOverall);
        // Four points, each 20 further left, make a pull and not a tap. It comes in the step in
        // which the overall view returns, when the camera may still be on its way back.
        app.Touch((640, 300), (620, 300), (600, 300), (580, 300));
        // The pull has ended the camera's own movement, and still the old distance must be reached
        // within the next second.
        Assert.False(CameraSystem.Instance.IsTweening);
        app.Wait(1);
        Assert.Equal(distance, CameraSystem.Instance.CamPosition.Z, 0.01f);
    }

    [Fact]
    public void Nobody_comes_on_any_more_when_the_player_has_turned_back_at_once()
    {
        using var app = Stage.Ship(save: Battle.Team(110));
        var scene = app.Goto(110);
        scene.LeaveFight();                                // before any figure is there
        // Two seconds leave time for anybody who would still come on; then all must stand idle.
        app.Wait(2);
        Assert.All(scene.GetAllCharacters(), static one => Assert.True(one.IsInState(ECharacterState.Idle)));
    }

    [Fact]
    public void A_click_that_comes_too_late_for_a_portrait_sends_nobody_to_the_room_behind_it()
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        var scene = app.Goto(111);
        app.Until(() => GameViewSystem.Instance.CurrentState.State == EViewState.FightOverall);
        var (first, room) = (scene.MainTeam!.GetAllFighter()[0], Room(scene, 0, 1));
        scene.MainTeam.GotoRoom(room);
        app.Until(() => room.RoomFightTeam.GetAllFighter().TrueForAll(stray => stray.IsInState(ECharacterState.Fighting)));
        // The middle of the button is noted while the fight is on and its portrait is there,
        // because the taps come after it is over.
        var portrait = app.Keep.Below("EvtUseSkill")!.Get<Box>()!.Area.At(new(0.5f));
        // The room behind is made visible, as an unseen room would ignore the tap for another
        // reason.
        Room(scene, 1, 1).SetRoomVisible(true);
        room.RoomFightTeam.Fall();
        app.Until(() => GameViewSystem.Instance.CurrentState.State == EViewState.FightOverall);
        app.Wait(0.4);
        // The same point is tapped twice. The first tap, 0.4 s after the fight, must leave the
        // team idle; the second, a second later, must send it off. That proves the point does lie
        // on a room, so the first tap was held back and did not merely miss.
        foreach (bool goes in (bool[])[false, true])
        {
            app.Touch((portrait.X, portrait.Y));
            app.Wait(1);
            Assert.Equal(goes, !first.IsInState(ECharacterState.Idle));
        }
    }

    [Fact]
    public void Who_leaves_at_once_from_the_way_out_is_not_asked_whether_to_go_on()
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        var scene = app.Goto(111);
        app.Explore(scene, 200);                           // leaves as soon as the way out is found
        Assert.Equal(EFightResult.Victory, scene.Result);
        // The question otherwise comes 2.5 s after the way out is found, so four seconds are
        // enough for one that should not come.
        app.Wait(4);
        Assert.False(UIFightGoOnSystem.Instance.IsUIOpend() || UIMainFightSystem.Instance.IsUIOpend());
    }

    [Fact]
    public void A_fight_that_is_cut_off_has_not_happened()
    {
        using Host home = new(), kept = new();
        float left, full;
        using (var app = Stage.Ship(new Captain.Disk(home.SavedFolder), Battle.Team(103)))
        {
            var scene = app.Goto(103);
            app.UntilFirstBlow(scene);
            app.Wait(6);
            // Changing the speed is the means to get a save written in the middle of the fight;
            // the value 2 is found again after the restart.
            MainDataManager.Instance.SetFightSpeed(2);     // writes the save
            app.Wait(0.1);
            var team = scene.SimpleMainTeam!.GetAllFighter();
            (left, full) = (team.Sum(fighter => fighter.GetCurHpInt()), team.Sum(fighter => fighter.PropAttrContainer.GetAttrFloatValue(EAttribute.MaxHp)));
            // The folder is copied while the app is still open, so nothing written on closing gets
            // into the copy. The second start sees what a sudden end would have left.
            OwnFiles.Copy(home.SavedFolder, kept.SavedFolder);
        }
        using (Stage.Ship(new Captain.Disk(kept.SavedFolder)))
        {
            Assert.Equal(2u, MainDataManager.Instance.FightSpeed);
            // The sum is taken a moment after the save, so the saved one may lie a little above
            // it. It must stay at least 1 below full health, which shows that a wound was kept.
            Assert.InRange(Hp(301) + Hp(101), left - 2, full - 1);       // but the wounds stay
            Assert.Equal([301u, 101u], MainDataManager.Instance.GetFightRoleData());
            // Neither the map nor the newcomer is credited; a victory here would give 103 and 201.
            Assert.Equal((0u, 0u), (MainDataManager.Instance.GetTrunkExploreMapId(), MainDataManager.Instance.GetNeedGiveRoleID()));
        }
    }

    [Fact]
    public void What_a_won_fight_has_brought_stays_when_the_window_closes_while_the_team_cheers()
    {
        using var home = new Host();
        using (var app = Stage.Ship(new Captain.Disk(home.SavedFolder), Battle.Team(103)))
        {
            var scene = app.Goto(103);
            app.UntilFirstBlow(scene);
            scene.SimpleEnemyTeam!.Fall();
            // One second after the last enemy falls the app is closed, with no result confirmed.
            // What the next start finds must have been saved by then.
            app.Wait(1);
        }
        using (var app = Stage.Ship(new Captain.Disk(home.SavedFolder)))
        {
            Assert.Equal((103u, 4u), (MainDataManager.Instance.GetTrunkExploreMapId(), BagSystem.Instance.GetItemCountById(1001)));
            app.Until(() => MainSceneSystem.Instance.GetDwellerByRoleID(201) != null);             // whom this fight brings
        }
    }

    /// <summary>With the same luck every blow falls alike, however many pictures a second there are, and at the quicker pace too.</summary>
    [Theory, InlineData(305u, 25, 1u), InlineData(305u, 144, 2u), InlineData(410u, 7, 1u)]           // the last begins with a talk
    public void Pictures_a_second_decide_no_fight(uint map, int rate, uint speed)
    {
        // Both runs share one app, so whatever the first leaves behind must not reach the second.
        using var app = Stage.Ship(save: Battle.Team(map));
        Assert.Equal(Left(60, 1), Left(rate, speed));
        int[] Left(int rate, uint speed)
        {
            // The team and the luck are set anew before each run. Without the same seed the two
            // fights would draw different numbers and could not be compared.
            Battle.Prepare(map);
            MainDataManager.Instance.SetFightSpeed(speed);
            app.Random = new(2);
            var scene = app.Goto(map);
            // The step is one picture long: 0.04 s at 25 a second, about 0.007 s at 144 and about
            // 0.14 s at 7.
            app.Fight(scene, 180, 1.0 / rate);
            // Hit points are compared place by place, so the order of the characters has to be the
            // same in both runs as well.
            return [.. scene.GetAllCharacters().Select(one => one.GetCurHpInt())];
        }
    }

    [Fact]
    public void Frames_of_a_fight_in_which_nothing_begins_allocate_nothing()
    {
        using var app = Stage.Ship(save: Battle.Team(305));
        app.UntilFirstBlow(app.Goto(305));
        int quiet = 0;
        for (int i = 0; i < 600; i++)
        {
            // The counter holds all bytes this thread has ever allocated, so an equal value after
            // the step means that the step allocated nothing here.
            long before = GC.GetAllocatedBytesForCurrentThread();
            app.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == before) quiet++;
        }
        // Ten seconds are watched, and at least 250 of the 600 steps must be quiet.
        Assert.InRange(quiet, 250, 600);                   // in the others somebody strikes or is hit
    }

    /// <summary>No picture shows that the steps of a fight are of another length.</summary>
    [Fact]
    public void Shots_and_guests_move_as_far_in_every_picture()
    {
        using var app = Stage.Ship(save: Battle.Team(110));
        var scene = app.Goto(110);
        app.UntilFirstBlow(scene);
        var shot = EffectSystem.Instance.CreatePosEffect(111, default)!;
        // At a speed of 5 the shot has to move 5 / 60, about 0.083, in each picture.
        shot.PropEffectMoveMode = new EffectMoveLine { MoveDir = Vector3.UnitX, MoveSpeed = 5 };
        Follow(shot);
        scene.SimpleEnemyTeam!.Fall();
        // The guest appears after the victory and is followed once he walks; the same distance per
        // picture is expected of him.
        app.Until(() => MovieSystem.Instance.GetMovieShowRole(202) is { PropCurMoveState: EMoveState.SimpleMoving });
        Follow(MovieSystem.Instance.GetMovieShowRole(202)!);
        void Follow(ObjectBase one)
        {
            app.Wait(0.1);
            for (int i = 0; i < 12; i++)
            {
                // The position of the engine object is measured, as that is what the picture
                // shows. The direction does not matter, only the distance.
                float from = one.PropEngineObj!.PropObjPos.X;
                app.Step();
                Assert.Equal(5 / 60f, MathF.Abs(one.PropEngineObj.PropObjPos.X - from), 0.001f);
            }
        }
    }

    /// <summary>One turn is enough to pass somebody, one more for each new target.</summary>
    [Theory, InlineData(305u), InlineData(503u), InlineData(508u)]
    public void Nobody_runs_to_and_fro(uint map)
    {
        using var app = Stage.Ship(save: Battle.Team(map));
        var scene = app.Goto(map);
        app.UntilFirstBlow(scene);
        scene.SimpleMainTeam!.SetAllRoleIsAutoFight(true);
        // Way starts at 0, which is no direction, so the first movement already counts as 1.
        // Somebody who goes right, left and right again has 3, the most allowed.
        var turns = scene.GetAllCharacters().ToDictionary(static one => one, static one => (X: one.PropPosition.X, Way: 0, Count: 0));
        // At most a minute is played, and less when a result comes first.
        for (int i = 0; i < 60 * 60 && scene.Result == EFightResult.None; i++)
        {
            app.Step();
            // Moves of 0.001 or less are not stored, so a slow drift adds up against the old
            // position until it counts. The entries written are there already, which a dictionary
            // allows while it is walked; a new key would throw.
            foreach (var (one, (x, way, count)) in turns)
                if (!one.IsDead() && MathF.Abs(one.PropPosition.X - x) > 0.001f && MathF.Sign(one.PropPosition.X - x) is var now) turns[one] = (one.PropPosition.X, now, now == way ? count : count + 1);
        }
        Assert.InRange(turns.Values.Max(static one => one.Count), 1, 3);
    }

    [Theory, InlineData(110u), InlineData(205u), InlineData(308u), InlineData(410u), InlineData(211u)]
    public void Nobody_stands_in_anybody(uint map)
    {
        using var app = Stage.Ship(save: Battle.Team(map));
        var scene = app.Goto(map);
        // Seconds for which each character has stood without moving.
        var still = new Dictionary<Character, double>();
        int looks = 0, crowds = 0;
        void Look()
        {
            // One step in ten is looked at, which is every sixth of a second as long as this is
            // called once per step of 1/60 s.
            if (++looks % 10 != 0) return;
            var all = scene.GetAllCharacters().FindAll(one => !one.IsDead() && one.IsInState(ECharacterState.Fighting));
            // Everybody gets an entry, the dead too, so the lookups below always find one. Any
            // movement sets it back to 0; to pass 0.6 somebody must stand for four looks, about
            // 0.67 s.
            foreach (var one in scene.GetAllCharacters()) still[one] = one.PropCurMoveState == EMoveState.None ? still.GetValueOrDefault(one) + 1 / 6.0 : 0;
            // Comparing the ids takes each pair once and nobody with himself. A pair is a crowd
            // when both have stood long enough, are less than 1 apart in height and are more than
            // 0.3 closer than the space meant for them.
            foreach (var one in all)
                foreach (var other in all)
                    if (one.PropTempID < other.PropTempID && still[one] > 0.6 && still[other] > 0.6 && MathF.Abs(one.PropPosition.Y - other.PropPosition.Y) < 1
                        && MathF.Abs(one.PropPosition.X - other.PropPosition.X) < FightPlace.GetSpace(one, other) - 0.3f) crowds++;
        }
        if (scene.IsSimpleFight)
        {
            app.UntilFirstBlow(scene);
            scene.SimpleMainTeam!.SetAllRoleIsAutoFight(true);
            for (int i = 0; i < 60 * 60 && scene.Result == EFightResult.None; i++) { app.Step(); Look(); }
        }
        else app.Explore(scene, 100, Look);
        // The fight has to be won as well, otherwise a team that never met anybody would pass.
        Assert.Equal(EFightResult.Victory, scene.Result);
        Assert.Equal(0, crowds);
    }

    /// <summary>While they fly one may pass another for a moment.</summary>
    [Theory, InlineData(210u), InlineData(505u)]
    public void Numbers_and_names_that_fly_up_can_all_be_read(uint map)
    {
        using var app = Stage.Ship(save: Battle.Team(map));
        var scene = app.Goto(map);
        app.UntilFirstBlow(scene);
        scene.SimpleMainTeam!.SetAllRoleIsAutoFight(true);
        int seen = 0;
        // Pairs of words and what overlaps them, either other words or a window of the fight
        // screen.
        HashSet<(Node, object)> covered = [];
        for (int i = 0; i < 80 && scene.Result == EFightResult.None; i++)
        {
            app.Wait(0.25);
            // The pairs of the last look are kept, and one that appears in two looks in a row
            // fails the test. Looks are 0.25 s apart, so a short passing is let through.
            var before = covered;
            covered = [];
            var shown = new List<(Node Words, Area Place)>();
            foreach (var spot in UIManagerSystem.Instance.sHeadRoot.Children.Where(static node => node.Name == "Words"))
            {
                var (text, middle, scale) = (spot.Find<Text>()!, Box.Of(spot).At(new(0.5f)), spot.LocalScale.X);
                // The text is scaled around the middle of its box: a centre 10 away from it at
                // scale 0.5 ends up 5 away. The height is taken as 0.7 of the text size.
                var (at, size) = (middle + (text.Area.At(new(0.5f)) - middle) * scale, new Vector2(text.Block.Width, text.Size * 0.7f) * scale);
                shown.Add((spot, new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y)));
            }
            seen += shown.Count;
            foreach (var (words, place) in shown)
            {
                // An overlap counts when it is more than 3 both ways, so touching edges do not
                // matter.
                foreach (var other in shown) if (other.Words != words && other.Place.Cut(place) is { Width: > 3, Height: > 3 }) covered.Add((words, other.Words));
                foreach (var window in UIMainFightSystem.Instance.Windows) if (window.Cut(place) is { Width: > 3, Height: > 3 }) covered.Add((words, window));
            }
            Assert.DoesNotContain(covered, before.Contains);
        }
        // Words are counted anew at each look. The minimum makes sure there was something to read.
        Assert.True(seen > 50);
    }

    /// <summary>Also those of the very picture in which the question comes.</summary>
    [Fact]
    public void Numbers_fly_on_after_a_question()
    {
        using var app = Stage.Ship(save: Battle.Team(305));
        var scene = app.Goto(305);
        app.UntilFirstBlow(scene);
        var early = Heal();
        app.Wait(0.6);
        // The opacity just before the question is the upper limit later: the early number must go
        // on fading from there and not begin again.
        float pale = Fade(early);
        app.Escape();
        app.Until(() => !UIManagerSystem.Instance.s3DUIRoot.Active);
        // This number is born while the root is switched off, and must still wait for its time.
        var late = Heal();
        // A whole second passes under the question. If it counted, the early number would be gone
        // afterwards, and the late one would not last the next 0.3 s.
        app.Wait(1);
        app.Escape();
        app.Until(() => UIManagerSystem.Instance.s3DUIRoot.Active);
        Assert.InRange(Fade(early), 0.1f, pale);
        app.Wait(0.3);
        // The early number has had its time before and after the question, the late one just 0.3 s
        // so far. After 0.7 s more that one must be gone too.
        Assert.Equal((false, true), (early.Alive(), late.Alive()));
        app.Wait(0.7);
        Assert.False(late.Alive());
        Node Heal()
        {
            scene.GetSelfFighters()[0].OnBeHit_CommonCure(1);
            // The new number is the last child, so it has to be picked up before anything else is
            // added.
            return UIManagerSystem.Instance.sHeadRoot.Children[^1];
        }
        static float Fade(Node words) => words.All<Tween>()[1].Opacity;
    }

    [Fact]
    public void Shields_stand_in_front_on_either_side()
    {
        using var app = FightRules.Begin();
        var (team, _) = FightRules.Teams([FightRules.Fighter(301), FightRules.Fighter(101), FightRules.Fighter(201)], []);
        team.CalAllCharPosOffset();
        foreach (int side in (int[])[1, -1])
        {
            team.Enter_FightReady(side > 0);
            // Multiplying by the side mirrors the right half onto the left, so one row of numbers
            // serves both: 0.5 on the right becomes -0.5. The values follow the order of the list,
            // and 101, the second, stands nearest to the middle.
            Assert.Equal([-2.5f, -0.5f, -1.5f], team.GetAllFighter().Select(one => team.GetInFightStandPos(one.PropTempID).X * side));         // from the middle of the room
            team.Exit_FightReady();
        }
    }

    [Fact]
    public void A_team_may_fight_without_a_formation()
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        var scene = app.Goto(111);
        var (team, room) = (scene.MainTeam!, Room(scene, 0, 1));
        app.Until(() => team.GetAllFighter().TrueForAll(fighter => fighter.IsInState(ECharacterState.Idle)));
        // Asked for whoever is nearest to the place of the last fighter, the team must name that
        // fighter.
        Assert.Equal(team.GetAllFighter()[^1], team.GetMinChar(team.GetAllFighter()[^1].PropPosition));
        Assert.Equal(4.5f, MathF.Abs(team.GetMemberOffset(team.GetAllFighter()[0]).X), 0.6f);
        // Both sides are set fighting directly, without the team being sent to the room, so no
        // places were given out beforehand.
        room.RoomFightTeam.EnterFightingState(room, false);
        team.EnterFightingState(room, true);
        // A wounded stray shows that blows are really exchanged.
        app.Until(() => room.RoomFightTeam.GetAllFighter().Exists(stray => !stray.IsHpFull()));
        Assert.False(team.IsAllDead());
        team.ExitFightingState();
        // No step lies between leaving the fight and this check, so the change must take effect at
        // once.
        Assert.True(team.GetAllFighter().TrueForAll(fighter => fighter.IsInState(ECharacterState.Idle)) && !team.IsFighting);
    }

    /// <summary>
    /// The field named is overwritten with the value; an empty field stands for the case in which
    /// the team itself is emptied. The reason only serves the message of a failure.
    /// </summary>
    [Theory]
    [InlineData("no markers", "ResourceName", "Stage_Deep:Stage_Deep"), InlineData("no place", "ResourceName", "Nowhere:Nowhere"), InlineData("no strays", "MapMainEnemy", "")]
    [InlineData("unknown strays", "MapMainEnemy", "99;x"), InlineData("no file of rooms", "RoomConfigName", "Deep_9"), InlineData("no team", "", "")]
    public void Who_cannot_fight_comes_home(string reason, string field, string value)
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        // The file of rooms is tried on 111, a map of rooms; the other cases use 105.
        uint map = field == "RoomConfigName" ? 111u : 105u;
        // The loaded record itself is changed, so this has to happen before the scene is entered.
        // A misspelt field would throw here.
        if (field != "") typeof(RecordMapData).GetField(field)!.SetValue(TableHelper.GetMapDataRecord(map), value);
        else MainDataManager.Instance.GetFightRoleData().Clear();
        MainSceneSystem.Instance.GotoScene(map);
        // The scene is really entered first, and only from there does the team turn back.
        app.Until(() => MainSceneSystem.Instance.GetCurScene()!.SceneID == map);
        app.UntilHome();
        app.Until(UIMessageBoxSystem.Instance.IsUIOpend);  // says why
        Assert.False(MainSceneSystem.Instance.IsInFightScene(), reason);
    }

    [Fact]
    public void Drowned_rooms_can_be_lost()
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        var scene = app.Goto(111);
        var strays = Room(scene, 0, 1).RoomFightTeam;
        app.Until(() => GameViewSystem.Instance.CurrentState.State == EViewState.FightOverall);
        app.Wait(1);
        scene.MainTeam!.GotoRoom(Room(scene, 0, 1));
        app.Until(() => strays.GetAllFighter().TrueForAll(stray => stray.IsInState(ECharacterState.Fighting)));
        scene.MainTeam.Fall();
        Assert.Equal((0, 1), Results(app, 10));
        // The strays must have stopped fighting too once the team is beaten.
        Assert.Equal((EFightResult.Defeat, false), (scene.Result, strays.GetAllFighter().Exists(stray => stray.IsInState(ECharacterState.Fighting))));
        app.Tap("EvtExitBtn");
        app.UntilHome();
        app.Wait(2);
        Assert.Equal(TableHelper.GetTextByYYBID(88245), app.Keep.Find<UIFloatTextCtrl>()?.LabelMomentLine.Words);       // somebody says that they rest
    }

    /// <summary>
    /// Lifts are left out, and Single throws unless exactly one fight room has this place.
    /// </summary>
    static FightRoom Room(FightScene scene, int row, int column) => scene.GetAllRoomsList().OfType<FightRoom>().Single(room => room.GridPosition == new GridPos(row, column));

    /// <summary>Through the rooms of a map: sides, a fight on another deck, the way out and what happens there.</summary>
    [Fact]
    public void A_team_finds_its_way_through_drowned_rooms()
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        var scene = app.Goto(111);
        var team = scene.MainTeam!;
        FightRoom first = Room(scene, 0, 1), below = Room(scene, 1, 1), last = Room(scene, 1, 6);
        // Hands the room straight to the current view, so it need not be within the picture to be
        // tapped.
        void Tap(Room room) => GameViewSystem.Instance.CurrentState.OnTap(room.PropEngineObj!.PropSceneObject!.Get<WidgetReference>()!);
        bool Rests() => GameViewSystem.Instance.CurrentState.State == EViewState.FightOverall && team.GetAllFighter().TrueForAll(fighter => fighter.IsInState(ECharacterState.Idle));
        // Waits for the strays to fight, checks that the whole team is on the floor of this room
        // and not on another deck, ends the fight and waits until everybody rests.
        void Clear(FightRoom room)
        {
            app.Until(() => room.RoomFightTeam.GetAllFighter().TrueForAll(stray => stray.IsInState(ECharacterState.Fighting)));
            foreach (var fighter in team.GetAllFighter()) Assert.InRange(fighter.PropPosition.Y, room.PropPosition.Y, room.PropPosition.Y + 0.5f);
            room.RoomFightTeam.Fall();
            app.Until(Rests);
        }
        app.Until(Rests);
        Assert.Equal("Room_101_deep", scene.GetAllRoomsList().OfType<ElevatorRoom>().First().PropEngineObj!.PropSceneObject!.Find<Scenery>()!.Model.Name);

        Assert.False(last.IsRoomVisible());
        Tap(last);                                         // nobody has seen it
        app.Wait(0.5);
        Assert.True(Rests());
        float distance = CameraSystem.Instance.CamPosition.Z;
        Tap(first);
        Clear(first);
        Assert.True(team.IsFightInRoomLeftSide);
        app.Wait(1);
        Assert.Equal(distance, CameraSystem.Instance.CamPosition.Z, 0.01f);            // it has looked closer meanwhile

        Tap(scene.GetAllRoomsList().OfType<ElevatorRoom>().First());
        app.Until(Rests);
        // The last lift lies on the other deck, and going there is what brings the room below into
        // sight.
        Tap(scene.GetAllRoomsList().OfType<ElevatorRoom>().Last());
        app.Until(below.IsRoomVisible);
        Tap(below);                                        // some are still in the lift when the first ones meet the strays
        Clear(below);
        Assert.True(team.IsFightInRoomRightSide);          // came from the lift on the right

        Tap(Room(scene, 1, 4));
        Clear(Room(scene, 1, 4));
        Tap(last);
        app.Until(Rests);
        app.Wait(1.5);
        Tap(Room(scene, 1, 4));                            // changes its mind
        app.Wait(4);
        // The team was called back on its way, so the way out must not count as found.
        Assert.False(scene.IsFightSucess);
        Tap(last);
        app.Until(() => scene.IsFightSucess);
        double found = app.Clock.Now;
        app.Until(UIFightGoOnSystem.Instance.IsUIOpend);
        // Measured on the clock of the app, not in real time, and right to a tenth of a second.
        Assert.Equal(2.5, app.Clock.Now - found, 0.1);
        // Going on has to come first, as it leaves the result open; after leaving, the fight is
        // decided.
        foreach (var (answer, result) in new[] { ("EvtGoOnBtn", EFightResult.None), ("EvtExitBtn", EFightResult.Victory) })
        {
            UIFightGoOnSystem.Instance.OpenUI();
            app.Wait(1);
            app.Tap(answer);
            app.Wait(0.5);
            Assert.Equal((false, result), (UIFightGoOnSystem.Instance.IsUIOpend(), scene.Result));
        }
    }

    [Fact]
    public void What_lies_in_drowned_rooms_comes_home_with_the_team()
    {
        using var app = Stage.Ship(save: Battle.Team(111));
        var scene = app.Goto(111);
        var (door, hall) = ((FightRoom)scene.GetAllRoomsList()[0], (FightRoom)scene.GetAllRoomsList().Find(room => room.GetRecordRoom.RoomID == 2004)!);
        var trouble = Stage.Trouble();
        // A chest at place 4, a jar at place 2 and a kind that does not exist, which must be
        // reported without stopping the others.
        door.Finds.Put([new() { InitObjID = 11001, PosIndex = 4 }, new() { InitObjID = 13001, PosIndex = 2 }, new() { InitObjID = 99 }]);
        app.Wait(0.5);
        // Finds a thing by its kind and by the room whose cell it lies in, since the same kind can
        // lie in several rooms.
        InitObjectBase Thing(uint kind, FightRoom room) => InitObjectSystem.Instance.GetInitObjectByTableId(kind)
            .Find(thing => ConstructionSystem.Instance.GetConstructionGrid()!.WorldPointToGridCell(thing.PropPosition)!.GridElement == room)!;
        var (chest, jar) = ((InitObjectChest)Thing(11001, door), Thing(13001, door));
        // What is wanted must be named before the team is sent; three seconds are for the walk and
        // the opening.
        void Fetch(InitObjectBase? thing) { door.Finds.Fetch(thing); scene.MainTeam!.GotoRoom(door); app.Wait(3); }

        Assert.Equal((door, true), (scene.ShowWayOn(true), door.Finds.Next > jar.PropPosition.X - door.PropPosition.X));        // the chest first
        Fetch(chest);
        Fetch(chest);                                      // empty now
        Assert.True(chest.IsOpen);
        Assert.Empty(InitObjectSystem.Instance.GetAllDropObject());              // all has flown to somebody
        Assert.Contains("99", Assert.Single(trouble));     // the one that does not exist
        hall.Finds.Fetch(Thing(11001, hall));              // strays sit in front of it
        app.Wait(3);
        Assert.False(((InitObjectChest)Thing(11001, hall)).IsOpen);

        // Counted after the chest was emptied, yet its three are still part of the 13 below: what
        // is found reaches the bag with the success, not before.
        uint screws = BagSystem.Instance.GetItemCountById(1001), food = (uint)MainDataManager.Instance.FoodNum;
        scene.IsFightSucess = true;
        Assert.Equal(screws + 13, BagSystem.Instance.GetItemCountById(1001));    // ten for the victory, three out of the chest
        Assert.Same(door, scene.ShowWayOn(true));
        Fetch(null);                                       // they stand there already: what is left is meant
        var store = (FightRoom)scene.GetAllRoomsList()[1];
        Assert.Same(store, scene.ShowWayOn(true));         // whoever looks around is led to the rest
        // The jar was fetched after the success, so its 25 are credited without waiting for
        // another one.
        Assert.Equal((food + 25, 25u), ((uint)MainDataManager.Instance.FoodNum, scene.Awards.Find(award => award.Item.ItemTableID == 402)!.Found));
        Assert.DoesNotContain(jar, InitObjectSystem.Instance.GetAllInitObject());
        app.Wait(3);
        app.Tap(door.GetGridElementCenter());              // nothing is left there: home?
        app.Until(UIMessageBoxSystem.Instance.IsUIOpend);
        UIMessageBoxSystem.Instance.CloseUI();
        // A copy is walked, so the list itself may change as the strays die.
        foreach (var stray in store.RoomFightTeam.GetAllFighter().ToArray()) stray.SubCurHp(int.MaxValue / 2);
        scene.MainTeam!.GotoRoom(store);
        app.Wait(5);
        // With nothing named, each round takes something of what is left, until the room has no
        // more.
        while (!store.Finds.IsDone) { store.Finds.Fetch(null); app.Wait(3); }
        Assert.Same(scene.GetAllRoomsList()[2], scene.ShowWayOn(true));          // nobody has seen what lies behind the lift
        app.Goto(111);
        app.Wait(0.5);
        // Entering the map again lays things out anew; what was put at the door by hand is not
        // among them.
        Assert.Equal(3, InitObjectSystem.Instance.GetAllInitObject().Count);     // as the plan has it
    }
}
