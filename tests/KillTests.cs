using System.Diagnostics;
using Orvelund.Engine;
using Orvelund.Game;
using Orvelund.Window;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The game dies at moments that nobody chose, while rooms, people and goods change. Its save is always a state that the ship was in a moment ago.</summary>
[Collection("alone")]
public class KillTests
{
    const string cHome = "ORVELUND_VICTIM", cWindow = "ORVELUND_VICTIM_WINDOW";

    [Fact]
    public void Killed_once_the_game_loses_nothing() => Kill(lines: 1, times: 2, window: false);

    [Fact, Trait("Category", "Slow")]
    public void Killed_a_thousand_times_the_game_loses_nothing() => Kill(lines: 8, times: 125, window: false);

    [Fact, Trait("Category", "Slow"), Trait("Category", "Window")]
    public void Killed_in_its_window_the_game_loses_nothing()
    {
        Stage.NeedsScreen();
        Kill(lines: 1, times: 20, window: true);
    }

    /// <param name="lines">ships that live side by side, each for so many lives</param>
    static void Kill(int lines, int times, bool window) => Parallel.For(0, lines, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, line =>
    {
        var home = Directory.CreateTempSubdirectory("orvelund-kill-").FullName;
        var diary = home + "/diary";
        for (int life = 0; life < times; life++)
        {
            File.Delete(diary);
            var start = new ProcessStartInfo(Environment.ProcessPath!, ["-noLogo", "-explicit", "only", "-method", "Orvelund.Tests.KillTests.Victim"])
            {
                RedirectStandardOutput = true,
                Environment = { [cHome] = home, [cWindow] = window ? "yes" : "", ["XDG_DATA_HOME"] = home }
            };
            using var game = Process.Start(start)!;
            for (var wait = Stopwatch.StartNew(); !File.Exists(diary); Thread.Sleep(5))
                Assert.False(game.HasExited || wait.Elapsed.TotalMinutes > 3, "the game did not begin");
            Thread.Sleep(Random.Shared.Next(window ? 5000 : 500));
            game.Kill();
            game.WaitForExit();

            var save = Directory.GetFiles(home, "database*.db", SearchOption.AllDirectories).Single();
            var states = File.ReadAllLines(diary);
            int Age(string file) => states.Length - 1 - Array.LastIndexOf(states, Captain.Mark(Captain.Read(File.ReadAllBytes(file))));
            int age = Age(save), most = window ? 60 : 4;
            if (age > most && age == states.Length) age = Age(save + ".old");            // written in the frame in which it died: the diary did not hear of that one
            Assert.True(age <= most, $"line {line}, life {life}: the save is {age} of {states.Length} states old");
            Assert.Empty(Directory.GetFiles(home, "database*-*", SearchOption.AllDirectories));          // nothing had to be mended or set aside
        }
        Directory.Delete(home, recursive: true);           // after a failure somebody will want to look at it
    });

    [Fact(Explicit = true)]
    public void Victim()
    {
        if (Environment.GetEnvironmentVariable(cHome) is not { } home) return;
        Host host = Environment.GetEnvironmentVariable(cWindow) == "yes" ? new WindowHost("Orvelund") : new Captain.Disk(home);
        bool isNew = Directory.GetFiles(home, "database*.db", SearchOption.AllDirectories).Length == 0;
        using var app = Stage.Ship(host, isNew ? Voyage.Late : null);
        EventDispatcher.TriggerEvent(EventEnum.DBDataChanged);               // the first life shall leave its rooms to the next
        app.Wait(0.2);
        using var diary = new StreamWriter(home + "/diary") { AutoFlush = true };
        for (var life = Stopwatch.StartNew(); life.Elapsed.TotalMinutes < 1;)            // should nobody come to kill it
        {
            Live();
            diary.WriteLine(Captain.Mark(DatabaseSystem.Instance.GetCurAccountData()!));        // before it can be written
            app.Step(host.Next(app.Input));
            diary.WriteLine(Captain.Mark(DatabaseSystem.Instance.GetCurAccountData()!));
        }
    }

    static void Live()
    {
        var (player, chance) = (MainDataManager.Instance, Random.Shared);
        var rooms = MainSceneSystem.Instance.GetAllRoomsList()!;
        var room = rooms[chance.Next(rooms.Count)];
        var one = player.GetHasRoleData() is { Count: > 0 } crew ? MainSceneSystem.Instance.GetDwellerByRoleID(crew[chance.Next(crew.Count)]) : null;
        switch (chance.Next(8))
        {
            case 0: player.AddResPower(chance.Next(50), true); player.SubResFood(chance.Next(20)); break;
            case 1: player.AddItem((uint)chance.Next(1001, 1007), 1); break;
            case 2: player.SubItem((uint)chance.Next(1001, 1007), 1); break;
            case 3: if (!room.IsUpgrading() && !room.IsMaxLevel()) room.StartUpgrade(); break;
            case 4: if (room.IsUpgrading()) room.SetUpgradeFinish(); break;
            case 5: one?.AssignToRoom(room, EMovementMode.Walking); break;
            case 6: one?.StartUpgrade(EUpgradeTarget.Role, (int)player.GetSavedRoleLevel(one.PropTempID) + 1, 0); break;
        }
    }
}
