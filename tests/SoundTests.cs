using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What the player hears, read from the voices that the host would play.</summary>
public class SoundTests
{
    static App Begin()
    {
        var app = Captain.Reads();
        app.Step();
        SoundSystem.Instance.SysInitial();
        SoundSystem.Instance.PreloadRes();
        SoundHelper.InitAllUIRecord();
        return app;
    }
    static string Heard(App app) => string.Join(" ", app.Voices.All.Select(v => v.Sound.Name).Order());

    [Fact]
    public void Ten_sounds_play_at_once_and_whoever_has_ended_gives_its_place_free()
    {
        using var app = Begin();
        var ids = Enumerable.Range(0, 11).Select(_ => SoundHelper.PlaySound_UIAlarm()).ToArray();
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 0], ids);
        app.Wait(0.1);
        Assert.Equal(10, app.Voices.All.Count);
        SoundSystem.Instance.StopSfxByID(ids[3], 0);
        Assert.Equal(11u, SoundHelper.PlaySound_UIAlarm());
        app.Wait(4);
        Assert.Equal("", Heard(app));
        Assert.NotEqual(0u, SoundHelper.PlaySound_UIAlarm());
    }

    [Fact]
    public void A_missing_sound_ends_in_the_log_and_blocks_nothing()
    {
        using var app = Begin();
        var log = new List<string>();
        Log.Written += (kind, text) => { if (kind == LogKind.Error) log.Add(text); };
        for (int i = 0; i < 10; i++) SoundSystem.Instance.PlaySkillSfxSound("Nothing:Nothing", 1, 0, 0);
        SoundSystem.Instance.PlayBGMExclusive("Nothing:Nothing", 1, 0, 0, 0);
        app.Wait(0.1);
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
        app.Wait(0.6);
        var home = Assert.Single(app.Voices.All);
        Assert.InRange(home.Volume, 0.4f, 0.6f);                         // it comes in over a second
        Assert.Equal(-7, home.Group!.Decibel);
        app.Wait(90);
        Assert.True(home.Playing);                                       // music goes round
        sounds.PlayBgmByTableID(3);
        app.Wait(0.1);
        Assert.Equal("Sound_2 Sound_3", Heard(app));                     // it goes while the next one comes
        app.Wait(1);
        Assert.Equal("Sound_3", Heard(app));

        sounds.EnableSound(false);
        app.Wait(0.1);
        Assert.Equal("", Heard(app));
        sounds.PlayBgmByTableID(2);                                      // a new scene while music is off
        sounds.PlayBgmByTableID(999999);                                 // no such row: the last wish stays
        app.Wait(0.1);
        Assert.Equal("", Heard(app));
        sounds.EnableSound(true);
        app.Wait(0.1);
        Assert.Equal("Sound_2", Heard(app));
    }

    [Fact]
    public void A_sound_fades_out_and_a_stopped_one_never_begins()
    {
        using var app = Begin();
        uint alarm = SoundHelper.PlaySound_UIAlarm();
        app.Wait(0.1);
        SoundSystem.Instance.StopSfxByID(alarm, 1);
        app.Wait(0.5);
        Assert.InRange(Assert.Single(app.Voices.All).Volume, 0.4f, 0.6f);
        app.Wait(0.6);
        Assert.Equal("", Heard(app));
        SoundSystem.Instance.StopSfxByID(SoundSystem.Instance.PlaySFXSoundByTableID(1041), 0);       // its file isn't there yet
        app.Wait(0.2);
        Assert.Equal("", Heard(app));
    }

    /// <summary>Plays the home ship: each thing that happens is heard at its moment, and only once.</summary>
    [Fact]
    public void The_captain_hears_what_happens_on_the_ship()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var heard = new List<string>();
        var wrong = new List<string>();
        void Hear(string expected, Action what, double wait = 0.1)
        {
            app.Wait(1);
            var before = app.Voices.All.ToHashSet();
            heard.Clear();
            what();
            for (int i = 0; i < wait * 60; i++)
            {
                app.Step();
                foreach (var voice in app.Voices.All) if (before.Add(voice)) heard.Add(voice.Sound.Name[6..]);
            }
            if (string.Join(' ', heard.Order()) != expected) wrong.Add($"expected {expected}, heard {string.Join(' ', heard.Order())}");
        }
        void Tap(Room room)
        {
            var camera = CameraSystem.Instance.PropMainCam;
            var at = camera.View.ToScreen(room.GetGridElementCenter() with { Z = 0 });
            float unit = 1 / app.Input.Unit;
            app.Touch((at.X * unit, (camera.View.Height - at.Y) * unit));
        }
        app.Wait(1.1);
        Assert.Equal("Sound_2", Heard(app));
        var kitchen = (ProductionRoom)Voyage.At(1, 5);
        CameraSystem.Instance.SetToPosition(kitchen.GetGridElementCenter() with { Z = -16 });
        app.Wait(0.5);
        Hear("1001 1011", () => app.Tap("EvtTaskBtn"));
        Hear("1012", () => UITaskSystem.Instance.CloseUI());
        Hear("1010", () => Tap(kitchen));
        Hear("3300", () => Tap(kitchen));                                // close to it the kitchen itself is heard
        MainDataManager.Instance.SubResFood(500);
        kitchen.ProductValue = 50;
        kitchen.InitRoomProduceIcon();
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(null);
        Hear("1103", () => Tap(kitchen));                                // and nothing opens
        Hear("1041", kitchen.StartUpgrade);
        Hear("1042", kitchen.SetUpgradeFinish);
        Hear("1101", MainSceneSystem.Instance.GetAllDwellerActor()![0].ShowLvUpEffect);
        Hear("1021", () => GameViewSystem.Instance.SwitchToAssignDwellerView(MainSceneSystem.Instance.GetAllDwellerActor()![0]));
        MainDataManager.Instance.OnExploreMapFinish(101, true);
        Hear("1100", RoomUpdateSystem.Instance.RefreshAllAlarmMapData);
        Hear("1100", RoomUpdateSystem.Instance.RefreshAllAlarmMapData);  // whoever comes is heard, not only the first
        Hear("1002", () => UIFloatTextSystem.AddPopupText("no"));
        foreach (var question in (string[])["A", "B"]) UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(question, "Yes", null);
        Hear("1001", () => app.Tap("EvtDoubleConfirm"));                 // another question waits behind it
        UIMessageBoxSystem.Instance.CloseUI();
        UINpcDialogSystem.Instance.ShowNpcDialog(5, 0);
        app.Wait(0.5);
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
        void Listen(Func<bool> until) => app.Until(() => { foreach (var voice in app.Voices.All) heard.Add(voice.Sound.Name[6..]); return until(); });
        Listen(() => scene.SimpleMainTeam!.GetAllFighter()[0].IsInState(ECharacterState.Fighting));
        Assert.Contains("Sound_12", Heard(app));
        var end = app.Clock.Now + 4;
        Listen(() => app.Clock.Now > end);
        Assert.Contains(heard, name => name is "2001" or "2002" or "2003");             // weapons of the crew
        Assert.Contains(heard, name => name is "2011" or "2012");                       // and of the strays
        var losers = win ? scene.SimpleEnemyTeam! : scene.SimpleMainTeam!;
        foreach (var fighter in losers.GetAllFighter().ToArray()) fighter.SubCurHp(1000000);
        heard.Clear();
        Listen(() => heard.Contains(fallen));
        Listen(() => heard.Contains(win ? "1104" : "1105"));
    }
}
