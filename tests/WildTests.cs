/*
 * Plays the game at random and checks after each action that its state still makes sense. A
 * WildPlayer lives several lives on one save folder: each starts the ship, alternates Press and
 * Check, finds its way home and then compares the written save with the account in memory. Its
 * choices come from one seeded Random, so a failure can be repeated by its seed. The log handler
 * fills faults, and the next Check reports them.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Players who press everything at once, carry people about, leave in the middle and come back. The ship stays whole, and every way leads home.</summary>
public class WildTests
{
    [Fact, Trait("Category", "Slow")]
    public void Whatever_is_pressed_the_ship_stays_whole() =>
        Parallel.For(0, 12, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, seed => new WildPlayer(seed).Play(lives: 4, presses: 2500));
}

/// <param name="seed">the same one does the same again</param>
sealed class WildPlayer(int seed)
{
    /// <summary>
    /// An added, removed or moved call to chance changes the whole course that a seed takes from
    /// there on.
    /// </summary>
    readonly Random chance = new(seed);
    /// <summary>
    /// faults holds the error texts from the log and must stay empty; done holds the actions, of
    /// which Demand prints the last twenty.
    /// </summary>
    readonly List<string> faults = [], done = [];
    /// <summary>
    /// The ids of people seen aboard so far. It lasts through all lives, so somebody who is missing
    /// after a reload is noticed too.
    /// </summary>
    readonly HashSet<uint> crew = [];
    App app = null!;

    public void Play(int lives, int presses)
    {
        var home = Directory.CreateTempSubdirectory("orvelund-wild-").FullName;
        Log.Written += (kind, text) => { if (kind is LogKind.Error or LogKind.Exception or LogKind.Assert) faults.Add(text); };
        for (int life = 0; life < lives; life++)
        {
            done.Add("begins");
            // The months for lives 0 to 3 are 1, 4, 7 and 3, so the clock once jumps back between
            // two lives. Voyage.Late is used in a first life unless the seed divides by 4; later
            // lives pass null and go on from the folder. Seeds 0 and 8 play with the guide.
            app = Stage.Ship(new Captain.Disk(home) { Time = new(2030, 1 + life * 3 % 7, 1, 12, 0, 0, DateTimeKind.Utc) }, life > 0 || seed % 4 == 0 ? null : Voyage.Late, guide: seed % 8 == 0);
            EventDispatcher.TriggerEvent(EventEnum.DBDataChanged);       // the ship that was laid down is the captain's own from now on
            for (int i = 0; i < presses && !app.Quit; i++) { Press(); Check(); }
            if (!app.Quit) GoHome();
            // Taken before Dispose, because the comparison below needs it after the app is gone.
            // Single also demands that exactly one database file was left.
            var account = DatabaseSystem.Instance.GetCurAccountData()!;
            app.Dispose();
            Demand(Captain.Mark(account) == Captain.Mark(Captain.Read(File.ReadAllBytes(Directory.GetFiles(home + "/LocalCache", "database*.db").Single()))), "the save differs");
        }
        Directory.Delete(home, recursive: true);
    }

    // ---- what they do
    void Press()
    {
        // The bounds are percentages added up: 45 for a button, 15 for a tap somewhere, 6 for a
        // drag and so on. When nobody can be carried, the guard fails and 66 to 74 fall through to
        // Escape.
        switch (chance.Next(100))
        {
            case < 45:
                var buttons = Buttons(app.Keep).Where(button => app.Touches.Seen(button) != null).ToList();
                // Still takes a step, so that time goes on and a button may appear.
                if (buttons.Count == 0) { Step(); break; }
                var one = buttons[chance.Next(buttons.Count)];
                done.Add(one.Node.Name);
                Drag(app.Touches.Seen(one)!.Value.At(new(0.5f)) * app.Input.Unit, null, chance.Next(3));
                break;
            case < 60: done.Add("somewhere"); Drag(Anywhere, null, chance.Next(3)); break;
            case < 66: done.Add("drags"); Drag(Anywhere, Anywhere, chance.Next(40)); break;
            case < 75 when MainSceneSystem.Instance.GetAllDwellerActor() is { Count: > 0 } people:
                done.Add("carries");
                Drag(Stage.Pixel(people[chance.Next(people.Count)].PropPosition + new Vector3(0, 0.7f, 0)), Anywhere, chance.Next(40));
                break;
            case < 78: Escape(); break;
            case < 80: app.Input.Wheel = chance.Next(-3, 4); Step(); app.Input.Wheel = 0; break;
            case < 94: for (int i = chance.Next(60); i >= 0; i--) Step(); break;
            default: Surprise(); break;
        }
    }

    /// <summary>
    /// An inactive node cuts off its whole branch.
    /// </summary>
    static IEnumerable<Button> Buttons(Node node) =>
        node.ActiveInTree ? node.Components.OfType<Button>().Where(button => button.Running).Concat(node.Children.SelectMany(Buttons)) : [];
    /// <summary>
    /// Draws a new point at each use, up to 20 pixels outside the window, so a drag from Anywhere
    /// to Anywhere has two different ends.
    /// </summary>
    Vector2 Anywhere => new(chance.Next(-20, app.Input.Width + 20), chance.Next(-20, app.Input.Height + 20));
    /// <summary>
    /// About one frame in fifty is a slow one of 0.2 seconds.
    /// </summary>
    void Step() => app.Step(chance.Next(50) == 0 ? 0.2 : 1 / 60.0);
    void Escape() { done.Add("Escape"); app.Input.Back = true; Step(); app.Input.Back = false; Step(); }

    void Drag(Vector2 from, Vector2? to, int hold)
    {
        (app.Input.Pointer, app.Input.Down) = (from, true);
        for (int i = 0; i <= hold; i++) Step();
        // Without a target this is a plain tap, though the number of steps is drawn all the same.
        // With one, the last step has i equal to steps and lands exactly on it; a surprise may
        // come while the finger is down.
        for (int i = 1, steps = chance.Next(1, 20); to != null && i <= steps; i++)
        {
            app.Input.Pointer = Vector2.Lerp(from, to.Value, i / (float)steps);
            Step();
            if (chance.Next(60) == 0) Surprise();
        }
        app.Input.Down = false;
        Step();
    }

    void Surprise()
    {
        int what = chance.Next(8);
        done.Add("surprise " + what);
        if (what < 2) Escape();
        else if (what == 2) (app.Input.Width, app.Input.Height) = (chance.Next(640, 2600), chance.Next(400, 1500));
        else if (what == 3) app.Step(chance.Next(1, 20));
        else if (what == 4) app.Clock.Ahead += TimeSpan.FromMinutes(chance.Next(-30, 600));
        else if (what == 5) UISettingSystem.Instance.OpenUI();
        else if (what == 6) DevCommands.Run("win");
        else if (Stage.Open == "" && MainSceneSystem.Instance.IsInHomeScene() && !MainSceneSystem.Instance.IsChanging && !NewGuideSystem.Instance.PropIsInGuideScene)
        {
            // Reached just from a quiet home scene with nothing open and outside the guide.
            // Somebody is made a fighter first if there is none.
            if (MainDataManager.Instance.GetFightRoleData().Count == 0) MainSceneSystem.Instance.GetDwellerByRoleID(crew.First())!.PropFighterIdx = 1;
            var maps = TableManager.sTableMapData.AllMapDataRecord.FindAll(map => (EMapType)map.MapType is EMapType.FightMapExplore or EMapType.FightMapSimple);
            DevCommands.Run("goto " + maps[chance.Next(maps.Count)].MapID);
        }
    }

    // ---- what must hold
    void Check()
    {
        var (account, aboard) = (DatabaseSystem.Instance.GetCurAccountData()!, MainDataManager.Instance.GetHasRoleData());
        var main = account.MainData;
        Demand(faults.Count == 0, faults.FirstOrDefault());
        Demand(Math.Min(Math.Min(main.PowerNum, main.FoodNum), Math.Min(Math.Min(main.WaterNum, main.MetalNum), main.EnergyNum)) >= 0, "a store is below zero");
        Demand(crew.IsSubsetOf(aboard), "somebody is lost");
        crew.UnionWith(aboard);
        // A 0 in the list is an empty place and may occur many times; any other id may stand once
        // in all rooms together.
        var workers = account.RoomData.SelectMany(room => room.HasRoleList).Where(role => role != 0).ToList();
        Demand(workers.Distinct().Count() == workers.Count, "somebody is at two places");
        Demand(account.RoomData.Count(room => room.TarRoomLevel > room.RoomLevel) <= main.BuildingList, "more upgrades than builders");
    }

    /// <summary>Escape and the answers to questions lead out of everything.</summary>
    void GoHome()
    {
        done.Add("goes home");
        for (int i = 0; !NewGuideSystem.Instance.PropIsInGuideScene && (Stage.Open != "" || !MainSceneSystem.Instance.IsInHomeScene() || MainSceneSystem.Instance.IsChanging); i++)
        {
            // Each round waits 0.7 seconds for windows and scenes to change, so 500 rounds without
            // reaching home mean a dead end.
            Demand(i < 500, "there is no way out of " + Stage.Open);
            if (Stage.Open.EndsWith(" MessageBox") && app.Keep.Below("EvtDoubleConfirm") is { ActiveInTree: true }) app.Tap("EvtDoubleConfirm"); else Escape();
            app.Wait(0.7);
            Check();
        }
        // Gives people time to arrive before their places are judged; those still moving are left
        // out below.
        app.Wait(30);
        Check();
        foreach (var who in MainSceneSystem.Instance.GetAllDwellerActor()!.Where(who => who.PropIsHas && !who.IsInState(ECharacterState.Moving)))
        {
            // Floors lie 4 apart, one of them at -3.8. The remainder keeps the sign of its left
            // side, hence two ranges: a bunk at -3.3 gives 0.5, and one a floor lower at -7.3
            // gives -3.5, which is the same height.
            float height = (who.PropPosition.Y + 3.8f) % 4;              // above a floor; bunks are half a metre high
            Demand(who.WorkingRoom != null && (height is > -0.1f and < 0.8f || height < -3.2f), $"{who.PropName} is lost at {who.PropPosition}");
        }
    }

    void Demand(bool holds, string? fault) => Assert.True(holds, holds ? "" : $"player {seed}: {fault}\nafter {string.Join(", ", done.TakeLast(20))}");
}
