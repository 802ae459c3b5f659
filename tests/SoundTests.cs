/*
 * Drives SoundSystem, its music and effect players and single sound units, and checks the names,
 * volumes, positions and pitches found in app.Voices. Begin sets up the sounds alone, while the
 * tests of the ship and the fight start a whole game through Stage.Ship and listen to what its
 * events set off. Time goes on only through app.Wait, Step and Until, and sound files load
 * meanwhile, so most checks follow a short wait. Above and Heard leave out the sea, which would
 * otherwise turn up in the lists.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What the player hears, read from the voices that the host would play.</summary>
public class SoundTests
{
    /// <summary>
    /// The caller owns the app and has to dispose it. When this returns the sea has already been
    /// started and has taken id 1, so the first sound of a test gets id 2.
    /// </summary>
    static App Begin()
    {
        var app = Captain.Reads();
        app.Step();
        SoundSystem.Instance.SysInitial();
        SoundSystem.Instance.PreloadRes();
        SoundHelper.InitAllUIRecord();
        return app;
    }
    const string Sea = "Sound_100";                        // always there, below everything that these stories are about
    /// <summary>
    /// Evaluated anew at each enumeration, so every use sees the voices of that moment.
    /// </summary>
    static IEnumerable<Voice> Above(App app) => app.Voices.All.Where(v => v.Sound.Name != Sea);
    /// <summary>
    /// Sorted by name as text, so the result doesn't depend on which sound began first:
    /// "Sound_1106" stands before "Sound_2". A sound that plays twice appears twice.
    /// </summary>
    static string Heard(App app) => string.Join(" ", Above(app).Select(v => v.Sound.Name).Order());

    [Fact]
    public void Ten_sounds_play_at_once_and_whoever_has_ended_gives_its_place_free()
    {
        using var app = Begin();
        var ids = Enumerable.Range(0, 11).Select(_ => SoundHelper.PlaySound_UIAlarm()).ToArray();
        // The eleventh is refused with 0.
        Assert.Equal([2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 0], ids);            // the sea was first
        app.Wait(0.1);
        // The sea takes an id but none of the ten places.
        Assert.Equal(10, Above(app).Count());
        SoundSystem.Instance.StopSfxByID(ids[3], 0);
        // The place is free at once, but ids aren't used again: the next number is 12, and the
        // refused call hasn't used one up.
        Assert.Equal(12u, SoundHelper.PlaySound_UIAlarm());
        // Outlasts the alarms, which then leave their places without being stopped.
        app.Wait(4);
        Assert.Equal("", Heard(app));
        Assert.NotEqual(0u, SoundHelper.PlaySound_UIAlarm());
    }

    [Fact]
    public void A_missing_sound_ends_in_the_log_and_blocks_nothing()
    {
        using var app = Begin();
        var log = Stage.Trouble();
        // Ten failing sounds would fill all ten places if a failed load kept its own.
        for (int i = 0; i < 10; i++) SoundSystem.Instance.PlaySkillSfxSound("Nothing:Nothing", 1, 0, 0);
        SoundSystem.Instance.PlayBGMExclusive("Nothing:Nothing", 1, 0, 0, 0);
        app.Wait(0.1);
        // Ten effects and one piece of music, each reported once.
        Assert.Equal(11, log.Count);
        Assert.NotEqual(0u, SoundHelper.PlaySound_UIAlarm());
        SoundSystem.Instance.PlayBgmByTableID(2);
        app.Wait(0.1);
        Assert.Equal("Sound_1100 Sound_2", Heard(app));
    }

    [Fact]
    public void One_piece_of_music_follows_another_and_the_switch_remembers_it()
    {
        using var app = Begin();
        var sounds = SoundSystem.Instance;
        sounds.PlayBgmByTableID(2);
        // Loading takes a little of the 0.6 s, so the volume has come about half way.
        app.Wait(0.6);
        var home = Assert.Single(Above(app));
        Assert.InRange(home.Volume, 0.4f, 0.6f);                         // it comes in over a second
        Assert.Equal(-7, home.Group!.Decibel);
        app.Wait(90);
        Assert.True(home.Playing);                                       // music goes round
        sounds.PlayBgmByTableID(3);
        app.Wait(0.1);
        // Both are heard while the change takes its second; after it only the new one is left.
        Assert.Equal("Sound_2 Sound_3", Heard(app));                     // it goes while the next one comes
        app.Wait(1);
        Assert.Equal("Sound_3", Heard(app));

        sounds.PlayBgmByTableID(2);
        app.Wait(0.1);
        sounds.EnableSound(false);                                       // while one still fades
        app.Wait(0.1);
        // Switching off silences the fading piece as well as the coming one, without waiting for
        // their fades.
        Assert.Equal("", Heard(app));
        sounds.PlayBgmByTableID(2);                                      // a new scene while music is off
        sounds.PlayBgmByTableID(999999);                                 // no such row: the last wish stays
        app.Wait(0.1);
        Assert.Equal("", Heard(app));
        sounds.EnableSound(true);
        app.Wait(0.1);
        // The wish made while music was off is carried out now, and the row that doesn't exist
        // hasn't replaced it.
        Assert.Equal("Sound_2", Heard(app));

        app.Wait(15);                                                    // a fight, and home again: the ship's music goes on with its next verse
        sounds.PlayBgmByTableID(3);
        app.Wait(5);
        sounds.PlayBgmByTableID(2);
        app.Wait(0.5);
        // Less the last 0.5 s, the piece began again at about 25 s. That is further on than the 15
        // s it had played since the switch, and also than the 20 s that had passed.
        Assert.InRange(Assert.Single(Above(app), voice => voice.Sound.Name == "Sound_2").Position, 25.6f, 26.2f);
        sounds.PlayBgmByTableID(2);                                      // it plays already
        app.Wait(1);
        // One second further and still a single voice: asking for the piece that plays neither
        // restarts nor doubles it.
        Assert.InRange(Assert.Single(Above(app)).Position, 26.5f, 27.2f);
    }

    [Fact]
    public void Music_that_was_paused_or_hushed_begins_anew_when_it_is_asked_for()
    {
        using var app = Begin();
        var sounds = SoundSystem.Instance;
        // Waits longer than the one-second fade, so the volume has settled before the next check.
        void Play() { sounds.PlayBgmByTableID(3); app.Wait(1.2); }
        Play();
        sounds.PauseBGM();
        float at = Assert.Single(Above(app)).Position;
        app.Wait(1);
        // A paused voice stays in the list with its position held, so Heard alone couldn't tell it
        // from a playing one.
        Assert.Equal((at, false), (Assert.Single(Above(app)).Position, Assert.Single(Above(app)).Playing));
        // The same row is asked for again. Unlike music that plays, a paused piece must not be
        // taken as already running, or it would stay silent.
        Play();
        Assert.True(Assert.Single(Above(app)).Playing);
        app.Keep.Below("BgSoundObj")!.Get<BgSoundMgrMono>()!.Mute(0.5f);
        app.Wait(0.6);
        // Hushed music keeps its voice and only its loudness falls to zero, which is why the next
        // request has to raise it again.
        Assert.Equal(0, Assert.Single(Above(app)).Loudness);
        Play();
        Assert.True(Assert.Single(Above(app)).Loudness > 0);
        Assert.Equal(-7, sounds.GetCurBgmMixerVolume());
        sounds.AddBgmMixerVolume();
        sounds.AddBgmMixerVolume();
        sounds.SubBgmMixerVolume();
        // Each call moves the mixer by 0.5: -7 + 0.5 + 0.5 - 0.5 = -6.5.
        Assert.Equal(-6.5f, sounds.GetCurBgmMixerVolume());
        SoundHelper.PlaySound_UIAlarm();
        app.Wait(0.1);
        sounds.StopAllSound();
        app.Wait(0.1);
        Assert.Equal("", Heard(app));
    }

    [Fact]
    public void A_piece_that_is_asked_for_at_the_end_of_another_waits_and_comes_in_softly_only_then()
    {
        using var app = Begin();
        var player = app.Keep.Below("BgSoundObj")!.Get<BgSoundMgrMono>()!;
        string Path(uint row) => TableHelper.GetSoundRecord(row)!.SoundResName;
        player.PlaySound(Path(1100), 1, 0, 0);
        app.Until(() => Heard(app) == "Sound_1100");
        // Leaves about 0.6 s of the first piece to play.
        app.Wait(Assert.Single(Above(app)).Sound.Length - 0.6);
        player.PlaySound(Path(33), 1, 1, 0);
        app.Wait(0.1);
        var next = Above(app).Single(voice => voice.Sound.Name == "Sound_33");
        // The new voice exists already but holds still at volume zero until the first has ended.
        Assert.Equal((true, 0), (next.Waiting, next.Volume));
        app.Wait(1);
        Assert.Equal("Sound_33", Heard(app));
        // Of the 1.1 s since the request about 0.6 s went by waiting, so 0.5 s have been played.
        // The volume is at half too, because the one-second fade counts from the real beginning
        // and not from the request.
        Assert.Equal(0.5f, next.Position, 0.05f);
        Assert.Equal(0.5f, next.Volume, 0.05f);
    }

    [Fact]
    public void Sounds_are_stopped_by_name_held_on_and_hushed()
    {
        using var app = Begin();
        var (sounds, player) = (SoundSystem.Instance, app.Keep.Below("SfxSoundObj")!.Get<SFXSoundMgrMono>()!);
        var alarm = TableHelper.GetSoundRecord(1100)!;
        sounds.PlaySfxSound(alarm.SoundResName, 1, new(100, 0, 0), 0, 0);
        sounds.PlaySFXSoundByTableID(1041);
        app.Wait(0.1);
        Assert.Equal("Sound_1041 Sound_1100", Heard(app));
        sounds.StopSfxByName("Sound_1041", 0);
        app.Wait(0.1);
        Assert.Equal("Sound_1100", Heard(app));
        player.Pause(0);
        // Ten seconds would outlast the alarm if it went on playing.
        app.Wait(10);                                      // it keeps its place
        Assert.False(Assert.Single(Above(app)).Playing);
        sounds.EnableSfxSound(false);
        // While effects are off a request gives 0, just as when no place is free.
        Assert.Equal((false, 0u), (sounds.IsEnableSfcSound(), sounds.PlaySFXSoundByTableID(1041)));
        app.Wait(1.2);
        Assert.False(player.PropIsPlaying);

        // A unit used directly, without a player behind it, so the test itself has to wait for the
        // file before it plays.
        var unit = new SoundUnitData();
        unit.InitUnitData(alarm.SoundResName, ESoundType.EST_SFX, 1, 0, 0, 0, mute: true);
        app.Until(() => !unit.PropIsLoading);
        unit.PlayUnit(0);
        app.Step();
        // Muted, the unit still has its voice, only without loudness. It is the single one of all
        // because switching the effects off has ended the sea too.
        Assert.Equal(0, Assert.Single(app.Voices.All).Loudness);
        unit.NotMuteUnit();
        float full = Assert.Single(app.Voices.All).Loudness;
        unit.SetVolume(0.5f);
        Assert.Equal(full / 2, Assert.Single(app.Voices.All).Loudness, 0.001f);
        // A second arrival of the file must not leave another voice behind that the stop below
        // wouldn't reach.
        unit.OnClipLoaded(app.Voices.All[0].Sound);        // its file comes once more
        unit.StopUnit(0);
        app.Step();
        Assert.Empty(app.Voices.All);
    }

    [Fact]
    public void The_login_screen_goes_on_with_the_theme_of_the_movie_however_long_it_took_to_load()
    {
        using var app = Begin();
        var theme = new Voice(app.Assets.Get<Sound>("Sound_1")!) { Loop = true };
        app.Voices.Play(SoundSystem.Instance.Theme = theme);
        app.Wait(12);
        app.Assets.CloseUnused(100);                                     // its file too: it comes anew
        SoundSystem.Instance.PlayBgmByTableID(SoundSystem.cLoginUISoundID);
        app.Wait(1);
        // The very same voice goes on rather than a new one of the same name, so the theme doesn't
        // start over.
        Assert.Same(theme, Assert.Single(Above(app)));
        SoundSystem.Instance.PlayBgmByTableID(2);
        // Once taken over, the theme gives way to the next piece as any other music does.
        app.Wait(1.2);
        Assert.Equal("Sound_2", Heard(app));
    }

    [Fact]
    public void A_sound_at_a_place_is_louder_near_it()
    {
        using var app = Begin();
        new Node("Eye", app.Scene).Add<Camera>();
        var unit = new SoundUnitData();
        unit.InitUnitData(TableHelper.GetSoundRecord(1100)!.SoundResName, ESoundType.EST_SFX, 1, 0, 0, 0, false);
        app.Until(() => !unit.PropIsLoading);
        unit.PlayUnit(new Node("Bell", app.Scene) { Position = new(10, 0, 0) }, 0, 100, 1);
        var voice = Assert.Single(Above(app));
        // Read before the first step, while the distance hasn't been applied yet, so it can serve
        // as the measure for both curves.
        float full = voice.Loudness;
        app.Step();
        // The camera stands at the origin, 10 away from the bell, and full loudness reaches as far
        // as 1: 1 / 10 = 0.1.
        Assert.Equal(0.1f, voice.Loudness / full, 0.001f);
        unit.SetCollType(Rolloff.Linear);
        app.Step();
        // The straight line falls from 1 to 100: (100 - 10) / (100 - 1) = 0.909.
        Assert.Equal(0.909f, voice.Loudness / full, 0.001f);
    }

    [Fact]
    public void The_sea_is_always_there_and_belongs_to_the_sounds()
    {
        using var app = Begin();
        // This switch is for music only and must leave the sea alone, which belongs to the group
        // of effects.
        SoundSystem.Instance.EnableSound(false);
        app.Wait(100);
        var sea = Assert.Single(app.Voices.All);
        Assert.Equal((Sea, true, app.Voices.Sounds), (sea.Sound.Name, sea.Playing, sea.Chosen));
        SoundSystem.Instance.DestroySfx();                               // the map changes
        SoundSystem.Instance.EnableSfxSound(false);
        app.Wait(1.1);
        Assert.Empty(app.Voices.All);
        // The sea comes back by itself, without anyone asking for it.
        SoundSystem.Instance.EnableSfxSound(true);
        app.Wait(0.1);
        Assert.Equal(Sea, Assert.Single(app.Voices.All).Sound.Name);
    }

    [Fact]
    public void Blows_that_come_together_differ_in_pitch_and_what_the_table_says_goes_round()
    {
        using var app = Begin();
        var rows = TableManager.sTableAllSound;
        // Changes the row in the table, and the sound below must go round although it is asked for
        // by its file name and not by its row.
        rows.FindRecord(1100)!.IsLoop = true;
        foreach (uint row in (uint[])[2013, 2013, 1001]) SoundSystem.Instance.PlaySFXSoundByTableID(row);
        SoundSystem.Instance.PlaySkillSfxSound(rows.FindRecord(1100)!.SoundResName, 1, 0, fadeOut: 0.5f);          // what has no end doesn't fade there
        app.Wait(0.05);
        var blows = Above(app).Where(voice => voice.Sound.Name == "Sound_2013").Select(voice => voice.Pitch).ToArray();
        Assert.NotEqual(blows[0], blows[1]);
        // The pitch varies by at most 6% either way, and not for every sound: 1001 keeps exactly
        // 1.
        Assert.All(blows, pitch => Assert.InRange(pitch, 0.94f, 1.06f));
        Assert.Equal(1, Assert.Single(Above(app), voice => voice.Sound.Name == "Sound_1001").Pitch);
        app.Wait(10);
        // After 10 s the others have ended. The looping one is still at full volume, so the
        // fade-out it was given hasn't begun.
        Assert.Equal(("Sound_1100", 1), (Heard(app), Assert.Single(Above(app)).Volume));
    }

    [Fact]
    public void A_sound_fades_out_and_a_stopped_one_never_begins()
    {
        using var app = Begin();
        uint alarm = SoundHelper.PlaySound_UIAlarm();
        app.Wait(0.1);
        SoundSystem.Instance.StopSfxByID(alarm, 1);
        app.Wait(0.5);
        Assert.InRange(Assert.Single(Above(app)).Volume, 0.4f, 0.6f);
        // The fade of one second is over, and the voice has gone with it.
        app.Wait(0.6);
        Assert.Equal("", Heard(app));
        SoundSystem.Instance.StopSfxByID(SoundSystem.Instance.PlaySFXSoundByTableID(1041), 0);       // its file isn't there yet
        app.Wait(0.2);
        Assert.Equal("", Heard(app));
    }

    [Fact]
    public void A_task_that_is_done_is_heard_once_and_not_again_on_every_arrival()
    {
        using var app = Stage.Ship();
        app.Wait(2);
        Assert.Equal("Sound_2", Heard(app));
        MainDataManager.Instance.OnExploreMapFinish(101, true);
        app.Wait(0.1);
        Assert.Equal("Sound_1106 Sound_2", Heard(app));
        // Arriving home again goes through the finished task once more, which must not be
        // announced a second time.
        MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
        app.UntilHome();
        app.Wait(0.5);
        Assert.Equal("Sound_2", Heard(app));
    }

    /// <summary>Plays the home ship: each thing that happens is heard at its moment, and only once.</summary>
    [Fact]
    public void The_captain_hears_what_happens_on_the_ship()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var heard = new List<string>();
        var wrong = new List<string>();
        // Lets older sounds die down for a second, acts, and then collects for the given time, at
        // 60 steps a second, the voices that weren't there before. Differences are gathered in a
        // list instead of failing at once, so one run shows all that is wrong.
        void Hear(string expected, Action what, double wait = 0.1)
        {
            app.Wait(1);
            var before = app.Voices.All.ToHashSet();
            heard.Clear();
            what();
            for (int i = 0; i < wait * 60; i++)
            {
                app.Step();
                // Add is true only for a voice not seen yet, so one that lasts many steps counts
                // once. The range cuts off "Sound_".
                foreach (var voice in app.Voices.All) if (before.Add(voice)) heard.Add(voice.Sound.Name[6..]);
            }
            if (string.Join(' ', heard.Order()) != expected) wrong.Add($"expected {expected}, heard {string.Join(' ', heard.Order())}");
        }
        (float, float) Sign(Room room)
        {
            // Searches the screen in steps of 20 for a point that hits the room's sign, as its
            // place depends on the camera. The room has to be in view, otherwise this throws.
            for (float x = 0; x < 1280; x += 20) for (float y = 60; y < 700; y += 20) if (room.IsProduceIconAt(new(x, y))) return (x, y);
            throw new InvalidOperationException("no sign in sight");
        }
        void Tap(Room room) => app.Tap(room.GetGridElementCenter() with { Z = 0 });
        app.Wait(1.1);
        Assert.Equal("Sound_2", Heard(app));
        var kitchen = (ProductionRoom)Voyage.At(1, 5);
        CameraSystem.Instance.SetToPosition(kitchen.GetGridElementCenter() with { Z = -16 });
        app.Wait(0.5);
        Hear("1001 1011", () => app.Tap("EvtTaskBtn"));
        Hear("1012", () => UITaskSystem.Instance.CloseUI());
        // The same tap means two things: the first picks the room, the second goes close to it.
        Hear("1010", () => Tap(kitchen));
        Hear("3300", () => Tap(kitchen));                                // close to it the kitchen itself is heard
        MainDataManager.Instance.SubResFood(500);
        kitchen.ProductValue = 50;
        kitchen.InitRoomProduceIcon();
        // Without a chosen room the touch meets the sign as it would from afar.
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(null);
        Hear("1103", () => app.Touch(Sign(kitchen)));                    // its sign: nothing opens
        kitchen.ProductValue = 0;
        kitchen.InitRoomProduceIcon();
        // Moving the clock lets two hours of production pass in one go. Several rooms get ready
        // together, yet the sound is expected once.
        Hear("1106", () => app.Clock.Ahead += TimeSpan.FromHours(2), wait: 2);       // something waits again, in all rooms at once
        Hear("1103 1108", kitchen.Speedup, wait: 3);
        Hear("1003", GameViewSystem.Instance.SwitchToReconstrcutView);
        Hear("1003", () => GameViewSystem.Instance.SwitchToVaultView());
        Hear("1041", kitchen.StartUpgrade);
        Hear("1042", kitchen.SetUpgradeFinish);
        var pupil = MainSceneSystem.Instance.GetAllDwellerActor()![1];
        MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Training)![0].AssignDweller(pupil, EMovementMode.Instant, 0);
        Hear("1107", () => Assert.True(new DwellerLesson(pupil, EUpgradeTarget.Role).Start()));
        Hear("1101", MainSceneSystem.Instance.GetAllDwellerActor()![0].ShowLvUpEffect);
        Hear("1021", () => GameViewSystem.Instance.SwitchToAssignDwellerView(MainSceneSystem.Instance.GetAllDwellerActor()![0]));
        Hear("1102", () => Assert.NotNull(MainSceneSystem.Instance.CreatWaitDweller(105)), wait: 4);         // the ship's bell for somebody new
        MainDataManager.Instance.OnExploreMapFinish(101, true);
        Hear("1100", RoomUpdateSystem.Instance.RefreshAllAlarmMapData);
        Hear("1100", RoomUpdateSystem.Instance.RefreshAllAlarmMapData);  // whoever comes is heard, not only the first
        app.Wait(4);
        Hear("1100", RoomUpdateSystem.Instance.RefreshAllAlarmMapData);
        // Takes every alarm away by choosing each place in turn, because the removal works on the
        // chosen one.
        for (int i = 0; i < RoomUpdateSystem.MAX_ALARM_MAP_NUM; i++)
        {
            RoomUpdateSystem.Instance.SetAlarmMapIndex(i);
            RoomUpdateSystem.Instance.RemoveAlarmMapData();
        }
        app.Step();
        Assert.Equal("Sound_2", Heard(app));               // nobody is left to warn of
        Hear("1002", () => UIFloatTextSystem.AddPopupText("no"));
        // Two questions are queued, so confirming the first brings up the second, and only the
        // click may be heard.
        foreach (var question in (string[])["A", "B"]) UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(question, "Yes", null);
        Hear("1001", () => app.Tap("EvtDoubleConfirm"));                 // another question waits behind it
        UIMessageBoxSystem.Instance.CloseUI();
        UINpcDialogSystem.Instance.ShowNpcDialog(5, 0);
        app.Wait(0.5);
        // The first touch only speeds up the writing, so it is made outside Hear; the second is
        // the one that turns the page.
        app.Touch((500, 300));                                           // writes faster
        Hear("1012", () => app.Touch((500, 300)));                       // turns the page
        Assert.Empty(wrong);
    }

    /// <summary>A fight with its music: blows, skills and those who fall are heard.</summary>
    [Theory, InlineData(true, "2020"), InlineData(false, "2021")]
    public void A_fight_is_heard_from_the_first_blow_to_the_last(bool win, string fallen)
    {
        using var app = Stage.Ship(save: Battle.Team(205));
        var scene = app.Goto(205);
        var heard = new HashSet<string>();
        // Collects names at each look until the condition holds. Short sounds therefore remain in
        // the set after their voices have ended.
        void Listen(Func<bool> until) => app.Until(() => { foreach (var voice in app.Voices.All) heard.Add(voice.Sound.Name[6..]); return until(); });
        Listen(() => scene.SimpleMainTeam!.GetAllFighter()[0].IsInState(ECharacterState.Fighting));
        Assert.Contains("Sound_12", Heard(app));
        var end = app.Clock.Now + 4;
        Listen(() => app.Clock.Now > end);
        Assert.Contains(heard, name => name is "2001" or "2002" or "2003");             // weapons of the crew
        Assert.Contains(heard, name => name is "2011" or "2012");                       // and of the strays
        scene.SimpleMainTeam!.GetAllFighter()[0].AddAngerValue(100000);
        Listen(() => heard.Contains("1109"));                            // a power waits for the captain
        var losers = win ? scene.SimpleEnemyTeam! : scene.SimpleMainTeam!;
        losers.Fall();
        // Forgets the fight so far, so that the cry must come from the side that falls now.
        heard.Clear();
        Listen(() => heard.Contains(fallen));
        // The set isn't cleared again, since the sound of the result may already have come along
        // with the fall.
        Listen(() => heard.Contains(win ? "1104" : "1105"));
    }
}
